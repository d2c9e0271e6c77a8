/*
 * Lists the treasures of a quest as cells and adds the reward for the whole set. Initialize stores
 * what SetQuestItems hands to the cells, so it must be called first. The cells get this object as
 * their owner, and a tap on a random box is passed from here to the owner above.
 */
namespace Veylorn;

/// <summary>A quest's treasures, and the reward for finding them all. Hidden for a quest without any.</summary>
public sealed class QuestDetailTreasure : Component
{
    [Ui] Grid _gridTreasureInfoItem;
    [Ui] SceneObject _nullQuestRewardItem;

    SceneObject? _owner;
    CardResourceManager? _resourceManager;
    Texture? _dummyIcon;
    bool _isShowNum;

    public void Initialize(SceneObject owner, CardResourceManager? cardResourceManager, Texture? dummyIcon, bool isShowNum) =>
        (_owner, _resourceManager, _dummyIcon, _isShowNum) = (owner, cardResourceManager, dummyIcon, isShowNum);

    public void SetQuestItems(QuestDigest quest, int diffClass)
    {
        CreateDropItems(quest, diffClass);
        // The extra reward needs both the Treasure list type and reward data.
        if (quest.GetQuestListType() == QuestDigest.ListType.Treasure && quest.reward_data is not null)
            CreateClearRewardItem(quest, diffClass);
    }

    void CreateDropItems(QuestDigest quest, int diffClass)
    {
        // No list and an empty list are treated alike: no cells, and the section is switched off.
        var drops = quest.EnesetTreasureList(diffClass) ?? [];
        Object.Active = drops.Length > 0;
        foreach (var (i, drop) in drops.Index())
        {
            var cell = Resources.Instantiate<TreasureInfoItemExtend>(TreasureInfoItemExtend.TemplatePath, _gridTreasureInfoItem.Object)!;
            // The position in the drop list is also the key to the opened state, so the list must
            // not be sorted or filtered before this loop.
            var opened = quest.IsTreasureOpened(diffClass, i);
            cell.Object.Name = $"{i:D3}_TreasureInfoItemExtend";
            cell.Initialize(Object, _resourceManager, _dummyIcon);
            cell.SetItem(drop, opened);
            cell.ShowCount(opened && _isShowNum);
        }
        _gridTreasureInfoItem.Reposition();
    }

    void CreateClearRewardItem(QuestDigest quest, int diffClass) =>
        QuestRewardItem.Create(_nullQuestRewardItem)?.Initialize(Object, quest.reward_data, quest.type, quest.IsGetReward(diffClass), _resourceManager, _dummyIcon);

    void OnTapRandomDropInfoButton(RandomDropBox box) => _owner?.Send(nameof(OnTapRandomDropInfoButton), box, required: true);
}
