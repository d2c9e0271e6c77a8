/*
 * Checks the film panel and the fade object on a stage opened for each test. The film tests send
 * the back key, play a film to its end, or swap in StuckFilm to see when loading is tried again.
 * The fade test stops game time and follows the colour and the active state. Pictures come from
 * the static Artwork.Pictures, which is set in the constructor and put back in Dispose.
 */
namespace Veylorn.Tests;

public sealed class FilmAndFadeTests : IDisposable
{
    readonly Stage _stage = Stage.Open();

    public FilmAndFadeTests() => Artwork.Pictures = static path => new(path, 1, 1);

    public void Dispose()
    {
        _stage.Dispose();
        // The hook is static and would otherwise reach into tests of other classes.
        Artwork.Pictures = static _ => null;
    }

    sealed class Owner : Component
    {
        public int Skips;
        /// <summary>
        /// Called by name on the object given to Initialize, so the name must stay.
        /// </summary>
        void SkipPanelMoviePlayer() => Skips++;
    }

    /// <summary>A film that never gets beyond a place.</summary>
    sealed class StuckFilm : VideoPicture
    {
        public int Place, Starts;
        public override MediaState State { get => MediaState.Ready; protected set { } }
        public override int SeekPosition => Place;
        public override void Play() => Starts++;
    }

    [Fact]
    public void The_film_ends_by_itself_and_the_back_key_asks_to_leave_it()
    {
        var owner = _stage.Root.Add<Owner>();
        var panel = Resources.Instantiate<PanelMoviePlayer>("2D/Prefab/Common/Ver3/Panel_MoviePlayer", _stage.Root)!;
        panel.Initialize(_stage.Root);
        var film = World.FindAll<MoviePlayer>().Single();
        _stage.PressBack();
        // The panel only asks its owner to skip; the same panel goes on to play the film below.
        Assert.Equal(1, owner.Skips);

        film.Load("https://files/Media/OP_Movie.mp4?cnt=1");
        // Its pictures are read beside the game.
        _stage.Pace = TimeSpan.FromMilliseconds(2);
        _stage.WaitUntil(() => film.GetSeekPosition() > 500);
        _stage.Pace = default;
        Assert.True(film.IsPlaying() && !panel.IsFinished());
        _stage.WaitUntil(panel.IsFinished, 30);
        panel.Object.Destroy();
        _stage.Run();
        Assert.Empty(World.FindAll<MoviePlayer>());
    }

    /// <summary>
    /// Both rows include the first start. A film still at 0 gets a second one, while a film stuck
    /// at 1500 has begun and is left alone.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(1500, 1)]
    public void Only_a_film_that_never_began_is_loaded_anew(int place, int starts)
    {
        var panel = Resources.Instantiate<PanelMoviePlayer>("2D/Prefab/Common/Ver3/Panel_MoviePlayer", _stage.Root)!;
        panel.Initialize(null);
        var film = World.FindAll<MoviePlayer>().Single();
        var stuck = film.Add<StuckFilm>();
        stuck.Place = place;
        // The private field is found by its name in a string, so renaming it makes this line throw
        // instead of failing to compile.
        typeof(MoviePlayer).GetField("_scrMedia", System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!.SetValue(film, stuck);

        // Seven seconds' worth of frames, enough for one restart but not for a second.
        _stage.Run(7 * (int)Time.FramesPerSecond);
        Assert.Equal((starts, true), (stuck.Starts, World.Find("_loading")!.Active));
    }

    [Theory]
    [InlineData(1f, 0f, false)]
    [InlineData(0f, 1f, true)]
    public void A_fade_runs_while_the_game_stands_still(float from, float to, bool stays)
    {
        var fade = Resources.Instantiate<FadeObject>("2D/Prefab/FadeObject", _stage.Root)!;
        Assert.False(fade.Object.Active);
        // With game time at zero, the fade can advance only on time that ignores the scale.
        Time.Scale = 0;
        fade.FadeStart(false, 0.5f, new(1, 1, 1, from), new(1, 1, 1, to));
        _stage.Run(5);
        Assert.Equal((false, true), (fade.isDone(), fade.Object.Active));

        // The limit leaves a little more than the fade's 0.5 seconds. A fade to alpha 0 then
        // switches its object off, and a fade to 1 stays as a cover.
        _stage.WaitUntil(fade.isDone, 0.6f);
        Assert.Equal((stays, to), (fade.Object.Active, fade.Object.GetBelow<MeshRenderer>()!.Material!.Color.A));
    }
}
