/*
 * Brings a mascot and its text balloon in and out with two tweens, whose finish handlers read
 * IsHelpIn and _infoState; both fields are therefore set before a tween starts.
 */
namespace Veylorn;

/// <summary>The mascot who explains a mission in a balloon.</summary>
public sealed class PanelMissionHelp : Component
{
    enum InfoState { InfoTxt, SwitchToText }

    const int Margin = 70, LeastHeight = 82;

    [Ui] Tween _tweenTofla, _tweenDialog;
    [Ui] Widget _dialogBase;
    [Ui] Label _txtDialog;

    InfoState _infoState;
    string _helpTxt = "";

    public bool IsHelpIn { get; private set; }

    /// <summary>A balloon that is showing shrinks first, and grows again with the new text.</summary>
    public void BringIn(string txt)
    {
        _helpTxt = txt;
        if (IsHelpIn)
        {
            _infoState = InfoState.SwitchToText;
            _tweenDialog.PlayReverse();
            return;
        }
        IsHelpIn = _tweenTofla.Object.Active = true;
        _tweenTofla.PlayForward();
        ShowText();
    }

    void ShowText()
    {
        (_infoState, _txtDialog.Text) = (InfoState.InfoTxt, _helpTxt.Replace("\\n", "\n"));
        // The text must be in the label by now, since the balloon is measured from it: a text 100
        // high gives 132, and one of 10 gives the least, 82.
        _dialogBase.SetSize(_txtDialog.Width + Margin, Math.Max(LeastHeight, _txtDialog.Height + 32));
        _txtDialog.Object.LocalY = _dialogBase.Height / 2f;
        _tweenDialog.Restart();
    }

    public void Dismiss()
    {
        if (!IsHelpIn)
            return;
        IsHelpIn = false;
        _tweenTofla.PlayReverse();
        _tweenDialog.PlayReverse();
    }

    void OnFinishTweenTofla() => _tweenTofla.Object.Active = IsHelpIn;

    void OnFinishTweenDialog()
    {
        // After Dismiss the balloon shrinks too, but IsHelpIn is false by then, so a text still
        // waiting is not shown.
        if (IsHelpIn && _infoState == InfoState.SwitchToText)
            ShowText();
    }
}
