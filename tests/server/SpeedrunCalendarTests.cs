using Veylorn.Server;

namespace Veylorn.Tests;

public sealed class SpeedrunCalendarTests
{
    /// <summary>The client calls it after the year that its own clock shows then, an hour behind the server's midnight.</summary>
    [Theory]
    [InlineData("2026-12-31", "2026-12-07", 4)]
    [InlineData("2027-01-05", "2027-01-04", 4)]
    [InlineData("2029-01-03", "2028-12-04", 5)]
    [InlineData("2029-01-09", "2029-01-08", 4)]
    public void An_event_begins_with_each_year(string day, string start, int weeks)
    {
        static int Noon(string day) => (int)DateTimeOffset.Parse(day + "T12:00+09:00").ToUnixTimeSeconds();
        var race = Speedruns.EventOf(Noon(day));

        Assert.Equal((Calendar.Day(Noon(start)), 7 * weeks), (Calendar.Day(race.Start), race.Days));
        Assert.Equal(race.Number + 1, Speedruns.EventOf(race.Next.Start).Number);
    }
}
