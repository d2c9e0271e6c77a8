/*
 * Compares the home data before and after a server answer to tell which change of the universe
 * quest to announce. OnPreDispatchServerData has to run before the fields are overwritten and
 * OnPostDispatchServerData after it, since the mode comes from the difference.
 */
using static Veylorn.UniverseQuestData;

namespace Veylorn.Tests;

public class UniverseTests : RecordTest
{
    /// <summary>
    /// A gauge of 500 announces nothing, 1000 does. When is_xwr_quest changes, the Xwr mode is
    /// reported instead of the plain one.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1000, 0, ChangeMode.UniverseOccured)]
    [InlineData(0, 0, 500, 0, ChangeMode.None)]
    [InlineData(1000, 0, 1000, 0, ChangeMode.None)]
    [InlineData(1000, 0, 1000, 1, ChangeMode.XwrUniverseOccured)]
    [InlineData(1000, 0, 0, 0, ChangeMode.UniverseFinished)]
    [InlineData(1000, 1, 1000, 1, ChangeMode.None)]
    [InlineData(1000, 1, 0, 0, ChangeMode.XwrUniverseFinished)]
    public void A_result_is_told_by_the_mirror_before_and_after(int gauge, int special, int gaugeAfter, int specialAfter, ChangeMode change)
    {
        var (home, universe) = (DataManager.headquarters.home, DataManager.headquarters.universeQuest);
        (home.universe_gauge, home.is_xwr_quest, home.xwr_fail_cnt) = (gauge, special, 2);

        universe.OnPreDispatchServerData();
        (home.universe_gauge, home.is_xwr_quest, home.xwr_fail_cnt) = (gaugeAfter, specialAfter, 3);
        universe.OnPostDispatchServerData();

        // FailCount keeps the 2 from before the answer, not the 3 that came with it.
        Assert.Equal((change, 2), (universe.Mode, universe.FailCount));
    }
}
