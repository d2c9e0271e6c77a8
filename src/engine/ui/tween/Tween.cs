namespace Veylorn.Engine;

/// <summary>
/// Moves something between two states over time. It is enabled exactly while it plays. One finish event serves both
/// directions; it comes in a later frame than the call that played, even when there was nothing to do.
/// </summary>
public abstract class Tween : Component
{
    float _factor, _waited;
    int _playedIn = -DoubleClick.Frames;
    bool _sampled, _isPlayed;

    /// <summary>Seconds from one end to the other.</summary>
    public float Duration { get; set; } = 0.2f;
    /// <summary>Seconds before it moves, each time it is played.</summary>
    public float Delay { get; set; }
    public Curve Curve { get; set; } = Curve.Linear;
    public TweenLoop Loop { get; set; }

    /// <summary>Runs on while the game stands still. Windows must open in a paused battle, so this is the rule.</summary>
    public bool IgnoreTimeScale { get; set; } = true;
    public bool SteeperCurves { get; set; }
    public int Group { get; set; }

    /// <summary>What it brings in, and takes away again, is touched only while it stands. See <see cref="IOpening"/>.</summary>
    public bool Opens { get; set; }

    /// <summary>Called when it ends in either direction; <see cref="Direction"/> tells which.</summary>
    public List<Action> Finished { get; set; } = [];

    /// <summary>The way it last played, also after its end.</summary>
    public TweenDirection Direction { get; private set; } = TweenDirection.Forward;

    /// <summary>On its way to the end.</summary>
    public bool IsPlayingForward => Enabled && Direction == TweenDirection.Forward;

    /// <summary>It still moves, or began so few slow frames ago that nobody can have seen it.</summary>
    public bool IsOnItsWay => Enabled || Time.Frame < _playedIn + DoubleClick.Frames;

    internal virtual bool MovesWindow => Opens && IsOnItsWay;

    /// <summary>Where it stands, from 0 to 1.</summary>
    public float Factor => _factor;

    /// <summary>Goes towards the end from wherever it stands.</summary>
    public void PlayForward() => Play(TweenDirection.Forward);

    /// <summary>Goes back to the start from wherever it stands.</summary>
    public void PlayReverse() => Play(TweenDirection.Reverse);

    public void Play(TweenDirection direction)
    {
        // Who asks for the same thing in every frame gets there, too.
        if (!Enabled || !_isPlayed || Direction != direction)
        {
            Direction = direction;
            _playedIn = Time.Frame;
            _waited = Enabled && _sampled ? Delay : 0;
        }
        Enabled = _isPlayed = true;
        Sample(_factor, isFinished: false);
    }

    /// <summary>Puts it back to where its direction begins.</summary>
    public void ResetToStart()
    {
        _factor = Direction == TweenDirection.Forward ? 0 : 1;
        _waited = 0;
        _sampled = false;
        Sample(_factor, isFinished: false);
    }

    /// <summary>Goes to the end of its direction at once; the finish event follows as ever.</summary>
    public void Finish()
    {
        _factor = Direction == TweenDirection.Forward ? 1 : 0;
        _waited = Delay;
        Sample(_factor, isFinished: true);
        if (Enabled)
            _playedIn = Time.Frame;
    }

    /// <summary>Shows the state at a factor from 0 to 1 without playing.</summary>
    public void Sample(float factor, bool isFinished)
    {
        var at = Math.Clamp(factor, 0, 1);
        var shown = Curve.At(at);
        Apply(SteeperCurves ? Curve.At(Math.Clamp(shown, 0, 1)) : shown, isFinished);
    }

    /// <summary>The present state becomes the start.</summary>
    public abstract void SetStartToCurrent();
    /// <summary>The present state becomes the end.</summary>
    public abstract void SetEndToCurrent();

    /// <summary>Shows the state between start and end.</summary>
    /// <param name="factor">0 for the start, 1 for the end; some curves go a little beyond.</param>
    /// <param name="isFinished">This is the last call of a run.</param>
    protected abstract void Apply(float factor, bool isFinished);

    protected internal override void OnDisable() => _sampled = _isPlayed = false;

    protected internal override void OnFrame()
    {
        if (_playedIn == Time.Frame)
            return;
        var seconds = IgnoreTimeScale ? Time.RealDelta : Time.Delta;
        if (_waited < Delay)
        {
            _waited += seconds;
            if (_waited < Delay)
                return;
            seconds = _waited - Delay;
        }
        _sampled = true;
        var step = Duration <= 0 ? 1 : seconds / Duration;
        _factor += Direction == TweenDirection.Forward ? step : -step;
        if (Loop == TweenLoop.Once)
        {
            // A delay that ends just now leaves it at its start, which is no end.
            if (Direction == TweenDirection.Forward ? _factor < 1 : _factor > 0)
                Sample(_factor, isFinished: false);
            else
                End();
            return;
        }
        if (_factor is < 0 or > 1)
        {
            var over = _factor > 1 ? (_factor - 1) % 1 : -_factor % 1;
            var forward = _factor > 1;
            if (Loop == TweenLoop.PingPong)
                Direction = forward ? TweenDirection.Reverse : TweenDirection.Forward;
            _factor = forward == (Loop == TweenLoop.PingPong) ? 1 - over : over;
        }
        Sample(_factor, isFinished: false);
    }

    void End()
    {
        _factor = Math.Clamp(_factor, 0, 1);
        Sample(_factor, isFinished: true);
        // Off first: a listener may play this again, or destroy it. Who begins to listen now waits for the next end.
        Enabled = false;
        foreach (var listener in Finished.ToArray())
            World.Guard(listener);
    }
}

public enum TweenDirection { Reverse = -1, Forward = 1 }

public enum TweenLoop { Once, Loop, PingPong }
