namespace Veylorn.Engine;

/// <summary>Messages by method name, for templates, clips and screens that know each other only by name.</summary>
public sealed partial class SceneObject
{
    /// <summary>Calls the method on every component here that has it.</summary>
    /// <param name="required">A message that nobody takes is an error line.</param>
    public bool Send(string method, object? argument = null, bool required = false)
    {
        if (IsDestroyed)
            return false;
        var taken = false;
        for (var i = 0; i < _components.Count; i++)
            taken |= MessageTable.Call(_components[i], method, argument);
        if (!taken && required)
            Log.Error($"{this} has no \"{method}\" to receive the message");
        return taken;
    }
}
