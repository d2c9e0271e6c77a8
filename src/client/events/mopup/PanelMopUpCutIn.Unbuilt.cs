namespace Veylorn;

/// <summary>Announces a rush of the mop-up.</summary>
[Unbuilt("the cut-in and its template")]
public sealed partial class PanelMopUpCutIn : Component, IAnsweringWindow
{
    public void BringIn(Action<bool>? callback) => callback?.Invoke(false);
    public void Dismiss(bool destroy) => Object.Destroy();
}
