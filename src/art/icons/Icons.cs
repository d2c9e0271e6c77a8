using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Icons put together from motifs.</summary>
static class Icons
{
    /// <summary>A thing that lies on the ground it is shown on: a light rim and a soft shadow part it from there.</summary>
    public static void Thing(Ink ink, string motif, SKColor color) => Thing(ink, inner => Motifs.Draw(inner, motif, color));

    public static void Thing(Ink ink, Action<Ink> paint)
    {
        var size = Math.Min(ink.Width, ink.Height);
        using (ink.At(ink.Width / 2, ink.Height / 2, size / 112f))
        using (ink.At(-50, -50))
            ink.Outlined(Palette.White, 2.4f, 2.2f, paint);
    }

    /// <summary>A thing on a round button.</summary>
    public static void Coin(Ink ink, string motif, SKColor color, SKColor thing)
    {
        Buttons.Coin(ink, color);
        Motifs.Draw(ink, motif, thing, ink.Width / 2, ink.Height / 2 - 2, ink.Width * 0.0056f);
    }

    public static void Weapon(Ink ink, Arm arm, SKColor color, float scale = 1)
    {
        // Long weapons lie across the icon; short ones stand in it.
        var (size, turn, x, y) = arm switch
        {
            Arm.Shield => (0.5f, 0f, 0f, 0f),
            Arm.Fist => (0.92f, 12f, 0f, 8f),
            Arm.Bow => (0.4f, 30f, 3f, 0f),
            Arm.Pistol => (0.56f, 50f, -20f, 17f),
            Arm.Wand or Arm.Staff => (0.31f, 40f, -8f, 9f),
            Arm.Spear => (0.27f, 42f, -11f, 13f),
            Arm.Rifle => (0.36f, 42f, -13f, 15f),
            _ => (0.42f, 42f, -21f, 23f),
        };
        using (ink.At(ink.Width / 2, ink.Height / 2, Math.Min(ink.Width, ink.Height) / 100f * scale))
        using (ink.At(x, y, size, turn))
            new Weapon(ink, color, Palette.Gold).Draw(arm, 3);
    }

    static Arm ArmOf(int job) => job switch { 0 => Arm.Sword, 1 => Arm.Bow, 2 => Arm.Wand, 3 => Arm.Staff, 4 => Arm.Shield, _ => Arm.None };

    /// <summary>A job's sign on its colour; any job is a star.</summary>
    public static void Job(Ink ink, int job)
    {
        Buttons.Coin(ink, Palette.Jobs[Math.Clamp(job, 0, 5)]);
        JobSign(ink, job, 0.62f);
    }

    public static void JobSign(Ink ink, int job, float scale)
    {
        if (ArmOf(job) is var arm and not Arm.None)
            Weapon(ink, arm, Palette.Jobs[job], scale);
        else
            Motifs.Draw(ink, "star", Palette.Gold, ink.Width / 2, ink.Height / 2, ink.Width / 100 * scale);
    }

    /// <summary>By the number that the tables give a weapon's icon.</summary>
    public static Arm ArmOfIcon(int icon) => icon switch { <= 5 => (Arm)Math.Max(0, icon), 6 => Arm.Fist, 7 => Arm.Pistol, 8 => Arm.Rifle, 9 => Arm.Shield, _ => Arm.Spear };

    /// <summary>A round drop of mana.</summary>
    public static void Mana(Ink ink, SKColor color, bool isStrong)
    {
        float m = ink.Width / 2, r = m * 0.76f;
        if (isStrong)
            ink.Glow(m, m, m, color.Lit(0.5f).Clear(0.9f));
        ink.Dot(m, m, r, (Palette.Shine, Palette.Gold, Palette.Amber));
        ink.Dot(m, m, r * 0.86f, color.Shaded(0.6f));
        ink.Dot(m, m, r * 0.8f, (color.Lit(0.35f), color, color.Shaded(0.3f)));
        ink.Oval(m, m + r * 0.4f, r * 0.5f, r * 0.28f, color.Lit(0.7f).Clear(0.7f));
        if (isStrong)
            ink.Shape(Shapes.Star(m, m, r * 0.74f, r * 0.24f, 4), (Palette.White, Palette.Shine), color.Shaded(0.55f), 1.6f);
        else
            ink.Oval(m - r * 0.26f, m - r * 0.38f, r * 0.32f, r * 0.2f, Palette.White.Clear(0.9f));
    }
}
