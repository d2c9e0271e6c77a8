/*
 * Checks skills with rules of their own: the hero's, the union order and the sympathy skill, and
 * that a damage number comes in time. Each test plays a battle through taps and waits for the
 * texts or states that mark a stage of the skill, since the next tap counts only once that stage
 * is reached.
 */
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public sealed class SpecialSkillTests : HudTest
{
    [Fact]
    public void A_hero_comes_with_the_boss_pays_with_his_time_and_leaves()
    {
        var scene = Enter([Pair, Staff], [Wave(Enemy(hp: 10)), BossWave(Enemy(90103, hp: 100000, attack: 1))]);
        AddHelper(Spear);
        AddHero();
        Open(scene);
        var hero = Battle.GetHeroicChara(eCharaType.PLAYER)!;
        // The hero exists from the start but is neither active nor counted. The four are the three
        // of the party and the helper.
        Assert.Equal((false, 4), (hero._isActive, Battle.GetMemberCount(eCharaType.PLAYER)));

        Stage.WaitUntil(() => hero.IsFighting && Enemies is [{ _bBoss: true, CanBeFound: true }], Patience);
        // He comes with a flourish, during which nobody can be chosen.
        Stage.WaitUntil(() => Stage.TapAt(OnScreen(hero)).Run(2) is not null && InterfaceManager.Get()!._panelCharaInfo.GetCurrentChara() == hero, Patience);
        var (orbs, passed) = (Mana.GetCurrentManaNum(), hero.GetHeroPassTime());
        Stage.Tap("Skill");

        // The skill costs the hero at least 3 of his time and leaves the orbs untouched.
        Assert.Equal(orbs, Mana.GetCurrentManaNum());
        Assert.InRange(hero.GetHeroPassTime() - passed, 3, 3.5f);
        Stage.WaitUntil(() => !hero._isActive, 25);
        Assert.StartsWith("""{"cid":[1206,1291,1003],"sid":[0,0,0],"fid":[1004],"hrid":[1205]""", Battle.makeMissionBattle());
    }

    [Fact]
    public void A_union_order_gives_people_of_any_weapon_one_free_skill()
    {
        StartCalm(Leader, Bow, Sword);
        Mana.ProduceManaForce(ManaIcon.transELEMENT_TYPE_FLAG(ELEMENT_TYPE.TENMA), isBoost: false);

        Stage.Tap("Union").Run(2).Tap("Skill").WaitUntil(() => Stage.Sees("UNION ORDER"));
        Stage.WaitUntil(static () => Party[1]._charaStatus.IsEnchantedUnionSkill(), 10);
        Stage.TapAt(OnScreen(Party[1])).Run(2).Tap("Skill").WaitUntil(() => Stage.Sees("UNION SKILL"));
        Play(4);

        // The archer has used up his free skill, the swordsman still has his, and the leader who
        // gave the order gets none.
        Assert.Equal([false, false, true], Party.Select(static unit => unit._charaStatus.IsEnchantedUnionSkill()));
    }

    [Fact]
    public void The_tenth_sympathy_skill_makes_the_next_one_free()
    {
        StartCalm(Forecaster);
        // Counts nine skills by hand, so that the one fired below is the tenth.
        for (var count = 0; count < 9; count++)
            PlayerManager.Get()!.incSympathySkillCount();
        Mana.ProduceManaForce(ManaIcon.transELEMENT_TYPE_FLAG(ELEMENT_TYPE.TENMA), isBoost: false);

        Stage.Run(2).Tap("Skill").WaitUntil(() => Stage.Sees("SYMPATHY"));
        Play(4);

        Assert.Equal(0, Mana.GetCurrentManaNum());
        // The orb is spent by now, so this tap can work only if the skill is free.
        Stage.Tap("Skill").WaitUntil(() => Stage.Sees("K-SYMPATHY"));
    }

    [Fact]
    public void A_blow_shows_its_number_in_the_frame_in_which_it_hurts()
    {
        Start([Sword], Wave(Enemy(hp: 1000, attack: 1)));

        // The wait ends at the first check that finds HP missing, and no frame runs before the
        // number is looked for.
        Stage.WaitUntil(static () => Enemies is [var enemy] && enemy._param.hp < enemy._param.hpMax, Patience);

        Assert.True(Stage.Sees($"{Enemies[0]._param.hpMax - Enemies[0]._param.hp}"));
    }
}
