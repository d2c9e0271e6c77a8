namespace Veylorn;

/// <summary>Gives the materials of a model a colour that its clips move.</summary>
/// <param name="isForAll">All below the object count, too.</param>
public abstract class MaterialColorAnimator(string property, bool isForAll) : Component
{
    MeshRenderer[] _surfaces = [];

    protected abstract Color Value { get; }

    protected override void OnCreate() => Collect();

    protected override void OnFrame()
    {
        foreach (var surface in _surfaces)
            if (surface)
                surface.Material?.Set(property, Value);
    }

    protected void Collect()
    {
        _surfaces = [.. isForAll ? Object.AllSurfaces() : Object.OwnSurfaces()];
        OnFrame();
    }
}
