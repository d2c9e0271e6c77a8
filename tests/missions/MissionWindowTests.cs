using Veylorn.Desktop;

namespace Veylorn.Tests;

public sealed class MissionWindowTests : ServerTest
{
    readonly (Func<string, Texture?>, Func<string, AudioClip?>) _artwork = (Artwork.Pictures, Artwork.Sounds);

    public MissionWindowTests()
    {
        Artwork.Pictures = static path => new(Path.GetFileName(path), 64, 64);
        Artwork.Sounds = static path => AudioClip.Silence(Path.GetFileName(path));
        SampleWorld.Fill();
    }

    public override void Dispose()
    {
        base.Dispose();
        (Artwork.Pictures, Artwork.Sounds, PanelMissionWindow.IsShown) = (_artwork.Item1, _artwork.Item2, false);
    }

    /// <summary>A list that is built anew closes what the player has opened in it.</summary>
    [Fact]
    public void A_first_step_past_its_end_can_still_be_read()
    {
        var (store, over) = (DataManager.missionlist, DataManager.getServerTime() - 60);
        store.CreateMissionList(Json.Deserialize($$"""[{"id":1,"sub_id":"Start 1","title":"第一步","max_num":1,"end_time":{{over}}}]"""));
        store.UpdateCurrent(RES_TYPE.MISSION_LIST, (List<object?>)Json.Deserialize("""[{"mission_id":1,"status":1}]""")!);
        store.IsMissionUpdated = true;
        store.UpdateMission();
        var window = Resources.Instantiate<PanelMissionWindow>("2D/Prefab/Map/Ver3/Mission/Panel_MissionWindow", Stage.Root)!;
        window.Initialize();
        window.OnSelectMission(null, null, PanelMissionWindow.MissionGroup.Start, -1);
        Stage.WaitUntil(() => window.IsPanelIn);

        Stage.Tap("第一步").Run(30);

        Assert.True(Stage.Sees("_detail"));
    }
}
