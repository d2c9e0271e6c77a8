/*
 * Checks how the clock moves a speedrun event through its states, and which name and number of
 * free quests go with each of them.
 */
using static Veylorn.UtilSpeedrun.EventState;

namespace Veylorn.Tests;

public sealed class SpeedrunStateTests : RecordTest
{
    /// <summary>
    /// A period's end opens an hour of counting: 10000 to 13599, after which the second week starts
    /// at 13600. Loss time follows the last count from 23600, and the event's end, 30000, is
    /// already outside. A -1 stands for no open quest list.
    /// </summary>
    [Theory]
    [InlineData(999, NotYetOpen, "", -1)]
    [InlineData(1000, Battlable, "T 第1週", 1)]
    [InlineData(10000, InAggregate, "T 第1週", -1)]
    [InlineData(13599, InAggregate, "T 第1週", -1)]
    [InlineData(13600, Battlable, "T 第2週", 1)]
    [InlineData(23599, InAggregate, "T 第2週", -1)]
    [InlineData(23600, LossTime, "T", 0)]
    [InlineData(30000, None, "", -1)]
    public void The_clock_decides_state_name_and_free_runs(int time, UtilSpeedrun.EventState state, string name, int freeRuns)
    {
        DataManager.user.player = new() { lv = 1 };
        DataManager.speedrun.FromJSONDictionary(Table("""
            {"speed_run_info":[{"title":"T","start":1000,"end":30000,"period_end_times":[10000,20000],"quest_list":[{"quest_id":1},{"quest_id":2,"sp_flag":true}]}]}
            """));

        Assert.Equal(state, UtilSpeedrun.GetEventState(time, null, out var period));
        Assert.Equal(name, UtilSpeedrun.GetEventName(UtilSpeedrun.GetCurrentEventMaster(time), period, state));
        Assert.Equal(freeRuns, UtilSpeedrun.GetCurrentOpenQuestDigestList(time) is null ? -1 : UtilSpeedrun.GetChallengableApFreeQuestNum(time, null));
    }
}
