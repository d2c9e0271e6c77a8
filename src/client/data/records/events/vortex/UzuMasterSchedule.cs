namespace Veylorn;

/// <summary>A period in which a vortex runs, its last second included.</summary>
public sealed class UzuMasterSchedule
{
    public int start, end, schedule_id;
    public UzuMasterArea? data;

    public bool IsScheduling(int time) => start <= time && time <= end;

    public bool IsAppear(int areaId) => data?.IsAppear(areaId) ?? false;
}
