namespace Veylorn;

/// <summary>The title of the chosen book and what it is about, on the left page.</summary>
public sealed class BookDigest : Component
{
    [Ui] Label _titleLabel, _digestLabel;
    [Ui] ScrollView _digestScrollView;

    public void SetTitle(string? title) => _titleLabel.Text = Unescape(title);

    /// <param name="namesHero">The hero's mark in it stands for the hero's name.</param>
    public void SetStoryDigest(string? text, bool namesHero)
    {
        _digestLabel.Text = namesHero ? Unescape(text).Replace(DramaText.HeroMark, DramaText.HeroName()) : Unescape(text);
        _digestScrollView.InvalidateBounds();
        _digestScrollView.ResetPosition();
    }

    static string Unescape(string? text) => text?.Replace("\\n", "\n") ?? "";
}
