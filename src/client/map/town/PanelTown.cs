/*
 * Runs a town from entry to exit through _state, which the scene reads and answers with the Exec
 * and Clear methods. Initialize picks the place and asks for its pictures, BringIn plays the
 * entry, and OnFrame waits for the clip and any effects before _state becomes Update, where taps
 * count. Dismiss plays the exit, after which DestroyItems empties the panel. _curAnimName tells
 * OnFrame which clip has just ended. The static fields outlive the component and carry the last
 * mode, the selected quest and the pending effects over to the next town.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>A town of the first map: its picture, its quests and its bar. It says what the player chose by its state; the scene acts on it.</summary>
public sealed partial class PanelTown : Component
{
    /// <summary>
    /// Max stands for no active town: it holds before Initialize has found a place, after
    /// DestroyItems and once disabled.
    /// </summary>
    public enum LandmarkState
    {
        PlayingEffects, CheckRaidInfo, Update, CardNumOver, CheckAP, SelectItem, SelectQuest, RaidResult, SelectRaidSoul, CheckSoul, SelectRaid, ExitRaid,
        SelectCasino, ExitCasino, CheckBrave, SelectConquest, ExitConquest, QuestClear, SelectTimeAttack, ExitTimeAttack, SelectUzu, ExitUzu, CheckChallengeKey, Max,
    }

    public enum SelectQuestType { Normal, Raid, Cover, Casino, Conquest, TimeAttack }
    public enum LastMode { FromMap, AfterQuest, AfterRaid, AfterConquest, AfterTotalWar, AfterUzu }

    const string TownIn = "Town_Panel_In_00", TownOut = "Town_Panel_Out_00", ListIn = "Town_Panel_In_01", ListOut = "Town_Panel_Out_01";
    const float StepEffectDelay = 0.3f, StepEffectSeconds = 0.5f;
    const int DefaultBackground = 50;

    public static LastMode lastMode;
    public static QuestDigest? _selectedQuest;

    /// <summary>The next list shows the quest just played, and plays what came of it.</summary>
    public static bool _setQuestEffect = true;

    [Ui] Picture _bgTex;
    [Ui] Tween _bgTweener;
    [Ui] Label _placeName;
    [Ui] SceneObject _placeNameBase, _nullPlaceNameBaseNormal, _nullPlaceNameBaseTouha, _nullPlaceNameBaseMopUp, _questLogo, _dummyEffectTgt, _vipDialogParent;
    [Ui] Button _btnLottery;
    [Ui] ScrollView _listPanel;
    [Ui] Grid _questListRoot;
    [Ui] ClipPlayer _animation;
    [Ui] RoyalPlanVipButton _vipBadge;

    readonly ScreenDialog _commonDialog;
    readonly RoyalPlanVipTownUtil _vipUtil = new();
    SceneObject? _owner;
    LandmarkState _state = LandmarkState.Max;
    int _areaID = -1, _townID = -1, _bgID = -1;
    bool _isLotteryExist, _isLoadingBG, _fadesIn;
    string _curAnimName = "";
    float _counter;

    public PanelTown() => _commonDialog = new(this);

    /// <summary>The town is built again on the way back into the helper selection, and keeps the chosen boost.</summary>
    public static bool ApBoostFlag { get; set; }

    /// <summary>
    /// Looked up on first use and then kept.
    /// </summary>
    public MapTextureManager MapTexManager { get => field ??= MapTextureManager.Find()!; }

    /// <summary>
    /// Null if the area or the place is unknown, so callers test it before use.
    /// </summary>
    daPlaceInfo? Place => DataManager.map.getAreaInfo(_areaID)?.getPlace(_townID);

    public static void ClearStaticValues() => (lastMode, _selectedQuest, _setQuestEffect) = (LastMode.FromMap, null, true);

    public LandmarkState GetCurrentState() => _state;
    public QuestDigest? GetSelectedQuestDigest() => _selectedQuest;
    public bool IsLoadingBG() => _isLoadingBG;
    public bool IsPlaying() => _animation.IsPlaying();
    /// <summary>
    /// The running check counts as a window too, though its dialog may not come.
    /// </summary>
    public bool IsDispWindow() => _apBoostDialog || _apBoostDialogCheck || _vipUtil.IsDispWindow() || _commonDialog.IsOpen;
    public SceneObject GetBarButton() => _btnLottery.Object;
    public SceneObject GetEffectTargetTrans() => _dummyEffectTgt;
    public void HidePlaceName(bool hide) => _placeNameBase.Active = !hide;
    public void HideQuestLogo(bool hide) => _questLogo.Active = !hide;

    /// <summary>
    /// Keeps the selected quest, unlike ClearSelectedState.
    /// </summary>
    public void ClearState() => _state = LandmarkState.Update;
    /// <summary>
    /// Each of these states what the scene is to start, and in lastMode what the player will be
    /// coming back from.
    /// </summary>
    public void ExecQuest() => (_state, lastMode) = (LandmarkState.SelectQuest, LastMode.AfterQuest);
    public void ExecTimeAttack() => (_state, lastMode) = (LandmarkState.SelectTimeAttack, LastMode.AfterQuest);
    public void ExecCasino() => (_state, lastMode) = (LandmarkState.SelectCasino, LastMode.AfterQuest);
    public void ExecConquest() => (_state, lastMode) = (LandmarkState.SelectConquest, LastMode.AfterConquest);
    public void ExecUzu() => (_state, lastMode) = (LandmarkState.SelectUzu, LastMode.AfterUzu);

    public void Initialize(SceneObject owner, int areaID, int townID)
    {
        _owner = owner;
        if (!ApBoostFlag)
            ApBoostDialog.ApBoostQuest = null;
        _vipUtil.InitVipTown(_vipBadge, _vipDialogParent);
        // While a clip or effect plays, the town on show stays as it is; just the owner, the boost
        // and the badge have been renewed.
        if (_state == LandmarkState.PlayingEffects)
            return;

        Object.Active = true;
        _animation.Stop();
        _animation.Sample(TownIn, 0);
        // Clears what an earlier town left behind; a late picture is not awaited any more.
        _bgTex.Object.Active = _casinoBannerTex.Object.Active = _isLoadingBG = _isLotteryExist = false;
        (_selectedQuest, _state, _areaID, _townID) = (null, LandmarkState.Max, areaID, townID);
        _nullPlaceNameBaseNormal.Active = !SeqMap.isCoverOrMopupEventArea;
        _nullPlaceNameBaseTouha.Active = SeqMap.isCoverEventArea;
        _nullPlaceNameBaseMopUp.Active = SeqMap.isMopupEventArea;

        // Raids, the conquest and the vortex bring panels of their own.
        if (SeqMap.isUzuTown)
            (_state, _bgID) = (LandmarkState.Update, daUzu.UzuPlaceBgId);
        else if ((SeqMap.isNormalTown || SeqMap.isCasinoTown) && Place is { } place)
            SetPlace(place);
    }

    void SetPlace(daPlaceInfo place)
    {
        (_state, _bgID, _isLotteryExist) = (LandmarkState.Update, place.bg, place.gacha > 0);
        _placeName.Text = StringUtil.GetVerticalString(place.GetVerticalName()) ?? "";
        CoverEventGate.ForgetPortal();
        if (SeqMap.isTimeAttackTown)
            InitTimeAttack(place);
        else if (SeqMap.isNormalCasinoTown)
            InitCasino();
        else
        {
            CreateQuestList(place, 0);
            // Comes after place.bg was taken, so a running collaboration replaces the background,
            // and before the load below, which needs the final ID.
            if (DataManager.collabo.isCollaboOpen() && DataManager.collabo.getCurrentInfo(_areaID, _townID) is { } collabo)
                _bgID = collabo.bg;
        }
        // An ID without a record loads TownBG_50. The flag set next makes ShowArrivedPictures look
        // for the result.
        MapTexManager.LoadTownBGTex($"TownBG_{DataManager.map.getBgInfo(_bgID)?.id ?? DefaultBackground}");
        _isLoadingBG = true;
    }

    public void BringIn(bool animate)
    {
        Object.Active = true;
        _btnLottery.Object.Active = _isLotteryExist;
        _btnLottery.IsEnabled = !SequenceManager.IsTutorial();
        _btnLottery.UpdateColor();
        // Goes before SetFocus, which moves the list relative to where it stands.
        ResetListPosition();
        if (_setQuestEffect && !SeqMap.isRaidTown)
            SetFocus(PrepareEffects());

        Play(TownIn);
        // Play has still set _curAnimName, so OnFrame finds TownIn ended and starts the entry
        // effects just as after the full clip.
        if (!animate)
        {
            _animation.Stop();
            _animation.Sample(TownIn, float.MaxValue);
        }
        // Set before ShowArrivedPictures, since SetBGTexture reads it to decide on the fade.
        _fadesIn = animate;
        _state = LandmarkState.PlayingEffects;
        ShowArrivedPictures();
    }

    public void Dismiss(bool animate)
    {
        // An effect not yet played is given up on leaving.
        _setQuestEffect = false;
        _panelCasino?.Object.Destroy();
        _panelCasino = null;
        if (!animate)
        {
            DestroyItems();
            return;
        }
        // OnFrame calls DestroyItems when this clip has ended.
        Play(TownOut);
        _state = LandmarkState.PlayingEffects;
    }

    /// <summary>The list makes room for the scene's recovery window.</summary>
    public void SelectItem()
    {
        DismissList();
        _state = LandmarkState.SelectItem;
    }

    public void DismissList()
    {
        // A list already out, or on its way, would otherwise play its exit again.
        if (_curAnimName is not (ListOut or TownOut))
            Play(ListOut);
    }

    public void BringInList()
    {
        // A list on show keeps its scroll position and the current state.
        if (_curAnimName is ListIn or TownIn)
            return;
        Play(ListIn);
        ResetListPosition();
        _state = LandmarkState.Update;
    }

    /// <summary>The end of every selection.</summary>
    public void ClearSelectedState()
    {
        (_setQuestEffect, _selectedQuest, lastMode, ApBoostDialog.ApBoostQuest) = (false, null, LastMode.FromMap, null);
        PanelMissionBase._selectedQuestMission = -1;
        // Needs _setQuestEffect off, as done above: the rebuilt list then shows the following
        // quests in place of the cleared one. A pending login loads the scene anew, so the rebuild
        // is spared.
        if (_state == LandmarkState.QuestClear && !SeqMap._checkReloginAfter)
            ResetQuestList();
        if (_state is LandmarkState.QuestClear or LandmarkState.SelectItem or LandmarkState.SelectRaid)
            BringInList();
        // ExitRaid is left for the scene to read unless a login is pending.
        if (_state != LandmarkState.ExitRaid || SeqMap._checkReloginAfter)
            BecomeIdle();
    }

    /// <summary>
    /// A disabled town takes no taps, since selections ask for Update.
    /// </summary>
    protected override void OnDisable() => _state = LandmarkState.Max;

    protected override void OnFrame()
    {
        ShowArrivedPictures();
        // The effects also wait for the scene's fade, or they would start unseen behind it.
        if (_state != LandmarkState.PlayingEffects || _animation.IsPlaying() || !SequenceManager.IsFinishTransition(TransitionType.FadeWait))
            return;
        if (_curAnimName == TownIn)
            StartEntryEffects();
        else if (_curAnimName == TownOut)
            DestroyItems();
        else if (_counter > 0)
        {
            // Runs for step effects without a clear. With _counter at -1 nothing counts down, and
            // the state lasts until it is set from elsewhere.
            _counter -= Time.Delta;
            if (_counter <= 0)
                BecomeIdle();
        }
    }

    void StartEntryEffects()
    {
        (_counter, _curAnimName) = (-1, "");
        // Find starts the effect as it searches and stops at the first row that plays one.
        var row = _setQuestEffect && !SeqMap.isRaidTown ? _questItems.Find(item => item.PlayStepEffect(StepEffectDelay)) : null;
        if (_setQuestEffect && !SeqMap.isRaidTown)
            (lastMode, _setQuestEffect) = (LastMode.FromMap, false);
        // A cleared row says when it is done.
        if (row is null)
            _state = LandmarkState.Update;
        else if (!row.IsCleared())
            _counter = StepEffectSeconds;
    }

    /// <summary>A login that had to wait for the effects is made by loading the scene again.</summary>
    void BecomeIdle()
    {
        // Max keeps taps from counting while the scene loads again.
        _state = SeqMap._checkReloginAfter ? LandmarkState.Max : LandmarkState.Update;
        if (SeqMap._checkReloginAfter)
            SequenceManager.ChangeSequence("Map");
    }

    void DestroyItems()
    {
        // Zero removes all quest rows.
        TrimRows(0);
        DestroyTimeAttackRows();
        _bgTex.Texture = _casinoBannerTex.Texture = null;
        (_areaID, _townID, _selectedQuest, _curAnimName) = (-1, -1, null, "");
        _isLoadingBG = _isLoadingCasinoBanner = Object.Active = false;
        _state = LandmarkState.Max;
    }

    void ShowArrivedPictures()
    {
        // The dealer's picture waits until the background is set, even if it arrives first.
        if (_isLoadingBG && MapTexManager.GetTownBGTex() is { } picture)
            SetBGTexture(picture);
        if (_isLoadingCasinoBanner && !_isLoadingBG && MapTexManager.GetCasinoBannerTex() is { } dealer)
            SetCasinoBannerTexture(dealer);
    }

    void SetBGTexture(Texture tex)
    {
        (_bgTex.Texture, _bgTex.Object.Active, _isLoadingBG) = (tex, true, false);
        // A record without a size leaves the picture over the whole screen.
        var record = DataManager.map.getBgInfo(_bgID);
        var size = record is { x: > 0, y: > 0 } ? new Vector2(record.x, record.y) : ScreenCover.SizeOf(tex, Object);
        _bgTex.SetSize((int)size.X, (int)size.Y);
        _bgTex.Object.LocalPosition = new(record?.ofs_x ?? 0, record?.ofs_y ?? 0, 0);
        // Without a fade the tween jumps to its end. In the conquest town, Exchange reads
        // _isConquest and clears it in one step, so that the flag skips a single fade.
        _bgTweener.Restart();
        if (!_fadesIn || SeqMap.isConquestTown && Interlocked.Exchange(ref PanelHelperSelect._isConquest, false))
            _bgTweener.Finish();
    }

    /// <summary>
    /// Clips must start here, because OnFrame, DismissList and BringInList go by the recorded name.
    /// </summary>
    void Play(string clip) => _animation.Restart(_curAnimName = clip);
}
