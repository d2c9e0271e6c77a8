/*
 * Fills a friend's three labels in one assignment, with the last login worded by
 * DataManager.getDiffTime as a past time.
 */
namespace Veylorn;

/// <summary>A friend who would be called.</summary>
public sealed class RescueUserInformation : Component
{
    [Ui] Label _userName, _rank, _loginTime;

    public void SetFriend(FriendInfo friend) =>
        (_userName.Text, _rank.Text, _loginTime.Text) = (friend.name, $"Rank {friend.lv}", DataManager.getDiffTime(friend.lasttime, isFuture: false, ato: false));
}
