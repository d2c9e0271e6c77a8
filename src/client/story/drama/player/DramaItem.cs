namespace Veylorn;

/// <summary>The picture of a thing that somebody holds up.</summary>
public sealed class DramaItem : Component
{
    const int UsualSide = 256;

    [Ui] Picture _itemTex;
    [Ui] ColorTween _itemTweener;

    /// <param name="info">The picture's name, with its width and height if they are not the usual ones.</param>
    /// <returns>Null when there is nothing to show.</returns>
    public IEnumerator? Show(DramaAssets assets, string[] info, float x, int depth, float seconds)
    {
        var (width, height) = (UsualSide, UsualSide);
        var isSized = info.Length != 3 || EventParser.IsNumber(info[1], out width) && EventParser.IsNumber(info[2], out height);
        Hide();
        if (!isSized || width <= 0 || height <= 0 || assets.Find<Texture>(info[0]) is not { } picture)
            return null;
        (_itemTex.Texture, _itemTex.Depth, Object.LocalX) = (picture, depth, x);
        _itemTex.SetSize(width, height);
        return Fade(EventPlayer.ColorClear, Color.White, seconds);
    }

    /// <returns>Null when nothing is shown.</returns>
    public IEnumerator? FadeOut(float seconds) => _itemTex.Texture is null ? null : Fade(_itemTex.Color, EventPlayer.ColorClear, seconds);

    public void Hide() => (_itemTex.Texture, _itemTweener.Enabled) = (null, false);

    IEnumerator Fade(Color from, Color to, float seconds)
    {
        _itemTweener.Fade(from, to, seconds);
        yield return _itemTweener.Ended();
        if (to.A <= 0)
            Hide();
    }
}
