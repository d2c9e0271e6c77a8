namespace Veylorn;

/// <summary>The player's progress in one vortex.</summary>
public sealed class UzuUserData
{
    /// <summary>For each stage from number 1 on, above 0 once it was cleared.</summary>
    public int[]? clear_list;
    public UzuStageLv cleared_lv;
    /// <summary>Points within the lap, the lap, and the laps in all.</summary>
    public int point, lap, total_lap;
    public int soul, total_soul, soul_lap, total_soul_lap;
    public int uid, uzu_id;
    /// <summary>The schedule for which the cleared stages hold.</summary>
    public int last_schedule_id;

    public bool IsClear(int stageNo) => clear_list?.ElementAtOrDefault(stageNo - 1) > 0;

    public bool IsLastLvOpen() => cleared_lv >= UzuStageLv.StageLv_09;

    public void ResetCleared(int newScheduleId)
    {
        Array.Clear(clear_list ??= []);
        cleared_lv = UzuStageLv.StageLv_Invalid;
        last_schedule_id = newScheduleId;
    }

    public void FromJSONDictionary(Dictionary<string, object?>? dic) => Json.ReadRow(this, dic);
}
