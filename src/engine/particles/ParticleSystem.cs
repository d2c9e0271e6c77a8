using System.Numerics;

namespace Veylorn.Engine;

/// <summary>
/// Sparks, drops and glows. Each one flies off, fades and ends; one that does not loop is over by itself. Values in
/// pairs are bounds to draw between. Times are game seconds.
/// </summary>
public sealed partial class ParticleSystem : Renderer
{
    record struct Particle(Vector3 At, Vector3 Speed, float Age, float Life, float Size, float Angle, float Spin, float Shade)
    {
        /// <summary>Where the object stood when one that lies in a plane was born.</summary>
        public Vector3 From;
    }

    List<Particle> _particles = [];
    /// <summary>What is only seen must not use up the game's own draws.</summary>
    static readonly Random Seeds = new(1);

    uint _draws;
    float _owed, _wait;

    /// <summary>How long new ones come.</summary>
    public float Duration { get; set; } = 1;
    public bool Loops { get; set; }

    /// <summary>Seconds before the first ones come.</summary>
    public float Delay { get; set; }

    /// <summary>They don't age until the system stops: the head of a shot, a mark on the ground.</summary>
    public bool Steady { get; set; }

    /// <summary>The share of their speed that they lose in a second.</summary>
    public float Drag { get; set; }
    /// <summary>New ones a second.</summary>
    public float Rate { get; set; } = 10;
    /// <summary>New ones at the start of each round.</summary>
    public int Burst { get; set; }
    /// <summary>In flight at once; no mesh has room for more than 16384.</summary>
    public int Most { get; set => field = Math.Clamp(value, 0, 0x4000); } = 500;

    public Vector2 Life { get; set; } = Vector2.One;
    public Vector2 Speed { get; set; } = Vector2.One;
    public Vector2 Diameter { get; set; } = new(0.2f);
    public Vector2 Angle { get; set; }
    /// <summary>Degrees a second.</summary>
    public Vector2 Spin { get; set; }
    /// <summary>They start within this distance and fly up within <see cref="Spread"/> degrees.</summary>
    public float Radius { get; set; }
    public float Spread { get; set; } = 25;
    public Vector3 Gravity { get; set; }

    /// <summary>The colour of each is drawn between these two, and goes to <see cref="EndColor"/> times that.</summary>
    public Color StartColor { get; set; } = Color.White;
    public Color OtherColor { get; set; } = Color.White;
    public Color EndColor { get; set; } = new(1, 1, 1, 0);
    /// <summary>The size at the end of a life, against that at its start.</summary>
    public float EndSize { get; set; } = 1;

    /// <summary>What each looks like, a soft glow unless set.</summary>
    public Texture? Picture
    {
        get => Material?.MainTexture;
        set => Material?.MainTexture = value;
    }

    /// <summary>Adds light to what lies behind instead of covering it.</summary>
    public bool Glows
    {
        get => Material?.Shader == "Additive";
        set => Material?.Shader = value ? "Additive" : "Transparent";
    }

    /// <summary>Those in flight stay behind when the object moves.</summary>
    public bool InWorld { get; set; }
    public bool PlaysByItself { get; set; } = true;
    public bool DestroysItself { get; set; }
    public bool Emits { get; set; } = true;
    public float SpeedFactor { get; set; } = 1;
    public float LifeFactor { get; set; } = 1;

    /// <summary>The same seed makes the same sparks; 0 draws one.</summary>
    public int Seed { get; set; }

    public float Time { get; private set; }
    public int Count => _particles.Count;
    public bool IsPaused { get; private set; }

    /// <summary>New ones come, or some are still in flight. Nothing plays on a hidden object.</summary>
    public bool IsPlaying { get => field && IsLive; private set; }

    public ParticleSystem() => Material = new("Additive") { MainTexture = Glow, Queue = 3000 };

    /// <summary>Goes on after a pause. Those in flight stay when new ones begin to come again; one that is at it already takes no notice.</summary>
    public void Play(bool withChildren = true) => Each(withChildren, static p =>
    {
        if (!p.IsPlaying)
            p.Restart();
        else if (!p.IsPaused && !p.HasMore)
            p.Begin();
        (p.IsPlaying, p.IsPaused) = (true, false);
    });

    public void Pause(bool withChildren = true) => Each(withChildren, static p => p.IsPaused = true);

    /// <summary>No new ones; those in flight end their lives.</summary>
    public void Stop(bool withChildren = true) => Each(withChildren, static p => (p.Time, p.IsPaused) = (float.PositiveInfinity, false));

    public void Clear(bool withChildren = true) => Each(withChildren, static p => p._particles.Clear());

    /// <summary>Starts anew and goes on to that time at once.</summary>
    public void Simulate(float time)
    {
        Restart();
        IsPlaying = true;
        for (var left = time; left > 0; left -= 0.05f)
            Advance(MathF.Min(left, 0.05f));
        IsPaused = true;
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        if (PlaysByItself)
            Play(withChildren: false);
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        IsPlaying = false;
        _particles.Clear();
    }

    protected internal override void OnFrame()
    {
        if (IsPlaying && !IsPaused)
            Advance(Engine.Time.Delta * SpeedFactor);
    }

    void Each(bool withChildren, Action<ParticleSystem> call)
    {
        if (!withChildren)
            call(this);
        else if (!IsDestroyed)
            Object.GetAllBelow<ParticleSystem>().ForEach(call);
    }

    /// <summary>New ones are still to come.</summary>
    bool HasMore => Time < Duration || Loops && float.IsFinite(Time);

    void Restart()
    {
        _particles.Clear();
        Begin();
    }

    void Begin()
    {
        _draws = (uint)(Seed != 0 ? Seed : Seeds.Next()) * 0x85EBCA6B;
        (Time, _owed, _wait) = (0, Burst, Delay);
    }

    void Advance(float seconds)
    {
        if (seconds <= 0)
            return;
        if (HasMore && (_wait -= seconds) > 0)
            return;
        for (var i = _particles.Count - 1; i >= 0; i--)
        {
            var p = _particles[i];
            if (!Steady || !HasMore)
                p.Age += seconds;
            if (p.Age >= p.Life)
            {
                _particles[i] = _particles[^1];
                _particles.RemoveAt(_particles.Count - 1);
                continue;
            }
            p.Speed = p.Speed / (1 + Drag * seconds) + Gravity * seconds;
            _particles[i] = p with { At = p.At + p.Speed * seconds, Angle = p.Angle + p.Spin * seconds };
        }
        if (HasMore)
        {
            Time += seconds;
            _owed += Rate * seconds;
            if (Loops && Time >= Duration && Duration > 0)
            {
                Time %= Duration;
                _owed += Burst;
            }
        }
        else
            _owed = 0;
        for (_owed = MathF.Min(_owed, Most); _owed >= 1; _owed--)
            if (Emits && _particles.Count < Most)
                _particles.Add(Plane == ParticlePlane.None ? Make() : MakeFlat());
        if (_particles.Count > 0 || HasMore)
            return;
        IsPlaying = false;
        if (DestroysItself)
            Object.Destroy();
    }

    Particle Make()
    {
        float turn = Draw() * MathF.Tau, lean = MathF.Sqrt(Draw()) * Spread * MathF.PI / 180;
        var way = new Vector3(MathF.Cos(turn) * MathF.Sin(lean), MathF.Cos(lean), MathF.Sin(turn) * MathF.Sin(lean));
        var at = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * Radius * MathF.Sqrt(Draw());
        var speed = way * Draw(Speed);
        if (InWorld)
            (at, speed) = (Object.FromLocal(at), Vector3.TransformNormal(speed, Object.ToWorld));
        return new(at, speed, 0, MathF.Max(0.01f, Draw(Life) * LifeFactor), Draw(Diameter), Draw(Angle), Draw(Spin), Draw());
    }

    float Draw(Vector2 between) => float.Lerp(between.X, between.Y, Draw());

    /// <summary>From 0 to below 1. A scrambled counter, because a <see cref="Random"/> for each start costs more than all the rest of an effect.</summary>
    float Draw()
    {
        var bits = _draws += 0x9E3779B9;
        bits = (bits ^ bits >> 16) * 0x21F0AAAD;
        bits = (bits ^ bits >> 15) * 0x735A2D97;
        return ((bits ^ bits >> 15) >> 8) / (float)(1 << 24);
    }

    internal override Component Copy()
    {
        var copy = (ParticleSystem)base.Copy();
        (copy._particles, copy._mesh, copy.IsPlaying) = ([], null, false);
        return copy;
    }
}
