namespace Veylorn;

/// <summary>The scene of the new raid's town.</summary>
public sealed class NewRaidTownManager
{
    [Unbuilt("the event's music")]
    public static void PlayRaidAreaBgm() => Log.Unbuilt();
}
