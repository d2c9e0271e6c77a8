using System.Globalization;

namespace Veylorn.Art;

/// <summary>
/// How effects of one form of name sound. Its text is a row of "player:keys": "/" parts keys that follow each other, "," those that sound
/// together; then, if wanted, "~" seconds from one key to the next, "@" the start, "*" the loudness, "=" how long each is held.
/// </summary>
/// <param name="Loud">Beside the others; 1 is a heavy blow.</param>
/// <param name="Step">Half tones that it rises for each number more in its name.</param>
/// <param name="Loop">Seconds after which it repeats without a seam; 0 for one that ends.</param>
sealed record Effect(string Form, float Loud, string Text, float Step = 0, float Loop = 0, float Room = 0.12f)
{
    readonly record struct Stroke(Instrument Player, float Key, float At, float Seconds, float Force);

    public NamePattern Pattern { get; } = new(Form);

    public Tape Play(NameParts name)
    {
        var up = Step * Math.Max(0, name.Number - 1);
        var strokes = Text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).SelectMany(Read).ToArray();
        var end = strokes.Max(static stroke => stroke.At + stroke.Player.Length(stroke.Seconds));
        var tape = new Tape((int)((Loop > 0 ? Loop : end + (Room > 0 ? 0.5f : 0.02f)) * Curve.Rate));
        var whole = Loop > 0 ? new Tape((int)(end * Curve.Rate) + 1) : tape;
        var (scratch, seed) = (new Scratch(), Chance.Seed(name.Name) & 0xFFFF);
        foreach (var stroke in strokes)
        {
            var note = stroke.Player.Note(scratch, stroke.Key + up, stroke.Seconds, stroke.Force, ++seed);
            whole.Add(note, (int)(stroke.At * Curve.Rate), stroke.Force * stroke.Player.Gain, stroke.Player.Pan);
        }
        if (Loop > 0)
            tape.AddRound(whole, 0);
        if (Room > 0)
            new Art.Room(0.7f, 0.9f).Fill(tape, Room, Loop > 0);
        return Loop > 0 ? tape : tape.Trimmed();
    }

    static IEnumerable<Stroke> Read(string text)
    {
        var colon = text.IndexOf(':');
        var player = Blows.Players.GetValueOrDefault(text[..colon]) ?? Orchestra.Players[text[..colon]];
        var (step, at, force, hold) = (Value('~', 0.08f), Value('@', 0), Value('*', 0.8f), Value('=', 0.15f));
        var end = text.AsSpan(colon).IndexOfAny("~@*=");
        foreach (var keys in text[(colon + 1)..(end < 0 ? text.Length : colon + end)].Split('/'))
        {
            foreach (var key in keys.Split(',', StringSplitOptions.RemoveEmptyEntries))
                yield return new(player, float.Parse(key, CultureInfo.InvariantCulture), at, hold, force);
            at += step;
        }

        float Value(char sign, float usual)
        {
            var from = text.IndexOf(sign) + 1;
            if (from == 0)
                return usual;
            var length = text.AsSpan(from).IndexOfAny("~@*=");
            return float.Parse(length < 0 ? text[from..] : text.Substring(from, length), CultureInfo.InvariantCulture);
        }
    }
}
