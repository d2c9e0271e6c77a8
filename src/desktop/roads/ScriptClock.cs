using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>The date of a script, for the server and the client alike. It runs with the game's frames, and jumps when it is told to.</summary>
sealed class ScriptClock(DateTimeOffset start) : TimeProvider
{
    /// <summary>A Tuesday, at noon where the game's dates are shown.</summary>
    public static readonly DateTimeOffset FirstDay = new(2027, 1, 5, 12, 0, 0, TimeSpan.FromHours(8));

    DateTimeOffset _start = start;

    public override DateTimeOffset GetUtcNow() => _start.AddSeconds(Time.RealNow).ToUniversalTime();

    /// <param name="span">As in "90s", "30m", "3h" and "2d".</param>
    public void Pass(string span) => _start = _start.AddSeconds(span switch
    {
        [.. var n, 's'] => Road.Number(n),
        [.. var n, 'm'] => Road.Number(n) * 60,
        [.. var n, 'h'] => Road.Number(n) * 3600,
        [.. var n, 'd'] => Road.Number(n) * 86400,
        _ => throw new StageException($"\"{span}\" is no time; write 90s, 30m, 3h or 2d"),
    });
}
