namespace Veylorn;

/// <summary>A window that shows one of the game's web pages.</summary>
[Unbuilt("the page")]
public sealed partial class PanelWebDialog : Component
{
    public void SetWebViewDialog(Action<bool>? callbackOnClose, string title, string url, SceneObject? targetObj, bool alwaysHideGoBackButton) => Log.Unbuilt();

    public void Dismiss(bool destroy) => Object.Destroy();
}
