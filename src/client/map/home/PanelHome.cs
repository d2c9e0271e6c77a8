/*
 * Holds the home screen together: the map of the current world, the choice of worlds, the banners
 * and the login bonus. SelectWorld starts a map and sets LoadWait; OnFrame waits there for both
 * pictures, then ends the transition and moves to Update. The player's choices become _state and
 * _selectedArea, which the scene reads through the getters. The current world lives in SeqMap, is
 * kept at 1 or above, and is saved when the panel is disabled or the app pauses.
 */
namespace Veylorn;

/// <summary>The home of the first map: a world with its areas, and the banners. It says what the player chose by its state; the scene acts on it.</summary>
public sealed partial class PanelHome : Component
{
    public enum HomeState { LoadWait, Update, SelectArea, SelectPresent, SelectBanner, Hidden, CoverInfoUpdate, CoverDramaLoading, CoverOpeningDrama, Max }

    [Ui] PanelHomeMap _panelMap;
    [Ui] Label _homeName;
    [Ui] SceneObject _nullHomeSelect, _nullBanner, _nullVipLoginBonus;

    readonly ScreenDialog _commonDialog;
    SceneObject? _parent;
    PanelHomeSelect? _panelHomeSelect;
    PanelV3Banner? _panelBanner;
    HomeVipLoginBonusInfo? _vipTicker;
    ExpUpWindow? _expUpWindow;
    HomeState _state = HomeState.Max;
    int _selectedArea = -1;

    public PanelHome() => _commonDialog = new(this);

    public HomeState GetCurrentState() => _state;
    public int GetSelectedArea() => _selectedArea;
    public void InitAreaIcons() => _panelMap.InitAreaIcons();

    public void Initialize(SceneObject owner, EventBannerManager? eventBannerManager)
    {
        (_parent, Object.Active) = (owner, true);
        SeqMap._currentWorldID = Math.Max(SeqMap._currentWorldID, 1);
        // The world choice and the banners are built once and kept through later calls, while the
        // login bonus below is torn down and made anew each time.
        if (!_panelHomeSelect)
            (_panelHomeSelect = PanelHomeSelect.Create(_nullHomeSelect))?.Initialize(Object, SeqMap._currentWorldID);
        if (!_panelBanner)
            (_panelBanner = PanelV3Banner.Create(_nullBanner))?.Initialize(Object, eventBannerManager);
        _vipTicker?.Object.Destroy();
        (_vipTicker = HomeVipLoginBonusInfo.Create(_nullVipLoginBonus))?.Initialize();
        SelectWorld(SeqMap._currentWorldID);
    }

    public void SelectWorld(int worldId)
    {
        SeqMap._currentWorldID = Math.Max(worldId, 1);
        _panelMap.CreateMap(SeqMap._currentWorldID);
        _homeName.Text = DataManager.map.getWorldInfo(SeqMap._currentWorldID)?.name ?? "選擇區域";
        _state = HomeState.LoadWait;
        // Checked at once, so a map whose pictures are already there doesn't wait for the next
        // frame.
        OnFrame();
    }

    public void SelectArea(int areaId)
    {
        // An unknown area, or a missing player, gives no rank to refuse by, so the area is
        // selected. Conquest and cover events call SelectConquestArea directly and skip this
        // check.
        if (DataManager.map.getAreaInfo(areaId) is { } area && DataManager.user.player?.lv < area.rank)
            _commonDialog.Tell(NextQuestNotice.RankNeeded(area.rank), null, PanelCommonDialog.CautionTitlePrefab);
        else
            SelectConquestArea(areaId);
    }

    public void SelectConquestArea(int areaId) => (_selectedArea, _state) = (areaId, HomeState.SelectArea);

    public void SelectPresent()
    {
        Sfx.Play("SE_FIX");
        _state = HomeState.SelectPresent;
    }

    public void OnTapInformation()
    {
        Sfx.Play("SE_TOUCH");
        ShowWebDialog("【通知】", "web/info");
    }

    public void SelectNavigation()
    {
        if (DataManager.navigation.data is not { } navigation)
            return;
        Sfx.Play("SE_FIX");
        ShowWebDialog("【Information】", navigation.url);
    }

    /// <summary>
    /// The object is only switched off here and Initialize can bring it back; DestroyWorldMap is
    /// final.
    /// </summary>
    public void Dismiss() => (Object.Active, _state) = (false, HomeState.Hidden);

    public void DestroyWorldMap()
    {
        (Object.Active, _state) = (false, HomeState.Max);
        Object.Destroy();
    }

    protected override void OnFrame()
    {
        if (_state != HomeState.LoadWait || !_panelMap.IsMapReady())
            return;
        // The transition is left running when both raid flags are set; in other cases, missing
        // client data among them, it ends here.
        if (DataManager.clientData is not { isRaidArea: true, isNewRaidArea: true })
            SequenceManager.FinishTransition();
        _panelHomeSelect?.FadeEffectOut();
        _state = HomeState.Update;
    }

    protected override void OnDisable() => SaveWorld();
    protected override void OnPause(bool paused) => SaveWorld();

    /// <summary>
    /// Saved on pause as well, since an app in the background may be ended without OnDisable.
    /// </summary>
    static void SaveWorld() => LocalSettings.Set(SeqMap.WorldIdKey, Math.Max(SeqMap._currentWorldID, 1));

    void ShowWebDialog(string header, string address) =>
        MapCommonUtil.CreateWeb(Object, header, DataAccessor.GetWebURLWithCheck(address), DataManager.session.setNewsShown, alwaysHideGoBackButton: false);

    void DissmissExpUpWindow()
    {
        _expUpWindow?.Object.Destroy();
        _expUpWindow = null;
    }

    // The banners speak to this panel; these are the scene's to answer.
    void SelectRaidBoss() => _parent?.Send(nameof(SelectRaidBoss), required: true);
    /// <summary>
    /// The method's own name is the message, so renaming it changes what the parent has to answer
    /// to.
    /// </summary>
    void SelectCharaQuestJump() => _parent?.Send(nameof(SelectCharaQuestJump), required: true);
    void ShowFirstVer3WithBannerInfo(BannerInfo banner) => _parent?.Send(nameof(ShowFirstVer3WithBannerInfo), banner, required: true);
    void CallOpenMission(daMission.EventMissionId tabId) => _parent?.Send(nameof(CallOpenMission), tabId, required: true);
}
