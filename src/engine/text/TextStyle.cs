namespace Veylorn.Engine;

/// <summary>How a text is set. Sizes are UI units.</summary>
public record struct TextStyle()
{
    public int Size = 24;
    public Color Color = Color.White;
    /// <summary>A vertical gradient over <see cref="Color"/>, when not null.</summary>
    public (Color Top, Color Bottom)? Gradient;
    /// <summary>The line around the letters; its width is 0 for none.</summary>
    public Color Outline = Color.Black;
    public float OutlineWidth;
    /// <summary>Whether a marked colour is made lighter or darker where it could not be read beside <see cref="Color"/>.</summary>
    public bool TonesMarks;
    public bool Shadow;
    /// <summary>Set in the bold serif of words that are drawn.</summary>
    public bool Story;
    /// <summary>Whether [RRGGBB], [-], [c], [b], [i], [u], [s], [sub], [sup] and [url=…] are read as marks.</summary>
    public bool Markup = true;

    /// <summary>Whether "{base:reading}" puts the reading over the base in small letters. The lines' spacing must leave room for it.</summary>
    public bool Ruby;
    /// <summary>Lines break at this width; 0 for never.</summary>
    public int MaxWidth;
    public int MaxLines;
    public float LetterSpacing;
    public float LineSpacing;
    /// <summary>-1 left, 0 centre, 1 right.</summary>
    public int Align;
}
