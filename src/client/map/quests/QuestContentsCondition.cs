namespace Veylorn;

/// <summary>The line below a quest's row on which its notes take turns.</summary>
public sealed class QuestContentsCondition : Component
{
    [Ui] Label _label;
    [Ui] Sprite _baseSprite;

    public void SetText(string text) => _label.Text = text;
    public void ClearText() => SetText("");
    public void SetBaseColor(Color color) => _baseSprite.Color = color;
}
