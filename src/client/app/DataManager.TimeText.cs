namespace Veylorn;

public sealed partial class DataManager
{
    const int Day = 86400, Hour = 3600, Minute = 60;

    static readonly (int Length, string Name)[] Units = [(Day, "天"), (Hour, "小時"), (Minute, "分"), (1, "秒")];

    /// <summary>"2026/03/09 18:05", or with ":07" behind it.</summary>
    public static string getTimeString(int time, bool showSecond) => GetTimeText5(time, true, true, true, true, true, showSecond);

    /// <summary>Month and day.</summary>
    public static string GetTimeText4(int time) => GetTimeText5(time, false, true, true, false, false, false);

    public static string GetTimeText5(int time, bool isYear, bool isMonth, bool isDay, bool isHour, bool isMinute, bool isSecond)
    {
        var date = getDateTime(time);
        var text = isYear ? $"{date.Year:D4}" : "";
        if (isMonth)
            text += $"{(isYear ? "/" : "")}{date.Month:D2}";
        if (isDay)
            text += $"{(isMonth ? "/" : "")}{date.Day:D2}";
        if (!isHour && !isMinute)
            return text;
        text += $" {(isHour ? date.Hour : 0):D2}:{(isMinute ? date.Minute : 0):D2}";
        return isSecond ? $"{text}:{date.Second:D2}" : text;
    }

    /// <summary>A countdown: "1:02:05", or "1 01:01:01" with days.</summary>
    public static string GetRestTimeText(int seconds, bool isDay)
    {
        var minutesAndSeconds = $"{seconds % Hour / Minute:D2}:{seconds % Minute:D2}";
        return isDay ? $"{seconds / Day} {seconds % Day / Hour:D2}:{minutesAndSeconds}" : $"{seconds / Hour}:{minutesAndSeconds}";
    }

    /// <summary>Every unit that applies; a full unit alone is still told in the smaller one, so an hour is "60分".</summary>
    public static string getTimeText(int seconds) => AllUnits(seconds, static (rest, unit) => rest > unit || unit == 1 && rest == 1);

    /// <summary>Every unit that applies; an hour is "1小時".</summary>
    public static string getTimeText2(int seconds) => AllUnits(seconds, static (rest, unit) => rest >= unit);

    static string AllUnits(int seconds, Func<int, int, bool> applies)
    {
        var text = "";
        foreach (var (length, name) in Units)
        {
            if (!applies(seconds, length))
                continue;
            text += $"{seconds / length}{name}";
            seconds %= length;
        }
        return text;
    }

    /// <summary>The largest unit alone; below a minute the seconds, or "0分" without <paramref name="sec"/>.</summary>
    public static string GetTimeText3(int seconds, bool sec, bool ato)
    {
        if (seconds < 1)
            return "";
        var text = seconds < Minute && !sec ? "0分" : LargestUnit(seconds);
        return ato ? "還剩 " + text : text;
    }

    static string LargestUnit(int seconds)
    {
        var (length, name) = Array.Find(Units, unit => seconds >= unit.Length);
        return $"{seconds / length}{name}";
    }

    /// <summary>How far a time is from now, without saying in which direction. What is to come is rounded up by a minute.</summary>
    public static string getDiffTime(int time)
    {
        var past = getServerTime() - time;
        var distance = past >= 0 ? past : Minute - past;
        if (distance / Minute > (past >= 0 ? 1440 : 1439))
            return $"{distance / Day}天";
        return distance >= Hour ? $"{distance / Hour}小時" : $"{distance / Minute}分";
    }

    public static string getDiffTime(int time, bool isFuture, bool ato)
    {
        var prefix = ato ? "還有" : "";
        if (time > getServerTime())
            return isFuture ? prefix + getDiffTime(time) : "現在";
        return isFuture ? prefix + "只剩" : getDiffTime(time) + "前";
    }

    /// <summary>The time left as a number and its unit; false when the limit has passed.</summary>
    public static bool SetRestTimeInfo(int currentTime, int limitTime, out string number, out string unit)
    {
        number = unit = "";
        if (limitTime < currentTime)
            return false;
        var left = limitTime - currentTime;
        var (length, name) = Array.Find(Units, u => left >= u.Length || u.Length == 1);
        (number, unit) = ($"{left / length}", name);
        return true;
    }
}
