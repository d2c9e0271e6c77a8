namespace Veylorn;

/// <summary>The missions that the player has marked.</summary>
public sealed partial class MissionFavorite
{
    [Unbuilt("the marked missions")]
    public static void LoadPlayerPrefs() => Log.Unbuilt();
}
