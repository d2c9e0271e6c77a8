/*
 * Sets up an area's view and turns taps on it into changes of the map's sequence. Initialize
 * passes its own object as the icons' owner, so their taps arrive in the two OnClick methods. Both
 * ignore a tap during a pinch, and both leave the actual change to PanelV3Map.
 */
namespace Veylorn;

/// <summary>An area of the third map: its view and its name, and where its towns and vortexes lead.</summary>
public sealed class PanelV3Area : Component
{
    [Ui] PanelV3AreaMap _panelV3AreaMap;
    [Ui] PinchZoom _pinchZoom;
    [Ui] Label _labelName;

    PanelV3Map _panelV3Map;
    int _area_id;

    public PanelV3AreaMap AreaMap => _panelV3AreaMap;
    public bool ready => _panelV3AreaMap.GetReady();

    /// <summary>
    /// The area must be known, as its name is read without a check. The icons are registered with
    /// the zoom last because the map's Initialize creates them.
    /// </summary>
    public void Initialize(PanelV3Map owner, int area_id, int town_id)
    {
        var area = DataManager.map.getAreaInfo(area_id)!;
        (_panelV3Map, _area_id, _labelName.Text) = (owner, area_id, area.name);
        _panelV3AreaMap.Initialize(Object, area, town_id);
        foreach (var icon in _panelV3AreaMap.Icons)
            _pinchZoom.AddColliderObject(icon.Object);
    }

    void OnClickMapIcon(int id)
    {
        if (_pinchZoom.IsPinchZoom())
            return;
        Sfx.Play("SE_FIX");
        daQuest.SetAutoQuestFileterPlayerPrefs(_area_id, id);
        // The war place leads to the war only while it is open; otherwise it opens as an ordinary
        // town.
        var isWar = (_area_id, id) == (PanelV3Map.TOTALWAR_AREA_ID, PanelV3Map.TOTALWAR_PLACE_ID) && DataManager.gameinfo.totalWar?.isOpen() == true;
        _panelV3Map.ChangeSequence(isWar ? PanelV3Map.SequenceType.TotalWar : PanelV3Map.SequenceType.Town, id);
    }

    void OnClickUzuIcon(LandmarkIcon landmark)
    {
        if (_pinchZoom.IsPinchZoom())
            return;
        var uzu = DataManager.Uzu;
        // A landmark in any other state resets the selection to -1 and leads nowhere. A vortex
        // that is no longer there keeps its ids selected but brings up the finished dialog.
        var isUzu = landmark.GetState() == LandmarkIcon.OpenState.Uzu;
        (uzu.MapSelectedUzuId, uzu.MapSelectedScheduleId, uzu.MapSelectedAreaId) = isUzu ? (landmark.UzuId, landmark.UzuScheduleId, _area_id) : (-1, -1, -1);
        if (isUzu && PanelV3Map.IsUzuThere(landmark.UzuId, landmark.UzuScheduleId))
            _panelV3Map.ChangeSequence(PanelV3Map.SequenceType.Uzu, landmark.UzuId);
        else if (isUzu)
            _panelV3Map.ShowUzuFinishedDialog();
    }
}
