/*
 * Feeds small records to the rules behind the tower and total war screens and checks their
 * answers: what a battle cleared, whether a tower is open, which ladder animation fits and which
 * streak is shown. The constructor loads two seasons for the tower tests; only the first has an
 * ex_floor_list, and its normal floors end at 3.
 */
using static Veylorn.daTower.TowerType;
using static Veylorn.PanelTower3DBG;
using static Veylorn.TotalWarData;

namespace Veylorn.Tests;

/// <summary>What the screens of the tower and the total war read out of their records.</summary>
public class TowerRecordTests : RecordTest
{
    public TowerRecordTests() => DataManager.tower.FromJSONDictionary(Table("""
        {"tower": [
          {"tower_id": 1, "start": 100, "end": 900, "free": 100, "close": 500,
           "floor_list": [{"floor_id": -1}, {"floor_id": 1}, {"floor_id": 2}, {"floor_id": 3}], "ex_floor_list": [{"floor_id": -1}, {"floor_id": 4}]},
          {"tower_id": 2, "start": 1000, "end": 1900, "floor_list": [{"floor_id": 1}]}]}
        """));

    /// <summary>
    /// Going from floor 3, the highest, to floor 0 means that the summit was passed, and counts as
    /// quest, floor and summit. A lower quest number on the same floor clears nothing.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 2, 2, "quest")]
    [InlineData(2, 1, 2, 0, "")]
    [InlineData(2, 1, 3, 0, "quest floor")]
    [InlineData(3, 1, 3, 0, "")]
    [InlineData(3, 1, 0, 0, "quest floor summit")]
    public void A_result_is_told_from_the_progress_before_and_after(int floor, int quest, int newFloor, int newQuest, string cleared)
    {
        var result = new TowerResultInfo
        {
            PreResultTowerUser = new() { tower_id = 1, floor = floor, quest = quest, cleared = true },
            NewResultTowerUser = new() { tower_id = 1, floor = newFloor, quest = newQuest, cleared = true },
        };

        Assert.Equal(cleared, $"{(result.IsQuestClear() ? "quest" : "")} {(result.IsFloorClear() ? "floor" : "")} {(result.IsClearSummit() ? "summit" : "")}".Trim());
    }

    /// <summary>
    /// Season 1 has a hard ladder, which floor 2 opens because floor 1 is passed; floor 0 with
    /// cleared set opens it too. Season 2 has no such ladder, and season 3 isn't in the table.
    /// </summary>
    [Theory]
    [InlineData(1, 1, false, false)]
    [InlineData(1, 2, false, true)]
    [InlineData(1, 0, true, true)]
    [InlineData(2, 0, true, false)]
    [InlineData(3, 2, false, false)]
    public void The_hard_tower_needs_a_passed_floor_and_a_season_that_has_one(int season, int floor, bool cleared, bool isReleased) =>
        Assert.Equal(isReleased, new TowerPlayerInfo { tower_id = season, floor = floor, cleared = cleared }.IsReleasedTowerType(Hard));

    [Fact]
    public void A_key_keeps_the_tower_open_beyond_its_free_days_but_not_beyond_its_season()
    {
        Assert.Equal((true, false), (DataManager.tower.IsOpen(500), DataManager.tower.IsOpen(501)));
        // The key lasts until 950 but the season ends at 900, so the earlier time decides. The
        // last second itself still counts as open.
        DataManager.tower.player = new() { close_time = 950 };
        Assert.Equal((true, false), (DataManager.tower.IsOpen(900), DataManager.tower.IsOpen(901)));
    }

    /// <summary>
    /// Seven floors are shown on a ladder of five: floor 4 keeps its number, while a cleared floor
    /// 6 is drawn as a cleared 4.
    /// </summary>
    [Theory]
    [InlineData(3, 2, true, AnimMode.Clear02_Max03)]
    [InlineData(3, 0, true, AnimMode.None)]
    [InlineData(4, 4, false, AnimMode.None)]
    [InlineData(7, 4, false, AnimMode.Floor04_Max05)]
    [InlineData(7, 6, true, AnimMode.Clear04_Max05)]
    public void Ladders_of_any_height_find_their_place_on_the_tower(int floors, int floor, bool cleared, AnimMode mode) =>
        Assert.Equal(mode, GetAnimMode(floors, floor, cleared, complete: false));

    /// <summary>
    /// An hour before expiry the sent status stands. Ten hours late, a finished day becomes
    /// Continuous, or Chance on day 6 of 7. The streak breaks 25 hours late, or an hour late if the
    /// day was not finished.
    /// </summary>
    [Theory]
    [InlineData(ContinuousStatus.ContinuousDone, 6, -1, ContinuousStatus.ContinuousDone)]
    [InlineData(ContinuousStatus.ContinuousDone, 6, 10, ContinuousStatus.Chance)]
    [InlineData(ContinuousStatus.ContinuousDone, 3, 10, ContinuousStatus.Continuous)]
    [InlineData(ContinuousStatus.ContinuousDone, 6, 25, ContinuousStatus.NoContinuous)]
    [InlineData(ContinuousStatus.Continuous, 3, 1, ContinuousStatus.NoContinuous)]
    public void The_streak_goes_on_without_the_server(ContinuousStatus sent, int day, int hoursLate, ContinuousStatus shown)
    {
        At(1_000_000);
        DataManager.gameinfo.totalWar = new() { event_days = 7 };
        var own = new TotalWarData { continuous_status = (int)sent, event_today_days = day, expired_at = 1_000_000 - hoursLate * 3600 };

        Assert.Equal(shown, own.GetContinuousStatus());
    }
}
