namespace Veylorn;

/// <summary>The process-wide hub of all game data.</summary>
public sealed partial class DataManager
{
    static DataManager _inst = new();

    /// <summary>Begins with empty stores.</summary>
    public static void CreateInstance() => _inst = new();
}
