/*
 * Checks FSM, whose states are routines on a stack, StateMachine, whose states are the values of
 * an enum, and the Coroutine class. FSM is moved on by World.RunFrame, StateMachine and Coroutine
 * by calls to Update. States leave short marks in _log, and a test compares their order: "+" for
 * entering, "-" for leaving. World is reset around each test.
 */
using ORVO;
using Qor;

namespace Veylorn.Tests;

public sealed class StateMachineTests : IDisposable
{
    sealed class Owner : Component;
    sealed class Hit : Message;
    enum Step { A, B, C }

    readonly List<string> _log = [];

    public StateMachineTests() => World.Reset();
    public void Dispose() => World.Reset();

    /// <summary>
    /// Reading empties the list, so each comparison covers what came since the last one. A debugger
    /// that shows the property empties it too.
    /// </summary>
    string Log
    {
        get
        {
            var text = string.Join(' ', _log);
            _log.Clear();
            return text;
        }
    }

    [Fact]
    public void States_are_routines_that_end_by_themselves()
    {
        var machine = new FSM<Owner>(new SceneObject("owner").Add<Owner>());
        FSM<Owner>.StateCoroutine State(string name) => context => Run(name, context);
        // The body of every state here: it logs its name with the object it was given, then idles
        // until a change. The leave callbacks run last added first, hence "-2 -1" in the logs.
        IEnumerator Run(string name, FSM<Owner>.Context context)
        {
            _log.Add($"{name}({context.UserObject})");
            if (name == "a")
                context.SetMessageHandler<Hit>(_ => _log.Add("hit"));
            context.AddLeaveCallback(_ => _log.Add("-1"));
            context.AddLeaveCallback(_ => _log.Add("-2"));
            yield return context.Idling();
        }
        void Next(FSMTransition transition, FSM<Owner>.StateCoroutine? state = null, object? with = null)
        {
            machine.Change(state, transition, with);
            // Change only asks; the old state leaves and the new one begins in the frames that
            // follow.
            World.RunFrame();
            World.RunFrame();
        }

        machine.Run(State("a"), 1);
        Assert.True(machine.ProcessMessage(new Hit()));
        Next(FSMTransition.Push, State("b"), 2);
        Assert.Equal("a(1) hit -2 -1 b(2)", Log);
        // The handler belonged to state a, so b doesn't know the message although a waits on the
        // stack.
        Assert.False(machine.ProcessMessage(new Hit()));

        // A queued state comes before the stack: the first Pop leads to c, the second back to a
        // with its own object 1 instead of 9. The third finds nothing to return to and takes the
        // state it was given, d.
        machine.Enqueue(State("c"), 3);
        Next(FSMTransition.Pop);
        Next(FSMTransition.Pop, with: 9);
        Next(FSMTransition.Pop, State("d"));
        Assert.Equal("-2 -1 c(3) -2 -1 a(1) -2 -1 d()", Log);

        Next(FSMTransition.Push, State("e"));
        // No frame runs before the next change, which swaps only the state: f never starts, and g
        // gets the 4 from here. The Reset holds as well, since the last Pop finds no d on the
        // stack and takes h.
        machine.Change(State("f"), FSMTransition.Reset, 4);
        Next(FSMTransition.Replace, State("g"), 5);
        Next(FSMTransition.Pop, State("h"));
        Assert.Equal("-2 -1 e() -2 -1 g(4) -2 -1 h()", Log);
    }

    [Fact]
    public void A_state_without_a_successor_waits_for_one()
    {
        var machine = new FSM<Owner>(new SceneObject("owner").Add<Owner>());
        machine.Register("short", _ => Enumerable.Empty<object>().GetEnumerator());
        // Select is lazy, so the mark is written when the routine is stepped and not when it is
        // created.
        machine.Register("next", _ => Enumerable.Repeat(0, 1).Select(_ => { _log.Add("next"); return _; }).GetEnumerator());
        machine.Run("short");
        World.RunFrame();
        World.RunFrame();
        machine.Change("next", FSMTransition.Replace);
        World.RunFrame();
        World.RunFrame();
        Assert.Equal("next", Log);
        Assert.Throws<KeyNotFoundException>(() => machine.Change("unheard", FSMTransition.Replace));
    }

    /// <summary>
    /// A has callbacks for entering, updating and leaving, B a routine with callbacks around it. C
    /// is not registered, yet can be entered and does nothing.
    /// </summary>
    StateMachine<Step> Machine()
    {
        var machine = new StateMachine<Step>(Step.A);
        machine.Register(Step.A, () => _log.Add("+a"), () => _log.Add("a"), () => _log.Add("-a"));
        machine.RegisterCoroutine(Step.B, Routine, () => _log.Add("+b"), () => _log.Add("-b"));
        return machine;

        IEnumerator Routine()
        {
            _log.Add("b1");
            yield return Inner();
            _log.Add("b2");
            yield return Wait.Seconds(0.1f);
            _log.Add("b3");
        }

        IEnumerator Inner()
        {
            _log.Add("in");
            yield break;
        }
    }

    [Fact]
    public void Changes_come_at_once_or_with_the_next_step()
    {
        var machine = Machine();
        machine.Leave = key => _log.Add($"leave for {key}");
        // A reservation waits for Update, and the last one wins.
        machine.ReserveNext(Step.C);
        machine.ReserveNext(Step.A);
        machine.ReserveNext("B");
        machine.Update();
        // With ContinuousUpdate left as it is, one Update goes through the inner routine and on to
        // the wait of 0.1 seconds.
        Assert.Equal("leave for B +b b1 in b2", Log);

        machine.Next("A");
        // A is already the current state, so this call neither leaves nor enters it again.
        machine.Next(Step.A);
        machine.Update();
        Assert.Equal("-b +a a", Log);

        machine.Leave = _ => _log.Add("never");
        // Set skips leaving altogether: neither "-a" nor the Leave callback is heard. The callback
        // is dropped too, as the next change doesn't call it.
        machine.Set(Step.B);
        // Without an argument the machine goes to the enum's next value, from B to C. B's routine
        // never ran, as no Update came between.
        machine.Next();
        machine.Update();
        Assert.Equal(("+b -b", Step.C), (Log, machine.Current));
        // Names of states are matched with their case, and a state can be registered only once.
        Assert.Throws<ArgumentException>(() => machine.Next("a"));
        Assert.Throws<ArgumentException>(() => machine.Register(Step.A));
    }

    [Fact]
    public void A_routine_pauses_with_its_machine()
    {
        var machine = Machine();
        // Now an Update ends where the inner routine does, so "b2" needs a second one.
        machine.ContinuousUpdate = false;
        machine.Next(Step.B);
        machine.Update();
        Assert.Equal("+b b1 in", Log);
        machine.Update();
        Assert.Equal("b2", Log);
        // These frames are longer than the wait, but without Update the routine doesn't go on.
        for (var i = 0; i < 10; i++)
            World.RunFrame();
        Assert.Equal("", Log);
        machine.Update();
        machine.Update();
        Assert.Equal("b3", Log);
    }

    class Walker(List<string> log)
    {
        /// <summary>
        /// Throws as soon as it is called, since it isn't an iterator. The search must therefore
        /// pass over methods that Dancer inherits, or the step into C would fail.
        /// </summary>
        protected IEnumerator UpdateC() => throw new InvalidOperationException("not the class's own");

        protected IEnumerator Say(string word)
        {
            log.Add(word);
            yield return null;
        }
    }

    sealed class Dancer(List<string> log) : Walker(log)
    {
        IEnumerator UpdateA() => Say("a");
        public IEnumerator UpdateB() => Say("b");
    }

    [Fact]
    public void Methods_named_after_states_are_their_routines()
    {
        var machine = new StateMachine<Step>(Step.A);
        // Finds UpdateA and UpdateB by the names of the states, whether private or public.
        machine.SearchAndRegisterCoroutine(new Dancer(_log));
        machine.Update();
        machine.Next(Step.B);
        machine.Update();
        machine.Next(Step.C);
        machine.Update();
        Assert.Equal("a b", Log);
    }

    [Fact]
    public void A_routine_that_waits_for_nothing_still_ends_its_update()
    {
        var steps = 0;
        var routine = new Coroutine();
        routine.Start(Poll());
        routine.Update();
        routine.Update();
        // One step for each Update: the first ends at Wait.Seconds(0), the second at
        // Wait.FrameEnd. Were such waits passed over, the first Update would run on to the limit
        // of 100.
        Assert.Equal(2, steps);

        IEnumerator Poll()
        {
            while (++steps < 100)
                yield return steps % 2 == 0 ? Wait.FrameEnd : Wait.Seconds(0);
        }
    }

    [Fact]
    public void A_routine_that_changes_the_state_ends_its_step_before_it_cleans_up()
    {
        var machine = new StateMachine<Step>(Step.A);
        machine.RegisterCoroutine(Step.A, Routine);
        machine.Register(Step.B, () => _log.Add("+b"));
        machine.Update();
        Assert.Equal("+b step clean", Log);

        IEnumerator Routine()
        {
            try
            {
                // B is entered inside this call while the routine is still running. Its finally
                // block can run only once it has paused at the yield, so "clean" comes last.
                machine.Next(Step.B);
                _log.Add("step");
                yield return null;
            }
            finally
            {
                _log.Add("clean");
            }
        }
    }

    [Fact]
    public void A_child_goes_with_the_state_that_brought_it()
    {
        var machine = Machine();
        machine.Update();
        machine.Child = Machine();
        machine.Update();
        // The first two marks are from the parent's update alone; then the parent goes first and
        // the child enters and updates after it.
        Assert.Equal("+a a a +a a", Log);
        machine.Next(Step.C);
        Assert.Null(machine.Child);
    }
}
