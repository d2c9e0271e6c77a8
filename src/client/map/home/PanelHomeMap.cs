/*
 * Draws one world as a land picture over the sea and sets an icon on it for each area that may be
 * shown. CreateMap clears the old land, asks for the new one and rebuilds the icons; IsMapReady
 * turns true when both pictures are in place. Loaded pictures stay in _mapTexList, so a world seen
 * before returns without a request. A touched icon comes back through SelectArea, which passes the
 * area's id up to PanelHome.
 */
namespace Veylorn;

/// <summary>One world of the first map: its picture over the sea, and an icon for each of its areas.</summary>
public sealed class PanelHomeMap : Component
{
    const string Folder = "Bundle/HomeSelect", Sea = "HomeMAP_base_L11";

    public string MapBaseTexName = Sea;

    [Ui] Picture _mapTex, _mapBaseTex;
    [Ui] SceneObject _nullAreaIcon;

    readonly List<AreaIcon> _areaIconList = [];
    readonly Dictionary<string, Texture> _mapTexList = [];
    int _curWorldId = -1;
    string _mapTexName = "";

    /// <summary>
    /// World 1 is "HomeMAP_11", world 2 "HomeMAP_12".
    /// </summary>
    static string LandOf(int worldId) => $"HomeMAP_{worldId + 10:D2}";

    /// <summary>Lets the pictures load while the cover still closes.</summary>
    public static void RequestPictures(int worldId)
    {
        AssetBundleManager.Get().LoadRequest(typeof(Texture), Folder, Sea);
        AssetBundleManager.Get().LoadRequest(typeof(Texture), Folder, LandOf(worldId));
    }

    public bool IsMapReady() => _mapBaseTex.Texture is not null && _mapTex.Texture is not null;

    protected override void OnCreate() => Load(MapBaseTexName, picture => SetTexture(_mapBaseTex, picture));

    public void CreateMap(int worldId)
    {
        // Choosing the same world again keeps its picture and icons; InitAreaIcons must be called
        // to refresh them.
        if (worldId == _curWorldId)
            return;
        (_curWorldId, _mapTexName, _mapTex.Texture) = (worldId, LandOf(worldId), null);
        // The lookup uses the name wanted now, not the one that arrived: if world 1's picture
        // comes in while world 2's is awaited, nothing is shown yet.
        Load(_mapTexName, _ =>
        {
            // The player may have turned to another world meanwhile.
            if (_mapTexList.TryGetValue(_mapTexName, out var picture))
                SetTexture(_mapTex, picture);
        });
        InitAreaIcons();
    }

    public void InitAreaIcons()
    {
        _areaIconList.ForEach(icon => icon.Destroy());
        _areaIconList.Clear();
        // Areas with a negative opening time and event areas get no icon; those that open later
        // do, and AreaIcon.SetCap draws them small.
        foreach (var area in (DataManager.map.getAreas() ?? []).Where(area => area.worldId == _curWorldId && area.open >= 0 && !area.isEventArea()))
        {
            var icon = Resources.Instantiate<AreaIcon>("2D/Prefab/Map/AreaIcon", _nullAreaIcon)!;
            icon.Object.Name = $"AreaIcon_{area.areaId:D4}";
            icon.Initialize(Object, area);
            if (area.areaId == DataManager.quest.nextMainQuest?.area_id)
                icon.SetNextIcon();
            _areaIconList.Add(icon);
        }
    }

    public void SelectArea(SceneObject icon)
    {
        // Relies on the name given in InitAreaIcons: "AreaIcon_0012" yields 12. A name that
        // doesn't end in a number yields 0.
        int.TryParse(icon.Name.AsSpan(icon.Name.LastIndexOf('_') + 1), out var areaId);
        if (areaId == SeqMap._eventAreaID)
            MapCommonUtil.JumpToEventArea(SeqEventArea.EventAreaType.Legend1, TransitionType.Fade);
        else
            Object.GetAbove<PanelHome>()?.SelectArea(areaId);
    }

    void SetTexture(Picture widget, Texture picture)
    {
        widget.Texture = picture;
        // The land keeps its size, since the areas' icons stand on it; the sea fills whatever window there is.
        if (widget == _mapBaseTex && ScreenCover.SizeOf(picture, Object) is var size)
            widget.SetSize((int)size.X, (int)size.Y);
    }

    void Load(string name, Action<Texture> arrived)
    {
        // A known picture is handed over before Load returns, a new one later.
        if (_mapTexList.TryGetValue(name, out var known))
            arrived(known);
        else
            AssetBundleManager.Get().LoadRequest(typeof(Texture), Folder, name, AssetBundleManager.ePriority.Normal, (_, asset) =>
            {
                // The panel may be gone by then. The picture enters the list before arrived runs,
                // as CreateMap's callback looks for it there.
                if (this)
                    arrived(_mapTexList[name] = (Texture)asset.assetObject);
            });
    }
}
