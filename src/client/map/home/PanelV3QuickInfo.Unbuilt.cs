namespace Veylorn;

/// <summary>The player's status, items and affection at a glance.</summary>
[Unbuilt("the window")]
public sealed partial class PanelV3QuickInfo : Component
{
    public void Initialize(SceneObject owner, int tabId) => Log.Unbuilt();

    /// <summary>Until the profile is built, its plate's window opens at once.</summary>
    public void BringIn(Action<bool>? closeCallback)
    {
        var honors = HonorSettingWindow.Create(Object)!;
        honors.Initialize(closeCallback);
        honors.BringIn(DataManager.user.player?.honor);
    }

    public void Dismiss(bool destroy) => Object.Destroy();
}
