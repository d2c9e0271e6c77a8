/*
 * Fills the window that warns before a deletion, and passes the player's decision to the callback
 * given to Initialize. The window comes in only after its labels and the delete button match the
 * state of the transfer password.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Warns of what a deletion means, and until when it can be taken back.</summary>
public sealed class PanelDeleteAccountSelect : DeleteAccountDialog
{
    [Ui] Label _caution1Label, _caution2Label, _caution3Label, _labelValidtime, _confirmLabel;

    Action<bool>? _callback;

    public static PanelDeleteAccountSelect? Create(SceneObject? parent) =>
        Create<PanelDeleteAccountSelect>("2D/Prefab/Common/Ver3/Panel_DeleteAccountPassword_TimeLimit", parent);

    /// <param name="validTime">When the transfer password ends.</param>
    public void Initialize(int validTime, Action<bool> callback)
    {
        _callback = callback;
        _caution1Label.Text = $"※實行完全刪除後{pureRed}資料將無法復元。{end}";
        _caution2Label.Text = $"※申請刪除後{pureRed}可於帳號繼承{end}進行取消。\n※可進行取消的期間為{pureRed}{DataManager.config.account_delete_days}天內{end}です。";
        _caution3Label.Text = $"※刪除申請後，此終端機將由其他帳號從頭開始遊玩。\n　{pureRed}重新登入需要繼承ID{end}。";
        // The last moment still counts: with a validTime of 1000, a server time of 1000 is valid
        // and 1001 is not.
        var isValid = DataManager.getServerTime() <= validTime;
        _labelValidtime.Text = isValid ? "※目前所設定的繼承密碼、\n　有效時間至取消期間最終日的23:59為止。" : "目前的密碼已過期。\n請重新進行設定";
        // With an expired password the delete button stays off.
        _confirmLabel.Object.Active = _btnDelete.IsEnabled = isValid;
        BringIn();
    }

    protected override void Answer(bool goesOn) => _callback?.Invoke(goesOn);
}
