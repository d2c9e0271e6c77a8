/*
 * Lists friends by the chosen leader, and handles locking and deleting them. Lock taps change only
 * the local mark and _lockChanges; SendLocks sends the pending changes in one call and clears them
 * on success. Fetch lays the pending marks over the fetched friends, so a rebuilt list keeps them.
 * Reject sends the locks first if the friend has a pending one, and then releases the friend.
 */
using static Veylorn.DataManager;
using static Veylorn.FriendSortSwitchState;

namespace Veylorn;

/// <summary>The list of friends, in which they are locked and deleted.</summary>
public sealed class PanelFriendManage : PanelFriendList
{
    const string Title = "刪除朋友";

    /// <summary>The marks that the server has not heard of, by user id. They outlast every rebuild of the list.</summary>
    readonly Dictionary<int, bool> _lockChanges = [];

    public override SeqFriend.PageType Type => SeqFriend.PageType.Manage;

    public override void SetLocked(FriendInfo friend, bool locked)
    {
        base.SetLocked(friend, locked);
        // Each tap flips the mark, so a second change of the same friend returns it to what the
        // server has, and the entry goes away: unlocked, locked, unlocked leaves nothing to send.
        if (!_lockChanges.Remove(friend.uid))
            _lockChanges[friend.uid] = locked;
    }

    /// <param name="sent">Not called after a failure, of which the player is told.</param>
    public void SendLocks(Action? sent) => accessor.changeFriendLockState(result =>
    {
        // Only turns the icon off; showing it is up to the caller, as Reject does.
        SequenceManager.ShowProgressIcon(false);
        if (result != DP_RESULT.OK)
        {
            SequenceManager.SetErrorWindow(null, $"[c][D61900]網路異常[/c][-]\n友人LOCK失敗。\n請再重新設定。\n(Err: {(int)result})", "OK");
            return;
        }
        _lockChanges.Clear();
        // The marks are cleared even when the page is gone; only the follow-up is skipped.
        if (!IsDestroyed)
            sent?.Invoke();
    }, Changed(locked: true), Changed(locked: false));

    public override void Reject(FriendInfo friend) => Confirm(Title, "刪除這名朋友。\n真的嗎？", () =>
    {
        // The server keeps a friend whom it still believes locked.
        if (_lockChanges.ContainsKey(friend.uid))
        {
            SequenceManager.ShowProgressIcon(true);
            SendLocks(() => Release(friend));
        }
        else
            Release(friend);
    });

    protected override void Fetch(Action<FriendInfo[]?> answer)
    {
        if (Selection.Leader == LeaderType.Uzu)
            this.Request(done => accessor.getUzuFriendList(done, infinite: false), result => Take(result == DP_RESULT.OK ? battle.uzuFriendList : null));
        else if (Selection.Leader == LeaderType.Tower)
            this.Request(done => accessor.getTowerFriendList(done, infinite: false), result => Take(result == DP_RESULT.OK ? battle.towerFriendList : null));
        else
            Take(user.friendList ?? []);

        void Take(FriendInfo[]? friends)
        {
            // A pending mark wins over the fetched value; without one the fetched value stays.
            foreach (var friend in friends ?? [])
                friend.locked = _lockChanges.GetValueOrDefault(friend.uid, friend.locked);
            answer(friends);
        }
    }

    int[] Changed(bool locked) => [.. _lockChanges.Where(change => change.Value == locked).Select(static change => change.Key)];

    void Release(FriendInfo friend) => this.Request(answer => accessor.friendCommand(answer, FRIEND_OPERATION.RELEASE, friend.uid), result =>
    {
        if (result == DP_RESULT.OK)
            RemoveItem(friend);
        else
            Tell(Title, SeqFriend.GetFriendErrMsg(result, "刪除"));
    });
}
