namespace Veylorn;

/// <summary>How far one group of memories has come.</summary>
public sealed class DuelGateMemoryGauge : Component
{
    [Ui] Label _typeName;
    [Ui] Sprite _gaugeSlider;

    public void Initialize() => _gaugeSlider.FillAmount = 0;

    public void SetParam(string typeName, int val, int valMax) => (_typeName.Text, _gaugeSlider.FillAmount) = (typeName, valMax < 1 ? 0 : (float)val / valMax);
}
