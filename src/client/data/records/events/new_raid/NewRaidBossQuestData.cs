namespace Veylorn;

/// <summary>The single bosses of the new raid.</summary>
public sealed class NewRaidBossQuestData : NewRaidBossBattle
{
    [JsonKey("quest_list")] public NewRaidBossQuestInfo[]? _bossQuests;

    /// <summary>The boss quests as the map shows them, the most important first.</summary>
    public List<QuestDigest>? GetQuestDigestList()
    {
        if (_bossQuests is null)
            return null;
        var quests = _bossQuests.OrderByDescending(info => info._priority).Select(info => info.ToQuestDigest()).ToList();
        foreach (var quest in quests)
            quest.bg_list = [_battleBg];
        return quests;
    }

    public QuestDigest? GetQuestDigest(int questId) =>
        _bossQuests?.FirstOrDefault(info => info._bossQuestId == questId)?.ToQuestDigest();
}
