/*
 * Runs a party-editing scene as a state machine, in which _state decides which panel is up and
 * which side buttons are active. OnStart calls the subclass's Open, which picks a party and hands
 * over to Begin; Begin builds the model and both lists before it first calls Enter. After that,
 * taps and panel callbacks move between states through Enter, which remembers one step back for
 * the view of a single card. The lists and the two selectors work on the same _partyManager and
 * are given _curPartyIdx, so the index must change together with the party list.
 */
using static Veylorn.CardListItem;
using static Veylorn.PanelCommonEdge;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>
/// What the scenes for normal and for tower parties share. They show one panel at a time over one model, and send all
/// edits in one request when they are left.
/// </summary>
public abstract partial class SeqPartyBase : Component
{
    /// <summary>
    /// Wait and Max must stay behind the panel states, because InitCardInfo refuses to open a card
    /// from Wait upwards by comparing the order.
    /// </summary>
    public enum DispState { CardList_Party, CardList_Other, CharaInfo, SupporterSelect, HeroicSkillSelect, Wait, Max }

    const int PartySelListWidth = 370, PartySelListDepth = 211;

    /// <summary>The cycles of the status button: over the party, and over the card list.</summary>
    static readonly CardStatusType[][] _statusTypeOrder =
        [[CardStatusType.HP_ATK, CardStatusType.Lv, CardStatusType.Cost], [CardStatusType.HP_ATK, CardStatusType.Lv, CardStatusType.FavorOnly]];

    [Ui] protected PanelPartyList _panelPartyList;
    [Ui] protected PanelCardList _panelCardList;
    [Ui] protected SceneObject _nullWarning;
    [Ui] CardResourceManager _resourceManager;
    [Ui] PanelCommonEdge _panelCommonEdge;
    [Ui] Camera _camera;
    [Ui] SceneObject _nullCharaInfo, _nullSupporterSelect, _nullHeroicSkillSelect, _nullUnionPassive;
    [Ui] SceneObject _nullWarningHolder, _nullPartySelList, _fadeBG, _root3D;

    protected PartyManager _partyManager;
    protected int _curPartyIdx;

    PanelCommonMenu? _panelCommonMenu;
    CharaInfo? _charaInfo;
    PanelSupporterSelect? _supSelector;
    PanelHeroicSkillSelect? _panelHSSelect;
    PanelCommonSelectList? _partySelList;
    UnionPassiveWindow? _unionPassiveWindow;
    PanelWebDialog? _webDialog;
    /// <summary>
    /// _lastState holds one step only. It is what OnClickExit goes back to, so nothing may call
    /// Enter with CharaInfo while a card is already shown.
    /// </summary>
    DispState _state, _lastState;
    /// <summary>
    /// Fixed in Begin. It swaps the menu and close buttons for a single OK on the party list, and
    /// HideMainMenu respects it too.
    /// </summary>
    bool _isQuestEntry;

    public PanelPartyList PartyList => _panelPartyList;
    public PanelCardList CardList => _panelCardList;

    protected DispState State => _state;

    /// <summary>The line of figures on the cards; it outlives the scene.</summary>
    protected abstract CardStatusType StatusType { get; set; }

    protected abstract string ReservesOnlyText { get; }

    /// <summary>The party list has shown a party anew.</summary>
    public virtual void OnPartyShown() => _panelPartyList.SetStatusType(StatusType);

    public bool IsMainMenuOpen() => _panelCommonMenu is { IsDispWindow: true };

    /// <summary>
    /// True only if the list was rebuilt for another party. Choosing the current party again, or a
    /// refusal by RefuseReservesOnly, gives false and leaves the index as it was.
    /// </summary>
    public bool SelectPartyFromPartyIndex(int partyIdx)
    {
        if (partyIdx == _curPartyIdx || RefuseReservesOnly(null))
            return false;
        _panelPartyList.CreatePartyList(_curPartyIdx = partyIdx);
        return true;
    }

    public void BringPartySelList()
    {
        // An open list is closed before the state is looked at, so this method doubles as the
        // list's toggle. OnFrame relies on that for the back key.
        if (_partySelList?.IsOpen() == true)
        {
            Sfx.Play("SE_TOUCH");
            _partySelList.Dismiss();
            ShadeParty(false);
            return;
        }
        if (_state != DispState.CardList_Party)
            return;
        Sfx.Play("SE_TOUCH");
        _partySelList ??= Resources.Instantiate<PanelCommonSelectList>("2D/Prefab/Common/Ver3/Panel_CommonSelectList", _nullPartySelList)!;
        // The list gets the name of SelectParty as text, not a delegate. The method has no direct
        // caller here, yet must keep its one int parameter.
        _partySelList.InitSelectPanel(Object, nameof(SelectParty), PartySelListWidth, PartySelListDepth);
        // One entry for each party in index order, so that the position in the list equals the
        // party index that SelectParty receives.
        _partySelList.CreatePartySelectList([.. Enumerable.Range(0, _partyManager.MemberLists!.Length).Select(Name)], _curPartyIdx);
        _partySelList.BringIn();
        ShadeParty(true);

        string Name(int party) => string.Format(_partyManager.IsMainParty(party) ? "★ {0} ★" : "{0}", GetPartyName(_partyManager.GetPartyType(), party));
    }

    public void SelectHeroicSkill()
    {
        _panelHSSelect ??= Resources.Instantiate<PanelHeroicSkillSelect>(PanelHeroicSkillSelect.TemplatePath, _nullHeroicSkillSelect)!;
        _panelHSSelect.Initialize(Object, _partyManager, _panelCommonMenu, _curPartyIdx, _panelPartyList.GetCurrentPartyName());
        _panelHSSelect.Show(true);
        Enter(DispState.HeroicSkillSelect);
    }

    public void OnTouchHelp()
    {
        Sfx.Play("SE_TOUCH");
        OpenWeb($"help/about_party.html?v={DataManager.getServerTimeMsec()}");
    }

    public void OpenWeb(string path)
    {
        // A second tap while the dialog exists is ignored, so two pages never lie on top of each
        // other.
        if (!_webDialog)
            _webDialog = MapCommonUtil.CreateWeb(Object, "", DataAccessor.getWebURL2(path), null, alwaysHideGoBackButton: false);
    }

    protected sealed override void OnStart()
    {
        // Without a player there is nothing to edit.
        Enabled = DataManager.user.player is not null;
        if (Enabled)
            Open();
    }

    protected abstract void Open();

    /// <param name="isQuestEntry">The player comes from the check before a battle, and has only one way back.</param>
    protected void Begin(PartyType type, int partyIdx, bool isQuestEntry)
    {
        (_partyManager, _curPartyIdx, _isQuestEntry) = (new(type), partyIdx, isQuestEntry);
        _panelCommonEdge.Initialize(Object);
        _panelCommonEdge.SetUnionPassiveButtonText("被動技能\n一覽");
        // The edge owns the menu; the card list and this scene share the same instance. It may be
        // null, hence the guarded subscription below.
        _panelCommonMenu = _panelCardList.PanelCommonMenu = _panelCommonEdge.panelCommonMenu;
        _panelCommonMenu?.OnCommonMenuExec += OnCommonMenuExec;
        _panelCardList.InitCardList(Object, _partyManager, _resourceManager, ListType.PartySelect);
        _panelCardList.SetCardNumInfo();
        _panelPartyList.InitPartyList(this, _partyManager, _resourceManager);
        _panelPartyList.CreatePartyList(partyIdx);
        _panelPartyList.BringIn();
        // Enter comes after both lists are set up, since it sets the status line on both of them
        // and asks _partyManager for the party type.
        Enter(DispState.CardList_Party);
        SequenceManager.FinishTransition();
    }

    /// <summary>The player went from the party to the cards, or back.</summary>
    protected virtual void OnListSwitched() { }

    protected override void OnFrame()
    {
        // The back key is handled here only on the party list, and not during the tutorial or a
        // transition. It first closes an open party selection; the scene is left only when no
        // dialog or web page is up.
        if (_state != DispState.CardList_Party || !SequenceManager.PollBackButton() || SequenceManager.IsTutorial() || !SequenceManager.IsTransitionStateNone())
            return;
        if (_partySelList?.IsOpen() == true)
            BringPartySelList();
        else if (_panelPartyList.EnableAndroidBack() && !_panelCommonEdge.IsDispDialog && !_webDialog && SequenceManager.PollBackButton(this))
        {
            Sfx.Play("SE_FIX");
            ExitPartySeq();
        }
    }

    /// <summary>
    /// Each change of state goes through here, so that _lastState, the warning holder and the side
    /// buttons stay in step. For CharaInfo the side buttons are left untouched.
    /// </summary>
    void Enter(DispState state)
    {
        (_lastState, _state) = (_state, state);
        _nullWarningHolder.Active = state == DispState.CardList_Party;
        if (state != DispState.CharaInfo)
            SetSideMenu(state);
    }

    void SetSideMenu(DispState state)
    {
        // These two states show cards to choose from, so they get the sort button and lose the
        // union passive button.
        var isList = state is DispState.CardList_Other or DispState.SupporterSelect;
        // Each button is set anew on every call, and one without a case goes dark. For example, on
        // the party list before a battle OK is active, while CommonMenu, Close, Back and OwnHelper
        // are not.
        for (ObjectType button = 0; button < ObjectType.Max; button++)
            _panelCommonEdge.SetObjectActive(button, button switch
            {
                ObjectType.CommonMenu or ObjectType.Close => !_isQuestEntry,
                ObjectType.Back => state != DispState.CardList_Party,
                ObjectType.OK => _isQuestEntry && state == DispState.CardList_Party,
                ObjectType.Sort => isList,
                ObjectType.Auto => state == DispState.CardList_Party && _partyManager.GetPartyType() == PartyType.Normal,
                ObjectType.SwitchState => state != DispState.HeroicSkillSelect,
                ObjectType.UnionPassive => !isList && DataManager.unionPassive.IsReleased(),
                ObjectType.OwnHelper => state == DispState.CardList_Party && !_isQuestEntry,
                _ => false,
            });
        // The status stays the same, but the label of its button depends on _state, so it has to
        // be worked out again after the change.
        SetStatus(StatusType);
    }

    /// <summary>The button names what the next tap shows.</summary>
    void SetStatus(CardStatusType status)
    {
        // StatusType is stored first because NextStatus reads it for the label. On the party list,
        // with HP_ATK stored, the button reads Lv.
        _panelPartyList.SetStatusType(StatusType = status);
        _panelCardList.SetStatusType(status);
        _panelCommonEdge.SetCardStatusType((int)NextStatus(), isCycle: true);
    }

    /// <summary>
    /// The supporter selector keeps a status of its own, so its next value comes from there. It
    /// exists by then, as SelectSupporter creates it before entering the state.
    /// </summary>
    CardStatusType NextStatus() => _state == DispState.SupporterSelect
        ? _supSelector!.GetNextCardStatusType(_supSelector.GetCurStatusType())
        : PanelCardList.NextInCycle(_statusTypeOrder[_state == DispState.CardList_Other ? 1 : 0], StatusType);

    /// <summary>
    /// While the selection list lies over the party, the party is darkened and its updating
    /// switched off; both must be undone together.
    /// </summary>
    void ShadeParty(bool isShaded)
    {
        _fadeBG.Active = isShaded;
        _panelPartyList.SetUpdateState(!isShaded);
    }

    /// <summary>
    /// The shade is lifted even if the choice was refused or was the current party; otherwise the
    /// scene would stay dark.
    /// </summary>
    void SelectParty(int partyIdx)
    {
        SelectPartyFromPartyIndex(partyIdx);
        ShadeParty(false);
    }

    void ChangePartyMember() => OpenCardList(ListType.PartySelect);
    void Switch() => SwitchList(false);

    void SwitchList(bool playSE)
    {
        // The pending change target is dropped even when the state allows no switch, so that this
        // must stay above the check.
        _partyManager.SetChangeTarget(null);
        if (_state is not (DispState.CardList_Party or DispState.CardList_Other))
            return;
        if (playSE)
            Sfx.Play(_state == DispState.CardList_Party ? "SE_TOUCH" : "SE_CANCEL");
        if (_state == DispState.CardList_Party)
        {
            OpenCardList(ListType.ArcanaList);
            return;
        }
        // The way back clears the party's changed flags, while OpenCardList clears the others'.
        // OnListSwitched comes last, when _state already names the new list.
        _panelPartyList.Refresh();
        _partyManager.ClearChangedFlgParty();
        _panelCardList.Dismiss(skip: false);
        _panelPartyList.BringIn();
        Enter(DispState.CardList_Party);
        OnListSwitched();
    }

    void OpenCardList(ListType kind)
    {
        // Cost is missing from the card list's cycle, and FavorOnly from the party's. With either
        // one the list opens on HP_ATK, so a party showing Cost gives a button that reads Lv. This
        // must precede Enter, which passes StatusType on to the panels.
        if (StatusType is CardStatusType.Cost or CardStatusType.FavorOnly)
            StatusType = CardStatusType.HP_ATK;
        _panelCardList.CreateCardList(kind, _curPartyIdx);
        _partyManager.ClearChangedFlgOther();
        _panelPartyList.Dismiss();
        _panelCardList.BringIn();
        Enter(DispState.CardList_Other);
        OnListSwitched();
    }

    void SelectSupporter()
    {
        if (!_supSelector)
        {
            _supSelector = PanelSupporterSelect.Create(_nullSupporterSelect)!;
            _supSelector.Initialize(Object, _partyManager, _resourceManager, _panelCommonMenu);
        }
        _supSelector.CreateCardList(_curPartyIdx);
        // The party list is hidden, not dismissed, so that ReturnToParty can bring it back with
        // Hide(false).
        _panelPartyList.Hide(true);
        Enter(DispState.SupporterSelect);
    }

    void OnClickSupporterExit() => ReturnToParty(DispState.SupporterSelect);
    void OnClickHeroicExit() => ReturnToParty(DispState.HeroicSkillSelect);

    void ReturnToParty(DispState from)
    {
        // An exit that arrives when its selector is no longer the current state is dropped, so a
        // repeated one can't pull the player out of another panel.
        if (_state != from)
            return;
        // The refresh makes the list show what was chosen in the selector, which edits the same
        // _partyManager.
        _panelPartyList.Hide(false);
        _panelPartyList.Refresh();
        Enter(DispState.CardList_Party);
    }

    void ShowCardInfo(MemberData member) => InitCardInfo(member.cardInfo, member.SupporterCard, CharaInfo.SideMenuType.Party);
    void ShowHeroicCardInfo(CardInfo card) => InitCardInfo(card, null, CharaInfo.SideMenuType.Kakusei);

    void InitCardInfo(CardInfo? card, CardInfo? supporter, CharaInfo.SideMenuType menu)
    {
        // Opening a card from CharaInfo would store CharaInfo in _lastState and lose the way back.
        // An empty slot has no card and is ignored as well.
        if (card is null || _state is DispState.CharaInfo or >= DispState.Wait)
            return;
        if (!_charaInfo)
            _charaInfo = CharaInfo.Create(_nullCharaInfo)!;
        _charaInfo.Initialize(_camera, Object, menu, _root3D, _panelCommonMenu);
        // _state still names the panel below at this point; after Enter it would be CharaInfo, for
        // which ShowPanel has no case.
        ShowPanel(_state, false);
        Enter(DispState.CharaInfo);
        // A card without an entry in denjuMaster passes -1 as its initiation.
        _charaInfo.Show(card, menu, supporter, DataManager.denjuMaster.Get(card.ID)?.initiation ?? -1);
    }

    void OnClickExit()
    {
        if (_state != DispState.CharaInfo)
            return;
        if (_lastState is DispState.SupporterSelect or DispState.HeroicSkillSelect)
            _charaInfo!.Hide(true);
        ShowPanel(_lastState, true);
        // Going from CardList_Other to a card and back ends in CardList_Other with _lastState at
        // CharaInfo. The panel is shown first, since this call overwrites _lastState.
        Enter(_lastState);
    }

    /// <summary>
    /// Whatever isn't one of the three named states is taken for the supporter selector, so a new
    /// panel state needs its own branch here.
    /// </summary>
    void ShowPanel(DispState state, bool show)
    {
        if (state == DispState.CardList_Party)
            _panelPartyList.Hide(!show);
        else if (state == DispState.CardList_Other)
            _panelCardList.Hide(!show);
        else if (state == DispState.HeroicSkillSelect)
            _panelHSSelect!.Show(show);
        else if (show)
            _supSelector!.Show();
        else
            _supSelector!.Hide();
    }

    void OnTouchSwitchState()
    {
        if (_state == DispState.SupporterSelect)
            _supSelector!.OnSelectSwitchState();
        // Only the two lists advance StatusType. In the supporter selection the selector has just
        // turned its own status, and this call merely renews the button's label.
        SetStatus(_state is DispState.CardList_Party or DispState.CardList_Other ? NextStatus() : StatusType);
    }

    void OnTouchSort()
    {
        if (_state == DispState.SupporterSelect)
            _supSelector!.BringSortList();
        else if (_state == DispState.CardList_Other)
            _panelCardList.OnTouchSort();
    }

    void OnTouchBack()
    {
        // The two selectors decide for themselves what a step back means; the state changes only
        // when an exit callback reaches ReturnToParty.
        if (_state == DispState.HeroicSkillSelect)
            _panelHSSelect!.Back();
        else if (_state == DispState.SupporterSelect)
            _supSelector!.Back();
        else if (_state == DispState.CardList_Other)
            SwitchList(false);
    }

    void CallOpenUnionPassive()
    {
        if (!_unionPassiveWindow)
            _unionPassiveWindow = UnionPassiveWindow.Create(_nullUnionPassive)!;
        // The window is kept after its first use, but the released characters are fetched and
        // sorted again at each opening.
        if (!_unionPassiveWindow.IsOpen())
            _unionPassiveWindow.BringIn(UnionPassiveWindow.Mode.All, DataManager.unionPassive.Released.GetSortedUnionPassiveCharas(), null);
    }

    void OnTouchAuto() => _panelPartyList.OnTouchAuto();
    void SetSortState(bool sorted) => _panelCommonEdge.SetSortState(sorted);
    /// <summary>
    /// Ending the hiding doesn't bring the menu back for a player who came from the check before a
    /// battle.
    /// </summary>
    void HideMainMenu(bool hide) => _panelCommonEdge.SetObjectActive(ObjectType.CommonMenu, !hide && !_isQuestEntry);
    /// <summary>
    /// Weapon changes are only noted in the model here, under the card's idx, and wait for the
    /// common save.
    /// </summary>
    void SaveWeaponChange(CardInfo card) => _partyManager.AddWeaponChangeList(card.idx, card.currentWeapon);
    void SaveWeaponLockChange(CardInfo card) => _partyManager.AddWeaponLockChangeList(card.idx, card.currentWeapon, card.lockedWeapon);
}
