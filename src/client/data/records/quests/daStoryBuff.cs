/*
 * Holds the table of story bonuses and the ids of the quests whose bonus was received. The two
 * counts are stored, not live: CalcCurrentClearedNum and CalcCurrentReceivedNum must run after the
 * table, the progress or recv changes, before the counts are read.
 */
namespace Veylorn;

/// <summary>The bonuses of the main story, and for which quests the player has received them.</summary>
public sealed class daStoryBuff
{
    // By kind, from 1.
    static readonly (string Type, string Value)[] Texts =
    [
        ("獲得Rank經驗值", "{0}%UP"),
        ("最大AP數", "＋{0}"),
        ("最大朋友數", "＋{0}"),
    ];

    StoryBuffData[]? _buffs;

    public int[]? recv;

    public int currentClearedNum { get; private set; }
    public int currentReceivedNum { get; private set; }

    IEnumerable<int> QuestIds => (_buffs ?? []).SelectMany(buff => buff.quest_id_ary ?? []);

    /// <summary>
    /// When no rows can be read, the table loaded before stays in place.
    /// </summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic) => _buffs = Json.ReadRows<StoryBuffData>(dic, "buff") ?? _buffs;

    public void ClearMaster() => _buffs = null;

    public bool IsTargetQuest(int quest_id) => QuestIds.Contains(quest_id);

    public int GetListNum() => QuestIds.Count();

    public bool ReceivedQuest(int quest_id) => recv?.Contains(quest_id) ?? false;

    public StoryBuffData[]? GetCurrentBuffList() => _buffs is { Length: > 0 } ? _buffs : null;

    /// <summary>
    /// A quest counts once it is finished at any difficulty; one listed under two bonuses counts
    /// twice.
    /// </summary>
    public void CalcCurrentClearedNum() =>
        currentClearedNum = QuestIds.Count(id => DataManager.quest.GetV3MainQuestCurrent(id)?.IsFinished() == true);

    public void CalcCurrentReceivedNum() => currentReceivedNum = recv?.Length ?? 0;

    public int GetCurrentClearedNum() => currentClearedNum;

    public int GetCurrentReceivedNum() => currentReceivedNum;

    public static string GetTypeString(int id) => GetTexts(id).Type;

    public static string GetValueString(int id, int val) => string.Format(GetTexts(id).Value, val);

    /// <summary>
    /// Ids start at 1, the array at 0: id 2 with value 5 reads entry 1 and gives "＋5".
    /// </summary>
    static (string Type, string Value) GetTexts(int id)
    {
        var isKnown = id >= 1 && id <= Texts.Length;
        DebugUtils.Assert(isKnown, $"無効なプレイヤーバフIDが指定されました:{id}");
        return isKnown ? Texts[id - 1] : ("", "");
    }
}
