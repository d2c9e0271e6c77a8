namespace Veylorn;

/// <summary>An area of the fourth map: its map, its name and the way back to the choice of stories.</summary>
public sealed class PanelV4Area : Component
{
    [Ui] PanelV4AreaMap _panelAreaMap;
    [Ui] Label _labelName;

    public PanelV4AreaMap AreaMap => _panelAreaMap;

    public void Initialize(int areaId, int centerTownId)
    {
        var area = DataManager.map.getAreaInfo(areaId)!;
        _labelName.Text = area.name;
        _panelAreaMap.Initialize(area, centerTownId);
    }
}
