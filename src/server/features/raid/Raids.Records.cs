/*
 * Works out what a fallen boss pays the player and hands it over. Spoils counts the defeat and
 * prices the player's share. Record takes one finished boss off the list, gives its coins and
 * boxes directly and builds the answer from the same Spoil. Settle runs Spoils too, over the
 * bosses left from an ended round, but sends the items to the present box.
 */
namespace Veylorn.Server;

// What a fallen boss brings.
public sealed partial class Raids
{
    public const int CoinsForDefeat = 100, CoinsForAllDamage = 200, CoinsForFinder = 50, AngerRate = 3, DefeatsForAnger = 3;

    sealed record Spoil(int Defeat, int Damage, int Finder, ItemRef[] Boxes, RaidReward? Milestone)
    {
        public int Coins => Defeat + Damage + Finder;
        /// <summary>
        /// Zero coins mean that the boss still stood or the player never struck it, so the boxes
        /// are held back as well.
        /// </summary>
        public IEnumerable<ItemRef> Items => Coins == 0 ? [] : Boxes.Prepend(new() { type = ItemKind.Item, id = ItemId.RaidCoin, val = Coins });
    }

    /// <summary>Counts the defeat, and sends the reward for that count. The rest is for the caller to hand out.</summary>
    static Spoil Spoils(Call call, OldRaidState state, SharedBoss boss)
    {
        if (!boss.IsDown() || boss.ScoreOf(call.Uid) is not { } score)
            return new(0, 0, 0, [], null);
        var (row, rate) = (call.World.Raid, boss.isAnger ? AngerRate : 1);
        state.smash++;
        // The count rises by one per defeat, so an exact match meets a border once.
        var milestone = Array.Find(row.defeats, reward => reward.border == state.smash);
        if (milestone is not null)
            Rewards.Send(call.Player, milestone.item, $"擊破{state.smash}隻魔神的報酬");
        // A finder who dealt 9000 of 36000 on a plain boss gets 100 + 200 * 9000 / 36000 + 50 =
        // 200 coins.
        return new(CoinsForDefeat * rate, (int)(CoinsForAllDamage * rate * score.damage / boss.hpMax), boss.finder == call.Uid ? CoinsForFinder * rate : 0,
            boss.isAnger ? row.anger_boxes : [], milestone);
    }

    static void Record(Call call, OldRaidState state)
    {
        var boss = state.Boss(call, Result.RaidNoBoss);
        call.Require(boss.IsOver(call.Now), Result.RaidNotFinished);
        // A boss that ran out of time undefeated also leaves the list here, and pays 0 coins.
        state.bosses.Remove(boss);
        var spoil = Spoils(call, state, boss);
        foreach (var item in spoil.Items)
            Rewards.Give(call.World, call.Player, item);

        call.Answer["title"] = $"獲得魔神幣 {spoil.Coins}枚";
        call.Answer["result"] = boss.isAnger ? $"魔神幣 {spoil.Coins}枚"
            : $"擊破報酬　{spoil.Defeat}枚\n傷害報酬　{spoil.Damage}枚" + (spoil.Finder > 0 ? $"\n發現報酬　{spoil.Finder}枚" : "")
                + (spoil.Milestone is { } extra ? $"\n第{extra.border}隻的報酬「{extra.name}」已送到禮物箱" : "");
        call.Answer["reward"] = spoil.Boxes.Length > 0 ? spoil.Boxes : null;
        if (spoil.Finder == 0 || boss.isAnger)
            return;
        call.Answer["text"] = $"您發現的魔神被擊破了！\n報酬中包含發現者的魔神幣 {spoil.Finder}枚。";
        state.ownDefeats++;
        // Raging bosses have returned above, so they neither count here nor bring the next one.
        // The third, sixth and ninth plain defeat do, but only while the fighting days last.
        if (state.ownDefeats % DefeatsForAnger == 0 && IsFought(call))
            Find(call, state, isAnger: true);
    }
}
