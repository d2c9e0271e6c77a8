namespace Veylorn.Server;

/// <summary>The server's time, which tests may move.</summary>
public sealed class ServerClock
{
    long _ahead;

    /// <summary>Seconds since 1970.</summary>
    public int Now
    {
        get => (int)(DateTimeOffset.UtcNow.ToUnixTimeSeconds() + Interlocked.Read(ref _ahead));
        set => Interlocked.Exchange(ref _ahead, value - DateTimeOffset.UtcNow.ToUnixTimeSeconds());
    }
}
