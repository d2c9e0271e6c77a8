namespace Veylorn.Server;

/// <summary>The newer maps ask for their backgrounds as templates. Each of these shows one picture of a bundle.</summary>
public sealed class Backdrops : Feature
{
    const int Fields = 20;

    /// <summary>The raids' grounds, the halls of the tower, the vortex and the total war, and the places of stories that have no row of their own.</summary>
    static readonly int[] OwnTowns = [2000, 2001, 3002, 5000, 8000], OwnVignettes = [1, 3, 11, 21, 31, 41];

    public override IEnumerable<(string Path, string Text)> Templates(GameWorld world) =>
    [
        .. world.TownGrounds.Union(OwnTowns).Select(Town),
        .. world.LaterAreaPictures.Select(tex => Showing($"AreaMap/{tex}", "Map", tex, "1280 960")),
        .. world.VignetteGrounds.Union(OwnVignettes).Select(bg => Showing($"Vignette/Vignet{bg:D4}", "Vignette", $"VignetPicture{bg:D4}", "420 420")),
    ];

    public override IEnumerable<string> Bundles(GameWorld world) =>
    [
        .. world.TownGrounds.Union(OwnTowns).Select(bg => $"Town/TownBG_{bg}"),
        .. world.LaterAreaPictures.Select(tex => $"Map/{tex}"),
        .. world.VignetteGrounds.Union(OwnVignettes).Select(bg => $"Vignette/VignetPicture{bg:D4}"),
        .. Enumerable.Range(0, Fields).Select(bg => $"Town/Town_BattleMap{bg:D4}"),
    ];

    public static (string Path, string Text) Town(int bg) => Showing($"Town/Prefab/Panel_TownBG_{bg:D2}", "Town", $"TownBG_{bg}", "1138 640");

    static (string, string) Showing(string path, string folder, string picture, string size) =>
        (path, $"""<texture class="ServedPicture" size="{size}"><set _folder="{folder}" _name="{picture}"/></texture>""");
}
