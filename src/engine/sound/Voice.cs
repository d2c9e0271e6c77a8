using System.Numerics;

namespace Veylorn.Engine;

enum VoiceState { Stopped, Playing, Paused }

/// <summary>A clip that is being heard. The game sets what it wants, the mixer's thread moves it on.</summary>
sealed class Voice
{
    /// <summary>How long a sound that is cut off takes to fade: six milliseconds.</summary>
    public const int EndFrames = 256;

    public AudioClip? Clip;
    public float Pitch = 1;
    public bool Loop;
    /// <summary>Left and right.</summary>
    public Vector2 Gain;
    /// <summary>Less than 1 when others begin with the same sound.</summary>
    public float Share = 1;
    /// <summary>In the clip's own samples.</summary>
    public double Position;
    public volatile VoiceState State;

    /// <summary>How many samples of the speakers it still waits.</summary>
    public double Wait;

    /// <summary>From 0 for a clean sound towards 1; and the tone in hertz below which it fades, 0 for none.</summary>
    public float Distortion, HighPass;

    Vector2 _heard, _lows;

    public void Stop()
    {
        Speakers.LetGo(this);
        End();
    }

    public void Pause()
    {
        Speakers.LetGo(this);
        (State, _heard) = (VoiceState.Paused, default);
    }

    void End() => (State, Position, Wait, _heard) = (VoiceState.Stopped, 0, 0, default);

    /// <summary>Adds its next moments, on their way to silence.</summary>
    public void AddEnd(Span<float> output)
    {
        if (State != VoiceState.Playing || Wait > 0 || _heard == default || Clip is not { Frames: > 0 } clip)
            return;
        Gain = default;
        Add(clip, output, EndFrames, Position, StepOf(clip));
    }

    double StepOf(AudioClip clip) => (double)clip.Rate / Speakers.Rate * Pitch;

    /// <summary>Adds so many moments to the output, left and right by turns; with an empty one only time passes.</summary>
    public void Mix(Span<float> output, int frames)
    {
        if (State != VoiceState.Playing || Clip is not { Frames: > 0 } clip)
            return;
        var skipped = (int)Math.Min(frames, Math.Ceiling(Wait));
        Wait -= skipped;
        frames -= skipped;
        if (frames <= 0)
            return;
        // The start may lie between two samples.
        var step = StepOf(clip);
        var at = Position - Wait * step;
        Wait = 0;
        if (output.IsEmpty)
            at += frames * step;
        else
            at = Add(clip, output[(skipped * 2)..], frames, at, step);

        if (at >= clip.Frames && !Loop)
            End();
        else
            Position = at % clip.Frames;
    }

    double Add(AudioClip clip, Span<float> output, int frames, double at, double step)
    {
        var samples = clip.Samples;
        int length = clip.Frames, channels = clip.Channels;
        // A sudden change of volume would click, and so would a start in the midst of a wave.
        var wanted = Gain * Share;
        var gain = _heard == default && Position == 0 ? wanted : _heard;
        var change = (wanted - gain) / frames;
        for (var i = 0; i < frames; i++)
        {
            if (at >= length)
            {
                if (!Loop)
                    break;
                at %= length;
            }
            var first = (int)at;
            var next = first + 1 < length ? first + 1 : Loop ? 0 : first;
            var share = (float)(at - first);
            float left = samples[first * channels], right = samples[first * channels + channels - 1];
            left += (samples[next * channels] - left) * share;
            right += (samples[next * channels + channels - 1] - right) * share;
            if (Distortion > 0 || HighPass > 0)
                (left, right) = Filter(new(left, right));
            output[i * 2] += left * gain.X / 32768;
            output[i * 2 + 1] += right * gain.Y / 32768;
            gain += change;
            at += step;
        }
        _heard = wanted;
        return at;
    }

    (float Left, float Right) Filter(Vector2 sample)
    {
        // What is driven over the top is cut off, and the rest turned down so that it is no louder than before.
        var drive = 1 + 8 * Distortion;
        sample = Vector2.Clamp(sample * drive, new(-32768), new(32767)) / MathF.Sqrt(drive);
        _lows += (sample - _lows) * Math.Min(1, MathF.Tau * HighPass / Speakers.Rate);
        return (sample.X - _lows.X, sample.Y - _lows.Y);
    }
}
