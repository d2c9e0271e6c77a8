namespace Veylorn;

/// <summary>The player's status, items and affection at a glance.</summary>
[Unbuilt("the window")]
public sealed partial class PanelV3QuickInfo : Component
{
    public void Initialize(SceneObject owner, int tabId) => Log.Unbuilt();
    public void BringIn(Action<bool>? closeCallback) => closeCallback?.Invoke(true);
    public void Dismiss(bool destroy) => Object.Destroy();
}
