/*
 * Asks for consent in a panel that slides in with BringIn and out after the answer. Both answer
 * buttons and the back key end in Answer, which tells the callback as the panel starts to leave;
 * TweenEventReceiver destroys it afterwards. The flag _isDecided locks the panel after an answer
 * and also while a page is open.
 */
namespace Veylorn;

/// <summary>Shows the terms of use and the privacy policy, and asks for the player's consent once.</summary>
public sealed class PanelAgreement : Component
{
    [Ui] Tween _tweenPanel;
    [Ui] Button _showRegulationButton, _showPrivacyPolicyButton, _disagreeButton, _agreeButton;

    Action<bool>? _callback;
    PanelWebDialog? _webDialog;
    bool _isDecided, _isPlayingTween;

    public static PanelAgreement? Create(SceneObject? parent) =>
        parent ? Resources.Instantiate<PanelAgreement>("2D/Prefab/Common/Panel_Agreement", parent) : null;

    public void BringIn(Action<bool> callback)
    {
        _callback = callback;
        _isPlayingTween = true;
        _tweenPanel.PlayForward();
    }

    protected override void OnFrame()
    {
        // The back key counts as a refusal once the panel stands still. While a page is open,
        // Answer turns it down.
        if (!_isPlayingTween && SequenceManager.PollBackButton())
            OnTapDisagree();
    }

    void OnTapAgree() => Answer(true, "SE_FIX");
    void OnTapDisagree() => Answer(false, "SE_CANCEL");

    void Answer(bool agree, string sound)
    {
        if (_isDecided)
            return;
        Sfx.Play(sound);
        // Nothing unlocks the panel after this, so a second tap can't give the callback another
        // answer.
        Decide(true);
        _isPlayingTween = true;
        _tweenPanel.PlayReverse();
        _callback?.Invoke(agree);
    }

    void OnTapShowRegulation() => ShowPage("使用規範", ServiceSettings.TermsUrl);
    void OnTapShowPrivacyPolicy() => ShowPage("隱私條款", ServiceSettings.PrivacyUrl);

    void ShowPage(string title, string address)
    {
        if (_isDecided)
            return;
        Sfx.Play("SE_TOUCH");
        _webDialog = PanelWebDialog.Create("Panel_Web");
        // Must come before the lock: without a dialog there is no ClosePage to unlock the buttons
        // again.
        if (!_webDialog)
            return;
        Decide(true);
        // The time makes the address differ at each opening, so that a cached page does not match
        // it.
        _webDialog.SetWebViewDialog(_ => ClosePage(), title, $"{address}?v={DataManager.getServerTimeMsec()}", null, false);
    }

    void ClosePage()
    {
        _webDialog?.Dismiss(true);
        _webDialog = null;
        Decide(false);
    }

    void Decide(bool decided)
    {
        _isDecided = decided;
        foreach (var button in new[] { _showRegulationButton, _showPrivacyPolicyButton, _disagreeButton, _agreeButton })
            button.IsEnabled = !decided;
    }

    void TweenEventReceiver()
    {
        _isPlayingTween = false;
        // The tween reports its end in both directions; only the way out removes the panel.
        if (_tweenPanel.Direction == TweenDirection.Reverse)
            Object.Destroy();
    }
}
