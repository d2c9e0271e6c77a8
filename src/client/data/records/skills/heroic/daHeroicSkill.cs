namespace Veylorn;

/// <summary>Heroic skills, and which of them a card has.</summary>
public sealed class daHeroicSkill
{
    public enum AppearType { LastWave, TargetWave, BossWave, MaxChain }

    public const string HeroicSkillName = "英雄技能";

    readonly MasterList<HeroicSkillParameter> _skills = new(row => row.skillid);

    public HeroicSkillParameter[]? heroic_skill => _skills.Rows;

    public HeroicSkillParameter? get(int id) => _skills.Find(id);

    public void clear() => _skills.Clear();

    /// <summary>Battles need the list, so an answer without it fails.</summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        _skills.Publish(Json.ReadRows<HeroicSkillParameter>(dic, "skilllist")
            ?? throw new InvalidDataException("The heroic skills came without their list."));

    /// <summary>The skill of the card's released heroic expansion, at the level it was released to.</summary>
    public HeroicSkillParameter? GetActiveHeroicSkill(CardInfo? heroCard)
    {
        if (heroCard?.expansion is null || daExpansion.GetExpansions(heroCard.ID) is not { } entries)
            return null;
        foreach (var released in heroCard.expansion)
            foreach (var entry in entries)
                if (entry.id == released.id && entry.IsHeroicSkill() && entry.GetAbility(released.lv_idx) is { } ability)
                    return get(ability.skill_id);
        return null;
    }

    /// <summary>The level of the card's heroic expansion, 0 before its release.</summary>
    public int GetHeroicSkillLv(CardInfo? info)
    {
        var entries = info?.cacheCharaParameter?.expansion ?? [];
        var released = info?.expansion?.FirstOrDefault(one => entries.Any(entry => entry.id == one.id && entry.IsHeroicSkill()));
        return released is null ? 0 : released.lv_idx + 1;
    }

    /// <summary>The character's heroic expansion, released or not.</summary>
    public CharaExpansion? GetHeroicSkillExpansion(CardInfo? info) =>
        info?.cacheCharaParameter?.expansion?.FirstOrDefault(entry => entry.IsHeroicSkill());

    /// <summary>Writes the skills that the form gains into a buffer of three and returns the written part.</summary>
    public Span<int> GetHeroicPowerUp(Span<int> buffer, CardInfo? info)
    {
        var count = 0;
        if (GetActiveHeroicSkill(info) is { } skill)
            foreach (var id in (ReadOnlySpan<int>)[skill.powup1, skill.powup2, skill.powup3])
                if (id >= 1)
                    buffer[count++] = id;
        return buffer[..count];
    }

    /// <summary>
    /// Whether the card's hero enters now. <paramref name="limited"/> is the current wave, or how often the
    /// hero has entered already.
    /// </summary>
    public bool IsAppear(CardInfo? info, AppearType type, int limited)
    {
        if (GetActiveHeroicSkill(info) is not { } skill || skill.appear_flag != type)
            return false;
        return type switch
        {
            AppearType.LastWave => true,
            AppearType.TargetWave => limited == skill.appear_flag_num,
            AppearType.BossWave or AppearType.MaxChain => limited < skill.appear_flag_num,
            _ => false,
        };
    }

    /// <summary>All rows; where an id is repeated, the first.</summary>
    public List<HeroicSkillParameter> CreateAllList() => [.. (heroic_skill ?? []).DistinctBy(skill => skill.skillid)];
}
