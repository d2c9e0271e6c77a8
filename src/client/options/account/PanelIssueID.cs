/*
 * Shows the id for a transfer and sets its password, which has to be typed twice. Initialize uses
 * the loaded account or requests it, and setInfo shows its state. The entry then runs in order:
 * SetFirstPassword checks the text and opens the second field, SetSecondPassword compares the two,
 * and Decide sends the password. _password1 and _password2 keep the texts last submitted, apart
 * from what the fields hold. ResetEntry leads back to the first step.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>Shows the id with which the game moves to another device, and sets its password.</summary>
public sealed partial class PanelIssueID : AccountPage
{
    const string Mismatch = "密碼不符。\n請再次輸入。";

    static readonly Color Grey = new(0.5f, 0.5f, 0.5f, 0.5f);

    [Ui] Label _txtID, _passValidTime;
    [Ui] InputField _firstPass, _secondPass;
    [Ui] Sprite _firstPassBG, _secondPassBG;
    [Ui] Button _btnDecide, _btnCopyID;

    string _password1 = "", _password2 = "";
    /// <summary>
    /// False once the account could not be fetched; ResetEntry then keeps the first field closed
    /// too.
    /// </summary>
    bool _isUsable = true;

    /// <summary>A password was typed, but is not set yet.</summary>
    public bool IsInProgress { get; private set; }

    /// <summary>
    /// Drops only the mark; the typed texts stay until ResetEntry.
    /// </summary>
    public void CancelIssue() => IsInProgress = false;

    /// <summary>Each time the page is chosen. An account that could not be fetched is asked for again.</summary>
    public void Initialize()
    {
        // Must come before ResetEntry, which reads it.
        _isUsable = true;
        (_txtID.Text, _passValidTime.Text, _btnCopyID.IsEnabled) = ("取得中…", "", false);
        ResetEntry();
        if (DataManager.user.account is not null)
            setInfo();
        else
            this.Request(DataManager.accessor.getTransAccount, OnAccount);
    }

    protected override void OnFrame()
    {
        // While neither field is selected, the lights stay as the last step set them.
        if (_firstPass.IsSelected || _secondPass.IsSelected)
            Light(_firstPass.IsSelected, _secondPass.IsSelected);
    }

    /// <summary>
    /// Leaves IsInProgress alone, so a rejected password still counts as not set.
    /// </summary>
    void ResetEntry()
    {
        _firstPass.Value = _secondPass.Value = _secondPass.Hint = _password1 = _password2 = "";
        Enable(_firstPass, _isUsable);
        Enable(_secondPass, false);
        Light(first: true, second: false);
        _btnDecide.IsEnabled = false;
    }

    void OnAccount(DP_RESULT result)
    {
        if (result == DP_RESULT.OK && DataManager.user.account is not null)
        {
            setInfo();
            return;
        }
        (_txtID.Text, _isUsable) = ("取得錯誤", false);
        ResetEntry();
        SequenceManager.SetErrorWindow(null, $"繼承的資訊無法取得。\n現在這個ID無法繼承。\n(Err:{(int)result})", "OK");
    }

    void setInfo()
    {
        var account = DataManager.user.account!;
        (_txtID.Text, _btnCopyID.IsEnabled) = (account.account, true);
        // Three cases: a time ahead is shown as the limit, a past one as expired, and zero leaves
        // the label empty, as Initialize made it.
        if (DataManager.getServerTime() < account.pass_validtime)
            (_passValidTime.Text, _firstPass.Hint) = ($"現在設定的密碼在\n{ValidUntil} 之前有效。", "設定完畢 (可以點選再設定)");
        else if (account.pass_validtime > 0)
            _passValidTime.Text = $"{red}現在的密碼超過期限。{end}\n請再次設定。";
    }

    static string ValidUntil => DataManager.getTimeString(DataManager.user.account!.pass_validtime, showSecond: false);

    /// <summary>
    /// Without its collider a field takes no touches, but it keeps its text.
    /// </summary>
    static void Enable(InputField field, bool enable) => field.Get<Collider>()?.Enabled = enable;

    void Light(bool first, bool second) => (_firstPassBG.Color, _secondPassBG.Color) = (first ? Color.White : Grey, second ? Color.White : Grey);

    void SetFirstPassword()
    {
        // A field also submits when it merely loses the keyboard.
        if (_firstPass.Value == "" && _password1 == "")
            return;
        (IsInProgress, _password1) = (true, _firstPass.Value);
        if (!IsValidPassword(_password1))
        {
            ResetEntry();
            Tell($"密碼請設定為半形英數字\n{red}6字以上、12文字以內{end}\n。");
            return;
        }
        Light(first: false, second: true);
        Enable(_secondPass, true);
        // A changed first password makes the old confirmation void. Submitting the same one again,
        // say abc123 with abc123 already confirmed, keeps it and leaves the button on.
        if (_password1 != _password2)
            (_secondPass.Value, _secondPass.Hint, _password2) = ("", "請再次輸入確認", "");
        _btnDecide.IsEnabled = _password1 == _password2;
    }

    void SetSecondPassword()
    {
        _password2 = _secondPass.Value;
        // An empty confirmation disables the button without a message. A wrong one is cleared when
        // its message is closed.
        _btnDecide.IsEnabled = _password2 != "" && _password1 == _password2;
        if (_btnDecide.IsEnabled)
            Light(first: true, second: true);
        else if (_password2 != "")
            Tell(Mismatch, CancelSecondPassword);
    }

    /// <summary>
    /// Puts back the text last submitted.
    /// </summary>
    void CancelFirstPassword() => _firstPass.Value = _password1;

    void CancelSecondPassword() => (_secondPass.Value, _password2, _btnDecide.IsEnabled) = ("", "", false);

    void Decide()
    {
        // Compares what the fields hold now, not the copies from the last submit.
        var password = _firstPass.Value;
        if (password != _secondPass.Value)
        {
            Tell(Mismatch);
            ResetEntry();
            return;
        }
        Sfx.Play("SE_FIX");
        // Off while the request runs, so that the password is not sent twice.
        _btnDecide.IsEnabled = false;
        this.Request(done => DataManager.accessor.setTransPassword(done, password), result =>
        {
            // The entry is emptied whatever the result; only a success ends IsInProgress.
            ResetEntry();
            if (result == DP_RESULT.OK)
                ShowIssueOK();
            else
                Tell("エラーのためパスワードが設定できませんでした。\nもう一度入力してください。");
        });
    }

    void ShowIssueOK()
    {
        IsInProgress = false;
        setInfo();
        PanelCommonDialog.Caution(Windows,
            "進行繼承用密碼的設定。\n在其他裝置繼承帳號遊玩時\n請在轉移的裝置上下載App\n從標題畫面的「繼承」選單中\n輸入這個ID・密碼。\n\n"
            + $"{red}※這個密碼在 {end}[c][000000]{ValidUntil}{end}{red} 之前有效。{end}\n{red}繼承成功後，這個密碼將會失效。{end}");
    }

    /// <summary>
    /// The label can be copied because the button is enabled only after setInfo has put the id
    /// there.
    /// </summary>
    void CopyID() => Copy("Brasswyn繼承ID：" + _txtID.Text);
}
