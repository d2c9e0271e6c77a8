using SkiaSharp;

namespace Veylorn.Art;

/// <summary>The look that a weapon's model name stands for. Its model and its card are the same drawing.</summary>
static class WeaponLooks
{
    public const string Prefix = "wep_";

    static readonly (string Sign, Arm Arm)[] Signs =
    [
        ("sword", Arm.Sword), ("axe", Arm.Axe), ("mace", Arm.Mace), ("bow", Arm.Bow), ("evil", Arm.Wand), ("wand", Arm.Wand), ("holy", Arm.Staff), ("staff", Arm.Staff),
        ("fist", Arm.Fist), ("pistol", Arm.Pistol), ("gun", Arm.Rifle), ("rifle", Arm.Rifle), ("shield", Arm.Shield),
    ];

    /// <summary>Upright, with its grip at (0, 0).</summary>
    public static void Draw(Ink ink, string model)
    {
        var color = new Random(Chance.Seed(model)).Pick(Palette.Blue, Palette.Red, Palette.Leaf, Palette.Violet, Palette.Teal);
        var (rarity, trim) = GradeOf(model);
        new Weapon(ink, color, trim).Draw(ArmOf(model), rarity);
    }

    /// <summary>Aslant around (0, 0), about 100 long.</summary>
    public static void Display(Ink ink, string model)
    {
        var (middle, length) = ArmOf(model) switch
        {
            Arm.Sword => (-84f, 265f), Arm.Axe => (-56, 240), Arm.Mace => (-56, 230), Arm.Bow => (0, 270), Arm.Fist => (-10, 150),
            Arm.Pistol => (-40, 180), Arm.Shield => (-10, 230), Arm.Rifle => (-60, 280), Arm.Spear => (-70, 340), _ => (-50, 290),
        };
        using (ink.At(0, 0, 100 / length, 24))
        using (ink.At(0, -middle))
            ink.Outlined(Palette.White, 4, 4, inner => Draw(inner, model));
    }

    /// <summary>By the number at the name's end: the first is plain, the third a smith's better work, all others have wings.</summary>
    static (int Rarity, SKColor Trim) GradeOf(string model) => model[^Math.Min(2, model.Length)..] switch
    {
        "01" => (3, Palette.Gold),
        "03" => (4, Palette.Teal),
        "04" => (5, Palette.Violet),
        "05" => (5, Palette.Sky),
        "06" => (5, Palette.Rose),
        _ => (5, Palette.Gold),
    };

    static Arm ArmOf(string model) => Array.Find(Signs, row => model.Contains(row.Sign)) is { Sign: not null } known ? known.Arm : Arm.Spear;
}
