using static Veylorn.DialogConstants;
using static Veylorn.PanelCommonDialog;

namespace Veylorn;

// Purchases that were paid but not delivered, and newer versions of the game and of its tables.
public sealed partial class PanelNotify
{
    /// <summary>For an owner that finds the tables stale before it has built its map.</summary>
    public void showUpdateMasterData(bool flag)
    {
        Next();
        TellOfNewMasterData();
    }

    /// <returns>Whether a purchase waits for its delivery.</returns>
    bool BeginRun()
    {
        _bAfterLoginBonus = false;
        return PurchasePlugin.GetPurchaseItemNum() >= 1;
    }

    void showPurchaseCheck()
    {
        PurchaseDelegate.ExecTransactionCommit();
        _commonDialog.Create()?.SetCommonDialog(null, TitleType.None, "", PURCHASE__TRANSACTION_RESUME, okButton: false, cancelButton: false);
    }

    void waitPurchaseCheck()
    {
        if (PurchaseOutcome() is not { } messages)
            return;
        _commonDialog.Dismiss();
        Next();
        TellEach(new(messages));

        void TellEach(Queue<string> rest)
        {
            if (rest.TryDequeue(out var message))
                Tell(message, () => TellEach(rest));
            else
                Next();
        }
    }

    /// <returns>What the player is to be told; null while the delivery runs.</returns>
    static List<string>? PurchaseOutcome()
    {
        if (PurchasePlugin.isIAPError())
        {
            var error = string.Format(
                PURCHASE__TRANSACTION_ERROR_WITH_CODE, PurchasePlugin.getIAPErrorCode(), PurchasePlugin.getIAPErrorCodeResponse(), PurchasePlugin.getIAPErrorTotal());
            PurchasePlugin.clearIAPError();
            return [error];
        }
        if (PurchaseDelegate.GetCommitingNum() > 0)
            return PurchaseDelegate.GetPurchaseStatus() == PurchaseDelegate.ePurchaseStatus.ServerError ? [PURCHASE__TRANSACTION_ERROR_SERVER] : null;

        var (delivered, messages) = (PurchasePlugin.GetPurchaseItemConsumedProductIds(), new List<string>());
        if (daShopItem.HavePurchaseProduct(delivered))
            messages.Add(PURCHASE__TRANSACTION_FINISH);
        if (daShopItem.HaveStoreRewardProduct(delivered))
            messages.Add(PURCHASE__TRANSACTION_FINISH_STOREPOINT);
        if (messages.Count == 0)
            DebugUtils.LogError("Error: Purchase or Points Exchange.");
        return messages;
    }

    /// <summary>This one stays: an old version must not play on.</summary>
    void showNeedAppUpdate()
    {
        var message = AppInit.serverErrorMsg.IsNullOrEmpty() ? $"APP更新中。\n{AppInit.StoreName}請更新版本。" : AppInit.serverErrorMsg;
        OpenDialog(message, CautionTitlePrefab, TitleType.Prefab, "更新", null, closeAnywhere: false, _ =>
        {
            Sfx.Play("SE_FIX");
            NativePlugin.OpenPage(AppInit.StoreURL);
        });
    }

    void TellOfNewMasterData() => Tell("遊戲資料有更新\n更新後請關閉遊戲\n\n從遊戲畫面開始重新啟動遊戲", () =>
    {
        if (!SequenceManager.IsTutorial())
            SeqMap.ClearMapStaticValues();
        SequenceManager.ChangeSequence("TitleTop");
    }, CautionTitlePrefab, TitleType.Prefab);
}
