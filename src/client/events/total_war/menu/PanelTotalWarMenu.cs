/*
 * Shows the player's requests, AP and reward for the day and keeps them true while the menu stays
 * open. Initialize begins a new day if the old one is over, then fills the view through Show.
 * OnFrame calls UpdateTime about once a second, which watches for the end of the event, a new date
 * and the closing minutes. When one of these comes, it drops an open dialog, which also frees the
 * _isDecide lock shared with the buttons.
 */
using static Veylorn.TotalWarData;

namespace Veylorn;

/// <summary>How the day of the total war stands: its requests, the AP until the next one, and the days won in a row.</summary>
public sealed partial class PanelTotalWarMenu : Component
{
    /// <summary>
    /// The values are indexes into _nullMessageContent, and those of the next two enums into
    /// _nullRewardText and _nullAPInfo, so their order must match the nodes.
    /// </summary>
    public enum MessageStatus { Disable, Enable, Ring, End, RingLimit }
    public enum RewardStatus { Continious, ContiniousDone, Etc }
    enum APInfo { None = -1, NoRequest, MoreToCome, AllCome }

    const string DateKey = "MenuTotalWarExpered", EventKey = "MenuTotalWarID";

    [Ui] SceneObject _nullReward, _nullCommonDialog, _nullMessage, _nullAPInfoRoot, _nullRingEntryCount;
    [Ui] SceneObject[] _nullRewardText, _nullMessageContent, _nullAPInfo;
    [Ui] SceneObject _limitPlate;
    [Ui] Label _labelText, _labelTime, _labelLimitTime, _labelRingEntryCount;
    [Ui] Label[] _labelAP, _labelStockNum;
    [Ui] Sprite[] _spriteAP;
    [Ui] Picture _banner, _rewardIcon;
    [Ui] Button _homeButton;

    PanelTotalWar _parent;
    MessageStatus _status;
    bool _expire, _close, _showChangeDate;
    float _counter;

    static TotalWarInfo War => DataManager.gameinfo.totalWar!;
    /// <summary>
    /// Creates an empty state on first use, so readers here need no null check.
    /// </summary>
    static TotalWarData Own => DataManager.totalwar.data ??= new();
    static DateTime Today => DataManager.getDateTime(DataManager.getServerTime()).Date;
    /// <summary>
    /// Packs the server's date into one number to store and compare: month 3, day 7 ends in 0307.
    /// </summary>
    static int DateNumber => Today.Year * 10000 + Today.Month * 100 + Today.Day;

    public void Initialize(PanelTotalWar parent)
    {
        _parent = parent;
        _nullMessage.SetParent(parent.MessageWindow);
        _nullMessage.Active = false;
        _labelTime.Text = $"{War.GetCloseTime():hh\\:mm}～23:59";
        _banner.LoadTextureFromBundle("Banner", War.banner_image, Object);
        _rewardIcon.LoadTextureFromBundle(PanelTotalWar.BundleFolder, War.special_reward_icon, Object);
        _expire = Own.IsDayOver();
        // Must precede Show, which reads the counts that UpdateDate clears. With _expire set,
        // UpdateTime does not begin the day a second time.
        if (_expire)
            Own.UpdateDate(War);
        Show();
        if (_status is MessageStatus.Ring or MessageStatus.RingLimit)
            parent.ShowTips(PanelTotalWar.TipsType.Ring);
        // Stores today's date before UpdateTime compares it. The other way round, the first visit
        // of a day would look like a passing midnight and wipe the requests.
        ShowChangeDate();
        UpdateTime();
    }

    public void SetActiveMessage() => _nullMessage.Active = true;

    /// <summary>
    /// The node hangs under the parent's message window since Initialize and needs its own removal.
    /// </summary>
    protected override void OnDestroy() => _nullMessage.Destroy();

    void Show()
    {
        // The first match wins: a request in hand shows even in the closing minutes, and ring
        // entries matter only while time is left and rings are enabled.
        SetMessageStatus(Own.HasRequest() ? MessageStatus.Enable
            : War.IsClose() ? MessageStatus.End
            : Own.GetSecondsLeft() < 1 || !Own.ring_enabled ? MessageStatus.Disable
            : Own.ring_entry_count < 1 ? MessageStatus.RingLimit
            : MessageStatus.Ring);
        _labelRingEntryCount.Text = $"本日的追加委託　還有{Own.ring_entry_count}次";
        SetAP();
        SetReward();
    }

    void SetMessageStatus(MessageStatus status)
    {
        (_status, _nullRingEntryCount.Active) = (status, status == MessageStatus.Ring);
        ShowOnly(_nullMessageContent, (int)status);
    }

    void SetAP()
    {
        // With a border of 50 AP and 20 spent, left is 30 and share 0.4.
        var (left, share) = Own.GetAPs(War);
        Array.ForEach(_labelAP, label => label.Text = $"{left}");
        Array.ForEach(_spriteAP, gauge => gauge.FillAmount = share);
        Array.ForEach(_labelStockNum, label => label.Text = $"發生中的委託：{Own.GetEntrableNum()}");
        // Before the first request the panel shows unless the day is closing. With a request in
        // hand, the remaining count picks the text. Otherwise it is hidden only when time is left
        // but no more requests can come.
        var view = Own.IsBeforeFirstRequest() ? War.IsClose() ? APInfo.None : APInfo.NoRequest
            : Own.HasRequest() ? Own.remain_request_cnt != 0 ? APInfo.MoreToCome : APInfo.AllCome
            : Own.GetSecondsLeft() < 1 || Own.remain_request_cnt != 0 ? APInfo.NoRequest
            : APInfo.None;
        _nullAPInfoRoot.Active = view != APInfo.None;
        ShowOnly(_nullAPInfo, (int)view);
    }

    void SetReward()
    {
        var status = Own.GetContinuousStatus();
        var isFirstDay = Today == DataManager.getDateTime(War.event_start).Date;
        _nullReward.Active = status != ContinuousStatus.GetReward;
        _labelText.Text = status == ContinuousStatus.Chance ? "我總覺得今天會發生什麼事。" : "抱歉，就拜託了。";
        // On the first day None counts as an unbroken row, as there was no earlier day to miss.
        ShowOnly(_nullRewardText, (int)(status switch
        {
            ContinuousStatus.Continuous or ContinuousStatus.Chance => RewardStatus.Continious,
            ContinuousStatus.None when isFirstDay => RewardStatus.Continious,
            ContinuousStatus.ContinuousDone => RewardStatus.ContiniousDone,
            _ => RewardStatus.Etc,
        }));
    }

    static void ShowOnly(SceneObject[] nodes, int shown)
    {
        // An index outside the array, such as -1, hides all the nodes.
        foreach (var (index, node) in nodes.Index())
            node.Active = index == shown;
    }

    /// <summary>Notes the day of this visit. Only a later day of the same event is worth a word.</summary>
    void ShowChangeDate()
    {
        if (DateNumber == LocalSettings.GetInt(DateKey))
            return;
        // Compared before EventKey is overwritten below, so the first visit to a new event sets no
        // notice.
        _showChangeDate = LocalSettings.GetInt(EventKey) == War.totalwar_id;
        LocalSettings.Set(DateKey, DateNumber);
        LocalSettings.Set(EventKey, War.totalwar_id);
        LocalSettings.Save();
    }

    protected override void OnFrame()
    {
        _counter += Time.Delta;
        if (_counter > 1)
        {
            // Subtracting keeps the surplus: 1.02 leaves 0.02, so the ticks do not drift.
            _counter--;
            UpdateTime();
        }
        // The notice waits, with its flag still set, until no request is being accepted and no
        // common dialog is open.
        if (!_showChangeDate || _isDecide || _parent.IsCommonDialog)
            return;
        _showChangeDate = false;
        _parent.ShowChangeDate();
    }

    void UpdateTime()
    {
        // Once closed, later ticks stop here, so the error window is raised only once.
        if (_close)
            return;
        _close = !War.isOpen();
        if (_close)
        {
            DropDialog();
            Fail("活動結束了。");
            return;
        }
        // Midnight passed with the menu open. ShowChangeDate below stores the new date, and
        // _expire bars a second reset.
        if (DateNumber != LocalSettings.GetInt(DateKey) && !_expire)
        {
            _expire = true;
            Own.UpdateDate(War);
            Show();
            DropDialog();
            ShowChangeDate();
        }
        // 3725 seconds read 01:02:05. Without an end time, or after it, the text is empty and the
        // plate hides.
        _labelLimitTime.Text = Own.expired_at > 0 && Own.GetSecondsLeft() is >= 0 and var left
            ? $"委託的有效時間　還有{left / 3600:D2}:{left / 60 % 60:D2}:{left % 60:D2}" : "";
        _limitPlate.Active = _labelLimitTime.Text != "";
        // A request in hand keeps its message through the closing minutes; the other states change
        // to End.
        if (War.IsClose() && _status is not (MessageStatus.Enable or MessageStatus.End))
        {
            DropDialog();
            SetMessageStatus(MessageStatus.End);
        }
    }
}
