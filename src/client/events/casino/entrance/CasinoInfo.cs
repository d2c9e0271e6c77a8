/*
 * Shows the player's coins at a casino and opens the windows around them: prize list, coin shop,
 * trade page and roulette prizes. Initialize hides the buttons, then ShowButtons brings back the
 * shop, trade and roulette ones after the opening clip. The tap handlers share _isInfoOpen as a
 * lock, which BeginWindow takes and the closing path of each window must release. A purchase runs
 * from OnTapShop through ConfirmPurchase to OnPurchase, which closes the shop or hands it back for
 * another try.
 */
using static Veylorn.CasinoUtil;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>The player's coins in a casino town, and what goes with them: their purchase, the exchange, the gauge and the wheels' prizes.</summary>
public sealed class CasinoInfo : Component
{
    const string FirstIn = "CasinoFirstIn";
    const int FirstInPlayerPrefsValue = 2;

    [Ui] ClipPlayer _nullAnimation;
    [Ui] SceneObject _btnInfo, _prizeButtonEff, _btnCoinShop, _btnTradeShop, _nullChanceRoulette;
    [Ui] Label _windowText;

    readonly ScreenDialog _commonDialog;
    QuestDigest[] _selectedQuest = [];
    PanelChanceRoulette? _rouletteGauge;
    PanelCasinoReward? _rewardDialog;
    PanelCoinExchange? _coinShop;
    /// <summary>
    /// The count last written to the label. OnFrame compares it with Coins, so the text is rebuilt
    /// on a change and not on each frame.
    /// </summary>
    long _shownCoins = -1;
    bool _isInfoOpen;

    public CasinoInfo() => _commonDialog = new(this);

    public static CasinoInfo Create(SceneObject parent) => Resources.Instantiate<CasinoInfo>("2D/Prefab/NetEvent/Casino/Panel_CasinoInfo", parent)!;

    public bool IsInfoOpen() => _isInfoOpen;
    public void HideInfoButton(bool hide) => _btnInfo.Active = !hide;

    public void Initialize(IEnumerable<QuestDigest> questDigests, bool isVersion3)
    {
        Object.Active = true;
        _nullAnimation.Restart(SeqMap.isPresonCasinoTown ? "CasinoGuild02" : "CasinoGuild01");
        // Quests without an id, outside the casino or not executable now are dropped. The rest, by
        // rising id, are replaced by their progress digests, and OfType drops those that come back
        // null.
        _selectedQuest =
        [
            .. questDigests.Where(quest => quest is { quest_id: not 0, is_casino: true, isTimeExecutable: true }).OrderBy(quest => quest.quest_id)
                .Select(quest => DataManager.quest.getDigestProgress(quest.quest_id)).OfType<QuestDigest>(),
        ];
        _rouletteGauge ??= PanelChanceRoulette.Create(_nullChanceRoulette);
        _rouletteGauge.Initialize(Object, PanelChanceRoulette.CreateType.Button);
        // This also releases the window lock and turns the info button off, so
        // HideInfoButton(false) has an effect only when called after Initialize.
        _btnCoinShop.Active = _btnTradeShop.Active = _nullChanceRoulette.Active = _btnInfo.Active = _prizeButtonEff.Active = _isInfoOpen = false;
        SetTicketNum(Coins);
        // Ends a ShowButtons still waiting from an earlier call, which could otherwise show
        // buttons by its own older hasGames.
        StopAllRoutines();
        StartRoutine(ShowButtons(isVersion3 || SeqMap.isNormalCasinoTown));
    }

    /// <summary>
    /// The colour changes on reaching the limit, not just beyond it: with a limit of 1000, 999 is
    /// white and 1000 takes _maxColor.
    /// </summary>
    public void SetTicketNum(long count) =>
        (_shownCoins, _windowText.Text, _windowText.Color) = (count, CoinText(count), count >= DataManager.config.casino_coin_limit ? _maxColor : Color.White);

    public void CloseRewardDialog()
    {
        _rewardDialog?.Dismiss();
        (_rewardDialog, _isInfoOpen) = (null, false);
    }

    protected override void OnFrame()
    {
        if (_shownCoins != Coins)
            SetTicketNum(Coins);
    }

    IEnumerator ShowButtons(bool hasGames)
    {
        yield return Wait.For(() => !_nullAnimation.IsPlaying());
        _btnCoinShop.Active = _btnTradeShop.Active = _nullChanceRoulette.Active = hasGames;
        // The effect needs the info button to be visible by the time the clip ends. It plays once,
        // since the value stored next makes later visits stop here; another stored number lets it
        // play again.
        if (!_btnInfo.Active || LocalSettings.GetInt(FirstIn) == FirstInPlayerPrefsValue)
            yield break;
        LocalSettings.Set(FirstIn, FirstInPlayerPrefsValue);
        _prizeButtonEff.Active = true;
        _nullAnimation.Play("PrizeButton01");
    }

    /// <returns>Whether a window may open; no other does until it is closed.</returns>
    bool BeginWindow() => !_isInfoOpen && (_isInfoOpen = true);

    void OnTapInfo()
    {
        if (!BeginWindow())
            return;
        Sfx.Play("SE_TOUCH");
        _prizeButtonEff.Active = false;
        _rewardDialog = Resources.Instantiate<PanelCasinoReward>("2D/Prefab/NetEvent/Casino/Panel_RewardInfo", World.Find("Null_RewardInfo") ?? Object)!;
        _rewardDialog.Initialize(_selectedQuest, CallClose);
        _rewardDialog.BringIn();
    }

    void CallClose()
    {
        CloseRewardDialog();
        Sfx.Play("SE_CANCEL");
    }

    void OnTapTrade() => ShowPage(DataAccessor.getWebURL("web/casino/shop"));
    void OnTapMiniRouletteReward() => ShowPage(HelpPage.Address("casino/casino_roulette_prize.html"));

    void ShowPage(string url)
    {
        // The lock is held while the page is open and released in its closing callback, which also
        // clears the roulette gauge's window.
        if (BeginWindow())
            OpenPage(this, url, () =>
            {
                _isInfoOpen = false;
                DataManager.session.setNewsShown();
                _rouletteGauge?.ClearMiniRouletteWindow();
            });
    }

    void OnTapShop()
    {
        if (!BeginWindow())
            return;
        Sfx.Play("SE_TOUCH");
        // The local variable ties the callback below to this very window, whatever _coinShop holds
        // by then.
        var shop = _coinShop = Resources.Instantiate<PanelCoinExchange>("2D/Prefab/CasinoResult/Panel_CoinChangi_Dialogue", World.Find("Null_CoinShop") ?? Object)!;
        shop.Object.Name = "Panel_CoinShop";
        shop.Initialize();
        shop.BringIn(buys =>
        {
            if (buys)
                ConfirmPurchase(shop.GetCurrentCoinNum(), shop.GetCurrentGoldNum());
            else
                CloseShop();
        });
    }

    /// <summary>
    /// The shop stays open, and the window lock held, through the question, the request and any
    /// error. CloseShop ends both after a purchase; the other outcomes lead to ResumeShop.
    /// </summary>
    void ConfirmPurchase(long coins, long gold)
    {
        DebugUtils.Assert(!_commonDialog.IsOpen, "既に何かのCommonDialogが出ているようですよ！！");
        // Having exactly the price is enough: 500 gold for a price of 500 goes on to the question,
        // 499 is turned away without a request.
        if (DataManager.user.player?.money < gold)
        {
            ShowNoGold();
            return;
        }
        _commonDialog.Confirm("購買確認畫面", $"購入賭場金幣：{Red($"{coins:#,0}枚")}\n消費金幣：{Red($"{gold:#,0}G")}\n要購入嗎？", "沒錯", "沒有", yes =>
        {
            if (yes)
                this.Request(done => DataManager.accessor.exchangeCasinoCoin(done, coins), OnPurchase);
            else
                ResumeShop();
        }, okSound: "SE_TOUCH");
    }

    /// <summary>
    /// The server can still find too little gold after the check made before the request, so that
    /// result gets the same notice. Other failures show their own text and then free the shop.
    /// </summary>
    void OnPurchase(DP_RESULT result)
    {
        if (result == DP_RESULT.OK)
            _commonDialog.Tell("購買完成", CloseShop);
        else if (result == DP_RESULT.ERR_EXCHANGE_NOT_ENOUGH_ITEM)
            ShowNoGold();
        else
            ShowError(this, FailureText(result), ResumeShop);
    }

    void ShowNoGold() => _commonDialog.Tell(Red("由於金幣不足，\n因此無法購買。"), ResumeShop, PanelCommonDialog.CautionTitlePrefab);
    /// <summary>
    /// Clears the shop's selected state so that the player can choose again; does nothing once the
    /// shop is closed.
    /// </summary>
    void ResumeShop() => _coinShop?.SetSelected(false);

    void CloseShop()
    {
        _coinShop?.Dismiss(true);
        (_coinShop, _isInfoOpen) = (null, false);
    }
}
