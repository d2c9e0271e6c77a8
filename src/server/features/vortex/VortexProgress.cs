namespace Veylorn.Server;

/// <summary>How far a player has come in one vortex, as the client reads it. The last lap of each kind repeats; only the totals go on.</summary>
public sealed class VortexProgress
{
    public int uzu_id, last_schedule_id, cleared_lv;
    public int[] clear_list = [];
    public int point, lap, total_lap, soul, total_soul, soul_lap, total_soul_lap;

    /// <returns>Whether it is the first time this week.</returns>
    public bool Clear(VortexStage stage)
    {
        cleared_lv = Math.Max(cleared_lv, stage.lv);
        return clear_list[stage.stage - 1]++ == 0;
    }

    /// <returns>The rewards that were passed.</returns>
    public List<ItemRef> AddPoints(VortexRow row, int points)
    {
        List<ItemRef> earned = [];
        for (var reached = point + points; ; point = 0)
        {
            var rewards = row.reward_map[lap].reward_list;
            earned.AddRange(rewards.Where(step => point < step.border && step.border <= reached).Select(step => new ItemRef { type = step.type, id = step.id, val = step.val }));
            if (reached < rewards[^1].border)
            {
                point = reached;
                return earned;
            }
            (reached, lap) = (reached - rewards[^1].border, Math.Min(++total_lap, row.reward_map.Length - 1));
        }
    }

    /// <returns>How often they complete the boss.</returns>
    public int AddSouls(VortexRow row, int pieces)
    {
        var before = total_soul_lap;
        (soul, total_soul) = (soul + pieces, total_soul + pieces);
        while (soul >= row.boss_border[soul_lap])
            (soul, soul_lap) = (soul - row.boss_border[soul_lap], Math.Min(++total_soul_lap, row.boss_border.Length - 1));
        return total_soul_lap - before;
    }
}

public sealed record VortexFight(int Id, int Week, int Stage);

public sealed partial class Battle
{
    public VortexFight? vortex;
}

public sealed partial class Player
{
    public SortedDictionary<int, VortexProgress> vortexes = [];
}

public sealed partial class Profile
{
    public int uzu_key, uzuLastRefilledScheduleId, uzuLastUpdateTime;
}
