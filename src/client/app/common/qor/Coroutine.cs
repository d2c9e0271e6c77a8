namespace Qor;

/// <summary>Steps a routine, and whatever it waits for, only when its owner says so.</summary>
public sealed class Coroutine
{
    readonly Stack<IEnumerator> _coroutineStack = new();
    /// <summary>What was stopped by a routine in the middle of its step; that step returns first.</summary>
    readonly Queue<IEnumerator> _stopped = new();
    bool _isStepping;

    /// <summary>A routine goes on in the same update in which the one it waited for has ended.</summary>
    public bool ContinuousUpdate { get; set; } = true;

    public bool IsCompleted { get; private set; }
    public bool IsRunning => _coroutineStack.Count > 0 && !IsCompleted;

    public void Start(IEnumerator routine)
    {
        Stop();
        _coroutineStack.Push(routine);
    }

    public void Stop()
    {
        while (_coroutineStack.TryPop(out var routine))
            _stopped.Enqueue(routine);
        IsCompleted = false;
        if (!_isStepping)
            CleanUp();
    }

    void CleanUp()
    {
        while (_stopped.TryDequeue(out var routine))
            (routine as IDisposable)?.Dispose();
    }

    bool Step(IEnumerator routine)
    {
        _isStepping = true;
        try
        {
            return routine.MoveNext();
        }
        finally
        {
            _isStepping = false;
            CleanUp();
        }
    }

    public void Update()
    {
        while (IsRunning)
        {
            var top = _coroutineStack.Peek();
            if (Step(top))
            {
                if (Follow(top.Current) is not { } inner)
                    return;
                _coroutineStack.Push(inner);
                continue;
            }
            // The step may have started another routine in its own place.
            if (!_coroutineStack.TryPeek(out var now) || now != top)
                return;
            if (_coroutineStack.Count == 1)
                IsCompleted = true;
            else
                _coroutineStack.Pop();
            if (!ContinuousUpdate)
                return;
        }
    }

    static IEnumerator? Follow(object? waitsFor) => waitsFor switch
    {
        Wait { MayBeOverAtOnce: true } wait => WaitCustomYieldInstruction(wait),
        Wait wait => WaitAnUpdate(wait),
        IEnumerator routine => routine,
        _ => null,
    };

    /// <summary>Game seconds; at least one update.</summary>
    public static IEnumerator WaitForSeconds(float seconds) => WaitAnUpdate(Wait.Seconds(seconds));

    static IEnumerator WaitAnUpdate(Wait instruction)
    {
        do
            yield return null;
        while (!instruction.IsOver);
    }

    public static IEnumerator WaitCustomYieldInstruction(Wait instruction)
    {
        while (!instruction.IsOver)
            yield return null;
    }
}
