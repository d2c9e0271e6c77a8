/*
 * Leads the student through finding a teacher, receiving rewards, sending thanks and dealing with
 * an idle teacher. CheckNotification has already moved the mode on when a show method starts, so
 * each path here must end in Next or Repeat, or the run stands still with touches blocked.
 * Requests go out only after the player's answer, and their callbacks update Bonds, which later
 * tests such as OwesThanks read.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// What a student is told of the teacher.
public sealed partial class PanelNotify
{
    public const string _playerPrefsStudentOpenInfo = "StudentOpenInfo";

    const string BondEnded = "師徒關係解除了";

    static bool MayFindTeacher => Bonds.IsStudentCandidate() && !Bonds.IsExistTeacher() && !Bonds.IsLostTeacher();
    static bool OwesThanks => Bonds.IsExistTeacher() && (Bonds.graduate_thanks_pending || Bonds.hasRankupPresentList());

    void showStudentOpenInfo() => Open(MakeMentoring<PanelStudentOpenInfo>("Panel_StudentOpenInfo"), panel => panel.Initialize(), _ =>
    {
        LocalSettings.Set(_playerPrefsStudentOpenInfo, 1);
        showSelectTeacher();
    });

    /// <summary>
    /// Someone who is no candidate gets null instead of a window, which Open turns into Next;
    /// showLostTeacher relies on this. Closing without an application leads to one more panel
    /// before the run goes on.
    /// </summary>
    void showSelectTeacher() => Open(Bonds.IsStudentCandidate() ? MakeMentoring<PanelSelectTeacher>("Panel_SelectTeacher") : null, null, hasApplied =>
    {
        LocalSettings.Set(_playerPrefsStudentOpenInfo, 1);
        if (hasApplied)
            Next();
        else
            Open(MakeMentoring<PanelStudentRequestT>("Panel_StudentRequestT"), panel => panel.Initialize(), _ => Next());
    });

    /// <summary>
    /// Needs at least one reward. Of three, the first is shown, two are stored on closing and the
    /// step repeats; the last one leaves an empty array and the run goes on.
    /// </summary>
    void showRankupReward()
    {
        var (earning, rewards) = (Earning!, Earning!.rankup_reward!);
        Open(MakeMentoring<PanelDiscHisReward>("Panel_Disc_His_reward"), panel => panel.Initialize(rewards[0]), _ =>
        {
            earning.rankup_reward = rewards[1..];
            Repeat(NotifyMode.TeacherDiscHisReward, rewards.Length > 1);
        });
    }

    void showStudentAchievementS()
    {
        // Queued rank-ups come before graduation: with one queued and graduation pending, this
        // pass thanks for the rank, OwesThanks stays true, and a later pass sends the graduation
        // thanks.
        var graduates = !Bonds.hasRankupPresentList();
        var rank = graduates ? DataManager.teacher.masterData?.setting?.graduate_rank ?? 0 : Bonds.rankupPresesntList!.Dequeue();
        var type = graduates ? PanelStudentAchievementS.Type.Graduatiton : PanelStudentAchievementS.Type.Normal;
        Open(MakeMentoring<PanelStudentAchievementS>("Panel_StudentAchievementS"), panel => panel.Initialize(Bonds.teacherInfo!, type, rank), befriends =>
        {
            if (graduates)
                SendThanksGraduate(befriends);
            else
                SendThanksAchievement(rank);
        });
    }

    /// <summary>
    /// OwesThanks is read after the coin window, so it sees what is still left; a failed request
    /// goes to Next without repeating.
    /// </summary>
    void SendThanksAchievement(int rank) =>
        SendThanks(answer => DataManager.accessor.teacherThanksAchievement(answer, rank), () => Repeat(NotifyMode.TeacherDiscHisReward, OwesThanks), befriends: false);

    /// <summary>
    /// The teacher is forgotten only after the coin window; a failure leaves both fields, so the
    /// thanks are still owed.
    /// </summary>
    void SendThanksGraduate(bool befriends) => SendThanks(answer => DataManager.accessor.teacherThanksGraduate(answer, befriends),
        ThenNext(() => (Bonds.graduate_thanks_pending, Bonds.teacherInfo) = (false, null)), befriends);

    void SendThanks(Action<Action<DP_RESULT>> send, Action sent, bool befriends) => this.Request(send, result =>
    {
        if (result == DP_RESULT.OK)
            ShowCoins("送禮物給師父了！", sent, befriends);
        else
            ShowError(Failure(NoConnection, result), Next);
    });

    void showGetRewardItem() => Open(MakeMentoring<PanelGetRewaradItem>("Panel_GetRewardItem"), panel => panel.Initialize(Bonds.rewardDataList!.Dequeue()),
        _ => Repeat(NotifyMode.TeacherGetRewardItem, Bonds.rewardDataList?.Count > 0));

    void showLostTeacher() => Tell($"{Bonds.lostTeacherInfo!.name}師父離開了…。\n" + (Bonds.IsStudentCandidate() ? red + "找尋新師父，繼續冒險吧！" : ""), () =>
    {
        Bonds.lostTeacherInfo = null;
        showSelectTeacher();
    }, BondEnded, sound: "SE_TOUCH");

    void TellOfIdleTeacher()
    {
        if (Bonds.IsTeacherResetable())
            showReleaseTeacher();
        else
            showTeacherNotLogin();
    }

    void showTeacherNotLogin() => Open(MakeMentoring<PanelTeacherNotLogin>("Panel_T_not_login"), panel => panel.Initialize(Bonds.teacherInfo!), _ => CheerTeacher());

    void showReleaseTeacher() => Open(MakeMentoring<PanelReleaseConnection01>("Panel_ReleaseConnection01"), panel => panel.Initialize(Bonds.teacherInfo!, true), releases =>
    {
        if (!releases)
        {
            CheerTeacher();
            return;
        }
        // Cleared before the server answers, so it stays false even when the release fails.
        Bonds.not_cheered = false;
        this.Request(DataManager.accessor.teacherResetFromStudent, result =>
        {
            if (result == DP_RESULT.OK)
                Tell($"繼續找尋新師父的旅程吧！\n{red}※可在好友畫面中進行申請。{end}", ThenNext(() => Bonds.teacherInfo = null), BondEnded);
            else
                ShowError(result == DP_RESULT.ERR_TEACHER_RESET_REJECT ? "因為師父加油打氣了，\n 師徒關係解除失敗。" : Failure(NotReleased, result), Next);
        });
    });

    void CheerTeacher() => this.Request(DataManager.accessor.teacherCheerByDisciple, result =>
    {
        // A rejected cheer also clears the flag, although the player sees an error; other failures
        // leave it set.
        if (result is DP_RESULT.OK or DP_RESULT.ERR_TEACHER_RESET_REJECT)
            Bonds.not_cheered = false;
        if (result == DP_RESULT.OK)
            ShowCoins("呼叫了師父！", Next);
        else
            ShowError(Failure(" 激勵師父了還是失敗。", result), Next);
    });
}
