namespace Veylorn;

/// <summary>The banner of the cover event.</summary>
[Unbuilt("the banner and its template")]
public sealed partial class PanelTouhaBanner : Component
{
    public void Initialize(SceneObject owner, bool isHome, bool isFirstMap) => Log.Unbuilt();
}
