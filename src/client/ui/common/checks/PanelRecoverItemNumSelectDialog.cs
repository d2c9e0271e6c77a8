/*
 * Lets the player choose how many AP items to use, and shows the AP this gives, the items left and
 * a warning when AP would be lost. The touch methods change _selectedNum through Choose and then
 * call SetIncludeEnable, which redraws the labels, window height and buttons through
 * SetSelectedNum. The callback gets one answer as a count. The window stays until Dismiss plays
 * the tween backwards, and is destroyed when that ends.
 */
using static Veylorn.PanelNumSelectDialog;

namespace Veylorn;

/// <summary>Asks how many AP slices to use, and shows what they bring and what would be lost.</summary>
public sealed class PanelRecoverItemNumSelectDialog : Component, IWindow
{
    /// <summary>
    /// Takes the place of the minimum button in the array, but goes back to _beginNum instead of 0.
    /// </summary>
    const ButtonType Btn_Reset = ButtonType.Btn_Min;

    const int Height = 344, WarningHeight = 36;

    [Ui] Label _selectAPLabel, _itemTotalNumLabel, _itemNextNumLabel, _title, _buttonOKLabel, _buttonCancelLabel, _label2, _label3;
    [Ui] Button[] _buttons;
    [Ui(Optional = true)] Tween? _dialogTweenScale, _dialogTweenPos;
    [Ui] Tween _panelTweener;
    [Ui] Sprite _window;
    [Ui] SceneObject _foot;

    bool _decided, _includeEnable;
    Action<int>? _callback;
    long _selectedNum, _maxNum, _beginNum, _totalNum;

    public long selectedNum => _selectedNum;
    public long beginNum => _beginNum;
    public bool IsIncludeEnable => _includeEnable;

    /// <param name="callback">Takes the chosen count, 0 for none, and dismisses the dialog.</param>
    public void CreateDialog(Action<int>? callback, SceneObject? owner, long beginNum, long maxNum, long itemNum)
    {
        (_callback, _beginNum) = (callback, beginNum);
        _selectedNum = beginNum;
        // No more can be chosen than are held: a maxNum of 10 with 4 items gives 4.
        _maxNum = Math.Min(maxNum, itemNum);
        _totalNum = itemNum;
        _includeEnable = true;
        _itemTotalNumLabel.Text = StringUtil.LongToString(itemNum);
        SetSelectedNum(_selectedNum);
    }

    public void SetTitle(string text) => _title.Text = text;
    public void SetOKText(string text) => _buttonOKLabel.Text = text;
    public void SetCancelText(string text) => _buttonCancelLabel.Text = text;

    public void SetIncludeEnable(bool enable)
    {
        _includeEnable = enable;
        SetSelectedNum(_selectedNum);
    }

    void SetSelectedNum(long count)
    {
        var (now, max) = DataManager.user.player is { } player ? (player.staminaNow, player.staminaMax) : (0, 0);
        // AP may go up to twice the player's maximum. If a slice gave 10, then with 50 of 100 AP
        // 15 slices would reach the limit of 200 exactly, and a 16th would make 210 and lose 10.
        var (each, limit) = (DataManager.config.cut_stamina_recover, 2L * max);
        var (after, most) = (count * each + now, _maxNum * each + now);
        _selectAPLabel.Text = after < most && _includeEnable ? StringUtil.LongToString(after) : CountText.Red(Math.Min(limit, after));
        _itemNextNumLabel.Text = StringUtil.LongToString(Math.Max(0, _totalNum - count));
        _label2.Object.Active = after >= limit;
        _label3.Object.Active = after > limit;
        _label3.Text = after > limit ? $"※超過上限的ＡＰ{after - limit}會消失。" : "";
        // Just at the limit one warning shows and the window is 344 + 36 = 380 high; above it both
        // show and it is 416.
        MakeRoom(after > limit ? 2 : after == limit ? 1 : 0);
        UpdateEnableButton(count);
    }

    /// <summary>Grows downwards, so that the buttons for the count stay under the finger.</summary>
    void MakeRoom(int warnings) => (_window.Height, _foot.LocalY) = (Height + warnings * WarningHeight, -warnings * WarningHeight);

    void UpdateEnableButton(long count)
    {
        // With any other number of buttons the indices would not fit, so none is touched.
        if (_buttons.Length != (int)ButtonType.Max)
            return;
        _buttons[(int)ButtonType.Btn_Plus].IsEnabled = _buttons[(int)ButtonType.Btn_Max].IsEnabled = _includeEnable && _maxNum > 0 && count < _maxNum;
        _buttons[(int)ButtonType.Btn_Minus].IsEnabled = _buttons[(int)Btn_Reset].IsEnabled = _maxNum > 0 && count > _beginNum;
        // Using none is no valid OK, which leaves 0 free to mean cancel in the callback.
        _buttons[(int)ButtonType.Btn_OK].IsEnabled = count > 0;
    }

    public void OnTouchInc()
    {
        if (_decided || !_includeEnable)
            return;
        // The silence is decided from the count before the step, so a press at the maximum makes
        // no sound.
        Choose(_selectedNum + 1, isSilent: _selectedNum >= _maxNum);
        // Increasing ends when every held item is chosen. If _maxNum is lower than that, its own
        // test in UpdateEnableButton turns the plus button off.
        SetIncludeEnable(_selectedNum != _totalNum);
    }

    public void OnTouchDec()
    {
        if (!_decided)
            Lower(_selectedNum - 1, isSilent: _selectedNum <= 0);
    }

    public void OnTouchReset()
    {
        if (!_decided)
            Lower(_beginNum, isSilent: false);
    }

    public void OnTouchMax()
    {
        if (_decided || !_includeEnable)
            return;
        Choose(_maxNum, isSilent: false);
        // Blocks further increases until the count is lowered.
        SetIncludeEnable(false);
    }

    void Lower(long count, bool isSilent)
    {
        Choose(count, isSilent);
        // Tests the new count, so Choose must run first. After a jump to a maximum of 5, one step
        // down to 4 allows increasing again.
        SetIncludeEnable(_includeEnable || _selectedNum > 0 && _selectedNum <= _maxNum);
    }

    /// <summary>
    /// Keeps the count between 0 and _maxNum but redraws nothing; its callers do that through
    /// SetIncludeEnable.
    /// </summary>
    void Choose(long count, bool isSilent)
    {
        if (!isSilent)
            Sfx.Play("SE_TOUCH");
        _selectedNum = count < 0 ? 0 : Math.Min(count, _maxNum);
    }

    public void OnTouchOK() => Answer("SE_FIX", (int)_selectedNum);
    public void OnTouchCancel() => Answer("SE_CANCEL", 0);

    void Answer(string sound, int count)
    {
        if (_decided)
            return;
        _decided = true;
        Sfx.Play(sound);
        _callback?.Invoke(count);
    }

    public void Dismiss()
    {
        foreach (var button in _buttons)
            button.IsEnabled = false;
        _panelTweener.PlayReverse();
    }

    /// <summary>
    /// Runs at the end of both directions. Only after the opening are the buttons set from the
    /// count; after the closing the object goes.
    /// </summary>
    void OnFinishedTween()
    {
        if (_panelTweener.Direction == TweenDirection.Forward)
        {
            UpdateEnableButton(_selectedNum);
            return;
        }
        Object.Active = false;
        Object.Destroy();
    }

    bool IWindow.IsOpen() => true;

    protected override void OnFrame()
    {
        // A missing tween counts as at rest, so that it cannot block the back key.
        if (_dialogTweenScale is not { Enabled: true } && _dialogTweenPos is not { Enabled: true } && SequenceManager.PollBackButton(this))
            OnTouchCancel();
    }
}
