using static Veylorn.DuelGateSequenceManager;

namespace Veylorn;

/// <summary>The party in a row. Nothing leads here now; whoever opens it can only look and go back.</summary>
public sealed class PanelDuelGatePartySelect : DuelGatePanelAbstract
{
    public override DuelGatePanel GetDuelGatePanel() => DuelGatePanel.PartySelect;
}
