/*
 * Answers to the gate as the MemoryGet panel and leads back to MemoryTop, with nothing of its own
 * to fill.
 */
using static Veylorn.DuelGateSequenceManager;

namespace Veylorn;

/// <summary>Where memories would be received.</summary>
public sealed class PanelDuelGateMemoryReceive : DuelGatePanelAbstract
{
    public override DuelGatePanel GetDuelGatePanel() => DuelGatePanel.MemoryGet;

    void OnTouchBack() => GoTo(DuelGatePanel.MemoryTop);
}
