using SkiaSharp;

namespace Veylorn.Art;

/// <summary>What a shape is filled with: one colour, or colours from its top to its bottom.</summary>
public readonly struct Tone(params SKColor[] colors)
{
    public SKColor[] Colors { get; } = colors;

    public static implicit operator Tone(SKColor color) => new(color);
    public static implicit operator Tone((SKColor Top, SKColor Bottom) pair) => new(pair.Top, pair.Bottom);
    public static implicit operator Tone((SKColor Top, SKColor Middle, SKColor Bottom) three) => new(three.Top, three.Middle, three.Bottom);
}
