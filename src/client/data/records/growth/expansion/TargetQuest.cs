namespace Veylorn;

/// <summary>The quest that opens an expansion.</summary>
public sealed class TargetQuest
{
    /// <summary>The story's first quest: a condition on it is none.</summary>
    public const int PrologueQuestId = 210101;

    /// <summary>A <see cref="QuestType"/>.</summary>
    public int quest_type;
    public int quest_id;

    public bool IsNoTarget() =>
        quest_type == -1 || quest_id == -1 || quest_id == PrologueQuestId && quest_type == (int)QuestType.Main;
}
