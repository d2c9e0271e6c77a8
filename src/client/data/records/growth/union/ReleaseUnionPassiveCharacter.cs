namespace Veylorn;

/// <summary>A character whose union passive the player has released.</summary>
public sealed class ReleaseUnionPassiveCharacter
{
    public int cid;

    /// <summary>The released level, -1 for none.</summary>
    public int lb;

    public int CharaId => cid;
    public int ReleaseLv => lb;

    public UnionPassiveInfo? GetUnionPassiveInfo() => cid < 1 ? null : DataManager.unionPassive.GetUnionPassiveInfo(cid);
    public UnionPassiveAbility? GetUnionPassiveAbility() => GetUnionPassiveInfo()?.GetUnionPassiveAbility(lb);
}
