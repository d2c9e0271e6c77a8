namespace Veylorn;

/// <summary>Sets how fast the battle runs while the fast button is on.</summary>
public sealed class TimeScaleSlider : Component
{
    [Ui] Slider _slider;
    [Ui] Label _strval;
    [Ui] SceneObject _nullVip;

    protected override void OnCreate()
    {
        if (BattleManager.Get() is not { } battle)
            return;
        var speed = battle.GetFastSpeedValue();
        _nullVip.Active = battle.IsVipBattleMaxSpeed;
        // A little into its tenth, or the way back from the slider would lose one.
        speed += 0.01f;
        _slider.Value = PanelBattleGUI.BattleFastSpeed2SliderValue(ref speed, battle.IsVipBattleMaxSpeed);
    }

    void OnSpeedSliderChange(float value)
    {
        if (BattleManager.Get() is not { } battle)
            return;
        var speed = PanelBattleGUI.SliderValue2BattleFastSpeed(ref value, battle.IsVipBattleMaxSpeed);
        var before = battle.GetFastSpeedValue();
        battle.SetFastSpeedValue((int)(speed * 10) * 0.1f);
        if (MathF.Abs(battle.GetFastSpeedValue() - before) > 0.01f)
        {
            Hud.Stop("SE_TOUCH");
            Hud.Play("SE_TOUCH");
        }
        (_strval.Text, _slider.Value) = (PanelBattleGUI.BattleFastSpeed2Text(speed), value);
    }
}
