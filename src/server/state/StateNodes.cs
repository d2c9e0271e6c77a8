/*
 * Turns a Player into the nodes of an Answer, either whole or as the difference between two
 * states. AddAll sends each part with Proc.Replace, while AddChanges compares the state before a
 * request with the one after it and adds nodes for the parts it finds changed. Both shape their
 * data with the same helpers, such as Deck, Places and Favorites, so an edit to one of those
 * shapes reaches both paths. Nothing is kept between calls; the players are only read.
 */
using System.Text.Json;

namespace Veylorn.Server;

/// <summary>Tells the client the player's state: whole, or what a request has changed of it.</summary>
public static class StateNodes
{
    /// <summary>
    /// Must hold every type that ListOf can return: both senders loop over this array, so quests
    /// sorted into a list that is missing here would never be sent.
    /// </summary>
    static readonly NodeType[] QuestLists =
        [NodeType.MainQuests, NodeType.CharaQuests, NodeType.OtherQuests, NodeType.V3MainQuests, NodeType.V4MainQuests];

    public static void AddAll(Answer answer, GameWorld world, Player player)
    {
        // The player comes first: replacing it empties cards, items and parties.
        answer.Add(NodeType.User, Proc.Replace, player.user);
        answer.Add(NodeType.Cards, Proc.Replace, player.card);
        answer.Add(NodeType.Items, Proc.Replace, player.item.Select(Count));
        answer.Add(NodeType.WeaponItems, Proc.Replace, player.weaponItem.Select(item => Weapon(player, item)));
        answer.Add(NodeType.OwnedCards, Proc.Replace, player.ownedCard);
        answer.Add(NodeType.Deck, Proc.Replace, Deck(player));
        answer.Add(NodeType.OwnHelper, Proc.Replace, OwnHelper(player));
        AddProgress(answer, world, player);
        answer.Add(NodeType.FavoriteQuests, Proc.Replace, Favorites(player));
        answer.Add(NodeType.HonorPhrases, Proc.Replace, new { honor_phrase_list = player.phrases });
        answer.Add(NodeType.HonorPlates, Proc.Replace, new { honor_plate_list = player.plates });
        answer.Add(NodeType.Counters, Proc.Replace, Counters(player));
    }

    /// <summary>The client takes a count that is left out for none.</summary>
    public static object Counters(Player player) =>
        new { present_cnt = player.present.Count, raid_flag = player.raid.bosses.Count > 0, raid_cnt = player.raid.bosses.Count, new_raid_cnt = player.newRaid.bosses.Count };

    /// <summary>The quests, all of them, and the places: a new day may have opened those of an event.</summary>
    public static void AddProgress(Answer answer, GameWorld world, Player player)
    {
        answer.Add(NodeType.Places, Proc.Replace, Places(player));
        // A lookup yields an empty sequence for a key it lacks, so a list without quests is still
        // replaced, by an empty one.
        var quests = Quests.Listed(world, player).ToLookup(quest => ListOf(world, quest.id));
        foreach (var list in QuestLists)
            answer.Add(list, Proc.Replace, quests[list]);
        answer.Add(NodeType.V4Finished, Proc.Replace, V4Finished(world, player.finished));
    }

    public static void AddProfile(Answer answer, Player player)
    {
        // The profile is turned into a JSON tree first, so that taking out a field leaves the
        // stored one alone.
        var user = JsonSerializer.SerializeToNode(player.user, Answer.Json)!.AsObject();
        // The client counts a received mission itself.
        user.Remove("mission");
        answer.Add(NodeType.User, Proc.Override, user);
    }

    /// <summary>
    /// The two players must be separate copies: if both shared a card or a list, a change would
    /// show on both sides and go unreported.
    /// </summary>
    public static void AddChanges(Answer answer, GameWorld world, Player before, Player after)
    {
        if (Differ(before.user, after.user))
            AddProfile(answer, after);

        // Cards are matched by idx, which must be unique within the box or ToDictionary throws.
        // With 1, 2, 3 before and 2, 3, 4 after, where 3 gained a level, card 4 is appended, 3
        // overridden and 1 removed.
        var cards = before.card.ToDictionary(card => card.idx);
        AddSome(answer, NodeType.Cards, Proc.Append, Welcome(world, before, after.card.Where(card => !cards.ContainsKey(card.idx))));
        AddSome(answer, NodeType.Cards, Proc.Override, after.card.Where(card => cards.TryGetValue(card.idx, out var old) && Differ(old, card)));
        AddSome(answer, NodeType.Cards, Proc.Remove, before.card.ExceptBy(after.card.Select(card => card.idx), card => card.idx).Select(card => new { card.idx }));
        AddSome(answer, NodeType.OwnedCards, Proc.Append, after.ownedCard.Except(before.ownedCard));

        AddSome(answer, NodeType.Items, Proc.Override, Changed(before.item, after.item).Select(Count));
        AddSome(answer, NodeType.WeaponItems, Proc.Override, Changed(before.weaponItem, after.weaponItem).Select(item => Weapon(after, item)));
        if (Differ(Deck(before), Deck(after)))
            answer.Add(NodeType.Deck, Proc.Override, Deck(after));
        if (Differ(OwnHelper(before), OwnHelper(after)))
            answer.Add(NodeType.OwnHelper, Proc.Override, OwnHelper(after));

        if (Differ(before.places, after.places))
            answer.Add(NodeType.Places, Proc.Override, Places(after));
        var (known, quests) = (Quests.Listed(world, before).ToDictionary(quest => quest.id), Quests.Listed(world, after).ToDictionary(quest => quest.id));
        // Taken from the earlier listing, since the later one no longer has these quests.
        var gone = known.Values.Where(quest => !quests.ContainsKey(quest.id)).ToLookup(quest => ListOf(world, quest.id));
        // New and altered quests alike; both go out as Append below.
        var changed = quests.Values.Where(quest => !known.TryGetValue(quest.id, out var old) || Differ(old, quest)).ToLookup(quest => ListOf(world, quest.id));
        foreach (var list in QuestLists)
        {
            AddSome(answer, list, Proc.Remove, gone[list]);
            AddSome(answer, list, Proc.Append, changed[list]);
        }
        AddSome(answer, NodeType.V4Finished, Proc.Append, V4Finished(world, after.finished.Except(before.finished)));
        if (Differ(Favorites(before), Favorites(after)))
            answer.Add(NodeType.FavoriteQuests, Proc.Replace, Favorites(after));

        // Only presents that are gone get a node here. One that was added shows through the
        // counters, when the number of presents differs.
        var presents = after.present.Select(present => present.idx).ToHashSet();
        AddSome(answer, NodeType.Presents, Proc.Remove, before.present.Where(present => !presents.Contains(present.idx)));
        if (before.present.Count != after.present.Count)
            answer.Add(NodeType.Counters, Proc.Override, Counters(after));
        // Skipping the old count relies on phrases being added only at the end: with 3 before and
        // 5 after, the last two are sent. The plates below follow the same rule.
        AddSome(answer, NodeType.HonorPhrases, Proc.Append, after.phrases.Skip(before.phrases.Count), list => new { honor_phrase_list = list });
        AddSome(answer, NodeType.HonorPlates, Proc.Append, after.plates.Skip(before.plates.Count), list => new { honor_plate_list = list });
    }

    /// <summary>The first card of a character is marked as new, and brings their greeting. Neither is stored.</summary>
    static IEnumerable<object> Welcome(GameWorld world, Player before, IEnumerable<OwnedCard> cards)
    {
        // Starts from the characters owned before the request, as the later list may already name
        // the new ones. Add returns false for a known id, so of two copies gained at once only the
        // first is marked.
        var known = before.ownedCard.ToHashSet();
        return cards.Select(object (card) =>
        {
            if (card.type != 0 || !known.Add(card.id))
                return card;
            // A JSON copy takes the marks, which keeps them off the player's own card.
            var marked = JsonSerializer.SerializeToNode(card, Answer.Json)!;
            marked["is_new"] = true;
            if (world.Greeting(card.id) is { } greeting)
                marked["drama"] = greeting;
            return marked;
        }).ToList();
    }

    /// <summary>
    /// The first matching arm wins, so the V3 and V4 checks must stay above those by Type. A quest
    /// id that the world doesn't know gives null, which matches no property pattern and ends in
    /// OtherQuests.
    /// </summary>
    static NodeType ListOf(GameWorld world, int questId) => world.Quests.GetValueOrDefault(questId) switch
    {
        { IsV3Main: true } => NodeType.V3MainQuests,
        { IsV4Main: true } => NodeType.V4MainQuests,
        { Type: QuestRow.Main or QuestRow.Sub } => NodeType.MainQuests,
        { Type: QuestRow.Chara or QuestRow.Campaign } => NodeType.CharaQuests,
        _ => NodeType.OtherQuests,
    };

    static IEnumerable<object> V4Finished(GameWorld world, IEnumerable<int> finished) =>
        finished.Where(id => world.Quests.GetValueOrDefault(id) is { IsV4Main: true }).Select(id => new { id });

    static object Count(KeyValuePair<int, long> item) => new { item_id = item.Key, cnt = item.Value };
    static object Weapon(Player player, KeyValuePair<int, int> item) =>
        new { item_id = item.Key, cnt = item.Value, timestamp = player.weaponItemTime.GetValueOrDefault(item.Key) };
    static object Places(Player player) => player.places.Select(area => new { area_id = area.Key, place_id = area.Value });
    static object Favorites(Player player) => new { favorite = player.favoriteQuests, history = player.playedQuests };
    static object OwnHelper(Player player) => new { self_helper_main_idxs = player.helperMain, self_helper_sup_idxs = player.helperSupporters };

    static Dictionary<string, object> Deck(Player player) =>
        Deck(player.forms, new() { ["nowFormIdx"] = player.nowFormIdx, ["uzuFormIdx"] = player.uzuFormIdx, ["towerFormIdx"] = player.towerFormIdx });

    /// <summary>Adds a set of formations to a deck's node.</summary>
    public static Dictionary<string, object> Deck(List<Formation> forms, Dictionary<string, object> deck)
    {
        // The position in the list becomes the key's suffix, so the first formation fills
        // mainForm0, subForm0 and so on. The dictionary passed in is itself filled and returned.
        for (var i = 0; i < forms.Count; i++)
        {
            deck[$"mainForm{i}"] = forms[i].main;
            deck[$"subForm{i}"] = forms[i].sub;
            deck[$"supportersMain{i}"] = forms[i].supMain;
            deck[$"supportersSub{i}"] = forms[i].supSub;
            deck[$"heroicSkill{i}"] = forms[i].hero;
        }
        return deck;
    }

    /// <summary>
    /// A key missing before counts as zero. From {5: 2} to {5: 0, 7: 0, 8: 3} this yields 5 and 8,
    /// but not 7. Only the later entries are walked, so a count that falls to zero is reported only
    /// while its key stays.
    /// </summary>
    static IEnumerable<KeyValuePair<int, T>> Changed<T>(SortedDictionary<int, T> before, SortedDictionary<int, T> after) where T : struct =>
        after.Where(item => !item.Value.Equals(before.GetValueOrDefault(item.Key)));

    static void AddSome<T>(Answer answer, NodeType type, Proc proc, IEnumerable<T> data, Func<List<T>, object>? wrap = null)
    {
        // Runs the lazy query once, for both the check and the node. An empty result adds no node
        // at all.
        var list = data.ToList();
        if (list.Count > 0)
            answer.Add(type, proc, wrap is null ? list : wrap(list));
    }

    /// <summary>
    /// Compares the serialized bytes, so classes and collections differ by content and not by
    /// reference. The order of elements counts, and whatever Answer.Json leaves out goes unnoticed.
    /// </summary>
    public static bool Differ<T>(T a, T b) =>
        !JsonSerializer.SerializeToUtf8Bytes(a, Answer.Json).AsSpan().SequenceEqual(JsonSerializer.SerializeToUtf8Bytes(b, Answer.Json));
}
