/*
 * Tests how ClipPlayer moves objects, sets fields of components and calls methods by name as time
 * passes. The constructor builds object a with an Ear and the player, and a child b that the clips
 * move. Make gives the clips one second, a straight way for b and three events. World.RunFrame
 * advances the time by a chosen step, after which the tests compare X with the place along the way
 * and Ear.Said with the events passed, in order.
 */
using System.Numerics;

namespace Veylorn.Tests;

public sealed class ClipTests : IDisposable
{
    /// <summary>
    /// Field initializers run before the constructor's body, so the stage is open before the first
    /// object is made.
    /// </summary>
    readonly Stage _stage = Stage.Open();
    readonly ClipPlayer _player;
    readonly Ear _ear;

    sealed class Ear : Component
    {
        public readonly List<string> Said = [];
        public float Glow;
        void Say(string what) => Said.Add(what);

        void Back(float to)
        {
            Said.Add("back");
            // Said counts the calls, this one included: the first two jump back and the third lets
            // the clip go on.
            if (Said.Count < 3)
                Get<ClipPlayer>()!["jump"]!.Time = to;
        }
    }

    public ClipTests()
    {
        var at = new SceneObject("a");
        _ear = at.Add<Ear>();
        new SceneObject("b", at);
        _player = at.Add<ClipPlayer>();
        // Without this the player could start a clip by itself before a test chooses one.
        _player.PlayAutomatically = false;
        _player.AddClip(Make("right", 10, ClipWrap.Once));
        _player.AddClip(Make("left", -10, ClipWrap.Once));
        _player.AddClip(Make("round", 10, ClipWrap.Loop));
    }

    static Clip Make(string name, float x, ClipWrap wrap) => new(name, 1)
    {
        Wrap = wrap,
        Tracks = [new("b", "pos", [0, 1], [default, new(x, 0, 0, 0)]), new("", "Ear.Glow", [0, 1], [default, Vector4.One])],
        Events = [new(0, "Say", name + " 0"), new(0.5f, "Say", name + " 1"), new(1, "Say", name + " 2")],
    };

    float X => _player.Object.Child("b")!.LocalPosition.X;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_clip_moves_calls_and_ends()
    {
        Assert.True(_player.Play());
        World.RunFrame(0.25f);
        Assert.Equal((2.5f, 0.25f), (X, _ear.Glow));
        Time.Scale = 0;
        World.RunFrame(1);
        Time.Scale = 1;
        World.RunFrame(5);
        Assert.Equal(10, X);
        Assert.Equal(["right 0", "right 1", "right 2"], _ear.Said);
        Assert.False(_player.IsPlaying());
        Assert.False(_player.Play("none"));
        Assert.False(_player.IsPlaying("none"));
    }

    [Fact]
    public void A_called_method_may_jump_and_what_lies_behind_it_waits()
    {
        _player.AddClip(new("jump", 1)
        {
            Tracks = [new("b", "pos", [0], [Vector4.One])],
            Events = [new(0.4f, "Back", 0.1f), new(0.5f, "Say", "through")],
        });
        _player.Play("jump");
        Assert.Equal(1, X);
        for (var i = 0; i < 4; i++)
            World.RunFrame(0.6f);
        // The first step of 0.6 passes 0.4 and jumps to 0.1, so the event at 0.5 has to wait. The
        // second step does the same from 0.1. The third does not jump and reaches 0.7, past both
        // events.
        Assert.Equal(["back", "back", "back", "through"], _ear.Said);
    }

    [Fact]
    public void Backwards_from_the_end()
    {
        _player["right"]!.Speed = -1;
        _player.Play("right");
        World.RunFrame(0.75f);
        // Played backwards the clip starts at 1 and stands at 0.25, so the event at 0 is not
        // reached.
        Assert.Equal(2.5f, X);
        Assert.Equal(["right 2", "right 1"], _ear.Said);
    }

    [Fact]
    public void One_step_over_several_rounds_calls_everything_in_order()
    {
        _player.Play("round");
        World.RunFrame(2.25f);
        Assert.Equal(2.5f, X, 0.001f);
        // 2.25 s are two full rounds with three events each, and a quarter of a third with its
        // event at 0.
        Assert.Equal(["round 0", "round 1", "round 2", "round 0", "round 1", "round 2", "round 0"], _ear.Said);
    }

    [Fact]
    public void Clips_blend_and_wait_for_each_other()
    {
        _player.Play("round");
        World.RunFrame(0.5f);
        _player.CrossFade("left", 0.5f);
        World.RunFrame(0.25f);
        // Half of the fade is over, so both clips weigh the same: round stands at 7.5 and left at
        // -2.5.
        Assert.Equal((7.5f - 2.5f) / 2, X, 0.01);
        _player.Queue("right");
        // A clip that still waits in the queue already counts as playing.
        Assert.True(_player.IsPlaying("right"));
        _stage.WaitUntil(() => !_player.IsPlaying());
        Assert.Equal(10, X);
    }

    [Fact]
    public void A_moment_shows_without_playing_and_a_hidden_player_stops()
    {
        _player.Sample("left", 0.5f);
        Assert.Equal(-5, X);
        _player.Play("round");
        _player.Object.Active = false;
        Assert.False(_player.IsPlaying());
        _player.Play("round");
        // Play has no effect while the object is inactive.
        Assert.False(_player.IsPlaying("round"));
    }

    /// <summary>
    /// A track of "on" holds its value up to the next key; blended like a position it would give
    /// 0.95 at 1.9.
    /// </summary>
    [Theory]
    [InlineData(1.9f, 0)]
    [InlineData(2, 1)]
    public void A_switch_flips_at_its_key(float time, float on) => Assert.Equal(on, new ClipTrack("", "on", [0, 2], [new(0), new(1)]).At(time).X);
}
