using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The pictures of a character: parts of one figure, each with the ground that its place needs.</summary>
static class Portraits
{
    public static readonly PictureRule[] Rules =
    [
        new("cha_2d_icon_#", 192, 192, (i, n, book) => Icon(i, book.Recipe(n.Number))),
        new("cha_2d_face_#", 512, 512, (i, n, book) => Figure(i, book.Recipe(n.Number), 256, 250, 1.6f)),
        new("cha_2d_card_#", 640, 960, (i, n, book) => Card(i, book.Recipe(n.Number))),
        new("cha_2d_tanz_#", 240, 720, (i, n, book) => Strip(i, book.Recipe(n.Number))),
        new("cha_2d_whole_#", 1024, 1024, (i, n, book) => Figure(i, book.Recipe(n.Number), 500, 330, 1.28f)),
        new("cha_2d_wholeLong_#", 768, 1152, (i, n, book) => Figure(i, book.Recipe(n.Number), 370, 330, 1.36f)),
        new("cha_2d_body_#", 1024, 1024, (i, n, book) => Figure(i, book.Recipe(n.Number), 500, 290, 1.18f)),
        new("cha_2d_cutin_#", 1024, 512, (i, n, book) => CutIn(i, book.Recipe(n.Number))),
        new("cha_2d_attack##_#", 128, 128, (i, n, book) => Attack(i, book.Recipe(n.Number % 100000))),
    ];

    public static void Figure(Ink ink, CharacterRecipe who, float x, float y, float scale, Pose? pose = null)
    {
        using (ink.At(x, y, scale))
            new Person(ink, who).Draw(pose ?? Pose.Stand);
    }

    static void Ground(Ink ink, CharacterRecipe who)
    {
        var color = Palette.Jobs[(int)who.Job];
        ink.Box(0, 0, ink.Width, ink.Height, 0, (color.Lit(0.55f), color, color.Shaded(0.35f)));
        ink.Glow(ink.Width / 2, ink.Height * 0.4f, ink.Width * 0.7f, Palette.White.Clear(0.7f));
    }

    static void Icon(Ink ink, CharacterRecipe who)
    {
        Ground(ink, who);
        Figure(ink, who, 96, 104, 0.78f);
    }

    static void Card(Ink ink, CharacterRecipe who)
    {
        Ground(ink, who);
        Figure(ink, who, 310, 330, 1.5f);
    }

    static void Strip(Ink ink, CharacterRecipe who)
    {
        Ground(ink, who);
        Figure(ink, who, 120, 230, 1.25f);
    }

    static void CutIn(Ink ink, CharacterRecipe who) => Figure(ink, who, 420, 250, 2.1f, Pose.Ready);

    /// <summary>Four poses; the first stands at the lower left, the last at the upper right.</summary>
    static void Attack(Ink ink, CharacterRecipe who)
    {
        Pose[] poses = [Pose.Ready, Pose.Raise, Pose.Strike, Pose.Follow];
        for (var i = 0; i < 4; i++)
            using (ink.Inside(Shapes.Box(i % 2 * 64, 64 - i / 2 * 64, i % 2 * 64 + 64, 128 - i / 2 * 64)))
                Figure(ink, who, i % 2 * 64 + 29, 64 - i / 2 * 64 + 18, 0.085f, poses[i]);
    }
}
