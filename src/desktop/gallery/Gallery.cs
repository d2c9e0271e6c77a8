using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>Opens the windows, lists and menus that all screens share, to try them out or to photograph them.</summary>
static partial class Gallery
{
    /// <summary>Whoever builds something for all screens adds it to one of these tables.</summary>
    static IEnumerable<Exhibit> All => [.. Dialogs, .. Lists, .. Menus, .. Checks];

    static readonly (int Width, int Height)[] Sizes = [(960, 640), (1136, 640), (1920, 1080)];

    /// <summary>Enough for every opening movement and for pictures that are painted on first use.</summary>
    const int FramesToOpen = 20;

    public static void Show(Arguments arguments)
    {
        var (names, folder) = (arguments.After("--gallery").ToList(), arguments.Shot);
        if (Directory.Exists("content/ui"))
            Templates.Folder = Path.GetFullPath("content");
        GameArt.Install(folder: null);
        var exhibits = All.Where(e => names.Count == 0 || names.Any(n => e.Name.Contains(n, StringComparison.OrdinalIgnoreCase))).ToList();
        using var host = new WindowHost("Veylorn", Sizes[0].Width, Sizes[0].Height);
        SampleWorld.Fill();
        var root = UiRoot.Create();
        root.Add<WkitRootCustom>();
        var menu = Templates.Create("Gallery", root)!.Add<GalleryMenu>();
        if (folder is null)
        {
            menu.Fill(exhibits);
            host.Run();
            return;
        }
        Directory.CreateDirectory(folder);
        foreach (var (width, height) in Sizes)
        {
            host.Resize(width, height);
            foreach (var exhibit in exhibits)
            {
                menu.Open(exhibit);
                for (var i = 0; i < FramesToOpen; i++)
                    host.Step();
                host.Shot(Path.Combine(folder, $"{exhibit.Name}-{width}x{height}.png"));
            }
        }
    }
}
