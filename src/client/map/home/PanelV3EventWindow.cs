namespace Veylorn;

/// <summary>The list of all current events.</summary>
[Unbuilt("the list")]
public sealed class PanelV3EventWindow : Component
{
    public SeqMap? seqMap { get; set; }

    public void Initialize(SceneObject owner, EventBannerManager? eventBannerManager) => Log.Unbuilt();

    /// <param name="closeCallback">The player is done with it; whoever opened it dismisses it.</param>
    public void BringIn(Action<bool>? closeCallback) => Log.Unbuilt();

    public void Dismiss(bool destroy)
    {
        Object.Active = false;
        if (destroy)
            Object.Destroy();
    }
}
