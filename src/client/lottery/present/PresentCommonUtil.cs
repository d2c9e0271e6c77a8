/*
 * Tells whether the present box is too full for a coming action and builds the yes/no warning for
 * it. A CheckBoxSizeType picks the row of Kinds that holds the space needed and the texts.
 * ShowBoxOverflowWarning does not test the space itself, so callers ask IsCloseToBoxSizeLimit
 * first if the warning is to depend on it.
 */
namespace Veylorn;

/// <summary>Warns before something is sent to a present box that is nearly full.</summary>
public static class PresentCommonUtil
{
    /// <summary>
    /// The values are indices into Kinds, so a new one needs a row at the same position.
    /// CloseToLimit is 10 and takes the row with 5.
    /// </summary>
    public enum CheckBoxSizeType
    {
        Before_EventQuest, Before_Raid, Before_TowerQuest, Before_Gacha, Before_MissionReward, Before_SearchMaterial, Before_BuyStone, Before_BuyItem,
        Before_BenefitGet, Before_BuyInterior, CloseToLimit, Before_BiographiesReward, Before_TowerSkip, Before_NewRaidBossQuest,
        Before_NewRaidAngerBossQuest, before_ExchangeSSR,
    }

    /// <summary>In the order of <see cref="CheckBoxSizeType"/>.</summary>
    static readonly (int NeedBoxSpaceNum, string LeadIn, string Question)[] Kinds =
    [
        (10, "獲得任務獎勵道具\n", "進行任務嗎？"),
        (10, "獲得任務獎勵道具\n", "進行任務嗎？"),
        (10, "獲得POINT獎勵道具\n", "挑戰任務嗎？"),
        (20, "獲得聖靈\n", "要獲得聖靈嗎？"),
        (21, "領取Mission獎勵\n", "要領取Mission獎勵？"),
        (16, "領取探索的獎勵\n", "要領取探索的獎勵嗎？"),
        (10, "購買了另附贈品的精靈石\n", "要購買另附贈品的精靈石嗎？"),
        (10, "購買道具\n", "要購買道具嗎？"),
        (10, "領取特典\n", "要繼續嗎？"),
        (20, "Rank Up獲得獎勵道具後\n", "要前往購買室內裝飾品嗎？"),
        (5, "獲得聖靈\n", "要獲得聖靈嗎？"),
        (10, "一旦獲得列傳記述完成獎賞\n", "要獲得列傳記述完成獎賞嗎？"),
        (31, "要獲得SKIP報酬道具的同時\n", "進行SKIP嗎？"),
        (21, "獲得活動報酬道具後\n", "要繼續進行活動嗎？"),
        (21, "獲得活動報酬道具後\n", "要繼續進行活動嗎？"),
        (10, "交換聖靈卡後\n", "要交換聖靈卡嗎？"),
    ];

    public static bool IsCloseToBoxSizeLimit(CheckBoxSizeType type)
    {
        if (DataManager.user.player is not { } player)
            return false;
        if (type != CheckBoxSizeType.Before_Gacha)
            return !player.IsAvailablePresentBox(Kinds[(int)type].NeedBoxSpaceNum);
        // Drawn cards only go to the presents when the card box is full.
        var margin = player.card?.Length >= player.cardMax ? type : CheckBoxSizeType.CloseToLimit;
        // With a full card box the margin is 20, otherwise 5. If 15 places are free, the first
        // case warns and the second does not. Without a card list the comparison above is false,
        // so the small margin applies.
        return PlayerInfo.PresentBoxMax - player.presentCnt <= Kinds[(int)margin].NeedBoxSpaceNum;
    }

    /// <param name="overWebWindow">The warning lies over a web page's window.</param>
    public static PanelCommonDialog? ShowBoxOverflowWarning(Action<bool>? callback, CheckBoxSizeType type, SceneObject nullDialog, bool overWebWindow)
    {
        // The callback is not called in this case, so a caller that waits for the answer must look
        // at the returned null.
        if (CreateCommonDialog(nullDialog, overWebWindow) is not { } dialog)
            return null;
        dialog.SetCommonDialog(yes =>
        {
            Sfx.Play(yes ? "SE_FIX" : "SE_CANCEL");
            dialog.Dismiss(destroy: true);
            callback?.Invoke(yes);
        }, PanelCommonDialog.TitleType.Prefab, PanelCommonDialog.CautionTitlePrefab, GetOverflowMessage(type), okButton: true, cancelButton: true);
        dialog.SetOKButtonTxt("是");
        dialog.SetCancelButtonTxt("否");
        return dialog;
    }

    public static string GetOverflowMessage(CheckBoxSizeType type)
    {
        // A type outside the table gives null texts, which print as nothing, so the message still
        // shows the count and the maximum.
        var (_, leadIn, question) = Kinds.ElementAtOrDefault((int)type);
        return $"[c][FF0000]禮物箱已滿！[/c][-]\n（[c][FF0000]{DataManager.user.player?.presentCnt}[/c][-]/{PlayerInfo.PresentBoxMax}）\n\n"
            + $"{leadIn}早收到的道具可能會被刪除。\n\n不整理禮物箱\n{question}";
    }

    public static PanelCommonDialog? CreateCommonDialog(SceneObject nullDialog, bool overWebWindow)
    {
        var dialog = overWebWindow ? PanelCommonDialog.CreateCommonDialogForWeb(nullDialog) : PanelCommonDialog.CreateCommonDialog(nullDialog);
        dialog?.Object.Name = "Panel_Common";
        return dialog;
    }
}
