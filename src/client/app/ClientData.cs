namespace Veylorn;

/// <summary>
/// What the client remembers from scene to scene and never sends: where the player is on the maps, where the next
/// map change leads, and what the last battle changed. The title clears it.
/// </summary>
public sealed partial class ClientData
{
    public enum BattleType { None, Normal, Raid, RaidAnger, Touha, Conquest, Totalwar, Uzu, Tower, Speedrun, MopUpA, MopUpB, NewRaid, NewRaidAnger }

    public enum ShopToggleType { None, Ring, Sphere }

    public enum HomeOpenType { None, PlayerInfo, ItemList, Portal }

    const int None = -1;

    public BattleType battleType;

    /// <summary>The quest for which a helper is being chosen.</summary>
    public QuestDigest? activeQuestDigest;
    /// <summary>The quest being played, and after a battle the one that was.</summary>
    public QuestDigest? selectedQuestDigest;
    public RaidInfo? lastPlayedRaidInfo;
    public TotalWarTargetInfo? lastTotalWarTargetInfo;
    public NewRaidQuestInfo? SelectNewRaidQuestInfo { get; set; }
    public NewRaidQuestInfo? PlayedNewRaidQuestInfo { get; set; }
    /// <summary>0 event quests, 1 boss quests.</summary>
    public int _newRaidSelectedListType;

    /// <summary>Where the player is or last was; -1 stands for the home level, no town, no quest.</summary>
    public int lastAreaID, lastTownID, lastQuestID;

    /// <summary>The record last open in each kind of event area.</summary>
    public int lastEventID, lastOpenSeaID, lastCollaboID, lastLegend1ID, lastLegend2ID, lastDailyEventID,
        lastChallengeID, lastPastID, lastGrandSagaID, lastMiraEpisodeID, lastAnniversarylID, lastEventAreaID;

    /// <summary>Where the next map change leads: 0, or the map generation in force when it was set, plus one.</summary>
    public int goTouhaArea, goEventArea, goRaidArea, goNewRaidArea, goTowerArea, goSpeedrun;
    public int goEventPlaceID;
    public bool isEventArea, isRaidArea, isNewRaidArea;
    public bool isSelectedTown;

    // What the last battle changed, for the result and map screens.
    /// <summary>For each of the quest's three missions: it was achieved in the last battle.</summary>
    public bool[] isMissionUpdate;
    public bool finishMissionEffect, finishQuestResult;
    public bool questUpdateMain, questUpdateWave, questUpdateClear, questUpdateStoryChart, questUpdateNoDelivered;
    public bool questUpdateHeroSystemOpen, questUpdateOpenMainBuff;
    public readonly List<int> questUpdateTreasure = [];
    public QuestDigest? questUpdateNext_Area, questUpdateNext_Place;
    public HeroSystemQuestInfo? questUpdeteHeroSystemQuestInfo;
    /// <summary>The first quests of heroes that came within reach, one for each hero.</summary>
    public readonly List<QuestDigest> newHeroList = [];
    public bool newBarOpen;
    /// <summary>Power-skill points gained with the last answer.</summary>
    public int add_veyskill;
    public int creatableRecipe;
    public readonly List<CardInfo> rewardCardInfoList = [];

    // What the next screen opens with, and notices that wait to be shown.
    public HomeOpenType HomeInitOpenType { get; set; }
    public int itemInfoID;
    public ShopToggleType showShopType;
    public int vignetteIndex;
    public bool releasedDenju, executedDenju, loginDrama;

    List<PresentInfo>? _receivedPresentList;
    public readonly List<HelperDuo> ownHelperList = [];

    public ClientData() => Clear();
}
