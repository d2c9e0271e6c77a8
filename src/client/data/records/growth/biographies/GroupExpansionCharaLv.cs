namespace Veylorn;

/// <summary>The player's colour powers of one source character; all of its variants share them.</summary>
public sealed class GroupExpansionCharaLv
{
    public int src_cid;

    /// <summary>1 when every colour is at its maximum.</summary>
    public int lv_max;

    /// <summary>The level of each colour.</summary>
    public int[]? lv;

    public bool IsLvMax => lv_max == 1;

    public GroupExpansionCharaLv DeepCopy() => new() { src_cid = src_cid, lv_max = lv_max, lv = lv?.ToArray() };
}
