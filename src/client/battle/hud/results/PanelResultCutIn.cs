/*
 * Plays a character's closing line after a battle, with taps that first hurry it and then lead on.
 * Initialize sets text and portrait, BringIn stores the callback, and OnFrame reveals the
 * character after a delay. OnTap tries SkipAnim first and calls back when there was nothing left
 * to skip.
 */
namespace Veylorn;

/// <summary>A character who has the last word of a battle.</summary>
public sealed class PanelResultCutIn : Component
{
    const float EntrySeconds = 5 / 6f, TapGuard = 0.3f;

    [Ui] Tween _tweener, _messageTween;
    [Ui] SceneObject _touchBlock;
    [Ui] Label _message;
    [Ui] ClipPlayer _chara;
    [Ui] Picture _picture;

    Action<bool>? _callback;
    bool _destroy, _bSkip;
    float _skipTime, _sequenceTime;

    public void Initialize(string message, string pictureName)
    {
        (_message.Text, _sequenceTime, _chara.Object.Active) = (message, 0, false);
        _picture.LoadPortrait(pictureName);
    }

    /// <param name="callback">Hears of the tap that leads on.</param>
    public void BringIn(Action<bool> callback) => _callback = callback;

    public void Dismiss(bool destroy)
    {
        (_touchBlock.Active, _destroy) = (false, destroy);
        _tweener.PlayReverse();
    }

    protected override void OnFrame()
    {
        _skipTime -= Time.Delta;
        _sequenceTime += Time.Delta;
        if (_sequenceTime > EntrySeconds)
            _chara.Object.Active = true;
    }

    public bool SkipAnim()
    {
        // Read before the character is switched on below, since it decides both whether there is
        // anything to skip and how long the next tap is held off.
        var hadEntered = _chara.Object.Active;
        if (_bSkip || hadEntered && !_chara.IsPlaying())
            return false;
        (_chara.Object.Active, _skipTime) = (true, hadEntered ? TapGuard : 0);
        _tweener.Finish();
        _messageTween.Finish();
        _chara.SkipToEnd();
        return _bSkip = true;
    }

    public void OnTap()
    {
        var skipped = SkipAnim();
        // A tap at 1 second that cuts the character's clip blocks further taps until 1.3. A tap at
        // 0.5, before the character is in, sets no such wait.
        if (!skipped && _skipTime > 0)
            return;
        Sfx.Play("SE_FIX");
        if (!skipped)
            _callback?.Invoke(true);
    }

    void TweenEventReceiver()
    {
        // The tween also ends on its way in, so the direction is checked before destroying.
        if (_destroy && _tweener.Direction == TweenDirection.Reverse)
            Object.Destroy();
    }
}
