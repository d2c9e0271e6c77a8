/*
 * Fills one row of the list of payments from a StoragePayment, and hands that payment to the
 * caller's callback when the row is tapped.
 */
namespace Veylorn;

/// <summary>The row of one way to pay for room.</summary>
public sealed class StorageExpansionListItem : Component
{
    [Ui] Button _btnItem;
    [Ui] Sprite _itemIcon;
    [Ui] Label _itemName, _itemNum, _txtUseNum, _txtPossibleNum;
    [Ui] RecoverItemCover _cover;

    Action? _select;

    public void Initialize(StoragePayment payment, Action<StoragePayment> selectCallback)
    {
        (_itemIcon.SpriteName, _itemName.Text, _txtUseNum.Text) = (payment.Icon, payment.Name, $"x {payment.Price}");
        // The amount is red when it can't pay for even one step: at a price of 5, 4 held is red
        // and 5 is not.
        _itemNum.Text = StoragePayment.Marked($"{payment.Held:#,0}個", !payment.IsEnoughItem(1));
        _txtPossibleNum.Text = $"{payment.Steps * PanelStorageExpansionSelect.OneExpansionNum}/{payment.Cap}枚";
        (_btnItem.IsEnabled, _select) = (payment.Steps > 0, () => selectCallback(payment));
        _cover.SetCover(payment.Steps < 1, "已擴充到最大值");
    }

    void OnTapItem() => _select?.Invoke();
}
