/*
 * Builds the lottery's web pages: the list of festivals, the page of one lottery with its buttons,
 * and the table of chances. Page chooses the lottery and has Button turn each offer into a command
 * for the client, which leads to a draw, to the shop or to nothing. The pages change no state:
 * payment, daily limit and opening are checked again when the draw is requested. ChancesPage takes
 * its numbers from Odds, the same list that the draw uses.
 */
using System.Globalization;

namespace Veylorn.Server;

public sealed partial class Lottery
{
    const int AdvertKind = 58;

    static string TutorialPage(Call call) =>
        "<h1>新手轉蛋</h1><p>命運占卜師為你找來最初的夥伴。</p>" + Html.Command("抽轉蛋", "Gacha?text=" + Html.Escape("要抽轉蛋嗎？") + "&tutorial=1");

    static string Page(Call call)
    {
        if (call.Text("type") is not { } type)
            return FrontPage(call);
        var kind = call.World.Lotteries.Where(row => row.type == type).ToList();
        var bar = call.World.Bars.GetValueOrDefault((call.Int("area"), call.Int("place")));
        // A rare lottery is found by the bar at the player's place, or else is the one without
        // bars. Other types go by the requested id, and failing that by the first that is no
        // festival.
        var row = type == "rare" ? kind.Find(one => one.bars.Contains(bar)) ?? kind.Find(one => one.bars.Length == 0)
            : kind.Find(one => one.id == call.Int("gacha_id")) ?? kind.Find(one => !one.IsFestival);
        if (row is null || !IsOpen(call, row))
            return "<h1>轉蛋</h1><p>現在沒有舉行這個轉蛋。</p>";
        // per_day must be tested first: 0 means no daily limit, but Left would then be 0 as well
        // and look used up. The notice closes and reopens the paragraph because the next statement
        // wraps the offers in one.
        var offers = row.per_day > 0 && Left(call, row) < 1 ? "今天已經抽完了，明天再來吧。</p><p align=\"center\">" : string.Join(" ", row.offers.Select((offer, index) => Button(call, row, offer, index)));
        return $"{Poster(row)}<p align=\"center\">{offers} <a class=\"button\" href=\"game:ShowGachaInfo?web/gacha/chances?gacha_id={row.id}\">提供比例</a>"
            + (row.bonus_every > 0 ? BonusOffer(call.Player, row) : "") + "</p>"
            + $"<p align=\"center\">{Html.Text(row.text)}</p>"
            + (row.pickup.Length == 0 ? "" : $"<h3>特別容易遇見</h3><p>{string.Concat(row.pickup.Select(cid => Html.Portrait(call.World, cid)))}</p>");
    }

    static string FrontPage(Call call) => "<h1>舉行中的轉蛋</h1>" + string.Concat(call.World.Lotteries.Where(row => row.IsFestival && IsOpen(call, row))
        .Select(row => Poster(row) + Html.Command(row.name, $"GoGacha?type={row.type}&gacha_id={row.id}")));

    static string Poster(LotteryRow row) => $"<p align=\"center\"><img src=\"/web/pictures/Lottery/lot_poster_{row.id}\" alt=\"{Html.Text(row.name)}\" width=\"640\"></p>";

    /// <summary>The price in the command is only for the question; the draw looks it up again.</summary>
    static string Button(Call call, LotteryRow row, LotteryOffer offer, int index)
    {
        // An offer whose item is 0 is paid in spirit stones.
        var (round, isStones) = (RoundOf(call.Now), offer.item == 0);
        // The index tells the draw which offer is meant, so it has to be the position in
        // row.offers.
        var draw = $"Gacha?text={Html.Escape($"要抽「{row.name}」嗎？")}&ctxt={offer.cards}&gacha_id={row.id}&offer={index}";
        var cost = $"{(isStones ? "精靈石" : call.World.ItemNames.GetValueOrDefault(offer.item))}×{offer.price}";
        var sign = offer.price == 0 ? "" : $"<img src=\"/web/pictures/{(isStones ? GoodsPage.PictureOf(new ItemRef { type = ItemKind.Stone }) : GoodsPage.PictureOfItem(offer.item))}\" alt=\"\" width=\"36\">";
        // The first match wins: an advert is named as such even at price 0, and a free offer skips
        // the price question. With 30 stones and a price of 50 the button leads to the purchase
        // instead of the draw.
        var (label, command) =
            row.type == "adreward" ? ($"收看影片，抽{offer.cards}次", $"{draw}&t={AdvertKind}")
            : offer.price == 0 ? ($"免費抽{offer.cards}次", draw)
            : isStones && call.Player.user.soulStone < offer.price ? ($"{offer.cards}次 {cost}", "Purchase?text=" + Html.Escape("精靈石不足。\\n要前往商店嗎？"))
            : ($"{offer.cards}次 {cost}", $"{draw}&stone={isStones}&start={round.Start}&end={round.End}&it={(int)(isStones ? ItemKind.Stone : ItemKind.Item)}&ii={offer.item}&tc={offer.price}");
        // An offer whose item the player lacks gets no button. The note on what is needed appears
        // just for the first offer, so several unaffordable ones don't repeat it; if the first
        // costs stones, the others vanish silently.
        return !isStones && call.Player.Count(offer.item) < offer.price ? row.offers[0].item == 0 || index > 0 ? "" : $"需要{Html.Text(cost)}。"
            : $"<a class=\"button main\" href=\"game:{Html.Text(command)}\">{sign}{Html.Text(label)}</a>";
    }

    static string ChancesPage(Call call)
    {
        if (Array.Find(call.World.Lotteries, row => row.id == call.Int("gacha_id")) is not { } lottery)
            return "<h1>提供比例</h1><p>現在沒有舉行這個轉蛋。</p>";
        // Odds lists the highest rarity first and GroupBy keeps that order, so the headings run
        // downwards. Each heading shows the sum of its rows before rounding.
        return $"<h1>{Html.Text(lottery.name)}的提供比例</h1><p>每一張都是分開抽的。</p>" + string.Concat(Odds(call.World, lottery).GroupBy(prize => prize.Rarity).Select(rarity =>
            $"<h2>{new string('★', rarity.Key)}　{Percent(rarity.Sum(prize => prize.Chance))}</h2><table>"
            + string.Concat(rarity.Select(prize => $"<tr><td>{Html.Pictured(prize.Item, Name(prize.Item))}</td><td align=\"right\">{Percent(prize.Chance)}</td></tr>")) + "</table>"));

        string Name(ItemRef item) => item.type == ItemKind.Card ? call.World.Characters[item.id].name : call.World.MaterialCards[item.id].Row.name;
        // The percent sign in the format multiplies by 100: 0.015 becomes 1.5% and 0.00012345
        // becomes 0.012%.
        static string Percent(double chance) => chance.ToString("0.###%", CultureInfo.InvariantCulture);
    }
}
