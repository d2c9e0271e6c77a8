/*
 * Brings in the figure a third of a second after the start and waits for a yes or no. The callback
 * doubles as the open flag, so the back key counts only while an answer is due. Dismiss then plays
 * the tween, at whose end the object may be destroyed.
 */
namespace Veylorn;

/// <summary>The guild's clerk rushes in with a new request. It answers once, and its owner dismisses it.</summary>
public sealed class PanelTotalWarCutIn : Component, IWindow
{
    const float CharaDelay = 1 / 3f;

    [Ui] Tween _tweener;
    [Ui] SceneObject _touchBlock, _chara;

    bool _destroy;

    public Action<bool>? callback { get; set; }

    public bool IsOpen() => callback is not null;

    public void Dismiss(bool destroy)
    {
        (_touchBlock.Active, _destroy) = (false, destroy);
        _tweener.PlayForward();
    }

    protected override void OnStart() => StartRoutine(CutIn());

    IEnumerator CutIn()
    {
        yield return Wait.Seconds(CharaDelay);
        _chara.Active = true;
    }

    protected override void OnFrame()
    {
        if (IsOpen() && SequenceManager.PollBackButton(this))
            OnTapCancel();
    }

    void OnTapOk() => Answer(true, "SE_FIX");
    void OnTapCancel() => Answer(false, "SE_CANCEL");

    void Answer(bool goes, string sound)
    {
        if (callback is not { } answer)
            return;
        // Cleared first, so a tap and a back key together give one answer.
        callback = null;
        Sfx.Play(sound);
        answer(goes);
    }

    void OnFinishTween()
    {
        // False until Dismiss asks for it, so a tween that ends earlier leaves the object alive.
        if (_destroy)
            Object.Destroy();
    }
}
