namespace Veylorn.Server;

/// <summary>Draws new companions.</summary>
public sealed partial class Lottery : Feature
{
    public override void Map(Routes routes)
    {
        routes.Changes("/gacha", Draw);
        routes.Page("gacha", Page);
        routes.Page("gacha/tutorial", TutorialPage);
    }

    public static void Draw(Call call)
    {
        var (player, world) = (call.Player, call.World);
        var lottery = world.Lotteries.FirstOrDefault(row => row.id == call.Int("gacha_id")) ?? throw new Refusal(Result.InvalidGachaId);
        call.Require(IsOpen(lottery, call.Now), Result.GachaFinished);
        if (lottery.ticket > 0)
            Rewards.PayItem(call, lottery.ticket, 1);
        else
            Rewards.PayStones(call, lottery.stones);

        var shown = new List<object>();
        for (var i = 0; i < lottery.cards; i++)
        {
            var cid = Draw(call, lottery);
            // A full box sends the card on to the presents, and the client shows it from this list.
            if (player.card.Count >= player.user.cardMax)
                shown.Add(new { cid, type = 0, is_new = !player.ownedCard.Contains(cid) });
            Rewards.Give(world, player, new() { type = ItemKind.Card, id = cid });
        }
        if (shown.Count == 0)
            return;
        call.Answer["present_card_list"] = shown;
        call.Answer["present_text"] = "角色箱已滿，所以放進了禮物箱。";
    }

    public static bool IsOpen(LotteryRow lottery, int now) => lottery.start <= now && (lottery.end == 0 || now <= lottery.end);

    /// <summary>Who may come out, by rarity.</summary>
    public static ILookup<int, int> Pool(GameWorld world, LotteryRow lottery) =>
        lottery.cids.ToLookup(cid => world.Characters[cid].rarity);

    static int Draw(Call call, LotteryRow lottery)
    {
        var pool = Pool(call.World, lottery);
        var chances = lottery.chances.Where(chance => pool.Contains(chance.rarity)).ToArray();
        var roll = call.Random.Next(chances.Sum(chance => chance.weight));
        var rarity = chances.First(chance => (roll -= chance.weight) < 0).rarity;
        return call.Random.GetItems(pool[rarity].ToArray(), 1)[0];
    }
}
