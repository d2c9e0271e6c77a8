using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Veylorn.Engine;

/// <summary><see cref="Over"/> is <see cref="Alpha"/> for a colour that is multiplied by its alpha already. <see cref="Opaque"/> does not read what it covers.</summary>
public enum Blend { Alpha, Add, Multiply, None, Over, Opaque }

/// <summary>
/// A way to paint surfaces. <see cref="Paint"/> is the body of the GLSL function <c>vec4 paint()</c>. It may use
/// <c>uv</c>, <c>tint</c>, <c>normal</c> and <c>world</c>, <c>picture(uv)</c> for the main texture, <c>now.x</c> for the game's
/// seconds, which begin anew after each <see cref="Cycle"/>, and every
/// <c>uniform vec4</c> or <c>uniform sampler2D</c> that <see cref="Declare"/> names: those are the material's properties.
/// </summary>
public sealed partial record Shader(string Name, string Paint = "return picture(uv) * tint * _Color;")
{
    /// <summary>Short enough for a shader to see every frame, and a whole number of most rhythms.</summary>
    public const int Cycle = 720;

    static readonly Dictionary<string, Shader> Known = [];

    public string Declare
    {
        get;
        init => (field, Values) = (value, Read(value));
    } = "";

    /// <summary>The declared vectors with what they are for a material that doesn't set them.</summary>
    public IReadOnlyDictionary<string, Vector4> Values { get; private init; } = new Dictionary<string, Vector4>();

    /// <summary>GLSL that runs once for each corner, where it may change what <see cref="Paint"/> gets; <c>place</c> is the corner in the world.</summary>
    public string Corner { get; init; } = "";

    public Blend Blend { get; init; }
    /// <summary>Hides what lies behind it and is drawn later.</summary>
    public bool Solid { get; init; } = true;
    public bool TwoSided { get; init; }
    /// <summary>Draws a line around the shape, "_OutlineWidth" screen heights wide, in "_OutlineColor".</summary>
    public bool Outlined { get; init; }

    /// <summary>Whether it moves by itself.</summary>
    internal bool IsTimed => Paint.Contains("now.") || Corner.Contains("now.") || Declare.Contains("now.");

    /// <summary>Adds a shader to the table, or replaces the one of that name.</summary>
    public static void Add(Shader shader)
    {
        lock (Known)
            Known[shader.Name] = shader;
    }

    /// <summary>The shader of that name; null, and nothing is drawn with it, when there is none.</summary>
    public static Shader? Find(string name)
    {
        lock (Known)
            return Known.GetValueOrDefault(name);
    }

    /// <summary>Finds every <c>uniform vec4 _Name = vec4(…)</c>.</summary>
    internal static Dictionary<string, Vector4> Read(string source)
    {
        var values = new Dictionary<string, Vector4>();
        foreach (Match found in Vectors().Matches(source))
        {
            var numbers = found.Groups[2].Value.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            var value = Vector4.Zero;
            for (var i = 0; i < 4 && numbers.Length > 0; i++)
                value[i] = float.Parse(numbers[Math.Min(i, numbers.Length - 1)], CultureInfo.InvariantCulture);
            values.TryAdd(found.Groups[1].Value, value);
        }
        return values;
    }

    [GeneratedRegex(@"uniform vec4 (_\w+)(?:\s*=\s*vec4\(([^)]*)\))?")]
    private static partial Regex Vectors();

    internal static readonly Shader Interface = new("Interface", "return picture(uv) * tint;") { Solid = false, TwoSided = true };

    /// <summary>Looks like <see cref="Interface"/>, without a division for each pixel: most of every screen is drawn with it.</summary>
    internal static readonly Shader Widgets = new("Widgets", """
        vec4 color = texture(_MainTex, uv);
        return vec4(min(color.rgb * tint.rgb, color.a), color.a) * tint.a;
        """) { Solid = false, TwoSided = true, Blend = Blend.Over };

    // The pictures are lit already; what looks down gets a little shade. A dimmed body keeps its shapes, one that flashes in
    // a colour grows no darker, whatever its own is, and one that glows does so along its edges: players know it by its face.
    const string Body = """
        vec4 color = picture(uv) * tint;
        color.rgb *= mix(vec3(0.74, 0.64, 0.78), vec3(1), clamp(normal.y * 0.8 + 1.3, 0.0, 1.0));
        float strongest = max(_Color.r, max(_Color.g, _Color.b)), weakest = min(_Color.r, min(_Color.g, _Color.b));
        vec3 light = mix(_Color.rgb, vec3(strongest), 0.35);
        vec3 lit = color.rgb * max(light, light * (2.0 - light));
        lit += (_Color.rgb - weakest) * (0.15 + dot(color.rgb - lit, vec3(0.3, 0.59, 0.11)));
        float edge = 1.0 - abs(dot(normalize(normal), normalize(vec3(toClip[0].z, toClip[1].z, toClip[2].z))));
        return vec4(lit + _AddColor.rgb * (0.1 + 1.3 * edge * edge * edge), color.a * _Color.a * _OutlineColor.a);
        """;

    // Where neighbours differ it mixes them, most of all along the edge between them; elsewhere it changes nothing. Before an empty
    // ground the silhouette is an edge, too, and no black of the ground may get into the colour.
    const string SmoothFigure = """
        const vec4 brightness = vec4(0.3, 0.59, 0.11, 1);
        vec2 pixel = 1.0 / vec2(textureSize(_MainTex, 0));
        vec4 here = texelFetch(_MainTex, ivec2(uv / pixel), 0);
        vec4 nw = textureLod(_MainTex, uv + pixel * vec2(-0.5, 0.5), 0.0), ne = textureLod(_MainTex, uv + pixel * 0.5, 0.0);
        vec4 sw = textureLod(_MainTex, uv - pixel * 0.5, 0.0), se = textureLod(_MainTex, uv + pixel * vec2(0.5, -0.5), 0.0);
        vec4 corners = vec4(dot(nw, brightness), dot(ne, brightness), dot(sw, brightness), dot(se, brightness));
        vec4 contrasts = abs(corners - dot(here, brightness));
        float contrast = max(max(contrasts.x, contrasts.y), max(contrasts.z, contrasts.w));
        vec2 along = vec2(corners.z + corners.w - corners.x - corners.y, corners.y + corners.w - corners.x - corners.z);
        along *= pixel * 1.5 / max(max(abs(along.x), abs(along.y)), 0.02);
        vec4 mixed = (nw + ne + sw + se) * 0.125 + (textureLod(_MainTex, uv + along, 0.0) + textureLod(_MainTex, uv - along, 0.0)) * 0.25;
        float share = smoothstep(0.02, 0.1, contrast);
        float most = max(max(nw.a, ne.a), max(sw.a, se.a));
        mixed.rgb *= most / max(mixed.a, 0.004);
        return mix(here.a > 0.0 ? here : vec4(mixed.rgb, 0), mixed, share);
        """;

    static Shader()
    {
        Add(Interface);
        Add(new("Unlit"));
        Add(new("Transparent") { Solid = false, TwoSided = true });
        Add(new("Additive") { Solid = false, TwoSided = true, Blend = Blend.Add });
        Add(new("SimpleColor", "return _Color;") { Solid = false, Blend = Blend.Add });
        Add(new("Copy", "return texture(_MainTex, uv);") { Solid = false, TwoSided = true, Blend = Blend.Opaque });
        // The alpha of the outline's colour is the opacity of the whole body.
        Add(new("Character", Body)
        {
            Declare = "uniform vec4 _AddColor = vec4(0, 0, 0, 1); uniform vec4 _OutlineColor = vec4(0.1, 0.07, 0.1, 1); uniform vec4 _OutlineWidth = vec4(0.003, 0, 0, 0);",
            Outlined = true,
        });
        Add(new("SmoothFigure", SmoothFigure) { Solid = false, TwoSided = true, Blend = Blend.None });
        Add(new("Blur", """
            vec4 sum = vec4(0);
            for (int i = -4; i <= 4; i++)
            {
                vec4 near = picture(uv + _Direction.xy * float(i));
                sum += vec4(near.rgb * near.a, near.a) * exp(-float(i * i) / 8.0);
            }
            return vec4(sum.rgb / max(sum.a, 1e-4), sum.a / 4.9553) * _Color;
            """)
        {
            Declare = "uniform vec4 _Direction = vec4(0, 0, 0, 0);", Solid = false, TwoSided = true, Blend = Blend.None,
        });
    }
}
