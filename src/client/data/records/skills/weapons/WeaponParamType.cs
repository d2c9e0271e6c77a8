/*
 * Numbers the kinds of strength value; weaponParameter stores them as plain ints, so the order
 * here is part of the data.
 */
namespace Veylorn;

/// <summary>What one of a weapon's three strength values raises.</summary>
public enum WeaponParamType
{
    /// <summary>
    /// Its defaults 1, 2 and 3 are Atk_Bonus, Cri_Bonus and Def_Bonus; inserting a name earlier
    /// would shift them.
    /// </summary>
    None, Atk_Bonus, Cri_Bonus, Def_Bonus, Atk_BonusPlus, Cri_BonusPlus, Def_BonusPlus, Heal_Up, HealArea_Up,
    Shield_MaxHp, Cont_Atk, Skill_Bonus, Move_Up, Weight_Up, PhysicalDmg_Down, MagicalDmg_Down, Heal_UpPlus,
    HealArea_UpPlus, Shield_MaxHpPlus, Cont_AtkPlus, Skill_BonusPlus, Move_UpPlus, Weight_UpPlus,
    PhysicalDmg_DownPlus, MagicalDmg_DownPlus, Atk_BonusPlus2nd, Cri_BonusPlus2nd, Def_BonusPlus2nd,
    Heal_UpPlus2nd, HealArea_UpPlus2nd, Shield_MaxHpPlus2nd, Cont_AtkPlus2nd, Skill_BonusPlus2nd,
    Move_UpPlus2nd, Weight_UpPlus2nd, PhysicalDmg_DownPlus2nd, MagicalDmg_DownPlus2nd, BadStatus_Recover, Max,
}
