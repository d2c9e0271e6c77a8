namespace Veylorn;

/// <summary>The boxes that the player has just opened, in one row or two.</summary>
public sealed class PanelCoopNewRaidResult : CoopTreasureResult
{
    const int MostBoxes = 10, RowLength = 5, Depth = 800, Spacing = 240;

    /// <summary>The lower row leaves the names under the upper one free.</summary>
    const int LoneY = 40, UpperY = 190, LowerY = -122;
    const float RowScale = 0.72f;

    public void Initialize(ItemDetail[] items)
    {
        _rewardItemList = items;
        var count = Math.Min(items.Length, MostBoxes);
        var upper = count <= RowLength ? count : (count + 1) / 2;
        for (var i = 0; i < count; i++)
        {
            var (place, inRow, y) = upper == count ? (i, count, LoneY) : i < upper ? (i, upper, UpperY) : (i - upper, count - upper, LowerY);
            var box = AddBox(i, Depth + 10 * (i / upper));
            box.LocalPosition = new(Spacing * (place - (inRow - 1) / 2f), y, 0);
            box.LocalScale = new(upper == count ? 1 : RowScale);
        }
    }

    protected override void Leave(bool toRewardScene) => SeqReward.IsNewRaidReward = toRewardScene;
}
