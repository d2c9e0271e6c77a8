namespace Veylorn;

/// <summary>A season of the tower.</summary>
public sealed partial class TowerMaster
{
    public int tower_id;
    /// <summary>The season, and the part of it in which everyone may play; both ends included.</summary>
    public int start, end, free, close;
    /// <summary>The floors from the ground up, of the normal and the hard tower.</summary>
    public TowerFloorSetting[]? floor_list, ex_floor_list;
    public TowerPointRewardSetting[]? reward_list;

    public bool IsEnable(int time) => start <= time && time <= end;
    public bool IsFreeOpen(int time) => free <= time && time <= Math.Min(end, close);

    public TowerFloorSetting[]? GetFloorList(daTower.TowerType type) => daTower.Pick(type, floor_list, ex_floor_list);
    public int GetFloorNum(daTower.TowerType type) => GetFloorList(type)?.Length ?? 0;
    public TowerFloorSetting? GetFloorSetting(daTower.TowerType type, int floor) => GetFloorList(type)?.ElementAtOrDefault(floor);

    /// <summary>The first floor that can be played; -1 for none.</summary>
    public int GetLowestFloor(daTower.TowerType type) => Array.FindIndex(GetFloorList(type) ?? [], static slot => slot.floor_id >= 0);

    public LimitBattleData[]? GetTowerRule(daTower.TowerType type) => GetFloorSetting(type, GetLowestFloor(type))?.rules;
    public TowerPointRewardSetting? GetNextRewardItem(long point) => reward_list?.FirstOrDefault(step => point < step.border);
    public string GetTermString() => $"{DateText(start)} ～ {DateText(end)}";

    static string DateText(int time) => DataManager.getDateTime(time).ToString("yyyy年MM月dd日 HH:mm", System.Globalization.CultureInfo.InvariantCulture);
}

/// <summary>A storey of the tower; a negative id lies below those that can be played.</summary>
public sealed class TowerFloorSetting
{
    public string floor = "";
    public int floor_id;
    public LimitBattleData[]? rules;
}

public sealed class TowerPointRewardSetting : TowerReward
{
    public long border;
}
