/*
 * Ties both sides of mentoring to the game: the routes, the login news, the progress nodes and the
 * daily step. That step, PassDay, lets the teacher act, then each student, then looks for a new
 * one, and leaves letters and uids in player.bonds. OnLogin calls it first, tells what has
 * gathered and empties it. Describe adds what the bond knows to a person's record, and the small
 * helpers hold the time limits for both sides.
 */
namespace Veylorn.Server;

/// <summary>Teachers and students. The server plays the other side of every bond, one step with each day on which the player comes.</summary>
public sealed partial class Mentoring : Feature
{
    public const int MostStudents = 3;
    const int CheerCoins = 5, ThanksCoins = 10, GraduationCoins = 30;

    public override void Map(Routes routes)
    {
        routes.Reads("/teacher/candidate_list", ListCandidates);
        routes.Changes("/teacher/apply", Apply);
        routes.Changes("/teacher/thanks_achievement", ThankForRank);
        routes.Changes("/teacher/thanks_graduate", Graduate);
        routes.Changes("/teacher/cheer_by_disciple", CallTeacher);
        routes.Changes("/teacher/reset_from_disciple", LeaveTeacher);
        routes.Changes("/teacher/toggle_acceptance", Recruit);
        routes.Changes("/teacher/rewards_daily_achievement", CheerStudents);
        routes.Changes("/teacher/reset_from_teacher", ReleaseStudent);
        // The day can pass here as well, for a client that stays logged in beyond midnight.
        routes.Changes("/teacher/confirm_disciple", call =>
        {
            PassDay(call);
            TellStudents(call);
        });
    }

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        var bonds = call.Player.bonds;
        PassDay(call);
        var news = Debts(call);
        news["disciple_reward_not_sent"] = bonds.students.Count > 0 && bonds.rewardDay != bonds.day;
        news["established"] = bonds.established.ConvertAll(uid => People.Person(call, uid));
        news["reset"] = bonds.reset.ConvertAll(uid => People.Person(call, uid));
        news["disciple_thanks"] = Bundled(call, bonds.thanks);
        // Letters from one teacher share a bundle. Of several bundles only the last is told, and
        // without letters this is null.
        news["teacher_rewards"] = Bundled(call, bonds.cheers).LastOrDefault();
        // PartFromTeacher has already cleared teacher, so the person comes from formerTeacher.
        news["reset_by_teacher"] = bonds.isLeftByTeacher && call.World.People.ContainsKey(bonds.formerTeacher) ? People.Person(call, bonds.formerTeacher) : null;
        login["teacher_disciple"] = news;
        // News is emptied once told. owedThanks isn't among it: that is a debt, which stays until
        // paid or until the bond ends.
        bonds.established = [];
        bonds.reset = [];
        bonds.thanks = [];
        bonds.cheers = [];
        bonds.isLeftByTeacher = false;
    }

    public override void TellProgress(Call call)
    {
        TellTeacher(call);
        TellStudents(call);
    }

    /// <summary>Adds what the bonds make of a person to the record that tells of them.</summary>
    public static void Describe(Call call, PersonRow person, Dictionary<string, object?> record)
    {
        // The record must already hold lasttime as an int, since LastSeen unboxes it and can only
        // lower it.
        var (bonds, rank) = (call.Player.bonds, RankOf(call, person));
        (record["lv"], record["teacher_candidate"]) = (rank, Teaches(call, person));
        if (bonds.teacher?.uid == person.uid)
        {
            record["resetable"] = MayLeave(call, bonds.teacher);
            LastSeen(bonds.teacher.cheered);
        }
        if (bonds.students.Find(one => one.uid == person.uid) is not { } student)
            return;
        (record["resetable"], record["established_on_today"]) = (MayRelease(call, student), student.since == bonds.day);
        (record["achievement_hist"], record["table_id"]) = (new { student.succeeded, student.failed }, DailyRewards(call).table_id);
        LastSeen(student.fought);

        // Whoever neglects the bond can't have played an hour ago.
        void LastSeen(int time) => record["lasttime"] = Math.Min((int)record["lasttime"]!, time);
    }

    static MentoringSetting Setting(Call call) => call.World.MentoringRules.setting;
    static DailyRewardRow DailyRewards(Call call) => call.World.MentoringRules.daily_reward[0];
    /// <summary>
    /// The uid of a bond must be in People, or the indexer throws.
    /// </summary>
    static Temper TemperOf(Call call, Bond bond) => call.World.People[bond.uid].temper;

    /// <summary>
    /// Here the player wants to leave, and the present counts; the partners whom the server plays
    /// leave by IsOverdue, which goes by SureDay.
    /// </summary>
    static bool MayLeave(Call call, Bond bond) => call.Now - bond.cheered >= Setting(call).teacher_resetable_nologin_interval;
    static bool MayRelease(Call call, Bond bond) => call.Now - bond.fought >= Setting(call).disciple_resetable_noplay_interval;

    /// <summary>Nobody leaves for good because the clock was ahead for an evening.</summary>
    static bool IsOverdue(Call call, int last, int interval) => Calendar.StartOf(call.Player.SureDay + 1) - last >= interval;

    /// <summary>
    /// Both times start at the present; left at 0, they would make the bond look long neglected
    /// from the start.
    /// </summary>
    static Bond NewBond(Call call, int uid, int studentRank) =>
        new() { uid = uid, since = Calendar.Day(call.Now), lv = studentRank, fought = call.Now, cheered = call.Now };

    static void PassDay(Call call)
    {
        var bonds = call.Player.bonds;
        // One step, however many days were missed: after five days away a student still gains at
        // most RanksPerDay.
        if (bonds.day == Calendar.Day(call.Now))
            return;
        // Set before the partners act, as PlayTeacher picks its reward by this day and the next
        // line compares with it.
        bonds.day = Calendar.Day(call.Now);
        if (bonds.teacher is { } teacher && teacher.since < bonds.day)
            PlayTeacher(call, teacher);
        // Loops over a copy, because PartFromStudent removes from the list meanwhile.
        foreach (var student in bonds.students.ToArray())
            PlayStudent(call, student);
        // Comes last, so that a place freed today can be filled at once and the newcomer isn't
        // played on the day of arrival.
        TakeStudent(call);
    }

    static object[] Bundled(Call call, List<Letter> letters) =>
    [
        .. letters.GroupBy(static letter => letter.uid).Select(sent => new
        {
            user_info = People.Person(call, sent.Key),
            items = sent.Select(static letter => new { category = letter.isGraduation ? 1 : 0, letter.texts, letter.item }),
        }),
    ];

    static void PayCoins(Call call, string key, int count)
    {
        var coins = new ItemRef { type = ItemKind.Item, id = ItemId.Coin, val = count };
        Rewards.Give(call.World, call.Player, coins);
        call.Answer[key] = coins;
    }
}
