/*
 * Tweens the X of the picture's Uv and keeps the rest.
 */
namespace Veylorn;

public sealed class TweenU : TweenUVBase
{
    public override float value
    {
        get => uiTex.Uv.X;
        set => uiTex.Uv = uiTex.Uv with { X = value };
    }
}
