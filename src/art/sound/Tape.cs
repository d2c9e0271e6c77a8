using System.Numerics;
using System.Runtime.InteropServices;

namespace Veylorn.Art;

/// <summary>Sound in two channels that is being put together.</summary>
sealed class Tape(int frames)
{
    public float[] Left { get; } = new float[frames];
    public float[] Right { get; } = new float[frames];
    public int Frames => Left.Length;

    /// <param name="pan">From -1, left, to 1, right.</param>
    public void Add(ReadOnlySpan<float> sound, int at, float gain, float pan)
    {
        var length = Math.Min(sound.Length, Frames - at);
        if (length <= 0)
            return;
        Mix(Left.AsSpan(at, length), sound, gain * MathF.Sqrt((1 - pan) / 2));
        Mix(Right.AsSpan(at, length), sound, gain * MathF.Sqrt((1 + pan) / 2));
    }

    public void Add(Tape other, int at, float gain = 1)
    {
        var length = Math.Min(other.Frames, Frames - at);
        Mix(Left.AsSpan(at, length), other.Left, gain);
        Mix(Right.AsSpan(at, length), other.Right, gain);
    }

    /// <summary>What does not fit goes on at the start: a loop begins with its own end still ringing.</summary>
    public void AddRound(Tape other, int at, float gain = 1)
    {
        for (var from = 0; from < other.Frames;)
        {
            var length = Math.Min(other.Frames - from, Frames - at);
            Mix(Left.AsSpan(at, length), other.Left.AsSpan(from), gain);
            Mix(Right.AsSpan(at, length), other.Right.AsSpan(from), gain);
            from += length;
            at = 0;
        }
    }

    /// <summary>Without the end that nobody hears: whoever waits for a sound should not wait for that.</summary>
    public Tape Trimmed()
    {
        const float unheard = 0.006f;
        const int fade = Curve.Rate / 40;
        var least = unheard * Math.Max(Left.Max(Math.Abs), Right.Max(Math.Abs));
        var end = Frames;
        while (end > fade && Math.Abs(Left[end - 1]) < least && Math.Abs(Right[end - 1]) < least)
            end--;
        var tape = new Tape(end);
        tape.Add(this, 0);
        for (var i = 1; i <= Math.Min(end, fade); i++)
        {
            tape.Left[^i] *= (i - 1f) / fade;
            tape.Right[^i] *= (i - 1f) / fade;
        }
        return tape;
    }

    static void Mix(Span<float> into, ReadOnlySpan<float> sound, float gain)
    {
        var many = MemoryMarshal.Cast<float, Vector<float>>(into);
        var from = MemoryMarshal.Cast<float, Vector<float>>(sound);
        for (var i = 0; i < many.Length; i++)
            many[i] += from[i] * gain;
        for (var i = many.Length * Vector<float>.Count; i < into.Length; i++)
            into[i] += sound[i] * gain;
    }
}
