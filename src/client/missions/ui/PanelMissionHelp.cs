namespace Veylorn;

/// <summary>The mascot who explains a mission in a balloon.</summary>
public sealed class PanelMissionHelp : Component
{
    const int Margin = 70, LeastHeight = 82;

    [Ui] Tween _tweenTofla, _tweenDialog;
    [Ui] Widget _dialogBase;
    [Ui] Label _txtDialog;

    public bool IsHelpIn { get; private set; }

    public void BringIn(string txt)
    {
        _txtDialog.Text = txt.Replace("\\n", "\n");
        _dialogBase.SetSize(_txtDialog.Width + Margin, Math.Max(LeastHeight, _txtDialog.Height + 32));
        _txtDialog.Object.LocalY = _dialogBase.Height / 2f;
        IsHelpIn = _tweenTofla.Object.Active = true;
        _tweenTofla.PlayForward();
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
}
