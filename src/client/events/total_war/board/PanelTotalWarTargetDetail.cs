namespace Veylorn;

/// <summary>One target's page: the ground, the enemies and the reward.</summary>
public sealed class PanelTotalWarTargetDetail : TotalWarTargetView
{
    [Ui] Label _targetInfo, _labelField, _treasureLabel;

    public void Initialize(TotalWarTargetInfo target)
    {
        Show(target);
        (_targetInfo.Text, _treasureLabel.Text, _labelField.Text) = (target.eneset_text, target.reward_text, $"地形「{DataManager.battleinfo.GetBgName(target.bg)}」");
    }
}
