using System.Numerics;

namespace Veylorn.Engine;

/// <summary>A text. Its size is right in the same call that sets the text.</summary>
public class Label : Widget
{
    string _text = "";
    TextStyle _style = new() { OutlineWidth = 0 };
    LabelFit _fit;
    int _maxWidth;
    TextLayout? _layout;
    bool _isLaid;
    Action<Texture, UiVertex, UiVertex, UiVertex, UiVertex>? _add;
    UiMesh? _target;
    Vector2 _corner;
    int _atlas;
    float _zoom = 1;

    public string Text
    {
        get => _text;
        set
        {
            if (_text == value)
                return;
            _text = value ?? "";
            Relay();
        }
    }

    public int FontSize { get => _style.Size; set => Restyle(_style with { Size = value }); }

    /// <summary>Whether colour marks such as [RRGGBB] are read, or shown as they stand.</summary>
    public bool Markup { get => _style.Markup; set => Restyle(_style with { Markup = value }); }

    /// <inheritdoc cref="TextStyle.TonesMarks"/>
    public bool TonesMarks { get => _style.TonesMarks; set => Restyle(_style with { TonesMarks = value }); }

    /// <summary>Whether "{base:reading}" shows the reading over the base.</summary>
    public bool Ruby { get => _style.Ruby; set => Restyle(_style with { Ruby = value }); }

    /// <summary>The colour of the line around the letters.</summary>
    public Color EffectColor { get => _style.Outline; set => Restyle(_style with { Outline = value }); }
    public float EffectWidth { get => _style.OutlineWidth; set => Restyle(_style with { OutlineWidth = value }); }
    public bool Shadow { get => _style.Shadow; set => Restyle(_style with { Shadow = value }); }

    /// <inheritdoc cref="TextStyle.Story"/>
    public bool Story { get => _style.Story; set => Restyle(_style with { Story = value }); }

    public bool GradientOn { get; set { field = value; Relay(); } }
    public Color GradientTop { get; set { field = value; Relay(); } } = Color.White;
    public Color GradientBottom { get; set { field = value; Relay(); } } = Color.White;

    /// <summary>Lies behind the letters of a marked text.</summary>
    public Color? Ground { get; set { field = value; MarkChanged(); } }

    /// <summary>0 for any number.</summary>
    public int MaxLines { get => _style.MaxLines; set => Restyle(_style with { MaxLines = value }); }
    public float LetterSpacing { get => _style.LetterSpacing; set => Restyle(_style with { LetterSpacing = value }); }
    public float LineSpacing { get => _style.LineSpacing; set => Restyle(_style with { LineSpacing = value }); }

    /// <summary>Null as the pivot has it.</summary>
    public TextAlign? Align { get; set { field = value; MarkChanged(); } }

    int Side => (int)(Align ?? (TextAlign)((int)Pivot % 3 - 1));

    public LabelFit Fit { get => _fit; set { _fit = value; Relay(); } }

    /// <summary>A free label grows to this width and breaks lines from there on; 0 for never.</summary>
    public int MaxWidth
    {
        get => _maxWidth;
        set { if (_maxWidth != value) { _maxWidth = value; Relay(); } }
    }

    /// <summary>How much room the letters really take.</summary>
    public Vector2 PrintedSize => Laid.PrintedSize;

    /// <summary>Lines are missing, or letters run over the edge of a label of fixed size.</summary>
    internal bool IsCut => Laid.IsCut || _fit is LabelFit.Shrink or LabelFit.Fixed && _text.Length > 0 && IsTooLarge(Laid);

    internal int PrintedFontSize => Laid.Style.Size;

    /// <summary>Around the letters, in the label's own space.</summary>
    internal (Vector2 Min, Vector2 Max) PrintedBox => PrintedSize is var size ? (Corner - new Vector2(0, size.Y), Corner + new Vector2(size.X, 0)) : default;

    TextLayout Laid
    {
        get
        {
            Settle();
            return _layout!;
        }
    }

    /// <summary>The lines as they are broken.</summary>
    public IReadOnlyList<string> Lines => Laid.Lines;

    /// <summary>The text with a line break wherever this label would break it, at its width and in its type.</summary>
    public string Wrap(string text) =>
        TextLayout.Set(text, StyleFor(_fit == LabelFit.Free ? _maxWidth : Width, _style.Size) with { MaxLines = 0 }).Wrapped;

    /// <summary>What a [url=…] mark says at a place in the world; null beside it.</summary>
    public string? LinkAt(Vector3 world) => Read(world, static (layout, at) => layout.UrlAt(at));

    /// <summary>The gap between two letters that lies nearest to a place in the world, as an index into the text.</summary>
    public int IndexAt(Vector3 world) => Read(world, static (layout, at) => layout.IndexAt(at));

    T Read<T>(Vector3 world, Func<TextLayout, Vector2, T> read)
    {
        Settle();
        var at = Object.ToLocal(world);
        _layout!.Align = Side;
        return read(_layout, new Vector2(at.X, at.Y) - Corner);
    }

    void Restyle(TextStyle style)
    {
        if (_style == style)
            return;
        _style = style;
        Relay();
    }

    void Relay()
    {
        _isLaid = false;
        MarkChanged();
    }

    /// <summary>A free label's height is its text's, whatever it is set to.</summary>
    public override int Height
    {
        set
        {
            if (_fit != LabelFit.Free)
                base.Height = value;
        }
    }

    /// <summary>A free label takes the width as its limit.</summary>
    public override void SetSize(int width, int height)
    {
        if (_fit == LabelFit.Free)
        {
            MaxWidth = width;
            return;
        }
        base.SetSize(width, height);
        Relay();
    }

    TextStyle StyleFor(int width, int size) => _style with
    {
        Size = size,
        MaxWidth = width,
        Color = Color.WithAlpha(1),
        Gradient = GradientOn ? (GradientTop, GradientBottom) : null,
    };

    protected override void Settle()
    {
        if (_atlas != GlyphAtlas.Version)
        {
            _atlas = GlyphAtlas.Version;
            MarkChanged();
        }
        if (_isLaid)
            return;
        // Set first: the size that follows from it is asked for on the way.
        (_layout, _isLaid) = (_layout ?? new(), true);
        var printed = _layout.Reset(_text, StyleFor(_fit == LabelFit.Free ? _maxWidth : BoxSize.X, _style.Size)).PrintedSize;
        switch (_fit)
        {
            case LabelFit.Free:
                Resize((int)MathF.Ceiling(printed.X), (int)MathF.Ceiling(printed.Y));
                break;
            case LabelFit.Height:
                Resize(BoxSize.X, (int)MathF.Ceiling(printed.Y));
                break;
            case LabelFit.Shrink:
                for (var size = _style.Size; size > 8 && IsTooLarge(_layout); size--)
                    _layout.Reset(_text, StyleFor(BoxSize.X, size - 1));
                break;
        }
    }

    bool IsTooLarge(TextLayout layout) => layout.IsCut || layout.PrintedSize.X > BoxSize.X + 0.5f || layout.PrintedSize.Y > BoxSize.Y + 0.5f;

    internal override Component Copy()
    {
        var copy = (Label)base.Copy();
        (copy._add, copy._target, copy._layout, copy._isLaid) = (null, null, null, false);
        return copy;
    }

    /// <summary>In steps, so that a label which grows doesn't need other letters in each frame.</summary>
    protected override void Magnify(float zoom)
    {
        const float Step = 0.25f, Slack = 0.12f, Most = 3;
        zoom = zoom <= 1 + Slack ? 1 : Math.Min(Most, MathF.Ceiling(zoom / Step - 0.01f) * Step);
        if (_zoom == zoom)
            return;
        _zoom = zoom;
        MarkChanged();
    }

    protected override void Fill(UiMesh mesh)
    {
        if (_text.Length == 0)
            return;
        Settle();
        (_corner, _target) = (Corner, mesh);
        (_layout!.Color, _layout.Align) = (Color.WithAlpha(1), Side);
        if (Ground is { } ground)
            mesh.Box(null, null, PrintedBox.Min, PrintedBox.Max, default, ground.Packed);
        _layout.Draw(_add ??= Add, _zoom);
    }

    /// <summary>The upper left corner of the printed text.</summary>
    Vector2 Corner
    {
        get
        {
            var room = Size - _layout!.PrintedSize;
            return new(Min.X + room.X * (Side + 1) / 2, Max.Y - room.Y * (1 - Pivot.Share().Y));
        }
    }

    void Add(Texture texture, UiVertex a, UiVertex b, UiVertex c, UiVertex d) => _target!.Quad(texture, null,
        a with { Position = a.Position + _corner }, b with { Position = b.Position + _corner },
        c with { Position = c.Position + _corner }, d with { Position = d.Position + _corner });
}

/// <summary>
/// What gives way when a text does not fit. Free: the label takes the text's size. Height: the width stays, the
/// height follows. Shrink: both stay and the letters get smaller. Fixed: both stay and the text runs over.
/// </summary>
public enum LabelFit { Free, Height, Shrink, Fixed }

public enum TextAlign { Left = -1, Center, Right }
