namespace Veylorn;

/// <summary>The page that gives the code for moving to another device.</summary>
[Unbuilt("the page")]
public sealed partial class PanelIssueID : Component
{
    /// <summary>The code is shown, but its password is not set yet.</summary>
    public bool IsInProgress { get; set; }

    public void Initialize() => Log.Unbuilt();
}
