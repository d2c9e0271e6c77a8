using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A texture of its own, with a part of it and a material if wanted. Without a texture nothing is seen.</summary>
public partial class Picture : Widget
{
    Texture? _texture;
    Material? _material;
    Vector4 _uv = new(0, 0, 1, 1);
    Color _light = Color.White;

    public Texture? Texture
    {
        get => _texture ?? _material?.MainTexture;
        set { if (_texture != value) { _texture = value; MarkChanged(); } }
    }

    public Material? Material
    {
        get => _material;
        set { if (_material != value) { _material = value; MarkChanged(); } }
    }

    /// <summary>The shown part: left, bottom, width, height, from 0 to 1 for the whole texture.</summary>
    public Vector4 Uv
    {
        get => _uv;
        set { if (_uv != value) { _uv = value; MarkChanged(); } }
    }

    /// <summary>What falls on it from around, whatever its own colour is at the moment.</summary>
    public Color Light
    {
        get => _light;
        set { if (_light != value) { _light = value; MarkChanged(); } }
    }

    protected override Vector2 PictureSize => Texture is { } t ? new(t.Width, t.Height) : default;

    protected override void Fill(UiMesh mesh)
    {
        if (Texture is null && _material is null)
            return;
        var color = Color.WithAlpha(1) * _light;
        if (_texture?.Living is not { } living || (_lift, _lids, _sway.Sag) == default)
        {
            mesh.Box(Texture, _material, Min, Max, new(_uv.X, _uv.Y, _uv.X + _uv.Z, _uv.Y + _uv.W), color.Packed);
            return;
        }
        FillLiving(mesh, _texture, living, color.Packed);
        if (_lids > 0 && _material is null && living.Lids is { } lids)
            FillLids(mesh, _texture, living, lids, color);
    }
}
