/*
 * Works out the attacker's half of a blow and keeps each unit's list of its recent attackers.
 * Attack gathers the blow in a Hit, lets critical or arts rows, party, effects, counter and status
 * work on it in turn, adds flat damage after the factors and hands it to the target's Take, whose
 * result decides which follow-ups run. AttackOther and AttackAbs skip all this and go straight to
 * Attacked. CountAttack enters the attacker in the target's _attackerList, which countHuntAttacked
 * reads and upadteCharaAttackedList thins out as time passes.
 */
using static Veylorn.ATTACK_FLAG;
using static Veylorn.SaturationUtils;

namespace Veylorn;

// Dealing a hit: what the attacker adds before the target has its say.
public sealed partial class CharaBehavior
{
    /// <summary>
    /// Belongs to the unit that was hit, with one entry for each attacker, since addAttackerList
    /// renews an entry that is already there.
    /// </summary>
    readonly List<cAttackedData> _attackerList = [];

    /// <summary>Damage from nobody, which no unit's factors touch.</summary>
    /// <param name="effDmgFlag">Bits of <see cref="EFFECT_DAMAGE_FLAG"/>.</param>
    public static void AttackOther(eDamageType damageType, CharaBehavior? target, int damage, float pushPower, long attackFlag, int effDmgFlag = 0,
        AttackEffectCtrl? ctrl = null) =>
        target?.Attacked(damageType, null, damage, damage, pushPower, attackFlag, effDmgFlag: effDmgFlag, atkEffCtrl: ctrl);

    /// <summary>Damage that counts as the attacker's, but without its factors.</summary>
    public static void AttackAbs(eDamageType damageType, CharaBehavior? attacker, CharaBehavior? target, int damage, float pushPower, long attackFlag,
        AttackEffectCtrl? ctrl = null) =>
        target?.Attacked(damageType, attacker, damage, damage, pushPower, attackFlag, atkEffCtrl: ctrl);

    /// <summary>Whether the hit is critical is for the caller to draw.</summary>
    /// <param name="bFixElement">Between fire and ice the caller's flag decides, not the weapon.</param>
    /// <param name="atkEffCtrl">What follows the hit. A bullet's own is given by the bullet, so that a blast that it sets off causes no other.</param>
    public void Attack(eDamageType damageType, CharaBehavior? target, int damage, float pushPower, long attackFlag, Bullet? bullet = null,
        bool bNoSkillShock = false, bool bFixElement = false, bool hitEffect = true, string? hitEffectName = "", bool isPlaySE = true,
        AttackEffectCtrl? atkEffCtrl = null, ExAttackParam exParam = default)
    {
        if (!target)
            return;
        var hit = new Hit
        {
            Type = damageType, Attacker = this, BaseDamage = damage, Damage = damage, Push = pushPower, Flags = attackFlag, Bullet = bullet,
            NoSkillShock = bNoSkillShock, ShowsEffect = hitEffect, EffectName = hitEffectName, PlaysSound = isPlaySE,
            Effects = atkEffCtrl, Options = exParam,
        };
        // Counting comes first, so the factors read from _param below see counters that include
        // this blow, even if the target then takes no damage.
        CountAttack(target, damageType);
        if (damageType == eDamageType.Critical)
            MakeCritical(ref hit, target);
        else if (hit.IsSkill && !_param.isAbilityAttackFlagSkill_OW())
            DrawArts(ref hit);
        Strengthen(ref hit, target);
        // Runs once the rows' flags are in, as a row may have brought the second element. The
        // caller's attackFlag is passed because hit.Flags now holds both and can't tell which was
        // given. With bFixElement and neither given, both go.
        if (hit.Flags.Has(FIRE) && hit.Flags.Has(ICE))
            hit.Flags &= ~LosingElement(bFixElement, attackFlag);
        AddFlatDamage(ref hit);

        var dealt = target.Take(hit);
        // Cut off at 0, because a negative int cast to ulong would become a huge number.
        attackVal += (ulong)Math.Max(0, dealt);
        if (_AbilityHuntTarget && _AbilityHuntTarget != _PreAbilityHuntTarget)
            BtlEffectUtil.SetEffect_PowerUp(this);
        if (!target.IsPlayer)
            BattleManager.Get()?.Mission_damageValue(dealt);
        MutateOnHit(target, hit.IsSkill);
        subAttackAbilityHP(target, dealt, damageType);
        // The follow-ups below need real damage; the two calls above also run for a blow that was
        // blocked.
        if (dealt < 1)
            return;
        _param.OnAttackAbilityPowerDrain(target, damageType);
        _param.OnAttackAbilityDamageStatus(target, damageType);
        _param.OnAttackAbilityPowerDown(target, damageType);
        hit.Effects?.OnDamagedTo(target, damageType, dealt, damage, hit.Flags, bullet);
    }

    /// <summary>How many have hit this unit lately.</summary>
    /// <param name="job_flag">0 for all jobs.</param>
    public int countHuntAttacked(int job_flag)
    {
        var count = 0;
        foreach (var entry in _attackerList)
            if (job_flag.Admits(entry._jobType))
                count++;
        return count;
    }

    void addAttackerList(eDamageType damageType, CharaBehavior attacker)
    {
        // Guards and the types declared after Counter leave no entry, so this test depends on the
        // order of the values in eDamageType.
        if (damageType is eDamageType.Guard or > eDamageType.Counter)
            return;
        foreach (var entry in _attackerList)
            if (entry._attacker == attacker)
            {
                // Only the clock is set back, so countHuntAttacked counts an attacker once however
                // often it strikes.
                entry._time = 0;
                return;
            }
        _attackerList.Add(new(attacker));
    }

    /// <summary>An attacker is forgotten a second after its next blow was due.</summary>
    void upadteCharaAttackedList(float dt)
    {
        // Runs backwards, because RemoveAt moves later entries down and a forward loop would skip
        // one.
        for (var i = _attackerList.Count - 1; i >= 0; i--)
        {
            var (entry, attacker) = (_attackerList[i], _attackerList[i]._attacker);
            entry._time += dt;
            if (!attacker || !attacker.IsAlive || entry._time >= attacker._actionTimeSetValue + 1)
                _attackerList.RemoveAt(i);
        }
    }

    void CountAttack(CharaBehavior target, eDamageType damageType)
    {
        _param.updateAbilityCharaCount();
        _param.updateAbilityPosition();
        _param.incAttackNum(damageType);
        // A blow on a fallen unit doesn't advance the mana counters, but the attacker is still
        // offered to the list.
        if (target.IsAlive)
        {
            _param.countAttack_CountManaGet(damageType);
            _param.manaCycleAttackCount(damageType);
        }
        target.addAttackerList(damageType, this);
    }

    /// <summary>
    /// The bonuses add up to one factor and aren't multiplied with each other: 1.5 with 0.25 from
    /// an ability and 0.25 from a support makes 2, so 101 becomes 202.
    /// </summary>
    void MakeCritical(ref Hit hit, CharaBehavior target)
    {
        var rate = updateAbilityHighCriticalTypeCriticalDmgRate(ref hit.Flags) + Constants.CRITICAL_RATE
            + _param.GetAbilityCriticalDmgRate(_type, target, false, hit.Type)
            + _charaStatus.Support2._criticalDmgRate + _charaStatus.Support3._criticalDmgRate + _param.GetSuperCriticalRate()
            + (hit.IsShot ? hit.Bullet?.SuperCriticalBulletData?.GetAttackRate() ?? 0 : 0) + _param.GetInvisible2Buf_criticalDmgRate();
        hit.Damage = FloorToInt(rate * hit.Damage);
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.CriticalFlag))
            DrawFlag(ref hit, row, row.param1);
    }

    /// <summary>These rows name a whole factor, which stands in for the usual one.</summary>
    float updateAbilityHighCriticalTypeCriticalDmgRate(ref long flags)
    {
        var rate = 0f;
        // Taking CRITICAL_RATE off makes up for the one that MakeCritical adds: a single row of 2
        // gives 0.5 here and a factor of 2 there, while two such rows give 2.5.
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.HighCritical))
            (rate, flags) = (rate + (row.param0 - Constants.CRITICAL_RATE), flags | row.flag);
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.Always3))
            rate += row.param6 - Constants.CRITICAL_RATE;
        return rate;
    }

    /// <summary>
    /// Each row is drawn by itself, so several may succeed and pile up flags and push. The effects
    /// come last and see what the rows have added.
    /// </summary>
    void DrawArts(ref Hit hit)
    {
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.ArtsFlag))
            DrawFlag(ref hit, row, row.param1);
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.ManaArtsFlag))
            if (Arena.HoldsMana(row.iParam0, (int)row.param2, ofEach: (int)row.param3 != 0))
                DrawFlag(ref hit, row, row.param1);
        hit.Effects?.ExecSA_ArtsFlag(ref hit.Flags, ref hit.Push, hit.Type);
    }

    /// <summary>
    /// One draw decides on both: a row gives its flags and its push together, or neither.
    /// </summary>
    static void DrawFlag(ref Hit hit, skillParameter row, float push)
    {
        if (Arena.Chance(row.param0))
            (hit.Flags, hit.Push) = (hit.Flags | row.flag, hit.Push + push);
    }

    /// <summary>
    /// Each factor is rounded down before the next, so the number and order of the steps matter: 5
    /// at 1.5 and again at 1.5 goes to 7 and then 10, where a single 2.25 would give 11.
    /// </summary>
    void Strengthen(ref Hit hit, CharaBehavior target)
    {
        hit.Flags |= PlayerManager.Get()?.GetAbilityAttackFlag(_param, target, hit.Type) ?? 0;
        hit.Damage = FloorToInt(_param.GetAbilityAttack(_type, target, false, hit.Type) * hit.Damage);
        if (hit.Effects is { } effects)
        {
            hit.Flags |= effects.CalcAttackFlag(target, hit.Type);
            hit.Damage = FloorToInt(effects.CalcAttackRate(target, hit.Type) * hit.Damage);
        }
        if (_isCounterAttack)
            hit.Damage = FloorToInt(_counterRate * hit.Damage);
        _charaStatus.CalcAttack(hit.Type, ref hit.Damage, ref hit.Flags);
        if (hit.IsSkill)
            return;
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.ExtraFlag))
            DrawFlag(ref hit, row, 0);
        hit.Flags |= _param.getAbilityAttackRandomFlagNormal();
    }

    /// <summary>No hit is both fire and ice.</summary>
    long LosingElement(bool isFixed, long given) => !isFixed ? (_param.weaponFlag.Has(ICE) ? FIRE : ICE).Bit()
        : given.Has(FIRE) ? ICE.Bit()
        : given.Has(ICE) ? FIRE.Bit()
        : FIRE.Bit() | ICE.Bit();

    /// <summary>
    /// Comes after the attacker's factors, so weapon attack and bonuses aren't multiplied by them;
    /// the target's defences still work on the sum.
    /// </summary>
    void AddFlatDamage(ref Hit hit)
    {
        if (!hit.Flags.Has(NO_WEAPON_DAMAGE))
            hit.Damage = SaturationUtils.Add(hit.Damage, _param.weaponAtk);
        var bonus = 0L;
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.Always2))
        {
            // IsSkill is asked first, so a skill that is also a shot takes param2. A critical shot
            // that is no skill, with 30 in param1 and 20 in param3, gains 50.
            bonus += (int)(hit.IsSkill ? row.param2 : hit.IsShot ? row.param1 : row.param0);
            bonus += hit.Type == eDamageType.Critical ? (int)row.param3 : 0;
        }
        hit.Damage = CastToInt(hit.Damage + bonus);
    }
}
