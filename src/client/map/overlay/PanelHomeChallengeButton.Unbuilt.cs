namespace Veylorn;

/// <summary>The side button that unfolds the challenges.</summary>
[Unbuilt("the button")]
public sealed partial class PanelHomeChallengeButton : Component
{
    public void Initialize(SceneObject owner) => Log.Unbuilt();
    public void CloseMenu() { }
}
