/*
 * Shows a hero's remaining time as a filled sprite and whole seconds; InitHeroicGauge starts it
 * full, and StatusGage then feeds time and rate to UpdateHeroicGauge.
 */
namespace Veylorn;

/// <summary>The time that a hero has left on the field.</summary>
public sealed class HeroicGauge : Component
{
    [Ui] Sprite _sprGauge;
    [Ui] Label _labelTime;
    [Ui] Widget[] _widgetList;

    int _lastLabelTime = -1;

    public void InitHeroicGauge(float time) => UpdateHeroicGauge(time, 1);

    public void UpdateHeroicGauge(float time, float rate)
    {
        _sprGauge.FillAmount = rate;
        var seconds = Math.Max(0, (int)time);
        // The text changes only with the whole second: 3.9 and 3.1 both show 3.
        if (seconds != _lastLabelTime)
            _labelTime.Text = $"{_lastLabelTime = seconds}";
    }

    public void UpdateDepth(int depth)
    {
        foreach (var widget in _widgetList)
            widget.Depth = depth;
    }
}
