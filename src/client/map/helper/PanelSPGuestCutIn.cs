/*
 * Plays a guest's entrance as one routine: load the figure, slide it in, open the balloon, wait
 * for a tap, slide out, report to the receiver and destroy itself. OnTouch and the routine share
 * _isTouch and _isAsking, so only a tap made during the prompt counts.
 */
namespace Veylorn;

/// <summary>A quest's guest steps in and says a word before joining. It destroys itself after a tap.</summary>
public sealed class PanelSPGuestCutIn : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Null_SPGuestCutIn";
    const string InClip = "Search_CutIn_01_Start", OutClip = "Search_CutIn_01_End";
    const float BalloonDelay = 0.2f;

    [Ui] ClipPlayer _animation;
    [Ui] Tween _tweenBaloon;
    [Ui] Picture _charaTexture;
    [Ui] Label _infoMsg;
    bool _isTouch, _isAsking;

    /// <param name="funcName">Sent with the guest at the end.</param>
    public void Initialize(FixedHelperData data, SceneObject? seqObj, string funcName)
    {
        _infoMsg.Text = (data.helper_comment ?? "").WithLineBreaks();
        StartRoutine(Play(data, seqObj, funcName));
    }

    protected override void OnDestroy()
    {
        // The prompt belongs to SequenceManager and would outlive a panel destroyed while waiting.
        if (_isAsking)
            SequenceManager.ShowTouchPlease(false);
    }

    IEnumerator Play(FixedHelperData guest, SceneObject? receiver, string message)
    {
        var figure = new AssetWait<Texture>("Trimmed_Whole", CharaPicture.Whole(guest.cid));
        yield return figure;
        _charaTexture.ShowNew(figure.Asset);
        _animation.Play(InClip);
        yield return Wait.Seconds(BalloonDelay);
        _tweenBaloon.Object.Active = true;
        _tweenBaloon.Restart();
        while (_tweenBaloon.Enabled)
            yield return null;

        // Assigns the flag and shows the prompt together, so taps count from here on.
        SequenceManager.ShowTouchPlease(_isAsking = true);
        while (!_isTouch)
            yield return null;
        Sfx.Play("SE_TOUCH");
        SequenceManager.ShowTouchPlease(_isAsking = false);
        _tweenBaloon.PlayReverse();
        _animation.Play(OutClip);
        while (_animation.IsPlaying(OutClip))
            yield return null;
        // Sent before the destruction, which ends this object; without a receiver the message is
        // dropped.
        receiver?.Send(message, guest);
        Object.Destroy();
    }

    /// <summary>
    /// Early taps are ignored, not remembered, as _isAsking is still false.
    /// </summary>
    void OnTouch() => _isTouch |= _isAsking;
}
