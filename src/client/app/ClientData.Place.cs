/*
 * Holds what the client remembers of the player's place, and answers from it where he is and where
 * the close button leads. Area and town numbers are compared with the constants here, and None
 * stands for no place. Each kind of event area also keeps its own last record, reached through
 * LastEventOf.
 */
namespace Veylorn;

public sealed partial class ClientData
{
    const int TotalWarArea = 31, EventArea = 36, TowerArea = 37, OpenSeaArea = 38, SpeedrunArea = 39, UzuArea = 40, UniverseArea = 41, NewRaidArea = 210;
    const int TotalWarTown = 15, CasinoTown = 14;

    /// <summary>The area of each kind of event area, by <see cref="SeqEventArea.EventAreaType"/>.</summary>
    static readonly int[] EventAreas = [201, 202, 203, EventArea, 204, 205, 206, 207, 208, 209];

    /// <summary>
    /// Read from the preferences at each use. The destination flags store this plus one, so that
    /// generation 0 still differs from 0, an unset flag.
    /// </summary>
    static int MapGeneration => SequenceManager.GetPrefsSequenceMap(0);

    /// <summary>
    /// Resets the fields of this class only; what the player selected in SeqMap, the party screens
    /// and the DataManager stores is forgotten by ResetQuestData.
    /// </summary>
    public void Clear()
    {
        battleType = BattleType.None;
        activeQuestDigest = selectedQuestDigest = questUpdateNext_Area = questUpdateNext_Place = null;
        lastPlayedRaidInfo = null;
        lastTotalWarTargetInfo = null;
        SelectNewRaidQuestInfo = PlayedNewRaidQuestInfo = null;
        _newRaidSelectedListType = 0;
        lastAreaID = lastTownID = lastQuestID = None;
        ClearLastEvents();
        lastEventAreaID = None;
        ClearDestination();
        isSelectedTown = false;
        // A new array, so whoever still holds the old one keeps its marks; the lists below are
        // emptied in place instead.
        isMissionUpdate = new bool[3];
        finishMissionEffect = finishQuestResult = false;
        questUpdateMain = questUpdateWave = questUpdateClear = questUpdateStoryChart = questUpdateNoDelivered = false;
        questUpdateHeroSystemOpen = questUpdateOpenMainBuff = false;
        questUpdeteHeroSystemQuestInfo = null;
        questUpdateTreasure.Clear();
        newHeroList.Clear();
        rewardCardInfoList.Clear();
        newBarOpen = releasedDenju = executedDenju = false;
        add_veyskill = creatableRecipe = 0;
        HomeInitOpenType = HomeOpenType.None;
        showShopType = ShopToggleType.None;
        itemInfoID = vignetteIndex = None;
    }

    /// <summary>Each kind of event area opens on its first record again.</summary>
    public void ClearLastEvents() =>
        lastEventID = lastOpenSeaID = lastCollaboID = lastLegend1ID = lastLegend2ID = lastDailyEventID = lastChallengeID =
            lastPastID = lastGrandSagaID = lastMiraEpisodeID = lastAnniversarylID = None;

    /// <summary>Remembers which record of its event area the player opened.</summary>
    public void SetLastEventArea(EventAreaInfo? info)
    {
        // Without this test a foreign area would overwrite lastEventID, the default of
        // LastEventOf.
        if (info is not null && daAreaInfo.IsEventAreaId(info.area_id))
            LastEventOf(info.area_id) = info.id;
    }

    /// <summary>The record last open in an event area.</summary>
    internal ref int LastEventOf(int area)
    {
        // Returns the field itself, so callers can assign through it. A new kind needs a case
        // here, an entry in EventAreas and a reset in ClearLastEvents.
        switch (area)
        {
            case 201: return ref lastCollaboID;
            case 202: return ref lastLegend1ID;
            case 203: return ref lastLegend2ID;
            case 204: return ref lastDailyEventID;
            case 205: return ref lastChallengeID;
            case 206: return ref lastPastID;
            case 207: return ref lastGrandSagaID;
            case 208: return ref lastMiraEpisodeID;
            case 209: return ref lastAnniversarylID;
            default: return ref lastEventID;
        }
    }

    public SeqEventArea.EventAreaType GetLastEventAreaType() => SeqEventArea._eventAreaType;
    /// <summary>
    /// The type is an index: 4 gives area 204. One outside the array gives 0 and so falls back to
    /// area 36.
    /// </summary>
    public int GetLastEventAreaID() => EventAreas.ElementAtOrDefault((int)GetLastEventAreaType()) is var area and not 0 ? area : EventArea;
    /// <summary>
    /// The reverse way: area 36 gives 3. An unknown area gives -1, which is no index of the array.
    /// </summary>
    public static SeqEventArea.EventAreaType EventAreaTypeOf(int area) => (SeqEventArea.EventAreaType)Array.IndexOf(EventAreas, area);
    public int GetLastEventPlaceID() => 1;

    /// <summary>
    /// Any town but 1 counts as home here, None included.
    /// </summary>
    public bool IsUzuHome() => lastAreaID == UzuArea && lastTownID != 1;
    public bool IsUzuArea() => lastAreaID == UzuArea && lastTownID == 1;
    public bool IsTotalWarArea() => lastAreaID == TotalWarArea && lastTownID == TotalWarTown;
    public bool IsUniverseQuestArea() => lastAreaID == UniverseArea && lastTownID == 1;

    /// <summary>The place belongs to a mode, not to a map.</summary>
    public bool IsInMode => lastAreaID is TowerArea or SpeedrunArea or UzuArea || IsTotalWarArea() || IsUniverseQuestArea();

    /// <summary>
    /// At generation 0 the map on display decides; later, the lack of a last area.
    /// </summary>
    public bool IsHome() => MapGeneration == 0 ? SeqMap._currentMapType == SeqMap.MapType.World : lastAreaID == None;

    /// <summary>The caption of the shared close button: where it leads.</summary>
    public string GetCloseText()
    {
        const string quest = "任務", questJapanese = "クエスト", home = "首頁", map = "地圖", back = "返回";
        // Modes come first, as their place alone settles the caption. Pairs that are not listed,
        // such as a speedrun with a town, go on to the checks below.
        switch (lastAreaID, lastTownID)
        {
            case (SpeedrunArea, None): return questJapanese;
            case (TowerArea, None) or (UzuArea, _) or (UniverseArea, 1) or (TotalWarArea, TotalWarTown): return quest;
        }
        if (isEventArea || isRaidArea || isNewRaidArea)
            return quest;
        // Generation 1 without a touha destination, and generation 2, pass through to the checks
        // after the switch; from 3 on it is the way back.
        switch (MapGeneration)
        {
            case 0:
                // A chosen quest is enough by itself; the casino exception concerns only the town.
                if (SeqMap._selectedQuestId != None || SeqMap._currentTownID != None && !SeqMap.isNormalCasinoTown)
                    return quest;
                return SeqMap._currentAreaID == None ? home : map;
            case 1 when goTouhaArea != 0:
                return goEventArea < 1 ? back : home;
            case not (1 or 2):
                return back;
        }
        if (goEventArea > 0)
            return home;
        // The casino town counts as no town: with no quest chosen, town 14 in a known area gives
        // the map, town 3 the quest caption.
        if (lastQuestID != None || lastTownID is not (CasinoTown or None))
            return quest;
        return lastAreaID == None ? home : map;
    }
}
