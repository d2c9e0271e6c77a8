namespace Veylorn.Server;

/// <summary>
/// The point races, each on an area of its own: the mop-up in the exchange's week, and the cover event in the week after.
/// Each AP spent there brings points. Every third win begins a fever or a rush, which doubles them.
/// </summary>
public sealed class Covers : Feature
{
    public const int FeverFruit = 4;
    const int PointsForAp = 25, WinsForBonus = 3, BonusRate = 2, FeverSeconds = 600, RushBattles = 2, NormalFever = 1;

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

    public static bool Admits(GameWorld world, QuestRow quest, int now) =>
        Array.Find(world.Covers, row => row.area_id == quest.area_id)?.RoundOf(now).Contains(now) ?? true;

    /// <summary>The last result in each race, for the story book. Nobody else runs, so there is no rank.</summary>
    public static IEnumerable<object> Results(Call call) => call.Player.covers.Select(race => new { cover_id = race.Key, point = race.Value.total, rank = 0 });

    public static void UseFruit(Call call)
    {
        var row = Running(call);
        call.Require(row is { is_mop_up: false }, Result.ItemCannotUse);
        Rewards.PayItem(call, FeverFruit, 1);
        BeginFever(call, RaceFor(call, row!));
        Tell(call, []);
    }

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        var player = call.Player;
        foreach (var row in call.World.Covers)
        {
            var quests = call.World.Quests.Values.Where(quest => quest.area_id == row.area_id).Select(quest => quest.quest_id).ToList();
            if (row == Running(call))
                quests.ForEach(id => Quests.Offer(call.World, player, id));
            else if (player.places.Remove(row.area_id))
                quests.ForEach(id => player.quest.Remove(id));
        }
    }

    public override void TellGame(Call call, Dictionary<string, object?> game)
    {
        if (Running(call) is not { } row)
            return;
        var round = row.RoundOf(call.Now);
        game["cover"] = new
        {
            cover_id = row.CoverId(call.Now), row.area_id, row.name, row.is_mop_up, row.info_list, normal_fever = BonusRate, great_fever = BonusRate,
            dist_start = round.Start, dist_end = round.End, event_start = round.Start, main_start = round.Start, event_end = round.End,
            point_list = call.World.PointKinds.Where(_ => row.is_mop_up).ToDictionary(kind => $"point{kind.point_type}", kind => new { name = kind.point_name, icon = kind.icon_bndl }),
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
        var race = RaceFor(call, row);
        var (before, rate) = (race.total, race.rush > 0 || race.feverEnd > call.Now ? BonusRate : 1);
        race.total += battle.stamina * PointsForAp * rate;
        race.rush = Math.Max(race.rush - 1, 0);
        if (row.is_mop_up)
            Exchange.PayWin(call, rate);
        if (++race.wins % WinsForBonus == 0)
        {
            if (row.is_mop_up)
                (race.rush, call.Answer["rush"]) = (RushBattles, true);
            else
                BeginFever(call, race);
        }
        ItemRef[] won = [.. row.rewards.Where(step => before < step.points && step.points <= race.total).Select(step => step.item)];
        foreach (var item in won)
            Rewards.Give(call.World, call.Player, item);
        Tell(call, won);
    }

    static CoverRow? Running(Call call) => call.Player.IsInTutorial ? null : Array.Find(call.World.Covers, row => row.RoundOf(call.Now).Contains(call.Now));
    static CoverRow? RaceOf(Call call, Battle battle) => Running(call) is { } row && call.World.Quests.GetValueOrDefault(battle.quest)?.area_id == row.area_id ? row : null;
    static CoverRace RaceFor(Call call, CoverRow row) => call.Player.covers[row.id] = Standing(call, row);

    static CoverRace Standing(Call call, CoverRow row) => row.RoundOf(call.Now).Number is var round && call.Player.covers.GetValueOrDefault(row.id) is { } race && race.round == round
        ? race : new() { round = round };

    static void BeginFever(Call call, CoverRace race) => (race.feverEnd, call.Answer["fever"]) = (call.Now + FeverSeconds, $"{FeverSeconds / 60}分鐘內，戰功變成{BonusRate}倍！");

    static void Tell(Call call, ItemRef[] won)
    {
        if (Running(call) is not { } row)
            return;
        var race = Standing(call, row);
        var next = Array.Find(row.rewards, step => step.points > race.total);
        call.Answer.Add(NodeType.Cover, Proc.Replace, new
        {
            cover_id = row.CoverId(call.Now), total_point = race.total, point = call.Player.exchangePoints.ToDictionary(kind => $"point{kind.Key}", kind => kind.Value),
            next = next?.points ?? 0, next_reward = new { item_list = next is null ? [] : new[] { next.item } },
            fever = new { type = NormalFever, val = BonusRate, validtime = race.feverEnd }, rush = new { validcnt = race.rush },
            text = won.Length > 0 ? row.name : "", event_pt_reward_list = won,
        });
    }
}

public sealed class CoverRow
{
    const int RacesInRound = 10;

    public sealed class Step
    {
        public int points;
        public ItemRef item = new();
    }

    /// <summary>That of its book and its dramas.</summary>
    public int id;
    public int area_id;
    public string name = "";
    public bool is_mop_up;
    public string[]? info_list;
    public Step[] rewards = [];

    public Round RoundOf(int now) => Exchange.RoundOf(is_mop_up ? now : now - Exchange.OpenDays * Calendar.DaySeconds) is var hunt && is_mop_up ? hunt : hunt with { Start = hunt.At(hunt.Days) };

    /// <summary>The client shows the opening once for each of these.</summary>
    public int CoverId(int now) => RoundOf(now).Number * RacesInRound + id;
}

public sealed class CoverRace
{
    public int round, total, wins, feverEnd, rush;
}

public sealed partial class GameWorld
{
    public CoverRow[] Covers => field ??= PlayOr<CoverRow[]>("covers", []);
}

public sealed partial class Player
{
    public SortedDictionary<int, CoverRace> covers = [];
}
