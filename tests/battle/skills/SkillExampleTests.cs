/*
 * Checks single skills against worked numbers. Practise sets up a battle with the given skill, Use
 * or RequestSkill fires it with a chain factor, and Changes tells what each unit has gained or
 * lost in HP: first the user, then the partner, then the four foes. The expected amounts fit a
 * skill attack of 500 in most cases, with fractions dropped. Some tests go below the skills, to
 * bullets and effects taken from a pool.
 */
using System.Numerics;
using Veylorn.Desktop;
using Veylorn.Engine;
using static Veylorn.Desktop.SampleBattle;
using static Veylorn.SKILL_TYPE;

namespace Veylorn.Tests;

public class SkillExampleTests : SkillTest
{
    static Vector3 At(float x, float z) => new(x, 0, z);

    [Fact]
    public void Weapon_supports_and_chain_multiply_the_damage()
    {
        Practise(new(ATTACK_NORMAL, Sword, "skill", 0, 2));
        User._param.weaponSkillAtk = 0.25f;
        User._charaStatus.setSupport2(User, null, 0, 0, SUPPORT_AREA, new() { _attackSkill = 0.25f }, 60, false);
        User._charaStatus.setSupport3(User, null, 0, 0, SUPPORT_AREA, new() { _attackSkill = 0.25f }, 60, false);
        Use(chain: 1.5f);
        // Fits 500 × 2 for the skill, × 1.25 for the weapon, × 1.5 for the two supports added
        // together and × 1.5 for the chain: 2812.5, cut to 2812.
        Assert.Equal(-2812, Changes[2]);
    }

    [Fact]
    public void The_death_count_variant_needs_no_flag_and_a_step_knows_what_its_categories_add()
    {
        Practise(Sample(TARGET_CURSE) with { Flags = 0 });
        // The first ability lists the second and 1412 below it, so the flags have to be gathered
        // down the tree from the one the user holds.
        skillParameter first = DataManager.skill.get(1410)!, second = DataManager.skill.get(1411)!;
        (first.ability, first.sub, second.ability) = (ABILITY_TYPE.SA_TargetCategory, [second.skillid, 1412], ABILITY_TYPE.SA_TargetCategory);
        User._param._CharaParameter!.s_ability = first.skillid;
        var runtime = bhSkillUtil.initializeSkillUtil(TARGET_CURSE)!;
        runtime.initialize_param(TARGET_CURSE, User);

        runtime.Exec_DEATH_COUNT();

        Assert.Contains(Enemies, static foe => foe._charaStatus.isDeathCount);
        // Bits 15 and 19 joined. Exact equality also rules out any further flag.
        Assert.Equal(32768 | 524288, runtime.CalcSkillAbilityAttackFlag());
    }

    [Fact]
    public void A_magnet_draws_those_who_are_still_appearing_too()
    {
        Practise(Sample(LOCKED_MAGNET));
        var before = Enemies[1].Position.X;
        User.RequestSkill(1);

        // The single equals sign is an assignment: it puts the foe back into its appearing state
        // at each check and yields true, so the position decides.
        Stage.WaitUntil(() => (Enemies[1]._isEnableAppearAnim = true) && Enemies[1].Position.X > before + 0.5f, 5);
    }

    [Fact]
    public void A_spent_bullet_flies_again_as_a_new_one()
    {
        Practise(new(SHOOT_NORMAL, Bow, "skill", 0, 4));
        Bullet Shoot(int damage)
        {
            var bullet = Bullet.Create<Bullet>();
            bullet.Initialize(null, User, User._type, new(-6, 0), damage, 1, 0, eDamageType.Skill, false);
            return bullet;
        }
        var first = Shoot(100);
        // Makes the bullet a healing one, so that a flag left over from its first flight would
        // show when it is used again.
        first.setHealParam(1, 0, 0, 0, 0);
        Play(3);
        var struck = Changes[2..];

        Assert.Same(first, Shoot(200));
        Assert.False(first._bHealBullet);
        Play(3);
        Assert.Contains(-100, struck);
        // The changes add up: 100 from the first flight and 200 from the second make three times
        // the first loss.
        Assert.Equal(struck.Select(static lost => lost * 3), Changes[2..]);
    }

    [Fact]
    public void An_effect_from_the_pool_costs_nothing()
    {
        Practise(Sample(ATTACK_NORMAL));
        // A static local function captures nothing, so no closure adds to the allocations being
        // counted.
        static void Flash() => BattleEffectManager.Release(BattleEffectManager.Get()!.SetParticleSystem("Prefab/BtEffect_HT_Normal_Fire", default, Vector3.One));

        Assert.Equal(0, Allocations.Of(Flash, between: () => Play(0.1f)));
    }

    [Fact]
    public void A_blow_to_the_front_reaches_the_bodies_that_touch_its_area()
    {
        Practise(new(ATTACK_FRONT, Sword, "skill", 0, 3.5f, 3, 1.5f));
        (User.Position, Partner.Position) = (At(6.75f, 2.25f), At(8.25f, 0.75f));
        // The blow reaches from X 6.75 to 3.75 and from Z 1.5 to 3. With a radius of 0.7 the first
        // foe ends at 3.8 and the second begins at 6.7, so both touch it. The third ends at 3.7
        // and the fourth begins at Z 3.05, so both are missed.
        Vector3[] places = [At(3.1f, 2.25f), At(7.4f, 2.25f), At(3, 2.25f), At(5.25f, 3.75f)];
        User.RequestSkill(1);
        Stage.WaitUntil(() =>
        {
            // Everybody is put back at each check, as a single step would spoil distances that are
            // decided by 0.05.
            User.Position = At(6.75f, 2.25f);
            foreach (var (foe, place) in Enemies.Zip(places))
                (foe.Position, foe._param.bodyRadius) = (place, 0.7f);
            return Changes.Sum() != 0;
        });
        Assert.Equal([0, 0, -1750, -1750, 0, 0], Changes);
    }

    [Fact]
    public void Repeated_blows_fall_every_thirteenth_step()
    {
        Practise(new(ATTACK_REPEAT, Sword, "flurry", 0, 1, 0.25f, 4));
        List<int> steps = [];
        User.RequestSkill(1);
        Stage.WaitUntil(() =>
        {
            // Each blow takes 500, so the loss passes 500 times the number noted so far exactly
            // when a new one has fallen. Time is turned into steps of a fiftieth; a gap of 0.25 is
            // 12.5 of them, hence the 13.
            if (Changes[2] < -500 * steps.Count)
                steps.Add((int)Math.Round(Battle.GetBattleTime() * 50));
            return steps.Count == 5;
        });
        // A frame may hold two steps.
        Assert.All(steps.Zip([0, 13, 26, 39, 52]), pair => Assert.InRange(pair.First - steps[0], pair.Second - 1, pair.Second + 1));
    }

    [Theory]
    [InlineData(HEAL_POWER, 2f, 0.25f, 1500, 1.25f)]
    [InlineData(SUPPORT_ALL, 0.25f, 0f, 0, 1.375f)]
    public void The_chain_counts_for_a_heal_or_else_for_its_support(SKILL_TYPE kind, float first, float second, int healed, float attack)
    {
        // In the first case the heal is 500 × 2 × 1.5 = 1500 and the support stays at 0.25. In the
        // second there is no heal, and the support grows to 0.25 × 1.5 = 0.375.
        Practise(new(kind, Staff, "skill", 0, first, second, 15));
        Partner._param.hp -= 1000;
        Use(chain: 1.5f);
        Assert.Equal((healed - 1000, attack), (Changes[1], Partner._charaStatus._support_SupportAttack));
    }

    [Fact]
    public void The_chain_raises_the_price_of_a_blow_paid_in_HP_too()
    {
        Practise(new(DAMAGED_ATTACK, Mace, "skill", 4, 0.5f, 2, 0.125f));
        Use(chain: 1.5f);
        // Price and blow both grow by half: 500 becomes 750 for the user, and 2000 becomes 3000
        // for the foe.
        Assert.Equal([-750, 0, -3000, 0, 0, 0], Changes);
    }

    [Fact]
    public void The_chain_counts_twice_for_a_healing_area()
    {
        Practise(new(HEAL_AREA, Staff, "skill", 0, 0.5f, 2, 12, 454500));
        User.RequestSkill(1.5f);
        Stage.WaitUntil(() => Changes[0] != 0);
        // 500 × 0.5 × 1.5 × 1.5 = 562.5, cut to 562. The wait stops at the first change, so a
        // single heal is measured.
        Assert.Equal(562, Changes[0]);
    }

    [Theory]
    [InlineData(CREATE_WALL, "3,0 3,1")]
    [InlineData(ATTACK_WALL, "2,0 2,1 2,2")]
    public void Walls_stand_on_the_cells_of_their_mask(SKILL_TYPE kind, string cells)
    {
        Practise(new(kind, Spear, "atk2", 0, 0, 15, 16644, kind == ATTACK_WALL ? 1 : 0));
        // The return target moves along with the position, so that the unit has no reason to walk
        // back to its old place.
        User.Position = User._returnTarget = GroundManager.GetPos(4, 0);
        Use();
        // The cells are sorted as text, so the order in which the walls were made doesn't matter.
        var walls = Battle.getWallTransform().Select(static wall => $"{GroundManager.GetGroundX(wall.Position.X)},{GroundManager.GetGroundZ(wall.Position.Z)}");
        Assert.Equal(cells, string.Join(' ', walls.Order()));
    }

    [Theory]
    [InlineData(2.7f, -1500, 0)]
    [InlineData(4.5f, -1750, -1750)]
    public void A_charged_shot_grows_and_pierces_when_full(float seconds, int near, int far)
    {
        Practise(new(CHARGE_SHOOT, Bow, "guard", 0, 2, 0.5f, 1, 3) { Flags1 = ATTACK_FLAG.MULTIHIT.Bit(), Texts = ["shot", "charge"] });
        Use(seconds: seconds);
        SampleSkill.Touch(User);
        Play(3);
        // The figures fit 500 × (2 + 0.5 for each stage): two stages give 1500, the full three
        // give 1750. The second foe is hit only by the full shot.
        Assert.Equal([near, far], Changes[2..4]);
    }

    [Fact]
    public void A_command_walks_to_the_middle_of_a_cell()
    {
        Practise(new(PCOMMAND, Sword, "walk", 100500, -240200));
        (User.Position, Enemies[0].Position) = (At(6.9f, 2), At(0.75f, 0.75f));
        Use(seconds: 1);
        // Cells are 1.5 wide, so 3.75 and 2.25 are the middle of the third along X and the second
        // along Z.
        Assert.Equal(0, Vector3.Distance(At(3.75f, 2.25f), User.Position), 0.01f);
    }

    [Fact]
    public void The_oldest_lesser_effects_give_way_and_their_looks_are_used_again()
    {
        Practise(Sample(ATTACK_NORMAL));
        Play(3);
        var effects = BattleEffectManager.Get()!;
        SceneObject Show(bool isImportant) => effects.SetParticleSystem(isImportant, "Prefab/BtEffect_HT_Normal_Fire", default, Vector3.One)!;
        SceneObject important = Show(true), oldest = Show(false), look = oldest.Children[0];
        // Together with the oldest these make as many lesser effects as the limit allows, and the
        // important one goes one beyond it. So one has to give way, and it must not be the
        // important one, though that was shown first.
        var rest = Enumerable.Range(1, BattleEffectManager.m_EffectMaxDefault - 1).Select(_ => Show(false)).ToList();
        Stage.Run(2);

        Assert.Equal((true, false, true), (important.IsLive, oldest.IsLive, rest[^1].IsLive));
        // The look is the child object of an effect. Finding the same one under a later effect
        // proves that it was kept and not built anew.
        Assert.Contains(look, Enumerable.Range(0, 24).Select(_ => Show(false).Children[0]));
    }
}
