/*
 * Checks how a boss picks its patterns and carries out their steps, and how members move and aim
 * in front of a giant. The pattern tests call Choose on the foe's parameters, so they need no time
 * to pass between draws. The tests of single steps change rows in DataManager first, then call
 * Face, which brings in the boss, places it and wakes it, and then follow its skill flags. The
 * movement tests compare positions with Battle.GetBossLine.
 */
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public class BossTests : UnitTest
{
    const int BellKeeper = 90053, Dragon = 90054, Archer = 90004;

    /// <summary>
    /// Meet gives the foe 3000 HP, so 1530 is 51 percent, where 901 is drawn alone; one point less
    /// lets in 902 too, at 60 against 100, or 0.375. Over 2000 draws that share has a standard
    /// deviation of about 0.011, so 0.04 leaves room for chance.
    /// </summary>
    [Theory]
    [InlineData(1530, 1f)]
    [InlineData(1529, 60f / 160)]
    public void Patterns_are_drawn_by_weight_within_their_band_of_hp(int hp, float shareOfTheFirst)
    {
        Meet();
        Foe._param.hp = hp;
        var moves = BossPatternCtrl.ListOf([901, 902]);

        var firsts = Enumerable.Range(0, 2000).Count(_ => Choose(moves)!.patternid == 901);

        Assert.Equal(shareOfTheFirst, firsts / 2000f, 0.04f);
    }

    [Fact]
    public void Without_a_fitting_pattern_any_is_taken_until_it_is_used_up()
    {
        Meet();
        List<BossPatternCtrl> moves = [new(new() { patternid = 1, limit = -1 }), new(new() { patternid = 2, limit = 2 })];

        // The limit of 2 lets pattern 2 through twice, the limit of -1 keeps pattern 1 from being
        // picked here, and the other 48 calls give null, which OfType drops.
        Assert.Equal([2, 2], Enumerable.Range(0, 50).Select(_ => Choose(moves)).OfType<BattleBossPattern>().Select(static pattern => pattern.patternid));
    }

    [Fact]
    public void A_hurt_boss_charges_its_second_step()
    {
        // At priority 0 these two patterns leave the draw to the one with the charged step.
        DataManager.bossparameter.getBossPattern(1401)!.priority = DataManager.bossparameter.getBossPattern(1403)!.priority = 0;
        Face(BellKeeper);
        Foe._param.hp = Foe._param.hpMax / 3;

        Until(() => Foe._bSkillAccumulate, 60);
        Assert.True(Lost(Hero) > 0);
        Until(() => Party.TrueForAll(static unit => unit._charaStatus.isMinimum));
        Until(() => !Foe._bSkillAction);
    }

    [Theory]
    [InlineData(SKILL_TYPE.ATTACK_NORMAL, WeaponKind.GUN, null)]
    [InlineData(SKILL_TYPE.HEAL_OWN, WeaponKind.GUN, null)]
    [InlineData(SKILL_TYPE.SHOOT_FRONT, WeaponKind.BOW, null)]
    [InlineData(SKILL_TYPE.SHOOT_FRONT, WeaponKind.GUN, "SE_GUN_WAZA")]
    public void Only_firearms_add_a_sound_to_a_bosss_step(SKILL_TYPE kind, WeaponKind weapon, string? sound)
    {
        string[] cues = ["SE_HISSATSU_HIT_01", "SE_MAGIC_CURE_01", "SE_GUN_WAZA"];
        var heard = new HashSet<string>();
        DataManager.bossparameter.getBosSkill(1401)!.skillid0 = (int)kind;
        Face(BellKeeper);
        Foe._param.WeaponParam = new() { type = weapon };

        Until(() => Foe._bSkillAction);
        Until(() =>
        {
            // The poll itself gathers the cues, and does so before it reads the flag, so a sound
            // on the last poll still counts.
            heard.UnionWith(cues.Where(Sounds));
            return !Foe._bSkillAction;
        });

        Assert.Equal(sound is null ? [] : [sound], heard);
    }

    [Theory]
    [InlineData(SKILL_TYPE.ADD_FUNNEL)]
    [InlineData(SKILL_TYPE.CHARGE_FRONT)]
    public void Some_kinds_are_only_a_motion_to_a_boss(SKILL_TYPE kind)
    {
        DataManager.bossparameter.getBosSkill(1401)!.skillid0 = (int)kind;
        Face(BellKeeper);

        // The start must be seen first, or the wait for the end would pass before the action has
        // begun.
        Until(() => Foe._bSkillAction);
        Until(() => !Foe._bSkillAction);

        Assert.True(!Foe.FunnelCtrlBase && Lost(Hero) == 0);
    }

    [Fact]
    public void A_dragon_keeps_the_party_at_its_line_reaches_the_far_lanes_and_falls_slowly()
    {
        Face(Dragon);
        // Meet left the second member in column 5 and lane 2, behind the hero and one lane aside,
        // so its loss shows the reach.
        Until(() => Lost(Hero) > 0 && Lost(Party[1]) > 0, 60);
        Assert.True(Hero.Position.X >= Battle.GetBossLine() - 0.1f);

        Foe.forceDead();

        Until(() => Foe.IsLastDeadSpeed && Foe._animState!.Speed == bhBase.SlowDeathSpeed, 2);
        Assert.Equal(eBattleResult.kWin, PlayOut(30));
    }

    [Fact]
    public void A_members_way_ends_at_the_line_of_a_giant()
    {
        Meet([Sword], foes: 2, wave: BossWave(Enemy(BellKeeper), Enemy(Fog)));
        Put(Foe, 1, 1);
        // This enemy stands beyond the line, so an order to attack it would lead the hero past the
        // giant.
        Put(Enemies[1], 0, 0);
        Wake(Hero);

        Hero.RequestMoveTarget(GroundManager.GetPos(1, 0), true, false);
        Until(IsAtTheLine);
        Until(() => (Hero.GroundX, Hero.GroundZ) == (5, 1));

        Hero.RequestEnemyTarget(Enemies[1], true, false);
        Until(IsAtTheLine);
        Play(1);
        Assert.True(IsAtTheLine() && Hero._state == eCharaState.Wait);

        bool IsAtTheLine() => Hero.GroundZ == 0 && Hero.Position.X < Battle.GetBossLine() + 0.01f;
    }

    [Fact]
    public void Automatic_play_fights_the_giant_before_a_nearer_one_behind_it()
    {
        Start([Sword], BossWave(Enemy(BellKeeper, lane: 0, attack: 1), Enemy(Archer, lane: 2, attack: 1)));
        AutoCtrlManager.enableAutoCtrl = true;

        // The list pattern fails while no enemy has arrived yet, so the wait simply goes on.
        Until(static () => Enemies is [var giant, ..] && Lost(giant) > 0, 40);
    }

    BattleBossPattern? Choose(List<BossPatternCtrl> moves) => bhExAttack.think_attack(Foe._param, moves, 0, false, true, true, false, false);

    /// <summary>The hero stands before the boss, an archer far behind; neither strikes back.</summary>
    void Face(int boss)
    {
        Meet([Sword, Bow], wave: BossWave(Enemy(boss, attack: 30, column: 1)));
        Put(Foe, 1, 1);
        Put(Hero, 3, 1);
        Wake(Foe);
    }
}
