/*
 * Checks when casino games count as open, how roulette points fill the gauge and how a stored
 * result replaces default rates. Each test writes to the casino record behind DataManager.casino,
 * through CreateMaster, SetResult or a plain field, and reads the derived values back. The
 * constructor sets the clock to 1000 first, because opening times are compared with it.
 */
namespace Veylorn.Tests;

public class CasinoTests : RecordTest
{
    const int Now = 1000;

    static daCasino Casino => DataManager.casino;

    public CasinoTests() => At(Now);

    [Fact]
    public void Games_open_and_close_by_their_times()
    {
        Casino.CreateMaster(Table("""
            {"casino_race":[{"tournament_id":1,"start":1000,"end":2000}],"high_and_low":[{"deck_id":1,"start_time":1000,"end_time":2000}],
             "casino_roulette":[{"mass":3,"limited":1}]}
            """));
        Assert.True(Casino._CasinoRaceData.IsOpen());
        Casino._CasinoRaceData.ClearRaceData(1);
        // The card game is already playable at its start second 1000, yet isCasinoOpen stays false
        // until 1001.
        Assert.False(Casino.isCasinoOpen(CasinoType.Normal));
        Assert.True(Casino._CasinoHighAndLowData.high_and_low![0].isPlayable());
        At(Now + 1);
        Assert.True(Casino.isCasinoOpen(CasinoType.Normal));
        // The single row fills the first rate with its mass of 3; the other seven stay 0.
        Assert.Equal([3, 0, 0, 0, 0, 0, 0, 0], Casino.casino_data.GetTableRate());

        // The next table no longer has the card game.
        Casino.CreateMaster(Table("""{"casino_race":[]}"""));
        Assert.False(Casino.isCasinoOpen(CasinoType.Normal));
    }

    [Fact]
    public void A_game_without_content_spoils_the_table() =>
        Assert.StartsWith("賭場比賽訊息異常 -", Assert.Throws<InvalidDataException>(() => Casino.CreateMaster(Table("""{"casino_race":null}"""))).Message);

    /// <summary>
    /// Both rows fit 1,800,000 points per full rate: 900,000 gives 0.5 and 4 of 8 segments.
    /// 2,700,000 gives 1.5, where the segments stop at 8 but the rate runs on.
    /// </summary>
    [Theory]
    [InlineData(900_000, 4, 0.5f, false)]
    [InlineData(2_700_000, 8, 1.5f, true)]
    public void The_gauge_fills_with_points(int points, float segments, float rate, bool isFull)
    {
        Casino.roulette_point = points;
        Assert.Equal((segments, rate, isFull), (Casino.GetRouletteGageNum(), Casino.GetRouletteGageRate(), Casino.IsGageMax()));
    }

    [Fact]
    public void The_last_result_counts()
    {
        var attack = Casino.time_attack;
        Assert.Equal((4, 1), (attack.getTableRate()[7], attack.getRewardUpRate()));
        // Of the two entries the later one is kept, so quest 2 is reported and its eighth pocket
        // replaces the default rate 4 with 8.
        attack.SetResult(Table("""{"a":[{"quest_id":1},{"quest_id":2,"pocket":[1,2,3,4,5,6,7,8]}]}""")["a"]);
        Assert.Equal((2, 8), (attack.getResultQuestID(), attack.getTableRate()[7]));
    }
}
