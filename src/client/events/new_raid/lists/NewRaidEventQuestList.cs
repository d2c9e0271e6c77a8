namespace Veylorn;

/// <summary>The quests that bring bells. They end with the main period.</summary>
public sealed class NewRaidEventQuestList : NewRaidQuestList
{
    public void CreateQuestList(IEnumerable<QuestDigest>? digests)
    {
        var isOpen = DataManager.gameinfo.GetNewRaidPeriod() is daGameInfo.NewRaidPeriod.Prologue or daGameInfo.NewRaidPeriod.MainEvent;
        CreateRows([.. (digests ?? []).Where(_ => isOpen).OrderByDescending(quest => quest.sort)], difficulty: 1, group: "");
        _nullEmpty.Active = _itemList.Count == 0;
    }
}
