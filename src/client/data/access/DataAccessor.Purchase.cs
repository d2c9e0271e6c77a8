namespace Veylorn;

// Paid products: the server must have booked a receipt before the store may forget it.
public sealed partial class DataAccessor
{
    readonly HashSet<string> _booking = [];

    /// <summary>The store reports a paid transaction.</summary>
    public void FinishPurchase(string transactionId)
    {
        if (!_booking.Add(transactionId))
        {
            DebugUtils.LogError($"同じトランザクションIDのレシートを処理しようとしたので無視します！{transactionId}");
            return;
        }
        StartRoutine(Book());

        IEnumerator Book()
        {
            try
            {
                yield return stonePurchase(Finish, true, transactionId, PurchasePlugin.GetReceipt(transactionId), PurchasePlugin.GetSignature(transactionId));
            }
            finally
            {
                // A lost session ends the wait without an answer, and the next commit must be able to try again.
                _booking.Remove(transactionId);
            }
        }

        void Finish(DP_RESULT result)
        {
            var isBooked = result is DP_RESULT.OK or DP_RESULT.ERR_PURCHASE_ALREADY_INSERTED;
            if (isBooked)
                PurchasePlugin.FinishTransaction(transactionId);
            PurchaseDelegate.SetPurchaseStatus(isBooked ? PurchaseDelegate.ePurchaseStatus.Success : PurchaseDelegate.ePurchaseStatus.ServerError);
        }
    }

    /// <summary>The steps that send one receipt.</summary>
    public IEnumerator stonePurchase(Action<DP_RESULT> callback, bool isAndroid, string transactionID, string receipt, string signature) =>
        _provider!.stonePurchase(data => Take(data, callback, null, DispatchMode.Always), isAndroid, transactionID, receipt, signature);

    public void setBirthday(Action<DP_RESULT> callback, string birth_year, string birth_month) =>
        Send($"/user/verify_age?birth_year={birth_year}&birth_month={birth_month}", callback);
}
