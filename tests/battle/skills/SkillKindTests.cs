/*
 * Uses every skill kind of SkillTest.Kinds on the practice field and checks that it has its effect
 * and comes to an end. Kinds listed in Outcomes must change the HP of the six units by exact
 * amounts; the rest must make ShowsOn true at some moment of the run. Practise takes the HP that
 * Changes is measured from, so it has to come before both. A kind in neither place makes ShowsOn
 * throw.
 */
using static Veylorn.SKILL_TYPE;

namespace Veylorn.Tests;

public class SkillKindTests : SkillTest
{
    /// <summary>What the sample rows do to the HP of the user, its partner, the dummy before it, and the three behind that one.</summary>
    static readonly (int[] Changes, SKILL_TYPE[] Kinds)[] Outcomes =
    [
        ([0, 0, -1500, 0, 0, 0], [ATTACK_NORMAL, CREATE_TRAP, SHOOT_SET, MAGIC_CIRCLE, ATTACK_HIGHJUMP2, CHARGE_SHOOT, CHARGE_SPREAD]),
        ([0, 0, -2500, 0, 0, 0], [ATTACK_REPEAT, SHOOT_REPEAT, MAGIC_CIRCLE2]),
        ([0, 0, -1500, -1500, 0, -1500], [ATTACK_DASH]),
        ([0, 0, -1050, -1050, 0, -1050], [RS_ATTACK_DASH]),
        ([0, 0, -1500, -1500, 0, 0], [ATTACK_AREA]),
        ([0, 0, -1000, -1000, -1000, -1000], [ATTACK_ALL, SNIPE_AREA, SHOOT_ALERT, FLAG_ATTACK]),
        ([0, 0, -2000, -2000, 0, 0], [SHOOT_NORMAL, ATTACK_FRONT_REPEAT, ATTACK_AREA_REPEAT]),
        ([0, 0, 0, -2000, 0, 0], [SHOOT_BACK]),
        ([0, 0, -1000, -500, -500, -500], [SHOOT_RANDOM, CREATE_FUNNELS]),
        ([1000, 0, 0, 0, 0, 0], [HEAL_OWN, HEAL_WEAK]),
        ([1000, 1000, 0, 0, 0, 0], [HEAL_ALL, HEAL_DEFENSE, HEAL_STRENGTH, HEAL_UNION, HEAL_UNION2, HEAL_AREA]),
        ([-500, 0, -2000, 0, 0, 0], [DAMAGED_ATTACK, DAMAGED_SHOOT]),
        ([0, 0, -1750, -1750, 0, 0], [ATTACK_FRONT, CHARGE_FRONT]),
        ([750, 750, 0, 0, 0, 0], [REGENERATION_ALL]),
        ([0, 0, -1500, -1500, -1500, -1500], [ATTACK_HIGHJUMP, FALL_AREA, BOMB_THROW, FALL_AREA2]),
        ([0, 750, 0, 0, 0, 0], [LOCKED_HEAL]),
        ([0, 0, 0, -1000, -1000, -1000], [SHOOT_FRONT]),
        ([0, 0, -1000, 0, 0, 0], [SHOOT_CURSE, MANA_PRESENT]),
        ([-250, 0, 0, 0, 0, 0], [ATTACK_BREATH, SHOOT_NORMAL_WARNING]),
        ([0, 0, -2000, -1500, 0, 0], [ARMOR_BREAK]),
        ([0, 0, -2250, 0, 0, 0], [KNUCKLE_RUSH]),
        ([0, 0, -1500, -960, -798, -798], [SHOOT_SPREAD]),
        ([0, 0, 0, 0, -1500, -1500], [SHOOT_DOUBLE]),
        ([750, 750, -1500, 0, 0, 0], [SHOOT_HEAL]),
        ([0, 0, -1250, -1250, -1250, -1250], [DAMAGE_AREA]),
        ([0, 0, -3200, -3200, -1600, -1600], [DUAL_SPIRAL]),
        ([0, 0, -1800, -1800, 0, 0], [SHOOT_LASER]),
        ([0, 0, -2000, 0, 0, 0], [SHOOT_TARGET]),
        ([0, 0, -1000, -1000, -1000, -500], [MAGIC_RANDOM]),
        ([0, 0, -1000, -1000, 0, 0], [HIGHJUMP_TARGET, SHOOT_YOYO]),
        ([0, 0, 0, -500, -500, -500], [ATTACK_WALL]),
        ([0, 0, 0, -2250, -2250, -2250], [SET_AREA]),
        ([0, 0, -3000, 0, 0, 0], [MODE_LAUNCHER]),
        ([0, 0, -500, -500, -500, -500], [ECHO_AREA, ADD_FUNNEL2]),
        ([0, 0, -1750, 0, 0, 0], [ADD_FUNNEL]),
        ([0, 0, -1800, 0, 0, 0], [INTERVAL_FALL]),
        ([0, 0, -2000, -1091, 0, 0], [SHOOT_STICKY]),
        ([0, 0, -1000, -750, -562, 0], [SHOOT_CHAIN]),
        ([0, 0, -1000, -1000, -1000, 0], [SHOOT_PRIORITY]),
        ([-500, 0, -1500, -1500, -1500, -1500], [DAMAGED_ATTACK_ALL]),
        ([0, -250, 0, 0, 0, 0], [ATTACK_BREATH_WARNING]),
        ([0, 0, 0, 0, -4000, 0], [UNION_SKILL]),
        ([0, 0, -1500, -1500, -1500, 0], [ATTACK_DASH_REPEAT, ATTACK_DASH_REPEAT2]),
        ([0, 0, 0, -1500, -1500, -1500], [SET_AREA2]),
        ([0, 0, 0, 0, -1800, -1800], [SHOOT_DOUBLE_LASER]),
        ([0, 0, -4000, 0, 0, 0], [TARGET_ATTACK_REPEAT]),
        ([0, 0, -1800, -750, -750, -750], [INTERVAL_FALL2]),
    ];

    /// <summary>
    /// Kinds is inherited and takes in the enum values from 0 to 119 except 48, so a value added in
    /// that range fails here until it gets a sample and either a row in Outcomes or an arm in
    /// ShowsOn.
    /// </summary>
    [Theory, MemberData(nameof(Kinds))]
    public void Every_kind_acts_and_ends(SKILL_TYPE kind)
    {
        Practise(Sample(kind));
        // Find gives a default tuple when no row names the kind, so Changes is null and the test
        // turns to ShowsOn. HEAL_WEAK finds [1000, 0, 0, 0, 0, 0], while SUMMON finds nothing.
        var outcome = Array.Find(Outcomes, row => row.Kinds.Contains(kind)).Changes;
        // The sign must be missing before the skill is used, or a skill that does nothing would
        // pass. The null test comes first because ShowsOn throws for kinds that have a row.
        Assert.False(outcome is null && ShowsOn(kind));
        var shown = false;
        // The first success is kept, since an effect may be over by the end. Five taps make 30
        // ticks of 0.2 seconds and eight make 48. Once shown is true ShowsOn is not called again,
        // which also ends the blows that two of its arms deal.
        UseAndTap(outcome is null ? 5 : 8, () => shown = shown || (outcome is null && ShowsOn(kind)));

        if (outcome is null)
            Assert.True(shown);
        else
            Assert.Equal(outcome, Changes);
        // A skill still running after the last tick fails here even if its effect was right.
        Assert.False(IsUsing);
    }

    /// <summary>How the other kinds are seen to work.</summary>
    bool ShowsOn(SKILL_TYPE kind) => kind switch
    {
        SUPPORT_OWN or SUPPORT_ALL or SUPPORT_RANDOM or SUPPORT_TARGET or DAMAGED_SUPPORT or HEAL_POWER =>
            Party.Exists(static ally => ally._charaStatus._support_SupportAttack > 1),
        LOCKED_SUPPORT or LOCKED_SUPPORT_TARGET => Partner._charaStatus._support_SupportAttack > 1,
        SHIELD_OWN or SHIELD_ALL or SHIELD_TARGET => Party.Exists(static ally => ally._charaStatus.GetShieldMaxNum() == 3),
        ADDITION_OWN or ADDITION_ALL => User._charaStatus._support_SupportAttack > 1,
        LOCKED_CURSE or LOCKED_TARGET_CURSE => Enemies[0]._charaStatus.isSlow,
        ATTACK_CURSE => Changes[2] == -1000 && Enemies[0]._charaStatus.getCurseDamage() == 150,
        TARGET_CURSE => Enemies.TrueForAll(static foe => foe._charaStatus.isPoison),
        TARGET_DEATH_COUNT => Enemies[0]._charaStatus.isDeathCount,
        GATHER_ENEMY => Enemies.TrueForAll(static foe => foe.Position.X > 3),
        SUMMON => Enemies.Count > 4,
        CALL_BUDDY => Party.Count > 2,
        STEEL_GUARD => User._charaStatus.isSteelGuard,
        STEEL_GUARD_MOVE => Partner._charaStatus.isDamageZero,
        REFLECTION_BARRIER => Partner._charaStatus.getReflectionNum() == 2,
        ENCHANT_GUTS => Partner._charaStatus.IsEnchantedGuts(),
        ENCHANT_WEAPON => Partner._charaStatus.IsEnchantedWeapon(),
        CHANGE_FORM or CHANGE_FORM2 => User._charaStatus.GetAddAttackNum() == 1,
        MANA_CYCLE or COUNT_MANA_CYCLE => User._param.GetManaCycleAtk() > 1,
        SUPPORT_AREA or SUPPORT_PLUS => Party.Exists(static ally => Strength(ally._charaStatus) > 1),
        SUPPORT_AREA2 => Strength(Enemies[0]._charaStatus) < 1,
        CREATE_WALL => Battle.getWallTransform().Count > 0,
        MAKE_AREA => Battle.getMakeArea().Count > 0,
        LOCKED_MAGNET => Enemies[1].Position.X > 2.5f,
        LOCKED_MAGNET_LINE => Enemies[0].Position.X < 3.8f,
        PCOMMAND => User.Position.Z == 3.75f,
        FIELD_CHANGE => GroundManager.GetStageNo() == 4,
        DO_MOTION => User.Object.Child("BtEffect_Do_Noting"),
        REACTIVE_HEAL => IsHealedOnBeingHit(),
        MODE_COUNTER => IsAnswered(),
        _ => throw new InvalidOperationException($"Nothing is expected of {kind}"),
    };

    /// <summary>
    /// Multiplies three separate supports, so a gain in one can be cancelled by a loss in another:
    /// 1.5 * 0.5 * 1 gives 0.75, which counts as weakened.
    /// </summary>
    static float Strength(CharaStatus status) => status.Support2._attackNormal * status.Support3._attackNormal * status.Support4._attackNormal;

    /// <summary>
    /// Deals a blow itself on each call and so changes the battle it looks at. HP is read before
    /// the blow, so the heal has to outweigh the damage to count.
    /// </summary>
    bool IsHealedOnBeingHit()
    {
        var before = Partner._param.hp;
        Enemies[0].Attack(eDamageType.Skill, Partner, 10, 0, 0);
        Play(0.2f);
        return Partner._param.hp > before;
    }

    /// <summary>
    /// Strikes the user and reads what the first dummy has lost since Practise. No time is played
    /// in between, so an answer that lands later is seen by a later call, and several answers may
    /// add up to the 1500.
    /// </summary>
    bool IsAnswered()
    {
        Enemies[0].Attack(eDamageType.Normal, User, 10, 0, 0);
        return Changes[2] <= -1500;
    }
}
