/*
 * Fills label, arrows and members from the party selected in the gate's manager, and moves that
 * selection when an arrow is touched. The index lives in the manager, not here, and subclasses
 * draw the members in SetMembers.
 */
namespace Veylorn;

/// <summary>A panel that shows one party at a time, with arrows to the others.</summary>
public abstract class DuelGatePartyPanel : DuelGatePanelAbstract
{
    [Ui] Label _partyLabel;
    [Ui] Button _leftButton, _rightButton;

    protected abstract string SwitchSound { get; }

    static DuelGateSequenceManager Gate => DuelGateSequenceManager.Instance!;

    protected abstract void SetMembers(IReadOnlyList<DuelGateStyleInfo> members);

    protected override void Fill()
    {
        // The index counts from 0, the label from 1: with three parties, index 2 reads パーティ3 and
        // disables the right arrow.
        var index = Gate.GetCurrentSelectPartyIndex();
        (_partyLabel.Text, _leftButton.IsEnabled, _rightButton.IsEnabled) = ($"パーティ{index + 1}", index > 0, index < Gate.GetPartyNum() - 1);
        SetMembers(Gate.GetCurrentPartyList());
    }

    protected void OnTouchRight() => Turn(1);
    protected void OnTouchLeft() => Turn(-1);

    /// <summary>
    /// Relies on Fill having disabled the arrow at either end to keep the index in range.
    /// </summary>
    void Turn(int step)
    {
        PlaySE(SwitchSound);
        Gate.SetCurrentSelectParty(Gate.GetCurrentSelectPartyIndex() + step);
        Fill();
    }
}
