using System.Numerics;

namespace Veylorn;

/// <summary>Pushes the room into the background: tints or blurs what its camera has drawn. At other times it only smooths the edges.</summary>
public sealed class HeadquartersPE : Component
{
    public enum Type : byte { None, MultiColor, Blur, Blur_MultiColor }

    [Ui] Camera _camera;

    Color _multiColor = Color.White;

    /// <summary>The picture keeps as much detail as if it were halved so often.</summary>
    int _num = 2;

    public void SetPEType(Type type)
    {
        var passes = _camera.Passes;
        passes.Clear();
        var blurs = type is Type.Blur or Type.Blur_MultiColor && _num > 0;
        _camera.PassScale = blurs ? 1f / (1 << _num - 1) : 1;
        if (blurs)
            passes.AddRange(Blur(Vector2.UnitX), Blur(Vector2.UnitY));
        if (type == Type.MultiColor || blurs)
            passes.Add(new("Transparent") { Color = type == Type.Blur ? Color.White : _multiColor });

        Enabled = passes.Count > 0;
        if (!Enabled)
            _camera.DrawFinely();
    }

    protected override void OnStart() => SetPEType(Type.None);

    Material Blur(Vector2 along)
    {
        var material = new Material("Blur");
        material.Set("_Direction", new Vector4(along / (_camera.Size * _camera.PassScale), 0, 0));
        return material;
    }
}
