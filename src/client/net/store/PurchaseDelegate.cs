namespace Veylorn;

/// <summary>The one purchase in progress. The shops look at it once a frame.</summary>
public static class PurchaseDelegate
{
    public enum ePurchaseStatus { None, Purchasing, PurchasingWait, Success, Failed, ServerError }

    // A product that is listed but must not be sold bears this mark before its title.
    const string DisabledMark = "[Disable]";

    static ePurchaseStatus _status;
    static int _toCommit;

    /// <summary>Asks the store for titles and prices.</summary>
    public static void DownloadProducts(string[] list)
    {
        if (NativePlugin.IsConnectNetwork())
            PurchasePlugin.Store.RequestProducts(list);
    }

    /// <summary>The store has answered, if only with a refusal.</summary>
    public static bool IsDownloadComplete() => PurchasePlugin.Store.ProductRequest != PurchasePlugin.Status.None;

    public static string? GetTitle(string itemName) => PurchasePlugin.Store.Find(itemName)?.Title;
    public static string? GetPrice(string itemName) => PurchasePlugin.Store.Find(itemName)?.Price;
    public static string? GetContent(string itemName) => PurchasePlugin.Store.Find(itemName)?.Content;

    public static bool IsEnable(string itemName) =>
        GetTitle(itemName) is { } title && !(title.Length > DisabledMark.Length && title.StartsWith(DisabledMark, StringComparison.Ordinal));

    public static void Buy(string itemName, string obfuscatedAccountId)
    {
        PurchasePlugin.clearIAPError();
        if (NativePlugin.IsConnectNetwork())
        {
            _status = ePurchaseStatus.Purchasing;
            PurchasePlugin.ForgetConsumed();
            PurchasePlugin.Store.Buy(itemName, obfuscatedAccountId);
            return;
        }
        _status = ePurchaseStatus.Failed;
        SequenceManager.SetErrorWindow(null, "ネットワークに接続されていません。", "OK");
    }

    public static ePurchaseStatus GetPurchaseStatus() => _status;
    public static void ResetPurchaseStatus() => _status = ePurchaseStatus.None;

    /// <summary>A refusal by the server stays until the next purchase or commit: of several receipts, one bad one must be seen.</summary>
    public static void SetPurchaseStatus(ePurchaseStatus stat)
    {
        if (_status != ePurchaseStatus.ServerError)
            _status = stat;
    }

    /// <summary>Sends the receipts of all paid transactions to the game's server.</summary>
    public static void ExecTransactionCommit()
    {
        PurchasePlugin.clearIAPError();
        PurchasePlugin.ForgetConsumed();
        _status = ePurchaseStatus.PurchasingWait;
        var paid = PurchasePlugin.Store.Pending.ToArray();
        _toCommit = paid.Length;
        foreach (var transaction in paid)
            DataManager.accessor.FinishPurchase(transaction.Id);
    }

    /// <summary>How many receipts the server has not accepted yet.</summary>
    public static int GetCommitingNum() => _toCommit;

    internal static void Committed() => _toCommit--;
}
