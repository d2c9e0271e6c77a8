using System.Buffers.Binary;
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>
/// What the screen must know to let a drawn figure breathe and blink. Whoever draws the figure tells it; the picture's file
/// carries it along, in a chunk that other readers pass over.
/// </summary>
sealed class Vitality
{
    const int Margin = 3;

    SKRect _eyes;
    int _figures;
    float _shoulders, _hips;

    /// <summary>Draws the figure with its eyes shut.</summary>
    public bool IsBlinking { get; init; }

    /// <summary>One breath would bend two figures together.</summary>
    public bool IsAlone => _figures == 1;

    /// <summary>The faces and trunks of all figures.</summary>
    public List<BodyPart> Parts { get; } = [];

    public void Face(SKCanvas canvas, float halfWidth, float brow, float chin) => Parts.Add(new(true, canvas.TotalMatrix.MapRect(new(-halfWidth, brow, halfWidth, chin))));

    /// <param name="shoulders">In the canvas' present units, as all that follows.</param>
    public void Body(SKCanvas canvas, float shoulders, float hips)
    {
        const float HalfWidth = 62;
        _figures++;
        Parts.Add(new(false, canvas.TotalMatrix.MapRect(new(-HalfWidth, shoulders, HalfWidth, hips))));
        (_shoulders, _hips) = (canvas.TotalMatrix.MapPoint(0, shoulders).Y, canvas.TotalMatrix.MapPoint(0, hips).Y);
    }

    /// <summary>Notes where an open eye lies.</summary>
    /// <returns>Whether it is to be drawn shut instead.</returns>
    public bool Shuts(SKCanvas canvas, float halfWidth, float halfHeight)
    {
        var place = canvas.TotalMatrix.MapRect(new(-halfWidth, -halfHeight, halfWidth, halfHeight));
        _eyes = _eyes.IsEmpty ? place : SKRect.Union(_eyes, place);
        return IsBlinking;
    }

    /// <summary>The part of a picture of this size that changes when the eyes shut; empty for who doesn't blink.</summary>
    public SKRectI Lids(int width, int height)
    {
        var lids = SKRectI.Ceiling(_eyes);
        lids.Inflate(Margin, Margin);
        return _eyes.IsEmpty ? default : SKRectI.Intersect(lids, new(0, 0, width, height));
    }

    /// <summary>Adds to a picture's file how the figure moves.</summary>
    /// <param name="lids">What lies at <paramref name="place"/> while the eyes are shut: a picture file, or nothing.</param>
    public byte[] Into(byte[] png, SKRectI place, byte[] lids)
    {
        // Behind the eight bytes of the file's mark and the chunk that every picture begins with.
        const int Start = 33, Frame = 12, Head = 8;
        var chunk = new byte[Frame + Head + lids.Length];
        var content = chunk.AsSpan(8);
        BinaryPrimitives.WriteInt32BigEndian(chunk, Head + lids.Length);
        "liFE"u8.CopyTo(chunk.AsSpan(4));
        foreach (var (i, value) in new[] { (int)_shoulders, (int)_hips, place.Left, place.Top }.Index())
            BinaryPrimitives.WriteInt16BigEndian(content[(i * 2)..], (short)Math.Clamp(value, 0, short.MaxValue));
        lids.CopyTo(content[Head..]);
        BinaryPrimitives.WriteUInt32BigEndian(chunk.AsSpan(chunk.Length - 4), Sum(chunk.AsSpan(4, chunk.Length - Frame + 4)));
        return [.. png.AsSpan(0, Start), .. chunk, .. png.AsSpan(Start)];
    }

    /// <summary>The check sum that picture files end each chunk with.</summary>
    static uint Sum(ReadOnlySpan<byte> bytes)
    {
        var sum = uint.MaxValue;
        foreach (var value in bytes)
        {
            sum ^= value;
            for (var bit = 0; bit < 8; bit++)
                sum = sum >> 1 ^ (0xEDB88320 & (0 - (sum & 1)));
        }
        return ~sum;
    }
}
