/*
 * Builds a skeleton from rigid pieces that a Sewing turns into stuffed ones. Sew gets the joints
 * from Person, adds skull, ribs and pelvis at fixed places, then spans arms and legs between the
 * joints and returns those same joints, so drawing and movement agree. The drawing methods below
 * it only put shapes on the Ink they are handed.
 */
using System.Numerics;
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>What is left of anybody who has been turned to bone: a big skull on a few sticks, more silly than grim.</summary>
static class Skeleton
{
    const float Shoulder = 50;

    static readonly SKColor Ivory = Palette.Hex(0xF6EEDA), Hollow = Palette.Hex(0x3A2F4A);

    /// <summary>Adds all pieces, and answers where the joints are.</summary>
    public static Dictionary<Bone, Vector3> Sew(Sewing sewing)
    {
        var joints = Person.Joints(Shoulder, 1);
        // The back shows the bare cranium, or the head would have eyes and teeth behind as well.
        Add(Bone.head, Skull, back: ink => Cranium(ink));
        Add(Bone.spine, Ribs);
        Add(Bone.pelvis, static ink => Paint(ink, Shapes.Box(-48, 250, 48, 306, 26)));
        // Relies on the order of Bone: the two values after a limb's first must be its next
        // joints, or the lookup fails or joins the wrong places.
        foreach (var first in new[] { Bone.r_arm, Bone.l_arm, Bone.r_leg, Bone.l_leg })
        {
            Add(first, ink => Stick(ink, joints[first], joints[first + 1]));
            Add(first + 1, ink => Stick(ink, joints[first + 1], joints[first + 2]));
            Add(first + 2, ink => Paint(ink, Shapes.Oval(joints[first + 2].X, joints[first + 2].Y + 18, first < Bone.r_leg ? 22 : 32, 22)));
        }
        return joints;

        // Share 1 for a single bone keeps a piece stiff, so the figure bends only where pieces
        // meet.
        void Add(Bone bone, Action<Ink> front, Action<Ink>? back = null) =>
            sewing.Add(new(front, static (_, height) => (height * 0.8f, -height * 0.8f), _ => (bone, bone, 1), back) { Grain = 6, Seam = 3 });
    }

    static void Paint(Ink ink, SKPath shape) => ink.Fill(shape, (Ivory.Lit(0.3f), Ivory, Ivory.Shaded(0.15f)));

    static void Stick(Ink ink, Vector3 from, Vector3 to)
    {
        ink.Line(Shapes.Polygon(from.X, from.Y, to.X, to.Y), Ivory, 24);
        ink.Dot(from.X, from.Y, 19, Ivory);
        ink.Dot(to.X, to.Y, 17, Ivory);
    }

    static void Cranium(Ink ink)
    {
        Paint(ink, Shapes.Box(-62, 20, 62, 104, 30));
        Paint(ink, Shapes.Oval(0, -30, 112, 98));
    }

    static void Skull(Ink ink)
    {
        Cranium(ink);
        foreach (var x in new[] { -44, 44 })
        {
            ink.Oval(x, -6, 30, 34, Hollow);
            ink.Dot(x, -2, 8, Palette.Gold);
        }
        ink.Fill(Shapes.Polygon(0, 26, -12, 50, 12, 50), Hollow);
        ink.Line(Shapes.Polygon(-44, 76, 44, 76), Hollow, 5);
        for (var x = -33; x <= 33; x += 22)
            ink.Line(Shapes.Polygon(x, 64, x, 88), Hollow, 4);
    }

    static void Ribs(Ink ink)
    {
        ink.Line(Shapes.Polygon(0, 96, 0, 262), Ivory, 24);
        Paint(ink, Shapes.Box(-54, 124, 54, 226, 40));
        for (var y = 152; y <= 200; y += 24)
            foreach (var side in new[] { -1, 1 })
                ink.Line(Shapes.Polygon(side * 12, y, side * 42, y + 6), Hollow, 8);
    }
}
