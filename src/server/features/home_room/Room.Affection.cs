/*
 * Turns a touched heart or a given present into affection for the character and light for the
 * mirror. TouchHeart and GivePresent both go through Resident, which refuses a day that has passed
 * or a character who does not live there, then take their price and end in Please. Please settles
 * the room again, so touching the last heart can bring in new residents within the same request.
 */
namespace Veylorn.Server;

// Hearts and presents.
public sealed partial class Room
{
    const int PointsOfHeart = 40, LightOfHeart = 100, PointsOfGrade = 30, LightOfGrade = 10, VipFactor = 3, WishFactor = 2, MostAtOnce = 10;

    static void TouchHeart(Call call)
    {
        var (home, cid, factor) = (call.Player.home, Resident(call), IsVip(call) ? VipFactor : 1);
        // Remove both checks that a heart waits and uses it up, so a second touch is refused.
        call.Require(home.hearts.Remove(cid), Result.RoomNoHeart);
        home.charge -= ChargeOfHeart;
        home.heartsGiven++;
        // At rank 3 with the pass, a heart brings (40 + 2) * 3 = 126 points and 300 light.
        Please(call, cid, (PointsOfHeart + Rank(call.Player).AffectionBonus) * factor, LightOfHeart * factor);
    }

    static void GivePresent(Call call)
    {
        var (cid, itemId, count) = (Resident(call), call.Int("ii"), call.Int("c"));
        call.Require(count is > 0 and <= MostAtOnce, Result.WrongFormat);
        var present = Array.Find(call.World.Presents, row => row.item_id == itemId && row.open <= call.Now) ?? throw new Refusal(Result.RoomNoPresent);
        Rewards.PayItem(call, itemId, count);

        // Counted under the character's source, so that cards with the same source share one
        // tally.
        var (given, source) = (call.Player.home.presentsGiven, call.World.SourceOf(cid));
        given.TryAdd(source, []);
        given[source][itemId] = given[source].GetValueOrDefault(itemId) + count;
        // The factor applies once, even to an item that is both the wish and the week's favourite:
        // three wished items of grade 2 are worth 2 * 3 * 2 = 12, which makes 360 points and 120
        // light.
        var worth = present.grade * count * (itemId == WishOf(call, cid) || itemId == BoomItem(call.World, call.Now) ? WishFactor : 1);
        Please(call, cid, worth * PointsOfGrade, worth * LightOfGrade);
    }

    static int Resident(Call call)
    {
        call.Require(call.Player.home.day == DayOf(call.Now), Result.RoomDayChanged);
        call.Require(call.Player.home.residents.Contains(call.Int("cid")), Result.RoomNoResident);
        return call.Int("cid");
    }

    static void Please(Call call, int cid, int points, int light)
    {
        Affection.Gain(call.Player, call.World.SourceOf(cid), points);
        call.Player.home.gauge = Math.Min(call.Player.home.gauge + light, call.World.Constants.universe_quest_gauge_max);
        // This comes after the touched heart has been paid for, because new hearts are drawn from
        // the charge that is left.
        Settle(call);
        TellDeeds(call);
    }

    /// <summary>Their favourite; those without one have a new wish every day.</summary>
    static int WishOf(Call call, int cid) => call.World.Presents is { Length: > 0 } all
        ? (Array.Find(all, row => row.cid_list.Contains(call.World.SourceOf(cid))) ?? all[(cid + call.Player.home.day) % all.Length]).item_id : 0;

    /// <summary>What everybody wants this week.</summary>
    static int? BoomItem(GameWorld world, int now) => world.Presents is { Length: > 0 } all ? all[Calendar.Day(now - Calendar.Weekday(now) * Calendar.DaySeconds) / 7 % all.Length].item_id : null;

    static string ListPresents(Call call) => call.World.Pages.GetValueOrDefault(PresentHelp)
        + "<table>" + string.Concat(call.World.Presents.Where(row => row.open <= call.Now).Select(row =>
            $"<tr><td>{Html.Prize(call.World, new() { type = ItemKind.Item, id = row.item_id })}</td><td>{Html.Text(row.text)}</td></tr>")) + "</table>";

    /// <summary>The conditions of the furniture shop count them.</summary>
    public static void TellDeeds(Call call) => call.Answer.Add(NodeType.HomeDeeds, Proc.Override, new
    {
        heart_cnt = call.Player.home.heartsGiven,
        quests = call.Player.anomalyWins.Select(quest => new { quest_id = quest.Key, cnt = quest.Value }),
        presents = call.Player.home.presentsGiven.Select(chara => new { src_cid = chara.Key, items = chara.Value.Select(item => new { item_id = item.Key, cnt = item.Value }) }),
    });
}
