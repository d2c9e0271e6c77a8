namespace Veylorn;

/// <summary>Lets the player choose a favourite character.</summary>
[Unbuilt("the picker")]
public sealed partial class PanelV3FavoriteWindow : Component
{
    public void Initialize(SceneObject owner) => Log.Unbuilt();
    public void BringIn(Action<int, bool> callback) => callback(0, true);
    public void Dismiss(bool destroy) => Object.Destroy();
}
