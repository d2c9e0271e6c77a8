/*
 * Plays the countdown cut-in from loading its pictures to its closing, as one routine. Initialize
 * stores the resources and the callback first; BringIn then sets the texts and starts Present,
 * which loads, animates, waits for a tap, shows the reward if there is one and reverses the tween
 * before it calls back. Taps on the screen reach the routine only through _isTap, which
 * OnTapScreen sets and both waiting loops clear as they start.
 */
namespace Veylorn;

/// <summary>Counts the days to an event in a cut-in, and hands over the day's reward.</summary>
public sealed class PanelCountdownLoginBonus : Component, IWindow
{
    const float SkipWaitTime = 1;

    [Ui] Tween _baseTweener;
    [Ui] CLoginBonusController _targetBonus;
    [Ui] SceneObject _nullGetReward;

    CardResourceManager? _resourceManager;
    Action? _finishCallback;
    bool _isTap;

    bool IWindow.IsOpen() => true;

    public static PanelCountdownLoginBonus? Create(SceneObject parent) =>
        Resources.Instantiate<PanelCountdownLoginBonus>("2D/Prefab/LoginBonus/Panel_CountDownLoginBonus", parent);

    /// <param name="callback">Hears that it has closed, and destroys it.</param>
    public void Initialize(CardResourceManager? resourceManager, Action? callback) => (_resourceManager, _finishCallback) = (resourceManager, callback);

    public void BringIn(CountdownLoginBonus bonus)
    {
        _targetBonus.SetParameters(bonus.bonus_name, Math.Max(bonus.day_cnt, 0), bonus.CharaPosition);
        StartRoutine(Present(bonus));
    }

    IEnumerator Present(CountdownLoginBonus bonus)
    {
        yield return _targetBonus.LoadBundles(bonus.tex, bonus.chara_file_left, bonus.chara_file_right);
        _targetBonus.BringIn();
        _baseTweener.Restart();
        var soundDelay = bonus.day_cnt == 0 ? 0.3f : 0.5f;
        yield return Wait.RealSeconds(soundDelay);
        Sfx.Play("SE_KIKAN_MEMORI_CUTIN");
        // The rest of the first second: 0.7 after a delay of 0.3, or 0.5 after 0.5. No tap skips
        // anything before it is over.
        yield return Wait.RealSeconds(SkipWaitTime - soundDelay);
        // Clearing the flag here drops taps made during that second.
        for (_isTap = false; _targetBonus.IsAnimationPlaying && !IsTapped();)
            yield return null;
        _targetBonus.SkipAnimation();
        yield return WaitTap();
        yield return ShowGetReward(bonus.bonus_name, bonus.get_item);
        _baseTweener.PlayReverse();
        // The callback destroys the panel, so it has to wait until the closing tween has run out.
        yield return Wait.For(() => !_baseTweener.Enabled);
        _finishCallback?.Invoke();
    }

    IEnumerator WaitTap()
    {
        SequenceManager.ShowTouchPlease(true);
        // The back key that skipped the cut-in holds for the rest of its frame.
        yield return null;
        // Cleared again, so that the tap that skipped the animation does not also count as this
        // one.
        for (_isTap = false; !IsTapped();)
            yield return null;
        SequenceManager.ShowTouchPlease(false);
    }

    IEnumerator ShowGetReward(string title, ItemDetail? reward)
    {
        // Without a reward or its effect panel this step ends at once, and Present goes on to
        // close.
        if (reward is null || PanelGetItem.Create(_nullGetReward, PanelGetItem.Type.TextTitle, isMultiple: false) is not { } effect)
            yield break;
        effect.InitEffect(reward, $"獲得了{title}的報酬！", _resourceManager, _resourceManager?.GetDummyIconTex());
        effect.SetEffect();
        yield return Wait.For(effect.IsEffectEnd);
        effect.DestroyEffect();
    }

    bool IsTapped() => _isTap || SequenceManager.PollBackButton(this);

    void OnTapScreen() => _isTap = true;
}
