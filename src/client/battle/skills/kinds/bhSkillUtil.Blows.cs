/*
 * Strikes a chosen set of units once, with one damage figure for the whole set. Each Exec method
 * picks targets and flags from the step's parameters and hands them to AttackList_Common or
 * StrikeAll, which pass every unit to Strike. Kinds that deal damage by HP also make the user pay
 * through SelfDamage_Common after the blow.
 */
using static Veylorn.SkillScene;

namespace Veylorn;

// Kinds that choose their units and strike them once.
public sealed partial class bhSkillUtil
{
    internal void Exec_ATTACK_NORMAL() => AttackNear_Common(skillparam1, skillparam3, skillflag);

    internal void Exec_ATTACK_CURSE() => AttackNear_Common(skillparam1, 0, skillflag | ATTACK_FLAG.CURSE.Bit());

    internal void Exec_ATTACK_AREA() => AttackList_Common(Near(_attacker, Ahead(skillparam4), skillparam2), skillparam1, skillparam3, DrawnFlags(skillflag));

    internal void Exec_ATTACK_ALL() => AttackList_Common(BtlTargetUtil.GetEnemies_SkillAll(_attacker), skillparam1, skillparam3, DrawnFlags(skillflag));

    internal void Exec_ATTACK_FRONT() => AttackList_Common(Foes().FindAll(IsInFrontBox), skillparam1, skillparam4, SureFlags(skillflag));

    /// <summary>Strikes those who have one of some statuses, and changes their stats.</summary>
    internal void Exec_FLAG_ATTACK()
    {
        var foes = Foes();
        // Both checks work on the list itself, as no result is taken from them; the strike and the
        // stat change below then go to the same units. A skillparam5 of 0 leaves out the circle.
        BtlCharaUtil.CheckStatusFlag(foes, skillflag1);
        if ((int)skillparam5 != 0)
            BtlHitUtil.CheckHitList_Circle(foes, CircleOf(skillparam5, out var radius), radius, 1);
        AttackList_Common(foes, skillparam1, 0, DrawnFlags(skillflag));
        SupportList_Common(foes, new() { _attack = skillparam2, _move = skillparam3, _defense = skillparam4 }, skillparam6, bMultiCheck: false, str0);
    }

    internal void Exec_DAMAGED_ATTACK()
    {
        var damage = DamageByHp();
        StrikeAll(Near(_attacker, skillparam2), damage, 0, SureFlags(skillflag));
        PayForPower();
    }

    internal void Exec_DAMAGED_ATTACK_ALL()
    {
        // Two sources are added before Share: the skill attack by skillparam1 and the maximum HP
        // by skillparam2. With 1000 HP and a skillparam2 of 0.1, HP brings 100.
        var damage = Share(getBasicSkillAttack(false), skillAtk * skillparam1 + skillparam2 * Param.hpMax);
        StrikeAll(BtlTargetUtil.GetEnemies_SkillAll(_attacker), damage, skillparam4 * _skillChainRate, SureFlags(skillflag));
        SelfDamage_Common(skillparam3, 0, isEnableDead: true);
    }

    /// <param name="atkFlag">Complete: nothing is added to it.</param>
    internal void AttackList_Common(List<CharaBehavior> charaList, float atkRate, float pushPow, long atkFlag, bool hitEffect = true, string hitEffectName = "") =>
        StrikeAll(charaList, Damage(atkRate), pushPow, atkFlag, hitEffect, hitEffectName);

    /// <summary>Strikes the user's target, or all within its reach.</summary>
    void AttackNear_Common(float atkRate, float pushPow, long addFlag, bool isBossRandom = true, bool hitEffect = true, string hitEffectName = "")
    {
        // Worked out once, because the choice of targets, the strike and the MULTIHIT test below
        // have to go by the same flags.
        var flags = DrawnFlags(addFlag);
        var targets = BtlTargetUtil.GetEnemies_SkillNear(_attacker, _attacker.Reach, flags, isBossRandom);
        AttackList_Common(targets, atkRate, pushPow, flags, hitEffect, hitEffectName);
        if (!flags.Has(ATTACK_FLAG.MULTIHIT) && targets is [var first, ..] && MathF.Abs(first.Position.X - Position.X) > 0.01f)
            FaceTowards(first.Position.X);
    }

    /// <summary>
    /// A greater X gives the ENEMY direction whatever side the unit is on. An equal X would give
    /// PLAYER, which is why AttackNear_Common doesn't turn the user towards a target at nearly its
    /// own X.
    /// </summary>
    void FaceTowards(float x) => _attacker.charaMat?.SetDirection(x > Position.X ? eCharaType.ENEMY : eCharaType.PLAYER);

    void StrikeAll(List<CharaBehavior> targets, int damage, float push, long flags, bool hitEffect = true, string hitEffectName = "")
    {
        foreach (var target in targets)
            Strike(target, damage, push, flags, hitEffect, hitEffectName);
    }

    void Strike(CharaBehavior? target, int damage, float push, long flags, bool hitEffect = true, string hitEffectName = "")
    {
        if (target)
            _attacker.Attack(eDamageType.Skill, target, damage, push, flags, hitEffect: hitEffect, hitEffectName: hitEffectName, atkEffCtrl: CreateAttackEffectCtrl());
    }

    bool IsInFrontBox(CharaBehavior unit) => IsInFront(unit, reach: skillparam2, width: skillparam3);

    bool IsInFront(CharaBehavior unit, float reach, float width)
    {
        var (body, way) = (unit.Radius, unit.Position - Position);
        // Forward turns the X distance into a distance ahead. With Forward 1, a body of 0.5, a
        // reach of 2 and a width of 1, a unit is hit from 0.5 behind to 2.5 ahead, and up to 1 to
        // either side.
        return way.X * Forward >= -body && way.X * Forward <= body + reach && MathF.Abs(way.Z) <= body + width * 0.5f;
    }

    System.Numerics.Vector3 CircleOf(float code, out float radius) => BtlHitUtil.ConvXXYYtoCircle((int)code, _attacker, true, out radius);

    int DamageByHp() => Share(getBasicSkillAttack(false), skillparam1 * Param.hpMax);

    /// <summary>What follows a blow that is dealt by HP: its cost, and a power-up in return.</summary>
    void PayForPower()
    {
        // The cost comes before the power-up and may take the user's last HP.
        SelfDamage_Common(skillparam3, 0, isEnableDead: true);
        if (skillparam4 != 0 || skillparam5 != 0 || skillparam6 != 0)
            PowerUp(_attacker, new() { _attack = skillparam4, _defense = skillparam5, _move = skillparam6 }, skillparam0);
    }

    void SelfDamage_Common(float dmgRate, long atkFlag, bool isEnableDead)
    {
        // With 2000 maximum HP, a dmgRate of 0.1 and both other factors at 1, this is 200. If the
        // user may not die and has 150 HP left, it is cut to 149; at 1 HP it becomes 0 and no hit
        // is made.
        var damage = SaturationUtils.FloorToInt(_skillChainRate * (Param.hpMax * dmgRate) * statusAtk);
        if (!isEnableDead)
            damage = Math.Min(damage, Param.hp - 1);
        if (damage > 0)
            CharaBehavior.AttackOther(eDamageType.Force, _attacker, damage, 0, atkFlag);
    }
}
