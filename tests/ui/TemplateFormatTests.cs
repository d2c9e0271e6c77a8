/*
 * Writes small templates into a temporary folder and checks what is built from them and which
 * faults are reported. The constructor points the static Templates.Folder there and writes the
 * shared styles and a cell, and Dispose puts the old folder back. A test writes its own templates
 * first and then calls Templates.Create or Templates.Check.
 */
namespace Veylorn.Tests;

/// <summary>What a template may say, and how it is told that something is wrong.</summary>
public sealed class TemplateFormatTests : IDisposable
{
    /// <summary>
    /// Kept before the constructor changes the static folder, because later tests need the old one.
    /// </summary>
    readonly string _home = Templates.Folder;
    readonly string _folder = Directory.CreateTempSubdirectory("templates").FullName;
    readonly Stage _stage = Stage.Open();

    public TemplateFormatTests()
    {
        Directory.CreateDirectory(Path.Combine(_folder, "ui", "Sub"));
        Templates.Folder = _folder;
        Write("styles", """<styles><big size="300 100" depth="3"/><red like="big" color="FF0000"/></styles>""");
        // The Replace takes the empty f away, so the file holds a plain node with a label that
        // says "cell".
        Write("Sub/Cell", """<node><label f="" text="cell"/></node>""".Replace(" f=\"\"", ""));
    }

    public void Dispose()
    {
        Templates.Folder = _home;
        Directory.Delete(_folder, recursive: true);
        _stage.Dispose();
    }

    /// <summary>
    /// The path is given below "ui" and without its ending. Folders aren't made here, so only "Sub"
    /// can be used.
    /// </summary>
    void Write(string path, string text) => File.WriteAllText(Path.Combine(_folder, "ui", path + ".xml"), text);

    sealed class Row
    {
        public Label Name;
        public Button? Button;
    }

    /// <summary>
    /// The fields marked Ui are filled by the f attributes of the template, and one left unbound is
    /// a fault unless it is optional. The fields without the mark are filled by a set element.
    /// </summary>
    sealed class Screen : Component
    {
        [Ui] public SceneObject _root;
        [Ui] public Widget _frame;
        [Ui] public Collider _area;
        [Ui] public Label[] _labels;
        [Ui] public List<Row> _rows;
        [Ui] public ScaleTween _tween;
        [Ui(Optional = true)] public Sprite? _extra;
        public SceneObject _cell;
        public int[] _sizes;
        public TextAlign _align;
        public readonly List<string> Said = [];

        /// <summary>
        /// Reads a bound field, so it would fail if OnCreate ran before the fields were filled.
        /// </summary>
        protected override void OnCreate() => Said.Add(_frame.Name);
        void OnTap() => Said.Add("tap");
        void OnTapCell(SceneObject sender) => Said.Add(sender.Name);
        void OnEnd() => Said.Add("end");
    }

    [Fact]
    public void A_template_fills_its_class()
    {
        // One f may name several fields, as for the frame and its collider. "[]" appends to an
        // array, and "_rows[1].Name" fills a field of one entry.
        Write("Sub/Screen", """
            <panel class="TemplateFormatTests.Screen" f="_root" depth="7">
              <set _cell="Sub/Cell" _sizes="1 2 3" _align="right"/>
              <tween f="_tween" kind="scale" from="0" time="0" end="OnEnd"/>
              <sprite style="red" f="_frame _area" hit="fill" click="OnTap">
                <label f="_labels[] _rows[1].Name" text="a\nb"/>
                <label f="Screen._labels[]" markup="0"/>
              </sprite>
              <button f="_rows[1].Button" pos="0 -200" size="80 40" click="OnTapCell"/>
              <clips name="show"><clip name="In"><part node="mark" scale="0:0 0.1:2" color="0:FF0000"/></clip><sprite name="mark"/></clips>
              <use path="sub/CELL" name="used" on="0"/>
            </panel>
            """);

        // The path differs in case from the written file and has a prefix in front, and must still
        // find it.
        var screen = Templates.Create<Screen>("2D/Prefab/sub/screen", _stage.Root)!;

        Assert.Equal(["_frame"], screen.Said);
        Assert.Equal(("Screen", 7), (screen._root.Name, screen.Get<Panel>()!.Depth));
        // The style "red" is like "big", so width 300 and depth 3 come from "big" and only the
        // colour from "red" itself.
        Assert.Equal((300, 3, new Color(1, 0, 0)), (screen._frame.Width, screen._frame.Depth, screen._frame.Color));
        Assert.Equal(["a\nb", ""], screen._labels.Select(l => l.Text));
        Assert.Equal(3, screen._labels[0].Depth);
        Assert.Same(screen._labels[0], screen._rows[1].Name);
        Assert.Equal([1, 2, 3], screen._sizes);
        Assert.Equal(TextAlign.Right, screen._align);
        // The tween must wait for PlayForward. Had it run by itself, "end" would be said too
        // early.
        Assert.False(screen._tween.Enabled);

        // Neither node has a name in the template, so both go by the field they are bound to:
        // "_frame" and "Button".
        _stage.Tap("_frame").Tap("Button");
        screen._tween.PlayForward();
        var cell = screen._cell.Clone(screen.Object);
        _stage.Run(2);
        // The order proves the path: creation, the click without a sender, the click that gets its
        // sender, and last the end of the tween.
        Assert.Equal(["_frame", "tap", "Button", "end"], screen.Said);
        // The clip takes the scale from 0 to 2 within 0.1 seconds and must hold the last value.
        Assert.Equal(2, World.Find("mark")!.LocalScale.X, 0.001);
        Assert.True(_stage.Sees("cell"));
        Assert.Equal("cell", cell.GetBelow<Label>()!.Text);
    }

    [Theory]
    [InlineData("<node>\n<spirte/></node>", 2, "there is no element \"spirte\"")]
    [InlineData("<node>\n\n<sprite colour=\"FFFFFF\"/></node>", 3, "there is no attribute \"colour\"")]
    [InlineData("<sprite color=\"blue\"/>", 1, "\"blue\" is no colour")]
    [InlineData("<sprite pivot=\"above\"/>", 1, "\"above\" is none of TopLeft")]
    [InlineData("<sprite style=\"pink\"/>", 1, "there is no style \"pink\"")]
    [InlineData("<node class=\"Nobody\"/>", 1, "no component class \"Nobody\"")]
    [InlineData("<node f=\"_x\"/>", 1, "\"_x\" needs a class")]
    [InlineData("<node class=\"TemplateFormatTests.Screen\">\n<node f=\"_frame\"/></node>", 2, "\"_frame\" wants a Widget, and this node has none")]
    [InlineData("<node class=\"TemplateFormatTests.Screen\">\n<node f=\"_none\"/></node>", 2, "has a field \"_none\"")]
    [InlineData("<node class=\"TemplateFormatTests.Screen\"/>", 1, "nothing is bound to Screen._frame")]
    [InlineData("<node class=\"TemplateFormatTests.Screen\">\n<button click=\"OnNothing\"/></node>", 2, "has a method \"OnNothing\"")]
    [InlineData("<node click=\"OnTap\"/>", 1, "nothing here can click")]
    [InlineData("<node>\n<scroll verticalbar=\"a\"/><label name=\"a\"/></node>", 2, "no ScrollBar is called \"a\"")]
    [InlineData("<use path=\"Sub/Wrong\"/>", 1, "there is no template \"Sub/Wrong\"")]
    [InlineData("<node><set _a=\"1\"/></node>", 1, "no class on this node has \"_a\"")]
    [InlineData("<clips>\n<clip><part node=\"nobody\" pos=\"0:1,2\"/></clip></clips>", 2, "moves \"nobody\"")]
    [InlineData("<node>\n<node></nod></node>", 2, "nod")]
    public void Faults_name_file_and_line(string text, int line, string fault)
    {
        Write("Sub/Wrong", text);
        // A broken template may have several faults, so the first that contains the expected text
        // is taken.
        var problem = Templates.Check("Sub/Wrong").First(p => p.Text.Contains(fault, StringComparison.Ordinal));
        Assert.Equal((Path.Combine("ui", "Sub", "Wrong.xml"), line), (problem.File, problem.Line));
        _stage.Errors.Clear();
    }

    /// <summary>
    /// A panel without a depth lies one above the panel around it, so from 9 come 10 for "Window",
    /// 11 for its scroll and 10 for the scroll in "List". "Fixed" keeps its own 50, and its scroll
    /// gets 51. The depth on a use goes before the template's own, hence 80 and 81.
    /// </summary>
    [Fact]
    public void A_panel_in_a_used_template_lies_over_the_panel_around_it()
    {
        Write("Window", "<panel><scroll/></panel>");
        Write("List", "<node><scroll/></node>");
        Write("Fixed", "<panel depth=\"50\"><scroll/></panel>");
        Write("Raised", "<use path=\"Fixed\" depth=\"80\"/>");
        Write("Screen", "<panel depth=\"9\"><use path=\"Window\"/><use path=\"List\"/><use path=\"Fixed\"/><use path=\"Raised\"/></panel>");
        Assert.Equal([9, 10, 11, 10, 50, 51, 80, 81], Templates.Create("Screen", _stage.Root)!.GetAllBelow<Panel>().Select(p => p.Depth));
    }

    [Fact]
    public void Endless_nesting_is_a_fault_and_no_end_of_the_game()
    {
        // Deep enough to exhaust the stack of a reader that calls itself for each level. That
        // can't be caught in .NET and would end the whole process, so the depth must be refused as
        // an ordinary fault.
        const int depth = 100_000;
        Write("Deep", string.Concat(Enumerable.Repeat("<node>", depth).Concat(Enumerable.Repeat("</node>", depth))));
        Assert.Contains("within each other", Templates.Check("Deep").Single().Text);
        _stage.Errors.Clear();
    }
}
