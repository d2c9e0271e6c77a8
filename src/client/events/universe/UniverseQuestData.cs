namespace Veylorn;

/// <summary>The quests of other worlds, as the headquarters last opened them.</summary>
public sealed partial class UniverseQuestData
{
    public enum AreaMode { Universe, XwrUniverse }

    public int[]? QuestIds { get; private set; }

    public void BackupQuestIds(int[] ids) => QuestIds = ids;
}
