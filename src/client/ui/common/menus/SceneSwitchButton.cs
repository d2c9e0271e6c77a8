/*
 * Passes a tap on to the receiver as a message whose name ends in the discriminant value.
 * Initialize has to come before SetEnable, because it stores the receiver and picks the pair of
 * label colours that SetEnable chooses from.
 */
namespace Veylorn;

/// <summary>A button of a small menu that leads to one of the card screens.</summary>
public class SceneSwitchButton : Component
{
    public enum LabelColorType { MapSubMenu, PartyMenuWindow }

    /// <summary>"Party", "Sell" or "Compose".</summary>
    protected string _discriminantValue = "";

    [Ui] protected Button _button;
    [Ui] protected Label _label;

    protected SceneObject? _owner;
    protected Color _labelEnableColor, _labelUnableColor;

    public Collider? BoxCollider => _button.Get<Collider>();

    public virtual void Initialize(SceneObject receiver, LabelColorType type)
    {
        _owner = receiver;
        PrepareButtonColor(type);
    }

    public void PrepareButtonColor(LabelColorType type) => (_labelEnableColor, _labelUnableColor) = type == LabelColorType.MapSubMenu
        ? (new Color(1, 227 / 255f, 139 / 255f), new Color(165 / 255f, 137 / 255f, 49 / 255f))
        : (Color.White, new Color(127 / 255f, 99 / 255f, 11 / 255f));

    public void SetEnable(bool enable)
    {
        _label.Color = enable ? _labelEnableColor : _labelUnableColor;
        _button.IsEnabled = enable;
    }

    /// <summary>
    /// "Sell" sends "OnTapButton_Sell". With another value, such as the empty one it starts with,
    /// the sound is heard but nothing is sent.
    /// </summary>
    public void OnTapButton()
    {
        Sfx.Play("SE_FIX");
        if (_discriminantValue is "Party" or "Sell" or "Compose")
            _owner?.Send("OnTapButton_" + _discriminantValue, required: true);
    }
}
