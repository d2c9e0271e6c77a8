/*
 * Leads from its buttons to the other panels, the web views and the way out, each by way of
 * WhenStandby.
 */
using static Veylorn.DuelGateSequenceManager;

namespace Veylorn;

/// <summary>Before the gate: the party, and the ways to all other panels.</summary>
public sealed class PanelDuelGateTop : DuelGatePanelAbstract
{
    public override DuelGatePanel GetDuelGatePanel() => DuelGatePanel.Top;
    public override bool IsCharaRandom() => true;

    void OnTouchEnd() => WhenStandby(ExitDuelGate);
    /// <summary>
    /// Calls ChangeDuelGateState and not GoTo, because Open already plays the sound and GoTo would
    /// play it a second time.
    /// </summary>
    void OnTouchQuestSelect() => WhenStandby(() => ChangeDuelGateState(DuelGatePanel.QuestSelect));
    void OnTouchBuf() => WhenStandby(() => ChangeDuelGateState(DuelGatePanel.MemoryTop));
    void OnTouchParty() => WhenStandby(() => ChangeDuelGateState(DuelGatePanel.Customize));
    void OnTouchHelp() => WhenStandby(DispHelpWebView_Top);
    void OnTouchBattleInfo() => WhenStandby(DispBattleInfoWebView);

    /// <summary>
    /// A touch outside standby is dropped without a sound and isn't kept for later.
    /// </summary>
    static void WhenStandby(Action action)
    {
        if (IsStandby)
            Open(action);
    }
}
