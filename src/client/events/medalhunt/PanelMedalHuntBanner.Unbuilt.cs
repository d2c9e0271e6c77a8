/*
 * Declares the banner's count-up effect, one static object shared by its instances.
 */
namespace Veylorn;

[Unbuilt("the banner")]
public sealed partial class PanelMedalHuntBanner : Component
{
    public static readonly PointAddEffect<PanelMedalHuntBanner> PointAdd = new();
}
