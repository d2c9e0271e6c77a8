/*
 * Copies one party over another after a question. Both lists start at the same party, so the
 * player has to move at least one of them. Ok takes the two indexes, checks them with Refusal and
 * shows either the reason or the question; only a yes to the question reaches PasteTargetParty.
 */
namespace Veylorn;

/// <summary>Lets the player pick two parties, and asks before one overwrites the other.</summary>
public sealed class PartyMenuCopy : PartyMenuWindow
{
    [Ui] PanelPartyCopyList _basePartyList, _targetPartyList;
    [Ui] Label _txtBasePartyName, _txtTargetPartyName, _txtBasePageNum, _txtTargetPageNum;
    [Ui] Sprite _baseIcon, _targetIcon;
    [Ui] SceneObject _nullCommonDialog;

    protected override void SetData(int partyIndex)
    {
        _basePartyList.Initialize(_partyManager, partyIndex, party => Describe(party, "複製來源：", _txtBasePartyName, _txtBasePageNum, _baseIcon));
        _targetPartyList.Initialize(_partyManager, partyIndex, party => Describe(party, "覆寫對象：", _txtTargetPartyName, _txtTargetPageNum, _targetIcon));
    }

    protected override void Ok()
    {
        // Locks the window while the message is open. ResetDecide unlocks it after a refusal or a
        // no; after a paste the lock stays until the window is opened again or reset.
        if (!Decide("SE_FIX"))
            return;
        var (source, target) = (_basePartyList.getCurrentPartyIndex(), _targetPartyList.getCurrentPartyIndex());
        // A reason turns the message into a notice with one button, and pressing that button must
        // not paste, hence the second test in the handler.
        var refusal = Refusal(source, target);
        PartyMessage.Show(_nullCommonDialog, refusal ?? Question(source, target), yes =>
        {
            Sfx.Play(yes ? "SE_TOUCH" : "SE_CANCEL");
            if (yes && refusal is null)
                _partyList.PasteTargetParty(source, target);
            else
                ResetDecide();
        }, refusal is null ? "是" : "OK", refusal is null ? "否" : null);
    }

    void Describe(int party, string role, Label name, Label page, Sprite mark)
    {
        (name.Text, page.Text) = (role + NameOf(party), $"{party + 1}/{_partyManager.MemberLists!.Length}");
        ShowMark(mark, party);
    }

    /// <summary>
    /// Tested in order: a source with main members is refused only if it is also the target, so
    /// source 2 and target 2 fail; then come a source with reserves only and a wholly empty one. An
    /// empty target is allowed.
    /// </summary>
    string? Refusal(int source, int target) =>
        _partyManager.GetPartyMemberNum(source) > 0 ? source == target ? "複製來源與覆寫對象是一樣的隊伍。" : null
        : _partyManager.GetSubMemberNum(source) > 0 ? "無設定出擊隊伍\n無法覆寫。"
        : "無COPY來源，因此無法覆寫。";

    /// <summary>
    /// The warnings are all about the target, which loses its members. The switch binds tighter
    /// than +, so it applies to the pair alone and yields one line or none.
    /// </summary>
    string Question(int source, int target) => $"「{NameOf(target)}」用「{NameOf(source)}」覆蓋。\n"
        + (_partyManager.IsMainParty(target), _partyManager.IsUzuParty(target)) switch
        {
            (true, _) when _partyManager.GetPartyType() == PartyManager.PartyType.Tower => RedLine("※Veylorn之塔用的隊長會被變更"),
            (true, true) => RedLine("※變更主隊伍及深淵之渦用的隊長"),
            (true, false) => RedLine("※主隊伍的隊長變更"),
            (false, true) => RedLine("※深淵之渦用的隊長變更"),
            _ => "",
        }
        + (_partyManager.GetHeroicMember(target) is not null ? RedLine("※覆蓋前的英雄技能將被解除") : "")
        + "確定嗎？";
}
