namespace Veylorn;

/// <summary>Where every screen finds the players of music and effects.</summary>
public static class SoundManager
{
    [Unbuilt("the player in the scene")]
    public static BgmPlayer GetBgmPlayer() => new();

    [Unbuilt("the player in the scene")]
    public static SePlayer GetSePlayer() => new();
}
