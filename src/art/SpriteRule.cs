/*
 * Binds a form of name to a size, a border and the action that paints it, and makes the form into
 * a pattern once per rule. The static makers build rules without a border whose action passes over
 * the parts of the name, so each name that fits the form gets the same picture.
 */
using SkiaSharp;

namespace Veylorn.Art;

/// <summary>How sprites of one form of name are drawn, and how large they are.</summary>
sealed record SpriteRule(string Form, int Width, int Height, float Border, Action<Ink, NameParts> Paint)
{
    public NamePattern Pattern { get; } = new(Form);

    /// <summary>Set where the sides differ.</summary>
    public Border Sides { get; init; } = Art.Border.All(Border);

    public static SpriteRule Thing(string form, string motif, SKColor color, int size = 96) =>
        new(form, size, size, 0, (i, n) => Icons.Thing(i, motif, color));

    public static SpriteRule Coin(string form, string motif, SKColor color, SKColor thing, int size = 96) =>
        new(form, size, size, 0, (i, n) => Icons.Coin(i, motif, color, thing));

    /// <summary>
    /// The letters are gold whatever the caller wants; line is the one colour left open.
    /// </summary>
    public static SpriteRule Word(string form, string text, int width, int height, SKColor line) =>
        new(form, width, height, 0, (i, n) => Letters.Word(i, text, Letters.Gold, line));

    public static SpriteRule Caption(string form, string text, int width, int height, SKColor color) =>
        new(form, width, height, 0, (i, n) => Letters.Caption(i, text, color));
}
