using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>What a new player's first days bring, by the server's own rules.</summary>
public sealed class FirstWeekTests
{
    const int FreeQuests = 10, DrillsADay = 3;

    readonly Wayfarer _player = new();

    [Fact]
    public void Who_only_follows_the_story_is_held_up_by_no_first_mission()
    {
        // The missions come with the login before the first battle.
        _player.Await(() => this);

        _ = _player.Play(Wayfarer.Goals.Where(static goal => goal.Quest.IsMain)).Count();

        var open = _player.Player.mission.Values.Where(static one => Wayfarer.World.Missions[one.mission_id].IsStart && one.status == Missions.Running);
        Assert.Equal([FreeQuests], open.Select(static one => one.mission_id));
    }

    /// <summary>Its plays are counted from the first story's end, each day's three.</summary>
    [Fact]
    public void The_drill_opens_the_vortexes_on_its_first_day_and_the_duel_gate_within_the_week()
    {
        _ = _player.Play(Wayfarer.Goals.Where(static goal => goal.Quest.IsMain)).Count();

        Assert.Equal(1, DaysUntil(Vortexes.OpenRank));
        // From then on a full bar must not pay for the rank that fills it again.
        var (user, levels) = (_player.Player.user, Wayfarer.World.Levels);
        Assert.InRange(levels.exp_per_ap * user.staminaMax, 0, user.next_exp - 1);
        Assert.InRange(1 + DaysUntil(120), 3, 5);
    }

    int DaysUntil(int rank)
    {
        var plays = -1;
        _player.TrainUntil(() => ++plays >= 0 && _player.Player.user.lv >= rank);
        return (plays + DrillsADay - 1) / DrillsADay;
    }
}
