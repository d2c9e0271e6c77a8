namespace Veylorn;

/// <summary>A label with a twin behind it as its shadow; either may be missing.</summary>
public sealed class CommonShadowLabel : Component
{
    [Ui(Optional = true)] Label? _label, _labelShadow;

    public Label? Label => _label;

    public int MaxLineCount { set => Both(label => label.MaxLines = value); }
    public int Height { set => Both(label => label.Height = value); }
    public int Width { set => Both(label => label.Width = value); }

    public void SetText(string text) => Both(label => label.Text = text);

    /// <param name="isBBCode">Whether colour tags are read.</param>
    public void SetText(string text, bool isBBCode) => Both(label => (label.Markup, label.Text) = (isBBCode, text));
    public void SetFontSize(int size) => Both(label => label.FontSize = size);

    void Both(Action<Label> change)
    {
        if (_label)
            change(_label);
        if (_labelShadow)
            change(_labelShadow);
    }
}
