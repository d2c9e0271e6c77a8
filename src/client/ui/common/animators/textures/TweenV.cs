/*
 * Tweens the Y of the picture's Uv and keeps the rest.
 */
namespace Veylorn;

public sealed class TweenV : TweenUVBase
{
    public override float value
    {
        get => uiTex.Uv.Y;
        set => uiTex.Uv = uiTex.Uv with { Y = value };
    }
}
