/*
 * Checks when lotteries are open, which one makes the headline and when a free roll is waiting.
 * Lotteries are loaded into the shared Gacha store, while reset times live in a separate
 * GachaRollInfo; a free roll needs both to agree on the lottery's id. Tests that depend on the
 * time set the clock with At before they ask.
 */
namespace Veylorn.Tests;

public class LotteryTests : RecordTest
{
    static daGacha Gacha => DataManager.gacha;

    /// <summary>
    /// Loads through the same append that merges later answers, here into an empty object.
    /// </summary>
    static GachaRollInfo Rolls(string json)
    {
        var rolls = new GachaRollInfo();
        rolls.AppendFromJSONDictionary(Table(json));
        return rolls;
    }

    /// <summary>
    /// The start is exclusive and the end inclusive: with 100 to 200, 100 is still closed, while
    /// 200 is open.
    /// </summary>
    [Theory]
    [InlineData(100, false)]
    [InlineData(101, true)]
    [InlineData(200, true)]
    [InlineData(201, false)]
    public void Lotteries_run_from_after_their_start_through_their_end(int now, bool isOpen) =>
        Assert.Equal(isOpen, new EventData { start = 100, end = 200 }.isOpen(now));

    /// <summary>
    /// The smaller priority number wins, 1 before 3. With equal priority the later start wins, 9
    /// before 5, even across lists. On a full tie the first entry stays. In the last row the event
    /// ended at 50 and a comeback lottery makes no headline, so nothing is left.
    /// </summary>
    [Theory]
    [InlineData("""{"legend_fes": [{"gacha_id": 1, "priority": 3, "end": 200}, {"gacha_id": 2, "priority": 1, "end": 200}]}""", 2, FesType.FesTypeLegend)]
    [InlineData("""{"legend_fes": [{"gacha_id": 1, "start": 5, "end": 200}], "story_fes": [{"gacha_id": 2, "start": 9, "end": 200}]}""", 2, FesType.FesTypeStory)]
    [InlineData("""{"event_fes": [{"gacha_id": 1, "start": 5, "end": 200}, {"gacha_id": 2, "start": 5, "end": 200}]}""", 1, FesType.FesTypeEvent)]
    [InlineData("""{"comeback": [{"gacha_id": 1, "end": 200}], "event_fes": [{"gacha_id": 2, "end": 50}]}""", null, null)]
    public void One_festival_makes_the_headline(string fes, int? id, FesType? type)
    {
        At(100);
        Gacha.FromJSONDictionary(Table($$"""{"gacha_info": {"fes": {{fes}} } }"""));
        var top = Gacha.gacha_info!.GetTopEventData();
        Assert.Equal((id, type), (top?.gacha_id, top?.GetGachaType()));
        Assert.Equal(id is not null, Gacha.gacha_info.IsFesOpen());
    }

    [Fact]
    public void Reset_times_are_merged_by_lottery()
    {
        var rolls = Rolls("""{"ring": [{"gacha_id": 5, "next_free_zero_time": 800}]}""");
        // Lottery 5 has its 800 overwritten by 900, and 6 joins with 0. The number under "free" is
        // no list and must be passed over without failing.
        rolls.AppendFromJSONDictionary(Table("""{"ring": [{"gacha_id": 5, "next_free_zero_time": 900}, {"gacha_id": 6}], "free": 5}"""));
        Assert.Equal([(5, 900), (6, 0)], rolls.ring!.Select(reset => (reset.GachaId, reset.next_free_zero_time)));
    }

    /// <summary>
    /// The free time of 900 must be reached and lottery 5 must still run. At 899 it is too early;
    /// at 900 with an end of 899 the lottery is over.
    /// </summary>
    [Theory]
    [InlineData(899, 900, false)]
    [InlineData(900, 900, true)]
    [InlineData(900, 899, false)]
    public void A_free_roll_needs_an_open_lottery(int now, int end, bool isWaiting)
    {
        At(now);
        Gacha.FromJSONDictionary(Table($$"""{"gacha_info": {"fes": {"ring": [{"gacha_id": 5, "end": {{end}} }]} } }"""));
        var rolls = Rolls("""{"ring": [{"gacha_id": 5, "next_free_zero_time": 900}]}""");
        Assert.Equal((isWaiting, false), (rolls.IsRollableInFreeGacha(now), rolls.IsRollableInPayGacha(now)));
    }

    [Fact]
    public void Rare_lotteries_open_with_their_quest()
    {
        // Lottery 5 opens through quest 210101. The null entry is skipped, id 0 is refused despite
        // having the same quest, 6 hangs on another quest and 7 is not in the list.
        Gacha.FromJSONDictionary(Table("""{"gacha_info": {"v3_rare_gacha": [null, {"gacha_id": 5, "quest_id": 210101}, {"gacha_id": 0, "quest_id": 210101}, {"gacha_id": 6, "quest_id": 7}]}}"""));
        Assert.Equal((true, false, false, false), (Gacha.isOpen(5), Gacha.isOpen(0), Gacha.isOpen(6), Gacha.isOpen(7)));
        Assert.False(Gacha.IsRecommend(1) || Gacha.isOpen(null));
    }
}
