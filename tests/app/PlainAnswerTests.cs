/*
 * Runs two screens against the sample world, with answers and stored data that hold only the
 * least. One renames the player through the profile panel, the other opens a card game that is
 * already under way. Both wait until the screen has caught up before they compare.
 */
namespace Veylorn.Tests;

/// <summary>Screens whose server says no more than it must, or remembers more than they do.</summary>
public sealed class PlainAnswerTests : SampleWorldTest
{
    [Fact]
    public void A_heros_name_from_other_days_does_not_stand_in_the_way_of_a_new_one()
    {
        (DataManager.user.player!.name, DataManager.user.player.heroName) = ("米菈", "很久以前取的名字");
        // The answer carries no name, so the new one has to come from what was typed; heroName
        // must be left as it was.
        Answers["/user/rename"] = """{"res":0}""";
        var profile = Resources.Instantiate<PanelV3PlayerInfo>("2D/Prefab/Map/Ver3/Panel_V3PlayerInfo", Stage.Root)!;
        profile.Initialize(Stage.Root, Stage.Root);

        profile.Object.GetAllBelow<InputField>()[0].Value = "艾倫";
        profile.Object.Send("OnSubmitUser");

        Stage.WaitUntil(() => Stage.Sees("將玩家名更換為『艾倫』！"), Patience);
        Assert.Equal(("艾倫", "很久以前取的名字"), (DataManager.user.player.name, DataManager.user.player.heroName));
    }

    [Fact]
    public void A_card_game_that_goes_on_shows_its_prizes()
    {
        var store = DataManager.casino._CasinoHighAndLowData;
        // The game under way is stored before the scene loads, since Init below receives no rates
        // and the prizes must come from here.
        store.SetCurrentData(new() { deck_id = 1, rate = [10, 26, 52], cards = [1001, 1002] });
        store.entry = new() { stage = 1, bonus_stage = 2, next_rarity = 3, own_card = new() { cid = 1001, atk = 5 } };
        Scenes.Load("HighAndLow", add: true);
        Stage.Run(2);
        var game = World.FindAll<CasinoManager_HighAndLow>().Single();
        game.Init(null, CasinoType.Normal, RouletteType.ROULETTE_TYPE_NONE, 0, null, 0, null, null, null);

        Stage.WaitUntil(game.isLoadDone, Patience);

        Assert.Equal(["10枚", "26枚", "52枚"], World.FindAll<HighAndLowRewardItem>().Select(rung => rung.Object.GetBelow<Label>()!.Text).Order());
    }
}
