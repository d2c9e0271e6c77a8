namespace Veylorn;

/// <summary>The player: profile, friends, friend offers and the quests played or marked.</summary>
public sealed partial class daUser
{
    public PlayerInfo? player;
    /// <summary>The take-over record, and the same for the link with the outside game platform.</summary>
    public UserAccount? account, platformlink;
    public FriendInfo[]? friendList;
    /// <summary>Received friend offers, each list for one kind of helper.</summary>
    public FriendInfo[]? offeredList, offeredUzuList, offeredTowerList;
    public FriendOfferedCount? offeredCount;
    /// <summary>Until when the held lists are current; -1 asks the server again.</summary>
    public int FriendListExpire, OfferedListExpire;
    public PurchaseHistory? purchaseHistory;
    /// <summary>Quest ids; the last played quest stands first.</summary>
    public List<int>? favoriteQuests, playedQuests;
    public HeadquaterBonusData? bonusData;

    public int Friends => friendList?.Length ?? 0;

    public int Offereds
    {
        get => offeredCount?.cnt ?? 0;
        set => (offeredCount ??= new()).cnt = value;
    }

    /// <summary>Forgets the player; what was bought this month stays.</summary>
    public void ClearProgress()
    {
        player = null;
        account = platformlink = null;
        friendList = offeredList = offeredUzuList = offeredTowerList = null;
        offeredCount = null;
        favoriteQuests = playedQuests = null;
        bonusData = null;
        FriendListExpire = OfferedListExpire = -1;
    }

    public void CreateNewUser()
    {
        player = new PlayerInfo();
        player.CreateDefault();
        friendList = offeredList = offeredUzuList = offeredTowerList = [];
        favoriteQuests = [];
        playedQuests = [];
    }

    public bool isFriend(int uid) => friendList?.Any(friend => friend.uid == uid) ?? false;

    /// <summary>Marks the teacher and the students among the friends.</summary>
    public void CheckRelationship()
    {
        var teacher = DataManager.teacher.data;
        if (teacher.teacherInfo is { } info)
            SetFriendTeacher(info.uid);
        foreach (var student in teacher.studentList ?? [])
            SetFriendStudent(student.uid);
        teacher.RemoveFriendInTeacherCandidate();
    }

    /// <summary>Marks the teacher; only 0 takes marks away.</summary>
    public void SetFriendTeacher(int uid)
    {
        foreach (var friend in friendList ?? [])
            if (uid == 0 || friend.uid == uid)
                friend.isTeacher = uid != 0;
    }

    public void SetFriendStudent(int uid)
    {
        foreach (var friend in friendList ?? [])
            if (friend.uid == uid)
                friend.isStudent = true;
    }

    public void RemoveOfferedList(int uid)
    {
        offeredList = Without(offeredList);
        offeredUzuList = Without(offeredUzuList);
        offeredTowerList = Without(offeredTowerList);
        Offereds = offeredList.Length;

        FriendInfo[] Without(FriendInfo[]? list) => [.. (list ?? []).Where(friend => friend.uid != uid)];
    }

    public void ClearOfferedList()
    {
        offeredList = offeredUzuList = offeredTowerList = null;
        Offereds = 0;
    }
}
