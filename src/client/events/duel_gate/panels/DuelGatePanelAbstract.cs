using static Veylorn.DuelGateSequenceManager;

namespace Veylorn;

/// <summary>A panel of the duel gate. It makes itself known to the gate's scene, which then fills and shows it.</summary>
public abstract class DuelGatePanelAbstract : Component
{
    /// <summary>A panel that has one also answers the back key with it.</summary>
    [Ui(Optional = true)] Button? _backButton;

    [Ui(Optional = true)] SceneObject[]? _CharaTexArray;

    public abstract DuelGatePanel GetDuelGatePanel();

    /// <summary>Where the members' pictures stand.</summary>
    public virtual SceneObject[] Get2DCharaNode() => _CharaTexArray ?? [];

    public virtual bool IsCharaRandom() => false;

    public bool IsPanelEnable() => Object.Active;

    public void DispStart(Action? callback)
    {
        Fill();
        Object.Active = true;
        callback?.Invoke();
    }

    public void DispEnd(Action? callback)
    {
        Object.Active = false;
        callback?.Invoke();
    }

    protected virtual void Fill() { }

    protected static void PlaySE(string sound = "SE_FIX") => Sfx.Play(sound);

    protected static void GoTo(DuelGatePanel panel, string sound = "SE_FIX")
    {
        PlaySE(sound);
        ChangeDuelGateState(panel);
    }

    protected static void Open(Action page, string sound = "SE_FIX")
    {
        PlaySE(sound);
        page();
    }

    protected void OnTouchTop() => GoTo(DuelGatePanel.Top);

    protected override void OnStart() => SetNowDuelGatePanel(this);

    protected override void OnFrame()
    {
        if (_backButton is { IsLive: true, IsEnabled: true } && SequenceManager.PollBackButton() && !IsShowAnyDialogs && SequenceManager.PollBackButton(this))
            _backButton.Click();
    }
}
