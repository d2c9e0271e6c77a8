/*
 * Walks the element tree and sends each element to a block, an inline run or a piece of its own.
 * Text and inline pieces gather in _row and have no place until EndRow breaks them into rows, so
 * whatever takes room itself ends the row first. Space only notes a gap, and Take spends it and
 * moves _y down. Marks that Open adds are taken off by Close with the same count. WebView makes a
 * new writer for each setting, as Write resets little of this state.
 */
using System.Numerics;
using AngleSharp.Dom;
using AngleSharp.Html.Dom;

namespace Veylorn.Engine;

/// <summary>
/// Sets a page with copies of the look's pieces, from top to bottom. Texts, pictures and buttons that follow each other
/// stand in rows as words do in lines; headings, paragraphs and the like begin a new row.
/// </summary>
sealed partial class PageWriter(PageLook look, WebPage page, Action<IElement> follow)
{
    const float Margin = 36, TopMargin = 20, WidestText = 920, RowGap = 10, BoxGap = 14, Indent = 30, GroundPadding = 14;
    const float Narrowest = 60;
    const int DeepestNesting = 80;

    /// <summary>Where text goes, and how.</summary>
    readonly record struct Column(float X, float Width, Label Type, TextAlign Align = TextAlign.Left);

    /// <param name="Gap">The room above and below.</param>
    /// <param name="Below">The room below, where it differs.</param>
    /// <param name="Type">The letters; null for those around it.</param>
    readonly record struct Block(float Gap = 0, float? Below = null, float Indent = 0, Func<PageLook, Label>? Type = null, TextAlign? Align = null);

    /// <summary>
    /// Looked up by local name; a name that is not here is written inline. An entry without values
    /// still begins and ends a row.
    /// </summary>
    static readonly Dictionary<string, Block> Blocks = new()
    {
        ["h1"] = new(18, 14, Type: static l => l.Title, Align: TextAlign.Center),
        ["h2"] = new(26, 10, Type: static l => l.Heading),
        ["h3"] = new(18, 8, Type: static l => l.Subheading),
        ["h4"] = new(14, 8, Type: static l => l.Subheading),
        ["h5"] = new(12, 6), ["h6"] = new(12, 6),
        ["p"] = new(12), ["pre"] = new(12), ["ul"] = new(12), ["ol"] = new(12), ["dl"] = new(12), ["figure"] = new(12), ["select"] = new(12),
        ["blockquote"] = new(12, Indent: Indent), ["dd"] = new(4, Indent: Indent), ["dt"] = new(8),
        ["center"] = new(Align: TextAlign.Center),
        ["figcaption"] = new(4, Type: static l => l.Small, Align: TextAlign.Center),
        ["caption"] = new(4, Type: static l => l.Small, Align: TextAlign.Center),
        ["div"] = new(), ["section"] = new(), ["article"] = new(), ["header"] = new(), ["footer"] = new(), ["main"] = new(), ["nav"] = new(),
        ["aside"] = new(), ["address"] = new(), ["form"] = new(), ["fieldset"] = new(), ["legend"] = new(), ["details"] = new(), ["summary"] = new(),
    };

    static readonly HashSet<string> Unseen = ["head", "script", "style", "template", "title", "iframe", "object", "video", "audio", "svg", "canvas"];

    readonly List<Widget> _row = [];
    SceneObject _into = null!;
    IElement? _link;
    /// <summary>
    /// _y is the height used so far, _gap the room still owed before the next piece, and _reach the
    /// furthest right edge that a row needs.
    /// </summary>
    float _y, _gap, _reach;
    /// <summary>
    /// True at the page's start and just inside a ground, where the gap before the first piece is
    /// dropped.
    /// </summary>
    bool _atTop = true;
    int _depth;

    /// <summary>How far down the places lie that links within the page lead to.</summary>
    public Dictionary<string, float> Places { get; } = [];

    /// <returns>The page's height.</returns>
    public float Write(SceneObject into, float width)
    {
        var text = Math.Min(width - 2 * Margin, WidestText);
        (_into, _y) = (into, TopMargin);
        if (page.Document.Body is { } body)
            WriteBlock(body, default, new((width - text) / 2, text, look.Text));
        return _y + Margin;
    }

    void WriteInside(IElement parent, Column at)
    {
        // No sound page nests that deep, and an endless one must not end the game.
        if (_depth > DeepestNesting)
            return;
        _depth++;
        foreach (var node in parent.ChildNodes)
            if (node is IText text)
                Say(text.Data, keepsLines: parent.LocalName == "pre");
            else if (node is IElement element && !Unseen.Contains(element.LocalName) && !element.HasAttribute("hidden") && !new PageStyle(element).IsHidden)
                Write(element, at);
        _depth--;
    }

    /// <summary>Remembers where a link to this element leads.</summary>
    void Mark(IElement element)
    {
        if (_isMeasuring)
            return;
        // The first element with a name keeps it. What still waits in _row has not moved _y yet
        // and will come below this place.
        foreach (var place in new[] { element.Id, element is IHtmlAnchorElement ? element.GetAttribute("name") : null })
            if (place is { Length: > 0 })
                Places.TryAdd(place, _y);
    }

    void Write(IElement element, Column at)
    {
        Mark(element);
        switch (element)
        {
            // Past the limit a table falls to the default case and, as Blocks lacks it, is written
            // inline.
            case IHtmlTableElement table when _tables < MostNestedTables:
                WriteTable(table, at);
                break;
            case IHtmlImageElement image:
                WritePicture(image, at);
                break;
            case IHtmlBreakRowElement:
                BreakLine();
                break;
            case IHtmlHrElement:
                EndRow(at);
                Space(14);
                Stretch(Put(look.Rule, at), at.Width);
                Space(14);
                break;
            case IHtmlListItemElement { LocalName: "li" }:
                WriteItem(element, at);
                break;
            case IHtmlInputElement or IHtmlButtonElement or IHtmlTextAreaElement or IHtmlOptionElement:
                WriteControl(element, at);
                break;
            case IHtmlLabelElement when element.QuerySelector("input[type=checkbox], input[type=radio]") is IHtmlInputElement box:
                AddChoice(box, element.TextContent, box.IsChecked, at);
                break;
            case IHtmlAnchorElement when element.ClassList.Contains("button"):
                AddButton(element, element.TextContent, at);
                break;
            default:
                if (Blocks.TryGetValue(element.LocalName, out var block))
                    WriteBlock(element, block, at);
                else
                    WriteInline(element, at);
                break;
        }
    }

    void WriteBlock(IElement element, Block block, Column at)
    {
        // What came before is set in the outer column first. Gaps merge: after a p, which asks for
        // 12, an h2 that asks for 26 lies 26 lower, not 38.
        EndRow(at);
        Space(block.Gap);
        var style = new PageStyle(element);
        var inner = at with
        {
            X = at.X + block.Indent, Width = Math.Max(Narrowest, at.Width - block.Indent),
            Type = block.Type?.Invoke(look) ?? at.Type, Align = style.Align ?? block.Align ?? at.Align,
        };
        Sprite? ground = null;
        var top = 0f;
        if (style.Ground is { } color)
        {
            // The ground is copied now, while its top is known, and sized once the content has
            // ended. With _atTop set, the first gap inside is dropped, as the padding makes the
            // room.
            top = Take(GroundPadding);
            ground = Copy(look.Ground, inner.X, top);
            ground.Color = color;
            inner = inner with { X = inner.X + GroundPadding, Width = inner.Width - 2 * GroundPadding };
            _atTop = true;
        }
        var marks = Open(style.Marks);
        WriteInside(element, inner);
        EndRow(inner);
        Close(marks);
        if (ground)
        {
            // The last gap inside is dropped as well. With top at 100 and content 50 high, _y ends
            // at 178 and the ground is 78 high.
            _gap = 0;
            Take(GroundPadding);
            ground.SetSize((int)inner.Width + 2 * (int)GroundPadding, (int)(_y - top));
        }
        Space(block.Below ?? block.Gap);
    }

    void WriteInline(IElement element, Column at)
    {
        var outer = _link;
        var marks = Open(new PageStyle(element).Marks);
        if (element is IHtmlAnchorElement && element.HasAttribute("href"))
        {
            _link = element;
            // The link's marks lie inside the element's own, and the sum lets Close take off both.
            // If a picture splits the link, EndText repeats the same number in the next label.
            marks += Open([($"[{Hex(look.Link.Color)}]", "[-]"), (LinkTo(element), "[/url]")]);
        }
        WriteInside(element, at);
        Close(marks);
        _link = outer;
    }

    void WriteItem(IElement item, Column at)
    {
        EndRow(at);
        Space(6);
        var isNumbered = item.ParentElement?.LocalName == "ol";
        // Take(0) spends the gap and answers the top of the first line without using height, so
        // text that follows directly begins level with the bullet.
        var bullet = Copy(isNumbered ? at.Type : look.Bullet, at.X, Take(0));
        // The second item of a list with start 5 gets 1 + 5, so "6."; without a readable start,
        // counting begins at 1.
        if (isNumbered)
            bullet.Text = $"{item.ParentElement!.Children.Index(item) + (int.TryParse(item.ParentElement.GetAttribute("start"), out var first) ? first : 1)}.";
        else
            // In the middle of the first line, whatever its own size.
            bullet.Object.LocalY -= (at.Type.FontSize - bullet.FontSize) * TextLayout.LineHeight / 2;
        var style = new PageStyle(item);
        // An item does not inherit centring: without an alignment of its own it stands left,
        // beside its bullet.
        var inner = at with { X = at.X + Indent, Width = at.Width - Indent, Align = style.Align ?? TextAlign.Left };
        var marks = Open(style.Marks);
        WriteInside(item, inner);
        EndRow(inner);
        Close(marks);
        Space(6);
    }

    void WritePicture(IHtmlImageElement image, Column at)
    {
        if (image.Source is not { } source || !page.Pictures.TryGetValue(source, out var texture))
        {
            Say(image.AlternativeText ?? "");
            return;
        }
        var wanted = new Vector2(texture.Width, texture.Height);
        // One measure alone keeps the shape: 400 by 200 with a width of 600 becomes 600 by 300.
        // With both, the height is taken as written. A column of 300 then halves that to 300 by
        // 150.
        if (PageStyle.Length(image.GetAttribute("width"), at.Width) is { } width)
            wanted = new(width, wanted.Y * width / wanted.X);
        if (PageStyle.Length(image.GetAttribute("height"), 0) is { } height)
            wanted = image.HasAttribute("width") ? wanted with { Y = height } : new(wanted.X * height / wanted.Y, height);
        wanted *= Math.Min(1, at.Width / wanted.X);
        var picture = Add(look.Picture, at);
        picture.Texture = texture;
        picture.SetSize((int)wanted.X, (int)wanted.Y);
        // The handler holds its own copy of the link, as _link changes before anybody taps.
        if (_link is { } link)
            MakeTouchable(picture).Clicked += () => follow(link);
    }

    /// <summary>Asks for room before whatever comes next; the largest wish counts.</summary>
    void Space(float gap) => _gap = Math.Max(_gap, gap);

    /// <summary>Takes room on the page and answers where it begins.</summary>
    float Take(float height)
    {
        if (!_atTop)
            _y += _gap;
        (_gap, _atTop) = (0, false);
        _y += height;
        return _y - height;
    }

    T Copy<T>(T piece, float x, float y) where T : Component
    {
        var copy = piece.Object.Clone(_into).Get<T>()!;
        copy.Object.LocalPosition = new(x, -y, 0);
        return copy;
    }

    /// <summary>
    /// Takes its room at once, past _row, so the row has to be ended before.
    /// </summary>
    T Put<T>(T piece, Column at) where T : Widget => Copy(piece, at.X, Take(piece.Height));

    static void Stretch(Widget widget, float width) => widget.SetSize((int)width, widget.Height);

    /// <summary>Adds a copy to the row; its place is found when the row is full.</summary>
    T Add<T>(T piece, Column at) where T : Component
    {
        // Text gathered so far becomes a label first, or it would stand after the piece.
        EndText(at);
        var copy = Copy(piece, 0, 0);
        _row.Add(copy.Get<Widget>()!);
        return copy;
    }

    /// <summary>Places what the row holds, in as many rows as it takes.</summary>
    void EndRow(Column at)
    {
        EndText(at);
        for (int from = 0, to; from < _row.Count; from = to)
        {
            // The first box is taken even if it is wider than the column, so the loop always moves
            // on. In a column of 300, three boxes of 100 make a row of two, 214 wide, and a row of
            // one.
            var width = (float)_row[from].Width;
            for (to = from + 1; to < _row.Count && width + BoxGap + _row[to].Width <= at.Width; to++)
                width += BoxGap + _row[to].Width;
            var row = _row[from..to];
            var height = row.Max(static box => box.Height);
            // An Align of -1, 0 or 1 leaves none, half or all of the free width on the left.
            var x = at.X + (at.Width - width) * ((int)at.Align + 1) / 2;
            var y = Take(height);
            // Counted from the column's left edge whatever the alignment: it tells the room the
            // row needs, not where it lies.
            _reach = Math.Max(_reach, at.X + width);
            foreach (var box in row)
            {
                box.Object.LocalPosition = new(x, -y - (height - box.Height) / 2, 0);
                x += box.Width + BoxGap;
            }
            Space(RowGap);
        }
        _row.Clear();
    }

    static Collider MakeTouchable(Widget widget)
    {
        widget.AutoResizeCollider = true;
        // A copied piece may bring a collider of its own; then that one is used.
        var collider = widget.Object.GetOrAdd<Collider>();
        collider.Cover(widget);
        return collider;
    }
}
