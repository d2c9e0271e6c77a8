/*
 * Shows one weapon of a card with its strengths, its ability or runes, and its lock. Initialize
 * stores the parent, card and mode and then loads a slot; SetWeaponEvoData instead shows the
 * weapon that an evolution card leads to. Both paths end in Show, which fills the strength rows
 * and hands over to ShowSpecialty. Taps on slots, the lock and the ability are passed on to the
 * parent panel, which also answers whether a slot is locked. A rune tap opens a popup owned by
 * this panel.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The panel with one of a card's weapons, where the player chooses and locks a slot.</summary>
public sealed partial class WeaponInfo : CharaInfoPopup
{
    public enum DispType { EnableChange, DisableChange, ParamOnly, Max }
    /// <summary>Open beside a weapon's card, or folded over the weapon row.</summary>
    public enum PositionType { Top, Btm, Max }

    const string SelectedButton = "Com_Button02_Normal07", NormalButton = "Com_Button02_Normal06";
    const float GaugeWidth = 280;

    /// <summary>Over the weapon row it ends below the chin on the card's picture.</summary>
    static readonly (int Height, float ParamY) Changeable = (300, 8), ReadOnly = (310, -15);

    /// <summary>Below its runes a weapon has a line for its skin; an ability stands in the middle of both lines.</summary>
    static readonly (float Heading, float Lock) OfRunes = (-203, -210), OfAbility = (-226, -185);
    static readonly Vector3 TopPosition = new(477, 182, 0);

    [Ui] Sprite _baseSprite, _lockIcon;
    [Ui] SceneObject _nullParam, _nullBtns, _nullLockBtn, _nullNoAbility, _btnAbility, _abilityRoot, _nullSkin;
    [Ui] Button[] _btnSelWeapon;
    [Ui] Label _lockTxt, _abilityName, _paramName, _skinLabel;
    [Ui] RuneLoader _runeLoader;
    [Ui] RuneDataInfo _runeDataInfo;
    [Ui] WeaponStrength[] _weaponStrengths;

    CharaInfoStatus _parentPanel;
    CardResourceManager _resourceManager;
    CardInfo? _cardInfo;
    DispType _dispType;
    /// <summary>
    /// Kept from the last ShowSpecialty, so that a tapped icon's index can be turned back into its
    /// rune.
    /// </summary>
    RuneData?[] _runes = [];
    /// <summary>
    /// An ID of -1 stands for no weapon, and a rune index of -1 for no rune tapped since the slot
    /// was loaded.
    /// </summary>
    int _curWeaponIdx, _curWeaponId = -1, _curRuneIdx = -1;

    /// <summary>
    /// The fields must be set first, since SetWeaponData reads the card, the mode and the parent.
    /// </summary>
    public void Initialize(CharaInfoStatus parent, CardInfo? card, DispType dispType, int slot, CardResourceManager resourceManager)
    {
        (_parentPanel, _cardInfo, _dispType, _resourceManager) = (parent, card, dispType, resourceManager);
        _nullBtns.Active = _nullLockBtn.Active = dispType != DispType.ParamOnly;
        (_baseSprite.Height, _nullParam.LocalY) = _nullBtns.Active ? Changeable : ReadOnly;
        // The panel is raised by its own height, so this must follow the choice of height above.
        _baseSprite.Object.LocalY = _baseSprite.Height;
        _nullSkin.Active = false;
        SetPosition(PositionType.Btm);
        SetWeaponData(slot);
    }

    /// <summary>
    /// At the top the window stands open at once; at the bottom its open state is left to BringIn,
    /// Toggle and CloseWindow.
    /// </summary>
    public void SetPosition(PositionType type)
    {
        Object.LocalPosition = type == PositionType.Top ? TopPosition : Vector3.Zero;
        if (type == PositionType.Top)
            StandOpen();
    }

    /// <summary>Shows what the weapon of that card can reach; false when there is none.</summary>
    public bool SetWeaponEvoData(int cid)
    {
        // The card ID leads to an evolution row, and that row's evol_dst to the weapon; a miss at
        // either step gives null.
        var weapon = DataManager.weapon.getEvolve(cid) is { } evolve ? DataManager.weapon.get(evolve.evol_dst) : null;
        Show(weapon, null, WeaponStrength.ParamType.MAX);
        return weapon is not null;
    }

    /// <summary>
    /// The rune popup is closed even when this window is shut already, because the early return
    /// sits in the base method. HideWindow comes through here too.
    /// </summary>
    public override void CloseWindow()
    {
        CloseRuneInfo();
        base.CloseWindow();
    }

    public void CloseRuneInfo() => _runeDataInfo.CloseWindow();

    void SetWeaponData(int slot)
    {
        (_curWeaponIdx, _curRuneIdx) = (slot, -1);
        var data = _cardInfo?.WeaponReserve(slot);
        // Without reserve data only slot 0 can use the card's own weaponid; the other slots get 0.
        var id = data?.weaponid ?? (slot == 0 ? _cardInfo?.weaponid : 0);
        // An ID of null or 0 fails the test, and the character's cached weapon takes its place.
        var weapon = id >= 1 ? DataManager.weapon.get(id.Value) : _cardInfo?.cacheCharaParameter?.CacheWeaponParamerter;
        Show(weapon, data, WeaponStrength.ParamType.NORMAL);

        _nullSkin.Active = weapon?.IsRuneWeapon() == true;
        // Without data, or for a skin that the table lacks, the label reads "無".
        _skinLabel.Text = DataManager.weapon.get(data?.skin_id ?? -1)?.name ?? "無";
        foreach (var (i, button) in _btnSelWeapon.Index())
        {
            button.Get<Sprite>()!.SpriteName = i == slot ? SelectedButton : NormalButton;
            // The chosen slot's button is disabled too, so where change is allowed its disabled
            // colour is white, to keep it from looking greyed out.
            button.DisabledColor = _dispType == DispType.EnableChange ? Color.White : CharaDetailBase.Grey;
            button.IsEnabled = _dispType == DispType.EnableChange && i != slot;
        }
        SetLockIcon(_parentPanel.IsWeaponLocked(slot));
    }

    void Show(weaponParameter? weapon, WeaponData? data, WeaponStrength.ParamType type)
    {
        // Stored before the null check, so SelectWeaponAbility passes on -1 when there is no
        // weapon, though the rows keep their earlier content.
        _curWeaponId = weapon?.id ?? -1;
        if (weapon is null)
            return;
        var band = daWeapon.GetGaugeColor(weapon.GetParameterMax());
        // Without data the current figures are 0, which also hides the bars for the current
        // strength.
        int[] values = data is null ? [0, 0, 0] : [data.weaponAttack, data.weaponCritical, data.weaponGuard];
        // Rows are paired by position, so _weaponStrengths must be ordered attack, critical,
        // guard, as StrengthsOf and the values are.
        foreach (var (row, (category, max), value) in _weaponStrengths.Zip(WeaponStatus.StrengthsOf(weapon), values))
        {
            // The type comes first because SetValueMax picks its label by it.
            row.Type = type;
            row.SetCategory(category, ParamDisp.Info);
            row.SetCategoryDetail(_paraDetailList.ElementAtOrDefault(category) ?? "");
            row.SetValueMax(max, isSlash: type == WeaponStrength.ParamType.NORMAL);
            row.SetValueCurrent(value);
            // The band's value is the strength that fills 280 units. With a band of 700 one point
            // is 0.4 wide, so a maximum of 500 gets a groove of 200.
            row.SetGauge(value, max, GaugeWidth / band.value);
            row.SetGaugeCurrentColor(band.colorTop, band.colorBottom);
        }
        ShowSpecialty(weapon, data?.rune_list);
    }

    void ShowSpecialty(weaponParameter weapon, int[]? runeIds)
    {
        var specialty = weapon.GetSpecialtyType();
        _paramName.Text = WeaponSpecialty.HeadingOf(specialty);
        (_paramName.Object.LocalY, _nullLockBtn.LocalY) = weapon.IsRuneWeapon() ? OfRunes : OfAbility;
        // The ability moves with its heading, which OfRunes or OfAbility has just placed.
        _abilityRoot.LocalY = _paramName.Object.LocalY;
        (_runeLoader.Object.Active, _abilityRoot.Active) = (weapon.IsRuneWeapon(), !weapon.IsRuneWeapon());
        _runeLoader.SetupRunes(_runes = WeaponStatus.RunesOf(weapon, runeIds), _resourceManager, daRune.IconSize.Size_S);
        // Only a real ability gets the button. The skill ID goes into its object name with four
        // digits, so skill 12 gives "3_Ability_0012_T".
        _btnAbility.Active = specialty == weaponParameter.SpecialtyType.Ability;
        _nullNoAbility.Active = !_btnAbility.Active;
        (_btnAbility.Name, _abilityName.Text) = ($"3_Ability_{weapon.skill:D4}_T", DataManager.skill.get(weapon.skill)?.name.Replace(@"\n", "") ?? "");
    }

    void SetLockIcon(bool isLocked) => (_lockIcon.SpriteName, _lockTxt.Color) = isLocked ? (_lockIconName, PanelCommonEdge.LockLabelColor) : (_unlockIconName, Color.White);

    void OnSelectWeapon(SceneObject button)
    {
        Sfx.Play("SE_TOUCH");
        CloseRuneInfo();
        // The button's place among its siblings is the slot, so the buttons must stand in slot
        // order. This call also updates _curWeaponIdx, which the parent is given next.
        SetWeaponData(button.SiblingIndex);
        _parentPanel.SetWeaponData(_curWeaponIdx);
    }

    void OnTapRune(SceneObject icon)
    {
        // Empty slots and indices past the weapon's runes are ignored without a sound.
        if (_runes.ElementAtOrDefault(icon.SiblingIndex) is not { } rune)
            return;
        Sfx.Play("SE_TOUCH");
        _runeDataInfo.SetRuneData(rune.Id, _resourceManager);
        // A second tap on the same rune closes the popup, or opens it again if it was closed
        // meanwhile; another rune only swaps the content and keeps it open. Loading a slot resets
        // the index, so the first tap there opens it.
        if (icon.SiblingIndex == _curRuneIdx)
            _runeDataInfo.Toggle();
        else
            _runeDataInfo.BringIn();
        _curRuneIdx = icon.SiblingIndex;
    }

    void SelectWeaponAbility()
    {
        Sfx.Play("SE_TOUCH");
        _parentPanel.SelectWeaponAbility(_curWeaponId);
    }

    void SetLockWeapon()
    {
        Sfx.Play("SE_TOUCH");
        // The parent holds the lock state; this panel asks for it, shows the opposite and then
        // reports that new state.
        var locks = !_parentPanel.IsWeaponLocked(_curWeaponIdx);
        SetLockIcon(locks);
        _parentPanel.WeaponLockStateChanged(locks);
    }
}
