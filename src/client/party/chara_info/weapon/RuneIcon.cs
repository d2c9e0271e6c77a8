namespace Veylorn;

/// <summary>One slot in a weapon's row of runes.</summary>
public sealed partial class RuneIcon : Component
{
    [Ui] CachedPicture _textureIcon;

    public string IconName => _textureIcon.Picture.Texture?.Name ?? "";

    /// <summary>Only a slot with a rune can be tapped.</summary>
    public void Show(RuneData? rune, CardResourceManager? cache, daRune.IconSize iconSize)
    {
        Get<Collider>()?.Enabled = rune is not null;
        if (rune is not null && cache is not null)
            _textureIcon.Show(cache, CardResourceManager.CardTexType.Rune, rune.GetBundleName(iconSize), placeholder: null);
        else
            _textureIcon.Show(null);
    }
}
