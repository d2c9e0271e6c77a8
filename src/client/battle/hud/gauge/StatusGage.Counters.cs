namespace Veylorn;

// The counts of abilities. They share one place: the mana cycle stays, and the others have it for a turn when they change.
public sealed partial class StatusGage
{
    public enum DispCountState { None, ManaCycle, KillManaGet, KillCostCut, AutoSkill, OnlyNumberAbility }

    const int CounterDepth = 7;
    const float TurnSeconds = 3, OtherIconAside = -50;

    [Ui] SceneObject _nullCounters;

    /// <summary>Callers name them by the order of their start, so one that has ended keeps its place.</summary>
    readonly List<GetNumLabel?> _killManaGet = [];
    GetNumLabel? _manacycle, _killCostCut, _autoSkill, _labelStatusNumber;
    DispCountState _dispCountState;
    float _dispCountTimer;
    int _killManaGet_currentIndex, _manacycle_blinkNum, _manacycle_blinkCount;

    bool HasCounterBeforeCostCut => _manacycle || _killManaGet is [{ IsDisp: true, IsDestroyed: false }, ..];

    GetNumLabel? StartCounter(GetNumLabel? old, int max)
    {
        EndCounter(old);
        if (Templates.Create<GetNumLabel>("Battle/GageNumLabel", _nullCounters) is not { } counter)
            return null;
        counter.Set(0, max);
        counter.SetDepth(_depth + CounterDepth);
        counter.Object.Active = false;
        _nullOtherIcon.LocalY = OtherIconAside;
        return counter;
    }

    static void EndCounter(GetNumLabel? counter) => counter?.Object.DestroyNow();

    void ShowCounter(GetNumLabel? counter, DispCountState state)
    {
        if (!counter)
            return;
        for (var i = 0; i < _nullCounters.Children.Count; i++)
            _nullCounters.Children[i].Active &= _nullCounters.Children[i] == counter.Object;
        counter.ShowAtOnce();
        (_dispCountState, _dispCountTimer) = (state, 0);
    }

    public void startManaCycle(int max)
    {
        _manacycle_blinkNum = 0;
        ShowCounter(_manacycle = StartCounter(_manacycle, max), DispCountState.ManaCycle);
    }

    public void changeNumManaCycle(int num, int max)
    {
        _manacycle?.Set(num, max, staysYellow: true);
        _manacycle?.Swell(num == max && max > 0 ? 1 : num > max ? 0.2f : 0.6f);
        ShowCounter(_manacycle, DispCountState.ManaCycle);
    }

    /// <param name="period">Frames, of which it is hidden for two.</param>
    public void blinkManaCycle(int period) => _manacycle_blinkNum = period;

    public void DestroyManaCycle() => EndCounter(_manacycle);

    public void endManaCycle()
    {
        DestroyManaCycle();
        if (_killManaGet.Count == 0 && !_killCostCut)
            (_dispCountState, _nullOtherIcon.LocalPosition) = (DispCountState.None, _otherIconBasePos);
    }

    public void startKillManaGet(int max)
    {
        _killManaGet.Add(StartCounter(null, max));
        _killManaGet_currentIndex = 0;
        if (!_manacycle)
            ShowCounter(_killManaGet[0], DispCountState.KillManaGet);
    }

    public void changeNumKillManaGet(int index, int num, int max)
    {
        if (KillManaGet(index) is not { } counter)
            return;
        counter.Set(num, max);
        counter.IsDisp = true;
        if (_manacycle || NextKillManaGet(0) < index)
            return;
        _killManaGet_currentIndex = index;
        ShowCounter(counter, DispCountState.KillManaGet);
    }

    public void requestEndKillManaGet(int index) => KillManaGet(index)?.IsEnd = true;
    public void endKillManaGet(int index) => EndCounter(KillManaGet(index));

    GetNumLabel? KillManaGet(int index) => index >= 0 && index < _killManaGet.Count && _killManaGet[index] ? _killManaGet[index] : null;

    int NextKillManaGet(int from) =>
        from < _killManaGet.Count ? _killManaGet.FindIndex(from, static counter => counter && counter.IsDisp) : -1;

    public void startKillCostCut(int max)
    {
        _killCostCut = StartCounter(_killCostCut, max);
        changeNumKillCostCut(0, max);
    }

    public void changeNumKillCostCut(int num, int max)
    {
        _killCostCut?.Set(num, max);
        _killCostCut?.IsDisp = true;
        if (!HasCounterBeforeCostCut)
            ShowCounter(_killCostCut, DispCountState.KillCostCut);
    }

    public void requestEndKillCostCut() => _killCostCut?.IsEnd = true;
    public void endKillCostCut() => EndCounter(_killCostCut);

    public void startAutoSkill(int max) => ShowCounter(_autoSkill = StartCounter(_autoSkill, max), DispCountState.AutoSkill);

    public void changeNumAutoSkill(int num, int max)
    {
        _autoSkill?.Set(num, max);
        ShowCounter(_autoSkill, DispCountState.AutoSkill);
    }

    public void requestEndAutoSkill() => _autoSkill?.IsEnd = true;
    public void endAutoSkill() => EndCounter(_autoSkill);

    public void startAbilityNumberStatus(int max) =>
        ShowCounter(_labelStatusNumber = StartCounter(_labelStatusNumber, max), DispCountState.OnlyNumberAbility);

    public void changeNumSAutoMotionManaGet(int num, int max)
    {
        _labelStatusNumber?.Set(num, max);
        ShowCounter(_labelStatusNumber, DispCountState.OnlyNumberAbility);
    }

    void UpdateCounters()
    {
        if (_manacycle && _manacycle_blinkNum > 0 && _dispCountState == DispCountState.ManaCycle)
            _manacycle.Object.Active = ++_manacycle_blinkCount % _manacycle_blinkNum > 1;
        if (_dispCountState == DispCountState.None || (_dispCountTimer += Time.Delta) <= TurnSeconds)
            return;
        var front = CounterOf(_dispCountState);
        var next = NextTurn();
        if (next == DispCountState.ManaCycle && _dispCountState == next)
            return;
        (_dispCountState, _dispCountTimer) = (next, 0);
        front?.ShrinkOut();
        front?.IsDisp = false;
        if (front is { IsEnd: true })
            EndCounter(front);
        CounterOf(next)?.GrowIn();
    }

    DispCountState NextTurn()
    {
        if (_dispCountState > DispCountState.KillCostCut)
            return DispCountState.None;
        if (_dispCountState < DispCountState.KillCostCut)
        {
            var next = NextKillManaGet(_dispCountState == DispCountState.ManaCycle ? 0 : _killManaGet_currentIndex + 1);
            if (next >= 0)
            {
                _killManaGet_currentIndex = next;
                return DispCountState.KillManaGet;
            }
            if (_killCostCut && _killCostCut.IsDisp)
                return DispCountState.KillCostCut;
        }
        return _manacycle ? DispCountState.ManaCycle : DispCountState.None;
    }

    GetNumLabel? CounterOf(DispCountState state) => state switch
    {
        DispCountState.ManaCycle => _manacycle,
        DispCountState.KillManaGet => KillManaGet(_killManaGet_currentIndex),
        DispCountState.KillCostCut => _killCostCut,
        DispCountState.AutoSkill => _autoSkill,
        DispCountState.OnlyNumberAbility => _labelStatusNumber,
        _ => null,
    };

    void ResetCounters()
    {
        while (_nullCounters.Children is [.., var counter])
            counter.DestroyNow();
        _killManaGet.Clear();
        (_dispCountState, _dispCountTimer, _manacycle_blinkNum) = (DispCountState.None, 0, 0);
    }
}
