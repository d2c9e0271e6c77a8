/*
 * Ties events and fields named in a template to methods and fields of the game classes around a
 * node. Names are resolved while compiling, by climbing from the nearest scope outwards, and what
 * remains is a list of steps on the plan that run later against the objects made. ReadEvents and
 * Receiver handle methods, while Bind handles fields and notes each one in its scope's Bound.
 * CheckFields has to come last: it runs the checks put off in _later and then reports the required
 * fields that nothing was bound to.
 */
using System.Reflection;
using Made = Veylorn.Engine.TemplatePlan.Made;
using Node = Veylorn.Engine.TemplatePlan.Node;

namespace Veylorn.Engine;

/// <summary>Fields and methods: what a template ties to the game's classes.</summary>
sealed partial class TemplateCompiler
{
    void ReadEvents(Dictionary<string, string> given, int index, Node node, Scope? scope)
    {
        foreach (var name in (ReadOnlySpan<string>)["click", "hold", "press", "release", "submit", "change", "cancel"])
            if (given.TryGetValue(name, out var methods))
            {
                // This decides from types alone, before any object exists, and Listen relies on
                // it: its null-forgiving lookups hold only because an event without a fitting
                // component fails here.
                var listens = name switch
                {
                    "click" or "hold" or "press" or "release" => TypesOf(node).Any(static t => t == typeof(Collider) || t.IsAssignableTo(typeof(Button))),
                    "change" => Has<InputField>(node) || Has<ScrollBar>(node) || Has<Slider>(node) || Has<Toggle>(node),
                    _ => Has<InputField>(node),
                };
                if (!listens)
                    Fail($"nothing here can {name}; touches need hit=\"fill\" or hit=\"w h\"");
                else
                    foreach (var method in methods.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                        if (Receiver(method, scope, ArgumentOf(name, node)) is var (at, bare))
                            _plan.Steps.Add(made => Listen(name, made.Nodes[index], new(at.Get(made), bare, made.Nodes[index])));
            }
    }

    bool Has<T>(Node node) => TypesOf(node).Any(static t => t.IsAssignableTo(typeof(T)));

    /// <summary>What an event can hand its method instead of the sender.</summary>
    Type? ArgumentOf(string name, Node node) => name switch
    {
        "press" => typeof(bool),
        "change" when Has<Toggle>(node) => typeof(bool),
        "change" when !Has<InputField>(node) => typeof(float),
        _ => null,
    };

    static void Listen(string name, SceneObject node, NamedCall call)
    {
        var button = node.Get<Button>();
        var input = node.Get<InputField>();
        // The order of the cases matters: a button is preferred to the bare collider, and for
        // "change" the input, toggle and slider are tried before the scroll bar that is left over.
        switch (name)
        {
            case "click" when button is not null: button.Clicks.Add(call.Run); break;
            case "click": node.Get<Collider>()!.Clicked += call.Run; break;
            case "hold": node.Get<Collider>()!.Held += call.Run; break;
            case "press" when button is not null: button.Presses.Add(call.Press); break;
            case "press": node.Get<Collider>()!.Pressed += call.Press; break;
            // Press and release listen to the same source and differ only in which method of the
            // NamedCall they hand over.
            case "release" when button is not null: button.Presses.Add(call.Release); break;
            case "release": node.Get<Collider>()!.Pressed += call.Release; break;
            case "submit": input!.Submits.Add(call.Run); break;
            case "cancel": input!.Cancels.Add(call.Run); break;
            case "change" when input is not null: input.Changes.Add(call.Run); break;
            case "change" when button is Toggle toggle: toggle.Changes.Add(call.Run); break;
            case "change" when node.Get<Slider>() is { } slider: slider.Changes.Add(call.Run); break;
            case "change": node.Get<ScrollBar>()!.Changed += call.Run; break;
        }
    }

    /// <summary>The nearest class at or above a node that has the method.</summary>
    (Scope Scope, string Method)? Receiver(string method, Scope? scope, Type? argument)
    {
        // What stands before the last dot is a class name that limits the search: "Shop.Buy" skips
        // scopes that aren't a Shop or derived from one, while "Buy" takes the nearest scope that
        // has the method.
        var dot = method.LastIndexOf('.');
        var (owner, bare) = dot < 0 ? (null, method) : (method[..dot], method[(dot + 1)..]);
        for (var at = scope; at is not null; at = at.Outer)
            if ((owner is null || IsCalled(at.Type, owner)) && (MessageTable.Takes(at.Type, bare, null)
                || MessageTable.Takes(at.Type, bare, typeof(SceneObject)) || argument is not null && MessageTable.Takes(at.Type, bare, argument)))
                return (at, bare);
        // While _lacksClass is set, a failed search stays silent here and in Bind.
        if (!_lacksClass)
            Fail(scope is null ? $"\"{method}\" needs a class at or above this node"
                : $"no class at or above this node has a method \"{method}\" without an argument or with the sender");
        return null;
    }

    /// <summary>
    /// Base classes count too, up to but not including Component, so a template can name the class
    /// that declares a member.
    /// </summary>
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
            // The part before the first dot may be a class or the start of a path. In
            // "Shop._title" the class is cut off if the scope is a Shop; in "_rows[2]._label" no
            // class has the name "_rows[2]", so the whole text is the path.
            path = dot > 0 && IsCalled(at.Type, field[..dot]) ? MemberPath.Find(at.Type, field[(dot + 1)..]) : MemberPath.Find(at.Type, field);
            if (path is not null)
                break;
        }
        // A node without a name takes the field's, so "_view._labels[]" names it "_labels". This
        // happens even when the field turns out to be missing.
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
        // A caller that passes "only" picks the exact component itself; a tween needs this, since
        // a node may carry several of one type and a search by type would give the first.
        if (only is not null)
            _plan.Steps.Add(made => path.Set(get(made), only(made)));
        else if (wanted == typeof(SceneObject))
            _plan.Steps.Add(made => path.Set(get(made), made.Nodes[index]));
        else if (types.Any(wanted.IsAssignableFrom))
            _plan.Steps.Add(made => path.Set(get(made), Component(made.Nodes[index], wanted)));
        else
            Fail($"\"{field}\" wants a {wanted.Name}, and this node has {(types.Any() ? string.Join(", ", types.Select(static t => t.Name)) : "none")}");
    }

    /// <summary>
    /// A node that uses another template also offers the types of that template's top node, and so
    /// on down through nested uses.
    /// </summary>
    IEnumerable<Type> TypesOf(Node node) => node.Use is { Nodes: [var top, ..] } ? [.. node.Parts, .. TypesOf(top)] : node.Parts;

    static Component? Component(SceneObject node, Type type)
    {
        foreach (var component in node.Components)
            if (type.IsInstanceOfType(component))
                return component;
        return null;
    }

    void CheckFields()
    {
        // These come first because they need every node to be known; the references among them
        // still add steps to the plan.
        foreach (var action in _later)
            action();
        // Private fields of base classes are checked as well, hence the climb. Bound holds names,
        // filled by Bind and by ReadSet, so a field given a value through "set" isn't reported.
        foreach (var scope in _scopes)
            for (var at = scope.Type; at is not null && at != typeof(Component); at = at.BaseType)
                foreach (var field in at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (field.GetCustomAttribute<UiAttribute>() is { Optional: false } && !scope.Bound.Contains(field.Name))
                        _plan.Problems.Add(new(_file, scope.Line, $"nothing is bound to {scope.Type.Name}.{field.Name}"));
    }
}
