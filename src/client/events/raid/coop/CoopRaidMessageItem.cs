/*
 * Puts an attacker's name, damage and number of attacks into three labels, squeezing the name and
 * the number to 220 so that long ones stay within their columns.
 */
namespace Veylorn;

/// <summary>One player's attacks on a raging boss.</summary>
public sealed class CoopRaidMessageItem : Component
{
    const float NameMaxWidth = 220, CountMaxWidth = 220;

    [Ui] Label _labelName, _labelDamage, _labelCount;

    public void Initialize(string name, long damage, int count)
    {
        (_labelName.Text, _labelDamage.Text, _labelCount.Text) = (name, $"{damage} 傷害", $"攻擊{count}回");
        _labelName.SqueezeTo(NameMaxWidth);
        _labelCount.SqueezeTo(CountMaxWidth);
    }
}
