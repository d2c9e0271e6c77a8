namespace Veylorn;

/// <summary>Sets how fast the battle runs while the fast button is on.</summary>
public sealed class TimeScaleSlider : Component
{
    [Ui] Slider _slider;
    [Ui] Label _strval;
    [Ui] SceneObject _nullVip;

    SePlayer.SEPoolCtrl? _speedSE;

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
            SpeedSliderSE();
        setSpeedText(speed);
        _slider.Value = value;
    }

    void setSpeedText(float speed) => _strval.Text = PanelBattleGUI.BattleFastSpeed2Text(speed);

    // One sound starts over with each step, so a quick drag neither piles them up nor cuts off another button's.
    void SpeedSliderSE()
    {
        if (_speedSE is null)
        {
            SoundManager.GetSePlayer().PlaySE("SE_TOUCH", 1, false, 1, out _speedSE);
            _speedSE?.bAutoDestroy = false;
            return;
        }
        _speedSE.Stop();
        _speedSE.Play();
    }

    protected override void OnDestroy() => _speedSE?.ReqDestroy();
}
