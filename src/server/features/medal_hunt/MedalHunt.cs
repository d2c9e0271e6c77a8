/*
 * Pays medals for battles won during a recurring hunt and lets the player exchange them for goods.
 * RoundOf derives the round from the clock alone, so the dates, the medal's picture and the
 * validity of a purse follow from the time. OnWin fills the purse, TellProgress shows it to the
 * client, ShopPage writes the buttons and Buy checks what comes back from them. They reach the
 * purse through PurseOf, which replaces it once a new round has begun. Without goods in medal_hunt
 * there is no hunt.
 */
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>Every two weeks a hunt begins: for ten days each AP spent brings medals, more with those who know names, and for three more they can still be exchanged. Then they are gone.</summary>
public sealed class MedalHunt : Feature
{
    const int RoundDays = 14, FirstDay = 11, HuntDays = 10, ShopDays = 13, MedalsForAp = 5;

    /// <summary>The pictures of so many medals exist; the rounds take them in turn.</summary>
    const int Kinds = 5;

    public static Round RoundOf(int now) => Calendar.RoundOf(now, RoundDays, FirstDay);
    /// <summary>
    /// Differs from RoundOf in length only: number and start stay, so both speak of the same round.
    /// </summary>
    public static Round ShopRound(int now) => RoundOf(now) with { Days = ShopDays };

    public override void Map(Routes routes)
    {
        routes.Reads("/medal/data", TellProgress);
        routes.Changes("/medal/buy", Buy);
        routes.Page("medalshop", ShopPage);
    }

    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        var round = RoundOf(now);
        foreach (var hunt in table("medalinfo")["medal_data"]?.AsArray() ?? [])
        {
            hunt!["medal_id"] = MedalOf(now);
            hunt["event_start"] = round.Start;
            hunt["event_end"] = round.At(HuntDays);
            hunt["dist_start"] = round.Start;
            hunt["dist_end"] = round.At(ShopDays);
        }
    }

    /// <summary>Each hunt is announced once, in place of that day's news.</summary>
    public override void TellGame(Call call, Dictionary<string, object?> game)
    {
        if (IsHunting(call, call.Now))
            game["information"] = new { id = 1, time = RoundOf(call.Now).Start };
    }

    public override void TellProgress(Call call)
    {
        if (call.World.MedalGoods.Length > 0)
            call.Answer.Add(NodeType.Medals, Proc.Replace, new { medal_id = MedalOf(call.Now), cnt = PurseOf(call).medals });
    }

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        // The shop is still open when the hunt's last battles end.
        if (!IsHunting(call, battle.entered > 0 ? battle.entered : call.Now) || battle.stamina < 1)
            return;
        var (hunt, friends) = (call.World.MedalHunt, Battles.Fighters(call, battle).ToHashSet());
        // The friends' rates are added up, not multiplied, and the cast cuts the fraction before
        // the quest's own medals are added: 3 AP with rates of 0.1 and 0.15 make 3 * 5 * 1.25 =
        // 18.75, so 18, and a hoard of 20 brings 38.
        PurseOf(call).medals += (int)(battle.StaminaSpent() * MedalsForAp * (1 + hunt.cards_rate_list.Where(friend => friends.Contains(friend.cid)).Sum(friend => friend.rate)))
            + hunt.append_setting_list.Where(quest => quest.quest_id == battle.quest).Sum(quest => quest.add_medal);
        TellProgress(call);
    }

    public override void Prepare(Call call, PreparedAccount account) => PurseOf(call).medals = account.of_each_item;

    /// <summary>
    /// Round 4 has medal 5, and round 5 has medal 1 again.
    /// </summary>
    static int MedalOf(int now) => RoundOf(now).Number % Kinds + 1;
    static bool IsHunting(Call call, int time) => call.World.MedalGoods.Length > 0 && RoundOf(time).DayOf(time) < HuntDays && !call.Player.IsInTutorial;

    /// <summary>
    /// Use this instead of player.medalPurse, which may still be that of an earlier round. What
    /// Turn returns is stored in the player, so changes to the result are kept.
    /// </summary>
    static MedalPurse PurseOf(Call call)
    {
        var (player, purse, round) = (call.Player, call.Player.medalPurse, RoundOf(call.Now).Number);
        return purse.round == round ? purse : player.medalPurse = player.Turn("medal hunt", purse.round, purse, round, () => new() { round = round });
    }

    static int Left(Call call, MedalGoods goods) => goods.limit - PurseOf(call).bought.GetValueOrDefault(goods.id);

    /// <summary>Of what the page has sent back, only the goods' number and the round count.</summary>
    void Buy(Call call)
    {
        // A page left open since an earlier round sends its old number and is refused, as the
        // medals and limits it shows belong to a purse that has been replaced.
        call.Require(ShopRound(call.Now).Contains(call.Now) && call.Int("round") == RoundOf(call.Now).Number, Result.MedalShopNotExist);
        var goods = Array.Find(call.World.MedalGoods, row => row.id == call.Int("goods")) ?? throw new Refusal(Result.MedalGoodsNotExist);
        var purse = PurseOf(call);
        call.Require(Left(call, goods) > 0, Result.MedalLimitOver);
        call.Require(purse.medals >= goods.price, Result.MedalsNotEnough);
        // The purse changes only after the limit and the price have been checked.
        purse.medals -= goods.price;
        purse.bought[goods.id] = purse.bought.GetValueOrDefault(goods.id) + 1;
        Rewards.Give(call.World, call.Player, goods.item);
        TellProgress(call);
    }

    static string ShopPage(Call call) => "<table><tr><th>商品</th><th>獎牌</th><th>剩餘</th><th></th></tr>" + string.Concat(call.World.MedalGoods.Select(goods =>
    {
        var command = $"Token?text={Html.Escape($"要交換「{goods.name}」嗎？")}&type={(int)goods.item.type}&id={goods.item.id}&val={goods.item.val}"
            + $"&buy_cnt=1&price={goods.price}&point_unit={Html.Escape("枚")}&goods={goods.id}&round={RoundOf(call.Now).Number}";
        // A player with too few medals still sees the button; Buy then answers with
        // MedalsNotEnough.
        var action = Left(call, goods) > 0 ? $"<a class=\"button main\" href=\"game:{Html.Text(command)}\">交換</a>" : "售完";
        return $"<tr><td>{Html.Pictured(goods.item, goods.name)}</td><td align=\"right\">{goods.price}</td>"
            + $"<td align=\"right\">{Left(call, goods)}</td><td align=\"center\">{action}</td></tr>";
    })) + "</table>";
}

public sealed class MedalGoods
{
    public int id, price;
    /// <summary>So often in each hunt.</summary>
    public int limit;
    public string name = "";
    public ItemRef item = new();
}

/// <summary>Who finds more medals, and where more of them lie.</summary>
public sealed class MedalHuntRow
{
    public sealed class Friend
    {
        public int cid;
        public decimal rate;
    }

    public sealed class Hoard
    {
        public int quest_id, add_medal;
    }

    public Friend[] cards_rate_list = [];
    public Hoard[] append_setting_list = [];
}

/// <summary>
/// What one player has in one round. The keys of bought are goods ids, and goods not yet exchanged
/// have no entry.
/// </summary>
public sealed class MedalPurse
{
    public int round, medals;
    public SortedDictionary<int, int> bought = [];
}

public sealed partial class GameWorld
{
    /// <summary>
    /// The first row alone sets the bonuses; without one, both lists are empty and only the AP
    /// count.
    /// </summary>
    public MedalHuntRow MedalHunt => field ??= Rows<MedalHuntRow>("medalinfo", "medal_data").FirstOrDefault() ?? new();
    public MedalGoods[] MedalGoods => field ??= PlayOr<MedalGoods[]>("medal_hunt", []);
}

public sealed partial class Player
{
    public MedalPurse medalPurse = new();
}
