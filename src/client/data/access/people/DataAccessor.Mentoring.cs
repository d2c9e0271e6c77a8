/*
 * Sends the requests that pass between teachers and students, and keeps what the answers bring in
 * DataManager.teacher. The daily, cheer, rank-up and graduation rewards all go through TakeReward
 * into the one cheer_reward object, so a reader must use it before the next reward arrives.
 * Candidates for a teacher are held in teacher.data and serve later calls without a request.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// Teachers and their students, whom the server calls disciples.
public sealed partial class DataAccessor
{
    public void teacherToggleAcceptance(Action<DP_RESULT> callback, int accept, int friend) =>
        Send($"/teacher/toggle_acceptance?accept={accept}&only_friend={friend}", callback);

    /// <summary>The teacher parts with a student.</summary>
    public void teacherResetFromTeacher(Action<DP_RESULT> callback, int uid) => Send($"/teacher/reset_from_teacher?did={uid}", callback);

    public void teacherResetFromStudent(Action<DP_RESULT> callback) => Send($"/teacher/reset_from_disciple", callback);

    public void teacherConfirmDisciple(Action<DP_RESULT> callback) => Send($"/teacher/confirm_disciple", callback);

    public void teacherApply(Action<DP_RESULT> callback, int uid) => Send($"/teacher/apply?tid={uid}", callback);

    public void teacherRewardsDailyAchievement(Action<DP_RESULT> callback, string present) =>
        Send($"/teacher/rewards_daily_achievement", callback, answer => TakeReward(answer, "daily_reward_reward"), new() { { "present", present } });

    public void teacherCheerByDisciple(Action<DP_RESULT> callback) =>
        Send($"/teacher/cheer_by_disciple", callback, answer => TakeReward(answer, "cheer_reward"));

    public void teacherThanksAchievement(Action<DP_RESULT> callback, int lv) =>
        Send($"/teacher/thanks_achievement?lv={lv}", callback, answer => TakeReward(answer, "rankup_thanks_reward"));

    /// <param name="friend">The student offers friendship, too.</param>
    public void teacherThanksGraduate(Action<DP_RESULT> callback, bool friend) => Send($"/teacher/thanks_graduate?friend={friend}", callback, answer =>
    {
        // An answer without this field leaves the number from an earlier graduation in place.
        if (answer.Has("offer_err_type"))
            teacher.clientData.offer_err_type = answer.Number("offer_err_type");
        TakeReward(answer, "graduate_thanks_reward");
    });

    // What a reward leaves out stays as the one before it said.
    static void TakeReward(Answer answer, string key)
    {
        // Without the key nothing happens, and no object is made. The first reward creates
        // cheer_reward, and later ones are filled into it.
        if (answer.Has(key))
            Json.TryFill(teacher.clientData.cheer_reward ??= new(), answer[key]);
    }

    /// <summary>Players who would teach. A held list is kept until someone clears it.</summary>
    public void teacherCandidateList(Action<DP_RESULT> callback, int limit)
    {
        // While a list is held, limit has no effect, and the callback runs before this method
        // returns.
        if (teacher.data.teacherCandidateList is not null)
        {
            callback(DP_RESULT.OK);
            return;
        }
        Send($"/teacher/candidate_list?limit={limit}", callback, answer =>
        {
            // A missing or empty list is not held, so the next call asks the server again.
            if (Json.ToRecords<FriendInfo>(answer["list"]) is not { Length: > 0 } candidates)
                return;
            foreach (var candidate in candidates)
                candidate.UpdateCard();
            teacher.data.teacherCandidateList = candidates;
            // It is handed no list, so it must come after the assignment to work on the new
            // candidates.
            teacher.data.RemoveFriendInTeacherCandidate();
        });
    }
}
