/*
 * Narrows a list of characters by text or by filters, then sorts it into a new list. The tab of
 * the query decides which of the two applies, so a text search ignores the filters and any other
 * tab keeps everybody. Passes joins the groups of filters, and Matches tests one filter against
 * one character.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Which characters the list of biographies shows, and in which order.</summary>
public static class BiographiesFilter
{
    /// <summary>By the filters from <see cref="FilterType.Warrior"/> on.</summary>
    static readonly int[] Jobs = [0, 4, 1, 2, 3];

    public static List<charaParameter> GetFilterSortList(List<charaParameter> all, CardQuery query)
    {
        IEnumerable<charaParameter> list = query.Tab switch
        {
            FilterCategoryType.Filter_TextSearch => FilterCharaTextSearch([.. all], query.Word),
            FilterCategoryType.Filter_Normal => all.Where(chara => Passes(chara, query)),
            _ => all,
        };
        // OrderBy and OrderByDescending are both stable, so equal keys keep their incoming order
        // either way. Without one of these three sorts the order setting has no effect.
        return query.Sort switch
        {
            SortType.Favor => By(chara => DataManager.charaFavorLv.getCharaFavorVal(chara.cid)),
            SortType.Rarity => By(chara => chara.rarity),
            SortType.Name => By(chara => chara.name),
            _ => [.. list],
        };

        List<charaParameter> By<T>(Func<charaParameter, T> key) => [.. query.Order == SortOrder.Ascending ? list.OrderBy(key) : list.OrderByDescending(key)];
    }

    /// <summary>
    /// Filters of one group are alternatives, while the groups, homes and presents must all agree;
    /// whatever has nothing chosen lets everybody through. The battle home counts only if the query
    /// includes it.
    /// </summary>
    static bool Passes(charaParameter chara, CardQuery query) =>
        Enum.GetValues<FilterGroup>().Where(group => group < FilterGroup.PresentItem && group is not (FilterGroup.Location or FilterGroup.KizunaAbility))
            .Select(group => GetNormalFilterTypeList(group, query.Filters)).All(types => types.Length == 0 || types.Any(type => Matches(chara, type)))
        && (query.Homes.Count == 0 || query.Homes.Contains(chara.home) || query.IsBattleHomeIncluded && query.Homes.Contains(chara.battle_home))
        && (query.Presents.Count == 0 || CheckFilterPresentItem(chara.cid, query.Presents));

    /// <summary>
    /// Both ranges rely on consecutive enum values: the filter right after Warrior takes Jobs[1]
    /// and so wants job type 4, and the one two after Rarity_5 wants rarity 3. A filter without a
    /// case matches nobody.
    /// </summary>
    static bool Matches(charaParameter chara, FilterType type) => type switch
    {
        >= FilterType.Warrior and <= FilterType.Healer => (int)chara.jobtype == Jobs[type - FilterType.Warrior],
        >= FilterType.Rarity_5 and <= FilterType.Rarity_1 => chara.rarity == 5 - (type - FilterType.Rarity_5),
        FilterType.CharaGoods_Receivable => UserHeadquarterInterior.IsReceivableCharaGoodsInVersions(chara.cid),
        FilterType.CharaGoods_ExistNotRelease => !UserHeadquarterInterior.IsCharaGoodsAllOwnedInVersions(chara.cid),
        FilterType.CharaGoods_AllReleased => UserHeadquarterInterior.IsCharaGoodsAllOwnedInVersions(chara.cid),
        FilterType.GroupExpansion_Awaken => IsComplete(chara),
        FilterType.GroupExpansion_NotAwake => !IsComplete(chara),
        _ => false,
    };

    static bool IsComplete(charaParameter chara) => DataManager.user.player!.IsGroupExpansionLvMax(DataManager.chara.getSrcOrOwnCharaId(chara.cid));
}
