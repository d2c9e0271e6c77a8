namespace Veylorn;

/// <summary>The choice of a parting present, which comes without words.</summary>
public sealed class SelectLastReward : RewardCarousel
{
    [Ui] LastRewardItem[] _itemList;

    protected override void Fill(int cell, ItemDetail item, string? comment) => _itemList[cell].Initialize(item);
}
