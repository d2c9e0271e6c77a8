namespace Veylorn;

/// <summary>The paid products: the server says which there are, the store what they are called and cost.</summary>
static class StoreCatalog
{
    public static bool IsCurrent => DataManager.shop.purchase?.validtime >= DataManager.getServerTime();

    /// <summary>Those that the store knows, and the trials.</summary>
    public static IEnumerable<shopStoneInfo> Products =>
        (DataManager.shop.purchase?.list ?? []).Where(static row => row.IsTrial() || PurchaseDelegate.GetTitle(row.id) is not null);

    /// <summary>Always ends. Without an answer the list is the one held, or none.</summary>
    public static IEnumerator WaitServerList(bool force)
    {
        if (!force && IsCurrent)
            yield break;
        var isAnswered = false;
        DataManager.accessor.checkStoneList(_ => isAnswered = true);
        yield return Wait.For(() => isAnswered);
    }

    /// <summary>Always ends: without a network the store would never answer, so it is not asked.</summary>
    public static IEnumerator WaitPurchase()
    {
        if (DataManager.shop.purchase is not { } held || !NativePlugin.IsConnectNetwork())
            yield break;
        PurchaseDelegate.DownloadProducts(held.GetItems());
        yield return Wait.For(PurchaseDelegate.IsDownloadComplete);
    }

    /// <summary>After a purchase its counts are no longer true.</summary>
    public static void Expire()
    {
        DataManager.shop.purchase?.validtime = 0;
        PanelItemShop.SetForceShopUpdate();
    }
}
