namespace Veylorn;

/// <summary>The page with the main story's chapters.</summary>
[Unbuilt("the page")]
public sealed partial class PanelMainStory
{
    /// <summary>The quest it opens on; -1 for none.</summary>
    public static int _targetQuestID = -1;
}
