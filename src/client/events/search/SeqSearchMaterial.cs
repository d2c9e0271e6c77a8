/*
 * Runs the scene for searches: it loads the data, shows the slots, and switches between them, the
 * list of cards and the view of one character. Reload fetches the friends and then the searches,
 * and goes on only when both have arrived, while Fail explains an error and leaves for the map.
 * BringCardListIn lends the card list to a window, and SetBaseCharacter hands the choice back
 * through _cardChosen. The state of _nullTop and _isDispCardList tells which view is in front, so
 * each switch must keep them in step.
 */
using static Veylorn.PanelCommonEdge;
using static Veylorn.PartyManager;
using static Veylorn.SearchUtil;

namespace Veylorn;

/// <summary>The scene from which characters are sent on searches. It lends its list of cards to the windows.</summary>
public sealed class SeqSearchMaterial : Component
{
    /// <summary>
    /// The one code for which Fail says that the content has not begun, instead of reporting a lost
    /// connection.
    /// </summary>
    const int NotOpen = 2312;

    static readonly string[] _SearchAreaBGName_small =
        ["search_EventBG_thum_29", "search_EventBG_thum_31", "search_EventBG_thum_30", "search_EventBG_thum_27", "search_EventBG_thum_65"];

    /// <summary>
    /// Static, so the list comes back with the status that the player last chose, even after the
    /// scene has been left and entered again.
    /// </summary>
    static CardListItem.CardStatusType _nowCardListStatusTypeNo = (CardListItem.CardStatusType)1;

    [Ui] Camera _camera;
    [Ui] CardResourceManager _resource;
    [Ui] PanelSearchMaterial _PanelSearchMaterial;
    [Ui] PanelSearchCharaModel[] _searchCharaModel;
    [Ui] PanelCardList _panelCardList;
    [Ui] PanelCommonEdge _panelCommonEdge;
    [Ui] SceneObject _nullTop, _nullTownName, _nullCommonDialog, _nullCharaInfo, _root3D;

    PartyManager _partyManager = null!;
    CharaInfo? _charaInfo;
    PanelWebDialog? _webDialog;
    /// <summary>
    /// Set while the list is lent out and cleared when it is dismissed.
    /// </summary>
    Action<CardInfo?>? _cardChosen;
    /// <summary>
    /// Tells ShowCardInfo and OnClickExit whether the card list or the slots lie behind the
    /// character view.
    /// </summary>
    bool _isDispCardList;

    protected override void OnStart()
    {
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        _panelCommonEdge.Initialize(Object);
        _panelCommonEdge.SetObjectActive(ObjectType.Close, true);
        PanelCommonEdgeStaticHolder.AddCommonEdge(_panelCommonEdge);
        _panelCommonEdge.panelCommonMenu?.OnCommonMenuExec += OnCommonMenuExec;
        // Has to come before the reload below, which ends in ShowSlots on this panel.
        _PanelSearchMaterial.Initialize(this, _nullCommonDialog, _searchCharaModel);
        SequenceManager.FinishTransition();
        SearchMaterialListReset();
        // A row is not to stand bare when its search has just begun.
        foreach (var ground in _SearchAreaBGName_small)
            AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/" + Bundle, ground);
    }

    /// <summary>Both ask the server anew: the first for the slots, the second for the details of the current one.</summary>
    public void SearchMaterialListReset() => Reload(SearchMaterialListStart);
    public void SearchMaterialListCreateDetailWindow() => Reload(StartDetailWindow);

    void SearchMaterialListStart()
    {
        _PanelSearchMaterial.ShowSlots();
        ExplainOnce(_nullCommonDialog, "SearchMaterialFirstIn", "派遣角色去探索吧！",
            "如果派遣角色去探索，\n將能夠找到道具，並能得到成長後歸隊。\n\n請選擇使用哪一個探索欄位。", "SE_TOUCH");
    }

    /// <summary>
    /// The slots are redrawn first, so the rows behind the window show the same fresh data as the
    /// window.
    /// </summary>
    void StartDetailWindow()
    {
        _PanelSearchMaterial.ShowSlots();
        _PanelSearchMaterial.createDetailWindow();
    }

    /// <summary>
    /// The second request goes out only after the first has succeeded. It uses Ask, which in the
    /// tutorial returns to the title when refused, so there only a failed friend list gets to Fail.
    /// </summary>
    void Reload(Action then) => this.Request(answer => DataManager.accessor.getFriendList(answer, infinite: false), friends =>
    {
        if (friends != DP_RESULT.OK)
        {
            Fail(friends);
            return;
        }
        this.Ask(DataManager.accessor.getSearchList, result =>
        {
            if (result == DP_RESULT.OK)
                then();
            else
                Fail(result);
        });
    });

    /// <summary>The scene's title makes room for a result.</summary>
    public void ShowTitle(bool show) => _nullTownName.Active = show;

    /// <param name="chosen">Gets null when the player takes the character back, and is not called when they only leave the list.</param>
    public void BringCardListIn(CardInfo? current, Action<CardInfo?> chosen)
    {
        _cardChosen = chosen;
        // A new manager for each visit keeps the choice of an earlier one out of the list. The
        // present card, if there is one, is entered as the base.
        _partyManager = new();
        if (current is not null)
            _partyManager.ChangeTypeCompose(current, ComposeType.Base);
        // The views change places inside the fade's callback, and FinishTransition comes last,
        // when the list has been filled.
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            (_nullTop.Active, _isDispCardList) = (false, true);
            _panelCardList.Object.Active = true;
            _panelCardList.InitCardList(Object, _partyManager, _resource, ListType.MaterialSeacher);
            _panelCardList.CreateCardList(ListType.MaterialSeacher, _partyManager.MainPartyIdx);
            _panelCardList.SetStatusType(_nowCardListStatusTypeNo);
            _panelCardList.SetCardNumInfo();
            _panelCardList.BringIn();
            SequenceManager.FinishTransition();
        });
    }

    protected override void OnFrame()
    {
        // The scene takes the back key only while the slots are in front and no window, help page
        // or dialog is open. The key is polled last, so that it is left alone when one of those
        // should have it.
        if (!_nullTop.Active || !_PanelSearchMaterial.IsSearchTop || _webDialog || _panelCommonEdge.IsDispDialog || !SequenceManager.PollBackButton(this))
            return;
        Sfx.Play("SE_FIX");
        OnTouchClose();
    }

    /// <summary>
    /// Both ways lead to the map once the player has confirmed. The general error also clears the
    /// map's static values first.
    /// </summary>
    void Fail(DP_RESULT result)
    {
        if ((int)result == NotOpen)
        {
            PanelCommonDialog.Ask(_nullCommonDialog, "請等待內容開始", _ => StartRoutine(LeaveWhenSeen()));
            return;
        }
        // In the tutorial the advice leaves out going back to choose another quest.
        var advice = SequenceManager.IsTutorial() ? "請隔一段時間後重新嘗試。" : "請隔一段時間後重新嘗試，或者\n『返回』再重新選擇任務。";
        PanelCommonDialog.Ask(_nullCommonDialog, $"[c][D61900]與伺服器的連線失敗[/c][-]\n\n請確認訊號狀況，無法改善時\n有可能是伺服器過於擁擠。\n{advice}\n(Err:{(int)result})", _ =>
        {
            SeqMap.ClearMapStaticValues();
            StartRoutine(LeaveWhenSeen());
        }, "返回");
    }

    /// <summary>
    /// An answer can arrive while a transition is still running, so the change of scene waits until
    /// there is none.
    /// </summary>
    IEnumerator LeaveWhenSeen()
    {
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        OnTouchClose();
    }

    void SetBaseCharacter(CardInfo? card)
    {
        // Must come before DismissCardList, which clears the callback; the other way round the
        // choice would be lost.
        _cardChosen?.Invoke(card);
        DismissCardList();
    }

    /// <summary>
    /// Null tells the window that the character has been taken back, which differs from leaving the
    /// list, where nothing is called.
    /// </summary>
    void DeSelectBaseItem() => SetBaseCharacter(null);

    /// <summary>The list's own way back.</summary>
    void Switch() => DismissCardList();

    void DismissCardList()
    {
        // Cleared before the fade starts, so a second tap on a card during it reaches no window.
        _cardChosen = null;
        _panelCardList.SetUpdateState(false);
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            _panelCardList.Dismiss(skip: true);
            (_panelCardList.Object.Active, _nullTop.Active, _isDispCardList) = (false, true, false);
            SequenceManager.FinishTransition();
        });
    }

    /// <summary>
    /// Keeps the new status in the static field as well as in the list, so BringCardListIn can
    /// restore it.
    /// </summary>
    void OnTouchSwitchState_CardList(CardListItem.CardStatusType status) =>
        _panelCardList.SetStatusType(_nowCardListStatusTypeNo = _panelCardList.GetNextCardStatusType(status));

    void ShowCardInfo(MemberData member) => ShowCardInfo(member.cardInfo!);

    public void ShowCardInfo(CardInfo card)
    {
        // The character view is made at the first use and then kept. Later calls only show another
        // card in it.
        if (!_charaInfo)
            (_charaInfo = CharaInfo.Create(_nullCharaInfo))!.Initialize(_camera, Object, CharaInfo.SideMenuType.Searcher, _root3D);
        // The list is hidden but still counts as displayed, so that OnClickExit knows to bring it
        // back.
        if (_isDispCardList)
            _panelCardList.Hide(true);
        _nullTop.Active = false;
        _charaInfo.Show(card, CharaInfo.SideMenuType.Searcher, null, -1);
    }

    /// <summary>
    /// Returns to the view from which the character was opened. The list gets the index of the card
    /// shown last.
    /// </summary>
    void OnClickExit()
    {
        if (_isDispCardList)
            _panelCardList.BringIn([_charaInfo!.GetCardIdx()], skip: true);
        else
            _nullTop.Active = true;
    }

    /// <summary>
    /// What was changed in the character view is saved before the menu goes on, and the callback
    /// gets the outcome. If that view was never opened there is nothing to save, and the menu goes
    /// on at once.
    /// </summary>
    void OnCommonMenuExec(Action<bool> callback)
    {
        if (_charaInfo)
            _charaInfo.SaveLockAndWeapon(callback);
        else
            callback(true);
    }

    void OnTouchClose() => SequenceManager.ChangeSequence("Map");

    void OnClickMap()
    {
        // A quest selected in the character view leads to its place. Without one, or without that
        // view, this is the plain way back to the map.
        if (_charaInfo?.GetSelectedQuest() is { } quest)
            SequenceManager.GoToPlace(quest.area_id, quest.place_id, quest.quest_id);
        else
            OnTouchClose();
    }

    void OnTouchHelp()
    {
        // A second tap does not open another help page while one is there.
        if (!_webDialog)
            _webDialog = this.OpenHelp("help/about_search.html");
    }
}
