namespace Veylorn;

/// <summary>A few seconds of advertising for the harbour's bakery, which can be watched to the end or broken off.</summary>
public sealed class PanelAdMovie : Component, IWindow
{
    public const string TemplatePath = "2D/Prefab/Common/Panel_AdMovie";
    const float Seconds = 5;

    [Ui] Sprite _progress;
    Action<bool>? _callback;
    float _played;

    public void Play(Action<bool> callback) => _callback = callback;

    bool IWindow.IsOpen() => true;

    protected override void OnFrame()
    {
        _progress.FillAmount = (_played += Time.RealDelta) / Seconds;
        if (_played >= Seconds || SequenceManager.PollBackButton(this))
            End();
    }

    void End()
    {
        Object.Active = false;
        Object.Destroy();
        _callback?.Invoke(_played >= Seconds);
    }
}
