using System.Reflection;

namespace Qor;

/// <summary>
/// A machine over an enumeration, stepped by its owner once a frame. Changes are made at once, or reserved for the
/// beginning of the next step. A value without a state leaves it idle.
/// </summary>
public sealed class StateMachine<T>(T firstKey) : IStateMachine where T : struct, Enum
{
    sealed record StateUnit(Action? Enter, Action? Update, Func<IEnumerator>? Routine, Action? Exit);

    readonly Dictionary<T, StateUnit> _stateTable = [];
    readonly Coroutine _coroutine = new();
    StateUnit? _currentState;
    T _nextKey = firstKey;
    bool _isNext = true;

    public T Current { get; private set; } = firstKey;

    /// <summary>Called once, with the state that follows, at the next change.</summary>
    public Action<T>? Leave { get; set; }

    public bool IsEnd { get; set; }
    public IStateMachine? Child { get; set; }

    public bool ContinuousUpdate { get => _coroutine.ContinuousUpdate; set => _coroutine.ContinuousUpdate = value; }

    public void Register(T key, Action? enter = null, Action? update = null, Action? exit = null) =>
        _stateTable.Add(key, new(enter, update, null, exit));

    /// <summary>The routine runs only as long as the machine is stepped.</summary>
    public void RegisterCoroutine(T key, Func<IEnumerator> coroutine, Action? enter = null, Action? exit = null) =>
        _stateTable.Add(key, new(enter, null, coroutine, exit));

    /// <summary>Registers the methods of the object's own class that are named after states, as "UpdateFree" is after Free.</summary>
    public void SearchAndRegisterCoroutine(object obj)
    {
        const BindingFlags own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        foreach (var key in Enum.GetValues<T>())
            if (obj.GetType().GetMethod($"Update{key}", own, []) is { } method)
                RegisterCoroutine(key, method.CreateDelegate<Func<IEnumerator>>(method.IsStatic ? null : obj));
    }

    public void Update()
    {
        if (_isNext)
            Change();
        if (_currentState is not { } state)
            return;
        state.Update?.Invoke();
        _coroutine.Update();
        Child?.Update();
    }

    void Change()
    {
        _isNext = false;
        var leave = Leave;
        leave?.Invoke(_nextKey);
        Leave = null;
        if (_currentState is { } old)
        {
            _coroutine.Stop();
            old.Exit?.Invoke();
        }
        Child = null;
        Current = _nextKey;
        _currentState = _stateTable.GetValueOrDefault(Current);
        if (_currentState is not { } state)
            return;
        state.Enter?.Invoke();
        if (state.Routine is { } routine)
            _coroutine.Start(routine());
    }

    public void Next(T key)
    {
        if (IsCurrent(key))
            return;
        _nextKey = key;
        Change();
    }

    public void Next() => Next(Following);
    public void Next(string keyName) => Next(Parse(keyName));

    public void ReserveNext(T key)
    {
        if (!IsCurrent(key))
            (_nextKey, _isNext) = (key, true);
    }

    public void ReserveNext() => ReserveNext(Following);
    public void ReserveNext(string keyName) => ReserveNext(Parse(keyName));

    /// <summary>Changes without a word to the state that is left; its routine goes on unless the next one has its own.</summary>
    public void Set(T key)
    {
        if (IsCurrent(key))
            return;
        (_nextKey, _currentState, Leave) = (key, null, null);
        Change();
    }

    public IEnumerator Wait()
    {
        while (!IsEnd)
            yield return null;
    }

    bool IsCurrent(T key) => EqualityComparer<T>.Default.Equals(key, Current);

    T Following => (T)Enum.ToObject(typeof(T), Convert.ToInt64(Current) + 1);

    static T Parse(string name) => Enum.IsDefined(typeof(T), name) ? Enum.Parse<T>(name) : throw new ArgumentException($"{typeof(T).Name} has no state \"{name}\"");
}
