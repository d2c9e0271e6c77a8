namespace Veylorn;

// What others read of a unit's statuses. A time is the seconds left; its status lasts while it is above 0.
public sealed partial class CharaStatus
{
    public float _slowTime, _stopTime, _boneTime, _blindTime, _silentTime, _minimumTime, _maximumTime, _healRevTime, _healCutTime;
    public float _steelGuardTime, _damageZeroTime, _deathCountTime;
    /// <summary>How long the last knock-down lasts in all.</summary>
    public float _downTime;
    public float _slowRate = 1, _walkRate = 1;

    public float _pushedPower, _pushedTime;
    public bool _pushedIgnoreWall, _wallContact;

    // The totals of the first slot.
    public float _support_SupportAttack = 1, _support_SupportMove = 1, _support_SupportAtkSpeed = 1, _support_SupportCritical;
    /// <summary>Taken off every hit.</summary>
    public int _support_SupportGuard;
    /// <summary>Bits that the unit's hits gain.</summary>
    public long _support_ShieldFlag;

    // Bits that it resists: by supports and by shields.
    public long _support_SupportRegist, _support_ShieldRegist;

    /// <summary>Slot 2 takes most supports, slot 3 those of the party's abilities, slot 4 weakenings.</summary>
    public readonly SupportType2CtrlData _support2CtrlData = new(leastDefense: 0.5f), _support3CtrlData = new(0.75f), _support4CtrlData = new(0.75f);

    /// <summary>The totals of the slots.</summary>
    public TimePowerUpData Support2 => _support2CtrlData._supprotTimePowerUp;
    public TimePowerUpData Support3 => _support3CtrlData._supprotTimePowerUp;
    public TimePowerUpData Support4 => _support4CtrlData._supprotTimePowerUp;

    public bool isStop => _stopTime > 0;
    public bool isSlow => _slowTime > 0;
    public bool isBone => _boneTime > 0;
    public bool isBlind => _blindTime > 0;
    public bool isSilent => _silentTime > 0;
    public bool isSteelGuard => _steelGuardTime > 0;
    public bool isDamageZero => _damageZeroTime > 0;
    public bool isMinimum => _minimumTime > 0;
    public bool isMaximum => _maximumTime > 0;
    public bool isDeathCount => _deathCountTime > 0;
    public bool isHealReverse => _healRevTime > 0;
    public bool isHealCut => _healCutTime > 0;

    public float GetSupportAtkSpeed2to4() => Math.Clamp(Support2._atkSpeedUp + Support3._atkSpeedUp - 1, 0.5f, 2);
    public long GetSupportFlag2to4() => Support2._flagUp | Support3._flagUp;
    public long GetSupportPowerUpFlag2to4() => Support2._powupFlag | Support3._powupFlag;
    public float GetSupportNearAtkRange() => Support2._nearAtkRange;
    public bool HasNonDeadFlag() => Constants.HasPowupFlag(GetSupportPowerUpFlag2to4(), POWERUP_FLAG.NO_DEAD);
}
