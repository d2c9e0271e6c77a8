namespace Veylorn;

/// <summary>The forge: five slots, the guide, the price, and the ways to fill the slots.</summary>
public sealed class PanelAlchemyTop : Component
{
    const int Slots = daAlchemy.AlchemyMaterialNum, BadgeMax = 99;

    [Ui] SceneObject[] _cardListItem;
    [Ui] SceneObject _centerEncourage, _topEncourage, _recipeButtonEvent, _eventLabel, _controls;
    [Ui] SceneObject _execButton, _lessMoneyButton, _lessMaterialButton, _resetButton;
    [Ui] Label _lessMaterialText, _eventText, _eventEnd;
    [Ui] PanelMoneyInfo _moneyInfo;
    [Ui] AlchemyMaterialGauge _materialGauge;
    [Ui] AlchemyRecipeDialog _recipeDialog;
    [Ui] Picture _characterTexture;
    [Ui] ClipPlayer _characterAnimation;
    [Ui] Button _recipeButton;
    [Ui] PanelNumCrc _panelNumCrc;

    readonly CardListItem?[] _materialItemList = new CardListItem?[Slots];
    readonly ArcanaItemAccessor _arcanaItemAccessor = new();
    SeqAlchemy _parent = null!;
    AlchemyEventData? _alchemyEventData;
    PanelWebDialog? _webDialog;

    /// <summary>For one alchemy of what lies in the slots.</summary>
    public long NeedMoney { get; private set; }

    static long Gold => DataManager.user.player!.money;

    public void Initialize(SeqAlchemy parent, AlchemyEventData? running, Texture? guide)
    {
        (_parent, _alchemyEventData, _characterTexture.Texture) = (parent, running, guide);
        DataManager.alchemy.ClearSelectArcanaList();
        _arcanaItemAccessor.CreateAllItemList();
        _moneyInfo.SetCaption("必要金額", "所持金幣");
        ResetAlchemyPanelDisplay();
    }

    public void StartExec()
    {
        _controls.Active = _characterAnimation.Object.Active = true;
        _characterAnimation.Play("Alchemy_Character_In");
        _characterAnimation.Queue("Alchemy_Character_Wait");
        (_eventText.Text, _eventEnd.Text) = (_alchemyEventData?.GetEventText() ?? "", _alchemyEventData?.GetEventEndDateText() ?? "");
        _eventLabel.Active = _eventText.Text != "";
        _recipeButtonEvent.Active = _alchemyEventData?.GetValidRecipeNum() > 0;
        _recipeButton.IsEnabled = _recipeButtonEvent.Active || DataManager.alchemy.GetValidRecipeNum() > 0;
        _panelNumCrc.Object.Active = DataManager.alchemy.GetCreatableRecipeNum() > 0;
        _panelNumCrc.Initialize(DataManager.alchemy.GetCreatableRecipeNum(), BadgeMax);
    }

    public void ResetAlchemyPanelDisplay()
    {
        var cards = DataManager.alchemy.GetSelectedArcanaInfoList();
        (_centerEncourage.Active, _topEncourage.Active) = (cards.Count == 0, cards.Count > 0 && _alchemyEventData is null);
        for (var slot = 0; slot < Slots; slot++)
            ShowSlot(slot, cards.ElementAtOrDefault(slot)?.itemInfo);
        _materialGauge.SetInfo(cards);
        NeedMoney = _alchemyEventData.CalcNeedMoney();
        UpdateNeedMoneyDisplay(1);

        var isFull = cards.Count == Slots;
        (_execButton.Active, _lessMoneyButton.Active) = (isFull && Gold >= NeedMoney, isFull && Gold < NeedMoney);
        _resetButton.Active = cards.Count == 0 && daAlchemy.GetPreSelectPrefsList() is { Count: Slots } last && IsOwned(last);
        (_lessMaterialButton.Active, _lessMaterialText.Text) = (!isFull && !_resetButton.Active, $"還需要{Slots - cards.Count}張");
    }

    public void UpdateNeedMoneyDisplay(int count)
    {
        _moneyInfo.SetUpperMoney(NeedMoney * count, _alchemyEventData.PriceTag(), plus: false);
        _moneyInfo.SetUnderMoney(Gold, Gold < NeedMoney * count ? WkitFontColorTag.red : null);
    }

    void ShowSlot(int slot, ArcanaItem? item)
    {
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

    bool IsOwned(IEnumerable<int> materials) => materials.CountBy(id => id).All(need => _arcanaItemAccessor.GetWeaponEvolve(need.Key)?.itemNum >= need.Value);

    /// <summary>Adds the cards to those in the slots, or takes their place when there is no room for both.</summary>
    void SetSelectWeaponGroup(IReadOnlyList<int> materials)
    {
        daAlchemy.ClearPreSelectPrefs();
        int[] chosen = [.. DataManager.alchemy.GetSelectedArcanaInfoList().Select(card => card.ID), .. materials];
        if (chosen.Length > Slots || !IsOwned(chosen))
            chosen = [.. materials];
        if (IsOwned(chosen))
            DataManager.alchemy.SetSelectArcanaList(
                [.. chosen.CountBy(id => id).Select(group => new PanelArcanaBox.SelectedArcana(new(_arcanaItemAccessor.GetWeaponEvolve(group.Key)!), group.Value))]);
        ResetAlchemyPanelDisplay();
    }

    void SelectItem(CardListItem cell)
    {
        SoundManager.GetSePlayer().PlaySE("SE_CANCEL");
        DataManager.alchemy.RemoveSelectArcanaList(cell.GetArcanaInfo());
        ResetAlchemyPanelDisplay();
    }

    void OnTapReset()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        SetSelectWeaponGroup(daAlchemy.GetPreSelectPrefsList() ?? []);
    }

    void OnTapSet()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        _materialGauge.SetVisibleEffect(false);
        _recipeDialog.Open(_arcanaItemAccessor, recipe => SetSelectWeaponGroup(recipe.data!.material!), _parent.ShowCardInfo, () => _materialGauge.SetVisibleEffect(true));
    }

    void OnTapExec()
    {
        SoundManager.GetSePlayer().PlaySE("SE_FIX");
        _parent.ConfirmAlchemyNum();
    }

    void OnTapMaterials()
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        _parent.ChangeToSelectWeapon();
    }

    void OnTapHelp() => OpenWeb("help/about_weapon.html");
    void CallEventWeb() => OpenWeb("weapon_compose_event.html");

    void OpenWeb(string page)
    {
        if (!_webDialog)
            _webDialog = this.OpenHelp(page);
    }
}
