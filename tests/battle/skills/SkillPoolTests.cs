/*
 * Checks that battle objects are given out again instead of being made anew, and that a reused one
 * keeps nothing of its last use. The first test looks for unknown objects over repeated uses of a
 * skill, the second follows one effect through Recycle and back, and the third makes sure that
 * arrows in flight together do not share an effect.
 */
using System.Numerics;
using static Veylorn.Desktop.SampleBattle;
using static Veylorn.SKILL_TYPE;

namespace Veylorn.Tests;

public class SkillPoolTests : SkillTest
{
    const string Sparks = "Prefab/BtEffect_HT_Normal_Fire";

    [Theory]
    [InlineData(ATTACK_REPEAT), InlineData(SHOOT_REPEAT), InlineData(SHOOT_CHAIN), InlineData(SHOOT_YOYO), InlineData(SHOOT_STICKY), InlineData(SHOOT_SPREAD)]
    [InlineData(SHOOT_ALERT), InlineData(SHOOT_LASER), InlineData(MAGIC_CIRCLE2), InlineData(ADD_FUNNEL), InlineData(CREATE_FUNNELS), InlineData(SNIPE_AREA)]
    public void A_skill_that_is_used_again_and_again_makes_no_new_objects(SKILL_TYPE kind)
    {
        Practise(Sample(kind));
        var places = Enemies.ConvertAll(static foe => foe.Position);
        HashSet<EngineObject> known = new(ReferenceEqualityComparer.Instance);
        List<EngineObject> UseOnce()
        {
            // Places and HP are put back so that the uses are alike and the loss checked at the
            // end comes from the last one.
            foreach (var (foe, place) in Enemies.Zip(places))
                (foe.Position, foe._param.hp) = (place, foe._param.hpMax);
            User.RequestSkill(1);
            List<EngineObject> made = [];
            for (var tick = 0; tick < 25; tick++)
            {
                Play(0.2f);
                // Add is true at first sight, so made holds what earlier scans had not met.
                // Components count too, which catches a new part on an old object.
                foreach (var group in (SceneObject[])[Battle._Group_Bullet, Battle._Group_Effect, Battle._Group_Chara, Battle._Group_Enemy])
                    made.AddRange(group.GetAllBelow<Component>().SelectMany(static part => (EngineObject[])[part, part.Object]).Where(known.Add));
            }
            return made;
        }
        // Four uses fill the set of known objects; the fifth must add nothing.
        for (var use = 0; use < 4; use++)
            UseOnce();

        Assert.Empty(UseOnce());
        Assert.Contains(Enemies, static foe => foe._param.hp < foe._param.hpMax);
    }

    [Fact]
    public void An_effect_comes_again_as_new_and_is_no_longer_its_last_holders()
    {
        Practise(Sample(ATTACK_NORMAL));
        var effects = BattleEffectManager.Get()!;
        var first = effects.SetParticleSystem(Sparks, Vector3.One, new(3), bDirForward: false)!;
        Held<SceneObject> held = first;
        var (name, hung, flight) = (first.Name, new SceneObject("hung", first), first.Add<HomingEffect3>());
        flight.init(User.Object, default);
        (first.Name, first.Active) = ("renamed", false);
        // This order must not reach the next holder: Play(3) runs well past it before IsLive is
        // checked.
        first.Destroy(1);
        first.Recycle();
        Assert.Same(first, held.Value);
        Play(0.1f);

        var second = effects.CreateEffectObject(Sparks)!;
        Play(3);

        Assert.Same(first, second);
        // The object is alive but in other hands, so the old handle must be empty although it
        // still worked right after Recycle.
        Assert.Null(held.Value);
        Assert.Equal((name, true, Vector3.Zero, Vector3.One, Quaternion.Identity), (second.Name, second.IsLive, second.Position, second.LocalScale, second.LocalRotation));
        Assert.True(hung.IsDestroyed && flight.IsDestroyed);
    }

    [Fact]
    public void Arrows_in_the_air_together_each_have_a_look_of_their_own()
    {
        Start([Bow, Bow], Wave(Enemy(90001, 0, hp: 100000), Enemy(90001, 1, hp: 100000), Enemy(90001, 2, hp: 100000)));
        AutoCtrlManager.enableAutoCtrl = true;

        Stage.WaitUntil(() => Battle._Group_Bullet.GetAllBelow<Bullet>().Count > 1, 60);

        // An effect has one parent, so two arrows sharing one would fail here.
        Assert.All(Battle._Group_Bullet.GetAllBelow<Bullet>(), static arrow => Assert.Same(arrow.Object, arrow._myEffect!.Parent));
    }
}
