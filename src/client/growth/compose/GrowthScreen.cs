/*
 * Runs the common part of a growth screen as a state machine on _state, which nearly all handlers
 * test before they act. OnStart sets up the edge, box, base and card list in that order. Choosing
 * a base goes from Top to BaseSelect, then through SetBaseCharacter and Switch to Wait, and
 * OnEndTween_CharaList brings back Top. The information screen can interrupt Top or BaseSelect,
 * and CloseCharaInfo restores whichever it was. The box and the card list share one PartyManager,
 * in which the current base is marked, and derived screens draw through ShowBase and RedrawTop.
 */
using static Veylorn.CardListItem;
using static Veylorn.PanelCommonEdge;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>
/// A screen on which one card gains by materials: the base at the left, the card box beside it, the bar below. It knows the ways
/// to the list of bases, to a card's information and out of the scene; each kind of growth adds its rules.
/// </summary>
public abstract partial class GrowthScreen : Component
{
    public enum DispState { Top, Dialog, BaseSelect, CharaInfo, ResCheck, Wait, Sort, End, Error }

    protected const string ChooseBaseText = "請先選擇BASE";

    [Ui] protected PanelArcanaBox _panelArcanaBox;
    [Ui] protected ComposeBottomInfo _bottomInfo;
    [Ui] protected PanelCardList _panelCardList;
    [Ui] protected PanelCommonEdge _panelCommonEdge;
    [Ui] protected CardResourceManager _cardResourceManager;
    [Ui] protected SceneObject _nullCheckDialog, _root3D;
    [Ui] SceneObject _nullTop, _nullCharaInfo;
    [Ui] Camera _camera;

    protected PartyManager _partyManager;
    protected DispState _state;

    CharaInfo? _charaInfo;
    PanelWebDialog? _webDialog;
    /// <summary>
    /// Top or BaseSelect, whichever the information screen interrupted; CloseCharaInfo goes back to
    /// it.
    /// </summary>
    DispState _stateBeforeInfo;
    /// <summary>
    /// Null while the information screen shows an item instead of a card.
    /// </summary>
    CardInfo? _shownCard;

    protected static PlayerInfo Player => DataManager.user.player!;
    protected List<PanelArcanaBox.SelectedArcana> Selection => _panelArcanaBox.selectArcanaList;

    protected abstract CardInfo? BaseCard { get; }
    protected abstract ListType BaseListType { get; }
    protected abstract ObjectType[] EdgeButtons { get; }
    protected abstract string HelpPage { get; }

    /// <summary>The base follows the player from one of these screens to the next.</summary>
    protected virtual bool SharesBase => true;
    protected virtual CharaInfo.SideMenuType InfoMenu => CharaInfo.SideMenuType.Compose;

    /// <summary>Gives the box and the bar their options.</summary>
    protected abstract void Initialize();
    protected abstract void ShowBase(CardInfo? card);
    protected abstract void RedrawTop(bool listUpdate);
    protected abstract void WeaponChanged(CardInfo card);

    protected virtual bool CanBeBase(CardInfo card) => card.type == CardType.Chara;
    protected virtual void JumpSceneCallback(PanelArcanaBox.JumpScene scene) { }
    protected virtual void OnOpened() { }

    /// <summary>The base was in the list of bases, or on the information screen, where its weapon can be changed.</summary>
    protected virtual void OnBaseSeen() { }

    protected override void OnStart()
    {
        // Without a player nothing is set up, since the steps below read the player's cards.
        if (DataManager.user.player is null)
            return;
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        _panelCommonEdge.Initialize(Object);
        _panelCommonEdge.panelCommonMenu?.OnCommonMenuExec += OnCommonMenuExec;
        PanelCommonEdgeStaticHolder.AddCommonEdge(_panelCommonEdge);
        _panelArcanaBox.Initialize(Object, _partyManager = new(), _cardResourceManager, JumpSceneCallback);
        Initialize();
        _panelArcanaBox.RequestLoadScrollPosition();
        // Follows Initialize, because ShowBase works on the box that was given its options there.
        // A remembered index that finds no card, or a card that CanBeBase refuses, opens the
        // screen without a base.
        SetBaseArcana(SharesBase && Player.GetCardInfoByIndex(PanelCompose._lastSelectCharaIdx) is { } last && CanBeBase(last) ? last : null);
        _panelCardList.InitCardList(Object, _partyManager, _cardResourceManager, BaseListType);
        _panelCardList.PanelCommonMenu = _panelCommonEdge.panelCommonMenu;
        _panelCardList.SetTweenEventReceiver(Object, nameof(OnEndTween_CharaList));
        _panelCardList.Dismiss(skip: true);
        OnOpened();
    }

    protected override void OnFrame()
    {
        // The poll that passes this screen stands last, so it is reached only when no tutorial,
        // transition or dialog holds the screen.
        if (_state != DispState.Top || !SequenceManager.PollBackButton() || SequenceManager.IsTutorial() || !SequenceManager.IsTransitionStateNone()
            || _panelCommonEdge.IsDispDialog || _webDialog || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_FIX");
        OnTouchClose();
    }

    protected void ShowCost(long cost)
    {
        // Cost and gold are shown even when gold is short: with a cost of 5000 and 4999 owned, the
        // second figure is red. The button stays enabled in that case, and Check answers the press
        // with a notice.
        _bottomInfo.SetMoney(cost, red: false);
        _bottomInfo.SetPlayerMoney(Player.GetItemNum((int)ItemCode.GOLD), red: Player.GetItemNum((int)ItemCode.GOLD) < cost);
        _bottomInfo.SetButtonEnable(_state == DispState.Top && BaseCard is not null && Selection.Count > 0);
    }

    /// <summary>
    /// A missing base is reported before missing materials; with both present the attention text is
    /// null.
    /// </summary>
    protected void SetArcanaBoxAttention() =>
        _panelArcanaBox.SetAttention(BaseCard is null ? ChooseBaseText : _panelArcanaBox.HasActiveCard ? null : PanelArcanaBox.NoCardText);

    protected void OpenWeb(string page)
    {
        if (!_webDialog)
            _webDialog = this.OpenHelp(page);
    }

    protected virtual void OnTouchBaseSelect()
    {
        if (_state != DispState.Top)
            return;
        // Set before the fade starts, so that another tap is refused, and read by ShowTop in the
        // callback to decide whether the edge is hidden.
        _state = DispState.BaseSelect;
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            ShowTop(false);
            _panelCardList.CreateCardList(BaseListType, _partyManager.MainPartyIdx);
            _panelCardList.SetCardNumInfo();
            _panelCardList.BringIn();
        });
    }

    protected virtual void SetBaseCharacter(CardInfo? card)
    {
        // A choice counts only once the list is fully in; taps during its movement are dropped.
        if (_state != DispState.BaseSelect || !_panelCardList.IsPanelIn())
            return;
        SetBaseArcana(card);
        // A null card stores -1, so deselecting the base also carries over to the next screen that
        // shares it.
        if (SharesBase)
            PanelCompose._lastSelectCharaIdx = card?.idx ?? -1;
        Switch();
    }

    protected virtual void OnTouchSwitchState_CardList(CardStatusType status) => _panelCardList.SetStatusType(_panelCardList.GetNextCardStatusType(status));

    protected void ExitSeqCompose(string scene, bool stopsMusic = false)
    {
        _state = DispState.End;
        if (stopsMusic)
            SoundManager.GetBgmPlayer().FadeOut(0.5f);
        SequenceManager.ChangeSequence(scene, TransitionType.FadeWait);
    }

    void SetBaseArcana(CardInfo? card)
    {
        // The old base's mark goes before the new one is set. The selection is emptied as well,
        // because its materials were picked for the former base, and ShowBase then draws from the
        // clean state.
        _partyManager.ResetComposeState();
        if (card is not null)
            _partyManager.ChangeTypeCompose(card, ComposeType.Base);
        _panelArcanaBox.SetArcanaList([]);
        ShowBase(card);
    }

    void ShowTop(bool show)
    {
        _nullTop.Active = show;
        foreach (var button in EdgeButtons.Append(ObjectType.Close))
            _panelCommonEdge.SetObjectActive(button, show);
        // That list brings a menu of its own.
        _panelCommonEdge.Object.Active = _state != DispState.BaseSelect || BaseListType != ListType.LimitBreakBase;
    }

    void DeSelectBaseItem() => SetBaseCharacter(null);

    void Switch()
    {
        if (_state != DispState.BaseSelect)
            return;
        // Wait refuses further choices during the transition, and tells OnEndTween_CharaList that
        // the list is leaving, not arriving.
        _state = DispState.Wait;
        _panelCardList.SetUpdateState(false);
        SequenceManager.StartTransition(TransitionType.FadeWait, () => _panelCardList.Dismiss(skip: true));
    }

    void OnEndTween_CharaList()
    {
        // Runs when the list has finished moving either way. On arrival the state is still
        // BaseSelect and only the transition is finished; on leaving, the state becomes Top and
        // everything is redrawn. After End it returns first, so that the transition out of the
        // scene is not finished here.
        if (_state == DispState.End)
            return;
        SequenceManager.FinishTransition();
        if (_state == DispState.BaseSelect)
            return;
        _state = DispState.Top;
        ShowTop(true);
        OnBaseSeen();
        RedrawTop(listUpdate: true);
    }

    void ShowCardInfo(MemberData member) => ShowCardInfo(member.cardInfo!);
    void ShowCardInfo(CardInfo card) => OpenInfo(card)?.Show(card, InfoMenu, null, -1);
    void ShowCardInfo(ArcanaItem item) => OpenInfo(null)?.Show(item);

    /// <summary>
    /// Gives null outside Top and BaseSelect, and the callers' null-conditional calls then show
    /// nothing. The screen is created on first use and kept. The tuple's right side is evaluated
    /// before it is assigned, so _stateBeforeInfo receives the old state, not CharaInfo.
    /// </summary>
    CharaInfo? OpenInfo(CardInfo? card)
    {
        if (_state is not (DispState.Top or DispState.BaseSelect))
            return null;
        if (!_charaInfo)
            (_charaInfo = CharaInfo.Create(_nullCharaInfo))!.Initialize(_camera, Object, InfoMenu, _root3D, _panelCommonEdge.panelCommonMenu);
        (_stateBeforeInfo, _state, _shownCard) = (_state, DispState.CharaInfo, card);
        _panelCardList.Hide(true);
        ShowTop(false);
        return _charaInfo;
    }

    void OnClickExit()
    {
        if (_state == DispState.CharaInfo)
            CloseCharaInfo();
    }

    void CloseCharaInfo()
    {
        // Restored first, because ShowTop and the choice below depend on it.
        _state = _stateBeforeInfo;
        ShowTop(_state == DispState.Top);
        if (_state == DispState.BaseSelect)
        {
            // Brings the list back with the index of the card that was shown, or -1 if there was
            // none.
            _panelCardList.BringIn([_shownCard?.idx ?? -1], skip: true);
            return;
        }
        // The information screen can change the base's weapon, so the base is treated as seen
        // again, but only if it was the card shown.
        if (_shownCard is not null && _shownCard.idx == BaseCard?.idx)
            OnBaseSeen();
        // A card that was locked meanwhile leaves the selection.
        _panelArcanaBox.UpdateItemState();
        // Asked for before the redraw, which may rebuild the list and would otherwise lose the
        // player's place in it. After an item the list is not rebuilt.
        _panelArcanaBox.KeepScrollPosition();
        RedrawTop(listUpdate: _shownCard is not null);
    }

    void OnClickMap()
    {
        if (_state != DispState.CharaInfo)
            return;
        // End is set here for both ways out, as GoToPlace does not pass through ExitSeqCompose.
        _state = DispState.End;
        if (_charaInfo!.GetSelectedQuest() is { } quest)
            SequenceManager.GoToPlace(quest.area_id, quest.place_id, quest.quest_id);
        else
            ExitSeqCompose("Map");
    }

    void OnTouchClose()
    {
        if (_state is DispState.Top or DispState.BaseSelect)
            ExitSeqCompose("Map");
    }

    /// <summary>
    /// The menu waits for mayGo before it leaves. From the information screen the answer is left to
    /// SaveLockAndWeapon, so that changes to lock and weapon are saved first; elsewhere it is yes
    /// at once.
    /// </summary>
    void OnCommonMenuExec(Action<bool> mayGo)
    {
        if (_state == DispState.CharaInfo)
            _charaInfo!.SaveLockAndWeapon(mayGo);
        else
            mayGo(true);
    }

    void OnTouchClearAll()
    {
        // Only the selection changes, so cost and preview are redrawn and the list stays.
        _panelArcanaBox.ClearCurrentSelectItem();
        RedrawTop(listUpdate: false);
    }

    void OnChangeSelectedCard() => RedrawTop(listUpdate: false);
    void OnTouchHelp() => OpenWeb(HelpPage);
    void SetSortState(bool sorted) => _panelCommonEdge.SetSortState(sorted);
}
