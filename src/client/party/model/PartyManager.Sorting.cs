using System.Runtime.InteropServices;

namespace Veylorn;

// The orders of card lists. Each card's rank is worked out once, since figures with their bonuses are dear to ask for.
public sealed partial class PartyManager
{
    /// <summary>Where cards that are no characters stand in an order that only characters have.</summary>
    const int NoCharacterKey = 100;

    /// <summary>The place of each kind of card among materials.</summary>
    static ReadOnlySpan<int> s_orderArray => [0, 3, 2, 1, 4];

    /// <summary>Lower ranks come first. The box index decides last, so that equal cards don't change places between two looks.</summary>
    readonly record struct Rank(long Key, int Second, int Level, int CharaId, long CardIdx) : IComparable<Rank>
    {
        public int CompareTo(Rank other) =>
            Key != other.Key ? Key.CompareTo(other.Key)
            : Second != other.Second ? Second.CompareTo(other.Second)
            : Level != other.Level ? Level.CompareTo(other.Level)
            : CharaId != other.CharaId ? CharaId.CompareTo(other.CharaId)
            : CardIdx.CompareTo(other.CardIdx);
    }

    /// <param name="partyIdx">The party for which the list is shown: its supporters count. -1 for none.</param>
    public void SortCards(List<MemberData> org, SortType type, SortOrder order, int partyIdx = -1)
    {
        var sign = order == SortOrder.Ascending ? 1 : -1;
        var withSupporter = partyIdx >= 0;
        Sort(org, type switch
        {
            SortType.Party => ByParty(withSupporter ? partyIdx : PartyIndex),
            SortType.CardNum => ByCopies(org, sign),
            SortType.HP => ByKey(member => GetHpValWithBonus(member, withSupporter), sign, sign),
            SortType.ATK => ByKey(member => GetAtkValWithBonus(member, withSupporter), sign, sign),
            SortType.Favor => ByKey(member => DataManager.charaFavorLv.getCharaFavorVal(member.CharaId), sign, sign),
            SortType.Cost => ByKey(member => member.charaParam?.cost ?? 0, sign, sign),
            SortType.WeaponGage => ByKey(member => member.cardInfo is { type: CardType.Chara } card ? WeaponGrowthLeft(card) : sign * NoCharacterKey, sign),
            SortType.LimitBreak => ByKey(member => member.cardInfo is { type: CardType.Chara } card ? card.limit_break : sign * NoCharacterKey, sign),
            SortType.Total_Evaluation => ByTotal,
            _ => ByCommonKey(org, type, sign) ?? ByIndex(1),
        });
    }

    /// <summary>Orders candidates by what they would give to the member whose supporter is being chosen.</summary>
    public static void SortSupporter(List<MemberData> org, SortType type, SortOrder order)
    {
        var sign = order == SortOrder.Descending ? -1 : 1;
        var supported = _supporterBase?.charaParam;
        var teacher = supported is null ? -1 : DataManager.denjuMaster.Get(supported.cid)?.initiation ?? -1;
        Sort(org, type switch
        {
            SortType.HP => ByKey(member => Rates(member).Hp, sign),
            SortType.ATK => ByKey(member => Rates(member).Atk, sign),
            SortType.Cost => ByKey(member => member.charaParam?.sup_cost ?? 0, sign),
            SortType.Total_Evaluation => ByKey(member => Rates(member) is var (atk, hp) ? atk + hp : 0, -1),
            _ => ByCommonKey(org, type, sign) ?? ByIndex(-1),
        });

        (int Atk, int Hp) Rates(MemberData member) => GetSupportRates(supported, member.cardInfo, member.CharaId == teacher);
    }

    public static void SortResources(List<MemberData> org) => org.Sort(CompareResources);

    /// <summary>By kind, the rarest first, then by job.</summary>
    public static int CompareResources(MemberData a, MemberData b)
    {
        return RankOf(a).CompareTo(RankOf(b));

        static Rank RankOf(MemberData member) => (member.charaParam?.jobtype ?? member.cReinParam?.jobtype) is { } job
            ? new(s_orderArray[(int)member.cardInfo!.type], -member.cardInfo.rarity, (int)job, 0, 0)
            : new(s_orderArray[(int)member.cardInfo!.type], -member.cardInfo.rarity, -member.cardInfo.lv, member.CharaId, 0);
    }

    static void Sort(List<MemberData> list, Func<MemberData, Rank> rankOf)
    {
        var ranks = new Rank[list.Count];
        for (var i = 0; i < ranks.Length; i++)
            ranks[i] = rankOf(list[i]);
        ranks.AsSpan().Sort(CollectionsMarshal.AsSpan(list));
    }

    static Func<MemberData, Rank>? ByCommonKey(List<MemberData> list, SortType type, int sign)
    {
        if (type == SortType.Name && NameOrder(list) is var names)
            return member => new(sign * names[member._cardName], 0, 0, 0, member.CardIdx);
        return type switch
        {
            SortType.Lv => ByKey(_ => 0, sign, sign),
            SortType.Rarity => ByKey(member => member.GetRarity(), sign, sign),
            SortType.GetOrder => ByIndex(sign),
            _ => null,
        };
    }

    /// <summary>Equal keys go by level, then by character. A sign of -1 puts the highest first.</summary>
    static Func<MemberData, Rank> ByKey(Func<MemberData, int> key, int sign, int levelSign = -1) =>
        member => new(sign * (long)key(member), 0, levelSign * member.cardInfo!.lv, member.CharaId, member.CardIdx);

    static Func<MemberData, Rank> ByIndex(int sign) => member => new(sign * member.CardIdx, 0, 0, 0, 0);

    static Rank ByTotal(MemberData member)
    {
        GetStatusValWithBonus(member, includeSupporter: true, out var atk, out var hp);
        return new(-(atk + hp), -atk, -member.cardInfo!.lv, member.CharaId, member.CardIdx);
    }

    /// <summary>The copies of a character stand together, the most experienced first.</summary>
    static Func<MemberData, Rank> ByCopies(List<MemberData> list, int sign)
    {
        var (copies, names) = (list.CountBy(member => member.CharaId).ToDictionary(), NameOrder(list));
        return member => new(sign * copies[member.CharaId], names[member._cardName], member.CharaId, -member.cardInfo!.exp, member.CardIdx);
    }

    /// <summary>The card that is being replaced, this party, the other parties, then the rest with the newest first.</summary>
    Func<MemberData, Rank> ByParty(int partyIdx)
    {
        var places = new Dictionary<long, int> { [TargetMember?.CardIdx ?? -1] = 0 };
        foreach (var party in Enumerable.Range(0, MemberLists?.Length ?? 0).Prepend(partyIdx))
            foreach (var member in GetMemberList(party).FindAll(member => member.IsMember).OrderBy(member => member._type))
                places.TryAdd(member.CardIdx, places.Count);
        return member => new(places.GetValueOrDefault(member.CardIdx, int.MaxValue), 0, 0, 0, -member.CardIdx);
    }

    static Dictionary<string, int> NameOrder(List<MemberData> list) =>
        list.Select(member => member._cardName).Distinct().Order(StringComparer.CurrentCulture).Index().ToDictionary(name => name.Item, name => name.Index);

    static int WeaponGrowthLeft(CardInfo card) => card.GetCacheWeaponParam() is { } weapon
        ? weapon.attackMax + weapon.criticalMax + weapon.guardMax - card.weaponAttack - card.weaponCritical - card.weaponGuard
        : 0;
}
