/*
 * Paints the eye, the brow and the mouth for a mood, mixing what the mood demands with the shapes
 * that the face has of its own. Each method draws around its own origin, with the outer corner of
 * eye and brow on the right, so the caller has to move the canvas there first and mirror it for
 * the other side. Eye settles on a shape, deals with the eyes that show no iris or have a simple
 * one, and takes the rest from the table of outlines. Nothing is kept between calls.
 */
using SkiaSharp;

namespace Veylorn.Art;

// What a mood changes.
sealed partial class Person
{
    /// <summary>
    /// Hair mixed with one dark tone, so lashes differ a little from person to person. This is a
    /// color, while the Lash of an EyeForm is an outline.
    /// </summary>
    SKColor Lash => _hair.Mix(Palette.Hex(0x2E1524), 0.88f);

    /// <summary>An eye whose outer corner is on the right.</summary>
    /// <param name="White">The opening between the lids.</param>
    /// <param name="Lash">The upper lid's edge.</param>
    /// <param name="Iris">Half its height.</param>
    sealed record EyeForm(string White, string Lash, float Iris, float IrisY = 0);

    /// <summary>
    /// Closed and Button have no entry, as Eye returns before it looks them up. Any other new shape
    /// needs one, or the lookup throws. Iris and IrisY together should reach the lower lid: Gentle
    /// has 18 + 1 = 19, just where its opening ends.
    /// </summary>
    static readonly Dictionary<EyeShape, EyeForm> Eyes = new()
    {
        [EyeShape.Round] = new("M-18,-1 C-15,-22 12,-24 19,-5 C20,10 12,20 0,20 C-12,20 -18,11 -18,-1 Z", "M-21,1 C-17,-27 14,-30 25,-10 C22,-7 21,-5 18,-4 C10,-19 -12,-19 -21,1 Z", 20),
        [EyeShape.Keen] = new("M-19,3 C-14,-13 8,-21 21,-12 C21,4 12,15 -1,16 C-12,17 -18,11 -19,3 Z", "M-22,5 C-17,-15 8,-27 29,-20 C26,-15 23,-11 20,-9 C8,-18 -10,-13 -22,5 Z", 18),
        [EyeShape.Gentle] = new("M-19,-6 C-12,-20 12,-19 20,1 C18,13 10,19 -1,19 C-13,18 -19,7 -19,-6 Z", "M-22,-4 C-16,-24 15,-26 27,8 C22,6 20,4 18,2 C11,-15 -11,-17 -22,-4 Z", 18, 1),
        [EyeShape.Calm] = new("M-19,-2 L18,-5 C20,8 11,16 -1,16 C-12,16 -18,8 -19,-2 Z", "M-22,0 C-16,-10 12,-14 26,-10 C23,-6 21,-3 18,-2 C8,-4 -8,-3 -22,0 Z", 17),
        [EyeShape.Wide] = new("M-20,-2 C-16,-26 14,-27 21,-5 C21,13 12,22 0,22 C-13,22 -20,12 -20,-2 Z", "M-22,0 C-18,-31 16,-34 27,-10 C23,-8 22,-6 20,-4 C12,-22 -12,-22 -22,0 Z", 22),
        [EyeShape.Narrow] = new("M-20,2 C-12,-10 8,-13 21,-6 C17,6 8,11 -3,11 C-12,11 -18,7 -20,2 Z", "M-23,4 C-14,-14 10,-18 27,-9 C23,-7 21,-5 19,-4 C8,-9 -10,-8 -23,4 Z", 13),
    };

    void Eye(Mood mood)
    {
        // Fright widens any eye, even a closed one. Anger and boldness replace just the two shapes
        // that would look sleepy; a Button eye stays as it is and is squinted further down.
        var shape = mood switch
        {
            Mood.Startled => EyeShape.Wide,
            // Who is angry looks at somebody.
            Mood.Cross or Mood.Bold when who.Face.Eyes is EyeShape.Closed or EyeShape.Calm => EyeShape.Keen,
            _ => who.Face.Eyes,
        };
        // Gladness wins over the face's own shape and arches upwards, while a closed eye hangs
        // down.
        if (mood == Mood.Glad || shape == EyeShape.Closed)
        {
            ink.Line(mood == Mood.Glad ? "M-18,7 C-10,-13 10,-13 18,6" : "M-18,2 C-10,13 10,13 19,0 M14,7 L21,10", Lash, 5);
            return;
        }
        // A blink. Without a Vitality the comparison with null is false and the eye stays open.
        // Eyes that are shut already never get here.
        if (ink.Vitality?.Shuts(ink.Canvas, 38, 38) == true)
        {
            ink.Line("M-19,5 C-9,14 10,14 20,3 M15,9 L22,12", Lash, 4.6f);
            return;
        }
        if (shape == EyeShape.Button)
        {
            // A cross look presses the eye flat: its half height of 13 becomes 10.4.
            using var squint = ink.At(0, 2, mood == Mood.Cross ? 0.8f : 1, 0, 1);
            ink.Oval(0, 0, 9, 13, (Lash, who.Face.EyeColor.Shaded(0.45f)));
            ink.Dot(LightSide * 3, -5, 3.4f, Palette.White);
            ink.Line("M-15,-12 Q0,-23 17,-11", Lash, 4);
            return;
        }
        var (white, lash, iris, irisY) = Eyes[shape];
        var color = who.Face.EyeColor;
        // Lasts until the method ends, so lids, lashes and highlights are all pressed together.
        using var lids = ink.At(0, 0, mood == Mood.Cross ? 0.84f : 1, 0, 1);
        ink.Fill(white, (Palette.Hex(0xE4DCEA), Palette.Hex(0xFFFDF8)));
        // The clip is set before the iris is moved or shrunk, so the opening keeps its size. A
        // startled eye is Wide with an iris of 22 * 0.68, about 15, which leaves white all round;
        // a sad one looks down by 3.
        using (ink.Inside(white))
        using (ink.At(0, mood == Mood.Sad ? irisY + 3 : irisY, mood == Mood.Startled ? 0.68f : 1))
        {
            // The dark rim shows 3 at the top but 1 at the bottom, because the colored part is 2
            // less in half height and sits 1 lower.
            ink.Oval(0, 0, 14.5f, iris, color.Shaded(0.66f));
            ink.Oval(0, 1, 12.6f, iris - 2, (color.Shaded(0.5f), color, color.Turned(0, 1.2f, 1.4f)));
            ink.Oval(0, -1, 6, iris * 0.46f, color.Shaded(0.8f));
            ink.Oval(0, iris * 0.64f, 8.5f, iris * 0.25f, Palette.Shine.Clear(0.5f));
            // The upper lid's shadow.
            ink.Fill("M-26,-34 L28,-34 L28,-8 Q2,-15 -26,-2 Z", Palette.Hex(0x3A1646).Clear(0.34f));
        }
        // Outside the clip again, as lashes reach beyond the opening.
        ink.Fill(lash, Lash);
        ink.Line(FormattableString.Invariant($"M2,{iris - 0.5f} Q10,{iris - 1.5f} 15,{iris - 7}"), _skinLine.Clear(0.6f), 2);
        if (shape is not EyeShape.Narrow)
            ink.Line("M-10,-27 Q4,-34 18,-25", _skinLine.Clear(0.38f), 1.7f);
        if (IsWoman)
            ink.Fill("M17,-10 Q27,-12 32,-20 Q30,-8 20,-3 Z M13,-15 Q22,-19 25,-27 Q25,-17 18,-10 Z", Lash);
        // One eye is drawn mirrored, and yet the light stands on the same side of both.
        ink.Oval(LightSide * 5, -iris * 0.42f, 4.8f, iris * 0.29f, Palette.White);
        ink.Dot(-LightSide * 5.5f, iris * 0.44f, 2.4f, Palette.White.Clear(0.9f));
    }

    /// <summary>
    /// The mood sets height and angle, but the brow's outline stays the face's own. Without a
    /// strong mood the shape of the eye decides: Keen gives (2, -5), a little lower and with the
    /// outer end raised.
    /// </summary>
    void Brow(Mood mood)
    {
        // The outer end is on the right: it sinks with a positive angle.
        var (y, tilt) = mood switch
        {
            Mood.Glad => (-5, -4),
            Mood.Bold => (2, -12),
            Mood.Cross => (7, -20),
            Mood.Startled => (-10, 6),
            Mood.Sad => (-2, 24),
            _ => who.Face.Eyes switch { EyeShape.Keen or EyeShape.Narrow => (2, -5), EyeShape.Gentle or EyeShape.Closed => (-1, 9), EyeShape.Calm => (1, 2), _ => (0, 3) },
        };
        using var _ = ink.At(0, y, 1, tilt);
        ink.Fill(who.Face.Brows switch
        {
            BrowShape.Straight => "M-17,-1 C-6,-4 8,-5 20,-2 C8,0 -4,2 -16,5 Z",
            BrowShape.Bold => "M-20,-3 C-8,-8 8,-9 23,-3 C10,0 -4,3 -18,7 Z",
            BrowShape.Raised => "M-16,1 C-9,-10 8,-14 20,-2 C8,-8 -4,-6 -14,5 Z",
            BrowShape.Bushy => "M-22,4 C-22,-5 -10,-11 4,-10 C13,-10 21,-6 27,3 C22,2 19,3 16,5 C12,2 9,4 6,5 C2,2 -2,5 -6,5 C-12,5 -17,8 -22,4 Z",
            _ => "M-16,2 C-8,-6 8,-8 19,0 C8,-3 -5,-1 -15,5 Z",
        }, _hair.Shaded(0.5f));
    }

    void Mouth(Mood mood)
    {
        var (line, inside) = (Palette.Hex(0x7A2B35), Palette.Hex(0x8E2B3A));
        // These three moods ignore the face's own mouth and return, so they get no color on the
        // lips either.
        switch (mood)
        {
            case Mood.Cross:
                ink.Shape("M-13,10 C-9,-3 9,-4 13,8 C6,4 -5,5 -13,10 Z", inside, line, 2.4f);
                return;
            case Mood.Startled:
                ink.Shape(Shapes.Oval(0, 5, 7, 9.5f), inside, line, 2.4f);
                return;
            case Mood.Sad:
                ink.Line("M-11,6 Q0,-3 11,6", line, 2.8f);
                return;
        }
        // Gladness opens any mouth. Boldness makes it grin, except for a smirk, which is bold
        // enough as it is.
        var shape = mood switch { Mood.Glad => MouthShape.Open, Mood.Bold when who.Face.Mouth is not MouthShape.Smirk => MouthShape.Grin, _ => who.Face.Mouth };
        switch (shape)
        {
            case MouthShape.Open:
                const string Opening = "M-14,-4 Q0,0 14,-4 C14,10 7,15 0,15 C-7,15 -14,10 -14,-4 Z";
                ink.Fill(Opening, inside);
                // The tongue is an oval from 8 to 22, and the clip cuts it off at the lower lip,
                // which lies at 15.
                using (ink.Inside(Opening))
                {
                    ink.Oval(0, 15, 9, 7, Palette.Hex(0xF58A85));
                    ink.Fill("M-11,-5 L11,-5 L9,0.5 Q0,2.5 -9,0.5 Z", Palette.White);
                }
                // Painted after the teeth to cover their upper edge, and 2 wider than the opening
                // at both corners.
                ink.Line("M-16,-5 Q0,0 16,-5", line, 2.4f);
                break;
            case MouthShape.Grin:
                ink.Shape("M-15,-3 Q0,1 15,-4 Q11,9 0,9 Q-11,9 -15,-3 Z", Palette.White, line, 2.2f);
                break;
            case MouthShape.Small:
                ink.Line("M-6,1 Q0,4 6,1", line, 2.8f);
                break;
            case MouthShape.Smirk:
                // A moustache hides the corner's dimple.
                ink.Line("M-10,3 Q4,6 13,-3" + (who.Face.Mark is FaceMark.Beard or FaceMark.Moustache ? "" : " M12,-6 Q15,-4 15,-1"), line, 2.8f);
                break;
            case MouthShape.Cat:
                ink.Line("M-12,-2 Q-7,5 0,0 Q7,5 12,-2", line, 2.6f);
                break;
            case MouthShape.Firm:
                ink.Line("M-12,3 Q0,0 12,3 M-4,10 Q0,11 4,10", line, 2.8f);
                break;
            default:
                ink.Line("M-13,-2 Q0,8 13,-2", line, 2.8f);
                break;
        }
        // The pattern rules out both shapes, since an open mouth leaves no closed lips to tint.
        if (IsWoman && shape is not MouthShape.Open and not MouthShape.Grin)
            ink.Soft(Shapes.Oval(0, 7, 6, 2), Palette.Rose.Clear(0.4f), 1.5f);
    }
}
