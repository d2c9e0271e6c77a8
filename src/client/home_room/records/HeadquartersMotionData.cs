namespace Veylorn;

/// <summary>How a character moves in the headquarters.</summary>
public sealed class HeadquartersMotionData
{
    public int hq_motionid;
    public string idle = "", walk = "";
    public string tap_action_idle = "", tap_action_walk = "", tap_action_reaction = "";
    public string item_action_idle = "", item_action_walk = "";
    public string motion_talk = "", motion_listen = "";
    /// <summary>One of each is drawn.</summary>
    public string[]? motion, item_reaction_small, item_reaction_big;
}
