/*
 * Shows the price of an attack and describes its effect from the battle's rates. Without a bonus
 * both rates count as 1 and the comparison of the missing times is false, which leaves the text
 * for no effect.
 */
namespace Veylorn;

/// <summary>One kind of attack, with its price in souls and what it gives.</summary>
public sealed class ConsumeSoulButton : Component
{
    [Ui] Label _soulNum, _effectText;

    /// <summary>
    /// Read back by NewRaidConsumeSoulWindow when the player has chosen.
    /// </summary>
    public int Souls { get; private set; }

    public static string GetEffectText(float hpRate, float atkRate, bool boostsMascot)
    {
        // A rate of 1 adds nothing, and Trim removes the wide space left beside it: 1.5 and 1 give
        // "HP1.5倍".
        string[] lines = [$"{Rate("HP", hpRate)}　{Rate("ATK", atkRate)}".Trim(), boostsMascot ? "幫手Tofla強化" : ""];
        var text = string.Join('\n', lines.Where(line => line != "").Select(line => "・" + line));
        return text == "" ? "・沒有效果" : "[c][FF1313]" + text + WkitFontColorTag.end;

        // Cuts to two decimals, so 1.259 shows as 1.25. The cast to decimal drops float noise
        // first; otherwise 1.15 could be cut to 1.14.
        static string Rate(string stat, float rate) => rate == 1 ? "" : FormattableString.Invariant($"{stat}{Math.Floor((decimal)rate * 100) / 100:0.##}倍");
    }

    /// <param name="bonus">None for the normal attack.</param>
    public void SetParameters(int souls, NewRaidBossBattle? bonus) => (Souls, _soulNum.Text, _effectText.Text) = (souls, $"×{souls}",
        GetEffectText(bonus?._fullAttackHpUpRate ?? 1, bonus?._fullAttackAtkUpRate ?? 1, bonus?._fullAttackToflaTime < bonus?._partAttackToflaTime));
}
