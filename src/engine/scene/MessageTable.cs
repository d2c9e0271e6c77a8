/*
 * Calls component methods by name. Find gathers a class's non-generic methods of that name with at
 * most one parameter, from the class up to but without Component, and caches them per type and
 * name. Has, Takes and Call all read that list, and Call starts a routine when the method returns
 * steps.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Veylorn.Engine;

/// <summary>The methods of each class by name, private and inherited ones too, looked up once for each class.</summary>
public static class MessageTable
{
    sealed record Receiver(Type? Takes, MethodInvoker Invoke);

    static readonly ConcurrentDictionary<(Type, string), Receiver[]> Known = new();

    public static bool Has(Type type, string method) => Find(type, method).Length > 0;

    /// <summary>Whether the class has a method of that name for such an argument; null for none.</summary>
    public static bool Takes(Type type, string method, Type? argument) =>
        Array.Exists(Find(type, method), r => argument is null ? r.Takes is null : r.Takes?.IsAssignableFrom(argument) == true);

    /// <summary>Calls the method that takes the argument, else the one that takes none.</summary>
    public static bool Call(Component target, string method, object? argument)
    {
        if (target.IsDestroyed)
            return false;
        var receivers = Find(target.GetType(), method);
        // The first fit wins, the subclass's methods before inherited ones, even if a later one
        // takes a closer type.
        var receiver = Array.Find(receivers, r => r.Takes is not null && Fits(r.Takes, argument))
            ?? Array.Find(receivers, r => r.Takes is null);
        if (receiver is null)
            return false;
        try
        {
            var answer = receiver.Takes is null ? receiver.Invoke.Invoke(target) : receiver.Invoke.Invoke(target, argument);
            if (answer is System.Collections.IEnumerator steps)
                target.StartRoutine(steps);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
        // Also true when the method threw: it tells that a receiver was found.
        return true;
    }

    /// <summary>
    /// Null fits a reference type but no value type, not even a nullable one such as int?.
    /// </summary>
    static bool Fits(Type takes, object? argument) => argument is null ? !takes.IsValueType : takes.IsInstanceOfType(argument);

    static Receiver[] Find(Type type, string method) => Known.GetOrAdd((type, method), static key =>
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var found = new List<Receiver>();
        for (var at = key.Item1; at is not null && at != typeof(Component); at = at.BaseType!)
            foreach (var m in at.GetMethods(own))
                if (m.Name == key.Item2 && !m.IsGenericMethod && m.GetParameters() is { Length: <= 1 } p)
                {
                    var takes = p.Length == 0 ? null : p[0].ParameterType;
                    // The walk starts at the subclass, so its override hides the base method with
                    // the same parameter type and nothing is listed twice.
                    if (!found.Exists(r => r.Takes == takes))
                        found.Add(new(takes, MethodInvoker.Create(m)));
                }
        return [.. found];
    });
}
