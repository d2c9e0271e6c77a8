/*
 * Combines the PowerUp totals held here into the rates, flags and yes/no answers that the rest of
 * the battle code asks for. Factors from separate families are multiplied, flags are joined with
 * OR, and a remaining time is the longest one found. The buddy takes part in both directions: this
 * unit reads the BuddyData totals on the buddy's own BattleParam, while its own BuddyData totals
 * wait for the buddy to read them. These methods write no totals, so an answer is only as fresh as
 * the last rebuild of the families.
 */
using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// What the works have built up, and the queries that read nothing else.
public sealed partial class BattleParam
{
    internal readonly PowerUp _abilityPositionData = new(), _abilityCharaCountData = new();
    internal readonly PowerUp _abilityStateCountData = new(), _abilityMoveUpData = new(), _abilityStopUpData = new();
    internal readonly PowerUp _abilityHitNormalData = new(), _abilityHitNormalPlusData = new(), _abilityGuardUpData = new(), _abilityDamagedUpPlusData = new();
    /// <summary>What this unit's guards give to its side, and what the whole side's guards give to this unit.</summary>
    internal readonly PowerUp _abilityGuardUpAllData = new(), _abilityGuardUpAllData_UseBuffData = new();
    /// <summary>The share of its buddy abilities that the unit keeps, and the one that goes to the buddy.</summary>
    internal readonly PowerUp _abilityBuddyHitNormalData = new(), _abilityBuddyGuardUpData = new();
    internal readonly PowerUp _abilityBuddyHitNormalBuddyData = new(), _abilityBuddyGuardUpBuddyData = new();
    /// <summary>The charge that is building up, and the one being spent on an attack.</summary>
    internal readonly PowerUp _abilityChargeAttackDataTemp = new(), _abilityChargeAttackData = new();
    internal readonly PowerUp _Invisible2BufParamTotal = new();
    internal readonly PowerUp _manaCycle = new();

    // Only the marks on a unit read these; a hit folds its own.
    float _AbilityAttackValue = 1, _AbilityDefenceValue = 1;

    internal CharaBehavior? Buddy => myCharaBehavior?.buddyChara is { } buddy && buddy != null ? buddy : null;
    /// <summary>
    /// With no buddy this yields the shared None, whose factors are 1 and whose flags are 0, so
    /// callers can multiply or OR without a null test. Nothing may write to the result, as None
    /// serves all units.
    /// </summary>
    PowerUp HitFromBuddy => Buddy?._param._abilityBuddyHitNormalBuddyData ?? PowerUp.None;
    PowerUp GuardFromBuddy => Buddy?._param._abilityBuddyGuardUpBuddyData ?? PowerUp.None;

    float GetBuddyAbilityAttack() => HitFromBuddy._attackNormal * GuardFromBuddy._attackNormal;
    float GetBuddyAbilityDefence() => HitFromBuddy._guard * GuardFromBuddy._guard;
    float getBuddyAbilityMoveRate() => HitFromBuddy._move * GuardFromBuddy._move;
    float getBuddyAbilitySkillAttackRate() => HitFromBuddy._attackSkill * GuardFromBuddy._attackSkill;

    /// <summary>
    /// A plain product, so families compound: 1.2 from position and 1.5 from hits, with the rest at
    /// 1, give 1.8. A new family that changes movement has to be added here to count.
    /// </summary>
    public float getAbilityMoveRate() =>
        _abilityPositionData._move * _abilityHitNormalData._move * _abilityHitNormalPlusData._move * _abilityGuardUpData._move
        * _abilityCharaCountData._move * _abilityStateCountData._move * _abilityMoveUpData._move * _abilityBuddyHitNormalData._move
        * _abilityBuddyGuardUpData._move * _abilityDamagedUpPlusData._move * _abilityGuardUpAllData_UseBuffData._move * _manaCycle._move
        * getBuddyAbilityMoveRate();

    /// <summary>
    /// Takes the charge being spent, not the one building up, so a charge raises skill damage only
    /// once it has moved to _abilityChargeAttackData.
    /// </summary>
    public float getAbilitySkillAttackRate() =>
        _abilityHitNormalData._attackSkill * _abilityHitNormalPlusData._attackSkill * _abilityGuardUpData._attackSkill
        * _abilityChargeAttackData._attackSkill * _abilityBuddyHitNormalData._attackSkill * _abilityBuddyGuardUpData._attackSkill
        * _abilityGuardUpAllData_UseBuffData._attackSkill * getBuddyAbilitySkillAttackRate();

    public float getAbilityNormalAttackRate() => _abilityChargeAttackData._attackNormal * ChargeAttack2Rate;

    /// <summary>
    /// Looks at the charge still building up, so the unit already counts as raised before the
    /// attack that spends it.
    /// </summary>
    public bool isAbilityAttackPowerUp() =>
        HasCountedAttackUp || _abilityPositionData.RaisesAttack || _abilityCharaCountData.RaisesAttack || _abilityStateCountData.RaisesAttack
        || _abilityChargeAttackDataTemp.RaisesAttack || ChargeAttack2Rate > 1 || _manaCycle.RaisesAttack;

    /// <summary>
    /// The narrower question: position, unit count, state count, charge and mana cycle are left
    /// out, and the main quest factor is added.
    /// </summary>
    public bool isAbilityAttackPowerUp_First() => HasCountedAttackUp || _mainquest_attack > 1;

    /// <summary>
    /// Guard is a factor of the damage taken, so a value below 1 is the improvement; hence the
    /// comparison runs opposite to that for attack.
    /// </summary>
    public bool isAbilityDefencePowerUp() =>
        isAbilityDefencePowerUp_First() || _abilityPositionData._guard < 1 || _abilityCharaCountData._guard < 1 || _abilityStateCountData._guard < 1
        || _manaCycle._guard < 1;

    public bool isAbilityDefencePowerUp_First() => _AbilityDefenceValue < 1 || AnyCounted(static up => up._guard < 1);

    bool HasCountedAttackUp => _AbilityAttackValue > 1 || AnyCounted(static up => up.RaisesAttack);

    /// <summary>
    /// Tests each total by itself and not their product: factors of 1.2 and 0.5 still report an
    /// attack increase, although together they make 0.6.
    /// </summary>
    bool AnyCounted(Func<PowerUp, bool> test)
    {
        ReadOnlySpan<PowerUp> sums =
        [
            _abilityHitNormalData, _abilityHitNormalPlusData, _abilityGuardUpData, _abilityBuddyHitNormalData, _abilityBuddyGuardUpData,
            _abilityDamagedUpPlusData, _abilityGuardUpAllData_UseBuffData, HitFromBuddy, GuardFromBuddy,
        ];
        foreach (var up in sums)
            if (test(up))
                return true;
        return false;
    }

    public bool isHitNormalPowerup() =>
        _abilityHitNormalData._bPowerup || _abilityHitNormalPlusData._bPowerup || _abilityMoveUpData._bPowerup || _abilityStopUpData._bPowerup
        || _abilityDamagedUpPlusData._bPowerup || _abilityBuddyHitNormalData._bPowerup || HitFromBuddy._bPowerup;

    /// <summary>
    /// Covers the same seven totals as isHitNormalPowerup, so the two should change together. Times
    /// are not added: 3 and 8 seconds left give 8, and with nothing running the result is 0.
    /// </summary>
    public float getHitNormalLongestTime()
    {
        var longest = 0f;
        ReadOnlySpan<PowerUp> sums =
        [
            _abilityHitNormalData, _abilityHitNormalPlusData, _abilityMoveUpData, _abilityStopUpData, _abilityDamagedUpPlusData,
            _abilityBuddyHitNormalData, HitFromBuddy,
        ];
        foreach (var up in sums)
            longest = Math.Max(longest, up._longTime);
        return longest;
    }

    public long getAbilityAttackFlagNormal()
    {
        var flags = _abilityHitNormalData._attackFlagNormal | _abilityBuddyHitNormalData._attackFlagNormal
            | _abilityDamagedUpPlusData._attackFlagNormal | HitFromBuddy._attackFlagNormal | _abilityMoveUpData._attackFlagNormal;
        // The "or" belongs to the pattern, so IsEnableAbility is required for both kinds.
        foreach (var (row, _) in _listSkill_AbilityAttackUp.Rows)
            if (row.ability is SuperSkillFull or ChangeFormUp && IsEnableAbility(row))
                flags |= row.flag;
        return flags;
    }

    /// <summary>
    /// Rolls the dice anew on each call, so two calls for one hit can disagree; a caller that needs
    /// one answer must keep it.
    /// </summary>
    public long getAbilityAttackRandomFlagNormal()
    {
        var flags = 0L;
        foreach (var (row, _) in _listSkill_AbilityAttackUp.Rows)
            if (row.ability is HyperModeUp or AwakeningFull && IsEnableAbility(row)
                && Draws(row.ability == HyperModeUp ? row.param8 * hyperGauge / Constants.HYPER_GAUGE_MAX : row.param8))
                flags |= row.flag;
        return flags;
    }

    public long getAbilityAttackFlagSkill() =>
        _abilityHitNormalData._attackFlagSkill | _abilityBuddyHitNormalData._attackFlagSkill | _abilityDamagedUpPlusData._attackFlagSkill
        | HitFromBuddy._attackFlagSkill;
    public bool isAbilityAttackFlagSkill_OW() => SkillFlagOverwrite is not null;
    /// <summary>
    /// Returns 0 both for no overwrite and for an overwrite that clears the flags;
    /// isAbilityAttackFlagSkill_OW tells them apart.
    /// </summary>
    public long getAbilityAttackFlagSkill_OW() => SkillFlagOverwrite ?? 0;

    /// <summary>
    /// The first total with a value wins: the buddy's gift, then the unit's own buddy share, then
    /// its own hits. Null means no overwrite, so a 0 from the buddy still hides the later ones.
    /// </summary>
    long? SkillFlagOverwrite => HitFromBuddy._attackFlagSkill_OW ?? _abilityBuddyHitNormalData._attackFlagSkill_OW ?? _abilityHitNormalData._attackFlagSkill_OW;

    public bool IsInvisible2Buf() => _Invisible2BufParamTotal._bPowerup;
    public float GetInvisible2Buf_attack() => _Invisible2BufParamTotal._attackNormal;
    public float GetInvisible2Buf_move() => _Invisible2BufParamTotal._move;
    public float GetInvisible2Buf_defense() => _Invisible2BufParamTotal._guard;
    public float GetInvisible2Buf_critical() => _Invisible2BufParamTotal._critical;
    public float GetInvisible2Buf_criticalDmgRate() => _Invisible2BufParamTotal._criticalDmg;

    /// <summary>A chance of 0 or less fails without a draw.</summary>
    internal static bool Draws(float chance) => chance > 0 && Rng.Value <= chance;
}
