/*
 * Frames the web page of the medal shop with pictures, a title, the period, the money and the
 * access bar. OnStart runs Open, which asks for the shop's data, loads the pictures, ends the
 * transition and then either builds the panels or tells why it cannot and leaves for the map. The
 * touch barrier is up while the scene loads and again once it is being left, and OnFrame reads it
 * to hold back the back button. ShowWebView is the one switch for the shop's page, used here and
 * by the base panel.
 */
namespace Veylorn;

/// <summary>The scene in which medals are exchanged. The goods are a page of the server; the scene frames it.</summary>
public sealed class MedalHuntShopPanel : Component
{
    const string WebViewUrl = "web/medalshop";

    [Ui] SceneObject _touchBarrier, _nullMoney, _nullAccessBar, _nullList;
    [Ui] CommonSceneName _sceneName;
    [Ui] MedalHuntShopBasePanel _basePanel;
    [Ui] Label _labelTitle, _labelPeriod;
    [Ui] Widget _frame;

    readonly ScreenDialog _commonDialog;
    PanelCommonMoney? _money;
    PanelRingShop? _shop;

    /// <summary>
    /// Made in the constructor because a field initializer cannot refer to this.
    /// </summary>
    public MedalHuntShopPanel() => _commonDialog = new(this);

    /// <summary>
    /// A reload happens only together with showing. Until InitPanels has made the shop, the call
    /// does nothing.
    /// </summary>
    public void ShowWebView(bool show, bool reload)
    {
        _shop?.Object.Active = show;
        if (show && reload)
            _shop?.BringIn(DataAccessor.getWebURL(WebViewUrl), forceReload: true);
    }

    public void SetTouchFilter(bool active) => _touchBarrier.Active = active;

    protected override void OnStart() => StartRoutine(Open());

    protected override void OnFrame()
    {
        // The back button is polled last, only when no barrier, dialog or shop window is in the
        // way. A shop that was not created does not block it, since null fails the inner pattern.
        if (!_touchBarrier.Active && !_commonDialog.IsOpen && _shop is not { IsDispWindow: true } && SequenceManager.PollBackButton(this))
            OnHomeButton();
    }

    IEnumerator Open()
    {
        var store = DataManager.medalHunt;
        SetTouchFilter(true);
        _sceneName.Initialize(CommonSceneName.SceneMode.MedalHunt, "交換所");
        // Null means that the answer is still due. A closed shop sends no request and counts as
        // OK, so the wait below ends at once and the current master decides what is shown.
        DP_RESULT? result = store.IsShopOpen() ? null : DP_RESULT.OK;
        if (result is null)
            DataManager.accessor.getMedalHuntShopData(answer => result = answer);
        yield return Wait.For(() => result is not null);

        SoundManager.GetBgmPlayer().Play(store.GetShopBgm());
        // The barrier stays up until the pictures are in place.
        yield return _basePanel.Load(this);
        SetTouchFilter(false);
        // Reached after a failed request too. It has to come before the dialogs, as Leave waits
        // for the transition to be over before it changes the scene.
        SequenceManager.FinishTransition();
        // Without a current master the null adds nothing, and the title is just the fixed word.
        _labelTitle.Text = store.GetCurrentMaster()?.medal_name + "交換所";
        // Checked before the master, so that a failed connection is not reported as an ended
        // event.
        if (result != DP_RESULT.OK)
            _commonDialog.Tell($"發生連線錯誤 (err:{result})", Leave);
        else if (store.GetCurrentMaster() is { } hunt)
            InitPanels(hunt);
        else
            OnShopDoesNotExist();
    }

    /// <summary>
    /// Each part is created on its own, and one that comes back null only skips its own steps.
    /// </summary>
    void InitPanels(MedalHuntMaster hunt)
    {
        _labelPeriod.Text = PanelMedalHuntBanner.EndOfShop(hunt);
        (_money = PanelCommonMoney.Create(_nullMoney))?.Initialize(Object, PanelCommonMoney.CommonMoneyType.MedalHunt);
        var bar = Resources.Instantiate<PanelCommonAccessBar>("2D/Prefab/Common/Ver3/Panel_CommonAccessBar", _nullAccessBar);
        bar?.Initialize(Object, null);
        bar?.SetObjectActive(PanelCommonAccessBar.ObjectType.Event, false);
        bar?.SetObjectActive(PanelCommonAccessBar.ObjectType.Mission, false);
        _shop = Resources.Instantiate<PanelRingShop>("2D/Prefab/Shop/Ver3/Panel_RingShop", _nullList);
        _shop?.Initialize(Object, _frame, PanelRingShop.ShopMode.MedalHunt);
        _shop?.BringIn(DataAccessor.getWebURL(WebViewUrl));
    }

    /// <summary>
    /// Inverted on purpose: an active bar hides the shop's page, and an inactive one brings it back
    /// as it was.
    /// </summary>
    void SendCommonAccessBarActive(bool active) => ShowWebView(!active, reload: false);
    void OpenStorageExpansionDialog() => ShowWebView(false, reload: false);

    void CloseStorageExpansionDialog(bool update)
    {
        UpdatePlayerData();
        ShowWebView(true, reload: false);
    }

    void UpdatePlayerData() => _money?.UpdateData();
    void OnShopDoesNotExist() => _commonDialog.Tell("活動結束。", Leave, sound: "SE_FIX");

    void OnHomeButton()
    {
        Sfx.Play("SE_FIX");
        Leave();
    }

    void Leave()
    {
        // Raised first, because the wait in Go can last several frames and OnFrame would otherwise
        // accept the back button again.
        SetTouchFilter(true);
        StartRoutine(Go());

        // A cover that is still opening would swallow the request.
        static IEnumerator Go()
        {
            yield return Wait.For(SequenceManager.IsTransitionStateNone);
            SequenceManager.ChangeSequence("Map");
        }
    }
}
