/*
 * Claims rewards for missions. Lists of finished missions travel as JSON in a form made by Claim,
 * while the favor and group expansion rewards name one mission in the query.
 */
namespace Veylorn;

// Rewards for what the player has achieved.
public sealed partial class DataAccessor
{
    public void SetMissionRecords(Action<DP_RESULT> callback, List<daMission.MissionSendData>? missionDataList) =>
        Send($"/mission/get_reward", callback, form: Claim(missionDataList));

    public void SetRepeatMissionRecords(Action<MissionRecord> callback, List<daMission.RepeatMissionSendData>? missionDataList)
    {
        var (isComplete, count) = (false, 0);
        Send($"/repeat_mission/get_reward", result => callback(new(result, isComplete, count)), answer =>
        {
            // In this mode the answer is dispatched here, and only when it is good.
            if (answer.IsOk)
                answer.Dispatch();
            // An answer without the daily field is read as a weekly one; only 1 means complete.
            isComplete = answer.Number(answer.Has("daily_mission_complete") ? "daily_mission_complete" : "weekly_mission_complete") == 1;
            count = answer.Number("complete_num");
        }, Claim(missionDataList), mode: DispatchMode.ByHand);
    }

    /// <summary>
    /// If the answer brings no usable list, the known is_bonus_get stays.
    /// </summary>
    public void SetTotalFavorMissionRecord(Action<DP_RESULT> callback, int missionId) =>
        Send($"/beloved/get_reward?id={missionId}", callback, answer =>
            DataManager.totalFavor.is_bonus_get = Json.ToConvertArrayInt32(answer["is_bonus_get"]) ?? DataManager.totalFavor.is_bonus_get);

    public void SetTotalGroupExpansionMissionRecord(Action<DP_RESULT> callback, int missionId) =>
        Send($"/group_expansion/get_reward?id={missionId}", callback);

    /// <summary>
    /// Null becomes an empty field, not the JSON word null.
    /// </summary>
    static WebForm Claim(object? missions) => new() { { "mission_data", missions is null ? "" : Json.Serialize(missions) } };
}
