/*
 * Create gives null for any parent, and Initialize and BringIn have empty bodies, so no portal
 * appears.
 */
namespace Veylorn;

[Unbuilt("the portal")]
public sealed partial class PanelPortal : Component
{
    public static PanelPortal? Create(SceneObject parent) => null;
    public void Initialize(SceneObject owner, EventBannerManager? banners, Action? closed, CardResourceManager? cardPictures, MapTextureManager? icons) { }
    public void BringIn(bool tweenSkip) { }
}
