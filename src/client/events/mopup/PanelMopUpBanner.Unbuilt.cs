namespace Veylorn;

/// <summary>The banner of the mop-up.</summary>
[Unbuilt("the banner; its template is blank")]
public sealed partial class PanelMopUpBanner : Component
{
    public void Initialize(SceneObject owner, MapTextureManager? pictures, Action? tapped, bool isHome, bool isShop) => Log.Unbuilt();
}
