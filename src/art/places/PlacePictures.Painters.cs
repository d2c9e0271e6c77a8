/*
 * Paints the pictures that need more than a single motif: honor plates, runes, a blank figure and
 * a splash with the logo. The rules of this class call each painter with an Ink of the size they
 * name, and the painters here do not call one another.
 */
namespace Veylorn.Art;

static partial class PlacePictures
{
    static void HonorPlate(Ink ink, int number)
    {
        var color = Palette.OfKind(number).Shaded(0.25f);
        // The plate is laid out on 280 by 90 and doubled, which fills the 560 by 180 of its rule.
        using (ink.At(0, 0, 2))
        using (var plate = new Ink(ink.Canvas, 280, 90, number))
        {
            Frames.Plate(plate, color);
            // Larger than the words, or it would look like dirt between them.
            using (plate.Inside(Shapes.Box(34, 7, 246, 80, 4)))
            using (plate.Faded(0.15f))
                Motifs.Draw(plate, new[] { "star", "crown", "wing", "sun", "moon", "flame", "leaf", "crystal" }[number % 8], Palette.Gold, 140, 43, 1.5f);
        }
    }

    static void Rune(Ink ink, string color, int grade)
    {
        const int Special = 4;
        // The first letter gives the kind, A to E as 0 to 4 in either case. Other characters are
        // clamped, and a missing one counts as 0.
        var kind = Math.Clamp(char.ToUpperInvariant(color.FirstOrDefault()) - 'A', 0, 4);
        // Runes of one kind differ in their grade, and so in their sign.
        Icons.Thing(ink, inner => Motifs.Rune(inner, new[] { Palette.Red, Palette.Blue, Palette.Leaf, Palette.Violet, Palette.Gold }[kind], kind + grade - 1));
        if (kind == Special)
        {
            Motifs.Draw(ink, "crown", Palette.Gold, ink.Width / 2, ink.Height * 0.87f, ink.Width * 0.0032f);
            return;
        }
        // At most five stars, centred as a row: three stand at 0.33, 0.5 and 0.67 of the width.
        for (var i = 0; i < Math.Min(grade, 5); i++)
            Motifs.Draw(ink, "star", Palette.Gold, ink.Width * (0.5f + (i - (Math.Min(grade, 5) - 1) / 2f) * 0.17f), ink.Height * 0.88f, ink.Width * 0.0018f);
    }

    /// <summary>Shown until a character's own picture is there.</summary>
    static void Nobody(Ink ink)
    {
        float w = ink.Width, h = ink.Height;
        ink.Box(0, 0, w, h, w * 0.06f, (Palette.Hex(0xD9E3F5), Palette.Hex(0xA9B9DB)));
        // The shoulders reach below a square picture, so they are cut at its rounded edge.
        using (ink.Inside(Shapes.Box(0, 0, w, h, w * 0.06f)))
        {
            ink.Dot(w / 2, h / 2 - w * 0.1f, w * 0.2f, Palette.Hex(0x8397C3));
            ink.Oval(w / 2, h / 2 + w * 0.4f, w * 0.36f, w * 0.3f, Palette.Hex(0x8397C3));
        }
    }

    static void Splash(Ink ink)
    {
        ink.Box(0, 0, 1280, 720, 0, (Palette.Parchment, Palette.Paper));
        // At 0.625 the logo measures 900 by 300, and the offset centres it on 1280 by 720.
        using (ink.At(190, 210, 0.625f))
        using (var logo = new Ink(ink.Canvas, 1440, 480, 1))
            Title.Logo(logo);
    }
}
