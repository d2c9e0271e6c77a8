/*
 * Fills one slot with a friend's icon, name and rank, or hides the whole slot on null so that no
 * earlier friend stays visible.
 */
namespace Veylorn;

/// <summary>A friend whose characters are in an area.</summary>
public sealed class SearchFriendSlot : Component
{
    [Ui] Picture _icon;
    [Ui] Label _name, _rank;

    public void Show(FriendInfo? friend)
    {
        Object.Active = friend is not null;
        if (friend is null)
            return;
        _icon.ShowCharaIcon(friend.card?.ID ?? 0);
        (_name.Text, _rank.Text) = (friend.name, $"Rank{friend.lv}");
    }
}
