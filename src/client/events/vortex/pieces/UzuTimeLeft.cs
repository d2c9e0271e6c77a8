/*
 * Rewrites the label on the same object every 0.9 seconds or so with the server time left until
 * EndTime.
 */
namespace Veylorn;

/// <summary>Lets the label beside it count down to a vortex's end.</summary>
public sealed class UzuTimeLeft : Component
{
    const float Interval = 0.9f;

    /// <summary>
    /// Below zero, so the first frame writes the label without waiting for an interval.
    /// </summary>
    float _timer = -1;

    public int StartTime { get; set; }
    public int EndTime { get; set; }

    /// <summary>
    /// Shows the largest unit alone, rounded down: 90000 seconds read as 1天, and a passed end as
    /// 0秒.
    /// </summary>
    public void exec() => Get<Label>()?.Text = "剩下: " + TimeSpan.FromSeconds(Math.Max(EndTime - DataManager.getServerTime(), 0)) switch
    {
        { Days: >= 1 and var days } => $"{days}天",
        { Hours: >= 1 and var hours } => $"{hours}小時",
        { Minutes: >= 1 and var minutes } => $"{minutes}分",
        var rest => $"{rest.Seconds}秒",
    };

    protected override void OnFrame()
    {
        _timer -= Time.Delta;
        if (_timer > 0)
            return;
        _timer = Interval;
        exec();
    }
}
