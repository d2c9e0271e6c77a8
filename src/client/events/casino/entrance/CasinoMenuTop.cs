/*
 * Slides a group of buttons in and out and reports the choice to the parent by message. Initialize
 * comes first and leaves the buttons off; FinishTween turns them on after BringIn, or hides the
 * object after Dismiss.
 */
namespace Veylorn;

/// <summary>The buttons of <see cref="PanelCasinoMenu"/>. Its parent hears "SelectGame", "TradeShop" and "Close".</summary>
public sealed class CasinoMenuTop : Component
{
    [Ui] Tween _tweener;
    [Ui] Button[] _buttons;

    SceneObject? _parent;
    bool _decided;

    public void Initialize(SceneObject parent)
    {
        (_parent, _decided) = (parent, false);
        setEnableButton(false);
    }

    public void BringIn()
    {
        Object.Active = true;
        _tweener.PlayForward();
    }

    public void Dismiss()
    {
        setEnableButton(false);
        _tweener.PlayReverse();
    }

    public void setEnableButton(bool on) => Array.ForEach(_buttons, button => button.IsEnabled = on);

    protected override void OnFrame()
    {
        if (SequenceManager.IsTransitionStateNone() && SequenceManager.PollBackButton(this))
            Back();
    }

    void SelectGame() => _parent?.Send("SelectGame");
    void TradeShop() => _parent?.Send("TradeShop");

    void Back()
    {
        // "Close" goes out once per Initialize, however often Back is called.
        if (!_decided)
            _parent?.Send("Close");
        _decided = true;
    }

    /// <summary>
    /// The assignment passes its value on: forward means shown and enabled, reverse means hidden
    /// and disabled.
    /// </summary>
    void FinishTween() => setEnableButton(Object.Active = _tweener.Direction == TweenDirection.Forward);
}
