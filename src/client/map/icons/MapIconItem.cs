/*
 * Puts together one place on a map: its art, badge, event marks, waiting heroes, name plate and
 * touch area. Initialize does the bulk of it at once, but art from a bundle arrives later through
 * a routine that applies the open or closed tint again. CreateNewQuestIcon and CreateNextIcon add
 * to an icon afterwards. A touch sends the id given to Initialize to the owner.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A town on an area's map, or an area on the world's. Its owner hears "OnClickMapIcon" with its id.</summary>
public sealed class MapIconItem : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/MapIconItem";
    const string Folder = "2D/Prefab/Map/Ver3/MapIcon/";
    const int BadgeCap = 99, EventMarkHeight = 30;

    public static readonly int[] LocalMapIconIdList =
        [1, 2, 3, 11, 12, 21, 31, 41, 51, 61, 2001, 2002, 2003, 2011, 2021, 2022, 2023, 2031, 3001, 3002, 3003, 3021, 3041, 3051, 5001, 5003, 5004, 5006, 400101];

    static readonly Color Closed = new(0.375f, 0.375f, 0.375f);

    [Ui] SceneObject _nullIcon, _nullEvent, _nullBadge, _nullMapNext, _nullSecretIcon, _fog;
    [Ui] PanelBarIcon _barIcon;
    [Ui] MapIconName _mapIconName;
    [Ui] Grid _gridCharaIcon;
    [Ui] Collider _touch;

    PanelMapNext? _panelMapNext;
    PanelNumCrc? _panelNumCrc;
    SceneObject? _owner;
    int _id;

    public bool IsActive { get; private set; }

    public static bool IsExistLocalIcon(int iconId) => LocalMapIconIdList.Contains(iconId);

    /// <summary>The art of a place that the game has itself. Most are nothing but one sprite.</summary>
    public static SceneObject? CreateLocalArt(int iconId, SceneObject parent)
    {
        // A prefab made for this very icon wins. Otherwise the common one is used and the last two
        // digits pick its sprite: 2011 gives map_icon_11, the same as 11 does.
        if ($"{Folder}Panel_MapIcon{iconId:D4}" is var own && Templates.Exists(own))
            return Templates.Create(own, parent);
        var art = Templates.Create(Folder + "Panel_MapIcon", parent);
        art?.GetBelow<Sprite>()?.SpriteName = $"map_icon_{iconId % 100:D2}";
        return art;
    }

    public int GetTownID() => _id;
    public Vector3 GetNullCharaWorldPos() => _gridCharaIcon.Object.Position;
    public void SetNextActive(bool enable) => _panelMapNext?.SetIconActive(enable);
    public void PlayNextEffect() => _panelMapNext?.PlayEffect();
    public void SetSelectedEffectActive(bool active) => _mapIconName.SetArrowActive(active);

    /// <param name="charaList">The heroes whose story goes on here.</param>
    /// <param name="icon_atlas">Above 0 the art may come from that bundle.</param>
    public void Initialize(SceneObject owner, int dataid, int icon_id, string name, bool worldMap, IReadOnlyList<int>? charaList, bool open_event, bool exist_gacha, bool open_gacha,
        int badge_num, bool secret, bool selected, bool active, SceneObject? dragTarget, bool spcolor, int icon_atlas)
    {
        (_id, _owner) = (dataid, owner);
        // An id in the local list uses the game's own art even when icon_atlas is above 0.
        if (icon_atlas <= 0 || IsExistLocalIcon(icon_id))
            CreateLocalArt(icon_id, _nullIcon);
        else
            StartRoutine(LoadBundleArt(icon_atlas, icon_id));
        // This tints the art that is there by now. Bundle art still on its way gets its tint in
        // LoadBundleArt.
        SetActive(active);
        (_nullEvent.Active, _barIcon.Object.Active, _nullSecretIcon.Active) = (open_event, exist_gacha, secret);
        _barIcon.SetOpen(open_gacha);
        // Zero or less makes no count at all, and the field stays null for CreateNewQuestIcon to
        // find.
        _panelNumCrc = badge_num > 0 ? Resources.Instantiate<PanelNumCrc>(Folder + "Panel_NumCrc", _nullBadge) : null;
        _panelNumCrc?.Initialize(badge_num, BadgeCap);
        // On the world's map the heroes appear without the marker, though CreateNextIcon can still
        // add one.
        if (charaList is { Count: > 0 })
            ShowHeroes(charaList, hasMarker: !worldMap, open_event);
        _mapIconName.Initialize(name, selected, spcolor);
        // Needs the plate's width, so the name must be initialized first. The area grows but
        // doesn't shrink: 100 with a plate of 182 becomes 182, while 200 stays 200.
        _touch.Size = _touch.Size with { X = Math.Max(_touch.Size.X, _mapIconName.Width) };
        // Below a handle that moves the same thing, the drag goes there and stays within its bounds.
        if (dragTarget && Object.GetAbove<DragHandle>()?.Target != dragTarget && Add<DragHandle>() is var handle)
            (handle.Target, handle.Coasts, handle.Bounds) = (dragTarget, true, dragTarget.GetAbove<Panel>());
    }

    public void SetActive(bool active)
    {
        (IsActive, _fog.Active) = (active, !active);
        // Works on the sprites present at this moment, so art added afterwards needs another call.
        foreach (var sprite in _nullIcon.GetAllBelow<Sprite>())
            sprite.Color = active ? Color.White : Closed;
    }

    /// <summary>The mark takes the place of the count.</summary>
    public void CreateNewQuestIcon(daPlaceInfo? placeInfo)
    {
        var mark = Resources.Instantiate<NewQuestIcon>(Folder + "NewQuestIcon", _nullBadge);
        mark?.Initialize(Object, placeInfo);
        // A mark with nothing new to tell leaves the count where it is.
        if (mark?.IsNew() == true)
            _panelNumCrc?.Object.Destroy();
    }

    public void CreateNextIcon(bool existEvent, IReadOnlyList<int>? charaList)
    {
        // The marker is made once and kept, so another call just renews its faces and height.
        _panelMapNext ??= Resources.Instantiate<PanelMapNext>(Folder + "Panel_MapNext01", _nullMapNext);
        _panelMapNext?.Initialize(Object, charaList);
        // With an event the marker sits 30 higher, leaving room for the event's mark.
        _panelMapNext?.Object.LocalY = existEvent ? EventMarkHeight : 0;
    }

    void ShowHeroes(IReadOnlyList<int> heroes, bool hasMarker, bool existEvent)
    {
        if (hasMarker)
            CreateNextIcon(existEvent, heroes);
        foreach (var (i, hero) in heroes.Index())
        {
            var icon = Resources.Instantiate<PanelV3CharaIcon>("2D/Prefab/Map/Ver3/Panel_V3CharaIcon", _gridCharaIcon.Object)!;
            icon.Object.Name = $"{i:D3}_V3CharaIcon";
            // Depths run 3, 4, 5 for the first three heroes, 0, 1, 2 for the next three and -3,
            // -2, -1 after that, so each later group of three has lower depths than the one
            // before.
            icon.Initialize(Object, hero, effect: false, depth: i % 3 + 3 - 3 * (i / 3));
        }
        // Three or more heroes are drawn at 0.8 of their size.
        _gridCharaIcon.Object.LocalScale = heroes.Count > 2 ? new(0.8f, 0.8f, 1) : Vector3.One;
        _gridCharaIcon.Reposition();
    }

    /// <summary>
    /// Both the atlas and the prefab are needed. If either is missing the place stays without art,
    /// but its name, badge and touch area still work.
    /// </summary>
    IEnumerator LoadBundleArt(int atlasId, int iconId)
    {
        var (atlas, template) = (new AssetWait<SpriteAtlas>("MapIcon", $"AtlasMapIcon{atlasId}"), new AssetWait<SceneObject>("MapIcon", $"Panel_MapIcon{iconId:D4}"));
        yield return atlas;
        yield return template;
        if (atlas.Asset is null || template.Asset is null)
            yield break;
        foreach (var sprite in template.Asset.Clone(_nullIcon).GetAllBelow<Sprite>())
            sprite.Atlas = atlas.Asset;
        // The new sprites missed the tint of Initialize, and IsActive may have changed during the
        // loading.
        SetActive(IsActive);
    }

    void OnTouch() => _owner?.Send("OnClickMapIcon", _id, required: true);
}
