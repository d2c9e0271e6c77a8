/*
 * Turns one normal or critical hit into further attacks by the same attacker. FollowUp goes
 * through the ability rows kind by kind: enchantment strikes run as routines on the attacker and
 * land later, while shock waves and blasts hit within the call. Strikes and waves scale the damage
 * they are given by a row's param0; blasts pass it on whole.
 */
using System.Numerics;
using static Veylorn.ABILITY_TYPE;
using static Veylorn.SkillScene;

namespace Veylorn;

// What abilities let follow a normal or critical hit: later strikes, shock waves and blasts. None of them carries anything on.
public sealed partial class AttackEffectCtrl
{
    const string UsualBlast = "Prefab/BtEffect_SP_MagicExplosion_a_Nml";
    const float StrikeGap = 0.5f, StrikeFalls = 0.4f;
    const int RoundBlast = 0, BoxBlast = 1;

    /// <summary>The struck unit doesn't take it for a hit to answer.</summary>
    static ExAttackParam Unanswered
    {
        get
        {
            var options = default(ExAttackParam);
            options.SetRAttackFlag(RATTACK_FLAG.NoSaveDamageSource);
            return options;
        }
    }

    void FollowUp(CharaBehavior target, eDamageType type, int damage, long flags, Bullet? bullet)
    {
        // A killing hit starts no weapon strikes and so uses up none of a lent enchantment's
        // count. The kinds below run for it all the same.
        if (target.IsAlive)
            StrikeByEnchantments(target, damage);
        // Only the first row counts, and its flags are drawn once for all repeats. With damage
        // 200, param0 0.5 and three repeats, strikes of 100 start at 0, 0.5 and 1 second.
        if (type == eDamageType.Critical && GetAbilityList(CriticalEnchant) is [var repeats, ..] && DrawFlags(repeats) is var repeated)
            for (var i = 0; i < Things(repeats.param1); i++)
                attacker.StartRoutine(EnchantStrike(target, SaturationUtils.CastToInt(repeats.param0 * damage), repeated, i * StrikeGap, repeats.str0, type));
        foreach (var row in GetAbilityList(EnchantShockWave))
            SendShockWave(target, type, damage, row);
        foreach (var row in GetAbilityList(ChargeAttack2))
            AbilityAddAttack(target, eDamageType.Normal, damage, flags, (int)row.param3, row.param4, row.param5, Effect(row.str1, UsualBlast), "", null);
        // The carried row: a shot may land when the attack that armed it is over.
        foreach (var super in GetAbilityList(SuperCritical))
            AbilityAddAttack(target, type, damage, flags, (int)super.param4, super.param5, super.param6, super.str2.Or(UsualBlast), super.str1, null);
        // This blast takes its shape, reach and push from the bullet's own data, and is the only
        // one here to pass the bullet on.
        if (type == eDamageType.Critical && flags.Has(ATTACK_FLAG.ISBULLET) && bullet?.SuperCriticalBulletData is { } data)
            AbilityAddAttack(target, type, damage, flags | ATTACK_FLAG.ISREFLECTION_BULLET.Bit(), data.GetAttackHitType(), data.GetAttackHitRange(), data.GetPushPower(),
                data.effectName.Or(UsualBlast), data.bulletHitName, bullet);
    }

    /// <summary>
    /// The strict comparison keeps flag1 out at a chance of 0, even when 0 is drawn.
    /// </summary>
    static long DrawFlags(skillParameter row) => row.flag | (Rng.Value < row.param4 ? row.flag1 : 0);

    /// <summary>The unit's own rows from the last to the first, and then what a skill has laid on its weapon.</summary>
    void StrikeByEnchantments(CharaBehavior target, int damage)
    {
        var lent = attacker._charaStatus.GetEnchantWeaponParam();
        var rows = GetAbilityList(EnchantWeapon);
        // Reversing in place is harmless to the carrier, since GetAbilityList never hands out its
        // own list.
        Array.Reverse(rows);
        if (lent.IsEffective())
            rows = [.. rows, new() { param0 = lent._damageRate, param4 = lent._addEffectRate, str0 = lent._effectName, flag = lent._addEffect1, flag1 = lent._addEffect2 }];
        // The index sets the delay: with own rows A and B and a lent enchantment, B starts at 0, A
        // at 0.5 and the lent one at 1 second.
        for (var i = 0; i < rows.Length; i++)
            attacker.StartRoutine(EnchantStrike(target, SaturationUtils.CastToInt(rows[i].param0 * damage), DrawFlags(rows[i]), i * StrikeGap, rows[i].str0, eDamageType.Normal));
        // One hit costs one use, however many strikes it starts. Clearing at 0 doesn't stop the
        // strike just started, which holds its own damage, flags and effect name.
        if (lent.IsEffective() && lent.IsCounted)
        {
            lent._usableCount--;
            if (lent._usableCount <= 0)
                attacker._charaStatus.ClearEnchantWeapon();
        }
    }

    IEnumerator EnchantStrike(CharaBehavior target, int damage, long flags, float delay, string effName, eDamageType type)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        if (!target)
            yield break;
        ShowOver(Effect(effName), target.Position, attacker.IsPlayer);
        yield return Wait.Seconds(StrikeFalls);
        // The target may be gone after either wait, hence the second test. The attacker must also
        // still live when the blow falls, 0.4 seconds after its effect appears.
        if (attacker.IsAlive && target)
            attacker.Attack(type, target, damage, 0, flags, bFixElement: true, exParam: Unanswered);
    }

    void SendShockWave(CharaBehavior target, eDamageType type, int damage, skillParameter row)
    {
        if ((Rng.Value > row.param1 && type == eDamageType.Normal) || (Rng.Value > row.param2 && type == eDamageType.Critical))
            return;
        // Drawn once for the whole wave, so the foes it hits share the same flags and push.
        var (flags, push) = (row.param4 > Rng.Value ? row.flag : 0, row.param6 > Rng.Value ? row.param5 : 0);
        var area = AreaCode.Of(row.param3);
        var start = target.Position + Vector3.UnitX * attacker.Forward * (area.Offset + target.Radius);
        ShowOver(Effect(row.str0, "Prefab/BtEffect_SP_Shoutei_Nml"), start, attacker.IsPlayer);
        // The wave begins beyond the struck unit and its middle lies half a width further. Facing
        // +X, with the target at 10, radius 0.5, offset 1 and width 4, it starts at 11.5 and
        // centres on 13.5.
        var reach = new HitRect(start.X + attacker.Forward * area.Width / 2, start.Z, area.Width, area.Depth);
        foreach (var foe in Arena.Present(attacker.OtherSide))
            if (BtlHitUtil.IsHit_Rect(foe, reach, 0.5f))
                attacker.Attack(eDamageType.Normal, foe, SaturationUtils.CastToInt(row.param0 * damage), push, flags, exParam: Unanswered);
    }

    /// <summary>A blast beside the struck unit, which it spares.</summary>
    void AbilityAddAttack(CharaBehavior target, eDamageType type, int damage, long flags, int shape, float code, float push, string effect, string hitEffect, Bullet? bullet)
    {
        var area = AreaCode.Of(code);
        var middle = target.Position + Vector3.UnitX * attacker.Forward * area.Offset;
        ShowOver(effect, middle, attacker.IsPlayer);
        // A round blast uses the area's width as its radius and ignores the depth. A shape other
        // than these two shows its effect but hits nobody.
        foreach (var foe in Arena.Present(attacker.OtherSide))
            if (foe != target && foe.IsAlive && (shape == RoundBlast ? Vector3.Distance(foe.Position, middle) <= area.Width
                : shape == BoxBlast && BtlHitUtil.IsHit_Rect(foe, new(middle.X, middle.Z, area.Width, area.Depth), 0.5f)))
                attacker.Attack(type, foe, damage, push, flags, bullet, hitEffectName: hitEffect);
    }
}
