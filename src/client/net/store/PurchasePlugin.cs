namespace Veylorn;

/// <summary>The store's side of a purchase: products, paid transactions and their receipts.</summary>
public static class PurchasePlugin
{
    /// <summary>How the request for products ended.</summary>
    public enum Status { None, Success, Fail }

    public static IStore Store { get; set; } = new NoStore();

    static readonly List<string> Delivered = [];

    /// <summary>The products that the last commit delivered.</summary>
    public static string[] GetPurchaseItemConsumedProductIds() => [.. Delivered];
    internal static void ForgetConsumed() => Delivered.Clear();

    /// <summary>How many paid products the server has not delivered yet.</summary>
    public static int GetPurchaseItemNum() => Store.Pending.Count;

    public static string? GetProductID(string transactionId) => Find(transactionId)?.ProductId;
    public static string GetReceipt(string transactionId) => Find(transactionId)?.Receipt ?? "";
    public static string GetSignature(string transactionId) => Find(transactionId)?.Signature ?? "";

    /// <summary>The server has accepted the receipt; the store may forget the transaction.</summary>
    public static void FinishTransaction(string transactionId)
    {
        if (Find(transactionId) is not { } transaction)
            return;
        Store.Finish(transaction);
        Delivered.Add(transaction.ProductId);
        PurchaseDelegate.Committed();
    }

    /// <summary>The server doesn't know the receipt.</summary>
    public static void DisownTransaction(string transactionId)
    {
        if (Find(transactionId) is { } transaction)
            Store.Disown(transaction);
    }

    public static bool isIAPError() => Store.Error is not null;
    public static string getIAPErrorMessage() => Store.Error?.Message ?? "";
    public static int getIAPErrorCode() => Store.Error?.Code ?? 0;
    public static int getIAPErrorCodeResponse() => Store.Error?.Response ?? 0;
    public static int getIAPErrorTotal() => Store.Error?.Total ?? 0;
    public static void clearIAPError() => Store.Error = null;

    static StoreTransaction? Find(string id) => Store.Pending.FirstOrDefault(transaction => transaction.Id == id);
}
