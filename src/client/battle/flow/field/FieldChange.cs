using static Veylorn.eFieldChangePattern;

namespace Veylorn;

/// <summary>How a pattern of change looks and sounds, and by which the old background returns.</summary>
/// <param name="IsReverse">The new picture comes as the old one would have gone.</param>
public sealed record FieldChange(string Look, eFieldChangePattern WayBack, bool IsReverse = false, string Sound = "", float Pitch = 1)
{
    static readonly FieldChange Whirl = new("RotScroll", kRotScrollR, Sound: "SE_FIGHTER_CHARGE", Pitch: 0.5f);
    static readonly FieldChange WhirlBack = Whirl with { WayBack = kRotScroll, IsReverse = true };
    static readonly FieldChange Shatter = new("Break", kBreakR, Sound: "SE_FIELD_CHANGE_03"), ShatterBack = new("Break", kBreak, true, "SE_FIELD_CHANGE_04");

    public string Shader => FieldShaders.ChangePrefix + Look;

    public static FieldChange Of(eFieldChangePattern pattern) => pattern switch
    {
        kMosaic => new("Mosaic", pattern, Sound: "SE_FIELD_CHANGE_01"),
        kRasterScroll => new("RasterScroll", pattern, Sound: "SE_FIELD_CHANGE_02"),
        kRotScroll => Whirl,
        kRotScrollR => WhirlBack,
        kRotScrollFF => Whirl with { WayBack = kRotScroll },
        kRotScrollRR => WhirlBack with { WayBack = kRotScrollR },
        kBreak => Shatter,
        kBreakR => ShatterBack,
        kBreakFF => Shatter with { WayBack = kBreak },
        kBreakRR => ShatterBack with { WayBack = kBreakR },
        // A closing circle has a look of its own.
        kCircleR => new("CircleRv", kCircle),
        // These come in pairs, the forward one first.
        <= kStarR when (int)pattern % 2 == 0 => new($"{pattern}"[1..], pattern + 1),
        <= kStarR => new($"{pattern - 1}"[1..], pattern - 1, IsReverse: true),
        _ => new($"{pattern}"[1..], pattern),
    };
}
