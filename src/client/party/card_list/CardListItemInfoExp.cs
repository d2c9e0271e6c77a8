namespace Veylorn;

/// <summary>The line of a card that shows its level and how far the next one is, or what a planned growth makes of them.</summary>
public sealed class CardListItemInfoExp : Component
{
    [Ui] Label _currentLvLabel, _maxLvLabel;
    [Ui] Sprite _currentExpGauge, _assumedExpGauge;

    public void SetExp(CardInfo card)
    {
        _currentLvLabel.Text = StringUtil.IntToString(card.lv);
        _maxLvLabel.Text = card.limit_break == 0 ? StringUtil.IntToString(card.maxlv_now) : card.MaxLevelText(isColored: true);
        _currentExpGauge.FillAmount = card.next_exp > 0 ? (float)card.disp_exp / card.next_exp : 1;
        (_currentExpGauge.Enabled, _assumedExpGauge.FillAmount) = (true, 0);
    }

    public void SetAssumeExp(CardInfo card, float rate, int lvUpNum, int limitBreakNum)
    {
        (_currentExpGauge.Enabled, _assumedExpGauge.FillAmount) = (lvUpNum < 1, rate);
        _currentLvLabel.Text = Legible(card.GrowthLvText(isColor: true, lvUpNum, limitBreakNum));
        _maxLvLabel.Text = Legible(card.GrowthMaxLvText(isColor: true, limitBreakNum));
    }

    /// <summary>Pure red is lost on a card's dark blue.</summary>
    static string Legible(string text) => text.Replace(WkitFontColorTag.pureRed, "[c][FF8A70]");
}
