/*
 * Shows one reward with its amount, or the awakening mark for a character quest that has none, and
 * the mark for a finished quest. Create builds the item and Initialize fills it.
 */
namespace Veylorn;

/// <summary>A quest's reward, and whether the player has it.</summary>
public sealed class QuestRewardItem : Component
{
    [Ui] SceneObject _nullGet, _nullItem, _nullAwake;
    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] Label _labelNumber;

    public static QuestRewardItem? Create(SceneObject? parent) =>
        parent ? Resources.Instantiate<QuestRewardItem>("2D/Prefab/Map/Ver3/Town/QuestRewardItem", parent) : null;

    public void Initialize(SceneObject? owner, RewardBoxData? rewardBoxData, QuestType questType, bool finished, CardResourceManager? cardResourceManager, Texture? dummyIcon)
    {
        // None and Max count as no reward, just like null.
        var reward = rewardBoxData is { box: not (TreasureType.None or TreasureType.Max) } ? rewardBoxData : null;
        _nullItem.Active = reward is not null;
        _nullAwake.Active = reward is null && questType == QuestType.Chara;
        _nullGet.Active = finished;
        // A single piece needs no number, and a missing reward compares as false.
        _labelNumber.Object.Active = !finished && reward?.val >= 2;
        if (reward is null)
            return;
        _labelNumber.Text = $"×{reward.val}";
        // Without a kind the icon is left as it was.
        if (reward.Kind is { } kind)
            _commonItemIcon.Initialize(kind, reward.id, cardResourceManager, dummyIcon, false);
    }
}
