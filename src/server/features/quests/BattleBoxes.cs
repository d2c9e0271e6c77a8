using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>What a win will bring falls from the enemies, so that the player sees it coming: a box for each treasure, and something in each box.</summary>
static class BattleBoxes
{
    const int GoldInEach = 100;

    /// <summary>Draws the battle's drops, and lets the enemies carry them.</summary>
    /// <param name="own">The treasures of the quest that the win will open.</param>
    /// <returns>The waves, as the client reads them.</returns>
    public static JsonObject[] Deal(Call call, Battle battle, BattleRow row, IEnumerable<ItemRef> own, Random lot)
    {
        battle.drops = [.. row.drops
            .Where(drop => lot.Next(100) < Knacks.Raise(call, battle, Knacks.Treasure, LuckyBattles.Raise(battle, drop.percent)))
            .Select(drop => drop.item)];
        var waves = Array.ConvertAll(row.waves, static wave => wave.DeepClone().AsObject());
        var treasures = new Queue<ItemRef>(own.Concat(battle.drops).OrderByDescending(static item => item.treasure));
        // The best goes to whom the battle gives the best box, then to the last to come.
        foreach (var enemy in waves.SelectMany(static wave => wave["enemy"]!.AsArray()).Select(static enemy => enemy!.AsObject()).Reverse().OrderByDescending(BoxOf))
            if (treasures.TryDequeue(out var item))
                (enemy["treasure"], enemy["is_random_drop_box"]) = (Math.Max(item.treasure, 1), item.type == ItemKind.Box);
            else if (BoxOf(enemy) is > 0 and var box)
                battle.drops.Add(new() { treasure = box, type = ItemKind.Item, id = ItemId.Gold, val = GoldInEach * box });
        return waves;
    }

    static int BoxOf(JsonObject enemy) => (int?)enemy["treasure"] ?? 0;
}

public sealed partial class Battle
{
    /// <summary>What the enemies carry beside the quest's own treasures.</summary>
    public List<ItemRef> drops = [];
}
