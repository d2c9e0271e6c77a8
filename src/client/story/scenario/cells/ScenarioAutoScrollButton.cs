namespace Veylorn;

/// <summary>Two arrows that scroll a list while they are held. Each shows only while there is more in its direction.</summary>
public sealed class ScenarioAutoScrollButton : Component
{
    const float UnitsPerSecond = 700;

    [Ui] SceneObject _top, _bottom;
    [Ui] ScrollView _scrollPanel;

    int _autoScrollDirection;

    public void ResetScrollDirection() => _autoScrollDirection = 0;

    void OnPressTop() => _autoScrollDirection = 1;
    void OnPressBottom() => _autoScrollDirection = -1;

    // Heights grow upwards, so the view's end is the top of the list.
    bool HasMore(bool above) => _scrollPanel.IsScroll(towardsEnd: above);

    protected override void OnFrame()
    {
        if (_autoScrollDirection == 0)
            (_top.Active, _bottom.Active) = (HasMore(above: true), HasMore(above: false));
        else if (HasMore(above: _autoScrollDirection > 0))
        {
            _scrollPanel.MoveRelative(new(0, -_autoScrollDirection * UnitsPerSecond * Time.Delta, 0));
            _scrollPanel.RestrictWithinBounds(instant: true);
        }
    }
}
