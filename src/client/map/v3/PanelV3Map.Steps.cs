/*
 * Turns a step into what the player sees. SetSequence closes the common menu, lets an embedding
 * scene take the step over, sets the overlay and then calls the step's Init method or loads
 * another scene. The Init methods run after ShowOverlay and may correct it. When a step's data is
 * missing they call FallBackHome, which runs SetSequence again for the home, and Client's last
 * area, town and quest carry the choice from one step to the next.
 */
using static Veylorn.PanelMapCommon.ObjectType;

namespace Veylorn;

// Builds the screen of each step, and says which parts of the overlay go with it.
public sealed partial class PanelV3Map
{
    const string HomeText = "首頁", MapText = "地圖", PreviousText = "上一頁", MenuMusic = "BGM_MENU", FieldMusic = "BGM_FIELD_QX3";

    /// <summary>
    /// ShowOverlay switches just these parts. A part that OverlayOf names but this list lacks would
    /// not be shown.
    /// </summary>
    static readonly PanelMapCommon.ObjectType[] OverlayParts = [ButtonBack, GameInfo, EventBanner_HomeV1, EventBanner_HomeV3, EventBanner_Area, EventBanner_Town, ExpUp];

    PanelV3Home? _panelV3Home;
    PanelV3Area? _panelV3Area;
    PanelV3Town? _panelV3Town;
    PanelV3HelperSelect? _panelV3HelperSelect;

    /// <summary>
    /// Gives the label of the back button, where null keeps the present one, and the parts to show.
    /// Steps that are not named, such as the helper selection, hide every part in OverlayParts.
    /// </summary>
    static (string? BackText, PanelMapCommon.ObjectType[] Shown) OverlayOf(SequenceType step) => step switch
    {
        SequenceType.Home => (null, [GameInfo, EventBanner_HomeV3]),
        SequenceType.Area => (HomeText, [ButtonBack, GameInfo, EventBanner_Area, ExpUp]),
        SequenceType.Town => (MapText, [ButtonBack, GameInfo, EventBanner_Town, ExpUp]),
        SequenceType.Raid or SequenceType.NewRaid => (PreviousText, [GameInfo, ExpUp]),
        SequenceType.Uzu => (PreviousText, [GameInfo]),
        SequenceType.Tower => (PreviousText, []),
        SequenceType.Speedrun => (HomeText, [ButtonBack, GameInfo]),
        SequenceType.EventArea or SequenceType.UniverseQuest => (PreviousText, [GameInfo, EventBanner_Town, ExpUp]),
        _ => (null, []),
    };

    void ShowOverlay(SequenceType step)
    {
        var (backText, shown) = OverlayOf(step);
        // Each part is set on or off, so nothing is left from the step before. For an area the
        // back button, game info, area banner and ExpUp go on, and the two home banners and the
        // town banner go off.
        foreach (var part in OverlayParts)
            SetObjectActive(part, shown.Contains(part));
        if (backText is not null)
            SetBackText(backText);
        // The story button is shown in the home and in an area, the other side buttons in the home
        // alone.
        var isHome = step == SequenceType.Home;
        SetHomeSideButtonActive(isHome || step == SequenceType.Area, isHome, isHome, isHome, isHome);
    }

    void DestroyStepPanels()
    {
        // Each panel is hidden before it is destroyed, so it is out of sight even if the
        // destruction takes a moment. The fields are cleared below because other methods take a
        // set field for an open screen.
        foreach (var panel in new Component?[] { _panelV3Home, _panelV3Area, _panelV3Town, _panelRaid, _panelUzu, _panelTower, _panelV3HelperSelect })
        {
            panel?.Object.Active = false;
            panel?.Object.Destroy();
        }
        (_panelV3Home, _panelV3Area, _panelV3Town) = (null, null, null);
        (_panelRaid, _panelUzu, _panelTower, _panelV3HelperSelect) = (null, null, null, null);
    }

    void SetSequence(SequenceType type, int param)
    {
        _panelMapCommon?.CloseCommonMenu();
        // Comes before ShowOverlay because ReturnsToOwner sets the overlay itself for the steps
        // that it takes over.
        if (_dummyInitialized && ReturnsToOwner(type))
            return;
        ShowOverlay(type);
        switch (type)
        {
            case SequenceType.Home: InitHome(); break;
            case SequenceType.Area: InitArea(param); break;
            case SequenceType.Town: InitTown(param); break;
            case SequenceType.HelperSelect: InitHelperSelect(param); break;
            case SequenceType.Raid: InitRaid(); break;
            case SequenceType.Uzu: InitUzu(param); break;
            case SequenceType.Tower: InitTower(); break;
            // A speedrun is shown as a town made up on the spot. It goes past InitTown, which
            // would look the place up in the map data.
            case SequenceType.Speedrun: ShowTown(new() { areaId = SPEEDRUN_AREA_ID, placeId = SPEEDRUN_PLACE_ID, name = "", bg = UtilSpeedrun.bgId }); break;
            // The embedding scene builds its own panel; without one, the case below loads the
            // total war's scene.
            case SequenceType.TotalWar when _dummyInitialized: _owner?.Send("CreatePanel", required: true); break;
            case SequenceType.TotalWar: SequenceManager.ChangeSequence(SequenceManager.ChangePattern.TotalWar); break;
            case SequenceType.EventArea: MapCommonUtil.JumpToEventArea(); break;
            case SequenceType.NewRaid: SequenceManager.ChangeSequence("NewRaid", TransitionType.FadeWait); break;
        }
    }

    /// <summary>For a step that has nothing to show. The screen is still covered, so the home takes its place unseen.</summary>
    void FallBackHome()
    {
        Client.BeginJourney();
        // An embedding scene has no home of its own to show, so it has to be left.
        if (_dummyInitialized)
        {
            GoHome(TransitionType.Fade);
            return;
        }
        (_lastType, currentType) = (currentType, SequenceType.Home);
        // The step is swapped by hand, without a new transition. This often runs inside another
        // step's SetSequence, so an Init method that calls it must not go on to build its own
        // screen.
        DestroyStepPanels();
        SetSequence(SequenceType.Home, 0);
    }

    void InitHome()
    {
        MapCommonUtil.SaveHomeSettings();
        _panelV3Home = Resources.Instantiate<PanelV3Home>(Folder + "Home/Panel_V3Home", _nullHome)!;
        _panelV3Home.Object.Name = "Panel_V3Home";
        _panelV3Home.Initialize(this, _eventBannerManager, _root3D, _nullBackGroundLayer);
        _panelMapCommon?.CreateTotalWarBanner(SingleEventBannerCtrl.DispSingleBanner());
        // Reopens a portal that was open when the home was last left, provided that the overlay's
        // event button is enabled.
        if (Client.HomeInitOpenType == ClientData.HomeOpenType.Portal && _panelMapCommon?.IsButtonEnable(ButtonEvent) == true)
            OpenPortal();
        // The music starts once "Ver3Opening" is stored as other than 0 or IsPlayVer3 is true;
        // until then the current sound is left alone.
        if (LocalSettings.GetInt("Ver3Opening") != 0 || DataManager.quest.IsPlayVer3())
            SoundManager.GetBgmPlayer().Play(MenuMusic);
    }

    void InitArea(int areaId)
    {
        if (DataManager.map.getAreaInfo(areaId) is null)
        {
            DebugUtils.LogError($"There is no area {areaId}.");
            FallBackHome();
            return;
        }
        // Begun after the check, so an unknown area starts no journey of its own; FallBackHome
        // begins one without an area.
        Client.BeginJourney(areaId);
        _panelV3Area = Resources.Instantiate<PanelV3Area>(Folder + "Area/Panel_V3Area", _nullArea)!;
        _panelV3Area.Initialize(this, areaId, LoadLastTownID(areaId));
        SoundManager.GetBgmPlayer().Play(FieldMusic);
    }

    void InitTown(int townId)
    {
        // The step carries just the town, so lastAreaID must already hold its area.
        var areaId = Client.lastAreaID;
        if ((areaId, townId) == (CASINO_AREA_ID, CASINO_PLACE_ID))
            SetObjectActive(ButtonBack, false);
        else if ((areaId, townId) == (TOTALWAR_AREA_ID, TOTALWAR_PLACE_ID))
            SetObjectActive(EventBanner_Town, false);
        else if (Client.isEventArea || areaId == OPEN_SEA_AREA_ID)
        {
            // In the open sea LeaveTown goes home and not to an area, so the label says so. Both
            // cases have a single town: a townId of 7 in area 38 still opens town 1.
            SetBackText(HomeText);
            townId = EVENT_PLACE_ID;
        }
        // An unknown area and an unknown town both end in the log entry and the home below.
        if (DataManager.map.getAreaInfo(areaId)?.getPlace(townId) is { } place)
        {
            ShowTown(place);
            return;
        }
        DebugUtils.LogError($"There is no town {townId} in area {areaId}.");
        FallBackHome();
    }

    /// <summary>
    /// Expects a place that exists or was made up for a speedrun. It forgets the last quest and
    /// raid, so a new choice starts from nothing.
    /// </summary>
    void ShowTown(daPlaceInfo place)
    {
        (Client.lastTownID, Client.lastQuestID, Client.lastPlayedRaidInfo) = (place.placeId, -1, null);
        _panelV3Town = Resources.Instantiate<PanelV3Town>(Folder + "Town/Panel_V3Town", _nullTown)!;
        _panelV3Town.Initialize(this, place);
        Client.PlayCollaboBGM(place.areaId, place.placeId);
        // RewindToSpecialDrama also needs goEventArea to be at least 1, so an ordinary town leaves
        // the queue alone.
        if (SeqEventArea._eventAreaType == SeqEventArea.EventAreaType.Event)
            RewindToSpecialDrama();
        // InitArea gets this town back from LoadLastTownID when the area is opened again.
        SaveLastTownID(place.areaId, place.placeId);
    }
}
