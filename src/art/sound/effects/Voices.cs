namespace Veylorn.Art;

/// <summary>Short calls without words. Who speaks decides on pitch and colour, the rest of the name on what they say.</summary>
static class Voices
{
    /// <param name="Sounds">One of them is chosen for each speaker; spaces part what is said in one breath.</param>
    /// <param name="Seconds">For each sound.</param>
    /// <param name="Up">Half tones above their usual pitch.</param>
    sealed record Manner(string[] Sounds, float Seconds, float Up, float Rise, float Fall, float Breath = 0.12f);

    static readonly Manner
        Greeting = new(["ea", "oi", "aio", "ia ea"], 0.17f, 3, 3, -3),
        Attack = new(["iea", "ua ea", "oa ia", "aa iea"], 0.16f, 6, 4, -6, 0.25f),
        Solemn = new(["oae ua", "uea oa", "aoe ia"], 0.22f, 1, 2, -4),
        Tender = new(["umi oe", "ami ue", "emo ia"], 0.2f, 1, 1, 2, 0.3f),
        Chat = new(["aie oa uie", "oea iua", "eo aia ue", "ua oie aeo"], 0.13f, 0, 2, -3),
        Tale = new(["aoe uia oea ie uao aie oua", "oia eua io aeu oae iu aoa", "uea oi aue ioa eau oi eoa"], 0.17f, 0, 1.5f, -3);

    static readonly (NamePattern Pattern, Manner Manner)[] Manners =
    [
        (new("VOICE_Tutorial_*"), Tale),
        (new("VOICE_*_L#"), Tender),
        (new("VOICE_*_d"), Solemn),
        (new("VOICE_#_1"), Greeting),
        (new("VOICE_#_2"), Attack),
        (new("VOICE_*CSN##"), Greeting),
        (new("VOICE_*"), Chat),
    ];

    /// <param name="Name">A character's id, or what else stands for them.</param>
    public sealed record Speaker(string Name, Sex Sex, Build Build);

    public static Speaker SpeakerOf(string name, Func<int, CharacterRecipe> personOf)
    {
        var who = name.Split('_', 3)[1];
        if (int.TryParse(who, out var id) && personOf(id) is var person)
            return new(who, person.Sex, person.Build);
        who = who.TrimEnd("0123456789".ToCharArray());
        return who.Equals("TOFLA", StringComparison.OrdinalIgnoreCase) ? new(who, Sex.Woman, Build.Child)
            : new(who, new Random(Chance.Seed(who)).Pick(Sex.Man, Sex.Woman), Build.Usual);
    }

    public static Tape Speak(Speaker speaker, string name)
    {
        var manner = Array.Find(Manners, row => row.Pattern.Match(name) is not null).Manner;
        var chance = new Random(Chance.Seed(speaker.Name));
        var (key, size) = (speaker.Sex, speaker.Build) switch
        {
            (_, Build.Child) => (64f, 1.32f),
            (Sex.Woman, Build.Sturdy) => (54, 1.12f),
            (Sex.Woman, _) => (57, 1.18f),
            (_, Build.Sturdy) => (42, 0.95f),
            (_, Build.Slim) => (48, 1.06f),
            _ => (45, 1),
        };
        key += chance.Next(-3, 4) + manner.Up;
        size *= 0.95f + 0.1f * chance.NextSingle();
        var words = manner.Sounds[(Chance.Seed(name) & 0xFFFF) % manner.Sounds.Length].Split(' ');

        var tape = new Tape((int)((words.Sum(word => word.Length * manner.Seconds + 0.07f) + 0.35f) * Curve.Rate));
        var (scratch, at) = (new Scratch(), 0.01f);
        for (var i = 0; i < words.Length; i++)
        {
            // Each word begins a little lower than the last; the final one has the last word.
            var isLast = i == words.Length - 1;
            var seconds = words[i].Length * manner.Seconds * (isLast ? 1.25f : 1);
            var mouth = new Throat(size, words[i]) { Breath = manner.Breath, Rise = manner.Rise, Fall = isLast ? manner.Fall : 0 };
            tape.Add(mouth.Note(scratch, key - i % 3 * 1.5f, seconds, 0.8f, Chance.Seed(speaker.Name) + i), (int)(at * Curve.Rate), 1, 0);
            at += seconds + 0.05f;
        }
        new Room(0.5f, 0.4f).Fill(tape, 0.06f, false);
        return tape.Trimmed();
    }
}
