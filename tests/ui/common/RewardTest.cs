namespace Veylorn.Tests;

/// <summary>A stage on which every picture exists as soon as somebody asks for it.</summary>
public abstract class RewardTest : WindowTest
{
    readonly Func<string, Texture?> _pictures = Artwork.Pictures;
    readonly Func<string, SpriteAtlas?> _atlases = Artwork.Atlases;

    protected RewardTest()
    {
        Artwork.Pictures = static path => new(Path.GetFileName(path), 192, 192);
        Artwork.Atlases = static name => new(name, static sprite => new(sprite, new(sprite, 1, 1), 96, 96, default, default));
        DataManager.user.player = new();
    }

    public override void Dispose()
    {
        (Artwork.Pictures, Artwork.Atlases) = (_pictures, _atlases);
        base.Dispose();
    }

    /// <summary>Bundles are read beside the game, however fast the stage runs.</summary>
    protected void WaitForPictures()
    {
        do
            Stage.Run();
        while (AssetBundleManager.Get().isLoadRequestFile());
        Stage.Run();
    }

    protected static ItemDetail Item(TreasureKind kind, int id, long count = 1, TreasureType box = TreasureType.Normal) =>
        new() { type = kind, id = id, val = count, treasure = box };

    /// <summary>Lets the server know of pictures, by folder.</summary>
    protected static void ListPictures(string folder, params string[] names) => DataManager.file.processServerBundleFileList(new()
    {
        ["files"] = new Dictionary<string, object?> { [folder] = names.ToDictionary(name => name + ".bdl", _ => (object?)"") },
    }, "");
}
