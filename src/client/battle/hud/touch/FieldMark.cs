/*
 * Draws a flat, shader-shaped mark just above the ground. Create builds the node with a material
 * of its own, so colour and shape belong to one mark while the mesh is shared, and Dress may
 * restyle it later. Lay then gives it a size and place in world terms. FadeOut starts a countdown
 * that OnFrame runs, ending in the destruction of the object.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A flat sign on the field. Its shape is computed, so that its edge is as sharp for a lane as for a cell.</summary>
public sealed class FieldMark : Component
{
    /// <summary>
    /// The shader picks its branch by these numbers, so a change of order must be made there too.
    /// </summary>
    public enum Shape { Square, Circle, Ring, Diamond, Sight }

    const string ShaderName = "FieldMark";
    const int Queue = 2600;

    /// <summary>Clear of the ground, which it would flicker against.</summary>
    public const float Height = 0.02f;

    static readonly Mesh Plane = Mesh.Plane();

    Material _markerMaterial;
    float _life, _left;

    /// <summary>
    /// For square and circle, inside is the distance to the border in screen pixels, which keeps
    /// the line about 2.5 to 4 pixels wide at whatever size. The other shapes take their line from
    /// reach, a share of the size.
    /// </summary>
    static FieldMark() => Shader.Add(new(ShaderName, """
        vec2 at = abs(uv * 2.0 - 1.0);
        int shape = int(_Shape.x + 0.5);
        vec2 toSides = (1.0 - at) / max(fwidth(uv) * 2.0, 1e-6);
        float reach = shape == 3 ? at.x + at.y : length(at);
        float inside = shape == 0 ? min(toSides.x, toSides.y) : (1.0 - reach) / max(fwidth(reach), 1e-6);
        float edge = 1.0 - smoothstep(2.5, 4.0, inside);
        float fill = 0.5 + 0.4 * exp(-inside / 14.0);
        if (shape == 2 || shape == 3)
        {
            edge = smoothstep(0.84, 0.87, reach);
            fill = 0.45 * reach * reach;
        }
        if (shape == 4)
        {
            edge = max(smoothstep(0.86, 0.89, reach), step(0.55, reach) * (1.0 - smoothstep(0.04, 0.06, min(at.x, at.y))));
            fill = 0.0;
        }
        vec3 bright = _Color.rgb / max(max(_Color.r, _Color.g), max(_Color.b, 0.01));
        vec3 color = mix(mix(_Color.rgb, bright, 0.55), mix(bright, vec3(1.0), 0.3), edge);
        return vec4(color, mix(fill * _Color.a, min(1.0, _Color.a * 2.0), edge) * clamp(inside, 0.0, 1.0));
        """) { Declare = "uniform vec4 _Shape = vec4(0, 0, 0, 0);", Solid = false, TwoSided = true });

    public Color Color { get => _markerMaterial.Color; set => _markerMaterial.Color = value; }

    public static FieldMark Create(string name, Shape shape, Color color, SceneObject? parent = null)
    {
        var node = new SceneObject(name, parent) { Layer = Layers.Default };
        var (mark, renderer) = (node.Add<FieldMark>(), node.Add<MeshRenderer>());
        // Where an order goes is drawn over how far it reaches.
        (renderer.Mesh, renderer.Material) = (Plane, mark._markerMaterial = new(ShaderName) { Queue = Queue + (name == CharaMarker.RangeMark ? 0 : 1) });
        mark.Dress(shape, color);
        return mark;
    }

    public void Dress(Shape shape, Color color)
    {
        _markerMaterial.Set("_Shape", (float)shape);
        Color = color;
    }

    /// <summary>Place and size are those in the world, however large its parent has grown.</summary>
    public FieldMark Lay(Vector3 at, float width, float depth)
    {
        // Dividing by the parent's scale cancels it: under a parent scaled by 2, a width of 3
        // becomes a local 1.5. The floor of 0.01 avoids division by zero.
        var above = Vector3.Max(Vector3.Abs(Object.Parent!.Scale), new(0.01f));
        (Object.Position, Object.LocalScale) = (at with { Y = Height }, new Vector3(width, 1, depth) / above);
        return this;
    }

    /// <summary>
    /// Zero or less stops a running fade and leaves the mark in place.
    /// </summary>
    public void FadeOut(float seconds) => _left = _life = seconds;

    protected override void OnFrame()
    {
        if (_life <= 0)
            return;
        _left -= Time.Delta;
        // The alpha is only capped: at 0.8 it holds until 40% of the time is left, then falls
        // evenly to nothing.
        if (_left <= 0)
            Object.Destroy();
        else
            Color = Color.WithAlpha(Math.Min(Color.A, 2 * _left / _life));
    }
}
