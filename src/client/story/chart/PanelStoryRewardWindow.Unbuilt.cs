namespace Veylorn;

/// <summary>The bonuses for the chapters of the third story.</summary>
[Unbuilt("the window")]
public sealed partial class PanelStoryRewardWindow : Component
{
    public static PanelStoryRewardWindow? Create(SceneObject parent) => null;
    public void Initialize(SceneObject owner) => Log.Unbuilt();
    public void BringIn(int questId, Action<bool> callback) => callback(false);
    public void Dismiss(bool destroy) => Object.Destroy();
}
