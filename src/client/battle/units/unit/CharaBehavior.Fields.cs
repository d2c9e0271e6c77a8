using System.Numerics;

namespace Veylorn;

// What behaviours, skills and the HUD share with the unit. What only one concern needs stands in that concern's file.
public sealed partial class CharaBehavior
{
    /// <summary>Units further apart in height don't see each other.</summary>
    public const float _NoSearchHeight = 1.4f;
    public const float _HitNearAttackHeight = 0.5f, _HitFarAttackHeight = 0.2f;

    public eCharaType _type;
    public eCharaState _state = eCharaState.None;
    public eCharaMotionState _motionState = eCharaMotionState.MotionNone;
    public BattleParam _param;
    public CharaStatus _charaStatus;
    /// <summary>Staggers the unit's searches and orders its gauge.</summary>
    public int _index;
    /// <summary>On the field; a reserve is not.</summary>
    public bool _isActive;
    public bool _isVisible, _isVisibleEffect;
    /// <summary>Sent away, as a hero whose time is up.</summary>
    public bool charaDisappearance;

    // Where it comes from
    public EnemyInfo? _enemyInfo;
    public bool _bBoss, _bNotEneset, _bSummon;
    public CharaBehavior? _SummonChara;
    /// <summary>How many divisions lie between it and an enemy of the wave.</summary>
    public int _nGeneration;
    /// <summary>It drops or dashes in, and counts as arrived when <see cref="_bOnceEndJump"/> is set.</summary>
    public bool _parachuteType, _bOnceEndJump, _isEnableAppearAnim;

    // Body and HUD
    /// <summary>The clip that was started last.</summary>
    public ClipState? _animState;
    bool _animPhisics;
    public AnimationFileData? AnimFileData;
    public CharaMotionEvent? _charaMotionEvent;
    public SceneObject? ScopeObject;
    public CharaMarker? _marker;
    public StatusGage? _statusGage;
    public Vector3 _bodyLocalPosition;
    public float _bodySphereColliderRadius, _fJumpHeight;
    Vector3 _bodyLocalScale = Vector3.One;
    float _fDefaultBodyY;
    public string SkillFinishMotionName = "";
    public bool MoveDirFixed, IsLastDeadSpeed;

    // Orders
    public Vector3 _startPos, _moveTarget, _returnTarget;
    public CharaBehavior? _attackTarget, _enemyTarget, _enemyTargetSub;
    /// <summary>Who has struck it at close range in this step.</summary>
    public CharaBehavior? _damagedTarget;
    public bool _isMoveReq, _isAvoidReq, _isHealReq, _isDownReq, _moveTargetJumpReq, _enemyTargetJumpReq;
    public eCharaState _isStateReq = eCharaState.None;
    public float _fSpeedStateReq = 1;
    /// <summary>A script holds the unit once it has come as far as <see cref="_waitXLimit"/>.</summary>
    public bool _isWaitReq;
    public float _WaitReqTime, _waitXLimit;
    public bool _berserk, _isMoveManaBreak;

    // Behaviours; the times are moments of the battle's clock.
    public baseBehavior[] _behaviorArray = [];
    /// <summary>The length of the array while none runs.</summary>
    public int _behaviorIndex;
    /// <summary>A scripted behaviour, which runs in place of all others.</summary>
    public baseBehavior? _exBehavior;
    public float _behaviorTime, _actionTime, _walkTime, _returnTime;
    /// <summary>The length of the last pause between two actions.</summary>
    public float _actionTimeSetValue;

    // What it sees
    public readonly List<NearEnemy> _nearEnemyList = new(8);
    public CharaBehavior? _nearAttackChara;
    /// <summary>Bullets report themselves here in every step.</summary>
    public bool _bNearBullet;
    public float _fNearBulletLen;

    // Hits
    /// <summary>All the damage that it has dealt.</summary>
    public ulong attackVal;
    public string? _damageSE;
    public bool _isLastNormalAttack;
    public int SuperArmorDamage;
    public CharaBehavior? _AbilityHuntTarget, _PreAbilityHuntTarget;
    public eStatusType _AbilityHuntStatusType = eStatusType.HuntPowerup;

    // Counters
    public bool _isCounterReq, _isCounterAttack;
    /// <summary>The row of a counter that strikes an area, critically; null for a plain one.</summary>
    public skillParameter? _criticalCounter;
    public CharaBehavior? _CounterTarget;
    public long _CounterAttackFlag;
    public float _counterRate = 1, _CounterRigorTime;

    // Skills
    public bool _skillRequest, _skillRequestInvoke, _skillUsedExRes;
    public bool _denjuSkillRequest, _superSkillRequest, _heroicSkillRequest, _unionSkillRequest, _deadSkillRequest;
    public float _skillChainRate = 1;
    public readonly List<int> _skillSpecialExecList = new(10);
    public bool _bSkillAction, _bSkillAccumulate, _bForceSkillProcess;
    public bhSkillUtil? _skillUtil;
    public readonly cPCommandParam _PCommandParamWork = new();
    public bool _isLaserInvincible, _isLaserSkillMotion;
    public BitBulletCtrl? BitBulletCtrl;
    public FunnelBulletCtrlBase? FunnelCtrlBase;
    public int SympathySkillCount;
    public bool haveSympathyAbility;

    // Buddy
    /// <summary>This one is the buddy, not the party's member.</summary>
    public bool _isSubCharacter;
    public bool _isSavePlayerArea, _isBuddyMoveLockZ, _isBuddyMoveTracking, _isBuddyMoveSupport, _isBuddyMoveCharget;

    public sJumpWork _jumpWork;
    public sHeroWork _heroWork;
    public int _nHeroicCount, _nResurrectNum, _nGutsNum;

    public Vector3 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    // The body as it was made, whatever jumps and changes of form have done since.
    public Vector3 bodyLocalScale => _bodyLocalScale;
    public float fDefaultBodyY => _fDefaultBodyY;

    public bool IsAlive => _param is { hp: > 0 } && _state != eCharaState.Disappear;
    /// <summary>Alive, on the field and done appearing.</summary>
    public bool IsFighting => _isActive && !_isEnableAppearAnim && IsAlive;
    public eCharaType OtherSide => BtlTargetUtil.GetEnemyType(_type);
    /// <summary>The body's radius at its present size.</summary>
    public float Radius => _param.bodyRadius * _param.statusBodyRadius;
    public bool IsPlayer => _type == eCharaType.PLAYER;
    /// <summary>The sign of x in which it faces the foe.</summary>
    public float Forward => IsPlayer ? -1 : 1;
    public bool isBoss => _bBoss;
    public bool isSummon => _bSummon;
    public bool isJump => _jumpWork._bJump;
    public bool isParachuting => (_parachuteType && !_bOnceEndJump) || _isEnableAppearAnim;
}
