/*
 * Follows one selected unit from BringPanelIn until DismissPanel, which OnFrame calls itself once
 * the unit is dead, inactive or switching. Each frame UpdateCharaInfo reads the skill the unit
 * would use into a SelectInfo, compares it with the one kept in _currentChara and redraws name,
 * cost and button face only on a difference. CheckSpSkillActiveState then decides which buttons
 * accept a press and which orbs light up in the gauge. The cost and pattern that others ask for
 * come from that same snapshot.
 */
namespace Veylorn;

/// <summary>Shows the selected unit and the skill it would use, and decides whether the skill button may be pressed.</summary>
public sealed partial class PanelCharaInfo : Component
{
    /// <summary>What is shown. A cost of 0 is paid by something other than orbs.</summary>
    readonly record struct SelectInfo(string _skillName, int _patternID, int _requiredManaNum, int _manaCutNum, Look _look);

    /// <summary>How a kind of skill dresses the button and the name.</summary>
    sealed record Look(string Face, string Light, Color Name, bool HasPlate = true);

    const float OutX = 1100, SlideSeconds = 0.3f;

    static readonly Color CutColor = new(1, 0.64705884f, 0);
    static readonly Look PlainLook = new("btl_gui_hissatu_jem_01", "BattleHissatu_Light", Color.White, false);
    static readonly Look SuperLook = new("btl_gui_hissatu_jem_02", "BattleHissatuSpecial_Light", new(1, 0.75f, 0.35f));
    static readonly Look TaughtLook = new("btl_gui_hissatu_jem_03", "BattleHissatuInitiation_Light", new(0.6f, 1, 0.7f));
    static readonly Look UnionLook = new("btl_gui_hissatu_jem_04", "BattleHissatuUnion_Light", new(0.6f, 0.9f, 1));
    static readonly Look OrderLook = UnionLook with { Face = "btl_gui_order_jem_01" }, HeroicLook = PlainLook with { Name = Hud.Yellow };
    static readonly Look SympathyLook = new("btl_gui_hissatu_jem_05", "BattleHissatuSympathy_Light", Color.White, false);
    static readonly Look KSympathyLook = SympathyLook with { Face = "btl_gui_hissatu_jem_06" };
    static readonly Look SSympathyLook = new("btl_gui_hissatu_jem_07", SympathyLook.Light, new(1, 0.7f, 0.95f));

    [Ui] SceneObject _charaInfoNode, _SilentSprite, _unionSkillTimerRoot, _unionSkillTimerTargetObject, _unionSkillTimerNonTargetObject;
    [Ui] public Sprite _manaIcon;
    [Ui] Sprite _skillBtnSprite, _namePlate, _DenjuChangeSprite, _UnionSkillChangeSprite;
    [Ui] Label _manaNumLabel, _skillName, _unionSkillTimerLabel;
    [Ui] Button _nullSkillButton, _nullDenjuButton, _nullUnionSkillButton;
    [Ui] ClipPlayer _skillBtnEffectAnim;

    CharaBehavior? _behavior;
    SelectInfo _currentChara;
    bool _isPanelIn;

    static InterfaceManager Hub => InterfaceManager.Get()!;

    public string SkillName => _skillName.Text;

    public bool IsPanelIn() => _isPanelIn;
    public CharaBehavior? GetCurrentChara() => _behavior ? _behavior : null;
    /// <summary>
    /// -1 stands for no unit, no parameters or an empty skill list; GetSpSkillMana turns it into
    /// MAX.
    /// </summary>
    public int GetCurrentSpSkillID() => _behavior?._param._CharaParameter?.skillid is [var first, ..] ? first : -1;
    public ELEMENT_TYPE GetSpSkillMana() => GetCurrentSpSkillID() == -1 ? ELEMENT_TYPE.MAX : Constants.GetJobMana(_behavior!._param.jobType);
    public int GetSpSkillManaNum() => _currentChara._requiredManaNum;
    public int GetPatternId() => _behavior ? _currentChara._patternID : -1;

    protected override void OnCreate() => _charaInfoNode.LocalX = OutX;

    public void BringPanelIn(CharaBehavior? unit)
    {
        if (!unit || PlayerManager.Get()?.IsSwitch(unit) == true)
            return;
        (_isPanelIn, _charaInfoNode.LocalX) = (true, 0);
        ShowFace(unit);
        SetCharaInfo(unit);
    }

    /// <summary>
    /// Only marks the panel as out and forgets the unit; the slide itself is done by OnFrame, frame
    /// by frame.
    /// </summary>
    public void DismissPanel()
    {
        (_isPanelIn, _behavior, _currentChara) = (false, null, default);
        _nullSkillButton.IsEnabled = _skillBtnEffectAnim.Object.Active = false;
        Hub._panelManaGage.ClearActiveEffect();
    }

    /// <summary>
    /// The emptied snapshot has no look, while Read gives one in every case, so UpdateCharaInfo
    /// finds a difference and draws everything again, even for the same unit.
    /// </summary>
    public void SetCharaInfo(CharaBehavior unit)
    {
        (_behavior, _currentChara) = (unit, default);
        UpdateCharaInfo(unit);
    }

    public void UpdateCharaInfo(CharaBehavior unit)
    {
        if (!unit || unit != _behavior)
            return;
        var (param, info) = (unit._param, Read(unit));
        var hasChanged = info != _currentChara;
        // Stored before the calls below, because Show and CheckSpSkillActiveState take the cost
        // from it.
        _currentChara = info;
        if (hasChanged)
            Show(unit);
        (_nullDenjuButton.Object.Active, _nullUnionSkillButton.Object.Active) = (param.hasDenjuSkill, param.hasUnionSkill);
        SetDenjuButtonOnOff(param.isSelectDenjuSkill);
        SetUnionSkillButtonOnOff(param.isSelectUnionSkill);
        CheckSpSkillActiveState(unit, forced: hasChanged);
        // Has to follow the check above, which sets the button that the light copies.
        _skillBtnEffectAnim.Object.Active = _nullSkillButton.IsEnabled;
        // Asked for only while it isn't running, as this comes by every frame. A clip that isn't
        // found gives null, fails the pattern and is not played.
        if (_nullSkillButton.IsEnabled && _skillBtnEffectAnim[info._look.Light] is { IsPlaying: false })
            _skillBtnEffectAnim.Play(info._look.Light);
    }

    static SelectInfo Read(CharaBehavior unit)
    {
        var (param, skill) = (unit._param, BtlCharaUtil.GetExecSkillInfo(unit));
        // The first match wins: a union skill that is also a taught one is dressed as a union
        // skill.
        var look = skill switch
        {
            { isUnionSkill: true } => UnionLook,
            { isUnionOrder: true } => OrderLook,
            { isDenju: true } => TaughtLook,
            { isSSkill: true } => SuperLook,
            { isKSympathy: true } => KSympathyLook,
            { isSSympathy: true } => SSympathyLook,
            { isSympathy: true } => SympathyLook,
            _ => skill.isHeroic ? HeroicLook : PlainLook,
        };
        // A taught skill is not paid from the extra resource. Others are when the resource is
        // there, or when ExecExtraResourse is 0, the ability is held and the gauge has no job orbs
        // left.
        var hasResource = !skill.isDenju && (unit._charaStatus.IsExtraResource()
            || param.ExecExtraResourse == 0 && param.haveAbility(ABILITY_TYPE.ExtraResourse) && Hub._panelManaGage.GetCurrentJobManaNum() == 0);
        // A skill listed at 0 still costs 1, unless the unit has a free skill at hand. Paid by the
        // resource or in the heroic state it is 0, whatever the list says.
        var cost = hasResource || unit._heroWork._bHero ? 0 : unit.HasFreeSkill() ? skill.mana : Math.Max(1, skill.mana);
        return new(skill.name, skill.patternID, cost, param.GetAbilityManaCostCut(skill.isDenju), look);
    }

    void Show(CharaBehavior unit)
    {
        var (cost, cut, look) = (_currentChara._requiredManaNum, _currentChara._manaCutNum, _currentChara._look);
        (_skillName.Text, _skillName.Color, _namePlate.Enabled, _namePlate.Color) = (_currentChara._skillName, look.Name, look.HasPlate, look.Name.WithAlpha(0.3f));
        // Measured after the new text is in. A name 300 wide on a plate of 210 is squeezed to
        // 200/300; short names are not stretched, and an empty one divides by 1 instead of 0.
        _skillName.Object.SetScaleX(Math.Min(1, (_namePlate.Width - 10) / Math.Max(1, _skillName.PrintedSize.X)));
        // A heroic time of 12.7 reads as the digits 1 and 2 with a wide space between. Otherwise
        // the cut lowers only the number shown, and not below 1: cost 3 with cut 1 shows 2, cost 1
        // with cut 1 shows 1. GetSpSkillManaNum goes on giving the uncut cost.
        _skillBtnSprite.SpriteName = _nullSkillButton.NormalSprite = look.Face;
        (_manaIcon.SpriteName, _manaNumLabel.Text, _manaNumLabel.Color) = unit._heroWork._bHero && unit._param.HeroicSkill() is { } heroic
            ? ("btl_gui_timer03", string.Join('　', $"{(int)heroic.used_skilltime}".ToCharArray()), Color.White)
            : (ManaIcon.SpriteOf(GetSpSkillMana()), $"×　{(cost == 0 ? 0 : Math.Max(1, cost - cut))}", cost == 0 || cut >= 1 ? CutColor : Color.White);
    }

    public void SetDenjuButtonOnOff(bool on) => _DenjuChangeSprite.SpriteName = on ? "btl_gui_hissatu_change_02" : "btl_gui_hissatu_change_01";
    public void SetUnionSkillButtonOnOff(bool on) => _UnionSkillChangeSprite.SpriteName = on ? "btl_gui_order_change_02" : "btl_gui_order_change_01";

    /// <summary>Lets the orbs pulse that the unit's abilities count on.</summary>
    public void checkManaAbility(PanelManaGage gauge)
    {
        // Cleared before the test, so the orbs of the last unit stop pulsing when none is
        // selected.
        gauge.ClearAnimEffect();
        if (!_behavior)
            return;
        foreach (var ability in _behavior._param.GetAbilityList(ABILITY_TYPE.HoldMana))
            gauge.setAnimEffect(ability);
        foreach (var ability in _behavior._param.GetAbilityList(ABILITY_TYPE.HoldManaAll))
            gauge.setAnimEffect(ability);
    }

    /// <param name="forced">The skill or its cost has changed: other orbs may have to go.</param>
    void CheckSpSkillActiveState(CharaBehavior unit, bool forced)
    {
        if (!forced && !Hub.IsEnableInputSPButton())
            return;
        var (gauge, param) = (Hub._panelManaGage, unit._param);
        checkManaAbility(gauge);
        var mayToggle = Hub.IsEnableInputISButton() && !unit.HasUnionEnchant();
        if (param.hasDenjuSkill)
            _nullDenjuButton.IsEnabled = mayToggle && !unit.IsTransformed();
        // One party member's used union skill locks this button for them all.
        if (param.hasUnionSkill)
            _nullUnionSkillButton.IsEnabled = mayToggle && !Arena.Units(eCharaType.PLAYER).Exists(static member => member._param.isUsedUnionSkill);
        var mayFire = Hub.IsEnableInputSPButton() && unit.IsAlive && !unit._isEnableAppearAnim && InterfaceManager.IsSkillEnable(unit)
            && !(unit.IsTransformed() && param.isSelectDenjuSkill) && gauge.IsExistEnoughMana(unit, GetSpSkillMana(), GetSpSkillManaNum());
        // A forced call goes on even when the button stays as it is, because the orbs to light
        // depend on element and cost.
        if (!forced && mayFire == _nullSkillButton.IsEnabled)
            return;
        _nullSkillButton.IsEnabled = mayFire;
        if (mayFire)
            gauge.SetActiveEffect(unit, GetSpSkillMana(), GetSpSkillManaNum());
        else
            gauge.ClearActiveEffect();
    }

    protected override void OnFrame()
    {
        if (!_isPanelIn)
        {
            // Leaves at OutX per 0.3 s: a frame of 0.03 s moves it by 110. Coming in has no slide,
            // as BringPanelIn sets 0 at once.
            _charaInfoNode.LocalX = Math.Min(OutX, _charaInfoNode.LocalX + OutX * Time.Delta / SlideSeconds);
            return;
        }
        if (GetCurrentChara() is not { IsAlive: true, _isActive: true } unit || PlayerManager.Get()?.IsSwitch(unit) == true)
        {
            DismissPanel();
            return;
        }
        UpdateCharaInfo(unit);
        _SilentSprite.Active = unit._charaStatus._silentTime > 0;
        ShowUnionTimer(unit);
        AdvanceFlip();
    }

    void ShowUnionTimer(CharaBehavior selected)
    {
        // The timer belongs to the first party member with time left, whoever is selected.
        var timed = Arena.Units(eCharaType.PLAYER).Find(static member => member.HasUnionEnchant() && member._charaStatus.GetEnchantUnionSkillParam()._effectiveTime > 0);
        _unionSkillTimerRoot.Active = timed;
        if (!timed)
            return;
        var left = timed._charaStatus.GetEnchantUnionSkillParam()._effectiveTime;
        // 7.25 s reads 07.25. Only the whole seconds stop at 99, so 120.5 reads 99.50.
        _unionSkillTimerLabel.Text = $"{Math.Min(99, (int)left):D2}.{(int)(left % 1 * 100):D2}";
        (_unionSkillTimerTargetObject.Active, _unionSkillTimerNonTargetObject.Active) = (selected.HasUnionEnchant(), !selected.HasUnionEnchant());
    }
}
