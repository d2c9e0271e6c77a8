/*
 * Runs one step of the fight at a time and decides when it is over. UpdateBattle moves the clocks,
 * looks over the enemies, and then hands over to Lose, Win or TimeUp, which all go through Decide
 * to set the result and the next battleSeq. As soon as battleSeq has left Battle, EndFight passes
 * on the results and cleans up within the same step. Continue takes a lost fight back to Battle
 * and may lengthen the time limit.
 */
using static Veylorn.InterfaceManager;

namespace Veylorn;

// The running battle: its clocks, and the verdict of each step.
public sealed partial class BattleManager
{
    const float WinWaitSeconds = 15, TimeUpSeconds = 3, _fTimeCountupTimerMAX = 0.7f;

    /// <summary>
    /// _limitTime may sink below 0 and is heeded only while _bDispLimitTime is set.
    /// _fTimeCountupTimer runs from 0.7 down to 0 after a continue.
    /// </summary>
    float _battleTime, _limitTime, _fTimeCountupTimer;
    bool _bDispLimitTime, _bLoseDialog;

    /// <summary>Seconds of fighting: the breaks between the waves don't count.</summary>
    public float BattlePlayTime { get; private set; }

    static float _fContinueAddLimitTime => DataManager.config.raid_cont_add_time;

    /// <summary>Seconds since the party's entry, without dramas.</summary>
    public float GetBattleTime() => _battleTime;
    public float getBattlePlayTime() => BattlePlayTime;
    /// <summary>
    /// Hundredths of a second, cut off and not rounded: 12.345 becomes 1234.
    /// </summary>
    public static int getIntPlayTime(float seconds) => (int)(seconds * 100);
    public bool IsTimeUp() => _bDispLimitTime && _limitTime <= 0;

    void UpdateBattle()
    {
        // The clocks go first, so that IsTimeUp below judges by the time of this very step.
        AdvanceClocks();
        UpdateBGM();
        var (brokeThrough, isBossDown) = WatchEnemies();
        if (isBossDown && isAngerRaid && !Gui.DoesPlayingAngerRaidResultWin())
            Gui.PlayAngerRaidResultWin();

        // The order settles ties: a loss goes before a win, and a win before the end of time. If
        // the last enemy and the last member leave in one step, the fight is lost. Members who are
        // dead but still active keep it going. In a raid the boss alone decides, whatever other
        // enemies stand.
        if (brokeThrough || GetMemberCount(eCharaType.PLAYER, onlyAlive: false) < 1)
            Lose(brokeThrough);
        else if (IsRaid ? isBossDown : _enemyManager.IsEnemyEmpty && GetMemberCount(eCharaType.ENEMY) == 0)
            Win();
        else if (IsTimeUp())
            TimeUp();
        if (battleSeq != eBattleSeq.Battle)
            EndFight();
    }

    (bool BrokeThrough, bool IsBossDown) WatchEnemies()
    {
        var (brokeThrough, isBossDown) = (false, false);
        // -1 means that no big boss stands on the field; both values are worked out anew in each
        // step.
        _bossLine = _bossLineDistance = -1;
        foreach (var enemy in _aChara_Enemy)
        {
            var param = enemy._param;
            // Asked before the dead are skipped, or a fallen raid boss would not be noticed.
            isBossDown |= IsRaid && param is { isRaidBoss: true, hp: < 1 };
            if (enemy._state is eCharaState.Dead or eCharaState.Disappear)
                continue;
            brokeThrough |= GroundManager.isEnemyOutbound(enemy.Position);
            // Counted in box widths: statusBodyRadius 2 reaches 2 widths, and on a large field
            // with bodyRadius 6 it reaches 4.
            var reach = (GroundManager.IsLargeField ? param.bodyRadius / 3 : 1) * GroundManager.boxWidth * param.statusBodyRadius;
            // Of several big bosses the one whose front lies at the greatest X sets the line, and
            // the distance kept is that boss's own reach.
            if (param.isBigBossType && enemy.Position.X + reach > _bossLine)
                (_bossLine, _bossLineDistance) = (enemy.Position.X + reach, reach);
        }
        return (brokeThrough, isBossDown);
    }

    void Lose(bool brokeThrough)
    {
        // Decide comes first, so input is off and the result is set before the field is cleared
        // and the panel opens. The panel offers a continue only if _bCanContinue holds and this is
        // no anger raid.
        Decide(eBattleResult.kLose, eBattleSeq.ResultLose);
        resultClear();
        _bLoseDialog = true;
        var player = DataManager.user.player!;
        _resultLose = Gui.SetPanelResultLose(
            brokeThrough, player.GetItemNum((int)ItemCode.REVIVAL_01), player.soulStone, Mode, _fContinueAddLimitTime, _bCanContinue && !isAngerRaid);
    }

    void Win()
    {
        Decide(eBattleResult.kWin, eBattleSeq.WinWait);
        _enemyManager.releaseAssetBundle();
        _counter = WinWaitSeconds;
        // Has to come after Decide, which sets this count to 0. So a loss or a time-up reports 0.
        _Mission_es = _aChara_Player.Count(static unit => unit.IsAlive && unit._param.isSPHelper);
        if (!_enemyManager.IsBossMode)
            return;
        CameraManager.Get()?.SetShake(1, 0.4f);
        SetBattleSpeed(1);
        var flash = Resources.Instantiate<FadeObject>("2D/Prefab/FadeObject", Gui._parentResult);
        flash?.SetParent(Gui._parentResult, -10);
        flash?.FadeStart(isEndDestroy: true, 1, Color.White, Color.White.WithAlpha(0));
        Sfx.Play("SE_BATTLE_FINISH");
    }

    void TimeUp()
    {
        Decide(eBattleResult.kTimeUp, eBattleSeq.ResultTimeUp);
        _enemyManager.releaseAssetBundle();
        _enemyManager.ExecRunAway();
        _counter = TimeUpSeconds;
        // The wave index counts from 0 and is handed on counting from 1: index 2 becomes wave 3.
        Entry.BattleWave = _enemyManager.nNowWave + 1;
        _cmnDialog = PanelCommonDialog.CreateCommonDialog(Gui._parentResult);
        _cmnDialog?.SetCommonDialog(null, PanelCommonDialog.TitleType.CommonBase, "TimeUp", "時間切れ", okButton: false, cancelButton: false);
    }

    void Decide(eBattleResult result, eBattleSeq next)
    {
        BattleEffectManager.Get()?.clearEffectRef();
        (_kBattleResult, battleSeq, _Mission_es) = (result, next, 0);
        EnableInput(false);
        _interfaceManager._dragMarker.ResetDrag();
    }

    void EndFight()
    {
        if (Mode == BattleMode.RaidBoss && isAngerRaid)
            DataManager.raid.clientData.angerBossDamage = Entry.raidDamage;
        if (Mode == BattleMode.NewRaidAngerBoss)
            (DataManager.newRaid._client._isPlayedAngerBoss, DataManager.newRaid._client._angerBossDamaged) = (true, Entry.raidDamage);
        if (isBattleTimeAttack && Mode == BattleMode.Quest)
            _interfaceManager.hideTimeCounter();
        // Settings are saved and the units' states reset before CleanUp, which comes last.
        SaveSettings();
        deleteAllWaveDeadEnemy();
        deleteAllWaveDeadPlayer();
        _enemyManager.EnemyWarningDelete();
        _interfaceManager._dragMarker.resetMarker();
        foreach (var unit in _aChara_Player)
            unit._charaStatus.ResetStatus(bResult: true, bDead: false);
        CleanUp();
    }

    void AdvanceClocks()
    {
        // During a drama all clocks stand still, the count-up of added time too.
        if (_enemyManager.isBattleDrama)
            return;
        // Bonus waves and the time before the first wave, when nNowWave is negative, add nothing
        // to the play time or the limit, while _battleTime runs on.
        var played = !_enemyManager.IsWaveBonus && _enemyManager.nNowWave >= 0 ? GetDeltaTime() : 0;
        var before = BattlePlayTime;
        _battleTime += GetDeltaTime();
        BattlePlayTime += played;
        if (_bDispLimitTime)
        {
            var limit = _limitTime;
            _limitTime -= played;
            // What a continue adds is counted up before the player's eyes.
            _fTimeCountupTimer = MathF.Max(0, _fTimeCountupTimer - GetDeltaTime());
            // With 20 seconds left and 60 added, the limit is 80 at once, but the display starts
            // at 20, shows 50 when the timer is at 0.35, and reaches 80 at 0.
            _interfaceManager.SetTimeCounter(_limitTime - _fContinueAddLimitTime * _fTimeCountupTimer / _fTimeCountupTimerMAX, limit);
        }
        else if (isBattleTimeAttack)
            ShowTimeAttack(getIntPlayTime(BattlePlayTime), getIntPlayTime(before));
    }

    void ShowTimeAttack(int time, int before)
    {
        var hud = _interfaceManager;
        hud.SetTimeCounterCasino(time, before, _BattleTime_Gold, _BattleTime_Silver);
        // Times are in hundredths. With gold 3000 and silver 4500, 30.00 seconds is still gold,
        // 30.01 silver and 45.01 bronze. If either is missing, _BattleTime_Prov alone counts: the
        // colour is white up to it and grey beyond, and without it there is no frame.
        if (_BattleTime_Gold > 0 && _BattleTime_Silver > 0)
        {
            var frame = time <= _BattleTime_Gold ? BaseType.kGOLD : time <= _BattleTime_Silver ? BaseType.kSILVER : BaseType.kBRONZE;
            if (hud.setBaseType(frame) && frame != BaseType.kGOLD)
                Sfx.Play(frame == BaseType.kSILVER ? "SE_csn_c1_2" : "SE_csn_c2_2");
        }
        else if (_BattleTime_Prov <= 0)
            hud.setBaseType(BaseType.kNONE);
        else if (time <= _BattleTime_Prov)
            hud.setBaseColor(BaseType.kNONE, Color.White);
        else if (hud.setBaseColor(BaseType.kNONE, new(0.66f, 0.66f, 0.66f)))
            Sfx.Play("SE_csn_c2_2");
    }

    /// <summary>The party is made anew; enemies, waves, counters and clocks go on.</summary>
    void Continue()
    {
        _kBattleResult = eBattleResult.kNone;
        _resultLose?.Object.Destroy();
        // What was left on the field has to go before the new party enters, or it would go on
        // acting in the resumed fight.
        forceClearWall();
        if (_interfaceManager._panelCharaInfo.GetCurrentChara() is not null)
            _interfaceManager._panelCharaInfo.DismissPanel();
        battleSeq = eBattleSeq.Battle;
        IncContinueCount();
        _playerManager.ContinueParty();
        _enemyManager.ContinueEnemy();
        EnableInput(true);
        _interfaceManager.ResetVeylornSkill();
        // The time is added to what is left. Setting the timer to its maximum starts the count-up
        // that AdvanceClocks shows.
        if (_bDispLimitTime && _fContinueAddLimitTime > 0)
            (_limitTime, _fTimeCountupTimer) = (_limitTime + _fContinueAddLimitTime, _fTimeCountupTimerMAX);
    }
}
