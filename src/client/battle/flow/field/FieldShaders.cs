namespace Veylorn;

/// <summary>Paints what lies on the ground and behind it. None of it hides a body, and all stays sharp at any zoom.</summary>
static class FieldShaders
{
    public const string ChangePrefix = "FieldChange/FC_";

    /// <summary>The background's plane is so many times as wide as its picture, which it mirrors at the edges for a camera that strays.</summary>
    public const float BackgroundSpread = 2;

    // It fills the screen at about its own size, and to blend its smaller copies in would double the cost without a graphics card.
    // The further it is dimmed, the more it lies in a blue night: no ground turns muddy, and dark figures still stand out.
    static readonly string Scenery = FormattableString.Invariant($$"""
        vec2 seen() { return (uv - 0.5) * {{BackgroundSpread:F1}} + 0.5; }
        vec4 scenery(vec2 at)
        {
            vec4 color = textureLod(_MainTex, clamp(1.0 - abs(1.0 - abs(at)), 0.002, 0.998), 0.0);
            vec3 moonlit = dot(color.rgb, vec3(0.3, 0.59, 0.11)) * vec3(0.75, 1.0, 2.3);
            float night = clamp(1.0 - max(_Color.r, max(_Color.g, _Color.b)), 0.0, 1.0) * 0.85;
            return vec4(mix(color.rgb, moonlit, night), color.a) * max(_Color, vec4(0.12, 0.14, 0.24, 0));
        }
        """);

    const string Edge = "float inside(float distance) { return clamp(0.5 - distance / max(fwidth(distance), 1e-5), 0.0, 1.0); }";

    // Columns, lanes, the party's first column, and a cell's size.
    const string Grid = """
        vec2 cell = world.xz / _Grid.w;
        vec2 corner = abs(fract(cell) - 0.5) - 0.39;
        float tile = length(max(corner, 0.0)) + min(max(corner.x, corner.y), 0.0) - 0.085;
        vec3 side = cell.x < _Grid.z ? vec3(1.0, 0.5, 0.42) : vec3(0.45, 0.76, 1.0);
        float rim = inside(abs(tile) - 0.006);
        float fill = inside(tile) * (0.1 + 0.2 * smoothstep(-0.2, 0.0, tile));
        return vec4(mix(side, vec3(1), rim * 0.65) * _Color.rgb, max(fill, rim * 0.6));
        """;

    const string EndLine = """
        float across = abs(uv.x - 0.5);
        float ends = smoothstep(0.0, 0.03, min(uv.y, 1.0 - uv.y));
        float core = inside(across - 0.025);
        return vec4(mix(vec3(1.0, 0.72, 0.2), vec3(1.0, 0.98, 0.85), core), max(core, 0.7 * exp(-across * across * 45.0)) * ends) * _Color;
        """;

    // A shadow in a ring of the side's colour.
    const string Scope = """
        float away = length(uv - 0.5) * 2.0;
        float ring = inside(abs(away - 0.88) - 0.06) * _Color.a;
        return vec4(mix(vec3(0.07, 0.06, 0.2), _Color.rgb, ring), max(ring * 0.9, 0.42 * (1.0 - smoothstep(0.35, 0.95, away))));
        """;

    // Arrows along the lane or an exclamation mark, and perhaps a ring around it.
    const string Sign = """
        vec2 p = (uv - 0.5) * 2.0;
        float slant = p.x + abs(p.y) * 0.7;
        float arrows = max(min(abs(slant + 0.05), abs(slant - 0.42)) - 0.13, abs(p.y) - 0.5);
        float mark = min(length(vec2(p.x, p.y - clamp(p.y, -0.02, 0.42))) - 0.11, length(p + vec2(0, 0.42)) - 0.13);
        float shape = min(_Shape.x > 0.5 ? arrows : mark, _Shape.y > 0.5 ? abs(length(p) - 0.84) - 0.06 : 1.0);
        return vec4(mix(vec3(1.0, 0.96, 0.85), vec3(0.92, 0.14, 0.16), inside(shape)), inside(shape - 0.05)) * _Color;
        """;

    // "t" runs from 0 to 1, and "p" counts from the unit that caused the change.
    const string ChangeTools = """
        uniform vec4 _TimeFloat = vec4(0, 0, 0, 0);
        uniform vec4 _Center = vec4(0.5, 0.5, 0, 0);
        float chance(vec2 at) { return fract(sin(dot(at, vec2(12.9898, 78.233))) * 43758.5453); }
        vec2 turned(vec2 p, float angle) { return mat2(cos(angle), sin(angle), -sin(angle), cos(angle)) * p; }
        float star(vec2 p, float points) { return length(p) * (1.0 + 1.1 * abs(fract(atan(p.x, p.y) * points / 6.2832 + 0.5) - 0.5) * 2.0); }
        float stars(vec2 at, float count) { return star(fract(at * vec2(1.5, 1) * count) - 0.5, 5.0) / 1.5; }
        vec4 opened(float order)
        {
            float left = order - _TimeFloat.x * 1.05 + 0.02;
            return vec4(scenery(seen()).rgb + smoothstep(0.04, 0.0, left) * 0.8, smoothstep(-0.006, 0.0, left));
        }
        vec4 fading(vec2 at) { return vec4(scenery(at).rgb, min(1.0, (1.0 - _TimeFloat.x) * 5.0)); }
        """;

    /// <summary>Most looks only say in which order the old picture's places go, from 0 to 1.</summary>
    static readonly (string Look, string Paint)[] Changes =
    [
        ("Mosaic", "float size = 0.001 + 0.07 * sin(t * 3.1416); return vec4(scenery((floor(at / size) + 0.5) * size).rgb, step(t * 4.0 - 1.5, chance(floor(at / size))));"),
        ("RasterScroll", "return fading(at + vec2(0.25 * t * sin(at.y * 31.4 * t + t * 12.0), 0));"),
        ("RotScroll", "return fading(_Center.xy + turned(p, 12.57 * t * t * max(0.0, 1.2 - length(p))) / vec2(1.5, 1));"),
        ("Break", """
            vec2 shards = turned(at * vec2(9, 6), 0.4);
            vec2 part = fract(shards);
            float side = step(part.y, part.x);
            float luck = chance(floor(shards) + side * 0.37);
            float gone = clamp(t * 2.4 - length(p) * 0.6 - luck * 0.4, 0.0, 1.0);
            float depth = min(abs(part.x - part.y) * 0.7, side > 0.5 ? min(part.y, 1.0 - part.x) : min(part.x, 1.0 - part.y)) - gone * 0.32;
            return vec4(scenery(at + vec2(luck - 0.5, 0.6) * gone * 0.15).rgb + smoothstep(0.03, 0.0, depth) * min(1.0, t * 12.0), step(0.0, depth));
            """),
        ("CVortex", "return opened(length(p) / 2.2 + 0.2 * fract(atan(p.y, p.x) / 3.1416 + length(p) * 2.0));"),
        ("Circle", "return opened(length(p) / 1.7);"),
        ("CircleRv", "return opened(1.0 - length(p) / 1.7);"),
        ("CBox", "vec2 box = abs(turned(p, t * 3.0)); return opened(max(box.x, box.y) / 1.6);"),
        ("ReedShapeRight", "return opened((1.0 - at.x) * 0.6 + fract(at.x * 14.0) * 0.4);"),
        ("ReedShapeLeft", "return opened(at.x * 0.6 + fract(-at.x * 14.0) * 0.4);"),
        ("ReedShapeH", "return opened(abs(at.x - 0.5) * 1.2 + fract(abs(at.x - 0.5) * 14.0) * 0.4);"),
        ("Hexagram", "return opened(star(turned(p, t * 2.0), 6.0) / 3.4);"),
        ("Star", "return opened(star(turned(p, t * 2.0), 5.0) / 3.4);"),
        ("Stars1", "return opened(stars(at, 4.0));"),
        ("Stars2", "return opened(stars(at, 6.0) * 0.5 + at.x * 0.5);"),
        ("Stars3", "return opened(stars(at, 6.0) * 0.5 + (1.0 - at.y) * 0.5);"),
        ("Stars4", "return opened(stars(at, 6.0) * 0.5 + length(at - 0.5) * 0.7);"),
        ("Stars5", "return opened(stars(at, 6.0) * 0.5 + chance(floor(at * vec2(9, 6))) * 0.5);"),
        ("Cut", "float across = turned(p, 0.5).y; return opened(0.12 + abs(across) / 1.6);"),
    ];

    public static void Add()
    {
        Add("Battle/Background", "return scenery(seen());", Scenery, Blend.Opaque);
        Add("Battle/Grid", Grid, "uniform vec4 _Grid = vec4(6, 3, 3, 1.5);" + Edge);
        Add("Battle/EndLine", EndLine, Edge);
        Add("Battle/Scope", Scope, Edge);
        Add("Battle/Sign", Sign, "uniform vec4 _Shape = vec4(0, 1, 0, 0);" + Edge);
        foreach (var (look, paint) in Changes)
            Add(ChangePrefix + look, "float t = _TimeFloat.x; vec2 at = seen(); vec2 p = (at - _Center.xy) * vec2(1.5, 1);\n" + paint, $"{Scenery}\n{ChangeTools}");
    }

    static void Add(string name, string paint, string declare, Blend blend = Blend.Alpha) =>
        Shader.Add(new(name, paint) { Declare = declare, Solid = false, TwoSided = true, Blend = blend });
}
