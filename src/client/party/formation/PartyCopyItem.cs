/*
 * Fills a row of slots, the leader label and the cost line from the model for one party index. It
 * keeps no copy of the party, so Initialize has to run again after a change.
 */
namespace Veylorn;

/// <summary>A whole party in one row of faces.</summary>
public sealed class PartyCopyItem : Component
{
    /// <summary>Four main members, then two in reserve.</summary>
    [Ui] PartyCopySlot[] _slots;
    [Ui] CardResourceManager _icons;
    [Ui] Label _leaderLabel, _textCost;

    public void Initialize(PartyManager model, int party)
    {
        var (main, sub, showsSupporters) = (model.GetPartyMember(party), model.GetSubMember(party), PartyManager.IsSupporterSkillOpen());
        // Slot 5 reads reserve 5 - 4 = 1. A missing list or a short one gives null, which the slot
        // draws as empty.
        foreach (var (i, slot) in _slots.Index())
            slot.Show(i < PartyForm.MainNum ? main?.ElementAtOrDefault(i) : sub?.ElementAtOrDefault(i - PartyForm.MainNum), showsSupporters, _icons);
        setLeaderLabel(model.IsMainParty(party) || model.IsUzuParty(party));
        // The limit is red while a cost boost is in effect; tower parties get no cost text.
        var limit = DataManager.user.player!.onCostUpAffect ? $"[c][FF5050]{model.GetPartyMaxCost()}{WkitFontColorTag.end}" : $"{model.GetPartyMaxCost()}";
        _textCost.Text = model.GetPartyType() == PartyManager.PartyType.Tower ? "" : $"Cost {model.GetTotalPartyCost(party)}/{limit}";
    }

    void setLeaderLabel(bool leads) =>
        (_leaderLabel.Text, _leaderLabel.Color) = leads ? ("LEADER", PanelPartyMenu._leaderTxtColor) : ("1st", PanelPartyMenu._partyNoTxtColor);
}
