using static Veylorn.CardListItem;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>
/// The player's cards and materials in a frame, one kind on each tab. Its owner calls <see cref="Initialize"/>, then
/// <see cref="SetOption"/> if anything can be chosen, then builds a list; it hears of every change by message.
/// </summary>
public sealed partial class PanelArcanaBox : Component
{
    public enum JumpScene { Biographies, Max }

    /// <summary>One row of the list: a card or an item.</summary>
    public readonly record struct ActiveCard(MemberData? memData, ArcanaItem? arcanaItem);

    public const string TemplatePath = "2D/Prefab/ArcanaList/Panel_ArcanaBox", NoCardText = "沒有成為對象的聖靈";

    const int SideInset = 12, TabInset = 25, BarInset = 25;

    /// <summary>The kind of cards that the box shows, or showed last.</summary>
    public static CardType s_curCardTye;

    /// <summary>Where the list stood when its screen left for a result. Another screen's list begins at its start.</summary>
    static (string Scene, float X)? _initPosition;

    [Ui] CardStrip _gridArcanaItem;
    [Ui] Sprite _backGroundSprite, _attentionTouchBlock;
    [Ui] SceneObject _tabGrid, _nullCardNum, _nullAttention, _nullLvMaxText, _nullJumpBiographies, _nullCompleted;
    [Ui] ArcanaListTab[] _tabList;
    [Ui] Label _attentionLabel, _cardNumLabel, _cardMaxLabel;

    readonly Dictionary<CardType, CardQuery> _filters = [];
    List<MemberData> _allCardList = [];
    SceneObject _owner;
    PartyManager _partyManager;
    CardResourceManager _texManager;
    Action<JumpScene>? _jumpCallback;
    Option? _option;
    bool _isPositionRequested, _hasStarted;

    public ArcanaItemAccessor arcitemAccessor { get; } = new();
    public List<ActiveCard> activeCardList { get; } = [];
    public CardType dispCardType { get; private set => s_curCardTye = field = value; }
    public CardStatusType cardStatusType { get; private set; }

    /// <summary>Where the count dialog is made; without one, beside the box.</summary>
    public SceneObject? nullCommonDialog { get; set; }

    public bool HasActiveCard => activeCardList.Count > 0;
    public IEnumerable<CardListItem> itemList => _gridArcanaItem.Cells;

    /// <summary>Screens that put a weapon card on a character don't list what is only good for alchemy.</summary>
    bool IsForEquipping => _option is { bIsMultiItemSelect: false, dispTabs: [CardType.WeaponEvolve] };

    public static PanelArcanaBox Create(SceneObject holder) => Resources.Instantiate<PanelArcanaBox>(TemplatePath, holder)!;

    public void Initialize(SceneObject owner, PartyManager partyManager, CardResourceManager cardResourceManager, Action<JumpScene>? jumpCallback = null)
    {
        (_owner, _partyManager, _texManager, _jumpCallback) = (owner, partyManager, cardResourceManager, jumpCallback);
        _gridArcanaItem.TellsEmpty = false;
        CreateAllItemList();
        SetArcanaBoxSize(0, 0);
        SetAttentionLabel(false, false);
    }

    public void SetOption(Option option, CardType beginTabType, CardStatusType statusType)
    {
        (_option, dispCardType, cardStatusType) = (option, beginTabType, statusType);
        SetArcanaBoxSize(option.boxHeight, option.boxWidth);
        SetTabDisp(option.dispTabs ?? []);
        SetAttentionLabel(option.bIsAttensionDisp && !HasActiveCard, false);
    }

    public void SetBeginTabType(CardType cardType) => dispCardType = cardType;

    /// <summary>After the server has changed the player's cards.</summary>
    public void SetPartyManager(PartyManager partyManager) => _partyManager = partyManager;

    /// <summary>After the server has changed the player's items.</summary>
    public void CreateAllItemList() => arcitemAccessor.CreateAllItemList();

    /// <summary>Keeps how a tab is sorted and filtered, and builds nothing.</summary>
    public void SetArcanaItemFilter(CardType cardType, CardQuery query)
    {
        _filters[cardType] = query;
        if (cardType == CardType.Chara)
            SetArcanaFilter(query);
    }

    /// <summary>Chooses the characters for the next list, and builds nothing.</summary>
    public void SetArcanaFilter(CardQuery query) => _allCardList = _partyManager.GetAllCards(query);

    /// <summary>Sorts and filters the tab in front anew.</summary>
    public void InitArcanaList(CardQuery query)
    {
        SetArcanaItemFilter(dispCardType, query);
        CreateList();
    }

    /// <summary>Lists the cards that the owner picks out of all, the newest first.</summary>
    public void InitArcanaList(Func<List<MemberData>, List<MemberData>> filterFunc)
    {
        _allCardList = filterFunc(_partyManager.GetAllCards(new CardQuery(SortType.GetOrder)));
        CreateList();
    }

    public void SetCardStatusType(CardStatusType type)
    {
        cardStatusType = type;
        foreach (var cell in itemList)
            cell.SetStatusDispType(type);
    }

    public void UpdateCardDispState(List<long>? idxList)
    {
        foreach (var cell in itemList.Where(cell => idxList?.Contains(cell.GetCharaIdx()) ?? false))
            cell.SetEventAbility();
    }

    public void UpdateLock(long idx) => itemList.FirstOrDefault(cell => cell.GetCharaIdx() == idx)?.SetLockState(true);
    public int GetCardListItemNum() => HasActiveCard ? itemList.Count() : 0;
    public CardListItem? GetCardListItem(int index) => _gridArcanaItem.CellAt(index);
    public void SetResourceReleaseEnable(bool enable) => _gridArcanaItem._resourceReleaseEnable = enable;
    public void SaveScrollPosition() => _initPosition = (Scenes.Current, _gridArcanaItem.PositionX);
    public void RequestLoadScrollPosition() => _isPositionRequested = true;

    /// <summary>The list is about to be built again, and the player stays where he is in it.</summary>
    public void KeepScrollPosition()
    {
        SaveScrollPosition();
        RequestLoadScrollPosition();
    }

    public void SetCardNum(int num, int max) => (_nullCardNum.Active, _cardNumLabel.Text, _cardMaxLabel.Text) = (true, $"{num}", $"/{max}枚");
    public void SetAttensionMessage(string text) => _attentionLabel.Text = text;

    public void SetAttentionLabel(bool isEnabled, bool isTouchBlock)
    {
        (_attentionLabel.Object.Parent!.Active, _attentionTouchBlock.Object.Active) = (isEnabled, isEnabled && isTouchBlock);
        _gridArcanaItem._isShowAutoScrollButton = !_attentionTouchBlock.Object.Active && !SequenceManager.IsTutorial();
    }

    /// <summary>Covers the list with a text, or with none uncovers it.</summary>
    public void SetAttention(string? text)
    {
        SetAttensionMessage(text ?? "");
        SetAttentionLabel(text is not null, isTouchBlock: true);
    }

    /// <summary>A base that can't grow any more is sent on to its biography, unless that is complete too.</summary>
    public void ShowLvMaxTexts(bool isLvMax, bool isGroupExpansionAwareness)
    {
        (_gridArcanaItem.Object.Active, _nullAttention.Active, _nullLvMaxText.Active) = (!isLvMax, !isLvMax, isLvMax);
        (_nullJumpBiographies.Active, _nullCompleted.Active) = (!isGroupExpansionAwareness, isGroupExpansionAwareness);
    }

    /// <summary>Shows another kind; what was chosen stays chosen.</summary>
    public void OnTab(CardType cardType)
    {
        if (_hasStarted)
            Sfx.Play("SE_TOUCH");
        dispCardType = cardType;
        _owner.Send("OnChangeTab");
        CreateList();
        _owner.Send("OnChangeTab_Post");
    }

    protected override void OnStart()
    {
        if (!_owner)
            return;
        foreach (var tab in _tabList)
            tab.StartsActive(tab.cardType == dispCardType);
        OnTab(dispCardType);
        _hasStarted = true;
    }

    protected override void OnLate()
    {
        if (!_isPositionRequested || !_hasStarted)
            return;
        if (_initPosition is var (scene, x) && scene == Scenes.Current)
            _gridArcanaItem.PositionX = x;
        (_isPositionRequested, _initPosition) = (false, null);
    }

    void SetArcanaBoxSize(int height, int width)
    {
        (width, height) = (width > 0 ? width : _backGroundSprite.Width, height > 0 ? height : _backGroundSprite.Height);
        _backGroundSprite.SetSize(width, height);
        _attentionTouchBlock.SetSize(width - SideInset, height - 2 * TabInset - SideInset / 2);
        _attentionTouchBlock.Get<Collider>()!.Cover(_attentionTouchBlock);
        (_gridArcanaItem.FrameWidth, _gridArcanaItem.BarY) = (width - SideInset, BarInset - height / 2);
        _tabGrid.LocalPosition = new(SideInset - width / 2, height / 2 - TabInset, 0);
        _nullCardNum.LocalPosition = _tabGrid.LocalPosition with { X = -_tabGrid.LocalX };
    }

    void SetTabDisp(CardType[] shown)
    {
        var x = 0f;
        foreach (var tab in _tabList)
        {
            tab.Object.Active = shown.Contains(tab.cardType);
            if (!tab.Object.Active)
                continue;
            tab.SetDesign(tab.cardType == shown.Min() ? ArcanaListTab.TabPos.Top : ArcanaListTab.TabPos.Middle);
            tab.Object.LocalX = x + tab.tabWidth / 2;
            x += tab.tabWidth;
        }
    }

    void CreateList()
    {
        if (!_gridArcanaItem.Object.Active)
            return;
        var filter = _filters.GetValueOrDefault(dispCardType);
        activeCardList.Clear();
        activeCardList.AddRange(dispCardType is CardType.Chara or CardType.CharaLimitBreak
            ? _allCardList.Where(member => member.cardInfo?.type is CardType.Chara or CardType.CharaLimitBreak).Select(member => new ActiveCard(member, null))
            : ListItems(filter ?? new(SortType.Rarity)).Select(item => new ActiveCard(null, item)));
        _gridArcanaItem.Show(activeCardList.Count, _texManager, Object, "'CardListItem_'000", Fill);
        if (filter is not null)
            _owner.Send("SetSortState", IsForEquipping ? (filter with { Filters = filter.Filters.FindAll(IsOwnChoice) }).IsFiltered : filter.IsFiltered);

        // The kind of weapon is the screen's choice, not the player's.
        static bool IsOwnChoice(int filter) => (FilterType)filter is < FilterType.Weapon_Type0 or > FilterType.WeaponRank_S;
    }

    IEnumerable<ArcanaItem> ListItems(CardQuery query) =>
        (arcitemAccessor.GetArcanaItemList(dispCardType, query.Sort, query.Order, query.Tab, query.Filters.ConvertAll(tick => (FilterType)tick), query.Word) ?? [])
        .Where(item => !IsForEquipping || item.wEvoParam is { } row && !(row.IsAlchemyMaterial() && row.IsNobodyEquip()));

    void Fill(CardListItem cell)
    {
        var (member, item) = activeCardList[cell.GetIndex()];
        if (item is null)
            cell.SetCardInfo(member);
        else
            cell.SetArcanaItem(item);
        cell.SetItemDispType(_option?.dispType ?? CardListDispType.CardList);
        cell.SetStatusDispType(cardStatusType);
        cell.EnableItem();
        BuildCardItemOption(cell);
    }

    void OnButtonSelect(CardListItem cell)
    {
        if (((object?)cell.GetMemberData() ?? cell.GetArcanaItem()) is not { } shown)
            return;
        if (_gridArcanaItem._resourceReleaseEnable)
            _texManager.UnloadResouces(0, force: true);
        _owner.Send("ShowCardInfo", shown);
    }

    void OnLockSelect(CardListItem cell)
    {
        if (cell.GetCardInfo() is not null)
            _owner.Send(nameof(OnLockSelect), cell);
    }

    void OnTapJumpBiographies() => _jumpCallback?.Invoke(JumpScene.Biographies);
}
