/*
 * Runs two counters, the universe gauge and the affection total, up to targets that the setters
 * store without showing anything. Each frame the two update methods compare the shown value with
 * its target and start a routine when they differ and none is running. The routine moves the shown
 * value through RunUp, holds the glow a little longer and then lowers its flag, which lets the
 * next run begin. SnapCounters skips all this and puts both counters straight to the stored data.
 */
using System.Numerics;

namespace Veylorn;

// The mirror's gauge and the sum of all affection, which run up to what the server has told.
public sealed partial class HeadquartersMainPanel
{
    public const int StartGaugeSize = 26, MaxGaugeSize = 450;
    const float RunSeconds = 1, AfterglowSeconds = 2;

    [Ui] Sprite _Gauge, _gaugeUp, _fullEffectSprite;
    [Ui] Label _totalBelovedPoint;
    [Ui] SceneObject _gaugeEffect, _belovedEffect, _fullEffect, _gaugeTitle, _gaugeLockFilter, _goBoomIcon, _nullBoom;
    [Ui] CommonItemIcon _itemBoom;
    [Ui] PanelNumCrc _badge, _badgeGauge;

    int _nowUniverseGauge, _tgtUniverseGauge, _nowAllBelovedPoint, _tgtAllBelovedPoint;
    /// <summary>
    /// Null until the first text is written, so that even a total of 0 differs from it and gets
    /// shown.
    /// </summary>
    int? _dispNowAllBelovedPoint;
    bool _universeGaugeAction, _allBelovedPointAction, _isEnableFullEffect;

    public void SetUniverseGauge(int tgt) => _tgtUniverseGauge = tgt;
    public void SetAllBelovedPoint(int tgt) => _tgtAllBelovedPoint = tgt;
    public void SetUniverseGaugeForce() => _nowUniverseGauge = _tgtUniverseGauge = DataManager.headquarters.home.universe_gauge;
    public void SetAllBelovedPointForce() => _nowAllBelovedPoint = _tgtAllBelovedPoint = DataManager.charaFavorLv.GetTotalFavorLv();
    public void SetEnableFullEffect(bool flag) => _isEnableFullEffect = flag;
    public void SetHeadquartersRank() => _headquartersRankInfo.UpdateRankDisplay();
    public void SetBoomIcon() => _goBoomIcon.Active = _itemBoom.ShowPresent(DataManager.headquarters.belovedItem.GetBoomItem());
    public Vector3 GetUniverseGaugePos() => _Gauge.Object.FromLocal(new(_Gauge.Width, 0, 0));
    public Vector3 GetTotalBelovedPointPos() => _totalBelovedPoint.Object.Position;

    public void StopBelovedBadge() => _badge.SetAnimationSpeed(0);
    public void PlayBelovedBadge() => _badge.SetAnimationSpeed(1);
    public void StopGaugeBadge() => _badgeGauge.SetAnimationSpeed(0);
    public void PlayGaugeBadge() => _badgeGauge.SetAnimationSpeed(1);

    bool IsUniverseGaugeMax() => _nowUniverseGauge >= DataManager.config.universe_quest_gauge_max;

    /// <summary>Routines end when the display is hidden, so nothing may be left half way.</summary>
    void SnapCounters()
    {
        SetUniverseGaugeLock(!daHeadquarters.IsUniverseQuestOpen());
        _fullEffectSprite.Color = HeadquartersUniverseDialog.FullColor;
        SetUniverseGaugeForce();
        SetAllBelovedPointForce();
        // A routine cut short never reaches its own last line. If its flag stayed true, the update
        // methods would never start another run.
        EnableGaugeEffect(false);
        EnableBelovedEffect(false);
    }

    void EnableGaugeEffect(bool flag) => _universeGaugeAction = _gaugeEffect.Active = _gaugeUp.Object.Active = flag;
    void EnableBelovedEffect(bool flag) => _allBelovedPointAction = _belovedEffect.Active = flag;
    void EnableBoomInfo(bool enable) => _nullBoom.Active = enable && IsMainRoom;
    void SetBelovedBadge() => _badge.ShowCount(DataManager.totalFavor.GetClearedMissionNum());
    void SetUniverseGaugeLock(bool isLock) => (_gaugeTitle.Active, _gaugeLockFilter.Active) = (!isLock, isLock);
    void SetGauge(Sprite bar) => HeadquartersUniverseDialog.Stretch(bar, _nowUniverseGauge, MaxGaugeSize - StartGaugeSize);

    void UpdateUniverseGauge()
    {
        // A target that moves during the run is followed by the running routine. One that moves in
        // the afterglow waits until the flag falls, and the next frame starts a new run.
        if (_tgtUniverseGauge != _nowUniverseGauge && !_universeGaugeAction)
            StartRoutine(PlayGaugeEffectRoutine());
        SetGauge(_Gauge);
        _fullEffect.Active = _isEnableFullEffect && IsUniverseGaugeMax();
        SetGaugeBadge();
    }

    void SetGaugeBadge()
    {
        _badgeGauge.Object.Active = IsUniverseGaugeMax();
        _badgeGauge.Initialize("!");
    }

    void UpdateAllBelovedPoint()
    {
        if (_tgtAllBelovedPoint != _nowAllBelovedPoint && !_allBelovedPointAction)
            StartRoutine(PlayBelovedEffectRoutine());
        // The text is built anew only when the number has changed; the assignment inside the
        // string is what records the number now shown.
        if (_dispNowAllBelovedPoint != _nowAllBelovedPoint)
            _totalBelovedPoint.Text = $"{_dispNowAllBelovedPoint = _nowAllBelovedPoint:#,0}";
        SetBelovedBadge();
    }

    IEnumerator PlayGaugeEffectRoutine()
    {
        EnableGaugeEffect(true);
        _gaugeUp.Get<Tween>()?.Restart();
        yield return RunUp(share =>
        {
            // The cast cuts off fractions: a share of 0.5 with 41 left adds 20, and a share of 0.1
            // with 5 left adds nothing. The last call, with a share of 1, makes up for what was
            // cut.
            _nowUniverseGauge += (int)(share * (_tgtUniverseGauge - _nowUniverseGauge));
            SetGauge(_gaugeUp);
        });
        if (IsUniverseGaugeMax())
            Sfx.Play("SE_QUEST_NEXT_02");
        yield return Wait.Seconds(AfterglowSeconds);
        EnableGaugeEffect(false);
    }

    IEnumerator PlayBelovedEffectRoutine()
    {
        EnableBelovedEffect(true);
        yield return RunUp(share => _nowAllBelovedPoint += (int)(share * (_tgtAllBelovedPoint - _nowAllBelovedPoint)));
        yield return Wait.Seconds(AfterglowSeconds);
        EnableBelovedEffect(false);
    }

    /// <param name="close">Takes a growing share of what is left, and at last all of it.</param>
    static IEnumerator RunUp(Action<float> close)
    {
        // The share stays below 1 inside the loop, and a first frame longer than RunSeconds skips
        // the loop altogether. The closing call comes after it in either case, so the run ends on
        // its target.
        for (var time = Time.Delta; time < RunSeconds; time += Time.Delta)
        {
            close(time / RunSeconds);
            yield return null;
        }
        close(1);
    }
}
