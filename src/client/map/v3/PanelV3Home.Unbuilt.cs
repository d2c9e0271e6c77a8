namespace Veylorn;

/// <summary>The home of the third map.</summary>
[Unbuilt("the home")]
public sealed partial class PanelV3Home : Component
{
    public void ShowHeroSystemOpenEffect(Action<bool> callback) => callback(false);
}
