/*
 * Checks the sizes, places and vertices that widgets end up with. Sizes of labels and the layouts
 * of anchors, grids and tables can be read straight after the call. What is drawn has to wait for
 * a frame, in which the panel gathers its widgets' quads into batches, four vertices to a quad. A
 * plain widget measures 100 by 100 around its object's position, which many of the expected
 * numbers rest on.
 */
using System.Numerics;

namespace Veylorn.Tests;

public sealed class WidgetTests : IDisposable
{
    readonly Stage _stage = Stage.Open();

    public void Dispose() => _stage.Dispose();

    T Make<T>(string name = "at", SceneObject? parent = null) where T : Component, new() => new SceneObject(name, parent ?? _stage.Root).Add<T>();

    [Fact]
    public void A_label_knows_its_size_in_the_call_that_sets_its_text()
    {
        var label = Make<Label>();
        Assert.Equal(0, label.Width);
        label.FontSize = 20;
        // Colour marks take no room, but the open bracket at the end is no mark and is printed. So
        // two letters of 20 and a narrow bracket give 40 to 60.
        label.Text = "[c][FFD100]大[/c][-]小[";
        Assert.InRange(label.Width, 40, 60);
        var line = label.Height;
        Assert.Equal(label.Width, (int)Bounds.Of(label.Object).Size.X);

        label.Text = new string('大', 100);
        Assert.Equal(2000, label.Width);
        // A width set by hand is a limit for wrapping: fifty letters of 20 fill a line of 1000, so
        // a hundred need two. A shorter text shrinks the label below it again, and a height set by
        // hand gives way to the text.
        label.Width = 1000;
        Assert.Equal((1000, 2 * line), (label.Width, label.Height));
        label.Text = "小";
        Assert.Equal(20, label.Width);
        label.Height = 5;
        label.Text = "一二";
        Assert.Equal((40, line), (label.Width, label.Height));
        label.Width = 60;
        // Three letters fit into 60. Marks are kept and not counted, given line breaks stay, and
        // where a line breaks at a space the space is dropped.
        Assert.Equal("一二[FF0000]三\n四[-]五\n六 a\nbcd", label.Wrap("一二[FF0000]三四[-]五\n六 a bcd"));

        // Shrink keeps the box and makes the letters smaller: eleven letters of 20 would need 220.
        // With one line allowed the text must stay whole instead of being cut or wrapped.
        label.Fit = LabelFit.Shrink;
        label.SetSize(100, 40);
        label.Text = "十個字的文字不會超出去";
        Assert.InRange(label.PrintedSize.X, 50, 100.5f);
        Assert.Equal((100, 40), (label.Width, label.Height));
        label.MaxLines = 1;
        Assert.Equal([label.Text], label.Lines);
    }

    [Fact]
    public void Lines_keep_to_the_side_of_a_pivot_that_moves()
    {
        var panel = Make<Panel>();
        var label = Make<Label>("text", panel.Object);
        (label.FontSize, label.Text, label.Pivot) = (20, "一二三\n四", Pivot.TopLeft);
        _stage.Run();
        var first = LastLetter();
        label.Pivot = Pivot.TopRight;
        _stage.Run();
        // The box hangs on its pivot. At first it reaches from 0 to 60 and the short second line
        // starts at 0. Then it reaches from -60 to 0, the line keeps to the right, and its letter
        // starts at -20.
        Assert.Equal(first - 20, LastLetter(), 0.01);

        // A full page of letters ends a batch anywhere in the text.
        float LastLetter()
        {
            var batch = panel.Batches[^1];
            // The last four vertices are the last letter's quad, and this is the first of them.
            return batch.Vertices[batch.Count - 4].Position.X;
        }
    }

    /// <summary>
    /// The colour is part of the vertices, so a change of colour alone has to make the panel write
    /// them again.
    /// </summary>
    [Fact]
    public void A_label_takes_a_new_colour_after_it_was_drawn()
    {
        var panel = Make<Panel>();
        var label = Make<Label>("text", panel.Object);
        label.Text = "字";
        _stage.Run();
        label.Color = new(1, 0, 0);
        _stage.Run();
        Assert.Equal(new Color(1, 0, 0).Packed, panel.Batches[0].Vertices[0].Rgba);
    }

    /// <summary>
    /// At double scale the letter must take up about twice the height in the font's texture. If the
    /// old picture were merely stretched, the texture coordinates would stay the same.
    /// </summary>
    [Fact]
    public void Letters_are_drawn_anew_where_they_are_shown_larger()
    {
        var panel = Make<Panel>();
        var label = Make<Label>("text", panel.Object);
        label.Text = "字";
        _stage.Run();
        var usual = PictureHeight();
        label.Object.LocalScale = new(2);
        _stage.Run();
        Assert.InRange(PictureHeight() / usual, 1.7f, 2.2f);

        float PictureHeight() => panel.Batches[0].Vertices[2].Uv.Y - panel.Batches[0].Vertices[0].Uv.Y;
    }

    [Fact]
    public void A_panel_joins_its_quads_and_keeps_them_while_nothing_changes()
    {
        var panel = Make<Panel>();
        var sprites = Enumerable.Range(0, 50).Select(i => Make<Sprite>($"s{i}", panel.Object)).ToArray();
        foreach (var sprite in sprites)
            sprite.SpriteName = Sprite.Plain;
        var label = Make<Label>("text", panel.Object);
        label.Text = "文";
        _stage.Run(3);
        // Fifty sprites of one material join into a batch of 50 * 4 = 200 vertices, and the
        // label's font needs a second one.
        Assert.Equal(2, panel.Batches.Length);
        Assert.Equal(200, panel.Batches[0].Count);
        var version = panel.Batches[0].Version;

        Assert.Equal(0, Allocations.OfFrames(10));
        // Vertices are kept relative to the panel, so moving the panel or adding an object
        // elsewhere leaves the batch as it is.
        panel.Object.LocalPosition = new(100, 0, 0);
        _ = new SceneObject("elsewhere");
        _stage.Run();
        Assert.Equal(version, panel.Batches[0].Version);

        sprites[3].Object.LocalPosition = new(7, 0, 0);
        sprites[4].Alpha = 0.5f;
        sprites[5].Object.Active = false;
        sprites[6].Depth = 1;
        sprites[6].Material = new("Additive");
        _stage.Run();
        // The sprite with its own material and a higher depth gets a third batch, behind the other
        // two in order. Without it and the hidden one 48 sprites are left in the first.
        Assert.Equal(3, panel.Batches.Length);
        Assert.Same(sprites[6].Material, panel.Batches[2].Material);
        Assert.Equal(48 * 4, panel.Batches[0].Count);
        // Vertex 12 begins sprite 3: 7 - 50 = -43. Vertex 16 begins sprite 4, whose halved alpha
        // stands in the highest byte.
        Assert.Equal(-43, panel.Batches[0].Vertices[12].Position.X, 0.01);
        Assert.Equal(0x7FFFFFFFu, panel.Batches[0].Vertices[16].Rgba);
    }

    /// <summary>
    /// Half of a sprite that reaches from -50 to 50 is drawn, starting at the side that FillFrom
    /// names. Vertices 0 and 2 are opposite corners and so give both edges.
    /// </summary>
    [Theory]
    [InlineData(FillFrom.Left, -50, 0)]
    [InlineData(FillFrom.Right, 0, 50)]
    public void A_filled_sprite_shows_its_share(FillFrom from, float left, float right)
    {
        var sprite = Make<Sprite>();
        (sprite.SpriteName, sprite.Kind, sprite.FillFrom, sprite.FillAmount) = (Sprite.Plain, SpriteKind.Filled, from, 0.5f);
        _stage.Run();
        var drawn = _stage.Root.Get<Panel>()!.Batches[0].Vertices.AsSpan(0, 4);
        Assert.Equal((left, right), (drawn[0].Position.X, drawn[2].Position.X));
    }

    [Fact]
    public void A_frame_keeps_its_corners()
    {
        var texture = new Texture("t", 100, 100);
        var sprite = Make<Sprite>();
        sprite.Atlas = new("a", name => name.ToLowerInvariant() == "frame" ? new(name, texture, 30, 30, new(0, 0, 0.3f, 0.3f), new(10, 10, 10, 10)) : null);
        sprite.SpriteName = "FRAME";
        sprite.SetSize(200, 100);
        _stage.Run();
        var batch = _stage.Root.Get<Panel>()!.Batches[0];
        // A border turns the sprite into nine quads. The first is a corner that stays 10 by 10
        // however large the sprite is: from (-100, -50) to (-90, -40), and up to 10 / 100 = 0.1 in
        // the texture.
        Assert.Equal(9 * 4, batch.Count);
        Assert.Equal(new Vector2(-90, -40), batch.Vertices[2].Position);
        Assert.Equal(0.1f, batch.Vertices[2].Uv.X, 0.001f);
        sprite.SetPixelSize();
        Assert.Equal(new Vector2(30, 30), sprite.Size);
    }

    [Fact]
    public void Anchored_edges_follow_at_once()
    {
        var frame = Make<Widget>("frame");
        frame.SetSize(400, 200);
        var bar = Make<Widget>("bar");
        (bar.Anchors, bar.AnchorTarget) = (Anchors.Parse("l=0+10 r=1-10 t=1-34"), frame);
        bar.UpdateAnchors();
        Assert.Equal(380, bar.Width);
        Assert.Equal(66 - 50, bar.Object.LocalPosition.Y, 0.01);
        // Without a target the anchors go by the whole screen: 960 - 20 = 940.
        bar.AnchorTarget = null;
        bar.UpdateAnchors();
        Assert.Equal(940, bar.Width);
    }

    [Fact]
    public void A_grid_orders_by_name_and_measures_all_its_children()
    {
        var grid = Make<Grid>();
        (grid.CellWidth, grid.CellHeight, grid.PerLine) = (100, 80, 5);
        // The names run backwards, c6 to c0, so order of creation and order of name differ. The
        // hidden c0 gets no place: c5 comes fifth, at the end of the first line, and c6 starts the
        // second.
        var cells = Enumerable.Range(0, 7).Select(i => new SceneObject($"c{6 - i}", grid.Object)).ToArray();
        cells[6].Active = false;
        grid.Reposition();
        Assert.Equal(new Vector3(400, 0, 0), cells[1].LocalPosition);
        Assert.Equal(new Vector3(0, -80, 0), cells[0].LocalPosition);
        // Width and height count whole cells, five across and two down. The centre lies between
        // the middles of the outer cells: 0 and 400, 0 and -80.
        Assert.Equal((500, 160, new Vector3(200, -40, 0)), (grid.GetWidth(), grid.GetHeight(), grid.GetCenter()));
    }

    [Fact]
    public void A_table_gives_each_child_its_room()
    {
        var table = Make<Table>();
        table.Columns = 2;
        foreach (var (width, height) in new[] { (100, 20), (50, 60), (30, 10) })
            Make<Widget>(parent: table.Object).SetSize(width, height);
        table.Reposition();
        // A column is as wide as its widest child and a row as high as its highest: 100 + 50 and
        // 60 + 10. Children lie at the top left of their cells, so the third has its middle at 30
        // / 2 = 15 and -60 - 5 = -65.
        Assert.Equal(new Vector2(150, 70), table.Size);
        Assert.Equal([new(50, -10, 0), new(125, -30, 0), new(15, -65, 0)], table.Object.Children.Select(c => c.LocalPosition));
    }
}
