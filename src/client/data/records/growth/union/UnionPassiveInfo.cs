namespace Veylorn;

/// <summary>The passive that a character lends to every party member of certain homes.</summary>
public sealed class UnionPassiveInfo
{
    [JsonKey("cid")] public int CharaId;
    [JsonKey("sort_id")] public int SortId;
    [JsonKey("homes")] public int[]? Homes;

    /// <summary>It reaches characters of every home.</summary>
    public bool is_all_home;

    /// <summary>The passive at each release level.</summary>
    [JsonKey("passives")] public UnionPassiveAbility?[]? Passives;

    /// <summary>Null before the release, at -1.</summary>
    public UnionPassiveAbility? GetUnionPassiveAbility(int releaseLv) => Passives?.ElementAtOrDefault(releaseLv);

    public bool IsTarget(int charaId) => IsTarget(DataManager.chara.get(charaId));

    public bool IsTarget(charaParameter? chara) =>
        is_all_home || chara is not null && Homes is not null && (Homes.Contains(chara.home) || Homes.Contains(chara.battle_home));
}
