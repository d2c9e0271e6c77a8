namespace Veylorn.Server;

// Selling. Every price is looked up here; the client's sum is only a preview of the same tables.
public sealed partial class Cards
{
    const int MostSold = 100;

    public static void Sell(Call call)
    {
        var (player, world) = (call.Player, call.World);
        var (used, sold) = (InUse(player), 0L);
        foreach (var idx in call.All("c").Distinct())
        {
            var card = player.Card(idx) ?? throw new Refusal(Result.InvalidCardIndex);
            call.Require(!card.locked && card.sellPrice > 0, Result.DisableSell);
            call.Require(!used.Contains(idx), Result.CardInParty);
            Searches.RequireAtHome(call, idx);
            player.card.Remove(card);
            Pay(card.id, 1, card.sellPrice);
        }
        foreach (var (id, count) in Counted(call, "im"))
        {
            call.Require(world.MaterialCards.GetValueOrDefault(id).List is "chararein" or "reinforce", Result.DisableSell);
            Rewards.PayItem(call, id, count);
            Pay(id, count);
        }
        foreach (var (id, count) in Counted(call, "wim"))
        {
            call.Require(world.Evolutions.ContainsKey(id), Result.DisableSell);
            Rewards.PayWeaponCards(call, id, count);
            Pay(id, count);
        }
        call.Require(sold <= MostSold, Result.WrongFormat);
        call.Times = (int)sold;

        void Pay(int id, long count, int? ownPrice = null)
        {
            var (row, kind) = world.Saleable[id];
            var prices = world.Constants;
            sold += count;
            Give(ItemId.Gold, ownPrice ?? prices.sell_price.ElementAtOrDefault(row.rarity));
            Give(ItemId.Ring, row.ring >= 0 ? row.ring : ByRarity(prices.sell_ring));
            Give(ItemId.SuperRing, row.SuperRings >= 0 ? row.SuperRings : ByRarity(prices.sell_sp_ring));
            Give(ItemId.Bookmark, row.destiny_bookmark);

            int ByRarity(Dictionary<string, int[]> table) => table.GetValueOrDefault(kind)?.ElementAtOrDefault(row.rarity) ?? 0;

            void Give(int item, int each)
            {
                if (each > 0)
                    Rewards.GiveItem(call, item, each * count);
            }
        }
    }
}

/// <summary>What a card of any kind brings besides gold. A negative price leaves it to the table of its kind.</summary>
public sealed class SaleRow
{
    public int id, cid, rarity, ring = -1, destiny_bookmark;
    public int? sp_ring;

    /// <summary>As the client reads it: a character whose row names none brings none.</summary>
    public int SuperRings => sp_ring ?? (cid > 0 ? 0 : -1);
}

public sealed partial class GameWorld
{
    static readonly (string Table, string List, string Kind)[] SaleLists =
    [
        ("charainfo", "charainfo", "chara"), ("charainfo", "chararein", "chara_rf"), ("charainfo", "charalb", "chara_lb"),
        ("weaponlist", "reinforce", "weapon_rf"), ("weaponlist", "evolve", "weapon_ev"),
    ];

    /// <summary>By card id, with the key of its kind in the tables of prices.</summary>
    public Dictionary<int, (SaleRow Row, string Kind)> Saleable => field ??=
        SaleLists.SelectMany(list => Rows<SaleRow>(list.Table, list.List).Select(row => (row, list.Kind))).ToDictionary(card => card.row.cid + card.row.id);
}
