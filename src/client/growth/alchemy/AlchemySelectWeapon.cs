/*
 * Lets the player pick materials in a card box and keeps the selection in DataManager.alchemy up
 * to date. Initialize has to come before BringIn, which uses the edge; SetEventData should come
 * before it too, as the price depends on the event. The first BringIn builds the box and its list,
 * and every call restores the selection from the store. Each change in the box is written back and
 * the price and buttons are then refreshed. Confirming and showing a card are left to the parent.
 */
namespace Veylorn;

/// <summary>The card box in which the alchemy's materials are picked. The store always holds what is picked.</summary>
public sealed class AlchemySelectWeapon : Component
{
    const PartyManager.ListType Kind = PartyManager.ListType.Alchemy;

    [Ui] PanelArcanaBox _panelArcanaBox;
    [Ui] ComposeBottomInfo _bottomInfo;
    [Ui] Label _selectNumLabel, _selectLimitNumLabel;

    SeqAlchemy _parent = null!;
    PanelCommonEdge _commonEdge = null!;
    AlchemyEventData? _alchemyEventData;
    PanelSortFilter? _panelSortFilter;
    CardListItem.CardStatusType _cardStatusType = CardListItem.CardStatusType.TotalNum;
    bool _firstInFlag = true;

    PartyManager Model => field ??= new();

    public void Initialize(SeqAlchemy parent, PanelCommonEdge commonEdge) => (_parent, _commonEdge) = (parent, commonEdge);
    public void SetEventData(AlchemyEventData? running) => _alchemyEventData = running;

    public bool IsSelectNumWindow() => _panelArcanaBox.doesNumSelect;

    public void BringIn()
    {
        // The setup runs once. Later calls keep the box, its filter and the chosen status, and
        // only refresh what is shown.
        if (_firstInFlag)
        {
            _firstInFlag = false;
            _bottomInfo.Initialize(Object, ComposeBottomInfo.Option.CreateAlchemyOption());
            _selectLimitNumLabel.Text = $"/{daAlchemy.AlchemyMaterialNum}";
            var option = PanelArcanaBox.Option.ForMaterials(CardListItem.CardListDispType.WeaponEvoResource, CardType.WeaponEvolve, daAlchemy.AlchemyMaterialNum);
            (option.bIsSelectResource, option.boxHeight, option.boxWidth) = (false, 516, 940);
            _panelArcanaBox.Initialize(Object, Model, this.Cache());
            _panelArcanaBox.SetOption(option, CardType.WeaponEvolve, CardListItem.CardStatusType.Lv);
            _panelArcanaBox.nullCommonDialog = Object;
            InitArcanaList();
        }
        SetCardStatusType(_cardStatusType);
        // This comes after the setup, so that the box already has its list when the stored
        // selection is put into it.
        _panelArcanaBox.SetArcanaList(DataManager.alchemy.GetSelectArcanaList());
        UpdateDisplay();
    }

    public void TapSort()
    {
        if (!_panelSortFilter)
            _panelSortFilter = PanelSortFilter.Create(Object, ExecSortFilter, Model, Kind);
        _panelSortFilter?.Open(Model.LoadQuery(Kind));
    }

    public void TapSwitchState() => SetCardStatusType(PanelCardList.GetNextCardStatusType(Kind, _cardStatusType));

    public void Execute()
    {
        Sfx.Play("SE_TOUCH");
        _parent.DecideFromSelectWeapon();
    }

    void SetCardStatusType(CardListItem.CardStatusType type)
    {
        _panelArcanaBox.SetCardStatusType(_cardStatusType = type);
        // The edge is given the status that the next tap will lead to, not the one now shown on
        // the cards.
        _commonEdge.SetCardStatusType((int)PanelCardList.GetNextCardStatusType(Kind, type));
    }

    void ExecSortFilter(bool isAccepted)
    {
        if (!isAccepted)
            return;
        // Saved before the list is rebuilt, because InitArcanaList reads the query back from the
        // model.
        Model.SaveQuery(Kind, _panelSortFilter!.GetQuery());
        _panelSortFilter.Dismiss();
        InitArcanaList();
    }

    void InitArcanaList()
    {
        var query = Model.LoadQuery(Kind);
        _panelArcanaBox.SetArcanaItemFilter(CardType.WeaponEvolve, query);
        _panelArcanaBox.InitArcanaList(query);
        // Null takes the notice away again once the filter leaves at least one active card.
        _panelArcanaBox.SetAttention(_panelArcanaBox.HasActiveCard ? null : PanelArcanaBox.NoCardText);
    }

    void OnChangeSelectedCard(PanelArcanaBox box)
    {
        // The store has to be written first: UpdateDisplay works out the price from the cards in
        // the store, not from those in the box.
        DataManager.alchemy.SetSelectArcanaList(box.selectArcanaList);
        UpdateDisplay();
    }

    void UpdateDisplay()
    {
        // The event may be null here. CalcNeedMoney and PriceTag are extensions that accept null,
        // and then use the base price and no colour.
        var (count, need, gold) = (_panelArcanaBox.GetSelectedCount(), _alchemyEventData.CalcNeedMoney(), DataManager.user.player!.money);
        _panelArcanaBox.UpdateItemState();
        // Back is open only while nothing is picked, and the lower bar's button only once
        // something is. One card is enough; the slots needn't be full.
        _commonEdge.SetObjectEnable(PanelCommonEdge.ObjectType.Back, count == 0);
        _selectNumLabel.Text = $"{count}";
        _bottomInfo.SetButtonEnable(count > 0);
        _bottomInfo.SetMoney(need, _alchemyEventData.PriceTag(), plus: false);
        // Gold that exactly meets the price isn't shown in red.
        _bottomInfo.SetPlayerMoney(gold, red: gold < need);
    }

    void SetSortState(bool isSorted) => _commonEdge.SetSortState(isSorted);
    void ShowCardInfo(ArcanaItem item) => _parent.ShowCardInfo(item);
}
