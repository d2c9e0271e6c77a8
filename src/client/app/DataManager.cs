namespace Veylorn;

/// <summary>The process-wide hub of all game data.</summary>
public sealed partial class DataManager
{
    static DataManager _inst = new();
}
