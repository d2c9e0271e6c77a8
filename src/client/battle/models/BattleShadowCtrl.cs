/*
 * Counts _fTimeCount down and adds the remaining share of _color to _baseColor: with _fTime 2 and
 * 0.5 left, a quarter of the glow remains.
 */
namespace Veylorn;

/// <summary>An afterimage of a unit, which loses its glow and goes.</summary>
public sealed class BattleShadowCtrl : Component
{
    /// <summary>
    /// _fTimeCount must be set at the start; at 0 the object goes on its first frame.
    /// </summary>
    public float _fTime = 1, _fTimeCount;
    public Material? _ShadowMaterial;
    public Color _color, _baseColor;

    protected override void OnFrame()
    {
        _fTimeCount -= Time.Delta;
        if (_fTimeCount <= 0)
        {
            Object.Destroy();
            return;
        }
        var left = _fTimeCount / _fTime;
        _ShadowMaterial?.Color = new(_baseColor.R + _color.R * left, _baseColor.G + _color.G * left, _baseColor.B + _color.B * left);
    }
}
