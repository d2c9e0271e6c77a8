/*
 * Shows the party and what clearing it entails, then hands the choice to the party list. Both
 * buttons go through Clear and share one lock, so the first press wins.
 */
namespace Veylorn;

/// <summary>Asks whether to clear the whole party or only its main slots.</summary>
public sealed class PartyMenuReset : PartyMenuWindow
{
    [Ui] PartyCopyItem _targetPartyItem;
    [Ui] Sprite _partyIcon;
    [Ui] Label _txtPartyName, _txtCaution;

    protected override void SetData(int partyIndex)
    {
        _targetPartyItem.Initialize(_partyManager, partyIndex);
        ShowMark(_partyIcon, partyIndex);
        _txtPartyName.Text = NameOf(partyIndex);
        // The leader line appears when the party may not be left without one, the hero line only
        // when a hero is set.
        _txtCaution.Text = "將選擇中的隊伍全員解除\n"
            + (_partyManager.NeedsLeader(partyIndex) ? RedLine("※只有LEADER，無法解除。") : "")
            + (_partyManager.GetHeroicMember(partyIndex) is not null ? RedLine("※英雄技能也會解除") : "")
            + "確定嗎？";
    }

    protected override void Ok() => Clear(includeSub: true);

    void ResetExceptSub() => Clear(includeSub: false);

    void Clear(bool includeSub)
    {
        if (Decide("SE_FIX"))
            _partyList.ClearCurrentParty(includeSub);
    }
}
