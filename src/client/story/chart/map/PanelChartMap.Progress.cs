namespace Veylorn;

// How far the player has come in a node, at each difficulty.
public sealed partial class PanelChartMap
{
    public enum QuestProgress { None, NotAllCleared, AllCleared, AllCompleted }
    public enum ProgressIconType { Mini, Dialog }

    static readonly int[] Difficulties = [0, 1, 2];

    /// <summary>The least that any quest of the rows has reached; rows that are still closed don't count.</summary>
    public static QuestProgress[] GetProgressInfo(params QuestTreeData[] rows)
    {
        var quests = rows.Where(row => row.IsActive()).SelectMany(row => row.quest_ary ?? []).Select(DataManager.quest.findDigest).OfType<QuestDigest>()
            .Where(quest => quest.difficulty_list is { Length: > 0 }).ToArray();
        return Array.ConvertAll(Difficulties, difficulty => quests.Where(quest => quest.playable_difficult?.ElementAtOrDefault(difficulty) == true)
            .Select(quest => quest.IsMissionComplete(difficulty) ? QuestProgress.AllCompleted
                : quest.IsV3Finished(difficulty) ? QuestProgress.AllCleared
                : QuestProgress.NotAllCleared)
            .DefaultIfEmpty().Min());
    }
}
