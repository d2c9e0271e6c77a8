/*
 * Formats points, the event's name and its remaining time for display, the last two from the
 * shared game data.
 */
namespace Veylorn;

/// <summary>What the cover event and the mop-up say alike.</summary>
static class CoverTexts
{
    public static string Points(long points) => $"{points:#,0}pt";
    public static string Name(string fallback) => DataManager.gameinfo.cover is { name.Length: > 0 } cover ? cover.name : fallback;

    /// <summary>
    /// The end is tested first, so a missing event, or one that has reached event_end, reads as
    /// over whatever isPrologue says.
    /// </summary>
    public static string TimeLimit() => DataManager.gameinfo.cover is not { } cover || DataManager.getServerTime() >= cover.event_end ? "活動結束"
        : cover.isPrologue() ? "距離本篇開放還剩" + DataManager.getDiffTime(cover.main_start)
        : "到活動結束還剩" + DataManager.getDiffTime(cover.event_end);
}
