/*
 * Turns a stored party form into cards and works out from them the cost, the entry checks and the
 * event rates. The constructor looks the cards up once; the totals and checks are computed from
 * those slots on each read, against the current player, search and event data. The entry checks
 * are independent of each other, so a caller has to ask for each one it needs. The helper is not
 * part of the slots and is passed in where a rate should include it.
 */
using static Veylorn.ClientData;

namespace Veylorn;

/// <summary>One of the player's parties as it would set out, with its totals and what may keep it at home.</summary>
public sealed class PartyLineup
{
    public readonly record struct Slot(CardInfo? Card, CardInfo? Supporter);

    public PartyLineup(PartyForm form)
    {
        var (player, hasSupporters) = (DataManager.user.player, PartyManager.IsSupporterSkillOpen());
        Form = form;
        // Cards and supporters are paired by position, so both lists must keep main before sub. A
        // place whose card is not found becomes an empty slot and its supporter is dropped too;
        // while the supporter skill is closed, supporters are left out and so cost nothing.
        Slots = [.. form.mainForm.Concat(form.subForm).Zip(form.supMainForm.Concat(form.supSubForm), (card, supporter) =>
            player?.GetCardInfoByIndex(card) is { } member ? new Slot(member, hasSupporters && supporter >= 1 ? player.GetCardInfoByIndex(supporter) : null) : default)];
    }

    public PartyForm Form { get; }

    /// <summary>Four main slots, then two sub slots.</summary>
    public Slot[] Slots { get; }

    /// <summary>
    /// Empty slots are skipped, so positions here do not match those in Slots.
    /// </summary>
    public IEnumerable<CardInfo> Cards => Slots.Select(slot => slot.Card).OfType<CardInfo>();

    /// <summary>With the supporters, without the helper.</summary>
    public int TotalCost => Slots.Sum(slot => (slot.Card?.cacheCharaParameter?.cost ?? 0) + (slot.Supporter?.cacheCharaParameter?.sup_cost ?? 0));

    /// <summary>
    /// Without a player the limit is null, and comparing with null gives false, so entry is
    /// refused.
    /// </summary>
    public bool IsCostEntryOK => TotalCost <= DataManager.user.player?.nowMaxCost();

    /// <summary>
    /// The hero is checked along with cards and supporters. Empty places give null, which
    /// IsCharaSearching counts as not searching.
    /// </summary>
    public bool IsSearchEntryOK =>
        !Slots.SelectMany(slot => new[] { slot.Card?.ID, slot.Supporter?.ID }).Append(Form.heroForm)
            .Any(IsCharaSearching);

    public bool IsLimitEntryOK(LimitBattleData[]? rules) =>
        IsEnterableByQuestLimit(rules, TotalCost, [.. Cards.Select(card => card.cacheCharaParameter).OfType<charaParameter>()]);

    /// <summary>
    /// All rules must pass, so null or no rules let the party in. The newgeneration rule is tested
    /// before param because it needs none; other rules without a param pass. An empty member list
    /// meets each members.All test, so emptiness has to be caught elsewhere. Borders are inclusive:
    /// with a cost border of 50, a total of 50 passes and 51 fails.
    /// </summary>
    public static bool IsEnterableByQuestLimit(LimitBattleData[]? rules, int totalCost, charaParameter[] members) => (rules ?? []).All(rule =>
        rule.category == LimitBattleType.newgeneration ? members.All(one => one.isDenjuFrom) : rule.param is not { } limit || (rule.category, limit.compare) switch
        {
            (LimitBattleType.cost, _) => totalCost <= limit.border,
            (LimitBattleType.job, _) => members.All(one => limit.enable_jobs?.Contains((int)one.jobtype) ?? false),
            (LimitBattleType.rarity, LimitParamType.only) => members.All(one => one.rarity == limit.rarity),
            (LimitBattleType.rarity, _) => members.All(one => one.rarity <= limit.rarity),
            (LimitBattleType.characost, LimitParamType.only) => members.All(one => one.cost == limit.border),
            (LimitBattleType.characost, LimitParamType.under) => members.All(one => one.cost <= limit.border),
            (LimitBattleType.characost, _) => members.All(one => one.cost >= limit.border),
            (LimitBattleType.home, LimitParamType.only) =>
                members.All(one => limit.home is { } homes && (homes.Contains(one.home) || limit.is_ref_battle_home && homes.Contains(one.battle_home))),
            (LimitBattleType.home, LimitParamType.under or LimitParamType.over) => PartyManager.CheckLimitBattleHomeCompare(limit, members, limit.is_ref_battle_home),
            (LimitBattleType.home, _) => PassUnknown($"Invalid LimitParamType : {limit.compare}"),
            _ => rule.IsPowerUp || PassUnknown($"Invalid LimitBattleType : {rule.category}"),
        });

    /// <summary>In percent.</summary>
    public int GetUzuUpRate(FriendInfo? helper) =>
        DataManager.clientData.battleType != BattleType.Uzu || DataManager.Uzu.selectedInfo is not { } stage ? 0
        : Cards.Append(helper?.card).OfType<CardInfo>()
            .Sum(card => (card.cacheCharaParameter?.home == stage._home ? stage._homeRate : 0) + (card.IsUzuAbility() ? card.getUzuAbilityPoint() : 0));

    public int GetNewRaidBellRate(FriendInfo? helper) => GetNewRaidRate(DataManager.gameinfo.new_raid?._belPtSpCards, helper);
    public int GetNewRaidSmashRate(FriendInfo? helper) => GetNewRaidRate(DataManager.gameinfo.new_raid?._smashPtSpCards, helper);

    /// <summary>In percent. The helper counts without limit breaks.</summary>
    public int GetNewRaidRate(NewRaidBellSmashPtSpCards[]? table, FriendInfo? helper)
    {
        // A missing helper enters as ID 0.
        var members = Cards.Select(card => (card.ID, Breaks: card.limit_break)).Append((ID: helper?.card?.ID ?? 0, Breaks: 0)).ToList();
        // Starts from 100, which means no bonus. With rates 10, 20 and 30 in one row, a listed
        // member with 5 limit breaks is clamped to the last and adds 30, a listed helper adds 10,
        // and the result is 140. A card listed in several rows adds up across them.
        return (int)(100 + (table ?? []).Where(row => row is { _cards.Length: > 0, _rateList.Length: > 0 }).Sum(row =>
            members.Where(one => row._cards!.Contains(one.ID)).Sum(one => row._rateList![Math.Clamp(one.Breaks, 0, row._rateList.Length - 1)])));
    }

    static bool IsCharaSearching(int? cid) => cid > 0 && DataManager.search.IsSearchingCharacterId(cid.Value, isSameVerOnly: true);

    /// <summary>
    /// Returns true so that a rule kind this client does not know is logged but does not bar the
    /// party.
    /// </summary>
    static bool PassUnknown(string message)
    {
        DebugUtils.LogError(message);
        return true;
    }
}
