/*
 * Builds the raid screen and keeps it current. StartCreate asks the server for the raid's state
 * and then runs Open, which fills the lists, loads the pictures, plays the battle results and
 * settles in Stay, or leaves if the event is over. The town manager watches IsReady to lift the
 * cover and IsStateStay to show notices. The lists and buttons call back into the other halves of
 * the class, for which Initialize must have run before StartCreate.
 */
using static Veylorn.daGameInfo;

namespace Veylorn;

/// <summary>The new raid's screen: its two lists, the player's souls, bells and points, and what is there to collect.</summary>
public sealed partial class PanelNewRaid : Component
{
    public enum ListMode { None, EventList, BossList }
    /// <summary>
    /// The order matters, as IsReady compares with greater than: a state placed after CreateUI
    /// counts as ready.
    /// </summary>
    enum State { None, CreateUI, QuestResult, Check, Stay, Exit }

    public const string Folder = "2D/Prefab/NetEvent/Raid/NewRaid/";
    const int DefaultGround = 2000;

    [Ui] NewRaidEventQuestList _eventQuestList;
    [Ui] NewRaidBossQuestList _bossQuestList;
    [Ui] NewRaidListSwitch _listSwitch;
    [Ui] NewRaidDailySoulButton _dailySoulButton;
    [Ui] NewRaidRewardsButton _rewardsButton;
    [Ui] NewRaidPtInfo _ptInfo;
    [Ui] NewRaidBossIcon _bossBanner;
    [Ui] PanelNewRaidQuestResult _questResult;
    [Ui] RoyalPlanVipButton _vipBadge;
    [Ui] Label _title, _eventCloseTime;
    [Ui] Picture _charaTexture;
    [Ui] ClipPlayer _charaAnimation;
    [Ui] SceneObject _nullBG, _nullDialog;

    readonly RoyalPlanVipTownUtil _vipUtil = new();
    NewRaidTownManager _manager;
    CardResourceManager _resourceManager;
    MapTextureManager _mapTexManager;
    CommonStatusCheck _statusCheck;
    PanelMapCommon _mapCommon;
    State _state;
    ListMode _listMode;
    /// <summary>
    /// Server time of the last period text, so OnFrame rewrites it when the time has changed and
    /// not on each frame.
    /// </summary>
    int _shownTime;
    /// <summary>
    /// Stays true when the list is opened again, so the background is placed once.
    /// </summary>
    bool _isBackgroundReady;

    public bool IsReady => _state > State.CreateUI;
    public bool IsStateStay => _state == State.Stay;

    /// <summary>The list that is shown, if the quest belongs to it.</summary>
    public NewRaidQuestList? ListOf(QuestDigest? quest) => quest is null ? null
        : (quest.IsNewRaidBoss(), _listMode) switch { (true, ListMode.BossList) => _bossQuestList, (false, ListMode.EventList) => _eventQuestList, _ => null };

    static ClientData Client => DataManager.clientData;
    static daNewRaid Store => DataManager.newRaid;
    static NewRaidEvent? Event => DataManager.gameinfo.new_raid;

    /// <summary>All its dialogs lie below one node, and are gone when they have closed.</summary>
    bool IsShowAnyDialogs => _nullDialog.Children.Count > 0 || _apBoost.IsOpen || _vipUtil.IsDispWindow() || _bossBanner.IsOpenAnyDialog()
        || _mapCommon.IsProtectedBackKey || _statusCheck.IsDispWindow();

    public void Initialize(NewRaidTownManager manager, CardResourceManager resourceManager, MapTextureManager mapTexManager, CommonStatusCheck statusCheck, PanelMapCommon mapCommon)
    {
        (_manager, _resourceManager, _mapTexManager, _statusCheck, _mapCommon) = (manager, resourceManager, mapTexManager, statusCheck, mapCommon);
        _listSwitch.Initialize(CallSelectSwitch);
        _dailySoulButton.Initialize(ExecTakeDailySoul);
        _rewardsButton.Initialize(ShowAngerDamageRewards);
        _eventQuestList.Initialize(mapTexManager, resourceManager, SelectNormalQuest, CallSelectInfo);
        _bossQuestList.Initialize(mapTexManager, resourceManager, CheckBossQuestSelect, CallSelectBossInfo);
        _bossQuestList.InitializeAnger(SelectAngerBossQuest, CallSelectAngerBossInfo, CallSelectDamageRewards);
        _ptInfo.Initialize(resourceManager, _bossBanner.ShowInfoRewards);
        _vipUtil.InitVipTown(_vipBadge, _nullDialog);
        _questResult.Initialize(this, resourceManager);
        _bossBanner.Initialize(Object, null, isHome: false, isNewRaidArea: true);
    }

    /// <summary>
    /// Going back to CreateUI makes IsReady false, which keeps the cover on until the new content
    /// stands. The screen opens whatever the request answers.
    /// </summary>
    public void StartCreate(ListMode mode)
    {
        (_listMode, _state) = (mode, State.CreateUI);
        this.Request(DataManager.accessor.UpdateNewRaidInfo, _ => StartRoutine(Open()));
    }

    void FocusLastQuest()
    {
        // A raging boss that has just appeared heads the list.
        if (Store._record.IsAngerAppear())
            return;
        // ListOf gives null for a quest of the hidden list, and the position is then left at the
        // top.
        if (Client.selectedQuestDigest is { } quest)
            ListOf(quest)?.SetScroll(quest);
        else if ((Client.PlayedNewRaidQuestInfo ?? Client.SelectNewRaidQuestInfo) is { } boss && _listMode == ListMode.BossList)
            _bossQuestList.SetScroll(boss);
    }

    protected override void OnFrame()
    {
        if (_state is State.QuestResult or State.Stay && _shownTime != DataManager.getServerTime())
            ShowPeriod();
        // Asking for the key uses it up.
        if (_state == State.Stay && SequenceManager.PollBackButton() && !IsShowAnyDialogs && !_manager.IsTelling && SequenceManager.PollBackButton(this))
            ExitRaid();
    }

    /// <summary>
    /// Setting QuestResult makes IsReady true, and that lets the town manager lift the cover this
    /// routine then waits for. Moving that wait ahead of the state change would leave both waiting
    /// for each other.
    /// </summary>
    IEnumerator Open()
    {
        CreateInfo();
        // An event without a positive reward id has no character: the wait is null and the picture
        // is switched off.
        var chara = Event?._rewardCid is > 0 and var cid ? new AssetWait<Texture>("Trimmed_Whole", CharaPicture.Whole(cid)) : null;
        if (!_isBackgroundReady)
            yield return ServedPicture.Place("Town/Prefab", $"Panel_TownBG_{BackgroundId()}", _nullBG, _ => _isBackgroundReady = true);
        yield return chara;
        (_charaTexture.Texture, _charaTexture.Enabled, _state) = (chara?.Asset, chara?.Asset is not null, State.QuestResult);
        // Holds the first pose under the cover, so that the animation is seen from its start.
        _charaAnimation.Sample("RaidBanner", 0);
        _questResult.StartCheck();
        yield return Wait.For(SequenceManager.IsTransitionStateNone);
        _charaAnimation.Play("RaidBanner");
        // StartCheck has already raised the touch block if there are results to play; with none,
        // this passes straight through.
        yield return Wait.For(() => !_questResult.IsExecutingResult);

        // The period is read after the results, so the last battle's rewards are still shown when
        // the event has ended meanwhile.
        _state = DataManager.gameinfo.GetNewRaidPeriod() == NewRaidPeriod.None ? State.Check : State.Stay;
        if (_state == State.Check)
            PanelCommonDialog.Ask(_nullDialog, "活動已結束", _ => ExitRaid(), okSound: "");
    }

    void CreateInfo()
    {
        _title.Text = StringUtil.GetVerticalString(Event?.Name is { Length: > 0 } name ? name : NewRaidUtils.EventName)!;
        if (Event is { } raid)
            _mapTexManager.CreateNewRaidIconTextures([raid.GetBellIconTextureName(small: true), raid.GetBellIconTextureName(small: false)]);
        _listSwitch.SetParameter(Event);
        _listSwitch.Select(_listMode);
        // The points appear from the main event on, which relies on the order of NewRaidPeriod.
        _ptInfo.Object.Active = DataManager.gameinfo.GetNewRaidPeriod() >= NewRaidPeriod.MainEvent;
        _ptInfo.NextRewardSetting();
        UpdateDisplayedSoulNum();
        UpdateAngerRewardsButton();
        CreateEventQuestList();
        CreateBossQuestList();
        // Resets the scroll positions, so FocusLastQuest has to come after it. It also needs the
        // rows created above, and the selections that the result check clears later.
        SwitchQuestList(_listMode);
        ShowPeriod();
        FocusLastQuest();
        if (Store._client._isOpenAttackRewardWindow)
            ShowAngerDamageRewards();
    }

    static int BackgroundId()
    {
        if (Event?._bg == 0)
            DebugUtils.LogError("新レイドの背景IDが 0 です（レイド背景2000として処理します）");
        // A missing event, zero or a negative number gives 2000; 2003 would give
        // Panel_TownBG_2003. Zero alone is logged.
        return Event?._bg is > 0 and var bg ? bg : DefaultGround;
    }

    void CreateEventQuestList() => _eventQuestList.CreateQuestList(Event?.GetEventQuestDigestList());

    /// <summary>
    /// Sorts into a new list and leaves the stored order alone. Missing raid infos count as none.
    /// </summary>
    void CreateBossQuestList() =>
        _bossQuestList.CreateQuestList(Event?.GetNewRaidBossQuestDigestList(), [.. (Store._raidInfos ?? []).Order(Comparer<NewRaidQuestInfo>.Create(NewRaidQuestInfo.CompareAngerQuestSort))]);

    void CallSelectSwitch(ListMode mode)
    {
        // Remembered for the next return to the list. The number must match the order of
        // NewRaidTownManager.QuestListType.
        Client._newRaidSelectedListType = mode == ListMode.BossList ? 1 : 0;
        SwitchQuestList(mode);
    }

    void SwitchQuestList(ListMode mode)
    {
        (_listMode, _bossQuestList.Object.Active, _eventQuestList.Object.Active) = (mode, mode == ListMode.BossList, mode == ListMode.EventList);
        (mode == ListMode.BossList ? (NewRaidQuestList)_bossQuestList : _eventQuestList).ResetPositions();
    }

    /// <summary>
    /// Notes the time it shows in the same step, which is what stops OnFrame from calling again
    /// until the time moves on. A period other than None is taken to mean that the event exists.
    /// </summary>
    void ShowPeriod() => _eventCloseTime.Text = DataManager.gameinfo.GetNewRaidPeriod(_shownTime = DataManager.getServerTime()) switch
    {
        NewRaidPeriod.Prologue => "距離本編開始還有" + DataManager.getDiffTime(Event!._mainStart),
        NewRaidPeriod.MainEvent => "距離活動結束還有" + DataManager.getDiffTime(Event!._mainClose),
        NewRaidPeriod.EventAfter => "距離領取時間截止還有" + DataManager.getDiffTime(Event!._eventEnd),
        _ => "活動尚未舉行",
    };

    void OnTapBack() => ExitRaid();

    void ExitRaid()
    {
        // The back key, the button and the closing notice lead here, and the guard lets the first
        // one through.
        if (_state == State.Exit)
            return;
        Sfx.Play("SE_FIX");
        _state = State.Exit;
        NewRaidTownManager.Exit();
    }
}
