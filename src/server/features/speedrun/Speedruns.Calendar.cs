namespace Veylorn.Server;

// The client calls an event after the year in which it begins. So each year has events of its own: thirteen of four weeks.
public sealed partial class Speedruns
{
    const int Weeks = 4, EventsInYear = 13, FirstYear = 2024;

    public static Round EventOf(int now)
    {
        var week = Calendar.Week(now);
        var (number, weeks) = PlaceOf(week.Number);
        var start = week.At(7 * (1 - weeks));
        for (var next = week.Number + 1; EventOfWeek(next) == number; next++)
            weeks++;
        return new(number, start, 7 * weeks);
    }

    static int EventOfWeek(int week) => PlaceOf(week).Event;

    static int PeriodOf(int week) => PlaceOf(week).Period;

    /// <summary>The events are counted from 2024 on, the periods from 1. Where a year has a week more, its last event takes it in.</summary>
    static (int Event, int Period) PlaceOf(int week)
    {
        // The client's clock is an hour behind the calendar's, and still shows the Sunday.
        var start = new DateOnly(FirstYear, 1, 1).AddDays(7 * (week - 1) - 1);
        var passed = (start.DayOfYear - 1) / 7;
        var inYear = Math.Min(passed / Weeks, EventsInYear - 1);
        return ((start.Year - FirstYear) * EventsInYear + inYear + 1, passed - inYear * Weeks + 1);
    }
}
