namespace Veylorn;

/// <summary>What the client alone remembers from one scene to the next.</summary>
[Unbuilt("its operations")]
public sealed partial class ClientData
{
    public enum BattleType { None, Normal, Raid, RaidAnger, Touha, Conquest, Totalwar, Uzu, Tower, Speedrun, MopUpA, MopUpB, NewRaid, NewRaidAnger }
    public enum ShopToggleType { None, Ring, Sphere }
    public enum HomeOpenType { None, PlayerInfo, ItemList, Portal }

    public BattleType battleType;
    public QuestDigest? activeQuestDigest;
    public int lastAreaID = -1;
    public int lastTownID = -1;
    public int lastQuestID = -1;
    public int lastEventID = -1;
    public int lastOpenSeaID = -1;
    public int lastCollaboID = -1;
    public int lastLegend1ID = -1;
    public int lastLegend2ID = -1;
    public int lastDailyEventID = -1;
    public int lastChallengeID = -1;
    public int lastPastID = -1;
    public int lastGrandSagaID = -1;
    public int lastFinaEpisodeID = -1;
    public int lastAnniversarylID = -1;
    public RaidInfo? lastPlayedRaidInfo;
    public int lastEventAreaID = -1;
    public QuestDigest? selectedQuestDigest;
    public NewRaidQuestInfo? SelectNewRaidQuestInfo { get; set; }
    public NewRaidQuestInfo? PlayedNewRaidQuestInfo { get; set; }
    public bool finishMissionEffect;
    public int goTouhaArea;
    public bool isEventArea;
    public int goEventArea;
    public int goEventPlaceID;
    public bool isRaidArea;
    public int goRaidArea;
    public bool isNewRaidArea;
    public int goNewRaidArea;
    public int _newRaidSelectedListType;
    public bool[] isMissionUpdate = new bool[3];
    public int goTowerArea;
    public int goSpeedrun;
    public bool questUpdateMain;
    public bool questUpdateWave;
    public bool questUpdateClear;
    public readonly List<int> questUpdateTreasure = [];
    public bool questUpdateStoryChart;
    public QuestDigest? questUpdateNext_Area;
    public QuestDigest? questUpdateNext_Place;
    public bool questUpdateNoDelivered;
    public bool questUpdateHeroSystemOpen;
    public HeroSystemQuestInfo? questUpdeteHeroSystemQuestInfo;
    public bool questUpdateOpenMainBuff;
    public readonly List<QuestDigest> newHeroList = [];
    public bool newBarOpen;
    public int vignetteIndex = -1;
    public HomeOpenType HomeInitOpenType { get; set; }
    public int itemInfoID = -1;
    public ShopToggleType showShopType;
    public bool releasedDenju;
    public bool executedDenju;
    public bool loginDrama;
    public int add_veyskill;
    public int creatableRecipe;
    public readonly List<CardInfo> rewardCardInfoList = [];
    public bool finishQuestResult;
    public bool isSelectedTown;
    public readonly List<HelperDuo> _ownHelperList = [];

    // A flag that is set also tells which map was the saved one.
    public void SetTouhaArea() => goTouhaArea = LocalSettings.GetInt("SequenceMap") + 1;
}
