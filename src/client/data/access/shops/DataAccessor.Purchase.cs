/*
 * Takes a paid transaction from the store to the server, and the server's verdict back to the
 * store. FinishPurchase posts the receipt through stonePurchase; the result then decides whether
 * the transaction is finished, disowned or left as it is. _nowTransactionID and _posting together
 * keep one transaction from being posted twice at the same time. Practice products are listed and
 * ordered by plain requests.
 */
namespace Veylorn;

// Paid products: the server must have booked a receipt before the store may forget it.
public sealed partial class DataAccessor
{
    /// <summary>
    /// The transaction posted last. It is emptied only by an answer, so on its own it does not
    /// prove that a posting still runs; _posting tells that.
    /// </summary>
    string _nowTransactionID = "";
    Routine? _posting;

    /// <summary>The store reports a paid transaction.</summary>
    public void FinishPurchase(string transactionId)
    {
        // One whose session ended on the way was never answered.
        if (transactionId == _nowTransactionID && _posting is { IsDone: false })
        {
            DebugUtils.LogError($"同じトランザクションIDのレシートを処理しようとしたので無視します！{transactionId}");
            return;
        }
        _nowTransactionID = transactionId;
        _posting = stonePurchase(result =>
        {
            // A receipt that the server already has counts as booked: an earlier try got through,
            // and the store can let go of it.
            var isBooked = result is DP_RESULT.OK or DP_RESULT.ERR_PURCHASE_ALREADY_INSERTED;
            if (isBooked)
                PurchasePlugin.FinishTransaction(transactionId);
            else if (result == DP_RESULT.ERR_PURCHASE_INVALID_DATA)
                PurchasePlugin.DisownTransaction(transactionId);
            // Errors other than invalid data reach this line without a word to the store about the
            // transaction, and are shown as ServerError.
            PurchaseDelegate.SetPurchaseStatus(isBooked ? PurchaseDelegate.ePurchaseStatus.Success : PurchaseDelegate.ePurchaseStatus.ServerError);
            _nowTransactionID = "";
        }, true, transactionId, PurchasePlugin.GetReceipt(transactionId), PurchasePlugin.GetSignature(transactionId));
    }

    /// <summary>
    /// Returns the running routine, by which FinishPurchase sees whether the posting is done.
    /// </summary>
    public Routine stonePurchase(Action<DP_RESULT> callback, bool isAndroid, string transactionID, string receipt, string signature) =>
        StartRoutine(_provider!.stonePurchase(data => Take(data, callback, null, DispatchMode.Always), isAndroid, transactionID, receipt, signature));

    public void GetPracticeProducts(Action<DP_RESULT, StoreProduct[]> callback)
    {
        // The caller gets an empty array, never null, when no list comes; entries that are not
        // objects are skipped.
        StoreProduct[] products = [];
        Send($"/practice_store/products", result => callback(result, products), answer => products =
        [
            .. (answer["products"] as List<object?> ?? []).OfType<Dictionary<string, object?>>()
                .Select(static row => new StoreProduct($"{row.GetValueOrDefault("id")}", $"{row.GetValueOrDefault("title")}", $"{row.GetValueOrDefault("price")}", "")),
        ]);
    }

    /// <summary>The callback also gets the order's id.</summary>
    public void OrderPracticeProduct(Action<DP_RESULT, string> callback, string productId)
    {
        // Stays empty unless the answer handler sets it before the callback reads it.
        var order = "";
        Send($"/practice_store/order?product={productId}", result => callback(result, order), answer => order = answer.Text("order"));
    }

    public void setBirthday(Action<DP_RESULT> callback, string birth_year, string birth_month) =>
        Send($"/user/verify_age?birth_year={birth_year}&birth_month={birth_month}", callback);
}
