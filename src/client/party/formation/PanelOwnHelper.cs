/*
 * Runs the screen for the player's own helper as a set of views switched by _state: top, helper
 * choice, card info and supporter choice. Enter shows one view and hides the rest, while FadeTo
 * parks the state in Wait until the fade calls it. Choices are written straight into the client's
 * pair list. Exit compares that list with the copies taken in Initialize and saves only when they
 * differ; the common menu saves before it lets the player go. While a save runs the state is Exit,
 * and a failure restores the one before it.
 */
using static Veylorn.CardListItem;
using static Veylorn.PanelCommonEdge;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Shows the own helper with his supporter, and lets the player change both. The pair goes to the server when the screen is left.</summary>
public sealed class PanelOwnHelper : Component
{
    public enum DispState { Init, Top, CharaSelect, CharaInfo, SupporterSelect, Wait, Exit, Max }

    public const string OwnHelperSetName = "自己用幫手設定", TopPictureBundleName = "OwnHelper_01";

    const int NoParty = -1;

    [Ui] SceneObject _ownHelperTop, _nullPanels;
    [Ui] Label _description;
    [Ui] RoyalPlanVipBadge _vipBadge;
    [Ui] SwitchCardBase _switchCardBase;
    [Ui] Picture _topPicture;
    [Ui] PanelCardList _panelCardList;
    [Ui] PanelCommonEdge _panelCommonEdge;

    /// <summary>The pairs as the server knows them.</summary>
    List<HelperDuo> _initHelperDuoList = [];
    SceneObject _root3D;
    Camera _camera;
    CardResourceManager _resourceManager;
    Action<string> _exitCallback;
    PartyManager _partyManager;
    CharaInfo? _charaInfo;
    PanelSupporterSelect? _supportSelector;
    PanelWebDialog? _webDialog;
    /// <summary>
    /// _lastState is the view that card info returns to; _tmpState is the one that a failed save
    /// returns to.
    /// </summary>
    DispState _state, _lastState, _tmpState;
    CardStatusType _statusType;

    /// <summary>
    /// Read anew from the client data on each use, so changes made through it are what gets
    /// compared and saved.
    /// </summary>
    static HelperDuo Duo => DataManager.clientData.GetOwnHelperDuo()!;
    PanelCommonMenu? Menu => _panelCommonEdge.panelCommonMenu;

    /// <summary>
    /// Given to the supporter panel as its callback; without an enabled helper there is nothing to
    /// attach a supporter to, and the choice is dropped.
    /// </summary>
    public static void SaveClientOwnHelperSupporter(long cardIdx)
    {
        if (Duo.IsHelperEnable())
            Duo.KizunaIdx = cardIdx;
    }

    public void Initialize(SceneObject root3D, Camera camera, CardResourceManager cache, Action<string> exitCallback)
    {
        // An empty list gets one blank pair, so that there is a pair to edit. This must precede
        // the copying below, or the comparison on exit would lack it.
        if (DataManager.clientData.ownHelperList is [] and var pairs)
            pairs.Add(new());
        (_root3D, _camera) = (root3D, camera);
        _resourceManager = cache;
        _exitCallback = exitCallback;
        _partyManager = new(PartyType.OwnHelper);
        // Deep copies are needed because the live pairs are edited in place; shared references
        // would always compare as unchanged.
        _initHelperDuoList = DataManager.clientData.ownHelperList.ConvertAll(CopyOf);
        _switchCardBase.Initialize(cache, CardListDispType.OwnHelperBase, SelectBase, CallTapInfo, CallTapSupporter);
        _panelCommonEdge.Initialize(Object);
        Menu?.OnCommonMenuExec += OnCommonMenuExec;
        _panelCardList.InitCardList(Object, _partyManager, cache, ListType.OwnHelperBase, CallSelectCharacter);
        _panelCardList.PanelCommonMenu = Menu;
    }

    public void Show(Texture? topPicture)
    {
        (_topPicture.Texture, _topPicture.Enabled) = (topPicture, topPicture is not null);
        _description.Text = "※只有在有加入VIP通行證的期間中會顯示。";
        if (DataManager.navigation.IsValidOwnHelper(DataManager.getServerTime()))
            _description.Text += $"\n※現在的有效期間…… {DataManager.getTimeString(DataManager.navigation.GetEndTimeOwnHelper(), showSecond: false)} 為止";
        _vipBadge.SetAnimation(true);
        Enter(DispState.Top);
    }

    /// <summary>
    /// A second call is ignored while a dialog is open.
    /// </summary>
    public void OpenWeb(string path)
    {
        if (!_webDialog)
            _webDialog = MapCommonUtil.CreateWeb(Object, "", DataAccessor.getWebURL2(path), null, alwaysHideGoBackButton: false);
    }

    protected override void OnFrame()
    {
        // Handles the back key in the top view only, and polls it last so that a press is not
        // consumed while a dialog, transition or tutorial has precedence.
        if (_state != DispState.Top || SequenceManager.IsTutorial() || !SequenceManager.IsTransitionStateNone() || _panelCommonEdge.IsDispDialog
            || _webDialog || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_CANCEL");
        Exit("Party");
    }

    static HelperDuo CopyOf(HelperDuo pair)
    {
        var copy = new HelperDuo();
        copy.DeepCopy(pair);
        return copy;
    }

    /// <summary>Shows one view and hides the others.</summary>
    void Enter(DispState state)
    {
        (_lastState, _state) = (_state, state);
        _ownHelperTop.Active = state == DispState.Top;
        // The base card is set again on each return, since the helper or supporter may have
        // changed in another view.
        if (state == DispState.Top)
            _switchCardBase.SetCard(_partyManager.GetMainMemberDataFromIndex(Duo.BaseIdx));
        _panelCardList.Hide(state != DispState.CharaSelect);
        if (state == DispState.SupporterSelect)
            _supportSelector!.Show();
        else
            _supportSelector?.Hide();
        _charaInfo?.CharaInfoRoot.Active = state == DispState.CharaInfo;
        // Card info leaves the edge buttons and the status display as they are.
        if (state == DispState.CharaInfo)
            return;
        // The top view offers the way back to the party; the two lists offer back and sort
        // instead.
        for (ObjectType button = 0; button < ObjectType.Max; button++)
            _panelCommonEdge.SetObjectActive(button, button is ObjectType.CommonMenu or ObjectType.Close or ObjectType.SwitchState
                || (state == DispState.Top ? button is ObjectType.ReturnParty : button is ObjectType.Back or ObjectType.Sort));
        SetDispStatus(_statusType);
    }

    void FadeTo(Action show)
    {
        // Waiting makes taps on cards and buttons that check the state fall through until the new
        // view is entered.
        _state = DispState.Wait;
        SequenceManager.StartTransition(TransitionType.Fade, show);
    }

    void SetDispStatus(CardStatusType status)
    {
        _switchCardBase.SetStatusType(_statusType = status);
        _panelCardList.SetStatusType(status);
        // The supporter panel keeps a status of its own. The button shows the status that a tap
        // would lead to, not the current one.
        var shown = _state == DispState.SupporterSelect ? _supportSelector!.GetCurStatusType() : status;
        _panelCommonEdge.SetCardStatusType((int)_panelCardList.GetNextCardStatusType(shown));
    }

    void OnTouchSwitchState()
    {
        if (_state == DispState.SupporterSelect)
            _supportSelector!.OnSelectSwitchState();
        // Steps on only in the views that use _statusType. For the supporter list the value stays
        // and the call merely refreshes the button after the panel has switched.
        SetDispStatus(_state is DispState.Top or DispState.CharaSelect ? _panelCardList.GetNextCardStatusType(_statusType) : _statusType);
    }

    void OnTouchSort()
    {
        if (_state == DispState.SupporterSelect)
            _supportSelector!.BringSortList();
        else if (_state == DispState.CharaSelect)
            _panelCardList.OnTouchSort();
    }

    void OnTouchHelp()
    {
        Sfx.Play("SE_TOUCH");
        OpenWeb($"help/about_vipservice.html?v={DataManager.getServerTime()}");
    }

    /// <summary>
    /// An empty place opens the same choice as a card does, with null as the target to change.
    /// </summary>
    void OnTapEmpty() => SelectBase(null);

    void SelectBase(CardListItem? cell)
    {
        if (_state != DispState.Top)
            return;
        Sfx.Play("SE_TOUCH");
        _partyManager.SetChangeTarget(cell);
        FadeTo(() =>
        {
            // The list is built while the screen is dark, before Enter reveals it.
            _panelCardList.CreateCardList(ListType.OwnHelperBase, NoParty);
            _panelCardList.BringIn(skip: true);
            Enter(DispState.CharaSelect);
        });
    }

    /// <summary>A new helper never keeps the old one's supporter.</summary>
    void CallSelectCharacter(CardInfo? card)
    {
        // Drops a tap that comes after the choice, when the state is already Wait.
        if (_state != DispState.CharaSelect)
            return;
        // The old helper is found through BaseIdx, so his supporter has to be removed before the
        // next line overwrites it. A null card leaves both indexes unset.
        _partyManager.GetMainMemberDataFromIndex(Duo.BaseIdx)?.SetSupporter(-1);
        (Duo.BaseIdx, Duo.KizunaIdx) = (card?.idx ?? OwnHelperData.UnsetCardIndex, OwnHelperData.UnsetCardIndex);
        Switch();
    }

    void CallTapSupporter(CardListItem cell)
    {
        SetSupportTarget(cell.GetMemberData());
        // Panel and callback are set up once, on first use; the list is rebuilt on each visit.
        if (!_supportSelector)
        {
            _supportSelector = PanelSupporterSelect.Create(_nullPanels)!;
            _supportSelector.Initialize(Object, _partyManager, _resourceManager, Menu);
            _supportSelector.SetCallbackChangeSupporter(SaveClientOwnHelperSupporter);
        }
        _supportSelector.CreateCardList(NoParty);
        Enter(DispState.SupporterSelect);
    }

    void CallTapInfo(CardListItem cell) => ShowInfo(cell.GetMemberData(), CharaInfo.SideMenuType.OwnHelperBase);
    void ShowCardInfo(MemberData? member) => ShowInfo(member, CharaInfo.SideMenuType.OwnHelperSelect);
    void CallShowCardInfo(MemberData? member) => ShowCardInfo(member);

    void ShowInfo(MemberData? member, CharaInfo.SideMenuType menu)
    {
        if (member is { cardInfo: null })
            DebugUtils.LogError("該当CardInfoが見つかりません");
        // A null member is passed over silently; one without a card has been logged above.
        if (member?.cardInfo is not { } card)
            return;
        if (!_charaInfo)
            _charaInfo = CharaInfo.Create(_nullPanels)!;
        // The info panel has to exist before Enter, which activates its root. Enter also records
        // the present view as the one to go back to.
        _charaInfo.Initialize(_camera, Object, menu, _root3D, Menu);
        Enter(DispState.CharaInfo);
        // An initiation of -1 stands for a card without an entry in the table.
        _charaInfo.Show(card, menu, member.SupporterCard, DataManager.denjuMaster.Get(card.ID)?.initiation ?? -1);
    }

    void Switch() => FadeTo(() => Enter(DispState.Top));
    void OnClickSupporterExit() => Enter(DispState.Top);
    void OnClickExit() => OnTouchBack();
    void OnTouchClose() => Exit("Map");
    void OnClickMap() => Exit("Map");
    void SetSortState(bool sorted) => _panelCommonEdge.SetSortState(sorted);

    /// <summary>
    /// The supporter panel closes itself and answers with OnClickSupporterExit; card info returns
    /// to where it was opened from. The top view is not handled here.
    /// </summary>
    void OnTouchBack()
    {
        if (_state == DispState.CharaSelect)
            Switch();
        else if (_state == DispState.CharaInfo)
            Enter(_lastState);
        else if (_state == DispState.SupporterSelect)
            _supportSelector!.Back();
    }

    void CallReturnParty()
    {
        if (SeqOwnHelper.ReturnSceneName == "")
            DebugUtils.LogError("シーン離脱先が不明");
        // An unknown origin is logged and treated as the party screen.
        Exit(SeqOwnHelper.ReturnSceneName is "" ? "Party" : SeqOwnHelper.ReturnSceneName);
    }

    void Exit(string scene)
    {
        // The state is also Exit while a save runs, so a second tap sends no second request.
        if (_state == DispState.Exit)
            return;
        // With each pair unchanged the server is not asked and the screen is left at once.
        if (DataManager.clientData.ownHelperList.Zip(_initHelperDuoList).All(pair => pair.First.IsSame(pair.Second)))
            Leave(true);
        else
            SaveOwnHelper(Leave);

        void Leave(bool isSaved)
        {
            // On failure the screen stays; SaveOwnHelper shows the error and restores the state.
            if (!isSaved)
                return;
            (_state, SeqOwnHelper.ReturnSceneName) = (DispState.Exit, "");
            _exitCallback(scene);
        }
    }

    /// <summary>
    /// The menu waits for the answer before it goes elsewhere. From card info, lock and weapon are
    /// saved first, and if that fails the helper is not sent and the answer is false.
    /// </summary>
    void OnCommonMenuExec(Action<bool> mayGo)
    {
        if (_state != DispState.CharaInfo)
            SaveOwnHelper(mayGo);
        else
            _charaInfo!.SaveLockAndWeapon(isSaved =>
            {
                if (isSaved)
                    SaveOwnHelper(mayGo);
                else
                    mayGo(false);
            });
    }

    /// <summary>
    /// The previous state is kept for a failure, and the list stops updating while the request is
    /// under way.
    /// </summary>
    void SaveOwnHelper(Action<bool> answer)
    {
        (_tmpState, _state) = (_state, DispState.Exit);
        _panelCardList.SetUpdateState(false);
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.SetOwnHelper(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            // The screen may have been destroyed before the reply came; then nobody is answered.
            if (!this)
                return;
            answer(result == DP_RESULT.OK);
            if (result != DP_RESULT.OK)
                ShowSaveError(result);
        }, [.. DataManager.clientData.ownHelperList]);
    }

    void ShowSaveError(DP_RESULT result)
    {
        if (SequenceManager.IsTutorial())
            throw new ReturnToTitleException();
        SequenceManager.SetErrorWindow(_ =>
        {
            // Restored only when the player confirms the message, so the screen stays locked until
            // then. The list resumes updating only if it was the open view.
            _state = _tmpState;
            _panelCardList.SetUpdateState(_state == DispState.CharaSelect);
            if (_state == DispState.CharaInfo)
                _charaInfo!.ResetStaticData();
        }, $"{WkitFontColorTag.red2}網路錯誤{WkitFontColorTag.end}\n{OwnHelperSetName}失敗了。\n請再次設定。\n(Err: {(int)result})", "OK");
    }
}
