namespace Veylorn;

/// <summary>A town of the first map.</summary>
[Unbuilt("the panel")]
public sealed partial class PanelTown
{
    /// <summary>The next visit shows a new quest coming in.</summary>
    public static bool _setQuestEffect = true;

    public static void ClearStaticValues() => _setQuestEffect = true;
}
