/*
 * Merges progress elements from the server into one record per quest, keyed by quest id, and
 * passes the states before and after to CheckStatus. The update methods filter the raw list
 * through KnownQuests or Elements; Merge then writes each element into the stored record and
 * returns a deep copy of its earlier state. Reading goes the other way: findCurrent picks a record
 * and MergeProgress lays it over a copy of the table's digest. The quest table has to be loaded
 * before updates that use KnownQuests, which drops ids the table lacks.
 */
namespace Veylorn;

// The player's progress. What the server sends goes into the received lists; the map shows the lists as
// they were when it was last refreshed, so that it can play which quests came and went since. Both hold the
// same records, so the progress within a quest is current everywhere.
public sealed partial class daQuest
{
    /// <summary>
    /// The "Next" list is the received one and the "Current" list the shown one; an id found only
    /// in the former is what getCharaQuestDiff reports as new.
    /// </summary>
    OrderedDictionary<int, QuestCurrent> _questCurrentList = [], _questNextList = [];
    OrderedDictionary<int, QuestCurrent> _v4MainCurrentList = [], _v4MainNextList = [];
    /// <summary>Third-part main quests have one list for both; null until first received.</summary>
    Dictionary<int, QuestCurrent>? _v3MainQuestCurrent;
    List<int> _newChampaignQuestList = [];
    /// <summary>
    /// Grouped by type in plain lists, so an id sent twice is held twice, unlike the set for the
    /// fourth part.
    /// </summary>
    Dictionary<QuestType, List<int>> _questFinished = [];
    HashSet<int> _questFinishedV4Main = [];

    /// <summary>Progress has changed since the last refresh of the map.</summary>
    public bool isQuestUpdated { get; set; }

    /// <summary>
    /// Searches the shown lists, so apart from third-part quests, one that was received but not yet
    /// shown gives null.
    /// </summary>
    public QuestCurrent? findCurrent(int questId) =>
        _questCurrentList.GetValueOrDefault(questId) ?? GetV3MainQuestCurrent(questId) ?? _v4MainCurrentList.GetValueOrDefault(questId);

    public QuestCurrent? GetV3MainQuestCurrent(int questId) => _v3MainQuestCurrent?.GetValueOrDefault(questId);

    /// <summary>A copy of the quest with the player's progress, or null when the table has no such quest.</summary>
    public QuestDigest? getDigestProgress(int questId) =>
        findDigest(questId) is { } digest ? MergeProgress(digest, findCurrent(questId)) : null;

    /// <summary>
    /// Progress of a new raid boss is asked of newRaid, because it is not kept in the lists here.
    /// </summary>
    public QuestDigest? getDigestProgress(QuestDigest? baseQuestDigest) =>
        baseQuestDigest is null ? null : MergeProgress(baseQuestDigest, baseQuestDigest.IsNewRaidBoss()
            ? DataManager.newRaid.GetBossQuestCurrent(baseQuestDigest.quest_id)
            : findCurrent(baseQuestDigest.quest_id));

    /// <summary>Quests of characters and campaigns that appeared since the last refresh of the map.</summary>
    public List<QuestDigest> getCharaQuestDiff() =>
    [
        .. from questId in _questNextList.Keys
           where !_questCurrentList.ContainsKey(questId)
           let quest = findDigest(questId)
           where quest?.type is QuestType.Chara or QuestType.Campaign
           select quest,
    ];

    /// <summary>The player's quests of one type whose own period is open.</summary>
    public List<QuestCurrent> getAllQuest(QuestType type)
    {
        // The start second is included and the end second is not: a period from 100 to 200 is open
        // at 100 and 199 but closed at 200. Both being 0 means no limit.
        var now = DataManager.getServerTime();
        return [.. _questCurrentList.Values.Where(current =>
            current.type == type && (current is { start: 0, end: 0 } || current.start <= now && now < current.end))];
    }

    /// <summary>
    /// Hands out the live list, so clearNewChampaignQuestList also empties it for a caller that
    /// still holds it.
    /// </summary>
    public List<int> getNewCampaignQuestList() => _newChampaignQuestList;
    public void clearNewChampaignQuestList() => _newChampaignQuestList.Clear();

    /// <summary>Forgets the received progress of the node's kind of quests.</summary>
    public void clearCurrent(RES_TYPE type)
    {
        // The ids are copied to an array first, since removing entries while enumerating the keys
        // would throw. Ids without a digest stay in the list.
        foreach (var questId in _questNextList.Keys.Where(id => findDigest(id) is { } quest && NodeOf(quest.type) == type).ToArray())
            _questNextList.Remove(questId);
    }

    public void updateCurrent(RES_TYPE type, List<object?> quests)
    {
        isQuestUpdated = true;
        foreach (var (questId, element) in KnownQuests(quests))
        {
            var (before, current) = Merge(_questNextList, questId, element);
            // A quest that was not in the list has no earlier state to compare, so it skips
            // CheckStatus; a campaign's first quest is noted as new instead.
            if (before is not null)
                CheckStatus(before, current);
            else if (type == RES_TYPE.CHARA_QUEST_LIST && current.type == QuestType.Campaign && IsFirstOfEpisode(questId))
                _newChampaignQuestList.Add(questId);
        }
    }

    public void removeCurrent(RES_TYPE type, List<object?> quests) => Remove(quests, _questNextList, _questCurrentList);

    public void UpdateV3MainQuestCurrent(List<object?> quests)
    {
        isQuestUpdated = true;
        // Has to be read before the next line creates the dictionary. The first load passes
        // without CheckStatus; after that, a quest not seen before is compared with a blank record
        // holding only its id.
        var isFirst = _v3MainQuestCurrent is null;
        _v3MainQuestCurrent ??= [];
        foreach (var (questId, element) in Elements(quests))
        {
            var (before, current) = Merge(_v3MainQuestCurrent, questId, element);
            if (!isFirst)
                CheckStatus(before ?? new QuestCurrent { id = questId }, current);
        }
    }

    public void UpdateV4MainQuestCurrent(List<object?> quests, bool clear)
    {
        isQuestUpdated = true;
        // A new dictionary leaves the old one intact for other holders. After this, a quest's
        // first element finds no earlier record and is not checked.
        if (clear)
            _v4MainNextList = [];
        foreach (var (questId, element) in KnownQuests(quests))
        {
            var (before, current) = Merge(_v4MainNextList, questId, element);
            if (before is not null)
                CheckStatus(before, current);
        }
    }

    public void RemoveV4MainQuestCurrent(RES_TYPE type, List<object?> quests) => Remove(quests, _v4MainNextList, _v4MainCurrentList);

    /// <summary>
    /// Stores nothing: pairs the two arrays by single_boss_id and checks each pair. A boss without
    /// an earlier entry is compared with a blank one, and a null after array does nothing.
    /// </summary>
    public void UpdateNewRaidBossQuestCurrent(BossQuestCurrent[]? beforeCurrents, BossQuestCurrent[]? afterCurrents)
    {
        foreach (var after in afterCurrents ?? [])
        {
            var before = beforeCurrents?.FirstOrDefault(current => current.single_boss_id == after.single_boss_id);
            CheckStatus(before ?? new BossQuestCurrent { single_boss_id = after.single_boss_id }, after);
        }
    }

    /// <summary>Takes the whole list of finished quests.</summary>
    public void CheckQuestFinished(object? data)
    {
        // Starts from empty, so data that is null or not a list leaves no finished quests.
        _questFinished = [];
        foreach (var element in (data as List<object?> ?? []).OfType<Dictionary<string, object?>>())
        {
            // An element without quest_id is still recorded, as id -1 under QuestType.None.
            if (element.TryGetValue("quest_id", out var questId))
                AddFinishedQuest((QuestType)Json.ToConvertInt32(element.GetValueOrDefault("type")), Json.ToConvertInt32(questId));
            else
                AddFinishedQuest(QuestType.None, -1);
        }
    }

    public void CheckV4MainQuestFinished(object? data, bool clear)
    {
        // Without clear, the ids are added to those already known; repeated ids change nothing,
        // and elements without an id are skipped.
        if (clear)
            _questFinishedV4Main = [];
        foreach (var element in (data as List<object?> ?? []).OfType<Dictionary<string, object?>>())
            if (element.TryGetValue("id", out var questId))
                _questFinishedV4Main.Add(Json.ToConvertInt32(questId));
    }

    void AddFinishedQuest(QuestType type, int questId)
    {
        if (!_questFinished.TryGetValue(type, out var finished))
            _questFinished[type] = finished = [];
        finished.Add(questId);
    }

    void Remove(List<object?> quests, OrderedDictionary<int, QuestCurrent> received, OrderedDictionary<int, QuestCurrent> shown)
    {
        isQuestUpdated = true;
        foreach (var (questId, element) in KnownQuests(quests))
        {
            // Only the received list loses the quest here. The shown list keeps its record, which
            // the check below needs as the earlier state.
            received.Remove(questId);
            if (questId != lastPlayedQuest?.quest_id || shown.GetValueOrDefault(questId) is not { } current)
                continue;
            // The quest left the list because its last step is done.
            current.stepNow = current.current_chapter + 1;
            // The element is read into a fresh record, so the shown one is not overwritten. With
            // current_chapter 3, the earlier state passed here has stepNow 4.
            CheckStatus(current, Merge(new(), element));
        }
    }

    IEnumerable<(int QuestId, Dictionary<string, object?> Element)> KnownQuests(List<object?> quests) =>
        Elements(quests).Where(quest => isQuestExist(quest.QuestId));

    /// <summary>
    /// Skips entries that are not dictionaries or that Json.Fits rejects, so one bad entry does not
    /// stop the rest. Evaluation is lazy: each element is read as the caller's loop reaches it.
    /// </summary>
    static IEnumerable<(int QuestId, Dictionary<string, object?> Element)> Elements(List<object?> quests) =>
        quests.OfType<Dictionary<string, object?>>().Where(Json.Fits<QuestCurrent>).Select(element => (Json.ToConvertInt32(element.GetValueOrDefault("id")), element));

    /// <summary>Writes the element into the quest's record; answers how it was before (null for a new one) and how it is now.</summary>
    static (QuestCurrent? Before, QuestCurrent Current) Merge(
        IDictionary<int, QuestCurrent> list, int questId, Dictionary<string, object?> element)
    {
        if (!list.TryGetValue(questId, out var known))
            return (null, list[questId] = Merge(new(), element));
        // The copy has to be taken before the merge, which writes into the known record itself;
        // otherwise both results would be one object and no change could be seen. Writing in place
        // also keeps the record shared with the shown list.
        var before = known.DeepCopy();
        return (before, Merge(known, element));
    }

    /// <summary>A new period starts with all its treasures closed.</summary>
    static QuestCurrent Merge(QuestCurrent current, Dictionary<string, object?> element)
    {
        // Has to run before ToObject, which would overwrite reset_time and hide the change. If 100
        // is stored and 200 arrives, the opened marks are dropped, and any treasure_idx in the
        // same element is then written fresh.
        if (element.TryGetValue("reset_time", out var resetTime) && Json.ToConvertInt32(resetTime) != current.reset_time)
            current.treasure_idx = null;
        Json.ToObject(current, element);
        return current;
    }

    static QuestDigest MergeProgress(QuestDigest digest, QuestCurrent? current)
    {
        // The digest is the table's own row, so progress is written only to a copy.
        var copy = digest.DeepCopy();
        if (current is null)
            return copy;
        copy.chapter_step = current.stepNow + current.treasure;
        // One bound above 0 is enough to replace the copy's time; with neither, the digest's own
        // flag stays.
        if (current.start > 0 || current.end > 0)
            (copy.flag ??= new()).time = new() { start = current.start, end = current.end, disp_start = current.disp_start };
        // With treasure lists per difficulty, each takes the opened indices of its own status; a
        // difficulty without a status has all its treasures closed.
        if (copy.eneset_treasure_list is { } lists)
            for (var difficulty = 0; difficulty < lists.Length; difficulty++)
                MarkTreasures(copy, lists[difficulty], current.GetStatus(difficulty)?.treasure_idx);
        else
            MarkTreasures(copy, copy.eneset_treasure, current.treasure_idx);
        return copy;
    }

    static void MarkTreasures(QuestDigest quest, ItemDetail[]? treasures, int[]? opened)
    {
        if (treasures is null)
            return;
        // Everything is closed first and the opened ones are released below, so the flags do not
        // depend on what the digest carried.
        foreach (var treasure in treasures)
            treasure?.isClosed = true;
        if (opened?.Length > treasures.Length)
            DebugUtils.LogError($"繰り返し報酬情報が一致しません: QuestID:{quest.quest_id}EnesetTreasure:{treasures.Length} :{opened.Length}");
        foreach (var index in opened ?? [])
        {
            // The cast checks both ends at once: with 3 treasures, 0 to 2 pass, while -1 becomes
            // 4294967295 and is logged instead of throwing.
            if ((uint)index < (uint)treasures.Length)
                treasures[index]?.isClosed = false;
            else
                DebugUtils.LogError($"繰り返し報酬情報が範囲外です Idx:{index}/Max:{treasures.Length}");
        }
    }

    static RES_TYPE NodeOf(QuestType type) => type switch
    {
        QuestType.Main or QuestType.Sub => RES_TYPE.MAIN_QUEST_LIST,
        QuestType.Chara or QuestType.Campaign => RES_TYPE.CHARA_QUEST_LIST,
        _ => RES_TYPE.OTHER_QUEST_LIST,
    };

    /// <summary>
    /// Lets an episode with several quests enter the new campaign list only through the quest with
    /// index 1.
    /// </summary>
    static bool IsFirstOfEpisode(int questId)
    {
        DataManager.episode.getCampaginIndex(questId, out _, out var questIndex);
        return questIndex == 1;
    }
}
