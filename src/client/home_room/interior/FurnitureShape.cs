namespace Veylorn;

/// <summary>The surfaces of rooms and furniture: solids that a template describes, in the room's warm light.</summary>
public sealed class FurnitureShape : MeshRenderer
{
    /// <summary>A thing with an outline; a wall; a floor that takes shadows; what shines; its halo; a picture or a pane; a polished surface; the editor's lines.</summary>
    public enum Finish { Furniture, RoomWall, RoomFloor, RoomLamp, RoomGlow, RoomPicture, RoomMirror, RoomGuide }

    // The light comes from above and the front left. Shade leans to violet, and grows towards the floor.
    const string Lit = """
        vec3 n = normalize(normal);
        vec4 color = tint * _Color;
        color.rgb *= mix(vec3(0.66, 0.60, 0.72), vec3(1.06, 1.02, 0.95), clamp(dot(n, vec3(0.2, 0.56, 0.4)) * 0.75 + 0.58, 0.0, 1.0));
        color.rgb *= mix(vec3(0.86, 0.82, 0.88), vec3(1), clamp(world.y * 1.2 + n.y, 0.0, 1.0));
        """;

    const string Shadowed = """
        vec2 at = vec2(dot(vec4(world, 1), _ShadowU), dot(vec4(world, 1), _ShadowV));
        vec2 inside = step(abs(at - 0.5), vec2(0.5));
        color.rgb *= mix(vec3(1), vec3(0.1, 0.04, 0.25), texture(_ShadowMap, at).a * _ShadowAlpha.x * inside.x * inside.y);
        """;

    const string Mirrored = """
        vec4 place = vec4(world, 1);
        vec2 at = vec2(dot(place, _ScreenX), dot(place, _ScreenY)) / max(dot(place, _ScreenW), 0.001) * 0.5 + 0.5;
        return vec4(texture(_ReflectionTex, at).rgb, tint.a * sign(dot(place, _ScreenW))) * picture(uv);
        """;

    static FurnitureShape()
    {
        Shader.Add(new(nameof(Finish.Furniture), Lit + "return color;")
        {
            Declare = "uniform vec4 _OutlineColor = vec4(0.24, 0.14, 0.16, 1); uniform vec4 _OutlineWidth = vec4(0.0018, 0, 0, 0);", Outlined = true,
        });
        Shader.Add(new(nameof(Finish.RoomWall), Lit + "return color;"));
        Shader.Add(new(nameof(Finish.RoomFloor), "vec4 color = picture(uv) * tint * _Color;" + Shadowed + "return color;")
        {
            Declare = "uniform sampler2D _ShadowMap; uniform vec4 _ShadowAlpha = vec4(0); uniform vec4 _ShadowU = vec4(0); uniform vec4 _ShadowV = vec4(0);",
        });
        Shader.Add(new(nameof(Finish.RoomLamp), "return tint * _Color;"));
        Shader.Add(new(nameof(Finish.RoomGlow), "return tint * _Color;") { Solid = false, TwoSided = true, Blend = Blend.Add });
        Shader.Add(new(nameof(Finish.RoomPicture)) { Solid = false });
        Shader.Add(new(nameof(Finish.RoomGuide), "return _Color;") { Solid = false, TwoSided = true });
        Shader.Add(new(nameof(Finish.RoomMirror), Mirrored)
        {
            Declare = "uniform sampler2D _ReflectionTex; uniform vec4 _ScreenX = vec4(0); uniform vec4 _ScreenY = vec4(0); uniform vec4 _ScreenW = vec4(0);", Solid = false,
        });
    }

    public FurnitureShape() => Look = Finish.Furniture;

    /// <summary>As <see cref="Solids"/> reads them.</summary>
    public string Shapes { set => Mesh = Solids.Read(value); }

    public Finish Look
    {
        set
        {
            Material = new($"{value}");
            if (value >= Finish.RoomGlow)
                Material.Queue = Material.FirstClearQueue + (value == Finish.RoomMirror ? 0 : 10);
            if (value == Finish.RoomFloor)
                Material.Set("_ShadowMap", (Texture?)null);
        }
    }
}
