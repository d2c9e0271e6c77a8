namespace Veylorn;

/// <summary>A setting's ON and OFF. The button of the state that holds is the one that can't be pressed.</summary>
public sealed class SettingSwitch : Component
{
    const string LockedSprite = "Scenario_bt_switch_base";

    [Ui] Button _on, _off;

    Action<bool>? _changed;

    public void Initialize(bool isOn, Action<bool> changed)
    {
        _changed = changed;
        Show(isOn);
    }

    /// <summary>For a setting that is a 1 or a 0 under a key.</summary>
    public void Initialize(string key, bool isOn) => Initialize(isOn, on => LocalSettings.Set(key, on ? 1 : 0));

    public void Lock()
    {
        _on.DisabledSprite = _off.DisabledSprite = LockedSprite;
        _on.IsEnabled = _off.IsEnabled = false;
        _on.UpdateColor();
        _off.UpdateColor();
    }

    void Show(bool isOn) => (_on.IsEnabled, _off.IsEnabled) = (!isOn, isOn);

    void OnTapOn() => Choose(true);
    void OnTapOff() => Choose(false);

    void Choose(bool isOn)
    {
        Sfx.Play("SE_TOUCH");
        Show(isOn);
        _changed?.Invoke(isOn);
    }
}
