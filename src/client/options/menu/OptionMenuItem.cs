/*
 * Shows one menu entry and reports a tap on it, with its type, to the callback given to
 * Initialize.
 */
namespace Veylorn;

/// <summary>An entry on the menu's left page.</summary>
public sealed class OptionMenuItem : Component
{
    [Ui] Label _title;
    [Ui] Sprite _menuFrame;
    [Ui] Button _button;

    Action<PanelOption.OptionType>? _tapCallback;

    public PanelOption.OptionType Type { get; private set; }

    /// <summary>
    /// The type is padded to two digits in the object's name, so type 3 gives "OptionMenuItem_03".
    /// </summary>
    public void Initialize(PanelOption.OptionType type, string caption, Action<PanelOption.OptionType> tapCallback) =>
        (Type, Object.Name, _title.Text, _tapCallback) = (type, $"OptionMenuItem_{(int)type:D2}", caption, tapCallback);

    /// <summary>
    /// Frame and button get the same picture, so the button's normal state doesn't bring back the
    /// old one.
    /// </summary>
    public void SetSprite(bool selected) => _menuFrame.SpriteName = _button.NormalSprite = selected ? "Scenario_bt_main_menu_select" : "Scenario_bt_main_menu";

    void OnTapMenu() => _tapCallback?.Invoke(Type);
}
