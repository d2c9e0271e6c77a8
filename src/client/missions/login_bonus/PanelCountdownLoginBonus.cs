namespace Veylorn;

/// <summary>Counts the days to an event in a cut-in, and hands over the day's reward.</summary>
public sealed class PanelCountdownLoginBonus : Component, IWindow
{
    const float SkipWaitTime = 1, CharaX = 310;

    [Ui] Tween _baseTweener;
    [Ui] ClipPlayer _animation;
    [Ui] Picture _background, _leftCharacter, _rightCharacter;
    [Ui] Sprite _numSprite10, _numSprite01;
    [Ui] SceneObject _nullText, _nullDays, _nullLastDay, _nullGetReward;
    [Ui] Label _labelTitle;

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
        var days = Math.Max(bonus.day_cnt, 0);
        var side = days == 0 ? CountdownLoginBonus.CharaPos.Both : bonus.CharaPosition;
        _labelTitle.Text = bonus.bonus_name;
        (_nullDays.Active, _nullLastDay.Active, _numSprite10.Object.Active) = (days > 0, days == 0, days >= 10);
        (_numSprite10.SpriteName, _numSprite01.SpriteName) = (Digit(Math.Min(days / 10, 9)), Digit(days % 10));
        _numSprite01.Object.LocalX = days >= 10 ? -_numSprite10.Object.LocalX : 0;
        _nullText.LocalX = side switch { CountdownLoginBonus.CharaPos.Left => CharaX / 2, CountdownLoginBonus.CharaPos.Right => -CharaX / 2, _ => 0 };
        (_leftCharacter.Enabled, _rightCharacter.Enabled) = (side != CountdownLoginBonus.CharaPos.Right, side != CountdownLoginBonus.CharaPos.Left);
        StartRoutine(Present(bonus));
    }

    static string Digit(int num) => $"Reward_gui_dear_num_gold_{num}";

    IEnumerator Present(CountdownLoginBonus bonus)
    {
        yield return Load(_background, "Countdown_BG", bonus.tex);
        yield return Load(_leftCharacter, "Trimmed_Whole", bonus.chara_file_left);
        yield return Load(_rightCharacter, "Trimmed_Whole", bonus.chara_file_right);
        _animation.Object.Active = true;
        _baseTweener.Restart();
        var soundDelay = bonus.day_cnt == 0 ? 0.3f : 0.5f;
        yield return Wait.RealSeconds(soundDelay);
        SoundManager.GetSePlayer().PlaySE("SE_KIKAN_MEMORI_CUTIN");
        yield return Wait.RealSeconds(SkipWaitTime - soundDelay);
        for (_isTap = false; _animation.IsPlaying() && !IsTapped();)
            yield return null;
        _animation.States[0].Time = _animation.States[0].Length;

        SequenceManager.ShowTouchPlease(true);
        yield return null;
        for (_isTap = false; !IsTapped();)
            yield return null;
        SequenceManager.ShowTouchPlease(false);
        yield return ShowGetReward(bonus.bonus_name, bonus.get_item);
        _baseTweener.PlayReverse();
        yield return Wait.For(() => !_baseTweener.Enabled);
        _finishCallback?.Invoke();
    }

    static IEnumerator Load(Picture picture, string folder, string name)
    {
        if (name == "" || !picture.Enabled)
            yield break;
        var loading = new AssetWait<Texture>(folder, name);
        yield return loading;
        picture.Texture = loading.Asset;
    }

    IEnumerator ShowGetReward(string title, ItemDetail? reward)
    {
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
