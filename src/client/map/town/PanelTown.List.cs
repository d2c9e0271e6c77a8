/*
 * Builds the quest list in three steps: QuestsToShow picks the quests, RowNames turns weight and
 * kind into sortable names, and CreateQuestList fits the rows to them, reusing what it can.
 * PrepareEffects then finds the row that has something to play, and SetFocus scrolls to it. Which
 * quests appear depends on the static _setQuestEffect: while it is set, the quest just cleared can
 * take the place of its successors.
 */
namespace Veylorn;

// Which quests get a row, and in which order.
public sealed partial class PanelTown
{
    const int Unsorted = 9999;

    readonly List<QuestListItem> _questItems = [];

    public SceneObject? GetMainQuestItem() => _questItems.Find(row => row.GetQuestType() == QuestType.Main)?.Object;
    public bool IsQuestCleared() => _questItems.Exists(row => row.IsCleared());

    public void ResetQuestList()
    {
        _selectedQuest = null;
        if (Place is { } place)
            CreateQuestList(place, 0);
    }

    public void ResetListPosition()
    {
        _listPanel.StopSpring();
        _listPanel.ResetPosition();
    }

    /// <summary>The first two rows are in sight anyway.</summary>
    public void SetFocus(int idx)
    {
        // Also covers the -1 that PrepareEffects returns for no row.
        if (idx < 2)
            return;
        // With cells 100 high, row 3 moves the list by 260; the bounds then cut off any excess.
        _listPanel.MoveRelative(new(0, _questListRoot.CellHeight * idx - 40, 0));
        _listPanel.RestrictWithinBounds(instant: true);
    }

    public void UpdateMissionIcons()
    {
        _timeAttackItems.ForEach(row => row.SetMissionIcon());
        _questItems.ForEach(row => row.SetMissionIcon());
    }

    /// <summary>The main quest, then those with a weight from the heaviest down, then the others by their kind; the grid orders by these names.</summary>
    public static Dictionary<int, string> RowNames(IEnumerable<QuestDigest> quests, string kind = "QuestListItem")
    {
        // A main quest of weight 5, another of weight 30 and one of weight 0 get 0000, 0001 and
        // 9999. The zeros in front matter because names are compared as text, where 10 would
        // otherwise come before 2.
        var (names, weighted) = (new Dictionary<int, string>(), 0);
        foreach (var quest in quests.OrderByDescending(quest => quest.sort).ThenBy(quest => quest.quest_id))
        {
            var priority = quest.type == QuestType.Main ? 0 : quest.sort < 1 ? Unsorted : ++weighted;
            names[quest.quest_id] = $"{priority:D4}_{quest.ListRank():D2}_{kind}_{quest.quest_id:D6}";
        }
        return names;
    }

    /// <summary>The quest just cleared stands in for those that follow it, until its effect was seen.</summary>
    public static List<QuestDigest> QuestsToShow(daPlaceInfo place)
    {
        var isTutorial = SequenceManager.IsTutorial();
        // In the tutorial nothing is offered until _showQuestList is set.
        var offered = isTutorial && !SeqMapTutorial._showQuestList ? [] : place.getQuests() ?? [];
        var played = DataManager.quest.lastPlayedQuest;
        // Counts as just cleared when effects are due, a quest was cleared, and the last one
        // played is no route quest and belongs to this very place.
        var cleared = !SeqMap.isRaidTown && _setQuestEffect && DataManager.quest.lastClearedQuestID >= 1
            && played is { isRouteQuest: false } && (played.area_id, played.place_id) == (place.areaId, place.placeId) ? played : null;
        // Must come before cleared may be dropped below: the notices are owed even if the quest
        // gets no row.
        if (cleared is not null)
            OweNotice(cleared, offered);
        if (cleared is { isTimeExecutable: false, eneset_treasure: not null } && (cleared.IsComplete(0) || Progress(cleared)?.IsComplete(0) != true)
            || isTutorial && cleared?.type != QuestType.Main)
            cleared = null;

        // If quest 11 was cleared and 12 follows in the same story, the list shows 11 in place of
        // 12. Once _setQuestEffect is off, 11 is left out as the last played and 12 appears.
        var quests = cleared is null
            ? offered.Where(quest => quest.quest_id != played?.quest_id || played.isTimeExecutable)
            : offered.Where(quest => quest.quest_id != cleared.quest_id && (!IsSameLine(quest, cleared) || DataManager.cover.masterData?.IsStartQuest(quest.quest_id) == true))
                .Prepend(cleared);
        // Swaps each quest for its digest with progress; those without one drop out.
        return [.. quests.Where(quest => !isTutorial || quest.type == QuestType.Main).Select(Progress).OfType<QuestDigest>()];

        static QuestDigest? Progress(QuestDigest quest) => DataManager.quest.getDigestProgress(quest.quest_id);
    }

    static void OweNotice(QuestDigest cleared, QuestDigest[] offered)
    {
        // These three add to what is already owed, while the cover notice is set anew, and to true
        // just when no cover story is offered any more.
        SeqMap._showNextMainInfo |= cleared.type == QuestType.Main;
        SeqMap._showNextChainInfo |= cleared.type == QuestType.Campaign;
        SeqMap._showNextSideInfo |= cleared.type == QuestType.Side;
        if (IsCoverStory(cleared))
            SeqMap._showNextCoverInfo = !offered.Any(IsCoverStory);

        static bool IsCoverStory(QuestDigest quest) => quest.IsEventStory() && !quest.is_event;
    }

    static bool IsSameLine(QuestDigest a, QuestDigest b)
    {
        // Quests without a description compare as null with null, so two of them with the same
        // type count as one line.
        var (one, other) = (DataManager.episode.getEpisodeDesc(a.quest_id), DataManager.episode.getEpisodeDesc(b.quest_id));
        return a.type == b.type && a.type switch
        {
            QuestType.Main => true,
            QuestType.Side => one?.index == other?.index,
            QuestType.Campaign or QuestType.Chara => one?.id == other?.id,
            _ => a.IsEventStory() && b.IsEventStory(),
        };
    }

    void CreateQuestList(daPlaceInfo place, int difficultyKind)
    {
        var quests = QuestsToShow(place);
        var names = RowNames(quests);
        // Same order as the names, so that a row's index in _questItems is its place in the grid,
        // as SetFocus needs.
        quests.Sort((a, b) => string.CompareOrdinal(names[a.quest_id], names[b.quest_id]));
        // Surplus rows go and missing ones are added before the Zip, which would silently leave
        // out whatever has no partner.
        TrimRows(quests.Count);
        while (_questItems.Count < quests.Count)
            _questItems.Add(Resources.Instantiate<QuestListItem>(QuestListItem.TemplatePath, _questListRoot.Object)!);
        foreach (var (row, quest) in _questItems.Zip(quests))
        {
            row.Object.Name = names[quest.quest_id];
            row.InitQuestItem(MapTexManager, Object, quest, difficultyKind);
        }
        QuestListItem.RequestIcons(MapTexManager, _questItems);
        _questListRoot.Reposition();
    }

    void TrimRows(int count)
    {
        foreach (var row in _questItems.Skip(count))
            row.DestroyItem();
        // The bounds keep RemoveRange valid either way: 5 rows cut to 3 remove 2 from index 3,
        // while 3 rows with room for 5 remove none.
        _questItems.RemoveRange(Math.Min(count, _questItems.Count), Math.Max(_questItems.Count - count, 0));
    }

    /// <returns>The row that has something to show; -1 for none.</returns>
    int PrepareEffects()
    {
        if (SeqMap.isTimeAttackTown)
            return _timeAttackItems.FindIndex(row => row.SetMissionClearEffect());
        // FindIndex stops at the first row that accepts, so rows after it aren't asked. A step
        // effect goes before a mission effect, and its row is given both.
        var stepped = _questItems.FindIndex(row => row.SetStepEffect());
        if (stepped < 0)
            return _questItems.FindIndex(row => row.SetMissionClearEffect());
        _questItems[stepped].SetMissionClearEffect();
        return stepped;
    }

    void SetClearEffect()
    {
        // QuestClear later makes ClearSelectedState rebuild the list and bring it back in.
        DismissList();
        _state = LandmarkState.QuestClear;
    }

    void ShowMissionInfo(int missionId) => _owner?.Send("ShowMissionInfo", missionId);
}
