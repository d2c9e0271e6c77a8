/*
 * Plain records for a floor, its quests and their rewards, with lookups that accept a missing
 * quest list. Floors and quests are numbered from 0, so GetName(0) gives 第1層.
 */
namespace Veylorn;

/// <summary>What a floor of the tower holds.</summary>
public sealed class TowerFloorMaster
{
    public int floor_id;
    public string name = "";
    public TowerReward? floor_reward;
    public TowerFloorQuestSetting[]? quest_list;

    public static string GetName(int floorNo) => $"第{floorNo + 1}層";
    public int GetFloorQuestNum() => quest_list?.Length ?? 0;
    /// <summary>
    /// Null for a missing list and for a number outside it, negative ones included, so callers can
    /// pass -1 for no quest.
    /// </summary>
    public TowerFloorQuestSetting? GetFloorQuestSetting(int questNo) => quest_list?.ElementAtOrDefault(questNo);
}

public sealed class TowerFloorQuestSetting
{
    public int lv;
    public string title = "";
    public int strength, difficulty;
    public int bg, bgm;
    public int eneset_id, boss_flag;
    public TowerReward? reward;
    public string enemy_info = "";
    public int wave;
    /// <summary>Empty for a quest without a boss mark.</summary>
    public string icon = "";

    public bool IsAddBossMark() => !string.IsNullOrEmpty(icon);
}

public class TowerReward
{
    public TreasureKind type;
    public int id, val;
}
