namespace Veylorn;

/// <summary>The line under a received reward that says what it was for.</summary>
public sealed class PanelGetItemInfo : Component
{
    [Ui] Label _text;
    [Ui] ClipPlayer _anim;
    [Ui] Panel _panel;

    public void SetText(string text) => _text.Text = text;
    public ClipPlayer GetAnim() => _anim;
    public Panel GetPanel() => _panel;
}
