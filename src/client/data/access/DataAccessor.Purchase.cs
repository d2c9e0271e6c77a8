namespace Veylorn;

public sealed partial class DataAccessor
{
    /// <summary>Sends the receipt of a paid transaction; the store learns when it was accepted.</summary>
    [Unbuilt("the request")]
    public void FinishPurchase(string transactionId) => Log.Unbuilt();
}
