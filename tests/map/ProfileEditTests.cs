/*
 * Enters a user name that is too long beside a valid hero name and checks that the refusal puts
 * back the first and keeps the second.
 */
namespace Veylorn.Tests;

public sealed class ProfileEditTests : ServerTest
{
    [Fact]
    public void A_name_that_is_too_long_takes_no_other_one_with_it()
    {
        (DataManager.user.player!.name, DataManager.user.player.heroName) = ("艾倫", "艾倫");
        var window = Resources.Instantiate<PanelV3RenameWindow>("2D/Prefab/Map/Ver3/Panel_V3RenameWindow", Stage.Root)!;
        window.BringIn(null);
        // The window has to stand still before its fields are tapped.
        Stage.WaitUntil(() => !window.IsPlayingTween);

        Stage.Tap("_inputUserName").Type("一二三四五六七").Tap("_inputHeroName").Type("露露").Tap("變更");
        Stage.WaitUntil(() => Stage.Sees("輸入的名字無法使用。*")).Tap("OK");

        Assert.Equal(("艾倫", "露露"), (Stage.TextOf("_inputUserName"), Stage.TextOf("_inputHeroName")));
    }
}
