namespace Veylorn;

/// <summary>A fourth-part main quest, the quest to clear first and the number of areas to complete.</summary>
public sealed class V4QuestRouteData
{
    /// <summary>The prologue begins in the first of these areas and ends in the second.</summary>
    public const int AldraAreaID = 4001, PrologueCorpseAreaID = 4002;
    public const int V4LastAreaID = 4011;

    public static readonly int[] PrologueAldraQuestList = [430001, 430002];
    public static int PrologueAldraLastQuestId => PrologueAldraQuestList[^1];

    public int quest_id;
    public int must_reach;
    public int area_clear_count;

    bool IsQuestMissing => must_reach > 0 && !DataManager.quest.isCleared(must_reach);
    bool AreAreasMissing => area_clear_count > 0 && DataManager.quest.V4MainConstantData.GetV4AreaCompleteNum() < area_clear_count;

    public bool IsPlayable() => !IsQuestMissing && !AreAreasMissing;

    public string GetStoryLockText()
    {
        var lines = new List<string>();
        if (IsQuestMissing && DataManager.quest.findDigest(must_reach) is { } quest)
            lines.Add($"「{quest.GetEpisodeTitle()}」通關");
        if (AreAreasMissing)
            lines.Add($"新世界合計{area_clear_count}個通關");
        return string.Join('\n', lines);
    }
}
