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
    public static List<Note> Counter(Passage passage, int step, int tonic)
    {
        var notes = new List<Note>();
        float last = 55, lastTop = 72;
        for (var at = 0; at < passage.Length; at += step)
        {
            var top = passage.Lines["tune"].LastOrDefault(note => note.At <= at, new(0, 0, 72)).Key;
            var chord = passage.ChordAt(at);
            var best = Enumerable.Range(48, 17).Where(key => chord.Tones.Any(tone => Same(tonic + tone, key))).MinBy(Effort);
            if (best == last && notes.Count > 0)
                notes[^1] = notes[^1] with { Length = notes[^1].Length + step };
            else
                notes.Add(new(at, step, best));
            (last, lastTop) = (best, top);

            // Leaps, standing still, doubling the melody, going along with it, and leaving the middle.
            float Effort(int key) => Math.Abs(key - last) + (key == last ? 4 : 0) + (Same(key, (int)top) ? 3 : 0)
                + ((key - last) * (top - lastTop) > 0 ? 2 : 0) + Math.Abs(key - 56) * 0.3f;
        }
        return notes;
    }

    static bool Same(int a, int b) => (a - b) % 12 == 0;
}
