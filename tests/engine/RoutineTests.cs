/*
 * Runs routines on a host component frame by frame and reads from a list of messages when each
 * step, end and clean-up took place. Work is the iterator that writes them; what it yields may be
 * null, a wait, another iterator or a started routine. World and Log are static, so the
 * constructor starts from an empty world and Dispose takes the listener off again.
 */
namespace Veylorn.Tests;

public sealed class RoutineTests : IDisposable
{
    sealed class Host : Component
    {
        public IEnumerator? Next;

        public void Supply(IEnumerator steps) => StartSupply(steps);

        protected override void OnFrame()
        {
            // Starts the routine from inside a running frame, which a test cannot do from outside.
            if (Next is { } steps)
                StartRoutine(steps);
            Next = null;
        }
    }

    readonly List<string> _said = [];
    readonly List<string> _errors = [];
    readonly Host _host;

    public RoutineTests()
    {
        World.Reset();
        Log.Written += Keep;
        _host = new SceneObject("host").Add<Host>();
    }

    public void Dispose()
    {
        Log.Written -= Keep;
        World.Reset();
    }

    void Keep(string message, string detail) => _errors.Add(message);

    /// <summary>
    /// The messages tell how it came to its end: "ends" is said only when the waits are through,
    /// "cleans up" also when it is disposed halfway. A lone null has to be cast to object by the
    /// caller, or it would be taken for the array itself instead of for one wait.
    /// </summary>
    IEnumerator Work(string name, params object?[] waits)
    {
        try
        {
            _said.Add(name + " begins");
            foreach (var wait in waits)
                yield return wait;
            _said.Add(name + " ends");
        }
        finally
        {
            _said.Add(name + " cleans up");
        }
    }

    IEnumerator Fail()
    {
        yield return null;
        throw new InvalidOperationException("ReturnToTitle");
    }

    [Fact]
    public void The_first_step_runs_inside_the_start_and_nested_steps_in_the_same_frame()
    {
        var routine = _host.StartRoutine(Work("outer", Work("inner", (object?)null)));
        Assert.Equal(["outer begins", "inner begins"], _said);
        World.RunFrame();
        Assert.True(routine.IsDone);
        Assert.Equal(["inner ends", "inner cleans up", "outer ends", "outer cleans up"], _said.Skip(2));
    }

    [Fact]
    public void One_that_a_frame_starts_goes_on_in_the_next()
    {
        _host.Next = Work("a", (object?)null);
        World.RunFrame();
        // The frame that started it must not also take it past its wait.
        Assert.Equal(["a begins"], _said);
        World.RunFrame();
        Assert.Contains("a ends", _said);
    }

    [Fact]
    public void What_a_supply_brings_is_there_for_all_of_that_frame()
    {
        _host.Next = Work("one who came first", Wait.For(() => _said.Contains("supply ends")));
        World.RunFrame();
        // The supply is started last and yet has to be stepped first: the older routine asks in
        // the same frame whether it has ended, and there is no further frame.
        _host.Supply(Work("supply", (object?)null));
        World.RunFrame();
        Assert.Contains("one who came first ends", _said);
    }

    [Fact]
    public void Stopping_disposes_the_whole_stack_innermost_first()
    {
        _host.StartRoutine(Work("outer", Work("inner", Wait.Seconds(5))));
        // Stops by the name of the iterator method. The long wait makes sure that neither level
        // has come to its end by itself.
        _host.StopRoutine(nameof(Work));
        Assert.Equal(["inner cleans up", "outer cleans up"], _said.Skip(2));
    }

    [Fact]
    public void Deactivation_ends_routines_and_disabling_the_component_does_not()
    {
        // Three waits outlast the single frame below, so being done can only come from the
        // deactivation, which takes effect without another frame.
        var routine = _host.StartRoutine(Work("a", null, null, null));
        _host.Enabled = false;
        World.RunFrame();
        Assert.False(routine.IsDone);
        _host.Object.Active = false;
        Assert.True(routine.IsDone);
    }

    [Fact]
    public void An_exception_ends_those_who_wait_and_reaches_the_log()
    {
        var failing = _host.StartRoutine(Fail());
        var waiting = _host.StartRoutine(Work("waits", failing));
        World.RunFrame();
        // The first frame throws; by the end of the second the waiter must be over too, having
        // cleaned up without saying that it ends.
        World.RunFrame();
        Assert.True(waiting.IsDone);
        Assert.Equal(["waits begins", "waits cleans up"], _said);
        Assert.Equal(["Exception: ReturnToTitle"], _errors);
    }

    [Fact]
    public void Seconds_are_game_time()
    {
        var routine = _host.StartRoutine(Work("a", Wait.Seconds(0.1f)));
        Time.Scale = 0;
        for (var i = 0; i < 10; i++)
            World.RunFrame();
        Assert.False(routine.IsDone);
        Time.Scale = 1;
        // Four default frames have to cover the 0.1 seconds; the ten at scale zero counted for
        // nothing.
        for (var i = 0; i < 4; i++)
            World.RunFrame();
        Assert.True(routine.IsDone);
    }
}
