namespace Veylorn;

/// <summary>The attack that the player has chosen, on the bar of the helper selection.</summary>
public sealed class BossAttackTypeInformation : Component
{
    [Ui] Label _attackTypeLabels, _useSoulLabel;

    public void SetInformation(daNewRaid.AttackType attackType, int useSoul)
    {
        SetAttackType(attackType);
        SetUseSoulNum(useSoul);
    }

    void SetAttackType(daNewRaid.AttackType type) => _attackTypeLabels.Text = type == daNewRaid.AttackType.Full ? "全力攻擊" : "普通攻擊";
    void SetUseSoulNum(int souls) => _useSoulLabel.Text = "×" + StringUtil.IntToString(souls);
}
