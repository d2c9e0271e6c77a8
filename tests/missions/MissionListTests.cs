/*
 * Checks which missions are listed, in what order and in which state, together with stars, groups,
 * tiers and the alerts of a pass. Most tests call Given, which loads a mission table and the
 * player's progress into the shared store, and then ask the store or a MissionKind for the result.
 * The tests of tiers and passes build their objects themselves and need no table.
 */
using static Veylorn.MissionListItem;

namespace Veylorn.Tests;

public class MissionListTests : RecordTest
{
    const int Running = 1, Cleared = 2, Received = 3;

    static daMission Store => DataManager.missionlist;

    static void Given(string rows, params (int Id, int Status)[] progress)
    {
        Store.CreateMissionList(Json.Deserialize($"[{rows}]"));
        Store.UpdateCurrent(RES_TYPE.MISSION_LIST, [.. progress.Select(one => Table($$"""{"mission_id":{{one.Id}},"status":{{one.Status}}}"""))]);
        // The store works out its lists in UpdateMission, and the flag tells it that table and
        // progress have changed.
        Store.IsMissionUpdated = true;
        Store.UpdateMission();
    }

    [Fact]
    public void The_first_steps_are_a_chain_from_the_first_open_reward()
    {
        Given("""{"id":1,"sub_id":"Start 1"},{"id":2,"sub_id":"Start 2"},{"id":3,"sub_id":"Start 3"},{"id":9},{"id":10}""",
            (1, Received), (2, Cleared), (9, Received), (10, Cleared));

        // Step 1 is received and drops out, 2 has its reward open, and 3 follows although it has
        // no progress yet. The total of 2 counts missions 2 and 10.
        Assert.Equal([2, 3], Store.GetStartMissionList().Select(mission => mission.id));
        Assert.Equal([10], Store.GetNormalMissionList().Select(mission => mission.id));
        Assert.Equal(2, Store.GetTotalClearedMissionNum());
    }

    /// <summary>
    /// A running mission is gone in the second its event ends. A cleared one stays for the grace
    /// period of 100 seconds: at -99 it is listed, at -100 no longer.
    /// </summary>
    [Theory]
    [InlineData(Running, 10, true)]
    [InlineData(Running, 0, false)]
    [InlineData(Cleared, -99, true)]
    [InlineData(Cleared, -100, false)]
    public void Only_a_reward_outlives_its_event(int status, int secondsLeft, bool isListed)
    {
        DataManager.config.mission_grace_period = 100;
        Given($$"""{"id":1,"type":1,"tab_id":1,"end_time":{{DataManager.getServerTime() + secondsLeft}}}""", (1, status));

        Assert.Equal(isListed, Store.IsExistEventMission(daMission.EventMissionId.Event_1));
    }

    [Fact]
    public void Stars_are_saved_once_and_end_with_their_missions()
    {
        // The saved list holds a word, a double and mission 7, which the table lacks; 1 alone
        // remains. The table is loaded first because the clean-up compares with it.
        LocalSettings.Set(MissionFavorite.FavoriteIdsPlayerPrefsName, "1,x,1,7");
        Given("""{"id":1,"type":2}""", (1, Running));
        var stars = new MissionFavorite();

        stars.LoadPlayerPrefs();
        stars.DeleteUnManagedPrefsData();

        Assert.Equal("1", LocalSettings.GetText(MissionFavorite.FavoriteIdsPlayerPrefsName));
    }

    [Fact]
    public void Rewards_stand_first_then_stars_and_what_is_done_last()
    {
        Given(string.Join(',', Enumerable.Range(1, 5).Select(static id => $$"""{"id":{{id}},"type":1,"tab_id":1}""")), (1, Received), (2, Running), (3, Running), (4, Running), (5, Cleared));
        Store._favorite.AddFavorite(3);

        // 5 has an open reward, 3 a star, 2 and 4 merely run in the order of their ids, and 1 is
        // received.
        Assert.Equal([5, 3, 2, 4, 1], MissionKind.All[(int)PanelMissionWindow.PanelType.Event1Mission].Missions().Select(mission => mission.id));
    }

    [Fact]
    public void Of_the_first_steps_a_reward_stands_first_and_only_the_earliest_is_open()
    {
        Given("""{"id":1,"sub_id":"Start 1"},{"id":2,"sub_id":"Start 2"},{"id":3,"sub_id":"Start 3"},{"id":4,"sub_id":"Start 4"}""",
            (1, Received), (2, Running), (3, Running), (4, Cleared));
        var kind = MissionKind.All[(int)PanelMissionWindow.PanelType.StartMission];
        var missions = kind.Missions();

        // Step 4 leads with its reward; of the unfinished steps 2 is the earliest and active, so 3
        // is locked. The received step 1 is not listed.
        Assert.Equal([(4, ClearState.Cleared), (2, ClearState.Active), (3, ClearState.Locked)], missions.Select(mission => (mission.id, kind.StateOf(mission, missions))));
        Assert.Equal("Start 2", PanelMissionBase.GetPreStartMissionName(3));
    }

    [Fact]
    public void A_group_that_left_the_table_no_longer_counts()
    {
        var store = DataManager.totalFavor;
        store.FromJSONDictionary(Table("""{"missions":[{"id":1,"group_id":1},{"id":2,"group_id":2}]}"""));
        // Counting here gives group 2 an entry, which would survive the second table if the next
        // count did not start afresh.
        store.CalcClearedMissionNum();
        store.FromJSONDictionary(Table("""{"missions":[{"id":1,"group_id":1}]}"""));
        store.CalcClearedMissionNum();

        Assert.Equal(1, store.GetClearedMissionNum());
    }

    [Fact]
    public void Of_the_tiers_of_a_mission_the_nearest_is_told_and_what_is_starred()
    {
        var merged = MissionDisplayManager.MergeDigestDataList([Tier(1, 100), Tier(2, 20), Tier(3, 50), Tier(4, 500, isStarred: true)]);

        // With 5 done, tier 2 lacks 15, tier 3 lacks 45 and tier 1 lacks 95, so 2 speaks for them.
        // Tier 4 is far off but starred, and keeps its own line.
        Assert.Equal([2, 4], merged.Select(line => line.Mission.id));

        static MissionDisplayManager.DigestData Tier(int id, int target, bool isStarred = false) =>
            new(new MissionDigest { id = id, max_num = target, cur_num = 5 }, "win", isStarred);
    }

    /// <summary>
    /// The 60 spare seconds keep the first case just outside the three days of warning, although
    /// its text already says 3 days. One day after the end lies within the two days of
    /// days_alert_to, three days do not.
    /// </summary>
    [Theory]
    [InlineData(3 * 86400 + 60, "剩餘3日", false, false)]
    [InlineData(7200, "剩餘2小時", true, false)]
    [InlineData(30, "僅剩些許", true, false)]
    [InlineData(-86400, "", false, true)]
    [InlineData(-3 * 86400, "", false, false)]
    public void A_pass_warns_before_and_after_its_end(int secondsLeft, string text, bool before, bool after)
    {
        var now = DataManager.getServerTime();
        var pass = new VipLoginBonus { bonus_type = UtilLoginBonus.VipBonusType.VIP00, expiration_time = now + secondsLeft, days_alert_from = 3, days_alert_to = 2 };

        Assert.Equal((text, before, after), (pass.GetRestTermString(now), pass.isInBeforeEndAlertPeriod(), pass.isInAfterEndAlertPeriod()));
    }
}
