/*
 * Runs short gimmick scripts on furniture built in a test scene and checks the values, texts and
 * errors they leave. Piece builds a node, gives it a script and the signals it hears, and hands it
 * to the manager; Tapped does this for a tap gimmick and invokes it once. Script results can be
 * read right after the tap, while delays, signals and timers need Stage.Run, which counts frames.
 * The constructor enables gimmick mode first, because timers stand still without it.
 */
using static Veylorn.InteriorGimmickBase.GimmickTypeEnum;

namespace Veylorn.Tests;

public sealed class FurnitureScriptTests : ShellTest
{
    readonly InteriorGimmickManager _scripts;

    public FurnitureScriptTests() => (_scripts = Resources.Instantiate<InteriorGimmickManager>("2D/Prefab/Headquarters/Interior/Managers")!).EnableGimmickMode();

    /// <summary>With the nodes "Lamp1" (on), "Lamp2" (off) and "Motion", whose clip "Go" lifts it by one in a second.</summary>
    T Piece<T>(string script, string hears = "") where T : InteriorGimmickBase, new()
    {
        var node = new SceneObject("Piece") { Tag = InteriorManager.TagInterior };
        // One lamp is on and one off, so that conditions and toggles meet both states.
        _ = (new SceneObject("Lamp1", node), new SceneObject("Lamp2", node) { Active = false });
        new SceneObject("Motion", node).Add<ClipPlayer>().AddClip(new("Go", 1) { Tracks = [new("", "pos", [0, 1], [default, new(0, 1, 0, 0)])] });
        var gimmick = node.Add<T>();
        (gimmick._script, gimmick._receiveSignal) = (script, hears);
        // Script and signal names are set before this call, so they are in place when the manager
        // takes the piece in.
        _scripts.SearchGimmickAttachObject(node.Add<InteriorAttachObjectBundleInfo>());
        return gimmick;
    }

    InteriorTapGimmick Tapped(string script, int val0 = 0, int val1 = 0)
    {
        // The start values are set after the piece is registered and before the tap, so the
        // script's first action already sees them.
        var gimmick = Piece<InteriorTapGimmick>(script);
        (gimmick._gimmickValue0, gimmick._gimmickValue1) = (val0, val1);
        _scripts.AnyGimmickInvoke(gimmick, TapGimmick, null);
        return gimmick;
    }

    /// <summary>
    /// Actions run from left to right on the values left by the one before: 7 - 2 gives 5, and 2 *
    /// 3 gives 6. Modulo by zero yields 0, and int.MinValue divided by -1 stays int.MinValue
    /// instead of throwing. Clamping 40 between the reversed bounds 10 and 2 gives 10, and a shift
    /// by 33 moves one bit. Count is already 1 during the first tap, which is what SwapVal0Count
    /// brings into the first value. Without a signal, MovVal0SignalVal keeps the 3.
    /// </summary>
    [Theory]
    [InlineData("SubVal0Val1 MulVal1FixedVal0(3)", 7, 2, 5, 6)]
    [InlineData("DivVal0Val1 ModVal1FixedVal0(0)", -7, 2, -3, 0)]
    [InlineData("DivVal0Val1 ModVal1Val0", int.MinValue, -1, int.MinValue, -1)]
    [InlineData("ModVal0FixedVal0(3) AbsVal1FixedVal0", -7, int.MinValue, -1, int.MinValue)]
    [InlineData("XorVal0FixedVal0(5) OrVal1Val0", 6, 8, 3, 11)]
    [InlineData("ClampVal0FixedVal0FixedVal1(10 2) RandomVal1FixedVal0FixedVal1(7 7)", 40, 0, 10, 7)]
    [InlineData("ShiftRightUnsignedVal0FixedVal0(28) ShiftRightSignedVal1FixedVal0(1)", -8, -8, 15, -4)]
    [InlineData("RollShiftRightUnsignedVal0Val1 ShiftLeftSignedVal1FixedVal0(33)", 1, 1, int.MinValue, 2)]
    [InlineData("MovSaveVal1Val0 SwapVal0Count SwapVal1SaveVal1", 4, 9, 1, 4)]
    [InlineData("MovCountVal1 MulCountFixedVal0(3) MovVal0Count ClearCount MovVal1Count", 0, 5, 15, 0)]
    [InlineData("MovVal0SignalVal", 3, 0, 3, 0)]
    public void Actions_reckon_in_32_bits(string actions, int val0, int val1, int then0, int then1)
    {
        var gimmick = Tapped("do " + actions, val0, val1);
        Assert.Equal((then0, then1), (gimmick._gimmickValue0, gimmick._gimmickValue1));
    }

    /// <summary>
    /// Conditions in one rule must all hold. The tap starts with -7 and 2, so the remainder by 3 is
    /// -1, while a divisor of 0 fails even the "not equal" test. A missing object does not count as
    /// disabled, and a signal parameter condition fails on a tap even when it asks for inequality.
    /// A probability without a number holds.
    /// </summary>
    [Theory]
    [InlineData("Val0LessVal1 Val0LEqualFixedValue(-7) Val1GreaterFixedValue(1) CountEqualFixedValue(1) Val0Odd Val1Even", true)]
    [InlineData("Val0GEqualVal1", false)]
    [InlineData("ModVal0FixedValue0EqualFixedValue1(3 -1)", true)]
    [InlineData("ModVal0FixedValue0NotEqualFixedValue1(0 1)", false)]
    [InlineData("EnableFixedObject(@Lamp1) DisableFixedObject(@Lamp2) IsNullObject0 NoPlayAnim NoPlayAudio IsNoPlayAnimFixedAnim(@Motion)", true)]
    [InlineData("DisableObject0", false)]
    [InlineData("IsNoPlayAnimFixedAnim", false)]
    [InlineData("IsExecTap IsExecEqualGimmickType IsNotExecSignal NotExistReceiveSignal('x') ProbabilityFixedValueF", true)]
    [InlineData("ProbabilityFixedValueF(0.0)", false)]
    [InlineData("IsSignalOther", false)]
    [InlineData("IsSignalParamValueNotEqualFixedValue0(5)", false)]
    public void Conditions_of_a_tap(string conditions, bool holds) =>
        Assert.Equal(holds, Tapped($"if {conditions} do MovStr0FixedStr0('yes')", -7, 2)._gimmickStr0 == "yes");

    /// <summary>
    /// In the second script, a rule without "do" does not end the run, actions after GotoNext still
    /// happen, and the semicolon inside quotes does not split the rule. In the fifth, 2 is
    /// formatted to "p2$", a pattern that only Lamp2 matches. In the last, the broken pattern "("
    /// stops neither the rule nor its jump, so the toggled Lamp2 is found on.
    /// </summary>
    [Theory]
    [InlineData("do AddLastStr0FixedStr0('a'); do AddLastStr0FixedStr0('b')", "a")]
    [InlineData("if IsExecTap; do GotoNext AddLastStr0FixedStr0('a'); if IsExecSignal do GotoNext; do AddStartStr0FixedStr0('b;')", "b;a")]
    [InlineData("do MovStr0FixedStr0('x') GotoStr0Next GotoFixedsStr0('y'); x: do MovStr0ItemName; y: do MovStr0ItemName; z: do MovStr0ItemName", "z")]
    [InlineData("do GotoFixedsStr0('nowhere'); do MovStr0FixedStr0('a')", "")]
    [InlineData("do MovVal1FixedVal0(2) FormatStr0FixedStr0Val1('p{0:D1}$') SearchRegexObject0Str0 MovStr0FixedObject0", "Lamp2")]
    [InlineData("do ToggleRegexObjectsFixedStr0('Lamp') DisableRegexObjectsFixedStr0('(') GotoNext; if EnableFixedObject(@Lamp2) do MovStr0FixedStr0('on')", "on")]
    public void The_first_rule_that_holds_ends_the_script_unless_it_jumps(string script, string text) => Assert.Equal(text, Tapped(script)._gimmickStr0);

    [Fact]
    public void Every_kind_is_known_and_takes_missing_values()
    {
        foreach (var kind in Enum.GetNames<GimmickInteriorConditions.Conditions>())
            Tapped($"if {kind} do None");
        // Cooling right after the tap is the sign that the rule ran; the kind is passed along to
        // name the action in a failure.
        foreach (var kind in Enum.GetNames<GimmickInteriorAction.Actions>().Where(static kind => !kind.Contains("BGM")))
            Assert.True(Tapped("do " + kind).IsCooling, kind);
        // Two more frames let work that an action has put off report its errors too.
        Assert.Empty(Stage.Run(2).Errors);
    }

    [Fact]
    public void A_circle_of_jumps_is_broken_off()
    {
        // Each pass adds one, so the value counts the passes made before the run is cut. The
        // additions stay, and one error is reported.
        Assert.Equal(1000, Tapped("again: do AddVal0FixedVal0(1) GotoFixedsStr0('again')")._gimmickValue0);
        Assert.Single(Stage.Errors);
        Stage.Errors.Clear();
    }

    [Fact]
    public void Signals_wait_for_their_delay_and_the_receivers_rest_and_never_reach_a_stored_piece()
    {
        // The pair (0 3) accepts the sent value 3, although its first number is 0.
        const string Script = "if IsSignalOther IsSignalParamStrEqualFixedStr('^op') IsSignalParamModValueFixedValue0EqualFixedValue1(0 3) do AddVal0FixedVal0(1)";
        var (door, stored) = (Piece<InteriorSignalGimmick>(Script, "bell:door"), Piece<InteriorSignalGimmick>(Script, "door"));
        Tapped("do MovStr0FixedStr0('open') SendSignalFixedFloat0DelayFixedStr0ParamStr0Val0('door' 0.5) SendSignalFixedStr0ParamFixedStr1FixedVal0('bell' 'open' 3)", 3);
        // 25 frames outlast the delay of half a second. The "bell" signal has come first and set
        // the door resting, so the "door" signal is still waiting and the count is 1.
        Stage.Run(25);
        Assert.Equal(1, door._gimmickValue0);

        // Ending the rest lets the waiting signal in, and the broadcast follows after the next
        // rest: 1 + 1 + 1 = 3. The stored piece is given a short rest so that the broadcast is
        // still pending when it is removed one frame later.
        door._gimmickCoolTimeCount = 0;
        stored._gimmickCoolTimeCount = 0.1f;
        var before = stored._gimmickValue0;
        _scripts.RequestSendSignalBroadcast(null, "door", "open", 3);
        Stage.Run(1);
        _scripts.DestroySearchGimmickObject(stored.Object);
        Stage.Run(70);
        Assert.Equal((3, before), (door._gimmickValue0, stored._gimmickValue0));
    }

    [Fact]
    public void Timers_and_delays_stand_still_while_the_player_furnishes()
    {
        // The first rule answers the signal sent when gimmick mode ends, and rest(0) keeps that
        // answer from holding up the timer. The second rule counts the intervals.
        var clock = Piece<InteriorIntervalGimmick>("if IsExecSignal do AddVal1FixedVal0(1) rest(0); do AddVal0FixedVal0(1)", "SYSTEM_DISABLE_GIMMICK_MODE");
        var motion = Tapped("do DelayPlayAnimationFixedAnimFixedVal0(@Motion 4.5)").Object.Child("Motion")!;
        // At about 30 frames a second this is 4 seconds, short of the 4.5 the animation waits for.
        // The 300 frames without gimmick mode must not count; the 60 after it complete both the
        // delay and the one-second clip.
        Stage.Run(120);
        _scripts.DisableGimmickMode();
        Stage.Run(300);
        Assert.Equal((0, 1, 0, 0f), (clock._gimmickValue0, clock._gimmickValue1, clock._gimmickBaseCount, motion.LocalY));

        _scripts.EnableGimmickMode();
        Stage.Run(60);
        Assert.Equal((1, 1, 1f), (clock._gimmickValue0, clock._gimmickBaseCount, motion.LocalY));
    }
}
