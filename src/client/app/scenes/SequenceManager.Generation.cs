namespace Veylorn;

public static partial class SequenceManager
{
    // 0 is "Map", 1 "V3Map", 2 "V4Map".
    const string _playerPrefsSequenceMap = "SequenceMap", _playerPrefsLastSeqMap = "LastSequenceMap";

    /// <summary>The generation of the map on which the player is.</summary>
    public static int GetPrefsSequenceMap(int defVal) => LocalSettings.GetInt(_playerPrefsSequenceMap, defVal);
    public static void SetPrefsSequenceMap(int val) => LocalSettings.Set(_playerPrefsSequenceMap, val);

    /// <summary>The generation in force when the player last left for an event, tower or speedrun place.</summary>
    public static int GetPrefsLastSequenceMap(int defVal) => LocalSettings.GetInt(_playerPrefsLastSeqMap, defVal);
    public static void SetPrefsLastSequenceMap(int val) => LocalSettings.Set(_playerPrefsLastSeqMap, val);
}
