/*
 * Shows a border's damage in short form with its reward's icon. A border with an empty reward
 * hides the icon but keeps its label.
 */
namespace Veylorn;

/// <summary>One border on the gauge, with its reward.</summary>
public sealed class TotalDamageGaugeStep : Component
{
    const long Myriad = 10_000, HundredMillion = 100_000_000;

    [Ui] CommonItemIconExtend _itemIcon;
    [Ui] Label _damageLabel;

    /// <summary>
    /// Integer division cuts and never rounds up: 1,250,000,000 gives 12.5億, 300,000,000 gives 3億
    /// without a decimal, 56,789 gives 5萬, and less than 10,000 gives 0.
    /// </summary>
    public static string DamagePointText(long damage) => damage switch
    {
        >= HundredMillion => $"{damage / HundredMillion:#,0}{(damage / (HundredMillion / 10) % 10 is > 0 and var tenths ? $".{tenths}" : "")}億",
        >= Myriad => $"{damage / Myriad:#,0}萬",
        _ => "0",
    };

    public void SetDamagePoint(long damagePoint) => _damageLabel.Text = DamagePointText(damagePoint);

    public void SetReward(CardResourceManager resourceManager, NewRaidRewardBorder damageReward, bool cleared)
    {
        _itemIcon.Object.Active = !damageReward.IsEmpty();
        SetDamagePoint(damageReward._border);
        if (damageReward.CreateItemDetail() is { } item)
            _itemIcon.Initialize(item, cleared, resourceManager, resourceManager.GetDummyIconTex(), originalResize: false);
    }
}
