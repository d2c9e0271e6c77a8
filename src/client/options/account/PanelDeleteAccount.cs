/*
 * Leads the player through deleting the account. Opening the notes unlocks the check box, ticking
 * it enables the button, and the button starts a chain of windows: the warning, the password, then
 * the request to the server. Each step continues in the callback of the one before, and a wrong
 * password leads back to AskPassword. _isUnderWay is held from the tap until GiveUp, so no second
 * chain can start; after a success it stays set, because the game quits.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Asks the server to delete the account: after the notes are read, a warning and the transfer password. Then the game ends.</summary>
public sealed class PanelDeleteAccount : AccountPage
{
    [Ui] CommonCheckBox _checkBox;
    [Ui] Button _buttonDeleteAccount;

    PanelWebDialog? _webDialog;
    bool _isUnderWay;

    public static PanelDeleteAccount? Create(SceneObject? parent) =>
        parent ? Resources.Instantiate<PanelDeleteAccount>("2D/Prefab/Option/Ver3/PanelDeleteAccount", parent) : null;

    /// <summary>
    /// An expired password counts too; PanelDeleteAccountSelect checks the time. An account that is
    /// not loaded gives false.
    /// </summary>
    public static bool ExistTransferID() => DataManager.user.account is { pass_validtime: > 0 };

    public bool IsOpenDialog() => _isUnderWay || _webDialog;

    public void BringIn()
    {
        Object.Active = true;
        _checkBox.Initialize(false, isChecked => _buttonDeleteAccount.IsEnabled = isChecked);
        _checkBox.SetLock(true);
        _buttonDeleteAccount.IsEnabled = false;
        // Nothing waits for the answer, because the account is looked at again when the button is
        // tapped.
        if (DataManager.user.account is null)
            this.Request(DataManager.accessor.getTransAccount, static _ => { });
    }

    void OnTapConsideration()
    {
        if (_webDialog)
            return;
        Sfx.Play("SE_TOUCH");
        // Opening the notes is enough to unlock the box.
        _checkBox.SetLock(false);
        var address = $"{ServiceSettings.AccountDeleteCautionUrl}?v={DataManager.getServerTime()}";
        _webDialog = MapCommonUtil.CreateWeb(Object, "帳號刪除的注意事項", address, null, alwaysHideGoBackButton: false);
    }

    void OnTapDeleteAccount()
    {
        if (_isUnderWay)
            return;
        Sfx.Play("SE_FIX");
        _isUnderWay = true;
        if (!ExistTransferID())
        {
            Tell($"請先確認繼承ID發行後\n{red}再進行{end}密碼設定", GiveUp);
            return;
        }
        // ExistTransferID has just shown that the account is not null, and AskPassword relies on
        // this as well.
        PanelDeleteAccountSelect.Create(Windows)!.Initialize(DataManager.user.account!.pass_validtime, goesOn =>
        {
            if (goesOn)
                AskPassword();
            else
                GiveUp();
        });
    }

    void GiveUp() => _isUnderWay = false;

    void AskPassword() => PanelDeleteAccountPassword.Create(Windows)!.Initialize(DataManager.user.account!.account, (goesOn, id, password) =>
    {
        if (!goesOn)
        {
            GiveUp();
            return;
        }
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.deleteAccount(OnAnswer, id, password);
    });

    void OnAnswer(DP_RESULT result, int deleteTime)
    {
        // The icon belongs to the SequenceManager and would outlast this page, so it goes before
        // the check whether the page still exists.
        SequenceManager.ShowProgressIcon(false);
        if (!this)
            return;
        // The chain goes on with a new password window, so _isUnderWay stays set. Other errors end
        // it.
        if (result == DP_RESULT.ERR_USER_INVALID_PASSWORD)
            PanelCommonDialog.Caution(Windows, "密碼錯誤\n請重新輸入一次。", _ => AskPassword());
        else if (result != DP_RESULT.OK)
            PanelCommonDialog.Caution(Windows, $"密碼已超過有效期限。\n請由繼承ID的發行開始重新設定。(Err:{(int)result})", _ => GiveUp());
        else
        {
            DeleteClientData();
            // The time itself is already too late, so one is taken off: midnight becomes 23:59 of
            // the day before.
            var lastMinute = DataManager.getTimeString(deleteTime - 1, showSecond: false);
            Tell($"已申請完全刪除帳號。\n將結束本應用程式。\n\n※{red}{lastMinute}{end} 為止\n可進行帳號繼承和取消刪除。", AppInit.Quit);
        }
    }

    static void DeleteClientData()
    {
        // The new identity lives among the settings, so it comes after they have gone.
        LocalSettings.DeleteAll();
        DataManager.IssueUUID();
        // Saved at once, since the game quits when the message is closed.
        LocalSettings.Save();
        DataManager.user.player?.RequestedAccountDeleteFlag = true;
    }
}
