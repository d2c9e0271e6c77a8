/*
 * Runs the races by the clock: Running picks the row whose round contains the present time, and
 * nothing stores which race is on. OnLogin offers or withdraws the quests, OnWin adds points,
 * starts bonuses and pays rewards, and Tell reports the standing to the client. Whatever changes a
 * record gets it from RaceFor, which first brings it to the right round; whatever only reads uses
 * Standing. A battle belongs to the race that ran when it was entered, so OnWin may work with a
 * time earlier than now.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>
/// The point races, each on an area of its own: the mop-up in the exchange's week, and the cover event in the week after.
/// Each AP spent there brings points, and each guide in the party a fifth more, and so does whoever carries the event's own weapon. Every third win begins a fever or a rush, which doubles them; a fever within a fever is a great one.
/// The first day is the prologue, with one town and neither of these.
/// </summary>
public sealed class Covers : Feature
{
    const int PointsForAp = 25, GuidePercent = 20, WinsForBonus = 3, BonusRate = 2, GreatRate = 3, FeverSeconds = 600, RushBattles = 2;
    const int NormalFever = 1, GreatFever = 2, ProloguePlace = 1;

    public override void Map(Routes routes)
    {
        routes.Reads("/event/data", call => Tell(call, []));
        foreach (var kind in new[] { "prologue", "opening" })
            routes.Reads($"/event/{kind}", call =>
            {
                var row = Running(call) ?? throw new Refusal(Result.DramaNotExist);
                (call.Answer["drama"], call.Answer["title"]) = (call.World.EventDrama(row.id, kind) ?? throw new Refusal(Result.DramaNotExist), row.name);
            });
    }

    /// <summary>
    /// A quest in an area without a race is admitted here. In a race's area the round must be
    /// running, and on the prologue day only place 1 is open.
    /// </summary>
    public static bool Admits(GameWorld world, QuestRow quest, int now) =>
        Array.Find(world.Covers, row => row.area_id == quest.area_id) is not { } race
        || race.RoundOf(now).Contains(now) && (quest.place_id == ProloguePlace || !race.IsPrologue(now));

    /// <summary>
    /// A quest without a positive senkoupt needs no points. One that has it but lies in no race's
    /// area is refused, as no total could meet it.
    /// </summary>
    public static bool HasPointsFor(GameWorld world, Player player, QuestRow quest, int now) =>
        quest.flag is not { senkoupt: > 0 and var needed } || Array.Find(world.Covers, row => row.area_id == quest.area_id) is { } race && Standing(player, race, now).total >= needed;

    public static bool IsOver(GameWorld world, QuestRow quest, int now) => Array.Exists(world.Covers, row => row.area_id == quest.area_id && !row.RoundOf(now).Contains(now));

    /// <summary>The last result in each race, for the story book. Nobody else runs, so there is no rank.</summary>
    public static IEnumerable<object> Results(Call call) => call.Player.covers.Select(race => new { cover_id = race.Key, point = race.Value.total, rank = 0 });

    /// <summary>Gives AP like the plain fruit, and begins a fever, or makes the running one longer. "prm" says that the player expects the latter.</summary>
    public static void UseFruit(Call call)
    {
        var row = Running(call);
        // The pattern also fails on null, so row is known to be set below. The checks come before
        // the payment, so that a refused request reaches neither the payment nor the fever.
        call.Require(row is { is_mop_up: false } && !row.IsPrologue(call.Now), Result.ItemCannotUse);
        var race = RaceFor(call, row!, call.Now);
        call.Require(race.HasFever(call.Now) || call.Int("prm", 0) == 0, Result.ItemFeverFinished);
        Rewards.PayItem(call, ItemId.SuperApFruit, 1);
        ActionPoints.Gain(call, call.Player.user.staminaMax);
        // Lengthening adds to the end and leaves the rate as it is. BeginFever here would turn the
        // running fever into a great one.
        if (race.HasFever(call.Now))
            race.feverEnd += FeverSeconds;
        else
            BeginFever(call, race);
        Tell(call, []);
    }

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        if (world.Covers.Length > 0)
            table("coverinfo")["cover_info"] = JsonSerializer.SerializeToNode(world.Covers.Select(row => new
            {
                cover_id = row.CoverId(now), meta_quest_list = row.tools, sp_cards = row.sp_cards.Select(cid => new { cid, skillid = row.skill }), row.start_quest,
            }), Answer.Json);
        foreach (var row in world.Covers.Where(row => row.point_skill > 0))
            Knacks.BindToRound(table, row.point_skill, row.CoverId(now));
    }

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        var player = call.Player;
        foreach (var row in call.World.Covers)
        {
            player.places.Remove(row.area_id);
            // Each quest of the area is either offered or removed, so quests of a past round don't
            // linger. In the tutorial Running is null, and all of them go.
            foreach (var quest in call.World.Quests.Values.Where(quest => quest.area_id == row.area_id))
                if (row == Running(call) && Admits(call.World, quest, call.Now) && Quests.IsDue(player, quest))
                    Quests.Offer(call.World, player, quest.quest_id);
                else
                    player.quest.Remove(quest.quest_id);
        }
    }

    public override void TellGame(Call call, Dictionary<string, object?> game)
    {
        if (Running(call) is not { } row)
            return;
        var round = row.RoundOf(call.Now);
        // The list of point kinds is empty for the cover event, since only a mop-up has them.
        game["cover"] = new
        {
            cover_id = row.CoverId(call.Now), row.area_id, row.name, row.is_mop_up, row.info_list, row.sp_cards, row.reward_cid, normal_fever = BonusRate, great_fever = GreatRate,
            dist_start = round.Start, dist_end = round.End, event_start = round.Start, main_start = row.MainStart(call.Now), event_end = round.End,
            point_list = call.World.PointKinds.Where(_ => row.is_mop_up).ToDictionary(kind => $"point{kind.point_type}", kind => Prey.Describe(row, kind)),
        };
    }

    public override void TellProgress(Call call) => Tell(call, []);

    public override void OnChange(Call call, Player before)
    {
        // A win has told them already, with its rewards.
        if (before.battle is null && !before.exchangePoints.SequenceEqual(call.Player.exchangePoints))
            Tell(call, []);
    }

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        if (RaceOf(call, battle) is not { } row)
            return;
        // The race's last battles count, though they end after it.
        var isLate = !row.RoundOf(Began(call, battle)).Contains(call.Now);
        // A late battle is reckoned at its time of entry, so that round, fever and prologue are
        // those under which it was begun.
        var now = isLate ? battle.entered : call.Now;
        var race = RaceFor(call, row, now);
        // The total is kept from before the win to tell which goals it passes. Fever goes before
        // rush, and the two are never multiplied.
        var (before, rate) = (race.total, race.HasFever(now) ? FeverRate(race) : race.rush > 0 ? BonusRate : 1);
        var guides = Battles.Fighters(call, battle).Distinct().Count(row.sp_cards.Contains);
        // Guides count once per character, but each party card with the weapon skill counts.
        var tools = battle.party.Select(call.Player.Card).OfType<OwnedCard>().Count(card => row.point_skill > 0 && call.World.WeaponSkillOf(card) == row.point_skill);
        // Two guides and one such weapon in a normal fever give 2 * (100 + 3 * 20) = 320 percent.
        // A battle of 10 AP then brings 10 * 25 * 320 / 100 = 800 points. Dividing last keeps the
        // fractions until the end.
        var percent = rate * (100 + (guides + tools) * GuidePercent);
        race.total += battle.StaminaSpent() * PointsForAp * percent / 100;
        // This battle uses up one of the rush before a new one may begin below. In the other
        // order, a fresh rush would lose a battle at once.
        race.rush = Math.Max(race.rush - 1, 0);
        if (row.is_mop_up)
        {
            Exchange.PayWin(call, percent);
            Prey.Pay(call, battle, percent);
        }
        // Late wins and those of the prologue bring points but don't count towards a bonus.
        if (!isLate && !row.IsPrologue(now))
        {
            race.wins++;
            if (race.wins % WinsForBonus == 0)
            {
                if (row.is_mop_up)
                    (race.rush, call.Answer["rush"]) = (RushBattles, true);
                else
                    BeginFever(call, race);
            }
        }
        // The lower bound is exclusive and the upper inclusive, so each goal pays once, even if
        // one win passes several. From 100 to 300 points, goals at 200 and 300 pay, and one at 100
        // has already paid.
        ItemRef[] won = [.. row.Goals.Where(goal => before < goal.Points && goal.Points <= race.total).Select(goal => goal.Item)];
        if (isLate)
        {
            // The client shows nothing of a race that is over.
            foreach (var item in won)
                Rewards.Send(call.Player, item, $"「{row.name}」的戰功報酬");
            return;
        }
        foreach (var item in won)
            Rewards.Give(call.World, call.Player, item);
        Tell(call, won);
    }

    /// <summary>
    /// Null unless a race ran when the battle was entered and the quest lies in its area.
    /// </summary>
    public static CoverRow? RaceOf(Call call, Battle battle) =>
        RunningAt(call, Began(call, battle)) is { } row && call.World.Quests.GetValueOrDefault(battle.quest)?.area_id == row.area_id ? row : null;

    /// <summary>
    /// A battle without a time of entry counts as begun now.
    /// </summary>
    static int Began(Call call, Battle battle) => battle.entered > 0 ? battle.entered : call.Now;

    static CoverRow? Running(Call call) => RunningAt(call, call.Now);
    static CoverRow? RunningAt(Call call, int time) => call.Player.IsInTutorial ? null : Array.Find(call.World.Covers, row => row.RoundOf(time).Contains(time));

    /// <summary>
    /// Returns the record to be changed, stored in the player's covers. If the stored one is of
    /// another round, Turn exchanges it, so points of one round don't run on into the next.
    /// </summary>
    static CoverRace RaceFor(Call call, CoverRow row, int now)
    {
        var (player, round) = (call.Player, row.RoundOf(now).Number);
        if (player.covers.GetValueOrDefault(row.id) is not { } race)
            return player.covers[row.id] = new() { round = round };
        return race.round == round ? race : player.covers[row.id] = player.Turn(row.Key, race.round, race, round, () => new() { round = round });
    }

    static CoverRace Standing(Player player, CoverRow row, int now) => row.RoundOf(now).Number is var round && player.covers.GetValueOrDefault(row.id) is { } race && race.round == round
        ? race : player.Recall(row.Key, round, () => new CoverRace { round = round });

    static int FeverRate(CoverRace race) => race.isGreat ? GreatRate : BonusRate;

    /// <summary>
    /// Both right-hand values are taken before either is assigned, so isGreat depends on the old
    /// fever's end. Max keeps a longer fever: with 900 seconds left it stays at 900, with 200 left
    /// it becomes 600.
    /// </summary>
    static void BeginFever(Call call, CoverRace race)
    {
        (race.isGreat, race.feverEnd) = (race.HasFever(call.Now), Math.Max(race.feverEnd, call.Now + FeverSeconds));
        call.Answer["fever"] = $"{(race.feverEnd - call.Now) / 60}分鐘內，戰功變成{FeverRate(race)}倍！";
    }

    static void Tell(Call call, ItemRef[] won)
    {
        if (Running(call) is not { } row)
            return;
        var race = Standing(call.Player, row, call.Now);
        // A mop-up has points of its own for its shop. The other event opens quests with those that it counts.
        var points = row.is_mop_up ? call.Player.exchangePoints : new() { [0] = race.total };
        // Goals are in order of points, so the first above the total is the next. Once all are
        // reached it is null, and the client gets zeros and an empty list.
        var next = Array.Find(row.Goals, goal => goal.Points > race.total);
        call.Answer.Add(NodeType.Cover, Proc.Replace, new
        {
            cover_id = row.CoverId(call.Now), total_point = race.total, point = points.ToDictionary(kind => $"point{kind.Key}", kind => kind.Value),
            next = next?.Points ?? 0, limited = next?.Left ?? 0, next_reward = new { item_list = next is null ? [] : new[] { next.Item } },
            fever = new { type = race.isGreat ? GreatFever : NormalFever, val = FeverRate(race), validtime = race.feverEnd }, rush = new { validcnt = race.rush },
            text = won.Length > 0 ? row.name : "", event_pt_reward_list = won,
        });
    }
}
