namespace Veylorn;

// A barrier that weakens some hits and strikes their attacker back.
public sealed partial class CharaStatus
{
    /// <param name="Blocks">A hit with one of these flags is stopped.</param>
    /// <param name="Gives">The flags of the blow back, by <paramref name="GivesChance"/>.</param>
    sealed record ReflectionParameter(float BackRate, float TakenRate, float Interval, long Blocks, long Gives, float GivesChance,
        string ReflectEffect, string HitEffect, AttackEffectCtrl? Effects)
    {
        public int RestCount;
        public float Pause;
    }

    ReflectionParameter? _reflectParam;
    long _reflect_SupportRegist;

    /// <summary>The bits that the barrier resists.</summary>
    public long GetReflectionRegist() => _reflect_SupportRegist;
    public bool isEnableReflection() => _reflectParam is { RestCount: > 0 };
    public int getReflectionNum() => Math.Max(0, _reflectParam?.RestCount ?? 0);

    bool IsReflectionReady => _reflectParam is { RestCount: > 0, Pause: <= 0 };

    /// <param name="near_rate">The share that comes back, from near and from far alike.</param>
    /// <param name="itime">Seconds after a hit in which the barrier lets everything through.</param>
    public void setReflectionGuard(float near_rate, float far_rate, float def, int count, float itime, long flag0, long flag1, float flag1_rate,
        string refEffect, string refReflectEffect, string refHitEffect, AttackEffectCtrl? atkEff)
    {
        _reflectParam = new(near_rate, def, itime, flag0, flag1, flag1_rate, refReflectEffect, refHitEffect, atkEff) { RestCount = count };
        _reflect_SupportRegist = flag0;
        reflect_effect(refEffect, forward: !_myBehavior.IsPlayer);
    }

    /// <summary>A barrier that is spent or pauses resists nothing.</summary>
    public void ClearReflectionRegist()
    {
        if (!IsReflectionReady)
            _reflect_SupportRegist = 0;
    }

    internal void updateReflectionGuard(float dt)
    {
        if (_reflectParam is not { } barrier)
            return;
        barrier.Pause = Math.Max(0, barrier.Pause - dt);
        if (IsReflectionReady)
            _reflect_SupportRegist |= barrier.Blocks;
    }

    /// <returns>Whether the barrier takes the hit.</returns>
    internal bool execReflectionGuardPre(in Hit hit, ref int damage)
    {
        if (hit.Type == eDamageType.Force || _reflectParam is not { } barrier)
            return false;
        if (barrier.RestCount < 1)
            _reflectParam = null;
        if (!IsReflectionReady || hit.Flags.Has(ATTACK_FLAG.ISREFLECTION_BULLET) || !hit.Attacker || barrier.BackRate <= 0)
            return false;
        reflect_effect(barrier.ReflectEffect, forward: hit.Attacker.Position.X > _myBehavior.Position.X);
        if (hit.IsShot)
            hit.Bullet?.StopMultihit();
        damage = SaturationUtils.CastToInt(barrier.TakenRate * damage) is >= 0 and var taken ? taken : 1;
        (barrier.Pause, barrier.RestCount) = (barrier.Interval, barrier.RestCount - 1);
        Gauge?.SetReflectionStatus(isEnableReflection(), getReflectionNum(), true);
        if ((hit.Flags & barrier.Blocks) != 0)
            (damage, _reflect_SupportRegist) = (0, _reflect_SupportRegist | barrier.Blocks);
        return true;
    }

    /// <param name="damage">Of the hit before the barrier.</param>
    internal void execReflectionGuard(CharaBehavior? attacker, int damage)
    {
        if (!_myBehavior.IsAlive || damage < 1 || !attacker || _reflectParam is not { } barrier)
            return;
        var (flags, push) = (Arena.Chance(barrier.GivesChance) ? barrier.Gives : 0, 0f);
        barrier.Effects?.ExecSA_ArtsFlag(ref flags, ref push, eDamageType.Skill);
        if (!string.IsNullOrEmpty(barrier.HitEffect))
            Arena.Effect("Prefab/" + barrier.HitEffect, attacker.Position);
        CharaBehavior.AttackAbs(eDamageType.Force, _myBehavior, attacker, AtLeastOne(barrier.BackRate * damage), push, flags);
    }

    void reflect_effect(string effect, bool forward) =>
        BtlEffectUtil.SetEffect_Reflection(_myBehavior, forward, BtlEffectUtil.CheckOverwriteEffectName("Prefab/BtEffect_SP_BarrierShield3", effect));
}
