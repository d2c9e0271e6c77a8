namespace Veylorn;

public sealed partial class daMission
{
    [Unbuilt("missions of the quest being played")]
    public void SaveLastChallengedQuestMission(int questId) => Log.Unbuilt();

    [Unbuilt("missions of the quest being played")]
    public void ClearLastChallengedMission() => Log.Unbuilt();

    /// <summary>The quest's last play has cleared a mission, and the player hasn't seen that yet.</summary>
    [Unbuilt("missions of the quest being played")]
    public bool IsMissionClear(int questId) => false;

    /// <summary>The lowest id among the events' missions in that state that name the quest; -1 for none.</summary>
    [Unbuilt("missions of a quest")]
    public int IsMissionExist(int questId, MissionStatus status) => -1;
}
