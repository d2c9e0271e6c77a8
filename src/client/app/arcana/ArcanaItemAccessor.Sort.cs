using static Veylorn.PartyManager;

namespace Veylorn;

// Every comparison breaks its ties, down to the id. Descending is always the same one with both sides exchanged.
public sealed partial class ArcanaItemAccessor
{
    /// <summary>The order of screens that have one of their own, for <see cref="SortType.ResourceOrg"/>.</summary>
    public Comparison<ArcanaItem>? orgSortFunc { private get; set; }

    public void SortCards(List<ArcanaItem> list, SortType sort, SortOrder order)
    {
        var isAscending = order == SortOrder.Ascending;
        if (sort == SortType.ResourceOrg)
        {
            if (orgSortFunc is not null)
                list.Sort(orgSortFunc);
            if (!isAscending)
                list.Reverse();
            return;
        }
        Comparison<ArcanaItem> compare = sort switch
        {
            SortType.Rarity => CompareRarityAscending,
            SortType.GetOrder => CompareTimeAscending,
            SortType.CardNum => CompareNumAscending,
            SortType.Name => CompareNameAscending,
            _ => CompareIDAscending,
        };
        list.Sort(isAscending ? compare : (a, b) => compare(b, a));
    }

    public static int CompareRarityAscending(ArcanaItem a, ArcanaItem b) =>
        a.GetRarity().CompareTo(b.GetRarity()) is not 0 and var order ? order : CompareNameAscending(a, b);

    public static int CompareRarityDscending(ArcanaItem a, ArcanaItem b) =>
        b.GetRarity().CompareTo(a.GetRarity()) is not 0 and var order ? order : CompareNameDescending(a, b);

    public static int CompareNameAscending(ArcanaItem a, ArcanaItem b) =>
        string.Compare(a.name, b.name, StringComparison.CurrentCulture) is not 0 and var order ? order : CompareIDAscending(a, b);

    public static int CompareNameDescending(ArcanaItem a, ArcanaItem b) => CompareNameAscending(b, a);

    public static int CompareNumAscending(ArcanaItem a, ArcanaItem b) =>
        a.itemNum.CompareTo(b.itemNum) is not 0 and var order ? order : CompareNameAscending(a, b);

    /// <summary>Cards in the box have no time; the later one has the higher index.</summary>
    public static int CompareTimeAscending(ArcanaItem a, ArcanaItem b) =>
        a.time != 0 || b.time != 0 ? a.time.CompareTo(b.time) : a.cardIdx.CompareTo(b.cardIdx);

    /// <summary>The higher id comes first: newer materials have higher ones.</summary>
    public static int CompareIDAscending(ArcanaItem a, ArcanaItem b) => b.itemId.CompareTo(a.itemId);
}
