/*
 * Resolves a written path once by reflection and can then set the value at its end on any number
 * of owners. Find builds a chain with one link for each dotted piece, or gives null if a piece
 * doesn't exist, so a path that was found is known to fit its type. Set walks the chain from the
 * owner inwards, creating missing records and lengthening lists on its way, and writes each
 * changed piece back into what holds it.
 */
using System.Collections;
using System.Reflection;

namespace Veylorn.Engine;

/// <summary>
/// A field or property of a component, or of a plain record inside one, as templates write it: "_title",
/// "_labels[]" to append, "_rows[2]._label" for the part of a list.
/// </summary>
sealed class MemberPath
{
    /// <summary>
    /// Reflection doesn't return a base class's private fields when asked about a derived class, so
    /// each level is asked for its own members only and MemberOf climbs.
    /// </summary>
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
    const int NoIndex = -2, Append = -1;

    readonly MemberInfo _member;
    readonly int _index;
    readonly MemberPath? _rest;

    MemberPath(MemberInfo member, int index, MemberPath? rest) => (_member, _index, _rest) = (member, index, rest);

    /// <summary>
    /// The outermost member's name; the compiler records it in a scope's Bound, so setting
    /// "_rows[2]._label" counts as binding "_rows".
    /// </summary>
    public string First => _member.Name;

    /// <summary>The type of what is set at the path's end.</summary>
    public Type Type => _rest?.Type ?? Item;

    Type Item => _index == NoIndex ? TypeOf(_member) : ValueReader.ElementOf(TypeOf(_member))!;

    /// <summary>Null when the class has no such member.</summary>
    public static MemberPath? Find(Type type, string path, bool ignoreCase = false)
    {
        var dot = path.IndexOf('.');
        var head = dot < 0 ? path : path[..dot];
        var index = NoIndex;
        // For "_rows[2]", open is 5 and the one character after it is read as 2; for "_labels[]"
        // the length 9 equals open + 2, which means Append. The test for > 0 comes first, so an
        // empty head never reaches head[^1].
        if (head.IndexOf('[') is var open and > 0 && head[^1] == ']')
        {
            index = head.Length == open + 2 ? Append : int.TryParse(head.AsSpan(open + 1, head.Length - open - 2), out var i) ? i : NoIndex;
            head = head[..open];
        }
        // An index is accepted only on a type that has elements, which is why Item and inner can
        // rely on ElementOf not being null.
        if (MemberOf(type, head, ignoreCase) is not { } member || index != NoIndex && ValueReader.ElementOf(TypeOf(member)) is null)
            return null;
        if (dot < 0)
            return new(member, index, null);
        var inner = index == NoIndex ? TypeOf(member) : ValueReader.ElementOf(TypeOf(member))!;
        return Find(inner, path[(dot + 1)..], ignoreCase) is { } rest ? new(member, index, rest) : null;
    }

    static MemberInfo? MemberOf(Type type, string name, bool ignoreCase)
    {
        var compare = ignoreCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        for (var at = type; at is not null && at != typeof(object); at = at.BaseType)
        {
            // The most derived class wins, and within one class a field goes before a property.
            if (Array.Find(at.GetFields(Own), f => f.Name.Equals(name, compare)) is { } field)
                return field;
            if (Array.Find(at.GetProperties(Own), p => p.Name.Equals(name, compare) && p.CanWrite && p.GetIndexParameters().Length == 0) is { } property)
                return property;
        }
        return null;
    }

    public void Set(object owner, object? value)
    {
        if (_index == NoIndex)
        {
            if (_rest is not null)
            {
                // The record is written back after the inner Set because a struct is read as a
                // boxed copy; without that the change would be lost.
                var record = Read(owner) ?? Activator.CreateInstance(Item, nonPublic: true)!;
                _rest.Set(record, value);
                value = record;
            }
            Write(owner, value);
            return;
        }
        var list = (IList?)Read(owner);
        // Appending to a list of two gives index 2, so Grow is asked for three entries and the
        // last one is filled below. A missing list counts as empty.
        var index = _index == Append ? list?.Count ?? 0 : _index;
        if (list is null || index >= list.Count)
            Write(owner, list = Grow(list, index + 1));
        if (_rest is not null)
        {
            var record = list[index] ?? Activator.CreateInstance(Item, nonPublic: true)!;
            _rest.Set(record, value);
            value = record;
        }
        list[index] = value;
    }

    /// <summary>
    /// A list is extended in place, with nulls or default values in the gaps. An array can't grow,
    /// so a longer copy takes its place; this is why Set writes the result back to the member.
    /// </summary>
    IList Grow(IList? list, int count)
    {
        if (!TypeOf(_member).IsArray)
        {
            list ??= (IList)Activator.CreateInstance(TypeOf(_member))!;
            while (list.Count < count)
                list.Add(Item.IsValueType ? Activator.CreateInstance(Item) : null);
            return list;
        }
        var longer = Array.CreateInstance(Item, count);
        list?.CopyTo(longer, 0);
        return longer;
    }

    object? Read(object owner) => _member is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)_member).GetValue(owner);

    void Write(object owner, object? value)
    {
        if (_member is FieldInfo field)
            field.SetValue(owner, value);
        else
            ((PropertyInfo)_member).SetValue(owner, value);
    }

    static Type TypeOf(MemberInfo member) => member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;
}
