using System.Numerics;

namespace Veylorn.Engine;

// Particles that keep to a plane. An effect made of them is a moving drawing: it looks the same under every camera, and
// its mirror image when its object is turned about.
public sealed partial class ParticleSystem
{
    public ParticlePlane Plane { get; set; }

    /// <summary>The middle of the rectangle in which they start, and half its sides.</summary>
    public Vector2 Offset { get; set; }
    public Vector2 Box { get; set; }

    /// <summary>Degrees from the plane's x around which <see cref="Spread"/> opens.</summary>
    public float Heading { get; set; } = 90;

    /// <summary>Width against height.</summary>
    public float Aspect { get; set; } = 1;

    /// <summary>The picture's x points where each one flies.</summary>
    public bool Aligned { get; set; }

    /// <summary>The shares of a life in which one appears, and until which it stays as it is.</summary>
    public float FadeIn { get; set; }
    public float Hold { get; set; }

    /// <summary>By how much of their size they swell and shrink, once in <see cref="Duration"/>.</summary>
    public float Pulse { get; set; }

    Particle MakeFlat()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Heading + Draw(new(-Spread, Spread))));
        var way = new Vector3(cos, sin, 0);
        var at = new Vector3(Offset + Box * new Vector2(Draw(new(-1, 1)), Draw(new(-1, 1))), 0) + way * Radius;
        return new(at, way * Draw(Speed), 0, MathF.Max(0.01f, Draw(Life) * LifeFactor), Draw(Diameter), Draw(Angle), Draw(Spin), Draw())
        {
            From = Object.Position,
        };
    }

    Mesh ShapeFlat(Mesh mesh, Camera camera)
    {
        var (right, up) = Plane == ParticlePlane.Screen ? Axes(camera.Object.Right, camera.Object.Up) : Axes(Vector3.UnitX, Vector3.UnitZ);
        var swell = Pulse > 0 && float.IsFinite(Time) ? 1 + Pulse * MathF.Sin(Time / Duration * MathF.Tau) : 1;
        Array.Clear(mesh.Positions, _particles.Count * 4, mesh.Positions.Length - _particles.Count * 4);
        for (var i = 0; i < _particles.Count; i++)
        {
            var p = _particles[i];
            var share = p.Age / p.Life;
            var at = (InWorld ? p.From : Object.Position) + right * p.At.X + up * p.At.Y;
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(p.Angle) + (Aligned ? MathF.Atan2(p.Speed.Y, p.Speed.X) : 0));
            var half = p.Size * swell * float.Lerp(EndSize, 1, (1 - share) * (1 - share)) / 2;
            Vector3 x = (right * cos + up * sin) * half * Aspect, y = (up * cos - right * sin) * half;
            (mesh.Positions[i * 4], mesh.Positions[i * 4 + 1], mesh.Positions[i * 4 + 2], mesh.Positions[i * 4 + 3]) =
                (at - x - y, at - x + y, at + x + y, at + x - y);
            var color = Color.Lerp(StartColor, OtherColor, p.Shade) * Color.Lerp(Color.White, EndColor, MathF.Max(0, share - Hold) / (1 - Hold));
            mesh.Colors.AsSpan(i * 4, 4).Fill(share < FadeIn ? color.WithAlpha(color.A * share / FadeIn) : color);
        }
        mesh.Changed();
        return mesh;
    }

    /// <summary>The object's x within the plane, and the y beside it that points up.</summary>
    (Vector3 Right, Vector3 Up) Axes(Vector3 planeX, Vector3 planeY)
    {
        var own = new Vector2(Vector3.Dot(Object.Right, planeX), Vector3.Dot(Object.Right, planeY));
        own = (own.LengthSquared() < 1e-6f ? Vector2.UnitX : Vector2.Normalize(own)) * MathF.Abs(Object.Scale.X);
        return (planeX * own.X + planeY * own.Y, (planeY * own.X - planeX * own.Y) * (own.X < 0 ? -1 : 1));
    }
}
