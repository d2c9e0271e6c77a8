namespace Veylorn;

/// <summary>A socket of the weapon on the board.</summary>
public sealed class RuneSlot : Component
{
    [Ui] SceneObject _selectAnimation;

    Action? _tapCallback;

    public void Initialize(Action tapCallback) => _tapCallback = tapCallback;
    public void SetSelectFrame(bool active) => _selectAnimation.Active = active;

    void OnTap() => _tapCallback?.Invoke();
}
