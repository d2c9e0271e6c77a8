/*
 * Places a landmark, with its remaining time, for each vortex that the schedule returns for one
 * area. Initialize stores the area and owner, then builds the icons. The dictionary of icons by
 * vortex ID decides what CreateUzuIcon still has to add.
 */
namespace Veylorn;

/// <summary>A landmark for each vortex that is open in an area. Its owner hears "OnClickUzuIcon".</summary>
public sealed class V3UzuIconPosition : Component
{
    /// <summary>
    /// All vortex landmarks share this place ID, so they are told apart by uzuId.
    /// </summary>
    const int UzuTownID = 997;

    readonly Dictionary<int, LandmarkIcon> _landmarkUzuDic = [];
    SceneObject? _owner, _dragObj;
    int _areaId;

    public void Initialize(SceneObject owner, int areaId, SceneObject? dragObj)
    {
        (_owner, _areaId, _dragObj) = (owner, areaId, dragObj);
        RecreateUzuIcon();
    }

    public void RecreateUzuIcon()
    {
        foreach (var icon in _landmarkUzuDic.Values)
            icon.Object.Destroy();
        // Must be emptied before creating, or the vortices just destroyed would be skipped as
        // already present.
        _landmarkUzuDic.Clear();
        CreateUzuIcon();
    }

    /// <summary>
    /// Called alone, this adds missing landmarks but removes none.
    /// </summary>
    public void CreateUzuIcon()
    {
        foreach (var (uzuId, scheduleId) in DataManager.Uzu.GetUzuInfoSet(DataManager.getServerTime(), _areaId) ?? [])
        {
            if (_landmarkUzuDic.ContainsKey(uzuId) || DataManager.Uzu.GetUzuMaster(uzuId) is not { } master || master.GetMasterSchedule(scheduleId) is not { data: { } where } schedule)
                continue;
            where.GetPos(_areaId, out var x, out var y);
            // Registered at once under its ID; vortex 7 is named Landmark_Uzu_007.
            var icon = _landmarkUzuDic[uzuId] = Resources.Instantiate<LandmarkIcon>(LandmarkIcon.TemplatePath, Object)!;
            (icon.Object.Name, icon.Object.LocalPosition) = ($"Landmark_Uzu_{uzuId:D3}", new(x, y, 1));
            icon.Initialize(Object, new()
            {
                areaId = _areaId, placeId = UzuTownID, name = master.name, enable = true, icon = daUzu.UzuAreaIconId, x = x, y = y, bg = daUzu.UzuPlaceBgId, battleBg = daUzu.UzuBattleBgId,
            }, _dragObj, uzuId, scheduleId);
            icon.ShowVortex(uzuId);
            var timeLeft = icon._timeLeft.Object.GetOrAdd<UzuTimeLeft>();
            (timeLeft.StartTime, timeLeft.EndTime) = (schedule.start, schedule.end);
            // Start and end must be set before this call.
            timeLeft.exec();
        }
    }

    void SelectTown(LandmarkIcon landmark) => _owner?.Send("OnClickUzuIcon", landmark, required: true);
}
