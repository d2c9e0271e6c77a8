namespace Veylorn;

/// <summary>How the player has treated the characters in the headquarters.</summary>
public sealed partial class HeadquarterCommunication
{
    public int heart_cnt;

    [Unbuilt("the presents given")]
    public int GetTargetPresentTotalNum(int itemId)
    {
        Log.Unbuilt();
        return 0;
    }

    [Unbuilt("the universe quests played")]
    public int GetTotalUniverseQuestPlayedConut()
    {
        Log.Unbuilt();
        return 0;
    }
}
