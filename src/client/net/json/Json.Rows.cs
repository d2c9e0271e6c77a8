using System.Runtime.CompilerServices;

namespace Veylorn;

public static partial class Json
{
    /// <summary>
    /// Fills a master row: every public or private field or settable property that carries <see cref="JsonKeyAttribute"/>,
    /// and every other public one under its own name. A null gives the type's zero value, a missing member changes nothing, nothing fails.
    /// </summary>
    public static void ReadRow(object row, Dictionary<string, object?>? dic)
    {
        if (dic is not null)
            RecordMap.Of(row.GetType()).Read(row, dic);
    }

    /// <summary>The rows of a table's list, one for each element (a bad element gives an untouched row); null when <paramref name="key"/> holds no list.</summary>
    public static T[]? ReadRows<T>(Dictionary<string, object?>? dic, string key) where T : new()
    {
        if (dic?.GetValueOrDefault(key) is not List<object?> items)
            return null;
        var rows = new T[items.Count];
        var read = RecordMap.Of(typeof(T)).Read;
        for (var i = 0; i < rows.Length; i++)
        {
            object row = new T();
            if (items[i] is Dictionary<string, object?> members)
                read(row, members);
            rows[i] = (T)row;
        }
        return rows;
    }

    /// <summary>The record of a table's object, untouched when the value is none; null when <paramref name="key"/> is missing.</summary>
    public static T? ReadRow<T>(Dictionary<string, object?>? dic, string key) where T : class, new() =>
        dic is not null && dic.TryGetValue(key, out var value) ? RowOf<T>(value) : null;

    static T RowOf<T>(object? value) where T : new()
    {
        object row = new T();
        ReadRow(row, value as Dictionary<string, object?>);
        return (T)row;
    }

    /// <summary>One member of a master row, by the row reader's rules; called by <see cref="RecordMap"/>.</summary>
    static bool ReadField<T>(Dictionary<string, object?> members, string key, ref T field)
    {
        if (!members.TryGetValue(key, out var value))
            return false;
        if (typeof(T) == typeof(int))
            Unsafe.As<T, int>(ref field) = ToConvertInt32(value);
        else if (typeof(T) == typeof(long))
            Unsafe.As<T, long>(ref field) = ToConvertInt64(value);
        else if (typeof(T) == typeof(float))
            Unsafe.As<T, float>(ref field) = ToConvertFloat(value);
        else if (typeof(T) == typeof(bool))
            Unsafe.As<T, bool>(ref field) = ToConvertBool(value);
        else if (typeof(T).IsEnum)
            field = EnumOf<T>(value);
        else if (typeof(T) == typeof(string))
            Unsafe.As<T, string>(ref field) = ToConvertString(value);
        else if (value is T same)
            field = same;
        else
            field = (T)ReadReference(value, typeof(T))!;
        return true;
    }

    static object? ReadReference(object? value, Type type)
    {
        if (type == typeof(string))
            return ToConvertString(value);
        if (type == typeof(int[]))
            return ToConvertArrayInt32(value);
        if (type.IsArray)
            return ReadArrayField(value, type.GetElementType()!);
        if (type.IsPrimitive)
            return ReadNumberAs(type, value);
        if (value is not Dictionary<string, object?> members)
            return type.IsValueType ? Activator.CreateInstance(type) : null;
        if (type.IsInstanceOfType(value))
            return value;
        var row = Activator.CreateInstance(type)!;
        ReadRow(row, members);
        return row;
    }

    static object ReadNumberAs(Type type, object? value)
    {
        var number = value switch
        {
            int or long or float => value,
            string text => ParseFloat(text),
            _ => ToConvertInt32(value),
        };
        return TryConvertNumber(number, type, out var result) ? result! : Activator.CreateInstance(type)!;
    }

    static Array? ReadArrayField(object? value, Type type)
    {
        if (Items(value) is not { } items)
            return null;
        var array = Array.CreateInstance(type, items.Count);
        for (var i = 0; i < items.Count; i++)
            array.SetValue(type == typeof(long) ? ToConvertInt64(items[i])
                : type == typeof(float) ? ToConvertFloat(items[i])
                : type == typeof(bool) ? ToConvertBool(items[i])
                : type.IsEnum ? ToConvertEnum(type, items[i])
                : ReadReference(items[i], type), i);
        return array;
    }
}
