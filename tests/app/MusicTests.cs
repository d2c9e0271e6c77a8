/*
 * Tests background music and sound effects on a stage whose frames are run by hand. The
 * constructor replaces the sound loader with one that gives a silent clip of one second for any
 * path, or null for a path ending in MISSING, and Dispose puts the old loader back. Loading goes
 * on beside the frames, so tests first use WaitFor until a cue plays and then Run for an exact
 * stretch of time. The expected places and volumes follow from the one-second length.
 */
using System.Numerics;

namespace Veylorn.Tests;

public sealed class MusicTests : IDisposable
{
    /// <summary>
    /// Taken before the constructor body replaces the static loader, so that Dispose can return it.
    /// </summary>
    readonly Func<string, AudioClip?> _sounds = Artwork.Sounds;
    readonly Stage _stage = Stage.Open();

    public MusicTests()
    {
        DataManager.Reset();
        LocalSettings.Open(null);
        // Sounds are read beside the game.
        _stage.Pace = TimeSpan.FromMilliseconds(1);
        // Every one is a second long.
        Artwork.Sounds = path => path.EndsWith("MISSING", StringComparison.Ordinal) ? null : new(Path.GetFileName(path), 1000, 1, new short[1000]);
    }

    public void Dispose()
    {
        _stage.Dispose();
        Artwork.Sounds = _sounds;
        DataManager.Clock = TimeProvider.System;
        DataManager.Reset();
        LocalSettings.Open(null);
    }

    static BgmPlayer Music => SoundManager.GetBgmPlayer();
    static SePlayer Effects => SoundManager.GetSePlayer();

    void WaitFor(string cue) => _stage.WaitUntil(() => Music.IsPlaying(cue), 60, cue);

    /// <summary>
    /// Rounds up to whole frames, so at least the time asked for goes by.
    /// </summary>
    void Run(float seconds) => _stage.Run((int)MathF.Ceiling(seconds * Time.FramesPerSecond));

    [Fact]
    public void The_menu_has_the_music_of_its_map()
    {
        // The map has to be set before Play, as it decides that BGM_MENU becomes BGM_MENU_QX3.
        SequenceManager.SetPrefsSequenceMap(1);
        Music.Play("BGM_MENU", 0.5f);
        WaitFor("BGM_MENU_QX3");
        Assert.True(Music.IsPlayingMenuBgm());

        Run(0.2f);
        var source = Music.Object.GetAllBelow<AudioSource>().Single(source => source.Clip is not null);
        var place = source.Time;
        // Asking again for what already plays must not restart it: the source is simply 0.2
        // seconds further on.
        Music.Play("BGM_MENU");
        Run(0.2f);
        Assert.Equal(place + 0.2f, source.Time, 2);
        Music.SetUserBGMVolume(0.5f);
        Assert.Equal(0.25f, source.Volume);
    }

    [Fact]
    public void An_intro_leads_into_the_loop_and_a_fade_keeps_the_place()
    {
        Music.PlayIntroLoop("INTRO", "LOOP");
        // LOOP counts as playing while its intro still sounds, which is why the intro's source can
        // be examined below.
        WaitFor("LOOP");
        var (main, intro) = (Music.Object.GetAllBelow<AudioSource>()[0], Music.Object.GetAllBelow<AudioSource>()[1]);
        Run(0.3f);
        // With stop: false the music is held at its place, about 0.3 + 0.2 = 0.5 seconds into the
        // intro, and FadeIn goes on from there.
        Music.FadeOut(0.2f, stop: false);
        // A paused battle doesn't hold the music back.
        Time.Scale = 0;
        Run(0.3f);
        Assert.False(Music.IsPlaying());
        Assert.InRange(intro.Time, 0.4f, 0.6f);
        Music.FadeIn(0.2f, 0);
        Run(0.2f);
        Assert.Equal((true, 1f), (intro.IsPlaying, Music.GetCurrentVolume()));
        // The intro has run for about 0.5 + 0.2 seconds, so 0.8 more carries it past its end and
        // leaves the loop near 0.5.
        Run(0.8f);
        Assert.Equal((false, true), (intro.IsPlaying, main.IsPlaying));
        Assert.InRange(main.Time, 0.1f, 0.7f);
        // The next scene wants what the last one fades out, or has lowered for a jingle.
        foreach (var lower in new[] { () => Music.FadeOut(0.2f), () => Music.FadeOut(0.1f, volume: 0.25f) })
        {
            lower();
            Run(0.15f);
            // Asking for the same pair must lift the volume and keep the loop going. Had the intro
            // started over, its full second would still be running after 0.7 and main would be
            // silent.
            Music.PlayIntroLoop("INTRO", "LOOP");
            Run(0.7f);
            Assert.Equal((true, 1f), (main.IsPlaying, Music.GetCurrentVolume()));
        }
        // A fade that stops also drops the name, so nothing counts as current afterwards.
        Music.FadeOut(0.1f);
        Run(0.2f);
        Assert.Null(Music.GetPlayName());
    }

    [Fact]
    public void Music_that_was_faded_out_while_it_loaded_waits_to_be_faded_in()
    {
        Music.Play("A");
        Music.FadeOut(1, stop: false);
        // Three more frames after the clip is there give the music the chance to start wrongly.
        _stage.WaitUntil(() => BgmPlayer.FindClip("A"), 60).Run(3);
        Assert.False(Music.IsPlaying());
        Music.FadeIn(1);
        WaitFor("A");
        Music.Play("B");
        // This fade is of the stopping kind and B is still loading, so B must not be heard even
        // before the fade's second is over.
        Music.FadeOut(1);
        Run(0.5f);
        Assert.False(Music.IsPlaying());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Music_that_began_unheard_is_heard_when_the_next_screen_wants_it(bool isLoaded)
    {
        Music.Play("A", volume: 0);
        // The second request comes either after the silent start or while the clip still loads;
        // both must end at full volume.
        if (isLoaded)
            WaitFor("A");
        Music.Play("A");
        WaitFor("A");
        Run(0.7f);
        Assert.Equal(1, Music.GetCurrentVolume());
    }

    [Fact]
    public void A_jingle_leaves_music_that_ends_alone()
    {
        Music.Play("A");
        WaitFor("A");
        // The jingle lowers the music and later raises it again. The fade-out that begins at 0.2
        // seconds must win over that return, and over the fade to 0.2 asked for at 0.3, so that
        // nothing plays in the end.
        Effects.PlaySE("JINGLE", delay: 0, fadeOut: 0.1f, low: 0.3f, fadeIn: 0.1f, from: 0.3f, seconds: 0.3f);
        Run(0.2f);
        Music.FadeOut(0.3f);
        Run(0.1f);
        Music.FadeOut(0.1f, volume: 0.2f);
        Run(0.5f);
        Assert.False(Music.IsPlaying());
    }

    [Fact]
    public void Music_outlives_a_release_while_it_loads()
    {
        Music.Play("A");
        // The empty list spares nothing by name, so the music has to survive by itself, here while
        // loading and below while playing.
        AssetBundleManager.Get().ReleaseStaticWithIgnoreList([]);
        WaitFor("A");
        AssetBundleManager.Get().ReleaseStaticWithIgnoreList([]);
        Run(0.1f);
        Assert.True(Music.IsPlaying("A"));
    }

    [Fact]
    public void A_sound_without_licence_gives_way()
    {
        DataManager.Clock = new StoppedClock(1000);
        // The clock stands at 1000: a limit of 999 is over and the name is exchanged, a limit of
        // 1000 still holds. Type 1 is used for music and type 2 for effects, so OLD becomes NEW in
        // one player and NEW_SE in the other.
        DataManager.exSoundData.InitMasterData(Json.Deserialize("""
            [{"type":1,"limit":999,"target":"OLD","change":"NEW"},{"type":2,"limit":999,"target":"OLD","change":"NEW_SE"},{"type":1,"limit":1000,"target":"KEPT","change":"NEW"}]
            """));
        Music.Play("OLD");
        WaitFor("NEW");
        Music.Play("KEPT");
        WaitFor("KEPT");
        Effects.PlaySE("OLD", 1, false, 1, out var slot);
        Assert.Equal("NEW_SE", slot!.playName);
    }

    [Fact]
    public void Effects_sound_together_and_end_by_themselves()
    {
        Assert.Equal((1, 0), (Effects.PlaySE("A"), Effects.PlaySE("MISSING")));
        Effects.PlaySE("LOOP", 1, loop: true);
        Effects.PlaySE("KEPT", 1, false, 1, out var kept);
        // Keeps the slot after its sound is over; A has no such setting and is gone after its
        // second.
        kept!.bAutoDestroy = false;
        Effects.PlaySE("FADED", 1, true, 1, out var faded);
        faded!.Fade(0.5f, 0.2f, stops: true);
        Run(0.1f);
        Assert.InRange(faded.Volume, 0.6f, 0.9f);

        Time.Scale = 0;
        Run(0.1f);
        // Stopped time halts the looping effect, while the single one sounds on.
        Assert.Equal((true, false), (Effects.GetSESource("A")!.isPlay(), Effects.GetSESource("LOOP")!.isPlay()));
        Time.Scale = 1;
        // 1.2 seconds outlast the clip: A is over, LOOP has begun again, and FADED is gone
        // although it loops, because its fade stops it.
        Run(1.2f);
        Assert.True(Effects.GetSESource("LOOP")!.isPlay());
        Assert.Null(Effects.GetSESource("A"));
        Assert.Null(Effects.GetSESource("FADED"));
        Assert.Same(kept, Effects.GetSESource("KEPT"));

        // Who still holds a sound that is over has no power over those that follow it.
        kept.ReqDestroy();
        Effects.PlaySE("NEXT");
        kept.Stop();
        faded.Stop();
        Assert.True(Effects.GetSESource("NEXT")!.isPlay());
        Effects.StopAll();
        Assert.Null(Effects.GetSESource("NEXT"));
    }

    [Fact]
    public void Effects_that_the_title_played_are_fetched_all_the_same()
    {
        Effects.loadSEData();
        var requests = AssetBundleManager.Get().GetLoadRequestNum();
        // Clears the first eight requests, so the second count shows what the second loadSEData
        // asks for by itself. It must again be eight, even though SE_TOUCH has been played in
        // between.
        AssetBundleManager.Get().CancelRequestAll();
        Assert.NotEqual(0, Effects.PlaySE("SE_TOUCH"));
        Effects.loadSEData();
        Assert.Equal((8, 8), (requests, AssetBundleManager.Get().GetLoadRequestNum()));
    }

    [Fact]
    public void Volumes_are_the_players_and_a_queue_is_always_heard()
    {
        LocalSettings.Set("SEVol", 0f);
        SoundManager.SetSavedVolume();
        // Only SEVol was stored, so the other two volumes stand at 1, and an effect at volume 0
        // isn't started at all.
        Assert.Equal((0, 1f, 1f), (Effects.PlaySE("A"), Effects.userVoiceVolume, LocalSettings.GetFloat("BGMVol")));
        Assert.Null(Effects.GetSESource("A"));

        Effects.AddSEQueue("ONE");
        Effects.AddSEQueue("TWO");
        Effects.PlaySEQueue();
        // The queue ignores the stored 0 and plays at 1. TWO has to wait until ONE has finished
        // its second, so at 0.1 it is absent and at 1.2 it sounds.
        Run(0.1f);
        Assert.Equal((1f, null), (Effects.GetSESource("ONE")?.Volume, Effects.GetSESource("TWO")));
        Run(1.1f);
        Assert.Equal((null, 1f), (Effects.GetSESource("ONE"), Effects.GetSESource("TWO")?.Volume));
    }

    [Fact]
    public void A_crowded_battle_gives_its_sources_back()
    {
        for (var i = 0; i < 30; i++)
            Effects.PlaySE("A", new Vector3(i, 0, 0), 1, loop: true);
        Assert.Equal(30, Effects.Object.Children.Count);
        // Six of the 30 sources must go, and the last effect has to find its place within the 24
        // that are left.
        Effects.ClearExSEPoolObj();
        Run(0.1f);
        Effects.StopAll();
        Effects.PlaySE("A");
        Assert.Equal(24, Effects.Object.Children.Count);
    }
}
