namespace Veylorn;

/// <summary>The side button that opens the portal.</summary>
[Unbuilt("the button")]
public sealed partial class PanelHomeEventButton : Component
{
    public void Initialize(SceneObject owner) => Log.Unbuilt();
    public void SetLabels(string? text, bool isNew) { }
}
