/*
 * Keeps one cell for each slot of a party and refills the cells when another party is shown.
 * InitPartyMember has to come first, since CreatePartyMember reads the model and the resource
 * manager it stores. Taps reach the owner as messages, and only while EnableUpdate has switched
 * them on. Cells, empty boxes and parent objects share one slot index, on which the tap handlers
 * rely.
 */
using static Veylorn.CardSelectState;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>The six slots of one party: four main members, then two in reserve. It passes taps on to the scene by message.</summary>
public sealed class PartyMemberItem : Component
{
    const float SpringStrength = 20;

    [Ui] SceneObject[] _nullCardItem, _emptyBox;

    readonly List<CardListItem> _cells = [];
    SceneObject _seqObj;
    PartyManager _partyManager;
    CardResourceManager _resourceManager;
    bool _isUpdatePanel;

    public int PartyIndex { get; private set; }

    public void InitPartyMember(SceneObject owner, PartyManager model, CardResourceManager cache) => (_seqObj, _partyManager, _resourceManager) = (owner, model, cache);

    public void CreatePartyMember(int partyIdx, bool isSupporterOpen)
    {
        PartyIndex = partyIdx;
        // Done before the cells are refilled; SetAllCardTex at the end then asks for the pictures
        // of the new party.
        _resourceManager.UnloadResouces(0, force: true);
        var (main, sub) = (_partyManager.GetPartyMember(partyIdx), _partyManager.GetSubMember(partyIdx));
        for (var slot = 0; slot < _nullCardItem.Length; slot++)
        {
            // Slot 2 is main member 2; slot 5 is reserve 5 - 4 = 1.
            var (role, place, members) = slot < PartyForm.MainNum ? (CharacterType.Party, slot, main) : (CharacterType.Sub, slot - PartyForm.MainNum, sub);
            var member = members?.ElementAtOrDefault(place);
            // True only on the first pass, when the list grows by one cell per slot. Later calls
            // find the cells there and only refill them.
            if (slot == _cells.Count)
                _cells.Add(CreateCell(slot, $"CardListItem_{(role == CharacterType.Party ? "Main" : "Sub")}_{place}"));
            var cell = _cells[slot];
            _emptyBox[slot].Active = member is null;
            // An empty slot still gets member data with a null card and its role, and its cell
            // stays in the list, so a tap on the empty box has a cell to hand on.
            cell.SetCardInfo(member ?? new(null, role), addSupPara: true);
            cell.SetItemDispType(CardListItem.CardListDispType.PartyMember, isSupporterOpen);
            // Takes the slot counted over the whole party, not the place within main or reserve.
            cell.SetPartyTag(role, slot, _partyManager.IsMainParty(partyIdx), _partyManager.IsUzuParty(partyIdx));
        }
        SetAllCardTex();
    }

    public void SetAllCardTex() => _cells.ForEach(cell => cell.SetCardTex(true));

    /// <summary>After another panel, which may have changed a member's supporter or weapon.</summary>
    public void ResetSupporterBtn() => _cells.ForEach(cell => cell.Refresh());
    public void SwitchStatus(CardListItem.CardStatusType type) => _cells.ForEach(cell => cell.SetStatusDispType(type));
    public void EnableUpdate(bool update) => _isUpdatePanel = update;
    public CardListItem? GetCardItem(int idx) => _cells.ElementAtOrDefault(idx);
    /// <summary>
    /// Counts within the reserve: 0 is the box of slot 4. Any index outside the reserve gives null.
    /// </summary>
    public SceneObject? GetEmptySubItem(int idx) => idx is >= 0 and < PartyForm.SubNum ? _emptyBox[PartyForm.MainNum + idx] : null;
    public bool IsPartyMemberExists() => _cells.Exists(cell => cell.GetCardInfo() is not null);

    /// <summary>There is nobody whom the player could take out.</summary>
    public bool IsReaderOnly() => _partyManager.NeedsLeader(PartyIndex) && _cells.Skip(1).All(cell => cell.GetCardInfo() is null);

    public void RemoveAllPartyMember(bool includeSub)
    {
        // Slot 0 is skipped when the party needs its leader: without the reserve that leaves slots
        // 1 to 3. Only the model changes here; the cells show it after the next CreatePartyMember.
        foreach (var cell in _cells.Take(includeSub ? _cells.Count : PartyForm.MainNum).Skip(_partyManager.NeedsLeader(PartyIndex) ? 1 : 0))
            _partyManager.RemoveMember(PartyIndex, cell.GetCharaIdx());
    }

    public void SetItemPositionX(float x) => Object.LocalX = x;
    /// <summary>
    /// Glides to x, while SetItemPositionX jumps there at once.
    /// </summary>
    public void MovePositionX(float x) => SpringPanel.Begin(Object, new(x, 0, 0), SpringStrength);
    /// <summary>
    /// Also false when there is no SpringPanel on the object.
    /// </summary>
    public bool IsListMoving() => Get<SpringPanel>() is { Enabled: true };

    /// <summary>Marks who has fought on this floor of the tower already.</summary>
    public void SetTowerSelectStates() => _cells.ForEach(SetTowerSelectState);

    /// <summary>
    /// The pair holds the member first, then his supporter, so (false, true) means that only the
    /// supporter has fought.
    /// </summary>
    static void SetTowerSelectState(CardListItem cell) =>
        cell.SetSelectState((HasFoughtInTower(cell.GetCharaID()), HasFoughtInTower(cell.GetSupporterCharaId())) switch
        {
            (true, true) => SelectState.SelectableTowerBothGone,
            (true, false) => SelectState.SelectableTowerMainGone,
            (false, true) => SelectState.SelectableTowerSupportGone,
            _ => SelectState.None,
        });

    public void OnCardTap(CardListItem cell)
    {
        if (!_isUpdatePanel)
            return;
        Sfx.Play("SE_TOUCH");
        // The target has to be in the model before the message goes out, as the message itself
        // carries only the party index.
        _partyManager.SetChangeTarget(cell);
        _seqObj.Send("ChangePartyMember", PartyIndex);
    }

    public void OnButtonSelect(CardListItem cell)
    {
        if (_isUpdatePanel && cell.GetMemberData() is { } member)
            _seqObj.Send("ShowCardInfo", member);
    }

    public void OnSupporterSelect(CardListItem cell)
    {
        if (!_isUpdatePanel)
            return;
        // An empty slot clears the target. The target is then read back, and the message is sent
        // only if one is set.
        SetSupportTarget(cell.GetCardInfo() is null ? null : cell.GetMemberData());
        if (GetSupporterTarget() is not null)
            _seqObj.Send("SelectSupporter");
    }

    /// <summary>
    /// The box has to be one of _emptyBox, and the cells must exist by then; an unknown box gives
    /// index -1, which throws.
    /// </summary>
    void OnTapEmptyBox(SceneObject box) => OnCardTap(_cells[Array.IndexOf(_emptyBox, box)]);

    CardListItem CreateCell(int slot, string name)
    {
        var cell = CardListItem.Create(_nullCardItem[slot]);
        cell.Object.Name = name;
        cell.Initialize(_resourceManager, Object, memberData: null);
        // Read once, when the cell is made; refilling the cell does not set it again.
        cell.SetPartyType(_partyManager.GetPartyType());
        return cell;
    }
}
