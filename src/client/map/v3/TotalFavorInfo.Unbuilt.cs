namespace Veylorn;

/// <summary>The rewards for the affection of all characters together.</summary>
[Unbuilt("the tab")]
public sealed partial class TotalFavorInfo : Component
{
    public bool isSelected { get; set; }

    public void Initialize(SceneObject owner, CardResourceManager? pictures, SceneObject dialogs, SceneObject effects) { }
    public void Open() => Log.Unbuilt();
    public bool IsWait() => true;
    public bool IsDispWindow() => false;
}
