/*
 * Gives each card in the supporter selection its state and, where needed, a text with the reason.
 * GetSelectState makes the checks that hold for all party types and those of the own helper;
 * InParty adds the ones that depend on the rest of the party. The first reason that applies wins,
 * so the order of the checks decides what the player reads.
 */
using static Veylorn.CardSelectState;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Decides whether a card may become the supporter of a member, and says why not.</summary>
/// <param name="PartyIdx">Not looked at for the own helper.</param>
public readonly record struct SupporterRules(PartyManager Model, int PartyIdx, MemberData Base)
{
    static readonly CardChoice TooYoung = new(SelectState.InvalidCard, $"等級{_supporterReqLv}\n以上\n即可設定");
    static readonly CardChoice SupportsAlready = new(SelectState.SameCharacter, "正在\n設定\n羈絆Ability");

    bool IsTower => Model.GetPartyType() == PartyType.Tower;

    /// <summary>
    /// The level is tested even before the current supporter, and the own helper is compared only
    /// with its base and its present supporter, without PartyIdx.
    /// </summary>
    public CardChoice GetSelectState(CardInfo card) =>
        card.lv < _supporterReqLv ? TooYoung
        : card.idx == Base._supporterCardIdx ? new(SelectState.Selecting, "\u3000")
        : Model.GetPartyType() != PartyType.OwnHelper ? InParty(card)
        : card.ID == Base.CharaId ? new(SelectState.SameCharacter, "基礎欄\n設定了一樣的\n卡片")
        : card.ID == Base._supporterCharaId ? SupportsAlready
        : new(SelectState.None);

    static bool IsAway(CardInfo card) => DataManager.search.explorer_list is [_, ..] && DataManager.search.IsSearchingCharacter(card.idx, isSameVerOnly: true);

    CardChoice InParty(CardInfo card)
    {
        if (Model.IsExistInParty(PartyIdx, card.ID, sameVerOnly: true))
            return new(SelectState.SameCharacter, "隊伍中\n設定了\n相同的\n聖靈");
        if (Model.IsExistSameCharaInHeroicSkill(PartyIdx, card.ID, sameVerOnly: true))
            return new(SelectState.IsHeroicSkill);
        // This very card already supports someone in the party. Its cost is in the total, so the
        // change is 0 and CostOver appears only if the party is over the limit as it stands.
        if (Model.IsExistInSupporter(PartyIdx, card.idx))
            return new(IsOver(0) ? SelectState.CostOver : SelectState.IsSupporter);
        // Another card of a character who already supports. If that character supports this very
        // member, being away or in another party is named first; otherwise SupportsAlready is the
        // answer.
        if (Model.IsExistSameCharaInSupporter(PartyIdx, card.ID, sameVerOnly: true))
            return !IsSameCharacter(Base._supporterCharaId, card.ID) ? SupportsAlready
                : IsAway(card) ? new(SelectState.NowSearching)
                : InOtherParty(card) ?? SupportsAlready;
        return IsTower && HasFoughtInTower(card.ID) ? new(SelectState.BattledTowerMember)
            : IsOver((card.cacheCharaParameter?.sup_cost ?? 0) - Base.SupporterCost) ? new(SelectState.CostOver)
            : IsAway(card) ? new(SelectState.NowSearching)
            : InOtherParty(card) ?? new(SelectState.None);
    }

    /// <summary>
    /// Only a total above the maximum is over; one that equals it is allowed.
    /// </summary>
    bool IsOver(int change) => !IsTower && Model.GetTotalPartyCost(PartyIdx) + change > Model.GetPartyMaxCost();

    /// <summary>
    /// Index 0 is a valid party, so a negative result means none. Null lets the caller go on to its
    /// own answer with ??.
    /// </summary>
    CardChoice? InOtherParty(CardInfo card) => IsTower && Model.GetPartyIndexContainCharaId(card.ID, PartyIdx) is >= 0 and var other
        ? new(SelectState.InOtherParty, GetPartyName(PartyType.Tower, other))
        : null;
}
