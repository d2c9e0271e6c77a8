/*
 * Lets the player choose a count from 0 up to a maximum with step, minimum and maximum buttons.
 * CreateDialog sets the range and the start; each later change is clamped into _selectedNum and
 * then told to the owner. The messages carry no number, so the owner reads selectedNum while
 * handling them, and may call SetIncludeEnable there to stop any further rise. OK and cancel are
 * accepted once between them.
 */
namespace Veylorn;

/// <summary>
/// Asks how many of one thing to take. The owner hears of every change and of the answer by message, reads the numbers
/// here, and destroys the dialog.
/// </summary>
public class PanelNumSelectDialog : Component, IWindow
{
    /// <summary>
    /// The values are indices into _buttons, so the array must be filled in this order. Max is the
    /// number of buttons and not one of them.
    /// </summary>
    public enum ButtonType { Btn_OK, Btn_Cancel, Btn_Minus, Btn_Plus, Btn_Min, Btn_Max, Max }

    [Ui] protected Label _selectNumLabel;
    [Ui] protected Button[] _buttons;
    [Ui] protected Tween _dialogTweenScale;
    [Ui(Optional = true)] protected Tween? _dialogTweenPos;
    [Ui(Optional = true)] protected Label? _itemName, _itemNumLabel;
    [Ui(Optional = true)] protected Picture? _itemIcon;

    protected bool _decided, _includeEnable;
    protected SceneObject? _owner;
    protected CardResourceManager? _texManager;
    protected long _selectedNum, _maxNum, _minNum, _beginNum;
    protected string _iconName = "";

    /// <summary>What the owner opened it for.</summary>
    public ArcanaItem? arcanaItem { get; set; }

    public long selectedNum => _selectedNum;
    public long beginNum => _beginNum;

    /// <summary>More may be taken; an owner turns it off when some limit of his is reached.</summary>
    public bool IsIncludeEnable => _includeEnable;

    /// <param name="beginNum">The count to go back to on cancel.</param>
    public void CreateDialog(CardResourceManager? texManager, SceneObject? owner, long beginNum, long selectedNum, long maxNum, long itemNum, string itemName, string iconName)
    {
        (_texManager, _owner, _iconName) = (texManager, owner, iconName);
        (_beginNum, _selectedNum, _maxNum) = (beginNum, selectedNum, maxNum);
        _minNum = 0;
        _includeEnable = true;
        // Reads _maxNum and _includeEnable, so it has to come after they are set.
        SetSelectedNum(selectedNum);
        if (iconName.Length > 0)
            texManager?.LoadIconTexture(iconName);
        _itemIcon?.Texture = texManager?.GetDummyIconTex();
        _itemName?.Text = itemName;
        _itemNumLabel?.Text = StringUtil.LongToString(itemNum);
        UpdateEnableButton();
        // A start that differs from the count to go back to, such as 1 against 0, is already a
        // change that the owner must hear of.
        if (beginNum != selectedNum)
            Tell("OnChangeNum");
    }

    /// <summary>Shows a count; the chosen one stays.</summary>
    public void SetSelectedNum(long num)
    {
        // With a maximum of 10, 9 is plain and 10 is red; any count is red while increasing is
        // turned off.
        _selectNumLabel.Text = num < _maxNum && _includeEnable ? StringUtil.LongToString(num) : CountText.Red(num);
        UpdateEnableButton(num);
    }

    public void SetIncludeEnable(bool enable)
    {
        _includeEnable = enable;
        SetSelectedNum(_selectedNum);
    }

    public void SetEnableButtons(bool enable)
    {
        foreach (var button in _buttons)
            button.IsEnabled = enable;
    }

    protected void UpdateEnableButton() => UpdateEnableButton(_selectedNum);

    /// <summary>
    /// With a maximum of 5, only the upward buttons work at 0 and only the downward ones at 5. A
    /// maximum of 0 turns all four off, and _includeEnable holds back only the upward pair.
    /// </summary>
    void UpdateEnableButton(long num)
    {
        Set(_includeEnable && _maxNum > 0 && num < _maxNum, ButtonType.Btn_Plus, ButtonType.Btn_Max);
        Set(_maxNum > 0 && num > _minNum, ButtonType.Btn_Minus, ButtonType.Btn_Min);
    }

    void Set(bool enable, params ReadOnlySpan<ButtonType> types)
    {
        foreach (var type in types)
            _buttons[(int)type].IsEnabled = enable;
    }

    void OnFinishedTween()
    {
        Set(true, ButtonType.Btn_OK, ButtonType.Btn_Cancel);
        UpdateEnableButton();
    }

    public void OnTouchInc()
    {
        if (!_decided && _includeEnable)
            Step(1);
    }

    public void OnTouchDec()
    {
        if (!_decided)
            Step(-1);
    }

    void Step(int by)
    {
        var before = _selectedNum;
        _selectedNum = Clamp(_selectedNum + by);
        // At either end the clamped count stays the same, and then there is neither sound nor
        // message.
        if (_selectedNum != before)
        {
            Sfx.Play("SE_TOUCH");
            Tell("OnChangeNum");
        }
        // Comes after the message, so that a limit the owner has just set decides the colour and
        // the buttons.
        SetSelectedNum(_selectedNum);
    }

    /// <summary>Goes up one by one, so that the owner can stop it anywhere.</summary>
    public void OnTouchMax()
    {
        if (_decided || !_includeEnable)
            return;
        Sfx.Play("SE_TOUCH");
        // From 3 with a maximum of 6 the owner hears of 4, 5 and 6. If he turns increasing off at
        // 5, the loop ends there and 5 stays chosen.
        do
        {
            _selectedNum = Clamp(_selectedNum + 1);
            Tell("OnChangeNum");
        }
        while (_includeEnable && _selectedNum < _maxNum);
        SetSelectedNum(_selectedNum);
    }

    public void OnTouchMin()
    {
        if (_decided)
            return;
        Sfx.Play("SE_TOUCH");
        // Goes down in one step with a single message, since no limit of the owner's can stop a
        // decrease.
        _selectedNum = _minNum;
        SetSelectedNum(_selectedNum);
        Tell("OnChangeNum");
    }

    public virtual void OnTouchOK()
    {
        if (_decided)
            return;
        _decided = true;
        Sfx.Play("SE_FIX");
        Tell("OnTouchOK");
    }

    public virtual void OnTouchCancel()
    {
        if (_decided)
            return;
        _decided = true;
        // Put back before the message, so that the owner reads the old count. It is clamped as
        // well: going back to 8 with a maximum of 5 gives 5.
        _selectedNum = Clamp(_beginNum);
        SetSelectedNum(_selectedNum);
        Sfx.Play("SE_CANCEL");
        Tell("OnTouchCancel");
    }

    long Clamp(long num) => num < _minNum ? _minNum : Math.Min(num, _maxNum);

    void Tell(string what) => _owner?.Send(what + "_PanelNumSelectDialog");

    bool IWindow.IsOpen() => _dialogTweenScale.Factor > 0;

    protected override void OnFrame()
    {
        // Looks for the icon each frame in place of the dummy, and empties the name once it is
        // there to end the search.
        if (_iconName.Length > 0 && _texManager?.GetTexture(_iconName) is { } icon)
        {
            _itemIcon?.Texture = icon;
            _iconName = "";
        }
        // The back key waits until the tweens are at rest; a missing position tween counts as at
        // rest.
        if (!_dialogTweenScale.Enabled && _dialogTweenPos is not { Enabled: true } && SequenceManager.PollBackButton(this))
            OnTouchCancel();
    }
}
