namespace Veylorn;

/// <summary>A picture in front of the figures, such as leaves or the frame of a window.</summary>
public sealed class DramaEffectBgDecoration : Component
{
    public const int CharaFrontDepth = 200;
    const float FadeSeconds = 0.3f;

    [Ui] Picture _textureObj;
    [Ui] Tween _tweener;

    public static string NameOf(int bgDecoId) => bgDecoId == 0 ? "" : $"EventBGDeco_{bgDecoId}";

    /// <param name="isSkip">Without the fade.</param>
    public void ShowDeco(Texture? picture, bool isSkip)
    {
        (_textureObj.Texture, _textureObj.Depth) = (picture, CharaFrontDepth);
        PlayTween(isShow: true, isSkip);
    }

    public void HideDeco(bool isSkip) => PlayTween(isShow: false, isSkip);

    public void Clear()
    {
        HideDeco(isSkip: true);
        _textureObj.Texture = null;
    }

    void PlayTween(bool isShow, bool isSkip)
    {
        _tweener.Duration = FadeSeconds;
        _tweener.Play(isShow ? TweenDirection.Forward : TweenDirection.Reverse);
        if (isSkip)
            _tweener.Settle();
    }
}
