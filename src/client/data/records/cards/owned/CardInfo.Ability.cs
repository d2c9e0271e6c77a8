namespace Veylorn;

// What a card can do: its skills, and what its limit breaks have opened.
public sealed partial class CardInfo
{
    /// <summary>The skills that the character teaches by limit break; null when it always teaches the same.</summary>
    public LimitBreakDenjuInfo? limitBreakDenju { get; set; }

    /// <summary>Whether one of the card's skills, or a skill that belongs to it, is in a filter's category.</summary>
    public bool IsHavingAbility(skillParameter.eSkillFilterType filterType, bool isWeaponAbilityIncluded) =>
        type == CardType.Chara && SkillIds(isWeaponAbilityIncluded).Any(id => HasSkill(id, skill => skill.IsFilterType(filterType)));

    public bool IsHavingAbilityType(ABILITY_TYPE abilityType, bool withWeapon) =>
        skillid?.Any(id => HasSkill(id, skill => skill.ability == abilityType)) ?? false;

    public bool HasSuperSkill(bool withWeapon) => IsHavingAbilityType(ABILITY_TYPE.AddSuperSkill, false);

    IEnumerable<int> SkillIds(bool withWeapon)
    {
        var own = skillid ?? [];
        // A buddy's first entry is the kind of its own skill.
        var buddy = cacheCharaParameter is { buddyId: > 0 and var id } ? DataManager.chara.get(id)?.skillid.Skip(1) : null;
        var weapon = withWeapon && GetCacheWeaponParam() is { } row ? row.skill : 0;
        var extra = GetCurExtraAbiParam()?.Select(param => param?.SkillId ?? 0);
        return [.. own, .. buddy ?? [], weapon, .. extra ?? []];
    }

    static bool HasSkill(int id, Predicate<skillParameter> isIt) =>
        id > 0 && DataManager.skill.get(id) is { } skill
        && (isIt(skill) || skill.sub?.Any(sub => sub > 0 && DataManager.skill.get(sub) is { } row && isIt(row)) == true);

    public static ExtraAbilityInfo? GetExtraAbilityInfo(int cid) => DataManager.extraAbility.GetExtraAbilityInfo(cid);

    /// <summary>Finds the skills that the character teaches by limit break; a card that the client makes needs the call too.</summary>
    public void UpdateLimitBreakParam()
    {
        if (type == CardType.Chara)
            limitBreakDenju = DataManager.limitBreakDenju.GetLimitBreakDenjuInfo(ID) ?? limitBreakDenju;
    }

    public ExtraAbility? GetCurrentExtraAbility() => type == CardType.Chara ? GetExtraAbilityInfo(ID)?.GetExtraAbility(limit_break) : null;
    public ExtraAbilityParam?[]? GetCurExtraAbiParam() => GetCurrentExtraAbility()?.GetAbilityParams();

    /// <summary>The skill that the character teaches now, and at either end of its limit breaks.</summary>
    public BattleDenju? GetCurrentDenju() => Denju(limit_break);
    public BattleDenju? GetMinLvDenju() => Denju(0);
    public BattleDenju? GetMaxLvDenju() => Denju(cacheCharaParameter?.limit_break ?? 0);

    BattleDenju? Denju(int limitBreak) =>
        limitBreakDenju is { } skills ? skills.GetLimitBreakDenju(limitBreak) : DataManager.denju.GetInfo(ID);
}
