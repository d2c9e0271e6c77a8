namespace Veylorn.Server;

/// <summary>The server's time, which tests may move.</summary>
public sealed class ServerClock(TimeProvider source)
{
    /// <summary>
    /// The game counts seconds in 32 bits, which end in 2038, and tables name times of the next two years. A clock beyond that is almost
    /// certainly wrong, and stands still here until it is set right.
    /// </summary>
    const int Latest = int.MaxValue - 2 * 366 * Calendar.DaySeconds;

    long _ahead;

    /// <summary>Seconds since 1970.</summary>
    public int Now
    {
        get => (int)Math.Min(source.GetUtcNow().ToUnixTimeSeconds() + Interlocked.Read(ref _ahead), Latest);
        set => Interlocked.Exchange(ref _ahead, value - source.GetUtcNow().ToUnixTimeSeconds());
    }
}
