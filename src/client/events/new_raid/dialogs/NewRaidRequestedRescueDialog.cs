/*
 * Compares the souls before and after the call, and shows whether any were gained and whether the
 * gift was cut by the maximum.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The call has gone out; tells what it has done to the player's souls.</summary>
public sealed class NewRaidRequestedRescueDialog : NewRaidNotice
{
    [Ui] SceneObject _nullRecover, _nullNoRecover;
    [Ui] Label _soulChange;

    public static NewRaidRequestedRescueDialog? Create(SceneObject? parent) =>
        Create<NewRaidRequestedRescueDialog>(PanelNewRaid.Folder + "NewRaidRequestedRescueDialog", parent);

    public void BringIn(int before, int after, Action callback)
    {
        // With a maximum of 100 and a gift of 20, going from 50 to 70 is whole and shows 70. Going
        // from 90 to 100 gains only 10, so the maximum is shown in red.
        var (max, isWhole) = (DataManager.config.new_raid_soul_max, after - before >= DataManager.config.new_raid_recover_soul_by_call);
        (_nullRecover.Active, _nullNoRecover.Active) = (after > before, after <= before);
        _soulChange.Text = $"{before}/{max} ⇒ {(isWhole ? after : Red($"{max}"))}/{max}";
        Open(callback);
    }
}
