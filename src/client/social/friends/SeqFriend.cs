/*
 * Runs the friends scene as a row of tabs over pages, of which one is in at a time. OnStart
 * prepares the pages, picks the first tab and switches its toggle on; the toggle's handler calls
 * SelectTab, which dismisses the old page and brings in the new one. OnFrame then watches the back
 * button and keeps the counters and the sort button up to date. The honor display mode lives here,
 * so it carries over from page to page and is saved at each change. Closing and the common menu
 * both pass through Leave, which lets just the first of them go on.
 */
using static Veylorn.FriendSwitchHonorInfo;
using static Veylorn.PanelCommonEdge;

namespace Veylorn;

/// <summary>The scene of the friends: their list, their offers, the search for a player, and the teacher or the students.</summary>
public sealed class SeqFriend : Component
{
    public enum PageType { Manage, Notice, Search, TeacherRegist, SearchTeacher, TeacherInfo, Default }

    public const string FriendHonorInfoSwitchModePrefsName = "FriendHonorInfoSwitchModePrefs";

    /// <summary>
    /// Static, so that it can be set before the scene exists. OnStart uses it up and puts Default
    /// back, so a request holds for one visit.
    /// </summary>
    static PageType _reqStartPage = PageType.Default;

    [Ui] PanelFriendManage _panelManage;
    /// <summary>Both by <see cref="PageType"/>.</summary>
    [Ui] FriendPage[] _pages;
    [Ui] Toggle[] _tabButton;
    [Ui] Label _tabTxtManage, _friendReqNum;
    [Ui] SceneObject _friendReqCounter, _nullSortWindow, _helpButton;
    /// <summary>The words on a teacher's tab: before and after there is anything to do with students.</summary>
    [Ui] SceneObject[] _nullTeacherRegist;
    [Ui] PanelCommonEdge _panelCommonEdge;

    FriendSortWindow? _sortWindow;
    PanelWebDialog? _webDialog;
    PageType _currentPage = PageType.Default;
    SwitchMode _friendInfoSwitchMode;
    (int Friends, int Max, int Offers) _shownCounts = (-1, -1, -1);
    bool _backFlag;

    static PlayerInfo Player => DataManager.user.player!;
    /// <summary>
    /// Default has no page of its own and must not be used as an index, so this is null until the
    /// first tab is selected.
    /// </summary>
    FriendPage? Page => _currentPage == PageType.Default ? null : _pages[(int)_currentPage];

    public static void SetStartPage(PageType type) => _reqStartPage = type;

    /// <summary>
    /// The opt text names the failed action in the fallback message; without it the general word is
    /// used and the error number is shown.
    /// </summary>
    public static string GetFriendErrMsg(DP_RESULT res, string? opt = null) => res switch
    {
        DP_RESULT.ERR_FRIEND_NON_EXIST_REQUEST_UID or DP_RESULT.ERR_FRIEND_NOT_FOUND_OPEN_ID => "沒有找到符合的玩家。",
        DP_RESULT.ERR_FRIEND_OVER_REQUEST_CNT or DP_RESULT.ERR_FRIEND_NOT_FOUND_UID => "對方的朋友人數已達上限，\n故無法批准朋友申請。。",
        DP_RESULT.ERR_FRIEND_OFFER_TO_FRIEND => "已經成為朋友。",
        _ => $"朋友的{opt ?? "操作"}失敗了。\n(Err:{(int)res})",
    };

    public void UpdateRegist(bool recruiting)
    {
        var teaches = recruiting || DataManager.teacher.data.GetStudentNum() > 0;
        (_nullTeacherRegist[0].Active, _nullTeacherRegist[1].Active) = (!teaches, teaches);
    }

    protected override void OnStart()
    {
        LocalSettings.Set("FriendListLastInTime", DataManager.getServerTime());
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        PanelCommonEdgeStaticHolder.AddCommonEdge(_panelCommonEdge);
        _panelCommonEdge.Initialize(Object);
        _panelCommonEdge.SetObjectActive(ObjectType.Close, true);
        _panelCommonEdge.SetObjectActive(ObjectType.FriendInfoSwitch, true);
        _panelCommonEdge.panelCommonMenu?.OnCommonMenuExec += OnCommonMenuExec;
        foreach (var page in _pages)
            page.Initialize(_nullSortWindow, _panelCommonEdge.panelCommonMenu);
        // No page is in yet, so this only sets the field, the label and the saved value. The first
        // page gets the mode through BringIn.
        SetHonorInfoMode((SwitchMode)LocalSettings.GetInt(FriendHonorInfoSwitchModePrefsName));

        UpdateRegist(Player.accept_disciple);
        var mentoring = DataManager.teacher.clientData;
        // The first match wins: an explicit request, the pending teacher registration, waiting
        // offers, then the search for a player without friends. With 2 offers and 0 friends and
        // nothing requested, the scene opens on Notice, not on Search.
        var start = _reqStartPage != PageType.Default ? _reqStartPage : mentoring.activeTeacherRegist ? PageType.TeacherRegist
            : DataManager.user.Offereds > 0 ? PageType.Notice : Player.friendCnt == 0 ? PageType.Search : PageType.Manage;
        (_reqStartPage, mentoring.activeTeacherRegist) = (PageType.Default, false);
        foreach (var (tab, page) in _tabButton.Zip(_pages))
        {
            // A page that is not on offer still gets its tab when the scene starts on it.
            tab.Object.Active = page.IsOffered || page.Type == start;
            tab.Changes.Add(isOn =>
            {
                if (isOn)
                    SelectTab(page.Type);
            });
        }
        // The handlers must be attached by now, because it is this change that brings in the first
        // page.
        _tabButton[(int)start].Value = true;
        SequenceManager.FinishTransition();
    }

    void SelectTab(PageType type)
    {
        if (type == _currentPage)
            return;
        // Nothing is left behind on the first selection, so the scene opens without the touch
        // sound.
        if (Page is { } left)
        {
            Sfx.Play("SE_TOUCH");
            left.Dismiss();
        }
        // Page is looked up through this field, so the old page has to be dismissed before the
        // change and the new one brought in after it.
        _currentPage = type;
        Page!.BringIn(_friendInfoSwitchMode);
        _helpButton.Active = Page.HelpPage is not null;
        _panelCommonEdge.SetSortState(Page is PanelFriendList { Selection.IsLeaderNormal: false });
    }

    protected override void OnFrame()
    {
        // The back button is polled last, so a press is not asked for while a dialog or the help
        // is open.
        if (!_panelCommonEdge.IsDispDialog && !_webDialog && SequenceManager.PollBackButton(this))
        {
            OnTouchClose();
            return;
        }
        var counts = (Player.friendCnt, Player.friendMax, DataManager.user.Offereds);
        // The counts start at -1, so the first frame fills the labels; after that they are written
        // only when a number changes.
        if (counts != _shownCounts)
        {
            _shownCounts = counts;
            _tabTxtManage.Text = $"{counts.friendCnt}/{counts.friendMax}";
            (_friendReqCounter.Active, _friendReqNum.Text) = (counts.Offereds > 0, $"{counts.Offereds}");
        }
        // An event's leaders may give an empty list, and that choice must stay open to change.
        var canSort = Page is PanelFriendList list && (list.GetListNum() > 0 || !list.Selection.IsLeaderNormal);
        if (canSort != _panelCommonEdge.IsObjectActive(ObjectType.Sort))
            _panelCommonEdge.SetObjectActive(ObjectType.Sort, canSort);
    }

    void CallSwitchHonorInfo() => SetHonorInfoMode(PanelV3HelperSelect.GetNextHonorInfoMode(_friendInfoSwitchMode));

    void SetHonorInfoMode(SwitchMode mode)
    {
        _friendInfoSwitchMode = mode;
        Page?.SetHonorInfoMode(mode);
        // The button names the mode that the next press brings, not the one in use.
        _panelCommonEdge.SetFriendInfoSwitchModeLabel((int)PanelV3HelperSelect.GetNextHonorInfoMode(mode));
        LocalSettings.Set(FriendHonorInfoSwitchModePrefsName, (int)mode);
        LocalSettings.Save();
    }

    void OnTouchSort()
    {
        if (_sortWindow || Page is not PanelFriendList list)
            return;
        _sortWindow = FriendSortWindow.Open(_nullSortWindow, list.Selection, chosen =>
        {
            list.Select(chosen);
            _panelCommonEdge.SetSortState(!chosen.IsLeaderNormal);
        });
    }

    void OnTouchHelp()
    {
        // The help button is active only on a page with a HelpPage, which is what the two
        // null-forgiving marks rely on.
        if (!_webDialog)
            _webDialog = this.OpenHelp(Page!.HelpPage!);
    }

    public void OnTouchClose()
    {
        if (Leave())
            SequenceManager.ChangeSequence("Map");
    }

    void OnCommonMenuExec(Action<bool> callback)
    {
        if (Leave())
            callback(true);
    }

    /// <summary>False when the player is on the way out already.</summary>
    bool Leave()
    {
        if (_backFlag)
            return false;
        // The flag is never cleared, so the locks are sent once, before the scene change or the
        // menu's callback goes ahead.
        _panelManage.SendLocks(null);
        return _backFlag = true;
    }
}
