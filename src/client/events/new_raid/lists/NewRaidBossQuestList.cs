/*
 * Puts two kinds of rows on one table: raging bosses, held here, and quests, held by the base
 * class. Initialize and InitializeAnger must run before CreateQuestList, which hands their
 * managers and callbacks to the new rows.
 */
using static Veylorn.daGameInfo;

namespace Veylorn;

/// <summary>The raging bosses, and below them the boss quests.</summary>
public sealed class NewRaidBossQuestList : NewRaidQuestList
{
    const int BossDifficulty = 5;

    readonly List<NewRaidAngerQuestListItem> _angerItemList = [];
    Action<NewRaidQuestInfo> _angerCallback, _angerInfoCallback, _angerRewardsCallback;

    public void InitializeAnger(Action<NewRaidQuestInfo> select, Action<NewRaidQuestInfo> info, Action<NewRaidQuestInfo> rewards) =>
        (_angerCallback, _angerInfoCallback, _angerRewardsCallback) = (select, info, rewards);

    /// <summary>
    /// A boss without a row gives null, which Focus ignores.
    /// </summary>
    public void SetScroll(NewRaidQuestInfo boss) => Focus(_angerItemList.Find(row => row.BossId == boss.boss_id));

    public void CreateQuestList(IEnumerable<QuestDigest>? digests, NewRaidQuestInfo[] angerBosses)
    {
        var period = DataManager.gameinfo.GetNewRaidPeriod();
        // Raging bosses are listed from the main event onwards, the quests below during the main
        // event alone, so a later period can show bosses without quests.
        _angerItemList.Refill(period >= NewRaidPeriod.MainEvent ? angerBosses : [], PanelNewRaid.Folder + "NewRaidAngerQuestListItem", _table.Object, (row, boss) =>
        {
            row.Initialize(_resourceManager, _angerInfoCallback, _angerCallback, _angerRewardsCallback);
            row.SetQuest(boss);
        }, "01_");
        CreateRows([.. (digests ?? []).Where(_ => period == NewRaidPeriod.MainEvent).Select(quest => DataManager.quest.getDigestProgress(quest)!)], BossDifficulty, "02_");
        _nullEmpty.Active = _angerItemList.Count + _itemList.Count == 0;
        ResetPositions();
    }

    /// <summary>
    /// Refreshes rows in place. A row whose boss is not in the array keeps its old info, and a new
    /// boss gets no row until CreateQuestList runs.
    /// </summary>
    public void UpdateAngerQuests(NewRaidQuestInfo[] bosses)
    {
        foreach (var row in _angerItemList)
            if (Array.Find(bosses, boss => boss.boss_id == row.BossId) is { } boss)
                row.SetQuest(boss);
    }
}
