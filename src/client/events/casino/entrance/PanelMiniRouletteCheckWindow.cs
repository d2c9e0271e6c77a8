namespace Veylorn;

/// <summary>Explains the gauge while it is not full. Its parent hears "OnTapCheckOK" and "OnTapMiniRouletteReward".</summary>
public sealed class PanelMiniRouletteCheckWindow : DialogBase
{
    [Ui] Button _buttonOK, _buttonInfo;

    public override void Initialize(SceneObject? owner)
    {
        base.Initialize(owner);
        SetButtonEnabled(false);
        BringIn();
    }

    public void SetButtonEnabled(bool on) => _buttonOK.IsEnabled = _buttonInfo.IsEnabled = on;

    protected override void TweenFinishOpen() => SetButtonEnabled(true);
    protected override void Ok() => closeWindow("SE_FIX");

    protected override bool TakesBackKey => _buttonOK.IsEnabled;
    protected override void OnBackKey() => closeWindow("SE_CANCEL");

    void Info()
    {
        SetButtonEnabled(false);
        _owner?.Send("OnTapMiniRouletteReward");
    }

    void closeWindow(string sound)
    {
        Sfx.Play(sound);
        SetButtonEnabled(false);
        Dismiss(true);
        _owner?.Send("OnTapCheckOK");
    }
}
