namespace Veylorn;

/// <summary>
/// One fighter on the field: a party member, a buddy, a hero or an enemy. It decides and acts in fixed steps;
/// its gauge, its abilities and all that is only seen go on with the frames.
/// </summary>
public sealed partial class CharaBehavior : Component, ICharaMotionEvent
{
    const float NoBulletNear = 999;

    static readonly AbilityKinds s_sympathySkillAbilityList =
        AbilityKinds.AbilityType2BitArray(ABILITY_TYPE.SAutoMotion, ABILITY_TYPE.SAutoMotionField, ABILITY_TYPE.SAutoMotionWave,
        ABILITY_TYPE.SAutoMotionChain, ABILITY_TYPE.SAutoMotionMana, ABILITY_TYPE.SAutoMotionSkill, ABILITY_TYPE.SAutoMotionManaGet);

    bhBase _base;
    int _nFixedUpdateCount;
    bool _wasFlashing;

    public bool isSelectableChara => !_isSubCharacter
        || _param.moveType is MOVE_TYPE.BUDDY_TRACKING_OPERATION or MOVE_TYPE.BUDDY_SUPPORT_OPERATION or MOVE_TYPE.BUDDY_CHARGE_OPERATION;
    public bool isMajin => BattleParam.IsTargetHome(2, this);
    public bool IsAvailableCopy => !_param.Aparam.Has(ACTION_FLAG.NOTCOPY);
    public bool isWarnLife => _param.hpRate <= Constants.LIFE_WARNING;

    /// <summary>Something keeps it from deciding and acting.</summary>
    public bool IsHeld => _charaStatus.isStop || _charaStatus.isSteelGuard || isMutating || isResurrecting;

    /// <summary>Of the skill that runs, else of its own.</summary>
    public SKILL_TYPE SkillType => _skillUtil?.SkillType ?? _param.atvSkillID;

    public static string GetSkillVoiceName(charaParameter chara, BattleBossPattern? owBossPattern) =>
        owBossPattern is { voiceId: > 0 } ? $"VOICE_{chara.cid:D5}_{owBossPattern.voiceId}" : chara.SkillVoice ?? "";

    /// <summary>The factory calls this once the unit has its side, its place, its parameters and its body.</summary>
    public void Initialize()
    {
        _returnTarget = _isMoveReq ? _moveTarget : _startPos;
        if (_dispBody is { } shown)
        {
            (_fDefaultBodyY, _bodyLocalScale, _bodyLocalPosition) = (shown.body.Position.Y, shown.body.LocalScale, shown.body.LocalPosition);
            _bodySphereColliderRadius = shown.sphereCollider?.Radius ?? 0;
        }
        _bBoss = !IsPlayer && _param.hpflag != 0;
        _param.charaStat = _charaStatus = new(this);
        _charaStatus.Start();
        _base = new(this);
        AIClassSetup(_type);
        InitializeGauge();
        if (IsPlayer)
            _marker = Add<CharaMarker>();
        else
            MarkMopUpTarget();
    }

    public void checkHaveSympathyAbility() => haveSympathyAbility = _param.haveAbilityFlags(s_sympathySkillAbilityList);

    /// <summary>The step of a unit that waits in reserve.</summary>
    public void UpdateSub()
    {
        if (!IsBattleHalted && !_param.isHero)
            _param.UpdateParamSub();
    }

    public void OnAdd() { }

    /// <summary>It leaves the field; an enemy drops what it carries.</summary>
    public void OnDelete()
    {
        if (_enemyInfo is { } info && BattleManager.Get() is { } battle)
        {
            var place = (BodyTransform ?? Object).Position + System.Numerics.Vector3.UnitY;
            if (_mopUpKind is { } kind && _param.hp < 1 && _state != eCharaState.Disappear)
                battle.ProduceTargetTreasure(place, kind, info.enemyIdx);
            if (info.treasure != default)
                battle.ProduceTreasureBox(place, info.treasure, info.enemyIdx, _param.isRaidBoss, info.is_random_drop_box);
            info.treasure = default;
        }
        _statusGage?.enableOtherIcon(false);
    }

    static bool IsBattleHalted => BattleManager.Get()?.isGamePaused == true || Arena.IsDrama;

    protected override void OnStep()
    {
        if (_charaStatus is null || Arena.IsDrama)
            return;
        if (!IsHeld || !Arena.IsFighting)
            Act();

        const float dt = Time.Step;
        updateBulletSpiralLasering();
        UpdateSkillFinishMotion();
        _fGutsInvincibilityTime = Math.Max(0, _fGutsInvincibilityTime - dt);
        _charaStatus.UpdateParameter();
        if (!IsCountering && _CounterRigorTime > 0)
            _CounterRigorTime -= dt;
        if (_exBehavior is null)
            _base.AdjustPosition();
        _fReflectionBulletTime = Math.Max(0, _fReflectionBulletTime - dt);
        _charaStatus.updateReflectionGuard(dt);
        (_damagedTarget, _bNearBullet, _fNearBulletLen) = (null, false, NoBulletNear);
        _nFixedUpdateCount++;
        update_position_adjust();
    }

    protected override void OnFrame()
    {
        if (_charaStatus is null)
            return;
        UpdateGauge();
        if (IsBattleHalted)
            return;
        var dt = Time.Delta;
        _charaStatus.UpdateParameterFrame();
        _param.UpdateParam();
        updateMutate(dt);
        updateHeroic(dt);
        updateJump(dt);
        updateFaceFront(dt);
        updateFallback(dt);
        updateResurrect();
        updateAppearAnim(dt);
        UpdateDropSweat();
        UpdateFlashing();
        upadteCharaAttackedList(dt);
    }

    protected override void OnLate() => update_ShadowImage();

    // Its parameters and statuses stay: bullets and supports may outlive the unit and still ask for them.
    protected override void OnDestroy()
    {
        if (_statusGage)
            InterfaceManager.Get()?.ReturnStatusGage(_statusGage);
        _statusGage = null;
        foreach (var behaviour in _behaviorArray)
            behaviour.ClearBaseBehavior();
        _attackTarget = _enemyTarget = _enemyTargetSub = _CounterTarget = _nearAttackChara = _AbilityHuntTarget = _PreAbilityHuntTarget = null;
        _nearEnemyList.Clear();
        _attackerList.Clear();
    }

    void UpdateFlashing()
    {
        var flashes = (isGutsInvincibility || _charaStatus.isReqFlashing) && Arena.IsFighting;
        if (flashes || _wasFlashing)
            SetVisibleForce(!flashes || !_isVisible);
        _wasFlashing = flashes;
    }
}
