/*
 * Reports a tap on a tab that is not yet selected. The tab does not light itself: its owner
 * answers the callback by calling SetSprite on the tabs, and that also sets the flag which mutes
 * further taps on the selected one.
 */
using static Veylorn.InteriorDefine;

namespace Veylorn;

/// <summary>The preview's tab for one kind of goods.</summary>
public sealed class CharaGoodsPreviewButton : Component
{
    [Ui] Button _button;
    [Ui] Label _label;

    Action<CharaGoodsType>? _callback;
    bool _isSelected;

    public CharaGoodsType GoodsType { get; private set; }

    public void Initialize(CharaGoodsType kind, Action<CharaGoodsType> callback) =>
        (GoodsType, _callback, _label.Text) = (kind, callback, CharaGoodsTypeName[(int)kind]);
    public void SetSprite(bool isSelected) => _button.SetLit(_isSelected = isSelected);

    void OnTapButton()
    {
        if (_isSelected)
            return;
        Sfx.Play("SE_TOUCH");
        _callback?.Invoke(GoodsType);
    }
}
