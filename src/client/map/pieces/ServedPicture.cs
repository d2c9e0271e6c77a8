namespace Veylorn;

/// <summary>Fills the picture on its object from a bundle. The backgrounds that the server sends are made of these.</summary>
public sealed class ServedPicture : Component
{
    public string _folder = "", _name = "";

    AssetWait<Texture>? _picture;

    public bool IsReady { get; private set; }

    /// <summary>Puts a bundle's template below a node and ends when its pictures are in.</summary>
    /// <param name="placed">Gets none if the template can't be had.</param>
    public static IEnumerator Place(string folder, string name, SceneObject parent, Action<SceneObject?> placed)
    {
        var template = new AssetWait<SceneObject>(folder, name);
        yield return template;
        var made = template.Asset?.Clone(parent);
        if (made is not null)
            yield return AllBelow(made);
        placed(made);
    }

    public static Wait AllBelow(SceneObject top)
    {
        var pictures = top.GetAllBelow<ServedPicture>(inactive: false);
        // Not with their first frame, which would be one more under the cover.
        pictures.ForEach(static picture => picture.Ask());
        return Wait.For(() => pictures.TrueForAll(static picture => !picture || picture.IsReady));
    }

    AssetWait<Texture> Ask() => _picture ??= new(_folder, _name);

    protected override void OnFrame()
    {
        if (!Ask().IsOver)
            return;
        (Get<Picture>()!.Texture, IsReady, Enabled) = (Ask().Asset, true, false);
    }
}
