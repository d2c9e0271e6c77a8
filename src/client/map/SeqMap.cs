/*
 * Keeps the player's place on the map in static fields, which other code reads and sets directly,
 * and tells from them whether he stands in one of the special towns.
 */
namespace Veylorn;

/// <summary>The map's scene. Where the player stands on the map outlives it.</summary>
[Unbuilt("the scene itself")]
public sealed class SeqMap
{
    public enum MapType { World, Area, Town }

    public const int _eventAreaID = 102;
    public const int _casinoAreaID = 1, _casinoTownID = 11;
    public const int _prisonCasinoAreaID = 12, _prisonCasinoTownID = 11;

    public const int _totalWarAreaID = 1, _totalWarTownID = 12;
    public const int _uzuTownID = 997;

    public static MapType _currentMapType;
    public static int _currentWorldID, _currentAreaID, _currentTownID;
    public static int _lastAreaID = -1;
    public static bool _isArea;
    public static int _selectedQuestId = -1;

    /// <summary>
    /// Area and town both have to match, because town 11 is a casino in area 1 and in area 12: with
    /// 12 and 11 this is false and isPresonCasinoTown is true.
    /// </summary>
    public static bool isNormalCasinoTown => _currentAreaID == _casinoAreaID && _currentTownID == _casinoTownID;
    public static bool isTotalWarTown => _currentAreaID == _totalWarAreaID && _currentTownID == _totalWarTownID;
    public static bool isPresonCasinoTown => _currentAreaID == _prisonCasinoAreaID && _currentTownID == _prisonCasinoTownID;

    /// <summary>The map opens on the world again.</summary>
    [Unbuilt("what the town, the area map and the helper selection keep")]
    public static void ClearMapStaticValues()
    {
        // The world id and _lastAreaID stay as they are; JumpToV4Map resets the latter itself when
        // it needs to.
        _currentMapType = MapType.World;
        _currentAreaID = _currentTownID = _selectedQuestId = -1;
        _isArea = false;
    }
}
