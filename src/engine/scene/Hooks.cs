/*
 * Finds which per-frame callbacks a component class overrides, by asking reflection where each
 * method is declared, and keeps the answer as flags per type.
 */
using System.Collections.Concurrent;

namespace Veylorn.Engine;

/// <summary>The per-frame callbacks that a component class really has, found once for each class.</summary>
[Flags]
enum Hooks
{
    None = 0,
    Step = 1,
    Frame = 2,
    Late = 4,
}

static class HookTable
{
    static readonly ConcurrentDictionary<Type, Hooks> Known = new();

    /// <summary>
    /// The names must match Component's methods: after a rename there, GetMethod finds nothing and
    /// the lookup throws.
    /// </summary>
    public static Hooks Of(Type type) => Known.GetOrAdd(type, static t =>
        Has(t, "OnStep", Hooks.Step) | Has(t, "OnFrame", Hooks.Frame) | Has(t, "OnLate", Hooks.Late));

    static Hooks Has(Type type, string method, Hooks hook)
    {
        const System.Reflection.BindingFlags any = System.Reflection.BindingFlags.Instance |
            System.Reflection.BindingFlags.Public | System.Reflection.BindingFlags.NonPublic;
        return type.GetMethod(method, any, Type.EmptyTypes)!.DeclaringType == typeof(Component) ? Hooks.None : hook;
    }
}
