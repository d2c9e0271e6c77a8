/*
 * Builds one icon for each reward and lays the icons out in a grid.
 */
namespace Veylorn;

/// <summary>The rewards that the damage of all players has reached.</summary>
public sealed class OtherRewardsBox : Component
{
    [Ui] Grid _rewardGrid;

    readonly List<CommonItemIconExtend> _itemIconList = [];

    public void SetRewards(CardResourceManager resourceManager, ItemDetail[] rewards)
    {
        _itemIconList.Refill(rewards, "2D/Prefab/Common/CommonItemIconExtend", _rewardGrid.Object,
            (icon, reward) => icon.Initialize(reward, cleared: false, resourceManager, resourceManager.GetDummyIconTex(), forceShowNum: true));
        // Must follow the refill, since the number of icons may have changed.
        _rewardGrid.Reposition();
    }
}
