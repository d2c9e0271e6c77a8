namespace Veylorn;

/// <summary>The page that leads to the support.</summary>
[Unbuilt("the page")]
public sealed partial class PanelInquiry : Component
{
    public static void OpenWebInquiry() => NativePlugin.OpenPage(ServiceSettings.InquiryUrl);

    public void Initialize() => Log.Unbuilt();
}
