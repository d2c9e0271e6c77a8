/*
 * Holds the player's speedrun progress as plain fields: the state of the event, and one row per
 * quest in a list that may be null.
 */
namespace Veylorn;

/// <summary>The player's state in the speedrun event.</summary>
public sealed class ResponseSpeedrunUserData
{
    public int uid;
    public bool is_open_sp_battle;
    public int sprun_id;
    public SpeedrunUserQuestData[]? quest_data_list;
}

public sealed class SpeedrunUserQuestData
{
    public int quest_id, last_week_best_time, this_week_best_time, high_order, rank;
    public bool is_get_reward, is_ap_free;
}
