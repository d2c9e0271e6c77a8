using System.Runtime.CompilerServices;

namespace Veylorn;

public static class UITextureExtensions
{
    /// <summary>The picture that each widget was asked to show last. Cells of lists are used again before a slow one is there.</summary>
    static readonly ConditionalWeakTable<Picture, string> Wanted = [];

    /// <summary>Fills a widget with a picture of a bundle, at once when it is in memory.</summary>
    /// <param name="path">The folder below "Bundle".</param>
    /// <param name="host">Who wants it; with its end, the picture is no longer wanted.</param>
    /// <param name="show">Whether the widget is enabled when it has the picture.</param>
    /// <param name="progress">The player waits, and sees that.</param>
    /// <returns>Whether there is such a picture.</returns>
    public static bool LoadTextureFromBundle(this Picture texture, string path, string name, SceneObject? host = null, bool show = true, bool progress = false)
    {
        if (string.IsNullOrEmpty(name))
            return false;
        var (assets, folder) = (AssetBundleManager.Get(), "Bundle/" + path);
        if (!assets.IsAssetInMemory(typeof(Texture), name, folder) && !DataManager.file.isServerFileExists(path, name))
            return false;
        Wanted.AddOrUpdate(texture, name);
        if (progress)
            SequenceManager.ShowProgressIcon(true);
        assets.LoadRequest(typeof(Texture), folder, name, AssetBundleManager.ePriority.High, (_, asset) =>
        {
            if (progress)
                SequenceManager.ShowProgressIcon(false);
            if (host is not { IsDestroyed: true })
                Show((Texture)asset.assetObject);
        });
        return true;

        void Show(Texture picture)
        {
            if (!texture || picture.Name != name || !Wanted.TryGetValue(texture, out var wanted) || wanted != name)
                return;
            texture.Texture = picture;
            texture.Enabled = show;
            texture.Object.Active = true;
        }
    }

    /// <summary>A built-in picture, or nothing, in place of whatever is still on its way.</summary>
    public static void ShowBuiltIn(this Picture picture, string? path)
    {
        Wanted.Remove(picture);
        picture.Texture = path is null ? null : Resources.Load<Texture>("2D/Texture/" + path);
        picture.Enabled = path is not null;
    }

    /// <summary>A character's icon, blank until it has come; the empty slot for an id below 1.</summary>
    public static void ShowCharaIcon(this Picture picture, int charaId)
    {
        picture.ShowBuiltIn(charaId > 0 ? "Common/cha_2d_icon_Blank" : "Card/cha_2d_icon_empty");
        if (charaId > 0)
            picture.LoadTextureFromBundle("Card_Icon", CachedPicture.IconName(charaId));
    }

    /// <summary>Takes the size that the picture has as a sprite. Pictures of icons have two pixels for each unit, to be sharp on large screens.</summary>
    public static void SetIconSize(this Picture picture)
    {
        if (picture.Texture is { Width: > 0 } texture)
            picture.SetSize(texture.Width / 2, texture.Height / 2);
    }
}
