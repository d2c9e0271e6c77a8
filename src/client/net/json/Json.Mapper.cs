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

    /// <summary>The list's elements as <typeparamref name="T"/>; none for no list. What can't be read stays zero or null, but a record is left out.</summary>
    public static T[]? ToObjectArray2<T>(object? value)
    {
        var list = (T[]?)ToArray(value, typeof(T));
        if (IsRecord(typeof(T)))
            CloseGaps(ref list);
        return list;
    }

    /// <summary>The same, but empty for no list.</summary>
    public static T[] ToRecords<T>(object? list) where T : class => ToObjectArray2<T>(list) ?? [];

    static bool IsRecord(Type type) => type.IsClass && !type.IsArray && type != typeof(string) && type != typeof(object);

    static void CloseGaps<T>(ref T[]? records)
    {
        if (records?.Any(static record => record is null) == true)
            records = Array.FindAll(records, static record => record is not null);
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
        if (type.IsEnum && Enum.IsDefined(type, text))
            return Enum.Parse(type, text);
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
