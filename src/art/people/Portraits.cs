using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The pictures of a character: parts of one figure, each with the ground that its place needs.</summary>
static class Portraits
{
    /// <summary>Every character's id is lower. Attack pictures and the moods of a story's figures add it to the id, once or several times.</summary>
    public const int VariantIds = 100000;

    static readonly Mood[] StoryMoods = [Mood.Own, Mood.Glad, Mood.Cross, Mood.Startled, Mood.Sad];

    /// <summary>After the moods to both sides: a free hand for a weapon that is shown above it, and an attack to the left.</summary>
    const int Presenting = 10, Attacking = 11;

    public static readonly PictureRule[] Rules =
    [
        new("cha_2d_icon_#", 192, 192, (i, n, book) => Tile(i, book.Recipe(n.Number))),
        new("cha_2d_face_#", 512, 512, (i, n, book) => Bust(i, book.Recipe(n.Number))),
        new("cha_2d_card_#", 640, 960, (i, n, book) => Cards.Draw(i, book.Recipe(n.Number))) { IsOpaque = true },
        new("cha_2d_tanz_#", 240, 720, (i, n, book) => Strip(i, book.Recipe(n.Number))) { IsOpaque = true },
        new("cha_2d_whole_#", 1024, 1024, (i, n, book) => InMood(i, book.Recipe(n.Number % VariantIds), n.Number / VariantIds)),
        // Searches are sent out by the guide who takes the long way round.
        new("cha_2d_wholeLong_SearchMaterial", 768, 1152, (i, n, book) => Figure(i, book.Recipe(1017), 366, 342, 1.38f)),
        // The player's own hero, who comes along in another's story.
        new("cha_2d_whole_2_01", 768, 1152, (i, n, book) => Figure(i, book.Recipe(7206), 366, 342, 1.38f)),
        new("cha_2d_wholeLong_#", 768, 1152, (i, n, book) => Figure(i, book.Recipe(n.Number), 366, 342, 1.38f)),
        new("cha_2d_body_#", 1024, 1024, (i, n, book) => Whole(i, book.Recipe(n.Number), Pose.ActionOf(book.Recipe(n.Number)))),
        new("cha_2d_cutin_#", 1024, 512, (i, n, book) => CutIn(i, book.Recipe(n.Number))),
    ];

    /// <param name="x">Where the middle of the head comes to lie.</param>
    /// <param name="isFacing">Whether they turn to the right, where the weapon is, or to the left. Otherwise it goes by their hand: half of them are left-handed.</param>
    public static void Figure(Ink ink, CharacterRecipe who, float x, float y, float scale, Pose? pose = null, bool? isFacing = null)
    {
        var scaleX = isFacing ?? IsLeftHanded(who) ? scale : -scale;
        if (who.Thing is { } thing)
        {
            ink.Glow(x, y + 90 * scale, 260 * scale, Palette.White.Clear(0.8f));
            if (thing.StartsWith(WeaponLooks.Prefix, StringComparison.Ordinal))
                using (ink.At(x, y + 90 * scale, scale * 4.1f))
                    WeaponLooks.Display(ink, thing);
            else
                using (ink.At(x, y + 90 * scale, scale * 3))
                using (ink.At(-50, -50))
                    ink.Outlined(Palette.White, 2, 2, inner => Material(inner, thing, who));
        }
        else if (who.Creature == Creature.None)
            using (ink.At(x, y, scale, 0, scaleX))
                new Person(ink, who).Draw(pose ?? Pose.OwnOf(who));
        else
            using (ink.At(x, y + 60 * scale, scale * 1.2f))
                new Beast(ink, who).Draw(pose?.Mood ?? Mood.Own);
    }

    /// <summary>From head to foot in a picture of 1024, with room for hats and for the ground.</summary>
    public static void Whole(Ink ink, CharacterRecipe who, Pose? pose = null, bool? isFacing = null)
    {
        // Bosses have long horns.
        var (y, scale) = who.Creature == Creature.None ? (308, 1.22f) : (332, 1.1f);
        Figure(ink, who, 500, y, scale, pose, isFacing);
    }

    /// <summary>Figures look to the left, since they enter a story from the right. After all moods follow those who look to the right.</summary>
    static void InMood(Ink ink, CharacterRecipe who, int variant)
    {
        if (variant is Presenting or Attacking)
        {
            Whole(ink, who, variant == Presenting ? Pose.Presenting : Pose.ActionOf(who), isFacing: variant == Presenting);
            return;
        }
        var pose = Pose.InMood(who, StoryMoods[variant % StoryMoods.Length]);
        var side = pose.Look < 0 ? -1 : 1;
        Whole(ink, who, pose with { Look = side * MathF.Max(0.7f, MathF.Abs(pose.Look)) }, isFacing: side > 0 == variant >= StoryMoods.Length);
    }

    /// <summary>What serves one job only has its colour and its sign.</summary>
    static void Material(Ink ink, string motif, CharacterRecipe who)
    {
        Motifs.Draw(ink, motif, who.Job == Job.Any ? Light(who) : Palette.Jobs[(int)who.Job]);
        if (who.Job == Job.Any)
            return;
        ink.Shape(Shapes.Oval(55, 43, 25), (Palette.White, Palette.Paper), Palette.Amber, 3);
        using (ink.At(55, 43, 44 / Math.Min(ink.Width, ink.Height)))
        using (ink.At(-ink.Width / 2, -ink.Height / 2))
            Icons.JobSign(ink, (int)who.Job, 1);
    }

    public static bool IsLeftHanded(CharacterRecipe who) => Chance.Seed($"hand {who.Id}") % 2 == 0;

    public static SKColor Light(CharacterRecipe who) => who.Thing is not null ? who.Rarity switch { <= 1 => Palette.Leaf, 2 => Palette.Sky, 3 => Palette.Violet, _ => Palette.Coral }
        : who.Creature == Creature.None ? Palette.Jobs[(int)who.Job] : Palette.Plum;

    /// <summary>Screens set these side by side, most without a frame, so each brings a slim one of its own.</summary>
    static void Tile(Ink ink, CharacterRecipe who)
    {
        using (ink.Inside(Shapes.Box(0, 0, 192, 192, 20)))
            Icon(ink, who);
        var color = Light(who);
        ink.Line(Shapes.Box(2.5f, 2.5f, 189.5f, 189.5f, 18), color.Shaded(0.45f), 5);
        ink.Line(Shapes.Box(6.5f, 6.5f, 185.5f, 185.5f, 14), Palette.White.Clear(0.75f), 4);
    }

    static void Icon(Ink ink, CharacterRecipe who)
    {
        var color = Light(who);
        ink.Box(0, 0, 192, 192, 0, (color.Lit(0.72f), color.Lit(0.25f), color.Shaded(0.1f)));
        Rays(ink, 96, 110, 180, Palette.White.Clear(0.28f));
        if (who.Thing is not null)
            Figure(ink, who, 96, 58, 0.42f);
        else if (who.Creature == Creature.None)
            Figure(ink, who, 98, 106, 0.8f, Pose.Stand with { Head = -4, RightHand = new(190, 330), Weapon = 40 });
        else
            Figure(ink, who, 96, 62, 0.5f);
    }

    public static void Rays(Ink ink, float x, float y, float reach, SKColor color)
    {
        using var rays = new SKPath();
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            var (sin2, cos2) = MathF.SinCos((i + 0.5f) * MathF.Tau / 12);
            rays.AddPoly([new(x, y), new(x + sin * reach, y - cos * reach), new(x + sin2 * reach, y - cos2 * reach)]);
        }
        ink.Fill(rays, color);
    }

    static void Bust(Ink ink, CharacterRecipe who) => Figure(ink, who, 256, 250, 1.55f, who.Creature == Creature.None ? Pose.CloseOf(who) : null);

    static void Strip(Ink ink, CharacterRecipe who)
    {
        var color = Light(who);
        ink.Box(0, 0, 240, 720, 0, (color.Lit(0.6f), color, color.Shaded(0.45f)));
        Rays(ink, 120, 240, 700, Palette.White.Clear(0.16f));
        ink.Glow(120, 240, 260, Palette.White.Clear(0.55f));
        if (who.Thing is null && who.Creature == Creature.None)
            Figure(ink, who, 120, 236, 1.04f, Pose.NarrowOf(who));
        else
            Figure(ink, who, 118, who.Thing is null ? 236 : 262, who.Thing is null ? 0.6f : 0.66f);
        ink.Box(0, 560, 240, 720, 0, (Palette.Night.WithAlpha(0), Palette.Night.Clear(0.7f)));
    }

    /// <summary>Head, arms and weapon: the picture is wide and low.</summary>
    static void CutIn(Ink ink, CharacterRecipe who)
    {
        var (x, y, scale) = who.Creature == Creature.None ? (512, 216, 1.36f) : (430, 200, 1.2f);
        Figure(ink, who, x, y, scale, Pose.ActionOf(who));
    }
}
