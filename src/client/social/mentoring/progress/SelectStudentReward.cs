namespace Veylorn;

/// <summary>The choice of the day's reward for one student.</summary>
public sealed class SelectStudentReward : RewardCarousel
{
    [Ui] MentoringPresent[] _itemList;

    protected override void Fill(int cell, ItemDetail item, string? comment) => _itemList[cell].Show(item, comment);
}
