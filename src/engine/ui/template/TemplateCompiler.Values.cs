/*
 * Turns attribute text into steps that set up widgets, colliders and component members. Most go
 * through ReadMember or ReadSet, which choose the part and the MemberPath, and then SetValue,
 * which reads the value at once so that bad text is found while compiling, and leaves only the
 * assignment to the step. References to other nodes go through Refer, which waits in _later until
 * all nodes are known. ConnectParts fills in the obvious links between a control and its children.
 * A widget index below zero means that the node has none.
 */
using System.Xml.Linq;
using Node = Veylorn.Engine.TemplatePlan.Node;

namespace Veylorn.Engine;

/// <summary>Attributes: sizes, places, colliders, and the members of the node's components.</summary>
sealed partial class TemplateCompiler
{
    /// <summary>A caption stands in its button's middle, whatever the button's pivot.</summary>
    static void Center(Component part)
    {
        // The parent must have a widget. If it reaches from (-50, 0) to (50, 40), the caption goes
        // to (0, 20), although the pivot is at the bottom edge.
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
            // A height of 0 leaves it to the text: "200 0" makes a label grow downwards in a fixed
            // width, "200 40" makes its text shrink to fit. An explicit fit wins over both.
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
        // The first part that has the member takes it, and the search ends there even if the value
        // is a reference, which ReferToNodes handles instead.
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
            // The template is looked up while compiling but built inside the step, so each owner
            // gets an original of its own, on its own layer.
            Step(index, part, owner =>
            {
                var original = plan.Build(owner.Object.Layer);
                path.Set(owner, path.Type == typeof(SceneObject) ? original : Component(original, path.Type));
            });
            return;
        }
        if (path.Type == typeof(Texture))
        {
            // Loading waits until the value is first asked for, and the one Lazy is shared by the
            // plan's list and the step, so the picture is read only once.
            var picture = new Lazy<object>(() => ValueReader.Read(path.Type, text));
            _plan.Pictures.Add(picture);
            Step(index, part, owner => path.Set(owner, picture.Value));
            return;
        }
        // Read here even if the result isn't kept, so that bad text fails now. A value that may
        // not be shared is read again for each owner; otherwise a change made through one would
        // show in the others.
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
                // Going from the last part to the first, "Shop._price" is cut to "_price" only on
                // a part whose class is called Shop; a bare "_price" goes to the last part that
                // has it.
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
            // The field counts as bound, so CheckFields won't report it as missing.
            _scopes.Find(s => s.Node == index && s.Type == node.Parts[part])?.Bound.Add(path.First);
        }
    }

    void ReadAnchor(string text, int index, int widget)
    {
        if (widget < 0)
        {
            Fail("only a widget can be anchored");
            return;
        }
        // Text before "to=" describes the anchors, and the rest, trimmed, is the name of the
        // target node. Without "to=" the whole text is parsed and no target is set.
        var to = text.IndexOf("to=", StringComparison.Ordinal);
        var target = to < 0 ? null : text[(to + 3)..].Trim();
        Try("anchor", () =>
        {
            var anchors = Anchors.Parse(to < 0 ? text : text[..to]);
            Step(index, widget, part => ((Widget)part).Anchors = anchors);
        });
        // The target may come later in the template, so it is looked up by Refer and not here.
        if (target is not null)
            Refer("anchor", MemberPath.Find(typeof(Widget), nameof(Widget.AnchorTarget))!, target, index, widget);
    }

    void ReadHit(string text, int index, Node node, int widget)
    {
        // The node's Parts must already hold the Collider when this is called, since the step for
        // a given size finds it by this index.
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
            // Counting spaces tells the two forms apart: "80 40" has one and is a size, "80 40 0
            // 10" has three and adds a centre.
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

    /// <summary>An input shows its text in its first label, a bar moves its first widget, a slider fills its first and moves its second.</summary>
    void ConnectParts(string kind, int index)
    {
        switch (kind)
        {
            case "input":
                _plan.Steps.Add(made =>
                {
                    var input = made.Nodes[index].Get<InputField>()!;
                    // A label that is already set is kept, and so are the bar's foreground and the
                    // slider's two widgets below.
                    input.Label ??= made.Nodes[index].GetBelow<Label>();
                });
                break;
            case "slider":
                _plan.Steps.Add(made =>
                {
                    var slider = made.Nodes[index].Get<Slider>()!;
                    // With neither set, the first child with a widget becomes the fill and the
                    // next one the thumb. If the fill is already there, it is passed over and the
                    // first other widget becomes the thumb.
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
    }

    /// <summary>Attributes such as a scroll view's bar name another node of the template, perhaps a later one.</summary>
    void ReferToNodes(string kind, Dictionary<string, string> given, int index, Node node, int own)
    {
        // Names are spelled and searched just as for ordinary values, so both passes agree on the
        // member; this one acts only if it holds an engine object.
        foreach (var (name, value) in given)
            if (!NodeAttributes.Contains(name))
                foreach (var (member, target) in Elements.Spell(kind, name, value))
                    for (var i = 0; i < own; i++)
                        if (MemberPath.Find(node.Parts[i], member, ignoreCase: true) is { } path)
                        {
                            if (path.Type.IsAssignableTo(typeof(EngineObject)))
                                Refer(name, path, target, index, i);
                            // The first part with the member ends the search, even if its value is
                            // no reference, to match ReadMember.
                            break;
                        }
    }

    void Refer(string attribute, MemberPath path, string target, int index, int part)
    {
        var line = _line;
        _later.Add(() =>
        {
            // Name and type must both fit, so a node of the right name without the wanted
            // component is passed over and a later one can match. A SceneObject member takes any
            // node of that name.
            var at = _plan.Nodes.FindIndex(n => n.Name == target && (path.Type == typeof(SceneObject) || TypesOf(n).Any(path.Type.IsAssignableFrom)));
            if (at < 0)
                _plan.Problems.Add(new(_file, line, $"{attribute}: no {path.Type.Name} is called \"{target}\""));
            else
                Step(index, part, made => path.Type == typeof(SceneObject) ? made.Nodes[at] : Component(made.Nodes[at], path.Type), path);
        });
    }
}
