namespace Veylorn;

/// <summary>A row's time that is left, written anew each second.</summary>
public sealed class PortalCountdown : Component
{
    [Ui] Label _label;

    Func<int, string>? _text;
    int _endTime, _shown = -1;

    /// <param name="endTime">Below 1 hides it.</param>
    /// <param name="text">Is given the seconds that are left, 0 at the least.</param>
    public void Show(int endTime, Func<int, string> text)
    {
        (_endTime, _text, Object.Active) = (endTime, text, endTime >= 1);
        if (Object.Active)
            OnFrame();
    }

    protected override void OnFrame()
    {
        var left = Math.Max(_endTime - DataManager.getServerTime(), 0);
        if (left != _shown && _text is not null)
            (_shown, _label.Text) = (left, _text(left));
    }
}
