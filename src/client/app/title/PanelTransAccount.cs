/*
 * Takes an ID and a password, checks their form while they are typed and sends them to the server.
 * A refusal shows a dialog and opens the fields again; success resets the local preferences and
 * closes the panel with true. Cancelling closes it with false. From sending until a refusal is
 * acknowledged, _isDecided keeps every other action out.
 */
using System.Text.RegularExpressions;

namespace Veylorn;

/// <summary>Takes over an account from another device, by the ID and password that were issued there.</summary>
public sealed partial class PanelTransAccount : Component
{
    static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    [Ui] Tween _tweenPanel;
    [Ui] InputField _inputID, _inputPassword;
    [Ui] Button _btnCancel, _btnGameStart;
    [Ui] Label _labelStart;

    /// <summary>
    /// The entries last taken over from the fields. CancelID and CancelPassword put them back, and
    /// StartGame sends them.
    /// </summary>
    string _id = "", _password = "";
    bool _isDecided, _isPlayingTween;
    Action<bool>? _closeCallback;

    /// <summary>
    /// Six letters or digits at least, with no upper limit: "abc12" fails, "abc123" passes.
    /// </summary>
    [GeneratedRegex("^[a-zA-Z0-9]{6,}$")]
    private static partial Regex ID { get; }

    /// <summary>
    /// Stops at twelve, so thirteen characters fail.
    /// </summary>
    [GeneratedRegex("^[a-zA-Z0-9]{6,12}$")]
    private static partial Regex Password { get; }

    /// <param name="closeCallback">Learns whether the game starts with an account that was taken over.</param>
    public static PanelTransAccount? Create(SceneObject? parent, Action<bool> closeCallback)
    {
        var panel = parent ? Resources.Instantiate<PanelTransAccount>("2D/Prefab/Common/Panel_TransAccount", parent) : null;
        // Does nothing when there is no panel; the caller then gets null and the callback is never
        // called.
        panel?._closeCallback = closeCallback;
        return panel;
    }

    public void BringIn()
    {
        _id = _password = _inputID.Value = _inputPassword.Value = "";
        EnableStart(false);
        _isPlayingTween = true;
        _tweenPanel.PlayForward();
    }

    void SetID() => _id = _inputID.Value;
    void SetPassword() => _password = _inputPassword.Value;
    void CancelID() => _inputID.Value = _id;
    void CancelPassword() => _inputPassword.Value = _password;

    /// <summary>
    /// Looks at the fields, while StartGame sends the kept copies: SetID and SetPassword must have
    /// run before the start is tapped.
    /// </summary>
    void CheckEntries() => EnableStart(ID.IsMatch(_inputID.Value) && Password.IsMatch(_inputPassword.Value));

    void EnableStart(bool enable)
    {
        _btnGameStart.IsEnabled = enable;
        _labelStart.Color = enable ? Color.White : Grey;
    }

    protected override void OnFrame()
    {
        // The button is off while a request runs, which keeps the back key from leaving before the
        // answer.
        if (!_isPlayingTween && _btnCancel.IsEnabled && SequenceManager.PollBackButton())
            Cancel();
    }

    void Cancel()
    {
        if (_isDecided)
            return;
        Sfx.Play("SE_CANCEL");
        Close(startGame: false);
    }

    void Close(bool startGame)
    {
        Decide(true);
        _isPlayingTween = true;
        _tweenPanel.PlayReverse();
        _closeCallback?.Invoke(startGame);
        // Let go after its one call, so it can't hear a second answer.
        _closeCallback = null;
    }

    void Decide(bool decided)
    {
        _isDecided = decided;
        _btnCancel.IsEnabled = _inputID.Enabled = _inputPassword.Enabled = !decided;
        // Off even when the panel is unlocked; CheckEntries turns it on again.
        EnableStart(false);
    }

    void StartGame()
    {
        if (_isDecided)
            return;
        Sfx.Play("SE_FIX");
        // Locks before sending, so that a second tap can't send the same entries twice.
        Decide(true);
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.transAccount(OnAnswer, _id, _password);
    }

    void OnAnswer(DP_RESULT result, bool isDeleteCancel)
    {
        // The icon does not belong to this panel. It has to go even if the panel was destroyed in
        // the meantime, hence before the check.
        SequenceManager.ShowProgressIcon(false);
        if (IsDestroyed)
            return;
        if (result != DP_RESULT.OK)
        {
            // The player must change an entry before the next try.
            Tell(PanelCommonDialog.TitleType.Prefab, PanelCommonDialog.CautionTitlePrefab, ErrorText(result), () => Decide(false));
            return;
        }
        var note = isDeleteCancel ? "\n\n[c][CD143C]※帳號的刪除申請取消了。[/c][-]" : "";
        Tell(PanelCommonDialog.TitleType.None, "", "帳號繼承成功。\n用以前的資料重開遊戲。" + note, () =>
        {
            // Comes before Close, whose callback learns that the game may start.
            TutorialManager.InitPlayerPrefs();
            Close(startGame: true);
        });
    }

    /// <summary>
    /// The two known faults of the entries and any other error show the result's number, by which a
    /// report can name the cause.
    /// </summary>
    static string ErrorText(DP_RESULT result) => result switch
    {
        DP_RESULT.ERR_USER_ALREADY_TAKEOVER => "這個ID已經繼承結束故無法使用。\n請從發給繼承ID重試一次。",
        DP_RESULT.ERR_USER_EXPIRED_PASSWORD => "此ID・密碼已到期，無法使用。\n請再次重新發行引繼ID，並重新執行。",
        DP_RESULT.ERR_USER_INVALID_PASSWORD or DP_RESULT.ERR_USER_NON_EXIST_ACCOUNT => $"帳號繼承發生錯誤。\n請再輸入一次。\n(Err:{(int)result})",
        _ => $"帳號引繼發生錯誤。\n請再次輸入。\n(Err:{(int)result})",
    };

    void Tell(PanelCommonDialog.TitleType titleType, string title, string message, Action then)
    {
        // Made under the panel's parent, beside the panel and not within it, so it does not move
        // with its tween.
        var dialog = PanelCommonDialog.CreateCommonDialog(Object.Parent!);
        dialog?.SetCommonDialog(_ =>
        {
            Sfx.Play("SE_TOUCH");
            dialog.Dismiss(true);
            // The panel may have gone while the dialog was open; its next step is then left out.
            if (!IsDestroyed)
                then();
        }, titleType, title, message, okButton: true, cancelButton: false, closeAnywhere: false);
    }

    void TweenEventReceiver()
    {
        _isPlayingTween = false;
        if (_tweenPanel.Direction == TweenDirection.Reverse)
            Object.Destroy();
    }
}
