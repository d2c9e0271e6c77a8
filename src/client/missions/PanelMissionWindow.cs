namespace Veylorn;

/// <summary>The window with the player's missions.</summary>
[Unbuilt("the window")]
public sealed partial class PanelMissionWindow
{
    public static bool IsShown;
}
