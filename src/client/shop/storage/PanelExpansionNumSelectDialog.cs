/*
 * Lets the player step through the amount and previews the balance and room after it. InitWindow
 * must run before BringIn, since it sets the payment and the stepper's limit; BringIn alone
 * reopens the window without starting the stepper anew.
 */
using static Veylorn.PanelStorageExpansionSelect;
using static Veylorn.StoragePayment;

namespace Veylorn;

/// <summary>Asks how much room to buy, and shows what will be left.</summary>
public sealed class PanelExpansionNumSelectDialog : StorageWindow
{
    const int MaxExpansionCnt = 10;

    [Ui] Label _labelExpansionCnt, _labelItemCurNum, _labelItemNextNum, _labelCurAvailableNum, _labelCardState, _labelNextCardState;
    [Ui] Sprite _useItemIcon;
    [Ui] CountStepper _stepper;

    StoragePayment _payment;
    Action<int> _finishCallback;

    public void InitWindow(StoragePayment payment)
    {
        (_payment, _useItemIcon.SpriteName, _labelItemCurNum.Text) = (payment, payment.Icon, $"{payment.Held}");
        // The smallest of the steps left, ten, and what can be paid: 8 steps left and 23 held at 5
        // each give 4. The inner Max prevents a division by zero for a price of 0.
        var most = (int)Math.Min(Math.Min(payment.Steps, MaxExpansionCnt), payment.Held / Math.Max(1, payment.Price));
        _stepper.Begin(most, () => IsWindowOpen, UpdateCount);
    }

    /// <param name="finishCallback">Takes the number of steps, 0 for none.</param>
    public void BringIn(Action<int> finishCallback)
    {
        _finishCallback = finishCallback;
        BringIn();
    }

    protected override void Ok() => Answer("SE_FIX", () => _finishCallback(_stepper.Count));
    protected override void Cancel() => Answer("SE_CANCEL", () => _finishCallback(0));

    void UpdateCount(int count)
    {
        var rest = _payment.Held - _payment.Price * count;
        // Marked when the rest can't pay for another step: 23 - 5 * 4 leaves 3, less than 5.
        _labelItemNextNum.Text = Marked($"{rest}", rest < _payment.Price);
        // Shows the room on sale before this purchase, so 8 steps read 40 at any count; only the
        // mark depends on the count.
        _labelCurAvailableNum.Text = Marked($"{_payment.Steps * OneExpansionNum}枚", _payment.Steps - count < 1);
        (_labelCardState.Text, _labelNextCardState.Text) = (BoxText(0), BoxText(count));
        _labelExpansionCnt.Text = _stepper.IsAtMost ? CountText.Red(count * OneExpansionNum) : $"{count * OneExpansionNum}";
    }
}
