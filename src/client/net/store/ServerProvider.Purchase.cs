namespace Veylorn;

public sealed partial class ServerProvider
{
    /// <summary>Sends the receipt of a paid product. The server checks it and adds what was bought.</summary>
    public IEnumerator stonePurchase(Action<Dictionary<string, object?>?> resultCB, bool isAndroid, string transactionID, string receipt, string signature)
    {
        WebForm form = isAndroid
            ? new() { { "data", receipt }, { "sig", signature }, { "gpbl_ver", daShop.StoreBillingLibraryVersion } }
            : new() { { "tid", transactionID }, { "receipt", receipt } };
        var path = daShopItem.IsStoreRewardProductId(PurchasePlugin.GetProductID(transactionID)) ? "/purchase/android_rew"
            : isAndroid ? "/purchase/android_gpbl" : "/purchase/ios";
        return callAPI_NoMasterCheck(path, resultCB, form, ErrorRetry.Infinite);
    }
}
