/*
 * Checks DataManager's clock, which runs on from the time the server gave, and the texts and day
 * counts made from such times. Times are Unix seconds, and getDateTime shows them eight hours
 * ahead of UTC. The tests in which the current time matters set the clock first.
 */
namespace Veylorn.Tests;

public sealed class ServerClockTests : IDisposable
{
    /// <summary>
    /// The clock is static, so a time set here would otherwise reach tests of other classes.
    /// </summary>
    public void Dispose() => DataManager.setServerTime(0);

    [Fact]
    public void The_server_decides_what_time_it_is()
    {
        DataManager.setServerTime(1_000_000);
        // Leaves room for five seconds between setting and reading; the milliseconds below may
        // also lie one second under the time set.
        Assert.InRange(DataManager.getServerTime(), 1_000_000, 1_000_005);
        Assert.InRange(DataManager.getServerTimeMsec(), 999_999_000, 1_000_005_000);
        Assert.Equal(0, DataManager.setServerTime(0));
    }

    /// <summary>
    /// getTimeText takes a larger unit only when it is exceeded, so 60 stays 60秒 and 61 becomes
    /// 1分1秒. getTimeText2 changes at the limit itself, and GetTimeText3 keeps just the largest
    /// unit.
    /// </summary>
    [Theory]
    [InlineData(0, "", "", "")]
    [InlineData(45, "45秒", "45秒", "45秒")]
    [InlineData(60, "60秒", "1分", "1分")]
    [InlineData(61, "1分1秒", "1分1秒", "1分")]
    [InlineData(3600, "60分", "1小時", "1小時")]
    [InlineData(86400, "24小時", "1天", "1天")]
    [InlineData(90061, "1天1小時1分1秒", "1天1小時1分1秒", "1天")]
    public void Durations(int seconds, string strict, string inclusive, string largest) =>
        Assert.Equal((strict, inclusive, largest), (DataManager.getTimeText(seconds), DataManager.getTimeText2(seconds), DataManager.GetTimeText3(seconds, sec: true, ato: false)));

    [Fact]
    public void Remaining_time()
    {
        Assert.Equal("還剩 0分", DataManager.GetTimeText3(45, sec: false, ato: true));
        // 3725 is 3600 + 2 * 60 + 5. With isDay the days stand in front and the hours get two
        // digits.
        Assert.Equal("1:02:05", DataManager.GetRestTimeText(3725, isDay: false));
        Assert.Equal("1 01:01:01", DataManager.GetRestTimeText(90061, isDay: true));
        // An end that is reached this very second still counts as time left, with 0秒; one second
        // later the result is false and both texts are empty.
        Assert.True(DataManager.SetRestTimeInfo(100, 100, out var number, out var unit));
        Assert.Equal(("0", "秒"), (number, unit));
        Assert.True(DataManager.SetRestTimeInfo(0, 7300, out number, out unit));
        Assert.Equal(("2", "小時"), (number, unit));
        Assert.False(DataManager.SetRestTimeInfo(100, 99, out number, out unit));
        Assert.Equal(("", ""), (number, unit));
    }

    /// <summary>
    /// The plain text ignores the direction: 90 seconds ago and 30 ahead are both 1分. The first
    /// flag replaces what is past by 只剩, the second what is ahead by 現在. A day ahead is 1天, while a
    /// day ago becomes that only a minute later.
    /// </summary>
    [Theory]
    [InlineData(-90, "1分", "只剩", "1分前")]
    [InlineData(30, "1分", "1分", "現在")]
    [InlineData(-86400, "24小時", "只剩", "24小時前")]
    [InlineData(-86460, "1天", "只剩", "1天前")]
    [InlineData(86400, "1天", "1天", "現在")]
    public void Distance_from_now(int distance, string text, string future, string past)
    {
        DataManager.setServerTime(1_700_000_000);
        var time = DataManager.getServerTime() + distance;
        Assert.Equal((text, future, past), (DataManager.getDiffTime(time), DataManager.getDiffTime(time, true, false), DataManager.getDiffTime(time, false, true)));
    }

    [Fact]
    public void Dates_are_told_in_the_players_zone()
    {
        Assert.Equal(new DateTime(1970, 1, 1, 8, 0, 0), DataManager.getDateTime(0));
        Assert.Equal("1970/01/01 08:00:05", DataManager.getTimeString(5, showSecond: true));
        Assert.Equal("01/01", DataManager.GetTimeText4(5));
        Assert.Equal("1970/01/01 08:00", DataManager.GetTimeText5(5, true, true, true, true, true, false));
        Assert.Equal("1970/01/01", DataManager.GetTimeText5(5, true, true, true, false, false, true));
        Assert.Equal(0, DataManager.GetUnixTimeByDateTime(new DateTime(1970, 1, 1, 9, 0, 0)));
    }

    /// <summary>
    /// The start, 3600, is 09:00 in the player's zone. 15 hours later it is midnight, but with a
    /// reset of 3600 the new day begins at 01:00. The last row lies one second before the midnight
    /// that began the day.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(3600 * 15 + 3599, 3600, 0)]  // 00:59:59 of the next day
    [InlineData(3600 * 15 + 3600, 3600, 1)]
    [InlineData(-3600 * 9 - 1, 0, -1)]
    public void The_game_day_may_change_after_midnight(int later, int reset, int expected) =>
        Assert.Equal(expected, DataManager.getDateDiff(3600, 3600 + later, reset));
}
