/*
 * Feeds the unit's state to its gauge and owns the effects that hang on its body. InitializeGauge
 * creates the gauge and ties it to the unit; UpdateGauge then pushes place, HP, ability gauges,
 * gem and status icons into it, and does nothing if there is no gauge. MarkMopUpTarget decides
 * whether the unit is an event target and stores the answer in _mopUpKind, on which the
 * announcement and the sweat effect depend. The lasting effects are kept in fields so that they
 * can be hidden or released later.
 */
using System.Numerics;

namespace Veylorn;

// What the unit shows around itself: its gauge, its marks and the effects that go with it.
public sealed partial class CharaBehavior
{
    const float BossGauge = 1.5f, WideFieldGauge = 0.7f, BlinkingSeconds = 3;

    /// <summary>Set for an enemy that gives event points.</summary>
    TargetInfo.TargetType? _mopUpKind;
    /// <summary>
    /// Kept from creation on, since these effects don't end by themselves.
    /// </summary>
    SceneObject? _targetMaker, _escapeEffect;

    public bool IsMopUpTarget => _mopUpKind is not null;

    public void Say(eStatusType word) => _statusGage?.SetResultStatus(word);
    public void dispExclamation() => _statusGage?.SetResultText("!?", Color.White, 1.5f, eMoveType.Jump);
    public void SetMarkerBlink(bool flag) => _marker?.SetBlink(flag);
    public void SetCharaBlink(bool flag) => charaMat?.SetBlink(flag);

    /// <summary>A passing effect that moves with the unit, as large as its body unless a scale is given.</summary>
    public SceneObject? AttachEffect(string name, Vector3? scale = null, bool important = false)
    {
        // Made at the unit's place in the world and then parented with that place kept, unlike a
        // lasting effect, which gets an offset local to the unit.
        var effect = Arena.Effect(name, Position, scale ?? BodyScale, important);
        effect?.SetParent(Object, keepPlace: true);
        return effect;
    }

    /// <summary>An effect that stays until it is destroyed.</summary>
    public SceneObject? AttachLastingEffect(string name, Vector3 offset, Vector3? scale = null)
    {
        // Null without an effect manager or when it has no such effect, so callers must allow for
        // that.
        if (BattleEffectManager.Get()?.CreateEffectObject(name) is not { } effect)
            return null;
        effect.SetParent(Object);
        effect.LocalPosition = offset;
        // Multiplies the scale that the effect came with instead of replacing it.
        effect.LocalScale *= scale ?? Vector3.One;
        return effect;
    }

    public void SetTargetMarker(bool isRare) => _targetMaker = AttachLastingEffect(isRare ? "Prefab/BE_Mark_Gold_a" : "Prefab/BE_Mark_Silver_a", Vector3.Zero);

    public void DismissTargetMarker()
    {
        BattleEffectManager.Release(_targetMaker);
        _targetMaker = null;
        ScopeObject?.Active = false;
    }

    /// <summary>An enemy with event points sweats while it runs.</summary>
    internal void UpdateDropSweat()
    {
        var runs = IsMopUpTarget && _param.hp > 0 && _state == eCharaState.Walk;
        if (runs)
            _escapeEffect ??= AttachLastingEffect("Prefab/BE_Drop_Sweat_a", GroundManager._vOffsetEffect);
        _escapeEffect?.Active = runs;
    }

    void MarkMopUpTarget()
    {
        // Leaves the unit unmarked unless the event has a point entry and the unit's cid is one of
        // the two named there.
        if (DataManager.battle.mopupTarget is not { } target || DataManager.gameinfo.cover?.point_list?.GetCoverPoint(target.target_point_id) is not { } point
            || (_param.cid != point.target_enemy_id && _param.cid != point.rare_target_enemy_id))
            return;
        // One of the two ids has matched by now, so not being the normal one means rare. If both
        // ids were equal, normal would win.
        var isRare = _param.cid != point.target_enemy_id;
        _mopUpKind = isRare ? TargetInfo.TargetType.Rare : TargetInfo.TargetType.Normal;
        _statusGage?.InitTargetInfo(isRare);
        SetTargetMarker(isRare);
    }

    /// <summary>It stands for a moment, so that the player can see what has come.</summary>
    void AnnounceMopUpTarget()
    {
        // The wait lasts as long as the clip that was started last, so without a clip there is
        // nothing to time it by.
        if (!IsMopUpTarget || _animState is null)
            return;
        (_isWaitReq, _WaitReqTime) = (true, _animState.Length);
        Sfx.Play(_mopUpKind == TargetInfo.TargetType.Rare ? "SE_ENEMY_RUN_02" : "SE_ENEMY_RUN_01");
        _statusGage?._animTargetArrow?.Object.Active = true;
        _statusGage?.StartTargetEffect();
    }

    /// <summary>
    /// Multiplies in 64 bits so that large HP can't overflow: 150 of 200 gives 75. Negative HP
    /// counts as 0, and a maximum of 0 gives 0 without dividing.
    /// </summary>
    int HpPercent => _param.hpMax > 0 ? SaturationUtils.CastToInt(100L * Math.Max(0, _param.hp) / _param.hpMax) : 0;
    Vector3 GaugePlace => (BodyTransform ?? Object).Position;

    /// <summary>Over the head of a body of that size.</summary>
    Vector3 GaugeOffset(float size = 1)
    {
        const float bodyHeights = 2.8f, highest = 4;
        var rate = GroundManager.StatesGageOffsetRate;
        // At rate 1 and size 1, a bounds radius of 1 lifts the gauge by 2.8, while a radius of 2
        // would give 5.6 and is held at 4. The unit's own gaugeoffset is added outside that limit.
        return new(0, _param.gaugeoffset * rate + Math.Min(rate * size * (charaMat?.GetOrgBoundsRadius() ?? 0) * bodyHeights, highest), 0);
    }

    void InitializeGauge()
    {
        _statusGage = InterfaceManager.CreateStatusGage();
        if (_statusGage is not { } gauge)
            return;
        gauge._parent = this;
        gauge.Initialize(Math.Min(HpPercent, 100), _type, _param.isHelper, _param.isFriend, _param.isSPHelper, _param.isMaster, _param.isDisciple, GaugePlace, GaugeOffset(),
            (_bBoss ? BossGauge : 1) * (Arena.IsWide ? WideFieldGauge : 1), _param.isOwnHelper,
            _param.haveAbility(ABILITY_TYPE.AddSuperSkill) || _param.HasAwakeningAbility() || _param.haveAbility(ABILITY_TYPE.HyperModeGauge));
    }

    void UpdateGauge()
    {
        if (_statusGage is not { } gauge)
            return;
        var status = _charaStatus;
        // While the size is changed the offset follows the live scale. Once the scale animation
        // ends it is set back for size 1; at other times it stays as it is.
        if (status.isMinimum || status.isMaximum || status.isStatusScale)
            gauge._offset3DPosition = GaugeOffset(Object.LocalScale.Y);
        else if (status.isStatusScaleAnimEnd)
            gauge._offset3DPosition = GaugeOffset();
        gauge.UpdatePosition(GaugePlace, _index, !isParachuting);
        gauge.SetHPGage(HpPercent);
        ShowAbilityGauges(gauge);
        if (IsPlayer)
            ShowJem(gauge);
        gauge.SetSilent2D(status.isSilent);
        gauge.enableOtherIcon(_param.isHitNormalPowerup());
        gauge.setOtherIconBlink(_param.isHitNormalPowerup() && _param.getHitNormalLongestTime() < BlinkingSeconds);
        subUpdate_2d(gauge, status);
    }

    static void subUpdate_2d(StatusGage gauge, CharaStatus status)
    {
        // The icon blinks only when healing resistance is all that is left and has under 3 seconds
        // to go. With 2 seconds left it blinks, but a support or shield resistance beside it keeps
        // it steady.
        var (lasting, afterCure) = ((status._support_SupportRegist | status._support_ShieldRegist | status.GetReflectionRegist()) != 0, status.GetHealRegist() != 0);
        gauge.SetAntiStatus(lasting || afterCure, !lasting && afterCure && status.GetHealRegistTimeMax() < BlinkingSeconds);
        gauge.SetShieldStatus(status.GetShieldMaxNum() > 0, status.GetShieldMaxNum(), false);
        gauge.SetReflectionStatus(status.isEnableReflection(), status.getReflectionNum(), false);
        gauge.SetEnchantGuts(status.IsEnchantedGuts());
        gauge.SetDeathCount(status.isDeathCount, status._deathCountTime);
    }

    void ShowAbilityGauges(StatusGage gauge)
    {
        if (_param.haveAbility(ABILITY_TYPE.AddSuperSkill))
        {
            gauge.SetSSkillGauge(_param.sskillGauge / (float)Constants.SUPER_SKILL_GAUGE_MAX);
            // The second gauge shows what lies above the normal maximum, as a share of the extra
            // room: an excess of 50 with room for 200 gives 0.25. The check on the room prevents a
            // division by zero.
            if (_param.isSSkillGaugeFull && _param.haveAbility(ABILITY_TYPE.AddSuperSkill2) && _param._overSSkillGageMax > 0)
                gauge.SetOverSSkillGauge((_param.sskillGauge - Constants.SUPER_SKILL_GAUGE_MAX) / (float)_param._overSSkillGageMax);
        }
        if (_param.HasAwakeningAbility())
            gauge.SetAwakenGauge(_param.awakenGauge / (float)Constants.AWAKEN_GAUGE_MAX);
        if (_param.haveAbility(ABILITY_TYPE.HyperModeGauge))
            gauge.SetHyperModeGauge(_param.hyperGauge / (float)Constants.HYPER_GAUGE_MAX, _param.isHyperGaugeFull);
    }

    bool IsFreeForSkill => !_charaStatus.isSteelGuard && _state != eCharaState.Skill && !_bSkillAction;

    /// <summary>The gem is lit while the unit's skill can be used.</summary>
    void ShowJem(StatusGage gauge)
    {
        // Lacking mana, or having no mana object at all, keeps the gem dark. So does a changed
        // form while the denju skill is selected.
        var isLit = IsAlive && !_charaStatus.isSilent && IsFreeForSkill && !(_charaStatus.isChangedForm && _param.isSelectDenjuSkill)
            && Arena.Mana?.IsExistEnoughMana(this) == true;
        gauge.SetSPJem(Constants.GetJobMana(_param.jobType), isLit, PlayerManager.Get()?.GetSkillChainTime(this) ?? 0);
        // The party's member sets its buddy's icon, because that depends on both: the member's gem
        // must be lit and the buddy free.
        if (!_isSubCharacter && buddyChara is { } buddy)
            buddy._statusGage?.SetBuddyIconSkill(isLit && !_param.isSelectDenjuSkill && buddy.IsFreeForSkill);
    }
}
