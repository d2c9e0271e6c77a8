namespace Veylorn;

/// <summary>The item master, and the names, units and icons of everything that an item reference can name.</summary>
public sealed partial class daItem
{
    /// <summary>The party cost that the silver and the gold cost-raising items lead up to.</summary>
    public const int CostUpSilverNum = 130, CostUpGoldNum = 150;

    public const string RandomBoxIconName = "Main_Icon01_RandomBox";
    public const string StoneName = "精靈石";

    public enum IconSize { Size_S, Size_M, Max }

    readonly MasterList<ItemDesc> _items = new(item => item.item_id);

    public static string AssetBundlePath => "Bundle/Item";

    public ItemDesc[]? itemlist => _items.Rows;

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        _items.Publish(Json.ReadRows<ItemDesc>(dic, "itemlist"));

    public void clear() => _items.Clear();

    public ItemDesc? find(int id) => _items.Find(id);

    public string GetName(int id) => find(id)?.name ?? "這個道具";

    public string GetUnit(int id) => find(id)?.unit ?? "個";

    public static string GetIconName(int item_id, IconSize size) =>
        $"Main_Icon01_{item_id:D2}_{(size == IconSize.Size_S ? "02" : "01")}";

    public static bool IsArcanaItem(int itemCode) => IsBetween(itemCode, ItemCode.ARCANA_ITEM_START, ItemCode.ARCANA_ITEM_MAX);

    public static bool IsExpansionItem(int itemCode) => IsBetween(itemCode, ItemCode.EXPANSION_ITEM_START, ItemCode.EXPANSION_ITEM_MAX);

    public static bool IsHeadQuartersItem(int itemCode) => IsBetween(itemCode, ItemCode.HQ_ITEM_START, ItemCode.HQ_ITEM_MAX);

    /// <summary>The icon comes from the bundles under <see cref="AssetBundlePath"/>, not from the atlas.</summary>
    public static bool IsAssetBundleIconItem(int itemCode) => IsExpansionItem(itemCode) || IsHeadQuartersItem(itemCode);

    /// <summary>The special ticket of a lottery bar.</summary>
    public static ItemCode GetSpTicketFromBarId(int barId) =>
        barId is >= 1 and <= 35 ? ItemCode.SP_TICKET_01 - 1 + barId : ItemCode.UNDEFINED;

    static bool IsBetween(int itemCode, ItemCode first, ItemCode last) => itemCode >= (int)first && itemCode <= (int)last;
}
