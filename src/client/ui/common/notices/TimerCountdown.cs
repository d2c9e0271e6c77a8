/*
 * Compares a target time with the server's clock about ten times a second and writes the rest to
 * the labels. SetTimer only stores the target, and Play starts the count; since the rest is
 * computed anew each time, a pause through Stop doesn't move the end.
 */
namespace Veylorn;

/// <summary>Counts down to a moment of the server's time, and tells when it has come.</summary>
public sealed class TimerCountdown : Component
{
    enum Mode { None, Set, Playing, Stop, Finish }

    const float CountInterval = 0.1f;

    [Ui] Label[] _timerLabels;

    Action? _callback;
    int _targetTime;
    Mode _mode;
    float _timer;

    public void Initialize(Action? callback) => _callback = callback;
    public void SetTimer(int targetTime) => (_targetTime, _mode) = (targetTime, Mode.Set);
    public void Stop() => _mode = Mode.Stop;

    public void Play()
    {
        _mode = Mode.Playing;
        Refresh();
    }

    protected override void OnFrame()
    {
        if (_mode == Mode.Playing && _targetTime != 0)
        {
            _timer -= Time.Delta;
            if (_timer <= 0)
                Refresh();
        }
    }

    void Refresh()
    {
        _timer = CountInterval;
        var seconds = _targetTime - DataManager.getServerTime();
        var text = DataManager.GetRestTimeText(Math.Max(0, seconds), isDay: false);
        foreach (var label in _timerLabels)
            label.Text = text;
        if (seconds >= 1)
            return;
        // Set before the callback, so that a new SetTimer and Play inside it aren't overwritten.
        // If the target has already passed, this happens within Play, before it returns.
        _mode = Mode.Finish;
        _callback?.Invoke();
    }
}
