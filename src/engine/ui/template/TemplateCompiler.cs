using System.Numerics;
using System.Reflection;
using System.Xml;
using System.Xml.Linq;
using Made = Veylorn.Engine.TemplatePlan.Made;
using Node = Veylorn.Engine.TemplatePlan.Node;

namespace Veylorn.Engine;

/// <summary>
/// Turns a template's text into a plan. Names are looked up here, once; building a screen only creates and sets.
/// What is wrong becomes a problem with its line, and the rest is built all the same.
/// </summary>
sealed class TemplateCompiler
{
    /// <summary>A component class that nodes at and below it can bind to.</summary>
    sealed record Scope(Type Type, Func<Made, Component> Get, Scope? Outer)
    {
        public readonly HashSet<string> Bound = [];
        public int Line;
    }

    /// <summary>The panel that draws a node, with the depth of the topmost widget so far.</summary>
    sealed class Layer(int depth)
    {
        public readonly int Depth = depth;
        public int Top;
    }

    readonly record struct Place(int Node, Scope? Scope, Layer Layer, bool InButton);

    static readonly Dictionary<string, Type> Tweens = new()
    {
        ["position"] = typeof(PositionTween), ["scale"] = typeof(ScaleTween), ["alpha"] = typeof(AlphaTween), ["color"] = typeof(ColorTween),
    };

    static readonly HashSet<string> NodeAttributes =
        ["name", "f", "class", "style", "pos", "scale", "rot", "on", "hit", "anchor", "layer", "tag", "depth", "size", "path", "files",
            "click", "press", "release", "submit", "change", "cancel"];

    readonly TemplatePlan _plan = new();
    readonly string _file;
    readonly Styles _styles;
    readonly Func<string, TemplatePlan?> _use;
    readonly List<Scope> _scopes = [];
    readonly Layer _top = new(0);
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
            compiler.Read(XDocument.Parse(text, LoadOptions.SetLineInfo).Root!, new(-1, null, compiler._top, false));
        }
        catch (XmlException e)
        {
            compiler._line = e.LineNumber;
            compiler.Fail(e.Message);
        }
        compiler.CheckFields();
        if (compiler._plan.Nodes.Count == 0)
            compiler._plan.Nodes.Add(new() { Name = Path.GetFileNameWithoutExtension(file) });
        compiler._plan.TopDepth = compiler._top.Top;
        compiler._plan.Seal();
        return compiler._plan;
    }

    void Fail(string text) => _plan.Problems.Add(new(_file, _line, text));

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
        if (!Elements.All.TryGetValue(kind, out var element))
        {
            Fail($"there is no element \"{kind}\"; there are {string.Join(", ", Elements.All.Keys)}, set and tween");
            return;
        }
        var given = Attributes(xml, kind, place.InButton);
        var index = _plan.Nodes.Count;
        var node = new Node { Parent = place.Node };
        _plan.Nodes.Add(node);

        if (kind == "use")
        {
            node.Use = _use(given.GetValueOrDefault("path", ""));
            if (node.Use is null)
                Fail($"there is no template \"{given.GetValueOrDefault("path")}\"");
        }
        foreach (var part in element.Parts)
            if (TypeTable.Find(part) is { } type)
                node.Parts.Add(type);
            else
                Fail($"\"{kind}\" needs the class {part}, which is not built yet");
        var own = node.Parts.Count;
        var scope = ReadClasses(given, index, node, place.Scope);
        var hit = given.GetValueOrDefault("hit", element.Touch ? "fill" : "0");
        if (hit != "0")
            node.Parts.Add(typeof(Collider));

        ReadNode(given, node);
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
        if (place.InButton && widget >= 0 && node.Position is null)
            Step(index, widget, Center);
        ReadEvents(given, index, node, scope);
        if (given.TryGetValue("f", out var fields))
            foreach (var field in fields.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                Bind(field, index, scope, TypesOf(node), index == 0 ? null : node);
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
                    Read(child, new(index, scope, layer, kind == "button"));
                    break;
            }
        }
        ConnectParts(xml, kind, given, index, node);
    }

    /// <summary>The style's attributes under the element's own. Without a style there is one for each kind of element.</summary>
    Dictionary<string, string> Attributes(XElement xml, string kind, bool inButton)
    {
        var given = new Dictionary<string, string>();
        var style = (string?)xml.Attribute("style");
        if (style is null && kind != "use")
            style = kind == "label" && inButton && _styles.Find("caption") is not null ? "caption" : _styles.Find(kind) is null ? null : kind;
        if (style is not null)
            foreach (var name in style.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                if (_styles.Find(name) is { } set)
                    foreach (var (key, value) in set)
                        given[key] = value;
                else
                    Fail($"there is no style \"{name}\"; there are {string.Join(", ", _styles.Names)}");
        foreach (var attribute in xml.Attributes())
            given[attribute.Name.LocalName] = attribute.Value;
        return given;
    }

    Scope? ReadClasses(Dictionary<string, string> given, int index, Node node, Scope? scope)
    {
        foreach (var name in given.GetValueOrDefault("class", "").Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (TypeTable.Find(name) is { } type)
            {
                var part = node.Parts.Count;
                node.Parts.Add(type);
                scope = new(type, made => made.Parts[_plan.Nodes[index].FirstPart + part], scope) { Line = _line };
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
        int? own = null;
        if (given.TryGetValue("depth", out var text))
            Try("depth", () => own = (int)ValueReader.Read(typeof(int), text));
        var panel = node.Parts.IndexOf(typeof(Panel));
        if (panel >= 0 || node.Parts.Contains(typeof(UiRoot)))
        {
            var inner = new Layer(own ?? (index == 0 ? 0 : layer.Depth + 1));
            if (panel >= 0)
                Step(index, panel, part => ((Panel)part).Depth = inner.Depth);
            return inner;
        }
        if (node.Use is { } use)
        {
            var raise = own ?? layer.Top;
            if (use.Nodes[0].Parts.Contains(typeof(Panel)))
            {
                if (own is not null)
                    _plan.Steps.Add(made => made.Nodes[index].Get<Panel>()!.Depth = raise);
            }
            else if (raise != 0)
                _plan.Steps.Add(made => Raise(made.Nodes[index], raise));
            layer.Top = Math.Max(layer.Top, raise + use.TopDepth);
        }
        else if (widget >= 0)
        {
            var depth = own ?? layer.Top;
            layer.Top = Math.Max(layer.Top, depth);
            if (depth != 0)
                Step(index, widget, part => ((Widget)part).Depth = depth);
        }
        return layer;
    }

    static void Raise(SceneObject at, int by)
    {
        if (at.Get<Panel>() is not null)
            return;
        foreach (var component in at.Components)
            if (component is Widget widget)
                widget.Depth += by;
        foreach (var child in at.Children)
            Raise(child, by);
    }

    void AddClip(Clip clip, int index)
    {
        Step(index, 0, part => ((ClipPlayer)part).AddClip(clip));
        var line = _line;
        foreach (var name in clip.Tracks.Select(static t => t.Node[(t.Node.LastIndexOf('/') + 1)..]).Distinct())
            if (name.Length > 0)
                _later.Add(() =>
                {
                    if (!HasNode(_plan, name))
                        _plan.Problems.Add(new(_file, line, $"clip \"{clip.Name}\" moves \"{name}\", which no node is called"));
                });
    }

    static bool HasNode(TemplatePlan plan, string name) =>
        plan.Nodes.Exists(n => n.Name == name || n.Use is not null && HasNode(n.Use, name));

    /// <summary>A caption stands in its button's middle, whatever the button's pivot.</summary>
    static void Center(Component part)
    {
        var around = part.Object.Parent!.Get<Widget>()!;
        part.Object.LocalPosition = new((around.Min + around.Max) / 2, 0);
    }

    void ReadSize(string text, string kind, int index, int widget, bool hasFit)
    {
        if (widget < 0)
        {
            Fail($"a {kind} has no size");
            return;
        }
        Try("size", () =>
        {
            var size = ValueReader.Numbers(text, 2);
            var fit = size[1] == 0 ? LabelFit.Height : LabelFit.Shrink;
            Step(index, widget, part =>
            {
                if (part is Label label && !hasFit)
                    label.Fit = fit;
                ((Widget)part).SetSize((int)size[0], (int)size[1]);
            });
        });
    }

    /// <param name="own">How many of the parts are the element's own; game classes take their values from "set".</param>
    void ReadMember(string attribute, string member, string text, int index, List<Type> parts, int own)
    {
        for (var i = 0; i < own; i++)
            if (MemberPath.Find(parts[i], member, ignoreCase: true) is { } path)
            {
                // A bar or a label that lies elsewhere in the template is named.
                if (!path.Type.IsAssignableTo(typeof(EngineObject)))
                    SetValue(attribute, path, text, index, i);
                return;
            }
        Fail($"there is no attribute \"{attribute}\" here");
    }

    void SetValue(string attribute, MemberPath path, string text, int index, int part) => Try(attribute, () =>
    {
        if (path.Type == typeof(SceneObject) || path.Type.IsSubclassOf(typeof(Component)))
        {
            // A template that the screen copies as often as it needs.
            if (_use(text) is not { } plan)
                throw new FormatException($"there is no template \"{text}\"");
            Step(index, part, owner =>
            {
                var original = plan.Build(owner.Object.Layer);
                path.Set(owner, path.Type == typeof(SceneObject) ? original : Component(original, path.Type));
            });
            return;
        }
        var value = ValueReader.Read(path.Type, text);
        if (ValueReader.IsShared(value))
            Step(index, part, owner => path.Set(owner, value));
        else
            Step(index, part, owner => path.Set(owner, ValueReader.Read(path.Type, text)));
    });

    void ReadSet(XElement xml, int index, Node node)
    {
        foreach (var attribute in xml.Attributes())
        {
            var name = attribute.Name.LocalName;
            var part = -1;
            MemberPath? path = null;
            // Game classes come after the element's own parts and mean their own fields first.
            for (var i = node.Parts.Count - 1; i >= 0 && path is null; i--)
            {
                var type = node.Parts[i];
                var inner = name.StartsWith(type.Name + ".", StringComparison.Ordinal) ? name[(type.Name.Length + 1)..] : name;
                (part, path) = (i, MemberPath.Find(type, inner));
            }
            if (path is null)
            {
                Fail($"no class on this node has \"{name}\"");
                continue;
            }
            SetValue(name, path, attribute.Value, index, part);
            _scopes.Find(s => s.Type == node.Parts[part])?.Bound.Add(path.First);
        }
    }

    void ReadAnchor(string text, int index, int widget)
    {
        if (widget < 0)
        {
            Fail("only a widget can be anchored");
            return;
        }
        var to = text.IndexOf("to=", StringComparison.Ordinal);
        var target = to < 0 ? null : text[(to + 3)..].Trim();
        Try("anchor", () =>
        {
            var anchors = Anchors.Parse(to < 0 ? text : text[..to]);
            Step(index, widget, part => ((Widget)part).Anchors = anchors);
        });
        if (target is null)
            return;
        var line = _line;
        _later.Add(() =>
        {
            var at = _plan.Nodes.FindIndex(n => n.Name == target);
            if (at < 0)
                _plan.Problems.Add(new(_file, line, $"anchor: no node is called \"{target}\""));
            else
                _plan.Steps.Add(made => Part(made, index, widget).AnchorTarget = made.Nodes[at].Get<Widget>());
        });
        Widget Part(Made made, int node, int part) => (Widget)made.Parts[_plan.Nodes[node].FirstPart + part];
    }

    readonly List<Action> _later = [];

    void ReadHit(string text, int index, Node node, int widget)
    {
        var collider = node.Parts.IndexOf(typeof(Collider));
        if (text == "fill")
        {
            if (widget < 0)
            {
                Fail("hit=\"fill\" needs a widget on the same node");
                return;
            }
            Step(index, widget, part =>
            {
                var cover = (Widget)part;
                cover.AutoResizeCollider = true;
                cover.Object.Get<Collider>()!.Cover(cover);
            });
            return;
        }
        Try("hit", () =>
        {
            var numbers = ValueReader.Numbers(text, text.Count(' ') > 1 ? 4 : 2);
            Step(index, collider, part =>
            {
                var box = (Collider)part;
                box.Size = new(numbers[0], numbers[1], 1);
                if (numbers.Length == 4)
                    box.Center = new(numbers[2], numbers[3], 0);
            });
        });
    }

    void ReadEvents(Dictionary<string, string> given, int index, Node node, Scope? scope)
    {
        foreach (var name in (ReadOnlySpan<string>)["click", "press", "release", "submit", "change", "cancel"])
            if (given.TryGetValue(name, out var methods))
            {
                var listens = name switch
                {
                    "click" or "press" or "release" => TypesOf(node).Any(static t => t == typeof(Collider) || t.IsAssignableTo(typeof(Button))),
                    "change" => TypesOf(node).Any(static t => t.IsAssignableTo(typeof(InputField)) || t.IsAssignableTo(typeof(ScrollBar)) || t.IsAssignableTo(typeof(Slider))),
                    _ => TypesOf(node).Any(static t => t.IsAssignableTo(typeof(InputField))),
                };
                if (!listens)
                    Fail($"nothing here can {name}; touches need hit=\"fill\" or hit=\"w h\"");
                else
                    foreach (var method in methods.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                        if (Receiver(method, scope, name is "press" ? typeof(bool) : name is "change" ? typeof(float) : null) is var (at, bare))
                            _plan.Steps.Add(made => Listen(name, made.Nodes[index], new(at.Get(made), bare, made.Nodes[index])));
            }
    }

    static void Listen(string name, SceneObject node, NamedCall call)
    {
        var button = node.Get<Button>();
        var input = node.Get<InputField>();
        switch (name)
        {
            case "click" when button is not null: button.Clicks.Add(call.Run); break;
            case "click": node.Get<Collider>()!.Clicked += call.Run; break;
            case "press" when button is not null: button.Presses.Add(call.Press); break;
            case "press": node.Get<Collider>()!.Pressed += call.Press; break;
            case "release" when button is not null: button.Presses.Add(call.Release); break;
            case "release": node.Get<Collider>()!.Pressed += call.Release; break;
            case "submit": input!.Submits.Add(call.Run); break;
            case "cancel": input!.Cancels.Add(call.Run); break;
            case "change" when input is not null: input.Changes.Add(call.Run); break;
            case "change" when node.Get<Slider>() is { } slider: slider.Changes.Add(call.Run); break;
            case "change": node.Get<ScrollBar>()!.Changed += call.Run; break;
        }
    }

    /// <summary>The nearest class at or above a node that has the method.</summary>
    (Scope Scope, string Method)? Receiver(string method, Scope? scope, Type? argument)
    {
        var dot = method.LastIndexOf('.');
        var (owner, bare) = dot < 0 ? (null, method) : (method[..dot], method[(dot + 1)..]);
        for (var at = scope; at is not null; at = at.Outer)
            if ((owner is null || IsCalled(at.Type, owner)) && (MessageTable.Takes(at.Type, bare, null)
                || MessageTable.Takes(at.Type, bare, typeof(SceneObject)) || argument is not null && MessageTable.Takes(at.Type, bare, argument)))
                return (at, bare);
        if (!_lacksClass)
            Fail(scope is null ? $"\"{method}\" needs a class at or above this node"
                : $"no class at or above this node has a method \"{method}\" without an argument or with the sender");
        return null;
    }

    static bool IsCalled(Type type, string name)
    {
        for (var at = type; at is not null && at != typeof(Component); at = at.BaseType)
            if (at.Name == name)
                return true;
        return false;
    }

    /// <summary>Puts a node, or what the field wants of it, into the nearest class's field of that name.</summary>
    void Bind(string field, int index, Scope? scope, IEnumerable<Type> types, Node? naming, Func<Made, Component>? only = null)
    {
        MemberPath? path = null;
        var at = scope;
        for (; at is not null; at = at.Outer)
        {
            var dot = field.IndexOf('.');
            path = dot > 0 && IsCalled(at.Type, field[..dot]) ? MemberPath.Find(at.Type, field[(dot + 1)..]) : MemberPath.Find(at.Type, field);
            if (path is not null)
                break;
        }
        if (naming is { Name: "" })
            naming.Name = field[(field.LastIndexOf('.') + 1)..].Replace("[]", "");
        if (path is null || at is null)
        {
            if (!_lacksClass)
                Fail(scope is null ? $"\"{field}\" needs a class at or above this node" : $"no class at or above this node has a field \"{field}\"");
            return;
        }
        at.Bound.Add(path.First);
        var wanted = path.Type;
        var get = at.Get;
        if (only is not null)
            _plan.Steps.Add(made => path.Set(get(made), only(made)));
        else if (wanted == typeof(SceneObject))
            _plan.Steps.Add(made => path.Set(get(made), made.Nodes[index]));
        else if (types.Any(wanted.IsAssignableFrom))
            _plan.Steps.Add(made => path.Set(get(made), Component(made.Nodes[index], wanted)));
        else
            Fail($"\"{field}\" wants a {wanted.Name}, and this node has {(types.Any() ? string.Join(", ", types.Select(static t => t.Name)) : "none")}");
    }

    void ReadTween(XElement xml, int index, Node node, Scope? scope)
    {
        var kind = (string?)xml.Attribute("kind") ?? "";
        var type = Tweens.GetValueOrDefault(kind) ?? TypeTable.Find(kind);
        if (type is null || !type.IsSubclassOf(typeof(Tween)))
        {
            Fail($"there is no tween \"{kind}\"; there are {string.Join(", ", Tweens.Keys)}, and classes of your own");
            return;
        }
        var part = node.Parts.Count;
        node.Parts.Add(type);
        // A loop begins by itself; everything else waits to be played.
        var plays = (string?)xml.Attribute("on") is { } on ? on != "0" : xml.Attribute("loop") is not null;
        if (!plays)
            Step(index, part, static p => p.Enabled = false);
        if (xml.Attribute("from") is null)
            Step(index, part, static p => ((Tween)p).SetStartToCurrent());
        if (xml.Attribute("to") is null)
            Step(index, part, static p => ((Tween)p).SetEndToCurrent());
        foreach (var attribute in xml.Attributes())
        {
            var (name, text) = (attribute.Name.LocalName, attribute.Value);
            switch (name)
            {
                case "kind" or "on":
                    break;
                case "end":
                    foreach (var method in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                        if (Receiver(method, scope, null) is var (at, bare))
                            _plan.Steps.Add(made => ((Tween)made.Parts[node.FirstPart + part]).Finished.Add(new NamedCall(at.Get(made), bare, made.Nodes[index]).Run));
                    break;
                case "f":
                    foreach (var field in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                        Bind(field, index, scope, [type], null, made => made.Parts[node.FirstPart + part]);
                    break;
                case "clock":
                    if (text is not ("game" or "real"))
                        Fail("clock is game or real");
                    else
                        Step(index, part, p => ((Tween)p).IgnoreTimeScale = text == "real");
                    break;
                case "from" or "to" when type == typeof(ScaleTween):
                    Try(name, () =>
                    {
                        var scale = ValueReader.Scale(text);
                        Step(index, part, name == "from" ? p => ((ScaleTween)p).From = scale : p => ((ScaleTween)p).To = scale);
                    });
                    break;
                default:
                    if (MemberPath.Find(type, name == "time" ? "Duration" : name, ignoreCase: true) is { } path)
                        SetValue(name, path, text, index, part);
                    else
                        Fail($"a tween has no \"{name}\"");
                    break;
            }
        }
    }

    /// <summary>An input shows its text in its first label, a bar moves its first widget, a scroll view knows its bars by name.</summary>
    void ConnectParts(XElement xml, string kind, Dictionary<string, string> given, int index, Node node)
    {
        switch (kind)
        {
            case "input":
                _plan.Steps.Add(made =>
                {
                    var input = made.Nodes[index].Get<InputField>()!;
                    input.Label ??= made.Nodes[index].GetBelow<Label>();
                });
                break;
            case "slider":
                _plan.Steps.Add(made =>
                {
                    var slider = made.Nodes[index].Get<Slider>()!;
                    foreach (var child in made.Nodes[index].Children)
                        if (child.Get<Widget>() is { } widget && widget != slider.Fill)
                            if (slider.Fill is null)
                                slider.Fill = widget;
                            else
                                slider.Thumb ??= widget;
                });
                break;
            case "bar":
                _plan.Steps.Add(made =>
                {
                    foreach (var child in made.Nodes[index].Children)
                        made.Nodes[index].Get<ScrollBar>()!.Foreground ??= child.Get<Widget>();
                });
                break;
        }
        foreach (var (name, target) in given)
            if (!NodeAttributes.Contains(name) && Elements.Spell(kind, name, target).First() is var (member, _))
                for (var i = 0; i < node.Parts.Count; i++)
                    if (MemberPath.Find(node.Parts[i], member, ignoreCase: true) is { } path && path.Type.IsAssignableTo(typeof(EngineObject)))
                    {
                        Refer(name, path, target, index, i);
                        break;
                    }
    }

    /// <summary>An attribute that names another node of the template.</summary>
    void Refer(string attribute, MemberPath path, string target, int index, int part)
    {
        var line = _line;
        _later.Add(() =>
        {
            var at = _plan.Nodes.FindIndex(n => n.Name == target);
            if (at < 0)
                _plan.Problems.Add(new(_file, line, $"{attribute}: no node is called \"{target}\""));
            else
                Step(index, part, made => path.Type == typeof(SceneObject) ? made.Nodes[at] : Component(made.Nodes[at], path.Type), path);
        });
    }

    IEnumerable<Type> TypesOf(Node node) => node.Use is { Nodes: [var top, ..] } ? [.. node.Parts, .. TypesOf(top)] : node.Parts;

    static Component? Component(SceneObject node, Type type)
    {
        foreach (var component in node.Components)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    void Step(int node, int part, Action<Component> set)
    {
        var plan = _plan.Nodes[node];
        _plan.Steps.Add(made => set(made.Parts[plan.FirstPart + part]));
    }

    void Step(int node, int part, Func<Made, object?> value, MemberPath path)
    {
        var plan = _plan.Nodes[node];
        _plan.Steps.Add(made => path.Set(made.Parts[plan.FirstPart + part], value(made)));
    }

    void CheckFields()
    {
        foreach (var action in _later)
            action();
        foreach (var scope in _scopes)
            for (var at = scope.Type; at is not null && at != typeof(Component); at = at.BaseType)
                foreach (var field in at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (field.GetCustomAttribute<UiAttribute>() is { Optional: false } && !scope.Bound.Contains(field.Name))
                        _plan.Problems.Add(new(_file, scope.Line, $"nothing is bound to {scope.Type.Name}.{field.Name}"));
    }
}
