namespace Veylorn;

/// <summary>Another player, as a friend, a helper, a teacher, a student or a candidate.</summary>
public sealed partial class FriendInfo
{
    /// <summary>What a quest entry reports about the helper.</summary>
    public enum ServerHelperType { Friend = 0, Teacher = 1, Student = 2, Stranger = 3, Own = 8 }

    /// <summary>The last login that the server writes for a deleted account.</summary>
    public const int _deleteUserLastLogin = 1374818400;

    public int uid, lv, lasttime;
    public string name = "", comment = "";
    public bool locked;
    /// <summary>The leader card, lent as helper.</summary>
    public CardInfo? card;
    public int sup_cid, sup_lv;
    public string? chat_exid;
    public int chat_last_update;
    public int friendNum, friendMax;
    public bool isFriend, isTeacher, isStudent;
    /// <summary>The search areas where this player's characters are.</summary>
    public int[]? location_list;
    public bool teacher_candidate, resetable;
    public AchievementHistory? achievement_hist;
    public int table_id;
    public bool established_on_today;
    public int initiation, initiation_lb;
    public int beloved, beloved_lv;
    public FavoriteChara? favorite;
    public int veypower_lv;
    public SpeedrunHonor? ta_rank_data;
    public PlayerHonorData? honor;

    /// <summary>The client's own record of the player's helper pair.</summary>
    public bool IsOwnHelper { get; set; }

    public bool IsEnableAbility() => true;

    public bool IsTeacherStudent() => isTeacher || isStudent;

    public bool IsDeletedAccount() => lasttime == _deleteUserLastLogin;

    public ServerHelperType GetHelperType() =>
        isTeacher ? ServerHelperType.Teacher
        : isStudent ? ServerHelperType.Student
        : IsOwnHelper ? ServerHelperType.Own
        : isFriend ? ServerHelperType.Friend
        : ServerHelperType.Stranger;

    public void UpdateCard()
    {
        if (card is { needUpdate: true })
            card.update();
    }
}
