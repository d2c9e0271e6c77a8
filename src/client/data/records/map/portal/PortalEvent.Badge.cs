/*
 * Counts what is left to play behind a portal entry, with a rule for each category. The given time
 * matters only for the guild war and the banners; sorties and weekly quests ask the server time
 * themselves.
 */
namespace Veylorn;

// The number on a footer button: what waits to be played there.
public sealed partial class PortalEvent
{
    /// <summary>The weekly quests by day, from Sunday.</summary>
    static readonly int[][] s_WeekBadgeQuestID =
    [
        [290052],
        [290046, 290053],
        [290047, 290054],
        [290048, 290055],
        [290049, 290056],
        [290050, 290057],
        [290051],
    ];

    /// <summary>
    /// Arms are tried from the top, so game entries other than guild and raid end at 0 and never
    /// reach the banner count.
    /// </summary>
    public int GetBadgeNum(int time) => (category, kind) switch
    {
        (Category.game, Kind.guild) => DataManager.totalwar.data is { } war && war.expired_at > time ? war.GetEntrableNum() : 0,
        (Category.game, Kind.raid) => DataManager.raid.numBoss,
        (Category.game, _) => 0,
        (Category.sortie, _) => GetSortieBadgeNum(),
        (Category.week, _) => GetWeekBadgeNum(),
        (Category.daily, _) => GetSortieBadgeNum() + GetWeekBadgeNum(),
        _ => GetImportantQuestNum(time),
    };

    public static int GetSortieBadgeNum()
    {
        var sortie = DataManager.sortie;
        return sortie.playData is { } plays && sortie.GetOpeningSortieInfo(DataManager.getServerTime()) is not null && sortie.IsValidPlayerRank()
            ? plays.playable : 0;
    }

    public static int GetWeekBadgeNum()
    {
        // Sunday is 0, which matches the table's rows. On a Monday row 1 is read, and with one of
        // its two playable quests finished the badge shows 1.
        var today = (int)DataManager.getDateTime(DataManager.getServerTime()).DayOfWeek;
        return s_WeekBadgeQuestID[today].Count(id => DataManager.quest.isPlayable(id) && !DataManager.quest.IsFinishedQuest(id));
    }
}
