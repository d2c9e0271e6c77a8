/*
 * Builds the map of one area and keeps its town icons by ID and its routes in a list for later
 * lookups. Initialize places the hero last, because his position comes from a town icon. To open a
 * route, StartWalkingChara hides the route, closes its far town and sends the hero off, while
 * OnLate draws the route out behind him. SetRouteEffect then works on that same route, and
 * SetTownOpenState opens the town.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>What stands on an area's map: its picture, its towns, the routes between them and the hero.</summary>
public sealed class V4AreaMapData : Component
{
    [Ui] SceneObject _nullBG, _nullRoute, _nullMapIcon;
    [Ui] V4AreaCharaIcon _walkingCharaIcon;

    readonly Dictionary<int, MapIconItem> _townIconList = [];
    readonly List<MapPath> _mapPathList = [];
    MapPath? _openPath;
    int _areaId;

    public bool IsReady { get; private set; }
    public IEnumerable<MapIconItem> Icons => _townIconList.Values;
    public V4AreaCharaIcon Figure => _walkingCharaIcon;

    /// <summary>
    /// An unknown town gives null, which makes IsTownActive false and GetPosition zero.
    /// </summary>
    public MapIconItem? Icon(int townId) => _townIconList.GetValueOrDefault(townId);
    public bool IsTownActive(int townId) => Icon(townId) is { IsActive: true };
    public Vector3 GetPosition(int townId) => Icon(townId)?.Object.LocalPosition ?? Vector3.Zero;

    /// <summary>
    /// Meant for one call per object: another would add the routes to the list again and replace
    /// the icons in the dictionary without destroying the old ones.
    /// </summary>
    public void Initialize(daAreaInfo area, int centerTownId, SceneObject dragObj)
    {
        _areaId = area.areaId;
        // IsReady waits for the picture alone; icons and routes are made before this method
        // returns.
        StartRoutine(ServedPicture.Place("AreaMap", area.tex, _nullBG, _ => IsReady = true));
        foreach (var place in area.places)
            CreateTownIcon(place, place.placeId == centerTownId, dragObj);
        foreach (var route in area.routes)
        {
            var path = PanelV4Map.Create<MapPath>("Area/V4MapPath", _nullRoute);
            // Padded to four digits: a route from 12 to 305 is named Path_0012_0305.
            path.Object.Name = $"Path_{route.from:D4}_{route.to:D4}";
            path.Initialize(route);
            path.SetOpenPathRatioV4(route.enable ? 1 : 0);
            _mapPathList.Add(path);
        }
        _walkingCharaIcon.InitializeFor(area);
        // Before a first visit the hero waits in the first open town.
        SetWalkingChara(area.isExistPlace(centerTownId) ? centerTownId : area.places.Find(place => place.enable)?.placeId ?? 0);
    }

    void CreateTownIcon(daPlaceInfo place, bool isCentre, SceneObject dragObj)
    {
        var icon = _townIconList[place.placeId] = Resources.Instantiate<MapIconItem>(MapIconItem.TemplatePath, _nullMapIcon)!;
        (icon.Object.Name, icon.Object.LocalPosition) = ($"TownIcon_{place.placeId:D4}", place.getPos());
        icon.Initialize(Object, place.placeId, place.icon, place.name, worldMap: false, charaList: null, open_event: false, exist_gacha: place.gacha > 0,
            open_gacha: place.enable, place.notifications, secret: false, isCentre, place.enable, dragObj, spcolor: false, place.icon_atlas);
        // With no next quest the left side is null, equals no ID, and no town gets the mark.
        if (DataManager.quest.GetNextV4MainQuest(_areaId)?.place_id == place.placeId)
            icon.CreateNextIcon(existEvent: false, charaList: null);
    }

    void SetWalkingChara(int townId)
    {
        // An ID without an icon leaves the hero where he stands. Initialize falls back to 0 when
        // no town is open.
        if (Icon(townId) is not { } icon)
            return;
        _walkingCharaIcon.SetCharaWorldPosition(icon.GetNullCharaWorldPos());
        _walkingCharaIcon.SetCharaDirection(1);
    }

    void OnClickMapIcon(int townId) => Object.GetAbove<PanelV4AreaMap>()!.OnSelectTown(townId);

    public void SetTownOpenState(int townId, bool open)
    {
        if (Icon(townId) is not { } icon)
            return;
        icon.SetActive(open);
        icon.SetSelectedEffectActive(open);
        if (!open)
            return;
        // Opening a town also moves the hero there and saves it as the area's last town; closing
        // one does neither.
        SetWalkingChara(townId);
        PanelV4Map.SaveLastV4TownID(_areaId, townId);
    }

    public void StartWalkingChara(daRouteInfo route)
    {
        route.getPathInfo(out var from, out var to, out var distance, out _);
        // Without a matching route the field is null: the hero still walks, but no route is drawn
        // and SetRouteEffect returns 0.
        _openPath = _mapPathList.Find(path => path.isMatch(route.from, route.to));
        _openPath?.SetOpenPathRatioV4(0);
        SetTownOpenState(route.to, false);
        _walkingCharaIcon.StartWalkingChara(from, to, distance);
    }

    /// <summary>
    /// The field is kept after the walk, when the ratio rests at 1 and the route stays whole. The
    /// next walk replaces the field before it resets the ratio, so the earlier route does not
    /// shrink.
    /// </summary>
    protected override void OnLate() => _openPath?.SetOpenPathRatioV4(_walkingCharaIcon.CurWalkingPathRatio);

    /// <returns>How long the opened route glows, in seconds.</returns>
    public float SetRouteEffect()
    {
        Sfx.Play("SE_ROUTE_OPEN");
        if (!_openPath)
            return 0;
        var effect = PanelV4Map.Create<ClipPlayer>("Area/V4MapPath_effect", _openPath.Object);
        // Stretches the glow over the whole route; the cast drops the fraction, so 120.7 becomes
        // 120.
        effect.Object.GetBelow<Sprite>()!.Width = (int)_openPath.GetDistance();
        // The glow removes itself after the length of its clip, the same time that the caller gets
        // back.
        effect.Object.Destroy(effect.States[0].Length);
        return effect.States[0].Length;
    }
}
