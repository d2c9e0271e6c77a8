/*
 * Switches the button's state and, only on a real change, starts a tween on each sprite towards
 * the colour of the new state.
 */
namespace Veylorn;

/// <summary>A button that tints several sprites when it is switched on or off.</summary>
public sealed class CommonColorButton : Button
{
    const float Seconds = 0.15f;

    Sprite[] _sprites = [];
    Color _enableSpriteFrameColor = Color.White, _disableSpriteFrameColor = new(0.5f, 0.5f, 0.5f);

    public void SetEnable(bool enable)
    {
        if (IsEnabled == enable)
            return;
        IsEnabled = enable;
        foreach (var sprite in _sprites)
        {
            var tween = sprite.Object.GetOrAdd<ColorTween>();
            (tween.Duration, tween.To) = (Seconds, enable ? _enableSpriteFrameColor : _disableSpriteFrameColor);
            // A switch back in mid-tween sets out from the colour reached so far.
            tween.SetStartToCurrent();
            tween.Restart();
        }
    }
}
