namespace Veylorn;

/// <summary>A material that raises a character's level cap.</summary>
public sealed class charaLimitBreakParam
{
    public const int cidListSize = 10;

    public int id;
    public string name = "";
    public string profile = "";
    /// <summary>The rarity that the character's card must have.</summary>
    public int rarity;
    public JOB_TYPE jobtype;
    /// <summary>When it can be used, in server seconds; 0 leaves a side open.</summary>
    public int start_time, end_time;
    /// <summary>The characters it is made for; none means all.</summary>
    public int cid1, cid2, cid3, cid4, cid5, cid6, cid7, cid8, cid9, cid10;
    public int[]? rare_gacha_cids;
    /// <summary>Sale prices; negative means the configuration's price for the rarity.</summary>
    public int ring = -1;
    [JsonKey("sp_ring")] public int spring = -1;

    public int GetRarityIndex() => CardInfo.GetRarityIndex(rarity);

    public List<int> cid => [.. GetCidList(stackalloc int[cidListSize])];

    /// <summary>The ten ids, zeros included, in the caller's buffer; one that is too short comes back as it was.</summary>
    public Span<int> GetCidList(Span<int> buffer)
    {
        if (buffer.Length < cidListSize)
            return buffer;
        ReadOnlySpan<int> ids = [cid1, cid2, cid3, cid4, cid5, cid6, cid7, cid8, cid9, cid10];
        ids.CopyTo(buffer);
        return buffer[..cidListSize];
    }

    public void setRareGachaCids(int[]? cids) => rare_gacha_cids = cids;

    public bool IsRareGacha() => rare_gacha_cids is { Length: > 0 };
    public bool IsMatchRareGacha(int charaID) => !IsRareGacha() || rare_gacha_cids!.Contains(charaID);

    public bool IsInPeriod(int time) =>
        (start_time == 0 || time >= start_time) && (end_time == 0 || time < end_time);

    public bool IsContainedSelectedCharaIds(int charaId) =>
        charaId != 0 && GetCidList(stackalloc int[cidListSize]).Contains(charaId);

    public bool IsUsableBySelectedCharaIds(int charaId) =>
        IsContainedSelectedCharaIds(charaId) || !GetCidList(stackalloc int[cidListSize]).ContainsAnyExcept(0);

    /// <summary>Whether the material can break the level cap of this owned card.</summary>
    public bool IsMatchLimitBreak(CardInfo? cardInfo) =>
        cardInfo?.GetCacheCharaParameter() is { } chara
        && cardInfo.rarity == rarity
        && (jobtype == JOB_TYPE.ALMIGHTY || jobtype == chara.jobtype)
        && IsMatchRareGacha(chara.cid)
        && cardInfo.limit_break < chara.limit_break
        && IsUsableBySelectedCharaIds(chara.cid);
}
