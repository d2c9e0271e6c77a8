/*
 * Copies a subtree in two passes before it joins a scene. Duplicate builds the twins and enters
 * each pair in a map from original to twin; Clone then goes through the twins' reference fields,
 * as listed by FieldsOf, and Redirect swaps whatever the map knows for its twin. SetParent comes
 * last, since it can run the components' callbacks, and those must find fields that already point
 * inside the copy.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Veylorn.Engine;

/// <summary>Copies of a subtree: what pointed inside the original points inside the copy.</summary>
public sealed partial class SceneObject
{
    static readonly ConcurrentDictionary<Type, FieldInfo[]> References = new();
    static readonly Type[] Collections = [typeof(Dictionary<,>), typeof(HashSet<>), typeof(Queue<>)];

    /// <summary>Copies this object with all below it; click handlers and field values come along.</summary>
    public SceneObject Clone(SceneObject? parent = null, string? name = null)
    {
        // A destroyed object comes back itself, with parent and name ignored.
        if (IsDestroyed)
            return this;
        var copies = new Dictionary<object, object>(ReferenceEqualityComparer.Instance);
        var copy = Duplicate(copies);
        // Needs the finished map: a field may point to a component further down, which has no twin
        // until Duplicate has walked the whole subtree.
        foreach (var made in copies.Values)
            if (made is Component component)
                foreach (var field in FieldsOf(component.GetType()))
                    if (field.GetValue(component) is { } value)
                        field.SetValue(component, Redirect(value, copies));
        if (name is not null)
            copy.Name = name;
        // Null puts the copy at the top of the scene; under a destroyed parent SetParent does
        // nothing and the copy stays detached.
        copy.SetParent(parent);
        return copy;
    }

    SceneObject Duplicate(Dictionary<object, object> copies)
    {
        var copy = new SceneObject(Name, detached: true)
        {
            Tag = Tag,
            Layer = Layer,
            _active = _active,
            _position = _position,
            _rotation = _rotation,
            _scale = _scale,
        };
        copies[this] = copy;
        foreach (var component in _components)
        {
            var twin = component.Copy();
            twin.Object = copy;
            // Were these carried over as true, RefreshComponent and QueueStart would take the twin
            // for one already served and skip its OnCreate, OnEnable or OnStart.
            twin.Created = twin.Started = twin.Live = twin.Queued = false;
            copy._components.Add(twin);
            copies[component] = twin;
        }
        foreach (var child in _children)
        {
            var twin = child.Duplicate(copies);
            twin.Parent = copy;
            copy._children.Add(twin);
        }
        return copy;
    }

    // Plain values were copied with the component; only what refers to something needs a look.
    static FieldInfo[] FieldsOf(Type type) => References.GetOrAdd(type, static t =>
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var found = new List<FieldInfo>();
        // GetFields leaves out the private fields of base classes, so each level is asked for its
        // own. The walk stops before Component, whose Object was set in Duplicate.
        for (var at = t; at is not null && at != typeof(Component); at = at.BaseType!)
            found.AddRange(at.GetFields(own).Where(static f => !f.FieldType.IsValueType && f.FieldType != typeof(string)));
        return [.. found];
    });

    static object? Redirect(object value, Dictionary<object, object> copies)
    {
        switch (value)
        {
            case EngineObject:
                return copies.GetValueOrDefault(value, value);
            case Delegate handler:
                // Each call is rebound by itself: of two calls, one on a component inside the
                // subtree and one on a component outside, the first moves to the twin and the
                // second stays.
                var calls = handler.GetInvocationList();
                for (var i = 0; i < calls.Length; i++)
                    if (calls[i].Target is NamedCall call)
                        calls[i] = Delegate.CreateDelegate(calls[i].GetType(), call.For(copies), calls[i].Method);
                    else if (calls[i].Target is { } target && copies.TryGetValue(target, out var twin))
                        calls[i] = Delegate.CreateDelegate(calls[i].GetType(), twin, calls[i].Method);
                return Delegate.Combine(calls)!;
            case Array array:
                // The copy gets an array of its own, but elements are redirected only in
                // one-dimensional arrays of reference types.
                var items = (Array)array.Clone();
                if (!array.GetType().GetElementType()!.IsValueType && array.Rank == 1)
                    for (var i = 0; i < items.Length; i++)
                        if (items.GetValue(i) is { } item)
                            items.SetValue(Redirect(item, copies), i);
                return items;
            case IList list when value.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(List<>):
                var fresh = (IList)Activator.CreateInstance(type)!;
                foreach (var item in list)
                    fresh.Add(item is null ? null : Redirect(item, copies));
                return fresh;
            case IEnumerable when value.GetType() is { IsGenericType: true } type && Array.IndexOf(Collections, type.GetGenericTypeDefinition()) >= 0:
                // The comparer goes along so that keys match as they did in the original; a Queue
                // has none and is built from its items alone.
                var collection = type.GetProperty("Comparer")?.GetValue(value) is { } comparer
                    ? Activator.CreateInstance(type, value, comparer) : Activator.CreateInstance(type, value);
                if (collection is IDictionary map)
                    foreach (DictionaryEntry entry in (IDictionary)value)
                        map[entry.Key] = entry.Value is null ? null : Redirect(entry.Value, copies);
                return collection;
            // It goes on for the original alone.
            case Routine:
                return null;
            default:
                // Any other object is shared by original and copy.
                return value;
        }
    }
}
