/*
 * Turns taps on the menus, the tavern lists and the counters into a new choice or a window. A
 * choice is written to the static fields first, and then InitLottery redraws with the present menu
 * or RebuildMenu makes a new one. Windows work in pairs: Cover before they open, Resume or
 * ResumeOn after they close. Cover leaves Idle, and the scene returns there when the reopened page
 * has finished loading.
 */
using static Veylorn.PanelLotteryMenu;

namespace Veylorn;

// What the menus and the counters ask for.
public sealed partial class SeqLottery
{
    PanelCoinShop? _coinShop;

    /// <summary>The world whose taverns are being chosen from.</summary>
    LotteryBarItem? _lastBarInfo;

    /// <summary>The page that lists all lotteries is shown, and none of them is chosen.</summary>
    bool _isOverview;

    /// <summary>
    /// The state can still be Idle while the common menu is open, but the page has been dropped by
    /// then. The second test keeps taps out during that time.
    /// </summary>
    bool IsAcceptOnClick => _currentState == SeqState.Idle && _webViewer;

    /// <summary>The first tap on a world lists its taverns, the second takes the first of them.</summary>
    public void OnClickSelectBar(LotteryBarItem world)
    {
        Sfx.Play(SE_TOUCH);
        _commonMenu.CloseMenu();
        // True means that a list of taverns is now up. The world is remembered, so that if the
        // common menu interrupts the list, closing that menu can still settle on the world's first
        // tavern.
        if (_panelLotteryMenu!.CreateBoxMenu(world.WorldId))
        {
            (_currentState, _lastBarInfo) = (SeqState.SelectBar, world);
            DisplayWebView(false);
            return;
        }
        SelectBarOf(world);
        InitLottery(isMoveFortuneTeller: true);
    }

    public void OnTapTouchBlock()
    {
        Sfx.Play(SE_FIX);
        // Dropping the pending world brings back the choice that was in force before the list
        // opened.
        _lastBarInfo = null;
        _commonMenu.CloseMenu();
        InitLottery();
    }

    void SelectBarOf(LotteryBarItem world)
    {
        (_lastBarInfo, _isOverview) = (null, false);
        // A negative area id stands for a world without a tavern to go to, which leads to the top
        // page instead.
        if (world.AreaId >= 0)
            SetAreaPlaceMode(world.AreaId, world.PlaceId);
        else
            SetGlobalMode();
    }

    public void OnClickBar(BarIconItem bar) => Choose(() => SetAreaPlaceMode(bar.Place.areaId, bar.Place.placeId));

    public void OnClickBar(LotteryEventData lottery)
    {
        // An entry without event data counts as open, since null != false. Only data that reports
        // itself closed leads to the message below.
        if (lottery._data?.isOpen() != false)
        {
            // Looks the page up by its icon. Top, Bar and ConquestShop share the Arcana icon with
            // Normal but have an empty query, so Arcana finds Normal.
            Choose(() => Select(Pages.First(page => page.Value.Icon == lottery._type && page.Value.Query != "").Key, lottery._data?.gacha_id ?? 0));
            return;
        }
        Sfx.Play(SE_FIX);
        _webViewer?.StepBack(true);
        _currentState = SeqState.GachaCheck;
        PanelCommonDialog.Ask(_panelLottery, "此轉蛋結束。\n 重新讀取。", _ => Restart());
    }

    void Choose(Action select)
    {
        Sfx.Play(SE_FIX);
        (_lastBarInfo, _isOverview) = (null, false);
        _commonMenu.CloseMenu();
        // Must come before InitLottery, which reads the choice to draw the menu and to build the
        // address.
        select();
        InitLottery(isMoveFortuneTeller: true);
    }

    static void Restart()
    {
        // The choice is static and outlives the scene, so without this the reload would open the
        // same lottery again.
        SetGlobalMode();
        SequenceManager.ChangeSequence("Lottery", TransitionType.FadeWait);
    }

    public void ChangeGacha(GachaType group)
    {
        if (group == GachaType.BarAndFes)
            SetGlobalMode();
        else if (DataManager.gacha.gachaRollInfo?.IsRollableInFreeGacha(DataManager.getServerTime()) == true)
            SetFreeMode();
        else
            SetArcanaMode();
        RebuildMenu();
    }

    public void ChangeGeneration(PartVersion version)
    {
        _curVersion = version;
        if (version == PartVersion.Ver12)
            SetAreaPlaceMode(1, 1);
        else
            SetGlobalMode();
        RebuildMenu();
    }

    /// <summary>Under a cover, which would hide a page made now.</summary>
    void RebuildMenu()
    {
        // The field is cleared too, because ShowChoice creates a menu only where there is none.
        // Version, template and group are passed at creation, so a change of them needs a new
        // menu.
        _panelLotteryMenu?.Object.Destroy();
        (_panelLotteryMenu, _lastBarInfo, _isOverview, _currentState) = (null, null, false, SeqState.Init);
        DisplayWebView(false);
        ShowChoice(fast: true);
        StartRoutine(ShowPageAfterCover());

        IEnumerator ShowPageAfterCover()
        {
            yield return Wait.For(SequenceManager.IsTransitionStateNone);
            DisplayWebView(true);
        }
    }

    public void OnClickRing()
    {
        if (!IsAcceptOnClick)
            return;
        Sfx.Play(SE_FIX);
        SetRingMode();
        // A player who has read the explanation goes straight to the menu. For the others
        // RebuildMenu is the callback of the explanation, and FirstDesc keeps taps out until then.
        if (DataManager.user.player!.CheckClientFlag((int)USER_FLAGS.READ_FORTUNE_RING))
        {
            RebuildMenu();
            return;
        }
        DisplayWebView(false);
        _currentState = SeqState.FirstDesc;
        FirstDesc.ShowFirstDesc(RebuildMenu, eFirstDescID.FORTUNE_RING, _panelLottery, resetPosition: true);
    }

    public void OnClickTop()
    {
        if (!IsAcceptOnClick)
            return;
        Sfx.Play(SE_FIX);
        SetGlobalMode();
        _isOverview = true;
        InitLottery();
    }

    public void SetCommonMenuActive(bool isOpen)
    {
        if (isOpen)
        {
            // The tavern list is about to close. Back in Idle, the scene can reopen its page when
            // the common menu closes.
            if (_currentState == SeqState.SelectBar)
                _currentState = SeqState.Idle;
            _panelLotteryMenu?.CloseBoxMenu();
            DisplayWebView(false);
        }
        else if (_currentState is SeqState.Idle or SeqState.WaitLoadHtml && !_webViewer)
        {
            // Reached only when no page is held; with one still up there is nothing to restore. A
            // world whose tavern list was interrupted is settled here.
            if (_lastBarInfo)
                SelectBarOf(_lastBarInfo);
            InitLottery(isMoveFortuneTeller: true);
        }
    }

    void Shop()
    {
        if (_currentState != SeqState.Idle)
            return;
        Sfx.Play(SE_TOUCH);
        OpenCoinShop();
    }

    void OpenCoinShop()
    {
        Cover(SeqState.StoneStore);
        // The shop window is created once and reused, while its close callback is set on each
        // opening.
        if (!_coinShop)
            (_coinShop = Resources.Instantiate<PanelCoinShop>("2D/Prefab/Shop/Null_CoinShop", _panelLottery)!).Object.Name = "Null_CoinShop";
        _coinShop.setCloseCallback(Object, nameof(OnShopClose));
        _coinShop.BringIn(UtilLoginBonus.VipBonusType.NONE);
    }

    void OpenStorageExpansionDialog()
    {
        if (_currentState != SeqState.Idle)
            return;
        Sfx.Play(SE_TOUCH);
        Cover(SeqState.StorageExpansion);
        var sale = Resources.Instantiate<PanelStorageExpansionSelect>(PanelStorageExpansionSelect.TemplatePath, _panelLottery)!;
        sale.Object.Name = "CardStorageExpansion";
        sale.ShowStorageExpansionDialog(OnShopClose);
    }

    /// <summary>Makes room for a window: the page and the sparks would lie over it.</summary>
    void Cover(SeqState state)
    {
        // The state goes first. SetButtonsEnabled closes the common menu, and a call of
        // SetCommonMenuActive(false) during Idle could open the page again under the window.
        _currentState = state;
        _webViewer?.StepBack(true);
        SetButtonsEnabled(false);
        SetEffectEnable(false);
    }

    /// <summary>
    /// The page is loaded again whether or not anything was bought.
    /// </summary>
    public void OnShopClose(bool changed) => Resume();

    void Resume()
    {
        SetEffectEnable(true);
        InitLottery();
    }

    /// <summary>The player may have left the choice's own page by a link.</summary>
    void ResumeOn(string page)
    {
        // Does the work of InitLottery outside the tutorial, except that it loads the given path
        // in place of the choice's own address.
        SetEffectEnable(true);
        SetButtonsEnabled(true);
        ShowChoice(fast: false);
        ProcViewerLoadURL(page);
    }

    void SetEffectEnable(bool active)
    {
        _character.SetEffectEnable(active);
        _panelLotteryMenu?.SetEffectEnable(active);
    }
}
