/*
 * Ties each skill kind to the moment its handler runs, the handler itself and the sound that goes
 * with it. The static field Kinds calls Table once, when the class is initialized, and indexes the
 * rows by Type; a kind listed twice would make that throw and leave the whole class unusable. Exec
 * then looks up the row, Act applies the gate, sets the runtime's _step and calls the handler, and
 * PlayCue decides on the sound. The handlers therefore take only the runtime and read the step
 * from it. The static usings let rows name kinds, heal targets and heal modes without a prefix.
 */
using static Veylorn.bhSkill.eHealMode;
using static Veylorn.bhSkill.eHealTarget;
using static Veylorn.SKILL_TYPE;

namespace Veylorn;

public static partial class SkillKinds
{
    /// <summary>
    /// Choose the gate with care, as Act relies on it. ATTACK_NORMAL is a Finisher: when the action
    /// event comes, Act marks a finishing blow, runs the handler and calls Acted, so _bAttack is
    /// true, Cue.Strike sounds, and later steps return early. Running and Always handlers are
    /// called repeatedly and must keep their own count. A Lasting row doesn't end with its motion,
    /// so its handler must end the step. Rows with a null handler use Plain, which gets the unit
    /// and works without a runtime; HasRuntime is false for them. Row order doesn't matter, since
    /// lookup goes by Type.
    /// </summary>
    static Kind[] Table() =>
    [
        // Blows
        new(ATTACK_NORMAL, Gate.Finisher, s => s.Exec_ATTACK_NORMAL(), Cue.Strike),
        new(ATTACK_AREA, Gate.Finisher, s => s.Exec_ATTACK_AREA(), Cue.Strike),
        new(ATTACK_ALL, Gate.Finisher, s => s.Exec_ATTACK_ALL(), Cue.Strike),
        new(ATTACK_FRONT, Gate.Finisher, s => s.Exec_ATTACK_FRONT(), Cue.Sweep),
        new(ATTACK_CURSE, Gate.Finisher, s => s.Exec_ATTACK_CURSE()),
        new(FLAG_ATTACK, Gate.Finisher, s => s.Exec_FLAG_ATTACK()),
        new(DAMAGED_ATTACK, Gate.Finisher, s => s.Exec_DAMAGED_ATTACK()),
        new(DAMAGED_ATTACK_ALL, Gate.Finisher, s => s.Exec_DAMAGED_ATTACK_ALL()),

        // Timed blows
        new(ATTACK_REPEAT, Gate.Running, s => s.Exec_ATTACK_REPEAT(), Cue.Swing),
        new(KNUCKLE_RUSH, Gate.Running, s => s.Exec_KNUCKLE_RUSH()),
        new(ARMOR_BREAK, Gate.Lasting, s => s.Exec_ARMOR_BREAK(), Cue.Strike),
        new(ATTACK_FRONT_REPEAT, Gate.Running, s => s.Exec_ATTACK_FRONT_REPEAT(), Cue.Swing),
        new(ATTACK_AREA_REPEAT, Gate.Running, s => s.Exec_ATTACK_AREA_REPEAT(), Cue.Swing),

        // Moving
        new(ATTACK_DASH, Gate.Running, s => s.Exec_ATTACK_DASH(), Cue.Swing),
        new(ATTACK_DASH_REPEAT, Gate.Running, s => s.Exec_ATTACK_DASH_REPEAT(), Cue.Swing),
        new(ATTACK_DASH_REPEAT2, Gate.Running, s => s.Exec_ATTACK_DASH_REPEAT2(), Cue.Swing),
        new(RS_ATTACK_DASH, Gate.Once, s => s.Exec_RS_ATTACK_DASH()),
        new(ATTACK_HIGHJUMP, Gate.Always, s => s.Exec_ATTACK_HIGHJUMP()),
        new(ATTACK_HIGHJUMP2, Gate.Always, s => s.Exec_ATTACK_HIGHJUMP2()),
        new(HIGHJUMP_TARGET, Gate.Lasting, s => s.Exec_HIGHJUMP_TARGET()),
        new(PCOMMAND, Gate.Lasting, s => s.Exec_PCOMMAND()),

        // Straight shots
        new(SHOOT_NORMAL, Gate.Finisher, s => s.Exec_SHOOT_NORMAL()),
        new(SHOOT_REPEAT, Gate.Running, s => s.Exec_SHOOT_REPEAT(), Cue.EachShot),
        new(SHOOT_DOUBLE, Gate.Finisher, s => s.Exec_SHOOT_DOUBLE()),
        new(SHOOT_CURSE, Gate.Finisher, s => s.Exec_SHOOT_CURSE()),
        new(SHOOT_HEAL, Gate.Finisher, s => s.Exec_SHOOT_HEAL()),
        new(DAMAGED_SHOOT, Gate.Finisher, s => s.Exec_DAMAGED_SHOOT()),
        new(MANA_PRESENT, Gate.Once, s => s.Exec_MANA_PRESENT()),

        // Projectiles of their own
        new(SHOOT_SET, Gate.Finisher, s => s.Exec_SHOOT_SET()),
        new(SHOOT_SPREAD, Gate.Finisher, s => s.Exec_SHOOT_SPREAD()),
        new(SHOOT_STICKY, Gate.Finisher, s => s.Exec_SHOOT_STICKY()),
        new(SHOOT_CHAIN, Gate.Finisher, s => s.Exec_SHOOT_CHAIN()),
        new(SHOOT_YOYO, Gate.Once, s => s.Exec_SHOOT_YOYO()),
        new(BOMB_THROW, Gate.Once, s => s.Exec_BOMB_THROW()),
        new(SHOOT_LASER, Gate.Once, s => s.Exec_SHOOT_LASER()),
        new(SHOOT_DOUBLE_LASER, Gate.Once, s => s.Exec_SHOOT_DOUBLE_LASER()),
        new(DUAL_SPIRAL, Gate.Once, s => s.Exec_DUAL_SPIRAL()),

        // From above
        new(SHOOT_BACK, Gate.Finisher, s => s.Exec_SHOOT_BACK(), Cue.Shot),
        new(SHOOT_RANDOM, Gate.Running, s => s.Exec_SHOOT_RANDOM(), Cue.Volley),
        new(SHOOT_FRONT, Gate.Finisher, s => s.Exec_SHOOT_FRONT(), Cue.Volley),
        new(SNIPE_AREA, Gate.Finisher, s => s.Exec_SNIPE_AREA(), Cue.Snipe),
        new(SHOOT_TARGET, Gate.Once, s => s.Exec_SHOOT_TARGET(), Cue.Volley),
        new(SHOOT_PRIORITY, Gate.Once, s => s.Exec_SHOOT_PRIORITY()),
        new(SHOOT_ALERT, Gate.Finisher, s => s.Exec_SHOOT_ALERT()),
        new(MAGIC_RANDOM, Gate.Running, s => s.Exec_MAGIC_RANDOM()),
        new(FALL_AREA, Gate.Always, s => s.Exec_FALL_AREA()),
        new(FALL_AREA2, Gate.Always, s => s.Exec_FALL_AREA2()),
        new(ATTACK_BREATH, Gate.Finisher, s => s.Exec_ATTACK_BREATH(), Cue.Strike),

        // Heals
        new(HEAL_OWN, Gate.Once, s => s.Exec_HEAL(Own, Life), Cue.Heal),
        new(HEAL_ALL, Gate.Once, s => s.Exec_HEAL(All, Life), Cue.Heal),
        new(HEAL_WEAK, Gate.Once, s => s.Exec_HEAL(Weak, Life), Cue.Heal),
        new(HEAL_POWER, Gate.Once, s => s.Exec_HEAL(All, LifeAndSupport_Attack), Cue.Heal),
        new(HEAL_DEFENSE, Gate.Once, s => s.Exec_HEAL(All, LifeAndSupport_Defense), Cue.Heal),
        new(HEAL_STRENGTH, Gate.Once, s => s.Exec_HEAL(All, LifeAndSupport_Strength), Cue.Heal),
        new(HEAL_UNION, Gate.Once, s => s.Exec_HEAL_UNION(multiCheck: false), Cue.Heal),
        new(HEAL_UNION2, Gate.Once, s => s.Exec_HEAL_UNION(multiCheck: true), Cue.Heal),
        new(REGENERATION_ALL, Gate.Once, s => s.Exec_REGENERATION()),
        new(REACTIVE_HEAL, Gate.Once, s => s.Exec_REACTIVE_HEAL()),

        // Strengthening
        new(SUPPORT_OWN, Gate.Once, s => s.Exec_HEAL(Own, Support), Cue.Heal),
        new(SUPPORT_ALL, Gate.Once, s => s.Exec_HEAL(All, Support), Cue.Heal),
        new(SUPPORT_RANDOM, Gate.Once, s => s.Exec_HEAL(Rand, Support), Cue.Heal),
        new(SHIELD_OWN, Gate.Once, s => s.Exec_HEAL(Own, Shield), Cue.Heal),
        new(SHIELD_ALL, Gate.Once, s => s.Exec_HEAL(All, Shield), Cue.Heal),
        new(ADDITION_OWN, Gate.Once, s => s.Exec_HEAL(Own, Addition), Cue.Heal),
        new(ADDITION_ALL, Gate.Once, s => s.Exec_HEAL(All, Addition), Cue.Heal),
        new(SUPPORT_TARGET, Gate.Once, s => s.Exec_HEAL_TARGET(s.skillparam6, SupportTarget, s.skillparam5), Cue.Heal),
        new(SHIELD_TARGET, Gate.Once, s => s.Exec_HEAL_TARGET(s.skillparam4, Shield, s.skillparam3), Cue.Heal),
        new(SUPPORT_PLUS, Gate.Once, s => s.Exec_HEAL_TARGET(s.skillparam6, SupportPlus, 1, s.iparam0, s.skillflag), Cue.Heal),
        new(DAMAGED_SUPPORT, Gate.Finisher, s => s.Exec_DAMAGED_SUPPORT()),
        new(STEEL_GUARD, Gate.Once, s => s.Exec_STEEL_GUARD()),
        new(STEEL_GUARD_MOVE, Gate.Once, s => s.Exec_STEEL_GUARD_MOVE()),
        new(REFLECTION_BARRIER, Gate.Once, s => s.Exec_REFLECTION_BARRIER()),
        new(ENCHANT_GUTS, Gate.Once, s => s.Exec_ENCHANT_GUTS()),
        new(ENCHANT_WEAPON, Gate.Once, s => s.Exec_ENCHANT_WEAPON()),
        new(MANA_CYCLE, Gate.Once, s => s.common_Exec_MANA_CYCLE()),
        new(COUNT_MANA_CYCLE, Gate.Once, s => s.common_Exec_MANA_CYCLE()),

        // Curses and the taunt
        new(TARGET_CURSE, Gate.Once, s => s.Exec_TARGET_CURSE()),
        new(TARGET_DEATH_COUNT, Gate.Once, s => s.Exec_TARGET_CURSE()),
        new(GATHER_ENEMY, Gate.Once, null) { Plain = bhSkill.Exec_GATHER },

        // Held
        new(LOCKED_SUPPORT, Gate.Always, s => s.Exec_LOCKED_SUPPORT()),
        new(LOCKED_SUPPORT_TARGET, Gate.Always, s => s.Exec_LOCKED_SUPPORT_TARGET()),
        new(LOCKED_HEAL, Gate.Always, s => s.Exec_LOCKED_HEAL(), Cue.HeldHeal),
        new(LOCKED_CURSE, Gate.Always, s => s.Exec_LOCKED_CURSE()),
        new(LOCKED_TARGET_CURSE, Gate.Always, s => s.Exec_LOCKED_TARGET_CURSE()),
        new(LOCKED_MAGNET, Gate.Lasting, s => s.Exec_LOCKED_MAGNET(bhSkillUtil.MagnetUtil.eType.kCircle)),
        new(LOCKED_MAGNET_LINE, Gate.Always, s => s.Exec_LOCKED_MAGNET(bhSkillUtil.MagnetUtil.eType.kLine)),

        // Placed
        new(CREATE_TRAP, Gate.Once, null) { Plain = bhSkill.Exec_CREATE_TRAP },
        new(CREATE_WALL, Gate.Finisher, s => s.Exec_CREATE_WALL()),
        new(ATTACK_WALL, Gate.Finisher, s => s.Exec_ATTACK_WALL()),
        new(MAKE_AREA, Gate.Always, s => s.Exec_MAKE_AREA()),
        new(DAMAGE_AREA, Gate.Finisher, s => s.Exec_DAMAGE_AREA()),
        new(SUPPORT_AREA, Gate.Finisher, s => s.Exec_SUPPORT_AREA()),
        new(SUPPORT_AREA2, Gate.Finisher, s => s.Exec_SUPPORT_AREA2()),
        new(HEAL_AREA, Gate.Finisher, s => s.Exec_HEAL_AREA()),
        new(SET_AREA, Gate.Finisher, s => s.Exec_SET_AREA()),
        new(SET_AREA2, Gate.Finisher, s => s.Exec_SET_AREA2()),
        new(ECHO_AREA, Gate.Once, s => s.Exec_ECHO_AREA()),
        new(INTERVAL_FALL, Gate.Once, s => s.Exec_INTERVAL_FALL(hitDelay: float.NaN, effectDelay: float.NaN)),
        new(INTERVAL_FALL2, Gate.Once, s => s.Exec_INTERVAL_FALL(hitDelay: s.skillparam8, effectDelay: s.skillparam9)),

        // Company
        new(MAGIC_CIRCLE, Gate.Finisher, s => s.Exec_MAGIC_CIRCLE()),
        new(MAGIC_CIRCLE2, Gate.Running, s => s.Exec_MAGIC_CIRCLE2()),
        new(ADD_FUNNEL, Gate.Once, s => s.Exec_ADD_FUNNEL()),
        new(ADD_FUNNEL2, Gate.Once, s => s.Exec_ADD_FUNNEL2()),
        new(CREATE_FUNNELS, Gate.Once, s => s.Exec_CREATE_FUNNELS()),
        new(SUMMON, Gate.Once, s => s.Exec_SUMMON()),
        new(CALL_BUDDY, Gate.Once, s => s.Exec_CALL_BUDDY()),
        new(UNION_SKILL, Gate.Once, s => s.Exec_UNION_SKILL()),

        // Staged
        new(CHARGE_SHOOT, Gate.Lasting, s => s.Exec_CHARGE<btlSkillChargeShoot>()),
        new(CHARGE_FRONT, Gate.Lasting, s => s.Exec_CHARGE<btlSkillChargeFront>()),
        new(CHARGE_SPREAD, Gate.Lasting, s => s.Exec_CHARGE<btlSkillChargeSpread>()),
        new(MODE_LAUNCHER, Gate.Lasting, s => s.Exec_MODE_LAUNCHER()),
        new(TARGET_ATTACK_REPEAT, Gate.Lasting, s => s.Exec_TARGET_ATTACK_REPEAT()),
        new(MODE_COUNTER, Gate.Lasting, s => s.Exec_MODE_COUNTER()),
        new(ATTACK_BREATH_WARNING, Gate.Always, s => s.Exec_WARNING()),
        new(SHOOT_NORMAL_WARNING, Gate.Always, s => s.Exec_WARNING()),

        // Changes
        new(FIELD_CHANGE, Gate.Once, s => s.Exec_FIELD_CHANGE()),
        new(CHANGE_FORM, Gate.Once, s => s.Exec_CHANGE_FORM(motionId: -1)),
        new(CHANGE_FORM2, Gate.Once, s => s.Exec_CHANGE_FORM(motionId: (int)s.skillparam1)),
        new(DO_MOTION, Gate.Once, s => s.Exec_DO_MOTION()),
    ];
}
