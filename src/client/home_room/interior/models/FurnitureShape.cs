namespace Veylorn;

/// <summary>The surfaces of rooms and furniture: solids that a template describes, in the room's warm light.</summary>
public sealed class FurnitureShape : MeshRenderer
{
    /// <summary>
    /// In the order in which they are drawn, so that no pixel is painted that something before it hides: a thing with an outline and a shadow; what shines;
    /// a rug and a floor, which take shadows; a wall; the house behind the walls; the land around it. Then what lets light through: a polished surface;
    /// a halo; a picture or a pane; the editor's lines.
    /// </summary>
    public enum Finish { Furniture, RoomLamp, RoomRug, RoomFloor, RoomWall, RoomShell, RoomLand, RoomMirror, RoomGlow, RoomPicture, RoomGuide }

    // The light comes from above and the front left. Shade leans to violet, and grows towards the floor.
    const string Light = """
        vec3 n = normalize(normal);
        tint.rgb *= mix(vec3(0.66, 0.60, 0.72), vec3(1.06, 1.02, 0.95), clamp(dot(n, vec3(0.2, 0.56, 0.4)) * 0.75 + 0.58, 0.0, 1.0));
        uv.x = world.y * 1.2 + n.y;
        """;

    const string Lit = "return vec4(tint.rgb * mix(vec3(0.86, 0.82, 0.88), vec3(1), clamp(uv.x, 0.0, 1.0)), 1);";

    const string Shadowed = """
        float shadow = max(texture(_ShadowMap, uv).a, texture(_StillShadowMap, uv).a);
        return vec4(tint.rgb * mix(vec3(1), vec3(0.1, 0.04, 0.25), shadow * _ShadowAlpha.x), 1);
        """;

    const string Mirrored = "return vec4(texture(_ReflectionTex, normal.xy / max(normal.z, 0.001) * 0.5 + 0.5).rgb, tint.a * sign(normal.z));";

    static FurnitureShape()
    {
        var plain = new Shader("", "return tint;") { Blend = Blend.Opaque };
        var lit = plain with { Corner = Light, Paint = Lit };
        var floor = plain with
        {
            Corner = "uv = vec2(dot(place, _ShadowU), dot(place, _ShadowV));", Paint = Shadowed,
            Declare = "uniform sampler2D _ShadowMap; uniform sampler2D _StillShadowMap; uniform vec4 _ShadowAlpha; uniform vec4 _ShadowU; uniform vec4 _ShadowV;",
        };
        Add(Finish.Furniture, lit with
        {
            Declare = "uniform vec4 _OutlineColor = vec4(0.24, 0.14, 0.16, 1); uniform vec4 _OutlineWidth = vec4(0.0022, 0, 0, 0);", Outlined = true,
        });
        Add(Finish.RoomLamp, plain);
        Add(Finish.RoomRug, floor);
        Add(Finish.RoomFloor, floor);
        Add(Finish.RoomWall, lit);
        Add(Finish.RoomShell, lit);
        Add(Finish.RoomLand, plain);
        Add(Finish.RoomMirror, new("", Mirrored)
        {
            Corner = "normal = vec3(dot(place, _ScreenX), dot(place, _ScreenY), dot(place, _ScreenW));", Solid = false,
            Declare = "uniform sampler2D _ReflectionTex; uniform vec4 _ScreenX; uniform vec4 _ScreenY; uniform vec4 _ScreenW;",
        });
        Add(Finish.RoomGlow, plain with { Solid = false, TwoSided = true, Blend = Blend.Add });
        Add(Finish.RoomPicture, new("") { Solid = false });
        Add(Finish.RoomGuide, new("", "return _Color;") { Solid = false, TwoSided = true });

        static void Add(Finish look, Shader shader) => Shader.Add(shader with { Name = $"{look}" });
    }

    public FurnitureShape() => Look = Finish.Furniture;

    /// <summary>As <see cref="Solids"/> reads them.</summary>
    public string Shapes
    {
        set
        {
            var isOpaque = Material!.Queue < Material.FirstClearQueue;
            (Mesh, RoughMesh) = (Read(value, isOpaque, isRough: false), new(() => Read(value, isOpaque, isRough: true)));
        }
    }

    /// <summary>To be said before the shapes.</summary>
    public Finish Look
    {
        set
        {
            Material = new($"{value}");
            Material.Queue = value < Finish.RoomMirror ? Material.Queue + (int)value : Material.FirstClearQueue + (value == Finish.RoomMirror ? 0 : 10);
        }
    }

    static Mesh Read(string shapes, bool isOpaque, bool isRough)
    {
        var mesh = Solids.Read(shapes, isRough);

        // They are written from the ground up. Drawn the other way round, the upper layers spare the lower ones their painting.
        if (isOpaque)
            mesh.Parts = [[.. mesh.Parts[0].Chunk(3).Reverse().SelectMany(static triangle => triangle)]];
        return mesh;
    }
}
