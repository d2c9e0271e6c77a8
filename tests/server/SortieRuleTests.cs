/*
 * Sends entries and results of the sortie and the speedrun and compares their codes. The
 * constructor logs the captain in at the start of the next speedrun event, and both tests count
 * their days from there, so that the week and the event number are known.
 */
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What the sortie and the speedrun must refuse, and what no road's clock reaches.</summary>
public sealed class SortieRuleTests : RuleTest
{
    readonly Round _event;

    public SortieRuleTests()
    {
        Start("captain");
        _event = Speedruns.EventOf(_server.Clock.Now).Next;
        LogInAt(_event.Start);
    }

    [Fact]
    public void A_day_has_three_sorties_of_its_own_week()
    {
        LogInAt(_event.At(1));
        var week = Sorties.RoundOf(_event.At(1)).Number;
        int Enter(int id, int damage) => _client.Result($"/sortie/entry?sortie_id={id}&damage={damage}");

        // The two refusals come first and must not count: three entries still succeed before 3405.
        Assert.Equal([3404, 2, 0, 0, 0, 3405], [Enter(week + 1, 1), Enter(week, -1), Enter(week, 1), Enter(week, 1), Enter(week, 1), Enter(week, 1)]);
        LogInAt(_event.At(8));
        // Seven days later the numbers change places: the old week is refused and the next one
        // admitted.
        Assert.Equal((3404, 0), (Enter(week, 1), Enter(week + 1, 1)));
    }

    [Fact]
    public void A_speedrun_needs_its_event_its_hours_and_its_helper_and_ends_once()
    {
        int Enter(int quest, int helper, int events = 0) => _client.Result($"/speedrun/entry?sprunid={_event.Number + events}&qid={quest}&fid=-1&pt=0&hcid={helper}");
        int Win(int quest, int time) => _client.Result($"/speedrun/result?res=1&qid={quest}&bt={time}");

        Assert.Equal([3502, 3503, 3504, 3505, 0], [Enter(1, 1001), Enter(3201001, 1036), Enter(3201001, 1001, events: 1), Enter(3201004, 1036), Enter(3201001, 1001)]);
        // A win for another quest and a time of 0 are refused but leave the battle open, so the
        // third call can still close it; the fourth finds none.
        Assert.Equal([1301, 2, 0, 1301], [Win(3201002, 900), Win(3201001, 0), Win(3201001, 900), Win(3201001, 900)]);
        LogInAt(_event.At(7));
        Assert.Equal(3506, Enter(3201001, 1001));
        // The day's first hour is closed; exactly one hour after its start the entry is admitted.
        LogInAt(_event.At(7) + Calendar.Hour);
        Assert.Equal(0, Enter(3201001, 1001));
    }
}
