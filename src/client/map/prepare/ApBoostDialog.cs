/*
 * Lets the player raise ApBoostRate step by step and shows what that costs in AP and boost points.
 * SetData reads the points, works out the highest rate and opens the dialog; from then on the plus
 * and minus buttons go through SetRate, which updates rate, labels and gauge together. Answer
 * reports to the callback and, on a refusal, forgets the quest. Rate and quest are static and stay
 * set when the dialog is gone, so a later dialog starts from the last rate.
 */
namespace Veylorn;

/// <summary>Offers to play a quest for several times its AP, and for as many times its earnings.</summary>
public sealed partial class ApBoostDialog : DialogBase
{
    /// <summary>
    /// With a full gauge of 100 points, 1 point gives 4 and is raised to 10, while 99 give 475 and
    /// are cut to 468; only 0 and 100 reach the ends.
    /// </summary>
    const int GaugeWidth = 480, ShortestBar = 10, LongestOpenBar = 468;
    const float SlideSeconds = 0.1f, GaugeInset = 6.5f;

    [Ui] Label _rateLabel, _orgAPLabel, _APBoostLabel, _boostNum, _gaugeNum1, _gaugeNum2;
    [Ui] SceneObject _nullLast, _carryOver;
    [Ui] Sprite _gaugeWhite, _gaugeRed;
    [Ui] Button _buttonOK, _buttonCancel, _buttonPlus, _buttonMinus;

    Action<bool>? _callback;
    PanelWebDialog? _webDialog;
    int _remainingAp, _stamina, _maxRate, _gauge100APValue;

    public static ApBoostDialog? CreateDialog(SceneObject? parent) => Create<ApBoostDialog>("2D/Prefab/Map/Ver3/Town/AP_BoosterDialog", parent);

    /// <param name="callback">Hears once whether the quest goes on; the owner then dismisses the dialog.</param>
    public void SetCallback(Action<bool>? callback) => _callback = callback;

    /// <summary>
    /// Stamina and points must be known before the highest rate, and that before SetRate, which
    /// clamps by it.
    /// </summary>
    public void SetData(QuestDigest questDigest)
    {
        var carried = DataManager.config.vip_carried_ap_boost;
        _gauge100APValue = carried + DataManager.config.vip_max_ap_boost;
        (_gaugeNum1.Text, _gaugeNum2.Text) = ($"{carried}", $"{_gauge100APValue}");
        _carryOver.LocalX = Math.Min(GaugeInset + GaugeWidth * Share(carried), GaugeWidth);

        _remainingAp = DataManager.navigation.GetApBoostRemainingPoint();
        _stamina = questDigest.v3 ? questDigest.GetApIncludeBonus(daQuest.GetMainQuestDifficultyPrefs(0)) : SeqMap.ApOf(questDigest);
        _maxRate = getMaxRate(_stamina, DataManager.user.player?.staminaMax ?? 0, _remainingAp);
        _orgAPLabel.Text = $"消費AP{_stamina}";
        // The white bar stays at the points held now; the red one slides down to what the chosen
        // rate would leave.
        SetWidth(_gaugeWhite, calcGaugeValue(_remainingAp));
        SetWidth(_gaugeRed, calcGaugeValue(_remainingAp));
        ApBoostQuest = questDigest;
        BringIn();
        SetRate(ApBoostRate);
    }

    public override void Dismiss(bool destroy = false)
    {
        base.Dismiss(destroy);
        UpdateButtons();
    }

    protected override void TweenFinishOpen() => UpdateButtons();
    protected override void Ok() => Answer(true);
    protected override void Cancel() => Answer(false);

    protected override bool TakesBackKey => !_webDialog && _buttonCancel.IsEnabled;

    void Answer(bool goOn)
    {
        Sfx.Play(goOn ? "SE_TOUCH" : "SE_CANCEL");
        if (_callback is not { } callback)
            return;
        // Cleared before the call, so a second tap finds no callback and the owner hears one
        // answer.
        _callback = null;
        // IsQuestApBoost is then false for any quest, and the next check may offer the boost for
        // this one again.
        if (!goOn)
            ApBoostQuest = null;
        callback(goOn);
    }

    void OnButtonPlus() => Step(1);
    void OnButtonMinus() => Step(-1);

    void OnButtonHelp()
    {
        Sfx.Play("SE_TOUCH");
        var url = DataAccessor.getWebURL2($"{daNavigation.VipPassHelpUrl}?v={DataManager.getServerTimeMsec()}#chapter_03");
        if (!_webDialog)
            _webDialog = MapCommonUtil.CreateWeb(Object, "", url, DataManager.session.setNewsShown, false);
    }

    void Step(int by)
    {
        Sfx.Play("SE_TOUCH");
        SetRate(ApBoostRate + by);
    }

    void SetRate(int rate)
    {
        ApBoostRate = Math.Clamp(rate, 1, _maxRate);
        // The first play costs only AP; points pay for the steps beyond it. With 10 AP, 25 points
        // and rate 3, 25 - 20 = 5 are left; at rate 4 those 5 still pay for the whole step and 0
        // is left.
        var left = Math.Max(_remainingAp - _stamina * (ApBoostRate - 1), 0);
        (_rateLabel.Text, _rateLabel.Color) = ($"{ApBoostRate}", ApBoostRate == _maxRate ? WkitFontColorTag.TagColorRed : Color.White);
        (_boostNum.Text, _nullLast.Active) = ($"{left}", left < 1);
        _APBoostLabel.Text = SeqMap.Red($"{_stamina * ApBoostRate}");
        UpdateButtons();
        // An earlier slide would go on writing the width of the same bar.
        StopAllRoutines();
        StartRoutine(SlideGauge(_gaugeRed.Enabled ? _gaugeRed.Width : 0, calcGaugeValue(left)));
    }

    void UpdateButtons()
    {
        _buttonOK.IsEnabled = _buttonCancel.IsEnabled = !_isPlayingTween;
        _buttonPlus.IsEnabled = !_isPlayingTween && ApBoostRate < _maxRate;
        _buttonMinus.IsEnabled = !_isPlayingTween && ApBoostRate > 1;
    }

    IEnumerator SlideGauge(int from, int to)
    {
        for (var passed = 0f; passed < SlideSeconds; passed += Time.Delta)
        {
            SetWidth(_gaugeRed, (int)float.Lerp(from, to, passed / SlideSeconds));
            yield return null;
        }
        SetWidth(_gaugeRed, to);
    }

    float Share(int points) => _gauge100APValue > 0 ? (float)points / _gauge100APValue : 0;

    /// <summary>A few points are still seen, and so is the lack of a few.</summary>
    int calcGaugeValue(int points) => Share(points) switch
    {
        <= 0 => 0,
        >= 1 => GaugeWidth,
        var share => Math.Clamp((int)(share * GaugeWidth), ShortestBar, LongestOpenBar),
    };

    static void SetWidth(Sprite bar, int width) => (bar.Enabled, bar.Width) = (width > 0, width);
}
