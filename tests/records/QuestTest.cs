/*
 * Sets a fixed time and an empty player, and turns short JSON rows into the quest table. Load must
 * run before Quest can find anything.
 */
namespace Veylorn.Tests;

/// <summary>Fills the quest table from short rows. A row without chapters gets one.</summary>
public abstract class QuestTest : RecordTest
{
    protected const int Now = 1_700_000_000;

    protected static daQuest Store => DataManager.quest;

    protected QuestTest()
    {
        // A stored difficulty would otherwise carry over from an earlier run.
        LocalSettings.Delete("MainQuestDifficulty");
        At(Now);
        DataManager.user.player = new PlayerInfo();
    }

    protected static void Load(params (QuestType Type, string Rows)[] lists)
    {
        // One list per quest type is needed, since the position in the table tells the type; types
        // not named stay empty.
        var table = Enumerable.Range(0, (int)QuestType.Max).Select(_ => (object?)new List<object?>()).ToList();
        foreach (var (type, rows) in lists)
            table[(int)type] = List(rows);
        foreach (var row in table.SelectMany(rows => (List<object?>)rows!).Cast<Dictionary<string, object?>>())
            row.TryAdd("chapter_list", new List<object?> { 1 });
        Store.createQuestDigest(table);
    }

    /// <summary>
    /// An unknown id gives null here in spite of the exclamation mark.
    /// </summary>
    protected static QuestDigest Quest(int id) => Store.findDigest(id)!;

    protected static List<object?> List(string elements) => Assert.IsType<List<object?>>(Json.Deserialize($"[{elements}]"));
}
