namespace Veylorn;

/// <summary>Keeps the place of a panel that has nothing of its own to show.</summary>
public sealed class PanelPrepareParty : Component
{
    [Ui(Optional = true)] SceneObject? _nullV3HelperSelect, _v3HelperSelect;

    public void Initialize(SceneObject? owner) { }
    public void BringIn() { }
}
