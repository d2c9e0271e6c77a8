/*
 * Colours the banner's ground and its two decorations for the given type and loads the icon of the
 * character who is its reward, looked up in DataManager.gameinfo when Initialize runs.
 */
namespace Veylorn;

/// <summary>The frame of an event's banner, in that event's colours and with the character who can be won.</summary>
public sealed class HomeBannerBase : Component
{
    public enum BannerType { Raid, Touha, MopUp, Totalwar, NewRaid }

    [Ui] SceneObject _nullCharaTexture;
    [Ui] Picture _charaTexture;
    [Ui] Sprite _background, _deco01, _deco02;

    public void Initialize(BannerType type)
    {
        var game = DataManager.gameinfo;
        var (ground, trim, reward) = type switch
        {
            BannerType.Touha => (Rgb(167, 130, 0), Rgb(250, 255, 218), game.cover?.reward_cid),
            BannerType.MopUp => (Rgb(0, 88, 50), Rgb(204, 255, 219), game.cover?.reward_cid),
            BannerType.Totalwar => (Rgb(201, 68, 2), Rgb(255, 226, 204), game.totalWar?.reward_cid),
            _ => (Rgb(184, 0, 94), Rgb(255, 216, 244), type == BannerType.Raid ? game.raid?.reward_cid : game.GetNewRaidRewardCid()),
        };
        (_background.Color, _deco01.Color, _deco02.Color) = (ground, trim, trim);
        // A missing or zero reward fails the first test, so nothing is loaded, reward.Value is not
        // read and the node goes inactive; it does so too when the load gives false.
        _nullCharaTexture.Active = reward > 0 && _charaTexture.LoadTextureFromBundle("Card_Icon", CharaPicture.Icon(reward.Value), Object);
    }

    static Color Rgb(int r, int g, int b) => new(r / 255f, g / 255f, b / 255f);
}
