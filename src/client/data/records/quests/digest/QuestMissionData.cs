namespace Veylorn;

/// <summary>The missions of one difficulty of a quest, and what they give.</summary>
public sealed class QuestMissionData
{
    public int difficulty_kind;
    public MissionParam[]? mission;
    public ItemDetail? clear_reward;
    public ItemDetail? all_clear_reward;
}

public sealed class MissionParam
{
    public int id;
    public int param;
}
