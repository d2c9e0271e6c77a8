/*
 * Answers, for one card and one purpose, whether it can be picked and which state and words go
 * with that. Of chooses the check by list type; the party and helper lists also compare the card
 * with Model.TargetMember, the slot being filled. Checks run in order and the first that applies
 * wins; null from a helper such as AsBase, Unfit or Doubled means no objection, so the next check
 * decides. The costs are fixed when the record is made, so a changed party needs a new one.
 */
using static Veylorn.CardSelectArrow;
using static Veylorn.CardSelectState;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>How a card stands in a list.</summary>
/// <param name="OnButton">A tap does what the text says.</param>
/// <param name="Arrow">Null for none.</param>
public readonly record struct CardChoice(SelectState State, string Text = "", bool OnButton = false, ArrowType? Arrow = null);

/// <summary>Decides for each purpose whether a card may be picked, and says why not.</summary>
/// <param name="MaxCost">Below 1 there is no limit.</param>
public readonly record struct CardSelectRules(PartyManager Model, int PartyIdx, int TotalCost, int MaxCost)
{
    public const string UnmarkSale = "從選擇中\n卸下", UnmarkMaterial = "從素材中\n卸下";

    const string Locked = "這個聖靈\n被鎖定\n";

    static readonly CardChoice Free = new(SelectState.None), SameAsSupporter = new(SelectState.SameCharacter, "在羈絆Ability中\n設定有\n相同的\n聖靈");
    /// <summary>
    /// Shares the Selecting state with Undo but leaves OnButton false, so the words don't stand for
    /// a tap that takes the card off.
    /// </summary>
    static readonly CardChoice LeaderStays = new(SelectState.Selecting, "隊長\n不能卸下");

    bool IsTower => Model.GetPartyType() == PartyType.Tower;

    /// <summary>
    /// Apart from lists that fall to the default, a member needs a cardInfo here. In LimitBreakBase
    /// a card at 4 of 4 limit breaks is refused, while a missing charaParam never equals the count
    /// and leaves the card free.
    /// </summary>
    public CardChoice Of(ListType kind, MemberData member) => kind switch
    {
        ListType.PartySelect => ForParty(member, Model.TargetMember),
        ListType.OwnHelperBase => ForOwnHelper(member, Model.TargetMember),
        ListType.CharaComposeBase or ListType.WeaponComposeBase or ListType.WeaponSkinBase => AsBase(member, "從base中\n解除") ?? Free,
        ListType.LimitBreakBase => AsBase(member, "從BASE\n移除")
            ?? (member.cardInfo!.limit_break == member.charaParam?.limit_break ? Refused("至最大界限突破\n無法選擇") : Free),
        ListType.MaterialSeacher => AsBase(member, "從探索中\n解除") ?? ForSearch(member.cardInfo!),
        ListType.SellChara or ListType.CheckSelling => ForSale(member, member.cardInfo!),
        ListType.Alchemy => member.cardInfo!.locked ? Refused(Locked)
            : member.charaParam?.master_flag == charaParameter.MasterFlag.DisableMaterial ? Refused("這個聖靈\n無法選擇")
            : member._composeType == ComposeType.Resource ? Undo(UnmarkMaterial) : Free,
        _ => Free,
    };

    /// <param name="slot">What stands in the slot that is being filled.</param>
    public CardChoice ForParty(MemberData member, MemberData? slot)
    {
        // A slot object without a card counts as empty, yet its _type still tells AgainstEmptySlot
        // whether it is a main or a reserve slot.
        var (id, isFilled) = (member.CharaId, slot?.cardInfo is not null);
        if (Model.IsExistSameCharaInHeroicSkill(PartyIdx, id, sameVerOnly: true))
            return new(SelectState.IsHeroicSkill);
        // Stands before the tower, search and cost checks, so that a card already in this slot
        // gets its take-off answer even if it has fought in the tower or the party is over its
        // cost.
        if ((isFilled ? AgainstMember(member, slot!) : AgainstEmptySlot(member, slot?._type)) is { } conflict)
            return conflict;
        if (IsTower && HasFoughtInTower(id))
            return new(SelectState.BattledTowerMember);
        if (IsTower && Model.GetPartyIndexContainCharaId(id, PartyIdx) is >= 0 and var other)
            return new(SelectState.InOtherParty, GetPartyName(PartyType.Tower, other));
        if (IsAnySearch && DataManager.search.IsSearchingCharacter(member.CardIdx, isSameVerOnly: true))
            return new(SelectState.NowSearching);
        if (Unfit(member) is { } unfit)
            return unfit;
        // Someone already in the party adds nothing by moving. A newcomer replaces the slot's card
        // and its supporter: cost 12 for a card of 8 with a supporter of 3 changes the total by 1,
        // so 99 becomes 100 and still fits a limit of 100.
        var change = member._type != CharacterType.None ? 0 : (member.charaParam?.cost ?? 0) - (slot?.charaParam?.cost ?? 0) - (slot?.SupporterCost ?? 0);
        if (IsOver(TotalCost + change))
            return new(SelectState.CostOver);
        // A party over its limit can still get here through a cheaper newcomer: total 105, limit
        // 100 and a change of -10 pass the check above, but no arrow is shown.
        return Free with
        {
            Arrow = IsOver(TotalCost) ? ArrowType.None : isFilled && IsLeader(slot!) ? ArrowType.Leader : member.IsMember ? ArrowType.Switch : ArrowType.None,
        };
    }

    /// <summary>
    /// The leader is the card at position 0 of the main party. Where no leader is needed this is
    /// false for everyone, so the first card can be taken off too.
    /// </summary>
    public bool IsLeader(MemberData member) => Model.NeedsLeader(PartyIdx) && Model.GetMainPartyIdx(PartyIdx, member.CardIdx) == 0;

    static bool IsAnySearch => DataManager.search.explorer_list is [_, ..];

    static CardChoice Undo(string text) => new(SelectState.Selecting, text, OnButton: true);
    static CardChoice Refused(string text = "") => new(SelectState.InvalidCard, text);

    static CardChoice? Unfit(MemberData member) =>
        member.cardInfo!.flag == CardFlag.Encount ? new(SelectState.NeedEncount) : member.cardInfo.type != CardType.Chara ? Refused() : null;

    /// <summary>
    /// Null means the card may be a base and isn't chosen as one yet; callers then add their own
    /// checks or fall back to Free.
    /// </summary>
    static CardChoice? AsBase(MemberData member, string undoText) =>
        member.cardInfo!.type != CardType.Chara || member.charaParam?.master_flag == charaParameter.MasterFlag.DisableBase ? Refused()
        : member._composeType == ComposeType.Base ? Undo(undoText)
        : null;

    static CardChoice ForOwnHelper(MemberData member, MemberData? slot) =>
        member.CardIdx == slot?.CardIdx ? Undo("從幫手開始\n移除")
        : member.CharaId == slot?._supporterCharaId ? SameAsSupporter
        : Unfit(member) ?? Free with { Arrow = ArrowType.None };

    bool IsOver(int cost) => MaxCost > 0 && cost > MaxCost;

    /// <summary>Members may always change places, and another card of the slot's own character may take it.</summary>
    CardChoice? AgainstMember(MemberData member, MemberData slot) =>
        member.CardIdx == slot.CardIdx ? IsLeader(slot) ? LeaderStays : Undo("從隊伍中\n卸下")
        : member.IsMember || member.CharaId == slot.CharaId ? null
        : Doubled(member);

    /// <summary>A member may only go from the main slots to the reserve, or back.</summary>
    CardChoice? AgainstEmptySlot(MemberData member, CharacterType? role) =>
        member._type != (role == CharacterType.Party ? CharacterType.Sub : CharacterType.Party) ? Doubled(member)
        : IsLeader(member) ? LeaderStays
        : IsOver(TotalCost) ? new(SelectState.CostOver)
        : null;

    /// <summary>
    /// Asks about supporters first, so a character found both there and in the party gets the
    /// supporter wording.
    /// </summary>
    CardChoice? Doubled(MemberData member) =>
        Model.IsExistSameCharaInSupporter(PartyIdx, member.CharaId, sameVerOnly: true) ? SameAsSupporter
        : Model.IsExistInParty(PartyIdx, member.CharaId, sameVerOnly: true) ? new(SelectState.SameCharacter)
        : null;

    /// <summary>
    /// Only a card that is itself out searching is refused. The other states name the first place
    /// where the card or its character is in use: one found in both a party and a supporter slot
    /// gives InSearcher.
    /// </summary>
    CardChoice ForSearch(CardInfo card) =>
        ExistInSearch(card.idx) ? Refused("因在探索中\n所以無法選擇")
        : new(Model.IsExistInOtherParty(-1, card.ID, sameVerOnly: true) ? SelectState.InSearcher
            : Model.IsExistInOtherPartySupporter(-1, card.ID, sameVerOnly: true) ? SelectState.InSearcherSupporter
            : Model.IsExistInOtherPartyHeroicSkill(-1, card.ID, sameVerOnly: true) ? SelectState.InSearcherHeroic
            : Model.ExistInTowerPartyDeck(card, checkSameChara: true) ? SelectState.InSearcherTower
            : Model.ExistInTowerSupporterDeck(card) ? SelectState.InSearcherSupporterTower
            : Model.ExistInTowerHeroicSkillDeck(card, checkDiffVer: false) ? SelectState.InSearcherHeroicTower
            : SelectState.None);

    /// <summary>
    /// The sale mark is looked at last, so a marked card that has since been locked or put in a
    /// party shows the refusal instead of the take-off text. A price of 0 or less can't be sold.
    /// </summary>
    CardChoice ForSale(MemberData member, CardInfo card) =>
        Model.ExistInAnyPartyDeck(card.idx) ? Refused("隊伍\n成員\n無法販賣")
        : Model.ExistInAnySupporterDeck(card.idx) ? Refused("因為被設定在羈絆Ability中\n無法賣出")
        : ExistInSearch(card.idx) ? Refused("因為在探索中\n所以無法賣出")
        : card.isExpUp ? Refused("因為祝福之神像\n在使用中\n所以無法賣出")
        : card.locked ? Refused(Locked)
        : card.sellPrice <= 0 ? Refused("這個聖靈\n無法販賣")
        : member._composeType == ComposeType.Sell ? Undo(UnmarkSale) : Free;
}
