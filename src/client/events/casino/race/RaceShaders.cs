/*
 * Registers two shaders for the race: the course, drawn by formula from world positions, and a
 * copy of the "Character" shader that can read part of its picture from elsewhere. Add must run
 * after "Character" is registered, because it builds the copy from that shader's own text.
 */
namespace Veylorn;

/// <summary>Paints the course, and a runner whose face is taken from another place of its picture.</summary>
static class RaceShaders
{
    public const string Mutate = "Morvane/OutlineWrappedAnisoSpecularMutate";

    // Bodies hang towards the camera, so their feet are seen a little in front of their lanes.
    const string Course = """
        float lane = (world.z + 0.3) / 1.5;
        float chalk = max(smoothstep(0.475, 0.495, abs(fract(lane) - 0.5)), smoothstep(0.05, 0.03, abs(world.x)));
        vec3 clay = mix(vec3(0.78, 0.42, 0.3), vec3(0.84, 0.5, 0.35), mod(floor(lane), 2.0));
        // Raked along the lanes and trodden in patches, darkest where the runners wait.
        vec2 patch_ = floor(world.xz * vec2(5.0, 22.0));
        float grain = fract(sin(dot(patch_, vec2(12.9898, 78.233))) * 43758.5453);
        clay *= 0.955 + 0.06 * grain + 0.03 * sin(world.x * 1.7 + floor(lane) * 2.1);
        clay *= 1.0 - 0.14 * smoothstep(0.6, -1.4, world.x) - 0.05 * smoothstep(0.3, 0.5, abs(fract(lane) - 0.5));
        vec3 ground = mix(clay, vec3(1.0, 0.96, 0.88), chalk);
        float goal = (world.x - 9.0) / 0.25;
        if (goal > 0.0 && goal < 2.0)
            ground = mix(vec3(0.14, 0.15, 0.3), vec3(1), mod(floor(goal) + floor(lane * 5.0), 2.0));
        return vec4(ground, step(-0.03, lane) * step(lane, 5.03));
        """;

    /// <summary>
    /// Inside the range, uv is scaled and shifted before the picture is read. The default range of
    /// zeros holds no point, since no uv is both above and below 0, so the picture stays as it is.
    /// </summary>
    const string Face = "picture(all(greaterThan(uv, _MutateRange.xy)) && all(lessThan(uv, _MutateRange.zw)) ? uv * _MutateScaleOffset.xy + _MutateScaleOffset.zw : uv)";

    public static void Add()
    {
        var body = Shader.Find("Character")!;
        // The course's alpha is 1 only for lane values from -0.03 to 5.03, which is z from -0.345
        // to 7.245, and 0 beyond.
        Shader.Add(new("Casino/Course", Course) { Solid = false, TwoSided = true });
        Shader.Add(body with
        {
            Name = Mutate,
            Paint = body.Paint.Replace("picture(uv)", Face),
            Declare = body.Declare + "uniform vec4 _MutateRange = vec4(0, 0, 0, 0); uniform vec4 _MutateScaleOffset = vec4(1, 1, 0, 0);",
        });
    }
}
