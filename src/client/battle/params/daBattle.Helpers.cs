namespace Veylorn;

// The characters of other players that can be borrowed for a battle.
public sealed partial class daBattle
{
    /// <summary>The choice must hold more candidates than these, or the server is asked for others.</summary>
    public const int HelperMinimum = 1;

    const int FriendUseMax = 15, OtherUseMax = 10;

    /// <summary>The helper that the player has picked.</summary>
    public FriendInfo? selectedHelper;

    /// <summary>Helpers that the server offers, for quests, the vortex and the tower, and until when they may be kept.</summary>
    public FriendInfo[]? helperMaster, uzuHelperMaster, towerHelperMaster;
    public int helperValidTime, uzuHelperValidTime, towerHelperValidTime;

    /// <summary>The candidates that the player is shown; none has them chosen anew.</summary>
    public FriendInfo[]? helper, uzuHelperList, towerHelperList;

    /// <summary>Friends who lend a card for the vortex and for the tower.</summary>
    public FriendInfo[]? uzuFriendList, towerFriendList;
    public int uzuFriendListExpire = -1, towerFriendListExpire = -1;

    /// <summary>So that the same players aren't offered again too soon.</summary>
    HelperUseTimes HelperUseTime = LoadUseTimes();

    public bool isUzuFriend(int uid) => Holds(uzuFriendList, uid);
    public bool isTowerFriend(int uid) => Holds(towerFriendList, uid);

    public void useHelper(int uid)
    {
        HelperUseTime.Use(uid, DataManager.getServerTime());
        helper = uzuHelperList = towerHelperList = null;
    }

    public FriendInfo[] updateHelperList()
    {
        var mentoring = DataManager.teacher.data;
        FriendInfo[] partners = [.. new[] { mentoring.teacherInfo }.OfType<FriendInfo>(), .. mentoring.studentList ?? []];
        var friends = DataManager.user.friendList ?? [];
        foreach (var friend in friends)
        {
            friend.isTeacher &= mentoring.teacherInfo is not null;
            friend.isStudent &= mentoring.studentList is { Length: > 0 };
        }
        return helper = Choose(DataManager.config.friend_remove ? friends : [], helperMaster, friends, partners);
    }

    public FriendInfo[] updateUzuHelperList() => uzuHelperList = Choose(uzuFriendList ?? [], uzuHelperMaster, uzuFriendList, []);
    public FriendInfo[] updateTowerHelperList() => towerHelperList = Choose(towerFriendList ?? [], towerHelperMaster, towerFriendList, []);

    /// <summary>
    /// Draws friends who played lately and strangers, who all have rested since they last helped. The player's teacher and
    /// students need no rest and take nobody's place.
    /// </summary>
    FriendInfo[] Choose(FriendInfo[] friends, FriendInfo[]? offered, FriendInfo[]? allFriends, FriendInfo[] partners)
    {
        var (config, now) = (DataManager.config, DataManager.getServerTime());
        var chosen = new List<FriendInfo>();
        var places = FriendUseMax;
        foreach (var friend in Shuffled(friends))
        {
            var isPartner = partners.Length > 0 && friend.IsTeacherStudent();
            if (now - friend.lasttime > config.friend_last && !isPartner)
                continue;
            // A friend who has logged in since is ready at once.
            var isReady = HelperUseTime[friend.uid] is not { } used || used < friend.lasttime || now - used >= config.friend_recycle;
            if (isReady)
                HelperUseTime.Forget(friend.uid);
            if (isPartner || isReady && places-- > 0)
                chosen.Add(friend);
        }

        var strangers = Shuffled(offered ?? []).Where(other => other.uid != DataManager.session.uid && !Holds(allFriends, other.uid)).ToArray();
        var rested = strangers.Where(other => HelperUseTime[other.uid] is not { } used || now - used >= config.helper_recycle).Take(OtherUseMax).ToArray();
        // Better the same strangers again than nobody.
        var isNobodyLeft = chosen.Count == 0 && rested.Length == 0;
        foreach (var other in isNobodyLeft ? strangers : rested)
            HelperUseTime.Forget(other.uid);
        if (isNobodyLeft)
            rested = [.. strangers.Take(OtherUseMax)];

        return
        [
            .. chosen.Concat(partners.Where(partner => !Holds(allFriends, partner.uid))).Concat(rested)
                .OrderByDescending(one => one.IsEnableAbility()).ThenByDescending(one => one.lasttime),
        ];
    }

    /// <summary>The picked helper as the last answer knows them: their card may have changed since the choice.</summary>
    internal void RefreshSelectedHelper()
    {
        if (selectedHelper is not { uid: var uid })
            return;
        var (friends, offered) = DataManager.clientData.battleType switch
        {
            ClientData.BattleType.Tower => (towerFriendList, towerHelperMaster),
            ClientData.BattleType.Uzu => (uzuFriendList, uzuHelperMaster),
            _ => (DataManager.user.friendList, helperMaster),
        };
        selectedHelper = (friends ?? []).Concat(offered ?? []).FirstOrDefault(one => one.uid == uid) ?? selectedHelper;
    }

    void ClearHelpers()
    {
        helperMaster = uzuHelperMaster = towerHelperMaster = null;
        helper = uzuHelperList = towerHelperList = null;
        uzuFriendList = towerFriendList = null;
        helperValidTime = uzuHelperValidTime = towerHelperValidTime = 0;
        uzuFriendListExpire = towerFriendListExpire = -1;
        HelperUseTime = LoadUseTimes();
    }

    static HelperUseTimes LoadUseTimes() => new(Path.Combine(FileLoader.GetDocumentsPath(), "helper.data5"));

    static bool Holds(FriendInfo[]? list, int uid) => list?.Any(one => one.uid == uid) ?? false;

    static FriendInfo[] Shuffled(FriendInfo[] list)
    {
        var shuffled = list.ToArray();
        Rng.Shuffle(shuffled);
        return shuffled;
    }
}
