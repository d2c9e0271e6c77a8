namespace Veylorn;

public sealed partial class TowerPlayerInfo
{
    /// <summary>On one floor each character fights only once.</summary>
    public bool IsUsedPartyMember(daTower.TowerType type, int cid, bool sameVerOnly)
    {
        // The filler -1 is skipped before comparing. With sameVerOnly the ids must be equal;
        // otherwise PartyManager decides whether two ids are one character.
        foreach (var used in type == daTower.TowerType.Hard ? ex_use_cids : use_cids)
            if (used > 0 && (sameVerOnly ? used == cid : PartyManager.IsSameCharacter(used, cid)))
                return true;
        return false;
    }
}
