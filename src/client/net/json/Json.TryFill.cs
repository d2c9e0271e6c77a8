namespace Veylorn;

public static partial class Json
{
    /// <summary>
    /// Like <see cref="ToObject"/>, but all or nothing: data that its fields can't hold is logged and changes none of them.
    /// False for that, and for anything but an object.
    /// </summary>
    public static bool TryFill(object record, object? value)
    {
        if (value is not Dictionary<string, object?>)
            return false;
        try
        {
            // A rehearsal on a record that nobody sees.
            ToObject(Activator.CreateInstance(record.GetType()), value);
        }
        catch (InvalidDataException e)
        {
            Log.Error($"An answer doesn't fit {record.GetType().Name}: {e.Message}");
            return false;
        }
        ToObject(record, value);
        return true;
    }
}
