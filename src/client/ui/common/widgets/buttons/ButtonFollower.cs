namespace Veylorn;

/// <summary>Shows something in step with whether a button can be pressed.</summary>
public abstract class ButtonFollower : Component
{
    bool _isButtonEnable = true;

    /// <summary>Null while something is missing; then nothing changes.</summary>
    protected abstract Button? Followed { get; }
    protected abstract void Show(bool enabled);

    public void ForceUpdate()
    {
        if (Followed is { } button && button)
            Show(_isButtonEnable = button.IsEnabled);
    }

    protected override void OnStart() => ForceUpdate();

    protected override void OnFrame()
    {
        if (Followed is { } button && button && button.IsEnabled != _isButtonEnable)
            ForceUpdate();
    }
}
