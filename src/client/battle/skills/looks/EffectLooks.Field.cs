/*
 * Builds the looks of ground marks, beams, wires, areas and solid objects, each from an
 * EffectBrush that brings the root object and the element's colours. Flat marks are made of
 * strokes: Keep for what stays, Stream for what is renewed, Pop for what shows once. Beams and
 * wires get their lines from Band, and crystals, rocks, mines and wire heads get their meshes from
 * Solid, which paints the light into the corner colours. The static constructor registers the
 * shader that AreaFrame uses.
 */
using System.Numerics;
using static Veylorn.EffectStrokes;

namespace Veylorn;

// Marks on the ground, beams, and the things that skills leave standing. Rings have the radius 1: code scales them.
public static partial class EffectLooks
{
    /// <summary>
    /// Shader.Add and the material in AreaFrame must use the same name, so both take it from here.
    /// </summary>
    const string CloudShader = "AreaCloud";

    /// <summary>
    /// It points towards the light and has length 1, so its dot product with a unit normal is the
    /// cosine between them.
    /// </summary>
    static readonly Vector3 Sun = Vector3.Normalize(new(-0.6f, 0.75f, -0.3f));

    /// <summary>
    /// It runs before the first use of the class, so the shader is known before AreaFrame asks for
    /// it. The detail picture is laid three times along each side and weighs 0.35: where it is
    /// black the colour falls to 65 percent, where it is white nothing changes.
    /// </summary>
    static EffectLooks() => Shader.Add(new(CloudShader, "return picture(uv) * mix(vec4(1), texture(_Detail, fract(uv * 3.0)), 0.35) * _Color;")
    {
        Declare = "uniform sampler2D _Detail;", Solid = false, TwoSided = true,
    });

    /// <summary>
    /// Two rings a second, each living at most half a second, leave about one ring in view at a
    /// time.
    /// </summary>
    static void Sight(EffectBrush b)
    {
        b.Keep("sight", b.Deep, 1.3f).Lying().Whirl(60).Beating(0.07f, 0.5f);
        b.Stream("ring", b.Main, 1.7f, 0.5f, 2).Lying().Grow(0.3f).Soft();
    }

    static void Circle(EffectBrush b)
    {
        // A diameter of 2 is a radius of 1, so a scale of 4 makes the mark reach 4 units.
        b.Keep("range", b.Deep, 2).Lying().Whirl(20);
        b.Stream("ring", b.Main.WithAlpha(0.7f), 0.7f, 1, 1).Lying().Grow(2.8f).Soft();
    }

    static void RuneCircle(EffectBrush b)
    {
        b.Keep("rune", b.Main, 2).Lying().Whirl(-25);
        // The stars start within 0.65, well inside the circle's radius of 1. Eight a second that
        // live up to 0.8 seconds make about five at once.
        b.Stream("star", b.Core, 0.14f, 0.8f, 8).Within(0.65f, 0.5f).Fly(Up, 0, 0.4f).Soft();
    }

    static void Fuse(EffectBrush b)
    {
        b.Stream("ring", b.Deep, 0.6f, 0.4f, 4).At(0, Chest).Grow(2.4f);
        b.Keep("shell", b.Deep, 0.75f).At(0, Chest).Turned(-120).Beating(0.12f, 0.25f);
        b.Stream("star", b.Core, 0.3f, 0.25f, 22).At(0.2f, Chest + 0.3f).Fly(60, 60, 2);
    }

    /// <summary>
    /// Smoke and motes are born for 1.4 seconds, while disc and rune live 1.9 and so still lie
    /// there when the last ones rise. The last smoke lives at most 0.8 seconds and is gone by 2.2.
    /// </summary>
    static void Entrance(EffectBrush b)
    {
        const float Seconds = 1.4f;
        b.Pop("disc", b.Deep.WithAlpha(0.6f), 0.9f, Seconds + 0.5f).At(0, Feet).Lying().Grow(2).Soft(0.1f);
        b.Pop("rune", b.Core, 1, Seconds + 0.5f).At(0, Feet).Lying().Grow(2).Whirl(70).Soft(0.1f);
        b.Stream("smoke", b.Main.WithAlpha(0.6f), 0.7f, 0.8f, 12, Seconds).At(0, Feet).Within(0.55f, 0.15f).Fly(Up, 10, 1.8f).Grow(1.4f).Soft();
        b.Shed(0.3f, 10, Seconds).Within(0.7f, 0.3f).Fly(Up, 0, 2).Soft();
    }

    static void Rubble(EffectBrush b)
    {
        b.Stream("smoke", b.Core, 0.7f, 0.6f, 26, 0.5f).At(0, Feet).Within(0.6f, 0.35f).Fly(Up, 70, 1.5f).Grow(1.5f).Or(b.Main).Soft();
        // The speed of 0 is only a filler, as the Fly that follows gives the motes their direction
        // and speed. They start 0.35 seconds in, while smoke is still coming.
        b.Motes(0.35f, 12, 0).After(0.35f).Within(0.5f, 0.3f).Fly(Up, 35, 6);
    }

    static void Kindling(EffectBrush b)
    {
        b.Pop("ring", b.Deep, 2, 0.45f).Lying().Grow(0.5f).Soft();
        Geyser(b, -0.2f, 0.35f);
    }

    /// <summary>
    /// The larger, deeper flames are put behind so that the small bright ones stay visible as the
    /// heart of the fire.
    /// </summary>
    static void Flames(EffectBrush b)
    {
        b.Stream("flame", b.Deep, 0.85f, 0.6f, 20).Within(0.5f, 0.35f).Fly(Up, 6, 1.2f).Grow(0.4f).Or(b.Main).Soft(0.15f).Behind();
        b.Stream("flame", b.Core, 0.4f, 0.5f, 12).At(0, -0.15f).Within(0.45f, 0.3f).Fly(Up, 6, 1).Grow(0.3f).Or(b.Main).Soft(0.15f);
    }

    /// <summary>
    /// It sets colour, width and material but no points; those are up to whoever holds the line.
    /// </summary>
    static LineRenderer Band(SceneObject on, Color color, float width)
    {
        var line = on.Add<LineRenderer>();
        line.Material = new("Transparent") { MainTexture = EffectBrush.Picture("beam"), Queue = 3000 };
        line.StartColor = color;
        line.EndColor = color;
        line.StartWidth = width;
        line.EndWidth = width;
        line.SortOrder = 1;
        return line;
    }

    /// <summary>A coloured band around a white-hot one; the laser lays both through its points.</summary>
    static void Laser(EffectBrush b)
    {
        // The cross product stands at right angles to the camera's forward and to the X axis, so
        // the shift raises the beam in the picture without moving it along X or in depth. The
        // bands have InWorld off, so their points count from this object and take the shift with
        // them.
        var beam = new SceneObject("beam", b.Root) { LocalPosition = Vector3.Cross(CameraManager.basic_camera_forward, Vector3.UnitX) * Chest };
        Band(beam, b.Deep, 1.3f).InWorld = false;
        Band(beam, b.Main, 0.9f).InWorld = false;
        Band(beam, b.Core, 0.45f).InWorld = false;
    }

    static void Wire(EffectBrush b)
    {
        var controller = b.Root.Add<PcommandCtrl_Wire>();
        foreach (var side in (ReadOnlySpan<float>)[-0.25f, 0.25f])
        {
            // Each wire has a head and a line of its own, and the controller gets them as a pair
            // with their offset of 0.25 to one side.
            var head = new SceneObject("head", b.Root);
            Solid(head, b, 4, [(-0.14f, 0), (0, 0.09f), (0.14f, 0)]);
            controller.AddWire(Band(new("wire", b.Root), b.Main, 0.07f), head, new(side, 0, 0));
        }
    }

    /// <summary>
    /// The root is returned so that the caller can go on furnishing it; neither a mesh nor the
    /// detail picture is set here.
    /// </summary>
    static SceneObject AreaFrame(EffectBrush b)
    {
        b.Root.Add<MeshRenderer>().Material = new(CloudShader) { Queue = 2900 };
        return b.Root;
    }

    static void MadeArea(EffectBrush b)
    {
        // These components sit on the root itself, whereas the rune goes into the brush's child
        // object like all strokes.
        b.Root.Add<MeshRenderer>().Material = new("Transparent") { Color = b.Core, Queue = 2900 };
        b.Root.Add<BoxCollider>();
        b.Root.Add<BtEffect_makeArea>();
        b.Keep("rune", b.Deep, 1.35f).Lying().Whirl(20);
    }

    static void Crystal(EffectBrush b)
    {
        // Both end rings have the radius 0 and close to points. Of the 20 faces that Solid tries,
        // the 10 that collapse there are dropped, which leaves 10.
        Solid(b.Root, b, 5, [(-0.4f, 0), (0.05f, 0.22f), (0.4f, 0)]);
        b.Stream("star", b.Core, 0.3f, 0.5f, 3).Within(0.25f, 0.35f).Soft(0.4f);
    }

    /// <summary>Few faces: when it breaks, each becomes an object.</summary>
    static void Rock(EffectBrush b) => Solid(b.Root, b, 6, [(-0.25f, 0.72f), (0.75f, 0.62f), (1.25f, 0.36f), (1.42f, 0)]);

    static void Mine(EffectBrush b)
    {
        // The shade is the dark element's whatever the skill's element is; only the lit faces take
        // the effect's own deep colour.
        Solid(b.Root, b, 7, [(-0.32f, 0), (-0.16f, 0.29f), (0.16f, 0.29f), (0.32f, 0)], EffectElement.Dark.Deep, b.Deep);
        b.Stream("star", EffectElement.Plain.Main, 0.3f, 0.25f, 18).At(0, 0.4f).Fly(Up, 60, 1.5f).Or(b.Core);
    }

    /// <summary>A faceted thing turned from rings, from its bottom to its top, with the light painted on.</summary>
    static void Solid(SceneObject on, EffectBrush b, int sides, ReadOnlySpan<(float Y, float Radius)> rings, Color? shade = null, Color? light = null)
    {
        List<Vector3> corners = [];
        List<Color> colors = [];
        for (var ring = 0; ring + 1 < rings.Length; ring++)
            for (var side = 0; side < sides; side++)
            {
                // Each ring stands half a side further round than the one below.
                var turn = side + ring * 0.5f;
                // The corner order makes both normals point outwards. Swapping two corners would
                // turn a normal inwards, and the face would be lit from the wrong side.
                Face(On(rings[ring], turn), On(rings[ring + 1], turn + 0.5f), On(rings[ring], turn + 1));
                Face(On(rings[ring], turn + 1), On(rings[ring + 1], turn + 0.5f), On(rings[ring + 1], turn + 1.5f));
            }
        var renderer = on.Add<MeshRenderer>();
        // Faces share no corners, so each keeps one flat colour and the indices simply count up.
        // They are ushort, which limits a mesh to 65536 corners.
        renderer.Mesh = new(on.Name) { Positions = [.. corners], Colors = [.. colors], Parts = [[.. Enumerable.Range(0, corners.Count).Select(i => (ushort)i)]] };
        renderer.Material = new("Unlit");

        // The turn is measured in sides: with 4 sides, a turn of 1 is a quarter circle and gives X
        // 0 and Z equal to the radius.
        Vector3 On((float Y, float Radius) ring, float turn) =>
            new(MathF.Cos(turn * MathF.Tau / sides) * ring.Radius, ring.Y, MathF.Sin(turn * MathF.Tau / sides) * ring.Radius);

        void Face(Vector3 p, Vector3 q, Vector3 r)
        {
            var normal = Vector3.Cross(q - p, r - p);
            // A ring of radius 0 puts two corners in one place; such a face has no area, and its
            // normal could not be normalized.
            if (normal.LengthSquared() < 1e-9f)
                return;
            // A face turned to the light gets the full light colour, one at right angles to it a
            // tenth of the way, and one turned away the plain shade.
            var color = Color.Lerp(shade ?? b.Deep, light ?? Color.Lerp(b.Main, b.Core, 0.5f), Math.Clamp(Vector3.Dot(Vector3.Normalize(normal), Sun) + 0.1f, 0, 1));
            corners.AddRange(p, q, r);
            colors.AddRange(color, color, color);
        }
    }
}
