/*
 * Shows a reward, its cost and the balance after paying, and passes the player's yes or no to
 * callbacks. Initialize fills in the content and finds out whether the payment can be met; it
 * comes before the BringIn that takes the callbacks, since the end of the opening reads _canPay to
 * set the OK button. The first press goes to the touch callback, and the same result goes to the
 * finish callback once the dialog has closed.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Asks before something is exchanged: what it brings, what it costs, and what is left.</summary>
public sealed class PanelExchangeCheckDialog : DialogBase
{
    [Ui] Button _okButton, _cancelButton;
    [Ui] Label _title, _label1, _payCoinNumLabel, _restCoinNumLabel;
    [Ui] VariousItemIcon _pointIcon1, _pointIcon2;

    Action<bool>? _touchCallback, _finishCallback;
    bool _isDecided, _result, _canPay;

    /// <param name="text">Not shown; the reward's own text says it all.</param>
    /// <param name="bundleName">The currency's picture; without one it is the item.</param>
    /// <param name="payItemId">-1 for a currency that is no item; then its amount is the one given.</param>
    public void Initialize(
        ArcanaItemAccessor? itemAccessor, string title, string text, ExchangeItemInfo? exchangeInfo,
        string bundlePath, string bundleName, int payItemId, long totalItemNum, long payment, string unitStr)
    {
        _title.Text = title;
        _title.Object.Active = !string.IsNullOrEmpty(title);
        SetText(itemAccessor, exchangeInfo);
        SetIconAndNum(bundlePath, bundleName, payItemId, totalItemNum, payment, unitStr);
    }

    void SetText(ArcanaItemAccessor? accessor, ExchangeItemInfo? info)
    {
        // Honor phrases and plates are shown by name alone on one line. Other rewards add the
        // amount, 1200 as ×1,200, and the user's stock below it. A null info is no honor and ends
        // up as "---".
        var isHonor = info?.Kind is TreasureKind.honor_phrase or TreasureKind.honor_plate;
        _label1.MaxLines = isHonor ? 1 : 0;
        _label1.Text = info is null ? "---"
            : isHonor ? Red(info.GetItemName()) + " 已交換"
            : Red($"{info.GetItemName()}×{info.TotalNum:#,0}") + " 已交換\n" + info.GetUserStockNumText(accessor);
    }

    void SetIconAndNum(string bundlePath, string bundleName, int payItemId, long owned, long payment, string unit)
    {
        _pointIcon1.Initialize(Object);
        _pointIcon2.Initialize(Object);
        // The bundle picture is tried first. Only if it has no name or cannot be set does the item
        // icon get its turn, and only when that works is the given amount replaced by the player's
        // own count of the item.
        if (!string.IsNullOrEmpty(bundleName) && _pointIcon1.SetBundleIcon(bundlePath, bundleName))
            _pointIcon2.SetBundleIcon(bundlePath, bundleName);
        else if (payItemId != -1 && _pointIcon1.SetAtlasIcon(payItemId, small: true))
        {
            _pointIcon2.SetAtlasIcon(payItemId, small: true);
            owned = DataManager.user.player?.GetItemNum(payItemId) ?? 0;
        }
        _payCoinNumLabel.Text = $"{payment:#,0}{unit}";
        _restCoinNumLabel.Text = $"{owned - payment:#,0}{unit}";
        // An exact match is enough: 500 held against 500 to pay leaves 0 and keeps OK on. _canPay
        // remembers this for TweenFinishOpen.
        _okButton.IsEnabled = _canPay = owned >= payment;
    }

    /// <param name="touchCallBack">Takes the answer, and dismisses the dialog.</param>
    /// <param name="finishCallback">Takes the same when it has closed.</param>
    public void BringIn(Action<bool>? touchCallBack, Action<bool>? finishCallback)
    {
        (_touchCallback, _finishCallback, _isDecided) = (touchCallBack, finishCallback, false);
        // The callbacks are in place and the last decision is cleared before the opening starts.
        BringIn();
    }

    protected override void Ok() => Answer("SE_FIX", true);
    protected override void Cancel() => Answer("SE_CANCEL", false);

    /// <summary>
    /// Lets only the first press through. It does not close the dialog; that is left to the touch
    /// callback.
    /// </summary>
    void Answer(string sound, bool result)
    {
        if (_isDecided)
            return;
        (_isDecided, _result) = (true, result);
        Sfx.Play(sound);
        DisableButtons();
        _touchCallback?.Invoke(result);
    }

    void DisableButtons() => _okButton.IsEnabled = _cancelButton.IsEnabled = false;

    public override void Dismiss(bool destroy)
    {
        // Covers a dismissal without an answer too: with the cancel button off, TakesBackKey is
        // false as well.
        DisableButtons();
        base.Dismiss(destroy);
    }

    protected override void TweenFinishOpen()
    {
        // An answer given during the opening must not have its buttons turned on again.
        if (_isDecided)
            return;
        _cancelButton.IsEnabled = true;
        _okButton.IsEnabled = _canPay;
    }

    protected override void TweenFinishClose()
    {
        // Runs before the base class does its own closing work.
        _finishCallback?.Invoke(_result);
        base.TweenFinishClose();
    }

    protected override bool TakesBackKey => _dialogRoot.Active && !IsPlayingTween && _cancelButton is { IsLive: true, IsEnabled: true };
}
