/*
 * Shows the open or closed side and counts down to the end time. Reset draws the state, and
 * OnFrame calls it again whenever the server's second has changed, then alerts the owner near the
 * end.
 */
namespace Veylorn;

/// <summary>Says whether the tower is open, and for how long.</summary>
public sealed class TowerStatusInfo : Component
{
    public enum Status { Open, Close }

    const float Interval = 0.5f;
    const int WarningSeconds = 4;

    [Ui] SceneObject _nullOpen, _nullClose;
    [Ui] Label _openLabel, _closeLabel;

    Action? _callback;
    int _endTime, _shownTime;
    float _timer;

    /// <param name="callback">Called again and again from shortly before the end.</param>
    public void Initialize(Action callback) => (_callback, _closeLabel.Text) = (callback, $"現在，{daTower.TowerName}未開放。");

    /// <param name="endTime">0 shows none.</param>
    public void Reset(Status status, int endTime)
    {
        (_nullOpen.Active, _nullClose.Active, _endTime, _shownTime) = (status == Status.Open, status == Status.Close, endTime, DataManager.getServerTime());
        // Only the largest unit is shown, rounded down: 90,000 seconds read 1天. A time already
        // past reads 0秒.
        _openLabel.Text = endTime == 0 ? "開放中" : "開放中 / 還有 " + TimeSpan.FromSeconds(Math.Max(endTime - _shownTime, 0)) switch
        {
            { Days: > 0 } left => $"{left.Days}天",
            { Hours: > 0 } left => $"{left.Hours}小時",
            { Minutes: > 0 } left => $"{left.Minutes}分",
            var left => $"{left.Seconds}秒",
        };
    }

    protected override void OnFrame()
    {
        if (_endTime == 0)
            return;
        _timer -= Time.Delta;
        if (_timer > 0)
            return;
        _timer = Interval;
        if (DataManager.getServerTime() != _shownTime)
            Reset(Status.Open, _endTime);
        // With an end time of 100 the calls begin at 97 and repeat every half second, even after
        // the end, until Reset is given another end time.
        if (_endTime - WarningSeconds < _shownTime)
            _callback?.Invoke();
    }
}
