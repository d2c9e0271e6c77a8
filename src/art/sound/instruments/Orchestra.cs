/*
 * Builds the palette of pitched and percussive instruments by name, from which effects take the
 * players that Blows lacks; an unknown name there throws. The static fields depend on their order,
 * because they are initialised from top to bottom: the waves come first, Players puts them into
 * its held instruments, and Seats is derived from Players. Moving a table above what it reads
 * would let it read null. Players keeps an ensemble as one instrument that mixes itself into a
 * single buffer, while Seats splits it into single players with their own tuning, pan and gain;
 * plucked strings and bursts stay arrays of one.
 */
using Part = Veylorn.Art.Struck.Part;

namespace Veylorn.Art;

/// <summary>Who plays, by name. Drums follow no key.</summary>
static class Orchestra
{
    /// <summary>
    /// A Held takes two waves: it sounds like the first when faint and blends towards the second as
    /// strength times force nears 1. Waves are shared, so changing Vowel alters horn and choir,
    /// where it is the bright end, and trumpet and brass, where it is the soft one. Bowed falls
    /// faster than 1/n and weakens each fifth tone: n = 5 gives 0.2 * 0.68 * 0.6, about 0.08.
    /// BowedSoft falls with the square of n but lifts the second tone: n = 2 gives 0.4 and n = 3
    /// about 0.11.
    /// </summary>
    static readonly Wave
        Pure = Tones(1, 0.12f, 0.04f),
        Round = Tones(1, 0.35f, 0.12f, 0.04f),
        Airy = Tones(1, 0.55f, 0.3f, 0.12f, 0.06f, 0.03f),
        Hollow = Tones(1, 0.04f, 0.5f, 0.05f, 0.3f, 0.06f, 0.14f, 0.04f, 0.06f),
        HollowSoft = Tones(1, 0.02f, 0.25f, 0.02f, 0.06f),
        Nasal = Tones(0.8f, 0.9f, 1, 0.8f, 0.45f, 0.3f, 0.25f, 0.15f, 0.1f, 0.06f, 0.04f),
        NasalSoft = Tones(1, 0.8f, 0.5f, 0.25f, 0.1f),
        Vowel = Tones(1, 0.75f, 0.55f, 0.2f, 0.1f, 0.05f, 0.05f, 0.06f, 0.04f),
        Brassy = Tones(0.9f, 1, 0.95f, 0.8f, 0.66f, 0.52f, 0.4f, 0.3f, 0.22f, 0.16f, 0.11f, 0.08f, 0.05f),
        Bowed = new(static n => n > 40 ? 0 : 1f / n * Curve.Exp2(-n / 9f) * (n % 5 == 0 ? 0.6f : 1)),
        BowedSoft = new(static n => n > 14 ? 0 : 1f / (n * n) * (n == 2 ? 1.6f : 1));

    /// <summary>
    /// Strengths are counted from 1: Tones(1, 0.12f, 0.04f) gives 0.12 for n = 2 and 0 from n = 4
    /// on, so a short list simply ends the tones there. An n of 0 would index before the array and
    /// throw. A 0 inside the list leaves a gap, as in the organ's soft wave: nothing for n = 5 to
    /// 7, then 0.25 for n = 8. The lambda keeps hold of the array itself, so a caller that passes
    /// one in must not change it while the wave may still ask.
    /// </summary>
    static Wave Tones(params float[] strengths) => new(n => n <= strengths.Length ? strengths[n - 1] : 0);

    /// <summary>
    /// Where Players is above 1, Gain and Pan describe the whole group, and Seats works out each
    /// member: "strings" with 3 players, Spread 0.2 and Gain 0.75 becomes pans of -0.45, 0 and
    /// 0.45, tunings of -0.1, 0 and 0.1 half tones, and a gain of 0.75 / 1.73, about 0.43 each. A
    /// group's own Pan therefore needs 0.45 of room on both sides to stay within -1 to 1. The Burst
    /// drums play their listed hertz at key 60 only; "kick" at key 48 glides from 75 instead of
    /// 150.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Instrument> Players = new Dictionary<string, Instrument>
    {
        ["flute"] = new Held(Pure, Airy) { Scoop = 0.15f, Attack = 0.06f, Release = 0.12f, Vibrato = 0.16f, Breath = 0.05f, Pan = -0.15f, Gain = 1.05f },
        ["whistle"] = new Held(Pure, Round) { Scoop = 0.4f, Attack = 0.03f, Release = 0.09f, Vibrato = 0.2f, Breath = 0.08f, Pan = 0.1f, Gain = 0.9f },
        ["ocarina"] = new Held(Pure, Pure) { Scoop = 0.3f, Attack = 0.05f, Release = 0.12f, Vibrato = 0.14f, Breath = 0.04f, Gain = 1.1f },
        ["clarinet"] = new Held(HollowSoft, Hollow) { Scoop = 0.15f, Attack = 0.05f, Release = 0.1f, Vibrato = 0.05f, Pan = 0.2f },
        ["oboe"] = new Held(NasalSoft, Nasal) { Scoop = 0.2f, Attack = 0.05f, Release = 0.1f, Vibrato = 0.14f, Pan = 0.15f, Gain = 0.8f },
        ["horn"] = new Held(Round, Vowel) { Scoop = 0.2f, Attack = 0.08f, Release = 0.18f, Players = 2, Spread = 0.07f, Pan = -0.3f, Gain = 1.05f },
        ["trumpet"] = new Held(Vowel, Brassy) { Scoop = 0.25f, Attack = 0.035f, Release = 0.1f, Vibrato = 0.08f, Sustain = 0.8f, Pan = 0.25f, Gain = 1.1f },
        ["brass"] = new Held(Vowel, Brassy) { Attack = 0.04f, Release = 0.14f, Sustain = 0.7f, Players = 3, Spread = 0.12f, Pan = 0.2f, Gain = 0.95f },
        ["violin"] = new Held(BowedSoft, Bowed) { Scoop = 0.25f, Attack = 0.07f, Release = 0.14f, Vibrato = 0.2f, Players = 2, Spread = 0.06f, Pan = -0.25f, Gain = 0.85f },
        ["strings"] = new Held(BowedSoft, Bowed) { Attack = 0.22f, Release = 0.5f, Vibrato = 0.1f, Players = 3, Spread = 0.2f, Gain = 0.75f },
        ["spiccato"] = new Held(BowedSoft, Bowed) { Attack = 0.015f, Release = 0.1f, Sustain = 0.3f, Decay = 0.18f, Players = 2, Spread = 0.14f, Pan = -0.2f, Gain = 1.6f },
        ["cello"] = new Held(BowedSoft, Bowed) { Scoop = 0.2f, Attack = 0.09f, Release = 0.2f, Vibrato = 0.14f, Pan = 0.15f, Gain = 1.2f },
        ["choir"] = new Held(Round, Vowel) { Attack = 0.3f, Release = 0.6f, Vibrato = 0.14f, Players = 3, Spread = 0.24f, Breath = 0.01f, Gain = 0.8f },
        ["glass"] = new Held(Pure, Round) { Attack = 0.4f, Release = 0.8f, Players = 2, Spread = 0.1f, Gain = 0.7f },
        ["accordion"] = new Held(NasalSoft, Bowed) { Attack = 0.04f, Release = 0.07f, Players = 2, Spread = 0.18f, Gain = 0.7f, Pan = 0.1f },
        ["organ"] = new Held(Tones(1, 0.8f, 0, 0.5f, 0, 0, 0, 0.25f), Tones(1, 0.9f, 0.3f, 0.7f, 0, 0.3f, 0, 0.4f)) { Attack = 0.03f, Release = 0.1f, Sustain = 1, Gain = 0.6f },

        ["harp"] = new Plucked { Ring = 3.2f, Damp = 1.1f, Bright = 0.35f, Place = 0.4f, Pan = -0.35f, Gain = 0.75f },
        ["guitar"] = new Plucked { Ring = 2.4f, Damp = 0.4f, Bright = 0.6f, Place = 0.22f, Pan = 0.3f, Gain = 1.05f },
        ["lute"] = new Plucked { Ring = 1.5f, Damp = 0.5f, Bright = 0.75f, Place = 0.13f, Pan = 0.25f, Gain = 1.05f },
        ["pizzicato"] = new Plucked { Ring = 0.55f, Damp = 0.4f, Bright = 0.2f, Place = 0.3f, Pan = -0.1f, Gain = 1.7f },
        ["bass"] = new Plucked { Ring = 1.8f, Damp = 0.15f, Bright = 0.25f, Place = 0.25f, Gain = 1.9f },

        ["celesta"] = new Struck(new Part(1, 1, 1.6f), new(2, 0.12f, 0.9f), new(4, 0.22f, 0.5f)) { Pan = 0.3f, Gain = 1.3f },
        ["glock"] = new Struck(new Part(1, 1, 1.8f), new(2.76f, 0.4f, 0.7f), new(5.4f, 0.2f, 0.3f)) { Click = 0.02f, Pan = 0.35f, Gain = 0.95f },
        ["musicbox"] = new Struck(new Part(1, 1, 1.4f), new(3.01f, 0.25f, 0.6f), new(6.2f, 0.12f, 0.2f)) { Click = 0.02f, Pan = 0.1f, Gain = 1.45f },
        ["marimba"] = new Struck(new Part(1, 1, 0.7f), new(3.93f, 0.35f, 0.18f), new(9.2f, 0.1f, 0.06f)) { Click = 0.04f, Pan = -0.2f, Gain = 2.1f },
        ["piano"] = new Struck(new Part(1, 1, 2.6f), new(2.001f, 0.55f, 2), new(3.004f, 0.3f, 1.5f), new(4.01f, 0.2f, 1.1f), new(5.02f, 0.12f, 0.8f), new(6.03f, 0.08f, 0.6f)) { Click = 0.015f, Damp = 0.3f, Gain = 1.35f, Pan = -0.05f },
        ["bell"] = new Struck(new Part(0.5f, 0.3f, 3.5f), new(1, 1, 3), new(1.19f, 0.35f, 2.2f), new(1.5f, 0.25f, 1.8f), new(2, 0.5f, 1.6f), new(2.74f, 0.25f, 1), new(3.76f, 0.15f, 0.6f)) { Click = 0.03f, Gain = 1.1f },
        ["timpani"] = new Struck(new Part(1, 1, 1.3f), new(1.5f, 0.5f, 0.9f), new(1.98f, 0.3f, 0.6f), new(2.44f, 0.2f, 0.4f)) { Click = 0.12f, Gain = 2.2f },

        ["kick"] = new Burst { Tone = 1.1f, ToneSeconds = 0.3f, Pitch = (150, 45), Glide = 0.35f, Air = 0.15f, AirSeconds = 0.03f, Band = (3000, 1000), Gain = 1.5f },
        ["taiko"] = new Burst { Tone = 0.8f, ToneSeconds = 0.6f, Pitch = (130, 62), Glide = 0.3f, Air = 0.4f, AirSeconds = 0.09f, Band = (900, 300), Gain = 0.85f },
        ["tom"] = new Burst { Tone = 0.9f, ToneSeconds = 0.35f, Pitch = (210, 110), Glide = 0.5f, Air = 0.2f, AirSeconds = 0.05f, Band = (1500, 700), Pan = 0.3f },
        ["snare"] = new Burst { Tone = 0.5f, ToneSeconds = 0.11f, Pitch = (260, 170), Air = 0.55f, AirSeconds = 0.2f, Band = (3200, 2600), Width = 0.9f, Gain = 0.8f, Pan = 0.05f },
        ["drum"] = new Burst { Tone = 0.35f, ToneSeconds = 0.09f, Pitch = (330, 230), Air = 0.4f, AirSeconds = 0.14f, Band = (2400, 1900), Gain = 0.7f, Pan = -0.1f },
        ["hat"] = new Burst { Air = 0.4f, AirSeconds = 0.06f, Band = (9000, 9000), Width = 0.8f, Gain = 0.5f, Pan = -0.3f },
        ["ride"] = new Burst { Air = 0.3f, AirSeconds = 0.3f, Band = (8000, 7000), Width = 0.5f, Gain = 0.4f, Pan = 0.35f },
        ["shaker"] = new Burst { Air = 0.4f, AirSeconds = 0.08f, Attack = 0.025f, Band = (6500, 7500), Width = 0.7f, Gain = 0.5f, Pan = 0.4f },
        ["tambourine"] = new Burst { Air = 0.5f, AirSeconds = 0.16f, Band = (7800, 8600), Width = 0.25f, Gain = 0.45f, Pan = -0.4f },
        ["crash"] = new Burst { Air = 0.7f, AirSeconds = 2, Attack = 0.003f, Band = (4400, 5200), Width = 0.9f, Gain = 1.1f, Pan = -0.25f },
        ["clap"] = new Burst { Air = 0.9f, AirSeconds = 0.13f, Attack = 0.008f, Band = (1500, 1300), Width = 0.6f, Gain = 0.7f, Pan = 0.2f },
        ["block"] = new Struck(new Part(1, 1, 0.12f), new(1.6f, 0.4f, 0.06f)) { Click = 0.05f, Gain = 0.8f, Pan = 0.3f },
        ["triangle"] = new Struck(new Part(1, 0.6f, 1.3f), new(1.43f, 0.5f, 1), new(2.1f, 0.5f, 0.9f)) { Gain = 0.25f, Pan = 0.45f },
    };

    /// <summary>The same with everybody in their place.</summary>
    public static readonly IReadOnlyDictionary<string, Instrument[]> Seats = Players.ToDictionary(static p => p.Key, static p => p.Value.Seats().ToArray());
}
