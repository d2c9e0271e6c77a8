namespace Veylorn.Desktop;

/// <summary>The machine's time of day on another date, as the game's dates are shown. So whoever starts the game again goes on where they were.</summary>
sealed class OtherDay(DateOnly day) : TimeProvider
{
    readonly TimeSpan _ahead = day.ToDateTime(default) - System.GetUtcNow().ToOffset(TimeSpan.FromHours(8)).Date;

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + _ahead;
}
