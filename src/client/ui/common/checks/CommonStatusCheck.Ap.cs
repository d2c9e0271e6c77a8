/*
 * Checks the action points for a quest and carries out the remedy that the player picks. CheckAP
 * remembers the quest, then lets it through, opens the selector, or explains why neither is
 * possible. RecoverAP sends the chosen remedy to the server, and on success the remembered quest
 * goes back to the screen through SelectQuestAgain.
 */
using static Veylorn.PanelRecoverSelect;
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

// Action points, which quests cost.
public sealed partial class CommonStatusCheck
{
    /// <summary>How each choice of the selector is paid, in its order.</summary>
    internal static readonly (string Name, ITEMUSE_TYPE Payment, ItemCode Item)[] ApRemedies =
    [
        ("精靈石", ITEMUSE_TYPE.USE_STONE, 0),
        ("體力果實", ITEMUSE_TYPE.USE_ITEM, ItemCode.STAMINA_01),
        ("體力果切片", ITEMUSE_TYPE.USE_ITEM, ItemCode.CUT_STAMINA),
        ("廣告影片", ITEMUSE_TYPE.USE_ADREWARD, 0),
        ("廣告影片", ITEMUSE_TYPE.USE_ADREWARDS, 0),
    ];

    /// <returns>Whether there are enough action points; if not, the player is being offered some.</returns>
    public bool CheckAP(int useVal, QuestDigest? digest)
    {
        _checkQuestDigest = digest;
        var shortage = useVal - Player.staminaNow;
        if (useVal <= 0 || shortage <= 0)
        {
            // Forgotten, so that a later SelectQuestAgain doesn't send a quest that has already
            // passed.
            _checkQuestDigest = null;
            return true;
        }
        // Costs up to twice the maximum can be recovered for: with a maximum of 100, 200 may open
        // the selector, 201 gets the notice below.
        if (useVal <= 2 * Player.staminaMax && CanRecoverAP(shortage))
        {
            OfferRecovery(ItemUseType.Normal, useVal);
            return false;
        }
        ForgetBoost();
        if (useVal > 2 * Player.staminaMax)
            ShowNotice("任務所需的最大AP不足。\n請再選擇一次。", () => DismissCommonDialog("SE_CANCEL"), closeAnywhere: false);
        else
            ShowShortage(Red("ＡＰが不足しています！") + "\n\n", "為了回復ＡＰ，\n要購買精靈石嗎？", "購入", "不要", CoinShopMode.MODE_STAMINA);
        return false;
    }

    static bool CanRecoverAP(int shortage)
    {
        var perSlice = DataManager.config.cut_stamina_recover;
        // Rounds up: 25 points short at 10 a slice makes (25 + 9) / 10 = 3 slices. A recovery of 0
        // would divide by zero, so one slice is asked for then.
        var slices = perSlice > 0 ? (shortage + perSlice - 1) / perSlice : 1;
        return Player.GetItemNum((int)ItemCode.CUT_STAMINA) >= slices
            || Player.soulStone > 0 || Has(ItemCode.STAMINA_01)
            || DataManager.cover.isOpen && !DataManager.gameinfo.cover!.isPrologue() && Has(ItemCode.STAMINA_02);
    }

    void RecoverAP(RecoverApItem item)
    {
        // The choice's number is the index, so ApRemedies must keep the order of RecoverApItem.
        var (name, payment, code) = ApRemedies[(int)item];
        var isAdvert = item >= RecoverApItem.Use_AdReward;
        this.Request(answer => DataManager.accessor.recoverAP(answer, payment, (int)code, item == RecoverApItem.Use_Stamina_03 ? _panelRecoverSelect?.GetItemUseNum() ?? 0 : 0), result =>
        {
            DismissCommonDialog();
            switch (result)
            {
                case DP_RESULT.OK:
                    ShowNotice(isAdvert ? $"ＡＰ{DataManager.adreward.RecoverAP.RecoverAP}回復了！" : name + "成功使用。", () =>
                    {
                        // First: the quest may need this window's place for the next message.
                        DismissCommonDialog("SE_TOUCH");
                        SelectQuestAgain();
                    }, closeAnywhere: true, isAdvert ? "廣告影片的報酬GET！" : "");
                    break;
                case DP_RESULT.ERR_USER_FULL_STAMINA:
                    // The points are there already, so the quest goes on. Handing over a callback
                    // also keeps the boost, which ShowError drops without one.
                    ShowError($"因ＡＰ已經完全回復，\n{name}無法使用。", SelectQuestAgain);
                    break;
                case DP_RESULT.ERR_TOO_MANY_RECOVER_ITEM:
                    ShowError("由於ＡＰ回復，需要的消耗量改變，\n請重新再選擇一次。");
                    break;
                case DP_RESULT.ERR_RECOVER_AP_CNT_LIMIT:
                    ShowError("沒有剩餘的廣告影片收看次數。");
                    break;
                default:
                    ShowError(name + "無法使用，\n因此ＡＰ的回復失敗。\n請重新再選擇一次");
                    break;
            }
        });
    }
}
