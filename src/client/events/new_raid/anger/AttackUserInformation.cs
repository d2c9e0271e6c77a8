namespace Veylorn;

/// <summary>One player's share in the fight against a raging boss.</summary>
public sealed class AttackUserInformation : Component
{
    [Ui] Label _userName, _damage, _count;

    public void SetInfo(string userName, long damage, int count) => (_userName.Text, _damage.Text, _count.Text) = (userName, $"{damage} 傷害", $"攻擊{count}次");
}
