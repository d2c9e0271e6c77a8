/*
 * Sorts skills into the categories that missions count. The public Of takes a skill's kind and the
 * id of its companion row, asks one private overload about the kind and the other about the row's
 * ability, and joins both answers with OR. Nothing is stored between calls; only the companion row
 * is read, from DataManager.
 */
using static Veylorn.SKILL_TYPE;

namespace Veylorn;

/// <summary>What a skill counts as for missions; one skill may count as several.</summary>
[Flags]
enum SkillMarks { None = 0, Attack = 1, Heal = 2, Dance = 4, Barrier = 8, Buff = 16 }

/// <summary>
/// The joined flags can name more than either source: HEAL_OWN with a companion row of SA_Shield
/// gives 2 | 8 = 10, Heal and Barrier. An id of 0 or below skips the lookup, and a row that isn't
/// found counts as no ability, so the kind alone decides.
/// </summary>
static class SkillMarksTable
{
    /// <param name="skillAbility">The id of the skill row that works along with it.</param>
    public static SkillMarks Of(SKILL_TYPE type, int skillAbility) => Of(type) | Of(skillAbility > 0 ? DataManager.skill.get(skillAbility)?.ability : null);

    /// <summary>
    /// The ranges follow the numeric order of SKILL_TYPE, and "and" binds tighter than "or". A
    /// member inserted between ATTACK_NORMAL and SHOOT_RANDOM therefore counts as Attack without
    /// any edit here, and reordering the enum can silently change marks. Arms are tried from the
    /// top, so a kind inside an earlier range never reaches a later arm. Kinds with two marks need
    /// an arm of their own: LOCKED_HEAL gives 4 | 2 = 6. A kind not named falls to None.
    /// </summary>
    static SkillMarks Of(SKILL_TYPE type) => type switch
    {
        >= ATTACK_NORMAL and <= SHOOT_RANDOM or DAMAGED_ATTACK or DAMAGED_SHOOT or ATTACK_FRONT or ATTACK_HIGHJUMP or FALL_AREA or SHOOT_FRONT or SNIPE_AREA
            or >= SHOOT_CURSE and <= SHOOT_REPEAT or SHOOT_SPREAD or SHOOT_DOUBLE or DAMAGE_AREA or BOMB_THROW or DUAL_SPIRAL or SHOOT_LASER or SHOOT_TARGET
            or MANA_PRESENT or MAGIC_RANDOM or >= HIGHJUMP_TARGET and <= ECHO_AREA or >= INTERVAL_FALL and <= CHARGE_FRONT or DAMAGED_ATTACK_ALL or CHARGE_SPREAD
            or ATTACK_DASH_REPEAT or RS_ATTACK_DASH or FALL_AREA2 or ATTACK_FRONT_REPEAT or MODE_COUNTER or >= SET_AREA2 and <= MAGIC_CIRCLE2 => SkillMarks.Attack,
        HEAL_OWN or HEAL_ALL or REGENERATION_ALL or HEAL_WEAK or REACTIVE_HEAL or HEAL_UNION or HEAL_UNION2 => SkillMarks.Heal,
        SUPPORT_OWN or SUPPORT_ALL or SUPPORT_RANDOM or DAMAGED_SUPPORT or ADDITION_OWN or ADDITION_ALL or SUPPORT_TARGET or SHIELD_TARGET or SUPPORT_PLUS
            or MANA_CYCLE or ADD_FUNNEL or CHANGE_FORM or ADD_FUNNEL2 or SUPPORT_AREA or ENCHANT_GUTS or CHANGE_FORM2 or CREATE_FUNNELS or ENCHANT_WEAPON
            or HEAL_AREA or COUNT_MANA_CYCLE or SUPPORT_AREA2 => SkillMarks.Buff,
        SHIELD_OWN or SHIELD_ALL or REFLECTION_BARRIER => SkillMarks.Barrier,
        LOCKED_SUPPORT or LOCKED_CURSE or LOCKED_MAGNET or LOCKED_TARGET_CURSE or LOCKED_SUPPORT_TARGET or LOCKED_MAGNET_LINE => SkillMarks.Dance,
        LOCKED_HEAL => SkillMarks.Dance | SkillMarks.Heal,
        HEAL_POWER or HEAL_DEFENSE or HEAL_STRENGTH => SkillMarks.Heal | SkillMarks.Buff,
        SHOOT_HEAL => SkillMarks.Attack | SkillMarks.Heal,
        _ => SkillMarks.None,
    };

    /// <summary>
    /// Null matches no named ability and falls to the last arm, so a skill without a companion adds
    /// None, and OR with 0 leaves the kind's marks as they were. The nullable parameter also makes
    /// the compiler pick this overload for the lookup's result.
    /// </summary>
    static SkillMarks Of(ABILITY_TYPE? ability) => ability switch
    {
        ABILITY_TYPE.SA_ManaAttack or ABILITY_TYPE.SA_EnchantWeapon or ABILITY_TYPE.SA_SupportTarget or ABILITY_TYPE.SA_EnchantGuts
            or ABILITY_TYPE.SA_UnionSkill => SkillMarks.Buff,
        ABILITY_TYPE.SA_Shield => SkillMarks.Barrier,
        ABILITY_TYPE.SA_HealTarget => SkillMarks.Heal,
        _ => SkillMarks.None,
    };
}
