/*
 * Turns a purchase picked on the shop's web page into a server request, with the player's consent
 * in between. WebViewToken parses the page's message and opens the check dialog; a yes leads
 * through CheckPresentBox, which may ask once more, to ExecWebRequest, and the reply comes to
 * OnAnswer. From there the flow goes on to the Reward sequence, a reloaded page or a message to
 * the owner. StepBack(true) is called on the page when the check dialog opens, and a refusal or
 * ShowPageAnew calls StepBack(false).
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>A shop that is a page of the server. What the player picks there is confirmed here, and then bought.</summary>
public sealed partial class PanelRingShop : CommonWebArea
{
    /// <summary>
    /// The numeric values index Paths, so members and entries must keep the same order: Sphere is 1
    /// and takes the second "token", MedalHunt is 3 and takes "medal/buy".
    /// </summary>
    public enum ShopMode { Ring, Sphere, Exchange, MedalHunt }

    /// <summary>By <see cref="ShopMode"/>.</summary>
    static readonly string[] Paths = ["token", "token", "mopup", "medal/buy"];
    static readonly AnchorOption Margins = new() { _topLeft = new(-19, -21, 23, 25), _bottomRight = new(20, 18, -25, -23) };

    [Ui] SceneObject _nullCommonWindow;

    PanelCommonDialog? _commonDialog;
    PanelExchangeCheckDialog? _exchangeCheckDialog;
    ArcanaItemAccessor? _itemAccessor;
    ShopMode _shopMode;

    public bool IsDispWindow => _commonDialog || _exchangeCheckDialog;

    public static PanelRingShop Create(SceneObject parent) => Resources.Instantiate<PanelRingShop>("2D/Prefab/Shop/Ver3/Panel_RingShop", parent)!;

    /// <param name="owner">Must hear "SetTouchFilter"; may hear "UpdatePlayerData" and "OnShopDoesNotExist".</param>
    public void Initialize(SceneObject owner, Widget anchorBase, ShopMode shopMode)
    {
        _shopMode = shopMode;
        Initialize(owner, anchorBase, Margins);
    }

    void WebViewToken(string param)
    {
        Sfx.Play("SE_TOUCH");
        // A second message while the check dialog stands is dropped, as is one for goods of no
        // known kind.
        if (_exchangeCheckDialog || TokenRequest.Read(param, _shopMode) is not { } request)
            return;
        (_itemAccessor ??= new()).CreateAllItemList();
        var (folder, icon, balance) = CurrencyOf(request);
        var dialog = _exchangeCheckDialog = Resources.Instantiate<PanelExchangeCheckDialog>("2D/Prefab/Common/Ver3/Panel_ExchangeCheckDialog", _nullCommonWindow)!;
        dialog.Initialize(_itemAccessor, "購入確認", request.Text, request.Goods, folder, icon, request.PayItemId, balance, request.Price, request.Unit);
        GetWebViewer()?.StepBack(true);
        dialog.BringIn(_ => dialog.Dismiss(destroy: true), GoOnIf(() => CheckPresentBox(request)));
    }

    /// <summary>For rings and spheres the dialog looks icon and balance up by itself.</summary>
    (string Folder, string Icon, long Balance) CurrencyOf(TokenRequest request)
    {
        var (hunt, exchange) = (DataManager.medalHunt, DataManager.exchangeShop);
        // A guard that fails falls through to the last arm: without a current medal hunt, or with
        // a point type that isn't valid, the dialog gets no icon and a balance of 0.
        return _shopMode switch
        {
            ShopMode.MedalHunt when hunt.GetCurrentMaster() is { } master =>
                (daMedalHunt.MedalIconBundlePath, daMedalHunt.GetMedalIconBundleName(master.medal_id, daMedalHunt.MedalIconSize.Small), hunt.GetMedalCount()),
            ShopMode.Exchange when exchange.IsPointTypeIdValid(request.PointType) && exchange.GetExchangeShopData(request.PointType) is { } shop =>
                (PanelExchangeShop.IconFolder, shop.GetIcon((int)CoverPoint.IconSize.Size_S), exchange.GetPoint(request.PointType)),
            ShopMode.Ring or ShopMode.Sphere => ("", request.IconName, 0),
            _ => ("", "", 0),
        };
    }

    /// <summary>
    /// Wraps the next step as the answer to a dialog. A no ends the purchase there and undoes the
    /// StepBack(true) of WebViewToken.
    /// </summary>
    Action<bool> GoOnIf(Action next) => yes =>
    {
        if (yes)
            next();
        else
            GetWebViewer()?.StepBack(false);
    };

    void CheckPresentBox(TokenRequest request)
    {
        var player = DataManager.user.player!;
        // Warns only when a card is coming, the card box is full and the present box lacks the
        // needed space. With a cardMax of 200, 200 cards can warn and 199 can't; a null card array
        // makes the comparison false, so the purchase goes straight on.
        if (request.BringsCard && player.card?.Length >= player.cardMax && !player.IsAvailablePresentBox(PlayerInfo.ShopNeedPresentBoxSpaceNum))
            _commonDialog = PanelCommonDialog.Confirm(_nullCommonWindow, "", $"{red}禮物箱已滿！{end}\n\n獲得聖靈的話\n舊的道具可能會遺失。\n\n不整理禮物箱\n獲得聖靈嗎？",
                GoOnIf(() => ExecWebRequest(request)), "是", "否");
        else
            ExecWebRequest(request);
    }

    void ExecWebRequest(TokenRequest request)
    {
        RewardManager.ClearNewCardList();
        SequenceManager.ShowProgressIcon(true);
        // The filter set here is released at the end of OnAnswer; it stays set when
        // PresentNewCards starts the change of scene.
        _owner?.Send("SetTouchFilter", true, required: true);
        DataManager.accessor.execGacha(OnAnswer, request.Query, Paths[(int)_shopMode]);
    }

    void OnAnswer(DP_RESULT result)
    {
        SequenceManager.ShowProgressIcon(false);
        if (!this)
            return;
        if (result == DP_RESULT.OK)
        {
            _owner?.Send("UpdatePlayerData");
            if (PresentNewCards())
                return;
            _commonDialog = PanelCommonDialog.Ask(_nullCommonWindow, "道具已交換", _ => ShowPageAnew());
        }
        else if (SequenceManager.IsTutorial())
            throw new ReturnToTitleException();
        else if (result is DP_RESULT.ERR_MEDALHUNT_SHOP_NOT_EXIST or DP_RESULT.ERR_MOPUP_SHOP_NOT_EXIST)
            _owner?.Send("OnShopDoesNotExist");
        else
            SequenceManager.SetErrorWindow(_ => ShowPageAnew(), $"{red2}連線失敗{end}\n(Err:{(int)result})", "OK");
        _owner?.Send("SetTouchFilter", false, required: true);
    }

    /// <returns>Whether there are any, so that the scene changes.</returns>
    bool PresentNewCards()
    {
        RewardManager.LoadAlreadyCardList();
        // Comparing with true makes a null list count as no new cards, so OnAnswer shows its
        // dialog instead of changing the scene.
        if (RewardManager._lastGetCardList?.Exists(RewardManager.IsNewByAlreadyCardList) != true)
            return false;
        if (_shopMode == ShopMode.Exchange)
            DataManager.exchangeShop.ShopStartPointTypeId = DataManager.exchangeShop.NowShowPointTypeId;
        SequenceManager.ChangeSequence("Reward");
        return true;
    }

    void ShowPageAnew()
    {
        if (!this)
            return;
        GetWebViewer()?.StepBack(false);
        _panelWebViewObject?.Reload();
    }
}
