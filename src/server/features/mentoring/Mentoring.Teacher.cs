/*
 * Plays the player's part as a teacher: accepting applicants, cheering and releasing students, and
 * what the students do meanwhile. PassDay calls PlayStudent for each student and then TakeStudent,
 * which looks for one newcomer if Recruit has switched applications on. The battles that
 * PlayStudent makes up gather in the bond until CheerStudents clears them. A student who leaves
 * keeps their rank in formerStudents, where RankOf finds it again.
 */
namespace Veylorn.Server;

// The player as a teacher.
public sealed partial class Mentoring
{
    /// <summary>
    /// The graduation rank caps this: if that is 40, a student of rank 39 reaches 40, not 41.
    /// </summary>
    const int RanksPerDay = 2;

    /// <param name="category">1 for a mere cheer.</param>
    sealed record ChosenReward(int uid, int tid, int idx, int category);

    static bool MayTeach(Call call) => call.Player.user.lv >= Setting(call).teacher_eligible_level && call.Player.bonds.teacher is null;

    /// <summary>
    /// The bond's rank comes first, then the rank at which a former student left, then the person's
    /// own: one who left at 23 returns at 23, whatever their row says.
    /// </summary>
    static int RankOf(Call call, PersonRow person) =>
        call.Player.bonds.students.Find(one => one.uid == person.uid)?.lv ?? call.Player.bonds.formerStudents.GetValueOrDefault(person.uid, person.lv);

    static void TellStudents(Call call) =>
        call.Answer.Add(NodeType.Students, Proc.Replace, call.Player.bonds.students.ConvertAll(student => People.Person(call, student.uid)));

    static void Recruit(Call call)
    {
        var (user, accepts) = (call.Player.user, call.Int("accept") == 1);
        call.Require(!accepts || MayTeach(call), Result.TeacherRankNotAchieved);
        (user.accept_disciple, user.only_friend_disciple) = (accepts, accepts && call.Int("only_friend") == 1);
    }

    static void CheerStudents(Call call)
    {
        var bonds = call.Player.bonds;
        call.Require(bonds.students.Count > 0, Result.TeacherNotMyDisciple);
        var (rewards, chosen) = (DailyRewards(call), call.Json<ChosenReward?[]>("present"));
        // After midnight this refuses until PassDay has moved bonds.day on, through a login or
        // confirm_disciple.
        call.Require(bonds.day == Calendar.Day(call.Now), Result.TeacherWrongDate);
        call.Require(bonds.rewardDay != bonds.day, Result.TeacherAlreadySent);
        var waiting = bonds.students.FindAll(student => student.since < bonds.day);
        foreach (var choice in chosen)
        {
            // A null choice matches no uid and is refused here, so choice can be used freely
            // below. A student named twice is refused too, being no longer in waiting.
            var student = waiting.Find(one => one.uid == choice?.uid) ?? throw new Refusal(Result.TeacherNotMyDisciple);
            var hasFought = student.succeeded + student.failed > 0;
            // Category 0 belongs to a student with battles since the last cheer, any other
            // category to one without.
            call.Require(hasFought == (choice!.category == 0), Result.TeacherNoAchievement);
            call.Require(!hasFought || choice.tid == rewards.table_id && choice.idx >= 0 && choice.idx < rewards.list.Length, Result.TeacherNoSuchReward);
            (student.cheered, student.succeeded, student.failed) = (call.Now, 0, 0);
            waiting.Remove(student);
        }
        // An empty list uses up the day as well but earns nothing; two students earn 2 * 5 = 10
        // coins.
        bonds.rewardDay = bonds.day;
        if (chosen.Length > 0)
            PayCoins(call, "daily_reward_reward", CheerCoins * chosen.Length);
    }

    static void ReleaseStudent(Call call)
    {
        var student = call.Player.bonds.students.Find(one => one.uid == call.Int("did")) ?? throw new Refusal(Result.TeacherNotMyDisciple);
        call.Require(MayRelease(call, student), Result.TeacherResetReject);
        PartFromStudent(call, student);
        TellStudents(call);
    }

    static void PartFromStudent(Call call, Bond student)
    {
        call.Player.bonds.students.Remove(student);
        call.Player.bonds.formerStudents[student.uid] = student.lv;
    }

    static void PlayStudent(Call call, Bond student)
    {
        var (rules, temper, before) = (call.World.MentoringRules, TemperOf(call, student), student.lv);
        if (temper == Temper.Restless && IsOverdue(call, student.cheered, rules.setting.teacher_resetable_nologin_interval))
        {
            PartFromStudent(call, student);
            call.Player.bonds.reset.Add(student.uid);
            return;
        }
        if (temper == Temper.Idle)
            return;
        (student.fought, student.lv) = (call.Now, Math.Min(before + RanksPerDay, rules.setting.graduate_rank));
        // Next leaves out its upper bound: 2 to 8 wins and 0 to 2 losses, so a student who has
        // played counts as having fought in CheerStudents.
        student.succeeded += call.Random.Next(2, 9);
        student.failed += call.Random.Next(3);
        foreach (var thanks in rules.Between(before, student.lv))
            Thank(thanks, $"弟子達到Rank{thanks.lv}了！", isGraduation: false);
        if (student.lv < rules.setting.graduate_rank)
            return;
        Thank(rules.graduate_thanks!, "弟子畢業了！", isGraduation: true);
        // Having left at graduate_rank, they are passed over by TakeStudent, which wants a lower
        // rank.
        PartFromStudent(call, student);

        void Thank(ThanksRow thanks, string title, bool isGraduation)
        {
            Rewards.Send(call.Player, thanks.item, "弟子送來的謝禮");
            call.Player.bonds.thanks.Add(new(student.uid, [thanks.comment, title], thanks.item, isGraduation));
        }
    }

    /// <summary>Those who have never been the player's students come first.</summary>
    static void TakeStudent(Call call)
    {
        var (player, bonds) = (call.Player, call.Player.bonds);
        if (!player.user.accept_disciple || !MayTeach(call) || bonds.students.Count >= MostStudents)
            return;
        // Those in reset left since the last login's news and don't come back before it is told.
        // Among equals, the order of People decides.
        var applicant = call.World.People.Values
            .Where(person => RankOf(call, person) < Setting(call).graduate_rank && !bonds.reset.Contains(person.uid))
            .Where(person => !bonds.students.Exists(one => one.uid == person.uid) && (!player.user.only_friend_disciple || player.friends.Contains(person.uid)))
            .OrderBy(person => bonds.formerStudents.ContainsKey(person.uid)).FirstOrDefault();
        if (applicant is null)
            return;
        bonds.students.Add(NewBond(call, applicant.uid, RankOf(call, applicant)));
        bonds.established.Add(applicant.uid);
    }
}
