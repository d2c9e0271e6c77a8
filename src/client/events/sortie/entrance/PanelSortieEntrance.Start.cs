/*
 * Decides what the start button leads to, depending on the player's AP. TryStart asks CheckAP,
 * which either lets _onClickStart run or opens one window that explains the shortage or offers a
 * remedy. RecoverAP sends the chosen remedy to the server and reports the outcome without starting
 * the sortie itself. Closing the coin shop leads back into TryStart.
 */
using static Veylorn.PanelRecoverSelect;

namespace Veylorn;

// The AP that a sortie costs, and the ways to get them back.
public sealed partial class PanelSortieEntrance
{
    PanelRecoverSelect? _panelRecoverSelect;
    PanelCoinShop? _panelCoinShop;

    static PlayerInfo Player => DataManager.user.player!;

    void OnClickStart()
    {
        Sfx.Play("SE_FIX");
        TryStart();
    }

    void OnCoinShopClose()
    {
        // With no stones in hand, another try could just bring the question about buying them
        // back, so nothing happens.
        if (Player.soulStone > 0)
            TryStart();
    }

    void TryStart()
    {
        // Without a sortie the cost counts as 0.
        if (CheckAP(_sortieInfo?.stamina ?? 0))
            _onClickStart?.Invoke();
    }

    bool CheckAP(int reqAp)
    {
        if (DataManager.sortie.IsValidPlayerStamina(reqAp))
            return true;
        var shortage = WkitFontColorTag.Red("ＡＰ不足！") + "\n\n";
        // The order of cases matters. A cost above twice staminaMax is refused before any remedy
        // is offered: with a maximum of 30, a cost of 70 stops here, while 60 goes on. Next comes
        // recovery with what the player holds, then the shop if purchases are enabled, and last a
        // plain notice.
        if (2 * Player.staminaMax < reqAp)
            _commonDialog = PanelCommonDialog.Ask(DialogAnchor, "任務所需的最大ＡＰ不足。", okSound: "SE_CANCEL");
        else if (CanRecover(reqAp - Player.staminaNow))
            OpenRecoverSelect(reqAp);
        else if (DataManager.gameinfo.settings is { purchase: true })
            _commonDialog = PanelCommonDialog.Ask(DialogAnchor, shortage + "為了回復ＡＰ，\n要購買精靈石嗎？", OpenCoinShop, "購買", "放棄");
        else
            _commonDialog = PanelCommonDialog.Ask(DialogAnchor, shortage, okSound: "SE_CANCEL");
        return false;
    }

    /// <summary>
    /// One stone or one STAMINA_01 is enough whatever the shortfall, but CUT_STAMINA must cover it
    /// in full, rounded up: a shortfall of 25 at 10 each needs (25 + 9) / 10 = 3. A missing or zero
    /// setting rules that item out and keeps the division from failing.
    /// </summary>
    static bool CanRecover(int shortfall) => Player.soulStone > 0 || Player.GetItemNum((int)ItemCode.STAMINA_01) > 0
        || DataManager.config.cut_stamina_recover is > 0 and var each && Player.GetItemNum((int)ItemCode.CUT_STAMINA) >= (shortfall + each - 1) / each;

    void OpenRecoverSelect(int reqAp)
    {
        if (!_panelRecoverSelect)
            (_panelRecoverSelect = Create(DialogAnchor))?.Initialize(Object);
        _panelRecoverSelect?.BringIn(ItemUseType.Sortie, reqAp, null);
    }

    void OpenCoinShop(bool buys)
    {
        if (!buys)
            return;
        if (!_panelCoinShop)
            _panelCoinShop = Resources.Instantiate<PanelCoinShop>("2D/Prefab/Shop/Null_CoinShop", DialogAnchor);
        // The shop is given the method's name rather than a delegate, which is why OnCoinShopClose
        // has no direct caller.
        _panelCoinShop?.setCloseCallback(Object, nameof(OnCoinShopClose));
        _panelCoinShop?.BringIn(UtilLoginBonus.VipBonusType.NONE);
    }

    void RecoverAP(RecoverApItem recoverItem)
    {
        // The enum value is the index into ApRemedies, so both must keep the same order.
        var (name, payment, item) = CommonStatusCheck.ApRemedies[(int)recoverItem];
        var count = recoverItem switch { RecoverApItem.Use_Stamina_01 => 1, RecoverApItem.Use_Stamina_03 => _panelRecoverSelect?.GetItemUseNum() ?? 0, _ => 0 };
        this.Request(answer => DataManager.accessor.recoverAP(answer, payment, (int)item, count), result =>
        {
            // The comparison below also relies on the enum's order: Use_AdReward and whatever
            // follows it are reported as a video reward.
            if (result != DP_RESULT.OK)
                SequenceManager.SetErrorWindow(null, RecoveryRefusal(result, name), "OK");
            else if (recoverItem >= RecoverApItem.Use_AdReward)
                _commonDialog = PanelCommonDialog.Ask(
                    DialogAnchor, $"ＡＰ{DataManager.adreward.RecoverAP.RecoverAP}成功回復！", title: "廣告影片的報酬GET！", titleType: PanelCommonDialog.TitleType.CommonBase);
            else
                _commonDialog = PanelCommonDialog.Ask(DialogAnchor, name + "使用了道具。");
        });
    }

    static string RecoveryRefusal(DP_RESULT result, string name) => result switch
    {
        DP_RESULT.ERR_USER_FULL_STAMINA => $"ＡＰ已全部回復，\n{name}並未使用。",
        DP_RESULT.ERR_TOO_MANY_RECOVER_ITEM => "ＡＰ回復後，所需消耗數有變，\n請重新選擇。",
        DP_RESULT.ERR_RECOVER_AP_CNT_LIMIT => "沒有剩餘的廣告影片收看次數。",
        _ => name + "無法使用，\n無法回復ＡＰ。\n請重新選擇",
    };
}
