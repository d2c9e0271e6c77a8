using System.Runtime.CompilerServices;

namespace Veylorn;

public static class UITextureExtensions
{
    /// <summary>The picture that each widget was asked to show last. Cells of lists are used again before a slow one is there.</summary>
    static readonly ConditionalWeakTable<Picture, string> Wanted = [];

    /// <summary>Lists ask for every cell that scrolls in, and must not make a text each time.</summary>
    static readonly Dictionary<string, string> Folders = [];

    /// <summary>Fills a widget with a picture of a bundle, at once when it is in memory.</summary>
    /// <param name="path">The folder below "Bundle".</param>
    /// <param name="host">Who wants it; with its end, the picture is no longer wanted.</param>
    /// <param name="show">Whether the widget is enabled when it has the picture.</param>
    /// <param name="progress">The player waits, and sees that.</param>
    /// <returns>Whether there is such a picture.</returns>
    public static bool LoadTextureFromBundle(this Picture texture, string path, string name, SceneObject? host = null, bool show = true, bool progress = false)
    {
        if (string.IsNullOrEmpty(name))
            return Forget(texture);
        if (!Folders.TryGetValue(path, out var folder))
            Folders[path] = folder = "Bundle/" + path;
        var loaded = AssetBundleManager.Get().GetAssetInfo(typeof(Texture), name, folder);
        if (loaded is null && !DataManager.file.isServerFileExists(path, name))
            return Forget(texture);
        Wanted.AddOrUpdate(texture, name);
        // Whoever hides the object before the picture has come wants it hidden.
        if (!texture.Object.Active)
            (texture.Enabled, texture.Object.Active) = (false, true);
        if (loaded is null)
            Request(texture, folder, name, host, show, progress);
        else
            ShowIfWanted(texture, (Texture)loaded.assetObject, host, show);
        return true;
    }

    static void Request(Picture texture, string folder, string name, SceneObject? host, bool show, bool progress)
    {
        if (progress)
            SequenceManager.ShowProgressIcon(true);
        AssetBundleManager.Get().LoadRequest(typeof(Texture), folder, name, AssetBundleManager.ePriority.High, (_, asset) =>
        {
            if (progress)
                SequenceManager.ShowProgressIcon(false);
            ShowIfWanted(texture, (Texture)asset.assetObject, host, show);
        });
    }

    static void ShowIfWanted(Picture texture, Texture picture, SceneObject? host, bool show)
    {
        if (host is { IsDestroyed: true } || !texture || !Wanted.TryGetValue(texture, out var wanted) || wanted != picture.Name)
            return;
        texture.Texture = picture;
        texture.Enabled = show;
    }

    /// <summary>What was asked for before shall not come any more, either.</summary>
    static bool Forget(Picture texture)
    {
        Wanted.Remove(texture);
        return false;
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
            picture.LoadTextureFromBundle("Card_Icon", CharaPicture.Icon(charaId));
    }

    /// <summary>Takes the size that the picture has as a sprite. Pictures of icons have two pixels for each unit, to be sharp on large screens.</summary>
    public static void SetIconSize(this Picture picture)
    {
        if (picture.Texture is { Width: > 0 } texture)
            picture.SetSize(texture.Width / 2, texture.Height / 2);
    }
}
