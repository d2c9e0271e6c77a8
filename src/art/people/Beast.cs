/*
 * Draws a creature from layered shapes, later ones covering earlier ones. Draw is the way in: it
 * keeps the mood, lays the shadow, sets up a stand that leans and stretches the body, and calls
 * the method for the creature's kind. Bosses get Regalia before that, the others Finery after it.
 * The kinds share Body for shaded parts, Eyes for the look and Sides to mirror a half that is
 * written once. Eyes and Eye read the mood that Draw has stored, so they count on being reached
 * through it.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>Draws the creatures one fights. The face is around (0, 0), the feet at about 330.</summary>
sealed partial class Beast(Ink ink, CharacterRecipe who)
{
    /// <summary>
    /// A boss starts from the same table entry as a common creature with its number and is darkened
    /// afterwards, so a change to the table reaches both.
    /// </summary>
    readonly SKColor _color = who.IsBoss ? ColorOf(who).Turned(0, 1.25f).Shaded(0.32f) : ColorOf(who);

    /// <summary>The mist that calls itself a spoon. It races beside the plain one, and must not be taken for it.</summary>
    const int SpoonMist = 90002;

    /// <summary>
    /// Used as a factor for places and as the width given to At, where -1 mirrors. The left half is
    /// drawn first, so the right one lies on top where they meet.
    /// </summary>
    static readonly float[] Sides = [-1, 1];

    Mood _mood;

    /// <summary>Mist is never green and stone never pink. The colours go by the number, so that neighbours of one kind never match.</summary>
    static SKColor ColorOf(CharacterRecipe who)
    {
        // Kinds without a list of their own yield null and take their colour from Palette.OfKind
        // below.
        uint[]? hides = who.Creature switch
        {
            Creature.Mist => [0xC093D8, 0x9A8FD6, 0xA5A8C0, 0xD79CC4, 0xB9A2E6, 0x86A6E8, 0xCBB2DC, 0x8FB4E4],
            Creature.Golem => [0x93A0B8, 0xA59AB4, 0x6F86A8, 0xC2A67C, 0x8FA58C, 0xA89078, 0xB9B4A8, 0x7C8C9C],
            Creature.Wolf => [0x9A86BE, 0x6E82B4, 0xB4825A, 0xD8C3A0, 0xC7CBDA, 0x8E9AAE, 0x7C6A78, 0xC99A6A],
            Creature.Ghost => [0xE9E4D8, 0xF9D5E2, 0xE4F1FF, 0xFBDCC2, 0xD6F3E3, 0xFDF0BE, 0xD2DCF8, 0xDED4FA],
            _ => null,
        };
        // The spoon's number is tested first, because as a Mist it would otherwise get 90002 % 8 =
        // 2, the third colour of the list. The remainder gives numbers 7 and 8 the entries 7 and
        // 0, so neighbours differ. A negative number would fall outside the list.
        return who.Id == SpoonMist ? Palette.Hex(0xF0A9B8)
            : hides is null ? Palette.OfKind(who.Id + (who.Creature == Creature.Dragon ? 5 : 8)).Lit(0.22f)
            : Palette.Hex(hides[who.Id % hides.Length]);
    }

    /// <summary>
    /// Where things on the head are fixed, for Finery and for a boss's horns alike. Up is negative:
    /// the mushroom's cap reaches -196, so its value is the farthest from zero. If a head's outline
    /// changes, its value here has to follow.
    /// </summary>
    int Top => who.Creature switch
    {
        Creature.Mist => -126, Creature.Golem => -108, Creature.Slime => -84, Creature.Mushroom => -204, Creature.Ghost => -130, _ => -97,
    };

    /// <summary>Some wear what they have found.</summary>
    void Finery()
    {
        // The null is a real choice: numbers divisible by seven wear nothing, so 14 goes bare and
        // 15 has a crown. The spoon is asked for first, since 90002 % 7 = 3 would give its owner a
        // star. Dragons are left out because they draw golden points on their own heads.
        string?[] found = [null, "crown", "leaf", "star", "gem", "moon", "bell"];
        if (who.Id == SpoonMist)
            Motifs.Draw(ink, "spoon", Palette.Silver, 84, -52, 1.7f, 18);
        else if (who.Creature != Creature.Dragon && found[who.Id % found.Length] is { } thing)
            Motifs.Draw(ink, thing, thing == "leaf" ? Palette.Leaf : Palette.Gold, 8, Top, 0.8f, 12);
    }

    /// <summary>How a mood takes hold of a body that has no arms to show it: lean, width, height and leap.</summary>
    static (float Lean, float Width, float Height, float Leap) Bearing(Mood mood) => mood switch
    {
        Mood.Glad => (5, 0.98f, 1.02f, 14), Mood.Bold => (-9, 1.04f, 0.98f, 0), Mood.Cross => (-3, 1.05f, 0.95f, 0), Mood.Startled => (7, 0.95f, 1.04f, 8), Mood.Sad => (4, 1.04f, 0.92f, 0), _ => (0, 1, 1, 0),
    };

    public void Draw(Mood mood)
    {
        const float Ground = 330;
        _mood = mood;
        ink.Vitality?.Body(ink.Canvas, 60, 250);
        ink.Vitality?.Face(ink.Canvas, 70, -50, 60);
        // Laid down before the stand is set up, so it stays on the ground. A glad creature leaps
        // 14, which brings its feet from 330 to 316 while the shadow remains at 332.
        ink.Soft(Shapes.Oval(0, 332, 150, 20), Palette.Night.Clear(0.3f), 12);
        var (lean, width, height, leap) = Bearing(mood);
        // Together with the next line this makes the feet the fixed point of leaning and
        // stretching. At a height of 0.92 the feet stay at 330, while the face's middle sinks from
        // 0 to 330 - 330 * 0.92 = 26.4. Without the shift back, the body would hang from the
        // ground line downwards.
        using var stand = ink.At(0, Ground - leap, height, lean, width);
        using var up = ink.At(0, -Ground);
        // Comes before the body, which then covers the roots of horns and mantle.
        if (who.IsBoss)
            Regalia();
        switch (who.Creature)
        {
            case Creature.Golem: Golem(); break;
            case Creature.Slime: Slime(); break;
            case Creature.Bat: Bat(); break;
            case Creature.Mushroom: Mushroom(); break;
            case Creature.Ghost: Ghost(); break;
            case Creature.Wolf: Wolf(); break;
            case Creature.Dragon: Dragon(); break;
            // Mist has no case of its own, so a kind added to Creature without one here is drawn
            // as mist too.
            default: Mist(); break;
        }
        if (!who.IsBoss)
            Finery();
    }

    /// <summary>
    /// Derives light, shade and outline from one colour, so callers vary a part by changing only
    /// that colour.
    /// </summary>
    void Body(string shape, SKColor color, float line = 5) => ink.Shape(shape, (color.Lit(0.4f), color, color.Shaded(0.28f)), color.Shaded(0.62f), line);

    /// <summary>
    /// The eye is drawn for a size of 20 and scaled from there: 25 makes it 1.25 times as large.
    /// The negative width on the left mirrors it, so that the outer corner points outwards on both
    /// sides.
    /// </summary>
    void Eyes(float apart, float y, float size, SKColor iris)
    {
        // Whoever is called by name forgets to be terrible.
        if (who.IsBoss && _mood is not (Mood.Glad or Mood.Startled or Mood.Sad))
        {
            Glare(apart, y, size);
            return;
        }
        foreach (var side in Sides)
            using (ink.At(side * apart, y, size / 20, 0, side * size / 20))
                Eye(iris, side);
    }

    /// <summary>An eye whose outer corner is on the right.</summary>
    void Eye(SKColor iris, float side)
    {
        // Glad eyes are closed whatever Vitality says, and it is not even asked then. Without a
        // Vitality the comparison with true fails on null, and the eyes stay open.
        if (_mood == Mood.Glad || ink.Vitality?.Shuts(ink.Canvas, 26, 30) == true)
        {
            // The glad line arches upwards like a smile, the blink sags like a lowered lid.
            ink.Line(_mood == Mood.Glad ? "M-18,8 Q0,-20 18,8" : "M-18,4 Q0,16 18,4", Palette.Ink, 6);
            return;
        }
        ink.Oval(0, 0, 19, 23, Palette.Ink);
        // Startled eyes shrink all that lies inside the dark oval. The white becomes 22 * 0.74 =
        // 16.3 wide against 19 for the dark, and the iris 11.1, which leaves a white ring around
        // it.
        using (ink.At(0, 0, _mood == Mood.Startled ? 0.74f : 1))
        {
            if (_mood == Mood.Startled)
                ink.Oval(0, 0, 22, 27, Palette.White);
            ink.Oval(0, 2, 15, 18, (iris.Shaded(0.6f), iris, iris.Lit(0.7f)));
            ink.Oval(0, 1, 6, 9, Palette.Ink);
            // The side cancels the mirroring: on the left eye the place is 6, which the mirror
            // turns back to -6. So both eyes have their large light on the same side, as from one
            // lamp.
            ink.Oval(side * -6, -9, 6, 7, Palette.White);
            ink.Dot(side * 6, 9, 3, Palette.White);
        }
        // Lids in the colour of the hide say the rest.
        var (lid, brow) = _mood switch
        {
            Mood.Bold or Mood.Cross => ("M-26,-30 L28,-34 L26,-20 L-22,-4 Z", "M-22,-5 L26,-21"),
            Mood.Sad => ("M-26,-34 L28,-30 L24,-2 L-22,-18 Z", "M-22,-18 L24,-2"),
            _ => ("", ""),
        };
        // Calm and startled eyes have no lid, and there is no path to draw for them.
        if (brow.Length == 0)
            return;
        // A lid must match the skin around the eye. The mushroom's face is on its pale stalk, not
        // on the cap that has _color, so this value has to equal the stalk's in Mushroom.
        ink.Fill(lid, who.Creature == Creature.Mushroom ? Palette.Hex(0xFFEBCB) : _color.Lit(0.15f));
        ink.Line(brow, Palette.Ink, 7);
    }

    void Cheeks(float apart, float y)
    {
        // Bosses loop over an empty list and so never blush, even in a mood that gives them
        // ordinary eyes.
        foreach (var side in who.IsBoss ? [] : Sides)
            ink.Soft(Shapes.Oval(side * apart, y, 17, 9), Palette.Rose.Clear(0.55f), 5);
    }

    void Mist()
    {
        ink.Glow(0, 90, 260, _color.Lit(0.4f).Clear(0.55f));
        // The arms come before the trunk, which hides where they begin.
        foreach (var side in Sides)
            using (ink.At(0, 0, 1, 0, side))
                Body("M70,60 C130,30 190,60 186,110 C182,146 136,144 140,114 C144,100 160,104 160,114 C156,80 110,90 90,140 Z", _color.Shaded(0.1f));
        Body("M-70,-92 C-40,-140 40,-140 66,-96 C110,-96 136,-50 116,-14 C160,14 156,80 116,104 C126,160 76,190 46,178 C40,230 10,280 -36,330 C-30,290 -44,250 -52,180 C-96,182 -126,146 -112,104 C-156,84 -160,16 -116,-12 C-136,-50 -112,-92 -70,-92 Z", _color);
        ink.Fill("M-56,-78 C-36,-112 16,-116 36,-96 C0,-100 -28,-88 -40,-62 C-64,-60 -78,-46 -80,-28 C-96,-46 -84,-72 -56,-78 Z", Palette.White.Clear(0.5f));
        ink.Line("M-96,60 C-60,80 -50,40 -76,36 M96,56 C66,84 48,48 72,36 M-10,160 C20,180 36,150 14,140", _color.Shaded(0.35f).Clear(0.7f), 6);
        Eyes(38, 0, 25, Palette.Gold);
        ink.Shape("M-24,44 Q0,58 24,44 Q16,72 0,72 Q-16,72 -24,44 Z", Palette.Plum, Palette.Ink, 4);
    }

    void Golem()
    {
        var moss = Palette.Leaf;
        foreach (var side in Sides)
            using (ink.At(0, 0, 1, 0, side))
            {
                Body("M18,236 L72,232 L84,300 L92,332 L14,332 Z", _color.Shaded(0.12f));
                Body("M120,70 L176,84 L190,150 L168,196 L124,190 L108,130 Z", _color);
                Body("M122,186 L186,190 L204,250 L176,290 L124,282 L108,232 Z", _color.Lit(0.1f));
                ink.Line("M140,286 L142,262 M160,288 L162,262", _color.Shaded(0.5f), 5);
            }
        Body("M-112,58 L-60,30 L60,30 L112,58 L124,150 L84,244 L-84,244 L-124,150 Z", _color);
        // Repeats the first four corners of the trunk above, so that the moss ends exactly at its
        // edge. Move one and the other has to move along.
        ink.Fill("M-112,58 L-60,30 L60,30 L112,58 L70,66 L-70,66 Z", (moss.Lit(0.35f), moss));
        ink.Glow(0, 146, 70, Palette.Sky.Clear(0.8f));
        ink.Shape(Shapes.Star(0, 146, 36, 15, 4), (Palette.White, Palette.Sky), Palette.Deep, 4);
        Body("M-76,-62 L-40,-98 L44,-94 L80,-56 L76,30 L36,56 L-40,56 L-78,26 Z", _color.Lit(0.12f));
        // The same holds here for the top four corners of the head.
        ink.Fill("M-76,-62 L-40,-98 L44,-94 L80,-56 L40,-64 L10,-52 L-30,-66 Z", (moss.Lit(0.4f), moss));
        ink.Line("M-60,30 L-44,18 L-48,6 M52,-30 L40,-18", _color.Shaded(0.45f), 4);
        Eyes(34, -8, 20, Palette.Sky);
        ink.Line("M-18,34 L18,34", Palette.Ink, 6);
        Body("M20,-96 C14,-128 34,-142 54,-138 C50,-120 40,-104 30,-96 Z", moss, 4);
    }

    void Slime()
    {
        // One outline from tip to ground, without mirrored halves, as the tip leans slightly to
        // the left.
        Body("M-4,-104 C22,-58 196,-6 204,176 C208,296 132,332 0,332 C-132,332 -208,296 -204,176 C-196,-6 -30,-58 -4,-104 Z", _color);
        ink.Fill("M-140,96 C-130,36 -84,-2 -50,-20 C-74,14 -104,44 -112,104 C-114,130 -144,126 -140,96 Z", Palette.White.Clear(0.65f));
        ink.Dot(-130, 156, 13, Palette.White.Clear(0.6f));
        ink.Oval(10, 270, 140, 40, _color.Lit(0.6f).Clear(0.45f));
        Cheeks(78, 62);
        Eyes(44, 20, 27, Palette.Plum);
        ink.Shape("M-20,58 Q0,66 20,58 Q16,86 0,86 Q-16,86 -20,58 Z", Palette.Rose, Palette.Ink, 4);
    }

    void Bat()
    {
        foreach (var side in Sides)
            using (ink.At(0, 0, 1, 0, side))
            {
                Body("M60,10 C100,-90 190,-120 236,-90 C220,-60 226,-30 240,0 C210,-4 194,10 190,34 C166,20 146,30 138,56 C116,46 90,56 70,90 Z", _color.Shaded(0.2f));
                ink.Line("M70,30 C120,-30 180,-70 230,-86 M74,40 C120,0 170,0 186,28", _color.Shaded(0.5f), 4);
                Body("M24,-70 L60,-150 L90,-50 Z", _color);
                ink.Fill("M44,-78 L62,-126 L76,-62 Z", Palette.Rose.Lit(0.4f));
            }
        // Ends at 146, far above the shadow at 332, which is what makes the bat hover. It also
        // covers the inner ends of wings and ears.
        Body("M0,-86 C70,-86 106,-30 100,40 C96,110 50,146 0,146 C-50,146 -96,110 -100,40 C-106,-30 -70,-86 0,-86 Z", _color);
        ink.Oval(0, 100, 56, 40, _color.Lit(0.65f).Clear(0.7f));
        Cheeks(64, 44);
        Eyes(38, 4, 26, Palette.Gold);
        ink.Line("M-20,46 Q0,60 20,46", Palette.Ink, 5);
        // The fangs begin at the mouth's line, whose middle is at 53, and have to be moved with
        // it.
        ink.Fill("M-13,51 L-4,54 L-9,68 Z M13,51 L4,54 L9,68 Z", Palette.White);
    }

    void Mushroom()
    {
        foreach (var side in Sides)
            ink.Shape(Shapes.Oval(side * 40, 312, 30, 20), (Palette.Bark.Lit(0.3f), Palette.Bark), Palette.Ink, 5);
        Body("M-74,-20 C-100,110 -110,300 0,306 C110,300 100,110 74,-20 Z", Palette.Hex(0xFFEBCB));
        // The cap follows the stalk to cover its upper end; the spots then go on the cap, and the
        // face stays below its brim.
        Body("M-190,-10 C-190,-130 -90,-196 0,-196 C90,-196 190,-130 190,-10 C150,30 90,-14 0,-14 C-90,-14 -150,30 -190,-10 Z", _color);
        foreach (var (x, y, size) in new[] { (-104f, -66f, 30f), (6f, -130f, 36f), (108f, -70f, 27f), (-30f, -52f, 17f), (56f, -50f, 15f) })
            ink.Shape(Shapes.Oval(x, y, size, size * 0.8f), (Palette.White, Palette.Hex(0xFFE8D0)), _color.Shaded(0.4f), 4);
        Cheeks(58, 96);
        Eyes(32, 58, 23, Palette.Moss);
        ink.Line("M-14,98 Q0,110 14,98", Palette.Ink, 5);
    }

    void Ghost()
    {
        ink.Glow(0, 60, 240, Palette.Sky.Clear(0.5f));
        // The hem is deliberately uneven, so this outline cannot be made from a mirrored half.
        Body("M0,-120 C84,-120 116,-50 112,40 C140,34 160,56 156,84 C140,100 120,96 110,90 C112,170 80,220 100,290 C60,300 30,270 10,250 C-10,290 -50,310 -84,330 C-96,260 -116,200 -110,90 C-122,98 -146,98 -156,82 C-160,54 -138,34 -112,40 C-116,-50 -84,-120 0,-120 Z", _color);
        Cheeks(66, 40);
        Eyes(38, 0, 26, Palette.Violet);
        ink.Shape(Shapes.Oval(0, 54, 13, 17), Palette.Plum, Palette.Ink, 4);
        Body("M-62,-98 C-50,-140 50,-144 60,-98 Q0,-118 -62,-98 Z M-10,-126 C-10,-170 30,-180 50,-160 C30,-156 16,-146 14,-124 Z", Palette.Plum, 4);
    }

    void Wolf()
    {
        // The tail is first, to come out from behind the body.
        Body("M60,180 C130,90 210,110 206,190 C204,250 140,280 90,260 Z", _color.Lit(0.15f));
        Body("M-80,70 C-116,170 -104,290 -92,332 L-34,332 L-30,280 L30,280 L34,332 L92,332 C104,290 116,170 80,70 Z", _color);
        ink.Fill("M-48,90 C-70,150 -40,200 -24,188 C-16,214 16,214 24,188 C40,200 70,150 48,90 Z", Palette.White.Clear(0.9f));
        // Between body and head, so that the ears stand before the one and their roots vanish
        // under the other.
        foreach (var side in Sides)
            using (ink.At(0, 0, 1, 0, side))
            {
                Body("M30,-70 L66,-160 L108,-40 Z", _color.Shaded(0.1f));
                ink.Fill("M54,-80 L68,-130 L90,-56 Z", Palette.Rose.Lit(0.45f));
            }
        Body("M0,-92 C60,-92 96,-50 98,-10 L136,30 L104,36 L116,66 L78,64 C50,96 24,104 0,104 C-24,104 -50,96 -78,64 L-116,66 L-104,36 L-136,30 L-98,-10 C-96,-50 -60,-92 0,-92 Z", _color);
        ink.Fill("M0,10 C30,10 70,30 66,60 C44,90 20,98 0,98 C-20,98 -44,90 -66,60 C-70,30 -30,10 0,10 Z", Palette.White.Clear(0.92f));
        Eyes(44, -10, 22, Palette.Gold);
        ink.Shape(Shapes.Oval(0, 38, 16, 11), Palette.Ink, Palette.Ink, 3);
        ink.Line("M0,48 L0,60 M-24,60 Q-10,76 0,60 Q10,76 24,60", Palette.Ink, 4.6f);
        ink.Fill("M-20,66 L-10,70 L-16,82 Z M20,66 L10,70 L16,82 Z", Palette.White);
    }

    void Dragon()
    {
        foreach (var side in Sides)
            using (ink.At(0, 0, 1, 0, side))
            {
                Body("M70,110 C110,-10 200,-60 244,-40 C226,0 232,40 244,70 C210,66 200,90 200,116 C170,100 150,120 146,146 C120,136 100,150 90,170 Z", _color.Turned(30).Shaded(0.1f));
                Body("M40,260 C90,250 112,300 96,332 L26,332 Z", _color.Shaded(0.1f));
                Body("M36,-70 C40,-120 70,-150 110,-146 C96,-120 96,-90 84,-50 Z", Palette.Hex(0xFFEBC4));
            }
        // Drawn before the trunk, which hides the tail's root.
        Body("M70,260 C140,270 190,240 190,190 C214,220 214,300 130,322 C90,330 60,320 50,310 Z", _color);
        Body("M-86,70 C-124,170 -110,310 0,316 C110,310 124,170 86,70 Z", _color);
        ink.Shape("M-50,100 C-80,190 -64,290 0,294 C64,290 80,190 50,100 Z", (Palette.Hex(0xFFF2CE), Palette.Hex(0xF5D58F)), _color.Shaded(0.5f), 4);
        ink.Line("M-62,160 Q0,176 62,160 M-66,204 Q0,220 66,204 M-58,248 Q0,262 58,248", Palette.Amber.Clear(0.6f), 4);
        Body("M0,-92 C70,-92 112,-50 108,6 C106,70 60,104 0,104 C-60,104 -106,70 -108,6 C-112,-50 -70,-92 0,-92 Z", _color);
        ink.Fill("M-64,58 C-60,32 60,32 64,58 C56,90 28,98 0,98 C-28,98 -56,90 -64,58 Z", _color.Lit(0.6f).Clear(0.75f));
        Cheeks(78, 34);
        Eyes(46, -8, 26, Palette.Gold);
        ink.Dot(-12, 48, 4, Palette.Ink);
        ink.Dot(12, 48, 4, Palette.Ink);
        ink.Line("M-34,64 Q0,86 34,64", Palette.Ink, 5);
        ink.Fill("M-26,69 L-16,74 L-23,86 Z M26,69 L16,74 L23,86 Z", Palette.White);
        // The first point becomes M-12,-86 L0,-122 L12,-86 Z. Path data needs a plain minus sign
        // and decimal point, which the invariant format gives in any culture. The middle one is
        // drawn first, so its neighbours overlap its edges.
        foreach (var (x, y) in new[] { (0f, -100f), (-22f, -92f), (22f, -92f) })
            Body(FormattableString.Invariant($"M{x - 12},{y + 14} L{x},{y - 22} L{x + 12},{y + 14} Z"), Palette.Gold, 4);
    }
}
