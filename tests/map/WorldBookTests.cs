/*
 * Turns the pages of the world list on a stage and checks the page number after hasty and patient
 * taps.
 */
using Veylorn.Desktop;

namespace Veylorn.Tests;

public sealed class WorldBookTests : ServerTest
{
    [Fact]
    public void The_pages_turn_one_at_a_time_and_go_round()
    {
        DataManager.map.createAreaInfo(SampleWorld.Read("""
            {"world":[{"id":1,"name":"大陸"},{"id":2,"name":"遠方"},{"id":3,"name":"彼岸"}],"place":[],"route":[],"place_bg":[],"chara_place":[],"area":[]}
            """));
        var book = Resources.Instantiate<PanelWorldList>("2D/Prefab/Map/Panel_WorldList", UiRoot.Create())!;
        book.Initialize(1, 1);
        book.BringIn(1);

        // The second tap falls into the turning of the page and is ignored, hence 2/3. Later taps
        // wait 40 frames: 2, 1, then round to 3.
        Stage.Run(40).Tap("ButtonDown").Tap("ButtonDown").Run(40);
        Assert.Equal("2/3", Stage.TextOf("_homeNo"));
        Stage.Tap("ButtonUp").Run(40).Tap("ButtonUp").Run(40);
        Assert.Equal(("3/3", 1f), (Stage.TextOf("_homeNo"), book.Object.GetBelow<ScaleTween>()!.Object.LocalScale.Y));
    }
}
