namespace Veylorn;

/// <summary>The damage of all players.</summary>
public sealed class AngerBossTotalDamage : Component
{
    [Ui] Label _damageLabel;

    public void SetDamage(long damage) => _damageLabel.Text = $"{damage:#,0}";
}
