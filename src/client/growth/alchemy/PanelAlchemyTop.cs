/*
 * Keeps the forge's main view in step with the selection held by DataManager.alchemy. The panel
 * stores no selection of its own: taps and recipes change the one in DataManager.alchemy and then
 * call ResetAlchemyPanelDisplay, which redraws slots, gauge, price and buttons from it. SeqAlchemy
 * calls Initialize first, and SetUsableActive and StartExec once its opening messages are over.
 * Later it reads NeedMoney and passes UpdateNeedMoneyDisplay to the number dialog, so the price
 * shown follows the chosen count.
 */
namespace Veylorn;

/// <summary>The forge: five slots, the guide, the price, and the ways to fill the slots.</summary>
public sealed class PanelAlchemyTop : Component
{
    const int Slots = daAlchemy.AlchemyMaterialNum, BadgeMax = 99;
    const string WaitClip = "Alchemy_Character_Wait";

    [Ui] SceneObject[] _cardListItem;
    [Ui] SceneObject _centerEncourage, _topEncourage, _recipeButtonEvent, _eventEffect, _controls;
    [Ui] Collider _selectTouchArea;
    [Ui] Label _eventText, _eventEnd;
    [Ui] AlchemyBottomInfo _bottomInfo;
    [Ui] AlchemyMaterialGauge _materialGauge;
    [Ui] AlchemyRecipeDialog _recipeDialog;
    [Ui] Picture _characterTexture;
    [Ui] ClipPlayer _characterAnimation;
    [Ui] Button _recipeButton;
    [Ui] PanelNumCrc _panelNumCrc;

    /// <summary>
    /// A slot gets its cell the first time a card lies in it; until then the entry is null.
    /// </summary>
    readonly CardListItem?[] _materialItemList = new CardListItem?[Slots];
    readonly ArcanaItemAccessor _arcanaItemAccessor = new();
    SeqAlchemy _parent = null!;
    AlchemyEventData? _alchemyEventData;
    PanelWebDialog? _webDialog;

    /// <summary>For one alchemy of what lies in the slots.</summary>
    public long NeedMoney { get; private set; }

    static long Gold => DataManager.user.player!.money;

    /// <summary>
    /// The event must be stored before the redraw at the end, because the price and the upper hint
    /// depend on it.
    /// </summary>
    public void Initialize(SeqAlchemy parent, AlchemyEventData? running, Texture? guide)
    {
        (_parent, _alchemyEventData, _characterTexture.Texture) = (parent, running, guide);
        DataManager.alchemy.ClearSelectArcanaList();
        // GetValidRecipeList looks cards up in this accessor, so it is filled before the first
        // redraw can ask about the remembered cards.
        _arcanaItemAccessor.CreateAllItemList();
        _selectTouchArea.Enabled = false;
        SetUsableActive(false);
        ResetAlchemyPanelDisplay();
    }

    /// <summary>
    /// Controls and guide stay hidden from Initialize until SeqAlchemy has shown its messages and
    /// calls this with true.
    /// </summary>
    public void SetUsableActive(bool active) => _controls.Active = _characterAnimation.Object.Active = active;

    /// <summary>The guide's clip ended when the panel was hidden.</summary>
    public void StayCharacter() => _characterAnimation.Play(WaitClip);

    public void StartExec()
    {
        _selectTouchArea.Enabled = true;
        _characterAnimation.Play("Alchemy_Character_In");
        _characterAnimation.Queue(WaitClip);
        ShowEventLabel();
        // Without an event the comparison is null > 0, which is false, so the event mark stays
        // off. The recipe button then depends on the ordinary recipes alone.
        _recipeButtonEvent.Active = _alchemyEventData?.GetValidRecipeNum() > 0;
        _recipeButton.IsEnabled = _recipeButtonEvent.Active || DataManager.alchemy.GetValidRecipeNum() > 0;
        _panelNumCrc.Object.Active = DataManager.alchemy.GetCreatableRecipeNum() > 0;
        _panelNumCrc.Initialize(DataManager.alchemy.GetCreatableRecipeNum(), BadgeMax);
    }

    public void ResetAlchemyPanelDisplay()
    {
        var cards = DataManager.alchemy.GetSelectedArcanaInfoList();
        (_centerEncourage.Active, _topEncourage.Active) = (cards.Count == 0, cards.Count > 0 && _alchemyEventData is null);
        // Fewer cards than slots is normal: ElementAtOrDefault yields null past the end, and
        // ShowSlot hides those cells.
        for (var slot = 0; slot < Slots; slot++)
            ShowSlot(slot, cards.ElementAtOrDefault(slot)?.itemInfo);
        _materialGauge.SetInfo(cards);
        // This call and PriceTag below are also made when no event runs, so both have to accept a
        // null event.
        NeedMoney = _alchemyEventData.CalcNeedMoney();
        UpdateNeedMoneyDisplay(1);

        // The second argument is true only if exactly five cards are remembered and the player
        // still owns them all, counting duplicates.
        _bottomInfo.SetButtons(cards.Count, daAlchemy.GetPreSelectPrefsList() is { Count: Slots } last && GetValidRecipeList(last) is not null);
    }

    /// <summary>
    /// With a NeedMoney of 1000 and a count of 3 the display gets 3000. A redraw goes back to a
    /// count of 1.
    /// </summary>
    public void UpdateNeedMoneyDisplay(int count) => _bottomInfo.UpdateMoneyValue(NeedMoney * count, Gold, _alchemyEventData.PriceTag());

    void ShowEventLabel()
    {
        (_eventText.Text, _eventEnd.Text) = (_alchemyEventData?.GetEventText() ?? "", _alchemyEventData?.GetEventEndDateText() ?? "");
        // The event banner needs both a text and an end date. A running event that lacks either is
        // logged, the missing text taking precedence.
        _eventEffect.Active = _eventText.Text != "" && _eventEnd.Text != "";
        if (_alchemyEventData is not null && !_eventEffect.Active)
            DebugUtils.LogError(_eventText.Text == "" ? "イベント内容が記述されていません" : "イベント内容の終了日時が設定されていません");
    }

    void ShowSlot(int slot, ArcanaItem? item)
    {
        // A slot that has no cell yet is skipped here, so hiding an empty slot does not create
        // one.
        _materialItemList[slot]?.Object.Active = item is not null;
        if (item is null)
            return;
        var cell = _materialItemList[slot] ??= CardListItem.Create(_cardListItem[slot]);
        cell.Object.Name = $"CardListItem_{slot:D3}";
        cell.Initialize(this.Cache(), Object, item);
        cell.SetStatusDispType(CardListItem.CardStatusType.Weapon);
        cell.SetItemDispType(CardListItem.CardListDispType.AlchemyResource);
        cell.SetCardTex(true);
    }

    /// <returns>The cards as a selection; null unless the player owns them all.</returns>
    List<PanelArcanaBox.SelectedArcana>? GetValidRecipeList(IEnumerable<int> materials)
    {
        // Materials 7, 7, 9 become 7 twice and 9 once, so a single owned 7 makes the whole result
        // null. An empty input gives an empty list, which is not null.
        List<PanelArcanaBox.SelectedArcana> list = [];
        foreach (var (id, count) in materials.CountBy(id => id))
        {
            if (_arcanaItemAccessor.GetWeaponEvolve(id) is not { } owned || owned.itemNum < count)
                return null;
            list.Add(new(new(owned), count));
        }
        return list;
    }

    /// <summary>Adds the cards to those in the slots, or takes their place when there is no room for both.</summary>
    void SetSelectWeaponGroup(IReadOnlyList<int> materials)
    {
        // The remembered cards are dropped whichever way the selection below turns out.
        daAlchemy.ClearPreSelectPrefs();
        // Two cards in the slots and three new ones make five and are tried together. Three and
        // three make six, so the new ones are tried alone, as they are when the player does not
        // own the combined set. If that fails too, the selection stays as it was.
        int[] both = [.. DataManager.alchemy.GetSelectedArcanaInfoList().Select(card => card.ID), .. materials];
        if (((both.Length <= Slots ? GetValidRecipeList(both) : null) ?? GetValidRecipeList(materials)) is { } chosen)
            DataManager.alchemy.SetSelectArcanaList(chosen);
        ResetAlchemyPanelDisplay();
    }

    void SelectItem(CardListItem cell)
    {
        Sfx.Play("SE_CANCEL");
        // The redraw fills the slots by position in the list that remains.
        DataManager.alchemy.RemoveSelectArcanaList(cell.GetArcanaInfo());
        ResetAlchemyPanelDisplay();
    }

    void OnTapReset()
    {
        Sfx.Play("SE_TOUCH");
        // The remembered list is read as the argument, before SetSelectWeaponGroup clears it.
        SetSelectWeaponGroup(daAlchemy.GetPreSelectPrefsList() ?? []);
    }

    void OnTapSet()
    {
        Sfx.Play("SE_TOUCH");
        // The gauge's effect is off while the recipe dialog is open; the dialog's last callback
        // turns it on again.
        _materialGauge.SetVisibleEffect(false);
        _recipeDialog.Open(_arcanaItemAccessor, recipe => SetSelectWeaponGroup(recipe.data!.material!), _parent.ShowCardInfo, () => _materialGauge.SetVisibleEffect(true));
    }

    void OnTapExec()
    {
        Sfx.Play("SE_FIX");
        _parent.ConfirmAlchemyNum();
    }

    void OnTapMaterials()
    {
        Sfx.Play("SE_TOUCH");
        _parent.ChangeToSelectWeapon();
    }

    void OnTapHelp() => OpenWeb("help/about_weapon.html");
    void CallEventWeb() => OpenWeb("weapon_compose_event.html");

    void OpenWeb(string page)
    {
        // While a dialog exists, another tap on help or on the event page opens nothing.
        if (!_webDialog)
            _webDialog = this.OpenHelp(page);
    }
}
