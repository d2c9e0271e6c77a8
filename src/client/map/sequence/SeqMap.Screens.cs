/*
 * Builds the screen that _currentMapType names and decides which overlay parts, event panels and
 * music go with it. CreateMap is the entry: it runs CreateWorld, CreateArea or CreateTown, which
 * end by setting _state and so choose the step that OnFrame runs next. Callers set the map type
 * and the ids of area and town first, and pass the screen they came from. A town inside an area
 * builds the area map as well. PlayBGM asks EventMusic first and falls back to the field music of
 * the world.
 */
using System.Numerics;
using static Veylorn.PanelMapCommon.ObjectType;

namespace Veylorn;

// Builds the world, the area or the town, and chooses their music.
public sealed partial class SeqMap
{
    const string FirstWorldLoop = "BGM_FIELD_01_LOOP", ConquestMusic = "BGM_FIELD_TOUBATU_01";
    static readonly Vector3 RaidIconBesideExit = new(244, 50, 0), RaidIconOverExit = new(100, 122, 0);
    static readonly Vector3 BannerBesideExit = new(306, 52, 0), BannerOverExit = new(158, 126, 0);

    static bool IsInCoverEventsArea => DataManager.gameinfo.IsCoverArea(_currentAreaID);
    static bool IsEventTown => !isNormalTown || isTotalWarTown || isCoverOrMopupEventArea;

    /// <param name="lastMapType">The screen shown before.</param>
    public void CreateMap(MapType lastMapType)
    {
        switch (_currentMapType)
        {
            case MapType.Town: CreateTown(lastMapType); break;
            case MapType.Area: CreateArea(); break;
            default: CreateWorld(); break;
        }
        // With goEventArea set, CreateArea and CreateTown have skipped their event panels, because
        // the scene changes to EventArea here.
        if (Client.goEventArea >= 1)
            SequenceManager.ChangeSequence("EventArea", TransitionType.FadeWait);

        var withWorld = lastMapType == MapType.World || _currentMapType == MapType.World;
        // The conquest music plays on only when the last screen was a town and isConquestTown
        // holds; otherwise a change of screen replaces it.
        var leavesConquest = SoundManager.GetBgmPlayer().IsPlaying(ConquestMusic) && !(lastMapType == MapType.Town && isConquestTown);
        // Going between area and town keeps the music, unless the conquest music has to stop.
        // StartMap passes the current type as the last one, so the music that OnStart began isn't
        // started again.
        if (lastMapType != _currentMapType && (withWorld || leavesConquest))
            PlayBGM();
        RestartNotices();
    }

    void CreateWorld()
    {
        if (!_panelWorldMap)
            _panelWorldMap = Create<PanelHome>("Map/Panel_Home", _nullWorldMap);
        _panelWorldMap.Initialize(Object, _eventBannerManager);
        ShowExitButton(false);
        ShowEventHolders(raidBoss: false, banners: false);
        ShowOverlayOfWorld(!_panelRaid);
        _panelMapCommon?.CreateTotalWarBanner(SingleEventBannerCtrl.DispSingleBanner());
        DestroyEventPanels();
        _expUpIcon?.ShowButton(false);
        if (Client.HomeInitOpenType == ClientData.HomeOpenType.Portal && _panelMapCommon?.IsButtonEnable(ButtonEvent) == true)
            CreatePortal();
        _state = MapSeqState.WorldMap;
    }

    void CreateArea()
    {
        BuildAreaMap();
        SetExitTarget(toWorld: true);
        ShowExitButton(true);
        ShowEventHolders(raidBoss: true, banners: !IsInCoverEventsArea);
        ShowStoryButtonOfArea();
        ShowOverlay(false, EventBanner_HomeV1, EventBanner_HomeV3);
        ShowOverlay(true, GameInfo);
        if (Client.goEventArea < 1)
            ShowPanelsOfEventArea();
        if (isCoverOrMopupEventArea)
            _expUpIcon?.ShowButton(false);
        SetLinkIconsActive(cover: false, mopUp: true);
        _state = MapSeqState.AreaMap;
    }

    void CreateTown(MapType lastMapType)
    {
        // A negative area id means a town directly under the world: no area map is built, and the
        // exit shows the world as its target.
        if (_currentAreaID >= 0)
            BuildAreaMap();
        _panelTown ??= Create<PanelTown>("Map/Panel_Town", _nullTown);
        SetHomeSideButtonActive(false, false, false, false, false);
        ShowOverlay(false, EventBanner_HomeV1, EventBanner_HomeV3);
        SetRaidBossButtonActive(false);
        _panelTown.Initialize(Object, _currentAreaID, _currentTownID);
        // True only on arrival from another screen. StartMap rebuilds a town with Town as the last
        // type and so passes false, as a vortex does.
        _panelTown.BringIn(!isUzuTown && lastMapType != MapType.Town);

        SetExitTarget(toWorld: _currentAreaID < 0);
        // With an area, its picture says when the screen may be seen.
        if (_currentAreaID < 0 && !isUzuTown)
            SequenceManager.FinishTransition();
        var hasEvents = !isNormalCasinoTown && !isUzuTown;
        ShowEventHolders(raidBoss: hasEvents, banners: hasEvents && !IsInCoverEventsArea, inTown: true);
        if (Client.goEventArea < 1)
            ShowPanelsOfEventTown(_panelTown);
        if (IsEventTown)
            _expUpIcon?.ShowButton(false);
        SetLinkIconsActive(cover: true, mopUp: true);
        _state = MapSeqState.SelectQuest;
    }

    void BuildAreaMap()
    {
        _panelAreaMap ??= Create<PanelAreaMap>("Map/Panel_AreaMap", _nullAreaMap);
        // An existing panel is kept and filled again with the current area, so this also serves a
        // change of area.
        _panelAreaMap.CreateAreaMap(_currentAreaID);
    }

    void ShowPanelsOfEventArea()
    {
        if (isMopupEventArea)
            InitMopUp();
        else if (isCoverEventArea)
            InitCoverInfo();
        // Hides the panels of whichever event this area doesn't have, so none stay over from the
        // area shown before.
        HideCoverPanels(cover: !isCoverEventArea, mopUp: !isMopupEventArea);
        _panelAreaMap?.HideAreaName(isCoverOrMopupEventArea);
    }

    void ShowPanelsOfEventTown(PanelTown town)
    {
        ShowPanelsOfEventArea();
        // The area's event panels serve its towns too, so the casino, the vortex and the place
        // name are left alone here.
        if (isCoverOrMopupEventArea)
            return;
        if (isCasinoTown)
        {
            InitCasinoInfo();
            _panelAreaMap?.HideAreaName(true);
        }
        else if (isUzuTown)
            InitUzu();
        town.HidePlaceName(isCasinoTown || isUzuTown);
    }

    /// <summary>The overlay as it lies over the world, or with none of its parts but the status bar.</summary>
    void ShowOverlayOfWorld(bool show)
    {
        // These parts belong to the area and the towns, so they go whatever the value of show.
        ShowOverlay(false, ButtonBack, EventBanner_HomeV3, EventBanner_Area, EventBanner_Town, ExpUp);
        ShowOverlay(show, EventBanner_HomeV1);
        SetHomeSideButtonActive(show, show, show, show, show);
    }

    void ShowStoryButtonOfArea() => SetHomeSideButtonActive(story: !_panelRaid && !IsInCoverEventsArea, false, false, false, false);
    void ShowExitButton(bool show) => _btnExit.Object.Active = show;

    /// <param name="inTown">There the quest list comes down to the screen's foot, beside the exit.</param>
    void ShowEventHolders(bool raidBoss, bool banners, bool inTown = false)
    {
        (_nullRaidBossItem.Active, _nullPanelTouhaBanner.Active) = (raidBoss, banners);
        // Both holders are shared by the screens, so each build has to set their places anew.
        _nullRaidBossItem.LocalPosition = inTown ? RaidIconOverExit : RaidIconBesideExit;
        _nullPanelTouhaBanner.LocalPosition = inTown ? BannerOverExit : BannerBesideExit;
        if (!banners)
            return;
        CreateMedalHuntBanner();
        CreateTotalWarBanner();
    }

    /// <summary>
    /// Changes only the button's label and icon, not what a tap on it does.
    /// </summary>
    void SetExitTarget(bool toWorld) =>
        (_labelButtonExit.Text, _spriteButtonExit.SpriteName) = toWorld ? ("首頁", "Com_Icon01_Home01") : ("地圖", "Com_Icon01_Map01");

    void DestroyWorldMap()
    {
        _panelWorldMap?.DestroyWorldMap();
        // With the reference cleared, the next CreateWorld makes a new panel instead of using the
        // destroyed one.
        _panelWorldMap = null;
    }

    public void PlayBGM()
    {
        var music = SoundManager.GetBgmPlayer();
        if (_currentMapType == MapType.World)
        {
            music.Play("BGM_MENU");
            return;
        }
        // The chosen world counts first, then world 1 for a raid town, then the world of the area.
        // An unknown area gives -1, which gets the same field music as world 2.
        var world = _currentWorldID >= 1 ? _currentWorldID : isRaidTown ? 1 : DataManager.map.getAreaInfo(_currentAreaID)?.worldId ?? -1;
        var (intro, loop) = EventMusic() ?? (world == 1 ? ("BGM_FIELD_01_INTRO", FirstWorldLoop) : ("", "BGM_FIELD_02"));
        // The first world's loop is only faded in when it already plays, so its intro isn't heard
        // again. Music without an intro goes to Play.
        if (loop == FirstWorldLoop && music.IsPlaying(loop))
            music.FadeIn(0.3f);
        else if (intro.Length > 0)
            music.PlayIntroLoop(intro, loop);
        else
            music.Play(loop);
    }

    /// <summary>
    /// Null means that the place has no music of its own, and PlayBGM takes the field music.
    /// </summary>
    static (string Intro, string Loop)? EventMusic()
    {
        var collabo = DataManager.collabo;
        // While a collaboration is open, only its own towns have special music; the cover and the
        // vortex are asked only when none is open. A cover's music goes before that of the vortex.
        if (!collabo.isCollaboOpen())
            return CoverOfArea is { bgm.Length: > 0 } cover ? ("", cover.bgm) : isUzuTown ? ("", "BGM_FIELD_UZU") : null;
        if (!collabo.isCollaboTown(_currentAreaID, _currentTownID))
            return null;
        collabo.getRandomBGM(_currentAreaID, _currentTownID, out var intro, out var loop);
        return loop.IsNullOrEmpty() ? null : (intro ?? "", loop);
    }
}
