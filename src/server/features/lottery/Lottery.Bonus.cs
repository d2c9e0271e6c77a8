namespace Veylorn.Server;

// Whoever draws long enough at a festival may choose. What is drawn towards that is kept from one round to the next.
public sealed partial class Lottery
{
    const int BonusRarity = 5;

    /// <summary>The prepared veteran is one ten draw short of a bonus.</summary>
    const int VeteranLacks = 10;

    public override void Prepare(Call call, PreparedAccount account)
    {
        if (account.is_veteran)
            foreach (var lottery in call.World.Lotteries)
                CountForBonus(call.Player, lottery, lottery.bonus_every - VeteranLacks);
    }

    static void CountForBonus(Player player, LotteryRow lottery, int cards)
    {
        if (lottery.bonus_every > 0)
            player.bonusDraws[lottery.id] = player.bonusDraws.GetValueOrDefault(lottery.id) + cards;
    }

    static (int Bonuses, int DrawsToNext) BonusOf(Player player, LotteryRow lottery)
    {
        var (bonuses, rest) = Math.DivRem(player.bonusDraws.GetValueOrDefault(lottery.id), lottery.bonus_every);
        return (bonuses, lottery.bonus_every - rest);
    }

    static LotteryRow? WithBonus(Call call) => Array.Find(call.World.Lotteries, row => row.id == call.Int("gacha_id") && row.bonus_every > 0 && IsOpen(call, row));

    static IEnumerable<int> Choices(GameWorld world, LotteryRow lottery) => lottery.pickup.Where(cid => world.Characters[cid].rarity >= BonusRarity);

    /// <summary>The count in the request is only what the question showed.</summary>
    static void ExchangeBonus(Call call)
    {
        var (lottery, cid) = (WithBonus(call) ?? throw new Refusal(Result.GachaFinished), call.Int("cid"));
        call.Require(Choices(call.World, lottery).Contains(cid), Result.GachaFinished);
        // The client knows no other word for "can't pay" here; it leads back to the lottery.
        call.Require(BonusOf(call.Player, lottery).Bonuses > 0, Result.NotEnoughGold);
        call.Player.bonusDraws[lottery.id] -= lottery.bonus_every;
        Rewards.Send(call.Player, new() { type = ItemKind.Card, id = cid }, $"{lottery.name}的SSR交換Bonus");
    }

    static string BonusOffer(Player player, LotteryRow lottery) =>
        $" <a class=\"button\" href=\"game:ShowGachaInfo?web/gacha/exchange?gacha_id={lottery.id}\">SSR交換×{BonusOf(player, lottery).Bonuses}</a>";

    static string BonusPage(Call call)
    {
        if (WithBonus(call) is not { } lottery)
            return "<h1>SSR交換</h1><p>現在沒有舉行這個轉蛋。</p>";
        var (bonuses, toNext) = BonusOf(call.Player, lottery);
        return $"<h1>{Html.Text(lottery.name)}的SSR交換</h1><p>在這個轉蛋每抽{lottery.bonus_every}次，就能用1個交換Bonus指名一位夥伴。次數會留到下一期。</p>"
            + $"<h2>交換Bonus：{bonuses}（再抽{toNext}次可獲得1個）</h2><table>{string.Concat(Choices(call.World, lottery).Select(Row))}</table>";

        string Row(int cid) => $"<tr><td>{Html.Portrait(call.World, cid)}"
            + $"{new string('★', call.World.Characters[cid].rarity)}　{Html.Text(call.World.Characters[cid].name ?? "")}</td><td align=\"right\">"
            + (bonuses > 0 ? Html.Command("交換", $"ExchangeGacha?gacha_id={lottery.id}&cid={cid}&num={bonuses}") : "Bonus不足") + "</td></tr>";
    }
}
