/*
 * Writes the player's own data: profile, cards, items, weapon items, deck, presents and helpers.
 * Nearly everything hangs on user.player, which TakePlayer creates from a replacing node; until
 * then the other methods, apart from the purchase history, have nowhere to write and skip their
 * data. The procedure decides between a whole new list, a change to held entries, an addition and
 * a removal. Cards and items gained on the way are also handed to RewardManager, and the cards
 * that were added last stay in DataAccessor._addCardArray.
 */
using static Veylorn.DataManager;
using static Veylorn.RES_PROC;

namespace Veylorn;

// The player's profile, cards, items and formations.
static partial class ServerNodes
{
    static void TakePlayer(RES_PROC proc, Dictionary<string, object?> data)
    {
        var before = user.player;
        // The number is copied now because an overriding node is filled into the held player
        // itself. Afterwards before and player are the same object, and the old power could no
        // longer be read from it.
        var power = before?.veylorn_power;
        // Updated would make a new player for an overriding node with none held, so the first test
        // stops that: a partial profile must not pass for a whole one.
        if (proc != REPLACE && before is null || !Sets(proc) || Updated(proc, before, data) is not { } player)
            return;
        player.heroName ??= player.name;
        player.comment ??= PlayerInfo.INIT_COMMENT;
        // If a replacing node can't be read, Updated returns the held player, whose tutorial state
        // must stay. Only a newly made player without the key gets -1.
        if (proc == REPLACE && player != before && !data.ContainsKey("tutorial"))
            player.tutorial = -1;
        user.player = player;
        // Another answer may come between the battle that raised the power and the scene that shows it.
        if (power is { } old && old != player.veylorn_power)
            clientData.add_veyskill = player.veylorn_power - old;
    }

    static bool TakeCards(RES_PROC proc, object? data)
    {
        // Cleared for each card node, whatever its procedure, so the array holds cards only if the
        // latest card node appended them.
        DataAccessor._addCardArray = null;
        if (user.player is not { } player || data is not List<object?> list)
            return true;
        switch (proc)
        {
            case REPLACE:
                player.card = ReadCards(list);
                break;
            case OVERRIDE:
                // Entries without an idx, and those whose card isn't held, are skipped. The others
                // change the held card in place, so references to it stay good.
                foreach (var element in list.OfType<Dictionary<string, object?>>().Where(element => element.ContainsKey("idx")))
                {
                    if (player.GetCardInfoByIndex(Json.ToConvertInt64(element["idx"])) is not { } card)
                        continue;
                    // This must come before the fill, which overwrites the card's present values.
                    card.createSaveData();
                    if (Json.TryFill(card, element))
                        card.update();
                }
                break;
            case APPEND:
                var added = ReadCards(list);
                // A card whose idx is already held takes the place of the old one, so a repeated
                // node adds no duplicates.
                player.card = Merge(player.card, added, card => card.idx);
                DataAccessor._addCardArray = added;
                // In merge mode no new list is started, so the cards of several nodes gather in
                // one.
                if (!DataAccessor._presentCardMergeMode)
                    RewardManager.CreateNewCardList();
                foreach (var card in added)
                    RewardManager.AddCardList(new ArcanaInfo(card));
                break;
            case REMOVE:
                player.RemoveCards([.. list.OfType<Dictionary<string, object?>>().Where(element => element.ContainsKey("idx")).Select(element => Json.ToConvertInt64(element["idx"]))]);
                break;
        }
        return true;
    }

    static CardInfo[] ReadCards(List<object?> list)
    {
        var cards = Json.ToRecords<CardInfo>(list);
        foreach (var card in cards)
        {
            // The update comes before cacheCharaParameter is read on the next line.
            card.update();
            if (card.cacheCharaParameter?.expansion is not null)
                HasExpansionManager.AddCharaId(card.ID);
        }
        return cards;
    }

    static void TakeItems(RES_PROC proc, List<object?> list)
    {
        if (user.player is not { } player)
            return;
        if (proc == REPLACE)
        {
            player.item = Json.ToRecords<PlayerItemData>(list);
            player.SortItem();
        }
        else if (proc is OVERRIDE or APPEND)
        {
            // The node carries new totals, not differences. Entries that lack a field or have a
            // code outside the limits, both exclusive, are dropped here.
            var totals = new List<(int Code, long Count)>(list.Count);
            foreach (var element in list.OfType<Dictionary<string, object?>>())
                if (element.TryGetValue("item_id", out var id) && element.TryGetValue("cnt", out var count)
                    && Json.ToConvertInt32(id) is > (int)ItemCode.UNDEFINED and < (int)ItemCode.Max and var code)
                    totals.Add((code, Json.ToConvertInt64(count)));
            // SetItemNumList receives this empty list to put the differences in, and the rewards
            // are made from those rather than from the totals.
            var changes = new List<(int Code, long Change)>(totals.Count);
            player.SetItemNumList(totals, changes);
            RewardManager.AddArcanaItem(changes);
        }
    }

    static bool TakeWeaponItems(RES_PROC proc, object? data)
    {
        if (user.player is not { } player || data is not List<object?> list)
            return true;
        if (proc == REPLACE)
        {
            player.weaponItem = Json.ToRecords<PlayerWeaponItemData>(list);
            player.SortWeaponItem();
        }
        else if (proc is OVERRIDE or APPEND)
        {
            // As with items, cnt is the new total and the difference comes back from the setter.
            // These entries need a timestamp too, and an id above 0.
            var changes = new List<(int Code, int Change)>();
            foreach (var element in list.OfType<Dictionary<string, object?>>())
                if (element.TryGetValue("item_id", out var id) && element.TryGetValue("cnt", out var count) && element.TryGetValue("timestamp", out var time)
                    && Json.ToConvertInt32(id) is > 0 and var weapon)
                    changes.Add((weapon, player.SetWeaponItemNum(weapon, Json.ToConvertInt32(count), Json.ToConvertInt32(time))));
            RewardManager.AddWeaponEvolve(changes);
        }
        // The recount runs after any list, even for a procedure that changed nothing above, and
        // must follow the changes because it weighs the recipes against the items now owned.
        var owned = new ArcanaItemAccessor();
        owned.CreateAllItemList();
        clientData.creatableRecipe = alchemy.GetAllRecipes().Count(recipe => recipe?.IsCreate(owned) == true);
        return true;
    }

    static void TakeOwnedCardIds(RES_PROC proc, List<object?> list)
    {
        if (user.player is not { } player || proc == REMOVE)
            return;
        var ids = Json.ToConvertArrayInt32(list) ?? [];
        // APPEND joins without repeats: 1, 2 held and 2, 3 sent give 1, 2, 3. Otherwise the sent
        // ids stand alone.
        player.ownedCard = proc == APPEND ? [.. (player.ownedCard ?? []).Union(ids)] : ids;
    }

    static bool TakeStones(RES_PROC proc, object? data)
    {
        if (Sets(proc) && data is int or string && user.player is { } player)
            player.soulStone = Json.ToConvertInt32(data);
        return true;
    }

    static void TakeDeck(RES_PROC proc, Dictionary<string, object?> data)
    {
        if (user.player is not { } player)
            return;
        if (Sets(proc))
        {
            // Even an overriding node gets a new deck; the difference between the two procedures
            // reaches it only through isReplace.
            var deck = new PartyDeck();
            deck.SetDeckData(data);
            player.deck = deck;
            deck.update(isReplace: proc == REPLACE);
        }
        else if (proc == REMOVE)
            RemoveFormations(data, player.deck is { } deck ? deck.remove : null);
    }

    /// <summary>A removing node names each formation by its main members.</summary>
    static void RemoveFormations(Dictionary<string, object?> data, Action<int>? remove)
    {
        // Looks for mainForm0, mainForm1 and so on below the limit. Only the presence of the key
        // matters, not its value, and without a deck nothing happens.
        for (var i = 0; i < PartyManager._maxPartySetNum; i++)
            if (data.ContainsKey($"mainForm{i}"))
                remove?.Invoke(i);
    }

    static void TakePresents(RES_PROC proc, List<object?> list)
    {
        if (user.player is not { } player || proc is not (REPLACE or REMOVE))
            return;
        var presents = Json.ToRecords<PresentInfo>(list);
        if (proc == REMOVE)
        {
            // The node only says which presents are gone; the entries saved as received are the
            // held ones. With 1, 2, 3 held and 2, 9 in the node, 2 is saved, 1 and 3 stay, and the
            // count becomes 2.
            var gone = presents.Select(present => present.idx).ToHashSet();
            var received = (player.presentList ?? []).Where(present => gone.Contains(present.idx)).ToArray();
            clientData.ClearReceivedPresentList();
            clientData.SaveReceivedPresentList(received);
            presents = Without(player.presentList, received, present => present.idx);
        }
        player.presentList = presents;
        player.presentCnt = presents.Length;
    }

    /// <summary>
    /// The history comes whole, so an overriding node also makes a new record instead of filling
    /// the held one.
    /// </summary>
    static void TakePurchases(RES_PROC proc, Dictionary<string, object?> data) =>
        user.purchaseHistory = Replaced(proc, user.purchaseHistory, data);

    static bool TakeGroupExpansion(RES_PROC proc, object? data)
    {
        if (user.player is not { } player)
            return true;
        // A list replaces all levels. A single object changes one character, found by src_cid, and
        // needs a list already held; both keys must be present or it is ignored.
        if (proc == REPLACE && data is List<object?>)
            player.charaGroupExpansionLvs = Json.ToRecords<GroupExpansionCharaLv>(data);
        else if (proc == OVERRIDE && player.charaGroupExpansionLvs is { } held
            && data is Dictionary<string, object?> changed && changed.ContainsKey("src_cid") && changed.ContainsKey("lv"))
        {
            var levels = new GroupExpansionCharaLv();
            if (Json.TryFill(levels, changed))
                player.charaGroupExpansionLvs = Merge(held, [levels], entry => entry.src_cid);
        }
        return true;
    }

    static void TakeOwnHelpers(RES_PROC proc, Dictionary<string, object?> data)
    {
        // Filling a separate object first leaves the held helpers as they were if the data can't
        // be read.
        var helpers = new OwnHelperData();
        if (!Sets(proc) || user.player is not { } player || !Json.TryFill(helpers, data))
            return;
        player.ownHelper = helpers;
        helpers.UpdateList();
    }
}
