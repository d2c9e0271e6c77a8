using static Veylorn.ABILITY_TYPE;

namespace Veylorn;

// What the works have built up, and the queries that read nothing else.
public sealed partial class BattleParam
{
    internal readonly PowerUp _position = new(), _charaCount = new(), _stateCount = new(), _moveUp = new(), _stopUp = new();
    internal readonly PowerUp _hit = new(), _hitPlus = new(), _guardUp = new(), _damagedUp = new();
    /// <summary>What this unit's guards give to its side, and what the whole side's guards give to this unit.</summary>
    internal readonly PowerUp _guardUpAll = new(), _partyGuard = new();
    /// <summary>The share of its buddy abilities that the unit keeps, and the one that goes to the buddy.</summary>
    internal readonly PowerUp _buddyHit = new(), _buddyGuard = new(), _hitForBuddy = new(), _guardForBuddy = new();
    /// <summary>The charge that is building up, and the one being spent on an attack.</summary>
    internal readonly PowerUp _charging = new(), _charge = new();
    internal readonly PowerUp _invisible = new();
    internal readonly PowerUp _manaCycle = new();

    // Only the marks on a unit read these; a hit folds its own.
    float _AbilityAttackValue = 1, _AbilityDefenceValue = 1;

    internal CharaBehavior? Buddy => myCharaBehavior?.buddyChara is { } buddy && buddy != null ? buddy : null;
    PowerUp HitFromBuddy => Buddy?._param._hitForBuddy ?? PowerUp.None;
    PowerUp GuardFromBuddy => Buddy?._param._guardForBuddy ?? PowerUp.None;

    float GetBuddyAbilityAttack() => HitFromBuddy._attackNormal * GuardFromBuddy._attackNormal;
    float GetBuddyAbilityDefence() => HitFromBuddy._guard * GuardFromBuddy._guard;
    float getBuddyAbilityMoveRate() => HitFromBuddy._move * GuardFromBuddy._move;
    float getBuddyAbilitySkillAttackRate() => HitFromBuddy._attackSkill * GuardFromBuddy._attackSkill;

    public float getAbilityMoveRate() =>
        _position._move * _hit._move * _hitPlus._move * _guardUp._move * _charaCount._move * _stateCount._move * _moveUp._move
        * _buddyHit._move * _buddyGuard._move * _damagedUp._move * _partyGuard._move * _manaCycle._move * getBuddyAbilityMoveRate();

    public float getAbilitySkillAttackRate() =>
        _hit._attackSkill * _hitPlus._attackSkill * _guardUp._attackSkill * _charge._attackSkill * _buddyHit._attackSkill
        * _buddyGuard._attackSkill * _partyGuard._attackSkill * getBuddyAbilitySkillAttackRate();

    public float getAbilityNormalAttackRate() => _charge._attackNormal * ChargeAttack2Rate;

    public bool isAbilityAttackPowerUp() =>
        HasCountedAttackUp || _position.RaisesAttack || _charaCount.RaisesAttack || _stateCount.RaisesAttack || _charging.RaisesAttack
        || ChargeAttack2Rate > 1 || _manaCycle.RaisesAttack;

    public bool isAbilityAttackPowerUp_First() => HasCountedAttackUp || _mainquest_attack > 1;

    public bool isAbilityDefencePowerUp() =>
        isAbilityDefencePowerUp_First() || _position._guard < 1 || _charaCount._guard < 1 || _stateCount._guard < 1 || _manaCycle._guard < 1;

    public bool isAbilityDefencePowerUp_First() => _AbilityDefenceValue < 1 || AnyCounted(static up => up._guard < 1);

    bool HasCountedAttackUp => _AbilityAttackValue > 1 || AnyCounted(static up => up.RaisesAttack);

    bool AnyCounted(Func<PowerUp, bool> test)
    {
        foreach (var up in (ReadOnlySpan<PowerUp>)[_hit, _hitPlus, _guardUp, _buddyHit, _buddyGuard, _damagedUp, _partyGuard, HitFromBuddy, GuardFromBuddy])
            if (test(up))
                return true;
        return false;
    }

    public bool isHitNormalPowerup() =>
        _hit._bPowerup || _hitPlus._bPowerup || _moveUp._bPowerup || _stopUp._bPowerup || _damagedUp._bPowerup || _buddyHit._bPowerup || HitFromBuddy._bPowerup;

    public float getHitNormalLongestTime()
    {
        var longest = 0f;
        foreach (var up in (ReadOnlySpan<PowerUp>)[_hit, _hitPlus, _moveUp, _stopUp, _damagedUp, _buddyHit, HitFromBuddy])
            longest = Math.Max(longest, up._longTime);
        return longest;
    }

    public long getAbilityAttackFlagNormal()
    {
        var flags = _hit._attackFlagNormal | _buddyHit._attackFlagNormal | _damagedUp._attackFlagNormal | HitFromBuddy._attackFlagNormal | _moveUp._attackFlagNormal;
        foreach (var (row, _) in _foldRows[(int)FoldStat.Attack])
            if (row.ability is SuperSkillFull or ChangeFormUp && IsEnableAbility(row))
                flags |= row.flag;
        return flags;
    }

    public long getAbilityAttackRandomFlagNormal()
    {
        var flags = 0L;
        foreach (var (row, _) in _foldRows[(int)FoldStat.Attack])
            if (row.ability is HyperModeUp or AwakeningFull && IsEnableAbility(row)
                && Draws(row.ability == HyperModeUp ? row.param8 * hyperGauge / Constants.HYPER_GAUGE_MAX : row.param8))
                flags |= row.flag;
        return flags;
    }

    public long getAbilityAttackFlagSkill() => _hit._attackFlagSkill | _buddyHit._attackFlagSkill | _damagedUp._attackFlagSkill | HitFromBuddy._attackFlagSkill;
    public bool isAbilityAttackFlagSkill_OW() => SkillFlagOverwrite is not null;
    public long getAbilityAttackFlagSkill_OW() => SkillFlagOverwrite ?? 0;

    long? SkillFlagOverwrite => HitFromBuddy._attackFlagSkill_OW ?? _buddyHit._attackFlagSkill_OW ?? _hit._attackFlagSkill_OW;

    public bool IsInvisible2Buf() => _invisible._bPowerup;
    public float GetInvisible2Buf_attack() => _invisible._attackNormal;
    public float GetInvisible2Buf_move() => _invisible._move;
    public float GetInvisible2Buf_defense() => _invisible._guard;
    public float GetInvisible2Buf_critical() => _invisible._critical;
    public float GetInvisible2Buf_criticalDmgRate() => _invisible._criticalDmg;

    /// <summary>A chance of 0 or less fails without a draw.</summary>
    internal static bool Draws(float chance) => chance > 0 && Rng.Value <= chance;
}
