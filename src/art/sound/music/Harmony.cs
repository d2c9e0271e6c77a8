namespace Veylorn.Art;

/// <summary>Second voices that follow from a melody and its chords.</summary>
static class Harmony
{
    /// <summary>Moves with the melody, in thirds and sixths below it.</summary>
    public static IEnumerable<Note> Below(Passage passage, Mode mode)
    {
        foreach (var note in passage.Lines["tune"])
        {
            var chord = passage.ChordAt(note.At);
            var isLong = note.Length >= 2;
            var key = Enumerable.Range(3, 7).Select(down => (int)note.Key - down)
                .First(key => isLong ? chord.Tones.Any(tone => Same(mode.Tonic + tone, key)) : mode.Steps.Any(step => Same(mode.Tonic + step, key)));
            yield return note with { Key = key };
        }
    }

    /// <summary>A slow voice of its own below the melody, which rather moves against it and never far.</summary>
    /// <param name="step">Units from one of its notes to the next.</param>
    public static IEnumerable<Note> Counter(Passage passage, int step, int tonic)
    {
        var tune = passage.Lines.GetValueOrDefault("tune", []);
        float last = 55, lastTop = 72;
        Note? held = null;
        for (var at = 0f; at < passage.Length; at += step)
        {
            var top = tune.LastOrDefault(note => note.At <= at + 0.01f) is { Key: > 0 } note ? note.Key : 72;
            var chord = passage.ChordAt(at);
            var best = Enumerable.Range(48, 17).Where(key => chord.Tones.Any(tone => Same(tonic + tone, key))).MinBy(key =>
                Math.Abs(key - last) + (key == last ? 4 : 0) + (Same(key, (int)top) ? 3 : 0)
                + ((key - last) * (top - lastTop) > 0 ? 2 : 0) + Math.Abs(key - 56) * 0.3f);
            (last, lastTop) = (best, top);
            if (held is { } note0 && note0.Key == best)
            {
                held = note0 with { Length = note0.Length + step };
                continue;
            }
            if (held is { } over)
                yield return over;
            held = new(at, step, best);
        }
        if (held is { } end)
            yield return end;
    }

    static bool Same(int a, int b) => (a - b) % 12 == 0;
}
