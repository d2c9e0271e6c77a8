namespace Veylorn;

/// <summary>A black cover that grows thicker the darker the sprite under it is.</summary>
public sealed class ButtonCover : Component
{
    [Ui] Sprite _spriteBase, _spriteCover;

    protected override void OnFrame()
    {
        var color = _spriteBase.Color;
        _spriteCover.Color = Color.Black.WithAlpha(1 - (color.R + color.G + color.B) / 3);
    }
}
