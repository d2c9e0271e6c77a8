namespace Veylorn;

/// <summary>Fills the picture on its object out of a screen's cache. It never shows one that was asked for earlier.</summary>
public sealed class CachedPicture : Component
{
    CardResourceManager? _cache;
    string _name = "";
    bool _isWaiting;

    public Picture Picture => field ??= Get<Picture>()!;

    /// <param name="placeholder">Shown until the picture has come.</param>
    public void Show(CardResourceManager cache, CardResourceManager.CardTexType type, string name, Texture? placeholder)
    {
        Picture.Enabled = true;
        if (name == _name)
            return;
        Show(placeholder);
        (_cache, _name, _isWaiting) = (cache, name, true);
        cache.Load(name, type);
        OnFrame();
    }

    /// <summary>A character's icon, or the empty slot for an id below 1.</summary>
    public void ShowIcon(CardResourceManager cache, int charaId)
    {
        if (charaId > 0)
            Show(cache, CardResourceManager.CardTexType.Icon, CharaPicture.Icon(charaId), cache.GetDummyIconTex());
        else
            Show(cache.GetEmptyIconTex());
    }

    /// <summary>A picture that is at hand, or nothing.</summary>
    public void Show(Texture? texture)
    {
        _cache?.removeIconTexture(_name);
        (_name, _isWaiting) = ("", false);
        (Picture.Texture, Picture.Enabled) = (texture, texture is not null);
    }

    protected override void OnFrame()
    {
        if (_isWaiting && _cache!.GetTexture(_name) is { } texture)
            (Picture.Texture, Picture.Enabled, _isWaiting) = (texture, true, false);
    }
}
