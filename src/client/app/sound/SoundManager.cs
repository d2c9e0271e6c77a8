namespace Veylorn;

/// <summary>Where every screen finds the players of music and effects.</summary>
public static class SoundManager
{
    [Unbuilt("the player in the scene")]
    public static BgmPlayer GetBgmPlayer() => new();

    [Unbuilt("the player in the scene")]
    public static SePlayer GetSePlayer() => new();

    /// <summary>Takes the volumes that the player chose.</summary>
    [Unbuilt("volumes")]
    public static void SetSavedVolume() => Log.Unbuilt();

    [Unbuilt("volumes")]
    public static void SetDefaultVolume() => Log.Unbuilt();
}
