namespace Veylorn;

/// <summary>A frame around one icon of a grid of rewards.</summary>
public sealed class ItemIconFrame : Component
{
    [Ui] SceneObject _nullIcon;
    [Ui(Optional = true)] Sprite? _sprite;

    SceneObject? _owner;

    /// <summary>What was put into the frame.</summary>
    public SceneObject? Child { get; private set; }

    public static ItemIconFrame? Create(SceneObject? parent, string template = "2D/Prefab/Common/ItemIconFrame") =>
        parent ? Resources.Instantiate<ItemIconFrame>(template, parent) : null;

    public void Initialize(SceneObject? owner) => _owner = owner;

    /// <param name="template">A template's path.</param>
    public SceneObject? AddChild(string template) => Child = Templates.Create(template, _nullIcon);

    public void SetDepth(int depth) => _sprite?.Depth = depth;
    public void SetBaseEnable(bool enable) => _sprite?.Enabled = enable;
}
