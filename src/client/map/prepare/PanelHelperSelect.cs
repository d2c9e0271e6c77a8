namespace Veylorn;

/// <summary>Where the player chooses a helper for a quest.</summary>
[Unbuilt("the panel itself")]
public sealed class PanelHelperSelect
{
    public static bool _isHelperSelected;
}
