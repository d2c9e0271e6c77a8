/*
 * Tells where a quest stands in its story, and lists the episodes of stories by type. The stories
 * lie in three masters: getEpisodeDesc picks one by the quest's digest, the V3 and V4 queries read
 * their own, and the others read _episodeMaster. The Stories helpers turn a missing master into an
 * empty sequence, so queries made without one give null, zero, false or an empty array instead of
 * throwing.
 */
namespace Veylorn;

public sealed partial class daEpisode
{
    /// <summary>From this episode on, the main story is in its second part.</summary>
    const int SecondPart = 10;

    /// <summary>Finds a quest's place in the story of its own generation; null when no episode has it.</summary>
    public EpisodeDesc? getEpisodeDesc(int questId)
    {
        if (DataManager.quest.findDigest(questId) is not { } digest)
            return null;
        // Only main quests are split by generation. The fourth is tested before the v3 flag, so a
        // quest with both is looked up in the fourth.
        var master = digest.type != QuestType.Main ? _episodeMaster
            : digest.qversion == 4 ? _v4_episodeMaster
            : digest.v3 ? _v3_episodeMaster
            : _episodeMaster;

        // A story without an episode list is passed over, since comparing with a null length is
        // false. The first episode that has the quest wins.
        foreach (var story in Stories(master, digest.type))
            for (var i = 0; i < story.episode?.Length; i++)
            {
                var episode = story.episode[i];
                var step = Array.IndexOf(episode.quest ?? [], questId);
                if (step < 0)
                    continue;
                // A third-part chapter takes its index from its own number, not from its place in
                // the list: chapter 3 gives 2 wherever it stands.
                var index = digest.type == QuestType.Side ? story.id : episode is V3EpisodeInfo v3 ? v3.story - 1 : i;
                return new() { id = story.id, name = episode.name, index = index, step = step };
            }
        return null;
    }

    /// <summary>
    /// The episode index is the story's id, not a position, and the quest index counts from 1. The
    /// third quest in an episode of story 7 gives 7 and 3; a quest without an episode gives 0 and
    /// 0.
    /// </summary>
    public void getCampaginIndex(int questId, out int episodeIndex, out int questIndex)
    {
        var desc = getEpisodeDesc(questId);
        (episodeIndex, questIndex) = desc is null ? (0, 0) : (desc.id, desc.step + 1);
    }

    /// <summary>
    /// A character whose story has an empty episode list gives null too, so a result has at least
    /// one episode.
    /// </summary>
    public EpisodeInfo[]? getCharaEpisode(int cid) =>
        Stories(QuestType.Chara).FirstOrDefault(story => story.id == cid)?.episode is { Length: > 0 } episodes ? episodes : null;

    public EpisodeList[] getCampaginEpisode() => [.. Stories(QuestType.Campaign)];
    public EpisodeList[] getSideStoryEpisode() => [.. Stories(QuestType.Side).Where(story => !story.collabo)];
    public EpisodeList[] getCollaboStoryEpisode() => [.. Stories(QuestType.Side).Where(story => story.collabo)];

    public EpisodeInfo? getCampaginEpisodeInfo(int questId) => EpisodeOf(QuestType.Campaign, questId);
    public EpisodeInfo? getSideStoryEpisodeInfo(int questId) => EpisodeOf(QuestType.Side, questId);

    public EpisodeInfo[]? getMainEpisode() => Stories(QuestType.Main).FirstOrDefault()?.episode;
    public EpisodeInfo? getMainEpisodeInfo(int number) => getMainEpisode()?.ElementAtOrDefault(number);

    /// <summary>The chapters of a hero's line in story order. The player's own line (0) has none of its own.</summary>
    public V3EpisodeInfo[]? getV3MainEpisode(int heroType) => heroType == 0 ? null :
        [.. Stories(_v3_episodeMaster, QuestType.Main).SelectMany(story => story.episode ?? []).OfType<V3EpisodeInfo>()
            .Where(chapter => chapter.hero == heroType).OrderBy(chapter => chapter.story)];

    public EpisodeInfo[]? getV4MainEpisode() => Stories(_v4_episodeMaster, QuestType.Main).FirstOrDefault()?.episode;

    /// <summary>The part of the main story, 1 or 2, that has the quest; 0 for none.</summary>
    public int getMainBlockNo(int questId) =>
        Array.FindIndex(getMainEpisode() ?? [], episode => Has(episode, questId)) switch
        {
            < 0 => 0,
            < SecondPart => 1,
            _ => 2,
        };

    /// <summary>
    /// Looks through the stories of all types in _episodeMaster, but not through the V3 and V4
    /// masters. A null or empty quest list fails the pattern.
    /// </summary>
    public bool isLastEpisode(int questId) => AllEpisodes().Any(episode => episode.quest is [.., var last] && last == questId);

    /// <summary>
    /// Asks for the episode at position 10, the eleventh, and only its first quest counts.
    /// </summary>
    public bool IsV2MainScenarioReleased() => getMainEpisodeInfo(SecondPart)?.quest is [var first, ..] && IsReached(first);
    public bool IsSideStoryReleased() => IsAnyReleased(getSideStoryEpisode());
    public bool IsCollaboStoryReleased() => IsAnyReleased(getCollaboStoryEpisode());

    /// <summary>
    /// A story counts by its first episode alone, but any quest of that episode will do.
    /// </summary>
    static bool IsAnyReleased(EpisodeList[] stories) =>
        stories.Any(story => story.episode is [var first, ..] && first.quest?.Any(IsReached) == true);

    /// <summary>
    /// Both are asked so that a cleared quest counts even when it can't be played.
    /// </summary>
    static bool IsReached(int questId) => DataManager.quest.isPlayable(questId) || DataManager.quest.isCleared(questId);

    static bool Has(EpisodeInfo episode, int questId) => episode.quest?.Contains(questId) == true;

    EpisodeInfo? EpisodeOf(QuestType type, int questId) =>
        Stories(type).SelectMany(story => story.episode ?? []).FirstOrDefault(episode => Has(episode, questId));

    IEnumerable<EpisodeInfo> AllEpisodes() =>
        _episodeMaster?.SelectMany(stories => stories).SelectMany(story => story.episode ?? []) ?? [];

    IEnumerable<EpisodeList> Stories(QuestType type) => Stories(_episodeMaster, type);

    /// <summary>
    /// A lookup gives an empty sequence for a type it doesn't have, so only the master itself needs
    /// the null check.
    /// </summary>
    static IEnumerable<EpisodeList> Stories(ILookup<QuestType, EpisodeList>? master, QuestType type) => master?[type] ?? [];
}
