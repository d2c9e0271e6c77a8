/*
 * Checks how a tween runs, loops and tells its end, with a scale that goes from 0 to 1 in 0.1
 * seconds. The constructor leaves the tween switched off, so nothing moves until a test plays it,
 * and its first listener writes direction and scale into _said. The tests then run frames and
 * compare these entries.
 */
using System.Numerics;

namespace Veylorn.Tests;

public sealed class TweenTests : IDisposable
{
    readonly Stage _stage = Stage.Open();
    readonly ScaleTween _tween;
    readonly List<string> _said = [];

    public TweenTests()
    {
        _tween = new SceneObject("a").Add<ScaleTween>();
        (_tween.Enabled, _tween.From, _tween.Duration) = (false, Vector3.Zero, 0.1f);
        _tween.Finished.Add(() => _said.Add($"{_tween.Direction} {_tween.Object.LocalScale.X}"));
    }

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// The opposite call in the same frame replaces the first one, so a single event follows. It
    /// comes in a later frame, also when time is scaled to 0, since tweens go by real time.
    /// </summary>
    [Fact]
    public void One_event_ends_both_directions_and_never_in_the_call()
    {
        // A fresh window plays itself shut, and may be opened in the same frame.
        _tween.PlayReverse();
        _tween.PlayForward();
        Assert.Empty(_said);
        Time.Scale = 0;
        _stage.Run(5);
        Assert.Equal(["Forward 1"], _said);
        Assert.False(_tween.Enabled);

        _tween.PlayReverse();
        _stage.WaitUntil(() => _said.Count == 2);
        // The tween already stands at 0, but whoever waits for the end still gets an event, again
        // not within the call.
        _tween.PlayReverse();
        Assert.Equal(2, _said.Count);
        _stage.Run(2);
        Assert.Equal(["Forward 1", "Reverse 0", "Reverse 0"], _said);
    }

    [Fact]
    public void A_listener_may_play_it_again_or_destroy_it()
    {
        _tween.Finished.Add(() =>
        {
            if (_tween.Direction == TweenDirection.Forward)
                _tween.PlayReverse();
            else
                _tween.Object.DestroyNow();
        });
        _tween.PlayForward();
        // A destroyed component counts as false, which ends the waiting.
        _stage.WaitUntil(() => !_tween);
        Assert.Equal(["Forward 1", "Reverse 0"], _said);
    }

    /// <summary>
    /// Once sits before the writing listener and removes itself while the list is being called. The
    /// listener behind it must not be skipped, and the one it adds has its first turn in the next
    /// round.
    /// </summary>
    [Fact]
    public void Listeners_may_come_and_go_while_they_are_called()
    {
        _tween.Finished.Insert(0, Once);
        _tween.PlayForward();
        _stage.WaitUntil(() => !_tween.Enabled);
        Assert.Equal(["Forward 1"], _said);
        _tween.PlayReverse();
        _stage.WaitUntil(() => !_tween.Enabled);
        Assert.Equal(["Forward 1", "Reverse 0", "closed"], _said);

        void Once()
        {
            _tween.Finished.Remove(Once);
            _tween.Finished.Add(() => _said.Add("closed"));
        }
    }

    /// <summary>
    /// Asks for the same direction in each frame. If that started the delay anew, the tween would
    /// never arrive.
    /// </summary>
    sealed class Impatient : Component
    {
        public Tween? Tween;

        protected override void OnFrame() => Tween?.PlayForward();
    }

    [Fact]
    public void It_arrives_although_it_is_played_in_every_frame()
    {
        _tween.Delay = 0.1f;
        new SceneObject("b").Add<Impatient>().Tween = _tween;
        _stage.WaitUntil(() => _said.Count > 0);
        Assert.Equal("Forward 1", _said[0]);
    }

    [Fact]
    public void A_delay_that_ends_with_a_frame_does_not_end_the_movement()
    {
        _stage.Run();
        // Two whole frames of delay leave no time for the movement in the frame that ends them.
        // That must not pass for a finished tween. A frame has to run first so that RealDelta has
        // a value.
        _tween.Delay = 2 * Time.RealDelta;
        _tween.PlayForward();
        _stage.WaitUntil(() => _said.Count == 1);
        Assert.Equal(["Forward 1"], _said);
    }

    [Theory]
    [InlineData(TweenLoop.Loop, 0.25f)]
    [InlineData(TweenLoop.PingPong, 0.75f)]
    public void Loops_go_on(TweenLoop loop, float at)
    {
        (_tween.Loop, _tween.Duration, _tween.Delay) = (loop, 0.4f, 0.1f);
        _tween.PlayForward();
        _stage.Run();
        // One long frame of 0.6 seconds, less the delay of 0.1, leaves 0.5, or 1.25 rounds of 0.4.
        // Loop starts over and stands at 0.25, PingPong is on its way back at 0.75.
        World.RunFrame(0.1f + 0.4f + 0.1f);
        Assert.Equal(at, _tween.Object.LocalScale.X, 0.1);
        Assert.True(_tween.Enabled);
    }

    /// <summary>
    /// Pairs are time:value with straight lines between them, and values may go above 1: halfway
    /// from 2 to 1 gives 1.5.
    /// </summary>
    [Theory]
    [InlineData("linear", 0.25f, 0.25f)]
    [InlineData("InOut", 0.5f, 0.5f)]
    [InlineData("0:0 0.5:2 1:1", 0.5f, 2)]
    [InlineData("0:0 0.5:2 1:1", 0.75f, 1.5f)]
    [InlineData("bouncein", 1, 1)]
    public void Curves(string curve, float time, float value) => Assert.Equal(value, Curve.Parse(curve).At(time), 0.0001);
}
