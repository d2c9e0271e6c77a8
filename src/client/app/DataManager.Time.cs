namespace Veylorn;

// Times are whole Unix seconds. Dates are shown and counted in UTC+8, whatever the device's zone.
public sealed partial class DataManager
{
    public static readonly DateTime unixEpoch = DateTime.UnixEpoch;

    static readonly TimeSpan DisplayZone = TimeSpan.FromHours(8);

    int _serverTimeDiff;

    /// <summary>The device's clock; a test may stop it.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    public static int getUnixTime() => (int)(getUnixTimeMsec() / 1000);
    public static long getUnixTimeMsec() => Clock.GetUtcNow().ToUnixTimeMilliseconds();
    public static int getUnixTime(DateTime time) => (int)((time.Ticks - unixEpoch.Ticks) / TimeSpan.TicksPerSecond);

    /// <summary>Reads the date as a clock in Japan shows it: the shop's dates are written so.</summary>
    public static int GetUnixTimeByDateTime(DateTime time) => getUnixTime(time) - 9 * 3600;

    /// <summary>Learns the server's clock; 0 takes the device's own.</summary>
    public static int setServerTime(int serverTime)
    {
        var now = getUnixTime();
        return _inst._serverTimeDiff = now - (serverTime == 0 ? now : serverTime);
    }

    public static int getServerTime() => getUnixTime() - _inst._serverTimeDiff;
    public static long getServerTimeMsec() => 1000L * getServerTime() + getUnixTimeMsec() % 1000;

    /// <summary>How far the device's clock is ahead of the server's.</summary>
    public static int getServerTimeDiff() => _inst._serverTimeDiff;

    public static DateTime getDateTime(int time) => new(unixEpoch.Ticks + time * TimeSpan.TicksPerSecond + DisplayZone.Ticks, DateTimeKind.Unspecified);

    /// <summary>1 when the second time falls on a later game day, -1 on an earlier one. The day changes so many seconds after midnight.</summary>
    public static int getDateDiff(int time1, int time2, int resetTimeSec)
    {
        var reset = Math.Clamp(resetTimeSec, 0, 86400);
        return getDateTime(time2 - reset).Date.CompareTo(getDateTime(time1 - reset).Date);
    }
}
