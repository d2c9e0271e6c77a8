using static Veylorn.PurchaseDelegate;

namespace Veylorn;

/// <summary>
/// The store of a game that runs its own server. It takes no money and asks for no payment data. An order's id is its
/// receipt, and lies in a file of the player's until the server has delivered it.
/// </summary>
public sealed class PracticeStore : IStore
{
    const string Question = "這是練習商店，不會收取任何費用。要取得嗎？";

    StoreProduct[] _products = [];

    public PurchasePlugin.Status ProductRequest { get; private set; }
    public StoreError? Error { get; set; }

    public IReadOnlyList<StoreTransaction> Pending => !File.Exists(OrderFile) ? []
        : [.. File.ReadLines(OrderFile).Select(static line => line.Split(' ') is [{ Length: > 0 } id, var product] ? Order(id, product) : null).OfType<StoreTransaction>()];

    static string OrderFile => Path.Combine(FileLoader.GetDocumentsPath(), $"practice-orders-{DataManager.session.uid}.txt");

    public void RequestProducts(string[] productIds)
    {
        ProductRequest = PurchasePlugin.Status.None;
        DataManager.accessor.GetPracticeProducts((result, products) =>
        {
            _products = Array.FindAll(products, product => productIds.Contains(product.Id));
            ProductRequest = result == DP_RESULT.OK ? PurchasePlugin.Status.Success : PurchasePlugin.Status.Fail;
        });
    }

    public StoreProduct? Find(string productId) => Array.Find(_products, product => product.Id == productId);

    // Only the system's window lies over the shop's progress icon.
    public void Buy(string productId, string accountTag) => SequenceManager.SetErrorWindow(yes =>
    {
        if (yes)
            DataManager.accessor.OrderPracticeProduct((result, id) => Conclude(result == DP_RESULT.OK && id != "" && Save([.. Pending, Order(id, productId)])), productId);
        else
            Conclude(isOrdered: false);
    }, Question, "是", "否");

    public void Finish(StoreTransaction transaction) => Save(Pending.Where(order => order.Id != transaction.Id));

    /// <summary>Orders live on that server alone: one that is lost there would come back at each login for ever.</summary>
    public void Disown(StoreTransaction transaction) => Finish(transaction);

    static StoreTransaction Order(string id, string productId) => new(id, productId, Receipt: id, Signature: "");

    static void Conclude(bool isOrdered) => SetPurchaseStatus(isOrdered ? ePurchaseStatus.PurchasingWait : ePurchaseStatus.Failed);

    /// <summary>Whole or not at all. An order that can't be noted stays open on the server, and comes again with the next try.</summary>
    static bool Save(IEnumerable<StoreTransaction> orders)
    {
        try
        {
            Directory.CreateDirectory(FileLoader.GetDocumentsPath());
            File.WriteAllLines(OrderFile + ".new", orders.Distinct().Select(static order => $"{order.Id} {order.ProductId}"));
            File.Move(OrderFile + ".new", OrderFile, overwrite: true);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            DebugUtils.LogError($"The store's orders can't be saved: {e.Message}");
            return false;
        }
    }
}
