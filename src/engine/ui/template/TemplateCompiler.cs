/*
 * Walks a template's XML once, depth first, and records it in a TemplatePlan: a Node for each
 * known element, in file order, and closures in Steps for what can be set only on created
 * components. Compile runs the depth check, then Read, which calls itself for child elements and
 * hands a Place down to them, and at last Seal. A part's index within its node is settled while
 * reading, but FirstPart is known only after Seal, so closures look it up when they run. Problems
 * carry the shared _line, which must be set before an element is read.
 */
using System.Numerics;
using System.Xml;
using System.Xml.Linq;
using Made = Veylorn.Engine.TemplatePlan.Made;
using Node = Veylorn.Engine.TemplatePlan.Node;

namespace Veylorn.Engine;

/// <summary>
/// Turns a template's text into a plan. Names are looked up here, once; building a screen only creates and sets.
/// What is wrong becomes a problem with its line, and the rest is built all the same.
/// </summary>
sealed partial class TemplateCompiler
{
    /// <summary>A component class that nodes at and below it can bind to.</summary>
    sealed record Scope(Type Type, int Node, int Line, Func<Made, Component> Get, Scope? Outer)
    {
        public readonly HashSet<string> Bound = [];
    }

    /// <summary>The panel that draws a node, with the depth of the topmost widget so far.</summary>
    /// <param name="isFree">No depth was given: it counts from the panel around the whole template.</param>
    sealed class Layer(int depth, bool isFree)
    {
        public readonly int Depth = depth;
        public readonly bool IsFree = isFree;
        /// <summary>
        /// Starts at 0 and only grows, so a widget with a negative depth doesn't pull down those
        /// that come after it.
        /// </summary>
        public int Top;
    }

    /// <summary>
    /// What an element takes over from the one around it. Node is the parent's index in the plan,
    /// -1 for the root. InButton holds for direct children of a button or toggle, not for those
    /// further down.
    /// </summary>
    readonly record struct Place(int Node, Scope? Scope, Layer Layer, bool InButton);

    /// <summary>
    /// Attributes outside this set are taken for members of the node's components, so one that gets
    /// handling of its own belongs in here, or it would be looked up as a member as well.
    /// </summary>
    static readonly HashSet<string> NodeAttributes =
        ["name", "f", "class", "style", "pos", "scale", "rot", "on", "hit", "anchor", "layer", "tag", "depth", "size", "path", "files",
            "click", "hold", "press", "release", "submit", "change", "cancel"];

    /// <summary>Bundles bring templates, too, and one that nests without end must not end the game.</summary>
    const int DeepestNesting = 200;

    readonly TemplatePlan _plan = new();
    readonly string _file;
    readonly Styles _styles;
    readonly Func<string, TemplatePlan?> _use;
    readonly List<Scope> _scopes = [];
    /// <summary>What needs all nodes to be known.</summary>
    readonly List<Action> _later = [];
    /// <summary>
    /// The layer of everything that has no panel around it within the template; its Top becomes the
    /// plan's TopDepth, by which a using template knows how far to count on.
    /// </summary>
    readonly Layer _top = new(0, true);
    int _line;
    /// <summary>A class is missing: that is the one fault to tell, not each binding to it.</summary>
    bool _lacksClass;

    TemplateCompiler(string file, Styles styles, Func<string, TemplatePlan?> use) => (_file, _styles, _use) = (file, styles, use);

    /// <param name="file">The name that problems carry.</param>
    /// <param name="use">Finds the plan of another template.</param>
    public static TemplatePlan Compile(string file, string text, Styles styles, Func<string, TemplatePlan?> use)
    {
        var compiler = new TemplateCompiler(file, styles, use);
        try
        {
            // The check comes before the parse, which would build the whole tree. It reads the
            // same text, so malformed XML can throw from either call and ends in the same catch.
            if (!compiler.IsTooDeep(text))
                compiler.Read(XDocument.Parse(text, LoadOptions.SetLineInfo).Root!, new(-1, null, compiler._top, false));
        }
        catch (XmlException e)
        {
            compiler._line = e.LineNumber;
            compiler.Fail(e.Message);
        }
        compiler.CheckFields();
        // Build returns the first node, and ReadDepth looks at the first node of a used template,
        // so even a plan that failed entirely needs one.
        if (compiler._plan.Nodes.Count == 0)
            compiler._plan.Nodes.Add(new() { Name = Path.GetFileNameWithoutExtension(file) });
        compiler._plan.TopDepth = compiler._top.Top;
        // Seal adds up the part counts, so all parts must be in their nodes by now; one added
        // later would shift the places of those behind it.
        compiler._plan.Seal();
        return compiler._plan;
    }

    /// <summary>Looks first: to build so deep a tree takes longer than any player waits.</summary>
    bool IsTooDeep(string text)
    {
        using var reader = XmlReader.Create(new StringReader(text));
        while (reader.Read())
            if (reader.Depth > DeepestNesting)
            {
                _line = ((IXmlLineInfo)reader).LineNumber;
                Fail($"there are more than {DeepestNesting} elements within each other");
                return true;
            }
        return false;
    }

    void Fail(string text) => _plan.Problems.Add(new(_file, _line, text));

    /// <summary>
    /// Turns a value that can't be read into a problem on the current line. The assignment inside
    /// is then skipped, so the field keeps its default: a bad "pos" leaves Position null. Other
    /// kinds of exception pass through.
    /// </summary>
    void Try(string what, Action read)
    {
        try
        {
            read();
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
        {
            Fail($"{what}: {e.Message}");
        }
    }

    void Read(XElement xml, Place place)
    {
        _line = Styles.Line(xml);
        var kind = xml.Name.LocalName;
        // An unknown element gets no node, and returning here leaves out its children, too.
        if (!Elements.All.TryGetValue(kind, out var element))
        {
            Fail($"there is no element \"{kind}\"; there are {string.Join(", ", Elements.All.Keys)}, set and tween");
            return;
        }
        var given = Attributes(xml, kind, place.InButton);
        // Taken before the node is added, so it is the node's own index. Parents thus stand before
        // their children, which Build needs to find the node above.
        var index = _plan.Nodes.Count;
        var node = new Node { Parent = place.Node };
        _plan.Nodes.Add(node);

        if (kind == "use")
        {
            // A template that is already being read comes back as null, so a circle ends here as a
            // problem. The node stays, without Use, and is built as a plain one.
            node.Use = _use(given.GetValueOrDefault("path", ""));
            if (node.Use is null)
                Fail($"there is no template \"{given.GetValueOrDefault("path")}\"");
        }
        foreach (var part in element.Parts)
            if (TypeTable.Find(part) is { } type)
                node.Parts.Add(type);
            else
                Fail($"\"{kind}\" needs the class {part}, which is not built yet");
        // Where the element's own parts end. Classes that are appended and the collider come after
        // it; a class that replaces a part stays before it.
        var own = node.Parts.Count;
        var scope = ReadClasses(given, index, node, place.Scope);
        // An element with Touch gets a collider unless it says hit="0"; others get one only if
        // they or their style ask for it.
        var hit = given.GetValueOrDefault("hit", element.Touch ? "fill" : "0");
        if (hit != "0")
            node.Parts.Add(typeof(Collider));

        ReadNode(given, node);
        // Searched after the classes are read, since one of them may be the node's widget. It is
        // -1 when there is none, and the calls below get that as it is.
        var widget = node.Parts.FindIndex(static t => t.IsAssignableTo(typeof(Widget)));
        var layer = ReadDepth(given, index, node, widget, place.Layer);
        if (given.TryGetValue("size", out var size))
            ReadSize(size, kind, index, widget, given.ContainsKey("fit"));
        if (kind == "clips")
            foreach (var path in given.GetValueOrDefault("files", "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
                if (Templates.Clip(path) is { } clip)
                    AddClip(clip, index);
                else
                    Fail($"there is no clip \"{path}\"");
        foreach (var (name, value) in given)
            if (!NodeAttributes.Contains(name))
                foreach (var (member, text) in Elements.Spell(kind, name, value))
                    ReadMember(name, member, text, index, node.Parts, own);
        if (given.TryGetValue("anchor", out var anchor))
            ReadAnchor(anchor, index, widget);
        if (hit != "0")
            ReadHit(hit, index, node, widget);
        // A widget directly in a button or toggle gets the Center step unless it has a position. A
        // "pos" that couldn't be read counts as none.
        if (place.InButton && widget >= 0 && node.Position is null)
            Step(index, widget, Center);
        ReadEvents(given, index, node, scope);
        if (given.TryGetValue("f", out var fields))
            foreach (var field in fields.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                Bind(field, index, scope, TypesOf(node), index == 0 ? null : node);
        // Bind has run by now and saw an empty name where none was given. A used template is left
        // unnamed, so that Build keeps the name from its own plan.
        if (node.Name.Length == 0 && node.Use is null)
            node.Name = index == 0 ? Path.GetFileNameWithoutExtension(_file) : kind;

        foreach (var child in xml.Elements())
        {
            _line = Styles.Line(child);
            switch (child.Name.LocalName)
            {
                case "set":
                    ReadSet(child, index, node);
                    break;
                case "tween":
                    ReadTween(child, index, node, scope);
                    break;
                case "clip" when kind == "clips":
                    Try("clip", () => AddClip(ClipReader.Read(child, "clip"), index));
                    break;
                default:
                    // The children get the scope with this node's classes in it, and the layer
                    // that ReadDepth returned, which is a new one if this node is a panel.
                    Read(child, new(index, scope, layer, kind is "button" or "toggle"));
                    break;
            }
        }
        // Comes after the loop, when all nodes below this one are in the plan.
        ConnectParts(kind, index);
        ReferToNodes(kind, given, index, node, own);
    }

    /// <summary>The style's attributes under the element's own. Without a style there is one for each kind of element.</summary>
    Dictionary<string, string> Attributes(XElement xml, string kind, bool inButton)
    {
        var given = new Dictionary<string, string>();
        var style = (string?)xml.Attribute("style");
        // A label in a button takes "caption" if there is such a style, otherwise the style called
        // after its kind, if any. A "use" gets only styles that it names.
        if (style is null && kind != "use")
            style = kind == "label" && inButton && _styles.Find("caption") is not null ? "caption" : _styles.Find(kind) is null ? null : kind;
        if (style is not null)
            foreach (var name in style.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                if (_styles.Find(name) is { } set)
                    foreach (var (key, value) in set)
                        given[key] = value;
                else
                    Fail($"there is no style \"{name}\"; there are {string.Join(", ", _styles.Names)}");
        // Written last, so the element wins. With style="a b" and a size in all three places, b's
        // size replaces a's, and the element's own replaces b's.
        foreach (var attribute in xml.Attributes())
            given[attribute.Name.LocalName] = attribute.Value;
        return given;
    }

    Scope? ReadClasses(Dictionary<string, string> given, int index, Node node, Scope? scope)
    {
        // Each class becomes the innermost scope, so the last one named is the first that a search
        // outwards meets.
        foreach (var name in given.GetValueOrDefault("class", "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (TypeTable.Find(name) is { } type)
            {
                // A sprite, a grid, a scroll view of the game's own takes the place of the element's.
                var part = node.Parts.FindIndex(type.IsSubclassOf);
                // A subclass takes over the index of the part it replaces, so indexes already
                // handed out stay right, and an earlier scope on that index gets an object that
                // still is of its type.
                if (part < 0)
                {
                    part = node.Parts.Count;
                    node.Parts.Add(type);
                }
                else
                    node.Parts[part] = type;
                scope = new(type, index, _line, made => made.Parts[node.FirstPart + part], scope);
                _scopes.Add(scope);
            }
            else
            {
                Fail($"there is no component class \"{name}\"");
                _lacksClass = true;
            }
        return scope;
    }

    void ReadNode(Dictionary<string, string> given, Node node)
    {
        node.Name = given.GetValueOrDefault("name", "");
        node.Tag = given.GetValueOrDefault("tag", "");
        // Only "0" switches a node off; a missing "on" leaves it active.
        node.Active = given.GetValueOrDefault("on") != "0";
        if (given.TryGetValue("pos", out var pos))
            Try("pos", () => node.Position = (Vector3)ValueReader.Read(typeof(Vector3), pos));
        if (given.TryGetValue("scale", out var scale))
            Try("scale", () => node.Scale = ValueReader.Scale(scale));
        if (given.TryGetValue("rot", out var rot))
            Try("rot", () => node.Rotation = ValueReader.Rotation(rot));
        if (given.TryGetValue("layer", out var layer))
            node.Layer = Layers.Of(layer);
    }

    /// <summary>
    /// Without a depth a widget lies over all that comes before it in the file, and a panel just above the panel around it.
    /// </summary>
    /// <returns>Where the children go.</returns>
    Layer ReadDepth(Dictionary<string, string> given, int index, Node node, int widget, Layer layer)
    {
        // Stays null when the depth is missing or unreadable; both then count as not given.
        int? own = null;
        if (given.TryGetValue("depth", out var text))
            Try("depth", () => own = (int)ValueReader.Read(typeof(int), text));
        if (own is { } order && node.Parts.FindIndex(static t => t.IsAssignableTo(typeof(Camera))) is >= 0 and var camera)
            _plan.Steps.Add(made => ((Camera)made.Parts[node.FirstPart + camera]).Depth = order);
        var panel = node.Parts.FindIndex(static t => t.IsAssignableTo(typeof(Panel)));
        if (panel >= 0 || node.Parts.Contains(typeof(UiRoot)))
        {
            // A given depth is fixed, and so are the panels inside that count from it. Without
            // one, a root panel has 0 and a panel in it 1, both free: built with Around 10 they
            // get 10 and 11. Below a panel fixed at 50 the next gets 51, whatever Around is.
            var inner = own is { } fix ? new Layer(fix, false) : new(index == 0 ? 0 : layer.Depth + 1, layer.IsFree);
            if (panel >= 0)
                _plan.Steps.Add(made => ((Panel)made.Parts[node.FirstPart + panel]).Depth = inner.Depth + (inner.IsFree ? made.Around : 0));
            return inner;
        }
        if (node.Use is { } use)
        {
            // Widgets of a used template count from 0 in their own plan. If the topmost here is 3
            // and the template's is 2, its widgets rise by 3 and Top becomes 5.
            var raise = own ?? layer.Top;
            var isPanel = TypesOf(use.Nodes[0]).Contains(typeof(Panel));
            (node.Around, node.IsFree) = (index == 0 ? 0 : layer.Depth + (isPanel ? 1 : 0), layer.IsFree);
            if (isPanel)
            {
                if (own is not null)
                    _plan.Steps.Add(made => Lift(made.Nodes[index], raise));
            }
            else if (raise != 0)
                _plan.Steps.Add(made => Raise(made.Nodes[index], raise));
            layer.Top = Math.Max(layer.Top, raise + use.TopDepth);
        }
        else if (widget >= 0)
        {
            var depth = own ?? layer.Top;
            layer.Top = Math.Max(layer.Top, depth);
            // At 0 no step is added, and the widget keeps the depth it is created with.
            if (depth != 0)
                Step(index, widget, part => ((Widget)part).Depth = depth);
        }
        return layer;
    }

    /// <summary>The panels inside rise along.</summary>
    static void Lift(SceneObject at, int depth)
    {
        // Taken once, before the loop changes any depth. With the top panel at 4 and a wanted
        // depth of 20 it is 16, so a panel at 5 goes to 21 and the distances remain.
        var by = depth - at.Get<Panel>()!.Depth;
        foreach (var panel in at.GetAllBelow<Panel>())
            panel.Depth += by;
    }

    static void Raise(SceneObject at, int by)
    {
        // Widgets in a panel count within that panel's own layer, so the rise ends here.
        if (at.Get<Panel>() is not null)
            return;
        foreach (var component in at.Components)
            if (component is Widget widget)
                widget.Depth += by;
        foreach (var child in at.Children)
            Raise(child, by);
    }

    void Step(int node, int part, Action<Component> set)
    {
        // The node is captured, not its FirstPart, which is still 0 until Seal has run.
        var plan = _plan.Nodes[node];
        _plan.Steps.Add(made => set(made.Parts[plan.FirstPart + part]));
    }

    void Step(int node, int part, Func<Made, object?> value, MemberPath path)
    {
        var plan = _plan.Nodes[node];
        // The value is asked for in each build, so it can refer to nodes just created or be a new
        // object for each screen.
        _plan.Steps.Add(made => path.Set(made.Parts[plan.FirstPart + part], value(made)));
    }
}
