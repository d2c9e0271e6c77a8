/*
 * Runs the shop panel from opening to closing, with _state as its guide. BringIn(kind) sets the
 * title and clears the old rows; when the opening tween ends, CheckItem loads the server list and
 * then the store's data. CreateList builds one row per product and enters Select, the state in
 * which rows and the back button respond. A tap goes on to the purchase steps, and every way out
 * passes through Dismiss to TweenFinishClose, which tells the opener.
 */
using static Veylorn.UtilLoginBonus;

namespace Veylorn;

/// <summary>Where spirit stones and plans are sold. Any screen opens it over itself, for one kind of product.</summary>
public sealed partial class PanelCoinShop : DialogBase
{
    public enum PanelState { Open, Close, CheckItem1, CheckItem2, ShopError, Select, Purchasing, EndPurchase }

    [Ui] ScrollView _panelItemList, _planList;
    [Ui] Table _listRoot, _planRoot;
    [Ui] SceneObject _scrollBar, _helpButton, _nullInfoForUseStone;
    [Ui] Label _currentCoin, _titleLabel, _pleaseWait;
    [Ui] ShopAgeAttestation _ageAttestation;

    readonly List<ShopCoinItem> _rows = [];
    StoneShopInfo[] _items = [];
    PanelState _state = PanelState.Close;
    VipBonusType _bonusType;
    Action? _closeCallback;
    /// <summary>
    /// Receives _closeCallBackFunc as a message by name, unless _closeCallback is set, which then
    /// runs alone.
    /// </summary>
    SceneObject? _parent;
    string _closeCallBackFunc = "", _linkHelpUrl = "", _linkHelpTitle = "";
    PanelCommonDialog? _commonDialog;
    PanelWebDialog? _panelWebWindow;
    float _curBgmVolume, _pleaseWaitTimer;
    int _selectedIdx = -1;
    /// <summary>
    /// Sent with the closing message. CreateList sets it to true and Close to false, so leaving the
    /// list without buying reports no change.
    /// </summary>
    bool _isUpdate = true;

    /// <summary>
    /// Compares the base type, so every kind that shares the base VIP00 counts as the pass.
    /// </summary>
    bool IsPass => GetVipBonusTypeBase(_bonusType) == VipBonusType.VIP00;

    public bool IsWindowOpen() => Object.Active || _commonDialog;
    public PanelState GetPanelState() => _state;
    public int GetSelectedIdx() => _selectedIdx;

    /// <summary>No limit is set on what a player may spend.</summary>
    public static bool CheckPurchaseWithoutCheckBirth(int price) => true;

    /// <param name="funcName">Called with whether the player's goods may have changed.</param>
    public void setCloseCallback(SceneObject parent, string funcName) => (_parent, _closeCallBackFunc) = (parent, funcName);

    /// <summary>Takes the place of the message.</summary>
    public void setCloseCallback(Action? action) => _closeCallback = action;

    /// <summary>
    /// The parameterless BringIn called inside starts the tween, and loading waits for its end in
    /// TweenFinishOpen.
    /// </summary>
    public void BringIn(VipBonusType kind)
    {
        (_bonusType, _state, Object.Active) = (kind, PanelState.Open, true);
        if (!IsEnableVipBonusType(kind))
            _titleLabel.Text = "購買" + daItem.StoneName;
        else if (Convert2Dictionary(DataManager.shop.list).GetValueOrDefault(GetVipBonusTypeBase(kind)) is { } offer)
            _titleLabel.Text = offer.title;
        else
            DebugUtils.LogError($"Failed to get dialog title : {kind}");
        BringIn();
        SoundManager.GetBgmPlayer().FadeOut(1, stop: false);
        _nullInfoForUseStone.Active = !IsPass;
        _currentCoin.Text = $"持有{daItem.StoneName} {DataManager.user.player?.soulStone:#,0} 個";
        (_pleaseWait.Object.Active, _helpButton.Active, _scrollBar.Active, _pleaseWaitTimer) = (true, false, false, 0);
        // The panel is hidden on closing, not destroyed, so rows from the last visit are still
        // here and may belong to another kind.
        _rows.ForEach(static row => row.Object.DestroyNow());
        _rows.Clear();
    }

    public void Dismiss()
    {
        // Set before the tween starts, so that taps and the back button are refused while the
        // panel closes.
        _state = PanelState.Close;
        SoundManager.GetBgmPlayer().FadeIn(1, 0, _curBgmVolume);
        Dismiss(destroy: false);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Read once at creation; read at each opening, it could catch the music halfway through a
        // fade and be restored too low.
        _curBgmVolume = SoundManager.GetBgmPlayer().GetCurrentVolume();
    }

    protected override void TweenFinishOpen() => StartRoutine(CheckItem());

    protected override void TweenFinishClose()
    {
        base.TweenFinishClose();
        // Hidden before the callback runs, since a callback that opens the shop again would
        // otherwise see it hidden straight afterwards.
        Object.Active = false;
        if (_closeCallback is not null)
            _closeCallback();
        else if (_closeCallBackFunc != "")
            _parent?.Send(_closeCallBackFunc, _isUpdate);
    }

    /// <summary>
    /// The waiting text pulses as |cos 2t| + 0.3, capped at 1: full at t = 0, down to 0.3 at about
    /// t = 0.79, full again near 1.57. The back button is not polled during the checks, nor while a
    /// dialog, the help page or the age check is open.
    /// </summary>
    protected override void OnFrame()
    {
        if (_state is PanelState.CheckItem1 or PanelState.CheckItem2)
            _pleaseWait.Alpha = Math.Min(1, MathF.Abs(MathF.Cos(2 * (_pleaseWaitTimer += Time.RealDelta))) + 0.3f);
        else if (!_panelWebWindow && !_commonDialog && _ageAttestation.IsNone && SequenceManager.PollBackButton(this))
            Close();
    }

    protected override void Close()
    {
        if (_state != PanelState.Select)
            return;
        _isUpdate = false;
        Sfx.Play("SE_CANCEL");
        Dismiss();
    }

    IEnumerator CheckItem()
    {
        _state = PanelState.CheckItem1;
        SequenceManager.ShowProgressIcon(true);
        // The server list comes first because the store is asked about the products in it. Neither
        // wait hangs when there is no answer; the list may then simply be empty, which ends in the
        // error below.
        yield return StoreCatalog.WaitServerList(force: false);
        _state = PanelState.CheckItem2;
        yield return StoreCatalog.WaitPurchase();
        SequenceManager.ShowProgressIcon(false);
        _pleaseWait.Object.Active = false;
        // A row's index is its place in this array, and Selected looks the product up by it.
        _items = [.. StoreCatalog.Products.Where(row => row.login_bonus_type == _bonusType).Select(StoneShopInfo.Of)];
        if (_items.Length > 0)
        {
            CreateList();
            yield break;
        }
        _state = PanelState.ShopError;
        SequenceManager.SetErrorWindow(_ =>
        {
            if (this)
                Dismiss();
        }, "現在無法購買精靈石。", "OK");
    }

    void CreateList()
    {
        var isPlan = IsEnableVipBonusType(_bonusType);
        // Stones use CoinButton2, plans based on VIP00 CoinButton4 and other plans CoinButton3.
        var template = "2D/Prefab/Shop/" + (!isPlan ? "CoinButton2" : IsPass ? "CoinButton4" : "CoinButton3");
        var fullPlan = StoreCatalog.Products.LastOrDefault(row => row.login_bonus_type == GetVipBonusTypeBase(_bonusType));
        _state = PanelState.Select;
        _isUpdate = true;
        _selectedIdx = -1;
        _helpButton.Active = isPlan;
        _scrollBar.Active = !isPlan;
        var (list, root) = isPlan ? (_planList, _planRoot) : (_panelItemList, _listRoot);
        (_panelItemList.Object.Active, _planList.Object.Active) = (!isPlan, isPlan);
        (_linkHelpUrl, _linkHelpTitle) = IsPass ? (daNavigation.VipPassHelpUrl, daNavigation.VipPassHelpTitle) : (daNavigation.RoyalPlanHelpUrl, daNavigation.RoyalPlanHelpTitle);
        foreach (var (index, item) in _items.Index())
        {
            // A trial's row names the price of the full plan, so it has to be set before
            // Initialize reads it. If the store has no price it becomes empty, and the row leaves
            // that sentence out.
            if (item.IsTrial() && fullPlan is not null)
                item.OriginalPrice = PurchaseDelegate.GetPrice(fullPlan.id) ?? "";
            var row = Resources.Instantiate<ShopCoinItem>(template, root.Object)!;
            row.Initialize(Object, index, item, Select);
            _rows.Add(row);
        }
        // The rows are laid out before the scroll position is reset, so the reset works on the
        // final layout.
        root.Reposition();
        list.ResetPosition();
    }

    void OnClickHelp()
    {
        Sfx.Play("SE_TOUCH");
        CallHelp();
    }

    /// <summary>
    /// Also reached by name from ShopCoinItem.OnTapDetail, which plays its own sound; hence the
    /// sound is in OnClickHelp, and a rename must cover that string too.
    /// </summary>
    void CallHelp()
    {
        var address = DataAccessor.getWebURL2($"{_linkHelpUrl}?v={DataManager.getServerTime()}");
        if (!_panelWebWindow)
            _panelWebWindow = MapCommonUtil.CreateWeb(Object, _linkHelpTitle, address, null, alwaysHideGoBackButton: false);
    }

    void OnTapPaymentRule()
    {
        Sfx.Play("SE_TOUCH");
        NativePlugin.OpenPage(daShop.PaymentRuleUrl);
    }
}
