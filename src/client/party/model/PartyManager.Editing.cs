namespace Veylorn;

// What the party screens change. A screen first names the slot (the change target), then what is to stand there.
public sealed partial class PartyManager
{
    CardListItem? _changeTarget, _preChangeTarget;
    bool _isPartyMemberChanged, _isOtherMemberChanged, _needRegistParty;

    /// <summary>The record in the slot that is being changed; without a card for an empty slot.</summary>
    public MemberData? TargetMember => _changeTarget?.GetMemberData();

    public bool IsFormationChanged() => _needRegistParty;
    public bool IsPartyMemberChanged() => _isPartyMemberChanged;
    public bool IsOtherMemberChanged() => _isOtherMemberChanged;
    public void ClearChangedFlgParty() => _isPartyMemberChanged = false;
    public void ClearChangedFlgOther() => _isOtherMemberChanged = false;

    public CardListItem? GetChangeTarget() => _changeTarget;
    public CardListItem? GetPreChangeTarget() => _preChangeTarget;

    public void SetChangeTarget(CardListItem? target)
    {
        if (!ReferenceEquals(target, _changeTarget))
            _isPartyMemberChanged = _isOtherMemberChanged = true;
        _changeTarget = target;
    }

    public bool ChangeTypeParty(int partyIdx, CardListItem? target) => ChangeTypeParty(partyIdx, target?.GetMemberData());

    public bool ChangeTypeParty(int partyIdx, MemberData? memberData) => TargetMember is { } slot && PlaceMember(partyIdx, slot, memberData) && EndChange();

    /// <summary>
    /// Members change places together with their supporters; one who leaves the party loses his. An empty slot is always
    /// the first free one of its role.
    /// </summary>
    public bool PlaceMember(int partyIdx, MemberData slot, MemberData? memberData)
    {
        if (memberData is null || GetMemberDataFromIndex(memberData.CardIdx, partyIdx) is not { } source)
            return false;
        // The argument is often one of the two records that are about to be written.
        var (card, supporter) = (memberData.cardInfo, memberData._supporterCardIdx);
        if (GetMemberDataFromIndex(slot.CardIdx, partyIdx) is { } held)
        {
            var (oldCard, oldSupporter) = (held.cardInfo, source.IsMember ? held._supporterCardIdx : -1);
            Fill(source, oldCard, oldSupporter);
            Fill(held, card, supporter);
        }
        else
            MoveToEnd(partyIdx, source, slot._type, supporter);
        ResetPartyMember(partyIdx);
        return true;
    }

    public bool RemoveFromParty(int partyIdx) => TargetMember is { } slot && RemoveMember(partyIdx, slot.CardIdx) && EndChange();

    public bool RemoveMember(int partyIdx, long cardIdx)
    {
        if (GetMemberDataFromIndex(cardIdx, partyIdx) is not { } member)
            return false;
        MoveToEnd(partyIdx, member, CharacterType.None);
        ResetPartyMember(partyIdx);
        return true;
    }

    /// <summary>Takes every version of a character out of the slots.</summary>
    public bool RemoveFromPartyAll(int partyIdx, int cardId)
    {
        DebugUtils.Assert(cardId != 0, "無効なcardIdが指定されました:0");
        foreach (var member in GetMemberList(partyIdx).Where(member => member.IsMember && IsSameCharacter(member.CharaId, cardId)))
        {
            member._type = CharacterType.None;
            member.SetSupporter(-1);
        }
        ResetPartyMember(partyIdx);
        _changeTarget = null;
        return true;
    }

    /// <summary>The change target's card no longer supports anybody in the party.</summary>
    public bool RemoveFromPartySupporter(int partyIdx)
    {
        if (TargetMember is not { CardIdx: > 0 } target)
            return false;
        var supported = GetSupporterBase(partyIdx, target.CardIdx);
        supported?.SetSupporter(-1);
        ResetPartyMember(partyIdx);
        return supported is not null && EndChange();
    }

    public bool RemoveFromPartySupporterAll(int partyIdx, int cardId)
    {
        DebugUtils.Assert(cardId != 0, "無効なCardIdが指定されました:0");
        var supported = GetMemberList(partyIdx).FindAll(member => IsSameCharacter(member._supporterCharaId, cardId));
        supported.ForEach(member => member.SetSupporter(-1));
        ResetPartyMember(partyIdx);
        EndChange();
        return supported.Count > 0;
    }

    public bool ChangeTypeHeroicSkill(int partyIdx, CardInfo? card)
    {
        if (card is null || GetMemberDataFromIndex(card.idx, partyIdx) is not { } source)
            return false;
        if (GetHeroicMember(partyIdx) is { } hero)
        {
            Fill(source, hero.cardInfo, -1);
            Fill(hero, card, -1);
        }
        else
            MoveToEnd(partyIdx, source, CharacterType.Hero);
        ResetPartyMember(partyIdx);
        return true;
    }

    public bool RemoveFromHeroicSkill(int partyIdx)
    {
        _forms[partyIdx].heroForm = -1;
        return GetHeroicMember(partyIdx) is { } hero && RemoveMember(partyIdx, hero.CardIdx);
    }

    /// <summary>The hero is not copied.</summary>
    public bool CopyPartyToTarget(int baseIdx, int targetIdx)
    {
        var form = GetFormation(baseIdx);
        form.heroForm = -1;
        SetFormation(targetIdx, form);
        return true;
    }

    /// <summary>A copy of the party as it stands now, supporters and hero included.</summary>
    public PartyForm GetFormation(int partyIdx) => new()
    {
        mainForm = GetMainMemberArray(partyIdx)!, subForm = GetSubMemberArray(partyIdx)!,
        supMainForm = GetSupMainMemberArray(partyIdx)!, supSubForm = GetSupSubMemberArray(partyIdx)!,
        heroForm = GetHeroicMember(partyIdx)?.CharaId ?? -1,
    };

    /// <summary>Replaces a party; cards that the player no longer owns are left out.</summary>
    public void SetFormation(int partyIdx, PartyForm form)
    {
        MemberLists![partyIdx] = AddOtherCards(ListMembers(form, indexAs: null));
        ResetPartyMember(partyIdx);
    }

    /// <summary>Writes a party's members and hero into the formation that will be sent.</summary>
    public void ResetPartyMember(int partyIdx)
    {
        var (form, now) = (_forms[partyIdx], GetFormation(partyIdx));
        (form.mainForm, form.subForm, form.heroForm) = (now.mainForm, now.subForm, now.heroForm);
        MarkChanged();
    }

    public void ResetMainPartyList(int partyIdx)
    {
        MainPartyIdx = Player.nowFormIdx = partyIdx;
        MarkChanged();
    }

    public void ResetUzuPartyList(int partyIdx)
    {
        UzuPartyIdx = Player.uzuFormIdx = partyIdx;
        MarkChanged();
    }

    public void ResetTowerPartyList(int partyIdx)
    {
        TowerPartyIdx = partyIdx;
        DataManager.tower.deck?.towerFormIdx = partyIdx;
        MarkChanged();
    }

    public static int FindMemberDataIdx(List<MemberData>? list, long cardIdx)
    {
        for (var i = 0; cardIdx > 0 && i < list?.Count; i++)
            if (list[i].CardIdx == cardIdx)
                return i;
        return -1;
    }

    static void Fill(MemberData record, CardInfo? card, long supporter)
    {
        record.SetCardInfo(card);
        record.SetSupporter(supporter);
    }

    void MoveToEnd(int partyIdx, MemberData record, CharacterType role, long supporter = -1)
    {
        var list = GetMemberList(partyIdx);
        list.Remove(record);
        list.Add(new(record.cardInfo, role, supporter));
    }

    bool EndChange()
    {
        (_preChangeTarget, _changeTarget) = (_changeTarget, null);
        return true;
    }

    void MarkChanged() => _isPartyMemberChanged = _isOtherMemberChanged = _needRegistParty = true;
}
