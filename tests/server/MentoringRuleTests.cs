/*
 * Sends teacher and student requests that break a rule and compares the result codes, where 0
 * means accepted. Each test runs one account through a fixed order of calls, since a code depends
 * on what was accepted before. Days pass by moving the server's clock and logging in again.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What the server refuses of teachers and students, which no screen would ask for.</summary>
public sealed class MentoringRuleTests : IDisposable
{
    const int Keen = 9000004, Idle = 9000007, FirstStudent = 9000001;

    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    GameServer Start(string account) =>
        TestWorld.StartSample(_folder, account);

    [Fact]
    public void A_student_has_one_teacher_and_is_paid_only_for_what_is_due()
    {
        using var server = Start("student");
        using var client = new WireClient(server);
        client.LogIn();
        int[] Ask(params string[] paths) => [.. paths.Select(path => client.Result("/teacher/" + path))];

        // Cheering fails without a teacher (2506), the first applicant is turned down (2501), the
        // second accepted, and then a further teacher is refused (2502).
        Assert.Equal([2506, 2501, 0, 2502], Ask("cheer_by_disciple", $"apply?tid={FirstStudent}", $"apply?tid={Idle}", $"apply?tid={Keen}"));
        Assert.Equal([2512, 2512, 2512, 2507], Ask("thanks_achievement?lv=5", "thanks_graduate?friend=0", "toggle_acceptance?accept=1", "cheer_by_disciple"));
        server.Clock.Now += Calendar.DaySeconds;
        client.LogIn();
        // On the day of the application cheering got 2507. A day later it works once, and a repeat
        // gets 2509.
        Assert.Equal([0, 2509, 2507], Ask("cheer_by_disciple", "cheer_by_disciple", "reset_from_disciple"));
    }

    [Fact]
    public void A_teacher_sends_rewards_of_the_table_to_own_students_once_a_day()
    {
        using var server = Start("teacher");
        using var client = new WireClient(server);
        client.LogIn();
        client.Result("/teacher/toggle_acceptance?accept=1&only_friend=0");
        server.Clock.Now += Calendar.DaySeconds;
        client.LogIn();
        // With times above 1 the same reward stands several times in a single request, which must
        // not get round the daily limit.
        int Send(int uid, int idx, int times = 1) => client.Result("/teacher/rewards_daily_achievement",
            ("present", $"[{string.Join(',', Enumerable.Repeat($$"""{"uid":{{uid}},"tid":1,"idx":{{idx}},"category":0}""", times))}]"));

        server.Clock.Now += Calendar.DaySeconds;
        // The rewards are refused with 2515 until the teacher has confirmed the student.
        Assert.Equal((2515, 0), (Send(FirstStudent, 0), client.Result("/teacher/confirm_disciple")));
        // Somebody else's student, an idx outside the table and a doubled entry are refused. They
        // must not use up the day, since the single reward after them succeeds and only its repeat
        // gets 2505.
        Assert.Equal([2508, 2516, 2508, 0, 2505], [Send(Keen, 0), Send(FirstStudent, 3), Send(FirstStudent, 0, times: 2), Send(FirstStudent, 2), Send(FirstStudent, 2)]);
        Assert.Equal(2507, client.Result($"/teacher/reset_from_teacher?did={FirstStudent}"));
    }
}
