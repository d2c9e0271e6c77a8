namespace Veylorn;

<<<<<<< HEAD
// Times are whole seconds since 1970 in UTC. The server's clock is the device's, shifted by what the last answer taught.
public sealed partial class DataManager
{
    const int DisplayZoneHours = 8;

    int _serverTimeDiff;

    /// <summary>The device's clock; tests put their own here.</summary>
    public static TimeProvider Clock { get; set; } = TimeProvider.System;

    public static int getUnixTime() => (int)Clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Learns the server's clock; 0 takes the device's.</summary>
    public static int setServerTime(int serverTime) =>
        _inst._serverTimeDiff = serverTime == 0 ? 0 : getUnixTime() - serverTime;

    public static int getServerTime() => getUnixTime() - _inst._serverTimeDiff;

    /// <summary>The date and time that the player reads.</summary>
    public static DateTime getDateTime(int unixTime) => DateTime.UnixEpoch.AddSeconds(unixTime).AddHours(DisplayZoneHours);

    /// <summary>Reads the date as the server's operators write it, nine hours ahead of UTC.</summary>
    public static int GetUnixTimeByDateTime(DateTime dateTime) =>
        (int)(dateTime.AddHours(-9) - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>How far a time lies from now, in its largest unit. A future time is rounded up by a minute.</summary>
    public static string getDiffTime(int unixTime)
    {
        var past = getServerTime() - unixTime;
        var seconds = past >= 0 ? past : 60 - past;
        var minutes = seconds / 60;
        if (minutes > (past >= 0 ? 1440 : 1439))
            return $"{seconds / 86400}天";
        return seconds >= 3600 ? $"{seconds / 3600}小時" : $"{minutes}分";
=======
// Times are whole Unix seconds. Calendars are the server's, UTC+8, whatever the device's zone.
public sealed partial class DataManager
{
    public static readonly DateTime unixEpoch = DateTime.UnixEpoch;

    static readonly TimeSpan DisplayZone = TimeSpan.FromHours(8);

    int _serverTimeDiff;

    public static int getUnixTime() => (int)(getUnixTimeMsec() / 1000);
    public static long getUnixTimeMsec() => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();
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
    public static long getServerTimeMsec() => getUnixTimeMsec() - 1000L * _inst._serverTimeDiff;

    /// <summary>How far the device's clock is ahead of the server's.</summary>
    public static int getServerTimeDiff() => _inst._serverTimeDiff;

    public static DateTime getDateTime(int time) => new(unixEpoch.Ticks + time * TimeSpan.TicksPerSecond + DisplayZone.Ticks, DateTimeKind.Unspecified);

    /// <summary>1 when the second time falls on a later game day, -1 on an earlier one. The day changes so many seconds after midnight.</summary>
    public static int getDateDiff(int time1, int time2, int resetTimeSec)
    {
        var reset = Math.Clamp(resetTimeSec, 0, 86400);
        return getDateTime(time2 - reset).Date.CompareTo(getDateTime(time1 - reset).Date);
>>>>>>> base
    }
}
