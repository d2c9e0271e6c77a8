namespace Veylorn;

public static partial class Json
{
    /// <summary>
    /// Like <see cref="ToObject"/>, but all or nothing: data that the record can't hold is logged and changes none of its fields.
    /// False for that, and for anything but an object.
    /// </summary>
    public static bool TryFill(object record, object? value)
    {
        if (!Fits(record.GetType(), value))
            return false;
        ToObject(record, value);
        return true;
    }

    /// <summary>Whether a record of that class can take the data.</summary>
    public static bool Fits<T>(object? value) => Fits(typeof(T), value);

    static bool Fits(Type type, object? value)
    {
        if (value is not Dictionary<string, object?>)
            return false;
        try
        {
            ToObject(Activator.CreateInstance(type), value);
            return true;
        }
        catch (InvalidDataException e)
        {
            Log.Error($"An answer doesn't fit {type.Name}: {e.Message}");
            return false;
        }
    }
}
