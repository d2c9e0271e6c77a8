/*
 * Turns a text score, embedded as a resource in the assembly, into turns of passages and players.
 * Open makes an empty Score and feeds it line by line: settings are stored at once, notes stay raw
 * text in _lines, and a passage is parsed when an intro or play line asks for it. So the order in
 * the text matters: key, tempo, bands and notes must stand above the turns that use them. Parsed
 * passages are cached in _passages, and a turn keeps the one it was given.
 */
using System.Globalization;

namespace Veylorn.Art;

/// <summary>A part of a piece: its chords, one after another, and its written lines.</summary>
sealed record Passage(float Length, (float At, float Length, Chord Chord)[] Chords, IReadOnlyDictionary<string, Note[]> Lines)
{
    /// <summary>
    /// Relies on the rising order in which PassageOf adds chords. The 0.01 absorbs float rounding
    /// where a bar is split unevenly, as with three chords in 8 units, which start at 0, 2.667 and
    /// 5.333. A time past the end gives the last chord; one before the first chord throws.
    /// </summary>
    public Chord ChordAt(float at) => Chords.Last(chord => chord.At <= at + 0.01f).Chord;
}

/// <summary>Who plays what: a written line or a figure over the chords.</summary>
sealed record Role(string Player, string What, int Octave, float Gain);

/// <summary>A passage with those who play it this time.</summary>
sealed record Turn(Passage Passage, float Force, Role[] Roles);

/// <summary>A piece as it is written in the folder "scores"; the README says how.</summary>
sealed class Score
{
    /// <summary>
    /// The first kind is the one a passage must have; PassageOf skips it when it gathers the
    /// optional melodies, so it has to stay first.
    /// </summary>
    static readonly string[] Kinds = ["chords", "tune", "second"];

    /// <summary>
    /// Unparsed text, so that the same notes can be read again in another key after "like".
    /// </summary>
    readonly Dictionary<(string Passage, string Kind), string> _lines = [];
    readonly Dictionary<string, string> _bands = [];
    /// <summary>
    /// Holds passages parsed with the Mode and Bar of that moment; a later key or tempo line does
    /// not change them.
    /// </summary>
    readonly Dictionary<string, Passage> _passages = [];

    public Mode Mode { get; private set; } = Mode.Read("C major");
    /// <summary>Units in a beat.</summary>
    public int Beat { get; private set; } = 2;
    /// <summary>Units in a bar.</summary>
    public int Bar { get; private set; } = 8;
    public float UnitSeconds { get; private set; } = 0.3f;
    /// <summary>The share of a pair that its first unit takes.</summary>
    public float Swing { get; private set; } = 0.5f;
    /// <summary>How much of the room is heard.</summary>
    public float Room { get; private set; } = 0.2f;
    public List<Turn> Intro { get; } = [];
    public List<Turn> Loop { get; } = [];

    public static Score Open(string name)
    {
        var score = new Score();
        score.Read(name);
        return score;
    }

    void Read(string name)
    {
        using var file = new StreamReader(typeof(Score).Assembly.GetManifestResourceStream(name + ".score") ?? throw new FileNotFoundException($"There is no score \"{name}\""));
        // Any failure of the listed kinds is reported with the score and the line. In a borrowed
        // score it is wrapped once more by the borrowing one, so the message shows the way there.
        // A missing score passes through as FileNotFoundException.
        while (file.ReadLine() is { } line)
            if (line.Length > 0 && line[0] != '#')
                try
                {
                    Read(line.Split(' ', 2)[0], line.Split(' ', 2)[1].Trim());
                }
                catch (Exception e) when (e is FormatException or KeyNotFoundException or IndexOutOfRangeException)
                {
                    throw new FormatException($"{name}.score: {line}: {e.Message}", e);
                }
    }

    void Read(string word, string rest)
    {
        switch (word)
        {
            case "like":
                Read(rest);
                // Its melodies are wanted in another key, not its players.
                Intro.Clear();
                Loop.Clear();
                // The raw lines remain, but chords and notes parsed in the borrowed key must go,
                // or a new key would not reach them.
                _passages.Clear();
                break;
            case "key":
                Mode = Mode.Read(rest);
                break;
            case "tempo":
                var numbers = rest.Split(' ');
                // As in "96 beat 2 bar 8": beats in a minute, units in a beat, units in a bar.
                (Beat, Bar) = ((int)Number(numbers[2]), (int)Number(numbers[4]));
                // With "96 beat 2 bar 8" a unit lasts 60 / (96 * 2) = 0.3125 seconds. Beat must be
                // set before this.
                UnitSeconds = 60 / (Number(numbers[0]) * Beat);
                break;
            case "room":
                Room = Number(rest) / 100;
                break;
            case "swing":
                Swing = Number(rest) / 100;
                break;
            case "band":
                _bands[rest.Split(':')[0]] = rest.Split(':')[1];
                break;
            case "intro":
                Intro.Add(ReadTurn(rest));
                break;
            case "play":
                Loop.Add(ReadTurn(rest));
                break;
            default:
                // Any other first word names a passage, as in "A chords C | F G", so a passage
                // cannot share its name with a setting.
                var (kind, notes) = (rest.Split(' ', 2)[0], rest.Split(' ', 2)[1]);
                if (!Kinds.Contains(kind))
                    throw new FormatException($"\"{kind}\" is no line; there are {string.Join(", ", Kinds)}");
                _lines[(word, kind)] = notes;
                // The next turn must parse the passage anew; turns read earlier keep the old one.
                _passages.Remove(word);
                break;
        }
    }

    /// <param name="text">As in "A 80%: flute tune +1 | harp roll".</param>
    Turn ReadTurn(string text)
    {
        var (head, players) = (text.Split(':')[0].Split(' '), text.Split(':')[1]);
        // "A 80%" gives 0.8, and a bare "A" gives 1.
        var force = head.Length > 1 ? Number(head[1].TrimEnd('%')) / 100 : 1;
        return new(PassageOf(head[0]), force, [.. players.Split('|').SelectMany(ReadRoles)]);
    }

    IEnumerable<Role> ReadRoles(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // A single word is a band, replaced by its players, which may be bands in turn. Two words
        // or more are a player and what it plays, then octave and gain in either order: "flute
        // tune +1 50%" gives octave 1 and gain 0.5.
        if (words.Length == 1)
            return _bands[words[0]].Split('|').SelectMany(ReadRoles);
        var (octave, gain) = (0, 1f);
        foreach (var word in words.Skip(2))
            if (word.EndsWith('%'))
                gain = Number(word[..^1]) / 100;
            else
                octave = (int)Number(word);
        return [new(words[0], words[1], octave, gain)];
    }

    Passage PassageOf(string name)
    {
        if (_passages.TryGetValue(name, out var known))
            return known;
        var chords = new List<(float, float, Chord)>();
        var bars = _lines[(name, "chords")].Split('|');
        for (var bar = 0; bar < bars.Length; bar++)
        {
            var signs = bars[bar].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // In a bar of 8, two chords last 4 units each; in the second bar they start at 8 and
            // 12. An empty bar adds none, so ChordAt goes on with the chord before it.
            var length = (float)Bar / signs.Length;
            chords.AddRange(signs.Select((sign, i) => (bar * Bar + i * length, length, Chord.Read(sign, Mode))));
        }
        var lines = Kinds.Skip(1).Where(kind => _lines.ContainsKey((name, kind)))
            .ToDictionary(kind => kind, kind => Line.Melody(_lines[(name, kind)], Bar, Mode));
        // Looks at where the last note starts, not where it ends: in two bars of 8 a start at 15
        // passes and one at 16 is refused.
        foreach (var (kind, notes) in lines)
            if (notes.Length > 0 && notes[^1].At >= bars.Length * Bar)
                throw new FormatException($"The {kind} of {name} is longer than its chords");
        return _passages[name] = new(bars.Length * Bar, [.. chords], lines);
    }

    /// <summary>
    /// The invariant culture keeps "0.5" the same number on a machine that writes decimals with a
    /// comma.
    /// </summary>
    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
