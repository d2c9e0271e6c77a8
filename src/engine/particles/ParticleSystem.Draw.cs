/*
 * Turns the live particles into one world-space mesh, four corners each. Shape lets Fit make room,
 * then fills the corners itself or leaves that to ShapeFlat for particles kept to a plane. The
 * mesh is kept between calls and its arrays only grow, so spare quads have to be collapsed each
 * time.
 */
using System.Numerics;

namespace Veylorn.Engine;

// The particles of the moment as one mesh that faces the camera.
public sealed partial class ParticleSystem
{
    static readonly Texture Glow = MakeGlow();

    Mesh? _mesh;

    public override Bounds Bounds
    {
        get
        {
            var bounds = Bounds.Empty;
            foreach (var particle in _particles)
                bounds = bounds.With(particle.At);
            // Make already puts in-world particles into world space; a second transform would
            // shift them.
            return Place(bounds, InWorld ? Matrix4x4.Identity : Object.ToWorld);
        }
    }

    internal override Mesh? Shape(Camera camera, out Matrix4x4 toWorld)
    {
        toWorld = Matrix4x4.Identity;
        if (_particles.Count == 0)
            return null;
        var mesh = _mesh ??= new("particles");
        Fit(mesh, _particles.Count);
        if (Plane != ParticlePlane.None)
            return ShapeFlat(mesh, camera);
        Vector3 right = camera.Object.Right, up = camera.Object.Up;
        // The mesh goes out with an identity transform, so the object's scale has to enter here.
        var scale = InWorld ? 1 : MathF.Abs(Object.Scale.X);
        for (var i = 0; i < mesh.Positions.Length / 4; i++)
        {
            // Corners left over from a fuller moment lie in one point.
            var p = i < _particles.Count ? _particles[i] : default;
            // An unused slot has Life 0, and 0 / 0 would put NaN into its corners.
            var share = p.Life > 0 ? p.Age / p.Life : 0;
            var at = InWorld ? p.At : Object.FromLocal(p.At);
            var (sin, cos) = MathF.SinCos(p.Angle * MathF.PI / 180);
            var half = p.Size * scale * float.Lerp(1, EndSize, share) / 2;
            Vector3 x = (right * cos + up * sin) * half, y = (up * cos - right * sin) * half;
            (mesh.Positions[i * 4], mesh.Positions[i * 4 + 1], mesh.Positions[i * 4 + 2], mesh.Positions[i * 4 + 3]) =
                (at - x - y, at - x + y, at + x + y, at + x - y);
            mesh.Colors.AsSpan(i * 4, 4).Fill(Color.Lerp(StartColor, OtherColor, p.Shade) * Color.Lerp(Color.White, EndColor, share));
        }
        mesh.Changed();
        return mesh;
    }

    static void Fit(Mesh mesh, int count)
    {
        if (mesh.Positions.Length >= count * 4)
            return;
        // 5 particles get room for 8, so slow growth seldom reallocates. At 16384 quads the last
        // corner is 65535, the highest ushort index.
        var room = Math.Min(0x4000, (int)BitOperations.RoundUpToPowerOf2((uint)count));
        (mesh.Positions, mesh.Uvs, mesh.Colors) = (new Vector3[room * 4], new Vector2[room * 4], new Color[room * 4]);
        // Corners run (0,0), (0,1), (1,1), (1,0), the order in which the positions are written.
        for (var i = 0; i < mesh.Uvs.Length; i++)
            mesh.Uvs[i] = new(i % 4 / 2, i % 4 is 1 or 2 ? 1 : 0);
        mesh.SetQuads([.. Enumerable.Range(0, room * 4).Select(static i => (ushort)i)]);
    }

    static Texture MakeGlow()
    {
        const int side = 64;
        var pixels = new byte[side * side * 4];
        Array.Fill(pixels, (byte)255);
        for (var i = 0; i < side * side; i++)
        {
            // Reaches 0 at 31 pixels from the middle, so the outermost pixels are clear and no
            // square edge shows.
            var fade = MathF.Max(0, 1 - new Vector2(i % side - 31.5f, i / side - 31.5f).Length() / 31);
            pixels[i * 4 + 3] = (byte)(fade * fade * 255);
        }
        return new("glow", side, side) { Pixels = pixels };
    }
}
