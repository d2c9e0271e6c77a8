namespace Veylorn.Tests;

/// <summary>A device clock that shows the same second until a test moves it.</summary>
sealed class StoppedClock(long unixTime) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => DateTimeOffset.FromUnixTimeSeconds(unixTime);
}
