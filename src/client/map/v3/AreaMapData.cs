/*
 * Builds the picture of an area. Initialize makes one icon for each place under a common root,
 * then starts loading the picture, whose callback sets the flag that GetReady reports. The icons
 * therefore exist as soon as Initialize returns, while readiness comes later. Find, GetPosition
 * and Places all look at the live icon objects, so they give nothing useful before Initialize has
 * run.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The picture of an area and the icons on it. Its owner hears "OnClickMapIcon" and "OnClickUzuIcon".</summary>
public sealed class AreaMapData : Component
{
    [Ui] SceneObject _nullMap, _nullRootIconPos;

    readonly List<MapIconItem> _itemList = [];
    bool _assetBundleReady;

    /// <summary>Where towns and vortexes lie on the picture.</summary>
    public IReadOnlyCollection<Vector2> Places =>
        [.. _itemList.Select(static icon => icon.Object).Concat(_nullRootIconPos.GetAllBelow<LandmarkIcon>().Select(static vortex => vortex.Object)).Select(static place => place.LocalPosition.AsVector2())];

    public IReadOnlyList<MapIconItem> Icons => _itemList;
    public bool GetReady() => _assetBundleReady;
    public MapIconItem? Find(int town_id) => _itemList.Find(icon => icon.GetTownID() == town_id);
    /// <summary>
    /// A town without an icon gives the origin instead of an error, so a caller can't tell it from
    /// a town that lies there.
    /// </summary>
    public Vector3 GetPosition(int town_id) => Find(town_id)?.Object.LocalPosition ?? Vector3.Zero;

    public void Initialize(SceneObject owner, daAreaInfo area, int town_id, SceneObject dragObj)
    {
        foreach (var (i, place) in area.places.Index())
        {
            var icon = Resources.Instantiate<MapIconItem>(MapIconItem.TemplatePath, _nullRootIconPos)!;
            var isWar = (area.areaId, place.placeId) == (PanelV3Map.TOTALWAR_AREA_ID, PanelV3Map.TOTALWAR_PLACE_ID);
            // The war, vortex and casino places stay active with no active quest; any other place
            // needs at least one.
            var isActive = isWar || place.GetActiveQuestNum() > 0
                || (area.areaId, place.placeId) is (PanelV3Map.UZU_AREA_ID, PanelV3Map.UZU_PLACE_ID) or (PanelV3Map.CASINO_AREA_ID, PanelV3Map.CASINO_PLACE_ID);
            (icon.Object.Name, icon.Object.LocalPosition) = ($"{i:D3}_MapIconItem", new(place.x, place.y, 0));
            // As && binds before ||, the war requests matter for the war place alone: with no
            // events there, an open request still raises the event mark.
            icon.Initialize(owner, place.placeId, place.icon, place.name, worldMap: false, DataManager.quest.GetHeroIconList(area.areaId, place.placeId),
                place.events > 0 || isWar && HasWarRequests, place.gacha > 0, place.IsGachaOpen(), place.notifications, place.secrets, place.placeId == town_id, isActive,
                dragObj, spcolor: false, place.icon_atlas);
            _itemList.Add(icon);
        }
        StartRoutine(ServedPicture.Place("AreaMap", area.tex, _nullMap, _ => _assetBundleReady = true));
        if (DataManager.quest.IsPlayVer3() && daUzu.IsUzuOpen())
            new SceneObject("null_v3uzuIconPos", _nullRootIconPos).Add<V3UzuIconPosition>().Initialize(owner, area.areaId, null);
    }

    /// <summary>
    /// Needs an open war and a request, counted or pending, that expires after the current server
    /// time. Missing war data gives false.
    /// </summary>
    static bool HasWarRequests => DataManager.gameinfo.totalWar?.isOpen() == true
        && DataManager.totalwar.data is { } war && (war.request_cnt > 0 || war.pending) && war.expired_at > DataManager.getServerTime();
}
