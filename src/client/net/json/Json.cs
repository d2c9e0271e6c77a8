namespace Veylorn;

/// <summary>
/// Reads and writes JSON, and copies parsed objects onto records. Objects are
/// <c>Dictionary&lt;string, object?&gt;</c>, arrays <c>List&lt;object?&gt;</c>, numbers int, long or float.
/// Everything here may run on any thread.
/// </summary>
public static partial class Json
{
    /// <summary>The kinds of parsed values.</summary>
    public enum DataType { Int, Long, Float, Boolean, String, Array, Object, Unknown }

    public static DataType checkObjectType(object? value) => value switch
    {
        int => DataType.Int,
        long => DataType.Long,
        float => DataType.Float,
        bool => DataType.Boolean,
        string => DataType.String,
        List<object?> => DataType.Array,
        Dictionary<string, object?> => DataType.Object,
        _ => DataType.Unknown,
    };
}
