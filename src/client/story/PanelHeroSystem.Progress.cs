namespace Veylorn;

public sealed partial class PanelHeroSystem
{
    /// <summary>The book of what the player has finished has arrived.</summary>
    public static bool _isUserProgressReady;
}
