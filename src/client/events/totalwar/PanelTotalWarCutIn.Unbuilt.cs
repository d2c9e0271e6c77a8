namespace Veylorn;

/// <summary>A new request of the total war has come in.</summary>
[Unbuilt("the cut-in and its template")]
public sealed partial class PanelTotalWarCutIn : Component
{
    public Action<bool>? callback { get; set; }

    public void Dismiss(bool destroy) => Object.Destroy();
}
