namespace Veylorn;

/// <summary>The page of the settings that leads to the support.</summary>
[Unbuilt("the page")]
public sealed partial class PanelInquiry
{
    public static void OpenWebInquiry() => NativePlugin.OpenPage(ServiceSettings.InquiryUrl);
}
