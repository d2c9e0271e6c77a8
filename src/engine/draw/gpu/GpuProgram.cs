/*
 * Joins fixed shader text with a shader's own pieces, has the card build it, and keeps the result
 * for reuse. Of looks in the table of its form first; only on a miss does it build the text, and
 * the constructor then asks for the places of the uniforms. Use makes a program current and sends
 * matrices, values and pictures, so it comes right before the draw call it is meant for. Programs
 * are shared between materials, which is why Use sends the values anew each time. Both methods
 * speak to the card and belong on the drawing thread.
 */
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Raylib_cs;

namespace Veylorn.Engine;

/// <summary>A shader on the card, with the places of its values.</summary>
sealed unsafe partial class GpuProgram
{
    /// <summary>
    /// The number picks the table in Built, so the values must run from 0 without gaps. The name in
    /// capitals becomes the #define that the shader text asks for, such as OUTLINE.
    /// </summary>
    public enum Form { Plain, Clipped, Outline }

    /// <summary>
    /// Missing is sent when the material has no value of that name, or the one of the material
    /// drawn before would stay in the program.
    /// </summary>
    record struct Value(string Name, int Place, Vector4 Missing);
    record struct Sampler(string Name, int Place);

    /// <summary>
    /// The word CORNER gives way to the shader's own code. Half the target's size is in pixels.xy:
    /// with a half width of 100, 0.253 becomes floor(25.3 + 0.37) / 100 = 0.25, and 0.258 becomes
    /// 0.26. The rounding comes before the division by w, so its steps are whole pixels where w is
    /// 1.
    /// </summary>
    const string Vertex = """
        layout(location = 0) in vec3 vertexPosition;
        layout(location = 1) in vec2 vertexUv;
        layout(location = 2) in vec4 vertexTint;
        layout(location = 3) in vec3 vertexNormal;
        uniform mat4 toWorld;
        uniform mat4 toClip;
        uniform vec4 pixels;
        #ifdef OUTLINE
        uniform vec4 _OutlineWidth;
        #endif
        out vec2 uv;
        out vec4 tint;
        out vec3 normal;
        out vec3 world;
        void main()
        {
            vec4 place = toWorld * vec4(vertexPosition, 1);
            uv = vertexUv;
            tint = vertexTint;
            normal = mat3(toWorld) * vertexNormal;
            world = place.xyz;
            gl_Position = toClip * place;
            CORNER
        #ifdef OUTLINE
            // A little behind the shape, or it would show through every fold.
            gl_Position = toClip * (place + vec4(toClip[0].w, toClip[1].w, toClip[2].w, 0) * 0.03);
            vec3 facing = normalize(normal + 1e-9), forward = vec3(toClip[0].w, toClip[1].w, toClip[2].w);
            vec2 outward = (toClip * vec4(facing, 0)).xy * vec2(pixels.x / pixels.y, 1);
            // What looks at the eye or away from it has no clear way outwards: there the line would jump, or be seen inside the shape.
            float share = min(1.5 * length(outward) / length(vec3(toClip[0].y, toClip[1].y, toClip[2].y)), 1.0) * clamp(1.5 + 2.5 * dot(facing, forward), 0.0, 1.0);
            if (share > 0.0)
                gl_Position.xy += normalize(outward) * share * vec2(pixels.y / pixels.x, 1) * _OutlineWidth.x * 2.0 * gl_Position.w;
        #endif
            // Moved by less than a pixel, all letters of a text alike. The odd share keeps halves from falling both ways.
            if (pixels.z > 0.0)
                gl_Position.xy = floor(gl_Position.xy * pixels.xy + 0.37) / pixels.xy;
        }
        """;

    /// <summary>
    /// The shader's declarations and paint code follow this text, so they can use picture and these
    /// uniforms. A stored red of 0.25 at alpha 0.5 comes back from picture as 0.5.
    /// </summary>
    const string Fragment = """
        in vec2 uv;
        in vec4 tint;
        in vec3 normal;
        in vec3 world;
        out vec4 result;
        uniform sampler2D _MainTex;
        uniform vec4 _MainTex_ST = vec4(1, 1, 0, 0);
        uniform vec4 _Color = vec4(1, 1, 1, 1);
        uniform mat4 toClip;
        uniform vec4 clip;
        uniform vec4 soft;
        uniform vec4 now;
        vec4 picture(vec2 at)
        {
            vec4 color = texture(_MainTex, at * _MainTex_ST.xy + _MainTex_ST.zw);
            // All pictures on the card are multiplied by their alpha.
            if (color.a > 0.0)
                color.rgb /= color.a;
            return color;
        }

        """;

    // Without a graphics card a branch costs as much as if it were taken, and a "discard" has even hidden pixels painted.
    const string Main = """

        void main()
        {
            result = paint();
        #ifdef CLIPPED
            vec2 inside = min(world.xy - clip.xy, clip.zw - world.xy);
            if (inside.x < 0.0 || inside.y < 0.0)
                discard;
            vec2 share = clamp(inside / max(soft.xy, vec2(1e-7)), 0.0, 1.0);
            result.FADING *= share.x * share.y;
        #endif
        }
        """;

    /// <summary>
    /// Shaders are compared by identity, so two with the same text get a program each.
    /// </summary>
    static readonly Dictionary<Shader, GpuProgram>[] Built = [.. Enum.GetValues<Form>().Select(static _ => new Dictionary<Shader, GpuProgram>(ReferenceEqualityComparer.Instance))];

    readonly uint _id;
    /// <summary>
    /// A place is -1 when the built program has no use for the uniform; Set then sends nothing.
    /// </summary>
    readonly int _toWorld, _toClip, _pixels, _clip, _soft, _now;
    readonly Value[] _values;
    readonly Sampler[] _samplers;

    GpuProgram(uint id, string source)
    {
        // Find reads this field, so it must be set before the first search.
        _id = id;
        _toWorld = Find("toWorld");
        _toClip = Find("toClip");
        _pixels = Find("pixels");
        _clip = Find("clip");
        _soft = Find("soft");
        _now = Find("now");
        // The source is read as written, with the parts for other forms: _OutlineWidth is found in
        // the text of a plain program too, gets no place there and is dropped.
        _values = [.. Shader.Read(source).Select(v => new Value(v.Key, Find(v.Key), v.Value)).Where(static v => v.Place >= 0)];
        // The index in this array is the slot on the card. Fragment declares _MainTex before the
        // shader's own pictures, so it gets slot 0 whenever the program uses it.
        _samplers = [.. Pictures().Matches(source).Select(m => new Sampler(m.Groups[1].Value, Find(m.Groups[1].Value))).Where(static s => s.Place >= 0)];
        // Uniforms go to the current program, which remembers them: the slots need to be set only
        // once.
        Rlgl.EnableShader(id);
        for (var slot = 0; slot < _samplers.Length; slot++)
            Rlgl.SetUniform(_samplers[slot].Place, &slot, (int)ShaderUniformDataType.Int, 1);
    }

    /// <summary>Builds the shader for the card; one that is faulty says so once and is drawn plainly.</summary>
    public static GpuProgram Of(Shader shader, Form form = Form.Plain)
    {
        var built = Built[(int)form];
        if (built.TryGetValue(shader, out var known))
            return known;
        // A line is dark in the colour that it surrounds, as in the drawings.
        var paint = form == Form.Outline ? "return vec4(mix(_OutlineColor.rgb, picture(uv).rgb, 0.3), _OutlineColor.a);" : shader.Paint;
        var source = $"{Fragment}{shader.Declare}\nvec4 paint()\n{{\n{paint}\n}}\n{Main}";
        // Blend.Over adds the colour without multiplying it by alpha, so at a soft edge all four
        // channels must fade; elsewhere the alpha alone does.
        var head = $"#version 330\n#define {form.ToString().ToUpperInvariant()}\n#define FADING {(shader.Blend == Blend.Over ? "rgba" : "a")}\n";
        // An outline moves the corners in its own way and leaves the shader's corner code out.
        var hasCorner = form != Form.Outline && shader.Corner.Length > 0;
        var id = Load(head + (hasCorner ? shader.Declare + '\n' : "") + Vertex.Replace("CORNER", hasCorner ? shader.Corner : ""), head + source);
        // A failed build gives the default shader's id. The interface's program then steps in,
        // clipped if that was asked for, but never as an outline.
        var program = id != Rlgl.GetShaderIdDefault() ? new GpuProgram(id, source + Vertex) : Of(Shader.Interface, form == Form.Outline ? Form.Plain : form);
        if (id == Rlgl.GetShaderIdDefault())
            Log.Error($"The shader \"{shader.Name}\" can't be built and is drawn plainly");
        return built[shader] = program;
    }

    /// <param name="pixels">Half the target's size, and whether corners go on whole pixels.</param>
    /// <param name="clip">Left, bottom, right, top of what is shown, in the world.</param>
    public void Use(Matrix4x4 toWorld, Matrix4x4 toClip, Vector3 pixels, Vector4? clip, Vector2 softness, Texture? texture, Material? material, bool repeats,
        Filter filter = Filter.AnySize)
    {
        Rlgl.EnableShader(_id);
        // Our matrices expect row vectors, while the shader text multiplies columns from the
        // right.
        Rlgl.SetUniformMatrix(_toWorld, Matrix4x4.Transpose(toWorld));
        Rlgl.SetUniformMatrix(_toClip, Matrix4x4.Transpose(toClip));
        Set(_pixels, new(pixels, 0));
        Set(_clip, clip ?? default);
        texture ??= material?.MainTexture;
        Set(_soft, new(softness, 0, 0));
        // The remainder is taken before narrowing to a float, so the steps of time stay fine after
        // a long run.
        Set(_now, new((float)(Time.Now % Shader.Cycle)));
        foreach (ref readonly var value in _values.AsSpan())
            Set(value.Place, material is not null && material.TryGet(value.Name, out var own) ? own : value.Missing);
        for (var slot = 0; slot < _samplers.Length; slot++)
        {
            // Sending a picture and changing a rule leave the slot empty, so they come first.
            Rlgl.ActiveTextureSlot(slot);
            var picture = _samplers[slot].Name == "_MainTex" ? texture : material?.GetTexture(_samplers[slot].Name);
            var sent = picture is null ? null : GpuTexture.Of(picture);
            sent?.SetRepeat(repeats);
            sent?.SetFilter(slot == 0 ? filter : Filter.AnySize);
            // Without a picture the default texture is bound, or the slot would still show that of
            // an earlier draw.
            Rlgl.EnableTexture(sent?.Id ?? Rlgl.GetTextureIdDefault());
        }
        Rlgl.ActiveTextureSlot(0);
    }

    static void Set(int place, Vector4 value)
    {
        if (place >= 0)
            Rlgl.SetUniform(place, &value, (int)ShaderUniformDataType.Vec4, 1);
    }

    int Find(string name)
    {
        // The card's interface reads up to a zero byte, which C# strings don't bring along.
        fixed (byte* text = Encoding.ASCII.GetBytes(name + '\0'))
            return Rlgl.GetLocationUniform(_id, (sbyte*)text);
    }

    static uint Load(string vertex, string fragment)
    {
        fixed (byte* v = Encoding.UTF8.GetBytes(vertex + '\0'), f = Encoding.UTF8.GetBytes(fragment + '\0'))
            return Rlgl.LoadShaderCode((sbyte*)v, (sbyte*)f);
    }

    /// <summary>
    /// One name is taken per declaration, so each picture needs a "uniform sampler2D" of its own.
    /// </summary>
    [GeneratedRegex(@"uniform sampler2D (\w+)")]
    private static partial Regex Pictures();
}
