namespace Veylorn;

/// <summary>Keeps its object where another one is.</summary>
public sealed class FollowPosition : Component
{
    public SceneObject? _trans;

    protected override void OnFrame()
    {
        if (_trans)
            Object.Position = _trans.Position;
    }
}
