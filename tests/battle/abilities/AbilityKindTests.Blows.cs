namespace Veylorn.Tests;

// The kinds that need a unit to strike or shoot by itself, and those that change what a foe is.
public sealed partial class AbilityKindTests
{
    Case[] ABlowOrAShotBringsMore =>
    [
        new("EnchantWeapon .5 0 0 0 1 flag1=64; EnchantWeapon .25", () => (Blow(Me), Foe._charaStatus.isPoison), "1000 250 500 True"),
        new("CriticalEnchant .25 3; CriticalEnchant 9 9", () => (Blow(Me), After(() => My.criticalRate = 1, () => Blow(Me))()), "1000 1500 375 375 375"),
        new("ChargeAttack2 .5 0 2 0 0 0 1 0 3", After(() => Play(1), () => Blow(Me)), "2000 2000 2000"),
        By(() => Friend, "ChargeAttack2 .5 0 2 0 0 0 1 0 3", After(() => Play(1), () => ShotsAtOnce(Friend, 4)), "6000"),
        // The wave starts behind the struck unit, unless its offset draws it back.
        new("EnchantShockWave .5 1 0 302000", () => Blow(Me), "1000"),
        new("EnchantShockWave .5 1 0 -302015; EnchantShockWave 9 -1 1 -302015", () => Blow(Me), "1500"),
        By(() => Friend, "NONE", () => Blow(Friend), "500"),
        By(() => Friend, "InFighter .75 1.5 2 1 flag=128", () => (Blow(Friend), Foe._charaStatus.getCharaStatusAttackFlag(), Pause(Friend), Shot(Friend)), "750 128 2 1500"),
        By(() => Foe, "ReflectionBullet 2 6 0 0 .25; ReflectionBullet 1 3", () => (Shot(Friend), 10_000 - Hp(Friend)), "750 2000"),
        By(() => Foe, "ReflectionBullet 2 6 0 0 1 0 1", () => (Shot(Friend), 10_000 - Hp(Friend)), "1000 0"),
    ];

    Case[] AMimicCopies =>
    [
        By(() => Foe, "Mutate 0 2 1 .5 .25", () => (Copied(() => Dealt(eDamageType.Skill)), Copied(() => Strike(Me, Foe))), "False True 2000 2500 10000 0.5"),
        By(() => Foe, "AttackMutate 0 1.5 1 1 2 1", () => (Copied(() => Strike(Foe, Me)), Copied(() => Foe.Attack(eDamageType.Skill, Me, 1, 0, 0))),
            "False True 1500 20000 20000 1"),
        // The copy of a warrior follows the rule in param3: one skill within a second, or none at all.
        By(() => Foe, "Mutate; MutateAutoskill 0 0 0 5 99 99", SkillTimesOfCopy, "True 0"),
        By(() => Foe, "Mutate; MutateAutoskill 0 0 0 99 5 5", SkillTimesOfCopy, "False 0"),
    ];

    /// <summary>Lets a unit that stood still do these things.</summary>
    static void Wake(CharaBehavior unit, params eBehaviorMode[] modes)
    {
        unit._exBehavior = null;
        unit.SetBehaviours([.. modes, eBehaviorMode.Wait]);
        unit.SetActionTime(0);
    }

    /// <summary>What the foe loses in each frame in which it loses something.</summary>
    string Wounds(float seconds, Action? eachFrame = null)
    {
        var (wounds, end) = (new List<int>(), Battle.GetBattleTime() + seconds);
        while (Battle.GetBattleTime() < end && Battle.battleSeq == eBattleSeq.Battle)
        {
            var before = Hp(Foe);
            Stage.Run();
            eachFrame?.Invoke();
            if (Hp(Foe) != before)
                wounds.Add(before - Hp(Foe));
        }
        return string.Join(" ", wounds);
    }

    object Blow(CharaBehavior unit) => OneAttack(unit, eBehaviorMode.AttackNear, distance: 1);
    object Shot(CharaBehavior unit) => OneAttack(unit, eBehaviorMode.AttackLine, distance: 3);

    /// <summary>As a clip with so many strike events looses them.</summary>
    object ShotsAtOnce(CharaBehavior unit, int events)
    {
        BeginAttack(unit, eBehaviorMode.AttackLine, distance: 3);
        unit.SetActionTime(99);
        Times(events, unit.ExecActionEvent);
        return Wounds(2.5f);
    }

    string OneAttack(CharaBehavior unit, eBehaviorMode mode, float distance)
    {
        BeginAttack(unit, mode, distance);
        unit.SetActionTime(99);
        return Wounds(2.5f);
    }

    /// <summary>Seconds from the start of a blow to the next.</summary>
    object Pause(CharaBehavior unit)
    {
        BeginAttack(unit, eBehaviorMode.AttackNear, distance: 1);
        return MathF.Round(unit._actionTime - Battle.GetBattleTime(), 1);
    }

    void BeginAttack(CharaBehavior unit, eBehaviorMode mode, float distance)
    {
        Foe.Position = unit.Position with { X = unit.Position.X - distance };
        unit.UpdateNearEnemyListForce();
        Wake(unit, mode);
        Stage.WaitUntil(() => unit.GetBehaviorMode() == mode);
    }

    /// <summary>Whether the foe has become a copy of <see cref="Me"/>, and then its attack, HP, maximum and damage taken.</summary>
    object Copied(Action hit) => AsCopy(hit, static copy => copy.cid == My.cid ? (true, copy.normalAtk, copy.hp, copy.hpMax, copy.defphysics) : false);

    object SkillTimesOfCopy()
    {
        My._CharaParameter!.cost = 12;
        return AsCopy(() => Strike(Me, Foe), static copy => (copy.firstautoSkill is >= 0.5f and <= 1, copy.autoSkill));
    }

    object AsCopy(Action hit, Func<BattleParam, object> look)
    {
        hit();
        Stage.WaitUntil(static () => !Foe.isMutating);
        var seen = look(Foe._param);
        Foe.mutateReturnOrginal();
        return seen;
    }
}
