using SkiaSharp;

namespace Veylorn.Art;

// The doll's hats: what is a band on the drawn forehead goes all around, and a brim is round.
sealed partial class Person
{
    const float BrimRadius = 136;

    static void SewHat(CharacterRecipe who, Action<Action<Ink>, Func<SKPoint, float, (float Front, float Back)>> add)
    {
        // Locks that stand off are in three dimensions already.
        Person On(Ink ink) => new(ink, who.Hair.Shape == HairShape.Spiky ? who with { Hair = who.Hair with { Shape = HairShape.Short } } : who);
        void Draw(Ink ink) => On(ink).Headgear();

        switch (who.Clothes.Hat)
        {
            case Hat.None:
                break;
            case Hat.Witch:
                add(Draw, static (at, height) => Around(0, float.Lerp(height, Round(at.X, BrimRadius), Fall(at.Y - BrimTop(at.X), 2, 28))));
                break;
            case Hat.Hood or Hat.Veil or Hat.Helm:
                // The front leaves the face free.
                add(ink => On(ink).HatFromTheFront(), static (at, height) => Around(Ball(at, 1.12f), Math.Min(height, 8)));
                add(ink => On(ink).HatFromBehind(), static (at, height) => BehindHead(SideOf(at.Y), Math.Max(Ball(at, 1.14f), Math.Min(height, 8)), height * 3));
                break;
            case Hat.Beret:
                add(Draw, static (_, height) => Around(0, height * 1.7f));
                break;
            case Hat.Crown:
                add(Draw, static (at, _) => Around(0, Round(at.X, 49)));
                // Its inside can be seen between the points.
                add(Draw, static (at, _) => Around(0, -Round(at.X, 47)));
                break;
            case Hat.Ribbon or Hat.Flower:
                add(Draw, static (_, height) => Around(36, height * 0.8f));
                break;
            case Hat.Feather:
                add(Draw, static (at, height) => Around(0, FeatherHatDepth(at, height)));
                break;
            default:
                // Bands lie on the hair all around; both halves overlap a little above the ears.
                add(Draw, static (at, height) => Around(BandDepth(at), Math.Min(height, 7)));
                add(ink => On(ink).Strap(), static (at, height) => Around(3 - BandDepth(at), Math.Min(height, 7)));
                break;
        }
    }

    /// <summary>Whether it lies close around the head. Curls are wider than that, and stand out only below it.</summary>
    bool HoldsHair => who.Clothes.Hat is Hat.Helm or Hat.Band or Hat.Circlet or Hat.Goggles;

    /// <summary>A little above the hair, and at the sides down to where both halves meet.</summary>
    static float BandDepth(SKPoint at) => Math.Min(Ball(at, 0.99f) + 8, Ball(at, 0.99f) * 1.6f);

    /// <summary>The brim's farther edge, as it is drawn.</summary>
    static float BrimTop(float x) => -112 + 42 * MathF.Pow(MathF.Abs(x) / BrimRadius, 5);

    /// <summary>Open below, and closed at the top and the sides.</summary>
    static float FeatherHatDepth(SKPoint at, float height)
    {
        var hem = -72 + 16 * MathF.Pow(at.X / 106, 4);
        return Math.Min(Math.Max(Ball(at, 1.12f), Math.Min(height, 7)), at.Y < -90 ? height * 3 : at.Y < hem ? height * 8 : 200);
    }

    /// <summary>What holds a band, a circlet or goggles behind the head.</summary>
    void Strap() => ink.Line("M-92,-36 Q0,-76 92,-36", who.Clothes.Hat switch { Hat.Goggles => who.Clothes.Leather.Shaded(0.3f), Hat.Band => Main, _ => Trim }, who.Clothes.Hat == Hat.Circlet ? 10 : 14);

    static float Round(float x, float radius) => MathF.Sqrt(MathF.Max(0, radius * radius - x * x));

    /// <summary>
    /// The rim around the face is a surface's edge, where a thin line would be lost here and there. Of the wings' contour dots would stay
    /// between the feathers.
    /// </summary>
    void HatFromTheFront()
    {
        Headgear();
        if (who.Clothes.Hat == Hat.Helm)
            Wings(hasLine: false);
        else
            ink.Line(who.Clothes.Hat == Hat.Hood ? HoodRim : VeilRim, who.Clothes.Hat == Hat.Hood ? Trim : HatColor, 10);
    }

    void HatFromBehind()
    {
        // A helmet's wings belong to its front.
        var (half, end, cloth) = who.Clothes.Hat switch
        {
            Hat.Hood => (200f, 84f, (Tone)(HatColor.Lit(0.25f), HatColor, HatColor.Shaded(0.2f))),
            Hat.Veil => (200, 124, (Palette.White, Palette.Hex(0xE8E6F6))),
            _ => (106, -6, (Palette.White, Palette.Silver, Palette.Steel)),
        };
        using var _ = ink.Inside(Shapes.Box(-half, -200, half, 200));
        Clad(
            () =>
            {
                Headgear();
                ink.Box(-90, -110, 90, end, 10, HatColor);
                ink.Box(-100, -50, 100, end, 10, HatColor);
            },
            () => ink.Box(-200, -150, 200, end + 4, 0, cloth));
    }
}
