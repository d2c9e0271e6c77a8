/*
 * Turns a won treasure into entries for the reward scene. CreateEntry builds a pattern entry by
 * the treasure's kind, and AddCardList adds one entry per piece, preferring a card that waits in
 * the client's state over the pattern.
 */
namespace Veylorn;

public static partial class RewardManager
{
    /// <summary>Adds the cards of a won treasure, as the answer delivered them where it did. What is no card adds nothing.</summary>
    public static void AddCardList(ItemDetail treasure)
    {
        if (CreateEntry(treasure) is not { } entry)
            return;
        // Pieces without a delivered card all add this same object, so a later change to it shows
        // in each of them.
        entry.isItemDetail = true;
        // A count of 0 or less adds nothing.
        for (var i = 0; i < Math.Min(treasure.val, MostShownOfAnItem); i++)
        {
            var delivered = entry.cardInfo is { ID: var id } ? DataManager.clientData.GetRewardCardInfo(id) : null;
            AddCardList(delivered is null ? entry : new ArcanaInfo(delivered));
            // Taken out once used, so that a later round does not find the same card again.
            if (delivered is not null)
                DataManager.clientData.RemoveRewardCardInfo(delivered.ID);
        }
    }

    static ArcanaInfo? CreateEntry(ItemDetail treasure)
    {
        switch (treasure.type)
        {
            case TreasureKind.card:
                return new(new CardInfo(treasure.id, CardType.Chara));
            case TreasureKind.chara_lb:
                return new(new CardInfo(treasure.id, CardType.CharaLimitBreak));
            case TreasureKind.chara_rf or TreasureKind.weapon_rf or TreasureKind.weapon_ev:
                var owned = new ArcanaItemAccessor();
                owned.CreateAllItemList();
                // The lists must be built before this lookup. An item that is not found gives
                // null, and the treasure then adds nothing.
                var item = treasure.type == TreasureKind.weapon_ev ? owned.GetWeaponEvolve(treasure.id) : owned.GetArcanaItem(treasure.id);
                return item is null ? null : new(item);
            default:
                return null;
        }
    }
}
