/*
 * Plays the player's part as a student: finding a teacher, thanking, calling and leaving them, and
 * what the teacher does in return. The state is in player.bonds, where teacher is null for a
 * player without one. OnWin carries rank and wins into the bond and notes the ranks to give thanks
 * for. PlayTeacher, which PassDay runs when the day has changed, turns the wins into a cheer or
 * ends the bond. Every parting goes through PartFromTeacher.
 */
namespace Veylorn.Server;

// The player as a student.
public sealed partial class Mentoring
{
    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        var (player, bonds) = (call.Player, call.Player.bonds);
        if (bonds.teacher is not { } bond)
            return;
        // bond.lv is the rank up to which rewards have been handed out, so the rows must be taken
        // before the next line raises it.
        var reached = call.World.MentoringRules.Between(bond.lv, player.user.lv).ToArray();
        (bond.lv, bond.fought, bond.succeeded) = (player.user.lv, call.Now, bond.succeeded + 1);
        foreach (var row in reached)
        {
            bonds.owedThanks.Add(row.lv);
            Rewards.Send(player, row.own!, $"弟子達到Rank{row.lv}的獎勵");
        }
        earns["rankup_reward"] = reached.Select(static row => new { row.lv, item = row.own, comment = "弟子的成長獎勵已送到禮物箱。" });
        foreach (var (key, value) in Debts(call))
            call.Answer[key] = value;
    }

    static bool Teaches(Call call, PersonRow person) => person.lv >= Setting(call).teacher_eligible_level;
    static bool HasGraduated(Call call) => call.Player.user.lv >= Setting(call).graduate_rank;
    static Bond Teacher(Call call) => call.Player.bonds.teacher ?? throw new Refusal(Result.TeacherNotHave);
    /// <summary>
    /// NewBond sets cheered to the present, so a new teacher counts as having cheered and can't be
    /// called on the first day.
    /// </summary>
    static bool HasCheered(Call call, Bond bond) => Calendar.Day(bond.cheered) >= call.Player.bonds.day;

    /// <summary>What the student has yet to do about the teacher.</summary>
    static Dictionary<string, object?> Debts(Call call)
    {
        var bonds = call.Player.bonds;
        return new()
        {
            ["not_cheered"] = bonds.teacher is { } bond && !HasCheered(call, bond) && bonds.callDay != bonds.day,
            ["graduate_thanks_pending"] = bonds.teacher is not null && HasGraduated(call),
            ["rankup_presesnt_not_sent"] = bonds.owedThanks,
        };
    }

    static void TellTeacher(Call call) =>
        call.Answer.Add(NodeType.Teacher, Proc.Replace, call.Player.bonds.teacher is { } bond ? People.Person(call, bond.uid) : new { });

    /// <summary>
    /// Apply is stricter than this list: a person whose temper is Full, or the former teacher, can
    /// appear here and still be refused.
    /// </summary>
    static void ListCandidates(Call call) => call.Answer["list"] = call.World.People.Values
        .Where(person => Teaches(call, person) && !call.Player.friends.Contains(person.uid))
        .Take(call.Int("limit")).Select(person => People.Person(call, person.uid));

    static void Apply(Call call)
    {
        var bonds = call.Player.bonds;
        var person = call.World.People.GetValueOrDefault(call.Int("tid")) ?? throw new Refusal(Result.TeacherNonExist);
        call.Require(bonds.teacher is null, Result.TeacherAlreadyHave);
        call.Require(Teaches(call, person) && !HasGraduated(call), Result.TeacherApplyReject);
        call.Require(person.temper != Temper.Full, Result.TeacherApplyMax);
        call.Require(person.uid != bonds.formerTeacher, Result.TeacherAppliedAgain);
        bonds.teacher = NewBond(call, person.uid, call.Player.user.lv);
        TellTeacher(call);
    }

    static void ThankForRank(Call call)
    {
        // Called for its refusal alone: without a teacher there is nobody to thank.
        Teacher(call);
        // Remove fails for a rank that isn't owed and strikes out one that is, so each entry pays
        // once.
        call.Require(call.Player.bonds.owedThanks.Remove(call.Int("lv")), Result.TeacherRankNotAchieved);
        PayCoins(call, "rankup_thanks_reward", ThanksCoins);
    }

    static void Graduate(Call call)
    {
        var (player, bond) = (call.Player, Teacher(call));
        call.Require(HasGraduated(call), Result.TeacherRankNotAchieved);
        PayCoins(call, "graduate_thanks_reward", GraduationCoins);
        PartFromTeacher(call, bond);
        TellTeacher(call);
        if (call.Int("friend") != 1 || player.friends.Contains(bond.uid))
            return;
        // The graduation stands even when the friend list is full; the client is only told that
        // the friendship failed.
        if (player.friends.Count < player.user.friendMax)
            People.Befriend(call, bond.uid);
        else
            call.Answer["offer_err_type"] = 1;
    }

    static void CallTeacher(Call call)
    {
        var bonds = call.Player.bonds;
        call.Require(!HasCheered(call, Teacher(call)), Result.TeacherResetReject);
        call.Require(bonds.callDay != bonds.day, Result.TeacherAlreadyCheered);
        bonds.callDay = bonds.day;
        PayCoins(call, "cheer_reward", CheerCoins);
    }

    static void LeaveTeacher(Call call)
    {
        call.Require(MayLeave(call, Teacher(call)), Result.TeacherResetReject);
        PartFromTeacher(call, Teacher(call));
        TellTeacher(call);
    }

    static void PartFromTeacher(Call call, Bond bond)
    {
        // Thanks not yet given are lost with the bond. Apply refuses this teacher until the player
        // has parted from another one.
        var bonds = call.Player.bonds;
        (bonds.teacher, bonds.formerTeacher, bonds.owedThanks) = (null, bond.uid, []);
    }

    /// <summary>A student who has fought gets a present with the cheer.</summary>
    static void PlayTeacher(Call call, Bond bond)
    {
        var (bonds, temper) = (call.Player.bonds, TemperOf(call, bond));
        // A graduated student isn't left, so that they can still thank through Graduate, which
        // needs a teacher.
        if (temper == Temper.Restless && IsOverdue(call, bond.fought, Setting(call).disciple_resetable_noplay_interval) && !HasGraduated(call))
        {
            PartFromTeacher(call, bond);
            bonds.isLeftByTeacher = true;
            return;
        }
        // cheered and succeeded stay as they are, so wins add up and the interval that MayLeave
        // measures keeps growing.
        if (temper == Temper.Idle)
            return;
        var rewards = DailyRewards(call);
        // Day 20003 with 7 rewards gives index 4. comment_list is read at the same index, so it
        // must be as long as list.
        var chosen = bonds.day % rewards.list.Length;
        var letter = bond.succeeded > 0
            ? new Letter(bond.uid, [rewards.comment_list[chosen], $"上次以來贏了{bond.succeeded}場戰鬥"], rewards.list[chosen])
            : new Letter(bond.uid, ["休息也是修行。休息完了就出發吧！", "完成戰鬥的話，隔天還會收到禮物"], null);
        if (letter.item is not null)
            Rewards.Send(call.Player, letter.item, "師父送來的禮物");
        bonds.cheers.Add(letter);
        (bond.cheered, bond.succeeded) = (call.Now, 0);
    }
}
