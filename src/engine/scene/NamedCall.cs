namespace Veylorn.Engine;

/// <summary>A handler that a template names: the method is called with the sender, or without when it takes none.</summary>
public sealed class NamedCall(Component receiver, string method, SceneObject? sender)
{
    public void Run() => MessageTable.Call(receiver, method, sender);

    /// <summary>For a finger that comes (true) or goes: a method without an argument hears only of its coming.</summary>
    public void Press(bool down)
    {
        if (down || MessageTable.Takes(receiver.GetType(), method, typeof(bool)))
            MessageTable.Call(receiver, method, down);
    }

    public void Release(bool down)
    {
        if (!down)
            Run();
    }

    public void Run(bool value) => MessageTable.Call(receiver, method, MessageTable.Takes(receiver.GetType(), method, typeof(bool)) ? value : sender);

    public void Run(float value) => MessageTable.Call(receiver, method, value);

    /// <summary>The same call inside a copied subtree.</summary>
    internal NamedCall For(Dictionary<object, object> copies) => new(
        (Component)copies.GetValueOrDefault(receiver, receiver), method,
        sender is null ? null : (SceneObject)copies.GetValueOrDefault(sender, sender));
}
