using System.Numerics;
using SkiaSharp;

namespace Veylorn.Art;

// The doll's head: a round face inside a shell of hair, with ears, tails and hats as pieces of their own. All are drawn as seen from
// the front, and lie on a ball whose middle is that of the drawn head.
sealed partial class Person
{
    const float HeadWidth = 97, CrownY = -128, MiddleY = -16;

    /// <summary>Hair, bands and hats lie so close to each other that a coarser one would come through.</summary>
    const float Close = 1.8f;

    /// <summary>Seen from the field's camera a face is 30 pixels wide: it must be larger than on the drawn figure.</summary>
    static readonly Matrix4x4 Large = Matrix4x4.CreateScale(1.2f, new Vector3(0, NeckY, 0));

    /// <summary>A hat has room for the hair.</summary>
    static readonly Matrix4x4 Roomy = Matrix4x4.CreateScale(1.07f, 1, 1.07f);

    /// <summary>Hair that lies on the head. What stands off it is sewn on.</summary>
    Person Plain => new(ink, who with { Hair = who.Hair with { Shape = HairShape.Short, HasTuft = false }, Face = who.Face with { Ears = EarShape.Round }, Clothes = who.Clothes with { Hat = Hat.None } });

    bool HasTail => who.Hair.Shape is HairShape.Ponytail or HairShape.Twintails or HairShape.Braid or HairShape.LowTail or HairShape.Buns;

    static void SewHead(Sewing sewing, CharacterRecipe who)
    {
        Person On(Ink ink) => new(ink, who);
        var (person, hair) = (On(null!), who.Hair.Shape);

        Add(ink => On(ink).DollFace(), FaceDepth, ink => On(ink).BackOfFace(), grain: 14);
        Add(ink => On(ink).HairFromBehind(), BackHairDepth, grain: 15, slack: Close);
        Add(ink => On(ink).FringeOnly(), static (at, _) => FringeDepth(at), grain: 8, slack: Close);
        if (hair == HairShape.Buns && !person.IsCovered)
            Add(ink => On(ink).RaisedBuns(), static (_, height) => Around(-26, height), grain: 9, slack: Close);
        if (person.HasTail && hair != HairShape.Buns)
            Add(ink => On(ink).Tails(), static (_, height) => Around(-26, height * 0.9f));
        if (!person.IsCovered && who.Face.Ears is EarShape.Fox)
            Add(ink => On(ink).FoxEars(), static (_, height) => Around(0, height * 0.8f));
        if (!person.IsCovered && who.Face.Ears is EarShape.Horns)
            Add(ink => On(ink).Horns(), static (_, height) => Around(0, height));
        if (who.Face.Ears is EarShape.Pointed)
            Add(ink => On(ink).EarTips(), static (at, height) => Around((78 - Math.Abs(at.X)) * 1.4f, Math.Min(height * 0.4f, 8)), ink => On(ink).BackOfEarTips(), grain: 8);
        if (hair == HairShape.Spiky && !person.IsCovered)
            sewing.AddTips(ink => On(ink).HairCloth(), Bone.head, who.Clothes.Hat is Hat.Band or Hat.Circlet or Hat.Goggles ? PartedLocks : StandingLocks);
        SewHat(who, (front, depth) => sewing.Add(new(front, depth, static _ => (Bone.head, Bone.head, 1)) { Grain = 13, Seam = 5, Slack = Close, Places = [Roomy * Large] }));

        void Add(Action<Ink> front, Func<SKPoint, float, (float, float)> depth, Action<Ink>? back = null, int grain = 12, float slack = 3) =>
            sewing.Add(new(front, depth, static at => (Bone.head, Bone.hair, Fall(at.Y, 150, 30)), back) { Grain = grain, Seam = 5, Slack = slack, Places = [Large] });
    }

    /// <summary>How far the head's ball stands out from its middle, at a place as seen from the front.</summary>
    /// <param name="size">Larger ones lie around it.</param>
    static float Ball(SKPoint at, float size = 1)
    {
        var (x, y) = (at.X / (HeadWidth * size), (at.Y - MiddleY) / (at.Y < MiddleY ? (MiddleY - CrownY) * size : 240));
        return 86 * size * MathF.Sqrt(MathF.Max(0, 1 - x * x - y * y));
    }

    static (float Front, float Back) Around(float middle, float half) => (middle + half, middle - half);

    /// <summary>
    /// As high above the forehead as a lock is thick, and down to the hair at the sides. The sheet itself is thin: one with a rim would have
    /// an outline there, black on the skin.
    /// </summary>
    static (float Front, float Back) FringeDepth(SKPoint at)
    {
        // Beside the face a lock's outer edge goes on down where it meets the hair behind it: in a gap one would see its outline from the side.
        var x = MathF.Abs(at.X);
        at.X = x + MathF.Max(0, MathF.Min(x - 66, 93 - x)) * Fall(at.Y, -32, -12);
        var front = Math.Min(Ball(at) + 9, Ball(at) * 1.25f);
        return (front, front - 1.5f);
    }

    static (float Front, float Back) FaceDepth(SKPoint at, float height)
    {
        // The chin lies before the neck.
        var middle = 26 * Fall(at.Y, -10, 90);
        var front = middle + height * 0.8f;
        // The fringe lies on the forehead: over a gap its outline would be drawn on the skin.
        var forehead = Math.Min(Ball(at) + 3, height * 1.6f);
        return (Math.Max(front, float.Lerp(front, forehead, Fall(at.Y, 60, 0))), middle - height * 0.6f);
    }

    static (float Front, float Back) BackHairDepth(SKPoint at, float height)
    {
        // Below the head it hangs behind the back.
        var hangs = Fall(at.Y, 40, 130);
        return BehindHead(float.Lerp(SideOf(at.Y), -50, hangs), float.Lerp(Math.Max(Ball(at), Math.Min(height, 8)), 66, hangs), height);
    }

    /// <summary>How far forward the back's pieces reach at the sides: to the locks beside the face, and on the crown just under the fringe.</summary>
    static float SideOf(float y) => 4 + 18 * Fall(y, -110, -40);

    static (float Front, float Back) BehindHead(float edge, float reach, float height)
    {
        var inward = Math.Min(height / 12, 1);
        return (edge + 8 * inward, float.Lerp(edge, -reach, inward));
    }

    /// <summary>From the crown down to the nape, all around but for the face.</summary>
    static readonly Matrix4x4[] StandingLocks = Rings((62, 0, 270, 4), (22, 45, 315, 7), (-22, 85, 275, 5));

    /// <summary>The same above and below a band.</summary>
    static readonly Matrix4x4[] PartedLocks = Rings((66, 0, 270, 4), (40, 0, 300, 6), (-18, 80, 280, 6));

    static Matrix4x4[] Rings(params (int Up, int From, int To, int Count)[] rings) =>
        [.. from ring in rings from i in Enumerable.Range(0, ring.Count) select LockAt(ring.Up, ring.From + (ring.To - ring.From) * i / (ring.Count - 1f)) * Large];

    /// <param name="around">0 at the front, in degrees.</param>
    static Matrix4x4 LockAt(float up, float around)
    {
        var turn = Matrix4x4.CreateRotationX((90 - up) * -MathF.PI / 180) * Matrix4x4.CreateRotationY(around * MathF.PI / 180);
        var outward = Vector3.TransformNormal(-Vector3.UnitY, turn);
        return turn * Matrix4x4.CreateTranslation(outward * new Vector3(80, 92, 72) + new Vector3(0, MiddleY, 0));
    }

    /// <summary>Eyes that can be made out from afar.</summary>
    void DollFace()
    {
        using var face = FaceShape();
        ink.Shape(face, (_skin.Lit(0.25f), _skin, _skin.Mix(_skinShade, 0.25f)), _skinLine, 3.2f);
        using (ink.Inside(face))
        {
            using (ink.At(0, 12))
                ink.Fill(Plain.FringePath(), _skinShade.Clear(0.5f));
            foreach (var side in Sides)
                ink.Soft(Shapes.Oval(side * 48, 54, 15, 9), Palette.Hex(0xFF6F7D).Clear(IsWoman ? 0.5f : 0.32f), 5);
        }
        Marks(under: true, face);
        var dark = who.Face.EyeColor.Mix(Palette.Hex(0x1E1230), 0.72f);
        var (size, eyeY) = Proportions;
        foreach (var side in Sides)
            using (ink.At(side * 35, eyeY, size))
            {
                ink.Oval(0, 0, 15, 22, dark);
                using (ink.Inside(Shapes.Oval(0, 0, 15, 22)))
                    ink.Oval(0, 19, 12, 12, who.Face.EyeColor);
                ink.Oval(-4.5f, -9, 5.5f, 6.5f, Palette.White);
                if (IsWoman)
                    ink.Line(side < 0 ? "M12,-17 Q-8,-28 -20,-10" : "M-12,-17 Q8,-28 20,-10", dark, 5);
            }
        using (ink.At(0, who.Face.Age >= Age.Grown ? 70 : 67, 1, 0, who.Face.MouthWidth))
            Mouth(Mood.Own);
        foreach (var side in Sides)
            using (ink.At(side * 38, eyeY - 37 * size, 1, 0, side))
                Brow(Mood.Own);
        Marks(under: false, face);
    }

    void BackOfFace()
    {
        using (ink.CutOut(_skin.Mix(_skinShade, 0.25f)))
            DollFace();
    }

    void HairFromBehind()
    {
        var drawn = HasTail || who.Hair.Shape is HairShape.Spiky ? Plain : this;
        Clad(
            () =>
            {
                // As high as the fringe, or the edge of one would stand out on the crown; and closed where the forehead is free.
                using (Below(HatEnd))
                    ink.Fill(Plain.FringePath(), _hair);
                ink.Box(-80, -90, 80, 0, 0, _hair);
                using (Below(HoldsHair ? -10 : -270))
                    drawn.BackHair();
            },
            HairCloth);
    }

    /// <summary>As light as the hair in front, with strands that fall from the crown.</summary>
    void HairCloth()
    {
        ink.Box(-200, CrownY, 200, 70, 0, (_hair.Lit(0.28f), _hair, _hair.Shaded(0.12f)));
        ink.Box(-200, 69, 200, 300, 0, (_hair.Shaded(0.12f), _hair.Shaded(0.3f)));
        for (var i = -3; i <= 3; i++)
            ink.Line(FormattableString.Invariant($"M{i * 9},-96 C{i * 26},-60 {i * 30},20 {i * 26},80 L{i * 27},300"), _hair.Shaded(0.4f).Clear(0.5f), 3);
    }

    void Tails()
    {
        using var _ = Below(who.Clothes.Hat switch { Hat.Hood or Hat.Veil => 64, Hat.Helm => -10, Hat.Feather => -270, _ => HatEnd });
        using var head = Shapes.Oval(0, -22, 86, 100);
        ink.Canvas.ClipPath(head, SKClipOperation.Difference, true);
        // A small hat has room for a tail beside it.
        if (who.Clothes.Hat == Hat.Feather)
            ink.Canvas.ClipRect(new(-106, -270, 106, HatEnd), SKClipOperation.Difference);
        Clad(() => BackHair(hasCap: false), HairCloth);
    }

    /// <summary>Round and wound up. The head is a ball: they sit on it, or both would make one box.</summary>
    void RaisedBuns()
    {
        foreach (var side in Sides)
            using (ink.At(side * 76, -121, 1, 0, side))
            {
                ink.Dot(0, 0, 38, (_hair.Lit(0.28f), _hair, _hair.Shaded(0.12f)));
                ink.Line("M-26,10 C-26,-26 14,-32 22,-6 C26,14 -4,22 -10,6 C-12,-4 0,-8 6,-2", _hair.Shaded(0.4f).Clear(0.5f), 3);
            }
    }

    void FringeOnly()
    {
        using var _ = Below(HatEnd);
        Clad(() => ink.Fill(Plain.FringePath(), _hair), HairCloth);
    }

    /// <summary>Hair would come through these hats, and has a hole to hide in.</summary>
    float HatEnd => who.Clothes.Hat is Hat.Witch or Hat.Feather or Hat.Beret ? -84 : -270;

    Ink.Block Below(float y) => ink.Inside(Shapes.Box(-260, y, 260, 320));

    void EarTips()
    {
        ink.Canvas.Save();
        ink.Canvas.ClipRect(new(-76, -200, 76, 200), SKClipOperation.Difference);
        // A ponytail hangs over the ear on its side, which would come through it.
        foreach (var side in Sides)
            if (side < 0 || who.Hair.Shape != HairShape.Ponytail || who.Clothes.Hat is Hat.Hood or Hat.Veil)
                Ear(side);
        ink.Canvas.Restore();
    }

    void BackOfEarTips()
    {
        using (ink.CutOut(_skinShade))
            EarTips();
    }

    /// <summary>Keeps the outline of a drawing, and paints something else on it.</summary>
    void Clad(Action shape, Action cloth)
    {
        // No cloth is larger. A layer costs as much as there is room for it.
        var room = new SKRect(-200, -200, 200, 304);
        using var onShape = new SKPaint { BlendMode = SKBlendMode.SrcIn };
        ink.Canvas.SaveLayer(room, null);
        shape();
        ink.Canvas.SaveLayer(room, onShape);
        cloth();
        ink.Canvas.Restore();
        ink.Canvas.Restore();
    }
}
