/*
 * Shows a rune's icon from its bundle in the wanted size; a missing cache clears the picture just
 * as a missing rune does.
 */
namespace Veylorn;

static class RunePictures
{
    /// <summary>Without a rune the picture is hidden.</summary>
    public static void ShowRune(this CachedPicture picture, CardResourceManager? cache, RuneData? rune, daRune.IconSize size)
    {
        if (cache && rune is not null)
            picture.Show(cache, CardResourceManager.CardTexType.Rune, rune.GetBundleName(size), null);
        else
            picture.Show(null);
    }
}
