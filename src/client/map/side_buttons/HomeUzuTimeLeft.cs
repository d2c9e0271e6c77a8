/*
 * Turns an end time in server seconds into one whole number and the largest unit that fits, and
 * keeps both labels current. Show sets the end and writes the labels at once; while frames run,
 * OnFrame repeats exec whenever Interval has run out.
 */
namespace Veylorn;

/// <summary>The time until something ends, as one number and its unit.</summary>
public sealed class HomeUzuTimeLeft : Component
{
    const float Interval = 0.3f;

    [Ui] Label _timeLabel, _unitLabel;

    float _timer = -1;
    int _shown = -1;

    public int EndTime { get; set; }

    public void SetActive(bool active) => Object.Active = active;

    /// <summary>Shown with an end, hidden without.</summary>
    public void Show(int? endTime)
    {
        (Object.Active, EndTime) = (endTime is not null, endTime ?? 0);
        exec();
    }

    /// <returns>Null while it is hidden.</returns>
    public (string Unit, string Time)? GetRestTimeInfo() => Object.Active ? (_unitLabel.Text, _timeLabel.Text) : null;

    public void exec()
    {
        // Rounds down and stops at zero: 7199 seconds left read 1 時間, and a passed end reads 0 秒.
        var (number, unit) = Math.Max(EndTime - DataManager.getServerTime(), 0) switch
        {
            >= 86400 and var left => (left / 86400, "日"),
            >= 3600 and var left => (left / 3600, "時間"),
            >= 60 and var left => (left / 60, "分"),
            var left => (left, "秒"),
        };
        // _shown starts at -1, which the clamped number can't equal, so the first call writes the
        // label.
        if (number != _shown)
            (_shown, _timeLabel.Text) = (number, StringUtil.IntToString(number));
        _unitLabel.Text = unit;
    }

    protected override void OnFrame()
    {
        _timer -= Time.Delta;
        if (_timer > 0)
            return;
        _timer = Interval;
        exec();
    }
}
