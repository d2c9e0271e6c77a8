using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The game's colours. Everything drawn is mixed from these; README.md says what they are for.</summary>
public static class Palette
{
    public static readonly SKColor
        Parchment = Hex(0xFFF6E0), Paper = Hex(0xF6E4BD), Sand = Hex(0xDDBF88), Bark = Hex(0x7A5233), Ink = Hex(0x33233F),
        Night = Hex(0x16224C), Deep = Hex(0x27408B), Blue = Hex(0x3E74D6), Sky = Hex(0x6DB9F2), Ice = Hex(0xCDEBFB),
        Gold = Hex(0xF5BE45), Amber = Hex(0xD08A26), Shine = Hex(0xFFF1B5),
        Rose = Hex(0xE9557E), Red = Hex(0xDB3F4B), Coral = Hex(0xF6824F), Leaf = Hex(0x67B64E), Moss = Hex(0x3B7F4A),
        Teal = Hex(0x2FA8A0), Violet = Hex(0x8B64D8), Plum = Hex(0x573A87), Copper = Hex(0xD08A5A), Silver = Hex(0xC6D0E2), Steel = Hex(0x74829F),
        White = SKColors.White;

    /// <summary>By job: warrior, archer, wizard, healer, knight, any.</summary>
    public static readonly SKColor[] Jobs = [Red, Gold, Violet, Leaf, Blue, Silver];

    static readonly SKColor[] Kinds =
        [Blue, Hex(0xC9463F), Hex(0x3F9A58), Hex(0xE3902F), Hex(0x7D58C4), Teal, Hex(0xD14E7B), Deep, Hex(0xB9852B), Hex(0x4E8DC4), Hex(0x9A5B3A), Hex(0x6C4A9C)];

    /// <summary>Tells many things of one kind apart, in colours that go together.</summary>
    public static SKColor OfKind(int number) => Kinds[Math.Abs(number) % Kinds.Length];

    public static SKColor Hex(uint rgb) => new(0xFF000000 | rgb);

    public static SKColor Mix(this SKColor a, SKColor b, float share) => new(
        (byte)(a.Red + (b.Red - a.Red) * share), (byte)(a.Green + (b.Green - a.Green) * share),
        (byte)(a.Blue + (b.Blue - a.Blue) * share), (byte)(a.Alpha + (b.Alpha - a.Alpha) * share));

    public static SKColor Lit(this SKColor color, float share = 0.35f) => color.Mix(Hex(0xFFF8E2).WithAlpha(color.Alpha), share);

    /// <summary>
    /// Shadows lean towards violet: a colour darkened with black turns muddy. What is yellow, orange or brown would turn
    /// grey that way, so its shadows lean towards amber and rose.
    /// </summary>
    public static SKColor Shaded(this SKColor color, float share = 0.35f)
    {
        var warmth = Math.Clamp((Math.Min(color.Red * 0.9f, color.Green) - color.Blue) / 70, 0, 1);
        var shade = Hex(0x2B1B58).Mix(Hex(0x6A2626), warmth);
        return color.Mix(shade.WithAlpha(color.Alpha), share);
    }

    /// <summary>How a colour looks in coloured light.</summary>
    public static SKColor Under(this SKColor color, SKColor light) =>
        new((byte)(color.Red * light.Red / 255), (byte)(color.Green * light.Green / 255), (byte)(color.Blue * light.Blue / 255), color.Alpha);

    public static SKColor Clear(this SKColor color, float opacity) => color.WithAlpha((byte)(color.Alpha * Math.Clamp(opacity, 0, 1)));

    public static SKColor Turned(this SKColor color, float degrees, float saturation = 1, float light = 1)
    {
        color.ToHsl(out var h, out var s, out var l);
        return SKColor.FromHsl((h + degrees + 720) % 360, Math.Clamp(s * saturation, 0, 100), Math.Clamp(l * light, 0, 100), color.Alpha);
    }
}
