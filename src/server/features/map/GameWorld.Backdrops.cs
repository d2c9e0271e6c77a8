/*
 * Gathers from the game's tables the background pictures that Backdrops turns into templates and
 * bundle names, each list being worked out on first use and then kept.
 */
namespace Veylorn.Server;

public sealed partial class GameWorld
{
    const int ThirdWorld = 5;

    /// <summary>
    /// LaterAreas filters the places of worldinfo alone; the rows of the other three tables count
    /// whatever their world.
    /// </summary>
    public int[] TownGrounds => field ??=
    [
        .. Rows<BackdropRow>("worldinfo", "place").Where(place => LaterAreas.Any(area => area.areaId == place.areaId))
            .Concat(Rows<BackdropRow>("eventareainfo", "event_area_info")).Concat(Rows<BackdropRow>("openseainfo", "open_sea_info")).Concat(Rows<BackdropRow>("eventplace", "place_event_bg")).Select(row => row.bg).Distinct(),
    ];

    public int[] VignetteGrounds => field ??= [.. Rows<BackdropRow>("vignette", "vignette").Select(row => row.bg).Distinct()];
    public string[] LaterAreaPictures => field ??= [.. LaterAreas.Select(area => area.tex).Where(tex => tex.Length > 0).Distinct()];

    BackdropRow[] LaterAreas => field ??= [.. Rows<BackdropRow>("worldinfo", "area").Where(area => area.worldId >= ThirdWorld)];
}

/// <summary>Any row that names a background.</summary>
public sealed class BackdropRow
{
    public int areaId, worldId, bg;
    public string tex = "";
}
