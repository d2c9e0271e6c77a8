namespace Veylorn;

/// <summary>Shows the rewards that an event's points have brought.</summary>
[Unbuilt("the dialog")]
public sealed partial class PointGetDialog : Component
{
    public static PointGetDialog? Create(SceneObject parent) => null;
    public void Initialize(CardResourceManager? resourceManager) => Log.Unbuilt();
    public void BringIn(string message, ItemDetail[]? rewards, Action closed) => closed();
    public void Dismiss(bool destroy) => Object.Destroy();
}
