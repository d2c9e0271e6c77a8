using System.Globalization;

namespace Veylorn.Art;

/// <param name="At">In units of the piece, as its length.</param>
readonly record struct Note(float At, float Length, float Key, float Force = 0.75f);

/// <summary>
/// How melodies and figures are written: a sign, then "-" for each unit more and "/" for half a unit less. "." is silence, "|" ends a bar.
/// </summary>
static class Line
{
    /// <param name="bar">Whose length is checked; 0 for figures that have none.</param>
    public static IEnumerable<(float At, float Length, string Sign)> Read(string text, float bar = 0)
    {
        var at = 0f;
        foreach (var word in text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
            {
                Check();
                continue;
            }
            var sign = word.TrimEnd('-', '/');
            var length = 1f + word.Count('-') - word.Count('/') * 0.5f;
            if (sign != ".")
                yield return (at, length, sign);
            at += length;
        }
        Check();

        void Check()
        {
            if (bar > 0 && at % bar != 0)
                throw new FormatException(string.Create(CultureInfo.InvariantCulture, $"Bar {(int)((at - 0.25f) / bar) + 1} is {at % bar} long, not {bar}: {text}"));
        }
    }

    /// <summary>A melody in steps of the key: "5", "#4", "1'" an octave up, "7," an octave down.</summary>
    public static Note[] Melody(string text, float bar, Mode mode) =>
    [
        .. from sign in Read(text, bar)
           let shift = sign.Sign[0] switch { 'b' => -1, '#' => 1, _ => 0 }
           let degree = sign.Sign[Math.Abs(shift)] - '0'
           let octave = sign.Sign.Count('\'') - sign.Sign.Count(',')
           select new Note(sign.At, sign.Length, mode.Tonic + mode.Step(degree) + shift + 12 * octave),
    ];

    static int Count(this string text, char sign) => text.AsSpan().Count(sign);
}
