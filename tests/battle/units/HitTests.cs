/*
 * Pins the arithmetic of hits, heals and the abilities that answer them to exact numbers. Meet
 * brings in units without abilities, guard or critical hits, a test then adds the one rule it is
 * about through Give or a status setter, and Strike returns the HP that a hit took. Several
 * strikes stand in one array or tuple; C# evaluates these from left to right, so their order is
 * part of the test. Effects that need time are awaited with Play or Until.
 */
using static Veylorn.ABILITY_TYPE;
using static Veylorn.ATTACK_FLAG;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public class HitTests : UnitTest
{
    /// <summary>
    /// The factors left at 1 change nothing, so a test sees the effect of the attack or defence it
    /// passes alone.
    /// </summary>
    static skillParameter Factors(float attack = 1, float defence = 1) => new() { ability = Always, param1 = attack, param2 = 1, param3 = defence, param4 = 1 };

    /// <summary>
    /// 696 * 1.5 = 1044, then * 1.2 = 1252.8, cut to 1252, then + 200 = 1452. Added before the
    /// ability, the weapon would give 1492.
    /// </summary>
    [Theory]
    [InlineData(1f, 0, 1044)]
    [InlineData(1.2f, 0, 1252)]
    [InlineData(1.2f, 200, 1452)]
    public void A_critical_hit_grows_by_half_then_by_abilities_then_by_the_weapon(float ability, int weapon, int dealt)
    {
        Meet();
        Give(Hero, Factors(attack: ability));
        Hero._param.weaponAtk = weapon;

        Assert.Equal(dealt, Strike(Hero, Foe, 696, eDamageType.Critical));
    }

    /// <summary>
    /// 1000 * 0.85 - 50 = 800, and armour of 0.8 makes it the 640 of a skill. The guard rate of 1
    /// lets the other types be guarded: a critical hit keeps half of the 640 and a normal one 256,
    /// while a broken guard lets through 400.
    /// </summary>
    [Theory]
    [InlineData(eDamageType.Normal, false, 256)]
    [InlineData(eDamageType.Critical, false, 320)]
    [InlineData(eDamageType.Skill, false, 640)]
    [InlineData(eDamageType.Normal, true, 400)]
    public void Abilities_bonus_armour_and_guard_each_take_their_share(eDamageType type, bool breaksGuard, int taken)
    {
        Meet();
        Give(Foe, Factors(defence: 0.85f));
        (Foe._param.guardBonus, Foe._param.defphysics, Foe._param.guardRate) = (50, 0.8f, 1);

        Assert.Equal(taken, Foe.Attacked(type, Hero, 1000, 1000, 0, breaksGuard ? GUARD_BREAK.Bit() : 0));
    }

    /// <summary>
    /// For a normal hit 400 * 1.25 * (1 + 0.5 + 0.25) = 875. A skill gets the first slot's factor
    /// alone, 400 * 1.25 = 500.
    /// </summary>
    [Theory]
    [InlineData(eDamageType.Normal, 875)]
    [InlineData(eDamageType.Skill, 500)]
    public void The_first_slot_multiplies_and_the_others_add_up(eDamageType type, int dealt)
    {
        Meet();
        var status = Hero._charaStatus;
        status.SetSupport(Hero, 0.25f, 0, 0, 0, 0, 0, 0, 0, 1);
        status.setSupport2(Hero, new(), new() { _attack = 0.5f }, 1);
        status.setSupport3(Hero, null, 0, NONE, SKILL_TYPE.NONE, new() { _attack = 0.25f }, 1, false);

        Assert.Equal(dealt, Strike(Hero, Foe, 400, type));
        Play(1.1f);
        Assert.Equal(400, Strike(Hero, Foe, 400, type));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(100_000, 100_000)]
    public void Neither_no_damage_nor_a_great_one_upsets_the_sums(int damage, int taken)
    {
        Meet();
        // The foe needs more HP than the greatest hit, since Strike reads the damage from the HP
        // lost.
        Foe._param.SetFullHp(1_000_000);

        Assert.Equal(taken, Strike(Hero, Foe, damage));
    }

    /// <summary>
    /// The weapon's 20 joins the amount, so 520 is added, or taken when reversed, and a cut leaves
    /// 280 of it. The cap is 2000, or 2600 with OVER_HEAL, but HP already above the cap stay as
    /// they are: 2800 is not lowered.
    /// </summary>
    [Theory]
    [InlineData(1000, 500, null, 1520)]
    [InlineData(1000, 500, HEAL_CUT, 1280)]
    [InlineData(1000, 500, HEAL_REVERSE, 480)]
    [InlineData(1900, 900, null, 2000)]
    [InlineData(1900, 900, OVER_HEAL, 2600)]
    [InlineData(2800, 900, OVER_HEAL, 2800)]
    public void A_heal_is_cut_reversed_or_capped(int before, int amount, ATTACK_FLAG? flag, int after)
    {
        Meet();
        // Inflict strikes the hero as well, so the HP are set after it.
        Inflict(Hero, flag ?? MOTION);
        Hero._param.SetFullHp(2000);
        (Hero._param.hp, Hero._param.weaponHeal) = (before, 20);

        Hero.Heal(amount, flag?.Bit() ?? 0, healer: Hero);

        Assert.Equal(after, Hero._param.hp);
    }

    [Fact]
    public void A_reversed_heal_sets_off_no_further_heal()
    {
        Meet();
        Hero._charaStatus.SetHealReverse(null, 10, 0);
        Hero._charaStatus.setReactiveHeal(Hero, 100, 100, 0, 5, 0, 0, true);

        // The hit takes 10 and the reversed answer 100 more; if that loss set off another answer,
        // the sum would pass 110.
        Assert.Equal(110, Strike(Foe, Hero, 10));
    }

    [Fact]
    public void A_shield_lasts_for_its_hits_and_a_barrier_strikes_back_after_each_pause()
    {
        Meet();
        Hero._charaStatus.SetShield(0.3f, FIRE.Bit(), 2, false, false, 0);
        // Fire is stopped whole yet uses up one of the two hits; the next loses 30 percent and the
        // third meets no shield.
        Assert.Equal([0, 70, 100], [Strike(Foe, Hero, 100, flags: FIRE), Strike(Foe, Hero, 100), Strike(Foe, Hero, 100)]);

        Hero._charaStatus.setReflectionGuard(2, 0, 0.25f, 2, 1, 0, 0, 0, "", "", "", null);
        Assert.Equal([25, 100], [Strike(Foe, Hero, 100), Strike(Foe, Hero, 100)]);
        Assert.All(Hero.Object.Child("REFLECTION_EFF")!.GetAllBelow<ParticleSystem>(), stroke =>
            Assert.Equal(Hero.Forward, MathF.Sign(stroke.Object.FromLocal(new(stroke.Offset, 0)).X - Hero.Position.X)));
        Play(1.1f);
        // The strike runs before Lost is read, so 400 holds two answers of 200, one for each hit
        // that the barrier cut to 25.
        Assert.Equal((25, 400), (Strike(Foe, Hero, 100), Lost(Foe)));
    }

    [Fact]
    public void Guts_save_once_and_for_three_seconds()
    {
        Meet([Sword, Bow]);
        Give(Hero, new skillParameter { ability = Guts, param4 = 1000, param5 = 1 });
        Hero.SetVisible(false);

        Strike(Foe, Hero, 5000);
        // The HP are read before the second strike, which takes nothing because the rescue still
        // protects the hero.
        Assert.Equal((1000, 0), (Hero._param.hp, Strike(Foe, Hero, 5000)));
        Play(3.1f);
        Assert.True(Hero._isVisible);
        Assert.Equal(1, Hero.BodyTransform!.GetBelow<SkinRenderer>()!.Material!.GetColor("_OutlineColor").A);
        Strike(Foe, Hero, 5000);
        Until(() => !Hero._isActive);
    }

    [Fact]
    public void A_counter_parries_and_strikes_back_with_the_best_of_its_rows()
    {
        Meet();
        Give(Hero, new() { ability = Counter, param0 = 1, param1 = 1.2f, param2 = 0.5f }, new() { ability = Counter, param1 = 3 });
        PutBefore(Foe, Hero);
        Wake(Hero);
        Hero.SetActionTime(99);
        Play(0.1f);

        Assert.Equal(50, Strike(Foe, Hero, 100));
        Until(() => Lost(Foe) > 0);
        // The 50 comes from the first row's param2, the 300 from the second row's param1; the rows
        // are not added up, which would give 420.
        Assert.Equal(300, Lost(Foe));
    }

    /// <summary>
    /// A tenth of 100 is 10, which the victim's share brings to 5 and its param3 to 4. A param3 of
    /// 0 sets no cap.
    /// </summary>
    [Theory]
    [InlineData(1f, 0, 10)]
    [InlineData(0.5f, 0, 5)]
    [InlineData(0.5f, 4, 4)]
    public void Stolen_life_is_cut_by_the_victims_row(float share, int most, int healed)
    {
        Meet();
        Give(Hero, new skillParameter { ability = StealHP, param0 = 0.1f });
        Give(Foe, new skillParameter { ability = AntiStealHP, param0 = share, param3 = most });
        Hero._param.hp = 1000;

        Strike(Hero, Foe, 100);

        Assert.Equal(1000 + healed, Hero._param.hp);
    }

    [Fact]
    public void A_shot_is_sent_back_to_its_archer()
    {
        Meet([Bow]);
        Give(Foe, new skillParameter { ability = ReflectionBullet, param0 = 2, param1 = 6, param4 = 1 });
        Wake(Hero);

        Until(() => Lost(Hero) > 0);

        Assert.Equal((200, 0), (Lost(Hero), Lost(Foe)));
    }

    [Fact]
    public void A_slain_enemy_divides_and_its_killer_grows()
    {
        Meet();
        Give(Foe, new skillParameter { ability = Division, param0 = -1, param1 = 4, param2 = 1 });
        Give(Hero, new skillParameter { ability = KillUpPlus, param1 = 0.5f, param4 = 10 });
        Put(Foe, 2, 1);

        Strike(Hero, Foe, 5000);
        Until(() => !Foe._isActive);

        // The slain foe is no longer listed; its four parts are, one generation on.
        Assert.Equal([1, 1, 1, 1], Enemies.Select(static part => part._nGeneration));
        Assert.Equal(1.5f, Hero._charaStatus.Support2._attackNormal);
    }

    [Fact]
    public void A_unit_whose_last_skill_cannot_start_dies_all_the_same()
    {
        Meet([Sword, Bow]);
        Wake(Hero);
        Strike(Foe, Hero, 5000);
        Hero.RequestSkillAtId(-1, isDeadAutoSkill: true);

        Until(() => !Hero._isActive);
    }

    [Theory]
    [InlineData(1, 1500, 0)]
    [InlineData(10, 2175, 0.18f)]
    public void The_partys_special_skill_grows_with_the_players_power(int power, int damage, float push)
    {
        Meet(foes: 2);
        DataManager.user.player!.veylorn_power = power;
        var (preview, started) = (new VeylornSkill(), false);
        preview.Initialize(null, 1);
        // With onlyInfo the preview serves to read the push, while the damage comes from the real
        // skill run below. Both amounts stay under 3000 HP, so Lost shows them in full.
        preview.Exec_ATTACK_ALL(power, ref started, onlyInfo: true);

        PlayerManager.Get()!.ExecVeylornSkill(1);
        Play(5);

        Assert.Equal(push, preview.VeySkillPushPower, 0.0001f);
        Assert.Equal([damage, damage], Enemies.Select(Lost));
    }
}
