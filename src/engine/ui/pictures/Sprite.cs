using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A picture from an atlas.</summary>
public class Sprite : Widget
{
    /// <summary>A surface in the widget's colour that needs no picture.</summary>
    public const string Plain = "plain";

    SpriteAtlas? _atlas;
    Material? _material;
    string _name = "";
    SpriteKind _kind;
    FillFrom _fillFrom;
    float _fill = 1;
    (Color Top, Color Bottom)? _gradient;
    readonly Vector2[] _offsets = new Vector2[4];

    public SpriteAtlas? Atlas
    {
        get => _atlas;
        set { if (_atlas != value) { _atlas = value; MarkChanged(); } }
    }

    public string SpriteName
    {
        get => _name;
        set { if (_name != value) { _name = value ?? ""; MarkChanged(); } }
    }

    /// <summary>Paints the picture in its own way; its place in the texture is <see cref="SpriteImage.Uv"/>.</summary>
    public Material? Material
    {
        get => _material;
        set { if (_material != value) { _material = value; MarkChanged(); } }
    }

    public SpriteKind Kind
    {
        get => _kind;
        set { if (_kind != value) { _kind = value; MarkChanged(); } }
    }

    /// <summary>How much of a filled sprite is seen, from 0 to 1.</summary>
    public float FillAmount
    {
        get => _fill;
        set { value = value > 0 ? Math.Min(value, 1) : 0; if (_fill != value) { _fill = value; MarkChanged(); } }
    }

    public FillFrom FillFrom
    {
        get => _fillFrom;
        set { if (_fillFrom != value) { _fillFrom = value; MarkChanged(); } }
    }

    /// <summary>Colours from top to bottom on top of the widget's own, or null.</summary>
    public (Color Top, Color Bottom)? Gradient
    {
        get => _gradient;
        set { if (_gradient != value) { _gradient = value; MarkChanged(); } }
    }

    /// <summary>The picture behind the name; null when the atlas lacks it.</summary>
    public SpriteImage? Image => _atlas?.Find(_name);

    /// <summary>Pulls a corner away from its place: 0 bottom left, 1 top left, 2 top right, 3 bottom right.</summary>
    public void SetVertexOffset(int corner, Vector2 offset)
    {
        if (_offsets[corner] == offset)
            return;
        _offsets[corner] = offset;
        MarkChanged();
    }

    protected override Vector2 PictureSize => Image is { } image ? new(image.Width, image.Height) : default;

    protected override void Fill(UiMesh mesh)
    {
        var image = Image;
        if (image is null && _name != Plain)
            return;
        var color = Color.WithAlpha(1).Packed;
        var uv = image?.Uv ?? default;
        var first = mesh.Count;
        if (_kind == SpriteKind.Filled)
            FillPart(mesh, image?.Texture, uv, color);
        else if (_kind == SpriteKind.Tiled && image is not null)
            FillTiles(mesh, image, color);
        else if (_kind == SpriteKind.Auto && image is not null && image.Border != default)
            FillFrame(mesh, image, color);
        else
            mesh.Box(image?.Texture, _material, Min, Max, uv, color);
        Shade(mesh, first);
        Pull(mesh, first);
    }

    void FillPart(UiMesh mesh, Texture? texture, Vector4 uv, uint color)
    {
        if (_fill <= 0)
            return;
        var (min, max) = (Min, Max);
        if (_fillFrom is FillFrom.Clockwise or FillFrom.CounterClockwise)
        {
            FillSector(mesh, texture, uv, color);
            return;
        }
        // The shown part of each axis, as shares of the whole.
        var (from, to) = _fillFrom switch
        {
            FillFrom.Left => (Vector2.Zero, new Vector2(_fill, 1)),
            FillFrom.Right => (new Vector2(1 - _fill, 0), Vector2.One),
            FillFrom.Bottom => (Vector2.Zero, new Vector2(1, _fill)),
            _ => (new Vector2(0, 1 - _fill), Vector2.One),
        };
        var (size, uvMin, uvSize) = (max - min, new Vector2(uv.X, uv.Y), new Vector2(uv.Z - uv.X, uv.W - uv.Y));
        var (uvFrom, uvTo) = (uvMin + uvSize * from, uvMin + uvSize * to);
        mesh.Box(texture, _material, min + size * from, min + size * to, new(uvFrom, uvTo.X, uvTo.Y), color);
    }

    /// <summary>A slice like a clock's, beginning at twelve, cut into eighths so that each quad is flat.</summary>
    void FillSector(UiMesh mesh, Texture? texture, Vector4 uv, uint color)
    {
        var (min, size) = (Min, Size);
        for (var i = 0; i < 8 && _fill * 8 > i; i++)
        {
            var (a, b) = (Rim(i / 8f), Rim(Math.Min(_fill, (i + 1) / 8f)));
            mesh.Quad(texture, _material, At(new(0.5f)), At(a), At(b), At(b));
        }

        UiVertex At(Vector2 share) => new(min + size * share, new(uv.X + (uv.Z - uv.X) * share.X, uv.Y + (uv.W - uv.Y) * share.Y), color);

        Vector2 Rim(float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var reach = 0.5f / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
            return new(0.5f + (_fillFrom == FillFrom.Clockwise ? sin : -sin) * reach, 0.5f + cos * reach);
        }
    }

    void FillTiles(UiMesh mesh, SpriteImage image, uint color)
    {
        var (min, max) = (Min, Max);
        for (var y = min.Y; y < max.Y; y += image.Height)
            for (var x = min.X; x < max.X; x += image.Width)
            {
                var part = Vector2.Min(Vector2.One, new((max.X - x) / image.Width, (max.Y - y) / image.Height));
                var uv = image.Uv;
                uv = uv with { Z = uv.X + (uv.Z - uv.X) * part.X, W = uv.Y + (uv.W - uv.Y) * part.Y };
                mesh.Box(image.Texture, _material, new(x, y), new Vector2(x, y) + part * new Vector2(image.Width, image.Height), uv, color);
            }
    }

    /// <summary>Nine parts: corners keep their size, edges stretch one way, the middle both ways.</summary>
    void FillFrame(UiMesh mesh, SpriteImage image, uint color)
    {
        var (min, max, border, uv) = (Min, Max, image.Border, image.Uv);
        // A widget smaller than its frame squeezes the corners.
        var squeezeX = Math.Min(1, Width / Math.Max(1, border.X + border.Z));
        var squeezeY = Math.Min(1, Height / Math.Max(1, border.Y + border.W));
        var (uvX, uvY) = ((uv.Z - uv.X) / image.Width, (uv.W - uv.Y) / image.Height);
        Span<float> x = [min.X, min.X + border.X * squeezeX, max.X - border.Z * squeezeX, max.X];
        Span<float> y = [min.Y, min.Y + border.Y * squeezeY, max.Y - border.W * squeezeY, max.Y];
        Span<float> u = [uv.X, uv.X + border.X * uvX, uv.Z - border.Z * uvX, uv.Z];
        Span<float> v = [uv.Y, uv.Y + border.Y * uvY, uv.W - border.W * uvY, uv.W];
        // A narrow widget shows a part of the edge as it is; squeezed, its line would blur away.
        var cut = Math.Max(0, u[2] - u[1] - (x[2] - x[1]) * uvX) / 2;
        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
                if (x[column + 1] > x[column] && y[row + 1] > y[row])
                {
                    var inside = column == 1 ? cut : 0;
                    mesh.Box(image.Texture, _material, new(x[column], y[row]), new(x[column + 1], y[row + 1]),
                        new(u[column] + inside, v[row], u[column + 1] - inside, v[row + 1]), color);
                }
    }

    /// <summary>The gradient runs over the whole widget, however little of it is filled.</summary>
    void Shade(UiMesh mesh, int first)
    {
        if (_gradient is not var (top, bottom))
            return;
        var (opaque, from, height) = (Color.WithAlpha(1), Min.Y, Math.Max(1, Height));
        foreach (ref var vertex in mesh.Vertices.AsSpan(first..mesh.Count))
            vertex.Rgba = (Color.Lerp(bottom, top, (vertex.Position.Y - from) / height) * opaque).Packed;
    }

    void Pull(UiMesh mesh, int first)
    {
        if (_offsets.AsSpan().IndexOfAnyExcept(Vector2.Zero) < 0)
            return;
        var (min, size) = (Min, Vector2.Max(Size, Vector2.One));
        for (var i = first; i < mesh.Count; i++)
        {
            ref var vertex = ref mesh.Vertices[i];
            var at = (vertex.Position - min) / size;
            vertex.Position += Vector2.Lerp(Vector2.Lerp(_offsets[0], _offsets[3], at.X), Vector2.Lerp(_offsets[1], _offsets[2], at.X), at.Y);
        }
    }
}

/// <summary>How a sprite fills its widget. Auto keeps a picture's frame at its size and stretches the rest.</summary>
public enum SpriteKind { Auto, Stretched, Tiled, Filled }

/// <summary>Where a filled sprite begins.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Clockwise, CounterClockwise }
