namespace Veylorn;

/// <summary>What the last battle or mission brought.</summary>
public sealed partial class daReward
{
    public List<ItemDetail> _itemDetailList = [];
}
