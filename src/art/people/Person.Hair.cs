/*
 * Builds and paints the hair in separate layers: BackHair for what lies behind the head, FrontHair
 * for crown and fringe, HangingHair for a braid before the shoulder. The front is one closed
 * outline that Locks makes from a table of tips and notches. It is kept in a field, and both
 * FrontHair and the clipping of bands around the head use it. The head's turn, _turn.Look, runs
 * through all of this: the front follows the face, while what lies behind shifts the other way.
 * The caller has to call the layers in the order in which they should cover each other.
 */
using SkiaSharp;

namespace Veylorn.Art;

sealed partial class Person
{
    /// <summary>The fringe's lower edge from left to right: the side, then tips and the notches between them in turn, the other side.</summary>
    static readonly Dictionary<Fringe, (float Sway, float[] Edge)> Fringes = new()
    {
        [Fringe.Swept] = (9, [-93, -8, -84, 62, -69, -12, -56, 8, -44, -40, -16, 4, 4, -46, 36, 0, 46, -38, 66, 10, 70, -10, 84, 60, 93, -8]),
        [Fringe.Parted] = (0, [-93, -8, -85, 72, -70, -6, -60, 14, -48, -34, -30, -2, 8, -84, 34, -4, 50, -36, 62, 12, 70, -8, 85, 70, 93, -8]),
        [Fringe.Straight] = (2, [-93, -8, -80, 84, -64, -4, -55, -1, -50, -14, -36, -1, -30, -14, -14, 1, -8, -13, 8, 1, 14, -13, 30, 0, 36, -14, 54, -1, 64, -4, 80, 84, 93, -8]),
        [Fringe.Wild] = (6, [-98, -10, -96, 48, -74, -6, -72, 22, -54, -32, -40, 12, -30, -40, -6, 12, 4, -44, 24, 8, 36, -40, 56, 16, 62, -26, 78, 20, 78, -6, 98, 44, 98, -14]),
        [Fringe.Curtain] = (0, [-93, -8, -88, 76, -74, 14, -66, 22, -2, -90, 66, 22, 74, 14, 88, 76, 93, -8]),
        [Fringe.Side] = (14, [-93, -8, -84, 58, -70, -18, -58, -4, -54, -52, -8, -4, -14, -42, 28, 6, 16, -34, 62, 14, 68, -8, 84, 74, 93, -8]),
        [Fringe.Tousled] = (-7, [-95, -12, -90, 42, -74, -16, -64, 2, -58, -44, -38, -6, -34, -50, -8, -2, -2, -50, 18, -6, 30, -48, 44, 0, 56, -40, 72, 10, 76, -14, 90, 38, 95, -12]),
        [Fringe.High] = (8, [-93, -12, -86, 40, -72, -34, -60, -22, -46, -74, -26, -52, -6, -86, 34, -46, 44, -78, 66, -16, 74, -30, 86, 40, 93, -12]),
    };

    /// <summary>Hair that stands up: tips and the notches after them, from left to right.</summary>
    static readonly float[] Spikes =
        [-122, -34, -94, -50, -116, -92, -74, -92, -74, -138, -40, -114, -22, -162, 2, -122, 38, -156, 44, -112, 88, -128, 78, -86, 122, -82, 94, -48, 126, -26, 95, -14];

    /// <summary>Where the light breaks on combed hair: a strand's place, its upper end, its length and half its width.</summary>
    static readonly (float X, float Y, float Length, float Width)[] Gleams =
        [(-86, -74, 52, 1.8f), (-78, -92, 74, 2.8f), (-68, -88, 46, 1.8f), (-56, -98, 58, 2.2f), (-44, -94, 34, 1.4f), (30, -98, 34, 1.4f), (44, -100, 56, 2.2f), (58, -88, 36, 1.6f)];

    /// <summary>
    /// Made at the first call of FringePath and kept from then on, so a later change of hair, hat
    /// or turn has no effect on it. Whoever gets the path shares it and must neither change nor
    /// dispose it.
    /// </summary>
    SKPath? _fringe;

    /// <summary>
    /// Spikes would pierce a hat that covers the crown, so such hair gets the smooth crown under
    /// it.
    /// </summary>
    SKPath FringePath() => _fringe ??= Locks(Fringes[who.Hair.Fringe].Edge, Fringes[who.Hair.Fringe].Sway, who.Hair.Shape == HairShape.Spiky && !IsCovered);

    /// <summary>What lies around the head on hair and forehead: it ends where the hair does.</summary>
    SKPath AroundHair(string band)
    {
        // The union fills the notches between the locks with forehead, so that a band runs on
        // across bare skin. Spikes are too ragged for that: there a plain box cuts the band off at
        // 103 on both sides, and LocksOverBand hides the cuts. Op gives a new path, so the shared
        // fringe survives the using.
        using var head = who.Hair.Shape == HairShape.Spiky ? Shapes.Box(-103, -100, 103, 20) : FringePath().Op(Shapes.Box(-72, -100, 72, 0), SKPathOp.Union);
        return Around(band).Op(head, SKPathOp.Intersect);
    }

    /// <summary>Hair that stands up hides both ends of a band.</summary>
    void LocksOverBand()
    {
        // Has to follow the band that it covers. The shift by -6 * Look is the one that Locks
        // gives the spikes, so these locks stay with them.
        if (who.Hair.Shape == HairShape.Spiky)
            foreach (var side in Sides)
                using (ink.At(-_turn.Look * 6, 0, 1, 0, side))
                {
                    const string Lock = "M74,-92 C90,-84 100,-72 104,-56 C112,-46 118,-40 124,-34 C112,-30 102,-24 94,-10 C92,-34 88,-66 74,-92 Z";
                    ink.Fill(Lock, (_hair.Lit(0.1f), _hair));
                    // Runs back along the lower edges and leaves out the one from (74, -92) to
                    // (104, -56), where the lock should melt into the hair.
                    ink.Line("M74,-92 C88,-66 92,-34 94,-10 C102,-24 112,-30 124,-34 C118,-40 112,-46 104,-56", _hairLine, 3.4f);
                }
    }

    /// <summary>
    /// Under these hats the crown can't be seen: spikes, tuft, fox ears, horns and the fringe's
    /// shade are left out. With any other hat they stay.
    /// </summary>
    bool IsCovered => who.Clothes.Hat is Hat.Witch or Hat.Hood or Hat.Feather or Hat.Veil or Hat.Helm or Hat.Beret;

    /// <summary>Hair over the crown that ends in curved tips.</summary>
    SKPath Locks(float[] edge, float sway, bool isSpiky)
    {
        // The outline goes over the crown from left to right, then back along the fringe from
        // right to left. The numbers in edge are pairs of x and y, the first and last being the
        // sides.
        var path = new SKPath();
        // Where the last pair starts: Swept has 26 numbers, so it is 24, the point (93, -8).
        var last = edge.Length - 2;
        // The back of a turned head comes into view on the side that it turns away from, down to behind the ear.
        var (atLeft, atRight) = (MathF.Max(0, _turn.Look), MathF.Max(0, -_turn.Look));
        // At most one side moves. With Look at 1 the left end goes from (-93, -8) to (-106, 36),
        // and the right one stays.
        SKPoint left = new(edge[0] - 13 * atLeft, edge[1] + 44 * atLeft), right = new(edge[last] + 13 * atRight, edge[last + 1] + 44 * atRight);
        path.MoveTo(left);
        if (isSpiky)
        {
            for (var i = 0; i < Spikes.Length; i += 2)
            {
                // Hollow flanks make a sharp tip.
                var from = path.LastPoint;
                var x = Spikes[i] - _turn.Look * 6;
                // The factor 0.46 instead of a half draws the handle towards the head's middle.
                // Between (-74, -138) and (-40, -114) it lies near (-52, -116), not at (-57,
                // -126), so the flank bends inwards.
                path.QuadTo((from.X + x) * 0.46f, (from.Y + Spikes[i + 1]) * 0.46f, x, Spikes[i + 1]);
            }
            path.LineTo(right);
        }
        else
        {
            // Both halves meet at (0, -128) with level handles, so the crown has no kink there.
            path.CubicTo(left.X - 11, -62, -76 - 8 * atLeft, -128, 0, -128);
            path.CubicTo(76 + 8 * atRight, -128, right.X + 11, -62, right.X, right.Y);
        }
        // The crown has come down further out and lower than the fringe begins. This leads back to
        // the fringe's own corner before the locks start.
        if (atRight > 0)
            path.QuadTo(AtHair(edge[last], 0), right.Y - 10 * atRight, AtHair(edge[last], 0), edge[last + 1]);
        for (var i = last - 2; i >= 0; i -= 2)
        {
            // Larger y is further down, so the minimum shortens long side locks: Swept's 62
            // becomes 30 on short hair and 12 on a crop, and stays 62 otherwise.
            var (from, y) = (path.LastPoint, MathF.Min(edge[i + 1], SideLocks));
            var x = AtHair(edge[i], y);
            // The outermost edges go on as the crown's curve comes down. All other locks bend one way, like blades.
            var full = (i % 4 == 2 ? 0.14f : -0.14f) * MathF.Abs(x - from.X);
            // From the notch (46, -38) to the tip (36, 0) of Swept, if AtHair moves neither, the
            // handle's x is 41 + 1.4 + 6.3 = 48.7. On to the notch (4, -46) it is 20 - 4.5 + 6.3 =
            // 21.8. The remainder of i by 4 tells them apart: 2 is a tip, 0 a notch. A negative
            // sway, as Tousled has, bends the locks the other way.
            if (i == last - 2)
                path.QuadTo(from.X - 7, (from.Y + y) / 2, x, y);
            else if (i == 0)
                path.QuadTo(x + 7, (from.Y + y) / 2, x, y);
            else
                path.QuadTo((from.X + x) / 2 + full + sway * 0.7f, (from.Y + y) / 2, x, y);
        }
        // The counterpart for the left side: from the fringe's corner out to where the crown
        // began, so that closing the path adds no straight edge.
        if (atLeft > 0)
            path.QuadTo(AtHair(edge[0], 0), left.Y - 10 * atLeft, left.X, left.Y);
        path.Close();
        return path;
    }

    /// <summary>Down to where hair hangs beside the face: short hair ends at the ear.</summary>
    float SideLocks => who.Hair.Shape switch { HairShape.Crop => 12, HairShape.Short or HairShape.Spiky => 30, _ => 99 };

    /// <summary>Hair beside the face goes along with the cheek.</summary>
    float AtHair(float x, float y) => _turn.X(x, y, HeadTurn.Hair) + (x * _turn.Look < -60 ? 8 * _turn.Look : 0);

    /// <summary>A thin piece of hair on its way from the crown, pointed at both ends.</summary>
    void Strand(SKPath hair, float x, float top, float bottom, float width)
    {
        // Adds one closed piece to the path it is given, so many strands can be collected and
        // filled at once.
        var (from, middle, to) = (Lie(top), Lie((top + bottom) / 2), Lie(bottom));
        // A curve passes half way between its handle and its ends.
        SKPoint handle = new(middle.X * 2 - (from.X + to.X) / 2, middle.Y);
        hair.MoveTo(from);
        // Moving a handle by twice the width moves the middle of the curve by the width. The
        // strand is thus 2 * width across at its middle: 3.6 for a width of 1.8.
        hair.QuadTo(handle.X - width * 2, handle.Y, to.X, to.Y);
        hair.QuadTo(handle.X + width * 2, handle.Y, from.X, from.Y);
        hair.Close();

        SKPoint Lie(float y)
        {
            // x is the strand's place at eye level or below; further up it closes in on the middle
            // as on a ball with a radius of 134. At y = -100 an x of 44 becomes about 29. A y
            // above -134 would put a negative number under the root, so tops have to stay below
            // that.
            var up = MathF.Min(y, 0) / 134;
            return new(AtHair(x * MathF.Sqrt(1 - up * up), y), y);
        }
    }

    void FrontHair()
    {
        var fringe = FringePath();
        // Fill first, shade and strands on it, the outline after them so that nothing blurs it,
        // and last what grows out of the hair.
        ink.Fill(fringe, (_hair.Lit(0.24f), _hair, _hair.Shaded(0.1f)));
        // Under a hat its shadow is enough.
        if (!IsCovered)
            ink.Beyond(fringe, LightSide * 10, -9, _hair.Shaded(0.3f).Clear(0.55f));
        // Notches stand at every fourth index, from 4 on. The remainder staggers the strands'
        // upper ends: -76 for i = 4, -78 for 8, -80 for 12, so they don't start in one row.
        var edge = Fringes[who.Hair.Fringe].Edge;
        using SKPath dark = new(), light = new();
        // Strands run from the notches up to the crown.
        for (var i = 4; i < edge.Length - 4; i += 4)
            Strand(dark, edge[i], -104 + i * 7 % 30, edge[i + 1] + 2, 1.5f);
        // They end above the forehead.
        var forehead = who.Hair.Fringe == Fringe.High ? -64 : -48;
        // The table is mirrored to suit the light. Gleams further out than 70 run beside the
        // forehead and keep their length, as -92 + 74 = -18. Those above it are cut: -98 + 58 =
        // -40 becomes -48.
        foreach (var (x, y, length, width) in Gleams)
            Strand(light, -LightSide * x, y, MathF.Abs(x) > 70 ? y + length : MathF.Min(y + length, forehead), width);
        ink.Fill(dark, _hair.Shaded(0.45f).Clear(0.8f));
        ink.Fill(light, _hair.Lit(0.6f).Clear(0.5f));
        // The offset is opposite to the shade's above, which puts the bright rim on the other
        // edge.
        ink.Beyond(fringe, -LightSide * 5, 5, _hair.Mix(Palette.Shine, 0.7f).Clear(0.6f));
        ink.Line(fringe, _hairLine, 3.4f);
        if (IsCovered)
            return;
        // Spiky hair stands up already and gets no tuft.
        if (who.Hair.HasTuft && who.Hair.Shape != HairShape.Spiky)
            ink.Shape("M-6,-122 C-16,-146 2,-166 26,-160 C10,-154 8,-140 12,-122 Z", (_hair.Lit(0.3f), _hair), _hairLine, 3);
        if (who.Face.Ears == EarShape.Fox)
            FoxEars();
        if (who.Face.Ears == EarShape.Horns)
            Horns();
    }

    void FoxEars()
    {
        // A turned head shows one ear narrower: with Look at 1 the right one is 0.86 wide and the
        // left 1.14. The factor's sign mirrors the left ear.
        foreach (var side in Sides)
            using (ink.At(side * 58 + _turn.Look * 4, -96, 1, 0, side * (1 - side * _turn.Look * 0.14f)))
            {
                ink.Shape("M-30,10 C-22,-26 4,-54 28,-62 C38,-34 36,0 26,28 Z", (_hair.Lit(0.3f), _hair), _hairLine, 3.4f);
                ink.Fill("M-10,2 C-6,-18 8,-36 22,-44 C28,-24 26,0 18,16 Z", Palette.Hex(0xFFD6CF));
                // Hair growing over the inner ear, so it comes after the pink.
                ink.Fill("M-10,2 C-2,-6 4,-8 10,-22 C12,-6 18,0 18,16 Z", _hair.Lit(0.75f));
            }
    }

    void Horns()
    {
        foreach (var side in Sides)
            using (ink.At(side * 64 + _turn.Look * 6, -84, 1, 0, side * (1 - side * _turn.Look * 0.14f)))
            {
                const string Horn = "M-14,6 C-14,-22 6,-38 40,-30 C26,-26 16,-16 18,10 C8,16 -6,14 -14,6 Z";
                ink.Shape(Horn, (Palette.Hex(0xFFF3D6), Palette.Hex(0xB98F72)), Palette.Hex(0x59384A), 3.2f);
                // The rings start and end outside the horn, and the clip makes them go right up to
                // its edges.
                using (ink.Inside(Horn))
                    ink.Line("M-16,-6 Q0,-14 18,-8 M-8,-20 Q6,-22 18,-14", Palette.Hex(0x8F6656).Clear(0.7f), 2.4f);
            }
    }

    /// <param name="hasCap">False leaves only what hangs from hair that is tied up.</param>
    void BackHair(bool hasCap = true)
    {
        // What lies behind moves the other way.
        using var _ = ink.At(-12 * _turn.Look, 0);
        var (top, bottom) = (_hair.Shaded(0.12f), _hair.Shaded(0.42f));
        // Local to BackHair, as it needs the two colors above. Strands are clipped to the shape,
        // so they may be drawn roughly; without any, the clip is skipped.
        void Mass(string shape, string strands = "")
        {
            ink.Shape(shape, (top, bottom), _hairLine, 3.6f);
            if (strands.Length > 0)
                using (ink.Inside(shape))
                {
                    ink.Line(strands, _hair.Shaded(0.55f).Clear(0.6f), 3);
                }
        }
        // Moves the origin to where the tail is tied. The shape is drawn for the right, and a side
        // of -1 mirrors it.
        void Tail(float x, float y, float side, string shape, string strands)
        {
            using (ink.At(x, y, 1, 0, side))
                Mass(shape, strands);
        }
        // The back of the head when the hair is tied up. The tails start inside it.
        const string Cap = "M-94,20 C-108,-70 -70,-126 0,-126 C70,-126 108,-70 94,20 C92,48 82,66 66,76 C50,88 30,92 0,92 C-30,92 -50,88 -66,76 C-82,66 -92,48 -94,20 Z";
        const string Lock = "M-10,-16 C30,-40 74,-4 74,60 C76,130 50,180 64,232 C30,224 4,186 8,130 C10,84 8,40 -14,20 Z";
        const string LockLines = "M10,0 C50,30 34,110 36,210 M24,-10 C64,30 56,110 52,200";
        // The shape is drawn whatever hasCap says; that decides about the cap at the end alone. A
        // hair shape without a case gets the short mass.
        switch (who.Hair.Shape)
        {
            case HairShape.Bob:
                Mass("M-96,0 C-110,-74 -70,-128 0,-128 C70,-128 110,-74 96,0 C102,40 108,72 92,104 C78,116 56,110 44,98 L-44,98 C-56,110 -78,116 -92,104 C-108,72 -102,40 -96,0 Z", "M-82,20 C-88,60 -86,80 -74,104 M82,20 C88,60 86,80 74,104");
                break;
            case HairShape.Long:
                Mass("M-96,0 C-110,-74 -70,-128 0,-128 C70,-128 110,-74 96,0 C108,90 118,180 104,262 C92,252 84,256 74,276 C60,262 40,262 26,280 C10,264 -12,264 -28,280 C-42,262 -60,262 -76,276 C-84,256 -94,252 -106,262 C-118,180 -108,90 -96,0 Z",
                    "M-86,40 C-98,120 -98,190 -90,256 M86,40 C98,120 98,190 90,256 M-70,100 C-76,160 -70,220 -66,268 M70,100 C76,160 70,220 66,268");
                break;
            case HairShape.Waves:
                Mass("M-96,0 C-110,-74 -70,-128 0,-128 C70,-128 110,-74 96,0 C126,30 96,66 116,96 C140,130 104,152 124,188 C138,222 108,236 96,262 C80,246 62,262 44,276 L-44,276 C-62,262 -80,246 -96,262 C-108,236 -138,222 -124,188 C-104,152 -140,130 -116,96 C-96,66 -126,30 -96,0 Z",
                    "M-88,30 C-112,60 -78,90 -98,130 C-116,170 -86,190 -100,240 M88,30 C112,60 78,90 98,130 C116,170 86,190 100,240");
                break;
            case HairShape.Ponytail:
                Tail(60, -84, 1, "M-20,-20 C30,-52 92,-30 104,40 C114,110 82,170 104,236 C66,226 44,176 48,120 C52,70 34,30 -14,20 Z", "M20,-16 C74,10 66,110 84,210 M6,0 C60,20 58,110 66,190");
                break;
            case HairShape.Twintails:
                foreach (var side in Sides)
                    Tail(side * 82, -40, side, Lock, LockLines);
                break;
            // A braid has the same tail behind the head as LowTail. Its plaited part in front
            // comes from HangingHair.
            case HairShape.Braid:
            case HairShape.LowTail:
                Tail(56, 70, 1, "M-30,-20 C10,-30 44,0 44,60 C46,120 20,150 36,200 C4,190 -14,150 -10,100 C-8,60 -16,30 -34,20 Z", "M0,0 C26,40 8,110 18,180");
                break;
            case HairShape.Buns:
                Buns();
                break;
            case HairShape.Curls:
                Mass("M-84,58 C-112,62 -122,34 -106,18 C-128,0 -124,-34 -100,-40 C-110,-70 -84,-98 -58,-92 C-50,-124 -10,-136 8,-114 C30,-136 66,-122 66,-94 C94,-96 114,-66 100,-40 C126,-32 128,2 106,18 C122,36 110,62 84,58 C80,80 60,88 44,80 L-44,80 C-60,88 -80,80 -84,58 Z",
                    "M-100,20 C-90,26 -84,18 -86,10 M100,20 C90,26 84,18 86,10");
                break;
            case HairShape.Spiky:
                Mass("M-90,-40 C-100,-20 -116,-8 -130,-6 C-122,8 -110,14 -100,16 C-106,32 -114,42 -126,48 C-112,56 -98,56 -88,52 C-90,68 -94,78 -102,88 C-84,90 -74,86 -66,78 C-46,92 46,92 66,78 C74,86 84,90 102,88 C94,78 90,68 88,52 C98,56 112,56 126,48 C114,42 106,32 100,16 C110,14 122,8 130,-6 C116,-8 100,-20 90,-40 Z");
                break;
            case HairShape.Crop:
                Mass("M-88,6 C-100,-70 -66,-122 0,-122 C66,-122 100,-70 88,6 C86,34 76,54 58,66 C30,80 -30,80 -58,66 C-76,54 -86,34 -88,6 Z");
                break;
            default:
                Mass("M-92,0 C-106,-70 -70,-127 0,-127 C70,-127 106,-70 92,0 C96,16 94,32 104,42 C92,46 86,48 80,62 C70,60 62,66 52,78 C24,88 -24,88 -52,78 C-62,66 -70,60 -80,62 C-86,48 -92,46 -104,42 C-94,32 -96,16 -92,0 Z");
                break;
        }
        // Has to follow the tails, whose cut upper ends it covers.
        if (HasTail && hasCap)
            Mass(Cap);
    }

    void Buns()
    {
        // Called from BackHair, so the buns move with its shift against the turn.
        foreach (var side in Sides)
            using (ink.At(side * 70, -96, 1, 0, side))
            {
                ink.Shape("M-30,16 C-42,-22 -8,-46 22,-36 C48,-26 48,12 26,28 C6,40 -20,34 -30,16 Z", (_hair.Lit(0.25f), _hair.Shaded(0.2f)), _hairLine, 3.4f);
                ink.Line("M-14,8 C-16,-16 10,-26 24,-12 C32,2 18,16 6,10", _hair.Shaded(0.45f), 2.6f);
            }
    }

    /// <summary>What hangs in front of the shoulder.</summary>
    void HangingHair()
    {
        if (who.Hair.Shape != HairShape.Braid)
            return;
        // Five links, each 25 lower and 0.08 smaller, tilted left and right in turn. The last is
        // at (-72, 192) with a scale of 0.68. The step is less than a link's height, so each one
        // overlaps the one above.
        for (var i = 0; i < 5; i++)
            using (ink.At(-66 - i * 1.5f, 92 + i * 25, 1 - i * 0.08f, i % 2 == 0 ? 10 : -10))
                ink.Shape("M-20,-4 C-18,-20 18,-20 20,-4 C18,14 8,20 0,22 C-8,20 -18,14 -20,-4 Z", (_hair.Lit(0.3f), _hair.Shaded(0.2f)), _hairLine, 3);
        using (ink.At(-73, 218))
        {
            ink.Shape("M-12,0 L12,0 C16,18 8,30 0,40 C-8,30 -16,18 -12,0 Z", (_hair, _hair.Shaded(0.3f)), _hairLine, 3);
            // The band comes after the tuft: it reaches from -8 to 4 and covers the tuft's flat
            // upper edge at 0.
            ink.Shape(Shapes.Box(-13, -8, 13, 4, 4), who.Clothes.Main, _hairLine, 2.6f);
        }
    }
}
