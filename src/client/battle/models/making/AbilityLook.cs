using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

/// <summary>What an ability needs to be seen and heard, by its kind.</summary>
static class AbilityLook
{
    public static (string[] Effects, string[] Sounds) AssetsOf(skillParameter row) => row.ability switch
    {
        ABILITY_TYPE.Bullet => ([row.str0, row.str2], [row.str1, row.str3]),
        HitNormal or HitNormalPlus or GuardUp or MoveUp or StopUp or EnchantWeapon or EnchantShockWave or AddSuperSkill2 or GuardUpAll or CriticalEnchant
            or SA_EntrySkill or SA_HealTarget => ([row.str0], []),
        Awakening or HyperModeGauge => ([row.str0, row.str2], []),
        AddSound => ([], [row.str0]),
        ChargeAttack2 or HealDamage or CriticalHealDamage or SA_DamageArea or SA_EnchantGuts => ([row.str0, row.str1], []),
        DamageSpike => ([row.str0, row.str1, row.str3], [row.str2]),
        AwakeningBurst => ([row.str0, row.str1], [row.str2]),
        SuperCritical or CriticalCounter => ([row.str1, row.str2], []),
        SuperCriticalBullet => ([row.str1, row.str2, row.str3], []),
        ToflaExtend => ([], [row.str0, PanelToflaHelp._toflaV2Sound]),
        AntiChainRateUp => ([PlayerManager._antiChainRateUpEffectName], []),
        SA_EnchantWeapon => ([row.str0, row.str1, row.str2], []),
        _ => ([], []),
    };

    /// <summary>The clip is empty for an ability that has none.</summary>
    public static (string State, string Clip) ClipOf(skillParameter row) => row.ability switch
    {
        ChargeAttack2 => ("ChargeAttack", row.str2),
        SuperCritical => ("SuperCritical0", row.str0),
        SuperCriticalBullet => ("SuperCritical1", row.str0),
        HealDamage or CriticalHealDamage => ("HealDamage", row.str2),
        CriticalCounter => ("CriticalCounter", row.str0),
        _ => ("", ""),
    };

    public static int[] PatternsOf(skillParameter row) => row.ability switch
    {
        AutoSkill => [SkillLook.Id(row.str0)],
        EntrySkill => [SkillLook.Id(row.str0), SkillLook.Id(row.str1), SkillLook.Id(row.str2)],
        _ => [],
    };

    /// <summary>The pattern that a partner with such bones plays in a union skill; 0 for none.</summary>
    public static int UnionPatternOf(skillParameter row, string? bones) =>
        row.ability != SA_UnionSkill ? 0 : (int)(bones?.Split('_')[0] switch { "human" => row.param3, "animal" => row.param4, _ => 0 });

    /// <summary>The rows of these ids, each with all that it brings along.</summary>
    public static HashSet<skillParameter> WithCompanions(IEnumerable<int> ids, HashSet<skillParameter>? found = null)
    {
        found ??= [];
        foreach (var id in ids)
            if (id > 0 && DataManager.skill.get(id) is { } row && found.Add(row))
                WithCompanions([.. row.sub ?? [], GetExSkillParameter_SkillAbiliry(row)], found);
        return found;
    }

    /// <summary>The id of the ability that this one passes on; 0 for none.</summary>
    static int GetExSkillParameter_SkillAbiliry(skillParameter row) => row.ability switch
    {
        StPartyAbility or HeroicSetStPartyAbility => SkillLook.Id(row.str0),
        SA_EntrySkill => (int)row.param1,
        _ => 0,
    };
}
