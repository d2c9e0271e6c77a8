namespace Veylorn;

/// <summary>A computer without a store: there is nothing to buy, and nobody is charged.</summary>
sealed class NoStore : IStore
{
    public PurchasePlugin.Status ProductRequest { get; private set; }
    public StoreError? Error { get; set; }
    public IReadOnlyList<StoreTransaction> Pending => [];

    public void RequestProducts(string[] productIds) => ProductRequest = PurchasePlugin.Status.Fail;
    public StoreProduct? Find(string productId) => null;
    public void Buy(string productId, string accountTag) => PurchaseDelegate.SetPurchaseStatus(PurchaseDelegate.ePurchaseStatus.Failed);
    public void Finish(StoreTransaction transaction) { }
}
