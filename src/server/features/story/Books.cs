using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>What the story book reads: the record of all that was played, and the dramas around past events.</summary>
public sealed class Books : Feature
{
    /// <summary>Every round of the raid tells the same story, so one book holds the latest result.</summary>
    const int RaidBook = 1;

    public override void Map(Routes routes)
    {
        routes.Reads("/user/book", Book);
        foreach (var kind in new[] { "prologue", "opening", "ending" })
            routes.Reads($"/event/{kind}_drama", call => call.Answer["drama"] = call.World.EventDrama(call.Int("id"), kind) ?? throw new Refusal(Result.DramaNotExist));
    }

    public override void OnChange(Call call, Player before)
    {
        if (call.Player.finished.Count != before.finished.Count)
            CountChains(call);
        foreach (var gone in before.card.Where(static card => card.type == 0).ExceptBy(call.Player.card.Select(static card => card.idx), static card => card.idx))
            call.Player.pastLevels[gone.id] = HighestLevel(call.Player, gone.id, gone.lv);
    }

    public override void Prepare(Call call, PreparedAccount account)
    {
        foreach (var (id, isSpecial) in call.World.BookEntries.Where(_ => account.knows_every_book))
            (isSpecial ? call.Player.spDramas : call.Player.finished).Add(id);
        CountChains(call);
    }

    /// <summary>How many chain stories the player has finished.</summary>
    public static int ChainsOf(GameWorld world, Player player) => world.Stories.Count(story => story.type == QuestRow.Campaign && story.Quests.All(player.finished.Contains));

    /// <summary>The highest that a card of the character has reached, also one that has left since; 0 when there never was one.</summary>
    public static int HighestLevel(Player player, int cid, int least = 0) =>
        player.card.Where(card => card.type == 0 && card.id == cid).Select(static card => card.lv).Append(player.pastLevels.GetValueOrDefault(cid)).Append(least).Max();

    static void CountChains(Call call) => call.Player.user.campaign = ChainsOf(call.World, call.Player);

    static void Book(Call call)
    {
        var (player, own) = (call.Player, call.World.Stories.Where(story => story.type == QuestRow.Chara).ToLookup(story => story.id));
        call.Answer["finished_quest"] = Records.Finished(call);
        call.Answer["cover_list"] = Covers.Results(call);
        call.Answer["new_raid_list"] = player.newRaid.points > 0 ? new[] { new { raid_id = RaidBook, smash_point = player.newRaid.points } } : [];
        call.Answer["drama_list"] = player.spDramas;
        call.Answer["card_list"] = player.ownedCard.Select(cid => new
        {
            cid,
            quest = own[cid].SelectMany(story => story.Quests).Where(player.finished.Contains),
            skillid = Growth.Known(call.World, player, cid),
            lv = HighestLevel(player, cid),
        });
    }
}

public sealed partial class Player
{
    /// <summary>The highest levels of cards that were sold or used up, by character.</summary>
    public SortedDictionary<int, int> pastLevels = [];
}

public sealed partial class PreparedAccount
{
    /// <summary>Has met every drama that the books list.</summary>
    public bool knows_every_book;
}

public sealed partial class Profile
{
    /// <summary>How many chain stories the player has finished.</summary>
    public int campaign;
}

public sealed partial class GameWorld
{
    public StoryRow[] Stories => field ??= Rows<StoryRow>("episodeinfo", "episodeinfo");

    public IEnumerable<(int Id, bool IsSpecial)> BookEntries => BookRows.Select(row => (row.Id, row.IsSpecial));

    IEnumerable<(JsonNode Book, int Id, bool IsSpecial)> BookRows =>
        from kind in Read("booklist")["booklist"]?.AsArray() ?? []
        from book in kind!["list"]!.AsArray()
        from entry in book!["quest_list"]!.AsArray()
        select (book, (int)entry!["id"]!, (bool?)entry["is_spdrama"] == true);

    ILookup<int, int> TimedQuests => field ??= BookRows.Where(row => (int?)row.Book["release_type"] == 1 && !row.IsSpecial)
        .ToLookup(row => row.Id, row => (int?)row.Book["release_time"] ?? 0);

    /// <summary>A book that opens at a time shows its quests to everybody.</summary>
    public bool IsInOpenBook(int questId, int now) => TimedQuests[questId].Any(release => release >= 0 && release <= now);

    /// <param name="kind">"prologue", "opening" or "ending".</param>
    public JsonObject? EventDrama(int eventId, string kind) => PlayOr<JsonObject?>(Path.Combine("drama", $"event-{eventId}-{kind}"), null);
}
