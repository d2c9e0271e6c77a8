/*
 * Builds the texts of the tower's dialogs from fixed wording, colour tags and figures that are
 * read from DataManager at each call, so nothing is kept between calls. The warnings that take a
 * time hand it to TimeLeft, which adds the closing line or nothing. GetChangeTower and
 * GetCloseTower choose their words by what the player was about to do.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>What the player is told about the tower.</summary>
public static class TowerMessage
{
    /// <summary>What the player was about to do when the time ran out.</summary>
    public enum DialogMode { Normal, RecoverTicket, OpenUseKey, OpenUseStone }

    const string Tower = daTower.TowerName, Ticket = daTower.TowerTicketName, Stone = daItem.StoneName;
    const string SeasonEnding = $"{red}※賽季期間即將結束※{end}\n", UntilSeasonEnd = "距離賽季期間結束還有";
    const int SecondsOfHour = 3600;

    /// <summary>
    /// Before the constants are loaded a new, default record answers, so the texts show its
    /// defaults and do not fail on null.
    /// </summary>
    static TowerConstInfo Info => DataManager.tower.info ?? new();
    static string Key => DataManager.item.GetName((int)ItemCode.TOWER_KEY);

    public static void GetFirstStartNotify(out string title, out string message) => (title, message) = ($"「{Tower}」開放!!",
        $"「{Tower}」玩家Rank{red}{Info.GetTowerOpenUserRank()}{end}以上\n即可挑戰{red}難關{end}。\n\n"
        + $"擊破大量強敵，\n{red}開放只有這裡才能獲得的\"全新能力\"吧！{end}\n\n※{Tower}在主頁的「挑戰」中\n「{Tower}」可參加。\n");

    public static void GetRestartNotify(out string title, out string message) =>
        (title, message) = ($"「{Tower}」新賽季開始!!", "擊破大量強敵，\n達到更高層級，獲得豪華報酬為目標吧！\n");

    /// <summary>
    /// The floor counts from zero: 4 is shown as 第5層. Only the normal tower adds the sentence about
    /// collecting points.
    /// </summary>
    public static void GetCompleteRetry(out string title, out string message, int floor, daTower.TowerType towerType) => (title, message) =
        ("恭喜全層制霸！", $"全層制覇後，可以從第{floor + 1}層再次\n重玩。\n" + (towerType == daTower.TowerType.Normal ? "收集點數獲得報酬吧！\n" : ""));

    public static void GetFirstVisit(out string title, out string message) =>
        (title, message) = (daTower.TowerHardStageName, $"{Ticket}不使用\n也可進行遊戲。\n出擊時依照需要的所屬人數\n進行隊伍編成吧！\n");

    public static string GetLoseRetry() => "任務未成功通關。\n從階層第１戰再挑戰。\n";

    public static string GetPresentBoxFullAttention() =>
        $"{red}禮物盒有好多東西！{end}\n\n獲得點數報酬道具時\n有可能會喪失較舊的道具。\n\n確定不整理禮物盒，\n直接挑戰任務嗎？";

    public static string GetPointRewardPresent() => "點數報酬會送至\n禮物盒。";
    public static string GetUseTicket() => $"任務挑戰會用掉{Ticket}１次。\n{red}※{Ticket}會在戰鬥開始時消耗。{end}\n";
    public static string GetRecoverTicket() => $"{Ticket}回復了。\n";

    /// <summary>
    /// Without a player the number of stones owned is left blank, as a null prints nothing in an
    /// interpolated string.
    /// </summary>
    public static string GetNoTicketChallenge() => $"{red}沒有{Ticket}{end}\n使用{green}{Stone}{end}{Info.recover_ticket_use_stone}個\n"
        + $"確定要回復{green}{Ticket}{end}{Info.GetStoneUseRecoverTicketNum()}嗎？\n\n{Stone}所持數 {DataManager.user.player?.soulStone} 個\n";

    public static string GetTowerOpenTimeAttention(int diffTime) => $"{SeasonEnding}{Tower}確定要開放嗎？\n{TimeLeft(UntilSeasonEnd, diffTime, "\n")}";
    public static string GetRecoverTicketTimeAttention(int diffTime) => $"{red}※即將結束※{end}\n{Ticket}確定要回復嗎？\n{TimeLeft("距離開放期間結束還有", diffTime)}";

    /// <summary>
    /// Whole hours only, since the division drops the rest: 5400 seconds read as 1, and anything
    /// under 3600 as 0.
    /// </summary>
    public static string GetRecoverTicketAndOpenTimeAttention(int diffTime) =>
        $"{SeasonEnding}{Ticket}確定回復嗎？\n\n※開放期間{green}{Info.recover_open_time / SecondsOfHour}小時{end}已重置\n{TimeLeft(UntilSeasonEnd, diffTime)}";

    public static string GetTowerOpenByItemError(string itemName) => $"發生錯誤，{green}{itemName}{end}無法使用。";
    public static string GetChangeTowerReturnTop() => "賽季期間已結束。\n返回主畫面。";
    public static string GetChangeTowerReturnHome() => GetChangeTowerReturnTop();

    /// <summary>
    /// The last arm takes every mode not named above it and names the stone unless the mode is
    /// OpenUseKey, so a new mode would speak of the stone until it has an arm of its own.
    /// </summary>
    public static string GetChangeTower(DialogMode mode) => mode switch
    {
        DialogMode.Normal => GetChangeTowerReturnTop(),
        DialogMode.RecoverTicket => $"賽季期間結束{Ticket}\n未回復。\n返回主畫面。\n",
        _ => $"賽季期間結束{green}{(mode == DialogMode.OpenUseKey ? Key : Stone)}{end}\n未消耗。\n返回主畫面。\n",
    };

    /// <summary>
    /// Only RecoverTicket has its own wording; the other modes share one text.
    /// </summary>
    public static string GetCloseTower(DialogMode mode) => (mode == DialogMode.RecoverTicket ? $"開放期間結束{Ticket}\n未回復。\n" : "開放期間已結束。\n")
        + $"之後，{green}{Key}{end}或是用{green}{Stone}{end}{(mode == DialogMode.RecoverTicket ? "で\n" : "\n")}{Tower}即可開放。\n";

    public static string GetCheckRetireFloor() => $"此樓層的進度{red}將進行{end}重置。\n請問可以嗎？\n";
    public static string GetRetireFloor() => $"此樓層的進度{red}已完成{end}重置。\n回到第１戰。\n";
    public static string GetNoTowerNow() => $"{Tower}尚未開放。\n回到主頁面。";
    public static string GetTowerSomeErrorGoHome() => "發生錯誤，\n返回主頁畫面。";
    public static string GetTowerSomeError() => "發生錯誤。";

    /// <summary>
    /// When the formatter gives null or an empty text, the lead and the tail go too, so no heading
    /// is left without a time behind it.
    /// </summary>
    static string TimeLeft(string lead, int seconds, string tail = "") =>
        DataManager.GetTimeText3(seconds, true, false) is { Length: > 0 } left ? $"\n{lead}{left}{tail}" : "";
}
