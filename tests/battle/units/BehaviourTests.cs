/*
 * Lets units act by their own behaviour and checks where they go, whom they hurt and what state
 * they end in. Meet sets up party and foes, Put and PutBefore place them, and Wake starts a unit,
 * with a move and battle type where the test needs one. Until or Play then lets time pass, and
 * Lost tells the HP a unit has lost. Pair ties a buddy to Hero for the tests about buddies.
 */
using System.Numerics;
using static Veylorn.BATTLE_TYPE;
using static Veylorn.Desktop.SampleBattle;
using static Veylorn.MOVE_TYPE;

namespace Veylorn.Tests;

public class BehaviourTests : UnitTest
{
    /// <summary>
    /// An archer deals 50 to a foe close by and 100 to a distant one.
    /// </summary>
    [Theory]
    [InlineData(Sword, false, 100)]
    [InlineData(Bow, false, 50)]
    [InlineData(Bow, true, 100)]
    [InlineData(Wand, true, 100)]
    public void Party_members_strike_and_shoot_by_themselves(int cid, bool isFar, int damage)
    {
        Meet([cid]);
        if (!isFar)
            PutBefore(Foe, Hero);
        Play(0.1f);
        Wake(Hero);

        Until(() => Lost(Foe) > 0);
        Assert.Equal(damage, Lost(Foe));
        // Long enough for one more attack but not for two, so the loss must be exactly doubled.
        Play(Hero._param.attackSpeed + 0.3f);
        Assert.Equal(2 * damage, Lost(Foe));
    }

    [Theory]
    [InlineData(Sword)]
    [InlineData(Mace)]
    [InlineData(Fist)]
    [InlineData(Spear)]
    public void Fighters_with_more_blows_land_them_in_one_swing(int cid)
    {
        Meet([cid]);
        (Hero._param.atknumber, Hero._param.revision) = (3, 0.5f);
        PutBefore(Foe, Hero);
        Play(0.1f);
        Wake(Hero);

        Until(() => Lost(Foe) > 0);
        Play(0.5f);

        // A blow of the swordsman deals 100, so three at a revision of 0.5 make 3 * 50. A second
        // swing within the half second would show as more.
        Assert.Equal(150, Lost(Foe));
    }

    [Theory]
    [InlineData(ABILITY_TYPE.SuperCritical)]
    [InlineData(ABILITY_TYPE.SuperCriticalBullet)]
    public void A_super_critical_shot_bursts_once_beside_its_target(ABILITY_TYPE kind)
    {
        Meet([Bow], foes: 2);
        Give(Hero, new skillParameter { ability = kind, param1 = 1, param3 = 1, param5 = 30_00_00 });
        Hero._param.criticalRate = 1;
        Wake(Hero);

        Until(() => Lost(Foe) > 0);

        // Both foes must have lost the same by the first moment of damage; a second burst would
        // show as more than 150.
        Assert.Equal([150, 150], Enemies.Select(Lost));
    }

    [Fact]
    public void A_member_fights_whom_it_is_sent_against_and_comes_home()
    {
        Meet(foes: 2);
        var home = Hero.Position;
        // Little enough to fall to two blows of 100.
        Foe._param.hp = 150;
        Wake(Hero);

        Hero.RequestEnemyTarget(Foe, true, false);

        Until(() => !Foe._isActive);
        Until(() => Hero.Position == home);
    }

    [Fact]
    public void A_member_sent_to_a_taken_place_takes_a_free_cell()
    {
        Meet([Sword, Bow]);
        Wake(Hero);

        Hero.RequestMoveTarget(Party[1].Position, true, false);
        Until(() => !Hero._isMoveReq);

        Assert.Equal(GroundManager.GetPos(5, 1), Hero.Position);
    }

    [Fact]
    public void A_healer_heals_only_the_hurt_in_reach()
    {
        Meet([Staff, Sword, Bow]);
        Put(Party[2], 1, 0);
        Party[1]._param.hp = Party[2]._param.hp = 1000;
        Wake(Hero);

        Play(2);

        // The swordsman near by gains 40, while the archer put at 1, 0 is out of reach and stays
        // at 1000.
        Assert.Equal([3000, 1040, 1000], Party.Select(static unit => unit._param.hp));
    }

    [Theory]
    [InlineData(WALK, true)]
    [InlineData(STOP, true)]
    [InlineData(WEAK, true)]
    [InlineData(WRAP, false)]
    [InlineData(AVOID, false)]
    [InlineData(AVOID2, false)]
    public void Enemies_meet_a_swordsman_in_their_lane_or_slip_past(MOVE_TYPE move, bool fights)
    {
        Meet();
        Hero.attackVal = 1;
        Wake(Foe, move);

        // Enemies that slip past can end the battle without a blow, so the wait has to stop for
        // that as well.
        Until(() => Lost(Hero) > 0 || Battle.battleSeq != eBattleSeq.Battle, 40);

        Assert.Equal(fights, Lost(Hero) > 0);
    }

    [Theory]
    [InlineData(AROUND)]
    [InlineData(WEAK)]
    public void Enemies_that_shoot_look_for_a_lane_with_a_target(MOVE_TYPE move)
    {
        Meet();
        Put(Hero, 5, 2);
        Wake(Foe, move, LONG_ATTACK);

        Until(() => Lost(Hero) > 0);

        // It shoots from column 0 in lane 2, the lane Hero was put in.
        Assert.Equal((0, 2), (Foe.GroundX, Foe.GroundZ));
    }

    [Fact]
    public void A_guard_waits_until_somebody_enters_its_half()
    {
        Meet();
        var post = Foe.Position;
        Wake(Foe, GUARD);
        Play(2);
        Assert.Equal(post, Foe.Position);

        Put(Hero, 2, 0);
        Until(() => Lost(Hero) > 0);
    }

    [Fact]
    public void Runaways_leave_by_their_own_end_alive()
    {
        Meet(foes: 3);
        foreach (var enemy in Enemies)
        {
            Put(enemy, 2, enemy.GroundZ);
            Wake(enemy, BACK);
        }

        Assert.Equal(eBattleResult.kWin, PlayOut(30));
        // A win by killing would have cost HP, so no loss shows that it left alive.
        Assert.Equal(0, Lost(Foe));
    }

    [Fact]
    public void A_bomber_takes_all_near_it_along()
    {
        Meet([Sword, Bow]);
        // The return target is moved along with the position, or the member could walk back to its
        // old place before the blast. It stands about 0.81 from Hero.
        Party[1].Position = Party[1]._returnTarget = Hero.Position + new Vector3(-0.4f, 0, 0.7f);
        Wake(Foe, WALK, EXPLOSION);

        // Three waits in a row prove an order: the body moves to a higher X, swings back past its
        // rest, and then the bomber dies.
        Until(() => Foe.BodyTransform!.LocalPosition.X > Foe._bodyLocalPosition.X);
        Until(() => Foe.BodyTransform!.LocalPosition.X < Foe._bodyLocalPosition.X);
        Until(() => !Foe.IsAlive);

        Assert.Equal([100, 100], Party.Select(Lost));
    }

    [Theory]
    [InlineData(WALK, MANA_BREAK)]
    [InlineData(STOP, LONG_MANA_BREAK)]
    public void Thieves_break_the_players_orbs(MOVE_TYPE move, BATTLE_TYPE battle)
    {
        Meet();
        var mana = InterfaceManager.Get()!._panelManaGage;
        mana.ProduceRandomMana(2);
        // The new orbs get a second to arrive before their number is kept for comparison.
        Play(1);
        var orbs = mana.GetCurrentManaNum();
        Wake(Foe, move, battle);

        Until(() => mana.GetCurrentManaNum() < orbs);

        Assert.Equal(0, Lost(Hero));
    }

    [Fact]
    public void A_mimic_becomes_an_archer_and_can_be_turned_back()
    {
        Meet([Bow]);
        Wake(Foe, WALK, MUTATE);

        Until(() => Lost(Hero) > 0);
        Assert.Equal((Bow, "MutateBody", 0), (Foe._param.cid, Foe.BodyTransform!.Name, Foe.GroundX));

        Foe.mutateReturnOrginal();
        Assert.Equal((Fog, eCharaDispBodyType.Default), (Foe._param.cid, Foe.GetCurrentDispBodyType()));
    }

    [Fact]
    public void A_mimic_has_the_clips_of_the_skills_that_abilities_ask_for()
    {
        const int Mimic = 90063, Rusher = 1008, Rush = 1602;
        Open(EnterWithAbilities([Rusher], Wave(Enemy(Mimic, hp: 1000, attack: 1))));
        Until(static () => Enemies is [{ CanBeFound: true }]);
        Enemies[0].setMutate(Party[0]);
        // The skill is requested after the change is complete, so its clip is looked for on the
        // new body.
        Until(static () => Enemies[0] is { isMutated: true, isMutating: false });

        Enemies[0].RequestSkillAtId(Rush, isDeadAutoSkill: false);

        Until(static () => Enemies[0]._animState?.Name == $"ExSkill{Rush}");
    }

    [Theory]
    [InlineData(eBehaviorMode.JumpAttack)]
    [InlineData(eBehaviorMode.JumpSkip)]
    public void Jumpers_leave_the_ground(eBehaviorMode mode)
    {
        Meet([Bow]);
        if (mode == eBehaviorMode.JumpAttack)
            PutBefore(Foe, Hero);
        Wake(Hero);
        Foe.SetBehaviours(mode, eBehaviorMode.Wait);

        Until(() => Foe._fJumpHeight > 1);
        Until(() => Foe._fJumpHeight == 0);
    }

    [Theory]
    [InlineData(BUDDY_TRACKING, SHORT_ATTACK, Sword, true)]
    [InlineData(BUDDY_CHARGE, SHORT_ATTACK, Sword, true)]
    [InlineData(BUDDY_SUPPORT, LONG_ATTACK, Bow, false)]
    public void A_buddy_follows_joins_the_fight_and_falls_with_its_partner(MOVE_TYPE move, BATTLE_TYPE battle, int cid, bool leavesHome)
    {
        Meet([Mace, cid, Staff]);
        var buddy = Pair(Party[1], move, battle);
        Put(Foe, 1, 0);
        Hero.RequestMoveTarget(GroundManager.GetPos(3, 1), true, false);
        Until(() => !Hero._isMoveReq && Vector3.Distance(buddy.Position, Hero.Position) < 2);

        Hero.RequestEnemyTarget(Foe, true, false);
        Until(() => buddy.attackVal > 0);
        // Hero was sent to column 3, so a fighter has gone beyond it by the time it attacks, while
        // the archer supports from column 3 or behind.
        Assert.Equal(leavesHome, buddy.GroundX < 3);

        Hero.forceDead();
        Until(() => !buddy.IsAlive);
    }

    [Fact]
    public void A_hurt_charger_falls_back_to_the_healer()
    {
        Meet([Mace, Sword, Staff]);
        var (buddy, healer) = (Pair(Party[1], BUDDY_CHARGE_OPERATION, SHORT_ATTACK), Party[2]);
        // The buddy must be in the fight before it is hurt, or it might still be near the healer
        // and prove nothing.
        Until(() => buddy.attackVal > 0);

        buddy._param.hp = 500;

        Until(() => Vector3.Distance(buddy.Position, healer.Position) < 1);
    }

    [Fact]
    public void A_fallen_unit_can_get_up_again()
    {
        Meet([Sword, Bow]);
        Hero.forceDead();
        Until(() => !Hero._isActive);

        Hero.reqResurrect(0.5f);

        Until(() => Hero._state == eCharaState.Wait);
        Assert.Equal((1500, 1), (Hero._param.hp, Hero._nResurrectNum));
    }

    [Fact]
    public void A_hero_whose_time_is_up_leaves_without_a_clip_for_it()
    {
        Meet([Sword, Bow]);
        Hero._heroWork = new() { _bHero = true, _fHeroAllTime = 1 };

        Until(() => !Hero._isActive, 2);

        // The state and the untouched HP set this apart from falling in battle.
        Assert.Equal((eCharaState.Disappear, 0), (Hero._state, Lost(Hero)));
    }

    [Fact]
    public void A_busy_buddy_holds_a_super_skill_back_and_uses_it_once()
    {
        Meet();
        Hero._bSkillAction = true;
        Hero.RequestSkillBuddy(1.2f, isSuper: true);
        Assert.False(Hero._skillRequest);

        // Hands over what was held back, together with the chain rate of 1.2. The test has not
        // cleared _bSkillAction, so it is this call and not the end of the action that lets the
        // request through.
        Hero.SetRequestSkillBuddy();
        Assert.Equal((true, true, 1.2f), (Hero._skillRequest, Hero._superSkillRequest, Hero._skillChainRate));

        // Cleared by hand as if the skill had been taken up; the second call must find nothing
        // left to hand over.
        Hero._skillRequest = false;
        Hero.SetRequestSkillBuddy();
        Assert.False(Hero._skillRequest);
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(4, false)]
    public void A_wall_stops_a_walk_and_throws_out_whoever_lands_in_it(int wallColumn, bool isInside)
    {
        Meet();
        // The wall stands half a unit before the centre of its column. In column 5 that puts it on
        // Hero, in column 4 across the way to column 3.
        var wall = new SceneObject("Wall") { Position = GroundManager.GetPos(wallColumn, 1) - Vector3.UnitX * 0.5f };
        Battle.addWallTransform(wall);
        Wake(Hero);

        Hero.checkPushWall();
        Hero.RequestMoveTarget(GroundManager.GetPos(3, 1), true, false);
        Play(3);

        Assert.Equal(isInside, Lost(Hero) > 0);
        // Either way Hero ends about one unit behind the wall: thrown out with a loss of HP, or
        // stopped without one.
        Assert.InRange(Hero.Position.X - wall.Position.X, 0.95f, 1.1f);
    }

    /// <summary>
    /// Wakes both units, then links them in both directions. The flag is false on the side of Hero,
    /// who leads, and true on the side of the buddy.
    /// </summary>
    CharaBehavior Pair(CharaBehavior buddy, MOVE_TYPE move, BATTLE_TYPE battle)
    {
        Wake(Hero);
        Wake(buddy, move, battle);
        Hero.SetBuddyChara(buddy, false);
        buddy.SetBuddyChara(Hero, true);
        return buddy;
    }
}
