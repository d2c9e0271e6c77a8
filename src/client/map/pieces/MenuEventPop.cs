namespace Veylorn;

/// <summary>The small balloon with a word or two above a menu button.</summary>
public sealed class MenuEventPop : Component
{
    [Ui] Label _label;

    public void SetText(string text) => _label.Text = text;

    public void Show(bool active, string text)
    {
        Object.Active = active;
        SetText(text);
    }
}
