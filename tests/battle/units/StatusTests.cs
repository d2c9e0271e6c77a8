/*
 * Follows statuses, supports and heals over time from their start to their end. A test sets one
 * through Inflict or a setter of _charaStatus, lets battle time pass with Play, and then reads
 * flags, HP, positions or the body shown. Checks often stand shortly before and after the moment
 * of change, so the lengths given to Play belong to the expectation. Units that are not woken stay
 * where they are, which keeps the numbers free of other hits.
 */
using static Veylorn.ATTACK_FLAG;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public class StatusTests : UnitTest
{
    [Theory]
    [InlineData(DOWN, 4)]
    [InlineData(FREEZE, 10)]
    [InlineData(MINIMUM, 20)]
    [InlineData(MAXIMUM, 20)]
    [InlineData(BONE, 30)]
    [InlineData(SILENT, 30)]
    [InlineData(SLOW, 60)]
    [InlineData(BLIND, 60)]
    [InlineData(CRACKUP, 63)]
    public void A_status_runs_its_time_and_a_cure_keeps_it_away(ATTACK_FLAG status, float seconds)
    {
        Meet();
        Inflict(Hero, status);
        // The status must still be there 0.2 s before its time is up and be gone 0.5 s after it.
        Play(seconds - 0.2f);
        Assert.Equal(status.Bit(), Hero._charaStatus.getCharaStatusAttackFlag());
        Play(0.7f);
        Assert.False(Hero._charaStatus.isBadState(0));

        Inflict(Hero, status);
        // The heal cures and, through regTime, shuts the status out for a while, so the Inflict
        // 0.2 s later has no effect.
        Hero.Heal(1, status.Bit(), regTime: 5);
        Play(0.2f);
        Inflict(Hero, status);
        Assert.False(Hero._charaStatus.isBadState(0));
    }

    /// <summary>
    /// A tick is 5 percent of 3000 HP, less the guard bonus: 150 - 50 = 100. Fifteen ticks of 150
    /// make 2250, so the hero lives to the end of the count.
    /// </summary>
    [Theory]
    [InlineData(0, 150)]
    [InlineData(50, 100)]
    public void Poison_ticks_fifteen_times(int guardBonus, int tick)
    {
        Meet();
        Inflict(Hero, POISON);
        (Hero._param.hp, Hero._param.guardBonus) = (3000, guardBonus);

        Play(4.1f);
        Assert.Equal(0, Lost(Hero));
        Play(0.2f);
        Assert.Equal(tick, Lost(Hero));
        Play(70);
        Assert.Equal(15 * tick, Lost(Hero));
    }

    [Fact]
    public void A_frozen_unit_stands_still_takes_more_and_thaws_with_the_second_hit()
    {
        Meet();
        Foe._param.weakFlag = WEAK_FLAG.FIRE.Bit();
        Wake(Foe);
        Play(0.5f);
        Inflict(Foe, FREEZE);
        var (place, moment) = (Foe.Position, Foe._animState!.Time);
        Play(1);

        Assert.Equal((place, moment), (Foe.Position, Foe._animState.Time));
        // The flag is read after the strike, so the first hit leaves the ice whole; the hit of 1
        // below breaks it, however weak it is.
        Assert.Equal((1300, true), (Strike(Hero, Foe, 500, flags: FIRE), Foe._charaStatus.isStop));
        Strike(Hero, Foe, 1);
        Until(() => Foe.Position.X > place.X && Foe._animState.Time > moment);
    }

    [Fact]
    public void Bones_strike_half_as_hard_and_take_half_as_much_again_in_a_body_of_their_own()
    {
        Meet();
        // The usual body is fetched before the change, because it is hidden while the bones are
        // shown.
        var own = Hero.BodyTransform!;
        Inflict(Hero, BONE);

        Assert.Equal((50, 150), (Strike(Hero, Foe, 100), Strike(Foe, Hero, 100)));
        Assert.Equal((eCharaDispBodyType.Bone, false), (Hero.GetCurrentDispBodyType(), own.Active));
        Hero.Heal(1, BONE.Bit());
        Assert.True(own.Active && Hero.isStatePlaying(eCharaState.Wait));
    }

    [Fact]
    public void Shrinking_and_growing_work_together()
    {
        Meet();
        Inflict(Hero, MINIMUM, MAXIMUM);
        Play(1.6f);

        Assert.Equal(0.45f, Hero.Object.LocalScale.X, 0.0001f);
        // Damage follows the same 0.45 as the size; the range allows for a fraction lost in
        // rounding.
        Assert.InRange(Strike(Hero, Foe, 1000), 449, 450);
    }

    [Fact]
    public void Curses_add_up_and_wear_off_hit_by_hit()
    {
        Meet();
        Foe._charaStatus.SetCurse(Hero, 1, 30, 0);
        Foe._charaStatus.SetCurse(Hero, 2, 5, 0);

        // The first curse adds 30 for one hit and the second 5 for two: 100 + 30 + 5, then 100 +
        // 5, then 100.
        Assert.Equal([135, 105, 100], [Strike(Hero, Foe, 100), Strike(Hero, Foe, 100), Strike(Hero, Foe, 100)]);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_death_count_kills_unless_its_caster_falls_first(bool casterFalls)
    {
        // The second foe keeps the enemy side alive when the caster falls, and the archer does so
        // for the party when the hero dies.
        Meet([Sword, Bow], foes: 2);
        Hero._charaStatus.SetDeathCount(Foe, 2, 0, true);
        if (casterFalls)
            Foe.forceDead();
        Play(2.2f);

        Assert.Equal(casterFalls, Hero.IsAlive);
    }

    [Fact]
    public void A_push_dies_away_within_a_second()
    {
        Meet();
        Put(Foe, 3, 1);
        var from = Foe.Position.X;

        Hero.Attack(eDamageType.Skill, Foe, 1, 4, 0);
        Play(1.5f);

        // A push of 4 carries the foe 2 units towards lower X, away from the hero. The foe is not
        // awake and so does not walk back.
        Assert.Equal(from - 2, Foe.Position.X, 0.06f);
    }

    [Fact]
    public void Heals_over_time_keep_their_rhythms()
    {
        Meet();
        Hero._param.hp = 1000;
        Give(Hero, new skillParameter { ability = ABILITY_TYPE.Heal, param0 = 0.1f });
        Hero._charaStatus.SetRegeneration(2, 0.5f, 10, 0, 0);
        Hero._charaStatus.setTimeHeal(Hero, null, 0, ABILITY_TYPE.NONE, SKILL_TYPE.NONE, 1, 1, 2.5f, true);

        Play(4);

        // Each source ticks twice in the 4 s: a tenth of 3000, then 10, then 1. The sizes lie so
        // far apart that a wrong sum shows which source lost or gained a tick.
        Assert.Equal(1000 + 2 * 300 + 2 * 10 + 2 * 1, Hero._param.hp);
    }

    [Theory]
    [InlineData("char07015_body", eCharaDispBodyType.ChangeForm)]
    [InlineData("nobody", eCharaDispBodyType.Default)]
    public void A_changed_form_ends_with_its_time_and_does_without_a_missing_model(string model, eCharaDispBodyType shown)
    {
        Meet([Bow, Sword]);
        Hero._charaStatus.ChangeForm(2, model, 1, 0, false, 0, "", "", BULLET_SE_TYPE.NORMAL, SKILL_TYPE.CHANGE_FORM, -1, 1.2f);
        // The extra attack is granted even when the model is missing and the default body stays.
        Assert.Equal((shown, 1), (Hero.GetCurrentDispBodyType(), Hero._charaStatus.GetAddAttackNum()));

        Play(2.1f);

        Assert.Equal((eCharaDispBodyType.Default, Hero.bodyLocalScale, true), (Hero.GetCurrentDispBodyType(), Hero.BodyScale, Hero._isVisible));
    }

    [Fact]
    public void A_new_wave_hands_out_supports_and_as_many_shields_as_the_row_has()
    {
        Meet([Sword, Bow, Staff]);
        const int everybody = 15;
        Give(Hero, new() { ability = ABILITY_TYPE.WaveShield, param2 = 3, param3 = 2, param4 = everybody },
            new() { ability = ABILITY_TYPE.WaveSupportAll, param0 = 5, param1 = 0.25f, iParam0 = JOB_TYPE.ARCHERY.Bit() });

        Hero.ExecWaveBonus();

        // The param3 of 2 gives shields to two members, three each, and leaves the third without.
        // The support goes by job, so the archer alone rises to 1.25.
        Assert.Equal([(3, 1), (3, 1.25f), (0, 1)], Party.Select(static unit => (unit._charaStatus.GetShieldMaxNum(), unit._charaStatus.Support2._attackNormal)));
    }
}
