/*
 * Shows one list entry and forwards its tap to the callback from the latest SetInfo; a selected
 * entry holds no callback, so tapping it again is silent.
 */
namespace Veylorn;

/// <summary>A group or a word in the lists of the honor window.</summary>
public sealed class HonorSelectButton : Component
{
    const string DefaultSpriteName = "Com_Button02_Normal06", SelectedSpriteName = "Com_Button02_Normal07";

    [Ui] Button _button;
    [Ui] Sprite _base;
    [Ui] Label _name;
    Action? _tapCallback;

    public void SetInfo(string text, bool isSelected, Action tapCallback)
    {
        (_name.Text, _tapCallback) = (text, isSelected ? null : tapCallback);
        // The button's normal sprite changes too, so that its return to the normal state keeps the
        // selected look.
        _base.SpriteName = _button.NormalSprite = isSelected ? SelectedSpriteName : DefaultSpriteName;
    }

    void OnTap()
    {
        if (_tapCallback is null)
            return;
        Sfx.Play("SE_TOUCH");
        _tapCallback();
    }
}
