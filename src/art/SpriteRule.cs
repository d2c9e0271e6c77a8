namespace Veylorn.Art;

/// <summary>How sprites of one form of name are drawn, and how large they are.</summary>
sealed record SpriteRule(string Form, int Width, int Height, float Border, Action<Ink, NameParts> Paint)
{
    public NamePattern Pattern { get; } = new(Form);

    /// <summary>Set where the sides differ.</summary>
    public Border Sides { get; init; } = Art.Border.All(Border);
}
