using static Veylorn.daSearchMaterial;

namespace Veylorn;

/// <summary>Starts a search of one length, if the player can pay for it.</summary>
public sealed class SearchStartButton : Component
{
    [Ui] Button _button;
    [Ui] Label _timeLabel, _goldLabel;
    Action? _tapCallback;

    /// <param name="buttons">The shorter search first.</param>
    /// <returns>Whether any of them can be tapped.</returns>
    public static bool Offer(SearchStartButton[] buttons, SearchAreaData? area, bool isReady, Action<IntervalIdType> tapped)
    {
        foreach (var (index, button) in buttons.Index())
        {
            var interval = GetIntervalId(index + 1);
            var cost = area?.GetGold(interval) ?? 0;
            button._timeLabel.Text = SearchUtil.Length(interval);
            button._goldLabel.Text = $"{cost:#,0}G".Tinted(WkitFontColorTag.red, SearchUtil.Gold < cost);
            button._button.IsEnabled = isReady && area is not null && SearchUtil.Gold >= cost;
            button._tapCallback = () => tapped(interval);
        }
        return buttons.Any(static button => button._button.IsEnabled);
    }

    void OnTapButton()
    {
        Sfx.Play("SE_FIX");
        _tapCallback?.Invoke();
    }
}
