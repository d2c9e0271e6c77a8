namespace Veylorn;

/// <summary>Conducts the battle that is open, from loading to the next scene, and knows who takes part.</summary>
public sealed partial class BattleManager : Component
{
    const string FastSpeedKey = "BSpeed", AutoMoveKey = "BST_VIPAUTOMOVE";
    const float LeastFastSpeed = 1.5f, MostFastSpeed = 3, MostVipSpeed = 4;

    // Set by the entry, and kept while the battle's scene loads.

    /// <summary>Server time by which events and VIP services are judged during the battle.</summary>
    public static int BattleStartTime;
    public static int BattleApBoostRate = 1;
    public static int BattleNewRaidBossID = -1;

    /// <summary>Makes battles repeatable; without it each draws its own luck.</summary>
    public static int? Seed { get; set; }

    static BattleManager? _instance;

    [Ui] public SceneObject _Group_Chara, _Group_Enemy, _Group_Bullet, _Group_Other, _Group_Effect;
    [Ui] EnemyManager _enemyManager;
    [Ui] PlayerManager _playerManager;
    [Ui] GroundManager _groundManager;
    InterfaceManager _interfaceManager;
    BattleTutorial? _tutorial;
    float _gameFastSpeed = Constants.BATTLE_SPEED_FAST;
    /// <summary>Seconds left in the states that only wait.</summary>
    float _counter;
    int _nNumTry;

    public TargetInfo.TargetTreasure? _targetTreasure;
    public bool IsVipBattleMaxSpeed, IsVipBattleAuto, IsVipBattleAutoMoveSetting;

    public eBattleSeq battleSeq { get; set; } = eBattleSeq.BGMTableLoadInit;
    public eBattleResult _kBattleResult { get; private set; }
    public bool isGamePaused { get; private set; }
    public float gameSpeed { get; private set; } = 1;
    /// <summary>The orbs that the slot between the waves gave last.</summary>
    public int ManaNumFromManaSlot { get; set; }

    public bool isAngerRaid => Mode == BattleMode.NewRaidAngerBoss || Mode == BattleMode.RaidBoss && DataManager.raid.execCurrent?.isAnger() == true;
    public bool isMainQuest => _quest is { type: QuestType.Main, kind: QuestKind.Place };

    static daBattle Entry => DataManager.battle;
    static BattleMode Mode => Entry.lastMode;
    static bool IsNewRaid => Mode is BattleMode.NewRaidBoss or BattleMode.NewRaidAngerBoss;
    static bool IsRaid => Mode == BattleMode.RaidBoss || IsNewRaid;
    PanelBattleGUI Gui => _interfaceManager._panelBattleGUI;

    public static BattleManager? Get() => _instance ? _instance : null;

    /// <summary>The timers of the fight go by this, so that it plays the same at each speed.</summary>
    public static float GetDeltaTime() => Time.Step;

    public eBattleSeq GetBattleSequence() => battleSeq;

    public void PauseGame(bool pause) => (isGamePaused, Time.Scale) = (pause, pause ? 0 : gameSpeed);
    public bool IsPause() => isGamePaused;
    public float GetBattleSpeed() => gameSpeed;
    public void SetBattleFastSpeed() => SetBattleSpeed(_gameFastSpeed);
    public float GetFastSpeedValue() => _gameFastSpeed;

    public void SetBattleSpeed(float speed)
    {
        gameSpeed = speed;
        if (!isGamePaused)
            Time.Scale = speed;
    }

    /// <summary>Chosen in the pause menu; a battle that runs fast takes it up at once, or with the end of the pause.</summary>
    public void SetFastSpeedValue(float speed)
    {
        _gameFastSpeed = Math.Clamp(speed, LeastFastSpeed, IsVipBattleMaxSpeed ? MostVipSpeed : MostFastSpeed);
        if (InterfaceManager.Get()?._panelBattleGUI?._bFastPlayButton ?? gameSpeed != 1)
            SetBattleFastSpeed();
    }

    public void IncContinueCount() => _nNumTry++;
    public int GetContinueCount() => _nNumTry;
    public bool IsContinued() => _nNumTry > 0;
    /// <summary>The main story goes easier on a player who has had to continue.</summary>
    public bool IsAdvantageContinued() => isMainQuest && IsContinued();

    /// <summary>Asked by the win's panel; the tutorial goes on with it if it waits for that.</summary>
    public bool IsWaitReqFriend() => _tutorial?.IsWaitReqFriend() ?? false;

    /// <summary>Whoever clicks reads a lesson, and gives no order.</summary>
    public bool TakesClicks => _tutorial?.TakesClicks ?? false;
    public void SetStartReqFriend() => _resultWin?.SetStartReqFriend();

    protected override void OnCreate()
    {
        if (!_instance)
            _instance = this;
        Rng.Seed(Seed ?? (int)DataManager.getUnixTimeMsec());
        IsVipBattleMaxSpeed = DataManager.navigation.IsValidMaxSpeed(BattleStartTime);
        IsVipBattleAuto = DataManager.navigation.IsValidAutoReinforce(BattleStartTime);
        IsVipBattleAutoMoveSetting = IsVipBattleAuto && LocalSettings.GetInt(AutoMoveKey, 1) != 0;
        SetFastSpeedValue(LocalSettings.GetFloat(FastSpeedKey, Constants.BATTLE_SPEED_FAST));
        CheckBackground();
        if (TutorialManager.IsTutorial())
        {
            _tutorial = TutorialManager.IsTutorialBattle() ? Add<BattleTutorial>() : null;
            Add<DragReminder>();
        }
        _limitTime = Entry.timeLimit;
        _bDispLimitTime = Mode is BattleMode.RaidBoss or BattleMode.NewRaidAngerBoss && _limitTime > 0;
        NotePointsBefore();
    }

    protected override void OnStart()
    {
        SequenceManager.FinishTransition();
        _interfaceManager = InterfaceManager.Get()!;
        Entry.BattleWave = Entry.BattleDS = 0;
    }

    protected override void OnStep()
    {
        switch (battleSeq)
        {
            case eBattleSeq.BGMTableLoadInit:
                SoundManager.GetBgmPlayer().loadBGMTable();
                battleSeq = eBattleSeq.BGMTableLoadWait;
                break;
            case eBattleSeq.BGMTableLoadWait when !SoundManager.GetBgmPlayer().isBGMTableLoading: battleSeq = eBattleSeq.Init; break;
            case eBattleSeq.Init: UpdateInit(); break;
            case eBattleSeq.Loading: UpdateLoading(); break;
            case eBattleSeq.BattleReady when CountDown(): Reveal(); break;
            case eBattleSeq.Battle: UpdateBattle(); break;
            case eBattleSeq.WinWait: UpdateWinWait(); break;
            case eBattleSeq.ResultWin: UpdateResultWin(); break;
            case eBattleSeq.ResultLose: UpdateResultLose(); break;
            case eBattleSeq.ResultTimeUp when CountDown(): ReportTimeUp(); break;
            case eBattleSeq.ResultCasino or eBattleSeq.ResultSpeedrun or eBattleSeq.ResultTower: UpdateModeResult(); break;
            case eBattleSeq.ResultCharacter when _bResultCharacterTouch: NextScene(_bResultCharacter_isWin); break;
        }
    }

    // Between two frames, because parts of the fight count in frames and others in steps.
    protected override void OnLate()
    {
        if (battleSeq == eBattleSeq.BattleWait && _interfaceManager.IsHideTips())
            StartBattle();
    }

    protected override void OnDestroy()
    {
        SoundManager.GetSePlayerNoMake()?.ClearExSEPoolObj();
        SaveSettings();
        // Also out of a pause: the next scene must not stand still.
        Time.Scale = 1;
        CharaMarker.ClearRangeMarkAllChara();
        if (ReferenceEquals(_instance, this))
            _instance = null;
    }

    bool CountDown() => (_counter -= GetDeltaTime()) <= 0;

    void EnableInput(bool enable) => _interfaceManager.EnableInput(enable, enable, enable, bResetDrag: true, enable);

    void SaveSettings()
    {
        LocalSettings.Set(FastSpeedKey, _gameFastSpeed);
        if (IsVipBattleAuto)
            LocalSettings.Set(AutoMoveKey, IsVipBattleAutoMoveSetting ? 1 : 0);
        LocalSettings.Save();
    }

    /// <summary>Back on the map, banners count up from what the player had before.</summary>
    static void NotePointsBefore()
    {
        PanelMedalHuntBanner.PointAdd._preBattleMedal = DataManager.medalHunt.GetCurrentMaster()?.GetMedalCount() ?? -1;
        var isRaidOpen = DataManager.gameinfo.GetNewRaidPeriod(BattleStartTime) is daGameInfo.NewRaidPeriod.Prologue or daGameInfo.NewRaidPeriod.MainEvent;
        if (isRaidOpen && DataManager.newRaid._userData is { } raider)
            NewRaidBossIcon.SetNowMedalNum(raider.call_bell);
        else
            NewRaidBossIcon.ResetAddMedalNum();
    }
}
