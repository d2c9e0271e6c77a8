namespace Veylorn;

/// <summary>What the two announcements of an event's item fill in.</summary>
static class EventItemBinding
{
    /// <summary>An empty text leaves the template's.</summary>
    public static void SetText(this SceneObjectBinder binder, string name, string text)
    {
        if (text.Length > 0)
            binder.RequireWith<Label>(name, label => label.Text = text);
    }

    /// <param name="path">The folder below "Bundle".</param>
    public static void LoadPicture(this SceneObjectBinder binder, string name, string path, string fileName)
    {
        if (fileName.Length > 0 && binder.Require<Picture>(name) is { } picture)
            AssetBundleManager.Get().LoadRequest(typeof(Texture), "Bundle/" + path, fileName, AssetBundleManager.ePriority.High, (_, asset) =>
            {
                if (picture)
                    picture.Texture = asset.assetObject as Texture;
            });
    }
}
