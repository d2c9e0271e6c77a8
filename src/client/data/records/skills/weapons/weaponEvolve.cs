namespace Veylorn;

/// <summary>
/// A card that stands for a weapon: it evolves a slot's weapon into <see cref="evol_dst"/>, lends its look,
/// or goes into alchemy.
/// </summary>
public sealed class weaponEvolve
{
    const int Nobody = 9999;

    /// <summary>The weapon that the card stands for.</summary>
    public int evol_dst;
    public int id;
    public string? name;
    public string profile = "";

    /// <summary>Lowest rank of a current weapon that the card can evolve.</summary>
    public int rank_limit = 1;
    public int rarity;

    /// <summary>Characters that may equip the weapon; a first entry of 9999 means nobody.</summary>
    public int[]? usable;

    /// <summary>Sale prices; -1 leaves them to the price table by rarity.</summary>
    public int ring = -1;
    [JsonKey("sp_ring")] public int spring = -1;
    public int material;
    public bool is_not_used_skin;
    public int[]? req_rarities, req_homes;
    public JOB_TYPE[]? req_jobs;

    public int GetRarityIndex() => CardInfo.GetRarityIndex(rarity);
    public bool IsAlchemyMaterial() => material == 1;
    public bool IsNotSkinChange() => is_not_used_skin;
    public bool IsNobodyEquip() => usable is [Nobody, ..];
    public bool HaveEquipRuleByChara() => usable is [_, ..];
    public bool HaveEquipRuleByRarity() => req_rarities?.Any(rarity => rarity > 0) ?? false;
    public bool HaveEquipRuleByHome() => req_homes?.Any(home => home > 0) ?? false;
    public bool HaveEquipRuleByJob() => req_jobs?.Any(job => job != JOB_TYPE.ALMIGHTY) ?? false;

    public bool HaveEquipRule()
    {
        if (IsAlchemyMaterial())
            return false;
        return HaveEquipRuleByChara()
            ? !IsNobodyEquip()
            : HaveEquipRuleByRarity() || HaveEquipRuleByHome() || HaveEquipRuleByJob();
    }

    public bool IsEquipAbleByRarity(int charaRarity) => Allows(req_rarities, charaRarity);
    public bool IsEquipAbleByHome(int charaHome) => Allows(req_homes, charaHome);
    public bool IsEquipAbleByJob(JOB_TYPE charaJob) => Allows(req_jobs, charaJob);

    static bool Allows<T>(T[]? rule, T value) => rule is null or [] || rule.Contains(value);
}
