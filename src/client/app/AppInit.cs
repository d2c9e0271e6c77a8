namespace Veylorn;

/// <summary>The first object of the game; it outlives every scene.</summary>
[Unbuilt("the game's start")]
public sealed partial class AppInit
{
    /// <summary>The last exception and where it came from.</summary>
    public static string logMsg = "", stackMsg = "";
}
