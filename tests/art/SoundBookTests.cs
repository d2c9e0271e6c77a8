/*
 * Listens to what SoundBook makes by measuring the samples: loudness, silence, length and clicks.
 * Samples turns a file into numbers for the left channel, and Peak, Strength and Jump reduce those
 * to one value each for the tests to bound. The tests share one Book and ask it from several
 * threads; only the test for equal bytes makes new ones.
 */
using System.Runtime.InteropServices;
using Veylorn.Art;

namespace Veylorn.Tests;

public class SoundBookTests
{
    /// <summary>
    /// These are the pieces that repeat, so intros are left out and tested against their loops
    /// further down.
    /// </summary>
    static readonly string[] Music =
    [
        "BGM_TITLE_QX4", "BGM_MENU", "BGM_MENU_QX3", "BGM_MENU_QX4", "BGM_FIELD_01_LOOP", "BGM_FIELD_02", "BGM_FIELD_QX3", "BGM_FIELD_QX4", "BGM_FIELD_ARENA", "BGM_FIELD_DUELGATE",
        "BGM_FIELD_SYUTSUGEKI", "BGM_BATTLE_SYUTSUGEKI", "BGM_FIELD_TOUBATU_01", "BGM_FIELD_UZU", "BGM_FIELD_VEYLORN", "BGM_FIELD_VEYLORN_EX", "BGM_NewRaid", "BGM_BATTLE_01_LOOP",
        "BGM_BATTLE_04", "BGM_BATTLE_UZU", "BGM_BOSS_01_LOOP", "BGM_BOSS_02", "BGM_BOSS_03", "BGM_CASINO_01", "BGM_ROULETTE", "BGM_SHOP_01", "BGM_HONBU_01", "BGM_PROLOGUE", "BGM_WIN_LOOP",
        "BGM_CALM", "BGM_SAD", "BGM_TENSION", "BGM_FESTIVAL",
    ];

    static readonly SoundBook Book = new();

    /// <summary>The left channel of a file.</summary>
    static float[] Samples(string name)
    {
        // Skips the 44 bytes of header; what follows are 16-bit values, left and right in turn. A
        // name that Find doesn't know makes this throw, so callers ask only for known ones.
        var samples = MemoryMarshal.Cast<byte, short>(Book.Find(name).AsSpan(44));
        var left = new float[samples.Length / 2];
        for (var i = 0; i < left.Length; i++)
            left[i] = samples[i * 2] / 32768f;
        return left;
    }

    /// <summary>
    /// The lowest sample counts too, since a wave may swing further down than up.
    /// </summary>
    static float Peak(float[] samples) => Math.Max(samples.Max(), -samples.Min());

    static float Strength(ReadOnlySpan<float> samples)
    {
        // Root of the mean square, which follows loudness better than the peak does. It needs at
        // least one sample.
        var sum = 0f;
        foreach (var sample in samples)
            sum += sample * sample;
        return MathF.Sqrt(sum / samples.Length);
    }

    /// <summary>How far one moment lies from the next, beside the steps around them; a click is far above 1.</summary>
    static float Jump(float[] before, float[] after)
    {
        const int around = 4000;
        var most = 0f;
        // The largest step within the last 4000 samples before the seam and the first 4000 after
        // it. Both sides need that many.
        for (var i = 1; i < around; i++)
            most = Math.Max(most, Math.Max(Math.Abs(before[^i] - before[^(i + 1)]), Math.Abs(after[i] - after[i - 1])));
        // With steps of up to 0.02 around it, a seam of 0.03 gives 1.5 and fails the tests' limit
        // of 1.2.
        return Math.Abs(after[0] - before[^1]) / most;
    }

    [Fact]
    public void Music_is_even_never_breaks_off_and_repeats_without_a_seam()
    {
        var pieces = Music.AsParallel().WithDegreeOfParallelism(3).Select(name =>
        {
            var samples = Samples(name);
            // One value for each second. The last chunk is dropped because it may be shorter: 60.5
            // seconds give 61 chunks, of which 60 count.
            var seconds = samples.Chunk(44100).SkipLast(1).Select(second => Strength(second)).ToArray();
            // Jump gets the same samples twice, which sets the end of the piece against its own
            // start. Only numbers are returned, so the samples needn't be kept.
            return (Name: name, Seconds: seconds.Length, Peak: Peak(samples), Strength: MathF.Sqrt(seconds.Average(strength => strength * strength)), Quietest: seconds.Min(), Jump: Jump(samples, samples));
        }).ToArray();

        Assert.All(pieces, piece =>
        {
            Assert.InRange(piece.Seconds, 40, 130);
            Assert.InRange(piece.Peak, 0.2f, 0.95f);
            Assert.True(piece.Quietest > 0.01f, $"{piece.Name} falls silent");
            Assert.True(piece.Jump < 1.2f, $"{piece.Name} clicks when it repeats");
        });
        // The loudest piece stays below 1.6 times the softest, about 4 decibels, so a change of
        // music doesn't startle.
        Assert.True(pieces.Max(piece => piece.Strength) < 1.6f * pieces.Min(piece => piece.Strength));
    }

    [Theory]
    [InlineData("BGM_BOSS_01")]
    [InlineData("BGM_WIN")]
    public void An_intro_passes_into_its_loop(string piece) =>
        Assert.InRange(Jump(Samples(piece + "_INTRO"), Samples(piece + "_LOOP")), 0, 1.2f);

    /// <summary>
    /// The folder may stand before the name, as here, or be left out, as in the other tests. Case
    /// doesn't count, and invented effects and voices still sound, but invented music doesn't.
    /// </summary>
    [Theory]
    [InlineData("SE/SE_FIX", true)]
    [InlineData("SE/se_fix", true)]
    [InlineData("SE/SE_NOBODY_THOUGHT_OF_THIS", true)]
    [InlineData("SE/JINGLE_LEVEL_UP", true)]
    [InlineData("Voice/VOICE_07015_1", true)]
    [InlineData("Voice/VOICE_ALDRA_01", true)]
    [InlineData("Voice/VOICE_", true)]
    [InlineData("BGM/BGM_MENU_INTRO", false)]
    [InlineData("BGM/BGMTable", false)]
    [InlineData("MISSING", false)]
    [InlineData("", false)]
    public void Whatever_is_named_like_a_sound_can_be_heard(string path, bool isKnown) =>
        Assert.Equal(isKnown, Book.Find(path) is not null && Peak(Samples(path)) > 0.05f);

    [Fact]
    public void The_same_name_gives_the_same_bytes_from_any_thread()
    {
        string[] names = ["SE_TOUCH", "SE_EXPLOSION", "JINGLE_CHAPTER_YURI", "VOICE_07015_2", "BGM_WIN_INTRO"];
        var first = names.Select(name => new SoundBook().Find(name)!).ToArray();

        var again = names.Concat(names).AsParallel().AsOrdered().Select(name => new SoundBook().Find(name)!).ToArray();

        Assert.All(again.Index(), file => Assert.True(first[file.Index % names.Length].AsSpan().SequenceEqual(file.Item)));
        // Another number in the name must give another voice.
        Assert.False(Book.Find("VOICE_07015_1").AsSpan().SequenceEqual(Book.Find("VOICE_07016_1")));
    }

    [Fact]
    public void Every_effect_can_be_played() =>
        Assert.All(Cues.Effects.AsParallel().Select(name => (Name: name, Samples: Samples(name))), effect =>
        {
            Assert.InRange(Peak(effect.Samples), 0.03f, 0.95f);
            // Counts one channel only, so the range is from about 0.09 to 5 seconds.
            Assert.InRange(effect.Samples.Length, 4000, 44100 * 5);
        });
}
