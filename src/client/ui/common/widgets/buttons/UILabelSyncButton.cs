/*
 * Picks the label's colours from the enabled or the disabled set whenever the base class calls
 * Show: at the start and when the button's state has changed.
 */
namespace Veylorn;

/// <summary>Colours the label beside it by whether a button can be pressed.</summary>
public sealed class UILabelSyncButton : ButtonFollower
{
    public bool _isGradient, _enableSetEffectColor;
    public Color _enableTopColor = Color.White, _enableBottomColor = Color.White, _enableColor = Color.White, _enableEffectColor = Color.White;
    public Color _disableTopColor = Color.White, _disableBottomColor = Color.White, _disableColor = Color.White, _disableEffectColor = Color.White;

    [Ui] Button _syncButton;

    /// <summary>
    /// Null without a label beside it; the base class then skips Show, which relies on the label.
    /// </summary>
    protected override Button? Followed => Get<Label>() ? _syncButton : null;

    protected override void Show(bool enabled)
    {
        var label = Get<Label>()!;
        label.GradientOn = _isGradient;
        // With a gradient, the label's plain Color is left as it was.
        if (_isGradient)
            (label.GradientTop, label.GradientBottom) = enabled ? (_enableTopColor, _enableBottomColor) : (_disableTopColor, _disableBottomColor);
        else
            label.Color = enabled ? _enableColor : _disableColor;
        if (_enableSetEffectColor)
            label.EffectColor = enabled ? _enableEffectColor : _disableEffectColor;
    }
}
