/*
 * Offers one sprite, a loaf whose shades are all worked out from a single crust colour.
 */
namespace Veylorn.Art;

/// <summary>What the stand-in advert is about.</summary>
sealed class AdvertArt : ArtRoom
{
    public override SpriteRule[] Sprites => [new("Ad_Loaf", 280, 280, 0, (i, n) => Loaf(i))];

    static void Loaf(Ink ink)
    {
        var crust = Palette.Hex(0xD98A36);
        ink.Shape("M20 190 Q14 96 140 90 Q266 96 260 190 Q256 232 140 232 Q24 232 20 190 Z", (crust.Lit(0.45f), crust.Shaded(0.2f)), crust.Shaded(0.6f), 6);
        // Three cuts, at 72, 127 and 182; the star over the middle one stands higher, at 40
        // instead of 60.
        for (var x = 72; x <= 182; x += 55)
        {
            ink.Shape($"M{x} 176 Q{x - 4} 134 {x + 30} 116 Q{x + 30} 156 {x} 176 Z", (Palette.White, Palette.Parchment), crust.Shaded(0.3f), 3);
            ink.Fill(Shapes.Star(x + 14, x == 127 ? 40 : 60, 18, 6, 4), (Palette.White, Palette.Shine));
        }
    }
}
