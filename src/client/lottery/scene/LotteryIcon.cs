namespace Veylorn;

/// <summary>A button of the lottery menu, which glows and sparkles while it is chosen.</summary>
public abstract class LotteryIcon : Component
{
    [Ui] protected Button _buttonIcon;
    [Ui] protected Sprite _iconSprite;
    [Ui] protected Label _caption;
    [Ui] SceneObject _iconSelect, _particle;

    protected abstract bool IsOpen { get; }

    public bool IsSelected => _iconSelect.Active;

    public void SetIconSelected(bool selected) => _iconSelect.Active = selected;
    public void SetParticleEnable(bool enable) => _particle.Active = enable;
    public void SetButtonEnabled(bool enabled) => _buttonIcon.IsEnabled = enabled && IsOpen;
}
