/*
 * Sets up its style boxes and returns to the Customize panel from either button. Fill runs in
 * DispStart before the panel becomes active, so the boxes are ready when they are first seen.
 */
using static Veylorn.DuelGateSequenceManager;

namespace Veylorn;

/// <summary>A member's style, and the one that would take its place.</summary>
public sealed class PanelDuelGateStyleChange : DuelGatePanelAbstract
{
    [Ui] DuelGateStyleCharaParameter[] _styles;

    public override DuelGatePanel GetDuelGatePanel() => DuelGatePanel.StyleChange;

    protected override void Fill()
    {
        foreach (var style in _styles)
        {
            style.Initialize(null);
            style.SetParameters();
        }
    }

    void OnTapOK() => GoTo(DuelGatePanel.Customize, "SE_TOUCH");
    void OnTapCancel() => GoTo(DuelGatePanel.Customize, "SE_TOUCH");
}
