namespace Veylorn;

/// <summary>The shop that sells characters with their skills. Its table is read again only when its version has changed.</summary>
public sealed class daDestinyShop
{
    List<DestinyShopInfo>? _itemGroupList;

    /// <summary>The tabs and their offers, the most important first.</summary>
    public List<DestinyShopInfo>? GetShopInfos() => _itemGroupList;

    public void Clear() => _itemGroupList = null;

    public void CreateDestinyShopInfo(Dictionary<string, object?>? table)
    {
        // What is no object would become a tab without a name, or an offer of nothing.
        foreach (var tab in KeepObjects(table?.GetValueOrDefault("destiny_shop")))
            KeepObjects(((Dictionary<string, object?>)tab!).GetValueOrDefault("shop_data"));
        if (Json.ReadRows<DestinyShopInfo>(table, "destiny_shop") is not { } tabs)
            return;
        foreach (var tab in tabs)
        {
            tab.itemList = tab.itemList?.OrderByDescending(item => item.priority).ToArray();
            foreach (var item in tab.itemList ?? [])
                item.tabID = tab.tabID;
        }
        _itemGroupList = [.. tabs.OrderByDescending(tab => tab.tabPriority)];
    }

    static List<object?> KeepObjects(object? list)
    {
        var entries = list as List<object?> ?? [];
        entries.RemoveAll(static entry => entry is not Dictionary<string, object?>);
        return entries;
    }

    /// <summary>Fetches the table when it is out of date. Only then it answers true, and the callback comes.</summary>
    public bool CheckToUpdate(Action<DP_RESULT> callback)
    {
        if (DataManager.GetLocalMasterVersion("destinyshop") == DataManager.gameinfo.version?.destinyshop)
            return false;
        DataManager.accessor.StartRoutine(UpdateMasterDestinyShop(callback));
        return true;
    }

    /// <summary>Runs until the shop is filled. A failed request has no worker to report it, so its code is handed on here.</summary>
    public IEnumerator UpdateMasterDestinyShop(Action<DP_RESULT> callback)
    {
        DP_RESULT? answer = null;
        Task? worker = null;
        DataManager.accessor.GetMasterDestinyShop((result, fill) => (answer, worker) = (result, fill), callback);
        while (answer is null || worker is { IsCompleted: false })
            yield return null;
        if (worker is null)
            callback(answer.Value);
    }
}
