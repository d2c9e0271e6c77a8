using System.Numerics;

namespace Veylorn;

/// <summary>An area of the third map: a picture to drag and to pinch, with its towns and vortexes.</summary>
public sealed class PanelV3Area : Component
{
    const float GlideSeconds = 0.5f;

    [Ui] AreaMapData _areaMapData;
    [Ui] Widget _nullDragObj;
    [Ui] DragHandle _dragObject;
    [Ui] PinchZoom _pinchZoom;
    [Ui] Label _labelName;

    PanelV3Map _panelV3Map;
    int _area_id;
    bool _isTween;

    public bool ready => _areaMapData.GetReady();

    /// <summary>How far the picture may leave the middle without showing an edge.</summary>
    Vector2 Reach => Vector2.Max((_nullDragObj.Size * _nullDragObj.Object.LocalScale.X - ScreenCover.Visible(Object)) / 2, Vector2.Zero);

    public bool IsTween() => _isTween;
    public void SetNextActive(int town_id, bool enable) => _areaMapData.Find(town_id)?.SetNextActive(enable);
    public void PlayNextEffect(int town_id) => _areaMapData.Find(town_id)?.PlayNextEffect();
    public void SetTownPos(int town_id) => _nullDragObj.Object.LocalPosition = ViewOf(town_id);

    public void Initialize(PanelV3Map owner, int area_id, int town_id)
    {
        var area = DataManager.map.getAreaInfo(area_id)!;
        (_panelV3Map, _area_id, _labelName.Text) = (owner, area_id, area.name);
        _areaMapData.Initialize(Object, area, town_id, _nullDragObj.Object);
        SetTownPos(town_id);
    }

    public void PlayTweenPos(int town_id)
    {
        _isTween = true;
        _dragObject.Stop();
        _nullDragObj.Object.Move(_nullDragObj.Object.LocalPosition, ViewOf(town_id), GlideSeconds, 0, Curve.InOut, () => _isTween = false);
    }

    protected override void OnLate()
    {
        var reach = Reach;
        _dragObject.Area = new(-reach.X, -reach.Y, reach.X, reach.Y);
        _nullDragObj.Object.LocalPosition = Within(_nullDragObj.Object.LocalPosition);
    }

    Vector3 ViewOf(int town_id) => Within(-_areaMapData.GetPosition(town_id) * _nullDragObj.Object.LocalScale.X);
    Vector3 Within(Vector3 offset) => new(Vector2.Clamp(offset.AsVector2(), -Reach, Reach), 0);

    void OnClickMapIcon(int id)
    {
        if (_pinchZoom.IsPinchZoom())
            return;
        SoundManager.GetSePlayer().PlaySE("SE_FIX");
        daQuest.SetAutoQuestFileterPlayerPrefs(_area_id, id);
        var isWar = (_area_id, id) == (PanelV3Map.TOTALWAR_AREA_ID, PanelV3Map.TOTALWAR_PLACE_ID) && DataManager.gameinfo.totalWar?.isOpen() == true;
        _panelV3Map.ChangeSequence(isWar ? PanelV3Map.SequenceType.TotalWar : PanelV3Map.SequenceType.Town, id);
    }

    void OnClickUzuIcon(LandmarkIcon landmark)
    {
        if (_pinchZoom.IsPinchZoom())
            return;
        var uzu = DataManager.Uzu;
        var isUzu = landmark.GetState() == LandmarkIcon.OpenState.Uzu;
        (uzu.MapSelectedUzuId, uzu.MapSelectedScheduleId, uzu.MapSelectedAreaId) = isUzu ? (landmark.UzuId, landmark.UzuScheduleId, _area_id) : (-1, -1, -1);
        if (isUzu && PanelV3Map.IsUzuThere(landmark.UzuId, landmark.UzuScheduleId))
            _panelV3Map.ChangeSequence(PanelV3Map.SequenceType.Uzu, landmark.UzuId);
        else if (isUzu)
            _panelV3Map.ShowUzuFinishedDialog();
    }
}
