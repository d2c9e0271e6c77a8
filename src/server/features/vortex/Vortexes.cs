/*
 * Carries a vortex battle from entry to pay. Admit decides who may come in, and ProgressIn brings
 * the player's stages to the current week before they are read. Enter takes the keys and notes
 * vortex, week and stage in the battle; Finish pays by that note, not by the request. Keys aren't
 * refilled by a timer: CountKeys works out what is due whenever it is called, so it must run
 * before the keys are compared.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>
/// The vortexes run every week without a gap. A new week brings new keys and another home, and begins the stages anew;
/// points and soul pieces stay.
/// </summary>
public sealed partial class Vortexes : Feature
{
    public const int OpenRank = 50;

    const int Homes = 6, ByItem = 1, PointAbility = 106, AnyVortex = -1;
    const double FirstStrength = 1.4, StrengthPerLevel = 1.05, ShareOfStrangers = 0.85, DamageOfStrangers = 1.15;

    public override void Map(Routes routes)
    {
        routes.Changes("/uzu/opening", Open);
        routes.Changes("/uzu/entry", Enter);
        routes.Changes("/uzu/result", Finish);
        routes.Changes("/user/recover_uzu", RecoverKeys);
        routes.Reads("/user/uzu_help", call => People.ListHelpers(call, NodeType.VortexHelpers));
        routes.Reads("/friend/uzu_help", call => People.ListFriends(call, NodeType.VortexFriends));
        routes.Page("uzu", Page);
    }

    public override void OnQuit(Call call, Battle battle)
    {
        // Gives back what Enter took. The maximum isn't applied here but at the next CountKeys.
        if (battle.vortex is { } fight)
            call.Player.user.uzu_key += call.World.LadderOf(call.World.Vortexes[fight.Id]).use_key;
    }

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay) => CountKeys(call);

    public override void TellAll(Call call) => Tell(call);

    /// <summary>The last week is listed for whoever is still in its battle, and the next for whoever stays logged in.</summary>
    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        var week = Calendar.Week(now);
        foreach (var row in table("uzuinfo")["uzu"]?.AsArray() ?? [])
        {
            var play = world.VortexPlays[(int)row!["uzu_id"]!];
            row["schedule"] = JsonSerializer.SerializeToNode(new[] { week.Previous, week, week.Next }.Select(round => new
            {
                start = round.Start, end = round.End, schedule_id = round.Number, data = new { play.uzu_id, play.pos, play.stage_id, home = HomeOf(play.uzu_id, round.Number) },
            }), Answer.Json);
        }
    }

    public override IEnumerable<string> Bundles(GameWorld world) =>
        world.Vortexes.Values.SelectMany(row => new[] { $"Uzu/Banner_UZU_{row.uzu_id:D2}", $"Uzu/QI_Uzu_chara_{row.boss_id:D5}" });

    /// <summary>
    /// Vortex 3 in week 100: (6 + 100) % 6 + 1 = 5, a week later 6, then 1. Each vortex passes
    /// through the six homes in turn, and those whose ids differ by 3 share one.
    /// </summary>
    static int HomeOf(int uzuId, int week) => (2 * uzuId + week) % Homes + 1;

    static void Open(Call call)
    {
        var row = Admit(call);
        // Called for its effect: it creates the player's entry, without which Tell would leave
        // this vortex out.
        ProgressIn(call, row);
        call.Answer["drama"] = call.World.VortexOpening(row);
        Tell(call);
    }

    static void Enter(Call call)
    {
        var (player, row, week) = (call.Player, Admit(call), Calendar.Week(call.Now).Number);
        // A client still showing another week is refused before any keys are taken, since home and
        // stages have changed.
        call.Require(call.Int("scid") == week, Result.UzuOtherSchedule);
        // ProgressIn has to run before cleared_lv is read, or last week's clears would open this
        // week's stages.
        var (play, ladder, progress) = (call.World.VortexPlays[row.uzu_id], call.World.LadderOf(row), ProgressIn(call, row));
        var stage = Array.Find(ladder.stage_list, stage => stage.stage == call.Int("st")) ?? throw new Refusal(Result.UzuStageNotFound);
        call.Require(progress.cleared_lv >= stage.cleared_lv, Result.UzuStageClosed);
        // Today's keys are added first, so that nobody is refused for keys already due.
        CountKeys(call);
        call.Require(player.user.uzu_key >= ladder.use_key, Result.UzuKeysLack);
        player.user.uzu_key -= ladder.use_key;

        // The vortex remembers a party of its own.
        var (usualParty, battle) = (player.nowFormIdx, Battles.Begin(call));
        (player.uzuFormIdx, player.nowFormIdx) = (player.nowFormIdx, usualParty);
        // No AP are spent, so the level stands for the effort by which a win is paid.
        (battle.vortex, battle.worth) = (new(row.uzu_id, week, stage.stage), stage.lv);
        // The id joins both numbers: vortex 3, stage 7 gives 307. Strength grows in a straight
        // line with the level: 1.4 at level 1, 1.4 + 1.05 * 10 = 11.9 at level 11.
        call.Answer["battleInfo"] = new
        {
            id = row.uzu_id * 100 + stage.stage, timestamp = call.Now, stage.bg, stage.bgm, stage.field_type, chara = "[]",
            eneset = JsonSerializer.Serialize<JsonObject[]>(stage.boss_flag ? [.. play.waves, play.boss_wave] : play.waves, Answer.Json),
            rule = Boosts.AddTo(new JsonObject
            {
                ["strength"] = FirstStrength + StrengthPerLevel * (stage.lv - 1),
                ["hp_down"] = ShareOfStrangers, ["atk_down"] = ShareOfStrangers, ["spd_down"] = ShareOfStrangers, ["def_down"] = DamageOfStrangers,
            }, call),
        };
        Tell(call);
    }

    /// <summary>A battle is paid by the week in which it began, whenever it ends.</summary>
    static void Finish(Call call)
    {
        var (player, battle) = (call.Player, call.Player.battle);
        if (battle?.vortex is not { } fight)
            throw new Refusal(Result.BattleAlreadyUsedData);
        if (!Battles.End(call))
        {
            call.Answer["uzu_result"] = new { };
            return;
        }
        // Taken straight from the player, where Enter has put it. ProgressIn would begin the
        // stages anew if the week had turned during the battle.
        var (row, progress) = (call.World.Vortexes[fight.Id], player.vortexes[fight.Id]);
        var stage = call.World.LadderOf(row).stage_list.First(stage => stage.stage == fight.Stage);
        var points = PointsOf(call, fight, stage, [.. battle.party.Select(player.Card).OfType<OwnedCard>()]);
        // Clear must stand first in the condition, as it also counts the win; behind the test for
        // a reward, a stage without one would go uncounted.
        ItemRef[] first = progress.Clear(stage) && stage.reward is { } reward ? [reward] : [];
        var earned = progress.AddPoints(row, points);
        // Soul pieces among the rewards are split off: they go into the progress and never among
        // the player's items.
        var boxes = earned.Concat(first).ToLookup(item => item is { type: ItemKind.Item, id: ItemId.SoulPiece });
        var souls = (int)boxes[true].Sum(item => item.val);
        // One boss card for each border filled. With borders 30 and 50, 20 pieces in hand and 70
        // new ones: 90 - 30 - 50 leaves 10 and gives two cards.
        var bosses = Enumerable.Repeat(new ItemRef { type = ItemKind.Card, id = row.boss_id }, progress.AddSouls(row, souls)).ToArray();
        foreach (var item in boxes[false].Concat(bosses))
            Rewards.Give(call.World, player, item);
        call.Answer["uzu_result"] = new { add_point = points, add_soul = souls, point_reward = earned.Select(Boxed), first_reward = first.Select(Boxed), boss_reward = bosses.Select(Boxed) };
        Battles.PayOut(call, battle, []);
        Tell(call);
    }

    /// <summary>Each member from the week's home raises them by the stage's rate, and some abilities add their own.</summary>
    static int PointsOf(Call call, VortexFight fight, VortexStage stage, OwnedCard[] party)
    {
        // The home is that of the week the fight began in, not of today.
        var natives = party.Count(card => call.World.Characters[card.id].home == HomeOf(fight.Id, fight.Week));
        // The first entry of skillid is left out and the weapon's skill added. An ability counts
        // if it is for this vortex or for any.
        var knacks = party.SelectMany(card => (card.skillid?.Skip(1) ?? []).Append(call.World.WeaponSkillOf(card))).Select(call.World.Abilities.GetValueOrDefault)
            .Sum(row => row is { ability: PointAbility } && (row.param0 == AnyVortex || row.param0 == fight.Id) ? row.param1 : 0);
        // Integer division drops the fraction: 33 points with one native at a rate of 10 give 33 *
        // 110 / 100 = 36. The abilities' points come on top and aren't raised by the rate.
        return stage.battle_point * (100 + natives * stage.home_rate) / 100 + (int)knacks;
    }

    static ItemRef Boxed(ItemRef item) => item.InChest(item is { IsCard: true } or { id: ItemId.SoulPiece } or { type: ItemKind.Stone } ? 3 : 2);

    static void RecoverKeys(Call call)
    {
        var (user, keys) = (call.Player.user, call.World.VortexKeys);
        call.Require(call.Int("type") == ByItem && call.Int("item_id") == ItemId.VortexKeys, Result.UzuInvalidItem);
        // Has to stand before CountKeys, which sets the id to this week and would make the check
        // pass every time.
        call.Require(user.uzuLastRefilledScheduleId == Calendar.Week(call.Now).Number, Result.UzuKeysReset);
        // Counted before the check for full keys, so that no item is spent when the day's own keys
        // already fill them.
        CountKeys(call);
        call.Require(user.uzu_key < keys.uzu_key_max, Result.UzuKeysFull);
        Rewards.PayItem(call, ItemId.VortexKeys, keys.uzu_key_recover_use);
        user.uzu_key = Math.Min(user.uzu_key + keys.uzu_key_recover_item, keys.uzu_key_max);
    }

    static void CountKeys(Call call)
    {
        // A new week sets the keys to the initial count, whatever was left. Within a week each day
        // since the last count adds its share: 2 keys, three days at 1 a day and a maximum of 5
        // make 5. A second call on the same day finds 0 days and adds nothing.
        var (user, keys, week, today) = (call.Player.user, call.World.VortexKeys, Calendar.Week(call.Now).Number, Calendar.Day(call.Now));
        // A clock that is set back takes no keys away.
        var days = Math.Max(today - Calendar.Day(user.uzuLastUpdateTime), 0);
        user.uzu_key = user.uzuLastRefilledScheduleId != week ? keys.uzu_key_init : Math.Min(user.uzu_key + days * keys.uzu_key_recover_1day, keys.uzu_key_max);
        // For a count made in the day's very first second the client would add that day's keys once more.
        (user.uzuLastRefilledScheduleId, user.uzuLastUpdateTime) = (week, Calendar.StartOf(today) + 1);
    }

    static VortexRow Admit(Call call)
    {
        var row = call.World.Vortexes.GetValueOrDefault(call.Int("uzid")) ?? throw new Refusal(Result.UzuNotFound);
        call.Require(call.Player.user.lv >= OpenRank, Result.UzuRankTooLow);
        // A vortex not yet released gets the same answer as one that doesn't exist.
        call.Require(IsReleased(call, row), Result.UzuNotFound);
        return row;
    }

    /// <summary>
    /// All holds for an empty sequence, so a vortex whose release ids match no story is open from
    /// the start.
    /// </summary>
    static bool IsReleased(Call call, VortexRow row) =>
        call.World.Stories.Where(story => story.type == QuestRow.Chara && row.release_chara_ids.Contains(story.id)).SelectMany(story => story.Quests).All(call.Player.finished.Contains);

    static VortexProgress ProgressIn(Call call, VortexRow row)
    {
        var week = Calendar.Week(call.Now).Number;
        var progress = call.Player.vortexes[row.uzu_id] = call.Player.vortexes.GetValueOrDefault(row.uzu_id) ?? new() { uzu_id = row.uzu_id };
        // Only the stages change with the week; points, souls and laps stay in the same object.
        // Turn needs the old week's number, so last_schedule_id is set after it.
        if (progress.last_schedule_id != week)
        {
            (progress.cleared_lv, progress.clear_list) = call.Player.Turn($"vortex {row.uzu_id}", progress.last_schedule_id, (progress.cleared_lv, progress.clear_list), week,
                () => (0, new int[call.World.LadderOf(row).stage_list.Length]));
            progress.last_schedule_id = week;
        }
        // An update may have given the vortex more or fewer stages and laps.
        Array.Resize(ref progress.clear_list, call.World.LadderOf(row).stage_list.Length);
        (progress.lap, progress.soul_lap) = (Math.Min(progress.lap, row.reward_map.Length - 1), Math.Min(progress.soul_lap, row.boss_border.Length - 1));
        return progress;
    }

    /// <summary>
    /// Lists only vortexes for which ProgressIn has made an entry.
    /// </summary>
    static void Tell(Call call) => call.Answer.Add(NodeType.Vortexes, Proc.Replace, call.Player.vortexes.Values);
}
