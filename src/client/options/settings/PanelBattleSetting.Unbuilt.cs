namespace Veylorn;

/// <summary>One of the four pages of settings.</summary>
[Unbuilt("the page")]
public sealed partial class PanelBattleSetting : Component
{
    protected override void OnStart() => Log.Unbuilt();
}
