using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A text set into lines: its printed size is known at once, its quads are made when it is drawn.</summary>
public sealed partial class TextLayout
{
    public string Text { get; private init; } = "";
    public TextStyle Style { get; private init; }
    public Vector2 PrintedSize { get; private init; }
    public IReadOnlyList<string> Lines { get; private init; } = [];

    [Unbuilt("text setting")]
    public static TextLayout Set(string text, in TextStyle style) => new() { Text = text, Style = style };

    /// <summary>Adds the quads of the letters, with the text's box at the origin's right and below it.</summary>
    [Unbuilt("text drawing")]
    public void Draw(Action<Texture, UiVertex, UiVertex, UiVertex, UiVertex> quad) => Log.Unbuilt();
}
