/*
 * Moves a player up the normal or the hard tower, with the position kept in that tower's Ladder.
 * Enter checks the party and opens a battle, and Finish either advances the ladder or sends it
 * back to the start of the floor. Skip runs the same Advance in a loop without fighting. Advance
 * collects rewards and points in a Spoils; its callers hand out the items and let AddPoints count
 * the points.
 */
namespace Veylorn.Server;

// Up the floors, by battle or by a skip. Each battle pays its reward once a season, and its points every time.
public sealed partial class Tower
{
    /// <summary>
    /// A quest of difficulty 10 brings 200 points, and its battle is worth 1 + 10 / 4 = 3, since
    /// the division drops the rest.
    /// </summary>
    const int PointsForDifficulty = 20, DifficultyForEffort = 4, MaxPower = 99;

    /// <summary>What some won battles have brought, as the client reads it.</summary>
    sealed class Spoils
    {
        public List<ItemRef> quest_reward = [], floor_reward = [];
        public int add_point;
        public bool point_reward_flag;
    }

    static void Enter(Call call, bool isHard)
    {
        var (player, climb, table) = (call.Player, Running(call), call.World.Tower);
        var ladder = climb.In(isHard);
        call.Require(IsOpen(call), Result.TowerClosed);
        LoseOpenBattle(player);
        call.Require((call.Int("floor"), call.Int("snum")) == (ladder.floor, ladder.quest), Result.TowerWrongQuest);
        // Until the normal tower is cleared, the hard one stays below it: hard floor 0 opens when
        // the normal ladder stands on floor 1.
        call.Require(!isHard || climb.normal.cleared || ladder.floor < climb.normal.floor, Result.TowerHardNotReleased);
        var (form, helper) = (player.towerForms.ElementAtOrDefault(call.Int("pt")) ?? new(), call.Int("fid", -1));
        call.Require(form.main[0] != -1 && form.Members.Concat(form.Supporters).All(idx => player.Card(idx) is not null), Result.NotHaveCards);
        People.RequireHelper(call, helper);
        foreach (var member in form.Members)
            Searches.RequireAtHome(call, member);
        EntryLimits.Require(call, table.Slots(isHard)[ladder.floor].rules, form);
        // Characters, not cards, are what a floor uses up, so another card of the same character
        // doesn't help. Supporters and the hero count as well.
        int[] climbers = [.. form.Members.Concat(form.Supporters).Select(idx => player.Card(idx)!.id).Append(form.hero).Where(cid => cid > 0)];
        call.Require(!climbers.Intersect(ladder.used).Any(), Result.TowerCharacterUsed);
        if (!isHard)
            TakeTicket(call, ladder);

        var quest = table.Floors(isHard)[ladder.floor].quest_list[ladder.quest];
        ladder.status = Ladder.Status.InBattle;
        player.battle = new() { isHardTower = isHard, climbers = climbers, party = [.. form.Members], helper = helper, worth = 1 + quest.difficulty / DifficultyForEffort };
        call.World.EnemySets[quest.eneset_id].Tell(call, quest.bg, quest.strength, isWide: false);
        Tell(call);
    }

    /// <summary>
    /// Continued means that the run is already paid. Finishing a floor, losing or retiring resets
    /// the status, so the next entry takes a ticket again.
    /// </summary>
    static void TakeTicket(Call call, Ladder ladder)
    {
        if (ladder.status != Ladder.Status.Continued)
            call.Require(call.Player.user.tower_ticket-- > 0, Result.TowerNoTicket);
    }

    /// <summary>A battle counts for the season in which it began, whenever it ends.</summary>
    static void Finish(Call call, bool isHard)
    {
        // Reads the climb directly instead of through Running, which keeps the battle in its own
        // season.
        var (player, spoils) = (call.Player, new Spoils());
        var (battle, ladder, floors) = (player.battle, player.climb.In(isHard), call.World.Tower.Floors(isHard));
        call.Require(battle?.isHardTower == isHard && ladder.status == Ladder.Status.InBattle, Result.BattleAlreadyUsedData);
        if (Battles.End(call))
        {
            // Must come before Advance, which empties the list when the floor ends; otherwise
            // these characters would be barred from the next floor.
            ladder.used.AddRange(battle!.climbers!);
            Advance(player, ladder, floors, spoils);
            foreach (var item in spoils.quest_reward.Concat(spoils.floor_reward))
                Rewards.Give(call.World, player, item);
            AddPoints(call, spoils, isHard);
            Battles.PayOut(call, battle, []);
        }
        else
        {
            var waves = floors[ladder.floor].quest_list[ladder.quest].wave;
            // The record never falls and stays below the full count, as the battle was lost. With
            // 3 waves and a best of 1, a report of 5 gives 2 and a report of 0 leaves 1.
            if (!ladder.HasPaid(ladder.floor, ladder.quest))
                (ladder.bestWave, ladder.bestWaves) = (Math.Clamp(call.Int("wc"), ladder.bestWave, waves - 1), waves);
            ladder.Restart();
        }
        call.Answer["tower_result"] = spoils;
        Tell(call);
    }

    /// <summary>Counts the battle at which the player stands as won.</summary>
    static void Advance(Player player, Ladder ladder, TowerTable.Floor[] floors, Spoils spoils)
    {
        // Whether the battle is still unpaid has to be read before the ladder moves on.
        var (floor, isFirst) = (floors[ladder.floor], !ladder.HasPaid(ladder.floor, ladder.quest));
        var quest = floor.quest_list[ladder.quest];
        spoils.add_point += quest.difficulty * PointsForDifficulty;
        ladder.status = Ladder.Status.Continued;
        var endsFloor = ++ladder.quest == floor.quest_list.Length;
        if (endsFloor)
        {
            // After the top floor the ladder wraps round to floor 0, so the tower can be climbed
            // again for points.
            ladder.floor = (ladder.floor + 1) % floors.Length;
            ladder.Restart();
        }
        if (!isFirst)
            return;
        spoils.quest_reward.Add(quest.reward);
        if (endsFloor)
        {
            spoils.floor_reward.Add(floor.floor_reward);
            player.user.veylorn_power = Math.Min(player.user.veylorn_power + 1, MaxPower);
        }
        // A finished floor leads to floor 0 only by that wrap, so this marks the top. From then on
        // HasPaid is true for every battle.
        ladder.cleared = endsFloor && ladder.floor == 0;
        // A cleared ladder keeps its last battle as the record, with all waves beaten. Otherwise
        // the record moves to the next battle, with none beaten yet.
        if (ladder.cleared)
            (ladder.bestWave, ladder.bestWaves) = (quest.wave, quest.wave);
        else
            (ladder.bestFloor, ladder.bestQuest, ladder.bestWave, ladder.bestWaves) = (ladder.floor, ladder.quest, 0, floors[ladder.floor].quest_list[ladder.quest].wave);
    }

    /// <summary>Only the normal tower has points: its tickets are what limits them.</summary>
    /// <returns>The rewards that they have reached, which go to the presents.</returns>
    static TowerTable.PointReward[] AddPoints(Call call, Spoils spoils, bool isHard)
    {
        var (climb, before) = (call.Player.climb, call.Player.climb.point);
        // Also writes the 0 of the hard tower back, so the client reads what was really counted.
        climb.point += spoils.add_point = isHard ? 0 : spoils.add_point;
        // The old total is left out and the new one included, so no step pays twice: going from
        // 100 to 200 reaches a border of 200, but not one of 100.
        var reached = Array.FindAll(call.World.Tower.Pattern.reward_list, step => before < step.border && step.border <= climb.point);
        foreach (var step in reached)
            Rewards.Send(call.Player, step.ToItem(), $"Veylorn之塔 {step.border:#,##0}pt報酬");
        spoils.point_reward_flag = reached.Length > 0;
        return reached;
    }

    static void Retire(Call call, bool isHard)
    {
        // The floor stays; only its quests start over, with all characters free again.
        Running(call).In(isHard).Restart();
        Tell(call);
    }

    static void Skip(Call call)
    {
        var (player, climb, spoils) = (call.Player, Running(call), new Spoils());
        call.Require(IsOpen(call), Result.TowerClosed);
        LoseOpenBattle(player);
        call.Require(climb.normal.floor < SkipFloor(climb), Result.TowerNothingToSkip);
        TakeTicket(call, climb.normal);
        // Starts at the current quest, so a floor begun by battle is finished first. Battles that
        // were paid before add only points.
        while (climb.normal.floor < SkipFloor(climb))
            Advance(player, climb.normal, call.World.Tower.Floors(isHard: false), spoils);
        // The last floor's end has reset the status. This lets the ticket of the skip cover the
        // next entry, too.
        climb.normal.status = Ladder.Status.Continued;
        foreach (var item in spoils.quest_reward.Concat(spoils.floor_reward))
            Rewards.Send(player, item, "Veylorn之塔 SKIP報酬");
        (call.Answer["present"], call.Answer["skip_result"]) = (AddPoints(call, spoils, isHard: false), spoils);
        Tell(call);
    }
}
