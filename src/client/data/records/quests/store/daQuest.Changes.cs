/*
 * Compares a quest's progress before and after an update and leaves the differences as flags and
 * lists in DataManager.clientData. Both CheckStatus overloads ignore quests other than the
 * selected one. For ordinary quests the list type picks what to report, and missions are compared
 * afterwards in any case. A newly finished main quest goes on to ReportMainQuest, which looks
 * along the route table for what comes next.
 */
namespace Veylorn;

// Tells the result and map screens what the last battle changed in the quest the player chose.
public sealed partial class daQuest
{
    void CheckStatus(QuestCurrent before, QuestCurrent after)
    {
        var client = DataManager.clientData;
        if (client.selectedQuestDigest is not { } quest || quest.quest_id != before.id)
            return;
        var difficulty = GetMainQuestDifficultyPrefs(0);
        // Without a status for the chosen difficulty in the new progress there is nothing to
        // compare, so it counts as unchanged.
        var isFinishChanged = after.GetStatus(difficulty) is not null && before.IsFinished(difficulty) != after.IsFinished(difficulty);
        switch (quest.GetQuestListType())
        {
            // Both the chosen difficulty and the quest as a whole must have changed; finishing a
            // further difficulty of a quest that already counted as finished reports nothing.
            case QuestDigest.ListType.Main when isFinishChanged && before.IsFinished() != after.IsFinished():
                ReportMainQuest(quest);
                break;
            case QuestDigest.ListType.Wave when isFinishChanged && before.wave != after.wave:
                client.questUpdateWave = true;
                break;
            case QuestDigest.ListType.Clear when before.stepNow != after.stepNow:
                client.questUpdateClear = true;
                if (quest.isLastChapter())
                    CheckHeroSystemStatus(quest.quest_id);
                break;
            case QuestDigest.ListType.Treasure:
                // The list holds treasure indexes of this one comparison, so the previous ones go
                // first, even when no treasure status follows.
                client.questUpdateTreasure.Clear();
                if (after.IsTreasureStatus(difficulty))
                    client.questUpdateTreasure.AddRange(Enumerable.Range(0, quest.EnesetTreasureList(difficulty)?.Length ?? 0)
                        .Where(i => before.IsTreasureOpened(difficulty, i) != after.IsTreasureOpened(difficulty, i)));
                break;
        }

        // Flags are only switched on here, so they add up over the difficulties. A mission without
        // an old entry counts as not achieved: old [true, false] and new [true, true] set flag 1
        // alone. Zip stops at the shorter status list.
        foreach (var (old, now) in before.status.Zip(after.status))
            for (var i = 0; i < Math.Min(now?.mission?.Length ?? 0, client.isMissionUpdate.Length); i++)
                client.isMissionUpdate[i] |= now!.mission![i] && !(old?.mission?.ElementAtOrDefault(i) ?? false);
    }

    void CheckStatus(BossQuestCurrent before, BossQuestCurrent after)
    {
        var client = DataManager.clientData;
        if (client.selectedQuestDigest is not { } quest || quest.quest_id != before.single_boss_id)
            return;
        client.questUpdateTreasure.Clear();
        var treasures = quest.EnesetTreasureList(0);
        // Without treasure information, or with a null list, the loop doesn't run and the cleared
        // list stays empty.
        for (var i = 0; after.IsThereTreasureInfo() && i < treasures?.Length; i++)
            if (treasures[i] is not null && before.IsTreasureOpened(i) != after.IsTreasureOpened(i))
                client.questUpdateTreasure.Add(i);
    }

    void ReportMainQuest(QuestDigest quest)
    {
        var client = DataManager.clientData;
        client.questUpdateMain = true;

        var nextId = DataManager.questRoute.masterData.GetNextQuestID(quest.hero, quest.quest_id);
        var tree = DataManager.questTree.masterData;
        // The chart has moved only if both quests have a cell and these differ in area or cell;
        // two quests in one cell report nothing.
        if (tree.GetData(quest.hero, quest.quest_id) is { } cell && tree.GetData(quest.hero, nextId) is { } nextCell
            && (cell.area_id, cell.cell) != (nextCell.area_id, nextCell.cell))
            client.questUpdateStoryChart = true;

        // GetNextQuestID answers -1 when the story stops. It was asked for the quest's own hero,
        // so after a gathering the other heroes are asked too: one line that goes on is enough to
        // keep the flag off.
        if (nextId < 1)
            client.questUpdateNoDelivered = !quest.is_gathering || IsAllNoDelivered(quest);
        else if (findDigest(nextId) is { } next)
        {
            // A change of area outranks a change of place, so at most one of the two is reported.
            if (next.area_id != quest.area_id)
                client.questUpdateNext_Area = next;
            else if (next.place_id != quest.place_id)
                client.questUpdateNext_Place = next;
        }

        if (DataManager.storyBuff.IsTargetQuest(quest.quest_id))
            client.questUpdateOpenMainBuff = true;
        // A quest that opens story 1, episode 1, chapter 1 marks the start of a line, and one
        // quest can start several.
        foreach (var first in DataManager.questRoute.masterData.GetNextQuestList(quest.quest_id) ?? [])
            if (first is { story: 1, episode: 1, chapter: 1 })
                client.AddHeroList(first);
        if (DataManager.gacha.gacha_info?.v3_rare_gacha?.Any(gacha => gacha.quest_id == quest.quest_id) ?? false)
            client.newBarOpen = true;
        CheckHeroSystemStatus(quest.quest_id);
    }

    /// <summary>Whether no hero's story goes on after the quest.</summary>
    static bool IsAllNoDelivered(QuestDigest quest) =>
        HeroTypes.All(hero => DataManager.questRoute.masterData.GetNextQuestID(hero, quest.quest_id) < 1);

    void CheckHeroSystemStatus(int questId)
    {
        var client = DataManager.clientData;
        if (questId == hero_system_open_quest)
            client.questUpdateHeroSystemOpen = true;
        if (IsHeroSystemOpen() && GetHeroSystemQuestInfo(questId) is { } info)
            client.questUpdeteHeroSystemQuestInfo = info;
    }
}
