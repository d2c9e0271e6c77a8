/*
 * Answers which vortexes run at a time and on an area by filtering the schedules of the uzu
 * masters. One vortex may have several schedules running at once, so UzuInfoSet carries the
 * schedule id beside the vortex id. Methods with a time argument use that time, while IsAppear,
 * GetAreaUzuList and GetFilterIndexNameList go by the server's.
 */
namespace Veylorn;

// Which vortexes run, and where.
public sealed partial class daUzu
{
    public readonly record struct UzuInfoSet(int _uzuId, int _scheduleId);

    public bool IsSomeUzuAppear(int time) => GetUzuMasterListCount(time) > 0;

    public bool IsAppear(int areaId) => GetAreaUzuList(areaId).Count > 0;

    public bool IsValid(int uzuId, int scheduleId, int areaId, int time) =>
        GetUzuMaster(uzuId)?.GetMasterSchedule(scheduleId) is { } period
        && period.IsAppear(areaId) && period.IsScheduling(time);

    public UzuMasterData? GetUzuMaster(int uzuId) => uzu?.FirstOrDefault(master => master.uzu_id == uzuId);

    public List<UzuMasterData>? GetUzuMasterList(int time) => uzu?.Where(master => master.IsScheduling(time)).ToList();

    public int GetUzuMasterListCount(int time) => uzu?.Count(master => master.IsScheduling(time)) ?? 0;

    /// <summary>
    /// Takes the first running schedule in the order of the data, which need not be the one that
    /// started first.
    /// </summary>
    public UzuMasterSchedule? GetOpenedSchedule(int time) =>
        uzu?.SelectMany(master => master.schedule ?? []).FirstOrDefault(period => period.IsScheduling(time));

    /// <summary>
    /// Each vortex offers its own next start, and the earliest of these wins; a schedule that
    /// starts exactly at the given time no longer counts.
    /// </summary>
    public UzuMasterSchedule? GetNextSchedule(int time) =>
        uzu?.Select(master => master.GetNextMasterSchedule(time)).OfType<UzuMasterSchedule>().MinBy(period => period.start);

    /// <summary>The vortexes on an area now; one with two schedules there stands in the list twice.</summary>
    public List<int> GetAreaUzuList(int areaId) =>
        [.. (GetUzuInfoSet(DataManager.getServerTime(), areaId) ?? []).Select(set => set._uzuId)];

    public List<UzuInfoSet>? GetUzuInfoSet(int time, int areaId)
    {
        // Null tells that there is no master data, while an empty list tells that nothing runs on
        // the area.
        if (uzu is null)
            return null;
        return
        [
            .. from master in uzu
               from period in master.schedule ?? []
               where period.IsScheduling(time) && period.IsAppear(areaId)
               select new UzuInfoSet(master.uzu_id, period.schedule_id),
        ];
    }

    /// <summary>The running vortexes by the names of their bosses, as card filters offer them.</summary>
    public Dictionary<int, string> GetFilterIndexNameList()
    {
        var names = new Dictionary<int, string>();
        // A vortex whose boss is not found gets no entry, and the first name stays if an id comes
        // twice.
        foreach (var master in GetUzuMasterList(DataManager.getServerTime()) ?? [])
            if (DataManager.chara.get(master.boss_id) is { } boss)
                names.TryAdd(master.uzu_id, boss.name);
        return names;
    }
}
