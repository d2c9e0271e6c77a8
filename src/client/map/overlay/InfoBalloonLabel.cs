namespace Veylorn;

/// <summary>A small balloon under a gauge of the status bar.</summary>
public sealed class InfoBalloonLabel : Component
{
    [Ui] Label _label;

    Action? _updateAction;

    public void SetText(string text) => _label.Text = text;

    /// <param name="func">Runs each frame.</param>
    public void SetAction(Action? func) => _updateAction = func;

    protected override void OnFrame() => _updateAction?.Invoke();
}
