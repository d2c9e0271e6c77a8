using System.Numerics;

namespace Veylorn.Engine;

/// <summary>Packs pictures into shared textures as they are first needed: widgets on one texture are drawn together.</summary>
public sealed class SpritePages
{
    // Smaller copies of the page mix what lies this near.
    const int Side = 2048, Gap = 8, Rim = Gap / 2;
    // A page is sent when its first sprite is seen, which costs time by its size; and the title needs few sprites.
    const int Height = 1024, FirstHeight = 512;

    Texture? _page;
    int _x, _y, _rowHeight;

    /// <param name="width">Its size in units of the screen, which may be less than its pixels.</param>
    public SpriteImage Add(Texture picture, int width, int height, Vector4 border)
    {
        if (picture.Width + Gap > Side / 2 || picture.Height + Gap > Height)
            return new(picture.Name, picture, width, height, new(0, 0, 1, 1), border);
        if (_x + picture.Width + Gap > Side)
            (_x, _y, _rowHeight) = (0, _y + _rowHeight, 0);
        if (_page is null || _y + picture.Height + Gap > _page.Height)
        {
            _page?.Finish();
            var rows = _page is null && picture.Height + Gap <= FirstHeight ? FirstHeight : Height;
            _page = new("sprites", Side, rows) { Pixels = new byte[Side * rows * 4] };
            (_x, _y, _rowHeight) = (0, 0, 0);
        }
        Copy(picture, _page, _x + Rim, _y + Rim);
        var uv = new Vector4(_x + Rim, _page.Height - _y - Rim - picture.Height, _x + Rim + picture.Width, _page.Height - _y - Rim)
            / new Vector4(Side, _page.Height, Side, _page.Height);
        _x += picture.Width + Gap;
        _rowHeight = Math.Max(_rowHeight, picture.Height + Gap);
        return new(picture.Name, _page, width, height, uv, border);
    }

    /// <summary>Its outermost pixels are repeated around it.</summary>
    static void Copy(Texture from, Texture page, int x, int y)
    {
        for (var row = -Rim; row < from.Height + Rim; row++)
        {
            var source = from.Pixels.AsSpan(Math.Clamp(row, 0, from.Height - 1) * from.Width * 4, from.Width * 4);
            var target = page.Pixels.AsSpan(((y + row) * Side + x - Rim) * 4, (from.Width + Gap) * 4);
            source.CopyTo(target[(Rim * 4)..]);
            for (var i = 0; i < Rim; i++)
            {
                source[..4].CopyTo(target[(i * 4)..]);
                source[^4..].CopyTo(target[^((i + 1) * 4)..]);
            }
        }
        page.Changed(y - Rim, from.Height + Gap);
    }
}
