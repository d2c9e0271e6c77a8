namespace Veylorn;

/// <summary>A hand of a clock that shows the device's time.</summary>
public sealed class SimpleClockHands : Component
{
    /// <summary>0 for the hour hand, else the minute hand.</summary>
    public int mode;

    protected override void OnFrame() => Object.LocalAngles = new(0, 0, AngleAt(DateTime.Now));

    public float AngleAt(DateTime time) => mode == 0 ? (time.Hour + time.Minute * 0.017f) * 30 : time.Minute * 6;
}
