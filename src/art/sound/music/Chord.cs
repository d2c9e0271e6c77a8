namespace Veylorn.Art;

/// <summary>
/// Tones that sound together, in half tones above the key's first step. Written as the step that they stand on: "4" as the key
/// has it; "b7M" with its own accidental and kind (M major, m minor, s fourth for third, o diminished), "57" with a seventh, "1/3" over another bass.
/// </summary>
sealed record Chord(int[] Tones, int Bass)
{
    public static Chord Read(string text, Mode mode)
    {
        var (upper, lower) = text.Split('/') is [var a, var b] ? (a, b) : (text, null);
        var (shift, degree) = Degree(ref upper);
        var root = mode.Step(degree) + shift;
        int[] tones = upper.TrimEnd('7') switch
        {
            "" => [root, mode.Step(degree + 2) + shift, mode.Step(degree + 4) + shift],
            "M" => [root, root + 4, root + 7],
            "m" => [root, root + 3, root + 7],
            "s" => [root, root + 5, root + 7],
            "o" => [root, root + 3, root + 6],
            _ => throw new FormatException($"\"{text}\" is no chord"),
        };
        if (upper.EndsWith('7'))
            tones = [.. tones, upper == "7" ? mode.Step(degree + 6) + shift : root + (upper == "o7" ? 9 : 10)];
        var bass = root;
        if (lower is not null && Degree(ref lower) is var (off, step))
            bass = mode.Step(step) + off;
        return new(tones, bass);
    }

    static (int Shift, int Degree) Degree(ref string text)
    {
        var shift = text[0] switch { 'b' => -1, '#' => 1, _ => 0 };
        var at = Math.Abs(shift);
        var degree = text[at] - '0';
        text = text[(at + 1)..];
        return degree is >= 1 and <= 7 ? (shift, degree) : throw new FormatException($"A chord stands on one of seven steps, not on {degree}");
    }

    /// <summary>The chord's tones upwards from its bass, which is the first at or above a key.</summary>
    public int Tone(int index, int low, int tonic)
    {
        var key = Above(tonic + Bass, low);
        for (; index > 0; index--)
            key = Tones.Min(tone => Above(tonic + tone, key + 1));
        return key;
    }

    /// <summary>The bass that lies nearest to the last one, so that it walks instead of leaping; it stays between a low key and the tenth above.</summary>
    public int NextBass(int last, int low, int tonic)
    {
        var key = Above(tonic + Bass, low);
        return key + 12 <= low + 16 && Math.Abs(key + 12 - last) < Math.Abs(key - last) ? key + 12 : key;
    }

    /// <summary>The arrangement that moves least from the last one, or lies around a key.</summary>
    public int[] Voices(int[]? last, int middle, int tonic)
    {
        int[]? best = null;
        var least = int.MaxValue;
        foreach (var lowest in Tones)
        {
            var voices = new int[Tones.Length];
            voices[0] = Above(tonic + lowest, middle - 9);
            for (var i = 1; i < voices.Length; i++)
                voices[i] = Tones.Min(tone => Above(tonic + tone, voices[i - 1] + 1));
            var way = 2 * Math.Abs(voices.Sum() / voices.Length - middle);
            // Neighbours a half tone apart would grate.
            for (var i = 1; i < voices.Length; i++)
                way += voices[i] - voices[i - 1] == 1 ? 50 : 0;
            for (var i = 0; last is not null && i < Math.Min(voices.Length, last.Length); i++)
                way += 3 * Math.Abs(voices[i] - last[i]);
            if (way < least)
                (best, least) = (voices, way);
        }
        return best!;
    }

    static int Above(int key, int low) => low + ((key - low) % 12 + 12) % 12;
}
