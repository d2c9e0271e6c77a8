namespace Veylorn;

/// <summary>The worlds, their areas with places and routes, and which of them are open for the player.</summary>
public sealed partial class daMap
{
    /// <summary>The worlds of the third and the fourth story part; 1 to 4 belong to the first two.</summary>
    public const int V3_WORLDID = 5, V4_WORLDID = 6;

    daAreaInfo[]? _areas;
    daPlaceBGInfo[]? _placeBG;
    daWorldInfo[]? _worlds;
    daCharaPlace[]? _charaPlace;
    Dictionary<int, string> _charaPlaceDic = [];

    /// <summary>An answer brought place lists, and the areas that depend on the story are not yet checked.</summary>
    public bool _needPostUpdatePlaceFlag;

    /// <summary>What the player found on the route last walked.</summary>
    public ItemDetail? lastRouteTreasure;

    public CampaignGuide? _campaignGuide;

    public int areas => _areas?.Length ?? 0;

    public daAreaInfo[]? getAreas() => _areas;
    public daWorldInfo[]? getWorlds() => _worlds;
    public daCharaPlace[]? getCharaPlaceList() => _charaPlace;

    public daWorldInfo? getWorldInfo(int worldId) => _worlds?.FirstOrDefault(world => world.id == worldId);
    public daPlaceBGInfo? getBgInfo(int bgID) => _placeBG?.FirstOrDefault(bg => bg.id == bgID);
    public string getCharaPlaceName(int id) => _charaPlaceDic.GetValueOrDefault(id, "");

    /// <summary>Card cells ask while they scroll, so it makes no closure.</summary>
    public daAreaInfo? getAreaInfo(int idArea)
    {
        foreach (var area in _areas ?? [])
            if (area.areaId == idArea)
                return area;
        return null;
    }

    public static bool isV1V2World(int worldId) => worldId is >= 1 and <= 4;
    public bool IsVer1Ver2Area(int area_id) => getAreaInfo(area_id)?.isVer1Ver2Area() ?? false;
    public bool IsVer3Area(int area_id) => getAreaInfo(area_id)?.isVer3Area() ?? false;
    public bool IsVer4Area(int area_id) => getAreaInfo(area_id)?.isVer4Area() ?? false;

    /// <summary>The quest's place and story part, such as a list shows it.</summary>
    public string GetPlaceName(QuestDigest? quest)
    {
        var area = quest is null ? null : getAreaInfo(quest.area_id);
        return area is null ? "" : area.getPlace(quest!.place_id)?.name + area.GetAreaVersionText();
    }

    public void clear()
    {
        lastRouteTreasure = null;
        _areas = null;
        _placeBG = null;
        _worlds = null;
        _charaPlace = null;
    }

    /// <summary>Builds the map from the table "worldinfo". A table with a hole in it throws and leaves no map.</summary>
    public void createAreaInfo(Dictionary<string, object?> worldinfo)
    {
        var areas = Required<daAreaInfo>("area");
        var places = Required<daPlaceInfo>("place").ToLookup(place => place.areaId);
        var routes = Rows<daRouteInfo>("route").Concat(Rows<daRouteInfo>("v4_route")).ToLookup(route => route.areaId);
        foreach (var area in areas)
        {
            area.places.AddRange(places[area.areaId]);
            area.routes.AddRange(routes[area.areaId]);
        }
        var placeBG = Required<daPlaceBGInfo>("place_bg");
        var worlds = Required<daWorldInfo>("world");
        var charaPlace = Required<daCharaPlace>("chara_place");
        _charaPlaceDic = charaPlace.ToDictionary(place => place.id, place => place.name);

        _placeBG = placeBG.Length > 0 ? placeBG : null;
        _worlds = worlds.Length > 0 ? worlds : null;
        _charaPlace = charaPlace.Length > 0 ? charaPlace : null;
        _areas = areas;

        T[] Rows<T>(string key) where T : new() => Json.ReadRows<T>(worldinfo, key) ?? [];
        T[] Required<T>(string key) where T : new() =>
            Json.ReadRows<T>(worldinfo, key) ?? throw new InvalidDataException($"worldinfo has no list \"{key}\"");
    }
}
