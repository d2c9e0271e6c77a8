namespace Veylorn;

/// <summary>The page on which the player takes another name.</summary>
[Unbuilt("the page")]
public sealed partial class PanelNameChange : Component
{
    public void Initialize(SceneObject dialogParent) => Log.Unbuilt();
}
