/*
 * Sorts the player's materials by use into three arrays and answers lookups from them.
 * CreateAllItemList has to run first and again after each change in the player's data, because the
 * getters read nothing but those arrays. GetArcanaItemList hands out the held array itself, so a
 * caller that reorders it reorders it here too.
 */
namespace Veylorn;

/// <summary>The player's materials, as they were when the lists were built: counted ones together with older ones that are still single cards.</summary>
public sealed partial class ArcanaItemAccessor
{
    /// <summary>
    /// Null until the first build; after it a player without materials has empty arrays, not null.
    /// </summary>
    ArcanaItem[]? _charareinItemList, _weapreinItemList, _weapevoItemList;

    public void CreateAllItemList()
    {
        // Filled aside and assigned together at the end, so a build that throws leaves the earlier
        // arrays in place.
        List<ArcanaItem> feed = [], weaponFeed = [], weapons = [];
        var player = DataManager.user.player;
        foreach (var item in player?.item ?? [])
            if (item is not { cnt: > 0 })
                continue;
            else if (DataManager.chara.getReinforce(item.item_id) is not null)
                feed.Add(new(item.item_id, item.cnt, CardType.CharaReinforce));
            else if (DataManager.weapon.getReinforce(item.item_id) is not null)
                weaponFeed.Add(new(item.item_id, item.cnt, CardType.WeaponReinforce));

        foreach (var item in player?.weaponItem ?? [])
            if (item is { cnt: > 0 })
            {
                var weapon = new ArcanaItem(item.item_id, item.cnt, CardType.WeaponEvolve, item.timestamp);
                DebugUtils.Assert(weapon.wEvoParam is not null, $"subCreateAllItemList_weaponEvolve() not found weaponEvolve. ID:{item.item_id}");
                weapons.Add(weapon);
            }

        // Has to follow the counted items: AddCard looks for an entry with the same id, while the
        // loops above add theirs without looking.
        foreach (var card in player?.card ?? [])
            switch (card?.type)
            {
                case CardType.WeaponEvolve: AddCard(weapons, card); break;
                case CardType.WeaponReinforce: AddCard(weaponFeed, card); break;
                case CardType.CharaReinforce: AddCard(feed, card); break;
            }

        (_charareinItemList, _weapreinItemList, _weapevoItemList) = ([.. feed], [.. weaponFeed], [.. weapons]);
    }

    static void AddCard(List<ArcanaItem> list, CardInfo card)
    {
        var item = list.Find(item => item.itemId == card.ID);
        if (item is null)
            list.Add(item = new(card.ID, 0, card.type));
        item.itemNum++;
        item.cardNum++;
        // The stack keeps the highest index of its cards: 12, then 30, then 7 leaves 30.
        // CompareTimeAscending falls back on it when neither entry has a time.
        item.cardIdx = Math.Max(item.cardIdx, card.idx);
    }

    /// <summary>The player's materials of a kind; none for kinds that are only ever cards.</summary>
    public ArcanaItem[]? GetArcanaItemList(CardType cardType) => cardType switch
    {
        CardType.WeaponEvolve => _weapevoItemList,
        CardType.WeaponReinforce => _weapreinItemList,
        CardType.CharaReinforce => _charareinItemList,
        _ => null,
    };

    public ArcanaItem? GetWeaponEvolve(int itemId)
    {
        DebugUtils.AssertIsNotNull(_weapevoItemList, "GetWeaponEvolve() _weapevoItemList is null.");
        return Find(_weapevoItemList, itemId);
    }

    /// <summary>A material that is fed to characters or weapons.</summary>
    public ArcanaItem? GetArcanaItem(int itemId)
    {
        DebugUtils.AssertIsNotNull(_charareinItemList, "GetArcanaItem() _charareinItemList is null.");
        DebugUtils.AssertIsNotNull(_weapreinItemList, "GetArcanaItem() _weapreinItemList is null.");
        // The weapon list is searched only if the character list lacks the id; null means that
        // neither has it.
        return Find(_charareinItemList, itemId) ?? Find(_weapreinItemList, itemId);
    }

    static ArcanaItem? Find(ArcanaItem[]? list, int itemId) => list?.FirstOrDefault(item => item.itemId == itemId);
}
