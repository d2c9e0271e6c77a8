/*
 * Shows a member's name and style, and turns a tap on the power-up button into a call with that
 * member. Initialize sets the callback, and SetParameters stores the member that the tap will pass
 * on.
 */
namespace Veylorn;

/// <summary>A member's entry on the panel of memories.</summary>
public sealed class DuelGateMemoryCharaParameter : Component
{
    [Ui] Label _charaName;
    [Ui] DuelGateCharaParamStyle _style;
    [Ui] DuelGateCharaParamButton _powerUpButton;

    Action<DuelGateStyleInfo>? _powerUpCallback;
    DuelGateStyleInfo _cardInfo;

    public void Initialize(Action<DuelGateStyleInfo>? powerUpCallback)
    {
        _powerUpCallback = powerUpCallback;
        _style.Initialize(null);
        // Goes through CallSelectPowerUp so that the member is read at the tap; a later
        // SetParameters needs no new binding.
        _powerUpButton.Initialize(CallSelectPowerUp);
    }

    public void SetParameters(DuelGateStyleInfo styleInfo)
    {
        SetCharaName((_cardInfo = styleInfo).GetCacheCharaParameter());
        _style.SetStyle();
    }

    public void SetCharaName(charaParameter? charaParam) => _charaName.Text = charaParam?.GetName(false) ?? "-";

    void CallSelectPowerUp() => _powerUpCallback?.Invoke(_cardInfo);
}
