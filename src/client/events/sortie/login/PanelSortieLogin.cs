/*
 * Leads the notice from opening to closing and tells the caller when it is over. ShowLoginWindow
 * fills the page and brings it in, or goes straight to Finish if there is no sortie to tell of. A
 * touch or the back button moves _mode from NextInfo to NextInfoClose, and OnFrame finishes once
 * the page has closed.
 */
namespace Veylorn;

/// <summary>Announces a sortie that has begun. A touch anywhere closes it.</summary>
public sealed class PanelSortieLogin : Component, IWindow
{
    enum DispMode { Result, ResultClose, NextInfo, NextInfoClose, Done, Max }

    [Ui] PanelSortieLoginNext _panelNextInfo;
    [Ui] SceneObject _fadeBG;

    Action? _callback;
    /// <summary>
    /// Max stands for not yet started; OnFrame and OnTouchBG do nothing in it.
    /// </summary>
    DispMode _mode = DispMode.Max;
    bool _showTouchPlease;

    bool IWindow.IsOpen() => _mode is DispMode.NextInfo or DispMode.NextInfoClose;

    public void ShowLoginWindow(Action callback)
    {
        (_callback, _showTouchPlease, _panelNextInfo.Object.Active) = (callback, true, true);
        if (!_panelNextInfo.InitNextInfo())
        {
            Finish();
            return;
        }
        _panelNextInfo.BringIn();
        _mode = DispMode.NextInfo;
    }

    protected override void OnFrame()
    {
        // The hint appears once, and not before the page is fully open, because Dismiss refuses
        // earlier touches.
        if (_mode == DispMode.NextInfo && _showTouchPlease && _panelNextInfo.IsWindowOpen)
        {
            SequenceManager.ShowTouchPlease(true);
            _showTouchPlease = false;
        }
        if (_mode == DispMode.NextInfo && SequenceManager.PollBackButton(this))
            OnTouchBG();
        else if (_mode == DispMode.NextInfoClose && _panelNextInfo.IsDone)
            Finish();
    }

    void OnTouchBG()
    {
        // If the page refuses, the mode stays as it is and the player can touch again.
        if (_mode != DispMode.NextInfo || !_panelNextInfo.Dismiss())
            return;
        SequenceManager.ShowTouchPlease(false);
        _mode = DispMode.NextInfoClose;
    }

    void Finish()
    {
        (_panelNextInfo.Object.Active, _fadeBG.Active, _mode) = (false, false, DispMode.Done);
        Object.Destroy();
        // Comes last, so the caller finds the notice no longer open. It is also reached when there
        // was nothing to show.
        _callback?.Invoke();
    }
}
