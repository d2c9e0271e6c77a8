using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The look that a weapon's model name stands for. Its model and its card are the same drawing.</summary>
public static class WeaponLooks
{
    public const string Prefix = "wep_";

    // After a model's name: the card is not that weapon but stuff for the furnace, left over from it or not yet made into it.
    public const string Scrap = "-scrap", Blank = "-blank";

    static readonly (string Sign, Arm Arm)[] Signs =
    [
        ("sword", Arm.Sword), ("axe", Arm.Axe), ("mace", Arm.Mace), ("bow", Arm.Bow), ("evil", Arm.Wand), ("wand", Arm.Wand), ("holy", Arm.Staff), ("staff", Arm.Staff),
        ("fist", Arm.Fist), ("pistol", Arm.Pistol), ("rifle", Arm.Rifle), ("gun", Arm.Rifle), ("shield", Arm.Shield),
    ];

    /// <summary>Upright, with its grip at (0, 0).</summary>
    public static void Draw(Ink ink, string model)
    {
        var ((color, trim), make) = (ColorsOf(model), MakeOf(model));
        new Weapon(ink, color, trim).Draw(ArmOf(model), GradeOf(make).Rarity, make);
    }

    /// <summary>The model that most people hold.</summary>
    public static string UsualOf(Arm arm) => $"{Prefix}{Array.Find(Signs, row => row.Arm == arm).Sign ?? "spear"}_01";

    /// <summary>Whoever holds it on a picture holds it in these colours, too.</summary>
    public static (SKColor Main, SKColor Trim) ColorsOf(string model) =>
        (new Random(Chance.Seed(model)).Pick(Palette.Blue, Palette.Red, Palette.Leaf, Palette.Violet, Palette.Teal), GradeOf(MakeOf(model)).Trim);

    /// <summary>Aslant around (0, 0), about 100 long.</summary>
    public static void Display(Ink ink, string model)
    {
        var (middle, length) = ArmOf(model) switch
        {
            Arm.Sword => (-84f, 265f), Arm.Axe => (-62, 270), Arm.Mace => (-66, 260), Arm.Bow => (0, 270), Arm.Fist => (-10, 150),
            Arm.Pistol => (-56, 210), Arm.Shield => (-10, 230), Arm.Rifle => (-72, 300), Arm.Spear => (-70, 380), _ => (-50, 335),
        };
        // A broad head lies far to the right of its handle's end.
        using (ink.At(ArmOf(model) is Arm.Axe or Arm.Mace ? -7 : 0, 0, 100 / length, 24))
        using (ink.At(0, -middle))
            ink.Outlined(Palette.White, 4, 4, inner =>
            {
                if (model.Split('-') is [var whole, _])
                    Rough(inner, whole, model.EndsWith(Scrap, StringComparison.Ordinal));
                else
                    Draw(inner, model);
            });
    }

    /// <summary>The weapon as one rough piece: cracked and rusty, or glowing from the fire.</summary>
    static void Rough(Ink ink, string model, bool isScrap)
    {
        ink.Outlined(isScrap ? Palette.Bark.Shaded(0.5f) : Palette.Red.Shaded(0.3f), 4, 0, inner =>
        {
            using (inner.CutOut(isScrap ? Palette.Copper.Shaded(0.15f) : Palette.Gold))
                Draw(inner, model);
        });
        using (ink.Faded(0.35f))
        using (ink.Greyed())
            Draw(ink, model);
        if (isScrap)
            ink.Line("M-8,-74 L3,-66 L-3,-56 L8,-48", Palette.Bark.Shaded(0.6f), 4);
        else
            foreach (var (x, y) in new[] { (-52, -84), (48, -60), (62, -118) })
                ink.Fill(Shapes.Star(x, y, 13, 4, 4), Palette.Coral);
    }

    static Make MakeOf(string model) => int.TryParse(model[^Math.Min(2, model.Length)..], out var number) ? (Make)number : Make.Heirloom;

    static (int Rarity, SKColor Trim) GradeOf(Make make) => make switch
    {
        Make.Plain => (3, Palette.Gold),
        Make.Honed => (4, Palette.Teal),
        Make.Written => (5, Palette.Violet),
        Make.Engraved => (5, Palette.Sky),
        Make.Legend => (5, Palette.Rose),
        _ => (5, Palette.Gold),
    };

    static Arm ArmOf(string model) => Array.Find(Signs, row => model.Contains(row.Sign)) is { Sign: not null } known ? known.Arm : Arm.Spear;
}
