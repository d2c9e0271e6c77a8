/*
 * Runs the scene in which the player exchanges bookmarks for a character. Opening loads the
 * background and the shop data, then either fills the tabbed list or reports the error and leaves
 * for the map. An exchange goes through a check dialog, a request to the server and an answer that
 * leads to a message, to the reward scene or to nothing more. The filter window and the list don't
 * know each other: this scene hears that a filter was stored and has the list read it again.
 */
namespace Veylorn;

/// <summary>The scene in which bookmarks buy a character of the player's choice.</summary>
public sealed class PanelDestinyShop : ShopScene
{
    const string SortOffSpriteName = "Com_Button02_Normal06", SortOnSpriteName = "Com_Button02_Normal05";
    const string _bgBundlePath = "Shop", _bgTextureName = "DestinyShopBG_01", _characterTextureName = "cha_2d_wholeLong_80592";

    [Ui] SceneObject _nullShop;
    [Ui] Picture _bgTexture;
    [Ui] CommonCharacter _character;
    [Ui] PanelDestinyShopList _panelDestinyShopList;
    [Ui] DestinyShopCharaInfo _panelCharaInfo;
    [Ui] CardResourceManager _cardResourceManager;
    [Ui] CommonStatusCheck _commonStatusCheck;
    [Ui] Button _filterButton;

    readonly ArcanaItemAccessor _itemAccessor = new();
    PanelDestinyShopExchangeCheckDialog? _panelExchangeCheckDialog;
    PanelDestinyShopFilter? _panelFilter;

    /// <summary>
    /// The window fields aren't set back to null on closing. Testing a component as a condition
    /// turns false once it has been destroyed, so each counts just while its window exists.
    /// </summary>
    protected override bool IsDispWindow => _panelFilter || _panelExchangeCheckDialog || _panelCharaInfo.IsWindowOpen || _commonStatusCheck.IsDispWindow();

    protected override void OnStart() => StartRoutine(Open());

    IEnumerator Open()
    {
        SoundManager.GetBgmPlayer().Play("BGM_MENU");
        _character.Initialize(Object, _characterTextureName);
        _itemAccessor.CreateAllItemList();
        ShowFilterState();
        yield return Load(_bgTexture, _bgBundlePath, _bgTextureName);
        DP_RESULT? result = null;
        // False means that no answer is to be waited for, so the result is filled in here.
        // Otherwise the wait below would have nothing to end it.
        if (!DataManager.destinyShop.CheckToUpdate(answer => result = answer))
            result = DP_RESULT.OK;
        yield return Wait.For(() => result is not null && _character.IsReady);

        CreateBars(PanelCommonMoney.CommonMoneyType.DestinyShop);
        // The transition ends before the result is judged, so that an error message too appears in
        // a scene already on display.
        SequenceManager.FinishTransition();
        SetTouchFilter(false);
        if (result != DP_RESULT.OK)
        {
            Tell($"商店的情報無法取得。\n(Err:{(int?)result})", leaves: true);
            yield break;
        }
        _character.BringIn(skipAnimation: false);
        _panelDestinyShopList.Initialize(Object, _cardResourceManager);
        // A missing list and an empty one both leave the button disabled, as there would be
        // nothing to filter.
        _filterButton.IsEnabled = DataManager.destinyShop.GetShopInfos() is { Count: > 0 };
    }

    void ShowFilterState()
    {
        _filterButton.NormalSprite = DestinyFilter.Load().HasAnyFilterApplied ? SortOnSpriteName : SortOffSpriteName;
        _filterButton.UpdateColor();
    }

    void OnTouchFilter()
    {
        if (_panelFilter)
            return;
        Sfx.Play("SE_TOUCH");
        _panelFilter = PanelDestinyShopFilter.Create(_nullCommonDialog);
        // The callback runs after a new filter has been saved, not on cancelling. The button's
        // sprite and the list both load the filter from storage, which is why nothing is passed
        // along.
        _panelFilter?.BringIn(() =>
        {
            ShowFilterState();
            _panelDestinyShopList.ExecFilter();
        });
    }

    void OnTouchHelp() => this.OpenHelp("help/about_destiny_shop.html", closed: DataManager.session.setNewsShown);

    void OnTouchInfoButton(DestinyShopItemInfo offer) => _panelCharaInfo.ShowCharaInfo(offer.id, isOpen => _nullShop.Active = _nullAccessBar.Active = !isOpen, offer.hadSkills);

    void OnTouchExchange(DestinyShopItemInfo offer)
    {
        // Reaching the limit is enough: with a cardMax of 200, 200 cards bring the warning and 199
        // the check dialog. If the card array is null the comparison is false, and the exchange
        // goes on.
        if (DataManager.user.player is { } player && player.card?.Length >= player.cardMax)
            _commonStatusCheck.SetCardNumOverWarning(UpdatePlayerData);
        else if (!_panelExchangeCheckDialog)
        {
            _panelExchangeCheckDialog = Resources.Instantiate<PanelDestinyShopExchangeCheckDialog>("2D/Prefab/DestinyShop/Panel_DestinyShopExchangeCheckDialog", _nullCommonDialog)!;
            _panelExchangeCheckDialog.Initialize(Object, _cardResourceManager, _itemAccessor, offer);
        }
    }

    void OnOKCheckDialog(PanelDestinyShopExchangeCheckDialog dialog)
    {
        // Emptied before the request, because OnAnswer takes a count above zero as the sign that
        // this exchange brought cards to show.
        RewardManager.ClearNewCardList();
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.ExchangeDestinyShopItem(OnAnswer, dialog.ItemInfo!, 1);
    }

    void OnAnswer(DP_RESULT result)
    {
        // The progress icon belongs to the SequenceManager, not to this scene, so it is taken away
        // even if the scene is gone when the answer comes. The rest needs a living scene.
        SequenceManager.ShowProgressIcon(false);
        if (!this)
            return;
        UpdatePlayerData();
        // These three results mean that the offers on display no longer hold, so the scene is
        // left. After any other error the player stays and can go on.
        if (result is DP_RESULT.FATAL_DESTINYSHOP_NOT_EXIST_ID or DP_RESULT.FATAL_DESTINYSHOP_SHOP_NOT_EXIST or DP_RESULT.ERR_SHOP_NOT_SELL)
            Tell("因更新排序情報\n無法進行交換。\n將返回先前的畫面。", leaves: true);
        else if (result != DP_RESULT.OK)
            Tell($"因發生錯誤\n無法交換。\n(Err:{(int)result})", leaves: false);
        else if (RewardManager.GetCardListNum() > 0)
        {
            SoundManager.GetBgmPlayer().FadeOut(0.5f);
            SequenceManager.ChangeSequence("Reward");
        }
    }

    void Tell(string text, bool leaves) => PanelCommonDialog.Ask(_nullCommonDialog, text, _ =>
    {
        if (leaves)
            SequenceManager.ChangeSequence("Map");
    }, title: "確認", okSound: leaves ? "SE_FIX" : "SE_TOUCH", titleType: PanelCommonDialog.TitleType.CommonBase);
}
