/*
 * Decides which cards can support a party member and works out what a supporter adds to attack and
 * hit points. GetStatusValWithBonus starts from the card's own figures, adds affection, then
 * applies the percentages of GetSupportRates, which gathers the home, teaching and cross-world
 * conditions and hands them to GetSupParaUpRate. The member whose supporter is being chosen sits
 * in a static field shared by all instances: constructing a PartyManager clears it, so
 * SetSupportTarget has to come after that.
 */
namespace Veylorn;

public sealed partial class PartyManager
{
    /// <summary>The levels that a character needs to support others, and a player to use supporters.</summary>
    public const int _supporterReqLv = 40, _supporterReqRank = 30;

    const int SupporterArea = 3;

    /// <summary>Percent that a taught skill adds to both rates, and as much a bond across worlds.</summary>
    const float PairBonus = 10;

    /// <summary>The member whose supporter is being chosen.</summary>
    static MemberData? _supporterBase;

    /// <param name="checkCharaLv">Ask for a character that can support, too.</param>
    public static bool IsSupporterSkillOpen(bool checkCharaLv = false)
    {
        // The card check comes first and can only refuse; having a character of level 40 opens
        // nothing without the condition below.
        var player = DataManager.user.player;
        if (checkCharaLv && player?.card?.Any(card => card is { type: CardType.Chara, lv: >= _supporterReqLv }) != true)
            return false;
        // && binds before ||, so a player of level 30 passes whatever the state of the area, and a
        // lower one needs it enabled and not capped.
        return DataManager.map.getAreaInfo(SupporterArea) is { enable: true } area && !area.isCapped() || player?.lv >= _supporterReqRank;
    }

    public static void SetSupportTarget(MemberData? data) => _supporterBase = data;
    public static MemberData? GetSupporterTarget() => _supporterBase;

    /// <summary>
    /// Job and home are both -1 when no member is set or the member has no character data. In the
    /// second case the returned member is still not null, so callers can't judge the out values by
    /// it.
    /// </summary>
    public static MemberData? GetSupporterBaseCardInfo(out JOB_TYPE jobType, out int homeId)
    {
        (jobType, homeId) = _supporterBase?.charaParam is { } chara ? (chara.jobtype, chara.home) : ((JOB_TYPE)(-1), -1);
        return _supporterBase;
    }

    /// <param name="availableCost">Negative for no limit.</param>
    public bool IsActiveSupporter(MemberData data, int partyIdx, int cost, int availableCost) =>
        IsActiveSupporter(data, GetMemberList(partyIdx), cost, availableCost);

    /// <summary>By how many percent a supporter raises its member's attack and hit points.</summary>
    public static void GetSupParaUpRate(CardInfo? card_info, bool isSameHome, bool isDenju, bool isCWBonus, out float atkUp, out float hpUp)
    {
        atkUp = hpUp = 0;
        // Below level 40 both rates stay 0, and the flat bonuses are withheld too.
        if (card_info is not { lv: >= _supporterReqLv })
            return;
        // A card without rates in the table skips only this block and can still earn the flat
        // bonuses.
        if (card_info.cacheCharaParameter is { } chara && DataManager.superterAbility.get(chara.sup2) is { } rates)
        {
            // The span from level 40 to the highest level this card can reach, limit breaks
            // included; each limit break makes the rise per level flatter.
            var levels = chara.maxlv + CardInfo.LevelsPerLimitBreak * chara.limit_break - _supporterReqLv;
            (atkUp, hpUp) = (Rate(rates.param0, rates.param1), Rate(rates.param2, rates.param3));

            // A straight line from first at level 40 to last at the end of the span. With first 5,
            // last 15, a span of 40 and a card of level 60 it gives 5 + 10 / 40 * 20 = 10, which a
            // shared home multiplies by param4. A span below 1 returns first and so avoids
            // dividing by zero.
            float Rate(float first, float last) =>
                (levels < 1 ? first : first + (last - first) / levels * (card_info.lv - _supporterReqLv)) * (isSameHome ? rates.param4 : 1);
        }
        // Added after the home factor, so a shared home doesn't multiply these points. Both
        // conditions together give 20.
        var bonus = (isDenju ? PairBonus : 0) + (isCWBonus ? PairBonus : 0);
        (atkUp, hpUp) = (atkUp + bonus, hpUp + bonus);
    }

    /// <summary>The rates that a card gives to one character, in whole percent as screens show and apply them.</summary>
    public static (int Atk, int Hp) GetSupportRates(charaParameter? member, CardInfo? supporter, bool isDenju)
    {
        var chara = supporter?.cacheCharaParameter;
        // A missing member or supporter makes the home and cross-world checks false, not an error.
        GetSupParaUpRate(supporter, IsHomeBounsAvailable(member, chara), isDenju, IsCWBonusCheck(member, chara), out var atk, out var hp);
        // The cast drops the fraction, so 12.9 counts as 12 percent.
        return ((int)atk, (int)hp);
    }

    /// <summary>A card's figures with what affection adds, and its supporter.</summary>
    public static void GetStatusValWithBonus(MemberData memData, bool includeSupporter, out int atkVal, out int hpVal)
    {
        (atkVal, hpVal) = (memData.cardInfo?.ATK ?? 0, memData.cardInfo?.HP ?? 0);
        if (memData.charaParam is not { } chara)
            return;
        // Affection goes in before the supporter's percentages, which therefore raise it as well.
        daCharaFavorLv.CalcStatusUp(chara.isVersion3, DataManager.charaFavorLv.GetCharaFavorLv(chara.cid), out var addAtk, out var addHp);
        (atkVal, hpVal) = (atkVal + addAtk, hpVal + addHp);
        if (!includeSupporter || memData.SupporterCard is not { cacheCharaParameter: not null } supporter)
            return;
        // Only whether a taught skill is found matters here; it turns on the flat teaching bonus.
        var taught = BtlCharaUtil.GetBattleDenju(chara.cid, memData._supporterCharaId, memData._supporterCharaLimitBreak);
        var rates = GetSupportRates(chara, supporter, taught is not null);
        // The gain is cut to a whole number before it is added: 1000 attack with 50 from affection
        // and a rate of 12 gives 1050 + 126 = 1176.
        atkVal += (int)(rates.Atk * atkVal / 100f);
        hpVal += (int)(rates.Hp * hpVal / 100f);
    }

    public static int GetAtkValWithBonus(MemberData memData, bool includeSupporter)
    {
        GetStatusValWithBonus(memData, includeSupporter, out var atk, out _);
        return atk;
    }

    public static int GetHpValWithBonus(MemberData memData, bool includeSupporter)
    {
        GetStatusValWithBonus(memData, includeSupporter, out _, out var hp);
        return hp;
    }

    public static bool IsHomeBounsAvailable(charaParameter? baseChara, charaParameter? targetChara) =>
        baseChara is not null && targetChara is not null
        && IsHomeBounsAvailable(baseChara.home, targetChara.home, baseChara.battle_home, targetChara.battle_home);

    /// <summary>
    /// Either home of one side may match either home of the other, but the base's battle home
    /// counts only above 0. Homes 3 and 7 against a target home of 7 match through the battle home.
    /// </summary>
    public static bool IsHomeBounsAvailable(int baseHome, int targetHome, int baseBattleHome, int targetBattleHome) =>
        baseHome == targetHome || baseHome == targetBattleHome
        || baseBattleHome > 0 && (baseBattleHome == targetHome || baseBattleHome == targetBattleHome);

    public static bool IsCWBonusCheck(charaParameter? charaParam, charaParameter? supCharaParam) =>
        charaParam is not null && supCharaParam is not null && IsCWBonusCheck(charaParam.cid, supCharaParam.home);

    public static bool IsCWBonusCheck(int charaId, int home) => DataManager.crossworldAbility.GetXWRAblity(charaId, home) != 0;

    /// <summary>Whether the supporter can teach its skill to the member.</summary>
    public static bool IsDenjuCheck(charaParameter? charaParam, charaParameter? supCharaParam) =>
        charaParam is { isDenjuFrom: true } && supCharaParam is { isDenjuTo: true } && charaParam.jobtype == supCharaParam.jobtype;

    /// <summary>
    /// The argument types pick the lookup: an int is a character id, a long the index of an owned
    /// card. A card index narrowed to int would be looked up as a character.
    /// </summary>
    public static bool IsDenjuCheck(int charaId, int supId) => IsDenjuCheck(DataManager.chara.get(charaId), DataManager.chara.get(supId));
    public static bool IsDenjuCheck(long charaIdx, long supIdx) => IsDenjuCheck(CharaOfCard(charaIdx), CharaOfCard(supIdx));
    public static bool IsDenjuCheck(long charaIdx, int supId) => IsDenjuCheck(CharaOfCard(charaIdx), DataManager.chara.get(supId));

    /// <summary>
    /// An index of 0 or less means no card; the resulting null makes the teaching check false.
    /// </summary>
    static charaParameter? CharaOfCard(long cardIdx) => cardIdx > 0 ? Player.GetCardInfoByIndex(cardIdx)?.cacheCharaParameter : null;

    static bool IsActiveSupporter(MemberData data, List<MemberData> party, int cost, int availableCost)
    {
        if (data.cardInfo is not { lv: >= _supporterReqLv } card || HasCharacter(party, Seat.Member, card.ID, sameVerOnly: true))
            return false;
        // A card that supports in this party already stays available before the duplicate and cost
        // checks are reached, even when the remaining cost is too small.
        if (HasCard(party, Seat.Supporter, card.idx))
            return true;
        // A second card of a character that supports already may only take the first one's place.
        if (HasCharacter(party, Seat.Supporter, card.ID, sameVerOnly: true) && !IsSameCharacter(_supporterBase?._supporterCharaId ?? 0, card.ID))
            return false;
        // A cost equal to what is left still fits.
        return availableCost < 0 || availableCost >= cost;
    }
}
