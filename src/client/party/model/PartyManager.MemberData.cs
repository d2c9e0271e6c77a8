/*
 * Ties a card to its role in a party, its role in composing and its supporter. Everything about
 * the card itself is read through cardInfo at each access, so SetCardInfo changes all of it at
 * once. The supporter is held as a card too, found by its index among the player's cards.
 */
namespace Veylorn;

public sealed partial class PartyManager
{
    /// <summary>A card as party screens handle it. One without a card stands for an empty slot.</summary>
    public sealed class MemberData
    {
        public CharacterType _type;
        public ComposeType _composeType = ComposeType.None;

        public MemberData(CardInfo? info, CharacterType type, long supporterIdx = -1)
        {
            (cardInfo, _type) = (info, type);
            // The default of -1 leaves the slot without a supporter.
            SetSupporter(supporterIdx);
        }

        public MemberData(CardInfo? info, CharacterType type, ComposeType composeType) : this(info, type) => _composeType = composeType;

        public CardInfo? cardInfo { get; private set; }
        public string _cardName => getNameFromMemberData(cardInfo);

        public charaParameter? charaParam => cardInfo?.cacheCharaParameter;
        public charaReinParam? cReinParam => cardInfo?.GetCacheCharaReinParam();
        public weaponEvolve? wEvoParam => cardInfo?.GetCacheWeaponEvolve();
        public weaponReinforce? wReinParam => cardInfo?.GetCacheWeaponReinforce();
        public charaLimitBreakParam? cLBParam => cardInfo?.GetCacheCharaLimitBreakParam();
        public BattleDenju? CurrentBattleDenju => cardInfo?.GetCurrentDenju();

        public CardInfo? SupporterCard { get; private set; }
        /// <summary>
        /// -1 for an index and 0 for an id mean none. The searches by card and by character accept
        /// only values above 0, so empty slots don't match there.
        /// </summary>
        public long _supporterCardIdx => SupporterCard?.idx ?? -1;
        public int _supporterCharaId => SupporterCard?.ID ?? 0;
        public int _supporterCharaLimitBreak => SupporterCard?.limit_break ?? 0;
        public int SupporterCost => SupporterCard?.cacheCharaParameter?.sup_cost ?? 0;

        public long CardIdx => cardInfo?.idx ?? -1;
        public int CharaId => cardInfo?.ID ?? 0;

        /// <summary>It stands in a main or a sub slot.</summary>
        public bool IsMember => _type is CharacterType.Party or CharacterType.Sub;

        /// <summary>
        /// Swaps the card alone: role and supporter stay and must be set separately.
        /// </summary>
        public void SetCardInfo(CardInfo? info) => cardInfo = info;

        /// <summary>A card that the player doesn't own counts as none.</summary>
        public void SetSupporter(long cardIdx) => SupporterCard = cardIdx > 0 ? DataManager.user.player?.GetCardInfoByIndex(cardIdx) : null;

        /// <summary>
        /// The first record that the card has decides; an empty slot counts as 1.
        /// </summary>
        public int GetRarity() => charaParam?.rarity ?? wEvoParam?.rarity ?? wReinParam?.rarity ?? cReinParam?.rarity ?? cLBParam?.rarity ?? 1;
    }
}
