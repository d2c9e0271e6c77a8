/*
 * Answers whether a card or a character already has a place in this party, another one, the
 * tower's or a search. Two kinds of question run side by side: by card index, which tells copies
 * apart, and by character id, where sameVerOnly decides whether other versions count. HasCard and
 * HasCharacter do the walking over a party's members. The "deck" questions look into _memberDic
 * instead, and the tower's parties are listed on first use by CanAskTower.
 */
namespace Veylorn;

// Where a card or a character stands already. The model forbids nothing; screens ask here before they place a card.
// Lists ask for every cell that scrolls in, so these walk without allocating.
public sealed partial class PartyManager
{
    /// <summary>
    /// Also the fixed length of the arrays that PartiesWith returns.
    /// </summary>
    const int MostPartiesReported = 10;

    /// <summary>
    /// Flags, so that one walk can look for several seats at once. Member covers main and sub
    /// slots.
    /// </summary>
    [Flags]
    enum Seat { Member = 1, Supporter = 2, Hero = 4, Any = Member | Supporter | Hero }

    /// <summary>Versions of one character count as the same.</summary>
    public static bool IsSameCharacter(int cid1, int cid2) => DataManager.chara.IsSameCharacter(cid1, cid2, check_src_id: true);

    /// <summary>
    /// With sameVerOnly the id itself must match; without it, any version of the character does.
    /// </summary>
    public bool IsExistInParty(int partyIndex, int charaId, bool sameVerOnly) => HasCharacter(GetMemberList(partyIndex), Seat.Member, charaId, sameVerOnly);
    public bool IsExistInSupporter(int partyIdx, long cardIdx) => HasCard(GetMemberList(partyIdx), Seat.Supporter, cardIdx);

    public bool IsExistSameCharaInSupporter(int partyIndex, int charaId, bool sameVerOnly) =>
        HasCharacter(GetMemberList(partyIndex), Seat.Supporter, charaId, sameVerOnly);

    public bool IsExistSameCharaInHeroicSkill(int partyIdx, int cid, bool sameVerOnly) => HasCharacter(GetMemberList(partyIdx), Seat.Hero, cid, sameVerOnly);

    /// <returns>The slot from 0 to 3, or -1.</returns>
    public int GetMainPartyIdx(int partyIdx, long cardIdx) => SlotOf(partyIdx, cardIdx, CharacterType.Party, 0);

    /// <returns>The slot 4 or 5, or -1.</returns>
    public int GetSubPartyIdx(int partyIdx, long cardIdx) => SlotOf(partyIdx, cardIdx, CharacterType.Sub, PartyForm.MainNum);

    public CharacterType GetCharaType(int partyIdx, long cardIdx) => GetMemberDataFromIndex(cardIdx, partyIdx)?._type ?? CharacterType.None;
    /// <summary>
    /// An entry without a supporter has the index -1, so asking for -1 finds the first such entry.
    /// </summary>
    public MemberData? GetSupporterBase(int partyIdx, long supporterIdx) => GetMemberList(partyIdx).Find(member => member._supporterCardIdx == supporterIdx);

    public bool IsExistInOtherParty(int curParty, int charaId, bool sameVerOnly) => FindOtherParty(curParty, Seat.Member, charaId, sameVerOnly) >= 0;
    public bool IsExistInOtherPartySupporter(int partyIdx, int charaId, bool sameVerOnly) => FindOtherParty(partyIdx, Seat.Supporter, charaId, sameVerOnly) >= 0;
    public bool IsExistInOtherPartyHeroicSkill(int partyIdx, int cid, bool sameVerOnly) => FindOtherParty(partyIdx, Seat.Hero, cid, sameVerOnly) >= 0;
    public bool IsSameInOtherParty(int charaId, int curParty) => IsExistInOtherParty(curParty, charaId, sameVerOnly: false);

    /// <summary>The first other party that has the character as member, supporter or hero; -1 for none.</summary>
    public int GetPartyIndexContainCharaId(int charaId, int currentPartyIndex) => FindOtherParty(currentPartyIndex, Seat.Any, charaId, sameVerOnly: true);

    public bool IsSameCardInOtherParty(long cardIdx, int curParty) => OtherParties(curParty).Any(party => HasCard(party, Seat.Member, cardIdx));
    public bool IsSameSupportCardInOtherParty(long cardIdx, int curParty) => OtherParties(curParty).Any(party => HasCard(party, Seat.Supporter, cardIdx));
    public bool IsExistSameCharaInOtherPartySupporter(int partyIdx, long cardIdx) => IsSameSupportCardInOtherParty(cardIdx, partyIdx);

    /// <summary>
    /// Compares the exact character id, so other versions are not found, and an id of 0 finds an
    /// entry without a supporter.
    /// </summary>
    public MemberData? GetOtherPartySupporterBase(int partyIdx, int supporterId) =>
        OtherParties(partyIdx).SelectMany(party => party).FirstOrDefault(member => member._supporterCharaId == supporterId);

    /// <summary>The first ten parties with a version of the character as member; -1 fills the rest.</summary>
    public int[] getInPartyIdx(int charaId) => PartiesWith(Seat.Member, charaId);

    /// <summary>
    /// The argument is compared with character ids, not with card indexes.
    /// </summary>
    public int[] getInPartySupporterIdx(int cardId) => PartiesWith(Seat.Supporter, cardId);

    /// <summary>
    /// A lookup by role and card index, with no walk through the parties.
    /// </summary>
    public bool ExistInAnyPartyDeck(long cardIdx) => IsStored(MemberType.NormalParty, cardIdx) || IsStored(MemberType.NormalSub, cardIdx);
    public bool ExistInAnySupporterDeck(long cardIdx) => IsStored(MemberType.NormalSupport, cardIdx);
    public bool ExistInAnyHeroicDeck(CardInfo card) => IsStored(MemberType.NormalHero, card.idx);
    /// <summary>
    /// Walks the member lists, and so follows what they hold at the moment.
    /// </summary>
    public bool ExistInAnyMainMember(long cardIdx) => HasRoleAnywhere(cardIdx, CharacterType.Party);
    public bool ExistInAnySubMember(long cardIdx) => HasRoleAnywhere(cardIdx, CharacterType.Sub);

    /// <summary>In the formations that the server holds, whatever a screen has edited.</summary>
    public static bool IsExistInAnyParty(long cardIdx)
    {
        foreach (var form in Player.forms)
            if (form.mainForm.Contains(cardIdx) || form.subForm.Contains(cardIdx))
                return true;
        return false;
    }

    public static bool ExistInSearch(long cardIdx)
    {
        // Both the list and its entries may be null.
        foreach (var search in DataManager.search.explorer_list ?? [])
            if (search?.card_idx == cardIdx)
                return true;
        return false;
    }

    /// <summary>Lets a model of the normal parties see who stands in the tower's.</summary>
    public void CreateTowerPartyMemberList() => _towerPartyMemberList ??=
    [
        .. Enumerable.Range(0, _maxTowerPartySetNum)
            .Select(i => DataManager.tower.player?.GetPartyForm(i) is { } form ? ListMembers(form, MemberType.TowerParty) : []),
    ];

    /// <summary>
    /// By default it asks for this very card in a main or sub slot. Either flag turns to the
    /// character and counts heroes as well: checkSameChara wants the same id, and checkDiffVer
    /// accepts other versions and wins if both are set. CanAskTower has to stand first, as it
    /// guards against null and builds the lists that IsInTower walks.
    /// </summary>
    public bool ExistInTowerPartyDeck(CardInfo? card, bool checkSameChara = false, bool checkDiffVer = false) =>
        CanAskTower(card) && (checkSameChara || checkDiffVer
            ? IsInTower(Seat.Member | Seat.Hero, card!.ID, sameVerOnly: !checkDiffVer)
            : IsStored(MemberType.TowerParty, card!.idx) || IsStored(MemberType.TowerSub, card.idx));

    /// <summary>Only <paramref name="checkDiffVer"/> looks beyond the card itself.</summary>
    public bool ExistInTowerSupporterDeck(CardInfo? card, bool checkSameChara = true, bool checkDiffVer = false) =>
        CanAskTower(card) && (checkDiffVer ? IsInTower(Seat.Supporter, card!.ID, sameVerOnly: false) : IsStored(MemberType.TowerSupport, card!.idx));

    public bool ExistInTowerHeroicSkillDeck(CardInfo? card, bool checkDiffVer) =>
        CanAskTower(card) && (checkDiffVer ? IsInTower(Seat.Hero, card!.ID, sameVerOnly: false) : IsStored(MemberType.TowerHero, card!.idx));

    /// <summary>Whether the character has fought on the floor that is being climbed.</summary>
    public static bool HasFoughtInTower(int charaId) =>
        DataManager.tower.player?.IsUsedPartyMember(DataManager.tower.NowTowerType, charaId, sameVerOnly: true) ?? false;

    /// <summary>The same members with the same supporters, in any order and with any hero.</summary>
    public bool IsSameParty(int baseIndex, int targetIndex)
    {
        // Sets ignore order, but the role is part of each entry: swapping a main with a sub member
        // makes the parties differ, while two main members may change places.
        return Pairs(baseIndex).SetEquals(Pairs(targetIndex));

        HashSet<(CharacterType, long, long)> Pairs(int party) =>
            [.. GetMemberList(party).Where(member => member.IsMember).Select(member => (member._type, member.CardIdx, member._supporterCardIdx))];
    }

    static bool HasCharacter(List<MemberData> party, Seat seats, int charaId, bool sameVerOnly)
    {
        // A member is tested for its own id and its supporter's, a hero only for its own, each
        // only if that seat is asked for. Other roles match nothing.
        foreach (var member in party)
            if (member.IsMember
                    ? (seats & Seat.Member) != 0 && Is(member.CharaId) || (seats & Seat.Supporter) != 0 && Is(member._supporterCharaId)
                    : member._type == CharacterType.Hero && (seats & Seat.Hero) != 0 && Is(member.CharaId))
                return true;
        return false;

        // An id of 0 marks an empty place, and the cheap comparison comes before the lookup of
        // versions.
        bool Is(int id) => id > 0 && (id == charaId || !sameVerOnly && IsSameCharacter(id, charaId));
    }

    /// <summary>
    /// Takes one seat, not a combination: anything but Supporter is read as the member's own card.
    /// An index of 0 or less finds nothing, or else -1 would match each empty slot.
    /// </summary>
    static bool HasCard(List<MemberData> party, Seat seat, long cardIdx)
    {
        foreach (var member in party)
            if (member.IsMember && cardIdx > 0 && (seat == Seat.Supporter ? member._supporterCardIdx : member.CardIdx) == cardIdx)
                return true;
        return false;
    }

    /// <summary>
    /// Counts only entries of the wanted role, beginning at the given slot number. A card in the
    /// second sub slot gives MainNum + 1, which is 5.
    /// </summary>
    int SlotOf(int partyIdx, long cardIdx, CharacterType role, int slot)
    {
        foreach (var member in GetMemberList(partyIdx))
        {
            if (member._type != role)
                continue;
            if (member.CardIdx == cardIdx)
                return slot;
            // Empty slots count as well, so the numbers match the places on the screen.
            slot++;
        }
        return -1;
    }

    int FindOtherParty(int except, Seat seats, int charaId, bool sameVerOnly)
    {
        // Before the lists exist there are no parties, and the answer is -1.
        var parties = MemberLists ?? [];
        for (var i = 0; i < parties.Length; i++)
            if (i != except && HasCharacter(parties[i], seats, charaId, sameVerOnly))
                return i;
        return -1;
    }

    IEnumerable<List<MemberData>> OtherParties(int except) => (MemberLists ?? []).Where((_, i) => i != except);

    /// <summary>
    /// Ten times -1 is appended and the first ten entries are taken, so the length is always ten.
    /// Parties 0 and 3 give 0, 3 and eight times -1; an eleventh party would be cut off.
    /// </summary>
    int[] PartiesWith(Seat seat, int charaId) =>
    [
        .. Enumerable.Range(0, MemberLists?.Length ?? 0).Where(i => HasCharacter(GetMemberList(i), seat, charaId, sameVerOnly: false))
            .Concat(Enumerable.Repeat(-1, MostPartiesReported)).Take(MostPartiesReported),
    ];

    /// <summary>
    /// Goes by the role that GetCharaType reports for the card in each party.
    /// </summary>
    bool HasRoleAnywhere(long cardIdx, CharacterType role) => Enumerable.Range(0, MemberLists?.Length ?? 0).Any(i => GetCharaType(i, cardIdx) == role);

    bool IsStored(MemberType type, long cardIdx) => _memberDic.Contains((type, cardIdx));

    /// <summary>
    /// Call this before any tower question. It builds the list of tower parties if there is none
    /// yet, even when the card is null, and returns false for null so that callers can use card!
    /// after it.
    /// </summary>
    bool CanAskTower(CardInfo? card)
    {
        DebugUtils.Assert(card is not null, "CardInfo == NULL!");
        CreateTowerPartyMemberList();
        return card is not null;
    }

    bool IsInTower(Seat seats, int charaId, bool sameVerOnly)
    {
        // The list is built once and then reused, so it shows the tower's parties as they were
        // when it was made.
        foreach (var party in _towerPartyMemberList!)
            if (HasCharacter(party, seats, charaId, sameVerOnly))
                return true;
        return false;
    }
}
