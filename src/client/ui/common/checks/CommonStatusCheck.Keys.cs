/*
 * Tells whether the player has enough challenge keys and recovers them with a stone or an item.
 * NotEnoughUzuChallengeKey opens the selector if the items suffice, and RecoverChallengeKey sends
 * the choice to the server. Success ends in OnCommonStatusCheckExec; no quest is remembered or
 * sent here.
 */
using static Veylorn.PanelRecoverSelect;

namespace Veylorn;

// The keys that a vortex takes.
public sealed partial class CommonStatusCheck
{
    const string KeyName = daUzu.ChallengeKeyName;

    public static bool IsEnoughUzuChallengeKey(int useVal) => useVal <= 0 || Player.challengeKeyNow >= useVal;

    public void NotEnoughUzuChallengeKey(int useVal)
    {
        // This counts recovery items, not keys: if one recovery takes 3, two in the bag only bring
        // the notice.
        var needed = DataManager.Uzu.ChallengeItemUseNum;
        if (Player.GetItemNum((int)ItemCode.UZU_CHALLENGE_RECOVER) >= needed)
            OfferRecovery(ItemUseType.Uzu, needed, _ => { });
        else
            ShowNotice(KeyName + "不足。", () => DismissCommonDialog("SE_TOUCH"), closeAnywhere: false);
    }

    void RecoverChallengeKey(RecoverChallengeKeyItem item)
    {
        var (name, payment, code) = item == RecoverChallengeKeyItem.Use_Stone
            ? (daItem.StoneName, ITEMUSE_TYPE.USE_STONE, 0)
            : (DataManager.item.GetName((int)ItemCode.UZU_CHALLENGE_RECOVER), ITEMUSE_TYPE.USE_ITEM, (int)ItemCode.UZU_CHALLENGE_RECOVER);
        this.Request(answer => DataManager.accessor.recoverChallengeKey(answer, payment, code), result =>
        {
            switch (result)
            {
                case DP_RESULT.OK:
                    Finish();
                    break;
                case DP_RESULT.ERR_UZU_KEY_MAX:
                    // Full keys are as good as recovered ones, so this ends like a success once
                    // the message is closed.
                    ShowError($"已經{KeyName}全部回復，\n{name}無法使用。", Finish);
                    break;
                case DP_RESULT.ERR_UZU_RESET_UZU_KEY:
                    ShowError("深淵之渦貌似已經消失了…\n\n道具無法使用。\n", ReturnToUzuHome);
                    break;
                default:
                    ShowError($"{name}無法使用，無法進行\n{KeyName}的回復。\n請再嘗試一次", () => DismissCommonDialog());
                    break;
            }
        });

        void Finish()
        {
            // Listeners hear of it before the dialog is closed.
            Exec();
            DismissCommonDialog();
        }
    }

    static void ReturnToUzuHome()
    {
        DataManager.clientData.BeginJourney();
        SequenceManager.ChangeSequence("UzuHome", TransitionType.FadeWait);
    }
}
