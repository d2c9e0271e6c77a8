/*
 * Holds a quest's goals and guest, and the player's marks for them, which QuestMissions checks and
 * sets after a win.
 */
namespace Veylorn.Server;

public sealed class QuestGoal
{
    public int id, param;
}

/// <summary>The goals of a quest at one difficulty.</summary>
public sealed class QuestGoalSet
{
    public int difficulty_kind;
    public QuestGoal[] mission = [];
    public ItemRef? clear_reward, all_clear_reward;
}

public sealed partial class QuestRow
{
    public int pickup_character;
    public QuestGoalSet[] mission_list = [];
}

public sealed partial class QuestProgress
{
    public bool pickup_reward;
}

public sealed partial class DifficultyProgress
{
    /// <summary>
    /// In the order of QuestGoalSet.mission; null until a win is checked.
    /// </summary>
    public bool[]? mission;
}
