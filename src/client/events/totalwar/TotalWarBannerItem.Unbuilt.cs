namespace Veylorn;

/// <summary>The banner of the total war.</summary>
[Unbuilt("the banner and its template")]
public sealed partial class TotalWarBannerItem : Component
{
    public void Initialize(SceneObject owner, bool isHome) => Log.Unbuilt();
}
