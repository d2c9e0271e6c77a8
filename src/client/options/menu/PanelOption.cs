/*
 * Builds the list of entries and shows the page that belongs to the chosen one. A tap goes through
 * SelectMenu to AskToLeave, which may ask the player first, then to ChangeMenu, which hides the
 * old page, and to Open, which shows the new one. Pages are created by Show on first use and kept
 * in fields, so what a page is doing counts for leaving only together with _curType. Initialize
 * can run again on a later visit without building the list twice.
 */
namespace Veylorn;

/// <summary>The menu of everything that has no screen of its own: entries on the left page, what they open on the right.</summary>
public sealed class PanelOption : Component
{
    public enum OptionType
    {
        /// <summary>
        /// The entries before Top are the ones listed, and their values index Captions, so both
        /// must change together. Top stands for no open page, and Max in _initialPage for no wish.
        /// </summary>
        Scenario, DramaMovie, CharaList, Setting, Help, NameChange, WebLink, Inquiry, OfficialWeb, IssueID, PelridMemberCenter, Download, Top, Max,
    }

    /// <summary>The entry that opens by itself on the next visit.</summary>
    public static OptionType _initialPage = OptionType.Max;

    static readonly string[] Captions =
        ["劇情一覽", "3部OP劇情", "角色一覽", "選項", "幫助", "更改名稱", "各種公告", "詢問", "官方網站", "設定轉移碼", "Pelrid會員中心", "資料下載"];

    [Ui] SceneObject _nullTop, _nullPanels, _nullLeftPages, _nullCommonDialog;
    [Ui] Grid _menuListGrid;

    readonly List<OptionMenuItem> _menuList = [];
    OptionType _curType = OptionType.Top;
    SeqOption _owner;

    // Each is made when it is first chosen, and then kept.
    PanelSettingOption? _panelSettingOption;
    PanelDownload? _panelDownload;
    PanelIssueID? _panelIssueId;
    PanelScenarioTop? _panelScenarioMenu;
    PanelWebLinks? _panelWebLink;
    PanelNameChange? _panelNameChange;
    PanelV3OpeningOption? _panelV3OpOption;
    PanelInquiry? _panelInquiry;

    /// <summary>
    /// The page is kept after it was left, so its own state is not enough; it must also be the
    /// current one.
    /// </summary>
    public bool IsDownloadRunning => _curType == OptionType.Download && _panelDownload is { IsRunning: true };
    public bool IsSettingPassword => _curType == OptionType.IssueID && _panelIssueId is { IsInProgress: true };
    public bool IsSomeEffect => _panelV3OpOption is { IsPlaying: true };
    public bool IsDialog => _panelDownload is { IsOpenDialog: true } || _panelInquiry is { IsOpenDialog: true };

    public void Initialize(SeqOption owner)
    {
        (_owner, Object.Active) = (owner, true);
        // Starts at the number of items already made: the first visit creates 12, a later one
        // none.
        for (var type = (OptionType)_menuList.Count; type < OptionType.Top; type++)
        {
            var item = Resources.Instantiate<OptionMenuItem>("2D/Prefab/Option/Ver3/OptionMenuItem", _menuListGrid.Object)!;
            item.Initialize(type, Captions[(int)type], SelectMenu);
            _menuList.Add(item);
        }
        _menuListGrid.Reposition();
        // A requested page comes first. Without one, Scenario is opened again if it was current,
        // and anything else falls back to Top.
        ChangeMenu(_initialPage != OptionType.Max ? _initialPage : _curType == OptionType.Scenario ? _curType : OptionType.Top);
        // Cleared after use, so the request holds for one visit.
        _initialPage = OptionType.Max;
    }

    public void HideLeftPages(bool hide) => _nullLeftPages.Active = !hide;

    /// <summary>
    /// Also reached by tapping the current entry again. Setting goes back by its own rules, Inquiry
    /// starts over, and other pages ignore it.
    /// </summary>
    public void OnTap_Back()
    {
        if (_curType == OptionType.Setting)
            _panelSettingOption?.OnTap_Back();
        else if (_curType == OptionType.Inquiry)
            _panelInquiry?.Initialize();
    }

    /// <summary>Goes on at once, or when the player has agreed to give up what is under way.</summary>
    public void AskToLeave(Action leave)
    {
        if (IsDownloadRunning)
            CheckDownloadCancel(leave);
        else if (IsSettingPassword)
            CheckIssueIDCancel(leave);
        else
            leave();
    }

    void CheckDownloadCancel(Action leave) => _panelDownload!.CreateDownloadCancelDialog(goesOn =>
    {
        // True means that the download goes on, so the player leaves on false. The menu itself may
        // be gone by then.
        if (!goesOn && this)
            leave();
    });

    void CheckIssueIDCancel(Action leave) => PanelCommonDialog.Ask(_nullCommonDialog, "密碼設定尚未結束\n可以嗎？", yes =>
    {
        // Here yes means giving up, the reverse of the download question.
        if (!yes)
            return;
        // The issue is cancelled before leaving, while its page is still the current one.
        _panelIssueId!.CancelIssue();
        leave();
    }, "是", "不是", okSound: "SE_TOUCH", cancelSound: "SE_TOUCH");

    /// <summary>
    /// Stops without asking, and calls back once no request is left. The page must exist, as it
    /// does while IsDownloadRunning is true.
    /// </summary>
    public void DownloadCancel(Action<bool> callback) => _panelDownload!.Stop(() => callback(true));

    public void ChangeMenu(OptionType type)
    {
        // Switching off the download page runs its OnDisable, which halts its work; the pages must
        // be off before Open shows one.
        foreach (var page in _nullPanels.Children)
            page.Active = false;
        _nullTop.Active = true;
        _owner.HideBackButton(true);
        // What opens outside the book can be tapped again.
        _curType = type is OptionType.Help or OptionType.OfficialWeb or OptionType.PelridMemberCenter ? OptionType.Top : type;
        // For Top no item matches, so all are drawn as not selected.
        foreach (var item in _menuList)
            item.SetSprite(item.Type == _curType);
        // Open gets the chosen type and not _curType: Help has just been turned into Top there,
        // yet its page must open.
        Open(type);
    }

    /// <summary>A web page over the whole screen, which goes when it is closed.</summary>
    public static void ShowWeb(string title, string url)
    {
        var dialog = PanelWebDialog.Create("Panel_Web");
        // Create can return null, and then nothing is shown.
        dialog?.SetWebViewDialog(_ => dialog.Dismiss(destroy: true), title, url, null, false);
    }

    void SelectMenu(OptionType type)
    {
        if (type != _curType)
        {
            Sfx.Play("SE_TOUCH");
            // The change waits in the callback, so the old page and its selected entry stay if the
            // player decides not to leave.
            AskToLeave(() => ChangeMenu(type));
        }
        else
            OnTap_Back();
    }

    void Open(OptionType type)
    {
        switch (type)
        {
            case OptionType.Scenario or OptionType.CharaList:
                StartRoutine(OpenStories(type));
                break;
            // The guarded case must stand before the plain one, which shows the locked message
            // when the guard fails.
            case OptionType.DramaMovie when DataManager.quest.IsPlayVer3():
                Show(ref _panelV3OpOption, "2D/Prefab/Option/Ver3/PanelV3OpeningList").Initialize(_nullCommonDialog);
                break;
            case OptionType.DramaMovie:
                PanelCommonDialog.Ask(_nullCommonDialog, PanelV3OpeningOption.MovieLocked);
                break;
            case OptionType.Setting:
                Show(ref _panelSettingOption, "2D/Prefab/Option/Ver3/PanelOptionList").Initialize(_owner);
                break;
            case OptionType.Help:
                // The server's time makes each address new, so a cached copy of an earlier one
                // doesn't match.
                ShowWeb("", $"{DataAccessor.getWebURL2("help")}?v={DataManager.getServerTimeMsec()}");
                break;
            case OptionType.NameChange:
                Show(ref _panelNameChange, "2D/Prefab/Option/Ver3/PanelNameChange").Initialize();
                break;
            case OptionType.WebLink:
                Show(ref _panelWebLink, "2D/Prefab/Option/Ver3/PanelWebPageList").Initialize();
                break;
            case OptionType.Inquiry:
                Show(ref _panelInquiry, "2D/Prefab/Option/Ver3/PanelInquiry").Initialize();
                break;
            case OptionType.OfficialWeb:
                NativePlugin.OpenPage(ServiceSettings.OfficialSiteUrl);
                break;
            case OptionType.IssueID:
                Show(ref _panelIssueId, "2D/Prefab/Option/Ver3/PanelIssueID").Initialize();
                break;
            case OptionType.PelridMemberCenter:
                ShowWeb("", MemberUrl());
                break;
            case OptionType.Download:
                // Needs no Initialize: the page resets itself in OnEnable when Show activates it.
                Show(ref _panelDownload, "2D/Prefab/Option/Ver3/PanelDownload");
                // Comparing with false leaves out a missing player, for whom the result is null.
                if (DataManager.user.player?.CheckClientFlag((int)USER_FLAGS.READ_DATA_DOWNLOAD) == false)
                    FirstDesc.ShowFirstDesc(null, eFirstDescID.DATA_DOWNLOAD, _nullCommonDialog, resetPosition: true);
                break;
        }
    }

    /// <summary>The address carries the session, so it goes only to a host that the operator has named.</summary>
    static string MemberUrl() => ServiceSettings.HasMemberService && DataManager.user.player is { } player
        ? ExternSDKManager.GetMemberUrl(DataManager.session.sid, $"{DataManager.session.uid}", player.name ?? "", $"{player.lv}")
        : DataAccessor.getWebURL2("member");

    IEnumerator OpenStories(OptionType type)
    {
        yield return _owner.LoadProgress();
        // The player may have chosen another entry while the progress loaded, and this one must
        // not open over it.
        if (_curType != type)
            yield break;
        if (type == OptionType.Scenario)
            Show(ref _panelScenarioMenu, "2D/Prefab/Option/Ver3/PanelScenarioList").Initialize(_owner, isScenarioReady: true);
        else
            _owner.SelectScenario(PanelScenario.ScenarioType.Character);
    }

    T Show<T>(ref T? page, string template) where T : Component
    {
        // The field is passed by reference, so the new page is stored there and found on the next
        // call. Top is hidden here, so entries that don't use Show leave it visible.
        page ??= Resources.Instantiate<T>(template, _nullPanels)!;
        (page.Object.Active, _nullTop.Active) = (true, false);
        return page;
    }
}
