/*
 * Drives a bottom bar with the gold needed, the gold held, a red message and one button.
 * Initialize comes first: it keeps the parent that a tap sends Execute to, sets both amounts to 0
 * and leaves the button disabled until SetButtonEnable turns it on.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>A plainer bottom bar: gold, a message and one button.</summary>
public sealed class LimitBreakBottomInfo : Component
{
    [Ui] PanelMoneyInfo _moneyInfo;
    [Ui] Label _textMessage;
    [Ui] Button _execButton;

    SceneObject? _parent;

    public int NeedMoney { get; private set; }
    public int PlayerMoney { get; private set; }

    public void Initialize(SceneObject parent)
    {
        (_parent, _execButton.IsEnabled) = (parent, false);
        _moneyInfo.SetCaption("需要金額", "持有金");
        SetNeedMoney(0, isRed: false);
        SetPlayerMoney(0, isRed: false);
    }

    public void SetMessage(string text) => _textMessage.Text = red + text + end;
    /// <summary>
    /// The assignment inside the argument stores the amount and shows it in one step, so NeedMoney
    /// and the label cannot drift apart.
    /// </summary>
    public void SetNeedMoney(int amount, bool isRed) => _moneyInfo.SetUpperMoney(NeedMoney = amount, isRed ? red : null, plus: false);
    public void SetPlayerMoney(int amount, bool isRed) => _moneyInfo.SetUnderMoney(PlayerMoney = amount, isRed ? red : null);
    public void SetButtonEnable(bool enable) => _execButton.IsEnabled = enable;

    void OnTapExec() => _parent?.Send("Execute");
}
