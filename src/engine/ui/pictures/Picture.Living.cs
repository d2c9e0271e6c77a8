using System.Numerics;

namespace Veylorn.Engine;

// Somebody who breathes and blinks. The widget's edges stay where they are; the figure moves within them.
public partial class Picture
{
    const int Columns = 6;

    float _lift, _lids, _altitude = float.NaN;
    Sway _sway;

    protected override void Stir()
    {
        if (_texture?.Living is not { } living)
            return;
        var (before, (lift, lids)) = (_sway, living.At(Time.RealNow));
        var place = Object.ToWorld;
        var rise = (place.M42 - _altitude) / place.M22;
        // Who is put somewhere else has not hopped there.
        _sway.Follow(Math.Abs(rise) < Size.Y / 3 ? rise : 0);
        _altitude = place.M42;
        if (Living.StandsStill)
            _sway = default;
        if (lift == _lift && lids == _lids && _sway == before)
            return;
        (_lift, _lids) = (lift, lids);
        MarkChanged();
    }

    /// <summary>What lies below the hips stands still, the chest stretches, and all above the shoulders is lifted. What is loose lies at the sides.</summary>
    void FillLiving(UiMesh mesh, Texture texture, Living living, uint color)
    {
        var (lift, sag) = (_lift / texture.Height, _sway.Sag / Size.Y * _uv.W);
        var (hips, shoulders) = (MathF.Max(0, 1 - (float)living.Hips / texture.Height), MathF.Max(0, 1 - (float)living.Shoulders / texture.Height));
        var (bottom, top) = (_uv.Y, _uv.Y + _uv.W);
        Span<float> rows = [bottom, MathF.Min(MathF.Max(hips, bottom), top), MathF.Min(MathF.Max(shoulders, bottom), top), top];
        var columns = sag == 0 ? 1 : Columns;
        for (var row = 0; row < rows.Length - 1; row++)
            for (var column = 0; column < columns && rows[row] != rows[row + 1]; column++)
            {
                var (left, right) = (_uv.X + _uv.Z * column / columns, _uv.X + _uv.Z * (column + 1) / columns);
                mesh.Quad(texture, _material, Corner(left, rows[row]), Corner(left, rows[row + 1]), Corner(right, rows[row + 1]), Corner(right, rows[row]));
            }

        UiVertex Corner(float u, float v)
        {
            var side = u * 2 - 1;
            var shown = v - lift * Math.Clamp((v - hips) / MathF.Max(shoulders - hips, 0.001f), 0, 1) + sag * side * side;
            return new(PlaceOf(u, v), new(u, Math.Clamp(shown, 0, 1)), color);
        }
    }

    void FillLids(UiMesh mesh, Texture texture, Living living, Texture lids, Color color)
    {
        Vector2 At(float x, float y) => PlaceOf(x / texture.Width, 1 - (y - _lift) / texture.Height);

        var (from, to) = (At(living.LidsLeft, living.LidsTop + lids.Height), At(living.LidsLeft + lids.Width, living.LidsTop));
        // A frame may show less than the whole face.
        if (Vector2.GreaterThanOrEqualAll(Vector2.Min(from, to), Min) && Vector2.LessThanOrEqualAll(Vector2.Max(from, to), Max))
            mesh.Box(lids, null, from, to, new(0, 0, 1, 1), color.WithAlpha(_lids).Packed);
    }

    /// <summary>Where in the widget a part of the texture is shown.</summary>
    Vector2 PlaceOf(float u, float v) => Min + new Vector2((u - _uv.X) / _uv.Z, (v - _uv.Y) / _uv.W) * Size;
}
