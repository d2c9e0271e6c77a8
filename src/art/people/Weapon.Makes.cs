/*
 * Draws the makes of a weapon that have an outline of their own. Draw calls DrawMake with the
 * scale for the rarity already set; DrawMake looks up the pair of kind and make, runs the method
 * it finds and tells whether there was one, and on false Draw goes on to the plain form. Some
 * methods build the weapon from shared pieces such as Rod, Hilt and Gem, others add to the plain
 * Fist, Pistol, Rifle or Lance. Later strokes cover earlier ones, so the order of calls matters.
 */
using SkiaSharp;

namespace Veylorn.Art;

// Weapons of one kind lie side by side in the smith's lists, so each make has an outline of its own.
sealed partial class Weapon
{
    static readonly Tone Edge = (Palette.White, Palette.Silver);

    Tone Metal => (trim.Lit(0.5f), trim, trim.Shaded(0.15f));

    /// <returns>False where the make has no form of its own for this kind.</returns>
    bool DrawMake(Arm arm, Make make)
    {
        // Methods that need arguments are wrapped in a lambda. A pair without a line gives null,
        // so (Bow, Heirloom) draws nothing here and ends as the plain bow. A pair listed here gets
        // no wings from Draw.
        Action? draw = (arm, make) switch
        {
            (Arm.Sword, Make.Honed) => BroadSword,
            (Arm.Sword, Make.Heirloom) => Cutlass,
            (Arm.Sword, Make.Written) => NibSword,
            (Arm.Sword, Make.Engraved) => RuneSword,
            (Arm.Sword, Make.Legend) => SailSword,
            (Arm.Axe, Make.Honed) => DoubleAxe,
            (Arm.Mace, Make.Honed) => FlangedMace,
            (Arm.Mace, Make.Engraved) => ForgeHammer,
            (Arm.Bow, Make.Honed or Make.Engraved) => () => Recurve(make == Make.Engraved),
            (Arm.Wand, Make.Honed) => StarWand,
            (Arm.Wand, Make.Heirloom) => () => Lantern(0, -160, Wood.Shaded(0.15f), "M0,-120 L0,-130"),
            (Arm.Wand, Make.Engraved) => CrystalWand,
            (Arm.Staff, Make.Honed) => BellStaff,
            (Arm.Staff, Make.Heirloom) => () => Lantern(46, -122, Ivory, "M0,-120 L0,-168 C0,-204 46,-204 46,-160"),
            (Arm.Fist, Make.Honed) => LaceGlove,
            (Arm.Pistol, Make.Honed) => ClockPistol,
            (Arm.Pistol, Make.Heirloom) => FlarePistol,
            (Arm.Rifle, Make.Honed) => TwinRifle,
            (Arm.Rifle, Make.Heirloom) => ScopedRifle,
            (Arm.Spear, Make.Heirloom) => Trident,
            _ => null,
        };
        draw?.Invoke();
        return draw is not null;
    }

    /// <summary>
    /// Expects the blade to be there already: the guard hides its lower end at about -26, and the
    /// knob at 38 hides the handle's end at 34. A gem on the guard has to follow.
    /// </summary>
    void Hilt(string guard)
    {
        Rod(-20, 34, 6, Wood);
        ink.Shape(guard, Metal, _trimLine, 3);
        ink.Shape(Shapes.Oval(0, 38, 8), Metal, _trimLine, 2.6f);
    }

    void Bent(string path, SKColor body, float width)
    {
        // The darker stroke is 5.5 wider, so 2.75 of it shows on each side as an outline.
        ink.Line(path, body.Shaded(0.6f), width + 5.5f);
        ink.Line(path, body, width);
    }

    void BroadSword()
    {
        ink.Shape("M-17,-26 L-21,-172 L0,-208 L21,-172 L17,-26 Z", Edge, Line, 3);
        ink.Fill("M0,-204 L19,-172 L15,-27 L0,-27 Z", Palette.Steel.Clear(0.45f));
        Hilt("M-42,-34 L42,-34 L46,-24 L42,-14 L-42,-14 L-46,-24 Z");
        ink.Fill(Shapes.Star(-16, -166, 24, 5, 4), Palette.White);
    }

    void Cutlass()
    {
        ink.Shape("M-9,-26 C-4,-90 -10,-150 -34,-208 C14,-186 38,-110 12,-26 Z", Edge, Line, 3);
        ink.Line("M1,-36 C10,-90 6,-140 -12,-180", Palette.Steel.Clear(0.6f), 4);
        Bent("M20,-22 C46,-8 40,34 4,38", trim, 7);
        Hilt("M-30,-36 C-16,-26 14,-30 28,-32 L26,-16 L-24,-14 Z");
        Gem(0, -22, 9);
    }

    void NibSword()
    {
        ink.Shape("M-10,-26 C-8,-90 -14,-116 -28,-138 C-14,-160 -6,-184 0,-212 C6,-184 14,-160 28,-138 C14,-116 8,-90 10,-26 Z", Edge, Line, 3);
        ink.Line("M0,-204 L0,-140", Line, 3);
        ink.Shape(Shapes.Oval(0, -134, 8), _gem, Line, 2.6f);
        Hilt("M0,-48 L34,-24 L0,-8 L-34,-24 Z");
        Gem(0, -26, 10);
    }

    void RuneSword()
    {
        ink.Shape("M-16,-26 L-16,-56 L-25,-66 L-20,-180 L0,-212 L20,-180 L25,-66 L16,-56 L16,-26 Z", (Palette.Blue, Palette.Deep), Line, 3);
        ink.Line("M-19,-68 L-15,-178 L0,-203 L15,-178 L19,-68", Palette.Ice, 3);
        Glyphs(-152, 2);
        Hilt("M-46,-52 L-28,-32 L28,-32 L46,-52 L40,-14 L-40,-14 Z");
        Gem(0, -23, 10);
    }

    /// <summary>
    /// Each sign is 30 high and the step is 46, which leaves 16 between them. Glyphs(-152, 2) puts
    /// one upright at -152 and one turned by 180 degrees at -106.
    /// </summary>
    void Glyphs(float top, int count)
    {
        for (var i = 0; i < count; i++)
            using (ink.At(0, top + i * 46, 1, i * 180))
                ink.Line("M-5,-15 L-5,15 M-5,-14 L8,-5 L-5,3", Palette.Shine, 4);
    }

    void SailSword()
    {
        // Draw adds no wings once a make has been drawn, so this sword brings its own, at every
        // rarity. They come first to lie behind the blade.
        Wings(Arm.Sword);
        ink.Shape("M-12,-26 L-12,-214 C34,-170 50,-100 34,-52 L12,-44 L12,-26 Z", (Palette.White, Palette.Shine, Palette.Gold), Palette.Bark, 3);
        ink.Line("M-10,-160 Q8,-166 20,-164 M-10,-118 Q14,-126 34,-120 M-10,-76 Q16,-86 36,-78", trim, 6);
        Hilt("M-42,-36 L42,-36 C34,-14 20,-10 0,-10 C-20,-10 -34,-14 -42,-36 Z");
        Gem(0, -23, 10);
    }

    void DoubleAxe()
    {
        Rod(-164, 52, 6.5f, Wood);
        // The last argument of At scales sideways, so -1 mirrors the right-hand blade to the left.
        // Both start at x = 6, within the shaft's half width of 6.5, and leave no gap.
        foreach (var side in new[] { -1f, 1f })
            using (ink.At(0, 0, 1, 0, side))
            {
                ink.Shape("M6,-134 C22,-136 38,-148 46,-166 C76,-138 76,-96 46,-68 C38,-86 22,-98 6,-100 Z", (Palette.White, Palette.Silver, Palette.Steel), Line, 3.2f);
                ink.Line("M49,-154 C68,-132 68,-102 49,-80", trim, 5);
            }
        Gem(0, -117, 15);
    }

    void FlangedMace()
    {
        Rod(-110, 48, 6.5f, Wood);
        ink.Shape("M0,-184 L12,-166 L40,-156 L30,-132 L40,-108 L10,-92 L-10,-92 L-40,-108 L-30,-132 L-40,-156 L-12,-166 Z", (Palette.White, Palette.Silver, Palette.Steel), Line, 3.2f);
        ink.Shape("M0,-176 L15,-150 L15,-112 L0,-90 L-15,-112 L-15,-150 Z", Metal, _trimLine, 3);
    }

    void ForgeHammer()
    {
        Rod(-110, 48, 7.5f, Wood);
        ink.Shape("M-54,-166 L54,-166 L60,-132 L54,-98 L-54,-98 L-60,-132 Z", (Palette.Steel.Lit(0.2f), Palette.Deep), Line, 3.4f);
        foreach (var x in new[] { -42, 42 })
            ink.Shape(Shapes.Box(x - 7, -172, x + 7, -92, 4), Metal, _trimLine, 2.8f);
        Motifs.Draw(ink, "flame", Palette.Coral, 0, -133, 0.56f);
    }

    void Recurve(bool isEngraved)
    {
        const string Limbs = "M-14,-128 C-44,-108 -22,-86 4,-66 C28,-46 14,-18 4,0 C14,18 28,46 4,66 C-22,86 -44,108 -14,128";
        // The string ends where the limbs bulge furthest back, near (-28, -110), and is drawn
        // first so that they cover its ends.
        ink.Line("M-27,-110 L-27,110", Palette.White.Clear(0.9f), 2.2f);
        // Here the third argument of At is the one that turns negative while the last stays 1,
        // which flips the fin from the upper limb to the lower.
        if (isEngraved)
            foreach (var side in new[] { -1f, 1f })
                using (ink.At(0, 0, side, 0, 1))
                    ink.Shape("M14,-20 C40,-36 54,-70 46,-104 C36,-88 20,-78 -4,-72 Z", (Palette.White, trim), Line, 2.8f);
        Bent(Limbs, isEngraved ? Palette.Deep.Lit(0.1f) : Wood.Lit(0.15f), 11);
        ink.Line(Limbs, trim, 3);
        Gem(6, 0, isEngraved ? 22 : 14);
    }

    void StarWand()
    {
        Rod(-130, 120, 6, Wood.Shaded(0.15f));
        ink.Shape(Shapes.Star(0, -156, 46, 23, 5), Metal, _trimLine, 3.2f);
        ink.Shape(Shapes.Oval(0, -156, 14), (Palette.White, Palette.Gold), _trimLine, 2.4f);
    }

    void CrystalWand()
    {
        Rod(-110, 120, 6, Palette.Deep.Lit(0.1f));
        ink.Shape("M0,-208 L25,-180 L22,-112 L0,-98 L-22,-112 L-25,-180 Z", (Palette.Violet.Lit(0.3f), Palette.Plum), Line, 3);
        Glyphs(-158, 1);
        ink.Shape("M-44,-150 L-22,-120 L22,-120 L44,-150 C44,-108 22,-92 0,-90 C-22,-92 -44,-108 -44,-150 Z", Metal, _trimLine, 3);
    }

    void BellStaff()
    {
        Rod(-112, 120, 5.5f, Ivory);
        Bent("M0,-108 C-58,-112 -54,-198 0,-198 C54,-198 58,-112 0,-108", trim, 7);
        Motifs.Draw(ink, "bell", Palette.Gold, 0, -156, 0.72f);
    }

    void Lantern(float x, float y, SKColor wood, string neck)
    {
        Bent(neck, wood, 8);
        Rod(-124, 120, 5.5f, wood);
        // Holds to the end of the method, so neck and shaft, which aren't measured from the lamp,
        // have to come before. On the staff the lamp's roof peaks at -122 - 44 = -166 and covers
        // the neck's end at -160.
        using var _ = ink.At(x, y);
        ink.Shape("M-25,-20 L25,-20 L18,28 L-18,28 Z", (Palette.White, Palette.Shine, color.Lit(0.3f)), _trimLine, 3);
        ink.Shape("M0,-12 C12,4 10,20 0,20 C-10,20 -12,4 0,-12 Z", Palette.Coral, Palette.Gold, 2);
        ink.Shape("M0,-44 L33,-18 L-33,-18 Z", Metal, _trimLine, 3);
        ink.Shape(Shapes.Box(-23, 26, 23, 36, 4), Metal, _trimLine, 2.6f);
    }

    void LaceGlove()
    {
        ink.Shape("M-22,14 L-30,40 Q-22,48 -15,40 Q-7,50 0,41 Q7,50 15,40 Q22,48 30,40 L22,14 Z", Edge, Line, 2.6f);
        Fist();
    }

    void ClockPistol()
    {
        Pistol();
        Motifs.Draw(ink, "clock", Palette.Gold, -25, -56, 0.54f);
    }

    void FlarePistol()
    {
        Pistol();
        // The funnel starts at -74 on the barrel and hides the plain muzzle at -134. Its mouth is
        // 66 wide around x = -25, the middle of the barrel.
        ink.Shape("M-38,-74 C-38,-110 -42,-124 -58,-140 L8,-140 C-8,-124 -12,-110 -12,-74 Z", Metal, _trimLine, 3);
        ink.Shape(Shapes.Oval(-25, -140, 33, 8), Palette.Red, _trimLine, 3);
    }

    void TwinRifle()
    {
        // Drawn before Rifle, whose own barrel reaches to x = 8 and covers the strip from 4 on.
        // The bands wait until both barrels are there, since they run across them.
        ink.Shape(Shapes.Box(4, -182, 21, -24, 3), (Palette.White, Palette.Steel), Line, 3);
        Rifle();
        foreach (var y in new[] { -160, -112, -44 })
            ink.Shape(Shapes.Box(-13, y, 26, y + 18, 4), Metal, _trimLine, 2.6f);
    }

    void ScopedRifle()
    {
        ink.Shape("M6,-160 L20,-168 L12,-226 L4,-196 Z", Edge, Line, 2.6f);
        // The mounts go under both neighbours: the rifle covers their right ends, and the scope,
        // drawn after it, their left ones.
        ink.Line("M-8,-104 L-26,-104 M-8,-46 L-26,-46", Line, 7);
        Rifle();
        ink.Shape("M-42,-130 L-14,-130 L-21,-104 L-21,-26 L-35,-26 L-35,-104 Z", Metal, _trimLine, 2.8f);
    }

    void Trident()
    {
        // The prongs start at x = 8 between -172 and -154, where Lance then lays its collar over
        // their roots.
        foreach (var side in new[] { -1f, 1f })
            using (ink.At(0, 0, 1, 0, side))
                ink.Shape("M8,-154 C44,-152 52,-190 42,-228 C32,-206 36,-176 8,-172 Z", Metal, _trimLine, 3);
        Lance();
    }
}
