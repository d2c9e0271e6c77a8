using System.Numerics;

namespace Veylorn;

/// <summary>Puts an effect together from strokes, each a particle system; later ones lie over earlier ones.</summary>
sealed class EffectBrush(SceneObject root, EffectElement element)
{
    /// <summary>The child that holds all strokes.</summary>
    public const string LookName = "look";

    /// <summary>For a stream that goes on until it is stopped.</summary>
    public const float Forever = -1;

    /// <summary>An endless effect that is given a life all the same lasts this long, and a second more.</summary>
    const float Round = 3;

    SceneObject? _look;
    int _strokes;

    public SceneObject Root => root;
    public Color Core => element.Core;
    public Color Main => element.Main;
    public Color Deep => element.Deep;

    public static Texture? Picture(string shape) => Resources.Load<Texture>("Effect/Texture/fx_" + shape);

    /// <summary>One shape, once.</summary>
    /// <param name="shape">Null for a soft glow.</param>
    public ParticleSystem Pop(string? shape, Color color, float size, float life)
    {
        _look ??= new(LookName, root);
        var stroke = _look.Add<ParticleSystem>();
        // A seed of its own keeps the effect from drawing on the battle's generator.
        (stroke.Plane, stroke.SortOrder, stroke.Glows, stroke.Seed) = (ParticlePlane.Screen, 1, false, ++_strokes);
        stroke.Burst = 1;
        stroke.Rate = 0;
        stroke.Duration = 0.01f;
        stroke.Speed = Vector2.Zero;
        stroke.Hold = 0.4f;
        (stroke.StartColor, stroke.OtherColor, stroke.Diameter, stroke.Life) = (color, color, new(size), new(life));
        if (shape is not null && Picture(shape) is { } picture)
            stroke.Picture = picture;
        return stroke;
    }

    /// <summary>Many at once that fly apart and slow down.</summary>
    public ParticleSystem Burst(string? shape, Color color, float size, float life, int count, float speed)
    {
        var stroke = Varied(shape, color, size, life).Fly(EffectStrokes.Up, 180, speed, drag: 5);
        stroke.Burst = count;
        return stroke;
    }

    /// <summary>So many a second, for so many seconds.</summary>
    public ParticleSystem Stream(string? shape, Color color, float size, float life, float rate, float seconds = Forever)
    {
        var stroke = Varied(shape, color, size, life);
        (stroke.Burst, stroke.Rate, stroke.Loops, stroke.Duration) = (seconds < 0 ? 0 : 1, rate, seconds < 0, seconds < 0 ? Round : seconds);
        return stroke;
    }

    /// <summary>One shape that stays until the effect is stopped.</summary>
    public ParticleSystem Keep(string? shape, Color color, float size)
    {
        var stroke = Pop(shape, color, size, 0.08f);
        (stroke.Steady, stroke.Loops, stroke.Duration, stroke.Most) = (true, true, Round, 1);
        return stroke;
    }

    /// <summary>The element's own motes, thrown.</summary>
    public ParticleSystem Motes(float size, int count, float speed) => AsMote(Burst(element.Mote, Main, size, 0.6f, count, speed));

    /// <summary>The element's own motes, shed.</summary>
    public ParticleSystem Shed(float size, float rate, float seconds = Forever) => AsMote(Stream(element.Mote, Main, size, 0.5f, rate, seconds));

    ParticleSystem AsMote(ParticleSystem stroke) => stroke.Or(Color.Lerp(Main, Core, 0.7f)).Lift(element.Lift).Tumble(element.Spin).Grow(0.4f);

    ParticleSystem Varied(string? shape, Color color, float size, float life)
    {
        var stroke = Pop(shape, color, size, life);
        (stroke.Diameter, stroke.Life) = (new(size * 0.65f, size), new(life * 0.7f, life));
        return stroke;
    }
}
