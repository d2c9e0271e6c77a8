/*
 * Collects the progress of daily and weekly missions and hands it to the screens. Combine turns
 * the running and waiting parts of an answer into one list, which UpdateRepeat merges into
 * _repMissionNext and RemoveRepeat takes out. UpdateRepeatMission then makes the next list the
 * current one, which the lookups read, but only if IsRepMissionUpdated has been set. New entries
 * therefore stay hidden until that call, while removals reach both lists at once.
 */
namespace Veylorn;

// The same for daily and weekly missions. Beside the running periods, an answer lists earlier ones whose reward still waits.
public sealed partial class daMission
{
    List<RepeatMissionCurrent> _repMissionNext = [], _repMissionCurrent = [];

    /// <summary>An update is due.</summary>
    public bool IsRepMissionUpdated { get; set; }

    public RepeatMissionCurrent? FindRepeatCurrent(int id, RepeatMissionType type, int start, bool isWaiting) =>
        _repMissionCurrent.Find(held => (held.mission_id, held.type, held.start, held.isWaiting) == (id, type, start, isWaiting));

    public void UpdateRepeatDailyCurrent(List<object?>? missions, object? waiting) => UpdateRepeat(GetDailyCombList(missions, waiting));
    public void UpdateRepeatWeeklyCurrent(List<object?>? missions, object? waiting) => UpdateRepeat(GetWeeklyCombList(missions, waiting));
    public void RemoveRepeatDailyCurrent(List<object?>? missions, object? waiting) => RemoveRepeat(GetDailyCombList(missions, waiting));
    public void RemoveRepeatWeeklyCurrent(List<object?>? missions, object? waiting) => RemoveRepeat(GetWeeklyCombList(missions, waiting));

    public void ClearRepeatCurrent(RES_TYPE type) => _repMissionNext.Clear();

    /// <summary>Shows the collected progress; false when there is nothing new.</summary>
    public bool UpdateRepeatMission()
    {
        if (!IsRepMissionUpdated)
            return false;
        // The new list holds the same entry objects, so what UpdateRepeat later writes into a
        // known entry is seen through both lists; additions and clearing wait for the next call.
        _repMissionCurrent = [.. _repMissionNext];
        IsRepMissionUpdated = false;
        MissionDisplayManager.Instance?.UpdateRepeatMissionData(_repMissionCurrent);
        return true;
    }

    void UpdateRepeat(IEnumerable<RepeatMissionCurrent> block)
    {
        // Entries whose id and kind the table lacks are dropped, so the table has to be created
        // before answers are merged.
        foreach (var progress in block.Where(progress => FindRepeatDigest(progress) is not null))
        {
            // A known entry is changed in place, and all four values are overwritten; unlike in
            // UpdateCurrent, an element cannot name only what has changed.
            if (_repMissionNext.Find(progress.IsSame) is { } known)
                (known.num, known.status, known.end, known.limit_time) = (progress.num, progress.status, progress.end, progress.limit_time);
            else
                _repMissionNext.Add(progress);
        }
    }

    void RemoveRepeat(IEnumerable<RepeatMissionCurrent> block)
    {
        foreach (var removed in block)
        {
            _repMissionNext.RemoveAll(removed.IsSame);
            _repMissionCurrent.RemoveAll(removed.IsSame);
        }
    }

    static List<RepeatMissionCurrent> GetDailyCombList(List<object?>? periods, object? waiting) => Combine(periods, waiting, "daily");
    static List<RepeatMissionCurrent> GetWeeklyCombList(List<object?>? periods, object? waiting) => Combine(periods, waiting, "weekly");

    static List<RepeatMissionCurrent> Combine(List<object?>? periods, object? waiting, string kind)
    {
        var running = (periods ?? []).SelectMany(Json.ToRecords<RepeatMissionCurrent>).ToList();
        var earlier = Json.ToRecords<RepeatMissionCurrent>((waiting as Dictionary<string, object?>)?.GetValueOrDefault(kind));
        // The flag depends on the part of the answer that an entry came from. FindRepeatCurrent
        // compares it, which keeps a waiting entry apart from a running one.
        running.ForEach(progress => progress.isWaiting = false);
        Array.ForEach(earlier, progress => progress.isWaiting = true);
        return [.. running, .. earlier];
    }
}
