using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A clip on a player: where it stands and how fast it goes.</summary>
public sealed class ClipState
{
    readonly Action<Vector4, float>?[] _targets;
    float _time;
    bool _bound, _jumped = true;
    internal float Aim, FadeSpeed;

    internal ClipState(Clip clip, string name)
    {
        (Clip, Name, Wrap) = (clip, name, clip.Wrap);
        _targets = new Action<Vector4, float>?[clip.Tracks.Count];
    }

    public Clip Clip { get; }
    public string Name { get; }
    public float Length => Clip.Length;

    /// <summary>Seconds into the clip; goes on growing over its length in a loop.</summary>
    public float Time
    {
        get => _time;
        set => (_time, _jumped) = (value, true);
    }

    /// <summary>The time as a share of the length.</summary>
    public float Share
    {
        get => Length > 0 ? _time / Length : 1;
        set => Time = value * Length;
    }

    /// <summary>1 as recorded, 0 frozen, negative backwards.</summary>
    public float Speed { get; set; } = 1;
    public ClipWrap Wrap { get; set; }

    /// <summary>Higher layers are laid over lower ones.</summary>
    public int Layer { get; set; }
    public float Weight { get; set; } = 1;
    public bool IsPlaying { get; internal set; }

    internal ClipState Copy() => new(Clip, Name) { Speed = Speed, Wrap = Wrap, Layer = Layer };

    /// <summary>Goes on by so many seconds and calls what lies on the way, in order.</summary>
    internal void Advance(float seconds, SceneObject receiver)
    {
        if (Aim != Weight)
        {
            var step = FadeSpeed * seconds;
            Weight = Aim > Weight ? Math.Min(Aim, Weight + step) : Math.Max(Aim, Weight - step);
            if (Weight <= 0 && Aim <= 0)
            {
                Stop();
                return;
            }
        }
        var way = seconds * Speed;
        if (way == 0)
            return;
        var (from, fresh) = (_time, _jumped);
        _time += way;
        _jumped = false;
        if (Clip.Events.Count > 0)
            Call(from, _time, fresh, receiver);
        // What a called method has moved or stopped begins anew with the next frame.
        if (_jumped || !IsPlaying)
            return;
        if (Wrap == ClipWrap.Once && (way > 0 ? _time >= Length : _time <= 0))
            HasEnded = true;
        else if (Wrap == ClipWrap.Hold)
            _time = Math.Clamp(_time, 0, Length);
    }

    /// <summary>It has reached its last moment, which is shown before it stops.</summary>
    internal bool HasEnded;

    internal void Stop()
    {
        (IsPlaying, HasEnded, Weight, Aim) = (false, false, 1, 1);
        Time = 0;
    }

    void Call(float from, float to, bool fresh, SceneObject receiver)
    {
        var length = Math.Max(Length, 0.0001f);
        var loops = Wrap is ClipWrap.Loop or ClipWrap.PingPong;
        var (first, last) = loops ? ((int)MathF.Floor(Math.Min(from, to) / length), (int)MathF.Floor(Math.Max(from, to) / length)) : (0, 0);
        if (to >= from)
        {
            for (var round = first; round <= last; round++)
                for (var i = 0; i < Clip.Events.Count; i++)
                    Consider(Clip.Events[i], round * length + Clip.Events[i].Time);
            return;
        }
        for (var round = last; round >= first; round--)
            for (var i = Clip.Events.Count - 1; i >= 0; i--)
                Consider(Clip.Events[i], round * length + Clip.Events[i].Time);

        void Consider(ClipEvent e, float at)
        {
            var passed = to >= from ? (fresh ? at >= from : at > from) && at <= to : (fresh ? at <= from : at < from) && at >= to;
            if (!passed || _jumped || !receiver)
                return;
            if (receiver.Get<IClipListener>() is { } listener)
                listener.OnClipEvent(e);
            else
                receiver.Send(e.Method, e.Argument);
        }
    }

    internal void Show(SceneObject root, float share) => Show(root, share, _time);

    internal void Show(SceneObject root, float share, float time)
    {
        if (!_bound)
        {
            _bound = true;
            for (var i = 0; i < _targets.Length; i++)
                _targets[i] = Clip.Tracks[i].Bind(root);
        }
        var at = Wrap switch
        {
            ClipWrap.Loop when Length > 0 => time - MathF.Floor(time / Length) * Length,
            ClipWrap.PingPong when Length > 0 => Length - MathF.Abs(Length - (time - MathF.Floor(time / (2 * Length)) * 2 * Length)),
            _ => Math.Clamp(time, 0, Length),
        };
        for (var i = 0; i < _targets.Length; i++)
            _targets[i]?.Invoke(Clip.Tracks[i].At(at), share);
    }
}
