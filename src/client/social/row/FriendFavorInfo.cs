/*
 * Shows the icon of a character and its favour level, with a heart picked by that level. The two
 * setters are independent of each other.
 */
namespace Veylorn;

/// <summary>A player's favourite character, with a heart that grows with the favour.</summary>
public sealed class FriendFavorInfo : Component
{
    [Ui] Label _favorLv;
    [Ui] Picture _favoriteCharaIcon;
    [Ui] SceneObject _favorHeartAnim;
    [Ui] Sprite _heartIcon;

    public void SetCharaIcon(int charaId) => _favoriteCharaIcon.ShowCharaIcon(charaId);

    public void SetFavorLv(bool isEnableLv, int favorLv)
    {
        // Only the number is replaced by a dash; the heart still follows favorLv. The thresholds
        // are tested from the highest down, as the first match wins.
        _favorLv.Text = isEnableLv ? StringUtil.IntToString(favorLv) : "-";
        (_heartIcon.SpriteName, _favorHeartAnim.Active) = favorLv switch
        {
            >= daCharaFavorLv.HEART_ICON_CHANGE_LEVEL_03 => ("prt_gui_heart_05", true),
            >= daCharaFavorLv.HEART_ICON_CHANGE_LEVEL_02 => ("prt_gui_heart_03", true),
            _ => ("prt_gui_heart_02", false),
        };
    }
}
