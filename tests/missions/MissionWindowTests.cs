/*
 * Opens the mission window on a list of one mission, taps that mission and checks that its detail
 * stays open and which state it tells. The list and the player's progress are put into the store
 * before the window is made, and the end of the mission is set relative to the server's time.
 */
namespace Veylorn.Tests;

public sealed class MissionWindowTests : SampleWorldTest
{
    public override void Dispose()
    {
        // IsShown is static and outlives the test, so it is put back for the tests that follow.
        base.Dispose();
        PanelMissionWindow.IsShown = false;
    }

    /// <summary>A list that is built anew closes what the player has opened in it.</summary>
    [Theory]
    [InlineData(90_000, "挑戰中　還有1天")]
    [InlineData(-60, "挑戰中")]
    public void A_first_step_tells_its_end_while_that_is_ahead_and_can_still_be_read_later(int secondsLeft, string state)
    {
        // 90,000 seconds are 25 hours, told as one day; with -60 the end is a minute past and the
        // remaining time is left out.
        var (store, end) = (DataManager.missionlist, DataManager.getServerTime() + secondsLeft);
        store.CreateMissionList(Json.Deserialize($$"""[{"id":1,"sub_id":"Start 1","title":"第一步","max_num":1,"end_time":{{end}}}]"""));
        store.UpdateCurrent(RES_TYPE.MISSION_LIST, (List<object?>)Json.Deserialize("""[{"mission_id":1,"status":1}]""")!);
        store.IsMissionUpdated = true;
        store.UpdateMission();
        var window = Resources.Instantiate<PanelMissionWindow>("2D/Prefab/Map/Ver3/Mission/Panel_MissionWindow", Stage.Root)!;
        window.Initialize();
        window.OnSelectMission(null, null, PanelMissionWindow.MissionGroup.Start, -1);
        Stage.WaitUntil(() => window.IsPanelIn);

        // Running on after the tap gives the window time to build its list anew, which would close
        // the detail again.
        Stage.Tap("第一步").Run(30);

        Assert.True(Stage.Sees("_detail"));
        Assert.Equal(state, Stage.TextOf("_txtState"));
    }
}
