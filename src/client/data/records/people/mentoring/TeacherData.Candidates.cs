/*
 * Answers who the player may take as a teacher and clears people from that choice. Possible
 * teachers come from two places: friends whose teacher_candidate flag is set, and the
 * teacherCandidateList array. ExcludeTeacherCandidate removes a person from both, using
 * RemoveTeacherCandidate for the array.
 */
namespace Veylorn;

// Who may teach whom.
public sealed partial class TeacherData
{
    public List<FriendInfo>? GetTeacherCandidateInFriend() =>
        DataManager.user.friendList?.Where(friend => friend.teacher_candidate).ToList();

    public void ExcludeTeacherCandidate(int uid)
    {
        // The flag is cleared on the shared friend objects, so GetTeacherCandidateInFriend leaves
        // them out from then on.
        foreach (var friend in DataManager.user.friendList ?? [])
            if (friend.uid == uid)
                friend.teacher_candidate = false;
        RemoveTeacherCandidate(uid);
    }

    /// <summary>An emptied list becomes null.</summary>
    public void RemoveTeacherCandidate(int uid)
    {
        var others = teacherCandidateList?.Where(candidate => candidate.uid != uid).ToArray();
        teacherCandidateList = others is { Length: > 0 } ? others : null;
    }

    /// <summary>Friends are asked from the friend list and never stand among the candidates.</summary>
    public void RemoveFriendInTeacherCandidate()
    {
        foreach (var friend in DataManager.user.friendList ?? [])
            RemoveTeacherCandidate(friend.uid);
    }

    /// <summary>
    /// A comparison with null is false, so without a player or the master setting the answer is no.
    /// </summary>
    public bool IsTeacherCandidate() =>
        DataManager.user.player?.lv >= DataManager.teacher.masterData?.setting?.teacher_eligible_level && !IsExistTeacher();

    public bool IsStudentCandidate() =>
        DataManager.user.player?.lv < DataManager.teacher.masterData?.setting?.graduate_rank;
}
