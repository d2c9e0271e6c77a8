namespace Veylorn;

/// <summary>The current events' banners, shared by everything that shows them.</summary>
[Unbuilt("the banners")]
public sealed class EventBannerManager : Component
{
    public void Initialize() => Log.Unbuilt();
}
