/*
 * Sets up a full-screen card box and handles its tabs, sorting and status line, while subclasses
 * supply the storage keys, the kept status and the close action. OnStart prepares the box and the
 * edge, calls the subclass's Initialize, then loads the saved filters and the card count. _state
 * guards input: the back key, the status switch and the sort button work only in Top. Sorting
 * leaves Top, and ExecFilterSort returns to it.
 */
using static Veylorn.CardListItem;
using static Veylorn.PanelCommonEdge;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>A screen that the whole card box fills: four tabs, each with its saved sorting and its line of figures.</summary>
public abstract class CardBoxScreen : Component
{
    public enum DispState { Top, Sort, CharaInfo, FilteringSelect, CheckRes, LockWait, End }

    protected static readonly CardType[] s_dispTypes = [CardType.Chara, CardType.CharaReinforce, CardType.WeaponEvolve, CardType.WeaponReinforce];

    [Ui] protected PanelArcanaBox _panelArcanaBox;
    [Ui] protected PanelCommonEdge _panelCommonEdge;
    [Ui] protected CardResourceManager _cardResourceManager;
    [Ui] protected SceneObject _nullDialog;

    protected PartyManager _partyManager;
    protected DispState _state;

    PanelSortFilter? _panelFilter;

    protected static PlayerInfo Player => DataManager.user.player!;
    protected CardType Tab => _panelArcanaBox.dispCardType;

    bool HasStatusCycle => Tab is CardType.Chara or CardType.WeaponEvolve;

    /// <summary>Under which kind a tab's settings are saved.</summary>
    protected abstract ListType GetSortListType(CardType tab);

    /// <summary>The line that the tab in front shows, which outlives the scene.</summary>
    protected abstract ref CardStatusType Status { get; }

    protected abstract void Initialize();
    protected abstract void OnTouchClose();

    protected override void OnStart()
    {
        // Without a player nothing is set up, and the transition isn't finished here either.
        if (DataManager.user.player is null)
            return;
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        _panelArcanaBox.Initialize(Object, _partyManager = new(), _cardResourceManager);
        _panelCommonEdge.Initialize(Object);
        _panelCommonEdge.SetObjectActive(ObjectType.Close, true);
        _panelCommonEdge.SetObjectActive(ObjectType.Sort, true);
        PanelCommonEdgeStaticHolder.AddCommonEdge(_panelCommonEdge);
        // Runs after the box, the edge and _partyManager are ready, so subclasses may use them,
        // but before the filters are loaded.
        Initialize();
        LoadFilters();
        UpdateCardNumInfo();
        SequenceManager.FinishTransition();
    }

    protected override void OnFrame()
    {
        // The call that passes this screen stands last, so it is skipped unless the other
        // conditions hold.
        if (_state != DispState.Top || !SequenceManager.PollBackButton() || !SequenceManager.IsTransitionStateNone() || _panelCommonEdge.IsDispDialog
            || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_FIX");
        OnTouchClose();
    }

    protected void LoadFilters()
    {
        // Loads the filters of all four tabs, not just the one in front, each under its own saved
        // kind.
        foreach (var tab in s_dispTypes)
            _panelArcanaBox.SetArcanaItemFilter(tab, _partyManager.LoadQuery(GetSortListType(tab)));
    }

    protected void InitArcanaList()
    {
        _panelArcanaBox.InitArcanaList(_partyManager.LoadQuery(GetSortListType(Tab)));
        // Must follow the list's set-up, because the text depends on whether any card is left in
        // it.
        OnChangeTab_Post();
    }

    protected virtual void UpdateCardNumInfo() => _panelArcanaBox.SetCardNum(Player.card?.Length ?? 0, Player.cardMax);

    protected virtual void OnChangeTab()
    {
        _panelCommonEdge.SetObjectActive(ObjectType.SwitchState, HasStatusCycle);
        _panelCommonEdge.SetObjectActive(ObjectType.StorageExpansion, Tab == CardType.Chara);
        if (!HasStatusCycle)
            return;
        _panelArcanaBox.SetCardStatusType(Status);
        // The box gets the present status, but the edge gets the next one, which is what
        // OnTouchSwitchState would change to.
        _panelCommonEdge.SetCardStatusType((int)PanelCardList.GetNextCardStatusType(GetSortListType(Tab), Status), isCycle: Tab == CardType.Chara);
    }

    void OnChangeTab_Post() => _panelArcanaBox.SetAttention(_panelArcanaBox.HasActiveCard ? null : PanelArcanaBox.NoCardText);
    void SetSortState(bool sorted) => _panelCommonEdge.SetSortState(sorted);

    void CloseStorageExpansion(bool expand)
    {
        if (expand)
            UpdateCardNumInfo();
    }

    void OnTouchSwitchState()
    {
        if (_state != DispState.Top || !HasStatusCycle)
            return;
        // Status returns a reference, so this writes straight into the subclass's storage.
        // OnChangeTab then shows the new status.
        Status = PanelCardList.GetNextCardStatusType(GetSortListType(Tab), Status);
        OnChangeTab();
    }

    void OnTouchSort()
    {
        if (_state != DispState.Top)
            return;
        // Keeps a second panel from opening, and the back key and status switch from acting, until
        // ExecFilterSort runs.
        _state = DispState.Sort;
        _panelFilter = PanelSortFilter.Create(_nullDialog, ExecFilterSort, _partyManager, GetSortListType(Tab))!;
        _panelFilter.Open(_partyManager.LoadQuery(GetSortListType(Tab)));
    }

    void ExecFilterSort(bool ret)
    {
        _state = DispState.Top;
        // If the tab in front is no longer the one the panel was opened for, its query is dropped
        // rather than saved under the wrong kind.
        if (ret && _panelFilter!.GetCurrentPanelType() == GetSortListType(Tab))
        {
            _partyManager.SaveQuery(GetSortListType(Tab), _panelFilter.GetQuery());
            InitArcanaList();
        }
        // Comes last, because the type and the query are read from the panel above.
        _panelFilter!.Dismiss(destroy: true);
    }
}
