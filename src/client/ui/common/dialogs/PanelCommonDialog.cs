namespace Veylorn;

/// <summary>
/// The message window of the whole game. It answers once each time it is shown, and stays until the caller dismisses it.
/// </summary>
public sealed partial class PanelCommonDialog : Component, IWindow, IOpening
{
    const string DefaultOkText = "OK", DefaultCancelText = "取消";
    const float Shade = 152 / 255f, NoShade = 1 / 255f;

    [Ui] SceneObject _tweenObj, _nullPanel;
    [Ui] Sprite _spriteBase;
    [Ui] SceneObject _nullContents;
    [Ui] Widget _fadeBG;
    [Ui] SceneObject _nullButtons;
    [Ui] Button _buttonOK, _buttonCancel;
    [Ui] Label _txtButtonOK, _txtButtonCancel;
    [Ui] Panel _panelRoot;

    Collider _touchBlock;
    Tween _panelTweener;
    SceneObject? _target;
    string _function = "";
    Action<bool>? _callback, _finishCallback;
    string _okButtonTxt = DefaultOkText, _cancelButtonTxt = DefaultCancelText;
    bool _androidBackCancel = true, _destroyOnDismiss, _decided, _isPlayingTween, _isOk, _backKeyInvalid;
    bool _closeAnywhere, _tryToDisplayOkBtn, _tryToDisplayNgBtn;

    public static PanelCommonDialog? CreateCommonDialog(SceneObject parent) => Create("2D/Prefab/Common/Panel_Common", parent);
    public static PanelCommonDialog? CreateASCTCommonDialog(SceneObject parent) => CreateCommonDialog(parent);

    /// <summary>The one that is shown above a web page.</summary>
    public static PanelCommonDialog? CreateCommonDialogForWeb(SceneObject parent) => Create("2D/Prefab/Common/Panel_Common_Web", parent);

    static PanelCommonDialog? Create(string path, SceneObject parent) => Resources.Instantiate<PanelCommonDialog>(path, parent);

    protected override void OnCreate()
    {
        _touchBlock = _fadeBG.Get<Collider>()!;
        _panelTweener = _tweenObj.Get<Tween>()!;
        Dismiss();
    }

    public void SetOKButtonTxt(string txt) => _txtButtonOK.Text = _okButtonTxt = txt;
    public string GetOKButtonTxt() => _okButtonTxt;

    /// <param name="androidBack">Whether the back key answers with this button.</param>
    public void SetCancelButtonTxt(string txt, bool androidBack = true)
    {
        _txtButtonCancel.Text = _cancelButtonTxt = txt;
        _androidBackCancel = androidBack;
    }

    public string GetCancelButtonTxt() => _cancelButtonTxt;

    /// <summary>Stays in force for later showings.</summary>
    public void EnableBackKey(bool enable) => _backKeyInvalid = !enable;

    public void ResetCloseAnywhereFlag() => _closeAnywhere = _tryToDisplayOkBtn = _tryToDisplayNgBtn = false;

    public void EnableFadeBG(bool enable) => _fadeBG.Alpha = enable ? Shade : NoShade;

    /// <summary>Without its movement the window stands there at once.</summary>
    public void EnableTweener(bool flag)
    {
        if (flag)
            _panelTweener.ResetToStart();
        else
            (_tweenObj.LocalScale, _isPlayingTween) = (System.Numerics.Vector3.One, false);
        _panelTweener.Enabled = flag;
    }

    public bool IsDialogClosed() => !_nullPanel.Active;

    bool IWindow.IsOpen() => !IsDialogClosed();

    /// <summary>This one answers at once: its messages come in rows, and who knows them taps on.</summary>
    bool IOpening.IsOnItsWay => false;

    public void SetDepth(int depth) => (_panelRoot.Depth, _scrollPanel.Panel.Depth) = (depth, depth + 1);
    public int GetDepth() => _panelRoot.Depth;
    public void SetSortOrder(int order) => _panelRoot.SortOrder = order;
    public SceneObject GetWindowRootTransform() => _nullPanel;

    /// <summary>Where a dialog goes that is opened from this one.</summary>
    public SceneObject GetExDialogNode() => _nullExDialog;

    /// <summary>Writes the text and answers how wide it is printed.</summary>
    public static int GetMaxTxtWidth(Label label, string txt)
    {
        label.Text = txt;
        return (int)label.PrintedSize.X;
    }

    public void OK() => Answer(ok: true);
    public void Cancel() => Answer(ok: false);

    void Answer(bool ok)
    {
        if (_decided)
            return;
        _decided = true;
        _isOk = ok;
        if (_target && _function.Length > 0)
            _target.Send(_function, ok ? _okButtonTxt : _cancelButtonTxt, required: true);
        _callback?.Invoke(ok);
        // A window that stays shows that it has its answer. One that closes, or already asks the next question, does not.
        if (_decided && !IsClosing)
            EnableButtons(false);
    }

    bool IsClosing => _isPlayingTween && _panelTweener.Direction == TweenDirection.Reverse;

    void EnableButtons(bool enable) => _buttonOK.IsEnabled = _buttonCancel.IsEnabled = enable;

    /// <summary>A touch beside the window.</summary>
    public void OnClickTouchBlockCollider()
    {
        if (_isPlayingTween || !_closeAnywhere)
            return;
        if (_tryToDisplayOkBtn)
            OK();
        else if (_tryToDisplayNgBtn)
            Cancel();
        else
            DebugUtils.LogError($"Invalid arguments : (_closeAnywhere, _tryToDisplayOkBtn, _tryToDisplayNgBtn) =({_closeAnywhere}, {_tryToDisplayOkBtn}, {_tryToDisplayNgBtn})");
    }

    protected override void OnFrame()
    {
        if (_backKeyInvalid || _isPlayingTween || IsDialogClosed() || !SequenceManager.PollBackButton(this))
            return;
        // A cancel button that can't be pressed right now keeps the key from answering OK.
        if (_buttonCancel.Object.Active && _androidBackCancel)
        {
            if (_buttonCancel.IsEnabled)
                Cancel();
        }
        else if (_buttonOK.Object.Active && _buttonOK.IsEnabled)
            OK();
    }

    public void Dismiss() => Dismiss(destroy: false);

    /// <param name="destroy">Else it waits, hidden, to be shown again.</param>
    public void Dismiss(bool destroy)
    {
        _decided = true;
        EnableFadeBG(false);
        _isPlayingTween = true;
        _panelTweener.PlayReverse();
        _destroyOnDismiss = destroy;
    }

    void Open()
    {
        EnableFadeBG(true);
        _touchBlock.Enabled = true;
        _nullPanel.Active = true;
        _isPlayingTween = true;
        _panelTweener.PlayForward();
        _destroyOnDismiss = false;
    }

    void OnFinishTween()
    {
        _isPlayingTween = false;
        if (_panelTweener.Direction == TweenDirection.Forward)
        {
            _scrollPanel.InvalidateBounds();
            EnableButtons(!_decided);
            return;
        }
        _nullPanel.Active = false;
        _touchBlock.Enabled = false;
        RemoveBanner();
        _titleTex.Texture = null;
        _finishCallback?.Invoke(_isOk);
        if (_destroyOnDismiss)
        {
            _target = null;
            Object.Active = false;
            Object.Destroy();
            return;
        }
        (_okButtonTxt, _cancelButtonTxt, _androidBackCancel) = (DefaultOkText, DefaultCancelText, true);
    }
}
