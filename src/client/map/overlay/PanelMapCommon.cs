/*
 * Builds the overlay and switches its parts on and off for whichever map owns it. Initialize runs
 * InitializeV4, which makes the status bar, the banners and the bonus icon, and then adds the side
 * buttons; maps without those call InitializeV4 or InitializeNewRaid directly. After that the
 * owner chooses the visible parts by ObjectType, and calls about AP, missions and menus are handed
 * on to the status bar. Until the status bar exists such calls do nothing or return null, except
 * DecleaseAP, which still answers its callback.
 */
namespace Veylorn;

/// <summary>What lies over every map: the status bar, the back button, the side buttons and the events' banners. Its owner says which of them are seen.</summary>
public sealed partial class PanelMapCommon : Component
{
    public enum ObjectType
    {
        /// <summary>
        /// The values index _nullObjects, from ButtonBack at 0 to ButtonEvent at 13, so a new or
        /// moved entry needs the same change in that array. GameInfo holds slot 6, but Part doesn't
        /// read that slot.
        /// </summary>
        ButtonBack, ButtonStory, ButtonUzu, ButtonBeginner, ButtonTower, ButtonSpeedrun, GameInfo,
        EventBanner_HomeV1, EventBanner_HomeV3, EventBanner_Area, EventBanner_Town, ExpUp, ButtonChallenge, ButtonEvent, Max,
    }

    public const string TemplatePath = "2D/Prefab/Map/Ver3/Panel_MapCommon";

    [Ui] SceneObject _nullPanelV3GameInfo, _nullCommonWindow, _nullExpUpIcon, _nullStoryButton, _nullBeginnerButton, _nullChallengeButton, _nullEventButton;
    [Ui] SceneObject _nullEventBanner_HomeV1, _nullEventBanner_HomeV3, _nullEventBanner_Area, _nullEventBanner_Town;
    [Ui] SceneObject _nullSpeedrunButton;
    [Ui] Grid _buttonsGrid;
    [Ui] Label _labelClose;
    [Ui] Sprite _sprite;

    /// <summary>By <see cref="ObjectType"/>.</summary>
    [Ui] SceneObject?[] _nullObjects;

    PanelV3GameInfo? _panelV3GameInfo;
    PanelHomeChallengeButton? _homeChallengeButton;
    PanelHomeEventButton? _homeEventButton;
    ExpUpIcon? _panelExpUpIcon;
    SceneObject? _owner;

    /// <summary>
    /// Handed down through the status bar to its access bar and not remembered here, so a value set
    /// before InitializeV4 is lost.
    /// </summary>
    public SeqMap? seqMap { set => _panelV3GameInfo?.seqMap = value; }

    /// <param name="dummyMapCommon">An event's scene, which has no side buttons.</param>
    public void Initialize(SceneObject owner, EventBannerManager? eventBannerManager, bool dummyMapCommon, bool createBanner)
    {
        // Comes before the side buttons, because the challenge button is registered with the
        // common menu, which is reached through the status bar made here.
        InitializeV4(owner, eventBannerManager, createBanner);
        if (!dummyMapCommon)
            CreateSideButtons();
        var client = DataManager.clientData;
        if (client.HomeInitOpenType is not (ClientData.HomeOpenType.PlayerInfo or ClientData.HomeOpenType.ItemList))
            return;
        ShowQuickInfo(client.HomeInitOpenType == ClientData.HomeOpenType.PlayerInfo ? 0 : 1);
        // The request counts once: left standing, it would open the quick info again at the next
        // Initialize.
        client.HomeInitOpenType = ClientData.HomeOpenType.None;
    }

    public void InitializeV4(SceneObject owner, EventBannerManager? eventBannerManager, bool createBanner)
    {
        _owner = owner;
        // A repeated call keeps the existing bar and only initializes it again with the new
        // arguments.
        _panelV3GameInfo ??= Resources.Instantiate<PanelV3GameInfo>(PanelV3GameInfo.TemplatePath, _nullPanelV3GameInfo);
        _panelV3GameInfo?.Initialize(Object, eventBannerManager);
        if (createBanner)
            InitBanner();
        if (!SequenceManager.IsTutorial() && ExpUpIcon.Bonus is not null)
            _panelExpUpIcon ??= ExpUpIcon.Create(_nullExpUpIcon, Object);
    }

    public void InitializeNewRaid(SceneObject owner) => InitializeV4(owner, null, createBanner: false);

    public void SetObjectActive(ObjectType type, bool active) => Part(type)?.Active = active;

    /// <summary>
    /// A part that doesn't exist counts as inactive.
    /// </summary>
    public bool GetObjectActive(ObjectType type) => Part(type)?.Active == true;

    public bool GetObjectActive_EventHomeBanner() =>
        GetObjectActive(SequenceManager.GetPrefsSequenceMap(0) == 0 ? ObjectType.EventBanner_HomeV1 : ObjectType.EventBanner_HomeV3);

    public void SetHomeSideButtonActive(bool story, bool uzuOrBeginner, bool tower, bool speedrun, bool homeEvent)
    {
        // While the beginner guide is on, its button takes the place of the Uzu button, and the
        // challenge button stays hidden. With uzuOrBeginner and tower both true, the guide leaves
        // Beginner and Tower; without it, Uzu, Challenge and Tower are shown. Tower alone is
        // enough for Challenge.
        var isBeginner = PanelHomeBeginnerButton.IsBeginnerGuideDisp();
        SetObjectActive(ObjectType.ButtonStory, story);
        SetObjectActive(ObjectType.ButtonUzu, uzuOrBeginner && !isBeginner);
        SetObjectActive(ObjectType.ButtonBeginner, uzuOrBeginner && isBeginner);
        SetObjectActive(ObjectType.ButtonChallenge, (uzuOrBeginner || tower) && !isBeginner);
        SetObjectActive(ObjectType.ButtonTower, tower);
        SetObjectActive(ObjectType.ButtonSpeedrun, speedrun);
        SetObjectActive(ObjectType.ButtonEvent, homeEvent);
        // Last, so that the grid is laid out once, with the final set of buttons.
        RepositionHomeSideButtons();
    }

    public void RepositionHomeSideButtons() => _buttonsGrid.Reposition();
    /// <summary>
    /// Answers for the event button alone; other types give false even while they are visible.
    /// </summary>
    public bool IsButtonEnable(ObjectType type) => type == ObjectType.ButtonEvent && _homeEventButton is { IsLive: true };

    public void RefreshPortalButton()
    {
        // One reading of the server's time serves both the badge text and the check for new
        // banners, so the two can't disagree at a boundary.
        var now = DataManager.getServerTime();
        _homeEventButton?.SetLabels(DataManager.eventBadge.GetEvetBadgeText(EventBadgeData.BadgeNo.Portal, now), DataManager.portal.IsThereNewBanner(now));
    }

    /// <summary>
    /// The icon is picked by the exact caption. A caption that is reworded or translated without a
    /// matching case here falls back to the icon for going back.
    /// </summary>
    public void SetBackText(string str) => (_labelClose.Text, _sprite.SpriteName) = (str, str switch
    {
        "首頁" => "Com_Icon01_Home01",
        "地圖" => "Com_Icon01_Map01",
        "任務" => "Com_Icon01_Quest01",
        _ => "Com_Icon01_Back01",
    });

    /// <summary>Shows the status bar and lets its AP gauge sink. The party check's title and buttons stand where it comes in, and are done with.</summary>
    public void DecleaseAP(Action<bool> callback)
    {
        World.FindAll<PanelV3HelperSelect>().ForEach(static helpers => helpers.ShowFrame(false));
        SetObjectActive(ObjectType.GameInfo, true);
        if (_panelV3GameInfo)
            _panelV3GameInfo.DecleaseAP(callback);
        else
            callback(true);
    }

    public void UpdateData() => _panelV3GameInfo?.UpdateData();
    public void UpdateClearedFavorMissionNum() => _panelV3GameInfo?.SetFavorMissionClearNum();
    public void CallUpdateTotalFavor() => UpdateClearedFavorMissionNum();
    public void CloseCommonMenu() => _panelV3GameInfo?.CloseCommonMenu();
    public void ShowMissionWindow(PanelMissionWindow.MissionGroup missionGroup, int missionId) => _panelV3GameInfo?.ShowMissionWindow(missionGroup, missionId);
    public void ShowMissionWindow(daMission.EventMissionId tabId) => _panelV3GameInfo?.ShowMissionWindow(tabId);
    public PanelCommonMenu? GetCommonMenu() => _panelV3GameInfo?.GetCommonMenu();
    public PanelCommonAccessBar? GetCommonAccessBar() => _panelV3GameInfo?.GetCommonAccessBar();

    /// <summary>
    /// The status bar is created at run time, so its object comes from the panel and not from the
    /// array. An index past the array's end, such as Max when there are 14 entries, gives null,
    /// which the callers accept.
    /// </summary>
    SceneObject? Part(ObjectType type) => type == ObjectType.GameInfo ? _panelV3GameInfo?.Object : _nullObjects.ElementAtOrDefault((int)type);

    void CreateSideButtons()
    {
        const string folder = "2D/Prefab/Common/Ver3/";
        var story = Resources.Instantiate<PanelStoryButton>(folder + "Panel_StoryButton", _nullStoryButton);
        story?.Initialize(Object);
        story?.SetLabels(DataManager.eventBadge.GetEvetBadgeText(EventBadgeData.BadgeNo.V3MainStory, DataManager.getServerTime()));

        if (PanelHomeBeginnerButton.IsBeginnerGuideDisp())
            Resources.Instantiate<PanelHomeBeginnerButton>(folder + "Panel_HomeBeginnerButton", _nullBeginnerButton)?.Initialize(Object);
        else
        {
            _homeChallengeButton = Resources.Instantiate<PanelHomeChallengeButton>(folder + "PanelHomeChallengeButton", _nullChallengeButton);
            if (_homeChallengeButton is { } challenge)
            {
                challenge.Initialize(Object);
                // Gives the common menu a way to close the challenge menu, which it has no
                // reference to.
                GetCommonMenu()?.SetCloseChallengeButtonFunc(challenge.CloseMenu);
            }
        }

        if (!SequenceManager.IsTutorial())
            Resources.Instantiate<PanelHomeSpeedrunButton>(folder + "Panel_HomeSpeedrunButton", _nullSpeedrunButton)?.Initialize(Object);
        _homeEventButton = Resources.Instantiate<PanelHomeEventButton>(folder + "PanelHomeEventButton", _nullEventButton);
        _homeEventButton?.Initialize(Object);
        // Needs _homeEventButton to be set, and does nothing without it.
        RefreshPortalButton();
    }
}
