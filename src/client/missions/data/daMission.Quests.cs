namespace Veylorn;

// Which event missions a quest advances.
public sealed partial class daMission
{
    List<MissionDigest> _lastChallengedMission = [];

    /// <summary>Those that ran when the last quest was entered.</summary>
    public IReadOnlyList<MissionDigest> lastChallengedMission => _lastChallengedMission;

    public List<int> GetActiveQuestMissions(int questId) => [.. OfQuest(questId, MissionStatus.Challenge).Select(static mission => mission.id)];

    public void SaveLastChallengedQuestMission(int questId) => _lastChallengedMission = [.. OfQuest(questId, MissionStatus.Challenge)];

    public void ClearLastChallengedMission() => _lastChallengedMission.Clear();

    /// <returns>The lowest id among them; -1 when there is none.</returns>
    public int IsMissionExist(int questId, MissionStatus status = MissionStatus.Challenge) =>
        OfQuest(questId, status).MinBy(static mission => mission.id)?.id ?? -1;

    /// <summary>The quest just played has cleared one, and the map has not shown that yet.</summary>
    public bool IsMissionClear(int quest_id)
    {
        var id = IsMissionExist(quest_id, MissionStatus.Cleared);
        return !DataManager.clientData.finishMissionEffect && PanelTown._setQuestEffect
            && DataManager.quest.lastPlayedQuest?.quest_id == quest_id && lastChallengedMission.Any(mission => mission.id == id);
    }

    IEnumerable<MissionDigest> OfQuest(int questId, MissionStatus status) =>
        Listed(row => row.IsEventMission() && row.quest_id?.Contains(questId) == true).Where(mission => mission.status == status);
}
