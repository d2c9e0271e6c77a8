namespace Veylorn;

/// <summary>Counts the chapters' rewards that wait to be taken.</summary>
public sealed class StoryRewardBadge : Component
{
    [Ui] Label _notReceivedRewardNum;

    public void UpdateStoryNotReceivedNum()
    {
        var buffs = DataManager.storyBuff;
        buffs.CalcCurrentClearedNum();
        var waiting = buffs.GetCurrentClearedNum() - buffs.GetCurrentReceivedNum();
        (Object.Active, _notReceivedRewardNum.Text) = (waiting > 0, $"{waiting}");
    }
}
