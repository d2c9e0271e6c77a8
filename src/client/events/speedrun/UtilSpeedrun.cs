namespace Veylorn;

public static partial class UtilSpeedrun
{
    [Unbuilt("the states of the speedrun event")]
    public static bool IsOpenSpeedrunTown()
    {
        Log.Unbuilt();
        return false;
    }

    /// <summary>Goes to the event's town without asking whether it is open.</summary>
    [Unbuilt("the way to the town")]
    public static void GoSpeedrunTownNoCheck() => Log.Unbuilt();

    /// <summary>The quests of the event that can be played; none without one.</summary>
    /// <param name="master">The running event when not given.</param>
    [Unbuilt("the states of the speedrun event")]
    public static List<QuestDigest>? GetCurrentOpenQuestDigestList(int currentTime, SpeedrunMaster? master = null)
    {
        Log.Unbuilt();
        return null;
    }

    /// <returns>Whether the way there has begun.</returns>
    [Unbuilt("the way to the town")]
    public static bool GoSpeedrunTown() => false;
}
