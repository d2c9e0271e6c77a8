using System.Numerics;

namespace Veylorn;

public sealed class daAreaInfo
{
    public int areaId;
    public string name;
    /// <summary>Size of the area map.</summary>
    public int sx, sy;
    public string tex;
    /// <summary>The player level needed.</summary>
    public int rank;
    /// <summary>Server time at which the area opens; negative for never.</summary>
    public int open;
    public int worldId;
    /// <summary>Where the icon stands on the world map.</summary>
    public int xpos, ypos;
    public int icon;
    public int chara;
    public string map_chara;
    public bool enable;

    public readonly List<daPlaceInfo> places = [];
    public readonly List<daRouteInfo> routes = [];

    public int events => places.Sum(place => place.events) + routes.Count(route => route.events);
    public int notifications => places.Sum(place => place.notifications) + routes.Count(route => route.notifications);

    public bool isVer1Ver2Area() => daMap.isV1V2World(worldId);
    public bool isVer3Area() => worldId == daMap.V3_WORLDID;
    public bool isVer4Area() => worldId == daMap.V4_WORLDID;
    public bool isEventArea() => IsEventAreaId(areaId) || areaId == SeqMap._eventAreaID;

    /// <summary>Open with all its places as soon as the server opens anything.</summary>
    internal bool IsAlwaysOpen => isVer3Area() || isEventArea() || areaId is 200 or 210;

    internal static bool IsEventAreaId(int areaId) => areaId is >= 201 and <= 209 or 36;

    public bool isCapped() =>
        !(DataManager.user.player?.lv >= rank)
        || open < 0 || DataManager.getServerTime() < open
        || (isVer4Area() && areaId == V4QuestRouteData.V4LastAreaID && !daMap.IsLastAreaReached());

    public void clearQuestCurrent()
    {
        places.ForEach(place => place.clearQuestCurrent());
        routes.ForEach(route => route.clearQuestCurrent());
    }

    public daPlaceInfo? getPlace(int placeId) => places.Find(place => place.placeId == placeId);
    public bool isExistPlace(int placeId) => getPlace(placeId) is not null;
    public daPlaceInfo? getPlaceGachaID(int gachaID) => places.Find(place => place.gacha == gachaID);
    public Vector3 getLandmarkPos(int placeId) => getPlace(placeId)?.getPos() ?? Vector3.Zero;

    /// <summary>The route between two places, whichever way it was drawn.</summary>
    public daRouteInfo? getRoute(int from, int to) =>
        routes.Find(route => (route.from == from && route.to == to) || (route.from == to && route.to == from));

    public bool IsGachaOpen() => places.Find(place => place.gacha > 0)?.IsGachaOpen() ?? false;

    public string GetAreaVersionText() => isVer3Area() ? "（第３部）" : isVer4Area() ? "（第４部）" : "（第１～２部）";
}
