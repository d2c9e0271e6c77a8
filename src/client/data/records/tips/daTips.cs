/*
 * Turns a list of rows into tip records, one for each row in the same order.
 */
namespace Veylorn;

/// <summary>The tips that loading screens show.</summary>
public sealed class daTips
{
    public sTipsInfo[]? tipsList;

    public void FromObject(object? value)
    {
        // A value of another kind leaves the held tips untouched.
        if (value is List<object?> list)
            tipsList = [.. list.Select(Read)];
    }

    public void Clear() => tipsList = null;

    static sTipsInfo Read(object? value)
    {
        var tip = new sTipsInfo();
        Json.ReadRow(tip, value as Dictionary<string, object?>);
        return tip;
    }
}
