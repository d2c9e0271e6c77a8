namespace Veylorn;

/// <summary>The mark of a bar on a place of the third map.</summary>
public sealed class PanelBarIcon : Component
{
    [Ui] Sprite _barMini;

    public void SetOpen(bool isOpen) => _barMini.Color = isOpen ? Color.White : new(0.5f, 0.5f, 0.5f);
}
