/*
 * Shows the running speedrun event: the time left, the quest rows, and windows for ranks and web
 * pages. Initialize sets everything up and calls OnFrame once, so the panel is filled at once.
 * From then on OnFrame works out the event's state whenever the server's time has moved, and has
 * ShowQuests rebuild the rows when the state or the period changes. _checkedAt and _shown carry
 * the last time and state from OnFrame to ShowQuests, so they are set before it is called.
 */
using static Veylorn.UtilSpeedrun;

namespace Veylorn;

/// <summary>The body of the speedrun's town: its quests with the player's times, and its pages. Its owner hears "OnTouchQuest".</summary>
public sealed class PanelSpeedrunTown : Component
{
    public const string TemplatePath = "2D/Prefab/Speedrun/Panel_SpeedrunTown";

    [Ui] Label _labelTitle, _labelRestTime, _labelClosed;
    [Ui] Grid _gridQuests;
    [Ui] ScrollView _scrollView;
    [Ui] CommonCharacter _navigator;
    [Ui] SceneObject _nullList, _nullClosed, _nullCommonWindow;

    SceneObject _owner = null!;
    CardResourceManager _cardResourceManager = null!;
    MapTextureManager _icons = null!;
    SpeedrunRankInfo? _rankInfo;
    PanelWebDialog? _page;
    (EventState State, int Period) _shown;
    int _checkedAt;
    /// <summary>A reward is still being presented, and its row doesn't say yet that it is won.</summary>
    bool _awaitsReward;

    public bool IsDispWindow() => _rankInfo || _page;

    public void Initialize(SceneObject owner, CardResourceManager cardResourceManager)
    {
        (_owner, _cardResourceManager) = (owner, cardResourceManager);
        // A texture manager that already exists is shared; only without one does the panel add its
        // own.
        _icons = MapTextureManager.Find() ?? Object.GetOrAdd<MapTextureManager>();
        _icons.CreateIconTextures(null, [SpeedrunQuestIconName]);
        _navigator.Initialize(Object, SpeedrunHomeCharaBundleName);
        // The navigator's entrance is animated only if ResetTransAnimFlag returns true.
        _navigator.BringIn(skipAnimation: !ResetTransAnimFlag());
        OnFrame();
    }

    protected override void OnFrame()
    {
        // Stands before the time check, so the rows change in the very frame the reward is done.
        // ShowQuests sets the flag anew, so this doesn't repeat.
        if (_awaitsReward && !IsExistSpeederunBorderTimeReward())
            ShowQuests();
        var now = DataManager.getServerTime();
        // Before Initialize there is no owner and nothing to do; afterwards the rest runs once per
        // change of the server's time, not every frame.
        if (!_owner || now == _checkedAt)
            return;
        _checkedAt = now;
        var master = GetCurrentEventMaster(now);
        var state = GetEventState(now, master, out var period);
        _labelRestTime.Text = state switch
        {
            EventState.Battlable => $"本週還有{DataManager.getDiffTime(GetBattlableLimitTime(master, period))}\n整輪還有{DataManager.getDiffTime(master!.end)}",
            EventState.LossTime => $"成績公布中\n還有{DataManager.getDiffTime(master!.end)}",
            _ => "",
        };
        // The period is compared too: a new week in the same state must still redraw the rows.
        if (_shown == (state, period))
            return;
        // A week has turned while the player stood here, and his times are now the last one's.
        if (_shown.State != EventState.NotInitialized)
            this.Request(DataManager.accessor.GetUserSpeedrunPlayData, _ => ShowQuests());
        // Set before ShowQuests, which picks the closed message by it. The rows are drawn now with
        // the times at hand, and again when a request made above is answered.
        _shown = (state, period);
        ShowQuests();
    }

    void ShowQuests()
    {
        _awaitsReward = IsExistSpeederunBorderTimeReward();
        // No list at all is treated like an empty one: the closed message takes the list's place.
        var quests = GetCurrentOpenQuestDigestList(_checkedAt) ?? [];
        (_labelTitle.Text, _nullClosed.Active, _nullList.Active) = (GetEventName(), quests.Count == 0, quests.Count > 0);
        _labelClosed.Text = _shown.State == EventState.InAggregate ? "正在統計本週的成績。\n請於一小時內稍候再來。" : "目前沒有舉辦中的活動。";
        // Copied first, since destroying a row changes the children being walked through.
        foreach (var row in _gridQuests.Object.Children.ToArray())
            row.DestroyNow();
        foreach (var (i, quest) in quests.Index())
        {
            var row = QuestContentsItem.Create(_gridQuests.Object)!;
            row.Object.Name = $"{i:D3}_QuestContentsItem";
            row.Initialize(Object, quest, _icons, _cardResourceManager, _icons.GetDummyIconTex());
            row.UpdateData(quest);
        }
        // Only now are the new rows all in place to be laid out; each rebuild also sends the
        // scroll back to its start.
        _gridQuests.Reposition();
        _scrollView.ResetPosition();
    }

    void OnTouchQuest(QuestDigest quest)
    {
        // Quests can be entered only while the state is Battlable. One with sp_flag also needs
        // play data with is_open_sp_battle set; without play data it stays shut.
        if (_shown.State == EventState.Battlable && (!quest.speedrun_info!.sp_flag || DataManager.speedrun.playData is { is_open_sp_battle: true }))
            _owner.Send(nameof(OnTouchQuest), quest, required: true);
    }

    void OnTouchInfo(QuestDigest quest)
    {
        // A second touch while the rank window is there does nothing.
        if (_rankInfo)
            return;
        var window = SpeedrunRankInfo.Create(_nullCommonWindow);
        _rankInfo = window;
        if (!window)
            return;
        window.Initialize(quest);
        window.BringIn(_ => window.Dismiss(true));
    }

    void OnClickReward() => OpenPage("【報酬一覽】", WebURLReward);
    void OnClickRanking() => OpenPage("【排名】", WebURLRanking);
    void OnClickHelp() => OpenPage("【玩法】", WebURLHelp);

    void OpenPage(string title, string page)
    {
        Sfx.Play("SE_TOUCH");
        // Only one page at a time; while one is open, a press gives just the sound.
        if (!_page)
            _page = MapCommonUtil.CreateWeb(Object, title, DataAccessor.getWebURL(page), null, alwaysHideGoBackButton: false);
    }
}
