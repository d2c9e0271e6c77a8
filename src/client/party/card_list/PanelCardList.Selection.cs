/*
 * Turns a tap on a card into a change in PartyManager and a message to the screen, depending on
 * the kind of list and the state of the card. OnCardTap picks the case: TakeOut and ReturnToParty
 * change the party, ToggleBase picks a single card, and ToggleMark collects several.
 * ResetCardState then draws a cell from what CardSelectRules says about its card. _curSelectNum is
 * counted from the model by UpdateSelectedCardNum and then moved by one per mark, so marks changed
 * elsewhere need a new count.
 */
using static Veylorn.CardSelectState;
using static Veylorn.PartyManager;

namespace Veylorn;

// What a tap on a card does in each kind of list.
public sealed partial class PanelCardList
{
    const int MostCardsForSale = 100;

    Action<CardInfo?>? _callbackSelectCard;
    int _curSelectNum;

    /// <summary>
    /// Made anew at each use, so it sees the present party and cost. Cells already drawn keep their
    /// look until ResetCardState runs again; SetCostInfo does not do that by itself.
    /// </summary>
    CardSelectRules Rules => new(_partyManager, _curPartyIdx, _totalCost, _maxCost);

    public int GetSelectedCardNum() => _curSelectNum;

    /// <summary>
    /// Takes the number from the model, where the marks live, so it also holds after the list is
    /// rebuilt. Kinds without marks to collect count 0.
    /// </summary>
    public void UpdateSelectedCardNum() => _curSelectNum = _listType switch
    {
        ListType.CharaComposeResource or ListType.Alchemy or ListType.LimitBreakResource => _partyManager.GetComposeResourceNum(),
        ListType.SellChara or ListType.CheckSelling => _partyManager.GetSellingCardNum(),
        _ => 0,
    };

    public void ResetCardState()
    {
        foreach (var cell in _strip.Cells)
            ResetCardState(cell);
    }

    /// <summary>Whether a weapon card may change the weapon of a character.</summary>
    public static bool IsUsableWeaponCard(CardInfo? baseCard, CardInfo? resourceCard)
    {
        // Refuses when either card or its data is missing, and when the character already holds
        // the weapon that would result.
        if (baseCard?.GetCacheWeaponParam() is not { } held || resourceCard?.GetCacheWeaponEvolve() is not { } row || row.evol_dst == baseCard.weaponid)
            return false;
        // The list of characters binds only if it has an id above 0: [0, 0] restricts nobody,
        // while [12, 0] admits just the character with ID 12.
        if (row.HaveEquipRuleByChara() && row.usable!.Any(id => id > 0) && !row.usable.Contains(baseCard.ID))
            return false;
        // Without character data the tests of rarity, home and job are passed over; with it, all
        // three must hold.
        var isAllowed = baseCard.cacheCharaParameter is not { } chara
            || row.IsEquipAbleByRarity(chara.rarity) && row.IsEquipAbleByHome(chara.home) && row.IsEquipAbleByJob(chara.jobtype);
        // The weapon must stay of the same type, and the rank held must reach the limit: with a
        // rank_limit of 3, rank 3 passes and rank 2 fails. A destination that isn't found gives
        // null and fails the comparison.
        return isAllowed && held.type == DataManager.weapon.get(row.evol_dst)?.type && held.rank >= row.rank_limit;
    }

    /// <summary>
    /// Taps count once the panel has finished sliding in and its cell has a member; a state that no
    /// case accepts is ignored without a sound.
    /// </summary>
    public void OnCardTap(CardListItem listItem)
    {
        if (!_updatePanel || !_isPanelIn || listItem.GetMemberData() is not { } member)
            return;
        // Read before anything changes. ToggleMark redraws the cell, so the message sent
        // afterwards must go by this older state to tell selecting from deselecting.
        var state = listItem.GetSelectState();
        switch (_listType)
        {
            case ListType.PartySelect when state == SelectState.Selecting:
                TakeOut(member);
                break;
            case ListType.PartySelect when state is SelectState.None or SelectState.InOtherParty or SelectState.NowSearching or SelectState.BattledTowerMember:
                ReturnToParty(_partyManager.ChangeTypeParty(_curPartyIdx, listItem));
                break;
            case ListType.CharaComposeBase or ListType.WeaponComposeBase or ListType.WeaponSkinBase or ListType.LimitBreakBase or ListType.MaterialSeacher
                when state != SelectState.InvalidCard:
                var chosen = ToggleBase(member, state);
                // The chosen card goes along with "SetBaseCharacter"; taking it out again sends
                // null.
                _seqObj.Send(chosen is null ? "DeSelectBaseItem" : "SetBaseCharacter", chosen);
                break;
            case ListType.OwnHelperBase when state is SelectState.None or SelectState.Selecting:
                DebugUtils.Assert(_callbackSelectCard is not null, "コールバックが定義されていません");
                _callbackSelectCard?.Invoke(ToggleBase(member, state));
                break;
            case ListType.SellChara or ListType.CheckSelling when ToggleMark(listItem, ComposeType.Sell, MostCardsForSale):
                // The guard above has already done the marking. When it refuses, at the limit for
                // instance, the case does not match and no message is sent.
                _seqObj.Send(state == SelectState.Selecting ? "DeSelectSellingCard" : "SelectSellingCard", listItem);
                if (_listType == ListType.CheckSelling)
                    DropFromCheck(listItem.GetIndex());
                break;
            case ListType.Alchemy:
                ToggleMark(listItem, ComposeType.Resource, daAlchemy.AlchemyMaterialNum);
                break;
        }
    }

    public void OnButtonSelect(CardListItem listItem)
    {
        if (!_updatePanel || listItem.GetMemberData() is not { cardInfo: { } card } member)
            return;
        _resourceManager.UnloadResouces(0, force: true);
        // The receiver gets a MemberData from the first three kinds and a CardInfo from the
        // others, so its handler must fit the kind of list.
        _seqObj.Send(_listType == ListType.OwnHelperBase ? "CallShowCardInfo" : "ShowCardInfo",
            _listType is ListType.PartySelect or ListType.ArcanaList or ListType.OwnHelperBase ? member : card);
    }

    void ResetCardState(CardListItem cell)
    {
        if (cell.GetMemberData() is not { } member)
            return;
        var choice = Rules.Of(_listType, member);
        cell.SetSelectState(choice.State, choice.Text, choice.OnButton);
        // An arrow of null hides the arrow; None merely fills the argument then.
        cell.SetSelectArrow(choice.Arrow is not null, choice.Arrow ?? CardSelectArrow.ArrowType.None);
        cell.SetLockState(showButton: _listType == ListType.ArcanaList);
        if (_listType is ListType.PartySelect or ListType.OwnHelperBase)
            cell.Refresh();
        else if (_listType is ListType.SellChara or ListType.CheckSelling)
            cell.SetBGMState(false);
    }

    void TakeOut(MemberData member)
    {
        // A tap on the leader does nothing.
        if (Rules.IsLeader(member))
            return;
        // True when the tap would empty the main party of the tower. That removal needs the
        // player's consent first, while other members leave at once.
        var isLastOfTower = _partyManager.GetPartyType() == PartyType.Tower && _partyManager.IsMainParty(_curPartyIdx)
            && member._type == CharacterType.Party && _partyManager.GetPartyMemberNum(_curPartyIdx) == 1;
        if (!isLastOfTower)
        {
            ReturnToParty(_partyManager.RemoveFromParty(_curPartyIdx));
            return;
        }
        PartyMessage.Ask(_nullCommonDialog, $"{WkitFontColorTag.red}設為隊長中{WkitFontColorTag.end}\n要移出隊伍嗎？", () =>
        {
            // Checked again on the answer: if the model refuses the removal, neither the tower
            // list is reset nor the screen told to switch.
            if (!_partyManager.RemoveFromParty(_curPartyIdx))
                return;
            _partyManager.ResetTowerPartyList(-1);
            _seqObj.Send("SwitchList", false);
        });
    }

    void ReturnToParty(bool isChanged)
    {
        if (!isChanged)
            return;
        _seqObj.Send("SwitchList", false);
        Sfx.Play("SE_FIX");
    }

    /// <returns>The card if it is the base now.</returns>
    CardInfo? ToggleBase(MemberData member, SelectState state)
    {
        // Toggles by the state before the tap: a selected card is let go, any other becomes the
        // base.
        var isChosen = state != SelectState.Selecting;
        Sfx.Play(isChosen ? "SE_FIX" : "SE_CANCEL");
        _partyManager.ChangeTypeCompose(member.cardInfo, isChosen ? ComposeType.Base : ComposeType.None);
        return isChosen ? member.cardInfo : null;
    }

    bool ToggleMark(CardListItem cell, ComposeType mark, int most)
    {
        var isMarked = cell.GetComposeType() == mark;
        // The limit and the state stop new marks only; a marked card can be released even when the
        // list is full. With a limit of 100, the tap at 99 still marks, and the next one on an
        // unmarked card returns false.
        if (!isMarked && (cell.GetSelectState() != SelectState.None || _curSelectNum >= most))
            return false;
        Sfx.Play(isMarked ? "SE_CANCEL" : "SE_TOUCH");
        _partyManager.ChangeTypeCompose(cell.GetCardInfo(), isMarked ? ComposeType.None : mark);
        _curSelectNum += isMarked ? -1 : 1;
        // Comes after the model and the count have changed, since the new look is worked out from
        // the model.
        ResetCardState(cell);
        return true;
    }

    void DropFromCheck(int index)
    {
        // This list holds just the cards marked for sale, so it is built again without the one
        // released. The message with the cell was sent before, as the cells are now refilled with
        // other cards.
        CreateCardList(ListType.CheckSelling, _partyManager.MainPartyIdx);
        // Moves to the card before the one that left; for the first card that is -1, which
        // SetFocus raises to 0.
        SetFocus(index - 1);
    }
}
