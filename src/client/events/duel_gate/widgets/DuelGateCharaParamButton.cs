namespace Veylorn;

/// <summary>A button whose owner says in code what it does.</summary>
public sealed class DuelGateCharaParamButton : Component
{
    Action? _callback;

    public void Initialize(Action? callback) => _callback = callback;

    void OnTap() => _callback?.Invoke();
}
