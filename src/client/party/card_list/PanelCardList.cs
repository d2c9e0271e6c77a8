/*
 * Runs the card list itself: it fetches the members, fills the cells, slides in and out, and
 * handles sorting and the back key. A screen calls InitCardList first, then CreateCardList to load
 * a kind of list, then BringIn to show it; Dismiss or Hide takes it away. CreateCardList loads the
 * stored query, gets _cardList from PartyManager and lets the strip call Fill for its cells.
 * Choices in the sort window come back through ExecFilterSort, which saves them and builds the
 * list again. Input depends on _updatePanel, set while the panel is shown, and on _isPanelIn, set
 * once its slide is over.
 */
using static Veylorn.CardListItem;
using static Veylorn.PanelCommonEdge;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>
/// The strip of cards that screens embed to let the player pick one. It asks the model for the list of its kind, offers
/// the sort window, and tells its screen by message. All kinds but those of the party screens bring their own edge bar.
/// </summary>
public sealed partial class PanelCardList : Component
{
    public enum ListTagType { Design, SystemFont, SystemFontGreen, Max }

    public const string TemplatePath = "2D/Prefab/Party/Ver3/Panel_CardList";

    const int EdgeDepth = 202, Pitch = 150, WeaponPitch = 160;

    [Ui] CardStrip _strip;
    [Ui] Tween _tweenChara;
    [Ui] SceneObject _touchBlock;
    [Ui] SceneObject _nullList, _nullCommonEdge, _nullCommonDialog, _nullSortSelect, _nullCardNum;
    [Ui] SceneObject[] _listTagType;
    [Ui] Label _txtCardNum, _txtCardMaxNum, _txtListInfo;
    [Ui] PartyCostView _costView;

    SceneObject _seqObj;
    PartyManager _partyManager;
    CardResourceManager _resourceManager;
    PanelCommonEdge? _commonEdge;
    PanelSortFilter? _panelFilter;
    /// <summary>
    /// Hears the end of each slide, in or out, through the message named in _reciverFuncName.
    /// </summary>
    SceneObject? _tweenEventReceiver;
    string _reciverFuncName = "";
    List<MemberData> _cardList = [];
    ListType _listType = ListType.Max;
    int _curPartyIdx, _totalCost, _maxCost;
    /// <summary>
    /// Two stages: _updatePanel goes on when the panel is shown, _isPanelIn only when the slide has
    /// ended. Tapping a card needs both, the info button on a card just the first.
    /// </summary>
    bool _updatePanel, _isPanelIn;

    public ListType CurrentListType => _listType;

    /// <summary>The screen's main menu, which may want the back key for itself.</summary>
    public PanelCommonMenu? PanelCommonMenu { private get; set; }

    public bool IsPanelIn() => _isPanelIn;
    public bool IsSortListIn() => _panelFilter && _panelFilter.IsPanelIn();
    public void SetUpdateState(bool update) => _updatePanel = update;
    public void SetTweenEventReceiver(SceneObject? obj, string funcName) => (_tweenEventReceiver, _reciverFuncName) = (obj, funcName);

    /// <param name="callbackSelectCard">In the list of own helpers: hears the chosen card, or null when the present one is taken out.</param>
    public void InitCardList(SceneObject sequenceObj, PartyManager partyManager, CardResourceManager resourceManager, ListType type,
        Action<CardInfo?>? callbackSelectCard = null)
    {
        (_seqObj, _partyManager, _resourceManager, _listType) = (sequenceObj, partyManager, resourceManager, type);
        (_callbackSelectCard, _curSelectNum, _updatePanel) = (callbackSelectCard, 0, false);
        // These two kinds make no edge bar, so _commonEdge can be null and is reached with ?. in
        // the rest of the class.
        if (type is not (ListType.PartySelect or ListType.OwnHelperBase))
        {
            // Made once and kept when the panel is set up again. It must exist before
            // SetListDispItems, which switches its buttons.
            _commonEdge ??= Resources.Instantiate<PanelCommonEdge>("2D/Prefab/Common/Ver3/Panel_CommonEdge", _nullCommonEdge)!;
            _commonEdge.Initialize(Object, EdgeDepth, HasOwnMenu(type));
        }
        _strip._isShowAutoScrollButton = !SequenceManager.IsTutorial();
        DropSortPanel();
        SetListDispItems(type);
        ResetSortWeaponChanged();
    }

    public void CreateCardList(ListType type, int partyIdx)
    {
        _nullList.Active = true;
        // Compared before _listType is overwritten. A list rebuilt for the same kind keeps its
        // sort window, which ExecFilterSort relies on, since it closes that window after the
        // rebuild.
        if (type != _listType)
        {
            DropSortPanel();
            SetListDispItems(type);
        }
        (_listType, _curPartyIdx) = (type, partyIdx);
        // Needs the new _listType, and has to precede the filling of the cells.
        UpdateSelectedCardNum();
        // The tutorial points at cards by their places.
        var query = SequenceManager.IsTutorial() ? new(type == ListType.Alchemy ? SortType.CardNum : SortType.Party) : _partyManager.LoadQuery(type);
        // ListOf reads _curPartyIdx, and Fill reads _cardList by cell index, so the three must be
        // set in this order before the strip is shown. A null list becomes an empty one.
        _cardList = ListOf(type, query) ?? [];
        SetListInfo(type);
        SetSortState(query.IsFiltered);
        _strip.Pitch = type is ListType.WeaponComposeBase or ListType.WeaponSkinBase ? WeaponPitch : Pitch;
        _strip.Show(_cardList.Count, _resourceManager, Object, "'CardListItem_'000", Fill);
        SetStatusType(CurrentStatus);
        ResetSortWeaponChanged();
    }

    public void BringIn(bool skip = false) => BringIn(null, skip);

    /// <param name="updateIdxList">Cards whose weapons have changed.</param>
    public void BringIn(List<long>? updateIdxList, bool skip = false)
    {
        // The objects must be active before they can slide. This also sets _updatePanel, but card
        // taps wait for _isPanelIn at the end of the slide.
        Show(true);
        Slide(TweenDirection.Forward, skip);
        foreach (var cell in _strip.Cells.Where(cell => updateIdxList?.Contains(cell.GetCharaIdx()) ?? false))
            cell.ResetWeaponStatus();
        SetStatusType(CurrentStatus);
    }

    /// <summary>
    /// Input and the edge bar go off at once, while the cards slide out. If the list is not live,
    /// the slide is skipped and its end state set directly.
    /// </summary>
    public void Dismiss(bool skip)
    {
        (_updatePanel, _nullCommonEdge.Active) = (false, false);
        _panelFilter?.Dismiss();
        Slide(TweenDirection.Reverse, skip || !_nullList.IsLive);
    }

    /// <summary>Steps aside for another screen, or comes back, as it was.</summary>
    public void Hide(bool hide)
    {
        // No slide here, so _isPanelIn is set by hand, and the scroll position stays because
        // OnFinishTweenList does not run.
        Show(!hide);
        _isPanelIn = !hide;
        if (hide)
            _panelFilter?.Dismiss();
    }

    public void SetCostInfo(int totalCost, int costMax)
    {
        (_totalCost, _maxCost) = (totalCost, costMax);
        _costView.Show(totalCost, costMax);
    }

    public void EnableCostInfo(bool enable)
    {
        _costView.Object.Active = enable;
        // In the tower the cost has no limit, so the view is told to show it that way.
        _costView.SetUnlimited(_partyManager.GetPartyType() == PartyType.Tower);
    }

    /// <summary>
    /// Counts all cards the player owns, not those in _cardList, so a filter does not change it. A
    /// missing card array shows as 0.
    /// </summary>
    public void SetCardNumInfo() =>
        (_txtCardNum.Text, _txtCardMaxNum.Text) = ($"{DataManager.user.player!.card?.Length ?? 0}", $"/{DataManager.user.player.cardMax}");

    public void SetListInfo(ListType type) => _txtListInfo.Text = type == ListType.WeaponSkinBase ? "顯示裝備了刻印武器的聖靈卡" : "";

    public void SetListTagType(ListTagType type)
    {
        // Exactly the tag whose place equals the type is on; a type beyond the array turns them
        // all off.
        for (var i = 0; i < _listTagType.Length; i++)
            _listTagType[i].Active = i == (int)type;
    }

    /// <summary>
    /// Tells both the edge bar and the screen, as the party screens have a sort button but no edge
    /// bar here.
    /// </summary>
    public void SetSortState(bool sorted)
    {
        _commonEdge?.SetSortState(sorted);
        _seqObj.Send(nameof(SetSortState), sorted);
    }

    /// <summary>
    /// Negative places go to the first card.
    /// </summary>
    public void SetFocus(int index) => _strip.ScrollTo(Math.Max(0, index));
    public SceneObject? GetCardItem(int index) => _strip.CellAt(index)?.Object;
    public void DisableScrollList(bool disable) => _strip.CanScroll = !disable;
    public void ResetListPosition() => _strip.ResetPosition();

    public void OnTouchSort()
    {
        // Does nothing if the window is already in, or if the kind keeps no sort settings.
        if (IsSortListIn() || !_listType.HasSettings())
            return;
        if (!_panelFilter)
            _panelFilter = PanelSortFilter.Create(_nullSortSelect, ExecFilterSort, _partyManager, _listType);
        // Loads the stored query at each opening, so choices that were not confirmed last time are
        // gone.
        _panelFilter!.Open(_partyManager.LoadQuery(_listType));
    }

    public void OnTouchClose() => _seqObj.Send(nameof(OnTouchClose));

    public void OnTouchBack()
    {
        // The touch block is up during a slide, so the screen cannot be asked to switch halfway.
        if (_updatePanel && _isPanelIn && !_touchBlock.Active)
            _seqObj.Send("Switch");
    }

    protected override void OnFrame()
    {
        // An open dialog of the edge bar, or a menu that claims the key, comes before this panel.
        var isKeyTaken = PanelCommonMenu is { IsProtectedBackKey: true } || _commonEdge is { IsDispDialog: true };
        // The tests stop at the first reason to leave, so PollBackButton(this) is asked only once
        // everything else permits going back.
        if (!_updatePanel || isKeyTaken || !SequenceManager.PollBackButton() || SequenceManager.IsTutorial() || !SequenceManager.IsTransitionStateNone()
            || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_CANCEL");
        OnTouchBack();
    }

    static bool HasOwnMenu(ListType type) => type is ListType.MaterialSeacher or ListType.LimitBreakBase;

    /// <summary>
    /// Must run after _curPartyIdx is set, since the two member lists depend on it. CheckSelling
    /// narrows all cards to those marked for sale, so releasing a mark there calls for a new list.
    /// Kinds without an arm get all cards.
    /// </summary>
    List<MemberData>? ListOf(ListType type, CardQuery query) => type switch
    {
        ListType.PartySelect => _partyManager.GetPartySelectMember(_curPartyIdx, query),
        ListType.ArcanaList => _partyManager.GetOtherMember(_curPartyIdx, query),
        ListType.CharaComposeBase or ListType.WeaponComposeBase => _partyManager.GetComposeBaseList(query),
        ListType.CharaComposeResource => _partyManager.GetComposeResourceList(query),
        ListType.WeaponSkinBase => _partyManager.GetWeaponSkinBaseList(query),
        ListType.LimitBreakBase => _partyManager.GetLimitBreakBaseList(query),
        ListType.LimitBreakResource => _partyManager.GetLimitBreakResourceList(null),
        ListType.Alchemy => _partyManager.GetAlchemyMaterialList(query),
        ListType.MaterialSeacher => _partyManager.GetSearchBaseList(query),
        ListType.OwnHelperBase => _partyManager.GetOwnHelperBaseList(query),
        ListType.CheckSelling => _partyManager.GetAllCards(query).FindAll(member => _partyManager.IsSellingCard(member.CardIdx)),
        _ => _partyManager.GetAllCards(query),
    };

    /// <summary>
    /// Called by the strip for a cell that is to show a place in the list; the index must lie
    /// within the _cardList set just before. Cells can be filled more than once, so each property
    /// is set again for the new member.
    /// </summary>
    void Fill(CardListItem cell)
    {
        var member = _cardList[cell.GetIndex()];
        var showsSupporter = _listType is ListType.PartySelect or ListType.OwnHelperBase;
        cell.SetCardInfo(member, showsSupporter);
        cell.SetPartyType(_partyManager.GetPartyType());
        cell.SetItemDispType(_listType switch
        {
            ListType.PartySelect => CardListDispType.PartySelect,
            ListType.ArcanaList => CardListDispType.CardList,
            ListType.WeaponComposeBase or ListType.WeaponSkinBase => CardListDispType.WepComposeBase,
            ListType.LimitBreakBase => CardListDispType.LimitBreakBase,
            ListType.LimitBreakResource => CardListDispType.LimitBreakResource,
            ListType.MaterialSeacher => CardListDispType.MaterialSearch,
            ListType.OwnHelperBase => CardListDispType.OwnHelperSelect,
            ListType.SellChara or ListType.CheckSelling => CardListDispType.Selling,
            ListType.Alchemy or ListType.CharaComposeResource => CardListDispType.ComposeResource,
            _ => CardListDispType.ComposeBase,
        }, showsSupporter && IsSupporterSkillOpen());
        // The "or" belongs to the pattern, so both kinds of list need IsMember for a party tag.
        if (_listType is ListType.PartySelect or ListType.ArcanaList && member.IsMember)
            cell.SetPartyTag(member._type, SlotOf(member), _partyManager.IsMainParty(_curPartyIdx), _partyManager.IsUzuParty(_curPartyIdx));
        cell.SetStatusDispType(CurrentStatus);
        cell.EnableItem();
        // Comes last, as the state is worked out from the member that SetCardInfo has put into the
        // cell.
        ResetCardState(cell);
    }

    /// <summary>
    /// Substitutes are counted in their own row; all other types use the place in the main party.
    /// </summary>
    int SlotOf(MemberData member) => member._type == CharacterType.Sub
        ? _partyManager.GetSubPartyIdx(_curPartyIdx, member.CardIdx)
        : _partyManager.GetMainPartyIdx(_curPartyIdx, member.CardIdx);

    void SetListDispItems(ListType type)
    {
        SetListTagType(type == ListType.CheckSelling ? ListTagType.SystemFont : ListTagType.Design);
        _nullCardNum.Active = type is not (ListType.PartySelect or ListType.MaterialSeacher or ListType.OwnHelperBase);
        EnableCostInfo(type == ListType.PartySelect);
        // Sets each button on or off, so nothing is left over when the same edge bar goes from one
        // kind of list to another.
        for (ObjectType button = 0; button < ObjectType.Max; button++)
            _commonEdge?.SetObjectActive(button, button switch
            {
                ObjectType.Close or ObjectType.Back => true,
                ObjectType.Sort => type.HasSettings(),
                ObjectType.CommonMenu => HasOwnMenu(type),
                ObjectType.SwitchState => type != ListType.PartySelect,
                _ => false,
            });
    }

    void Show(bool show)
    {
        _nullList.Active = _nullCommonEdge.Active = _updatePanel = show;
        if (!show)
            return;
        // Party, cost or marks may have changed while the panel was away, so the cells are enabled
        // and their states worked out again. Hiding leaves them as they are.
        foreach (var cell in _strip.Cells)
            cell.EnableItem();
        ResetCardState();
    }

    void Slide(TweenDirection direction, bool skip)
    {
        // Blocks touches until OnFinishTweenList lifts it, which therefore has to run at the end
        // of a played slide too.
        _touchBlock.Active = true;
        _tweenChara.Play(direction);
        if (!skip)
            return;
        // Puts the cards at the end of the slide at once. Play has to come first, because
        // OnFinishTweenList goes by the direction it set.
        _tweenChara.Rest(atEnd: direction == TweenDirection.Forward);
        OnFinishTweenList();
    }

    void OnFinishTweenList()
    {
        // The direction tells which slide has ended: forward leaves the panel in, reverse takes it
        // out, scrolls back to the start and switches the list off.
        _isPanelIn = _tweenChara.Direction == TweenDirection.Forward;
        if (!_isPanelIn)
            ResetListPosition();
        (_nullList.Active, _touchBlock.Active) = (_isPanelIn, false);
        _tweenEventReceiver?.Send(_reciverFuncName);
    }

    void ExecFilterSort(bool ret)
    {
        // Nothing is saved or rebuilt when the window reports false.
        if (!ret)
            return;
        // Saved before the rebuild, because CreateCardList loads its query from the store.
        _partyManager.SaveQuery(_listType, _panelFilter!.GetQuery());
        CreateCardList(_listType, _curPartyIdx);
        _panelFilter.Dismiss();
    }

    /// <summary>The window is made for one kind of list.</summary>
    void DropSortPanel()
    {
        _panelFilter?.Dismiss(destroy: true);
        // Cleared so that OnTouchSort makes a new window for the present kind instead of opening
        // the destroyed one.
        _panelFilter = null;
    }
}
