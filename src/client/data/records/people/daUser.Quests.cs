namespace Veylorn;

// The list of recently played quests.
public sealed partial class daUser
{
    /// <summary>Tells the server of a played quest, unless the player can't choose it again freely.</summary>
    public void RecordQuestHistory(int questID)
    {
        var quests = DataManager.quest;
        if (quests.findDigest(questID) is { } digest
            && digest.GetApIncludeBonus(daQuest.GetMainQuestDifficultyPrefs(0)) > 0
            && digest.GetQuestListType() != QuestDigest.ListType.Clear
            && quests.findCurrent(questID) is { is_weekly: false })
            DataManager.accessor.UpdatePlayedQuest(SortQuestHistory, questID);
    }

    /// <summary>Puts the quest played last first.</summary>
    public void SortQuestHistory(DP_RESULT result)
    {
        if (result != DP_RESULT.OK || DataManager.quest.lastPlayedQuest is not { quest_id: var last }
            || playedQuests?.Remove(last) != true)
            return;
        playedQuests.Insert(0, last);
        RemoveSameQuestHistory();
    }

    public void RemoveSameQuestHistory() => playedQuests = playedQuests?.Distinct().ToList();
}
