namespace Veylorn;

/// <summary>Quests that a town offers together, under a title and a background of their own.</summary>
public abstract class QuestGroup : PlaceMusic
{
    public int id;
    public string title = "";
    public int bg;
    /// <summary>Higher comes first.</summary>
    public int priority;
    public int[]? quest_list;
    public string url = "";

    public bool IsEnableQuest(int questId) => quest_list?.Contains(questId) ?? false;

    /// <summary>The id of the first group with the highest priority; -1 when all are negative.</summary>
    internal static int TopId(IEnumerable<QuestGroup> groups) =>
        groups.Where(group => group.priority >= 0).MaxBy(group => group.priority)?.id ?? -1;
}
