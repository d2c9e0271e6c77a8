namespace Veylorn;

public static partial class SequenceManager
{
    // 0 is "Map", 1 "V3Map", 2 "V4Map".
    const string MapKey = "SequenceMap", LastMapKey = "LastSequenceMap";

    /// <summary>The generation of the map on which the player is.</summary>
    public static int GetPrefsSequenceMap(int defVal) => LocalSettings.GetInt(MapKey, defVal);
    public static void SetPrefsSequenceMap(int val) => LocalSettings.Set(MapKey, val);

    /// <summary>The generation in force when the player last left for an event, tower or speedrun place.</summary>
    public static int GetPrefsLastSequenceMap(int defVal) => LocalSettings.GetInt(LastMapKey, defVal);
    public static void SetPrefsLastSequenceMap(int val) => LocalSettings.Set(LastMapKey, val);
}
