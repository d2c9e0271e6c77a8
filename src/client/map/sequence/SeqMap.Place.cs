namespace Veylorn;

// Where the player stands on the map. It outlives the scene, and other screens set it to send him somewhere.
public sealed partial class SeqMap
{
    public enum MapType { World, Area, Town, Max }

    /// <summary>What a decided helper selection launches.</summary>
    public enum TownExecMode { Quest, Raid, Casino, TotalWar, TimeAttack, Uzu }

    public enum MapSeqState
    {
        GetMapInfo, WorldMap, AreaMap, SelectQuest, SelectHelper, TreasureOpen, ItemGetEffect, RaidBossEffect, CoverFeverEffect, TotalWarCutInEffect,
        SearchEndEffect, FadeWait, TownAnimWait, InfoWait, DecAP, WaitDecAP, ForceBattle, SelectCharaQuestJump,
        /// <summary>Nothing happens, not even the back key.</summary>
        Max,
    }

    public const int _eventAreaID = 102;
    public const int _casinoAreaID = 1, _casinoTownID = 11;
    public const int _prisonCasinoAreaID = 12, _prisonCasinoTownID = 11;
    public const int _totalWarAreaID = 1, _totalWarTownID = 12;
    public const int _uzuTownID = 997, _conquestTownID = 998;
    public const string WorldIdKey = "WorldId";
    const int RaidAreaID = 200, NewRaidAreaID = 210, FirstCoverAreaID = 1000;

    public static MapType _currentMapType;
    public static int _currentWorldID = 1, _currentAreaID = -1, _currentTownID = -1;

    /// <summary>The area that the player left for the cover event's.</summary>
    public static int _lastAreaID = -1;

    /// <summary>A banner or a jump leads to the area, and not into the town.</summary>
    public static bool _isArea;

    /// <summary>While raised, taps on quests are ignored.</summary>
    public static bool _isNotify;

    /// <summary>From 1 on, the scene begins in the helper selection: the way back from the party's screen.</summary>
    public static int _selectedQuestId = -1;

    public static TownExecMode _execMode;
    public static bool _showNextMainInfo, _showNextChainInfo, _showNextCoverInfo, _showNextSideInfo;

    /// <summary>The day has turned, and the new login waits until the effects of the last quest were seen.</summary>
    public static bool _checkReloginAfter;

    public static bool isRaidTown => _currentAreaID == RaidAreaID && _currentTownID == 0 || DataManager.clientData.goRaidArea > 0;
    public static bool isNewRaidTown => _currentAreaID == NewRaidAreaID && _currentTownID == 0 || DataManager.clientData.goNewRaidArea > 0;
    public static bool isNormalCasinoTown => _currentAreaID == _casinoAreaID && _currentTownID == _casinoTownID;
    public static bool isPresonCasinoTown => _currentAreaID == _prisonCasinoAreaID && _currentTownID == _prisonCasinoTownID;
    public static bool isCasinoTown => isNormalCasinoTown || isPresonCasinoTown;
    public static bool isTimeAttackTown => isPresonCasinoTown;
    public static bool isConquestTown => _currentTownID == _conquestTownID;
    public static bool isTotalWarTown => _currentAreaID == _totalWarAreaID && _currentTownID == _totalWarTownID;
    public static bool isUzuTown => _currentTownID == _uzuTownID;
    public static bool isNormalTown => !(isRaidTown || isCasinoTown || isConquestTown || isUzuTown);
    public static bool isCoverEventArea => CoverOfArea is { is_mop_up: false };
    public static bool isMopupEventArea => CoverOfArea is { is_mop_up: true };
    public static bool isCoverOrMopupEventArea => CoverOfArea is not null;
    public static bool isCoverOrMopupEventAreaStrict => CoverOfArea?.area_id == _currentAreaID;

    static CoverEvent? CoverOfArea => _currentAreaID >= FirstCoverAreaID ? DataManager.gameinfo.cover : null;

    /// <summary>The map opens on the world again.</summary>
    public static void ClearMapStaticValues()
    {
        SetWorldMap();
        (_selectedQuestId, _execMode) = (-1, TownExecMode.Quest);
        _isArea = _checkReloginAfter = false;
        _showNextMainInfo = _showNextChainInfo = _showNextCoverInfo = _showNextSideInfo = false;
        PanelAreaMap._setRouteOpenEffect = PanelAreaMap._setRouteOpenReward = false;
        PanelTown.ClearStaticValues();
        PanelHelperSelect._isHelperSelected = false;
        SeqTowerParty._targetPartyIdx = -1;
        if (DataManager.isInitialize)
            DataManager.totalwar.clientData.selected_target_id = -1;
    }

    /// <summary>The map forgets the visit to the cover event, and opens on the area from which the player went there.</summary>
    public static void ReturnFromCoverEvent()
    {
        (_currentAreaID, _lastAreaID, _currentTownID) = (DataManager.clientData.goTouhaArea == 2 ? -1 : _lastAreaID, -1, -1);
        _currentMapType = _currentAreaID == -1 ? MapType.World : MapType.Area;
    }

    /// <summary>The player is in no area and no town.</summary>
    public static void SetWorldMap() => (_currentMapType, _currentAreaID, _currentTownID) = (MapType.World, -1, -1);

    /// <summary>Where the party stands when the area is shown next: at a place, or with <paramref name="to"/> on the way from it.</summary>
    public static void SavePartyPlace(int areaId, int from, int to = -1)
    {
        LocalSettings.Set($"LastFrom{areaId}", from);
        LocalSettings.Set($"LastTo{areaId}", to);
    }

    public static (int From, int To) LoadPartyPlace(int areaId) => (LocalSettings.GetInt($"LastFrom{areaId}", -1), LocalSettings.GetInt($"LastTo{areaId}", -1));
}
