/*
 * Sells goods for points that the player wins, with one balance for each kind, kept in the
 * player's exchangePoints. PayWin and Prepare put points in and Buy takes them out, all through
 * Add, and OnChange then tells the client the new balances. List, Write and Buy each ask IsOpen
 * first. The page and the purchase count stock by the same RoundOf, so what is shown as left is
 * what can be bought.
 */
namespace Veylorn.Server;

/// <summary>The exchange of the mop-up, open in the third week of every four. Wins in its area bring its points.</summary>
public sealed class Exchange : Feature
{
    public const int OpenDays = 7;
    const int EveryDays = 28, FirstDay = 14, VeteranPoints = 500;
    const string Page = "mopup", News = "info";

    /// <summary>Where the news leave room for the way to the exchange.</summary>
    const string DoorMark = "<!-- exchange -->", Door = "<a class=\"button\" href=\"game:GoMopUpShop\">前往交換所</a>";

    public override void Map(Routes routes)
    {
        routes.Reads("/mopup/list", List);
        routes.Changes("/mopup", Buy);
        routes.Page("mopupshop", Write);
        // In the other weeks the way would end before a closed shop.
        routes.Page(News, static call => call.World.Pages.GetValueOrDefault(News)?.Replace(DoorMark, IsOpen(call) ? Door : ""));
    }

    /// <summary>
    /// Keeps the number of the 28-day cycle but cuts its length to 7 days, so that a limit in the
    /// stock covers one opening.
    /// </summary>
    public static Round RoundOf(int now) => Calendar.RoundOf(now, EveryDays, FirstDay) with { Days = OpenDays };

    public static bool IsOpen(Call call) => call.World.PointKinds.Length > 0 && RoundOf(call.Now).Contains(call.Now);

    /// <summary>
    /// Multiplies before it divides, and drops the fraction: 15 points at 150 percent give 2250 /
    /// 100 = 22.
    /// </summary>
    public static void PayWin(Call call, int percent)
    {
        foreach (var kind in call.World.PointKinds)
            Add(call.Player, kind.point_type, kind.for_win * percent / 100);
    }

    public override void OnChange(Call call, Player before)
    {
        if (!before.exchangePoints.SequenceEqual(call.Player.exchangePoints))
            call.Answer.Add(NodeType.ExchangeShop, Proc.Override, new { user_data = Points(call) });
    }

    public override void Prepare(Call call, PreparedAccount account)
    {
        foreach (var kind in account.is_veteran ? call.World.PointKinds : [])
            Add(call.Player, kind.point_type, VeteranPoints);
    }

    /// <summary>
    /// A kind the player has never had counts as 0. The new balance is returned and may be below 0,
    /// which Buy uses to refuse.
    /// </summary>
    public static long Add(Player player, int kind, long points) => player.exchangePoints[kind] = player.exchangePoints.GetValueOrDefault(kind) + points;

    static Dictionary<string, long> Points(Call call) => call.Player.exchangePoints.ToDictionary(points => $"point_type{points.Key}", points => points.Value);

    static void List(Call call)
    {
        call.Require(IsOpen(call), Result.MopUpShopNotExist);
        call.Answer["user_data"] = Points(call);
        if (Array.Find(call.World.Covers, static row => row.is_mop_up) is { reward_cid: > 0 and var keeper })
            (call.Answer["bg_character"], call.Answer["voice"]) = ($"cha_2d_wholeLong_{keeper:D5}", $"VOICE_{keeper:D5}_1");
        // The client looks a shop up by either number.
        call.Answer["shop_setting"] = call.World.PointKinds.Select(kind => new
        {
            shop_id = kind.point_type, kind.point_type, kind.name, kind.point_name, kind.point_unit, kind.icon_bndl,
        });
    }

    static string Write(Call call) => IsOpen(call) && Array.Find(call.World.PointKinds, kind => kind.point_type == call.Int("pt")) is { } kind
        ? GoodsPage.Write(call, call.World.Goods.Where(row => row.shop == Page && row.pay == kind.point_type), RoundOf(call.Now),
            _ => (kind.point_name, $"MopUp/{kind.icon_bndl}_01", $"point_type={kind.point_type}&point_unit={Html.Escape(kind.point_unit)}"))
        : "<h1>交換所</h1><p>現在沒有舉行活動。</p>";

    static void Buy(Call call)
    {
        call.Require(IsOpen(call), Result.MopUpShopNotExist);
        // The page must match too, for the goods of other pages share this table, and their pay is
        // an item's id, not a kind of points.
        var row = Array.Find(call.World.Goods, row => row.id == call.Int("goods") && row.shop == Page) ?? throw new Refusal(Result.MopUpNonExistItem);
        var count = GoodsPage.Take(call, row, RoundOf(call.Now), Result.MopUpLimitOver);
        // The balance is judged after the subtraction: 300 points less 2 × 200 leave -100, and the
        // purchase is refused.
        call.Require(Add(call.Player, row.pay, -row.price * count) >= 0, Result.MopUpPointNotEnough);
        Shop.HandOver(call, row.item.Times(count));
    }
}
