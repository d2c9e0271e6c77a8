/*
 * Maps the sound names used in effect rows to ready-made instruments: mostly bursts of gliding
 * tone and moving noise, with a few struck, plucked and throat sounds among them. Effect.Read
 * looks here first and turns to Orchestra.Players only when a name is missing, so a name added
 * here hides an orchestra player of the same name in effects. Effect.Play then asks the chosen
 * instrument for its length, has it write each note into a shared scratch buffer, and mixes that
 * with the entry's gain and pan. One instance serves all strokes that name it.
 */
using Part = Veylorn.Art.Struck.Part;

namespace Veylorn.Art;

/// <summary>What effects are made of besides the orchestra: wood, steel, air, fire. Key 60 plays them as they are.</summary>
static class Blows
{
    /// <summary>
    /// A name must hold no space, colon or any of ~ @ * =, since Effect.Read cuts its text at
    /// these, and its case must match. Writing a name twice raises no error: the later entry wins.
    /// A Burst ignores how long it is held and lasts Attack plus the longer of its sounding parts;
    /// "paper" leaves Tone at 0, so it lasts 0.05 + 0.22 = 0.27 seconds. Keys move tone and noise
    /// together: "tap" at key 72 glides from 1900 to 1240 hertz. Glide ends the slide early: the
    /// tone of "knock" reaches 190 hertz after 0.4 * 0.121, about 0.048 seconds.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Instrument> Players = new Dictionary<string, Instrument>
    {
        ["tap"] = new Burst { Tone = 0.8f, ToneSeconds = 0.06f, Pitch = (950, 620), Air = 0.15f, AirSeconds = 0.015f, Band = (4000, 3000) },
        ["pop"] = new Burst { Tone = 0.8f, ToneSeconds = 0.09f, Pitch = (420, 900) },
        ["knock"] = new Burst { Tone = 0.9f, ToneSeconds = 0.12f, Pitch = (330, 190), Glide = 0.4f, Air = 0.2f, AirSeconds = 0.03f, Band = (1800, 900) },
        ["paper"] = new Burst { Air = 0.5f, AirSeconds = 0.22f, Attack = 0.05f, Band = (2300, 4200), Width = 0.8f },
        ["stamp"] = new Burst { Tone = 1, ToneSeconds = 0.16f, Pitch = (210, 70), Glide = 0.3f, Air = 0.5f, AirSeconds = 0.05f, Band = (1400, 500) },

        ["swish"] = new Burst { Air = 0.8f, AirSeconds = 0.16f, Attack = 0.05f, Band = (1200, 4200), Width = 0.45f },
        ["whoosh"] = new Burst { Air = 0.9f, AirSeconds = 0.4f, Attack = 0.16f, Band = (500, 2400), Width = 0.5f },
        ["sink"] = new Burst { Air = 0.9f, AirSeconds = 0.5f, Attack = 0.08f, Band = (3000, 350), Width = 0.5f },
        ["gust"] = new Burst { Air = 0.9f, AirSeconds = 1.1f, Attack = 0.4f, Band = (350, 1300), Width = 0.4f },
        ["steam"] = new Burst { Air = 0.5f, AirSeconds = 0.6f, Attack = 0.03f, Band = (4800, 3000), Width = 0.8f },

        ["slash"] = new Burst { Air = 1, AirSeconds = 0.2f, Attack = 0.012f, Band = (4600, 1000), Width = 0.35f },
        ["steel"] = new Struck(new Part(1, 0.6f, 0.5f), new(1.52f, 0.7f, 0.42f), new(2.43f, 0.6f, 0.3f), new(3.37f, 0.5f, 0.22f), new(4.81f, 0.4f, 0.15f)) { Click = 0.2f, Gain = 1.5f },
        ["anvil"] = new Struck(new Part(1, 0.8f, 1.2f), new(1.81f, 0.6f, 0.9f), new(2.77f, 0.6f, 0.7f), new(4.13f, 0.5f, 0.45f), new(5.9f, 0.3f, 0.25f)) { Click = 0.4f, Gain = 0.6f },
        ["punch"] = new Burst { Tone = 1.1f, ToneSeconds = 0.14f, Pitch = (230, 62), Glide = 0.4f, Air = 0.8f, AirSeconds = 0.07f, Band = (1700, 600), Width = 0.8f },
        ["thud"] = new Burst { Tone = 1.1f, ToneSeconds = 0.26f, Pitch = (130, 42), Glide = 0.4f, Air = 0.5f, AirSeconds = 0.12f, Band = (700, 200) },
        ["crack"] = new Burst { Air = 1.2f, AirSeconds = 0.09f, Band = (3000, 1300), Width = 0.7f },
        ["shot"] = new Burst { Tone = 0.9f, ToneSeconds = 0.12f, Pitch = (420, 70), Glide = 0.4f, Air = 1.3f, AirSeconds = 0.3f, Band = (2900, 350), Width = 0.8f },
        ["blast"] = new Burst { Tone = 1, ToneSeconds = 0.7f, Pitch = (110, 32), Glide = 0.5f, Air = 1.3f, AirSeconds = 1.1f, Band = (2600, 130), Width = 0.9f },
        ["rumble"] = new Burst { Tone = 0.5f, ToneSeconds = 1.3f, Pitch = (58, 44), Tremble = (19, 0.2f), Air = 0.8f, AirSeconds = 1.5f, Attack = 0.1f, Band = (260, 110), Width = 0.5f },
        ["bowstring"] = new Plucked { Ring = 0.35f, Damp = 0.2f, Bright = 0.8f, Place = 0.5f },

        ["spark"] = new Burst { Air = 0.7f, AirSeconds = 0.05f, Band = (5200, 6400), Width = 0.3f },
        ["zap"] = new Burst { Tone = 0.5f, ToneSeconds = 0.28f, Pitch = (1900, 260), Edge = 0.8f, Tremble = (43, 0.25f), Air = 0.4f, AirSeconds = 0.2f, Band = (4800, 2200) },
        ["ray"] = new Burst { Tone = 0.35f, ToneSeconds = 0.5f, Pitch = (1300, 480), Edge = 0.4f, Tremble = (28, 0.03f), Air = 0.2f, AirSeconds = 0.5f, Band = (3800, 2200), Width = 0.3f },
        ["charge"] = new Burst { Tone = 0.4f, ToneSeconds = 0.35f, Attack = 0.5f, Pitch = (190, 820), Edge = 0.25f, Tremble = (14, 0.03f), Air = 0.35f, AirSeconds = 0.35f, Band = (700, 4500), Width = 0.4f },
        ["flame"] = new Burst { Air = 1, AirSeconds = 0.7f, Attack = 0.08f, Band = (1500, 420), Width = 0.7f, Tone = 0.3f, ToneSeconds = 0.4f, Pitch = (95, 50) },
        ["drop"] = new Burst { Tone = 0.7f, ToneSeconds = 0.11f, Pitch = (380, 1150) },
        ["splash"] = new Burst { Air = 1, AirSeconds = 0.45f, Attack = 0.012f, Band = (900, 3200), Width = 0.8f, Tone = 0.4f, ToneSeconds = 0.12f, Pitch = (260, 90) },
        ["ice"] = new Struck(new Part(1, 1, 0.9f), new(1.34f, 0.6f, 0.7f), new(2.12f, 0.5f, 0.5f), new(3.3f, 0.4f, 0.3f)) { Click = 0.12f, Gain = 0.5f },
        ["coin"] = new Struck(new Part(1, 0.7f, 0.35f), new(1.47f, 0.8f, 0.45f), new(2.09f, 0.6f, 0.3f), new(3.2f, 0.3f, 0.15f)) { Click = 0.08f, Gain = 0.9f },
        ["murmur"] = new Throat(1.05f, "aoeua") { Rise = 1.5f, Fall = -2, Gain = 0.5f },
        ["shout"] = new Throat(1.1f, "ea") { Rise = 4, Fall = 1, Breath = 0.25f, Gain = 0.6f },
    };
}
