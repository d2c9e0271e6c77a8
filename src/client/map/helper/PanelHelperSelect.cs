/*
 * Leads from a chosen quest through the helper list to the party check, with _state as the thread.
 * Initialize opens the list if the stores are fresh, sets a query state that OnFrame acts on if
 * not, or goes straight to the party check while _isHelperSelected is set. A tapped row arrives by
 * message, and Choose records the helper, slides the list out and builds the check. Leaving ends
 * in Exit, which becomes Disable once the slide is over.
 */
using static Veylorn.ClientData;
using static Veylorn.FriendSwitchHonorInfo;

namespace Veylorn;

/// <summary>Stands between a chosen quest and its battle: the player picks a helper and confirms the party. Its owner watches <see cref="_state"/>.</summary>
public sealed partial class PanelHelperSelect : Component
{
    public enum eHelperSelectState
    {
        Disable, QueryList, QueryUzuList, QueryTowerList, CheckError, UpdateFriendList, UpdateHelperList, SelectHelper, ShowSPGuestInfo,
        CheckParty, CheckChara, Decide, Exit, FadeWait,
    }

    /// <summary>What is being prepared; battles without a quest or a tower's floor need only their type.</summary>
    public sealed record Selection(BattleType BattleType, QuestDigest? Quest = null, TowerSelectedInfo? Tower = null)
    {
        public int DifficultyKind { get; init; }
        public bool IsEnableEventAbility { get; init; } = true;
        public SceneObject? Root3D { get; init; }
    }

    const string HelperInfo = "選擇朋友後可以使用必殺技・特殊能力。", SpGuestInfo = "SP客座角色可以使用必殺技・特殊能力。";

    /// <summary>It outlives the scene: the way back from the party's screen leads straight into the party check.</summary>
    public static bool _isHelperSelected;
    public static bool _isConquest;

    public eHelperSelectState _state;

    [Ui] SceneObject _rootObject, _fixedHelperInfo, _helpersInfo, _nullNone;
    [Ui] Tween _tweener;
    [Ui] Label _infoTxt;
    [Ui] Widget _nullBaseSprite;
    Color _baseColorStandard, _baseColorTowerEx;
    PanelV3HelperSelect _parent = null!;
    Selection _selection = new(BattleType.None);
    PanelSPGuestCutIn? _panelSpGuestInfo;
    CharaInfo? _charaInfo;
    int _helperSelectEntryTime;
    /// <summary>
    /// _isTween holds from Slide until the tween's end event; _isExitEnable gives the back key the
    /// same permission as the close button.
    /// </summary>
    bool _isExitEnable, _isTween, _existFixedHelper;

    public eHelperSelectState GetState() => _state;
    public void SetState(eHelperSelectState state) => _state = state;
    public bool IsTweenFinished() => !_isTween;

    public static BattleType BattleTypeOf(QuestDigest quest)
    {
        // A cover battle needs a cover in this very area, goEventArea 0 and an Event quest. If one
        // of these fails, the quest itself decides.
        if (DataManager.gameinfo.cover is not { } cover || cover.area_id != SeqMap._currentAreaID || DataManager.clientData.goEventArea != 0 || quest.type != QuestType.Event)
            return quest.IsNewRaidBoss() ? BattleType.NewRaid : BattleType.Normal;
        // Outside mop-up the type is Touha; within it point 2 gives MopUpB and any other point
        // MopUpA.
        return !cover.is_mop_up ? BattleType.Touha : quest.mop_up_point_id == 2 ? BattleType.MopUpB : BattleType.MopUpA;
    }

    public void Initialize(PanelV3HelperSelect parent, Selection selection, SwitchMode honorInfoMode)
    {
        (_parent, _selection, _honorInfoMode, DataManager.clientData.battleType) = (parent, selection, honorInfoMode, selection.BattleType);
        (_helperSelectEntryTime, _sortType) = (DataManager.getServerTime(), LoadSortType());
        _existFixedHelper = selection.Quest is { isExistFixedHelper: true };
        // Empties the grid, so that no rows of an earlier selection stay while a query runs.
        ShowRows(0);
        // Two or more guests turn on _helpersInfo, and 0 or 1 _fixedHelperInfo; without a fixed
        // helper both stay off.
        var hasChoice = _existFixedHelper && selection.Quest!.getHelpersNum() > 1;
        (_helpersInfo.Active, _fixedHelperInfo.Active, _nullNone.Active) = (hasChoice, _existFixedHelper && !hasChoice, false);
        _infoTxt.Text = _existFixedHelper ? SpGuestInfo : HelperInfo;
        var isHardTower = selection.BattleType == BattleType.Tower && DataManager.tower.NowTowerType == daTower.TowerType.Hard;
        _nullBaseSprite.Color = isHardTower ? _baseColorTowerEx : _baseColorStandard;
        _parent.ShowStep("選擇幫手", canSort: !_existFixedHelper, isPartyCheck: false);

        // On this path no row was tapped, so the guest comes from curFixHelper, or from the quest
        // itself if it counts no helpers. Further down, guests open at once, as they need no lists
        // from the server.
        if (_isHelperSelected)
            InitPartySelect(!_existFixedHelper ? null : selection.Quest!.getHelpersNum() > 0 ? DataManager.quest.curFixHelper : selection.Quest.getFixedHelperData());
        else if (_existFixedHelper || HelperSource.Current.IsFresh)
            OpenList();
        else
            _state = HelperSource.Current.Query;
    }

    public void BringIn()
    {
        AllowExit(!SequenceManager.IsTutorial());
        _rootObject.Active = true;
        Slide(TweenDirection.Forward);
    }

    public void Dismiss()
    {
        AllowExit(false);
        Slide(TweenDirection.Reverse);
        DismissPartyCheck();
        _panelSpGuestInfo?.Object.Destroy();
    }

    public void OnTouchBack()
    {
        // With the party check open, back cancels it; otherwise it leaves the list. In both cases
        // a touch during the slide is ignored.
        if (!_panelPartyCheck && !_isTween)
            OnClickHelperSelectExit();
        else if (_panelPartyCheck && _panelPartyCheck.IsTweenFinished())
            _panelPartyCheck.OnClickCancel();
    }

    public void OnClickHelperSelectExit()
    {
        if (_state is not (eHelperSelectState.SelectHelper or eHelperSelectState.CheckParty))
            return;
        DataManager.clientData.ResetQuestData(back: true);
        Leave();
    }

    protected override void OnFrame()
    {
        // Query replaces the state at once, so the next frame does not send a second request.
        if (_state is eHelperSelectState.QueryList or eHelperSelectState.QueryUzuList or eHelperSelectState.QueryTowerList)
            Query();
        else if (_state == eHelperSelectState.CheckParty && _panelPartyCheck && _panelPartyCheck.IsExitBtnActive() && _panelPartyCheck.IsTweenFinished() && IsBackKey())
            _panelPartyCheck.OnClickCancel();
        else if (_state == eHelperSelectState.SelectHelper && _isExitEnable && !_panelSpGuestInfo && !_isTween && IsBackKey())
            OnClickHelperSelectExit();
    }

    bool IsBackKey()
    {
        if (!SequenceManager.PollBackButton() || _parent.IsDispWindow() || SequenceManager.IsTutorial() || !SequenceManager.PollBackButton(this))
            return false;
        Sfx.Play("SE_CANCEL");
        return true;
    }

    void Leave()
    {
        // Dismiss starts the slide, and Exit stays visible to the owner until TweenEventReceiver
        // turns it into Disable.
        Dismiss();
        _state = eHelperSelectState.Exit;
    }

    void AllowExit(bool allow) => _parent.SetCloseEnable(_isExitEnable = allow);

    void Slide(TweenDirection direction)
    {
        _isTween = true;
        _tweener.Play(direction);
    }

    void TweenEventReceiver()
    {
        _isTween = false;
        if (_tweener.Direction == TweenDirection.Forward)
            return;
        _rootObject.Active = false;
        // After a choice the state is already CheckParty or later and must survive the end of the
        // slide.
        if (_state is eHelperSelectState.Exit or eHelperSelectState.SelectHelper)
            _state = eHelperSelectState.Disable;
    }

    /// <summary>
    /// An open guest cut-in blocks further choices, although the state is still SelectHelper.
    /// </summary>
    bool IsChoosing => _state == eHelperSelectState.SelectHelper && !_panelSpGuestInfo;

    void OnClickHelper(FriendInfo helper)
    {
        if (!IsChoosing)
            return;
        Sfx.Play("SE_TOUCH");
        Choose(helper, null);
    }

    void OnClickSpGuest(FixedHelperData guest)
    {
        if (!IsChoosing)
            return;
        Sfx.Play("SE_TOUCH");
        // Stops a second pick during the cut-in; SetHelperItem enables the button again when a row
        // is refilled.
        foreach (var row in Rows)
            row.SetEnabledButtons(false);
        if (!guest.enable_act)
        {
            GoSPNext(guest);
            return;
        }
        _panelSpGuestInfo = Resources.Instantiate<PanelSPGuestCutIn>(PanelSPGuestCutIn.TemplatePath, Object)!;
        _panelSpGuestInfo.Initialize(guest, Object, nameof(GoSPNext));
    }

    void GoSPNext(FixedHelperData guest)
    {
        _panelSpGuestInfo = null;
        // If the state has moved on during the cut-in, the guest is dropped.
        if (_state == eHelperSelectState.SelectHelper)
            Choose(null, guest);
    }

    void Choose(FriendInfo? helper, FixedHelperData? guest)
    {
        (DataManager.battle.selectedHelper, _isHelperSelected) = (helper, true);
        // The list slides out while the check is built. A guest travels on as an argument, because
        // selectedHelper is null for him.
        Slide(TweenDirection.Reverse);
        InitPartySelect(guest);
    }

    /// <summary>
    /// Rows send the same message with either type as its argument, hence the two overloads.
    /// </summary>
    void OnClickIcon(FriendInfo helper) => ShowCharaInfo(info => info.Show(helper));
    void OnClickIcon(FixedHelperData guest) => ShowCharaInfo(info => info.ShowFixedMember(guest));

    void ShowCharaInfo(Action<CharaInfo> show)
    {
        if (!IsChoosing)
            return;
        Sfx.Play("SE_TOUCH");
        // FadeWait ends IsChoosing at once, so nothing else can be picked during the fade; the
        // callback then moves on to CheckChara.
        _state = eHelperSelectState.FadeWait;
        SequenceManager.StartTransition(TransitionType.Fade, () =>
        {
            SequenceManager.FinishTransition();
            (_rootObject.Active, _state) = (false, eHelperSelectState.CheckChara);
            _parent.ShowFrame(false);
            show(_charaInfo = HelperCharaInfo.Create(Object, _selection.Root3D, _parent.CommonMenu));
        });
    }

    void OnClickExit()
    {
        if (_state != eHelperSelectState.CheckChara)
            return;
        // Undoes what the callback did: the screen goes, and list, state and frame come back.
        _charaInfo?.Remove();
        (_charaInfo, _rootObject.Active, _state) = (null, true, eHelperSelectState.SelectHelper);
        _parent.ShowFrame(true);
    }

    void HideMainMenu(bool hide) => _parent.HideMainMenu(hide);
    void CloseMenu() => _parent.CloseMenu();
}
