/*
 * Shows ability counters in one shared place under _nullCounters. The start methods create a
 * counter, the changeNum methods set its numbers, ShowCounter brings one to the front at once, and
 * IsDisp marks those that wait. UpdateCounters, run from OnFrame, gives the front counter its
 * three seconds and then asks NextTurn for a successor. _dispCountState and _dispCountTimer hold
 * whose turn it is and how long it has lasted. Ending a counter destroys its object but leaves the
 * field or list entry in place until a new start or ResetCounters.
 */
namespace Veylorn;

// The counts of abilities. They share one place: the mana cycle stays, and the others have it for a turn when they change.
public sealed partial class StatusGage
{
    public enum DispCountState { None, ManaCycle, KillManaGet, KillCostCut, AutoSkill, OnlyNumberAbility }

    const int CounterDepth = 7;
    const float TurnSeconds = 3, SwellSeconds = 0.3f, OtherIconAside = -50;

    [Ui] SceneObject _nullCounters;

    /// <summary>Callers name them by the order of their start, so one that has ended keeps its place.</summary>
    readonly List<GetNumLabel?> _killManaGet_nullNum = [];
    GetNumLabel? _manacycle_nullNum, _killCostCut_nullNum, _autoSkill_nullNum, _labelStatusNumber;
    DispCountState _dispCountState;
    float _dispCountTimer, _manacycle_numeratorAnimTimeCount, _manacycle_numeratorAnimScale;
    int _killManaGet_currentIndex, _manacycle_blinkNum, _manacycle_blinkCount;

    /// <summary>
    /// True while a mana cycle exists or entry 0 of _killManaGet_nullNum waits. The pattern looks
    /// at no later entry and doesn't match an empty list.
    /// </summary>
    bool HasCounterBeforeCostCut => _manacycle_nullNum || _killManaGet_nullNum is [{ IsDisp: true, IsDestroyed: false }, ..];

    /// <summary>
    /// Destroys the old counter first, so a restart never leaves two. The result is null when the
    /// template can't be created, and callers must store it as such.
    /// </summary>
    GetNumLabel? StartCounter(GetNumLabel? old, int max)
    {
        EndCounter(old);
        if (Templates.Create<GetNumLabel>("Battle/GageNumLabel", _nullCounters) is not { } counter)
            return null;
        counter.Set(0, max);
        counter.SetDepth(_depth + CounterDepth);
        // It stays hidden until ShowCounter or a turn in UpdateCounters brings it forward.
        counter.Object.Active = false;
        // The other icon makes room here, and returns to its base place only in endManaCycle or
        // ResetMarks.
        _nullOtherIcon.LocalY = OtherIconAside;
        return counter;
    }

    static void EndCounter(GetNumLabel? counter) => counter?.Object.DestroyNow();

    void ShowCounter(GetNumLabel? counter, DispCountState state)
    {
        if (!counter)
            return;
        // The &= can only switch siblings off: a hidden one stays hidden, and the chosen counter
        // keeps its state until ShowAtOnce.
        for (var i = 0; i < _nullCounters.Children.Count; i++)
            _nullCounters.Children[i].Active &= _nullCounters.Children[i] == counter.Object;
        counter.ShowAtOnce();
        (_dispCountState, _dispCountTimer) = (state, 0);
    }

    public void startManaCycle(int max)
    {
        _manacycle_blinkNum = 0;
        ShowCounter(_manacycle_nullNum = StartCounter(_manacycle_nullNum, max), DispCountState.ManaCycle);
    }

    public void changeNumManaCycle(int num, int max)
    {
        // The swell's strength depends on the count: reaching max exactly gives 1, so the number
        // peaks at double size; passing max gives 0.2, and anything else 0.6. With a max of 3, the
        // counts 2, 3 and 4 peak at 1.6, 2 and 1.2.
        _manacycle_nullNum?.Set(num, max, staysYellow: true);
        (_manacycle_numeratorAnimTimeCount, _manacycle_numeratorAnimScale) = (SwellSeconds, num == max && max > 0 ? 1 : num > max ? 0.2f : 0.6f);
        ShowCounter(_manacycle_nullNum, DispCountState.ManaCycle);
    }

    /// <param name="period">Frames, of which it is hidden for two.</param>
    public void blinkManaCycle(int period) => _manacycle_blinkNum = period;

    public void DestroyManaCycle() => EndCounter(_manacycle_nullNum);

    public void endManaCycle()
    {
        DestroyManaCycle();
        // Ended entries stay in the list, so its count tells whether any was started since the
        // last reset. If one was, or a cost cut still exists, the state is left for UpdateCounters
        // to move on.
        if (_killManaGet_nullNum.Count == 0 && !_killCostCut_nullNum)
            (_dispCountState, _nullOtherIcon.LocalPosition) = (DispCountState.None, _otherIconBasePos);
    }

    public void startKillManaGet(int max)
    {
        // A failed creation is added as null too, so that the indices callers use still match the
        // order of starts.
        _killManaGet_nullNum.Add(StartCounter(null, max));
        _killManaGet_currentIndex = 0;
        if (!_manacycle_nullNum)
            ShowCounter(_killManaGet_nullNum[0], DispCountState.KillManaGet);
    }

    public void changeNumKillManaGet(int index, int num, int max)
    {
        if (KillManaGet(index) is not { } counter)
            return;
        counter.Set(num, max);
        // This must precede the search below, which then finds this index or an earlier one. If 0
        // and 2 both wait, a change to 2 only updates its number, and it appears when its turn
        // comes.
        counter.IsDisp = true;
        if (_manacycle_nullNum || NextKillManaGet(0) < index)
            return;
        _killManaGet_currentIndex = index;
        ShowCounter(counter, DispCountState.KillManaGet);
    }

    /// <summary>
    /// Only marks the counter: UpdateCounters destroys it when its turn at the front is over, so
    /// its last number can still be read.
    /// </summary>
    public void requestEndKillManaGet(int index) => KillManaGet(index)?.IsEnd = true;
    public void endKillManaGet(int index) => EndCounter(KillManaGet(index));

    GetNumLabel? KillManaGet(int index) => index >= 0 && index < _killManaGet_nullNum.Count && _killManaGet_nullNum[index] ? _killManaGet_nullNum[index] : null;

    /// <summary>
    /// Gives the first waiting entry at or after the given index, or -1 if there is none.
    /// </summary>
    int NextKillManaGet(int from) =>
        from < _killManaGet_nullNum.Count ? _killManaGet_nullNum.FindIndex(from, static counter => counter && counter.IsDisp) : -1;

    public void startKillCostCut(int max)
    {
        _killCostCut_nullNum = StartCounter(_killCostCut_nullNum, max);
        // Passing through the change method sets IsDisp, so a new cost cut waits for its turn even
        // when another counter is in front.
        changeNumKillCostCut(0, max);
    }

    public void changeNumKillCostCut(int num, int max)
    {
        _killCostCut_nullNum?.Set(num, max);
        _killCostCut_nullNum?.IsDisp = true;
        if (!HasCounterBeforeCostCut)
            ShowCounter(_killCostCut_nullNum, DispCountState.KillCostCut);
    }

    public void requestEndKillCostCut() => _killCostCut_nullNum?.IsEnd = true;
    public void endKillCostCut() => EndCounter(_killCostCut_nullNum);

    /// <summary>
    /// Unlike the cost cut, this takes the front at once, whatever is shown there.
    /// </summary>
    public void startAutoSkill(int max) => ShowCounter(_autoSkill_nullNum = StartCounter(_autoSkill_nullNum, max), DispCountState.AutoSkill);

    public void changeNumAutoSkill(int num, int max)
    {
        _autoSkill_nullNum?.Set(num, max);
        ShowCounter(_autoSkill_nullNum, DispCountState.AutoSkill);
    }

    public void requestEndAutoSkill() => _autoSkill_nullNum?.IsEnd = true;
    public void endAutoSkill() => EndCounter(_autoSkill_nullNum);

    public void startAbilityNumberStatus(int max) =>
        ShowCounter(_labelStatusNumber = StartCounter(_labelStatusNumber, max), DispCountState.OnlyNumberAbility);

    public void changeNumSAutoMotionManaGet(int num, int max)
    {
        _labelStatusNumber?.Set(num, max);
        ShowCounter(_labelStatusNumber, DispCountState.OnlyNumberAbility);
    }

    void AnimateManaCycle(GetNumLabel counter)
    {
        // Only the front counter may blink, or it would switch itself on during another's turn.
        // With a period of 10, remainders 0 and 1 hide it and 2 to 9 show it; it needs a period
        // above 2 to be seen at all.
        if (_manacycle_blinkNum > 0 && _dispCountState == DispCountState.ManaCycle)
            counter.Object.Active = ++_manacycle_blinkCount % _manacycle_blinkNum > 1;
        if (_manacycle_numeratorAnimTimeCount <= 0)
            return;
        _manacycle_numeratorAnimTimeCount = Math.Max(0, _manacycle_numeratorAnimTimeCount - Time.Delta);
        // The remaining time runs from 0.3 to 0, so the sine goes from 0 up to 1 at 0.15 and back
        // to 0. The clamp above makes the last scale exactly 1.
        counter.ScaleNumber(1 + _manacycle_numeratorAnimScale * MathF.Sin(_manacycle_numeratorAnimTimeCount / SwellSeconds * MathF.PI));
    }

    void UpdateCounters()
    {
        if (_manacycle_nullNum)
            AnimateManaCycle(_manacycle_nullNum);
        if (_dispCountState == DispCountState.None)
            return;
        _dispCountTimer += Time.Delta;
        if (_dispCountTimer <= TurnSeconds)
            return;
        // Must be read before NextTurn, which may move _killManaGet_currentIndex and so change
        // what CounterOf returns.
        var front = CounterOf(_dispCountState);
        var next = NextTurn();
        // With nothing waiting, the mana cycle stays. Its timer isn't reset, so a counter that
        // begins to wait later can take over on the next frame.
        if (next == DispCountState.ManaCycle && _dispCountState == next)
            return;
        (_dispCountState, _dispCountTimer) = (next, 0);
        front?.ShrinkOut();
        // Each change earns one turn: the counter is passed over until another changeNum call
        // marks it again.
        front?.IsDisp = false;
        if (front is { IsEnd: true })
            EndCounter(front);
        CounterOf(next)?.GrowIn();
    }

    /// <summary>
    /// Also moves _killManaGet_currentIndex. If entries 0 and 2 and a cost cut wait behind a mana
    /// cycle, the order is mana cycle, 0, 2, cost cut, mana cycle. States from KillCostCut on skip
    /// the search, so the enum's order matters.
    /// </summary>
    DispCountState NextTurn()
    {
        if (_dispCountState < DispCountState.KillCostCut)
        {
            // The search starts after the current entry because that one still has IsDisp set at
            // this point.
            var next = NextKillManaGet(_dispCountState == DispCountState.ManaCycle ? 0 : _killManaGet_currentIndex + 1);
            if (next >= 0)
            {
                _killManaGet_currentIndex = next;
                return DispCountState.KillManaGet;
            }
            if (_killCostCut_nullNum && _killCostCut_nullNum.IsDisp)
                return DispCountState.KillCostCut;
        }
        return _manacycle_nullNum ? DispCountState.ManaCycle : DispCountState.None;
    }

    GetNumLabel? CounterOf(DispCountState state) => state switch
    {
        DispCountState.ManaCycle => _manacycle_nullNum,
        DispCountState.KillManaGet => KillManaGet(_killManaGet_currentIndex),
        DispCountState.KillCostCut => _killCostCut_nullNum,
        DispCountState.AutoSkill => _autoSkill_nullNum,
        DispCountState.OnlyNumberAbility => _labelStatusNumber,
        _ => null,
    };

    void ResetCounters()
    {
        // The loop takes the last child each time and relies on DestroyNow removing it from
        // Children at once.
        while (_nullCounters.Children is [.., var counter])
            counter.DestroyNow();
        _killManaGet_nullNum.Clear();
        (_dispCountState, _dispCountTimer, _manacycle_blinkNum) = (DispCountState.None, 0, 0);
    }
}
