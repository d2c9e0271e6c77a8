/*
 * Shows the price and the card room before and after, then hands yes or no to the callback given
 * to BringIn. The texts are set before the window opens.
 */
namespace Veylorn;

/// <summary>The last question before room is paid for.</summary>
public sealed class PanelExpansionConfirmDialog : StorageWindow
{
    [Ui] Label _labelMsg, _labelStorageNow, _labelStorageNext;

    Action<bool> _finishCallback;

    public void BringIn(StoragePayment payment, int expansionCnt, Action<bool> finishCallback)
    {
        _finishCallback = finishCallback;
        SetText(payment, expansionCnt);
        SetChangeNum(expansionCnt);
        BringIn();
    }

    void SetText(StoragePayment payment, int expansionCnt)
    {
        // Rings take their name and unit from the item data; any other payment brings its own name
        // and has a fixed unit.
        var (name, unit) = payment.IsRing ? (DataManager.item.GetName((int)ItemCode.RING), DataManager.item.GetUnit((int)ItemCode.RING)) : (payment.Name, "個");
        // The cost is steps times price: 3 steps at 2 each show 6.
        _labelMsg.Text = $"{WkitFontColorTag.green3}{name}{WkitFontColorTag.end}{expansionCnt * payment.Price}{unit}使用\n增加角色持有欄";
    }

    void SetChangeNum(int expansionCnt) => (_labelStorageNow.Text, _labelStorageNext.Text) = (StoragePayment.BoxText(0), StoragePayment.BoxText(expansionCnt));

    protected override void Ok() => Answer("SE_FIX", () => _finishCallback(true));
    protected override void Cancel() => Answer("SE_CANCEL", () => _finishCallback(false));
}
