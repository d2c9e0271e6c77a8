namespace Veylorn;

/// <summary>The ranking period that runs now.</summary>
public sealed class SpeedrunPeriodRankingData
{
    public int uid;
    public bool is_open;
    public int sprun_id, period_num;
    public bool show_result;
}

/// <summary>The notice at login of how a period ended.</summary>
public sealed class SpeedrunPeriodLogin
{
    public string title = "";
    public int rank, high_order;
}

/// <summary>A player's ranking result, shown beside the name for a while.</summary>
public sealed class SpeedrunHonor
{
    public string last_ta_order = "";
    public int valid_time;
    public string plate_bundle = "", title = "";
    public int rank, best_time;
    public bool after_reward;
    public string present_text = "";

    public bool IsValid() => valid_time >= DataManager.getServerTime();
}
