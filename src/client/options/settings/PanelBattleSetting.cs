/*
 * OnEnable reads the stored values into the widgets, and the handlers write the player's choices
 * back. Speed, effects and swap mode are saved at once through Confirm, the auto-move switch only
 * when the page is hidden. The labels double as memory: a handler compares the new caption with
 * the one shown to tell whether anything changed. ChooseSpeed and ShowSpeed are static because
 * PanelSoundSetting uses them too.
 */
using static Veylorn.DragMarker;

namespace Veylorn;

/// <summary>How fast a battle runs, how much it shows, and what dragging a unit does.</summary>
public sealed partial class PanelBattleSetting : Component
{
    public const string SpeedKey = "BSpeed", SwapKey = "BST_SWAP", AutoMoveKey = "BST_VIPAUTOMOVE";
    public const float DefaultSpeed = 2;

    const string EffectKey = "BEffectNum";

    static readonly (int Count, string Caption)[] Effects = [(25, "標準"), (60, "多量"), (150, "非常多")];

    [Ui] Slider _sliderBattleSpeed, _sliderBattleEffect;
    [Ui] Label _labelBattleSpeed, _labelBattleEffect;
    [Ui] SceneObject _nullVip, _nullAutoMoveVip, _nullNoEntry;

    /// <summary>By the mode's value.</summary>
    [Ui] Button[] _btnChangeSetting;
    [Ui] SettingSwitch _btnVipAutoMoveSetting;

    bool _isVip;

    public static bool IsEnableBattleAutoMoveSetting() => LocalSettings.GetInt(AutoMoveKey, 1) != 0;

    /// <summary>Shows a speed, and stores it if it is another than the label showed. Counted in tenths, since 2.1 is no float.</summary>
    public static void ChooseSpeed(Label label, float speed)
    {
        // The old text is read before ShowSpeed replaces it. A drag from 2.13 to 2.17 stays at 21
        // tenths, so it neither stores nor clicks.
        var (tenths, before) = (Tenths(speed), label.Text);
        ShowSpeed(label, speed);
        if (label.Text == before)
            return;
        LocalSettings.Set(SpeedKey, tenths / 10f);
        Confirm();
    }

    public static void ShowSpeed(Label label, float speed) => label.Text = $"{Tenths(speed) / 10m:0.#}倍速";

    /// <summary>
    /// Cuts to whole tenths, so 2.17 gives 21. The small addition keeps a product that falls just
    /// short, such as 20.9999, from being cut to 20.
    /// </summary>
    static int Tenths(float speed) => (int)(speed * 10 + 0.001f);

    static void Confirm()
    {
        Sfx.Play("SE_TOUCH");
        LocalSettings.Save();
    }

    protected override void OnEnable()
    {
        var (services, now) = (DataManager.navigation, DataManager.getServerTime());
        // _isVip must be set before the speed is converted below, and the slider's handler uses it
        // later.
        _nullVip.Active = _isVip = services.IsValidMaxSpeed(now);
        _nullAutoMoveVip.Active = services.IsValidAutoReinforce(now);
        _nullNoEntry.Active = !_nullAutoMoveVip.Active;

        // The labels come first: a slider whose label is right has nothing to store.
        var speed = LocalSettings.GetFloat(SpeedKey, DefaultSpeed);
        // The speed goes in by ref, so the label shows what the conversion leaves in it.
        var place = PanelBattleGUI.BattleFastSpeed2SliderValue(ref speed, _isVip);
        ShowSpeed(_labelBattleSpeed, speed);
        _sliderBattleSpeed.Value = place;
        // A count that is not in the table gives -1 and falls back to the first row; a missing
        // setting gives the last. Rows 0, 1 and 2 put the slider at 0, 0.5 and 1.
        var effects = Math.Max(0, Array.FindIndex(Effects, static row => row.Count == LocalSettings.GetInt(EffectKey, Effects[^1].Count)));
        _labelBattleEffect.Text = Effects[effects].Caption;
        _sliderBattleEffect.Value = effects * 0.5f;

        ShowSwapMode((ePlayerSwapMode)LocalSettings.GetInt(SwapKey));
        _btnVipAutoMoveSetting.Initialize(AutoMoveKey, IsEnableBattleAutoMoveSetting());
        // Locking must follow Initialize, which would enable one of the two buttons again.
        if (_nullNoEntry.Active)
            _btnVipAutoMoveSetting.Lock();
    }

    protected override void OnDisable() => LocalSettings.Save();

    void OnSpeedSliderChange(float value)
    {
        ChooseSpeed(_labelBattleSpeed, PanelBattleGUI.SliderValue2BattleFastSpeed(ref value, _isVip));
        // The conversion may change value through its ref, and the slider is moved to match.
        _sliderBattleSpeed.Value = value;
    }

    void OnEffectNumSliderChange(float value)
    {
        // Needs a value from 0 to 1: below 0.5 gives row 0, below 1 gives row 1, and only 1 itself
        // gives row 2.
        var (count, caption) = Effects[(int)(2 * value)];
        if (caption == _labelBattleEffect.Text)
            return;
        _labelBattleEffect.Text = caption;
        LocalSettings.Set(EffectKey, count);
        Confirm();
    }

    void OnChangeSetting0() => ChooseSwapMode(ePlayerSwapMode.kUse);
    void OnChangeSetting1() => ChooseSwapMode(ePlayerSwapMode.kNoUse);
    void OnChangeSetting2() => ChooseSwapMode(ePlayerSwapMode.kNoUse_EnemyPos);

    void ChooseSwapMode(ePlayerSwapMode mode)
    {
        LocalSettings.Set(SwapKey, (int)mode);
        Confirm();
        ShowSwapMode(mode);
    }

    void ShowSwapMode(ePlayerSwapMode mode)
    {
        // The button of the current mode can't be pressed; a stored value that fits no button
        // leaves them all enabled.
        foreach (var (index, button) in _btnChangeSetting.Index())
            button.IsEnabled = index != (int)mode;
    }
}
