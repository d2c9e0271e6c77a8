namespace Veylorn.Art;

/// <summary>The seven steps of a key, in half tones.</summary>
sealed record Mode(int Tonic, int[] Steps)
{
    static readonly Dictionary<string, int[]> Known = new()
    {
        ["major"] = [0, 2, 4, 5, 7, 9, 11],
        ["minor"] = [0, 2, 3, 5, 7, 8, 10],
        ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
        ["mixolydian"] = [0, 2, 4, 5, 7, 9, 10],
        ["lydian"] = [0, 2, 4, 6, 7, 9, 11],
    };

    /// <param name="text">As in "Bb major".</param>
    public static Mode Read(string text)
    {
        var (note, mode) = (text.Split(' ')[0], text.Split(' ')[1]);
        var tonic = "C D EF G A B".IndexOf(note[0]) + (note.EndsWith('b') ? -1 : note.EndsWith('#') ? 1 : 0);
        // Keys from a to b lie below the middle c, so that no melody is out of reach.
        return new(tonic > 7 ? tonic + 48 : tonic + 60, Known[mode]);
    }

    /// <summary>Half tones above the first step; the eighth step is an octave up.</summary>
    public int Step(int degree) => Steps[(degree - 1 + 70) % 7] + 12 * ((degree - 1 + 70) / 7 - 10);
}
