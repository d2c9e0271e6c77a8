/*
 * Turns loosely typed JSON values into the type a caller wants by switching on what the value is
 * at run time. Texts and numbers are converted with the invariant culture, so the device's
 * language changes no result. The mapper in the other half of the class shares these helpers when
 * it fills fields.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Veylorn;

// None of these fails: what can't be read is 0, "", false or none.
public static partial class Json
{
    /// <summary>
    /// A long keeps its low 32 bits, so 4294967297 becomes 1, and a float loses its fraction.
    /// </summary>
    public static int ToConvertInt32(object? value) => value switch
    {
        int i => i,
        long l => unchecked((int)l),
        float f => (int)f,
        bool b => b ? 1 : 0,
        string s => ParseInt32(s),
        _ => 0,
    };

    public static long ToConvertInt64(object? value) => value switch
    {
        int i => i,
        long l => l,
        float f => (long)f,
        bool b => b ? 1 : 0,
        string s => ParseInt64(s),
        _ => 0,
    };

    public static float ToConvertFloat(object? value) => value switch
    {
        int i => i,
        long l => l,
        float f => f,
        string s => ParseFloat(s),
        _ => 0,
    };

    public static string ToConvertString(object? value) => value switch
    {
        string s => s,
        int or long or float => NumberText(value),
        bool b => b ? "True" : "False",
        _ => "",
    };

    public static bool ToConvertBool(object? value) => value switch
    {
        bool b => b,
        int i => i != 0,
        long l => l != 0,
        _ => false,
    };

    /// <summary>
    /// Elements keep their places, and an unreadable one becomes 0: [3, null, "x"] gives [3, 0, 0].
    /// </summary>
    public static int[]? ToConvertArrayInt32(object? value)
    {
        if (Items(value) is not { } items)
            return null;
        var numbers = new int[items.Count];
        for (var i = 0; i < numbers.Length; i++)
            numbers[i] = ToConvertInt32(items[i]);
        return numbers;
    }

    /// <summary>By name or number; a text may hold either.</summary>
    public static E ToConvertEnum<E>(object? value) where E : struct, Enum => EnumOf<E>(value);

    /// <summary>
    /// A number is taken even when no member has it, while a name must match in case.
    /// </summary>
    public static object ToConvertEnum(Type enumType, object? value) => value switch
    {
        int or long => Enum.ToObject(enumType, value),
        string or bool when Enum.TryParse(enumType, value.ToString(), out var member) => member,
        _ => Enum.ToObject(enumType, 0),
    };

    static E EnumOf<E>(object? value)
    {
        // An enum of four bytes takes the int's bits directly, without boxing; any other size
        // would be misread, so it goes through the general conversion.
        if (value is int number && Unsafe.SizeOf<E>() == sizeof(int))
            return Unsafe.As<int, E>(ref number);
        return (E)ToConvertEnum(typeof(E), value);
    }

    /// <summary>A list's elements. The server writes "no list" as a list of one null.</summary>
    static List<object?>? Items(object? value) => value is List<object?> items && items is not [null] ? items : null;

    static string NumberText(object value) => ((IFormattable)value).ToString(null, CultureInfo.InvariantCulture);

    /// <summary>
    /// A text beyond the range gives 0 and doesn't wrap as a long does above.
    /// </summary>
    static int ParseInt32(string s) => int.TryParse(s, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
    static long ParseInt64(string s) => long.TryParse(s, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
    static float ParseFloat(string s) => float.TryParse(s, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
