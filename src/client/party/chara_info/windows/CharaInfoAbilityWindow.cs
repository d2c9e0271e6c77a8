namespace Veylorn;

/// <summary>An ability's name and text; a long text scrolls.</summary>
public sealed class CharaInfoAbilityWindow : CharaInfoPopup
{
    public const int WindowHeightMin = 195, WindowHeightMax = 370;
    const int HeadAndMargins = 90;

    [Ui] Widget _base;
    [Ui] Label _title, _text;
    [Ui] ScrollView _scrollView;

    public void SetScrollViewDepth(int depth) => _scrollView.Panel.Depth = depth;

    /// <param name="condition">What the player must do to release it; may be empty.</param>
    public void SetText(string title, string text, string condition)
    {
        _title.Text = title.Replace(@"\n", "");
        _text.SetParagraphs(text);
        if (condition != "")
            _text.Text += $"\n\n[c][900000]{condition}{WkitFontColorTag.end}";
        AdjustWindowHeight();
        _scrollView.ResetPosition();
    }

    void AdjustWindowHeight() => _base.Height = Math.Clamp(_text.Height + HeadAndMargins, WindowHeightMin, WindowHeightMax);
}
