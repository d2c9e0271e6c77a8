namespace Veylorn.Art;

/// <summary>Something that sounds when it is played.</summary>
abstract record Instrument
{
    /// <summary>How loud it is among the others.</summary>
    public float Gain { get; init; } = 1;

    /// <summary>Where it sits, from -1, left, to 1, right.</summary>
    public float Pan { get; init; }

    /// <summary>Those who play it together, each from a place of their own.</summary>
    public virtual IEnumerable<Instrument> Seats() => [this];

    /// <summary>How long a note is heard that is held for so many seconds.</summary>
    public abstract float Length(float seconds);

    /// <summary>Writes one note into an empty buffer of that length.</summary>
    /// <param name="force">From 0 to 1.</param>
    public abstract void Play(Span<float> sound, float key, float seconds, float force, int seed);

    /// <summary>One note, until the next one takes its room.</summary>
    public Span<float> Note(Scratch scratch, float key, float seconds, float force, int seed)
    {
        var sound = scratch.Take((int)(Length(seconds) * Curve.Rate));
        Play(sound, key, seconds, force, seed);
        return sound;
    }
}

/// <summary>Room for one note after another.</summary>
sealed class Scratch
{
    float[] _room = [];

    public Span<float> Take(int frames)
    {
        if (_room.Length < frames)
            _room = new float[frames * 3 / 2];
        var taken = _room.AsSpan(0, frames);
        taken.Clear();
        return taken;
    }
}
