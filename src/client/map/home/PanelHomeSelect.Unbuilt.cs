namespace Veylorn;

/// <summary>Lets the player turn from one world to the next.</summary>
[Unbuilt("the selector")]
public sealed partial class PanelHomeSelect : Component
{
    public static PanelHomeSelect? Create(SceneObject parent) => null;
    public void Initialize(SceneObject owner, int worldId) => Log.Unbuilt();
    public void FadeEffectOut() => Log.Unbuilt();
}
