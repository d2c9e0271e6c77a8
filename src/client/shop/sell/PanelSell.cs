/*
 * Lets the player gather cards in the box, shows what they would bring, and leaves the sale itself
 * to PanelSellCheckDialog. The selection lives in _panelArcanaBox, and UpdateSellInfo has to
 * follow each change to it. _state guards the flow: closing, auto selection and selling start only
 * from Top, and the answers of the dialogs lead back there. A cancelled sale keeps the selection,
 * while a finished one empties it and rebuilds the lists from a new PartyManager.
 */
using static Veylorn.CardListItem;
using static Veylorn.PanelArcanaBox;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Where the player sells cards and materials, up to a hundred at once and from all tabs together.</summary>
public sealed partial class PanelSell : CardBoxScreen
{
    public const int SellNumMax = 100;
    public const string TargetFilterSellPrefsName = "TargetCardFilter4_Sell";

    /// <summary>
    /// Static, so the sort choice outlives the screen. WeaponEvolve has its own; the other tabs
    /// share the first.
    /// </summary>
    static CardStatusType _charStatusType = CardStatusType.Lv, _wepStatusType = CardStatusType.Weapon;

    [Ui] ComposeBottomInfo _bottomInfo;
    [Ui] SelectCount _selectCount;

    FilteringSelectDialog? _selectDialog;

    /// <summary>What the screen shows first.</summary>
    public static CardType StartShowType { get; set => field = value == CardType.CharaLimitBreak ? CardType.Chara : value; }

    protected override ref CardStatusType Status => ref Tab == CardType.WeaponEvolve ? ref _wepStatusType : ref _charStatusType;

    /// <summary>
    /// The check dialog calls this as well, so the screen and the dialog show the same sums for the
    /// same list.
    /// </summary>
    public static (long Gold, long Ring, long SuperRing, long Bookmark) CalcSellGoldRing(List<SelectedArcana> selectList) =>
        (CalcSellGold(selectList), CalcSellRing(selectList), CalcSellSuperRing(selectList), CalcSellDestinyBookmark(selectList));

    /// <summary>
    /// Amount times unit price over all entries: 3 cards at 200 and 1 at 50 give 650.
    /// </summary>
    static long CalcSellGold(List<SelectedArcana> selectList) => selectList.Sum(static entry => entry.selectedNum * entry.arcana.GetSellPrice());
    static long CalcSellRing(List<SelectedArcana> selectList) => selectList.Sum(static entry => entry.selectedNum * entry.arcana.GetSellRing());
    static long CalcSellSuperRing(List<SelectedArcana> selectList) => selectList.Sum(static entry => entry.selectedNum * entry.arcana.GetSellSuperRing());
    static long CalcSellDestinyBookmark(List<SelectedArcana> selectList) => selectList.Sum(static entry => entry.selectedNum * entry.arcana.GetSellDestinyBookmark());

    public static void DeletePlayerPrefs() => LocalSettings.Delete(TargetFilterSellPrefsName);

    /// <summary>
    /// An entry that is no number becomes 0 instead of being dropped, while empty entries vanish:
    /// "5,,x" gives 5 and 0.
    /// </summary>
    public static List<int> LoadTargetFilterPrefs() =>
        [.. LocalSettings.GetText(TargetFilterSellPrefsName).Split(',', StringSplitOptions.RemoveEmptyEntries).Select(text => int.TryParse(text, out var id) ? id : 0)];

    /// <summary>
    /// A null or empty list removes the key rather than storing an empty text; either way the
    /// settings are saved at once.
    /// </summary>
    public static void SaveTargetFilterPrefs(List<int>? filterList)
    {
        if (filterList is [_, ..])
            LocalSettings.Set(TargetFilterSellPrefsName, string.Join(',', filterList));
        else
            DeletePlayerPrefs();
        LocalSettings.Save();
    }

    protected override ListType GetSortListType(CardType tab) => tab switch
    {
        CardType.WeaponEvolve => ListType.SellWeaponEvo,
        CardType.WeaponReinforce => ListType.SellWeaponRein,
        CardType.CharaReinforce => ListType.SellCharaRein,
        _ => ListType.SellChara,
    };

    protected override void Initialize()
    {
        // Only WeaponEvolve is taken over from StartShowType; any other value starts with Chara.
        _panelArcanaBox.SetOption(new()
        {
            dispType = CardListDispType.Selling, bEnableSelect = true, bIsSelectSelling = true, selectType = CardSelectState.SelectState.Selecting,
            selectMaxNum = SellNumMax, dispTabs = s_dispTypes, boxHeight = 516, boxWidth = 940,
        }, StartShowType == CardType.WeaponEvolve ? StartShowType : CardType.Chara, CardStatusType.Lv);
        _bottomInfo.Initialize(Object, ComposeBottomInfo.Option.CreateSellOption());
        _selectCount.Initialize(SellNumMax);
    }

    protected override void OnChangeTab()
    {
        base.OnChangeTab();
        // Auto selection is offered on the Chara tab alone.
        _panelCommonEdge.SetObjectActive(PanelCommonEdge.ObjectType.AutoSelect, Tab == CardType.Chara);
    }

    protected override void UpdateCardNumInfo()
    {
        base.UpdateCardNumInfo();
        _bottomInfo.SetPlayerMoney(Player.GetItemNum((int)ItemCode.GOLD), red: false);
        _bottomInfo.SetPlayerRing(Player.GetItemNum((int)ItemCode.RING));
        _bottomInfo.SetPlayerSuperRing(Player.GetItemNum((int)ItemCode.SUPER_RING));
        _bottomInfo.SetPlayerDestinyBookmark(Player.GetItemNum((int)ItemCode.DESTINY_BOOKMARK));
        // The balances above come from the player's items, the gains from the selection, so both
        // are refreshed together.
        UpdateSellInfo();
    }

    protected override void OnTouchClose()
    {
        // Ignored while a dialog is open, as the state is then not Top.
        if (_state != DispState.Top)
            return;
        _state = DispState.End;
        SequenceManager.ChangeSequence("Map");
    }

    void OnChangeSelectedCard() => UpdateSellInfo();

    void UpdateSellInfo()
    {
        var (gold, ring, superRing, bookmark) = CalcSellGoldRing(_panelArcanaBox.selectArcanaList);
        _bottomInfo.SetMoney(gold, gold > 0 ? PanelRingInfo.GainColor : null, plus: true);
        _bottomInfo.SetRing(ring);
        _bottomInfo.SetSuperRing(superRing);
        _bottomInfo.SetDestinyBookmark(bookmark);
        // With nothing selected the button is off, so the check dialog is not opened on an empty
        // list from here.
        _bottomInfo.SetButtonEnable(_panelArcanaBox.selectArcanaList.Count > 0);
        _selectCount.SetNum(_panelArcanaBox.GetSelectedCount());
    }

    void CallOpenAutoSelect()
    {
        if (_state != DispState.Top)
            return;
        _state = DispState.FilteringSelect;
        // Created once and then reused, which works because the dialog dismisses itself without
        // being destroyed.
        if (!_selectDialog)
            _selectDialog = FilteringSelectDialog.Create(_nullDialog)!;
        _selectDialog.BringIn(CallExecSelectArcanas, LoadTargetFilterPrefs());
    }

    /// <summary>Cards in which the player has put something are never chosen for him, nor is his favourite.</summary>
    void CallExecSelectArcanas(bool exec, List<int>? filterList)
    {
        _state = DispState.Top;
        if (!exec)
            return;
        // Stored only after OK, so a cancel leaves the last saved choice in place.
        SaveTargetFilterPrefs(filterList);
        // A card passes at level 1 but not at level 2, and never if it is of the CharaLimitBreak
        // type. Rows without card info pass that first test; the favourite is then excluded by its
        // character id.
        _panelArcanaBox.ExecTargetAllSelect(filterList, SellNumMax, row => row.memData?.cardInfo is null or { type: not CardType.CharaLimitBreak, lv: < 2 } && row.memData?.CharaId != Player.favorite);
        UpdateSellInfo();
    }

    void Execute()
    {
        if (_state != DispState.Top)
            return;
        Sfx.Play("SE_FIX");
        // Blocks a second sale and closing until the check dialog calls back with OK or cancel.
        _state = DispState.CheckRes;
        Resources.Instantiate<PanelSellCheckDialog>("2D/Prefab/Sell/Panel_SellCheck", _nullDialog)!
            .CreateDialog(_cardResourceManager, _panelArcanaBox.selectArcanaList, SelectOkInDialog, SelectCancelInDialog, SelectRemoveArcanaInDialog);
    }

    void SelectRemoveArcanaInDialog(PanelSellCheckDialog dialog)
    {
        // The dialog works on its own copy, so what was taken out there must be carried back into
        // the box.
        _panelArcanaBox.SetArcanaList(dialog.SelectArcanaList);
        UpdateSellInfo();
    }

    void SelectCancelInDialog(PanelSellCheckDialog dialog) => _state = DispState.Top;

    void SelectOkInDialog(PanelSellCheckDialog dialog)
    {
        _state = DispState.Top;
        // The sold cards must leave the selection before the lists are rebuilt. The box then gets
        // the new PartyManager before InitArcanaList fills it again, with the filters loaded and
        // the scroll position kept in between.
        _panelArcanaBox.SetArcanaList([]);
        _panelArcanaBox.CreateAllItemList();
        _panelArcanaBox.SetPartyManager(_partyManager = new());
        LoadFilters();
        _panelArcanaBox.KeepScrollPosition();
        InitArcanaList();
        // Comes last, since it shows the balances after the sale and, through UpdateSellInfo, the
        // emptied selection.
        UpdateCardNumInfo();
    }
}
