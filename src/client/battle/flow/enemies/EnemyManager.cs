/*
 * Drives a battle through its waves as a state machine on kEMode. StartGenerate sets the mode to
 * Battle; once the enemies are gone, NextWave moves the index, BeginBreak fills the queues and
 * opens the panels, and EndBreak leads by way of the scenes to Generate. OnStep handles Generate
 * and then goes to Battle, or to Empty after the last wave, while OnFrame handles the other modes,
 * the berserk countdown and the signs. The modes, the two queues and the battle's clock are shared
 * by all these steps, so a new mode must fit into that chain.
 */
namespace Veylorn;

/// <summary>The enemies' side: it goes through the waves, with a break between each two.</summary>
public sealed partial class EnemyManager : Component
{
    /// <summary>
    /// The order matters: isBattleDrama and IsWaveBonus test ranges, DramaInit to DramaPlay and
    /// WaitLoad to WaveBonus, so a mode put between those belongs to them.
    /// </summary>
    public enum eMode { Standby, Generate, Battle, WaitLoad, InitSlot, HeroCheck, WaveBonus, DramaCheck, DramaInit, DramaLoad, DramaPlay, Empty }

    /// <summary>The length of a break without the slot.</summary>
    const float BreakSeconds = 2;

    /// <summary>A wave that lasts so long has its leavings cleared away.</summary>
    const float CleanSeconds = 500;

    static readonly Color BreakBackground = new(0.3f, 0.3f, 0.3f), BreakUnits = new(0.4f, 0.4f, 0.4f);
    static EnemyManager? _mgr;

    BattleManager _battleManager;
    PanelWaveBonus? _waveBonus;
    PanelWaveInfo? _waveInfo;
    /// <summary>
    /// _berserkTime counts down and is off at 0 or below; _lossTime adds up over the battle;
    /// _fCleanTime counts up and starts again with each wave.
    /// </summary>
    float _berserkTime, _lossTime, _fCleanTime;
    /// <summary>
    /// Hit points at the start, from which SetRaidHp works out the damage.
    /// </summary>
    int _raidHP;

    /// <summary>The tutorial's switches: no slot between the waves, and no next wave yet.</summary>
    bool _skipWaveBonus, _pauseWaveBonus;

    public eMode kEMode { get; set; }
    /// <summary>From 0; -1 before the first wave.</summary>
    public int nNowWave { get; set; } = -1;
    public bool IsBossMode { get; private set; }
    /// <summary>One bit for each job among the enemies on the field.</summary>
    public int FieldJobType { get; private set; }
    /// <summary>Until the second wave begins, and again after a continue.</summary>
    public bool IsGameFirstWave { get; private set; } = true;
    /// <summary>
    /// NextWave drops this at the first wave, and IsGameFirstWave one wave later, as it combines
    /// the old values of both: true and true, then true and false, then false and false.
    /// </summary>
    public bool IsGameFirstSlot { get; private set; } = true;

    /// <summary>Clock, units and bullets stand still meanwhile.</summary>
    public bool isBattleDrama => kEMode is >= eMode.DramaInit and <= eMode.DramaPlay;
    public bool IsWaveBonus => kEMode is >= eMode.WaitLoad and <= eMode.WaveBonus;
    /// <summary>The current wave's enemies have yet to come, whatever goes on meanwhile.</summary>
    bool IsBetweenWaves => IsWaveBonus || kEMode == eMode.DramaCheck || isBattleDrama;
    public bool IsGenerate => kEMode == eMode.Generate;
    /// <summary>
    /// Says that no further wave will come, not that the field is empty: the last wave's enemies
    /// may still be fighting.
    /// </summary>
    public bool IsEnemyEmpty => kEMode == eMode.Empty;
    public bool IsAppearBoss => Array.Exists(Waves, static wave => wave.boss);
    public bool IsPlayResult => _battleManager.battleSeq is >= eBattleSeq.WinWait and <= eBattleSeq.ResultCharacter;

    /// <summary>
    /// The queue must be used up as well, or the boss would count as dead before it had come in.
    /// </summary>
    public bool isBossWave_BossDead =>
        IsBossMode && _entries.Next is null && !Enemies.Exists(static enemy => enemy is { _isActive: true, IsAlive: true, _bBoss: true });

    static BattleDataManager.EnesetListS[] Waves => BattleDataManager.GetEnemyList();
    static InterfaceManager Hud => InterfaceManager.Get()!;
    static PanelBattleGUI Gui => Hud._panelBattleGUI;
    List<CharaBehavior> Enemies => _battleManager.GetAllCharaList(eCharaType.ENEMY);
    float Now => _battleManager.GetBattleTime();

    public static EnemyManager? Get() => _mgr ? _mgr : null;

    public int GetCurrentWave() => nNowWave;
    public int GetMaxWave() => Waves.Length;

    /// <summary>Seconds that the last enemies held out, for each wave before theirs.</summary>
    public float GetLossTimeAverage() => _lossTime / Math.Max(1, nNowWave);

    public void SetSkipWaveBonus(bool skips) => _skipWaveBonus = skips;
    public void SetPauseWaveBonus(bool pauses) => _pauseWaveBonus = pauses;

    /// <summary>
    /// Hit points below 0 count as 0, so damage stops at the starting amount: from 1000, a value of
    /// -50 gives 1000.
    /// </summary>
    public void SetRaidHp(int hp) => DataManager.battle.raidDamage = _raidHP - Math.Max(hp, 0);

    /// <param name="startWave">The wave before the first that is played.</param>
    public void StartGenerate(int startWave)
    {
        (kEMode, nNowWave) = (eMode.Battle, Math.Min(startWave, Waves.Length - 2));
        // Clears the marks that the queues leave on the entries; an old generateIdx would make
        // LetIn look for a survivor instead of creating an enemy.
        foreach (var entry in Waves.Concat(BattleDataManager.GetRareEnemyList()).SelectMany(static wave => wave.enemy))
        {
            (entry.generateIdx, entry.warningInfo) = (-1, 0);
            if (entry.hpMax > 0)
                (_raidHP, DataManager.battle.raidDamage) = (entry.hpCrnt, 0);
            if (entry.wait < 0)
                DebugUtils.LogError($"Eneset Error!! enesetID:{BattleDataManager._enesetID}wait:{entry.wait}");
        }
        // Comes after the loop, so that this boss's hit points replace any found in the waves.
        if (DataManager.battle.lastMode == BattleMode.NewRaidAngerBoss && DataManager.newRaid._client._selectedData.AngerQuestInfo?.boss_param is { } boss)
            (_raidHP, DataManager.battle.raidDamage) = (SaturationUtils.CastToInt(boss.hpMax), 0);
    }

    public void EndGenerate()
    {
        kEMode = eMode.Empty;
        EnemyWarningDelete();
    }

    public void ExecRunAway()
    {
        foreach (var enemy in OnField())
        {
            enemy.SetVisible(true);
            enemy._statusGage?.SetActive(false);
            enemy._charaStatus.ResetStatus(false, false);
            enemy.SetExBehaviorMode(eBehaviorMode.exRunAway);
        }
    }

    /// <summary>The tutorial holds the enemies at a line, and lets no more in.</summary>
    public void ExecEnemyWait(bool enable, float xLimit)
    {
        foreach (var enemy in OnField())
            (enemy._isWaitReq, enemy._waitXLimit) = (enable, xLimit);
        // Standby has no step of its own, so all waits there. Going back to Generate is fine even
        // with both queues used up: the next GenerateStep reports that and the mode moves on.
        kEMode = enable ? eMode.Standby : eMode.Generate;
    }

    protected override void OnCreate()
    {
        if (!_mgr)
            _mgr = this;
        _battleManager = BattleManager.Get()!;
    }

    protected override void OnStep()
    {
        // The berserk countdown starts once all have come. The last wave goes to Empty, from which
        // NextWave is not called, so the index stays within the waves.
        if (kEMode == eMode.Generate && !IsPlayResult && GenerateStep())
            (kEMode, _berserkTime) = (nNowWave < Waves.Length - 1 ? eMode.Battle : eMode.Empty, Constants.BERSERK_TIME);
        // Built anew each step, so that the bits of the dead and the inactive drop out.
        FieldJobType = 0;
        foreach (var enemy in Enemies)
            if (enemy is { _isActive: true, IsAlive: true })
                FieldJobType |= enemy._param.jobType.Bit();
    }

    protected override void OnFrame()
    {
        _fCleanTime += Time.Delta;
        if (_fCleanTime > CleanSeconds)
        {
            _fCleanTime = 0;
            AppInit.CleanupMemory();
        }
        // Must stand before the pause check: NextWave has paused the game for the loading, and
        // this is what lets it run again.
        if (kEMode == eMode.WaitLoad && !AssetBundleManager.Get().isLoadRequestFile())
        {
            _battleManager.PauseGame(false);
            kEMode = eMode.InitSlot;
            return;
        }
        if (_battleManager.isGamePaused)
            return;
        if (!IsPlayResult)
            UpdateWaves();
        else if (kEMode is eMode.HeroCheck or eMode.WaveBonus)
            BreakOff();
        UpdateBerserk();
        _warningWork?.Update(Now);
    }

    /// <summary>A battle that ends between two waves leaves nothing of the break on the screen. A continue begins it anew.</summary>
    void BreakOff()
    {
        CloseBreak();
        GroundManager.Get()!.ResetBGColor();
        // This mode counts as between waves, so ContinueEnemy leaves it alone, and BeginBreak runs
        // as soon as the result is no longer playing.
        kEMode = eMode.InitSlot;
    }

    void UpdateWaves()
    {
        // With the slot skipped or its panel not created, there is nothing to wait for.
        var isSlotOver = !_waveBonus || _waveBonus.IsFinish();
        switch (kEMode)
        {
            case eMode.Battle when Enemies.Count == 0 && !_pauseWaveBonus: NextWave(); break;
            case eMode.InitSlot: BeginBreak(); break;
            case eMode.HeroCheck when isSlotOver:
                PlayerManager.Get()!.AppearHeroicSkill(0);
                GroundManager.Get()!.ResetBGColor();
                kEMode = eMode.WaveBonus;
                break;
            // Without a panel the break is timed from LastTime, which BeginBreak has set to its
            // own start.
            case eMode.WaveBonus when _waveBonus ? isSlotOver : Now > _entries.LastTime + BreakSeconds: EndBreak(); break;
            case eMode.DramaCheck: CheckDrama(); break;
            case eMode.DramaInit: InitDrama(); break;
            case eMode.DramaLoad: StartDrama(); break;
            case eMode.DramaPlay: PlayDrama(); break;
            case eMode.Empty when _battleManager.GetMemberCount(eCharaType.ENEMY) > 0: _lossTime += Time.Delta; break;
        }
    }

    void NextWave()
    {
        // The index has so far stood one before the wave to play: -1 becomes 0. StartGenerate caps
        // it at two below the count, so with five waves a start of 9 becomes 3 and this gives 4,
        // the last.
        nNowWave++;
        _battleManager.deleteAllWaveDeadEnemy();
        _battleManager.deleteAllWaveDeadPlayer();
        BattleEffectManager.Get()?.checkEffectRef();
        // Nothing has been fought before the first wave. Later the new index equals the finished
        // wave's number counted from 1.
        if (nNowWave > 0)
            _battleManager.AddWaveTimeList(new(nNowWave, BattleManager.getIntPlayTime(_battleManager.BattlePlayTime)));
        kEMode = eMode.InitSlot;
        if (waveLoadRelease(nNowWave))
        {
            Hud.EnableInput(false, false, false, bResetDrag: true, false);
            _battleManager.PauseGame(true);
            kEMode = eMode.WaitLoad;
        }
        (IsGameFirstWave, IsGameFirstSlot) = (IsGameFirstWave && IsGameFirstSlot, false);
    }

    void BeginBreak()
    {
        kEMode = eMode.HeroCheck;
        _entries.Begin(Waves[nNowWave].enemy, Now);
        // The rare list may be shorter than the waves or lack an entry; the queue is then empty
        // and counts as finished.
        _rareEntries.Begin(BattleDataManager.GetRareEnemyList().ElementAtOrDefault(nNowWave)?.enemy ?? [], Now);
        IsBossMode = Waves[nNowWave].boss;
        if (IsBossMode)
        {
            Gui.SetBossWarning();
            Gui.SetToflaHelp(true);
        }
        Gui.passWave();
        Gui.SetWaveNum(nNowWave + 1, Waves.Length);
        Gui.SetVeylornSkillButtonEnabled(false);
        Hud.EnableInput(enableTouch: false, enableMenu: true, enableSPButton: false, bResetDrag: true, enableISButton: false);
        GroundManager.Get()!.SetColorMode(eBgColorMode.Normal, null, null, BreakBackground, BreakUnits, 0);
        if (!_skipWaveBonus)
        {
            _waveBonus = Resources.Instantiate<PanelWaveBonus>("2D/Prefab/Battle/Panel_WaveBonus", Gui._parentResult);
            _waveBonus?.InitializeDrum(Templates.Original("2D/Prefab/Battle/GUI_Effect_02_slot"));
            _waveBonus?.setManaSpeedRate(PlayerManager.Get()!.getManaSlotSpeedRate());
        }
        // Kept from wave to wave and only dismissed, unlike the slot panel, which is built for
        // each break.
        if (!_waveInfo)
            _waveInfo = Resources.Instantiate<PanelWaveInfo>("2D/Prefab/Battle/Panel_WaveInfo", Gui._parentResult);
        _waveInfo?.Initialize(nNowWave + 1, Waves.Length);
    }

    void EndBreak()
    {
        // The bonus has to be taken before CloseBreak destroys the panel.
        _waveBonus?.GenerateBonus();
        CloseBreak();
        if (nNowWave > 0)
        {
            PlayerManager.Get()!.ExecWaveBonus();
            PlayerManager.Get()!.ExecWaveBonusCharaReset();
        }
        // The first waits count from the end of the break, not from its start, where BeginBreak
        // had set the clocks.
        _entries.LastTime = _rareEntries.LastTime = Now;
        (kEMode, _berserkTime, _fCleanTime) = (eMode.DramaCheck, 0, 0);
    }

    void CloseBreak()
    {
        _waveBonus?.Object.Destroy();
        // Cleared so that a later check sees no slot; closing twice, or without a panel, does no
        // harm.
        _waveBonus = null;
        _waveInfo?.Dismiss();
    }

    /// <summary>Enemies who are left standing for long lose their patience.</summary>
    void UpdateBerserk()
    {
        if (_berserkTime <= 0)
            return;
        _berserkTime -= Time.Delta;
        if (_berserkTime > 0)
            return;
        // Starts over, so enemies who came in or calmed down since are roused at the next round.
        _berserkTime = Constants.BERSERK_TIME;
        foreach (var enemy in OnField())
            enemy.SetBerserk(true);
    }

    List<CharaBehavior> OnField() => _battleManager.GetMemberList(eCharaType.ENEMY);
}
