/*
 * Answers which universe quests are open: the home's own ids come first, and when it has none,
 * those that BackupUniverseQuest stored in universeQuest.
 */
namespace Veylorn;

// The quests that the mirror's light opens.
public sealed partial class daHeadquarters
{
    public static bool IsUniverseQuestOpen() => DataManager.v4QuestRoute.IsV4MainPrologueCleared();

    public bool ExistQuestId(int questId) => home.IsOpenedUniverseQuest(questId);
    public int[]? GetOpenedUniverseQuestIds() => home.quest_id is { Length: > 0 } ids ? ids : universeQuest.QuestIds;

    /// <summary>
    /// Null, not an empty list, when neither source holds an id.
    /// </summary>
    public List<QuestDigest>? GetUniverseQuestDigests() =>
        GetOpenedUniverseQuestIds() is { Length: > 0 } ids ? DataManager.quest.GetUniverseQuestDigests(ids) : null;

    public List<QuestDigest> GetXwrUniverseQuestDigests() => DataManager.quest.GetXwrUniverseQuestDigests();
}
