/*
 * Lists the received presents as item icons in a scrolling grid. Create loads the prefab and
 * stores the card resources; BringIn must follow it, since the icons draw on them. The presents
 * come from DataManager, not from the caller. Close starts the dismissal, and the caller's
 * callback waits for TweenFinishClose.
 */
namespace Veylorn;

/// <summary>Shows what has just been taken out of the present box.</summary>
public sealed class AcceptPresentsDialog : DialogBase
{
    const int DialogDefaultHeight = 460, DialogExtendHeight = 520;
    /// <summary>So few presents are shown larger, where ten would fit.</summary>
    const int Few = 3;
    const float LargeScale = 1.4f;

    [Ui] Panel _panel;
    [Ui] Sprite _window;
    [Ui] ScrollView _scrollView;
    [Ui] Grid _grid;
    [Ui] Label _subMessage;
    [Ui] SceneObject _button;

    CardResourceManager _resourceManager;
    Action? _finishCallback;
    bool _isClosing;

    public static AcceptPresentsDialog? Create(SceneObject parent, CardResourceManager resourceManager)
    {
        var dialog = Create<AcceptPresentsDialog>("2D/Prefab/Present/AcceptPresentsDialog", parent);
        dialog?._resourceManager = resourceManager;
        return dialog;
    }

    public void BringIn(Action finishCallback, string message, int panelDepth)
    {
        BringIn();
        (_finishCallback, _panel.Depth, _subMessage.Text) = (finishCallback, panelDepth, message);
        _window.Height = message.Length > 0 ? DialogExtendHeight : DialogDefaultHeight;
        // Has to follow the height set above: the taller window lowers the button by 60.
        _button.LocalY = _window.Object.LocalY - _window.Height + 64;
        var presents = DataManager.clientData.GetReceivedPresentList() ?? [];
        _grid.Object.LocalScale = new(presents.Count <= Few ? LargeScale : 1);
        foreach (var (index, present) in presents.Index())
        {
            var frame = ItemIconFrame.Create(_grid.Object)!;
            // Two digits let the names sort like the list, 02 before 10.
            frame.Object.Name = $"{index:D2}_ItemIconFrame";
            frame.AddChild("2D/Prefab/Common/CommonItemIconExtend")?.Get<CommonItemIconExtend>()
                ?.Initialize(present.data, cleared: false, _resourceManager, _resourceManager.GetDummyIconTex());
        }
        _grid.Reposition();
        _scrollView.ResetPosition();
    }

    protected override void Close()
    {
        // Close can be reached again before the dialog is gone; the flag keeps the sound and the
        // dismissal to one time.
        if (_isClosing)
            return;
        _isClosing = true;
        Sfx.Play("SE_TOUCH");
        Dismiss(destroy: true);
    }

    protected override void TweenFinishClose()
    {
        _finishCallback?.Invoke();
        base.TweenFinishClose();
    }

    protected override bool TakesBackKey => !IsPlayingTween;
    protected override void OnBackKey() => Close();
}
