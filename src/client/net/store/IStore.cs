namespace Veylorn;

/// <summary>A product as the store offers it, in the player's language and currency.</summary>
public sealed record StoreProduct(string Id, string Title, string Price, string Content);

/// <summary>A product that is paid for. It stays with the store until the game's server has accepted the receipt.</summary>
public sealed record StoreTransaction(string Id, string ProductId, string Receipt, string Signature);

public sealed record StoreError(string Message, int Code, int Response, int Total);

/// <summary>
/// The store that takes the player's money. It reports a payment, or the end of one, through
/// <see cref="PurchaseDelegate.SetPurchaseStatus"/>.
/// </summary>
public interface IStore
{
    PurchasePlugin.Status ProductRequest { get; }
    StoreError? Error { get; set; }
    IReadOnlyList<StoreTransaction> Pending { get; }

    void RequestProducts(string[] productIds);
    StoreProduct? Find(string productId);

    /// <param name="accountTag">Tells the server for whom the product was bought.</param>
    void Buy(string productId, string accountTag);

    void Finish(StoreTransaction transaction);

    /// <summary>The server doesn't know the order. Whoever has taken money for it keeps it, and asks again.</summary>
    void Disown(StoreTransaction transaction) { }
}
