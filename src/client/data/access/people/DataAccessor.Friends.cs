/*
 * Sends the friend requests and decides when a list must be fetched at all. The list getters work
 * out whether the held data is still fresh and leave the rest to GetFriends, which either answers
 * at once or sends the request. The lists and expiry times they compare are those that the
 * ServerNodes rules write, so a change to how a node stores them also changes when a request goes
 * out.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// Friends, their offers, and the cards they lend. Held lists serve until they expire.
public sealed partial class DataAccessor
{
    public void friendCommand(Action<DP_RESULT> callback, FRIEND_OPERATION ope, int FriendID)
    {
        // Any other operation throws here, before a request is sent and without a call to the
        // callback.
        var command = ope switch
        {
            FRIEND_OPERATION.ACCEPT => "accept",
            FRIEND_OPERATION.RELEASE => "release",
            FRIEND_OPERATION.OFFER => "offer",
            _ => throw new ArgumentOutOfRangeException(nameof(ope), ope, "Offers are withdrawn with friendRemoveOffer."),
        };
        Send($"/friend/{command}?fid={FriendID}", callback, mode: DispatchMode.Always);
    }

    public void friendRemoveOffer(Action<DP_RESULT> callback, int[] fidArray) =>
        Send($"/friend/remove_offer{fidArray:fid}", callback, mode: DispatchMode.Always);

    /// <summary>
    /// Besides the time, the length must match the player's count: with 30 friends held and a count
    /// of 31 the list is fetched again. Without a player the comparison is false, which also
    /// fetches.
    /// </summary>
    public void getFriendList(Action<DP_RESULT> callback, bool infinite) =>
        GetFriends(callback, $"/friend/list", RES_TYPE.FRIEND_LIST,
            user.friendList is { } held && held.Length == user.player?.friendCnt && getServerTime() <= user.FriendListExpire, infinite, search.UpdateFriendList);

    /// <summary>
    /// The list is still fresh in the very second it expires, and one that was never fetched is
    /// null and so not fresh.
    /// </summary>
    public void getUzuFriendList(Action<DP_RESULT> callback, bool infinite) =>
        GetFriends(callback, $"/friend/uzu_help", RES_TYPE.UZU_FRIEND_LIST,
            battle.uzuFriendList is not null && getServerTime() <= battle.uzuFriendListExpire, infinite);

    public void getTowerFriendList(Action<DP_RESULT> callback, bool infinite) =>
        GetFriends(callback, $"/friend/tower_help", RES_TYPE.TOWER_FRIEND_LIST,
            battle.towerFriendList is not null && getServerTime() <= battle.towerFriendListExpire, infinite);

    public void getFriendOfferedList(Action<DP_RESULT> callback)
    {
        // Read once, so that the list and the count are judged by the same moment.
        var now = getServerTime();
        // The count has an expiry of its own, and both must hold. It is compared with offeredList
        // alone; the other two lists only have to be present.
        var isFresh = user is { offeredList: not null, offeredUzuList: not null, offeredTowerList: not null, offeredCount: { } count }
            && now <= user.OfferedListExpire && now <= count.validtime && count.cnt == user.offeredList.Length;
        GetFriends(callback, $"/friend/offered", RES_TYPE.FRIEND_OFFERED_LIST, isFresh, infinite: false);
    }

    void GetFriends(Action<DP_RESULT> callback, ApiPath path, RES_TYPE node, bool isFresh, bool infinite, Action? taken = null)
    {
        // The callback runs before this method returns, with a code that means the held list still
        // serves. Nothing is sent, and taken isn't run.
        if (isFresh)
        {
            callback(DP_RESULT.ERR_API_NOT_MODIFIED);
            return;
        }
        // The follow-up step runs only if Expect accepts the answer for this node.
        Send(path, callback, answer =>
        {
            if (Expect(answer, node, path))
                taken?.Invoke();
        }, retry: infinite ? ErrorRetry.Infinite : ErrorRetry.Normal, mode: DispatchMode.Always);
    }

    public void friendOfferAfterBattle(Action<DP_RESULT> callback, int FriendID) => Tell($"/friend/offer?fid={FriendID}", callback);

    public void friendOfferedCount(Action<DP_RESULT> callback) =>
        Send($"/friend/offered_cnt", callback, retry: ErrorRetry.Normal, mode: DispatchMode.Always);

    /// <param name="FriendID">The public id, as the player typed it.</param>
    public void searchFriend(Action<DP_RESULT, FriendInfo?> callback, string FriendID)
    {
        // Shared by the two lambdas below: the one that reads the answer sets it, and the one that
        // reports the result hands it on. It stays null if no answer is read.
        FriendInfo? friend = null;
        Send($"/friend/search?oid={FriendID}", result => callback(result, friend), answer =>
        {
            friend = answer.Read<FriendInfo>("friend");
            friend?.card?.update();
            // An answer without a friend is turned into an error, so the caller needn't tell a
            // missing friend from a success.
            if (friend is null)
                answer.Result = DP_RESULT.ERR_FRIEND_NON_EXIST_REQUEST_UID;
        }, retry: ErrorRetry.Normal, mode: DispatchMode.Always);
    }

    public void changeFriendLockState(Action<DP_RESULT> callback, int[]? lockFriends, int[]? unlockFriends) =>
        Send($"/friend/friend_lock", callback, form: LockForm(Wide(lockFriends), Wide(unlockFriends), "無効なFriendIDが指定されました:"));

    /// <summary>
    /// Null stays null and an empty array stays empty, so the form still receives the difference.
    /// </summary>
    static long[]? Wide(int[]? ids) => ids is null ? null : Array.ConvertAll(ids, id => (long)id);
}
