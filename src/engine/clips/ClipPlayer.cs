namespace Veylorn.Engine;

/// <summary>
/// Plays clips by name on its object and all below it. A clip that isn't there counts as over at once, so that
/// whoever waits for it goes on.
/// </summary>
public class ClipPlayer : Component
{
    List<ClipState> _states = [], _queue = [];
    float _queuedFade;

    /// <summary>The first clip that was added, unless another is chosen.</summary>
    public string Default { get; set; } = "";

    /// <summary>The default clip begins whenever the object becomes active.</summary>
    public bool PlayAutomatically { get; set; } = true;

    /// <summary>Goes on with the fixed steps, so that its events keep pace with a battle's speed.</summary>
    public bool InSteps { get; set; }

    /// <summary>The clips stand still and count as playing. A player that is disabled drops them instead.</summary>
    public bool Paused { get; set; }

    public IReadOnlyList<ClipState> States => _states;

    /// <summary>Adds a clip under its own or another name; an older one of that name goes.</summary>
    public void AddClip(Clip clip, string? name = null)
    {
        name ??= clip.Name;
        _states.RemoveAll(s => s.Name == name);
        _states.Add(new(clip, name));
        if (Default.Length == 0)
            Default = name;
    }

    /// <summary>The state of a clip; null when there is none of that name.</summary>
    public ClipState? this[string name]
    {
        get
        {
            foreach (var state in _states)
                if (state.Name == name)
                    return state;
            return null;
        }
    }

    /// <summary>Whether any clip is playing. On a hidden or destroyed object none is, or whoever waits for its end would wait for ever.</summary>
    public bool IsPlaying() => IsLive && HasWork;
    public bool IsPlaying(string name) => IsLive && this[name] is { } state && (state.IsPlaying || _queue.Contains(state));

    bool HasWork => _queue.Count > 0 || _states.Exists(static s => s.IsPlaying);

    public bool Play() => Play(Default);

    /// <summary>Plays a clip in place of those on its layer, from where its state stands; false when there is none of that name.</summary>
    public bool Play(string name) => CrossFade(name, 0);

    /// <summary>Blends from what is playing to another clip.</summary>
    public bool CrossFade(string name, float seconds = 0.3f)
    {
        _queue.Clear();
        return Start(this[name], seconds);
    }

    /// <summary>Plays a clip when those before it have ended.</summary>
    public bool Queue(string name, float fade = 0)
    {
        if (this[name] is not { } state)
            return false;
        if (!HasWork)
            return Start(state, fade);
        _queue.Add(state);
        _queuedFade = fade;
        return true;
    }

    public void Stop()
    {
        _queue.Clear();
        foreach (var state in _states)
            if (state.IsPlaying)
                state.Stop();
    }

    public void Stop(string name)
    {
        if (this[name] is not { } state)
            return;
        _queue.Remove(state);
        state.Stop();
    }

    /// <summary>Shows the present moment of the playing clips at once.</summary>
    public void Sample()
    {
        foreach (var state in _states)
            if (state.IsPlaying)
                state.Show(Object, 1);
    }

    /// <summary>Shows one moment of a clip without playing it.</summary>
    public void Sample(string name, float time) => this[name]?.Show(Object, 1, time);

    bool Start(ClipState? state, float fade)
    {
        if (state is null)
            return false;
        var blends = false;
        foreach (var other in _states)
            if (other != state && other.IsPlaying && other.Layer == state.Layer)
                if (fade > 0)
                    (other.Aim, other.FadeSpeed, blends) = (0, 1 / fade, true);
                else
                    other.Stop();
        if (!state.IsPlaying)
        {
            state.Weight = blends ? 0 : 1;
            // Backwards it begins at the end.
            if (state.Speed < 0 && state.Time <= 0)
                state.Time = state.Length;
        }
        (state.IsPlaying, state.HasEnded, state.Aim, state.FadeSpeed) = (true, false, 1, fade > 0 ? 1 / fade : 0);
        if (!blends)
        {
            state.Weight = 1;
            // What opens with a movement must not be seen at rest for a frame.
            state.Show(Object, 1);
        }
        return true;
    }

    internal override Component Copy()
    {
        var copy = (ClipPlayer)base.Copy();
        (copy._states, copy._queue) = (_states.ConvertAll(static s => s.Copy()), []);
        return copy;
    }

    protected internal override void OnEnable()
    {
        if (PlayAutomatically)
            Play();
    }

    protected internal override void OnDisable() => Stop();

    protected internal override void OnStep()
    {
        if (InSteps)
            Advance(Time.Delta);
    }

    protected internal override void OnFrame()
    {
        if (!InSteps)
            Advance(Time.Delta);
        Show();
    }

    void Advance(float seconds)
    {
        if (Paused)
            return;
        // An event may play, stop or add clips.
        for (var i = 0; i < _states.Count; i++)
            if (_states[i].IsPlaying)
                _states[i].Advance(seconds, Object);
        if (InSteps)
            EndClips(show: true);
    }

    void Show()
    {
        for (var layer = int.MinValue; NextLayer(ref layer);)
        {
            // Each clip counts against the sum of those before it, which makes a weighted mean of them all.
            var sum = 0f;
            foreach (var state in _states)
                if (state.IsPlaying && state.Layer == layer && state.Weight > 0)
                {
                    sum += state.Weight;
                    state.Show(Object, state.Weight / sum);
                }
        }
        EndClips(show: false);
    }

    bool NextLayer(ref int layer)
    {
        var next = int.MaxValue;
        foreach (var state in _states)
            if (state.IsPlaying && state.Layer > layer)
                next = Math.Min(next, state.Layer);
        layer = next;
        return next != int.MaxValue;
    }

    /// <summary>A clip stops when its last moment was shown; then the queue goes on.</summary>
    void EndClips(bool show)
    {
        var ended = false;
        foreach (var state in _states)
            if (state is { IsPlaying: true, HasEnded: true })
            {
                if (show)
                    state.Show(Object, 1);
                state.Stop();
                ended = true;
            }
        if (!ended || _queue.Count == 0 || _states.Exists(static s => s.IsPlaying))
            return;
        var next = _queue[0];
        _queue.RemoveAt(0);
        Start(next, _queuedFade);
    }
}
