using SkiaSharp;

namespace Veylorn.Art;

static partial class PlacePictures
{
    /// <summary>A round picture in a golden ring.</summary>
    static void Medallion(Ink ink, SKColor color, Action<Ink> paint)
    {
        float m = ink.Width / 2, r = m * 0.92f;
        ink.Soft(Shapes.Oval(m, m + 3, r), Palette.Night.Clear(0.5f), 4);
        ink.Dot(m, m, r, color.Shaded(0.6f));
        using (ink.Inside(Shapes.Oval(m, m, r * 0.9f)))
        {
            ink.Dot(m, m, r, (color.Lit(0.7f), color));
            paint(ink);
        }
        ink.Line(Shapes.Oval(m, m, r * 0.93f), Palette.Bark.Shaded(0.3f), r * 0.14f);
        ink.Line(Shapes.Oval(m, m, r * 0.93f), Palette.Gold, r * 0.1f);
        ink.Line(Shapes.Oval(m, m - 1, r * 0.95f), Palette.Shine, r * 0.03f);
    }

    static void QuestIcon(Ink ink, string motif, SKColor color, Place place, Hour hour)
    {
        Medallion(ink, color, inside =>
        {
            using (inside.At(-75, 0, 0.3f))
            using (var far = new Ink(inside.Canvas, 1140, 640, inside.Chance.Next()))
                new Scenery(far, place, hour).Paint();
        });
        using (ink.At(96, 104, 1.08f))
        using (ink.At(-50, -50))
            ink.Outlined(Palette.White, 3, 3, inner => Motifs.Draw(inner, motif, color));
    }

    static void BannerWith(Ink ink, string text, SKColor color, CharacterRecipe who)
    {
        float w = ink.Width, h = ink.Height;
        new Scenery(ink, Fields[who.Id % Fields.Length], HourOf(who.Id / 7)).Paint(0.8f);
        Portraits.Figure(ink, who, w * 0.83f, h * 0.56f, h * 0.0038f, Pose.Cheer);
        if (text.Length > 0)
            ink.Soft(Shapes.Oval(w * 0.35f, h * 0.52f, w * 0.32f, h * 0.26f), color.Shaded(0.3f).Clear(0.5f), h * 0.1f);
        if (text.Length > 0)
            ink.Text(text, w * 0.35f, h * 0.5f, h * 0.36f, Letters.Gold, color.Shaded(0.65f), h * 0.03f, w * 0.6f);
        ink.Line(Shapes.Box(4, 4, w - 4, h - 4, 12), Palette.Bark.Shaded(0.2f), 9);
        ink.Line(Shapes.Box(4, 4, w - 4, h - 4, 12), Palette.Gold, 5.5f);
    }

    static void HonorPlate(Ink ink, int number)
    {
        var color = Palette.Deep.Turned(number * 53);
        using (ink.At(0, 0, 2))
        using (var plate = new Ink(ink.Canvas, 280, 90, number))
        {
            Frames.Plate(plate, color);
            using (plate.Faded(0.35f))
                Motifs.Draw(plate, new[] { "star", "crown", "wing", "sun", "moon", "flame", "leaf", "crystal" }[number % 8], Palette.Gold, 140, 43, 0.62f);
        }
    }

    static void Rune(Ink ink, string color, int grade)
    {
        var tone = color.ToUpperInvariant() switch { "A" => Palette.Red, "B" => Palette.Blue, "C" => Palette.Leaf, "D" => Palette.Violet, _ => Palette.Gold };
        Icons.Thing(ink, "rune", tone);
        for (var i = 0; i < Math.Min(grade, 5); i++)
            Motifs.Draw(ink, "star", Palette.Gold, ink.Width * (0.5f + (i - (Math.Min(grade, 5) - 1) / 2f) * 0.17f), ink.Height * 0.88f, ink.Width * 0.0018f);
    }

    /// <summary>Shown until a character's own picture is there.</summary>
    static void Nobody(Ink ink)
    {
        float w = ink.Width, h = ink.Height;
        ink.Box(0, 0, w, h, w * 0.06f, (Palette.Hex(0xD9E3F5), Palette.Hex(0xA9B9DB)));
        using (ink.Inside(Shapes.Box(0, 0, w, h, w * 0.06f)))
        {
            ink.Dot(w / 2, h / 2 - w * 0.1f, w * 0.2f, Palette.Hex(0x8397C3));
            ink.Oval(w / 2, h / 2 + w * 0.4f, w * 0.36f, w * 0.3f, Palette.Hex(0x8397C3));
        }
    }

    static void CardBack(Ink ink, string name)
    {
        var color = Palette.Deep.Turned(Chance.Seed(name) % 7 * 9);
        ink.Box(0, 0, 640, 960, 0, (color.Lit(0.2f), color, color.Shaded(0.4f)));
        for (var y = 0; y < 13; y++)
            for (var x = 0; x < 9; x++)
                ink.Fill(Shapes.Star(x * 80, y * 80, 22, 6, 4), color.Lit(0.35f).Clear(0.5f));
        ink.Glow(320, 480, 300, Palette.Sky.Clear(0.8f));
        foreach (var side in new[] { -1f, 1f })
            using (ink.At(320 + side * 50, 470, 2.1f, 0, side * 2.1f))
                Motifs.Draw(ink, "wing", Palette.Hex(0xFFF6DF));
        Motifs.Draw(ink, "crystal", Palette.Sky, 320, 480, 3.2f);
        ink.Line(Shapes.Box(14, 14, 626, 946, 26), Palette.Bark.Shaded(0.4f), 26);
        ink.Line(Shapes.Box(14, 14, 626, 946, 26), Palette.Gold, 19);
        ink.Line(Shapes.Box(34, 34, 606, 926, 16), Palette.Shine, 4);
    }

    static void Splash(Ink ink)
    {
        ink.Box(0, 0, 1280, 720, 0, (Palette.Parchment, Palette.Paper));
        using (ink.At(190, 210, 0.625f))
        using (var logo = new Ink(ink.Canvas, 1440, 480, 1))
            Title.Logo(logo);
    }

    static void Wall(Ink ink, int number)
    {
        var color = Palette.Hex(0xF3DDBB).Turned(number * 47, 0.9f);
        ink.Box(0, 0, 512, 512, 0, (color.Lit(0.25f), color));
        for (var y = 0; y <= 6; y++)
            for (var x = 0; x <= 6; x++)
                ink.Fill(number % 2 == 0 ? Shapes.Star(x * 85 + y % 2 * 42, y * 70, 18, 6, 4) : Shapes.Oval(x * 85 + y % 2 * 42, y * 70, 10), color.Shaded(0.18f).Clear(0.5f));
        ink.Box(0, 430, 512, 512, 0, (Palette.Hex(0xB98152), Palette.Hex(0x8E5D3A)));
        ink.Box(0, 424, 512, 438, 0, Palette.Hex(0xD9A774));
    }

    /// <summary>A page that explains: a guide, and three steps.</summary>
    static void Guide(Ink ink, NameParts name, ArtBook book)
    {
        float w = ink.Width, h = ink.Height, unit = h / 540;
        var seed = Chance.Seed(name.Name);
        new Scenery(ink, Towns[seed % Towns.Length], Hour.Day).Paint();
        string[] things = ["card", "swords", "chest", "map", "star", "people", "heart", "gem", "book", "flag", "flask", "crown"];
        for (var i = 0; i < 3; i++)
        {
            var x = w * (0.42f + i * 0.2f);
            ink.Soft(Shapes.Box(x - 78 * unit, h * 0.3f, x + 78 * unit, h * 0.72f, 18), Palette.Night.Clear(0.4f), 8);
            ink.Shape(Shapes.Box(x - 80 * unit, h * 0.28f, x + 80 * unit, h * 0.7f, 18 * unit), (Palette.White, Palette.Parchment), Palette.Amber, 4 * unit);
            Motifs.Draw(ink, things[(seed / 8 + i * 5) % things.Length], Buttons.ColorOf(i * 2 + 1), x, h * 0.5f, 1.1f * unit);
            ink.Dot(x - 66 * unit, h * 0.3f, 22 * unit, (Palette.Sky, Palette.Blue));
            ink.Text((i + 1).ToString(), x - 66 * unit, h * 0.3f, 26 * unit, Palette.White, story: false);
            if (i < 2)
                Motifs.Draw(ink, "right", Palette.Gold, x + w * 0.1f, h * 0.5f, 0.32f * unit);
        }
        Portraits.Figure(ink, book.Recipe(1003), w * 0.17f, h * 0.42f, 0.82f * unit, Pose.Cheer);
    }
}
