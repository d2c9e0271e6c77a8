/*
 * Plays a tower battle's end as one coroutine that SetResult starts: the old record stands first,
 * then the parts that the new record betters are replaced, and the points count up last. OnFrame
 * only advances _sceneTimer, and the coroutine's pauses read it, so a tap ends a pause by setting
 * that timer. The panel is done when a tap comes after _touchScreen has appeared; earlier taps
 * just speed things up.
 */
namespace Veylorn;

/// <summary>Counts the tower's records up: floor, battle, wave, and then the points.</summary>
public sealed class PanelResultTower : TappedResult
{
    const float PauseSeconds = 2;
    const string CountSound = "SE_EXP_UP";

    [Ui] ClipPlayer _logoAnim, _recordAnim;
    [Ui] Label _floor, _battle, _wave, _maxWave, _points, _clearTime;
    [Ui] SceneObject _normalTitle, _extraTitle, _totalPoint, _newRecord, _clearTimeBelt, _touchBlock, _touchScreen;

    long _curPoint, _tgtPoint;
    bool _isCounting;

    public bool IsPointUpDone => _curPoint >= _tgtPoint;

    public void SetResult(TowerResultInfo result, bool isWin, bool isExtra)
    {
        (_clearTimeBelt.Active, _touchBlock.Active) = (isWin, !isWin);
        _clearTime.Text = $"{Math.Min(BattleManager.Get()?.getBattlePlayTime() ?? 0, 9999.99):F2}";
        (_normalTitle.Active, _totalPoint.Active, _extraTitle.Active) = (!isExtra, !isExtra, isExtra);
        StartRoutine(Present(result.PreResultTowerUser ?? new(), result.NewResultTowerUser ?? new()));
    }

    /// <summary>
    /// Floor and battle are stored from 0 and shown from 1, so a stored floor of 4 reads 5; waves
    /// are taken as they are.
    /// </summary>
    static (int Floor, int Battle, int Wave, int MaxWave) RecordOf(TowerPlayerInfo player, daTower.TowerType type) => type == daTower.TowerType.Normal
        ? (player.record_floor + 1, player.record_quest + 1, player.record_wave, player.record_max_wave)
        : (player.record_ex_floor + 1, player.record_ex_quest + 1, player.record_ex_wave, player.record_max_ex_wave);

    IEnumerator Present(TowerPlayerInfo before, TowerPlayerInfo after)
    {
        var type = DataManager.tower.NowTowerType;
        var (old, now) = (RecordOf(before, type), RecordOf(after, type));
        (_floor.Text, _battle.Text, _wave.Text, _maxWave.Text) = ($"{old.Floor}", $"{old.Battle}", $"{old.Wave}", $"{old.MaxWave}");
        (_curPoint, _tgtPoint) = (before.point, after.point);
        ShowPoints();
        _logoAnim.Object.Active = true;
        yield return Wait.For(() => !_logoAnim.IsPlaying());
        _recordAnim.Object.Active = true;
        yield return Wait.For(() => _sceneTimer > PauseSeconds);

        if (now.Floor > old.Floor)
            yield return Raise(_floor, now.Floor, "ResultTowerInfo_Record_00");
        // Tuples compare from the left, so a higher floor makes any battle a record: from floor 5,
        // battle 3 to floor 6, battle 1 the label still changes to 1.
        if ((now.Floor, now.Battle).CompareTo((old.Floor, old.Battle)) > 0)
            yield return Raise(_battle, now.Battle, "ResultTowerInfo_Record_01");
        if ((now.Floor, now.Battle, now.Wave).CompareTo((old.Floor, old.Battle, old.Wave)) > 0)
        {
            _maxWave.Text = $"{(before.IsCleared(type) ? old.Wave : now.MaxWave)}";
            yield return Raise(_wave, now.Wave, "ResultTowerInfo_Record_02");
            // Raise has set the timer to 0, so a clip shorter than this is given 1.2 seconds
            // before the stamp.
            yield return Wait.For(() => _sceneTimer > 1.2f);
            Sfx.Play("SE_NEW_RECORD");
            _newRecord.Active = true;
            _recordAnim.Play("ResultTowerNewRecord");
        }
        if (!IsPointUpDone)
            yield return CountPoints();
        _sceneTimer = 0;
        yield return Wait.For(() => _sceneTimer > PauseSeconds);
        _touchScreen.Active = true;
    }

    Wait Raise(Label label, int record, string clip)
    {
        (label.Text, _sceneTimer) = ($"{record}", 0);
        _recordAnim.Play(clip);
        Sfx.Play("SE_NEW_RECORD_COUNT");
        return Wait.For(() => !_recordAnim.IsPlaying());
    }

    IEnumerator CountPoints()
    {
        (_sceneTimer, _isCounting) = (0, true);
        yield return Wait.For(() => _sceneTimer > PauseSeconds && !_recordAnim.IsPlaying());
        Hud.Loop(CountSound);
        for (float speed = _tgtPoint - _curPoint; !IsPointUpDone; _curPoint = Hud.CountUp(_curPoint, _tgtPoint, speed))
        {
            ShowPoints();
            yield return null;
        }
        // The loop shows a value before it advances, so the last one is still missing here, as is
        // a tap's jump to the target.
        ShowPoints();
        Hud.Stop(CountSound);
        Sfx.Play(CountSound);
        _recordAnim.Play("ResultTowerTotalPoint");
    }

    void ShowPoints() => _points.Text = $"{_curPoint:#,0}pt";

    protected override void OnFrame() => _sceneTimer += Time.Delta;

    protected override void OnFingerTap()
    {
        // The single | runs both skips; with || a skipped logo would leave the record's clip
        // playing.
        var skipped = _logoAnim.SkipToEnd() | _recordAnim.SkipToEnd();
        // Before the count begins, a jump would make Present pass over CountPoints and leave the
        // old points on the label.
        if (_isCounting && !skipped)
            _curPoint = _tgtPoint;
        (_sceneTimer, _bDone) = (PauseSeconds, _touchScreen.Active);
    }
}
