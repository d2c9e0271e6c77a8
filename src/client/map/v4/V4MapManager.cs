/*
 * Runs the fourth map as a small state machine whose current view is _curSeqType. ChangeSequence
 * picks the next view, SetSequence tears down both panels and builds it, and OnFrame lifts the
 * cover once the new view reports that it is ready. The ids in DataManager.clientData (lastAreaID,
 * lastTownID, lastQuestID) outlive the scene, so InitMapSequence can reopen the place where the
 * player left, and OnClickBack finds the way up. A view whose area, town or quest is gone gives
 * way to Home.
 */
namespace Veylorn;

/// <summary>The map of the fourth story part: steps between its views, and enters its quests.</summary>
public sealed partial class V4MapManager : SceneSingleton<V4MapManager>
{
    public enum SequenceType { None, Home, Area, Town, HelperSelect, Max }

    [Ui] V4MapCommonContents _v4CommonContents;
    [Ui] PanelV4Map _panelV4Map;
    [Ui] V4QuestPanels _v4QuestPanels;
    [Ui] MapTextureManager _mapTexManager;
    [Ui] EventBannerManager _eventBannerManager;
    [Ui] CommonStatusCheck _statusCheck;
    [Ui] CardResourceManager _cardResourceManager;

    SequenceType _curSeqType;
    /// <summary>
    /// _transition means that a cover is waiting to be lifted. It starts true so that the first
    /// ready frame also finishes the transition that led into this scene.
    /// </summary>
    bool _transition = true, _questRequest;

    /// <summary>The old view still stands, behind a cover that is closing.</summary>
    bool _isChanging;

    /// <summary>Whether the town of the following quest was open when the last quest was entered.</summary>
    public static bool NextV4QuestPlaceEnableState { get; set; }

    public V4MapCommonContents V4CommonContents => _v4CommonContents;
    public PanelV4Map V4Map => _panelV4Map;
    public V4QuestPanels V4QuestPanels => _v4QuestPanels;
    public MapTextureManager MapTexManager => _mapTexManager;
    public EventBannerManager EventBanner => _eventBannerManager;
    public CardResourceManager CardResourceManager => _cardResourceManager;
    public CommonStatusCheck StatusCheck => _statusCheck;
    public Texture? DummyIcon => _cardResourceManager.GetDummyIconTex();
    public SequenceType CurrentSeqType => _curSeqType;
    /// <summary>
    /// While the cover closes, _curSeqType already names the coming view though the old one still
    /// stands, so the panel's own answer counts only after SetSequence has cleared _isChanging.
    /// </summary>
    public bool IsReady => !_isChanging && _panelV4Map.IsReady(_curSeqType);
    public bool IsExecutingResult => _panelV4Map.IsExecutingResult;

    static ClientData Client => DataManager.clientData;

    protected override void OnStart()
    {
        _eventBannerManager.Initialize();
        _v4CommonContents.Initialize();
        if (MapCommonUtil.NeedRelogin())
        {
            // The first view doesn't wait for the answer, and must show what the last battle opened.
            DataManager.quest.updateMap();
            MapCommonUtil.Request(DataManager.accessor.checkDayProceed, OnDayChecked);
        }
        else
            _panelV4Map.Initialize();
        InitMapSequence();
    }

    void OnDayChecked(DP_RESULT result)
    {
        // The answer may arrive after the scene has been left, when there is no panel to set up.
        if (!this)
            return;
        _panelV4Map.Initialize();
        if (result == DP_RESULT.ERR_MASTER_NEEDUPDATE)
            _v4CommonContents.NotifyMasterUpdate();
    }

    void InitMapSequence()
    {
        // The deepest place that is remembered wins: quest, then town, then area. With no such
        // quest, lastTownID -1 and lastAreaID 5, area 5 opens; with -1 there too, Home does.
        if (DataManager.quest.isQuestExist(Client.lastQuestID))
            ChangeSequence(SequenceType.HelperSelect, Client.lastQuestID);
        else
        {
            PanelHelperSelect._isHelperSelected = false;
            if (Client.lastTownID != -1)
                ChangeSequence(SequenceType.Town, Client.lastTownID);
            else
                ChangeSequence(Client.lastAreaID == -1 ? SequenceType.Home : SequenceType.Area, Client.lastAreaID);
        }
        _panelV4Map.InitQuestResult();
    }

    /// <param name="param">The area, the town or the quest of that view.</param>
    public void ChangeSequence(SequenceType seqType, int param = -1)
    {
        // Only the kind of view is compared, so a call for another area while an area is shown
        // does nothing.
        if (seqType == _curSeqType)
            return;
        _curSeqType = seqType;
        // A call in the middle of a transition builds its view at once, as no second cover can be
        // started. SetSequence clears _isChanging, which keeps the waiting callback of the earlier
        // call from building again with its outdated param.
        if (!SequenceManager.IsTransitionStateNone())
        {
            SetSequence(param);
            return;
        }
        _isChanging = true;
        SequenceManager.StartTransition(TransitionType.FadeWait, () =>
        {
            if (!this)
                return;
            if (_isChanging)
                SetSequence(param);
            // Set even when the view was built by a later call, because the cover is closed either
            // way and OnFrame has to lift it.
            _transition = true;
        });
    }

    void SetSequence(int param)
    {
        _isChanging = false;
        _panelV4Map.DestroyAll();
        _v4QuestPanels.DestoryAll();
        // Checked before anything is built, so that the common contents and the switch below see
        // the corrected view. A town also depends on Client.lastAreaID: without that area it
        // counts as missing.
        if (!Exists(_curSeqType, param))
            _curSeqType = SequenceType.Home;
        _v4CommonContents.SetSequence(_curSeqType);
        _v4CommonContents.SetObjectActive(PanelMapCommon.ObjectType.ButtonStory, _curSeqType == SequenceType.Area);
        switch (_curSeqType)
        {
            case SequenceType.Home: _panelV4Map.InitHome(); break;
            case SequenceType.Area: _panelV4Map.InitArea(param); break;
            case SequenceType.Town: _panelV4Map.InitTown(Client.lastAreaID, param); break;
            case SequenceType.HelperSelect:
                _v4QuestPanels.InitHelperSelect(param, _cardResourceManager, _mapTexManager, ExitHelperSelect);
                _v4CommonContents.CloseWindow();
                break;
        }
    }

    static bool Exists(SequenceType view, int param) => view switch
    {
        SequenceType.Area => DataManager.map.getAreaInfo(param) is not null,
        SequenceType.Town => DataManager.map.getAreaInfo(Client.lastAreaID)?.isExistPlace(param) == true,
        SequenceType.HelperSelect => DataManager.quest.isQuestExist(param),
        _ => true,
    };

    protected override void OnFrame()
    {
        if (_transition && IsReady)
        {
            SequenceManager.FinishTransition();
            _transition = false;
        }
        // The order matters: CloseDigest acts as well as answers, so it comes last, when nothing
        // else claims the button. If it closed a digest, the press is used up; without an area map
        // the null result lets the press go back a view.
        if (SequenceManager.PollBackButton() && IsReady && !SystemWindow.isWindowExist() && !_panelV4Map.IsDispWindow(_curSeqType)
            && !_v4CommonContents.IsProtectedBackKey && !_v4QuestPanels.IsDispWindow && SequenceManager.PollBackButton(this) && _panelV4Map.AreaMap?.CloseDigest() != true)
            OnClickBack();
    }

    public void OnClickBack()
    {
        // A tap during a transition is dropped; otherwise ChangeSequence would swap the view at
        // once.
        if (!SequenceManager.IsTransitionStateNone())
            return;
        switch (_curSeqType)
        {
            case SequenceType.Home: SequenceManager.ChangeSequence("TitleTop"); break;
            case SequenceType.Area: ChangeSequence(SequenceType.Home); break;
            case SequenceType.Town: ChangeSequence(SequenceType.Area, Client.lastAreaID); break;
            case SequenceType.HelperSelect: ChangeSequence(SequenceType.Town, Client.lastTownID); break;
        }
    }

    /// <summary>The status check repeats the tap here when AP have been recovered.</summary>
    public void OnTouchQuest(QuestDigest quest) => _panelV4Map.Town?.OnTouchQuest(quest);

    public void CloseWindow()
    {
        _v4CommonContents.CloseWindow();
        _panelV4Map.CloseWindow();
    }
}
