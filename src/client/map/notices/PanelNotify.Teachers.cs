/*
 * Leads a teacher through recruiting, new and lost students, thanks, releases and daily rewards,
 * and holds helpers that the student's steps use too. A step with a queue in Bonds takes one entry
 * and tells Repeat whether more remain, so the queue empties one window at a time. A student is
 * removed, and the daily reward marked as sent, only after the server answers OK.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// What a teacher is told of the students, and what both sides of a bond share.
public sealed partial class PanelNotify
{
    public const string _playerPrefsTeacherOpenInfo = "TeacherOpenInfo";

    const string NoConnection = "連線失敗。", NotReleased = "師徒關係解除失敗。";

    static TeacherData Bonds => DataManager.teacher.data;

    void showTeacherOpenInfo() => Open(MakeMentoring<PanelTeacherOpenInfo>("Panel_TeacherOpenInfo"), panel => panel.Initialize(), agrees =>
    {
        LocalSettings.Set(_playerPrefsTeacherOpenInfo, 1);
        if (!agrees)
        {
            Tell("弟子招募，可以好友畫面中執行。\n募集的話，請由Menu內的好友畫面\n請選擇「弟子募集」。", Next, "關於弟子募集");
            return;
        }
        // No Next follows on this path, because the change of sequence leaves the map and its
        // notices.
        DataManager.teacher.clientData.activeTeacherRegist = true;
        SequenceManager.ChangeSequence("Friend");
    });

    /// <summary>
    /// Dequeue runs inside prepare, which Open skips when no window was made, so the student then
    /// stays queued. A null list makes the comparison false and counts as empty.
    /// </summary>
    void showLostStudent() => Open(MakeMentoring<PanelLostStudent>("Panel_LostStudent"), panel => panel.Initialize(Bonds.lostStudentList!.Dequeue()),
        _ => Repeat(NotifyMode.TeacherLostStudent, Bonds.lostStudentList?.Count > 0));

    void showGetStudent() => Open(MakeMentoring<PanelGetStudent>("Panel_GetStudent"), panel => panel.Initialize(Bonds.getStudentList!.Dequeue()),
        _ => Repeat(NotifyMode.TeacherGetStudent, Bonds.getStudentList?.Count > 0));

    void showStudentAchievementT()
    {
        // Taken out before the window opens, because the answer needs the same entry for the
        // friend request; without user_info that request is skipped.
        var thanks = Bonds.achivementDataList!.Dequeue();
        Open(MakeMentoring<PanelStudentAchievementT>("Panel_StudentAchievementT"), panel => panel.Initialize(thanks), befriends =>
        {
            if (befriends && thanks.user_info is { } student)
                this.Request(answer => DataManager.accessor.friendCommand(answer, FRIEND_OPERATION.OFFER, student.uid), result =>
                    Tell(result == DP_RESULT.OK ? student.name + "已向申請好友" : SeqFriend.GetFriendErrMsg(result, "申請"), Done, "好友申請", sound: "SE_TOUCH"));
            else
                Done();
        });

        void Done() => Repeat(NotifyMode.TeacherStudentAchievementT, Bonds.achivementDataList?.Count > 0);
    }

    /// <summary>
    /// A refusal, a failed request and a completed release all end in Done, so one failure doesn't
    /// keep the other students from their turn: with three queued, two remain and the step repeats.
    /// Only a window that can't be made goes to Next instead.
    /// </summary>
    void showReleaseStudent()
    {
        var student = Bonds.resetableStudentList!.Dequeue();
        Open(MakeMentoring<PanelReleaseConnection01>("Panel_ReleaseConnection01"), panel => panel.Initialize(student, false), releases =>
        {
            if (releases)
                this.Request(answer => DataManager.accessor.teacherResetFromTeacher(answer, student.uid), Answered);
            else
                Done();
        });

        void Answered(DP_RESULT result)
        {
            if (result != DP_RESULT.OK)
            {
                ShowError(result == DP_RESULT.ERR_TEACHER_RESET_REJECT ? "弟子挑戰戰鬥，\n師徒關係解除失敗。" : Failure(NotReleased, result), Done);
                return;
            }
            Bonds.ReleaseStudent(student.uid);
            Tell("解除了師徒關係", Done);
        }

        void Done() => Repeat(NotifyMode.TeacherReleaseStudent, Bonds.resetableStudentList?.Count > 0);
    }

    void showStudentProgress()
    {
        var panel = MakeMentoring<PanelStudentProgress>("Panel_StudentProgress");
        // Open dismisses the panel before this runs, so both reads must work on what the panel
        // still holds. It can't be null here, as Open calls back only for a window it was given.
        Open(panel, made => made.Initialize(), _ => SendDailyRewards(panel!.GetRewardJSONStr(), panel.isEnableStudent));
    }

    /// <param name="hasReceivers">Some bond is older than today.</param>
    void SendDailyRewards(string rewards, bool hasReceivers) => this.Request(answer => DataManager.accessor.teacherRewardsDailyAchievement(answer, rewards), result =>
    {
        // Used only for OK; after other results the reward stays marked as unsent.
        var done = ThenNext(() => Bonds.disciple_reward_not_sent = false);
        switch (result)
        {
            case DP_RESULT.OK when hasReceivers: ShowCoins(Bonds.GetStudentNum() > 1 ? "為弟子們加油打氣了！" : "為弟子加油打氣了！", done); break;
            case DP_RESULT.OK: done(); break;
            case DP_RESULT.ERR_TEACHER_WRONG_DATE when hasReceivers: ShowError("因日期變更，無法寄送。", ConfirmStudents); break;
            case DP_RESULT.ERR_TEACHER_WRONG_DATE: ConfirmStudents(); break;
            default: ShowError(Failure(NoConnection, result), Next); break;
        }
    });

    /// <summary>With yesterday's students a second try would be refused like the first.</summary>
    void ConfirmStudents() => this.Request(DataManager.accessor.teacherConfirmDisciple, result => Repeat(NotifyMode.TeacherStudentProgress, result == DP_RESULT.OK));

    T? MakeMentoring<T>(string template) where T : Component => Make<T>("Friend/Teacher/" + template);

    /// <summary>
    /// Runs closed even when the window can't be made, since callers clear their flags in it and
    /// Open's default Next would skip that. Without a cheer_reward the amount is 0.
    /// </summary>
    void ShowCoins(string title, Action closed, bool withFriendNote = false) => Open(MakeMentoring<PanelGetAlcanaCoin>("Panel_GetAlcanaCoin"),
        panel => panel.Initialize(title, DataManager.teacher.clientData.cheer_reward?.val ?? 0, withFriendNote), _ => closed(), unmade: closed);

    void ShowError(string message, Action closed) => SequenceManager.SetErrorWindow(WhileAlive<bool>(_ => closed()), message, "OK");

    static string Failure(string what, DP_RESULT result) => $"{red2}網頁錯誤{end}\n{what}\n(Err: {(int)result})";
}
