/*
 * Loads one small vortex table and checks everything derived from it: schedules, areas, stages,
 * point laps, setting names, progress and battle results. The constructor fills the shared store
 * anew for each case, so a case may replace the table or the user records freely. Vortex 12
 * carries most of the data, and its schedules lead through stage_id 9 to the stage list. Vortex 3
 * mainly supplies a schedule that competes for the same start.
 */
namespace Veylorn.Tests;

public class VortexTests : RecordTest
{
    static daUzu Uzu => DataManager.Uzu;

    /// <summary>
    /// Schedules 1 and 2 overlap on area 3, and schedule 3 has no data. Stages are out of order,
    /// and one lv is given by name instead of number, so that both forms are read.
    /// </summary>
    public VortexTests() => Uzu.FromJSONDictionary(Table("""
        {"info": {"uzu_key_max": 5},
         "uzu": [
          {"uzu_id": 12, "boss_id": 70, "boss_border": [10, 20], "release_chara_ids": [],
           "reward_map": [{"reward_list": [{"type": "item", "id": 5, "val": 1, "border": 100}, {"border": 300}, {"border": 600}]}],
           "schedule": [
            {"start": 1000, "end": 2000, "schedule_id": 1, "data": {"stage_id": 9, "pos": [{"area": 3, "posx": 1.5, "posy": 2}]}},
            {"start": 1500, "end": 1800, "schedule_id": 2, "data": {"stage_id": 9, "pos": [{"area": 3}]}},
            {"start": 5000, "end": 6000, "schedule_id": 3}]},
          {"uzu_id": 3, "release_chara_ids": [70], "schedule": [{"start": 5000, "end": 5500, "schedule_id": 4}]}],
         "stage": [{"stage_id": 9, "use_key": 1, "stage_list": [
            {"stage": 2, "cleared_lv": 3, "lv": 4, "boss_flag": true}, {"stage": 1, "cleared_lv": 0, "lv": "StageLv_02"}, {"stage": 3, "cleared_lv": 4, "lv": 5}]}]}
        """));

    /// <summary>
    /// The last second still counts as running: one at 2000, none at 2001. The next schedule must
    /// start strictly later, so at 1000 it is the one of 1500, and at 6000 there is none.
    /// </summary>
    [Theory]
    [InlineData(999, 0, 1000)]
    [InlineData(1000, 1, 1500)]
    [InlineData(2000, 1, 5000)]
    [InlineData(2001, 0, 5000)]
    [InlineData(6000, 1, null)]
    public void Schedules_include_both_ends(int time, int running, int? next)
    {
        Assert.Equal(running, Uzu.GetUzuMasterListCount(time));
        Assert.Equal(next, Uzu.GetNextSchedule(time)?.start);
    }

    /// <summary>
    /// Schedules 3 and 4 both start at 5000; the one that stands first in the table wins.
    /// </summary>
    [Fact]
    public void The_first_of_equal_schedules_comes_next() => Assert.Equal(3, Uzu.GetNextSchedule(2500)!.schedule_id);

    [Fact]
    public void Two_schedules_on_an_area_list_their_vortex_twice()
    {
        At(1600);
        Assert.Equal([12, 12], Uzu.GetAreaUzuList(3));
        // Schedule 1 still holds at its last second, 2000. Schedule 3 runs at 5000 but has no
        // data, hence no area 3 to be valid on.
        Assert.True(Uzu.IsValid(12, 1, 3, 2000));
        Assert.False(Uzu.IsValid(12, 3, 3, 5000));
        Assert.True(Uzu.GetUzuMaster(12)!.schedule![0].data!.GetPos(3, out var x, out var y));
        Assert.Equal((1.5f, 2f), (x, y));
    }

    [Fact]
    public void Stages_open_with_the_cleared_level()
    {
        var stages = Uzu.GetMasterContent(12, 1)!;
        Assert.Equal([1, 2, 3], stages.GetSortedStageList()!.Select(stage => stage.stage));
        // A stage can be selected once the player's level reaches its cleared_lv. Stages 1, 2 and
        // 3 ask for 0, 3 and 4, so level 3 opens up to stage 2 and level 9 all three.
        Assert.Equal((1, 2, 3), (stages.GetSelectableStageNoMax(0), stages.GetSelectableStageNoMax((UzuStageLv)3), stages.GetSelectableStageNoMax((UzuStageLv)9)));
        // An unknown level gives stage -1, whereas an unknown stage falls back to StageLv_01.
        Assert.Equal((1, -1), (stages.GetStageNoByStageLv(UzuStageLv.StageLv_02), stages.GetStageNoByStageLv(UzuStageLv.StageLv_10)));
        Assert.Equal((UzuStageLv.StageLv_04, UzuStageLv.StageLv_01), (Uzu.GetStageLv(9, 2), Uzu.GetStageLv(9, 7)));
        Assert.True(Uzu.IsBoss(9, 2));
        Assert.Equal("", daUzu.GetBossDifficultSet(5)._word);
    }

    [Fact]
    public void Point_laps_end_with_their_last_border()
    {
        var master = Uzu.GetUzuMaster(12)!;
        var lap = master.GetOneCyclePointReward(0)!;
        // A border that is exactly reached counts as taken: 100 points lead to index 1, the border
        // of 300. 99999 means that nothing is left in the lap.
        Assert.Equal((0, 1, 99999), (lap.GetNextRewardNo(0), lap.GetNextRewardNo(100), lap.GetNextRewardNo(600)));
        Assert.Equal((600, 300), (lap.GetOneCyclePointMax(), lap.GetNextRewardItem(100)!.border));
        // The table has a single lap, so asking for lap 3 returns null and logs an error. A soul
        // piece index past the borders quietly gives 0.
        Assert.Null(master.GetOneCyclePointReward(3));
        Assert.Equal(["Uzu Reward Lap Size Error:lap=3 lapMax=1"], Errors);
        Assert.Equal((20, 0), (master.GetOnCycleSoulPieceMax(1), master.GetOnCycleSoulPieceMax(2)));
    }

    /// <summary>
    /// The uzu array is replaced even by an empty one, but without an info block the maximum of 5
    /// from the constructor stays.
    /// </summary>
    [Fact]
    public void A_new_table_without_constants_keeps_them()
    {
        Uzu.FromJSONDictionary(Table("""{"uzu": [], "stage": []}"""));
        Assert.Equal((5, 0), (Uzu.ChallengeNumMax, Uzu.uzu!.Length));
    }

    [Fact]
    public void Names_of_settings_are_padded() =>
        Assert.Equal(
            ("UzuSelectStage_Uzu012", "CheckedUzuReleaseCondition_03"),
            (daUzu.GetPlayerPrefsSelectedStageWord(12), daUzu.GetPlayerPrefsUzuClosedNewWord(3)));

    [Fact]
    public void Answers_replace_progress_in_place()
    {
        // Records are matched by uzu_id: the second answer updates 1, adds 3 and leaves 2 alone.
        // An empty answer removes nothing.
        foreach (var records in new[] { """{"uzu_id":1,"point":10},{"uzu_id":2,"point":20}""", """{"uzu_id":1,"point":11},{"uzu_id":3,"point":30}""", "" })
            DataAccessor.processServerData(Table($$"""{"type":35,"proc":1,"data":[{{records}}]}"""));
        Assert.Equal([(1, 11), (2, 20), (3, 30)], Uzu.uzuUser!.Select(user => (user.uzu_id, user.point)));
    }

    [Fact]
    public void A_result_opens_the_stages_of_the_new_level()
    {
        Uzu.uzuUser = [new() { uzu_id = 12, cleared_lv = UzuStageLv.StageLv_03 }];
        Uzu.SetSelectedUzuInfo(12, 3, 1, "", 2, 0, 100, 1);
        // Without a result there is no list of new stages.
        Uzu.BeginResult(null);
        Uzu.EndResult();
        Assert.Null(Uzu.GetResultNewStageList(12, 1));

        // Progress has to change between BeginResult and EndResult, as it does when the server
        // answers. Going from level 3 to 4 meets the cleared_lv of stage 3, which is therefore the
        // only new one; another vortex gets null.
        Uzu.BeginResult(new() { add_point = 5 });
        Uzu.uzuUser = [new() { uzu_id = 12, cleared_lv = UzuStageLv.StageLv_04 }];
        Uzu.EndResult();
        Assert.Equal([3], Uzu.GetResultNewStageList(12, 1)!);
        Assert.Null(Uzu.GetResultNewStageList(3, 4));
        Assert.Equal(3, Uzu.GetSelecteableStageNoMax(12, 1, Uzu.GetUzuUser(12)));
    }

    [Fact]
    public void Rewards_become_boxes_and_cards()
    {
        UzuResultReward Reward(TreasureKind type, int id, int val = 1) => new() { type = type, id = id, val = val };
        var result = new UzuBattleResultData
        {
            point_reward = [Reward(TreasureKind.item, 5, 2), Reward(TreasureKind.card, 7), Reward(TreasureKind.gold, 0)],
            first_reward = [Reward(TreasureKind.weapon_rf, 8)],
            boss_reward = [Reward(TreasureKind.item, 5, 3)],
        };
        // Item 5 is summed over the lists, 2 from points and 3 from the boss.
        // GetPointRewardList(2) yields the last two of the three point rewards.
        Assert.Equal((4, 5), (result.GetTreasureBoxNum(), result.GetRewardTotalNum(TreasureKind.item, 5)));
        Assert.Equal([7, 0], result.GetPointRewardList(2)!.Select(reward => reward.id));
        // Only card kinds become cards, each with the matching CardType; the boss gave just an
        // item, so its list is empty.
        Assert.Equal([(7, CardType.Chara), (8, CardType.WeaponReinforce)], result.GetPointOrFirstArcana().Select(card => (card.ID, card.type)));
        Assert.Empty(result.GetBossArcana());
    }

    [Fact]
    public void A_new_schedule_forgets_the_cleared_stages()
    {
        // IsClear counts stages from 1, and a stage beyond the list is simply not clear. The reset
        // keeps the list's length, zeroes it and notes the new schedule id.
        var user = new UzuUserData { clear_list = [1, 0, 1], cleared_lv = UzuStageLv.StageLv_09 };
        Assert.True(user.IsClear(1) && !user.IsClear(2) && !user.IsClear(6) && user.IsLastLvOpen());
        user.ResetCleared(8);
        Assert.Equal([0, 0, 0], user.clear_list);
        Assert.Equal((8, UzuStageLv.StageLv_Invalid), (user.last_schedule_id, user.cleared_lv));
    }
}
