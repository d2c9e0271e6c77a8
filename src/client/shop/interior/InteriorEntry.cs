namespace Veylorn;

/// <summary>A piece in one of the furniture lists. What the player owns of it and the time are looked up anew, so it is never out of date.</summary>
/// <param name="shopInfo">Null in the list of what is owned.</param>
public sealed record InteriorEntry(HeadquartersInteriorGroup Group, HeadquartersInteriorInfo Info, HeadquartersInteriorShop? shopInfo)
{
    static int Now => DataManager.getServerTime();

    /// <summary>One piece may be in several offers, so the shop goes by those.</summary>
    public int Id => shopInfo?.pid ?? Info.id;

    /// <summary>Negative for a kind that no tab shows.</summary>
    public int Tab => Group.type is >= 0 and < InteriorDefine.SetType.Max ? InteriorDefine.SetTypeDisplayIndices[(int)Group.type] : -1;
    public int ownedCount => DataManager.headquarters.userInterior.GetHeadquarterInteriorInfo(shopInfo?.id ?? Info.id)?.val ?? 0;
    public bool IsTimed => shopInfo is { end: >= 0 };
    public bool isTimeOut => IsTimed && shopInfo!.end < Now;
    public bool IsSoldOut => shopInfo is not null && ownedCount >= Info.limit;
    public bool isAvailable => !IsSoldOut && !isTimeOut;
    public bool hasNew => shopInfo is not null && HeadquartersManager.IsInteriorDispNewIcon(shopInfo, Now, ownedCount);
    public bool RaisesRank => shopInfo is not null && isAvailable && DataManager.headquarters.home is { IsRankMax: false } home && Info.growth_pt >= home.NextGrowthPoint;

    /// <summary>The offers that have begun.</summary>
    public static List<InteriorEntry> OnSale()
    {
        var tabs = DataManager.headquartersInteriorShop.interior_shop;
        if (tabs is null)
            DebugUtils.LogError("インテリアショップマスターデータが存在しません");
        var entries = new List<InteriorEntry>();
        foreach (var offer in (tabs ?? []).SelectMany(static tab => tab.shop_data ?? []).OfType<HeadquartersInteriorShop>().Where(static offer => offer.start <= Now))
        {
            if (DataManager.headquartersInterior.GetInteriorGroup(offer.group_id) is not { } group)
                continue;
            if (DataManager.headquartersInterior.GetInterior(offer.group_id, offer.variation_id) is { } info)
                entries.Add(new(group, info, offer));
            else
                DebugUtils.LogError(
                    $"マスターと一致しないインテリアショップデータ：tab_id:{offer.tab_id}, pid:{offer.pid}, id:{offer.id}, group_id:{offer.group_id}, variation_id:{offer.variation_id}");
        }
        return entries;
    }

    public static List<InteriorEntry> Owned()
    {
        var (master, entries) = (DataManager.headquartersInterior, new List<InteriorEntry>());
        foreach (var row in DataManager.headquarters.userInterior.interior ?? [])
        {
            if (master.GetInteriorGroup(row.group_id) is not { } group)
                continue;
            var info = master.GetInterior(row.group_id, row.variation_id);
            if (info is null)
                DebugUtils.LogError($"マスターと一致しないインテリア所持データ：id:{row.id}, group_id:{row.group_id}, variation_id:{row.variation_id}");
            if ((info ?? master.GetInteriorUniqueID(row.id)) is { } found)
                entries.Add(new(group, found, null));
            else
                DebugUtils.LogError($"インテリア情報取得失敗：id:{row.id}");
        }
        return entries;
    }
}
