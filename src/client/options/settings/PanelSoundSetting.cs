/*
 * OnCreate reads the stored settings into the widgets, and the handlers write them back under the
 * same keys as PanelBattleSetting, whose ChooseSpeed stores the speed.
 */
using static Veylorn.DragMarker;

namespace Veylorn;

/// <summary>The older page that holds sound, notifications and battle in one. It knows nothing of the VIP pass.</summary>
public sealed class PanelSoundSetting : Component
{
    const float Slowest = 1.5f, Range = 1.5f;

    [Ui] Slider _sliderBattleSpeed;
    [Ui] Label _labelBattleSpeed;
    [Ui] SettingSwitch _btnCollaboBGM;

    /// <summary>By the mode's value.</summary>
    [Ui] Toggle[] _swapModes;

    protected override void OnCreate()
    {
        // The slider's 0 to 1 covers speeds 1.5 to 3, so a stored 2 stands at a third. A speed
        // beyond that range is only shown clamped.
        var speed = Math.Clamp(LocalSettings.GetFloat(PanelBattleSetting.SpeedKey, PanelBattleSetting.DefaultSpeed), Slowest, Slowest + Range);
        PanelBattleSetting.ShowSpeed(_labelBattleSpeed, speed);
        _sliderBattleSpeed.Value = (speed - Slowest) / Range;
        _btnCollaboBGM.Initialize(PanelStandardSetting.CollaboBgmKey, LocalSettings.GetInt(PanelStandardSetting.CollaboBgmKey) == 1);
        (_swapModes.ElementAtOrDefault(LocalSettings.GetInt(PanelBattleSetting.SwapKey)) ?? _swapModes[(int)ePlayerSwapMode.kUse]).SetSilently(true);
    }

    void OnSpeedSliderChange(float value) => PanelBattleSetting.ChooseSpeed(_labelBattleSpeed, Slowest + Range * value);

    void OnChangeSetting()
    {
        Sfx.Play("SE_TOUCH");
        // If no toggle is on this stores -1, which OnCreate shows as kUse.
        LocalSettings.Set(PanelBattleSetting.SwapKey, Array.FindIndex(_swapModes, static toggle => toggle.Value));
    }
}
