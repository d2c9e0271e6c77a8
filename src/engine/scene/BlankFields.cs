using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Veylorn.Engine;

/// <summary>Gives a used component the fields of a new one, so that no class has a list of things to forget from which one could be missing.</summary>
static class BlankFields
{
    static readonly ConcurrentDictionary<Type, (FieldInfo Field, object? Blank)[]> Known = new();

    /// <summary>Read-only lists are emptied and keep their room. What any other field first refers to is shared, and must never be changed.</summary>
    public static void Restore(Component component)
    {
        foreach (var (field, blank) in Known.GetOrAdd(component.GetType(), Read))
            if (field.IsInitOnly)
                (field.GetValue(component) as IList)?.Clear();
            else
                field.SetValue(component, blank);
    }

    static (FieldInfo, object?)[] Read(Type type)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var fresh = Activator.CreateInstance(type);
        List<(FieldInfo, object?)> found = [];
        for (var at = type; at != typeof(Component); at = at.BaseType!)
            found.AddRange(at.GetFields(own).Select(field => (field, field.GetValue(fresh))));
        return [.. found];
    }
}
