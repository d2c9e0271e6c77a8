namespace Veylorn;

/// <summary>A speedrun event, ranked anew in each of its periods.</summary>
public sealed class SpeedrunMaster
{
    public int sprun_id, start, end;
    public string title = "";
    public int[]? period_end_times;
    public SpeedrunQuest[]? quest_list;
}

public sealed class SpeedrunQuest
{
    public int lv;
    public string title = "";
    public float strength;
    public int bg, bgm, difficulty, eneset_id;
    public QuestEnemyData? enemy_info;
    /// <summary>A clear within this time earns the reward.</summary>
    public int border_time;
    public daSpeedrun.Reward? reward;
    public int quest_id;
    /// <summary>The special battle, which opens later.</summary>
    public bool sp_flag;
    public int stamina;
    public FixedHelperData[]? helpers;
    public LimitBattleData[]? rules;
}
