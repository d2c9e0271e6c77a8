/*
 * Pays, after a win, the guest of a quest and the goals met at the battle's difficulty. OnWin
 * merges the goals reached earlier with those that IsMet finds now, keeps the result in the
 * player's progress and pays only for the difference. IsMet judges by the battle, the party's
 * cards and the counts that the client sends with the result.
 */
namespace Veylorn.Server;

/// <summary>A quest of the later stories sets three goals for each difficulty, and may bring its guest along. Each is paid once.</summary>
public sealed class QuestMissions : Feature
{
    /// <summary>
    /// Goals 15 to 19 ask for a number of members of job 0 to 4.
    /// </summary>
    const int MostMissions = 3, FirstJobCount = 15, Jobs = 5;

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        var (player, world) = (call.Player, call.World);
        if (world.Quests.GetValueOrDefault(battle.quest) is not { } quest || player.quest.GetValueOrDefault(battle.quest) is not { } progress)
            return;
        // Stands before the search for goals, so a quest without any still gives its guest, at
        // whatever difficulty it is won.
        if (quest.pickup_character >= 1 && !progress.pickup_reward)
        {
            progress.pickup_reward = true;
            Pay("pickup_reward", new() { type = ItemKind.Card, id = quest.pickup_character, val = 1 });
        }
        if (Array.Find(quest.mission_list, goals => goals.difficulty_kind == battle.difficulty) is not { } set)
            return;

        var report = ReportOf(call);
        var reached = progress.At(battle.difficulty) ??= new();
        var before = reached.mission ?? [];
        // A goal once met stays met. The marks go by position, so reordering a quest's goals would
        // hand them to other goals.
        reached.mission = [.. set.mission.Take(MostMissions).Select((goal, i) => before.ElementAtOrDefault(i) || IsMet(call, battle, report, goal))];
        // If one goal was met before and two are now, one is gained and clear_reward is paid once.
        var gained = reached.mission.Count(met => met) - before.Count(met => met);
        if (gained > 0 && set.clear_reward is { } each)
            Pay("q_mission_clear_reward", each.Times(gained));
        // Asking for a gain keeps the bonus to the win that completes the set; later wins gain
        // nothing.
        if (gained > 0 && reached.mission.All(met => met) && set.all_clear_reward is { } bonus)
            Pay("q_mission_all_clear_reward", bonus);

        void Pay(string key, ItemRef item)
        {
            Rewards.Give(world, player, item);
            earns[key] = item;
        }
    }

    static bool IsMet(Call call, Battle battle, BattleCounts report, QuestGoal goal)
    {
        // Places without a card or a known character are left out, and the goals judge the members
        // that remain.
        var cards = battle.party.Select(call.Player.Card).OfType<OwnedCard>().ToList();
        var party = cards.Select(card => call.World.Characters.GetValueOrDefault(card.id)).OfType<CharacterRow>().ToList();
        var skills = report.sc.Values.Sum(count => (long)count);
        // Goal 6 fails when bt is 0; with param 6000 it admits 6000 but not 6001. Goal 0 is always
        // met, an unknown one never.
        return goal.id switch
        {
            1 => call.Int("s") == 1,
            2 => skills == 0,
            3 => call.Int("d") == 1,
            4 => battle.continues == 0,
            5 => party.Sum(member => member.cost) <= goal.param,
            6 => call.Int("bt") is > 0 and var hundredths && hundredths <= goal.param,
            7 => party.TrueForAll(member => member.jobtype == goal.param),
            8 => party.TrueForAll(member => call.World.Weapons.GetValueOrDefault(member.weaponid)?.type == goal.param),
            9 => party.TrueForAll(member => member.rarity <= goal.param),
            10 => report.udj > 0,
            11 => party.TrueForAll(member => member.home == goal.param),
            12 => skills >= goal.param,
            13 => report.sc.Any(chain => chain.Key >= goal.param && chain.Value > 0),
            14 => report.md >= goal.param,
            >= FirstJobCount and < FirstJobCount + Jobs => party.Count(member => member.jobtype == goal.id - FirstJobCount) >= goal.param,
            _ => goal.id == 0,
        };
    }

    /// <summary>
    /// Without a report all counts are zero.
    /// </summary>
    static BattleCounts ReportOf(Call call) => string.IsNullOrEmpty(call.Text("mission")) ? new() : call.Json<BattleCounts>("mission");

    /// <summary>What the client has counted during the battle.</summary>
    sealed class BattleCounts
    {
        /// <summary>Skills by their place in a chain.</summary>
        public Dictionary<int, int> sc { get; set => field = value ?? []; } = [];

        /// <summary>Skills learnt from another card, and the hardest blow.</summary>
        public int udj { get; set; }
        public int md { get; set; }
    }
}
