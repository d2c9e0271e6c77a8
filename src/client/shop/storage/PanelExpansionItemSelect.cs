namespace Veylorn;

/// <summary>Asks whether room is paid with stones or with rings.</summary>
public sealed class PanelExpansionItemSelect : StorageWindow
{
    [Ui] StorageExpansionListItem[] _listItems;
    [Ui] Label _labelCardNumInfo;

    Action<StoragePayment?> _finishCallback;

    /// <param name="callback">Hears of a payment that the player can't afford at once, and the window stays.</param>
    public void BringIn(Action<StoragePayment?> callback)
    {
        (_finishCallback, _labelCardNumInfo.Text) = (callback, StoragePayment.BoxText(0));
        _listItems[0].Initialize(StoragePayment.Stones, OnSelectItem);
        _listItems[1].Initialize(StoragePayment.Rings, OnSelectItem);
        BringIn();
    }

    protected override void Cancel() => Answer("SE_CANCEL", () => _finishCallback(null));

    void OnSelectItem(StoragePayment payment)
    {
        if (payment.IsEnoughItem(1))
            Answer("SE_TOUCH", () => _finishCallback(payment));
        else if (IsWindowOpen)
        {
            Sfx.Play("SE_TOUCH");
            _finishCallback(payment);
        }
    }
}
