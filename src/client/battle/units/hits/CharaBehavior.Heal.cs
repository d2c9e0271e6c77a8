/*
 * Adds HP through Heal, which caps the gain, shows it and cures statuses, or hands the amount to
 * Attacked as damage when healing is reversed. After a hit, subAttackAbilityHP lets StealLife
 * gather what the attacker's rows steal, sum it by unit, cut it by the target's AntiStealHP rows
 * and heal each unit once. heal_bullet starts from the unit that was hit and sends orbs, whose
 * load heal_bullet_delegate turns into a heal. Both paths read the cut through
 * GetAntiStealHPAction.
 */
using System.Numerics;

namespace Veylorn;

// Gaining HP: by a heal, by life that is stolen, and by the orbs of a healing bullet.
public sealed partial class CharaBehavior
{
    const float HealCutShare = 0.12f;

    static readonly Color HealColor = new(0, 1, 0);

    /// <param name="attackFlag">The statuses that it cures, and how far it may go above the full HP.</param>
    /// <param name="regTime">Seconds for which the cured statuses stay away.</param>
    /// <param name="isSpecial">It looks like a skill's.</param>
    public void Heal(int healValue, long attackFlag = 0, float regTime = 0, bool isSpecial = false, CharaBehavior? healer = null,
        eDamageType damageType = eDamageType.Normal, eMoveType moveType = eMoveType.Normal)
    {
        // A heal does not revive, and an orb whose target died in flight ends here.
        if (IsDestroyed || !IsAlive)
            return;
        var amount = SaturationUtils.Add(Math.Max(0, healValue), healer ? healer._param.weaponHeal : 0);
        // Reversal comes before the cut and the cap, so the full amount turns into damage and no
        // status is cured.
        if (_charaStatus.isHealReverse)
        {
            TakeReversedHeal(amount);
            return;
        }
        // If the share comes to 120 HP, a heal of 300 leaves 180, and one of 100 leaves 1 rather
        // than a loss.
        if (_charaStatus.isHealCut)
            amount = Math.Max(1, amount - _param.HpShare(HealCutShare));

        var (wasWarned, before) = (isWarnLife, _param.hp);
        var most = MostHp(attackFlag);
        // HP already above the cap, from an earlier heal that could exceed it, is left as it is
        // and not pulled down. A hero's HP stays unchanged, yet the number, the effect and the
        // cures below still follow.
        if (!_param.isHero && before < most)
            _param.hp = Math.Min(most, SaturationUtils.Add(before, amount));
        ReportRaidHp();
        // Shows what was gained, not what was offered: 950 of 1000 HP healed by 200 gives +50, and
        // full HP gives +0.
        _statusGage?.SetResultText($"{_param.hp - before:+#;-#;+0}", HealColor, 1, moveType);
        Arena.Effect(isSpecial ? "Prefab/BtEffect_SP_Heal" : "Prefab/BtEffect_NM_Heal", Position, _bodyLocalScale);
        if (_param.hp > before)
            charaMat?.SetHeal();
        _charaStatus.CalcHeal(attackFlag, regTime);
        // The pose changes when this heal has lifted the unit out of the warning range, which is
        // why the old state was noted before HP rose.
        if (wasWarned && !isWarnLife)
            RenewPose();
    }

    /// <summary>How far a heal with these flags can take the unit.</summary>
    public int MostHp(long attackFlag) => Constants.GetOverHealRate(attackFlag) is > 1 and var rate ? _param.HpShare(rate) : _param.hpMax;

    /// <summary>Cuts the life that was stolen from a unit with these rows.</summary>
    /// <returns>Whether the last of the amounts was cut.</returns>
    public static bool ApplyAbilityAntiStealHP(Dictionary<CharaBehavior, (long Amount, long Flags)> heals, IEnumerable<skillParameter> antiStealRows,
        eDamageType damageType)
    {
        // One row decides, the one that GetYoungestIdSkillParameter picks. Without a row the rate
        // is 1 and there is no ceiling, so the amounts pass as they are.
        var (rate, most) = GetAntiStealHPAction(skillParameter.GetYoungestIdSkillParameter(antiStealRows), damageType);
        var isCut = false;
        // Walks over a copy, because entries are rewritten on the way. With a rate of 0.5 and a
        // ceiling of 30, an amount of 100 becomes 50 and then 30.
        foreach (var (unit, (amount, flags)) in heals.ToArray())
        {
            if (amount == 0)
                continue;
            long left = SaturationUtils.FloorToInt(rate * amount);
            isCut = rate is >= 0 and < 1 || left > most;
            heals[unit] = (Math.Min(left, most), flags);
        }
        return isCut;
    }

    /// <summary>
    /// Columns 0 to 2 hold the rates and 3 to 5 the ceilings, so a critical hit reads 1 and 4. A
    /// ceiling of zero or less means none.
    /// </summary>
    static (double Rate, long Most) GetAntiStealHPAction(skillParameter? row, eDamageType damageType) => row is null ? (1, long.MaxValue)
        : (row.GetParam(ColumnOf(damageType)), (long)row.GetParam(3 + ColumnOf(damageType)) is > 0 and var most ? most : long.MaxValue);

    /// <summary>Rows of stolen life give their values for a plain hit, a critical one and a skill, in this order.</summary>
    static int ColumnOf(eDamageType damageType) => damageType switch { eDamageType.Critical => 1, eDamageType.Skill => 2, _ => 0 };

    List<skillParameter> AntiStealRows() => [.. _param.GetAbilityList(ABILITY_TYPE.AntiStealHP)];

    /// <summary>
    /// Force damage without an attacker can be neither guarded nor countered, and ISCRACKUP makes
    /// it pass the defence. The purple flag outranks the other colours in ColorOf.
    /// </summary>
    void TakeReversedHeal(int amount)
    {
        var options = new ExAttackParam();
        options.SetRAttackFlag(RATTACK_FLAG.ReversedHeal);
        Attacked(eDamageType.Force, null, amount, amount, 0, ATTACK_FLAG.ISCRACKUP.Bit(),
            effDmgFlag: EFFECT_DAMAGE_FLAG.MOVE_WEAK.Bit() | EFFECT_DAMAGE_FLAG.COLOR_PURPLE.Bit(), exParam: options);
    }

    void subAttackAbilityHP(CharaBehavior target, int dmg, eDamageType damageType)
    {
        if (_param.haveAbility(ABILITY_TYPE.StealHP) || _param.haveAbility(ABILITY_TYPE.Hunt))
            StealLife(target, dmg, damageType);
    }

    /// <summary>All that one hit steals for a unit comes as one heal.</summary>
    void StealLife(CharaBehavior target, int dmg, eDamageType damageType)
    {
        const int forTheSide = 1;
        var members = Arena.Present(_type);
        var heals = new Dictionary<CharaBehavior, (long Amount, long Flags)>();
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.StealHP))
        {
            if (Attack_StealHp(row, 0) is not (> 0 and var points))
                continue;
            // A row that names no weapon suits members with any weapon.
            var weapons = Constants.MaskAttackFlagWeapon(row.flag);
            foreach (var member in members)
                if ((int)row.param3 != forTheSide ? member == this : row.iParam0.Admits(member._param.jobType) && IsOfHome(member, row.param4)
                    && (weapons == 0 || (member._param.weaponTypeAttackFlag & weapons) != 0))
                    Give(member, points, row.flag & Constants.sOverHealFlagMask);
        }
        // Hunt rows pay this unit alone, once the target's count has reached param0. Their shares
        // start at column 5, so a skill reads column 7.
        foreach (var row in _param.GetAbilityList(ABILITY_TYPE.Hunt))
            if (target.countHuntAttacked(row.iParam0) >= row.param0)
                Give(this, Attack_StealHp(row, 5), 0);

        // Cutting comes after the summing, so the ceiling holds for a unit's total: 30 and 40 from
        // two rows under a ceiling of 50 give 50.
        var isCut = ApplyAbilityAntiStealHP(heals, target.AntiStealRows(), damageType);
        // When the steal was cut, a heal of zero still goes through, so that the player sees it
        // was held off.
        foreach (var member in members)
            if (heals.TryGetValue(member, out var heal) && (isCut || heal.Amount > 0))
                member.Heal(SaturationUtils.CastToInt(heal.Amount), heal.Flags, healer: this, moveType: isCut ? eMoveType.Protect : eMoveType.Normal);

        int Attack_StealHp(skillParameter row, int firstColumn) => SaturationUtils.FloorToInt(dmg * row.GetParam(firstColumn + ColumnOf(damageType)));

        void Give(CharaBehavior unit, int points, long flags)
        {
            var had = heals.GetValueOrDefault(unit);
            heals[unit] = (had.Amount + points, had.Flags | flags);
        }
    }

    /// <summary>A share of the damage flies from this unit to the shooter's allies.</summary>
    void heal_bullet(int damage, CharaBehavior shooter, eDamageType damageType, Bullet bullet)
    {
        const float shortestFlight = 3.5f;
        var (rate, most) = GetAntiStealHPAction(skillParameter.GetYoungestIdSkillParameter(AntiStealRows()), damageType);
        // With 200 damage, a bullet rate of 0.5 and a cut of 0.5, the orb carries 50; a ceiling of
        // 30 would lower that to 30 and mark it as Protect.
        var whole = (long)(rate * (bullet._fHealBullet_rate * damage));
        var amount = SaturationUtils.CastToInt(Math.Min(whole, most));
        var move = rate is >= 0 and < 1 || whole > most ? eMoveType.Protect : eMoveType.Normal;
        foreach (var receiver in Arena.Chosen(shooter, shooter._type, bullet._HealTargetType, out var all, from: this))
        {
            if (!receiver || !receiver.IsAlive || !receiver._isActive || !bullet._HealJobFlag.Admits(receiver._param.jobType))
                continue;
            var length = shortestFlight + Rng.Range(0, 0.5f);
            var load = new cHealBulletParam(receiver, shooter, bullet._HealAttackFlag, amount, bullet._HealRegistTime, move);
            // The heal must not be lost for want of an orb to carry it.
            if (BattleEffectManager.Get()?.SetParticleSystem(true, "Prefab/BtEffect_SP_MagicHoming_Heal", Position, Vector3.One) is { } orb)
                orb.Add<HomingEffect>().Initialize(heal_bullet_delegate, load, receiver, length, 0);
            else
                heal_bullet_delegate(load);
            // Receivers skipped above do not use up the single heal; the loop ends after the first
            // one that is served.
            if (!all)
                break;
        }
    }

    static void heal_bullet_delegate(object? obj)
    {
        if (obj is not cHealBulletParam load)
            return;
        // The longer of the healer's and the bullet's times wins.
        var cures = bhSkillUtil.HealSkill_HealFlag(load.Healer, load.Flags, out var regTime);
        load.Target.Heal(load.Amount, cures, Math.Max(regTime, load.ResistTime), healer: load.Healer, moveType: load.Move);
    }

    /// <summary>
    /// Holds all that the heal needs, since it may be applied long after heal_bullet has returned.
    /// </summary>
    sealed record cHealBulletParam(CharaBehavior Target, CharaBehavior Healer, long Flags, int Amount, float ResistTime, eMoveType Move);
}
