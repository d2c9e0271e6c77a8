/*
 * Builds three lookups from quest type to stories, one for each generation of the map, and holds
 * them until they are cleared. The first and fourth share ReadStories, where a row is a story with
 * episodes, while the third wraps each row as a chapter through ReadChapter. All three draw their
 * rows from Entries. mergeQuestInfo fills in titles afterwards, so it has to follow
 * createEpisodeList.
 */
namespace Veylorn;

/// <summary>Which quests make up which episodes and stories, in one table for each generation of the map.</summary>
public sealed partial class daEpisode
{
    /// <summary>
    /// Null until the matching create method succeeds. A failed read throws before the assignment,
    /// so the former lookup stays.
    /// </summary>
    ILookup<QuestType, EpisodeList>? _episodeMaster, _v3_episodeMaster, _v4_episodeMaster;

    public void clear() => _episodeMaster = null;
    public void v3Clear() => _v3_episodeMaster = null;
    public void v4Clear() => _v4_episodeMaster = null;

    public void createEpisodeList(Dictionary<string, object?> table) => _episodeMaster = ReadStories(table, "episodeinfo");
    public void createV4EpisodeList(Dictionary<string, object?> table) => _v4_episodeMaster = ReadStories(table, "v4_episodeinfo");

    /// <summary>Here each row is one chapter, and a story of its own.</summary>
    public void createV3EpisodeList(Dictionary<string, object?> table) =>
        _v3_episodeMaster = Entries(table, "v3_episodeinfo").Select(ReadChapter).ToLookup(story => story.type);

    /// <summary>Titles the first generation's episodes with their quests' names, once the quest table is complete.</summary>
    public void mergeQuestInfo(daQuest quests)
    {
        // An episode without a quest list gets a null title. A quest that the table lacks leaves
        // null in its place, so titles and quest ids keep the same positions.
        foreach (var episode in AllEpisodes())
            episode.title = episode.quest?.Select(id => quests.findDigest(id) is { } digest
                ? string.IsNullOrEmpty(digest.name) ? "No Name" : digest.name
                : null).ToArray();
    }

    /// <summary>
    /// Sorting comes before grouping because a lookup keeps the order of its source: the stories of
    /// each type stand by ascending id.
    /// </summary>
    static ILookup<QuestType, EpisodeList> ReadStories(Dictionary<string, object?> table, string key) =>
        Entries(table, key).Select(ReadStory).OrderBy(story => story.id).ToLookup(story => story.type);

    static EpisodeList ReadStory(Dictionary<string, object?> entry)
    {
        if (!entry.ContainsKey("type"))
            throw new InvalidDataException("An episode list has no type");
        DebugUtils.Assert(entry.ContainsKey("id"), "EpisodeType が指定されていません");
        var story = new EpisodeList();
        Json.ReadRow(story, entry);
        foreach (var episode in story.episode ?? [])
            episode.collabo = story.collabo;
        return story;
    }

    static EpisodeList ReadChapter(Dictionary<string, object?> entry)
    {
        var chapter = new V3EpisodeInfo();
        Json.ReadRow(chapter, entry);
        if (chapter.story > 0 && string.IsNullOrEmpty(chapter.name))
            chapter.name = EpisodeInfo.ToZenkakuNum(chapter.story) + "章";
        // A row without a type counts as a main story.
        return new()
        {
            type = entry.TryGetValue("type", out var type) ? Json.ToConvertEnum<QuestType>(type) : QuestType.Main,
            episode = [chapter],
        };
    }

    /// <summary>
    /// An entry that is not a dictionary becomes an empty one, which ReadStory rejects for its
    /// missing type.
    /// </summary>
    static IEnumerable<Dictionary<string, object?>> Entries(Dictionary<string, object?> table, string key) =>
        (table.GetValueOrDefault(key) as List<object?> ?? throw new InvalidDataException($"No list \"{key}\""))
        .Select(entry => entry as Dictionary<string, object?> ?? []);
}
