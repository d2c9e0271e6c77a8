/*
 * Drives the panels of one style: Initialize prepares the style, the basic values and, where the
 * prefab has one, the info button; SetParameters then fills the first two with fixed values.
 */
namespace Veylorn;

/// <summary>One style to choose from, with stand-in values.</summary>
public sealed class DuelGateStyleCharaParameter : Component
{
    [Ui] DuelGateCharaParamStyle _style;
    [Ui] DuelGateCharaParamBasicParam _basicParam;
    [Ui(Optional = true)] DuelGateCharaParamButton? _infoButton;

    public void Initialize(Action? infoCallback)
    {
        _style.Initialize(null);
        _basicParam.Initialize();
        // A prefab without the button simply drops the callback.
        _infoButton?.Initialize(infoCallback);
    }

    public void SetParameters()
    {
        _style.SetStyle();
        _basicParam.Show("【スキル名】", mana: 99, hp: 1111, atk: 2222);
    }
}
