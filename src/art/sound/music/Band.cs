/*
 * Renders a score's turns to one tape. The public Play makes each turn on a tape of its own,
 * several at once, then evens out their loudness, lays them end to end and adds the room. Inside a
 * turn each role becomes a stream of notes, through Drum for drums and NotesOf for everybody else,
 * and equal notes share one made sound. Times stay in units until Frame turns them into sample
 * frames, and swing is applied only there.
 */
namespace Veylorn.Art;

/// <summary>Plays a score.</summary>
sealed class Band(Score score)
{
    /// <summary>
    /// A part's tape is longer than its passage by this much, so that its last notes can ring over
    /// the next part.
    /// </summary>
    const float TailSeconds = 4;

    /// <summary>How strong the melody is beside everybody else together.</summary>
    const float Lead = 0.85f;

    /// <summary>How loud drums are for "X", "x" and "o".</summary>
    static readonly Dictionary<char, float> Strokes = new() { ['X'] = 0.9f, ['x'] = 0.6f, ['o'] = 0.33f };

    /// <param name="isRound">The end rings on into the beginning.</param>
    public Tape Play(IReadOnlyList<Turn> turns, bool isRound)
    {
        // Taken from the running sum of units, not from rounded lengths, so that rounding does not
        // pile up from part to part.
        var starts = new int[turns.Count + 1];
        var units = 0f;
        for (var i = 0; i < turns.Count; i++)
            starts[i + 1] = Frame(units += turns[i].Passage.Length);
        var whole = new Tape(starts[^1]);
        var parts = new Tape[turns.Count];
        var loud = new float[turns.Count];
        // Each run writes only its own places in the arrays, and its seed is the turn's index, so
        // it does not matter which thread ends first.
        Parallel.For(0, turns.Count, i => loud[i] = Master.Loudness(parts[i] = Play(turns[i], i)));
        // Throws when there are no turns. A part at a quarter of this mean gets the gain √4 = 2
        // and ends at half of it.
        var usual = loud.Average();
        // Always in this order: sums of fractions depend on it.
        for (var i = 0; i < parts.Length; i++)
        {
            // A flute alone is not as loud as everybody, but it comes halfway.
            var gain = MathF.Sqrt(usual / loud[i]);
            if (isRound)
                whole.AddRound(parts[i], starts[i], gain);
            else
                whole.Add(parts[i], starts[i], gain);
        }
        new Room(1.15f, 1.9f).Fill(whole, score.Room, isRound);
        return whole;
    }

    /// <summary>When something begins. In a swinging piece every second unit comes late; whole beats stay where they are.</summary>
    int Frame(float units)
    {
        // Swing is the share of a pair that its first unit takes; 0.5 is straight. At 0.6, unit 1
        // moves to 1.2 and unit 1.5 to 2 * (0.6 + 0.5 * 0.4) = 1.6, while 0 and 2 stay.
        var pair = MathF.Floor(units / 2) * 2;
        var rest = units - pair;
        var moved = pair + 2 * (rest < 1 ? rest * score.Swing : score.Swing + (rest - 1) * (1 - score.Swing));
        return (int)(moved * (double)score.UnitSeconds * Curve.Rate);
    }

    Tape Play(Turn turn, int seed)
    {
        var length = Frame(turn.Passage.Length) + (int)(TailSeconds * Curve.Rate);
        var (song, others) = (new Tape(length), new Tape(length));
        var scratch = new Scratch();
        foreach (var role in turn.Roles)
        {
            var tape = role.What is "tune" or "below" ? song : others;
            var strokes = role.Player == "drums" ? Drum(role, turn.Passage) : NotesOf(role, turn.Passage).Select(stroke => (role.Player, stroke.Note, stroke.Pan));
            // Figures repeat themselves: each of their notes is made in two ways, and those are heard many times.
            foreach (var same in strokes.Index().GroupBy(static s => (s.Item.Player, s.Item.Note with { At = 0 }, s.Index & 1)))
            {
                var (name, note, _) = same.Key;
                foreach (var (seat, player) in (Orchestra.Seats.GetValueOrDefault(name) ?? throw new FormatException($"Nobody plays the {name}")).Index())
                {
                    // Made once for each seat, then laid down wherever the group's notes fall. The
                    // shift of 0 to 255 frames follows from index and seat, so it is the same on
                    // every run and can only make a note late.
                    var sound = player.Note(scratch, note.Key, note.Length * score.UnitSeconds * 0.97f, note.Force * (0.7f + 0.3f * turn.Force), ++seed);
                    // Nobody is exact to the millisecond.
                    foreach (var (index, stroke) in same)
                        tape.Add(sound, Frame(stroke.Note.At) + ((index + seat) * 7919 & 255), player.Gain * role.Gain * turn.Force, Math.Clamp(player.Pan + stroke.Pan, -1, 1));
                }
            }
        }
        // With the others at 0.1 and the song at 0.05, the gain is 0.85 * 0.1 / 0.05 = 1.7. When
        // the others are silent the song keeps its own level; the floor of 1e-6 avoids a division
        // by zero when there is no song.
        others.Add(song, 0, Master.Loudness(others) is > 0 and var strength ? Lead * strength / Math.Max(1e-6f, Master.Loudness(song)) : 1);
        return others;
    }

    static IEnumerable<(string Player, Note Note, float Pan)> Drum(Role role, Passage passage)
    {
        var chance = new Noise((int)passage.Length);
        var halves = (int)(passage.Length * 2);
        foreach (var (drum, line) in Figures.Drums.GetValueOrDefault(role.What) ?? throw new FormatException($"No drums play \"{role.What}\""))
            for (var half = 0; half < halves; half++)
            {
                // Counted from the end, so that the lead-over closes with the passage: of 64
                // halves, 56 reads its first sign and 63 its last. Lines of 12 signs keep their
                // pattern.
                var isTurn = halves - half <= Figures.Turn.Length && line.Length % 16 == 0 && drum is "snare" or "drum" or "taiko";
                var sign = isTurn ? Figures.Turn[^(halves - half)] : line[half % line.Length];
                // A drummer leaves out a soft stroke now and then.
                if (Strokes.TryGetValue(sign, out var force) && (sign != 'o' || chance.Next() > -0.5f))
                    yield return (drum, new(half / 2f, 0.3f, 60, force), 0);
            }
    }

    IEnumerable<(Note Note, float Pan)> NotesOf(Role role, Passage passage)
    {
        var up = 12 * role.Octave;
        switch (role.What)
        {
            case "tune" or "second":
                return Sing(passage.Lines[role.What], up, role.What == "tune" ? 1 : 0.8f);
            case "below":
                return Sing(Harmony.Below(passage, score.Mode), up, 0.8f);
            case "counter":
                return Sing(Harmony.Counter(passage, score.Bar % (2 * score.Beat) == 0 ? score.Bar / 2 : score.Bar, score.Mode.Tonic), up, 0.75f);
            case "once":
                var key = Orchestra.Players[role.Player] is Burst ? 60 : passage.Chords[0].Chord.Tone(0, 48 + up, score.Mode.Tonic);
                return [(new(0, score.Bar, key, 0.9f), 0)];
            case "roots":
                return Chords(passage, passage.Chords.Select(static c => (c.At, c.Length, "0")), up - 12);
            case "hold":
                return Chords(passage, passage.Chords.Select(static c => (c.At, c.Length, "c")), up);
            default:
                var figure = Line.Read(Figures.Chords.GetValueOrDefault(role.What) ?? throw new FormatException($"\"{role.What}\" is no figure")).ToArray();
                // Some take two bars. One for four beats may serve a bar of three, and is cut there.
                var bars = Math.Max(1, (int)(figure[^1].At + figure[^1].Length) / score.Bar);
                // With 8 units to the bar, bar 3 of a two-bar figure plays its second half: the
                // sign at 10 becomes 2 and sounds at 26. An unfinished last bar gets no notes.
                return Chords(passage, from bar in Enumerable.Range(0, (int)passage.Length / score.Bar)
                                       from sign in figure
                                       let at = sign.At - bar % bars * score.Bar
                                       where at >= 0 && at < score.Bar
                                       select (bar * score.Bar + at, Math.Min(sign.Length, score.Bar - at), sign.Sign), up);
        }
    }

    /// <summary>Phrases of four bars swell and sink; high notes and strong beats stand out a little.</summary>
    IEnumerable<(Note, float)> Sing(IEnumerable<Note> notes, int up, float strength) =>
        from note in notes
        let place = note.At / score.Bar % 4 / 4
        let force = 0.74f + 0.6f * place * (1 - place) + (note.At % score.Bar == 0 ? 0.06f : 0)
        select (note with { Key = note.Key + up, Force = strength * force }, 0f);

    IEnumerable<(Note, float)> Chords(Passage passage, IEnumerable<(float At, float Length, string Sign)> figure, int up)
    {
        int[]? last = null;
        Chord? sounding = null;
        var bass = 60 + up;
        foreach (var (at, length, sign) in figure)
        {
            var chord = passage.ChordAt(at);
            var force = at % score.Bar == 0 ? 0.66f : at % 2 == 0 ? 0.56f : 0.5f;
            // Voices and bass each follow from the ones before, so they must be carried along even
            // while only one of them is heard. The first stroke always comes through here, which
            // fills last before it is used below.
            if (chord != sounding)
                (last, bass, sounding) = (chord.Voices(last, 62 + up, score.Mode.Tonic), chord.NextBass(bass, 48 + up, score.Mode.Tonic), chord);
            if (sign != "c")
            {
                // With a C major chord and the bass at 60, "3" climbs over 64 and 67 to 72.
                yield return (new(at, length, chord.Tone(sign[0] - '0', bass, score.Mode.Tonic), force), 0);
                continue;
            }
            // Spread evenly around the middle: three voices at -0.4, 0 and 0.4, four from -0.6 to
            // 0.6.
            for (var voice = 0; voice < last!.Length; voice++)
                yield return (new(at, length, last[voice], force * 0.8f), (voice - (last.Length - 1) / 2f) * 0.4f);
        }
    }
}
