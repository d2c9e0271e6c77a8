/*
 * Runs doll races back to back in a single coroutine. OnStart launches Play, which loads the tips
 * and the music table once and then repeats the same round: race data, odds, bets, run, result.
 * _raceSeq records the step of the round, and OnStep and OnFrame read it to decide what to update
 * and what the back button does. The round ends the loop when the player holds too many coins. A
 * failed request instead stops the coroutines and shows an error window; both ways lead to
 * EndGame, which raises the flag that isCasinoFinish reports.
 */
using static Veylorn.CasinoUtil;

namespace Veylorn;

/// <summary>The race, again and again: odds, bets, the run in the server's order, and the payout.</summary>
public sealed partial class CasinoRaceManager : CasinoManager
{
    /// <summary>
    /// The order matters: OnStep tests the range from Race to Result, so a step placed between them
    /// also gets its badges pinned.
    /// </summary>
    public enum eRaceSeq
    {
        BGMTableLoadWait, RaceDataWait, OddsInitWait, OddsUpdate, Loading, RaceWait, Race_PreStart, Race, ResultWait, Result, PostResult, Max,
    }

    public enum eRaceMode { kNone, kPaddock, kPreStart, kRacing, kGoal }

    public const int Lanes = 5;
    const string BackToEntrance = "\nカジノエントランスへ戻ります。";
    const float LeastLoadSeconds = 2, FirstInputDelay = 1.8f;

    sealed class cCasinoTipsData
    {
        public int index = 0;
        public string text = "";
    }

    /// <summary>
    /// Indexed by a runner's prediction numbers, so predictions 0 and 2 read "◎  ▲". A number
    /// outside the array adds an empty mark.
    /// </summary>
    public static readonly string[] s_MarkForecast = ["◎", "○", "▲", "…"];

    /// <summary>The full gauge was told of; it is not again until the roulette has been spun.</summary>
    public static bool s_bRPMaxDialogDisp;

    static CasinoRaceManager? _instance;

    [Ui] RaceInterfaceCtrl _raceInterfaceCtrl;
    [Ui] GroundManager _groundManager;

    readonly List<RaceCharacter> _racerCharaArray = [];
    cCasinoTipsData[] _casinoTipsData = [];
    CasinoRaceTable _raceData = new();
    CasinoRaceResult _raceResult = new();
    CasinoRaceResultUserData _raceResultUserData = new();
    eRaceSeq _raceSeq;
    bool _bEndFlag;

    /// <summary>The tournament that is played.</summary>
    public static int raceId { private get; set; }

    /// <summary>
    /// Turns an instance that tests false into a real null, because the callers' ?. and "is"
    /// patterns look only at the reference.
    /// </summary>
    public static CasinoRaceManager? Get() => _instance ? _instance : null;

    // The tips cover the loading.
    public override bool isLoadDone() => true;
    public override bool isCasinoFinish() => _bEndFlag;

    public string getCasinoRaceTips() => _casinoTipsData.Length == 0 ? "" : _casinoTipsData[Rng.Range(0, _casinoTipsData.Length)].text;

    protected override void OnCreate()
    {
        _instance = this;
        RaceShaders.Add();
    }

    protected override void OnStart()
    {
        (GroundManager._groundDepth, Gestures.Enabled) = (Lanes, false);
        _racerImageArray = [.. Enumerable.Range(0, Lanes).Select(lane => new RaceCharacterImage(lane, Object))];
        StartRoutine(Play());
    }

    /// <summary>
    /// The three timers run on below zero, so a reader has to test for zero or less, as OnFrame
    /// does with _fBackCounter.
    /// </summary>
    protected override void OnStep()
    {
        (_fIgnoreInput, _paddockButtonTimer, _fBackCounter) = (_fIgnoreInput - Time.Step, _paddockButtonTimer - Time.Step, _fBackCounter - Time.Step);
        UpdateMusic();
        if (_raceSeq is >= eRaceSeq.Race and <= eRaceSeq.Result)
            PinBadges();
        // WatchFinish is called only until a winner is set.
        if (_raceSeq == eRaceSeq.Race && _winner is null)
            WatchFinish();
        if (_isPresenting)
            PresentWinner();
    }

    protected override void OnFrame()
    {
        if (_raceSeq == eRaceSeq.OddsUpdate)
        {
            imageCameraUpdate();
            PlaceMarks();
        }
        if (!SequenceManager.PollBackButton(this))
            return;
        // On the result the back button counts as a tap. Elsewhere it leaves only while the basic
        // controls show, no dialog is open and the back timer has run out.
        if (_raceSeq == eRaceSeq.Result)
            OnRsultTap();
        else if (_raceInterfaceCtrl.HasBasicControls && !_raceInterfaceCtrl.isDialog && _fBackCounter <= 0)
            OnBack();
    }

    /// <summary>
    /// Gestures and the time scale are static settings that would outlive the race, so they are put
    /// back here along with the portraits, the crowd and the result sound.
    /// </summary>
    protected override void OnDestroy()
    {
        (Gestures.Enabled, Time.Scale) = (true, 1);
        Array.ForEach(_racerImageArray, image => image.Release());
        FadeCrowd();
        _seResultCtrl?.Fade(0, SoundFade, stops: true);
        SequenceManager.ShowProgressIcon(false);
    }

    IEnumerator Play()
    {
        // Both loads are started before the first wait, so they overlap.
        var tips = new AssetWait<string>("Tips", "casinotips");
        SoundManager.GetBgmPlayer().loadBGMTable();
        yield return tips;
        yield return Wait.For(() => !SoundManager.GetBgmPlayer().isBGMTableLoading);
        _casinoTipsData = Json.ReadRows<cCasinoTipsData>(Json.Deserialize(tips.Asset) as Dictionary<string, object?>, "tips") ?? [];
        // The coin limit is tested after the result, so at least one race is run.
        do
        {
            yield return RaceDataReq();
            yield return OddsInit();
            yield return TakeBets();
            yield return RaceReady();
            yield return Run();
            yield return ResultInit();
            yield return ShowResult();
        }
        while (!HasTooManyCoins);
        _raceInterfaceCtrl.CoinLimitDialog();
        // Once the coin note is closed, RPMaxDialog gets its turn. If it opens its note it returns
        // true and the wait goes on; when that note is closed it returns false, since it has
        // marked itself as shown, and the game ends.
        yield return Wait.For(() => !_raceInterfaceCtrl.isDialog && !_raceInterfaceCtrl.RPMaxDialog());
        EndGame();
    }

    IEnumerator RaceDataReq()
    {
        _raceSeq = eRaceSeq.RaceDataWait;
        _raceInterfaceCtrl.ShowTips(getCasinoRaceTips());
        ClearCourse();
        StartCrowd();
        // A fresh record for each race keeps values of the last one from surviving where the
        // answer lacks a field.
        yield return Request(done => DataManager.accessor.getCasinoRacerData(done, raceId), "race_table", _raceData = new());
        // Sorting by lane puts lane_num 1 at index 0, in line with _laneNum and with the panels
        // and portraits that are paired by position. AddRange appends, so the list must be empty
        // by now.
        _racerCharaArray.AddRange((_raceData.racers ?? []).OrderBy(racer => racer.lane_num).Select(racer => new RaceCharacter(racer)));
        _startCoin = Coins;
    }

    IEnumerator OddsInit()
    {
        _raceSeq = eRaceSeq.OddsInitWait;
        // The minimum time counts from here, not from the end of loading: a load of 1.5 seconds
        // waits another 0.5, one of 3 seconds waits no longer.
        var (assets, shownUntil) = (AssetBundleManager.Get(), Time.Now + LeastLoadSeconds);
        _groundManager.RequestAssetBundleMainData(_raceData.place_type_id);
        var requests = _racerCharaArray
            .SelectMany(racer => CharacterFactory.LoadCharacter(racer._cid, -1, isCacheable: true, eCharaType.ENEMY, isDownloadOnly: false)).ToList();
        List<BattleManager.MotionLoadRequestData> motions = [];
        BattleManager.FixLoadRequestData(requests);
        BattleManager.listupCharaMotionEventData(motions, requests, isPlayer: false);
        // The new requests are passed as the list to spare, so they have to be complete before
        // this release.
        assets.ReleaseStaticWithIgnoreList(CharacterFactory.getFullPathList(requests));
        BattleManager.initializeBGM(_raceData.bgm_id, isTimeAttack: true, isRaid: false, isAngry: false, out _bgmTable, out _bBGMLoad);
        BattleManager.loadEffectfromMotin([], motions, downloadOnly: false);
        // The characters are built from the loaded files, so createCharacter must stay behind this
        // wait.
        yield return Wait.For(() => !assets.isLoadRequestFile());
        createCharacter();
        AppInit.CleanupMemory();
        yield return Wait.For(() => Time.Now >= shownUntil);
        _groundManager.Initialize();
        OddsInitReady();
    }

    /// <summary>Fills a record from a key of the answer. After a failure it never returns: the error window ends the game.</summary>
    IEnumerator Request(Action<Action<DP_RESULT, Dictionary<string, object?>?>> send, string key, object record, float quietSeconds = 0)
    {
        (DP_RESULT Result, object? Value)? answer = null;
        send((result, data) => answer = (result, data?.GetValueOrDefault(key)));
        var quietUntil = Time.Now + quietSeconds;
        // Holds the progress icon back for quietSeconds, so a quick answer shows none. With 0 the
        // icon comes at once unless the answer is already there.
        yield return Wait.For(() => answer is not null || Time.Now >= quietUntil);
        SequenceManager.ShowProgressIcon(answer is null);
        yield return Wait.For(() => answer is not null);
        SequenceManager.ShowProgressIcon(false);
        // The value may be JSON text or already parsed. An OK answer without the key goes to the
        // error window too.
        if (answer is (DP_RESULT.OK, { } value))
            Json.ToObject(record, value is string text ? Json.Deserialize(text) : value);
        else
            creteErrorWindow(answer!.Value.Result);
    }

    void creteErrorWindow(DP_RESULT result)
    {
        // Stops Play and the waiting Request, so the round can't go on behind the error window.
        StopAllRoutines();
        // The first matching arm wins. Codes without an arm of their own get the general
        // connection message, and the number is added to the text in each case.
        var text = result switch
        {
            DP_RESULT.ERR_MASTER_UPDATED => "データの更新がありました。" + BackToEntrance,
            DP_RESULT.ERR_NON_EXIST_TOURNAMENT_ID or DP_RESULT.ERR_NON_EXIST_RACE_ID => "現在未開催のレースです。" + BackToEntrance,
            DP_RESULT.ERR_NON_EXIST_RACE_USER_STATE => "エラーが発生しました。",
            DP_RESULT.ERR_TOURNAMENT_ID_IS_END => "レースの開催期間が過ぎているため、" + BackToEntrance,
            >= DP_RESULT.ERR_NON_EXIST_TMP_RACE_TABLE and <= DP_RESULT.ERR_NON_EXIST_USER_STATE_OF_ALREADY_START => "エラーが発生しました。" + BackToEntrance,
            _ => "通信エラーが発生しました。" + BackToEntrance,
        };
        ShowError(this, $"{text}\n(Err:{(int)result})", () =>
        {
            DataManager.casino._CasinoRaceData.ClearRaceData(raceId);
            EndGame();
        });
    }

    /// <summary>
    /// Max lies outside the steps that OnStep and OnFrame test for, so their work for the race
    /// ceases with it.
    /// </summary>
    void EndGame()
    {
        StopAllRoutines();
        (_bEndFlag, _bBGMUpdate, _raceSeq) = (true, false, eRaceSeq.Max);
    }
}
