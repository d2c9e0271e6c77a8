namespace Veylorn;

/// <summary>
/// Reads and writes JSON, and copies parsed objects onto records. Objects are
/// <c>Dictionary&lt;string, object?&gt;</c>, arrays <c>List&lt;object?&gt;</c>, numbers int, long or float.
/// </summary>
public static partial class Json
{
    [Unbuilt("reader")] public static object? Deserialize(string? text) => null;
    [Unbuilt("reader")] public static object? Deserialize(ReadOnlySpan<byte> utf8) => null;
    [Unbuilt("writer")] public static string Serialize(object? value) => "";

    /// <summary>Fills the public fields of <paramref name="target"/> that the object names; a null or a missing member changes nothing.</summary>
    [Unbuilt("mapper")] public static object? ToObject(object? target, object? value) => target;
    [Unbuilt("mapper")] public static T[]? ToObjectArray2<T>(object? value) => null;

    /// <summary>
    /// Fills a master row: every public or private field or settable property that carries <see cref="JsonKeyAttribute"/>,
    /// and every other public one under its own name. A null gives the type's zero value, a missing member changes nothing, nothing fails.
    /// </summary>
    [Unbuilt("row reader")] public static void ReadRow(object row, Dictionary<string, object?>? dic) { }

    /// <summary>The rows of a table's list, one for each element (a bad element gives an untouched row); null when <paramref name="key"/> holds no list.</summary>
    [Unbuilt("row reader")] public static T[]? ReadRows<T>(Dictionary<string, object?>? dic, string key) where T : new() => null;

    [Unbuilt("converters")] public static int ToConvertInt32(object? value) => 0;
    [Unbuilt("converters")] public static long ToConvertInt64(object? value) => 0;
    [Unbuilt("converters")] public static float ToConvertFloat(object? value) => 0;
    [Unbuilt("converters")] public static string ToConvertString(object? value) => "";
    [Unbuilt("converters")] public static bool ToConvertBool(object? value) => false;
    [Unbuilt("converters")] public static int[]? ToConvertArrayInt32(object? value) => null;
    [Unbuilt("converters")] public static E ToConvertEnum<E>(object? value) where E : struct, Enum => default;
}
