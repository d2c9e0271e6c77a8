/*
 * Fills a plate with a player's name, rank, comment, last play and icon in one call.
 */
namespace Veylorn;

/// <summary>Another player outside a list: in the windows about teachers and students.</summary>
public sealed class FriendInfoPlate : Component
{
    public const string TemplatePath = "2D/Prefab/Friend/FriendInfoPlate";

    [Ui] Label _friendName, _friendRank, _friendMessage, _lastPlayTime;
    [Ui(Optional = true)] SceneObject? _nullOptionalInfo;
    [Ui] FriendInfoIcon _friendInfoIcon;

    public void Initialize(FriendInfo? info)
    {
        // Without data the plate keeps what it shows.
        if (info is null)
            return;
        (_friendName.Text, _friendRank.Text) = (info.name, StringUtil.IntToString(info.lv));
        (_friendMessage.Text, _lastPlayTime.Text) = (info.comment ?? PlayerInfo.INIT_COMMENT, FriendCommentsInfo.LastPlayed(info));
        _friendInfoIcon.Initialize(info);
    }

    /// <summary>
    /// The optional group may be absent from a plate, in which case this does nothing;
    /// PanelStudentAchievementS uses it to hide the group.
    /// </summary>
    public void SetOptionalInfoEnable(bool enable) => _nullOptionalInfo?.Active = enable;
}
