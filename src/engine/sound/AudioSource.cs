using System.Numerics;

namespace Veylorn.Engine;

public enum Rolloff { Linear, Logarithmic }

/// <summary>
/// Plays one clip at a time, flat or at its object's place. All that starts within a frame starts together, so an
/// intro and a loop delayed by the intro's length meet without a gap.
/// </summary>
public sealed class AudioSource : Component
{
    Voice _voice = new();

    public AudioClip? Clip
    {
        get => _voice.Clip;
        set
        {
            if (_voice.Clip == value)
                return;
            Stop();
            _voice.Clip = value;
        }
    }

    public float Volume { get; set; } = 1;

    /// <summary>1 as recorded; 2 twice as fast and an octave higher.</summary>
    public float Pitch { get => _voice.Pitch; set => _voice.Pitch = Math.Max(0, value); }
    public bool Loop { get => _voice.Loop; set => _voice.Loop = value; }

    /// <summary>From 0 for a clean sound to 1 for a harsh one.</summary>
    public float Distortion { get => _voice.Distortion; set => _voice.Distortion = value; }

    /// <summary>Tones below so many hertz fade; 0 keeps them all.</summary>
    public float HighPass { get => _voice.HighPass; set => _voice.HighPass = value; }

    /// <summary>0 flat, 1 wholly from the object's place.</summary>
    public float SpatialBlend { get; set; }
    /// <summary>Full volume up to here.</summary>
    public float MinDistance { get; set; } = 1;
    public float MaxDistance { get; set; } = 500;
    public Rolloff Rolloff { get; set; } = Rolloff.Logarithmic;

    /// <summary>True also while a delay runs; false in a pause.</summary>
    public bool IsPlaying => _voice.State == VoiceState.Playing;

    /// <summary>Seconds into the clip at pitch 1. Stopping drops it, a pause keeps it.</summary>
    public float Time
    {
        get => Clip is { } clip ? (float)(_voice.Position / clip.Rate) : 0;
        set
        {
            if (Clip is { } clip)
                lock (Speakers.Gate)
                    _voice.Position = Math.Clamp(value * clip.Rate, 0, Math.Max(0, clip.Frames - 1));
        }
    }

    /// <summary>Goes on after a pause, also with a delay that was running; else starts.</summary>
    public void Play()
    {
        if (_voice.State == VoiceState.Paused && IsLive)
            Begin();
        else
            PlayDelayed(0);
    }

    public void PlayDelayed(float seconds)
    {
        if (Clip is null || !IsLive)
            return;
        if (IsPlaying)
            Stop();
        _voice.Wait = Math.Max(0, seconds) * Speakers.Rate;
        Begin();
    }

    void Begin()
    {
        _voice.Gain = Place();
        Speakers.Start(_voice);
        Speakers.Sources.Add(this);
    }

    public void Pause()
    {
        lock (Speakers.Gate)
            if (IsPlaying)
                _voice.Pause();
    }

    public void Stop()
    {
        lock (Speakers.Gate)
            _voice.Stop();
    }

    protected internal override void OnDisable() => Stop();

    internal override Component Copy()
    {
        var copy = (AudioSource)base.Copy();
        copy._voice = new() { Clip = Clip, Pitch = Pitch, Loop = Loop, Distortion = Distortion, HighPass = HighPass };
        return copy;
    }

    /// <summary>Follows volume and place; false when there is nothing more to follow.</summary>
    internal bool Advance()
    {
        _voice.Gain = Place();
        return IsPlaying;
    }

    Vector2 Place()
    {
        if (SpatialBlend <= 0)
            return new(Volume);
        var ear = AudioListener.Current;
        var way = Object.Position - (ear is null ? Vector3.Zero : ear.Object.Position);
        var distance = way.Length();
        var near = Rolloff == Rolloff.Linear
            ? 1 - Math.Clamp((distance - MinDistance) / Math.Max(1e-3f, MaxDistance - MinDistance), 0, 1)
            : MinDistance / Math.Clamp(distance, MinDistance, Math.Max(MinDistance, MaxDistance));
        var side = distance < 1e-3f ? 0 : Vector3.Dot(way / distance, ear is null ? Vector3.UnitX : ear.Object.Right);
        // Each ear hears at least a little of what stands on the other side.
        var ears = new Vector2(MathF.Min(1, 1 - side * 0.8f), MathF.Min(1, 1 + side * 0.8f)) * near;
        return Vector2.Lerp(Vector2.One, ears, Math.Clamp(SpatialBlend, 0, 1)) * Volume;
    }
}
