/*
 * Shows the chosen party on a fixed set of entries, whose buttons lead to the MemoryGet panel.
 * SetMembers runs from the base class's Fill, both when the panel is shown and when the party is
 * turned, and binds the entries anew each time.
 */
using static Veylorn.DuelGateSequenceManager;

namespace Veylorn;

/// <summary>The members, each with the way to their memories.</summary>
public sealed class PanelDuelGateMemoryTop : DuelGatePartyPanel
{
    [Ui] DuelGateMemoryCharaParameter[] _memoryCharaParam;

    protected override string SwitchSound => "SE_FIX";

    public override DuelGatePanel GetDuelGatePanel() => DuelGatePanel.MemoryTop;

    protected override void SetMembers(IReadOnlyList<DuelGateStyleInfo> members)
    {
        foreach (var (i, entry) in _memoryCharaParam.Index())
        {
            entry.Initialize(OnTouchPowerUp);
            // Set before the check below reads it, which keeps members[i] within the list.
            entry.Object.Active = i < members.Count;
            if (entry.Object.Active)
                entry.SetParameters(members[i]);
        }
    }

    void OnTouchHelp() => Open(DispHelpWebView_MemoryTop);

    static void OnTouchPowerUp(DuelGateStyleInfo info) => GoTo(DuelGatePanel.MemoryGet);
}
