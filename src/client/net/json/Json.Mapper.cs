using System.Diagnostics.CodeAnalysis;

namespace Veylorn;

public static partial class Json
{
    /// <summary>
    /// Fills the public fields of <paramref name="target"/> that the object names; a null or a missing member changes nothing.
    /// A value that its field can't hold ends the fill with an <see cref="InvalidDataException"/>; the fields before it stay filled.
    /// </summary>
    public static object? ToObject(object? target, object? value)
    {
        if (target is null || value is not Dictionary<string, object?> members)
            return null;
        RecordMap.Of(target.GetType()).Map(target, members);
        return target;
    }

    /// <summary>The list's elements as <typeparamref name="T"/>, each at its place; none for no list. What can't be read stays zero or null.</summary>
    public static T?[]? ToObjectArray2<T>(object? value) => (T[]?)ToArray(value, typeof(T));

    /// <summary>The records of a list whose places mean nothing: what can't be read is left out. Empty for no list.</summary>
    public static T[] ToRecords<T>(object? list) where T : class => [.. (ToObjectArray2<T>(list) ?? []).OfType<T>()];

    static bool IsRecord(Type type) => type.IsClass && !type.IsArray && type != typeof(string) && type != typeof(object);

    /// <summary>A table's lists are read by position: an untouched record keeps the place of a missing one, as in the table itself.</summary>
    static void FillGaps<T>(ref T?[]? records) where T : class
    {
        for (var i = 0; i < records?.Length; i++)
            records[i] ??= Activator.CreateInstance<T>();
    }

    /// <summary>What the player owns has no order that counts, and an untouched record would be one thing more.</summary>
    static void CloseGaps<T>(ref T?[]? records) where T : class
    {
        if (records?.Contains(null) == true)
            records = [.. records.OfType<T>()];
    }

    /// <summary>The same with the array's type in place of its element's.</summary>
    public static A? ToObjectArray<A>(object? value) where A : class => (A?)(object?)ToArray(value, typeof(A).GetElementType()!);

    static Array? ToArray(object? value, Type type)
    {
        if (Items(value) is not { } items)
            return null;
        var array = Array.CreateInstance(type, items.Count);
        for (var i = 0; i < items.Count; i++)
        {
            // Here, unlike in a record's own arrays, a fraction is no integer.
            if (items[i] is float number && !float.IsInteger(number) && (type == typeof(int) || type == typeof(long)))
                continue;
            try
            {
                if (TryConvertElement(items[i], type, out var element))
                    array.SetValue(element, i);
            }
            catch (InvalidDataException)
            {
                // The rest of the list is still good.
            }
        }
        return array;
    }

    /// <summary>One field of a record, by the mapper's rules; called by <see cref="RecordMap"/>.</summary>
    static bool MapField<T>(Dictionary<string, object?> members, string key, ref T field)
    {
        if (!members.TryGetValue(key, out var value) || value is null)
            return false;
        if (value is T same)
        {
            field = same;
            return true;
        }
        if (!TryConvertField(value, typeof(T), field, out var converted))
            throw new InvalidDataException($"\"{key}\" can't hold {Serialize(value)}");
        field = (T)converted!;
        return true;
    }

    static bool TryConvertField(object value, Type type, object? old, out object? result)
    {
        result = old;
        switch (value)
        {
            case List<object?>:
                return !type.IsArray || Items(value) is not { } items || TryConvertArray(items, type.GetElementType()!, out result);
            case Dictionary<string, object?>:
                return TryConvertRecord(value, type, out result);
            case int or long or float or string when type.IsArray:
                return TryConvertArray([value], type.GetElementType()!, out result);
            case int or long or float when type == typeof(string):
                result = NumberText(value);
                return true;
            case int or long when type == typeof(bool):
                result = ToConvertBool(value);
                return true;
            case int or long or float:
                return TryConvertNumber(value, type, out result);
            case bool when type.IsEnum:
                return Enum.TryParse(type, value.ToString(), out result);
            case bool:
                return true;
            case string text:
                result = FromText(text, type);
                return true;
            default:
                return true;
        }
    }

    static object? FromText(string text, Type type)
    {
        if (type == typeof(int))
            return ParseInt32(text);
        if (type == typeof(long))
            return ParseInt64(text);
        if (type == typeof(float))
            return ParseFloat(text);
        // Many records have a name for what others send as a plain number.
        if (type.IsEnum)
            return ToConvertEnum(type, text);
        return type.IsValueType ? Activator.CreateInstance(type) : null;
    }

    static bool TryConvertNumber(object value, Type type, out object? result)
    {
        result = null;
        if (type.IsEnum)
        {
            if (value is float)
                return false;
            result = Enum.ToObject(type, value);
            return true;
        }
        if (!type.IsPrimitive || type == typeof(bool) || type == typeof(char))
            return false;
        try
        {
            result = Convert.ChangeType(value is float fraction && type != typeof(float) && type != typeof(double) ? MathF.Truncate(fraction) : value, type);
            return true;
        }
        catch (OverflowException)
        {
            return false;
        }
    }

    static bool TryConvertArray(List<object?> items, Type type, out object? result)
    {
        var array = Array.CreateInstance(type, items.Count);
        result = array;
        for (var i = 0; i < items.Count; i++)
        {
            if (!TryConvertElement(items[i], type, out var element))
                return false;
            array.SetValue(element, i);
        }
        return true;
    }

    static bool TryConvertElement(object? value, Type type, out object? result)
    {
        result = value;
        return value is null || type.IsInstanceOfType(value) || value switch
        {
            int or long or float => TryConvertNumber(value, type, out result),
            Dictionary<string, object?> => TryConvertRecord(value, type, out result),
            _ => false,
        };
    }

    static bool TryConvertRecord(object value, Type type, [NotNullWhen(true)] out object? result)
    {
        result = type.IsValueType || type.GetConstructor(Type.EmptyTypes) is not null && !type.IsAbstract ? ToObject(Activator.CreateInstance(type), value) : null;
        return result is not null;
    }
}
