/*
 * Plays the result as a chain of states: damage and chain count, then the grade, then the boxes,
 * then idling. ResultCoroutine starts the machine and returns once StateEndLoop has set
 * _isFinishResult, which Initialize clears. The states share _isTapScreen: a tap sets it, waits
 * and counts look at it, and a step that needs a fresh tap clears it first. What they show comes
 * from _initParams, through the same helpers that ForceApplyResultData uses.
 */
using System.Numerics;
using ORVO;
using Context = ORVO.FSM<Veylorn.SortieResultManager>.Context;

namespace Veylorn;

// The result as it unfolds; a tap hurries each step.
public sealed partial class SortieResultManager
{
    public enum CountUpType { Exponential, EaseInCirc, EaseOutCubic, Add }

    const string CountSound = "SE_POINT_COUNT";
    const float Breath = 0.5f;

    float m_damageCountSec = 5, m_chainCountShowRate = 0.5f;
    Curve m_damageCountCurve = Curve.Out;

    FSM<SortieResultManager>? _fsm;
    bool _isTapScreen, _isFinishResult;

    /// <summary>
    /// Built anew at each use, so a tap shortens the waits that follow but not the one already
    /// running.
    /// </summary>
    Wait BoxInterval => Wait.Seconds(_isTapScreen ? 0.05f : 0.4f);

    public IEnumerator ResultCoroutine()
    {
        (_fsm = new(this)).Run(StateShowDamage);
        yield return Wait.For(() => _isFinishResult);
    }

    /// <summary>Counts a label up in plain digits. The eased kinds take a second.</summary>
    public IEnumerator LabelCountUpCoroutine(Label label, float startValue, float goalValue, CountUpType type)
    {
        const float nearEnough = 100;
        _isTapScreen = false;
        // The exponential kind only creeps up on its goal, so it stops within 100 of it; the
        // others run until they reach it. If the start is not below the goal, the loop is skipped
        // and the goal is written at once.
        for (var (shown, t) = (startValue, 0f); !_isTapScreen && goalValue - shown > (type == CountUpType.Exponential ? nearEnough : 0);)
        {
            // The cap makes the eased kinds land exactly on the goal, and keeps Sqrt below from
            // getting a negative number.
            t = Math.Min(t + Time.Delta, 1);
            // Halfway from 0 to 1000, EaseInCirc shows 133 and EaseOutCubic 875. Add goes up by 1
            // per frame, whatever the frame's length.
            shown = type switch
            {
                CountUpType.Exponential => shown + (goalValue - shown) * MathF.Pow(0.2f, 1 + Time.Delta),
                CountUpType.EaseInCirc => float.Lerp(startValue, goalValue, 1 - MathF.Sqrt(1 - t * t)),
                CountUpType.EaseOutCubic => float.Lerp(startValue, goalValue, MathF.Pow(t - 1, 3) + 1),
                _ => shown + 1,
            };
            label.Text = $"{MathF.Floor(shown)}";
            yield return null;
        }
        label.Text = $"{MathF.Floor(goalValue)}";
    }

    protected override void OnEnable() => Gestures.Listen(this, tap: OnFingerTap);

    /// <summary>
    /// The counting sound loops, so it must be stopped here too if the result is disabled in the
    /// middle of a count.
    /// </summary>
    protected override void OnDisable() => SoundManager.GetSePlayerNoMake()?.Stop(CountSound);

    void OnFingerTap(int finger, Vector2 at) => _isTapScreen = true;

    IEnumerator StateShowDamage(Context context)
    {
        _isTapScreen = false;
        // Runs beside the damage count: with 5 seconds and a rate of 0.5, the chain appears after
        // 2.5 seconds. One tap ends both.
        StartRoutine(ShowChainCountCoroutine(m_damageCountSec * m_chainCountShowRate));
        yield return DamageLabelCountUpAnimationCurveCoroutine(_damageLabel, 0, _initParams.totalDamage, m_damageCountSec);
        // The count stops short of its last value, so this writes the exact total and adds the
        // record mark.
        ShowTotalDamage();
        yield return Wait.Seconds(Breath);
        context.Change(StateShowEvaluation);
    }

    IEnumerator DamageLabelCountUpAnimationCurveCoroutine(Label label, int startValue, int goalValue, float effectTime)
    {
        SoundManager.GetSePlayer().PlaySE(CountSound, 1, loop: true);
        for (var elapsed = Time.Delta; elapsed < effectTime && !_isTapScreen; elapsed += Time.Delta)
        {
            // A double holds any int exactly, while a float loses digits past 16,777,216.
            label.Text = $"{Math.Floor(double.Lerp(startValue, goalValue, m_damageCountCurve.At(elapsed / effectTime))):#,0}";
            yield return null;
        }
        SoundManager.GetSePlayer().Stop(CountSound);
    }

    IEnumerator ShowChainCountCoroutine(float delay)
    {
        for (var elapsed = 0f; elapsed < delay && !_isTapScreen; elapsed += Time.Delta)
            yield return null;
        Sfx.Play("SE_NEW_RECORD_COUNT");
        SetupChainCount(_initParams.chainCount);
    }

    IEnumerator StateShowEvaluation(Context context)
    {
        StartRoutine(SubStateDucking());
        yield return null;
        // A value outside the enum gets no sound. The arms go from the highest grade down, since
        // the first match wins.
        if (Enum.IsDefined(_initParams.evaluation))
            Sfx.Play(_initParams.evaluation switch { >= SortieEvaluation.S_N => "SE_SUCCESS_03", >= SortieEvaluation.A_M => "SE_SUCCESS_02", _ => "SE_SUCCESS_01" });
        if (_initParams.isEvaluationNewRecord)
            Sfx.Play("SE_NEW_RECORD");
        ShowEvaluation(isLoop: false);
        yield return Wait.Seconds(Breath);
        ShowNextRecord();
        yield return Wait.Seconds(Breath);
        context.Change(StateShowTreasure);
    }

    static IEnumerator SubStateDucking()
    {
        // The music is lowered for 0.75 seconds under the grade's sounds, then faded back in.
        SoundManager.GetBgmPlayer().SetVolume(0.3f);
        yield return Wait.Seconds(0.75f);
        SoundManager.GetBgmPlayer().FadeIn(0.5f);
    }

    IEnumerator StateShowTreasure(Context context)
    {
        _isTapScreen = false;
        SetupTreasureBox(_initParams.items, _initParams.vipItems);
        var normalNum = _initParams.items.Count;
        foreach (var (i, box) in _treasures.Index())
        {
            // The list holds the plain boxes first. With 3 of them, index 3 is the first VIP box,
            // and its ornament comes in before it; without VIP boxes this index is not reached.
            if (i == normalNum)
                yield return ShowVipBase();
            Animate(box, "_In");
            yield return BoxInterval;
        }

        // Cleared so that a tap that hurried the boxes in doesn't open them as well; the clearing
        // below likewise keeps the opening tap from hurrying the opening.
        _isTapScreen = false;
        SequenceManager.ShowTouchPlease(true);
        yield return Wait.For(() => _isTapScreen);
        SequenceManager.ShowTouchPlease(false);

        _isTapScreen = false;
        foreach (var box in _treasures)
        {
            Animate(box, "_Open");
            yield return Wait.Seconds(_isTapScreen ? 0.01f : 0.05f);
        }
        // With no plain box the index would be -1.
        if (normalNum > 0)
            yield return Wait.For(_treasures[normalNum - 1].IsAnimationEnd);
        context.Change(StateEndLoop);
    }

    IEnumerator ShowVipBase()
    {
        _vipBaseAnimation.Object.Active = true;
        _vipBaseAnimation.Play(VipClip);
        yield return Wait.For(() => _isTapScreen || !_vipBaseAnimation.IsPlaying());
        yield return Wait.Seconds(_isTapScreen ? 0.1f : 0.4f);
    }

    IEnumerator StateEndLoop(Context context)
    {
        // Releases ResultCoroutine, while the machine stays idle.
        _isFinishResult = true;
        return context.Idling();
    }
}
