namespace Veylorn;

/// <summary>The attack that the player has chosen, on the bar of the helper selection.</summary>
public sealed class BossAttackTypeInformation : Component
{
    [Ui] Label _attackTypeLabels, _useSoulLabel;

    public void SetInformation(daNewRaid.AttackType attackType, int useSoul) =>
        (_attackTypeLabels.Text, _useSoulLabel.Text) = (attackType == daNewRaid.AttackType.Full ? "全力攻擊" : "普通攻擊", "×" + StringUtil.IntToString(useSoul));
}
