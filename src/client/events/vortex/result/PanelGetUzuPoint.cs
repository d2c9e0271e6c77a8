/*
 * Shows a battle's points in a progress window that starts from the player's state before it. Show
 * opens the window, lets ExecGauge run the gauge lap by lap, waits for a tap and closes it unless
 * this is the last step. A tap during the run breaks the loop and jumps to the state after the
 * battle. The tween's end reaches the routine through _tweenFinish.
 */
namespace Veylorn;

/// <summary>Runs the points of a battle along the gauge, through as many laps as they fill.</summary>
public sealed class PanelGetUzuPoint : UzuResultStep
{
    const float StartSeconds = 0.5f, LapPause = 0.8f;

    [Ui] Tween _scaleTween;
    [Ui] SceneObject _nullWindow;

    PanelUzuProgressWindow _window;
    bool _tweenFinish;

    /// <param name="isResultLast">Nothing follows, so the window stays until the scene goes.</param>
    public void Initialize(CardResourceManager resourceManager, PanelGetUzuBand getBand, UzuResultInfo resultInfo, bool isResultLast) =>
        Play(Show(resourceManager, getBand, resultInfo, isResultLast));

    IEnumerator Show(CardResourceManager resourceManager, PanelGetUzuBand band, UzuResultInfo result, bool isResultLast)
    {
        // Without a master or a new user state the routine ends at once, and the step counts as
        // finished.
        if (DataManager.Uzu.GetUzuMaster(result.UzuId) is not { } master || result.NewResultUzuUser is not { } after)
            yield break;
        var before = result.PreResultUzuUser ?? new();
        band.ShowPointText(result.GetPoint());
        _window = PanelUzuProgressWindow.Create(_nullWindow);
        _window.Initialize(Object, resourceManager, master, before.lap, before.point);
        _window.BringIn(filter: false, exitFlag: false, tweenPlay: false);
        PlayTweenWindow(true);
        yield return Wait.For(() => _tweenFinish && !band.IsShowPointPlaying);
        yield return ExecGauge(master, before, after, result.GetPoint());
        yield return WaitTouch();
        if (isResultLast)
            yield break;
        band.DismissPointText();
        PlayTweenWindow(false);
        yield return Wait.For(() => _tweenFinish && !band.IsAnimationPlay);
    }

    IEnumerator ExecGauge(UzuMasterData master, UzuUserData before, UzuUserData after, int addPoint)
    {
        int PointMax(int lap) => master.GetOneCyclePointReward(lap)?.GetOneCyclePointMax() ?? 0;

        // The lap may have become shorter since the last battle.
        addPoint += Math.Max(before.point - PointMax(before.lap), 0);
        var (nowLap, nowTotalLap) = (before.lap, before.total_lap);
        while (true)
        {
            yield return Wait.Seconds(StartSeconds);
            (addPoint, _isTouch) = (_window.SetAddGaugePoint(addPoint), false);
            _window.StartAction();
            yield return Wait.For(() => _isTouch || !_window.IsAction);
            if (_isTouch)
                break;
            // A lap filled exactly leaves 0 points, yet the total lap is still behind, so one more
            // round shows the new lap empty. A lap without points ends the run, as nothing could
            // be added to it.
            if (addPoint <= 0 && nowTotalLap >= after.total_lap || PointMax(nowLap) <= 0)
                yield break;
            yield return Wait.Seconds(LapPause);
            (nowLap, nowTotalLap) = (Math.Min(nowLap + 1, after.lap), nowTotalLap + 1);
            _window.UpdateNewReward(nowLap, 0);
        }
        _window.StopAction();
        // Zero points in a lap above 0 mean the one before was just filled, so that one is shown
        // full rather than an empty gauge. With lap 3 and total_lap 3 this is lap 2; with lap 5
        // and total_lap 9 it stays lap 5, since the lap number can stand still while the total
        // grows.
        var isJustFull = after is { lap: > 0, point: 0 };
        var shownLap = isJustFull ? Math.Min(after.lap, after.total_lap - 1) : after.lap;
        _window.UpdateNewReward(shownLap, isJustFull ? PointMax(shownLap) : after.point);
    }

    void PlayTweenWindow(bool forward)
    {
        // Cleared before playing, so that the wait which follows doesn't see the end of an earlier
        // tween.
        _tweenFinish = false;
        _scaleTween.Play(forward ? TweenDirection.Forward : TweenDirection.Reverse);
    }

    void OnFinishTween() => _tweenFinish = true;
}
