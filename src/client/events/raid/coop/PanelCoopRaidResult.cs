/*
 * Takes the rewards from the raid store and lays out their boxes, centred on the middle of the
 * row.
 */
namespace Veylorn;

/// <summary>The boxes for a raging boss's defeat, in one row.</summary>
public sealed class PanelCoopRaidResult : CoopTreasureResult
{
    const int CellWidth = 230, BoxDepth = 800, Crowded = 5;
    const float CrowdedScale = 0.7f;

    public void Initialize()
    {
        _rewardItemList = DataManager.raid._coopRaidReward ?? [];
        var count = _rewardItemList.Length;
        // Three boxes stand at -230, 0 and 230, and two at -115 and 115.
        for (var i = 0; i < count; i++)
            AddBox(i, BoxDepth).LocalX = CellWidth * (i - (count - 1) / 2f);
        // From five boxes on, the whole row shrinks to 0.7, with its spacing.
        if (count >= Crowded)
            _nullTreasure.LocalScale = new(CrowdedScale, CrowdedScale, 1);
    }

    protected override void Leave(bool toRewardScene)
    {
        SeqReward.IsRaidReward = toRewardScene;
        // With a card among them, the rewards stay in the store.
        if (!isAlcana())
            DataManager.raid.clearCoopRaidReward();
    }
}
