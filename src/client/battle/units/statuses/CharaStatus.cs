using System.Numerics;

namespace Veylorn;

/// <summary>All that is done to a unit for a while: bad statuses, supports, shields, enchantments, heals over time.</summary>
public sealed partial class CharaStatus(CharaBehavior parent)
{
    const float _pushedTimeMax = 1;

    readonly CharaBehavior _myBehavior = parent;
    bool _firstInfo;

    BattleParam Param => _myBehavior._param;
    StatusGage? Gauge => _myBehavior._statusGage;

    /// <summary>Reads the unit's abilities, which in turn may ask this record: both must know each other by now.</summary>
    public void Start()
    {
        UpdateWalkRate();
        StartAbilityHeals();
    }

    public void UpdateParameter()
    {
        if (!Arena.IsFighting)
            return;
        const float dt = Time.Step;
        UpdatePush(dt);
        UpdateHindrances(dt);
        _poison.Update(_myBehavior, dt);
        _crackup.Update(_myBehavior, dt);
        BatStatusUpdate(dt);
        UpdateSupports(dt);
        update_HealRegist(dt);
        _support2CtrlData.SupportUpdate(this, dt);
        _support3CtrlData.SupportUpdate(this, dt);
        _support4CtrlData.SupportUpdate(this, dt);
        UpdateSpells(dt);
        UpdateAbilityHeals(dt);
        UpdateInvisible(dt);
        updateRegeneration(dt);
        updateTimeHeal(dt);
        if (!_firstInfo)
            ShowStandingBuffs();
        UpdateScale(dt);
        UpdateForm(dt);
        UpdateEnchantments(dt);
    }

    public void UpdateParameterFrame() => isStatusScaleAnimEnd = false;

    /// <summary>Leaves a knock-down, a death count, timed and reactive heals, resistance, the reflection guard and the push as they are.</summary>
    public void ResetStatus(bool bResult, bool bDead)
    {
        DropSupports();
        foreach (var status in BadStatuses)
            if (status.Flag != ATTACK_FLAG.DOWN && status.IsActive(this))
                status.End(this);
        EndInvulnerability();
        (_regenerationNum, _healRevTime, _healCutTime) = (0, 0, 0);
        if ((bResult || bDead) && isChangedForm && !isChangedForm2)
            ClearChangeForm();
        ClearEnchantGuts();
        ClearEnchantWeapon();
        ClearEnchantUnionSkill();
        ResetStatus_BatStatus();
    }

    /// <summary>An invisible unit shows while an enemy is near or it can't act, and is seen but not found while it casts.</summary>
    public void UpdateInvisible(float delta_time)
    {
        var unit = _myBehavior;
        var always = Param.HaveInvisible();
        if (unit.isGutsInvincibility || isReqFlashing || !(always || unit.IsEnableInvisibleTime))
            return;
        var visible = unit._nearEnemyList.Count > 0 || !GroundManager.isInboundX(unit.Position) || !unit.IsAlive || unit.IsHeld;
        if (!always)
        {
            unit.UpdateInvibleTime(delta_time);
            visible |= !unit.IsInvisibleTime;
        }
        if (!visible && (unit._bSkillAction || unit._skillRequest))
        {
            unit.SetVisibleEffect(false, true, 0.0001f);
            return;
        }
        unit.SetVisibleEffect(visible, visible, 1);
        if (!always && !unit.IsInvisibleTime)
            unit.FinishInvibleTime();
    }

    static bool RunsOut(ref float time, float dt) => time > 0 && (time -= dt) <= 0;

    void Say(eStatusType word, bool resisted = false) => Gauge?.SetResultStatus(word, resisted);

    void SayIf(bool condition, eStatusType word)
    {
        if (condition)
            Say(word);
    }

    void UpdatePush(float dt)
    {
        if (_pushedTime <= 0)
            return;
        _myBehavior.MoveCore(new Vector3(dt * (_pushedTime / _pushedTimeMax) * _pushedPower * -_myBehavior.Forward, 0, 0));
        // Out of a wall the unit is pushed for as long as it takes.
        if (!_pushedIgnoreWall)
            _pushedTime -= dt;
        if (_pushedIgnoreWall ? !_wallContact || _myBehavior.Position.X > Arena.Length : _pushedTime <= 0)
            (_pushedPower, _pushedTime, _pushedIgnoreWall) = (0, 0, false);
    }

    void ShowStandingBuffs()
    {
        _firstInfo = true;
        var party = PlayerManager.Get();
        SayIf(Param.chainStoryAtk > 1 || Param.isAbilityAttackPowerUp_First() || _support_SupportAttack > 1
            || Support2._attackNormal > 1 || Support3._attackNormal > 1 || Support4._attackNormal > 1
            || Param.GetInvisible2Buf_attack() > 1 || party?.GetAbilityEnemyCount_attack(_myBehavior) > 1, eStatusType.AttackUp);
        SayIf(Param.isAbilityDefencePowerUp_First() || _support_SupportGuard > 0 || Support2._defense < 1 || Support3._defense < 1
            || Param.GetInvisible2Buf_defense() < 1 || party?.GetAbilityEnemyCount_def(_myBehavior) < 1, eStatusType.GuardUp);
        SayIf((_support_SupportRegist | _support_ShieldRegist | _reflect_SupportRegist) != 0, eStatusType.RegistUp);
        SayIf((_support_ShieldFlag | GetSupportFlag2to4()) != 0, eStatusType.WeaponUp);
        SayIf(Param.isDownPerformance, eStatusType.DownPerformance);
    }
}
