using static Veylorn.DuelGateSequenceManager;

namespace Veylorn;

/// <summary>The party in a row.</summary>
public sealed class PanelDuelGatePartySelect : DuelGatePanelAbstract
{
    public override DuelGatePanel GetDuelGatePanel() => DuelGatePanel.PartySelect;
}
