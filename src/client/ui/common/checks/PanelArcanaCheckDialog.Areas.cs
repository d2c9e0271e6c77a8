/*
 * Fills the dialog's areas, each when its owner calls for it: title and message, money and gains,
 * the rune table, the base card and the two weapon views. Views are made at first need and reused
 * from their fields. Several methods share the money area, so the later call decides where it
 * stands or whether it is shown. UpdateExpGauge needs CreateBaseItem before it, for the tile and
 * the card.
 */
namespace Veylorn;

// The areas that an owner fills: what it costs or brings, and before and after.
public sealed partial class PanelArcanaCheckDialog
{
    /// <summary>That view is made for a card's cell.</summary>
    const float WeaponScale = 1.5f;

    [Ui] SceneObject _nullBaseCharacter, _nullWepBase, _nullWepEvolve;
    [Ui] SceneObject _nullMoney, _nullRing, _nullSkinResetInfo, _nullRuneTable;
    [Ui] RuneGradeNumber _runeGradeNumber;
    [Ui] Label _panelTop, _titleLabel, _moneyTitleLabel, _moneyNumLabel, _ringNumLabel, _superRingNumLabel, _destinyBookmarkNumLabel;
    [Ui] Label _wepIdxLabel, _wepNextLabel;

    PanelArcanaCheckBaseItem? _baseItem;
    CardInfo? _baseCardInfo;
    WeaponStatus? _wepBaseItem, _wepEvoItem;
    CharaModelWeaponSkin? _wepSkinBaseModel, _wepSkinChangeModel;

    public void SetTitleText(string text) => _titleLabel.Text = text;
    public void SetMessage(string text) => _panelTop.Text = text;

    /// <param name="idx">0 for the view before, else the one after.</param>
    public void SetBaseText(int idx, string text) => (idx == 0 ? _wepIdxLabel : _wepNextLabel).Text = text;
    /// <summary>
    /// Counts from 0 but is shown from 1: index 0 reads 第1武器.
    /// </summary>
    public void SetWeaponIndex(int idx) => SetBaseText(0, $"第{idx + 1}武器");

    public void SetNeedMoney(long money) => ShowMoney("消費金額：", $"{money:#,0}G", x: 0);

    public void SetSellMoneyRing(long money, long ring, long totalSuperRing, long totalBookmark)
    {
        // Moved aside, as the ring area is shown as well.
        ShowMoney("販售金額：", GetGainValueText(money, ItemCode.GOLD), x: -257);
        _nullRing.Active = true;
        _ringNumLabel.Text = GetGainValueText(ring, ItemCode.RING);
        _superRingNumLabel.Text = GetGainValueText(totalSuperRing, ItemCode.SUPER_RING);
        _destinyBookmarkNumLabel.Text = GetGainValueText(totalBookmark, ItemCode.DESTINY_BOOKMARK);
        SetMessage("確定要出售嗎？");
        SetTitleText("出售確認");
    }

    void ShowMoney(string title, string amount, float x)
    {
        (_nullMoney.Active, _nullMoney.LocalX) = (true, x);
        (_moneyTitleLabel.Text, _moneyNumLabel.Text) = (title, amount);
    }

    static string GetGainValueText(long value, ItemCode item)
    {
        // 1500 becomes +1,500 with the item's unit. Only 1 or more is coloured; 0 stays a plain
        // +0.
        var text = $"+{value:#,0}{DataManager.item.GetUnit((int)item)}";
        return value >= 1 ? "[FFD100]" + text + WkitFontColorTag.end : text;
    }

    /// <summary>From which runes one is drawn, if one is.</summary>
    public void SetRuneTable(int table, bool isRuneCompose)
    {
        _nullRuneTable.Active = isRuneCompose;
        // ShowMoney sets the position too, so this must come after SetNeedMoney, or the area
        // slides back to 0.
        _nullMoney.LocalX = isRuneCompose ? 194 : 0;
        if (isRuneCompose)
            _runeGradeNumber.SetRuneGrade((RuneTable)table);
    }

    /// <summary>Going back to the weapon's own look costs nothing.</summary>
    public void SetSkinResetInfo(bool on) => (_nullSkinResetInfo.Active, _nullMoney.Active) = (on, !on);

    public void CreateBaseItem(PartyManager? partyManager, CardInfo card)
    {
        // Kept for UpdateExpGauge, which counts levels from this card.
        _baseCardInfo = card;
        if (!_baseItem)
            _baseItem = Resources.Instantiate<PanelArcanaCheckBaseItem>("2D/Prefab/Common/Panel_ArcanaCheckBaseItem", _nullBaseCharacter);
        if (!_baseItem)
            return;
        _baseItem.Object.Name = "CompBaseItem";
        // Asks for the icon, which SetCharaIcon then waits for; the other way round it would look
        // for the name set before.
        _baseItem.Initialize(Object, _texManager, new ArcanaInfo(card));
        _baseItem.SetCharaIcon();
    }

    /// <summary>Shows where the base card will stand after gaining experience.</summary>
    public void UpdateExpGauge(int addExp)
    {
        // With nothing selected the tile keeps what it shows.
        if (!_baseItem || _baseCardInfo is not { } card || _selectIdxList.Count == 0)
            return;
        // With thresholds 100, 300 and 600 and a cap above 3, a card of level 1 with 50 points
        // that gains 300 stands at 350: level 3, gauge (350 - 300) / (600 - 300) = 0.17. The tile
        // is told 2 levels up.
        var (level, rate) = GrowthPreview.After(card, addExp);
        // At the cap no growth is shown: an empty preview and 0 levels up, which leaves the
        // present gauge visible.
        if (card.IsNowLvMax())
            _baseItem.SetGrowthGageUpdate(0, 0, 0);
        else
            _baseItem.SetGrowthGageUpdate(rate, level - card.lv, 0);
    }

    public void CreateWepBaseItem(weaponParameter? weapon) => ShowWeapon(ref _wepBaseItem, _nullWepBase, weapon);
    public void CreateWepEvoInfo(weaponParameter? weapon) => ShowWeapon(ref _wepEvoItem, _nullWepEvolve, weapon);

    /// <summary>
    /// The field comes by ref, so the views before and after share this code while each keeps its
    /// own instance.
    /// </summary>
    void ShowWeapon(ref WeaponStatus? view, SceneObject holder, weaponParameter? weapon)
    {
        if (!view)
            view = Resources.Instantiate<WeaponStatus>("2D/Prefab/Party/Ver3/WeaponStatus", holder);
        view?.Object.LocalScale = new(WeaponScale, WeaponScale, 1);
        view?.SetWeaponParam(weapon, _texManager);
    }

    public void CreateWepSkinBaseItem(CharaModelWithRenderTexture? model, weaponParameter? weapon) => ShowSkin(ref _wepSkinBaseModel, _nullWepBase, model, weapon);
    public void CreateWepSkinChangeInfo(CharaModelWithRenderTexture? model, weaponParameter? weapon) => ShowSkin(ref _wepSkinChangeModel, _nullWepEvolve, model, weapon);

    static void ShowSkin(ref CharaModelWeaponSkin? view, SceneObject holder, CharaModelWithRenderTexture? model, weaponParameter? weapon)
    {
        if (!view)
            view = Resources.Instantiate<CharaModelWeaponSkin>("2D/Prefab/WepSkin/CharaModelWeaponSkin", holder);
        view?.SetCharaModel(model);
        view?.SetWeaponParam(weapon);
    }
}
