namespace Veylorn;

public sealed partial class daMission
{
    [Unbuilt("missions of the quest being played")]
    public void SaveLastChallengedQuestMission(int questId) => Log.Unbuilt();

    [Unbuilt("missions of the quest being played")]
    public void ClearLastChallengedMission() => Log.Unbuilt();
}
