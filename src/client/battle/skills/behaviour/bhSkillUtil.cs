using System.Numerics;
using static Veylorn.SkillScene;

namespace Veylorn;

/// <summary>
/// One step of a skill while it runs: its numbers, its user and what its handler has to remember. The handlers of all kinds are its
/// methods, by family under kinds/. Routines and objects that outlast the step keep it for its numbers.
/// </summary>
public sealed partial class bhSkillUtil
{
    public SKILL_TYPE SkillType;
    public float skillparam0, skillparam1, skillparam2, skillparam3, skillparam4, skillparam5, skillparam6, skillparam7, skillparam8, skillparam9;
    public int iparam0, iparam1;
    public long skillflag, skillflag1, weaponTypeAttackFlag;
    public string str0 = "", str1 = "", str2 = "", str3 = "", str4 = "", str5 = "";
    public float skillAtk = 1, statusAtk = 1, abilityShorcutAttackRate = 1;

    internal SkillStep _step;
    internal float _skillChainRate;

    /// <summary>Not set in a preview.</summary>
    CharaBehavior _attacker;
    eCharaType _type;
    int _skillid;

    // What the handlers remember from one fixed step to the next.
    float _timeCounter, _limitTimeCounter;
    int _numCounter;
    bool _initFlag, _bSeHit;
    Vector3 _moveGoal, _backPosition;

    /// <summary>The indexes of units that were struck.</summary>
    readonly List<int> _targetList = [];
    MagnetUtil? _magnetClass;
    btlSkillCtrlBase? _skillCtrl;

    Vector3 Position => _attacker.Position;
    float Forward => _attacker.Forward;
    BattleParam Param => _attacker._param;

    public static bool isSupportSkilUitl(SKILL_TYPE type) => SkillKinds.HasRuntime(type);

    public static bhSkillUtil? initializeSkillUtil(SKILL_TYPE type) => isSupportSkilUitl(type) ? new() : null;

    public void initialize_ExAttack(CharaBehavior attacker, BattleBossSkill skill_data)
    {
        initialize_disp_ExAttack(attacker, skill_data);
        Begin(attacker);
    }

    /// <summary>For a use of the unit's own skill, without a step's record.</summary>
    public void initialize_param(SKILL_TYPE type, CharaBehavior attacker)
    {
        initialize_disp_param(type, attacker);
        Begin(attacker);
    }

    /// <summary>For the preview of a skill's range: the unit is only read.</summary>
    public void initialize_disp_ExAttack(CharaBehavior attacker, BattleBossSkill skill_data)
    {
        var s = skill_data;
        (SkillType, _skillid, _skillChainRate) = ((SKILL_TYPE)s.skillid0, s.skillid, attacker._skillChainRate > 0 ? attacker._skillChainRate : 1);
        (skillparam0, skillparam1, skillparam2, skillparam3, skillparam4) = (s.skillparam0, s.skillparam1, s.skillparam2, s.skillparam3, s.skillparam4);
        (skillparam5, skillparam6, skillparam7, skillparam8, skillparam9) = (s.skillparam5, s.skillparam6, s.skillparam7, s.skillparam8, s.skillparam9);
        (skillflag, skillflag1, iparam0, iparam1) = (s.skillflag, s.skillflag1, s.iparam0, s.iparam1);
        (str0, str1, str2, str3, str4, str5) = (s.str0 ?? "", s.str1 ?? "", s.str2 ?? "", s.str3 ?? "", s.str4 ?? "", s.str5 ?? "");
        ReadUnit(attacker, s.s_ability);
    }

    public void initialize_disp_param(SKILL_TYPE type, CharaBehavior attacker)
    {
        var p = attacker._param;
        (SkillType, _skillChainRate) = (type, attacker._skillChainRate);
        (skillparam0, skillparam1, skillparam2, skillparam3, skillparam4) = (p.skillparam0, p.skillparam1, p.skillparam2, p.skillparam3, p.skillparam4);
        (skillparam5, skillparam6, skillparam7, skillparam8, skillparam9) = (p.skillparam5, p.skillparam6, p.skillparam7, p.skillparam8, p.skillparam9);
        (skillflag, skillflag1, iparam0, iparam1) = (p.skillflag, p.skillflag1, p.iparam0, p.iparam1);
        (str0, str1, str2, str3, str4, str5) = (p.str0 ?? "", p.str1 ?? "", p.str2 ?? "", p.str3 ?? "", p.str4 ?? "", p.str5 ?? "");
        ReadUnit(attacker, p._CharaParameter?.s_ability ?? 0);
    }

    public void finish_task()
    {
        if (_attacker)
        {
            _attacker._PCommandParamWork.ExitController();
            _attacker._skillUtil = null;
        }
        EndMagnet();
        RemoveRangeMarkers();
        EndController();
    }

    /// <summary>The unit's own target if it is near, else the nearest foe.</summary>
    public static CharaBehavior? GetTargetEnemy(CharaBehavior attacker) => BtlTargetUtil.GetEnemy_TargetNear(attacker);

    public static CharaBehavior? GetTargetEnemyRandom(CharaBehavior attacker) => BtlTargetUtil.GetEnemy_TargetRandom(attacker);

    public static int randomLine() => GroundManager.GetRandomLine();
    public static float randomLinePosZ() => GroundManager.GetPosZ(randomLine());

    public static Vector3 checkPosRange(Vector3 pos)
    {
        const float Margin = 0.1f;
        return new(Math.Clamp(pos.X, Margin, GroundManager.groundWidth * GroundManager.boxWidth - Margin), pos.Y,
            Math.Clamp(pos.Z, Margin, GroundManager.groundDepth * GroundManager.boxDepth - Margin));
    }

    void ReadUnit(CharaBehavior unit, int skillAbilityId)
    {
        (_type, skillAtk, statusAtk, weaponTypeAttackFlag) = (unit._type, unit._param.skillAtk, unit._param.statusAtk, unit._param.weaponTypeAttackFlag);
        initialize_SkillAbiliry(skillAbilityId);
    }

    void Begin(CharaBehavior attacker)
    {
        _attacker = attacker;
        (attacker._skillUtil, attacker._isLastNormalAttack, attacker._damageSE) = (this, false, null);
        // A warning shows during the charge already, when no handler runs yet.
        btlSkillWarningBase? warning = SkillType switch
        {
            SKILL_TYPE.ATTACK_BREATH_WARNING => new btlSkillWarningBreath(),
            SKILL_TYPE.SHOOT_NORMAL_WARNING => new btlSkillWarningShoot(),
            _ => null,
        };
        _skillCtrl = warning;
        warning?.Begin(attacker, this);
    }

    /// <summary>True in the first call only.</summary>
    bool IsFirstStep() => !_initFlag && (_initFlag = true);

    /// <summary>The next hits sound as finishing blows.</summary>
    void MarkLastStrike() => _attacker._isLastNormalAttack = true;

    /// <summary>A place so far in front of the user.</summary>
    Vector3 Ahead(float length) => Position with { X = Position.X + Forward * length };

    Vector3 AheadOnField(float length) => Position with { X = GroundManager.ClampPosX(Ahead(length).X) };

    List<CharaBehavior> Foes() => Arena.Present(_attacker.OtherSide);
    List<CharaBehavior> Foes(float targetType, out bool all) => Arena.Chosen(_attacker, _attacker.OtherSide, targetType, out all);
    List<CharaBehavior> Allies() => Arena.Present(_type);
    List<CharaBehavior> Allies(float targetType, out bool all) => Arena.Chosen(_attacker, _type, targetType, out all);

    /// <summary>The cells of a mask around the user.</summary>
    IEnumerable<(int X, int Z)> CellsOf(float mask, bool edge) => Cells(BtlTargetUtil.MakeFieldBitArea(_attacker, (int)mask, edge));

    void SoundOnce(string cue)
    {
        if (!_bSeHit)
            Sfx.Play(cue, Position);
        _bSeHit = true;
    }
}
