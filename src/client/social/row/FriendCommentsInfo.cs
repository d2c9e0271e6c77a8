/*
 * Shows a comment along with either the time of last play or the attack and HP of a guest. Each
 * SetInfo sets the comment first and then calls the setter that shows its own group and hides the
 * other. Initialize hides both groups until then.
 */
namespace Veylorn;

/// <summary>What a player says and when they last played; for a quest's guest, the attack and HP instead.</summary>
public sealed class FriendCommentsInfo : Component
{
    const int LongestComment = 10;

    [Ui] Label _friendMessage, _lastPlayTime, _labelAtk, _labelHp;
    [Ui] SceneObject _nullLastPlay, _nullSpGuestStatus;

    public static string LastPlayed(FriendInfo friend) => DataManager.getDiffTime(friend.lasttime, isFuture: false, ato: true);

    public void Initialize() => _nullLastPlay.Active = _nullSpGuestStatus.Active = false;

    public void SetInfo(FriendInfo? friend)
    {
        // Without data an error is logged and the labels keep their former content.
        if (friend is null)
        {
            DebugUtils.LogError("フレンド情報がありません");
            return;
        }
        SetComment(friend.comment.IsNullOrEmpty() ? PlayerInfo.INIT_COMMENT : friend.comment, longOffset: true);
        SetLastLoginPlay(LastPlayed(friend));
    }

    public void SetInfo(FixedHelperData? helper, int attack, int hp)
    {
        if (helper is null)
        {
            DebugUtils.LogError("固定助っ人情報がありません");
            return;
        }
        // A missing or empty comment is replaced by a fixed text.
        SetComment(helper.helper_comment is { Length: > 0 } said ? said : "ＳＰ訪客", longOffset: true);
        SetSpGuestParameters(attack, hp);
    }

    /// <param name="longOffset">A long comment is cut short.</param>
    public void SetComment(string comment, bool longOffset)
    {
        // Tags are removed before measuring, so they do not count towards the length and the cut
        // cannot split one.
        var text = StringUtil.RemoveBBCodeTag(comment);
        // Ten characters stay whole; eleven become the first ten and an ellipsis.
        _friendMessage.Text = longOffset && text.Length > LongestComment ? text[..LongestComment] + "…" : text;
    }

    public void SetLastLoginPlay(string text) => (_lastPlayTime.Text, _nullLastPlay.Active, _nullSpGuestStatus.Active) = (text, true, false);

    public void SetSpGuestParameters(int attack, int hp) =>
        (_labelAtk.Text, _labelHp.Text, _nullLastPlay.Active, _nullSpGuestStatus.Active) = ($"{attack}", $"{hp}", false, true);
}
