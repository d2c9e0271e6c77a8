namespace Veylorn;

/// <summary>Figures take on a little of the light behind them, so that nobody stands in noon light at night.</summary>
public static class StageLight
{
    const int Samples = 16;
    const float Tint = 1.1f, StrongestTint = 0.5f, Darkest = 0.8f;

    /// <param name="background">Without one the light is white.</param>
    public static Color Of(Texture? background)
    {
        if (background?.Pixels is not { } pixels)
            return Color.White;
        float r = 0, g = 0, b = 0;
        for (var i = 0; i < Samples * Samples; i++)
        {
            var (x, y) = ((i % Samples * 2 + 1) * background.Width / (Samples * 2), (i / Samples * 2 + 1) * background.Height / (Samples * 2));
            var at = (y * background.Width + x) * 4;
            (r, g, b) = (r + pixels[at], g + pixels[at + 1], b + pixels[at + 2]);
        }
        var most = Math.Max(1, Math.Max(r, Math.Max(g, b)));
        var brightness = most / (Samples * Samples * 255);
        // Daylight is white; the darker it is, the more it colours.
        var tinted = Color.Lerp(Color.White, new(r / most, g / most, b / most), Math.Min(StrongestTint, Tint * (1 - brightness)));
        var dimmed = Math.Min(1, Darkest + brightness * 0.3f);
        return tinted * new Color(dimmed, dimmed, dimmed);
    }
}
