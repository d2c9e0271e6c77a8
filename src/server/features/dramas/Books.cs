/*
 * Answers the story book's requests and keeps the player's count of finished campaign stories.
 * Book gathers finished quests, race results, special dramas and, for each owned character, its
 * finished stories and known skills. The campaign count is stored on the player's profile, so
 * OnChange and Prepare must refresh it. The GameWorld part holds the stories and the quests that
 * timed books release.
 */
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>What the story book reads: the record of all that was played, and the dramas around past events.</summary>
public sealed class Books : Feature
{
    public override void Map(Routes routes)
    {
        routes.Reads("/user/book", Book);
        // The loop variable is new on each turn, so each handler keeps its own kind.
        foreach (var kind in new[] { "prologue", "opening", "ending" })
            routes.Reads($"/event/{kind}_drama", call => call.Answer["drama"] = call.World.EventDrama(call.Int("id"), kind) ?? throw new Refusal(Result.DramaNotExist));
    }

    public override void OnChange(Call call, Player before)
    {
        // Counting walks through the campaign stories, so it is done only when the number of
        // finished quests has changed.
        if (call.Player.finished.Count != before.finished.Count)
            CountChains(call);
    }

    public override void Prepare(Call call, PreparedAccount account) => CountChains(call);

    /// <summary>How many chain stories the player has finished.</summary>
    public static int ChainsOf(GameWorld world, Player player) => world.Stories.Count(story => story.type == QuestRow.Campaign && story.Quests.All(player.finished.Contains));

    static void CountChains(Call call) => call.Player.user.campaign = ChainsOf(call.World, call.Player);

    static void Book(Call call)
    {
        // A lookup yields an empty sequence for a missing key, so a character without stories gets
        // an empty quest list instead of an error.
        var (player, own) = (call.Player, call.World.Stories.Where(story => story.type == QuestRow.Chara).ToLookup(story => story.id));
        call.Answer["finished_quest"] = Records.Finished(call);
        call.Answer["cover_list"] = Covers.Results(call);
        call.Answer["new_raid_list"] = Array.Empty<object>();
        call.Answer["drama_list"] = player.spDramas;
        call.Answer["card_list"] = player.ownedCard.Select(cid => new
        {
            cid,
            quest = own[cid].SelectMany(story => story.Quests).Where(player.finished.Contains),
            skillid = Growth.Known(call.World, player, cid),
        });
    }
}

public sealed partial class Profile
{
    /// <summary>How many chain stories the player has finished.</summary>
    public int campaign;
}

public sealed partial class GameWorld
{
    public StoryRow[] Stories => field ??= Rows<StoryRow>("episodeinfo", "episodeinfo");

    /// <summary>
    /// Maps a quest to the release times of the timed books that list it, leaving out special
    /// dramas. A quest in two books has two times, and one that has passed is enough. A missing
    /// release_time becomes 0, which is open at once, while a negative one never opens.
    /// </summary>
    ILookup<int, int> TimedQuests => field ??= (Read("booklist")["booklist"]?.AsArray() ?? []).SelectMany(kind => kind!["list"]!.AsArray())
        .Where(book => (int?)book!["release_type"] == 1).SelectMany(book => book!["quest_list"]!.AsArray(), (book, entry) => (book, entry))
        .Where(row => (bool?)row.entry!["is_spdrama"] != true).ToLookup(row => (int)row.entry!["id"]!, row => (int?)row.book!["release_time"] ?? 0);

    /// <summary>A book that opens at a time shows its quests to everybody.</summary>
    public bool IsInOpenBook(int questId, int now) => TimedQuests[questId].Any(release => release >= 0 && release <= now);

    /// <param name="kind">"prologue", "opening" or "ending".</param>
    public JsonObject? EventDrama(int eventId, string kind) => PlayOr<JsonObject?>(Path.Combine("drama", $"event-{eventId}-{kind}"), null);
}
