/*
 * Reports the battle's outcome and walks through the result panels until the closing character
 * comment. A win, a time-up and a surrender all go through Report, which parks battleSeq in
 * ReportWait and calls the given action only if the server answers OK. Each step then stores its
 * panel in a field and moves battleSeq on, and the Update methods poll that panel until it is
 * done. All the ways out meet in startResultCharacter, including the one after a failed report.
 */
using System.Globalization;

namespace Veylorn;

// The outcome goes to the server, and its answer opens the panels of the result.
public sealed partial class BattleManager
{
    const int BattleAlreadyOver = 1301;
    const float MusicBehindPanel = 0.4f;

    PanelResultWin? _resultWin;
    PanelResultLose? _resultLose;
    PanelResultCasino? _resultCasino;
    PanelResultTower? _resultTower;
    PanelResultSpeedrun? _resultSpeedrun;
    PanelCommonDialog? _cmnDialog;
    /// <summary>
    /// _bResultCharacterTouch is true once there is no character comment left to wait for.
    /// </summary>
    bool _bResultCharacter_isWin, _bResultCharacterTouch, _isRunCounted;
    string _strResultCharacter_image = "", _strResultCharacter_text = "";

    /// <summary>
    /// Worked out anew from BattlePlayTime at each read, not frozen when the battle ends.
    /// </summary>
    int PlayTime => getIntPlayTime(BattlePlayTime);

    /// <summary>Who comments on the result, and how.</summary>
    public void setResultCharacter(string image, string text) => (_strResultCharacter_image, _strResultCharacter_text) = (image, text.Replace("\\n", "\n"));

    /// <summary>Ends the battle as a loss, from the pause menu or after the party's fall.</summary>
    public void RequestGiveUp()
    {
        // Set before the report, because ShowTowerRecord and UpdateModeResult read it to tell a
        // win from a loss.
        _kBattleResult = eBattleResult.kGiveUp;
        FadeOutMusic();
        (Entry.BattleDS, Entry.tryCount) = (0, 0);
        (Entry.waveMax, Entry.BattleWave) = (Math.Max(Entry.waveMax, _enemyManager.nNowWave), _enemyManager.nNowWave + 1);
        if (Mode == BattleMode.TotalWar)
            DataManager.totalwar.clientData.lose = true;
        Report(BattleResult.LOSE, _ =>
        {
            if (!ShowTowerRecord())
                EndAsLoss();
        });
    }

    void UpdateWinWait()
    {
        // Waits until the enemies are gone and the treasure effect has ended, or until the
        // countdown runs out. CountDown stands first so that it is evaluated on every call.
        if (!CountDown() && (GetMemberCount(eCharaType.ENEMY, onlyAlive: false) > 0 || !Gui.IsEndTreasureEffect()))
            return;
        resultClear();
        RewardManager.ClearNewCardList();
        // Keeps the lowest count, where 0 means none yet: with _nNumTry at 2, a stored 0 or 5
        // becomes 3, and a stored 2 stays.
        if (Entry.tryCount == 0 || Entry.tryCount > _nNumTry + 1)
            Entry.tryCount = _nNumTry + 1;
        (Entry.waveMax, Entry.BattleWave) = (_enemyManager.GetMaxWave(), _enemyManager.nNowWave + 1);
        Report(BattleResult.WIN, earning =>
        {
            ShowWin(earning, isTimeUp: false);
            if (_bBGMLoad)
                SoundManager.GetBgmPlayer().PlayIntroLoop("BGM_WIN_INTRO", "BGM_WIN_LOOP");
            resultClear();
        });
    }

    void ReportTimeUp()
    {
        Entry.BattleDS = 0;
        _cmnDialog?.Dismiss(true);
        resultClear();
        // A time-up is shown in the win panel, yet Report sends it without the values reserved for
        // a win.
        Report(BattleResult.TIMEUP, earning => ShowWin(earning, isTimeUp: true));
    }

    void Report(BattleResult result, Action<daBattleEarning> accepted)
    {
        battleSeq = eBattleSeq.ReportWait;
        // Decided when the report is sent, so time spent on the panels can't push a run past the
        // limit.
        _isRunCounted = DataManager.getServerTime() < _runCountsUntil;
        // Clears the comment, so startResultCharacter shows a cut-in only if a new one has been
        // set since.
        setResultCharacter("", "");
        SequenceManager.ShowProgressIcon(true);
        var isWin = result == BattleResult.WIN;
        DataManager.accessor.battleResult(Answered, result,
            isWin ? _enemyManager.GetLossTimeAverage().ToString("F2", CultureInfo.InvariantCulture) : "0.0",
            isWin && _playerManager.GetDeadNum() == 0, isWin && _playerManager._skillFinish,
            makeMissionBattle(), PlayTime, makeBeloved(), makeBelovedFriend(), isWin ? _targetItemNum : [0, 0], makeSkillUseInfo(), makeWaveInfo());

        void Answered(DP_RESULT answer, daBattleEarning? earning)
        {
            // The icon goes before the check for destruction, or it would stay on the screen when
            // the battle is already gone.
            SequenceManager.ShowProgressIcon(false);
            if (IsDestroyed)
                return;
            if (answer == DP_RESULT.OK)
            {
                accepted(earning ?? new());
                return;
            }
            ShowBattleErrorDialog((int)answer);
            if (result != BattleResult.LOSE)
                Gui.BatleDisableGUI();
        }
    }

    void ShowWin(daBattleEarning earning, bool isTimeUp)
    {
        _resultWin = Gui.SetPanelResultWin(earning, isTimeUp, openTreasure: Mode != BattleMode.TotalWar);
        battleSeq = eBattleSeq.ResultWin;
        _playerManager.ExecResult();
        Gui.SetHide();
        _groundManager.DispGridLine(false);
        _groundManager.DispEndLine(false);
    }

    void UpdateResultWin()
    {
        // A missing panel counts as not done, unlike in UpdateResultLose, where a missing panel
        // counts as giving up.
        if (_resultWin?.IsDone() != true)
            return;
        if (Mode == BattleMode.Quest && isBattleTimeAttack)
        {
            MakeRoomFor(eBattleSeq.ResultCasino);
            _resultCasino = Gui.SetPanelResultCasino(_quest?.casino_reward, PlayTime, _TimeAttackBestTime);
        }
        else if (Mode == BattleMode.SpeedRun)
        {
            MakeRoomFor(eBattleSeq.ResultSpeedrun);
            _resultSpeedrun = Gui.SetPanelResultSpeedrun(DataManager.speedrun.GetSelectedInfo(), PlayTime, _TimeAttackBestTime, _isRunCounted);
        }
        else if (!ShowTowerRecord())
            startResultCharacter(_kBattleResult == eBattleResult.kWin);
    }

    void UpdateResultLose()
    {
        if (_resultLose?.IsContinue() == true)
            Continue();
        else if (_resultLose?.IsGiveUp() != false)
            RequestGiveUp();
    }

    /// <summary>
    /// True means that the record panel is open and has taken over battleSeq, so the caller must
    /// not go on to an ending itself.
    /// </summary>
    bool ShowTowerRecord()
    {
        var tower = DataManager.tower;
        if (Mode != BattleMode.Tower || tower._towerResultInfo is not { } result || !result.IsUpdated(tower.NowTowerType))
            return false;
        MakeRoomFor(eBattleSeq.ResultTower);
        _resultTower = Gui.SetPanelResultTower(result, _kBattleResult == eBattleResult.kWin, isExtra: tower._selectedInfo?._towerType == daTower.TowerType.Hard);
        return true;
    }

    void MakeRoomFor(eBattleSeq panel)
    {
        _resultWin?.Object.Destroy();
        battleSeq = panel;
        SoundManager.GetBgmPlayer().SetVolume(MusicBehindPanel);
    }

    void UpdateModeResult()
    {
        // The first panel that exists decides. With none, the chain is null, which is not false,
        // so the battle moves on instead of waiting forever.
        if ((_resultCasino?.IsDone() ?? _resultSpeedrun?.IsDone() ?? _resultTower?.IsDone()) == false)
            return;
        ((Component?)_resultCasino ?? (Component?)_resultSpeedrun ?? _resultTower)?.Object.Destroy();
        SequenceManager.ShowTouchPlease(false);
        if (_kBattleResult == eBattleResult.kWin)
            startResultCharacter(isWin: true);
        else
            EndAsLoss();
    }

    /// <summary>Who had no choice but to give up has been told enough.</summary>
    void EndAsLoss()
    {
        // The advice is skipped only if _bLoseDialog is set and the player either could not
        // continue or was in an anger raid.
        if (_bCanContinue && !isAngerRaid || !_bLoseDialog)
            ShowBattleCancelDialog();
        else
            startResultCharacter(isWin: false);
    }

    void ShowBattleCancelDialog()
    {
        battleSeq = eBattleSeq.ReportWait;
        var advice = Mode == BattleMode.Conquest
            ? "戰鬥如果變得太難的話可以回到義勇軍地點\n更換不同難度的戰場喔。"
            : "[c][CD143C]合成聖靈卡來強化隊伍吧！[/c][-]\n合成素材可以在自由任務中收集喔。";
        _cmnDialog = PanelCommonDialog.CreateCommonDialog(Gui._parentResult)!;
        _cmnDialog.SetCommonDialog(_ =>
        {
            _cmnDialog?.Dismiss(false);
            // Cleared before LeaveAsLoser, so startResultCharacter does not dismiss the same
            // dialog again.
            _cmnDialog = null;
            LeaveAsLoser();
        }, PanelCommonDialog.TitleType.TextOnly, "放棄戰鬥", advice, okButton: true, cancelButton: false);
        _cmnDialog.SetOKButtonTxt("OK");
    }

    /// <summary>
    /// Even a won battle leaves as lost from here, because the server has not accepted the result.
    /// </summary>
    void ShowBattleErrorDialog(int code) => SequenceManager.SetErrorWindow(_ => LeaveAsLoser(),
        $"[c][D61900]網路傳輸錯誤[/c][-]\n戰鬥的結果未正確反映。\n{(code == BattleAlreadyOver ? "\n本戰鬥已經結束。\n" : "")}(Err:{code})", "OK");

    void LeaveAsLoser()
    {
        if (IsDestroyed)
            return;
        startResultCharacter(isWin: false);
        Sfx.Play("SE_TOUCH");
    }

    void startResultCharacter(bool isWin)
    {
        (battleSeq, _bResultCharacter_isWin) = (eBattleSeq.ResultCharacter, isWin);
        // The last states run in steps, too, and a give-up comes out of the pause.
        PauseGame(false);
        // Image and text are both needed; if either is empty there is no cut-in and the wait is
        // over at once.
        _bResultCharacterTouch = _strResultCharacter_image.Length == 0 || _strResultCharacter_text.Length == 0;
        if (_bResultCharacterTouch)
            return;
        Gui.SetHide();
        _resultWin?.Object.Destroy();
        _resultLose?.Object.Destroy();
        _cmnDialog?.Dismiss(true);
        var cutIn = Resources.Instantiate<PanelResultCutIn>("2D/Prefab/Battle/Panel_Result_CutIn", Gui._parentResult)!;
        cutIn.Initialize(_strResultCharacter_text, _strResultCharacter_image);
        cutIn.BringIn(_ =>
        {
            cutIn.Dismiss(true);
            _bResultCharacterTouch = true;
        });
    }
}
