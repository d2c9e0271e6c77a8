/*
 * Checks the form of a serial code while it is typed or pasted, sends its two halves to the server
 * and tells the player the outcome. OnChange ties the button to IsAccepted, and Ok relies on that
 * state. Success closes the dialog through Leave, which also lets the paused PanelNotify go on; a
 * refusal keeps it open for another try.
 */
namespace Veylorn;

/// <summary>Takes a code that brings a present: a campaign's name and its secret, with a slash between them.</summary>
public sealed class PanelSerialCodeEntryDialog : DialogBase
{
    [Ui] InputField m_inputSerialCode;
    [Ui] Button m_determineBtn;

    PanelNotify? m_panelNotify;

    /// <summary>
    /// "abc/123" passes, while "abc", "/123" and "a/b/c" fail. The pattern is tested first, so
    /// text[0] exists when it is read.
    /// </summary>
    public static bool IsAccepted(string text) =>
        text.Split('/') is [{ Length: >= 1 and <= 35 }, { Length: >= 1 and <= 40 }] && char.IsAsciiLetterOrDigit(text[0]);

    /// <param name="panelNotify">Pauses while the dialog is open.</param>
    public void Initialize(PanelNotify? panelNotify)
    {
        (m_panelNotify = panelNotify)?.SetPause(true);
        BringIn();
        OnChange();
    }

    protected override void Cancel()
    {
        if (_destroyOnDismiss)
            return;
        Sfx.Play("SE_CANCEL");
        Leave();
    }

    protected override void Ok()
    {
        // OnChange turns the button on for accepted text, so the Split below gives two parts.
        if (!m_determineBtn.IsEnabled)
            return;
        Sfx.Play("SE_FIX");
        m_determineBtn.IsEnabled = false;
        SequenceManager.ShowProgressIcon(true);
        var parts = m_inputSerialCode.Value.Split('/');
        DataManager.accessor.sendSerialCode(ShowResult, parts[0], parts[1]);
    }

    protected override bool TakesBackKey => !IsPlayingTween;

    void OnChange() => m_determineBtn.IsEnabled = IsAccepted(m_inputSerialCode.Value);

    void OnClickPastButton()
    {
        m_inputSerialCode.Value = NativePlugin.GetClipBoard();
        OnChange();
    }

    void ShowResult(DP_RESULT result)
    {
        SequenceManager.ShowProgressIcon(false);
        // The answer can come after the dialog is gone; the progress icon is taken away before
        // this test, as it would otherwise stay on the screen.
        if (!this)
            return;
        var isTaken = result == DP_RESULT.OK;
        PanelCommonDialog.Ask(Object.Parent!, isTaken ? "獎勵已經送到禮物箱。" : "這個序號無法使用。\n可能輸入有誤，或是已經領取過了。", _ =>
        {
            if (isTaken)
                Leave();
            else
                OnChange();
        }).SetDepth(1200);
    }

    void Leave()
    {
        m_panelNotify?.SetPause(false);
        Dismiss(destroy: true);
    }
}
