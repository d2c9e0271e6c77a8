/*
 * Fills one row with a border, its reward and the cleared mark. The mark's active state is the
 * only record of being cleared; the dialog reads it to find the row to scroll to, so SetReward
 * must have run.
 */
namespace Veylorn;

/// <summary>One reward for the damage of all players.</summary>
public sealed class TotalDamageRewardItem : Component
{
    [Ui] Label _damageLabel, _rewardName;
    [Ui] CommonItemIcon _itemIcon;
    [Ui] SceneObject _nullCleared;

    public bool Cleared => _nullCleared.Active;

    public void SetReward(CardResourceManager resourceManager, NewRaidRewardBorder damageReward, bool cleared)
    {
        (_nullCleared.Active, _damageLabel.Text, _rewardName.Text) = (cleared, $"{damageReward._border:#,0}", damageReward.GetRewardNameWithNum());
        _itemIcon.Initialize(damageReward._type, damageReward._id, resourceManager, resourceManager.GetDummyIconTex(), forceAssignIconName: false);
    }
}
