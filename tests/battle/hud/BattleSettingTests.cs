/*
 * Changes effects, swapping and speed on the settings page, then starts a battle and checks that
 * it follows them.
 */
using System.Numerics;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public sealed class BattleSettingTests : HudTest
{
    [Fact]
    public void A_battle_goes_by_what_the_settings_page_has_stored()
    {
        const int Many = 60, Others = 15;
        var page = Resources.Instantiate<PanelBattleSetting>("2D/Prefab/Option/Ver3/PanelBattleSetting", Stage.Root)!;
        Stage.Tap("_sliderBattleEffect").Tap("不交換").Drag("_sliderBattleSpeed", 200, 0);
        // The page is gone before the battle starts, so only stored values can reach it.
        page.Object.DestroyNow();

        StartCalm(Sword);
        // Asks for 120 effects, of which at most 60 may live; up to 15 places may go to others.
        var sparks = Enumerable.Range(0, 2 * Many).Select(static _ => BattleEffectManager.Get()!.SetParticleSystem("Prefab/BtEffect_HT_Normal_Fire", default, Vector3.One)!).ToList();
        Stage.Run(2);

        Assert.Equal((3, DragMarker.ePlayerSwapMode.kNoUse), (Battle.GetFastSpeedValue(), World.Find<DragMarker>()!.PlayerSwapMode));
        Assert.InRange(sparks.Count(static spark => spark.IsLive), Many - Others, Many);
    }
}
