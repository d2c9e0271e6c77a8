namespace Veylorn;

/// <summary>The player's teacher and students, and the notices about them that wait to be shown.</summary>
public sealed partial class TeacherData
{
    public FriendInfo[]? studentList;
    /// <summary>Students who left, who are new, and whom the teacher may leave.</summary>
    public Queue<FriendInfo>? lostStudentList, getStudentList, resetableStudentList;
    /// <summary>Thanks from students.</summary>
    public Queue<TeacherRewardData>? achivementDataList;
    public FriendInfo? teacherInfo;
    /// <summary>The teacher who left.</summary>
    public FriendInfo? lostTeacherInfo;
    public FriendInfo[]? teacherCandidateList;
    /// <summary>Rewards from the teacher.</summary>
    public Queue<TeacherRewardData>? rewardDataList;
    public bool disciple_reward_not_sent, not_cheered, graduate_thanks_pending;
    /// <summary>Ranks for which the player still owes the teacher a present.</summary>
    public Queue<int>? rankupPresesntList;

    public void ClearAll()
    {
        studentList = teacherCandidateList = null;
        lostStudentList = getStudentList = resetableStudentList = null;
        achivementDataList = rewardDataList = null;
        teacherInfo = lostTeacherInfo = null;
        disciple_reward_not_sent = not_cheered = graduate_thanks_pending = false;
        rankupPresesntList = null;
    }

    public void UpdateCard()
    {
        FriendInfo?[] all =
        [
            teacherInfo, lostTeacherInfo, .. studentList ?? [],
            .. lostStudentList ?? [], .. getStudentList ?? [], .. resetableStudentList ?? [],
        ];
        foreach (var partner in all)
            partner?.UpdateCard();
    }

    public bool hasRankupPresentList() => rankupPresesntList is { Count: > 0 };

    public int GetStudentNum() => studentList?.Length ?? 0;

    public FriendInfo? GetStudentInfo(int uid) => studentList?.FirstOrDefault(student => student.uid == uid);

    /// <summary>The student leaves the list.</summary>
    public void ReleaseStudent(int uid)
    {
        if (GetStudentInfo(uid) is { } released)
            studentList = [.. studentList!.Where(student => student != released)];
    }

    public bool IsExistTeacher() => teacherInfo is not null;

    public bool IsTeacherResetable() => teacherInfo?.resetable ?? false;

    public bool IsLostTeacher() => lostTeacherInfo is not null;
}
