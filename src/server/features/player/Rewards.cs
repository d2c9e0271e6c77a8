/*
 * Changes what a player owns: Give books an item by its kind, Send puts it into the present box,
 * and the Pay methods check a balance and then take from it. Gold and materials share player.item
 * and its cap, while stones, weapon cards and character cards are kept apart. Cards for which
 * there is no room go from Give to Send, and come back through Presents.Receive.
 */
namespace Veylorn.Server;

/// <summary>What players get and pay.</summary>
public static class Rewards
{
    public static void Give(GameWorld world, Player player, ItemRef item)
    {
        switch (item.type)
        {
            // Must stay ahead of the plain card cases, which add without checking. The lot isn't
            // split: with 98 of 100 places taken, 3 cards all go to the present box.
            case ItemKind.Card or ItemKind.LimitBreak when !HasRoom(player, item):
                Send(player, item, "角色箱已滿，所以放進了禮物箱。");
                break;
            case ItemKind.Card:
                for (var i = 0; i < item.val; i++)
                    Growth.AddCard(world, player, item.id, world.Newcomer.joins.GetValueOrDefault(item.id, 1));
                break;
            case ItemKind.LimitBreak:
                for (var i = 0; i < item.val; i++)
                    player.card.Add(new() { idx = ++player.lastCard, type = 4, id = item.id, sellPrice = 100 });
                break;
            case ItemKind.CharaMaterial or ItemKind.WeaponMaterial or ItemKind.Item:
                AddItem(world, player, item.id, item.val);
                break;
            case ItemKind.Gold:
                AddItem(world, player, ItemId.Gold, item.val);
                break;
            case ItemKind.Weapon:
                player.weaponItem[item.id] = player.weaponItem.GetValueOrDefault(item.id) + (int)item.val;
                break;
            case ItemKind.Stone:
                player.user.soulStone += (int)item.val;
                break;
            // A phrase or plate that is already owned matches no case, so nothing is added. A Box
            // has no case either: it takes DropBoxes.Open to turn it into a prize.
            case ItemKind.HonorPhrase when player.phrases.TrueForAll(owned => owned.phrase_id != item.id):
                player.phrases.Add(new() { group_id = world.Phrases[item.id].group_id, phrase_id = item.id });
                break;
            case ItemKind.HonorPlate when player.plates.TrueForAll(owned => owned.plate_id != item.id):
                player.plates.Add(new() { group_id = world.Plates[item.id].group_id, plate_id = item.id });
                break;
        }
    }

    public static void GiveItem(Call call, int id, long count) => Give(call.World, call.Player, new() { type = ItemKind.Item, id = id, val = count });

    public static bool HasRoom(Player player, ItemRef item) => !item.IsCard || player.card.Count + item.val <= player.user.cardMax;

    /// <summary>Puts something into the present box, where it waits for the player.</summary>
    public static void Send(Player player, ItemRef item, string text)
    {
        // Numbers come from a running counter and not from the list's length, so taking a present
        // doesn't free its number for another.
        player.present.Add(new() { idx = ++player.lastPresent, text = text, data = item });
        player.user.presentCnt = player.present.Count;
    }

    public static void PayStones(Call call, int count)
    {
        call.Require(call.Player.user.soulStone >= count, Result.StoneNotEnough);
        call.Player.user.soulStone -= count;
    }

    public static void PayItem(Call call, int itemId, long count)
    {
        call.Require(call.Player.Count(itemId) >= count, Result.ItemLack);
        // A price may be 0, and the item one that the player has never had.
        call.Player.item[itemId] = call.Player.Count(itemId) - count;
    }

    public static void PayGold(Call call, long price)
    {
        call.Require(call.Player.Count(ItemId.Gold) >= price, Result.NotEnoughGold);
        call.Player.item[ItemId.Gold] = call.Player.Count(ItemId.Gold) - price;
    }

    public static void PayWeaponCards(Call call, int id, long count)
    {
        call.Require(call.Player.weaponItem.GetValueOrDefault(id) >= count, Result.ItemLack);
        call.Player.weaponItem[id] -= (int)count;
    }

    /// <summary>
    /// What goes over item_max is lost: with a cap of 999, 990 and 20 make 999.
    /// </summary>
    static void AddItem(GameWorld world, Player player, int id, long count) =>
        player.item[id] = Math.Min(player.Count(id) + count, world.Constants.item_max);
}
