namespace Veylorn;

/// <summary>What a student gets for reaching a rank.</summary>
public sealed class PanelDiscHisReward : MentoringWindow
{
    [Ui] Label _labelTitle;
    [Ui] MentoringPresent _present;

    public void Initialize(RankupReward rewardData)
    {
        _labelTitle.Text = $"Rank{rewardData.lv}に到達！";
        _present.Show(rewardData.item, rewardData.comment);
    }
}
