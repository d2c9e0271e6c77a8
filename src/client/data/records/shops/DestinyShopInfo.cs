namespace Veylorn;

/// <summary>One tab of the destiny shop.</summary>
public sealed class DestinyShopInfo
{
    [JsonKey("shop_data")] public DestinyShopItemInfo[]? itemList;
    [JsonKey("shop_setting")] public DestinyShopTab? setting;
    [JsonKey("tab_id")] public int tabID;

    public string tabName => setting?.name ?? "";
    public int tabPriority => setting?.tab_priority ?? 0;
}

public sealed class DestinyShopTab
{
    public string name = "";
    public int tab_priority;
}

/// <summary>One offer; type, id, count and price go back to the server as they came.</summary>
public sealed class DestinyShopItemInfo
{
    public string type = "";
    public int id;
    public int val;
    public int price;
    public int priority;
    [JsonKey("pid")] public int pID;
    /// <summary>The skills that an offered character comes with.</summary>
    [JsonKey("hadskill")] public int[]? hadSkills;

    public int tabID { get; internal set; }
}
