/*
 * Follows a quest from entry through victory to the refreshed map. enterQuest remembers the quest
 * being played, exitQuest notes it as cleared after the last won step, and updateMap hangs newly
 * received quests onto places and routes. The finished sets and the current and next lists are
 * shared with the rest of the class, and isPlayable, isActive and the finished checks read them.
 * Fourth-part main quests have lists and a finished set of their own, so most questions branch on
 * the kind of quest first.
 */
namespace Veylorn;

// From the entry of a quest to the map that shows what it changed; what may be played, what is done.
public sealed partial class daQuest
{
    /// <summary>
    /// isPlayable and isActive compare quest ids with this value, so it must be a number that no
    /// quest bears.
    /// </summary>
    const int NoQuestCleared = -999;

    /// <summary>
    /// By area id, one quest per area.
    /// </summary>
    Dictionary<int, QuestDigest> _nextV4MainQuest = [];

    /// <summary>A main quest on offer, as the map last showed it.</summary>
    public QuestDigest? nextMainQuest { get; private set; }
    public QuestDigest? lastPlayedQuest { get; private set; }
    /// <summary>The quest that the last won battle cleared.</summary>
    public int lastClearedQuestID { get; private set; } = NoQuestCleared;
    /// <summary>The special guest chosen for the quest.</summary>
    public FixedHelperData? curFixHelper { get; set; }
    public bool hasCampaignPresent { get; set; }
    /// <summary>The quest stands on a route whose end is still closed.</summary>
    public bool isRouteOpenQuest { get; set; }

    public QuestDigest? GetNextV4MainQuest(int areaID) => _nextV4MainQuest.GetValueOrDefault(areaID);

    public bool IsExistFixedHelper(int qid) => getDigestProgress(qid)?.isExistFixedHelper ?? false;

    /// <summary>
    /// An unknown quest has no helper. One with a list of helpers takes the player's choice, null
    /// until made; otherwise the quest names its own.
    /// </summary>
    public FixedHelperData? GetFixedHelperData(int qid) =>
        getDigestProgress(qid) is not { } quest ? null : quest.helpers is not null ? curFixHelper : quest.getFixedHelperData();

    /// <summary>The battle of a quest begins; -1 for one that belongs to no quest.</summary>
    public void enterQuest(int questId, bool clearFixHelper)
    {
        if (questId == -1)
        {
            LeaveQuests(clearFixHelper);
            return;
        }
        Enter(getDigestProgress(questId), $"スタートするクエストのダイジェストが見つかりません。 qid:{questId}");
        // Enter leaves lastPlayedQuest null when the digest is missing, and then no mission is
        // saved.
        if (lastPlayedQuest is not null)
            DataManager.missionlist.SaveLastChallengedQuestMission(questId);
    }

    public void enterQuest(QuestDigest? questDigest, bool clearFixHelper)
    {
        // No digest counts like id -1. A new raid boss is looked up by its digest instead of its
        // id, and its missions are not saved here.
        if (questDigest is null or { quest_id: -1 })
            LeaveQuests(clearFixHelper);
        else if (questDigest.IsNewRaidBoss())
            Enter(getDigestProgress(questDigest), "スタートするクエストのダイジェストが見つかりません。");
        else
            enterQuest(questDigest.quest_id, clearFixHelper);
    }

    /// <summary>Only the won battle of a quest's last step clears the quest.</summary>
    public void exitQuest(BattleResult res)
    {
        // stepCurrent counts from 0: with stepMax 3 the win at step 2 clears the quest, wins at 0
        // and 1 don't.
        if (res != BattleResult.WIN || lastPlayedQuest is not { } quest || quest.stepCurrent + 1 != quest.stepMax)
            return;
        // Lets isPlayable and isActive go on admitting a fourth-part quest that is in neither
        // list, until the next quest is entered or left.
        lastClearedQuestID = quest.quest_id;
        if (quest.IsV4MainQuest())
            _questFinishedV4Main.Add(quest.quest_id);
        else
            AddFinishedQuest(quest.type, quest.quest_id);
    }

    /// <summary>Hangs the received quests onto the map's places and routes.</summary>
    public void updateMap()
    {
        if (!isQuestUpdated)
            return;
        // Must come before the quests are placed: a route keeps the lower id of two quests of one
        // type, so an old quest left there could shut out the new one.
        DataManager.map.clearQuestCurrent();
        UpdateQuestForMap();
        UpdateV4MainForMap();
        // Reset last, so further calls do nothing until the flag is set again.
        isQuestUpdated = false;
    }

    /// <summary>
    /// Drops what belongs to the player's progress, including the hero panel's static ready flag,
    /// which would otherwise outlive it.
    /// </summary>
    public void ClearProgress()
    {
        _questCurrentList = [];
        _questNextList = [];
        _v4MainCurrentList = [];
        _v4MainNextList = [];
        _v3MainQuestCurrent = null;
        _questFinished = [];
        _questFinishedV4Main = [];
        _newChampaignQuestList = [];
        _nextV4MainQuest = [];
        nextMainQuest = lastPlayedQuest = null;
        lastClearedQuestID = NoQuestCleared;
        curFixHelper = null;
        hasCampaignPresent = false;
        PanelHeroSystem._isUserProgressReady = false;
    }

    public bool isPlayable(int questId) => isPlayable(findDigest(questId));

    /// <summary>
    /// The order of the checks matters: story quests and new raid bosses have rules of their own
    /// and must be caught before the switch on type. No quest is not playable.
    /// </summary>
    public bool isPlayable(QuestDigest? quest)
    {
        if (quest is null)
            return false;
        var questId = quest.quest_id;
        // A listed quest still has to satisfy its route row; an unlisted one passes only if the
        // last battle cleared it.
        if (quest.IsV4MainQuest())
            return IsV4Listed(questId) ? DataManager.v4QuestRoute.V4QuestRouteMaster.IsQuestOpen(questId) : questId == lastClearedQuestID;
        // Without a route row nothing holds the quest back.
        if (quest.IsV3MainQuest())
            return DataManager.questRoute.masterData.GetQuestRouteData(questId)?.IsPlayable() ?? true;
        if (quest.IsNewRaidBoss())
            return DataManager.gameinfo.GetNewRaidPeriod() == daGameInfo.NewRaidPeriod.MainEvent;
        // A secret quest that is enabled falls through to the last arm and must also pass the
        // skill check and be listed.
        return quest.type switch
        {
            QuestType.XwrUniverse => DataManager.headquarters.home.IsXwrUniverseOccured(),
            QuestType.Universe => DataManager.headquarters.home.IsOpenedUniverseQuest(questId),
            QuestType.Secret when !DataManager.secretQuest.IsEnableQuest(questId) => false,
            _ => quest.IsPlayableByVeyskill() && IsListed(questId),
        };
    }

    public bool isActive(int questId) => isActive(findDigest(questId));

    /// <summary>Whether the quest has reached the player, whatever it still asks for.</summary>
    public bool isActive(QuestDigest? quest)
    {
        if (quest is null)
            return false;
        var questId = quest.quest_id;
        if (quest.IsV4MainQuest())
            return IsV4Listed(questId) || questId == lastClearedQuestID;
        // Without a route row the quest counts as not arrived, although isPlayable would let it
        // through.
        if (quest.IsV3MainQuest())
            return DataManager.questRoute.masterData.GetQuestRouteData(questId)?.IsOpen() ?? false;
        return quest.type switch
        {
            QuestType.Chara => true,
            QuestType.Secret when !DataManager.secretQuest.IsEnableQuest(questId) => false,
            _ => IsListed(questId),
        };
    }

    /// <summary>
    /// Searches the fourth-part set and then the sets of all other types, so the caller needn't
    /// know the type.
    /// </summary>
    public bool isCleared(int qid) => IsClearedV4Main(qid) || _questFinished.Values.Any(finished => finished.Contains(qid));
    public bool IsClearedV4Main(int qid) => _questFinishedV4Main.Contains(qid);

    /// <summary>
    /// The third part asks the digest itself, the others the finished sets; null is not finished.
    /// </summary>
    public bool IsFinishedQuest(QuestDigest? quest) =>
        quest is not null && (quest.IsV4MainQuest() ? IsClearedV4Main(quest.quest_id)
            : quest.IsV3MainQuest() ? quest.IsV3Finished()
            : isCleared(quest.quest_id));

    /// <summary>With progress the rewards decide: a quest is finished when nothing is left to win. The third story goes on after a win at any difficulty.</summary>
    public bool IsFinishedQuest(int questId)
    {
        if (getDigestProgress(questId) is not { } quest)
            return false;
        // Third-part quests, and quests without current progress, are judged by the overload above
        // instead of by rewards.
        if (quest.IsV3MainQuest() || findCurrent(questId) is null)
            return IsFinishedQuest(quest);
        return quest.eneset_treasure_list is { } lists
            ? Enumerable.Range(0, lists.Length).Any(quest.IsGetReward)
            : quest.IsGetReward(quest.GetEnableDifficulty());
    }

    bool IsListed(int questId) => _questCurrentList.ContainsKey(questId) || _questNextList.ContainsKey(questId);
    bool IsV4Listed(int questId) => _v4MainCurrentList.ContainsKey(questId) || _v4MainNextList.ContainsKey(questId);

    void LeaveQuests(bool clearFixHelper)
    {
        lastClearedQuestID = NoQuestCleared;
        lastPlayedQuest = null;
        DataManager.missionlist.ClearLastChallengedMission();
        // Callers pass false to keep the chosen guest for a later battle.
        if (clearFixHelper)
            curFixHelper = null;
    }

    void Enter(QuestDigest? progress, string missing)
    {
        lastClearedQuestID = NoQuestCleared;
        // Set even when null, so that exitQuest ignores a battle whose quest wasn't found.
        lastPlayedQuest = progress;
        DebugUtils.Assert(progress is not null, missing);
        if (progress is null)
            return;
        // Keeps the step at which this battle started.
        progress.chapter_step = progress.stepCurrent;
        // The start must be open and the end closed; an end that can't be found counts as closed.
        isRouteOpenQuest = progress.isRouteQuest && DataManager.map.getAreaInfo(progress.area_id) is { } area
            && area.getPlace(progress.from) is { enable: true } && area.getPlace(progress.to) is not { enable: true };
    }

    void UpdateQuestForMap()
    {
        nextMainQuest = null;
        // A copy, so that later changes to one list don't reach into the other.
        _questCurrentList = new(_questNextList);
        foreach (var questId in _questNextList.Keys)
        {
            if (findDigest(questId) is not { } quest)
                continue;
            // The last main quest in the list wins, and it is taken before placement, so a quest
            // missing from the map is still offered.
            if (quest.type == QuestType.Main)
                nextMainQuest = getDigestProgress(questId);
            // These have no spot on the area maps, so trying to place them would only log errors.
            if (quest is { type: QuestType.Universe or QuestType.XwrUniverse, area_id: 0 } or { quest_id: DuelGateSequenceManager.QuestId })
                continue;
            // While the map's tables are older than the server's, quests without a place are no news.
            if (PlaceOnMap(quest) is { } problem && DataManager.MasterDataVersionValid)
                DebugUtils.LogError(problem);
        }
    }

    /// <summary>Puts the quest onto its place or route; answers what is missing.</summary>
    static string? PlaceOnMap(QuestDigest quest)
    {
        if (DataManager.map.getAreaInfo(quest.area_id) is not { } area)
            return $"AreaInfo is not found. Target AreaId = {quest.area_id}. (QuestId:{quest.quest_id})";
        // When the place or route isn't found, the guarded case fails and the next case of the
        // same kind words the message. Null means the quest was placed.
        switch (quest.kind)
        {
            case QuestKind.Place when area.getPlace(quest.place_id) is { } place:
                place.addQuest(quest.quest_id);
                return null;
            case QuestKind.Place:
                return $"PlaceInfo is not found. Target PlaceId = {quest.place_id}. (QuesitId:{quest.quest_id})";
            case QuestKind.Route when area.routes.Find(r => r.from == quest.from && r.to == quest.to) is { } route:
                route.setQuest(quest.quest_id);
                return null;
            case QuestKind.Route:
                return $"RouteInfo is not found. Target Route(from, to) = ({quest.from}, {quest.to}), (QuestId:{quest.quest_id})";
            default:
                return $"クエストの種類が異常:{quest.kind}";
        }
    }

    void UpdateV4MainForMap()
    {
        _nextV4MainQuest = [];
        _v4MainCurrentList = new(_v4MainNextList);
        foreach (var questId in _v4MainNextList.Keys)
        {
            if (getDigestProgress(questId) is not { } quest)
                continue;
            // A later quest of the same area replaces the earlier one here, while the place below
            // receives both. A missing area or place is passed over without a message.
            _nextV4MainQuest[quest.area_id] = quest;
            DataManager.map.getAreaInfo(quest.area_id)?.getPlace(quest.place_id)?.addQuest(questId);
        }
    }
}
