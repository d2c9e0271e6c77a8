namespace Veylorn;

[Unbuilt("the power rules of the sortie mode")]
public static partial class UtilSortie
{
    public enum OffHoursType
    {
        None,
        /// <summary>The day has changed since the player's state was fetched.</summary>
        DayByDay,
        Finished,
    }

    public static OffHoursType GetOffHoursType(SortieInfo? info)
    {
        var now = DataManager.getServerTime();
        if (info is null || info.end_time < now)
            return OffHoursType.Finished;
        return (DataManager.sortie.playData?.valid_time ?? 0) < now ? OffHoursType.DayByDay : OffHoursType.None;
    }
}
