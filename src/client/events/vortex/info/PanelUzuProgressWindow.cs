/*
 * Draws one lap's points as a gauge with a mark per reward, and can run the gauge up over time.
 * Initialize must come first, as it sets the lap through UpdateNewReward; BringIn and Close then
 * play the scale tween. To add points, call SetAddGaugePoint, then StartAction, and watch IsAction
 * while OnFrame moves the gauge. Points beyond the lap go back to the caller, who sets the next
 * lap and repeats.
 */
namespace Veylorn;

/// <summary>One lap of points as a gauge with its rewards. Its parent hears "RewardWindowCloseFinish".</summary>
public sealed class PanelUzuProgressWindow : Component, IWindow
{
    const float GaugeScaleXMax = 588, LapSeconds = 3;
    const string CountingSound = "SE_EXP_UP";

    [Ui] SceneObject _filter, _exitButton, _nullRewards, _nullNowPoint;
    [Ui] Tween _scaleTween;
    [Ui] Label _nowPointLabel, _untilRewardLabel;
    [Ui] Widget _gauge;

    readonly List<UzuRewardPoint> _rewardPoints = [];
    SceneObject _parent;
    CardResourceManager _resourceManager;
    UzuMasterData _uzuMaster;
    /// <summary>
    /// Starts as an empty object, not null, so the gauge arithmetic has something to ask before a
    /// lap is set.
    /// </summary>
    UzuMasterPointReward _pointRewards = new();
    bool _tweenPlaying;
    int _startPoint, _nowPoint, _targetPoint;
    /// <summary>
    /// Seconds the current run takes, and seconds already gone.
    /// </summary>
    float _targetTimer, _timer;

    public bool IsAction { get; private set; }

    /// <summary>
    /// Follows the exit button, so a window brought in without one doesn't count as open and takes
    /// no back key.
    /// </summary>
    bool IWindow.IsOpen() => _exitButton.Active;

    public static PanelUzuProgressWindow Create(SceneObject parent) => Resources.Instantiate<PanelUzuProgressWindow>("2D/Prefab/Uzu/Panel_UzuProgressWindow", parent)!;

    public void Initialize(SceneObject parent, CardResourceManager resourceManager, UzuMasterData uzuMaster, int lap, int point)
    {
        (_parent, _resourceManager, _uzuMaster, _exitButton.Active) = (parent, resourceManager, uzuMaster, false);
        StopAction();
        UpdateNewReward(lap, point);
    }

    public void BringIn(bool filter, bool exitFlag, bool tweenPlay)
    {
        (_filter.Active, _exitButton.Active) = (filter, exitFlag);
        PlayTween(TweenDirection.Forward, tweenPlay);
    }

    public void Close(bool tweenPlay)
    {
        if (_tweenPlaying)
            return;
        Sfx.Play("SE_CANCEL");
        PlayTween(TweenDirection.Reverse, tweenPlay);
    }

    public void UpdateNewReward(int newLap, int point)
    {
        // A lap without a reward list leaves the marks and gauge as they were, since nothing is
        // cleared before this check.
        if (_uzuMaster.GetOneCyclePointReward(newLap) is not { reward_list: { } list } rewards)
        {
            DebugUtils.LogError($"報酬データが設定されていません:lap={newLap}");
            return;
        }
        ClearReward();
        SetRewards(list, rewards.GetOneCyclePointMax());
        (_pointRewards, _startPoint) = (rewards, point);
        SetGaugePointAndItemState(point, point, playSe: false);
    }

    /// <returns>The points that don't fit into this lap.</returns>
    public int SetAddGaugePoint(int addPoint)
    {
        var max = _pointRewards.GetOneCyclePointMax();
        // With a lap of 1000, 900 points now and 250 to add, 100 fit: the target is 1000, the run
        // takes 3 * 100 / 1000 = 0.3 seconds and 150 are returned. A full lap thus takes
        // LapSeconds, and shorter runs keep the same speed.
        var fitting = Math.Min(max - _nowPoint, addPoint);
        (_startPoint, _targetPoint, _targetTimer, _timer) = (_nowPoint, _nowPoint + fitting, LapSeconds * fitting / Math.Max(max, 1), 0);
        return addPoint - fitting;
    }

    public void StartAction()
    {
        // When nothing fits the run time is 0 and IsAction stays false, so a caller waiting for
        // the end goes on at once.
        IsAction = _targetTimer > 0 && _targetPoint > 0;
        if (IsAction)
            SoundManager.GetSePlayer().PlaySE(CountingSound, 1, loop: true);
    }

    public void StopAction()
    {
        if (IsAction)
            SoundManager.GetSePlayer().Stop(CountingSound);
        IsAction = false;
    }

    /// <summary>
    /// The counting sound loops, so it would go on after the window is hidden if the run weren't
    /// stopped here.
    /// </summary>
    protected override void OnDisable() => StopAction();

    protected override void OnFrame()
    {
        if (!_tweenPlaying && _exitButton.Active && SequenceManager.PollBackButton(this))
            OnTapClose();
        if (!IsAction)
            return;
        // Capped at the target, so the last frame lands on it exactly, however long that frame
        // was.
        var reached = Math.Min(_startPoint + (_timer += Time.Delta) / _targetTimer * (_targetPoint - _startPoint), _targetPoint);
        if (reached >= _targetPoint)
            StopAction();
        SetGaugePointAndItemState((int)reached, reached, playSe: true);
    }

    void SetRewards(UzuMasterPointRewardItem[] rewardList, int pointMax)
    {
        // The mark at 0 is the gauge's beginning and keeps No at -1; the rewards count from 0.
        Add(0).Initialize();
        foreach (var (no, reward) in rewardList.Index())
            Add(reward.border).Initialize(_resourceManager, no, no == rewardList.Length - 1, reward.type, reward.id, reward.val, reward.border);

        UzuRewardPoint Add(int border)
        {
            // A border of 250 in a lap of 1000 stands at 250 * 588 / 1000 = 147.
            var marker = Resources.Instantiate<UzuRewardPoint>("2D/Prefab/Uzu/UzuRewardPoint", _nullRewards)!;
            (marker.Object.Name, marker.Object.LocalX) = ($"UzuRewardPoint_{_rewardPoints.Count:D2}", border * GaugeScaleXMax / Math.Max(pointMax, 1));
            _rewardPoints.Add(marker);
            return marker;
        }
    }

    void ClearReward()
    {
        _rewardPoints.ForEach(marker => marker.Object.DestroyNow());
        _rewardPoints.Clear();
    }

    void SetGaugePoint(int point, float fPoint)
    {
        var max = _pointRewards.GetOneCyclePointMax();
        _nowPoint = Math.Min(point, max);
        // Takes the fractional points, so the pointer glides between whole points while the labels
        // count in integers.
        _nullNowPoint.LocalX = Math.Min(fPoint, max) * GaugeScaleXMax / Math.Max(max, 1);
        (_gauge.Width, _gauge.Enabled, _nowPointLabel.Text) = ((int)_nullNowPoint.LocalX, _nowPoint > 0, $"{_nowPoint}pt");
        _untilRewardLabel.Text = $"{_pointRewards.GetNextRewardItem(_nowPoint)?.border - _nowPoint ?? 0}pt";
    }

    void SetGaugePointAndItemState(int point, float fPoint, bool playSe)
    {
        SetGaugePoint(point, fPoint);
        var next = _pointRewards.GetNextRewardNo(point);
        foreach (var marker in _rewardPoints)
        {
            // Rewards before the next one are marked as got and dimmed; the next and later ones
            // stay bright.
            marker.SetGet(marker.No < next, playSe);
            marker.SetBright(marker.No >= next);
        }
    }

    void PlayTween(TweenDirection direction, bool isSeen)
    {
        // Raised before the tween starts, so that TweenScaleFinish is what lowers it, even when
        // Finish cuts the tween short.
        _tweenPlaying = true;
        _scaleTween.Play(direction);
        if (!isSeen)
            _scaleTween.Finish();
    }

    void OnTapClose() => Close(tweenPlay: true);

    void TweenScaleFinish()
    {
        _tweenPlaying = false;
        // The end of the opening tween just frees the window for input; after the closing one the
        // parent is told, and may hide it.
        if (_scaleTween.Direction == TweenDirection.Forward)
            return;
        _filter.Active = false;
        _parent.Send("RewardWindowCloseFinish");
    }
}
