/*
 * Loads the quest table into one static list, which the lookups then search from front to back.
 * CreateInstance has to run first: until then GetQuest asserts and returns null, while
 * GetQuestListByTown just gives an empty list.
 */
namespace Veylorn;

/// <summary>The quests of the old quest table.</summary>
public static class QuestManager
{
    const int Size = 27;

    static List<QuestList>? _questList;

    /// <summary>
    /// A missing resource is read as empty text and gives an empty list, which counts as loaded, so
    /// later calls do not try again.
    /// </summary>
    public static void CreateInstance() => _questList ??= Read(Resources.LoadText("Data/quest_list") ?? "");

    public static List<QuestList> Read(string text) => LegacyTable.Read<QuestList>(text, Size);

    public static QuestList? GetQuest(int id)
    {
        DebugUtils.AssertIsNotNull(_questList, "_questList == null");
        var quest = _questList?.Find(quest => quest._id == id);
        // Without a list the assert above has already reported, so this one speaks only for an
        // unknown id.
        DebugUtils.Assert(_questList is null || quest is not null, $"QuestList(placeID = {id}) == null");
        return quest;
    }

    public static List<QuestList> GetQuestListByTown(int id) => _questList?.FindAll(quest => quest._place == id) ?? [];
}
