/*
 * Turns a wish to be somewhere into a change of scene. A jump has to pass PlaceEnableCheck; it
 * leaves its target in the client data, SeqMap and the local settings, and then as a rule calls
 * ChangeSequence or hands over to MapCommonUtil. For a request that names a map, ChangeSequence
 * calls ResolveMap, which picks the real scene from that state and the stored map generation. So
 * the state must be written before the change is asked for.
 */
namespace Veylorn;

// Jumps: where a quest, a banner or a notice leads, and which of the maps that is.
public static partial class SequenceManager
{
    const int EventArea = 36, TowerArea = 37, OpenSeaArea = 38, SpeedrunArea = 39;

    /// <summary>In place of a town: the map of its area.</summary>
    const int WholeArea = -1;

    /// <summary>The scene behind a request for a map: special places first, then the map generation on which the player is.</summary>
    static string ResolveMap()
    {
        var client = DataManager.clientData;
        var home = IsChangeSceneForceReturnHome();
        // The first match wins, so the order ranks the places: with goTouhaArea and goTowerArea
        // both at 1 the answer is "Map".
        if (client.goTouhaArea >= 1)
            return "Map";
        if (client.goSpeedrun >= 1 || client.goRaidArea >= 1)
            return "V3Map";
        if (client.goNewRaidArea >= 1)
            return "NewRaid";
        if (client.goTowerArea >= 1)
        {
            // The scene is "V3Map" either way. A forced return home also clears the tower flag and
            // the last place, so the next request for a map gets past this check.
            if (home)
            {
                ForgetPlace();
                client.goTowerArea = 0;
            }
            return "V3Map";
        }
        if (client.IsTotalWarArea())
            return "TotalWar";
        if (client.IsUzuArea())
            return "Uzu";
        if (client.IsUzuHome())
        {
            if (!home)
                return "UzuHome";
            ForgetPlace();
            return MapOfGeneration();
        }
        if (client.IsUniverseQuestArea())
            return "UniverseQuestArea";
        if (client.goEventArea >= 1)
            return "EventArea";
        V4MapManager.CheckForceJumpV4();
        return MapOfGeneration();

        void ForgetPlace() => client.lastAreaID = client.lastTownID = client.lastQuestID = -1;
    }

    /// <summary>
    /// An unset generation counts as 0 and gives "Map"; 1 and any unknown value give "V3Map".
    /// </summary>
    static string MapOfGeneration() => GetPrefsSequenceMap(0) switch { 0 => "Map", 2 => "V4Map", _ => "V3Map" };

    /// <summary>Goes to the town of an area, for the sake of a quest if there is one.</summary>
    public static void GoToPlace(int area_id, int place_id, int quest_id = -1)
    {
        if (daAreaInfo.IsEventAreaId(area_id))
        {
            GoToPlaceWithEventAreaID(area_id, place_id, DataManager.eventAreaInfo.masterData?.GetEventAreaID(quest_id) ?? 0);
            return;
        }
        if (area_id == OpenSeaArea)
        {
            // The remembered id changes only if the quest yields one of 1 or more; otherwise the
            // last choice stands.
            if (quest_id >= 1 && DataManager.openSeaAreaInfo.masterData?.GetOpenSeaAreaID(quest_id) is >= 1 and var id)
                DataManager.clientData.lastOpenSeaID = id;
            GoToPlace(area_id, place_id, "Map");
            return;
        }
        var quest = quest_id < 1 ? null : DataManager.quest.findDigest(quest_id);
        // Tab 0 is for a main quest of the third part, 1 for any other quest or none. A quest id
        // that isn't found leaves the tab as it was.
        if (quest is not null || quest_id < 1)
            daQuest.SetActiveQuestTabPrefs(quest?.IsV3MainQuest() == true ? 0 : 1);
        if (quest is null || !DataManager.map.IsVer4Area(area_id))
            GoToPlace(area_id, place_id, "Map");
        else if (PlaceEnableCheck(area_id, place_id))
            MapCommonUtil.JumpToV4Map(area_id, place_id, goToTown: true, quest, ToV4Map);
    }

    static TransitionType ToV4Map => GetPrefsSequenceMap(0) == 0 ? TransitionType.Clock_Forward_V4 : TransitionType.FadeWait;

    /// <summary>The same for a place that opens on one of several events.</summary>
    public static void GoToPlaceWithEventAreaID(int area_id, int place_id, int event_area_id)
    {
        // The oldest event area also has places that are no events.
        var isEvent = daAreaInfo.IsEventAreaId(area_id) && (area_id != EventArea || place_id == 1);
        if (isEvent)
            DataManager.clientData.LastEventOf(area_id) = event_area_id;
        else if (area_id == OpenSeaArea && place_id == 1)
            DataManager.clientData.lastOpenSeaID = event_area_id;
        // Place 2 of area 36 is no event, so it stores no event id and asks for "Map"; place 1
        // stores the id and asks for "EventArea".
        GoToPlace(area_id, place_id, isEvent ? "EventArea" : "Map");
    }

    /// <summary>Goes to a place through that scene. The tower and the speedrun only set their flags: their own screens do the rest.</summary>
    public static void GoToPlace(int area_id, int place_id, string seqName)
    {
        if (!PlaceEnableCheck(area_id, place_id))
            return;
        var area = DataManager.map.getAreaInfo(area_id)!;
        // Read before the branches, since they may overwrite the stored value. From generation 0
        // to a town of the third part, the current one becomes 1 while 0 is kept as the last.
        var generation = GetPrefsSequenceMap(0);
        if (area.isVer4Area())
            MapCommonUtil.JumpToV4Map(area_id, place_id, goToTown: true, null, ToV4Map);
        else if (area.isVer3Area())
            GoToV3Place(area, place_id, seqName, generation);
        else
            GoToFirstMap(area, place_id, seqName, generation);
        SetPrefsLastSequenceMap(generation);
        LocalSettings.Save();
    }

    static void GoToV3Place(daAreaInfo area, int place_id, string seqName, int generation)
    {
        var client = DataManager.clientData;
        client.BeginJourney();
        switch (area.areaId)
        {
            case var id when daAreaInfo.IsEventAreaId(id):
                // From area 206 on the place number is passed on; a lower event area gets 1
                // whatever the place.
                client.SetEventArea(area.areaId >= 206 ? place_id : 1);
                SeqEventArea._eventAreaType = ClientData.EventAreaTypeOf(area.areaId);
                ChangeSequence(seqName, TransitionType.FadeWait);
                break;
            case TowerArea:
                client.SetTowerArea();
                break;
            case SpeedrunArea:
                client.SetSpeedrunArea();
                break;
            default:
                (client.lastAreaID, client.lastTownID) = (area.areaId, place_id);
                // Stored before ChangeSequence, which resolves "Map" during the call and would
                // otherwise still find the old generation. The parameter keeps the old value, so
                // the clock turns only when a player of generation 0 enters a town that is no
                // event.
                if (!area.isEventArea())
                    SetPrefsSequenceMap(1);
                ChangeSequence(seqName, area.isEventArea() || generation > 0 ? TransitionType.FadeWait : TransitionType.Clock_Forward);
                break;
        }
    }

    static void GoToFirstMap(daAreaInfo area, int place_id, string seqName, int generation)
    {
        var client = DataManager.clientData;
        // A town of a later map waits for the player; a mode would draw him back at once.
        if (client.IsInMode)
            client.BeginJourney();
        else
            client.BeginJourney(client.lastAreaID, client.lastTownID);
        SeqMap._currentWorldID = area.worldId;
        SeqMap._currentAreaID = place_id == SeqMap._uzuTownID ? -1 : area.areaId;
        SeqMap._currentTownID = place_id;
        SeqMap._isArea = false;
        SeqMap._currentMapType = place_id == WholeArea ? SeqMap.MapType.Area : SeqMap.MapType.Town;
        LocalSettings.Set("WorldId", area.worldId);
        // The whole area, -1, is no town in which the party could stand, so the saved place stays.
        if (place_id != WholeArea)
            SeqMap.SavePartyPlace(SeqMap._currentAreaID, place_id);
        var covered = DataManager.gameinfo.IsCoverArea(area.areaId);
        if (covered)
            client.SetTouhaArea();
        // A covered area leaves the stored generation alone: from 2 it stays 2 behind a plain
        // fade. Any other area stores 0 first, so that "Map" resolves to the first map, and turns
        // the clock back.
        if (generation == 0 || covered)
        {
            ChangeSequence(seqName, TransitionType.FadeWait);
            return;
        }
        SetPrefsSequenceMap(0);
        ChangeSequence(seqName, TransitionType.Clock_Reverse);
    }

    /// <summary>Whether the player has reached the place; if not, a window says so.</summary>
    public static bool PlaceEnableCheck(int area_id, int place_id)
    {
        if (DataManager.map.getAreaInfo(area_id) is not { } area)
        {
            DebugUtils.AssertionFailed("エリアの情報が取得できません");
            return false;
        }
        var isVer3 = area.isVer3Area();
        // These places are open without a look at the area's own state or its list of places.
        if (isVer3 ? place_id == 1 : place_id == SeqMap._uzuTownID)
            return true;
        var place = area.getPlace(place_id);
        if (place is null && place_id != WholeArea)
        {
            DebugUtils.AssertionFailed("街の情報が取得できません");
            return false;
        }
        // The pattern binds tighter than &&: the area must be enabled, and the place either
        // enabled or absent. Absent can only mean the whole area here, as any other missing place
        // has returned above.
        if (area.enable && place is null or { enable: true })
            return true;
        var town = place is null ? "" : $"「[c][CD143C]{place.name}[/c][-]」";
        SetErrorWindow(null, $"「[c][1E90FF]{area.name}{area.GetAreaVersionText()}[/c][-]」{town}\n沒有到達", "OK");
        return false;
    }

    /// <summary>The player has never seen the third part; its opening comes first.</summary>
    public static bool IsFirstVer3() => LocalSettings.GetInt("Ver3Opening") == 0 && !DataManager.quest.IsPlayVer3();

    /// <summary>
    /// An unknown area gives false. Players of generation 0 and 2 both qualify, as long as the
    /// opening is still unseen.
    /// </summary>
    public static bool IsGoFirstVer3Area(int area_id) =>
        DataManager.map.getAreaInfo(area_id) is { } area && !area.isEventArea() && GetPrefsSequenceMap(0) != 1 && area.isVer3Area() && IsFirstVer3();

    public static string GetFirstVer3Text(bool chara_quest) =>
        (chara_quest ? "第3部的角色任務。\n\n" : "") + "為了首次移動至第3部，\n即將播放開頭動畫。\n\n確定移動至第3部嗎？";

    /// <summary>Asks before the third part's opening is played.</summary>
    public static void ShowFirstVer3(Action<bool>? callback, PanelCommonDialog commonDialog, bool isCharaQuest)
    {
        commonDialog.SetCommonDialog(Answer, PanelCommonDialog.TitleType.Prefab, PanelCommonDialog.CautionTitlePrefab,
            GetFirstVer3Text(isCharaQuest), okButton: true, cancelButton: true, closeAnywhere: false);
        commonDialog.SetOKButtonTxt("是");
        commonDialog.SetCancelButtonTxt("否");

        void Answer(bool yes)
        {
            Sfx.Play("SE_TOUCH");
            // The difficulty is set before the callback, which may already start the jump. A
            // refusal reaches the callback too, and the dialog closes after either answer.
            if (yes)
                daQuest.SetMainQuestDifficultyPrefs(1);
            callback?.Invoke(yes);
            commonDialog.Dismiss(true);
        }
    }
}
