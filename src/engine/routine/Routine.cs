using System.Collections;

namespace Veylorn.Engine;

/// <summary>Steps that go on over several frames, with whatever they wait for.</summary>
public sealed class Routine
{
    readonly Stack<IEnumerator> _stack = new();
    readonly string _method;
    object? _waitsFor;
    int _frame;
    bool _running;

    internal Routine(Component owner, IEnumerator steps, bool isSupply)
    {
        (Owner, IsSupply) = (owner, isSupply);
        _method = steps.GetType().Name;
        _stack.Push(steps);
    }

    public bool IsDone { get; private set; }

    /// <summary>An exception ended it; whoever waits on it ends too.</summary>
    public bool HasFailed { get; private set; }

    internal Component Owner { get; }
    internal bool IsSupply { get; }

    /// <summary>Whether its turn is now. One that was started or went on in this frame waits for the next, or for the frame's end.</summary>
    internal bool IsDue(bool frameEnd) => ReferenceEquals(_waitsFor, Wait.FrameEnd) ? frameEnd : !frameEnd && _frame != Time.Frame;

    // The compiler names the steps' class "<Method>d__7".
    internal bool IsOf(string method) => _method.StartsWith('<') && _method.AsSpan(1).StartsWith(method) && _method[method.Length + 1] == '>';

    /// <summary>Ends it here and now. Its <c>finally</c> blocks run, innermost first.</summary>
    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        // Stopped from inside its own step: the step returns first, then Advance cleans up.
        if (!_running)
            Unwind();
    }

    internal void Advance()
    {
        if (IsDone || !MayGoOn())
            return;
        (_running, _frame) = (true, Time.Frame);
        try
        {
            while (!IsDone && _stack.TryPeek(out var top))
            {
                if (!top.MoveNext())
                {
                    (_stack.Pop() as IDisposable)?.Dispose();
                    continue;
                }
                _waitsFor = top.Current;
                if (_waitsFor is IEnumerator nested)
                {
                    _stack.Push(nested);
                    _waitsFor = null;
                    continue;
                }
                if (_waitsFor is not Routine { IsDone: true, HasFailed: false })
                    break;
            }
            if (_stack.Count == 0)
                IsDone = true;
        }
        catch (Exception e)
        {
            HasFailed = IsDone = true;
            Log.Exception(e);
        }
        _running = false;
        if (IsDone)
            Unwind();
    }

    bool MayGoOn()
    {
        switch (_waitsFor)
        {
            case Wait wait:
                try
                {
                    return wait.IsOver;
                }
                catch (Exception e)
                {
                    HasFailed = true;
                    Log.Exception(e);
                    Stop();
                    return false;
                }
            case Routine { HasFailed: true }:
                HasFailed = true;
                Stop();
                return false;
            case Routine other:
                return other.IsDone;
            case Task task:
                return task.IsCompleted;
            default:
                return true;
        }
    }

    void Unwind()
    {
        while (_stack.TryPop(out var steps))
            try
            {
                (steps as IDisposable)?.Dispose();
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
    }
}
