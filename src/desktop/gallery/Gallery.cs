/*
 * Gathers the tables of exhibits and runs them in one of two ways. With a window and no folder for
 * pictures, Show fills the menu and leaves the choice to the user. Otherwise it opens each chosen
 * exhibit at each size, and Play steps the frames up to its moments and takes the pictures. Both
 * ways go through Open, which refills the shared sample data before anything is built.
 */
using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>Opens the windows, lists and menus that all screens share, to try them out or to photograph them.</summary>
static partial class Gallery
{
    /// <summary>Whoever builds something for all screens adds it to one of these tables.</summary>
    static IEnumerable<Exhibit> All => [.. Dialogs, .. Lists, .. Menus, .. Checks, .. Shops, .. Furniture, .. Rewards, .. Social, .. Bonuses, .. Draws, .. Results, .. Maps, .. Homes, .. Pages, .. Models, .. Viewers, .. Covers, .. TowerAndTotalWar, .. Motions, .. Parties, .. Growths, .. Battles, .. Huds, .. Specials, .. Casino, .. Sorties, .. Effects, .. Rare, .. Skills];

    /// <summary>
    /// The first size is also the one the window opens with, and the only one used when there is no
    /// window.
    /// </summary>
    static readonly (int Width, int Height)[] Sizes = [(960, 640), (1136, 640), (1920, 1080)];

    public static void Show(Arguments arguments)
    {
        var (names, folder) = (arguments.After("--gallery").ToList(), arguments.Shot);
        GameArt.Install(folder: null, new GameWorld(Path.Combine(AppContext.BaseDirectory, "world")).TraitsOf);
        // Part of a name is enough, in upper or lower case, and no names at all means everything.
        // "reward" finds reward-grid as well as last-reward.
        var exhibits = All.Where(e => names.Count == 0 || names.Any(n => e.Name.Contains(n, StringComparison.OrdinalIgnoreCase))).ToList();
        if (exhibits.Count == 0)
            throw new ArgumentException("The gallery shows " + string.Join(", ", All.Select(static e => e.Name)));
        using var host = arguments.Has("--blind") ? null : new WindowHost(Game.Title, Sizes[0].Width, Sizes[0].Height);
        // Without a window, background work is held back and done by RunUnseenFrame before each
        // frame.
        Workers.AreHeld = host is null;
        var root = UiRoot.Create();
        root.Add<WkitRootCustom>();
        var menu = Templates.Create("Gallery", root)!.Add<GalleryMenu>();
        if (host is not null && folder is null)
        {
            menu.Fill(exhibits);
            host.Run();
            return;
        }
        foreach (var (width, height) in host is null ? Sizes[..1] : arguments["--size"] is null ? Sizes : [arguments.Size])
        {
            host?.Resize(width, height);
            foreach (var exhibit in exhibits)
            {
                menu.Open(exhibit);
                // Without a window the shot does nothing, and the path is not even put together.
                // With one, the folder cannot be null here, since that case has returned above. A
                // file is called, for example, treasure-box-008-960x640.png.
                Play(exhibit, host is null ? RunUnseenFrame : host.Step, when => host?.Shot(Path.Combine(folder!, $"{exhibit.Name}{when}-{width}x{height}.png")));
            }
        }
        if (arguments["--opened"] is not { } lists)
            return;
        OpenedTemplates.Write(lists, "gallery");
        OpenedTemplates.TellUnopened(lists);
    }

    /// <summary>Without a window the frames would outrun the files that an exhibit waits for.</summary>
    static void RunUnseenFrame()
    {
        Workers.CatchUp();
        World.RunFrame();
    }

    static void Play(Exhibit exhibit, Action step, Action<string> shot)
    {
        // The frame count starts only when no web view is loading and the exhibit is ready, so
        // loading time does not shift the moments.
        while (World.Find<WebView>() is { IsLoading: true } || !exhibit.IsReady())
            step();
        var frame = 0;
        // Moments count from the start and not from each other, and must ascend: [8, 33] means 8
        // steps and then 25 more. The number goes into the file name only if there are several.
        foreach (var moment in exhibit.Moments)
        {
            for (; frame < moment; frame++)
                step();
            shot(exhibit.Moments.Length > 1 ? $"-{moment:D3}" : "");
            if (!exhibit.IsTapped)
                continue;
            // A tap near the corner after the picture moves on an exhibit that waits for one, so
            // that the next moment shows what follows.
            Input.Press(0, new(5, 5));
            Input.Release(0, new(5, 5));
        }
    }

    /// <summary>
    /// Needs the exact name, unlike the search in Show, and throws if there is none.
    /// </summary>
    internal static Exhibit Named(string name) => All.First(exhibit => exhibit.Name == name);

    /// <summary>Shows one of them in a fresh world: some change what the player owns.</summary>
    internal static SceneObject Open(Exhibit exhibit, SceneObject? parent)
    {
        SampleWorld.Fill();
        var place = new SceneObject(exhibit.Name, parent);
        exhibit.Open(place);
        return place;
    }

    internal static T Make<T>(string path, SceneObject root) where T : Component => Resources.Instantiate<T>("2D/Prefab/" + path, root)!;
}
