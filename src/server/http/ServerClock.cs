namespace Veylorn.Server;

/// <summary>The server's time, which tests may move.</summary>
public sealed class ServerClock(TimeProvider source)
{
    long _ahead;

    /// <summary>Seconds since 1970.</summary>
    public int Now
    {
        get => (int)(source.GetUtcNow().ToUnixTimeSeconds() + Interlocked.Read(ref _ahead));
        set => Interlocked.Exchange(ref _ahead, value - source.GetUtcNow().ToUnixTimeSeconds());
    }
}
