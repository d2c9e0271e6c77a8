/*
 * Runs the weekly raid of the player: finding bosses, paying souls to fight them, calling friends
 * and clearing the list. A won quest reaches OnWin, which may add a boss; Enter opens a battle
 * against it and Finish books the damage. The state lives in call.Player.raid, and Settle brings
 * it up to the clock before other code relies on it. Since Settle may put a new state in place at
 * the turn of a round, callers go on with the one it returns. Tell then sends the result to the
 * client.
 */
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>
/// The raid, each week: a prologue from Friday, bosses from Monday to Wednesday, and Thursday to collect. Quests find a boss, souls pay for
/// attacks on it, and its record pays coins.
/// </summary>
public sealed partial class Raids : Feature
{
    /// <summary>
    /// Bosses can be found and fought while DayOf gives 3, 4 or 5; on day 6 only what is left can
    /// be collected.
    /// </summary>
    public const int MainDay = 3, CloseDay = 6;
    const int GoldBox = 3;
    const int FirstDay = 4, Ground = 2000;
    const int PartSeconds = 30, FullSeconds = 60, FullSouls = 3, FirstHp = 36000, MoreHp = 6000, AngerHp = 150000, TopLevel = 30, WinsForFind = 3;
    const float FullRate = 1.5f;

    /// <summary>Seconds until the mascot brings an orb, in either raid.</summary>
    public const int PartMascotSeconds = 22, FullMascotSeconds = 13;

    public static Round RoundOf(int now) => Calendar.RoundOf(now, days: 7, FirstDay);
    public static Round BossDays(int now) => RoundOf(now).Part(MainDay, CloseDay);

    /// <summary>From the first boss to the last reward.</summary>
    public static bool IsOpen(int now) => RoundOf(now).DayOf(now) >= MainDay;
    /// <summary>
    /// Only the raid's own area closes on the last day; quests of other areas are admitted on any
    /// day.
    /// </summary>
    public static bool Admits(GameWorld world, QuestRow quest, int now) => quest.area_id != world.Raid.area_id || RoundOf(now).DayOf(now) < CloseDay;

    /// <summary>
    /// An empty raid name in the world's data switches the whole raid off.
    /// </summary>
    static bool Runs(Call call) => call.World.Raid.name.Length > 0 && !call.Player.IsInTutorial;
    static bool IsFought(Call call) => Runs(call) && RoundOf(call.Now).DayOf(call.Now) is >= MainDay and < CloseDay;

    public override void Map(Routes routes)
    {
        (string Path, Action<Call, OldRaidState> Act)[] paths =
            [("list", (_, _) => { }), ("entry", Enter), ("record", Record), ("call", CallFriends), ("give_up", GiveUp), ("pulled_list", RemoveOld)];
        // These routes share one frame: settle, act on the settled state, tell. That is why "list"
        // needs no action of its own. The result route stays outside, because Finish has to book
        // the blow before it settles.
        foreach (var (path, act) in paths)
            routes.Changes("/raid/" + path, call =>
            {
                call.Require(Runs(call), Result.RaidEventFinished);
                act(call, Settle(call));
                Tell(call);
            });
        routes.Changes("/raid/result", Finish);
        routes.Page("raid", RaidPages.Raid);
    }

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay) => Settle(call);

    public override void OnQuit(Call call, Battle battle)
    {
        // Only a battle begun through Enter carries this kind, so quitting another battle returns
        // nothing here.
        if (battle.raid == RaidBattle.Boss)
            Souls.Return(call, battle.souls);
    }

    public override void TellGame(Call call, Dictionary<string, object?> game)
    {
        var (row, round) = (call.World.Raid, RoundOf(call.Now));
        if (Runs(call))
            game["raid"] = new
            {
                raid_id = round.Number, row.name, bg = Ground, row.reward_cid,
                event_start = round.Start, main_start = round.At(MainDay), close = round.At(CloseDay), event_end = round.Next.Start,
                part_time = PartSeconds, full_time = FullSeconds, part_tofla_time = PartMascotSeconds, full_tofla_time = FullMascotSeconds, row.invalid_veypower,
                atk_up = FullRate, hp_up = FullRate, anger_atk_up = FullRate, anger_hp_up = FullRate,
                sp_cards = row.ability.cards.Select(cid => new { cid, row.ability.skill_id }),
                raid_area_quest = call.World.Quests.Values.Where(quest => quest.area_id == row.area_id && Admits(call.World, quest, call.Now)).Select(quest => quest.quest_id),
            };
    }

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        // A skill id of 0 means that the raid has no ability to bind to the round.
        if (world.Raid.ability.skill_id is > 0 and var id)
            Knacks.BindToRound(table, id, RoundOf(now).Number);
    }

    /// <summary>The raid's own quests always find a boss. Whoever has hunted there meets one after other quests too, now and then.</summary>
    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        if (!IsFought(call) || call.World.Quests.GetValueOrDefault(battle.quest) is not { } quest)
            return;
        var state = Settle(call);
        // A boss of the player's own blocks new finds for as long as it is listed, even when it
        // has fallen or run out of time. It has to be recorded or given up first, and wins in the
        // meantime are not counted.
        if (state.HasOwnBoss(call))
            return;
        if (quest.area_id != call.World.Raid.area_id)
        {
            if (!state.hasHunted)
                return;
            // Two wins elsewhere bring nothing, the third finds a boss, and the count starts again
            // from 0.
            state.wins++;
            if (state.wins < WinsForFind)
                return;
        }
        (state.hasHunted, state.wins) = (true, 0);
        Find(call, state, isAnger: false);
        Tell(call);
    }

    /// <summary>Brings the player's raid up to the clock. What an ended round still owes goes to the present box.</summary>
    public static OldRaidState Settle(Call call)
    {
        var (state, round) = (call.Player.raid, RoundOf(call.Now).Number);
        // The others' blows have to be dealt first: they may have felled a boss before its time
        // ran out, and Spoils pays only for fallen ones.
        state.bosses.ForEach(boss => boss.Advance(call.Now));
        if (state.round != round)
        {
            // This must run before Turn, which empties the list. Spoils still counts into the old
            // state, so rewards by number of defeats are sent for these as well.
            foreach (var item in state.bosses.SelectMany(boss => Spoils(call, state, boss).Items))
                Rewards.Send(call.Player, item, "上一次魔神襲來還沒領取的報酬");
            state = call.Player.raid = RaidState.Turn(call.Player, state, round);
        }
        // The remainder gives levels 1 to 3: a finder with uid 7 brings a boss of level 2.
        if (IsFought(call))
            state.Share(call, finder => NewBoss(call, finder, 1 + finder % 3, isAnger: false));
        return state;
    }

    /// <summary>
    /// Levels start at 1. Level 4 has 36000 + 3 * 6000 = 54000 hit points, or 168000 when raging.
    /// Plain enemies repeat in the order of the world's list, which must not be empty. The boss
    /// stays for an hour, but not beyond the end of the round.
    /// </summary>
    static SharedBoss NewBoss(Call call, int finder, int lv, bool isAnger) => new()
    {
        finder = finder, lv = lv, isAnger = isAnger, ends = Math.Min(call.Now + Calendar.Hour, RoundOf(call.Now).End),
        eneid = isAnger ? call.World.Raid.anger_boss : call.World.Raid.bosses[(lv - 1) % call.World.Raid.bosses.Length],
        hpMax = (isAnger ? AngerHp : FirstHp) + (lv - 1) * MoreHp,
    };

    static void Find(Call call, OldRaidState state, bool isAnger)
    {
        // The level follows the player's own recorded defeats: 1 with none, 30 from the 29th on.
        // The raging boss after the third defeat is therefore of level 4.
        var boss = state.Add(NewBoss(call, call.Uid, Math.Min(state.ownDefeats + 1, TopLevel), isAnger));
        call.Answer["raid"] = new { boss_eneid = boss.eneid, boss.lv, anger_flg = isAnger };
    }

    static void Tell(Call call)
    {
        // The state is read from the player, so the caller must have settled before.
        var state = call.Player.raid;
        // The first border above the count is taken, which is the nearest one only if the rows are
        // in ascending order. Past the last border the client gets 0 and no reward.
        var next = Array.Find(call.World.Raid.defeats, reward => reward.border > state.smash);
        call.Answer.Add(NodeType.RaidBosses, Proc.Replace, state.bosses.ConvertAll(boss =>
            new Dictionary<string, object>(boss.Tell(call, call.World.Raid.comment)) { ["validtime"] = boss.ends, ["smashed"] = boss.IsDown() }));
        call.Answer.Add(NodeType.RaidDefeats, Proc.Replace, new { state.smash, next = next?.border ?? 0, next_reward = next?.item });
        call.Answer.Add(NodeType.Counters, Proc.Override, StateNodes.Counters(call.Player));
    }

    static void Enter(Call call, OldRaidState state)
    {
        var (boss, souls) = (state.Boss(call, Result.RaidNoBoss), call.Int("use"));
        // A plain boss takes 1 soul for 30 seconds or 3 for 60, and 2 are refused. A raging one
        // takes none for 30 seconds or 1 for 60.
        var isFull = souls == (boss.isAnger ? 1 : FullSouls);
        call.Require(isFull || souls == (boss.isAnger ? 0 : 1), Result.RaidInvalidSouls);
        // IsOver is also true for a fallen boss, so this check has to come first, or the player
        // would read that the boss had left.
        call.Require(!boss.IsDown(), Result.RaidBossDown);
        call.Require(!boss.IsOver(call.Now), Result.RaidBossGone);
        // Souls are spent only after the checks on the boss and the amount have passed.
        Souls.Spend(call, souls);
        RaidBattles.Begin(call, RaidBattle.Boss, boss.id, souls,
            new { boss.eneid, wait = 1, pz = 1, hp = 100, attack = 60 + 8 * boss.lv, hpCrnt = boss.Hp(), boss.hpMax, treasure = GoldBox },
            new
            {
                strength = 1, timelimit = isFull ? FullSeconds : PartSeconds, atk_up = FullRate, hp_up = FullRate,
                anger_strength = 1 + boss.Strength() / 100f, anger_preset_mana_num = boss.Mana(),
            });
    }

    static void Finish(Call call)
    {
        // End refuses a result that does not belong to the battle under way. Whether it was won is
        // ignored, because damage from a lost battle counts too.
        RaidBattles.End(call, RaidBattle.Boss);
        // Before the round is settled: a last blow after its end still counts.
        var boss = call.Player.raid.bosses.Find(one => one.id == call.Int("bid"));
        // Allies whose blows were due strike first, and the player's damage is then limited to the
        // hit points they left. If the boss is no longer listed, the blow is dropped.
        boss?.Advance(call.Now);
        boss?.TakeResult(call);
        Settle(call);
        Tell(call);
    }

    static SharedBoss OwnBoss(Call call, OldRaidState state)
    {
        // A fallen boss is refused, so that it can't be given up in place of being recorded.
        var boss = state.Boss(call, Result.RaidNoBoss);
        call.Require(boss.finder == call.Uid, Result.RaidNotOwnBoss);
        call.Require(!boss.IsDown(), Result.RaidBossDown);
        return boss;
    }

    static void CallFriends(Call call, OldRaidState state)
    {
        var (boss, constants) = (OwnBoss(call, state), call.World.Constants);
        call.Require(!boss.IsOver(call.Now), Result.RaidBossGone);
        boss.CallFriends(call, boss.isAnger ? constants.raid_anger_rescue_max : constants.raid_rescue_max);
    }

    /// <summary>
    /// Time is not checked, so the finder can also drop an undefeated boss whose hour has passed.
    /// </summary>
    static void GiveUp(Call call, OldRaidState state) => state.bosses.Remove(OwnBoss(call, state));

    static void RemoveOld(Call call, OldRaidState state)
    {
        const int AtOnce = 10;
        // Fallen bosses that the player struck stay, because their coins are still to be collected
        // through Record.
        var gone = state.bosses.Where(boss => boss.finder != call.Uid && boss.IsOver(call.Now) && !(boss.IsDown() && boss.ScoreOf(call.Uid) is not null));
        // The set is filled before RemoveAll starts, since the query above reads the very list
        // that is being changed.
        state.bosses.RemoveAll(gone.Take(AtOnce).ToHashSet().Contains);
    }
}
