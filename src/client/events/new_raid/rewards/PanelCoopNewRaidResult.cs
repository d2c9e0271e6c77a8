using System.Numerics;

namespace Veylorn;

/// <summary>The boxes that the player has just opened, in one row or two.</summary>
public sealed class PanelCoopNewRaidResult : CoopTreasureResult
{
    const int MostBoxes = 10, TwoRows = 3, TopDepth = 800, BottomDepth = 810;
    const float RowScale = 0.8f;

    /// <summary>The lower row leaves the names under the upper one free.</summary>
    const int TopY = 220, BottomY = -92;

    public void Initialize(ItemDetail[] items)
    {
        _rewardItemList = items;
        var count = Math.Min(items.Length, MostBoxes);
        var top = count < TwoRows ? count : (count + 1) / 2;
        for (var i = 0; i < count; i++)
        {
            var box = AddBox(i, i < top ? TopDepth : BottomDepth);
            box.LocalPosition = count < TwoRows ? new(250 * i - 100 * (count - 1), 105, 0)
                : i < top ? new(200 * i - 100 * (top - 1), TopY, 0) : new Vector3(200 * (i - top) - 100 * (count - top - 1), BottomY, 0);
            box.LocalScale = new(count < TwoRows ? 1 : RowScale);
        }
    }

    protected override void Leave(bool toRewardScene) => SeqReward.IsNewRaidReward = toRewardScene;
}
