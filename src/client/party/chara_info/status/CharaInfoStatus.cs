/*
 * Fills the block in one of three forms: character data, a weapon's evolve card, or a plain name
 * and profile. Initialize hides all three and clears the state, then SetCardStatus shows the
 * fitting one, so they must be called in that order. The current weapon slot and the lock bits
 * live here. SetWeaponData passes a chosen slot to the weapon display and back to CharaInfo, which
 * updates the model and the abilities.
 */
namespace Veylorn;

/// <summary>The block under the picture: a character's level, favour and weapon, or what a material is good for.</summary>
public sealed class CharaInfoStatus : Component
{
    /// <summary>
    /// Each ends in a line break, so start and end can simply be joined.
    /// </summary>
    const string StartFormat = "{0:D4}年{1:D2}月{2:D2}日 {3:D2}時{4:D2}分至\n", EndFormat = "{0:D4}年{1:D2}月{2:D2}日 {3:D2}時{4:D2}分止\n";

    [Ui] SceneObject _nullCharaData, _nullCommonInfo;
    [Ui] CharaInfoStatusNature _nature;
    [Ui] CharaInfoStatusWeapon _weapon;
    [Ui] Table _tableCommonInfo;
    [Ui] Label _txtCommonName, _txtCommonInfo, _txtExpiration;
    [Ui] Widget _commonBase;
    [Ui] WeaponEvolveInformation _weaponInfo;
    [Ui] WeaponInfo _panelWeaponInfo;

    CharaInfo _parentPanel;
    CharaInfoObjPlaces _places;
    WeaponInfo.DispType _weaponDispType;
    CardInfo? _cardInfo;
    /// <summary>Set while a weapon's card is shown.</summary>
    weaponEvolve? _evolve;
    /// <summary>
    /// _weaponLock has one bit per slot: 5, binary 101, locks slots 0 and 2.
    /// </summary>
    int _curWeaponIdx, _weaponLock;

    WeaponData? CurrentWeapon => _cardInfo?.WeaponReserve(_curWeaponIdx);
    /// <summary>
    /// For an evolve card this is the weapon it results in, otherwise the character's own; 0 if
    /// there is neither.
    /// </summary>
    int OwnWeaponId => _evolve?.evol_dst ?? _cardInfo?.cacheCharaParameter?.weaponid ?? 0;

    public void Initialize(CharaInfo parent, WeaponInfo.DispType dispType, CharaInfoObjPlaces places)
    {
        (_parentPanel, _weaponDispType, _places) = (parent, dispType, places);
        (_cardInfo, _evolve, _curWeaponIdx, _weaponLock) = (null, null, 0, 0);
        _nullCharaData.Active = _nullCommonInfo.Active = _weaponInfo.Object.Active = false;
        _panelWeaponInfo.HideWindow();
        HideWeaponAbilityWindow();
    }

    /// <summary>
    /// A character without cached parameters shows nothing, so the block stays empty after
    /// Initialize.
    /// </summary>
    public void SetCardStatus(CardInfo card, int favorLv, CardInfo? supporter = null, int initiation = 0)
    {
        _cardInfo = card;
        if (card.type != CardType.Chara)
            SetMaterial(card.ID, card.type);
        else if (card.cacheCharaParameter is { } chara)
        {
            _nullCharaData.Active = true;
            _nature.SetCharaStatus(card, chara, supporter, favorLv, initiation, _parentPanel.IsOtherPlayers());
            _weapon.SetCardStatus(isLockChangeable: _weaponDispType == WeaponInfo.DispType.EnableChange);
            // SetWeaponData reads these bits, and the panel's Initialize needs the slot it sets,
            // so the order matters.
            _weaponLock = card.lockedWeapon;
            SetWeaponData(card.currentWeapon);
            _panelWeaponInfo.Initialize(this, card, _weaponDispType, _curWeaponIdx, _places.pictures);
        }
    }

    public void SetCardStatus(ArcanaItem item) => SetMaterial(item.itemId, item.cardType);

    public void SetSpCharaInfo() => _nature.SetSpCharaInfo();
    public void UpdateFavoriteState() => _nature.UpdateFavoriteState();
    public void ToggleWeaponInfo() => _panelWeaponInfo.Toggle();
    public bool IsWeaponInfoOpen() => _panelWeaponInfo.IsWindowOpen();
    /// <summary>
    /// Does nothing before Initialize has supplied the places.
    /// </summary>
    public void HideWeaponAbilityWindow() => _places?.subWindow.HideWindow();
    public void CloseSubWindow() => _places?.subWindow.CloseWindow();
    public void DisableWeaponModelBox(bool disable) => _weaponInfo.SetWeaponModelActive(!disable);
    public void SetWeaponTexture(Texture? texture) => _weaponInfo.SetWeaponTexture(texture);

    /// <summary>Beside a weapon's card the panel always stands open.</summary>
    public void ResetWeaponInfo()
    {
        if (_evolve is not null)
            _panelWeaponInfo.SetPosition(WeaponInfo.PositionType.Top);
    }

    public int GetCurrentWeaponIdx() => _curWeaponIdx;
    public int GetCurrentWeaponLock() => _weaponLock;
    public int GetCurrentWeaponId() => CurrentWeapon?.weaponid ?? OwnWeaponId;
    /// <summary>
    /// Only an empty slot falls back to the own weapon. A skin id of 0 is passed on, and CharaInfo
    /// then takes the weapon id.
    /// </summary>
    public int GetCurrentWeaponSkinId() => CurrentWeapon?.skin_id ?? OwnWeaponId;
    /// <summary>
    /// The shift comes before the mask: with 5, slot 1 gives 2 &amp; 1 = 0 and slot 2 gives 1 &amp;
    /// 1 = 1.
    /// </summary>
    public bool IsWeaponLocked(int slot) => (_weaponLock >> slot & 1) != 0;

    public void SetWeaponData(int slot)
    {
        // Set first, because the getters below look up the weapon by this index.
        _curWeaponIdx = slot;
        _weapon.SetWeaponInfo(DataManager.weapon.get(GetCurrentWeaponId()), slot);
        _weapon.SetWeaponLock(IsWeaponLocked(slot));
        _parentPanel.ChangeMainWeapon(GetCurrentWeaponId(), GetCurrentWeaponSkinId());
    }

    public void WeaponLockStateChanged(bool isLocked)
    {
        // Touches only the current slot's bit, in the copy held here: locking slot 1 turns 5 into
        // 7, and unlocking slot 0 turns 7 into 6.
        _weaponLock = isLocked ? _weaponLock | 1 << _curWeaponIdx : _weaponLock & ~(1 << _curWeaponIdx);
        _weapon.SetWeaponLock(isLocked);
    }

    public void SelectWeaponAbility(int weaponId)
    {
        // Beside an evolve card the weapon panel stays open. An unknown weapon or skill leaves the
        // sub window as it is.
        if (_evolve is null)
            _panelWeaponInfo.CloseWindow();
        if (DataManager.weapon.get(weaponId) is { } weapon && DataManager.skill.get(weapon.skill) is { } skill)
            _places.subWindow.ToggleAbility(skill);
    }

    void SetMaterial(int id, CardType type)
    {
        if (type == CardType.WeaponEvolve)
        {
            (_evolve, _weaponInfo.Object.Active) = (DataManager.weapon.getEvolve(id), true);
            _weaponInfo.SetWeaponInfo(_evolve);
            // Off until CharaInfo finds that the item has a model to show.
            _weaponInfo.SetWeaponModelActive(false);
            _panelWeaponInfo.Initialize(this, null, WeaponInfo.DispType.ParamOnly, 0, _places.pictures);
            // Without data the row is dropped, so ResetWeaponInfo leaves the panel alone.
            if (!_panelWeaponInfo.SetWeaponEvoData(id))
                _evolve = null;
            ResetWeaponInfo();
            return;
        }
        var limitBreak = type == CardType.CharaLimitBreak ? DataManager.chara.getLimitBreak(id) : null;
        // A type or id without a row ends with null texts, which are shown as empty.
        var (name, profile) = type switch
        {
            CardType.WeaponReinforce when DataManager.weapon.getReinforce(id) is { } row => (row.name, row.profile),
            CardType.CharaReinforce when DataManager.chara.getReinforce(id) is { } row => (row.name, row.profile),
            _ => (limitBreak?.name, limitBreak?.profile),
        };
        // A time of 0 adds no line; if both are 0 the whole period is hidden.
        var period = limitBreak is null ? "" : Moment(limitBreak.start_time, StartFormat) + Moment(limitBreak.end_time, EndFormat);
        (_nullCommonInfo.Active, _txtCommonName.Text) = (true, name ?? "");
        _txtCommonInfo.SetParagraphs(profile ?? "");
        (_txtExpiration.Object.Active, _txtExpiration.Text) = (period != "", $"使用期間\n{period}");
        _tableCommonInfo.Reposition();
        // Measured after Reposition, which lays out the new texts. A table 100 high at local Y -30
        // gives 130 plus the margin.
        _commonBase.Height = (int)(_tableCommonInfo.Size.Y - _tableCommonInfo.Object.LocalY) + CharaDetailBase.Margin;
    }

    /// <summary>
    /// The var pattern always matches and merely names the converted time, so only 0 leads to the
    /// empty text.
    /// </summary>
    static string Moment(int time, string format) =>
        time != 0 && DataManager.getDateTime(time) is var at ? string.Format(format, at.Year, at.Month, at.Day, at.Hour, at.Minute) : "";

    void OnTapWeaponInfo()
    {
        Sfx.Play("SE_TOUCH");
        // The sub window and the detail windows close first, so that the weapon panel doesn't open
        // beside them.
        CloseSubWindow();
        _parentPanel.ResetDetailWindows();
        ToggleWeaponInfo();
    }
}
