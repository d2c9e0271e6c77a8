/*
 * Shows and hides one decoration picture that DramaAssets delivers. Initialize has to come first,
 * as it supplies the assets; PreloadTextures then asks for a picture, and ShowDeco looks it up by
 * the same name. If it has not arrived by then, OnLate looks again until it has.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>A picture in front of the figures, such as leaves or the frame of a window.</summary>
public sealed class DramaEffectBgDecoration : Component
{
    public const int CharaFrontDepth = 200;
    const string BgDecoTextureNameFormat = "EventBGDeco_{0}";
    const float FadeSeconds = 0.3f;

    [Ui] Picture _textureObj;
    [Ui] Tween _tweener;

    DramaAssets _assets;
    string _decoTexName = "";

    /// <summary>
    /// An empty name counts as ready, so OnLate does not search when no decoration is wanted.
    /// </summary>
    bool _isDecoTexReady => _decoTexName == "" || _textureObj.Texture is not null;

    static string NameOf(int bgDecoId) => bgDecoId == 0 ? "" : string.Format(CultureInfo.InvariantCulture, BgDecoTextureNameFormat, bgDecoId);

    public void Initialize(DramaAssets assets)
    {
        (_assets, _decoTexName, _textureObj.Texture) = (assets, "", null);
        HideDeco(isSkip: true);
    }

    public void PreloadTextures(int bgDecoId) => _assets.Request<Texture>(DramaAssets.Backgrounds, NameOf(bgDecoId));

    /// <param name="isSkip">Without the fade.</param>
    public void ShowDeco(int bgDecoId, bool isSkip)
    {
        (_decoTexName, _textureObj.Depth) = (NameOf(bgDecoId), CharaFrontDepth);
        SetDecoTexture();
        PlayTween(isShow: true, isSkip);
    }

    /// <summary>
    /// The name and the texture stay set, so that there is still a picture to see while it fades.
    /// </summary>
    public void HideDeco(bool isSkip) => PlayTween(isShow: false, isSkip);

    /// <summary>That of a section's first line is asked for before it has arrived.</summary>
    protected override void OnLate()
    {
        if (!_isDecoTexReady)
            SetDecoTexture();
    }

    void SetDecoTexture() => _textureObj.Texture = _assets.Find<Texture>(_decoTexName);

    void PlayTween(bool isShow, bool isSkip)
    {
        _tweener.Duration = FadeSeconds;
        // Settle does nothing to a tween that is not running, so Play has to come before it.
        _tweener.Play(isShow ? TweenDirection.Forward : TweenDirection.Reverse);
        if (isSkip)
            _tweener.Settle();
    }
}
