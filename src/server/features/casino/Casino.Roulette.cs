namespace Veylorn.Server;

// The wheels: the mini roulette that points buy, and the three that a time attack wins. Their prizes go to the presents.
public sealed partial class Casino
{
    const int GoldTable = 1, SilverTable = 2, BronzeTable = 3, RecordRate = 2;

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        if (call.World.Quests.GetValueOrDefault(battle.quest)?.casino_reward is not { } wheels || !call.Player.quest.TryGetValue(battle.quest, out var progress))
            return;
        var time = call.Int("bt");
        // A boosted party sets no record; the game says so before it lets one in.
        var counts = time > 0 && !battle.isBoosted;
        var isRecord = counts && time < progress.time_record;
        if (counts && (progress.time_record is null || isRecord))
            progress.time_record = time;
        var (table, name, prizes) = time > 0 && time <= wheels.gold_time ? (GoldTable, "gold", wheels.gold)
            : time > 0 && time <= wheels.silver_time ? (SilverTable, "silver", wheels.silver) : (BronzeTable, "copper", wheels.copper);
        (progress.casino_pay_out ??= []).TryAdd(name, new int[prizes.Length]);
        var paid = progress.casino_pay_out[name];
        // An update may have cut the wheel into more cells.
        Array.Resize(ref paid, prizes.Length);
        progress.casino_pay_out[name] = paid;

        var index = Draw(call.Random, [.. prizes.Select((prize, at) => prize.limited > 0 && paid[at] >= prize.limited ? 0 : prize.mass)]);
        paid[index]++;
        // Who beats their own record gets twice as much of whatever never runs out.
        int[] doubled = [.. prizes.Select(prize => isRecord && prize.limited == 0 && !prize.Item.IsCard ? 1 : 0)];
        Rewards.Send(call.Player, doubled[index] == 1 ? prizes[index].Item.Times(RecordRate) : prizes[index].Item, "競速輪盤的獎品");
        call.Answer.Add(NodeType.Roulettes, Proc.Append, new[]
        {
            new
            {
                quest_id = battle.quest, table, index, pay_out = paid, prizes[index].hit, casino_reward_up_rate = RecordRate, reward_up_result = doubled,
                pocket = prizes.Select(prize => prize.mass), limited = prizes.Select(prize => prize.limited),
            },
        });
    }

    static void SpinMini(Call call)
    {
        call.Require(call.Player.roulettePoints >= call.World.Constants.casino_roulette_border, Result.RoulettePointsNotEnough);
        call.Player.roulettePoints = 0;
        var idx = Draw(call.Random, MiniSlots);
        var prize = call.World.MiniPrizes[idx];
        Rewards.Send(call.Player, prize.Item, "迷你轉盤的獎品");
        call.Answer["lot_data"] = new { prize.type, prize.id, prize.val, idx };
    }

    static string PrizePage(Call call) =>
        "<h1>迷你轉盤的獎品</h1><p>每次下注都會累積點數。點數集滿，就能轉一次迷你轉盤。</p><table><tr><th>獎品</th><th>機率</th></tr>"
        + string.Concat(call.World.MiniPrizes.Zip(MiniSlots, (prize, slots) =>
            $"<tr><td>{Html.Prize(call.World, prize.Item)}</td><td align=\"right\">{slots}/{MiniSlots.Sum()}</td></tr>"))
        + "</table>";
}
