/*
 * Adds to the texture placement of UVAnimator a colour for the object's own surfaces, written each
 * frame.
 */
namespace Veylorn;

/// <summary>Colours the surface as well.</summary>
public sealed class UVMaterialAnimator : UVAnimator
{
    public Color color = Color.White;

    MeshRenderer[] _surfaces = [];

    protected override void OnStart()
    {
        // Comes before the base call, which runs OnFrame at once and would find no surfaces to
        // colour.
        _surfaces = [.. Object.OwnSurfaces()];
        base.OnStart();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        foreach (var surface in _surfaces)
            surface.Material?.Set("_Color", color);
    }
}
