namespace Veylorn;

// The friends who may help with a search.
public sealed partial class daSearchMaterial
{
    const int FriendUseMax = 30;

    public FriendInfo[]? searchFriend;

    // The store may be made before the host has chosen the folder.
    HelperUseTimes FriendUseTime => field ??= new(Path.Combine(FileLoader.GetDocumentsPath(), "search.data5"));

    /// <summary>Draws the helpers anew from the friends who played lately and have rested since they last helped.</summary>
    public void UpdateFriendList()
    {
        var friends = (DataManager.user.friendList ?? []).ToArray();
        Rng.Shuffle(friends);
        searchFriend =
        [
            .. friends.Where(IsReady).Take(FriendUseMax)
                .OrderByDescending(friend => friend.isFriend).ThenByDescending(friend => friend.lasttime),
        ];
    }

    public List<FriendInfo> GetSameAreaFriend(int areaId) =>
        [.. (searchFriend ?? []).Where(friend => friend.location_list?.Contains(areaId) == true)];

    public void GetSameAreaFriend(int areaId, out int friend0, out int friend1)
    {
        var friends = GetSameAreaFriend(areaId);
        friend0 = friends.ElementAtOrDefault(0)?.uid ?? 0;
        friend1 = friends.ElementAtOrDefault(1)?.uid ?? 0;
    }

    public void useHelper(int uid) => FriendUseTime.Use(uid, DataManager.getServerTime());

    bool IsReady(FriendInfo friend)
    {
        DebugUtils.Assert(friend.isFriend, "フレンドフラグが立ってないっす…");
        var now = DataManager.getServerTime();
        if (now - friend.lasttime > DataManager.config.friend_last)
            return false;
        // A friend who has logged in since is ready at once.
        if (FriendUseTime[friend.uid] is { } used && now - used < DataManager.config.friend_recycle && used >= friend.lasttime)
            return false;
        FriendUseTime.Forget(friend.uid);
        return true;
    }
}
