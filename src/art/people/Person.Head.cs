/*
 * Paints the head from back to front, from the ears to the hat; Head holds the sequence, and that
 * order decides what covers what. Features are drawn around their own origin inside an OnFace
 * block, which shifts and narrows them with _turn, while FaceShape moves the points of the contour
 * by the table Turns. The sign of _turn.Look tells to which side the head turns, and 0 is the
 * front view. Marks runs twice, below and above the features.
 */
using SkiaSharp;

namespace Veylorn.Art;

sealed partial class Person
{
    /// <summary>
    /// Multiplied into an x position or an x scale, these mirror one drawing to both halves; -1 is
    /// the half with negative x.
    /// </summary>
    static readonly float[] Sides = [-1, 1];

    /// <summary>Half a face from temple to chin: temple, cheek, the cheek's lower end, jaw, the chin's corner, its middle.</summary>
    static readonly Dictionary<Chin, SKPoint[]> Faces = new()
    {
        [Chin.Round] = [new(77, -40), new(80, 8), new(75, 44), new(55, 73), new(28, 91), new(0, 97)],
        [Chin.Pointed] = [new(77, -40), new(79, 6), new(73, 42), new(52, 71), new(24, 91), new(0, 98)],
        [Chin.Long] = [new(76, -40), new(77, 8), new(71, 46), new(51, 77), new(25, 97), new(0, 103)],
        [Chin.Broad] = [new(77, -40), new(79, 8), new(76, 46), new(62, 74), new(35, 95), new(0, 101)],
    };

    /// <summary>How far each of these moves with a turned head on the side that it turns to, and on the other.</summary>
    static readonly (float Far, float Near)[] Turns = [(-3, 8), (-9, 13), (1, 17), (6, 19), (13, 18), (17, 17)];

    /// <summary>
    /// Goes down the right half, up the left half and over the skull, as one closed curve. The
    /// halves differ only by what Turns adds, so at Look 0 the face is symmetrical.
    /// </summary>
    SKPath FaceShape()
    {
        var half = Faces[who.Face.Chin];
        var last = half.Length - 1;
        // Six points on the right, five on the left and two on the skull make 13 points, or 26
        // floats. The middle of the chin counts once, which is why the second loop starts at last
        // - 1.
        Span<float> outline = stackalloc float[(half.Length * 2 + 1) * 2];
        var count = 0;
        for (var i = 0; i <= last; i++)
            count = Add(outline, count, 1, i);
        for (var i = last - 1; i >= 0; i--)
            count = Add(outline, count, -1, i);
        (outline[count++], outline[count++], outline[count++], outline[count++]) = (-46, -92, 46, -92);
        return Shapes.Curve(true, outline[..count]);

        int Add(Span<float> to, int at, int side, int i)
        {
            // Turns and the rows of Faces belong together by index, so they need the same length
            // and order. For Chin.Round at Look 0.5 the right temple goes from 77 to 75.5 and the
            // left one from -77 to -73. The last pair is equal, so the middle of the chin moves by
            // 8.5 and has no side.
            var (far, near) = Turns[i];
            to[at] = side * half[i].X + _turn.Look * (side * _turn.Look > 0 ? far : near);
            to[at + 1] = half[i].Y;
            return at + 2;
        }
    }

    /// <summary>The figure may be drawn mirrored, but the light always comes from the left: -1 or 1.</summary>
    float LightSide => ink.Canvas.TotalMatrix.ScaleX < 0 ? 1 : -1;

    /// <summary>Everything until the end of the block lies on the face.</summary>
    Ink.Block OnFace(float x, float y, float scale = 1, float side = 1) => ink.At(_turn.X(x), y, scale, 0, side * scale * _turn.Width(x));

    void Head(Mood mood)
    {
        // The ears come before the face, which covers their roots.
        foreach (var side in Sides)
            Ear(side);
        using var face = FaceShape();
        ink.Fill(face, (_skin.Lit(0.22f), _skin, _skin.Mix(_skinShade, 0.2f)));
        ink.Beyond(face, LightSide * 9, -5, _skinShade.Clear(0.5f));
        // The fringe's shadow lies on the forehead. Hair will cover what falls beside the face, within this box.
        using (ink.Inside(Shapes.Box(-74, -80, 74, 90)))
        using (ink.At(-LightSide * 3, 10))
            ink.Fill(FringePath(), _skinShade.Clear(0.62f));
        foreach (var side in Sides)
            using (OnFace(side * 47, 50))
                ink.Glow(0, 0, 21, Palette.Hex(0xFF6A6A).Clear(IsWoman || who.Face.Age == Age.Child ? 0.7f : 0.4f), 0.6f);
        // The contour waits for the fill and the shade of the face, which would otherwise hide its
        // inner half.
        ink.Line(face, _skinLine, 3.2f);
        Marks(under: true, face);
        Nose();
        // One pair of values places both eyes and brows, so they stay together at each age.
        var (size, eyeY) = Proportions;
        foreach (var side in Sides)
            using (OnFace(side * 37, eyeY, size, side))
                Eye(mood);
        // The comparison relies on the order of the values in Age: from Grown on, the mouth sits 3
        // lower. The inner block stretches its width only.
        using (OnFace(0, who.Face.Age >= Age.Grown ? 70 : 67))
        using (ink.At(0, 0, 1, 0, who.Face.MouthWidth))
            Mouth(mood);
        Marks(under: false, face);
        FrontHair();
        // In a turn, the pointed ear on the side turned away is painted a second time, now over
        // the front hair that has just covered it. From the front, Look 0, this is skipped.
        if (who.Face.Ears == EarShape.Pointed && _turn.Look != 0)
            Ear(-MathF.Sign(_turn.Look));
        // Brows come after the front hair and so stay visible through it. Their height follows the
        // eyes: 26 - 39 * 1.04 is about -14.6 for a child, 22 - 39 = -17 for the young. Their
        // scale changes half as much as that of the eyes.
        foreach (var side in Sides)
            using (OnFace(side * 38, eyeY - 39 * size, 0.5f + size / 2, side))
                Brow(mood);
        Headgear();
        // The drop comes last, so that neither hair nor hat can cover it.
        if (mood == Mood.Startled)
            ink.Shape("M64,-26 C54,-8 53,5 64,5 C75,5 74,-8 64,-26 Z", (Palette.White, Palette.Hex(0x8FD0F5)), Palette.Hex(0x3F7FB8), 2.4f);
    }

    /// <summary>Eyes grow smaller and move up with the years.</summary>
    (float Size, float Y) Proportions => who.Face.Age switch { Age.Child => (1.04f, 26), Age.Young => (1, 22), Age.Grown => (0.88f, 18), _ => (0.82f, 18) };

    void Nose()
    {
        // Seen from the side it points where the face looks; from the front it throws its shadow away from the light.
        var side = _turn.Look != 0 ? MathF.Sign(_turn.Look) : -LightSide;
        // The nose moves by Look * 5 beyond the shift of the face's middle, so it stands out in a
        // turn. The x scale of side mirrors the drawings below.
        using var _ = ink.At(_turn.X(0) + _turn.Look * 5, 42, 1, 0, side);
        var line = _skinLine.Clear(0.8f);
        switch (who.Face.Nose)
        {
            case NoseShape.Button:
                ink.Line("M-5,2 Q0,8 6,2", line, 2.6f);
                ink.Dot(-1, -3, 2.4f, Palette.White.Clear(0.5f));
                break;
            case NoseShape.Pointed:
                ink.Fill("M1,-12 L8,4 Q3,7 -3,5 Z", _skinShade.Clear(0.6f));
                ink.Line("M7,1 Q8,6 1,6", line, 2.4f);
                break;
            case NoseShape.Long:
                ink.Fill("M0,-20 Q3,-6 9,4 Q4,9 -4,7 Q1,-4 0,-20 Z", _skinShade.Clear(0.55f));
                ink.Line("M4,-12 Q6,-2 9,3 Q8,8 0,8", line, 2.6f);
                break;
            case NoseShape.Broad:
                ink.Soft(Shapes.Oval(0, 2, 9, 6), Palette.Hex(0xFF6A6A).Clear(0.3f), 3);
                ink.Line("M-9,2 Q-6,7 -2,6 Q4,9 9,2 Q10,-1 8,-3", line, 2.7f);
                break;
            default:
                ink.Line("M1,0 Q5,4 1,6", line, 2.4f);
                break;
        }
    }

    /// <summary>One comes forward in a turn, the other one goes behind the cheek.</summary>
    void Ear(float side)
    {
        // Positive for the ear on the side that the head turns to. Beyond 0.4 that ear is hidden
        // and nothing is drawn.
        var turned = side * _turn.Look;
        if (turned > 0.4f)
            return;
        // At Look 0.3 the right ear moves in from 78 to 73.8 and narrows to 0.91, while the left
        // one goes from -78 to -74.4 and keeps its full width.
        using var _ = ink.At(side * 78 + _turn.Look * (turned > 0 ? -14 : 12), 18, 1, 0, side * (1 - 0.3f * MathF.Max(0, turned)));
        if (who.Face.Ears == EarShape.Pointed)
        {
            const string Outline = "M-6,-14 C10,-24 36,-30 52,-34 C44,-12 22,18 -4,20";
            ink.Fill(Outline, (_skin.Lit(0.1f), _skin));
            ink.Line(Outline, _skinLine, 3);
            ink.Fill("M2,-8 C14,-16 28,-20 38,-24 C30,-10 18,6 4,10 Z", _skinShade.Clear(0.6f));
            return;
        }
        ink.Shape("M-6,-16 C10,-22 18,-8 13,6 C10,18 2,24 -6,20 Z", _skin, _skinLine, 3);
        ink.Line("M2,-8 Q9,-4 4,8", _skinShade, 2.5f);
    }

    /// <summary>
    /// At y 60 it lies between the nose at 42 and the mouth at 67 or 70.
    /// </summary>
    void Moustache(float size)
    {
        using (OnFace(0, 60, size))
            ink.Shape("M0,-4 C-12,-10 -24,-2 -36,-7 C-31,9 -10,9 0,2 C10,9 31,9 36,-7 C24,-2 12,-10 0,-4 Z", (_hair.Lit(0.2f), _hair.Shaded(0.1f)), _hairLine, 2.2f);
    }

    /// <summary>
    /// Head calls this with under set before nose, eyes and mouth, and without it after them; the
    /// guards on the cases choose the layer. The path face stays the caller's to dispose and serves
    /// here as the clip for the beard.
    /// </summary>
    void Marks(bool under, SKPath face)
    {
        // Wrinkles depend on age alone, so they come in addition to the mark.
        if (under && who.Face.Age == Age.Old)
            foreach (var side in Sides)
                using (OnFace(side * 37, 0, 1, side))
                    ink.Line("M-8,40 Q4,46 16,40 M24,10 L31,6 M25,17 L32,18 M-14,52 Q-8,60 -9,70", _skinLine.Clear(0.45f), 2);
        switch (who.Face.Mark)
        {
            case FaceMark.Freckles when under:
                // No side is passed to OnFace, so both cheeks get the same five dots and not a
                // mirror image.
                foreach (var side in Sides)
                    using (OnFace(side * 49, 49))
                        foreach (var (x, y) in new[] { (-4f, -5f), (5f, -3f), (-9f, 1f), (0f, 4f), (9f, 4f) })
                            ink.Dot(x, y, 1.9f, _skinLine.Clear(0.5f));
                break;
            case FaceMark.Mole when under:
                using (OnFace(20, 62))
                    ink.Dot(0, 0, 2.6f, _skinLine);
                break;
            case FaceMark.Scar when under:
                using (OnFace(44, 52))
                    ink.Line("M-8,-14 L8,12 M-7,-2 L3,-7 M-1,8 L8,3", Palette.Hex(0xB9506A).Clear(0.8f), 3);
                break;
            case FaceMark.Paint when under:
                foreach (var side in Sides)
                    using (OnFace(side * 52, 50, 1, side))
                        ink.Line("M-10,-6 L9,-9 M-8,3 L8,1", who.Clothes.Main.Clear(0.85f), 4.5f);
                break;
            // The guard takes the first pass and leaves the second to the plain Beard case below,
            // so this one must stay ahead of it.
            case FaceMark.Beard when under:
                // Only the upper edge of the beard, left open: the fill adds a bottom to it, and
                // the line uses it as it is.
                const string Cheeks = "M-90,12 C-74,24 -72,48 -52,60 C-42,66 -34,64 -28,58 L28,58 C34,64 42,66 52,60 C72,48 74,24 90,12";
                var beard = _hair.Shaded(0.1f);
                // The tuft hangs below the chin, so it is painted before the clip to the face
                // begins.
                ink.Shape(_turn.Bend(Shapes.Svg("M-40,80 C-30,96 -26,106 -13,103 C-5,102 -3,114 2,118 C6,112 7,104 15,103 C26,103 31,94 40,80 Z")), (beard, beard.Shaded(0.2f)), _hairLine, 3);
                // The cheeks reach out to x 90 and y 120, past each of the chins; the clip cuts
                // them to the face at hand.
                using (ink.Inside(face))
                {
                    // The second part of this path runs round the opposite way to the first, which
                    // leaves a hole for the mouth.
                    ink.Fill(_turn.Bend(Shapes.Svg(Cheeks + " L90,120 L-90,120 Z M16,66 C10,62 -10,62 -16,66 C-11,82 11,82 16,66 Z")), (_hair, beard, beard.Shaded(0.2f)));
                    ink.Line(_turn.Bend(Shapes.Svg(Cheeks)), _hairLine.Clear(0.55f), 2.4f);
                    ink.Line(_turn.Bend(Shapes.Svg("M-62,62 C-56,72 -48,80 -40,84 M62,62 C56,72 48,80 40,84 M-12,86 L-9,98 M12,86 L9,98")), _hairLine.Clear(0.4f), 2.4f);
                }
                break;
            // They hang over the lip.
            case FaceMark.Beard:
                Moustache(0.86f);
                break;
            case FaceMark.Moustache when !under:
                Moustache(1);
                break;
            case FaceMark.Glasses when !under:
                foreach (var side in Sides)
                    using (OnFace(side * 37, 24))
                    {
                        ink.Dot(0, 0, 27, Palette.Ice.Clear(0.16f));
                        // The thinner gold ring lies 0.6 higher on the dark one, so the dark edge
                        // looks heavier below.
                        ink.Line(Shapes.Oval(0, 0, 27), Palette.Hex(0x6A4A36), 3.6f);
                        ink.Line(Shapes.Oval(0, -0.6f, 27), Palette.Gold, 1.8f);
                    }
                using (OnFace(0, 0))
                    ink.Line("M-10,22 Q0,16 10,22", Palette.Hex(0x8A6132), 3.2f);
                break;
            case FaceMark.Patch when !under:
                // This needs the second pass, or the eye would be painted over the patch. The
                // strap goes first, and the patch covers its middle.
                ink.Line(_turn.Bend(Shapes.Svg("M-80,-26 Q0,-6 78,30")), Palette.Ink, 4);
                using (OnFace(38, 22))
                    ink.Shape("M-22,-18 Q0,-30 24,-14 Q24,18 2,24 Q-20,18 -22,-18 Z", (Palette.Hex(0x5A4668), Palette.Ink), Palette.Ink, 2);
                break;
        }
    }
}
