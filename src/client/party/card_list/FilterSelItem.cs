namespace Veylorn;

/// <summary>A button of a filter that stays on or off, and tells of each tap by message or by callback.</summary>
public sealed class FilterSelItem : Component
{
    public enum ButtonType { Active, Selected, ToggleSelected, BtnModeSelected, Max }

    public const string TemplatePath = "2D/Prefab/Party/Ver3/FilterSelectItem";

    [Ui] Sprite _baseSprite;
    [Ui] Button _button;
    [Ui] Label _filterTxt;
    [Ui(Optional = true)] CommonItemIcon? _commonItemIcon;

    /// <summary>By <see cref="ButtonType"/>.</summary>
    string[] _btnSpriteName = ["Com_Button02_Normal06", "Com_Button02_Normal05", "Com_Button02_Normal07", "Com_Button02_Normal01"];

    SceneObject? _parent;
    string _funcName = "";
    Action<FilterSelItem>? _tapCallback;
    int _idx;
    bool _isSelected, _isButtonMode, _toggle, _disableSE;

    public int GetIdx() => _idx;
    public bool IsFilterSelected() => _isSelected;
    public string GetFilterTxt() => _filterTxt.Text;
    public void SetFilterTxt(string txt) => _filterTxt.Text = txt;
    public void SetButtonEnable(bool isEnabled) => _button.IsEnabled = isEnabled;
    public void DisableSE(bool disable) => _disableSE = disable;

    /// <summary>It no longer changes its state, and its message carries the button instead of its value.</summary>
    public void SetButtonMode() => _isButtonMode = true;

    /// <param name="txt">Empty keeps the template's text, and a width of 0 the template's width.</param>
    /// <param name="isItemTexture">The value is an item, and the button shows it.</param>
    public void InitializeItem(int idx, bool isSelected, string txt = "", float width = 0, bool isItemTexture = false)
    {
        _idx = idx;
        if (txt != "")
            _filterTxt.Text = txt.TrimEnd('\n');
        if (width > 0)
        {
            _filterTxt.Width += (int)width - _baseSprite.Width;
            _baseSprite.Width = (int)width;
            _button.Get<Collider>()?.Cover(_baseSprite);
        }
        _commonItemIcon?.Object.Active = isItemTexture && idx > 0;
        if (isItemTexture && idx > 0)
            _commonItemIcon?.Initialize(TreasureKind.item, idx, null, null, CommonItemIcon.Size.Size_M, forceAssignIconName: false, small: false, originalResize: false);
        SetSelectState(isSelected);
    }

    /// <param name="toggle">It is one of several that exclude each other, and has their colour.</param>
    public void SetParentObj(SceneObject? obj, string funcName, bool toggle)
    {
        (_parent, _funcName, _toggle) = (obj, funcName, toggle);
        SetSelectState(_isSelected);
    }

    public void SetCallback(Action<FilterSelItem>? tapCallback, bool toggle = false)
    {
        (_tapCallback, _toggle) = (tapCallback, toggle);
        SetSelectState(_isSelected);
    }

    public void SetSelectState(bool selected)
    {
        _isSelected = selected;
        var look = !selected ? ButtonType.Active : _toggle ? ButtonType.ToggleSelected : _isButtonMode ? ButtonType.BtnModeSelected : ButtonType.Selected;
        _button.NormalSprite = _btnSpriteName[(int)look];
        if (_button.IsEnabled)
            _baseSprite.SpriteName = _button.NormalSprite;
    }

    public void SetButtonSpriteName(ButtonType type, string spriteName)
    {
        // Copies of a button share the array.
        _btnSpriteName = [.. _btnSpriteName];
        _btnSpriteName[(int)type] = spriteName;
        SetSelectState(_isSelected);
    }

    public void Hide(bool hide)
    {
        Object.Active = !hide;
        SetSelectState(false);
    }

    void OnTap()
    {
        if (!_isButtonMode)
            SetSelectState(!_isSelected);
        if (!_disableSE)
            Sfx.Play(_isButtonMode || _isSelected ? "SE_TOUCH" : "SE_CANCEL");
        if (_parent && _funcName != "")
            _parent.Send(_funcName, _isButtonMode ? this : _idx);
        else
            _tapCallback?.Invoke(this);
    }
}
