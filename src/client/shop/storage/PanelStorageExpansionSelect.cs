/*
 * Links three windows through callbacks: payment, amount, confirmation, and then the server
 * request. Each step back reopens the window before it: an amount of 0 returns to the payment, a
 * declined confirmation to the amount. The chosen payment and step count are kept in fields until
 * the request needs them. The ways out lead through Dismiss, which destroys this object and then
 * tells the caller.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Sells more room for cards: asks how it is paid, how much it shall be, and once more; then it ends by itself.</summary>
public sealed class PanelStorageExpansionSelect : Component
{
    public const string TemplatePath = "2D/Prefab/Shop/CardStorageExpansion/Panel_StorageExpansionSelect";
    public const int OneExpansionNum = 5;

    [Ui] PanelExpansionItemSelect _panelItemSelect;
    [Ui] PanelExpansionNumSelectDialog _panelNumSelect;
    [Ui] PanelExpansionConfirmDialog _panelConfirmDialog;
    [Ui] SceneObject _nullCommonDialog;

    Action<bool>? _closeCallback;
    StoragePayment _selectedItemType;
    int _selectedExpandCnt;

    /// <param name="closeCallback">Learns whether the server was asked, whatever it has answered.</param>
    public void ShowStorageExpansionDialog(Action<bool>? closeCallback)
    {
        _closeCallback = closeCallback;
        _panelItemSelect.BringIn(SelectExpansionItem);
    }

    void SelectExpansionItem(StoragePayment? payment)
    {
        // Null is a cancel and ends everything. A payment that can't cover one step only brings a
        // notice, because the payment window is still open beneath it.
        if (payment is null)
            Dismiss(false);
        else if (!payment.IsEnoughItem(1))
            ShowNotEnoughItemDialog();
        else
        {
            // The amount window is initialized only here, so a return from the confirmation goes
            // straight to SelectNum and does not start the stepper anew.
            _panelNumSelect.InitWindow(_selectedItemType = payment);
            SelectNum();
        }
    }

    void ShowNotEnoughItemDialog() => PanelCommonDialog.Ask(_nullCommonDialog, "持有數不足", isCaution: true);

    void SelectNum() => _panelNumSelect.BringIn(SelectExpansionCount);

    void SelectExpansionCount(int count)
    {
        _selectedExpandCnt = count;
        if (count == 0)
            _panelItemSelect.BringIn(SelectExpansionItem);
        else
            ShowConfirmationDialog();
    }

    void ShowConfirmationDialog() => _panelConfirmDialog.BringIn(_selectedItemType, _selectedExpandCnt, CallExpansionExec);

    void CallExpansionExec(bool expand)
    {
        if (expand)
            ExecStorageExpansion();
        else
            SelectNum();
    }

    void ExecStorageExpansion()
    {
        SequenceManager.ShowProgressIcon(true);
        // The use type alone tells stones from rings; the ring's item code is passed in both
        // cases. The count is in steps, so 3 stands for 15 places.
        DataManager.accessor.extendCardBox(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            // This object may be gone when the answer comes; then no result is shown and the close
            // callback is not called from here.
            if (this)
                ShowFinishDialog(result);
        }, _selectedItemType.IsRing ? ITEMUSE_TYPE.USE_ITEM : ITEMUSE_TYPE.USE_STONE, (int)ItemCode.RING, _selectedExpandCnt);
    }

    /// <summary>
    /// The window ends after any of these results, failures included, once the player has answered
    /// the message.
    /// </summary>
    void ShowFinishDialog(DP_RESULT result) => PanelCommonDialog.Ask(_nullCommonDialog, result switch
    {
        DP_RESULT.OK => $"增加角色持有欄{red}{DataManager.user.player!.cardMax}枚{end}擴充了！",
        DP_RESULT.ERR_USER_OVER_CARD_MAX_LIMIT or DP_RESULT.ERR_USER_OVER_RING_CARD_MAX_LIMIT => "已達到角色持有欄位。",
        StoragePayment.Lacking => _selectedItemType.Name + "不足",
        _ => "發生錯誤\n無法擴充",
    }, _ => Dismiss(true));

    void Dismiss(bool expansionSuccess)
    {
        Object.Active = false;
        Object.Destroy();
        _closeCallback?.Invoke(expansionSuccess);
    }
}
