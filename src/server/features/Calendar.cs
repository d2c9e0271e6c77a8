namespace Veylorn.Server;

/// <summary>Days, weeks and what comes round again, computed from the clock alone, for ever. Times are seconds since 1970.</summary>
public static class Calendar
{
    public const int Hour = 3600, DaySeconds = 24 * Hour;

    /// <summary>The client logs in anew when the day turns at UTC+9, so everything turns then.</summary>
    const int Zone = 9 * Hour;

    /// <summary>The Monday from which rounds are counted: 2024-01-01.</summary>
    const int FirstDay = 19723;

    public static int Day(int now) => (now + Zone) / DaySeconds;
    public static int StartOf(int day) => day * DaySeconds - Zone;
    public static int EndOfDay(int now) => StartOf(Day(now) + 1) - 1;

    /// <summary>0 is Monday.</summary>
    public static int Weekday(int now) => (Day(now) + 3) % 7;

    public static Round Week(int now) => RoundOf(now, days: 7);

    /// <summary>The running round of something that begins anew every so many days.</summary>
    /// <param name="offset">The first round began so many days after a Monday.</param>
    public static Round RoundOf(int now, int days, int offset = 0)
    {
        var passed = (int)Math.Floor((Day(now) - FirstDay - offset) / (double)days);
        return new(passed + 1, StartOf(FirstDay + offset + passed * days), days);
    }
}
