using Veylorn;

namespace ORVO;

/// <summary>
/// Runs states that are routines, one after another. A change is a request: the running state sees it in
/// <see cref="IsActive"/>, and the next one starts when its routine has ended by itself.
/// </summary>
public sealed partial class FSM<T> where T : Component
{
    public delegate IEnumerator StateCoroutine(Context context);

    readonly record struct StateStackElement(StateCoroutine State, object? UserObject);

    readonly Dictionary<string, StateCoroutine> _coroutines = [];
    readonly Stack<StateStackElement> _stateStack = new();
    readonly Queue<StateStackElement> _reservationQueue = new();
    readonly Context _context;
    Routine? _drive;
    object? _userObject;

    public FSM(T owner)
    {
        Owner = owner;
        _context = new(this);
    }

    public T Owner { get; }
    public StateCoroutine? Current { get; private set; }
    public StateCoroutine? Next { get; private set; }
    public bool IsRunning { get; private set; }

    /// <summary>The current state runs, and nobody has asked for another.</summary>
    public bool IsActive { get; private set; }

    public void Register(string name, StateCoroutine state) => _coroutines[name] = state;

    public void Run(string name, object? userObject = null) => Run(_coroutines[name], userObject);

    public void Run(StateCoroutine state, object? userObject = null)
    {
        _drive?.Stop();
        IsRunning = true;
        Current = Next = state;
        _userObject = userObject;
        _drive = Owner.StartRoutine(Drive());
    }

    IEnumerator Drive()
    {
        while (true)
        {
            (Current, Next, IsActive) = (Next, null, true);
            (_context.UserObject, _userObject) = (_userObject, null);
            yield return Current!(_context);
            // A state that ends without a successor goes on taking messages.
            while (Next is null)
                yield return null;
            _context.Leave(Next);
        }
    }

    public void Change(string name, FSMTransition transition, object? userObject = null) => Change(_coroutines[name], transition, userObject);
    public void Change(FSMTransition transition, object? userObject = null) => Change((StateCoroutine?)null, transition, userObject);

    /// <summary>Asks for another state. Of several requests the last state wins, and the first object for it.</summary>
    /// <param name="state">For a return: where to go when nothing is reserved or saved.</param>
    public void Change(StateCoroutine? state, FSMTransition transition, object? userObject = null)
    {
        if (Next is not null)
            DebugUtils.LogWarning("State transition was requested multiple times in the same frame.");
        if (transition == FSMTransition.Push)
            _stateStack.Push(new(Current!, _context.UserObject));
        else if (transition == FSMTransition.Reset)
            _stateStack.Clear();

        if (transition == FSMTransition.Pop && (_reservationQueue.TryDequeue(out var saved) || _stateStack.TryPop(out saved)))
            (Next, _userObject) = (saved.State, saved.UserObject);
        else
            Next = state;
        _userObject ??= userObject;
        IsActive = false;
    }

    /// <summary>Reserves a state for the next return.</summary>
    public void Enqueue(StateCoroutine state, object? userObject = null) => _reservationQueue.Enqueue(new(state, userObject));
    public void Enqueue(string name, object? userObject = null) => Enqueue(_coroutines[name], userObject);

    /// <summary>Hands a message to the running state; false when it takes none of this kind.</summary>
    public bool ProcessMessage(Message message)
    {
        if (!_context.MessageHandlers.TryGetValue(message.GetType(), out var handler))
            return false;
        handler(message);
        return true;
    }
}
