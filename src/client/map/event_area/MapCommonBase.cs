namespace Veylorn;

/// <summary>An event's scene that shows the maps' overlay over an embedded third map.</summary>
public abstract class MapCommonBase : Component
{
    [Ui] protected SceneObject _nullMapCommon;

    protected PanelMapCommon? _mapCommon;

    public void Initialize(bool createBanner, PanelV3Map map) => CreateMapCommon(createBanner, map);

    public void CreateMapCommon(bool createBanner, PanelV3Map map)
    {
        DebugUtils.Assert(map, "マップがNULLになっています");
        _mapCommon ??= Resources.Instantiate<PanelMapCommon>("2D/Prefab/Map/Ver3/Panel_MapCommon", _nullMapCommon);
        _mapCommon?.Initialize(map.Object, null, true, createBanner);
    }

    /// <summary>The overlay says this when it opens a window of its own.</summary>
    public virtual void CloseAllWindow() { }
}
