/*
 * Plays a steady tone and mixes it into arrays instead of a device, so that gaps, clicks and wrong
 * loudness show up as numbers. A source is told what to do, World.RunFrame passes that on, and
 * Speakers.Mix then fills the array with left and right samples in turn; its second argument
 * counts such pairs. The last test leaves the mixer out and opens sound files made by hand.
 */
using System.Buffers.Binary;

namespace Veylorn.Tests;

public sealed class SoundTests : IDisposable
{
    readonly SceneObject _player = new("player");

    public void Dispose() => World.Reset();

    AudioSource Source(float seconds, bool loop = false)
    {
        // A sample of 16384 is half of the 16-bit range and is heard as 0.5, the value the tests
        // look for.
        var source = _player.Add<AudioSource>();
        (source.Clip, source.Loop) = (new("tone", 22050, 1, [.. Enumerable.Repeat((short)16384, (int)(22050 * seconds))]), loop);
        return source;
    }

    static void Run(float seconds)
    {
        // The small deduction keeps a product that rounds to just above a whole number from adding
        // a frame.
        for (var i = 0; i < seconds * Time.FramesPerSecond - 0.01f; i++)
            World.RunFrame();
    }

    [Fact]
    public void An_intro_runs_into_its_loop_without_a_gap()
    {
        var (intro, main) = (Source(0.51f), Source(0.25f, loop: true));
        intro.Play();
        main.PlayDelayed(intro.Clip!.Length);
        World.RunFrame();

        var heard = new float[Speakers.Rate * 2];
        Speakers.Mix(heard, Speakers.Rate);
        Assert.All(heard, static value => Assert.Equal(0.5f, value, 3));
        Assert.False(intro.IsPlaying);
        // After one second the loop has run for 0.49, one round of 0.25 and 0.24 of the next.
        Assert.Equal((1 - 0.51f) % 0.25f, main.Time, 3);
    }

    [Fact]
    public void Time_passes_without_a_device_and_a_pause_keeps_the_place()
    {
        const float day = 24 * 60 * 60;
        // After a day a float clock in seconds moves only in steps of 1/128, too coarse for the
        // places checked below.
        World.RunFrame(day);
        var source = Source(1);
        source.PlayDelayed(0.5f);
        Run(0.3f);
        // A source that waits for its delay counts as playing, at time 0.
        Assert.True(source is { IsPlaying: true, Time: 0 });
        Run(0.5f);
        source.Pause();
        var place = source.Time;
        // 0.8 seconds have passed, 0.5 of them as delay, so about 0.3 has been played.
        Assert.InRange(place, 0.2f, 0.31f);
        Run(1);
        Assert.False(source.IsPlaying);
        Assert.Equal(place, source.Time);

        source.Play();
        source.Pitch = 2;
        // At double pitch half a second covers a whole one, more than the 0.7 left, so the source
        // ends and goes back to 0.
        Run(0.5f);
        Assert.True(source is { IsPlaying: false, Time: 0 });
    }

    [Fact]
    public void A_sound_at_a_place_is_heard_from_its_side()
    {
        new SceneObject("ears").Add<AudioListener>();
        _player.LocalPosition = new(5, 0, 0);
        var source = Source(1);
        (source.SpatialBlend, source.Rolloff, source.MaxDistance) = (1, Rolloff.Linear, 9);
        source.Play();
        World.RunFrame();
        var heard = new float[2];
        Speakers.Mix(heard, 1);
        // At distance 5 the linear falloff leaves half of the 0.5. The right ear, on the side of
        // the source, gets all of that and the left a fifth.
        Assert.Equal(0.25f, heard[1], 3);
        Assert.Equal(0.05f, heard[0], 3);
    }

    [Fact]
    public void What_is_cut_off_or_goes_on_does_not_click()
    {
        var source = Source(1);
        source.Play();
        World.RunFrame();
        var heard = new float[2000];
        Speakers.Mix(heard, 1000);
        foreach (var cut in new[] { source.Pause, source.Play, source.Stop })
        {
            var last = heard[^1];
            cut();
            World.RunFrame();
            heard.AsSpan().Clear();
            Speakers.Mix(heard, 1000);
            // Compares with the sample two places back, the previous one of the same ear. At 0.003
            // each, a fade from 0.5 takes at least 167 pairs and fits well into the 1000.
            Assert.All(heard.Index().Skip(2), value => Assert.InRange(Math.Abs(value.Item - heard[value.Index - 2]), 0, 0.003f));
            Assert.Equal(last, heard[0], 2);
        }
        Assert.Equal(0, heard[^1]);
    }

    [Fact]
    public void Many_sounds_at_once_stay_whole()
    {
        var clip = Source(0.1f).Clip;
        for (var i = 0; i < 16; i++)
        {
            var source = Source(0);
            source.Clip = clip;
            source.Play();
        }
        World.RunFrame();
        var heard = new float[Speakers.Rate];
        Speakers.Mix(heard, heard.Length / 2);
        // Sixteen tones of 0.5 would add up to 8; the mix has to hold them at 2.
        Assert.Equal(0.5f * 4, heard[0], 3);

        // The tone lasts 0.1 seconds, so the second half of the array is free for a quieter
        // passage behind the peak.
        heard.AsSpan(Speakers.Rate / 2).Fill(0.5f);
        new Limiter().Pass(heard);
        Assert.InRange(heard.Max(), 0.9f, 0.96f);
        // What follows is soon as loud as it was.
        Assert.Equal(0.5f, heard[^1], 2);
    }

    [Fact]
    public void Music_streams_from_a_file_and_broken_files_are_none()
    {
        var wav = new byte[44 + 8];
        "RIFF....WAVEfmt "u8.CopyTo(wav);
        BinaryPrimitives.WriteInt32LittleEndian(wav.AsSpan(16), 16);
        BinaryPrimitives.WriteInt16LittleEndian(wav.AsSpan(22), 2);
        BinaryPrimitives.WriteInt32LittleEndian(wav.AsSpan(24), 8);
        BinaryPrimitives.WriteInt16LittleEndian(wav.AsSpan(34), 16);
        "data"u8.CopyTo(wav.AsSpan(36));
        // 8 bytes in 2 channels of 16 bits are 2 pairs, which last 0.25 seconds at a rate of 8.
        // The byte rate in the header stays zero, so the length cannot come from there.
        BinaryPrimitives.WriteInt32LittleEndian(wav.AsSpan(40), 8);

        var path = Path.GetTempFileName();
        File.WriteAllBytes(path, wav);
        Assert.Equal(0.25f, AudioClip.Open("a", path)?.Length);
        Assert.Equal(0.25f, AudioClip.Read("a", wav)?.Length);
        // Eight bits a sample are not supported and give null, as do a file too short for a header
        // and a missing one.
        wav[34] = 8;
        Assert.Null(AudioClip.Read("a", wav));
        File.WriteAllBytes(path, [1, 2, 3]);
        Assert.Null(AudioClip.Open("a", path));
        File.Delete(path);
        Assert.Null(AudioClip.Open("a", path));
    }
}
