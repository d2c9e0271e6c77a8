namespace Veylorn;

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
    }
}
