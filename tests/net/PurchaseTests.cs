/*
 * Follows a payment from the store through the server's booking to the status that the player
 * sees. Buy leaves a transaction pending in the store, ExecTransactionCommit sends it to the
 * scripted server, and the answer decides whether the store may forget it. The store and the
 * purchase status are static, so each test sets its own store if it needs one, and Dispose puts
 * both back.
 */
using static Veylorn.PurchaseDelegate;

namespace Veylorn.Tests;

public class PurchaseTests : NetTest
{
    sealed class TestStore : IStore
    {
        public readonly List<StoreTransaction> Paid = [];

        public PurchasePlugin.Status ProductRequest { get; private set; }
        public StoreError? Error { get; set; }
        /// <summary>
        /// Pending is the list itself and not a copy, so Finish changes what the next commit finds.
        /// </summary>
        public IReadOnlyList<StoreTransaction> Pending => Paid;

        public void RequestProducts(string[] productIds) => ProductRequest = PurchasePlugin.Status.Success;
        /// <summary>
        /// Each id but "unknown" has a product, even one that carries a mark, so a refusal of a
        /// marked id comes from the mark.
        /// </summary>
        public StoreProduct? Find(string productId) => productId == "unknown" ? null : new(productId, productId, "NT$30.00", "");
        public void Finish(StoreTransaction transaction) => Paid.Remove(transaction);

        /// <summary>
        /// The payment succeeds at once. The status stays at PurchasingWait because the server has
        /// not booked it yet.
        /// </summary>
        public void Buy(string productId, string accountTag)
        {
            Paid.Add(new("t1", productId, "receipt", "signature"));
            SetPurchaseStatus(ePurchaseStatus.PurchasingWait);
        }
    }

    /// <summary>
    /// Field initialisers run before the base constructor, so this holds the store as it was before
    /// the test began.
    /// </summary>
    readonly IStore _usual = PurchasePlugin.Store;

    public override void Dispose()
    {
        PurchasePlugin.Store = _usual;
        // A failed status would otherwise last into the next test, since it does not give way to a
        // new wait.
        ResetPurchaseStatus();
        base.Dispose();
    }

    [Fact]
    public void A_computer_without_a_store_refuses_at_once()
    {
        // No store is set here, so the usual one answers, and the download counts as complete
        // without a single frame in between.
        DownloadProducts(["stone"]);
        Assert.True(IsDownloadComplete());
        Buy("stone", "");
        Assert.Equal((ePurchaseStatus.Failed, null, 0), (GetPurchaseStatus(), GetTitle("stone"), PurchasePlugin.GetPurchaseItemNum()));
    }

    /// <summary>
    /// Results 0 and 1405 both count as booked, while 1401 leaves the payment with the store. The
    /// product's ending chooses the path, and its case matters: "points.rew" goes to android_rew,
    /// "points.REW" to android_gpbl.
    /// </summary>
    [Theory]
    [InlineData("stone", 0, "/purchase/android_gpbl", ePurchaseStatus.Success)]
    [InlineData("stone", 1405, "/purchase/android_gpbl", ePurchaseStatus.Success)]
    [InlineData("stone", 1401, "/purchase/android_gpbl", ePurchaseStatus.ServerError)]
    [InlineData("points.rew", 0, "/purchase/android_rew", ePurchaseStatus.Success)]
    [InlineData("points.REW", 0, "/purchase/android_gpbl", ePurchaseStatus.Success)]
    public void The_store_forgets_a_payment_when_the_server_has_booked_it(string product, int result, string path, ePurchaseStatus status)
    {
        var store = new TestStore();
        PurchasePlugin.Store = store;
        Script = _ => $$"""{"res":{{result}}}""";
        Buy(product, "tag");
        ExecTransactionCommit();
        WaitUntil(() => GetPurchaseStatus() != ePurchaseStatus.PurchasingWait);

        var isBooked = status == ePurchaseStatus.Success;
        // A booked payment leaves nothing in the store and nothing to commit; a refused one is
        // still there in both counts, ready for another try.
        Assert.Equal((status, isBooked ? 0 : 1, isBooked ? 0 : 1), (GetPurchaseStatus(), store.Paid.Count, GetCommitingNum()));
        Assert.Equal(isBooked ? [product] : [], PurchasePlugin.GetPurchaseItemConsumedProductIds());
        Assert.Equal(path, Server.Calls[0].Name);
        Assert.StartsWith("data=receipt&sig=signature&gpbl_ver=7.0.0&nature=", Server.Calls[0].Form);

        // A success gives way to the next purchase, but ServerError stands when a new wait is set
        // over it.
        SetPurchaseStatus(ePurchaseStatus.PurchasingWait);
        Assert.Equal(isBooked ? ePurchaseStatus.PurchasingWait : ePurchaseStatus.ServerError, GetPurchaseStatus());
    }

    [Fact]
    public void A_payment_survives_a_lost_session()
    {
        PurchasePlugin.Store = new TestStore();
        Script = _ => """{"res":5}""";
        Buy("stone", "tag");
        ExecTransactionCommit();
        // Result 5 ends the session, which shows as a logged error. The script may change only
        // after that, or the first commit could already get the good answer.
        WaitUntil(() => Errors.Any(error => error.Contains("ReturnToTitle")));
        Script = _ => """{"res":0}""";
        // There is no second Buy: this commit succeeds only if the store still holds the payment
        // from before.
        ExecTransactionCommit();
        WaitUntil(() => GetPurchaseStatus() == ePurchaseStatus.Success);
    }

    [Fact]
    public void An_order_that_the_practice_stores_server_has_lost_is_told_of_once()
    {
        // The player's number is part of the name of the order file, so 7 here must match
        // "practice-orders-7.txt" below.
        DataManager.session.uid = 7;
        PurchasePlugin.Store = new PracticeStore();
        File.WriteAllText(Path.Combine(FileLoader.GetDocumentsPath(), "practice-orders-7.txt"), "ab12 stone\n");
        Script = _ => """{"res":1406}""";
        ExecTransactionCommit();
        // Result 1406 ends in ServerError, yet the order is gone afterwards, so the next commit
        // does not report it again.
        WaitUntil(() => GetPurchaseStatus() == ePurchaseStatus.ServerError);
        Assert.Empty(PurchasePlugin.Store.Pending);
    }

    /// <summary>
    /// The mark stops a sale when a name follows it. "[Disable]" alone is an id like others, and
    /// "unknown" fails because the store finds no product.
    /// </summary>
    [Theory]
    [InlineData("[Disable]", true)]
    [InlineData("[Disable]stone", false)]
    [InlineData("unknown", false)]
    public void A_marked_product_is_not_sold(string product, bool isSold)
    {
        PurchasePlugin.Store = new TestStore();
        Assert.Equal(isSold, IsEnable(product));
    }
}
