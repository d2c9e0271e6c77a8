using static Veylorn.PanelStorageExpansionSelect;
using static Veylorn.StoragePayment;

namespace Veylorn;

/// <summary>Asks how much room to buy, and shows what will be left.</summary>
public sealed class PanelExpansionNumSelectDialog : StorageWindow
{
    const int MaxExpansionCnt = 10;

    [Ui] Label _labelExpansionCnt, _labelItemCurNum, _labelItemNextNum, _labelCurAvailableNum, _labelCardState, _labelNextCardState;
    [Ui] Sprite _useItemIcon;
    [Ui] Button[] _lessButtons, _moreButtons;

    StoragePayment _payment;
    Action<int> _finishCallback;
    int _selectedCnt, _maxCnt;

    public void InitWindow(StoragePayment payment)
    {
        (_payment, _useItemIcon.SpriteName, _labelItemCurNum.Text) = (payment, payment.Icon, $"{payment.Held}");
        _maxCnt = (int)Math.Min(Math.Min(payment.Steps, MaxExpansionCnt), payment.Held / Math.Max(1, payment.Price));
        UpdateCount(1);
    }

    /// <param name="finishCallback">Takes the number of steps, 0 for none.</param>
    public void BringIn(Action<int> finishCallback)
    {
        _finishCallback = finishCallback;
        BringIn();
    }

    protected override void Ok() => Answer("SE_FIX", () => _finishCallback(_selectedCnt));
    protected override void Cancel() => Answer("SE_CANCEL", () => _finishCallback(0));

    void OnTouchInc() => Choose(_selectedCnt + 1);
    void OnTouchDec() => Choose(_selectedCnt - 1);
    void OnTouchMax() => Choose(_maxCnt);
    void OnTouchReset() => Choose(1);

    void Choose(int count)
    {
        if (!IsWindowOpen || count < 1 || count > _maxCnt)
            return;
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        UpdateCount(count);
    }

    void UpdateCount(int count)
    {
        var rest = _payment.Held - _payment.Price * (_selectedCnt = count);
        _labelItemNextNum.Text = Marked($"{rest}", rest < _payment.Price);
        _labelCurAvailableNum.Text = Marked($"{_payment.Steps * OneExpansionNum}枚", _payment.Steps - count < 1);
        (_labelCardState.Text, _labelNextCardState.Text) = (BoxText(0), BoxText(count));
        _labelExpansionCnt.Text = count < _maxCnt ? $"{count * OneExpansionNum}" : CountText.Red(count * OneExpansionNum);
        Array.ForEach(_lessButtons, button => button.IsEnabled = count > 1);
        Array.ForEach(_moreButtons, button => button.IsEnabled = count < _maxCnt);
    }
}
