/*
 * Runs a dialog of scene buttons that take taps only while it is open: BringIn enables them and
 * Close disables them before the window is dismissed. The window is kept for reuse, so each
 * opening has to enable them again.
 */
namespace Veylorn;

/// <summary>A small window of buttons that lead to the card screens.</summary>
public sealed class ArcanaMenuWindow : DialogBase
{
    public enum ButtonType { Party, Compose, Sell }

    [Ui] SceneSwitchButton[] _items;

    public override void Initialize(SceneObject? owner)
    {
        base.Initialize(owner);
        // Without an owner the buttons report to this window's own object.
        foreach (var item in _items)
            item.Initialize(owner ?? Object, SceneSwitchButton.LabelColorType.PartyMenuWindow);
    }

    public void SetButtonEnable(bool enable) => Array.ForEach(_items, item => item.SetEnable(enable));
    /// <summary>
    /// An index beyond the array is ignored.
    /// </summary>
    public void SetButtonEnable(ButtonType type, bool enable) => _items.ElementAtOrDefault((int)type)?.SetEnable(enable);

    public override void BringIn()
    {
        SetButtonEnable(true);
        base.BringIn();
    }

    protected override void Close()
    {
        Sfx.Play("SE_CANCEL");
        SetButtonEnable(false);
        Dismiss(destroy: false);
    }
}
