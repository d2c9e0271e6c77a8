/*
 * Fills the inherited rows with quests, highest sort value first, and shows the empty mark when
 * there are none.
 */
namespace Veylorn;

/// <summary>The quests that bring bells.</summary>
public sealed class NewRaidEventQuestList : NewRaidQuestList
{
    public void CreateQuestList(IEnumerable<QuestDigest>? digests)
    {
        CreateRows([.. (digests ?? []).OrderByDescending(quest => quest.sort)], difficulty: 1, group: "");
        _nullEmpty.Active = _itemList.Count == 0;
    }
}
