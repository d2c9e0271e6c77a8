/*
 * Adds clips to a node's player and reads tween elements into further parts of their node. A
 * tween's type is appended to the node's Parts, and its position there is the number that all its
 * later steps use to find the component. Whatever can be checked from the text is checked at once,
 * while the steps change the components when the plan is built. The names of nodes that a clip
 * moves are checked through _later, since they may come further down.
 */
using System.Xml.Linq;
using Node = Veylorn.Engine.TemplatePlan.Node;

namespace Veylorn.Engine;

/// <summary>Tweens and clips.</summary>
sealed partial class TemplateCompiler
{
    static readonly Dictionary<string, Type> Tweens = new()
    {
        ["position"] = typeof(PositionTween), ["scale"] = typeof(ScaleTween), ["alpha"] = typeof(AlphaTween), ["color"] = typeof(ColorTween),
    };

    void AddClip(Clip clip, int index)
    {
        // The player is taken to be the node's first part, as it is for the "clips" element.
        Step(index, 0, part => ((ClipPlayer)part).AddClip(clip));
        // The line is kept now, because _line will have moved on when the check runs.
        var line = _line;
        // Only the last piece of a track's path is looked up: "body/arm" gives "arm", and a path
        // without a slash gives itself. An empty one is skipped.
        foreach (var name in clip.Tracks.Select(static t => t.Node[(t.Node.LastIndexOf('/') + 1)..]).Distinct())
            if (name.Length > 0)
                _later.Add(() =>
                {
                    if (!HasNode(_plan, name))
                        _plan.Problems.Add(new(_file, line, $"clip \"{clip.Name}\" moves \"{name}\", which no node is called"));
                });
    }

    /// <summary>
    /// Looks inside used templates too, at any depth.
    /// </summary>
    static bool HasNode(TemplatePlan plan, string name) =>
        plan.Nodes.Exists(n => n.Name == name || n.Use is not null && HasNode(n.Use, name));

    void ReadTween(XElement xml, int index, Node node, Scope? scope)
    {
        var kind = (string?)xml.Attribute("kind") ?? "";
        // The short names go first, then any class by its own name; it must derive from Tween, and
        // Tween itself is refused.
        var type = Tweens.GetValueOrDefault(kind) ?? TypeTable.Find(kind);
        if (type is null || !type.IsSubclassOf(typeof(Tween)))
        {
            Fail($"there is no tween \"{kind}\"; there are {string.Join(", ", Tweens.Keys)}, and classes of your own");
            return;
        }
        // Taken before the type is added, so it is the index the tween is about to get.
        var part = node.Parts.Count;
        node.Parts.Add(type);
        // A loop begins by itself; everything else waits to be played.
        var plays = (string?)xml.Attribute("on") is { } on ? on != "0" : xml.Attribute("loop") is not null;
        // An "on" attribute decides by itself, so on="0" holds back even a loop; without it only a
        // loop starts enabled.
        if (!plays)
            Step(index, part, static p => p.Enabled = false);
        // An end that isn't given is taken from the state the object has when the step runs.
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
                    // At its end a tween can call several methods, in the order written; with no
                    // argument type passed, Receiver accepts only methods that take nothing or the
                    // sender.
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
                // Scales have a reader of their own and must be caught before the default case,
                // which would read them by the member's type.
                case "from" or "to" when type == typeof(ScaleTween):
                    Try(name, () =>
                    {
                        var scale = ValueReader.Scale(text);
                        Step(index, part, name == "from" ? p => ((ScaleTween)p).From = scale : p => ((ScaleTween)p).To = scale);
                    });
                    break;
                default:
                    // "time" stands for Duration; other names are matched to the tween's members,
                    // ignoring case.
                    if (MemberPath.Find(type, name == "time" ? "Duration" : name, ignoreCase: true) is { } path)
                        SetValue(name, path, text, index, part);
                    else
                        Fail($"a tween has no \"{name}\"");
                    break;
            }
        }
    }
}
