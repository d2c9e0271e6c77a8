namespace Veylorn;

/// <summary>What the shop for paid currency tells the player. The three numbers of an error are the shop's.</summary>
public static class DialogConstants
{
    public const string PURCHASE__BUYPRODUCT_SUCCESS = "感謝您的購買！";
    public const string PURCHASE__BUYPRODUCT_FAIL = "無法購買";
    public const string PURCHASE__TRANSACTION_RESUME = "正在執行尚未完成的處理。\n請稍後。";
    public const string PURCHASE__TRANSACTION_FINISH = "購買處理已完成。";
    public const string PURCHASE__TRANSACTION_ERROR_WITH_CODE = "購買處理上發生了錯誤。\n請附上以下的錯誤代碼\n至「其他」中詢問客服。\n錯誤代碼:{0}-{1}-{2}";
    public const string PURCHASE__TRANSACTION_ERROR_WITH_CODE_SHOP = "可能在購買處理上發生了錯誤。\n如果持續進行遊戲一段時間後，購買處理尚未完成時，\n請附上以下的錯誤代碼\n至「其他」中詢問客服。\n錯誤代碼:{0}-{1}-{2}";
    public const string PURCHASE__TRANSACTION_ERROR_SERVER = "在購買處理上發生錯誤。\n至「其他」中詢問客服。";
    public const string PURCHASE__TRANSACTION_FINISH_STOREPOINT = "使用商店點數交換商品。\n交換的道具\n將會配送至禮物箱中。";
}
