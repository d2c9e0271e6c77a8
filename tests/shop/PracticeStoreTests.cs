using static Veylorn.PurchaseDelegate;

namespace Veylorn.Tests;

public sealed class PracticeStoreTests : ServerTest
{
    readonly PracticeStore _store = new();

    /// <summary>One without an id could never be delivered, and would be asked for at each login.</summary>
    [Fact]
    public void Only_an_order_with_an_id_is_kept()
    {
        Assert.Equal(ePurchaseStatus.PurchasingWait, Buy("""{"res":0,"order":"a1"}"""));
        Assert.Equal(ePurchaseStatus.Failed, Buy("""{"res":0}"""));
        Assert.Equal("a1", Assert.Single(_store.Pending).Id);
    }

    ePurchaseStatus Buy(string answer)
    {
        Answers["/practice_store/order"] = answer;
        ResetPurchaseStatus();
        _store.Buy("stones_5", "");
        Stage.Run(30).Tap("是").WaitUntil(() => GetPurchaseStatus() != ePurchaseStatus.None, Patience);
        return GetPurchaseStatus();
    }
}
