/*
 * Lists the loads that fill the client's stores, and gives them one common shape so that callers
 * can run them without knowing which is which. Load takes the accessor only when a load starts, so
 * the list itself holds no accessor and starts nothing. CheckMaster picks entries whose local
 * version differs from the server's, and Reload runs each: it calls Load with
 * DataManager.accessor, waits for the started callback, then for the worker it was given. A null
 * worker means that nothing was filled, and Reload ends without its follow-up step. ForgetTables
 * uses the same names to delete the cached files.
 */
namespace Veylorn;

/// <summary>
/// Starts one load. <paramref name="started"/> comes once, on the main thread, with the result and the worker that fills
/// the store, if there is one; <paramref name="filled"/> comes from that worker, or at once when there is nothing to fill.
/// </summary>
public delegate Routine? MasterLoad(Action<DP_RESULT, Task?> started, Action<DP_RESULT>? filled);

/// <summary>One of the loads that make the game ready, in the order in which a login starts them.</summary>
/// <param name="Name">Of a game table: its name at the server, in the version record and in the cache.</param>
/// <param name="After">The loads whose stores it reads.</param>
sealed record MasterTable(string Name, Func<DataAccessor, MasterLoad> Load, params string[] After)
{
    /// <summary>
    /// Order matters: each load stands below the ones named in its After, as questfinalize below
    /// archive and charainfo, or resources below files. CheckMaster doesn't read After but goes
    /// through this array from top to bottom, so questdigest has to stay above questfinalize. If
    /// only charainfo is out of date and its worker runs, CheckMaster reloads charainfo, then
    /// questdigest, then questfinalize, and marks the quest progress for an update. Names are keys
    /// as well: they are compared with the server's versions, form the cache file's name, and are
    /// matched as text in QuestTables, MissionTables, LoginTables and AfterReload, so a renamed
    /// entry must change there too.
    /// </summary>
    public static readonly MasterTable[] All =
    [
        new("questdigest", a => a.getMasterQuestData),
        new("files", a => a.getMasterFileList2),
        new("booklist", a => a.getMasterBookData),
        new("const", a => a.getConstConfig),
        new("archive", a => a.getMasterData),
        new("charainfo", a => a.getMasterCharaInfo),
        new("episodeinfo", a => a.getMasterEpisodeData),
        new("v3_episodeinfo", a => a.getMasterV3EpisodeData),
        new("v4_episodeinfo", a => a.getMasterV4EpisodeData),
        new("motionlist", a => a.getMasterMotionList),
        new("weaponlist", a => a.getMasterWeaponList),
        new("skilllist", a => a.getMasterSkillList),
        new("itemlist", a => a.getMasterItemList),
        new("worldinfo", a => a.getMasterPlaceInfo),
        new("questfinalize", a => a.getMasterQuestDataFinalize, "archive", "questdigest", "charainfo", "episodeinfo", "v3_episodeinfo"),
        new("missionlist", a => a.getMasterMissionData),
        new("repeatmissionlist", a => a.getMasterRepeatMissionData),
        new("battleinfo", a => a.getMasterBattleInfo),
        new("bossinfo", a => a.getMasterBossInfo),
        new("various", a => a.getMasterVarious),
        new("homelist", a => a.getMasterHomeList),
        new("supporterskill", a => a.getMasterSupporterAbility),
        new("subjugationexpeditioninfo", a => a.getMasterConquestData),
        new("explorerinfo", a => a.getMasterSearchMaterialData),
        new("explorerlocation", a => a.getMasterSearchMaterialAreaData),
        new("weaponcompose", a => a.getMasterAlchemyData),
        new("weaponcomposeevent", a => a.getMasterAlchemyEventData),
        new("eventplace", a => a.getMasterCollabo),
        new("eventbadge", a => a.getMasterEventBadgeData),
        new("casinoinfo", a => a.getMasterCasinoInfo),
        new("uzuinfo", a => a.getMasterUzuData),
        new("denju", a => a.getMasterDenjuInfo),
        new("questroute", a => a.getMasterQuestRouteData),
        new("enemyinfo", a => a.getMasterEnemyInfoData),
        new("questtree", a => a.getMasterQuestTreeData),
        new("vignette", a => a.getMasterVignetteData),
        new("gachainfo", a => a.getMasterGachaInfo),
        new("spdrama", a => a.getMasterSpDramaData),
        new("eventareainfo", a => a.getMasterEventAreaInfo),
        new("coverinfo", a => a.getMasterCoverInfo),
        new("towerinfo", a => a.getMasterTowerData),
        new("veypowerinfo", a => a.getMasterVeylornInfo),
        new("sortieinfo", a => a.GetMasterSortieInfo),
        new("openseainfo", a => a.getMasterOpenSeaAreaInfo),
        new("speedruninfo", a => a.GetMasterSpeedrunInfo),
        new("heroicskilllist", a => a.getMasterHeroicSkill),
        new("soundExData", a => a.getMasterExSoundData),
        new("eventPortal", a => a.GetMasterEventPortal),
        new("medalinfo", a => a.GetMasterMedalHunt),
        new("buffinfo", a => a.GetMasterStoryBuff),
        new("totalfavor", a => a.GetMasterTotalFavor),
        new("runelist", a => a.GetMasterRune),
        new("passivelist", a => a.GetMasterUnionPassive),
        new("extraabilitylist", a => a.GetMasterExtraAbility, "skilllist"),
        new("denju_lblist", a => a.GetMasterLimitBreakDenju),
        new("head_quarter_saying", a => a.getMasterHeadquartersSaying),
        new("head_quarter_dialogue", a => a.getMasterHeadquartersDialogue),
        new("beloved_item", a => a.getMasterHeadquartersBelovedItem),
        new("head_quarters_motion", a => a.getMasterHeadquartersMotion),
        new("v4_questroute", a => a.getMasterV4QuestRouteData),
        new("v4_event_badge", a => a.getMasterV4EventBadgeData),
        new("sympathy_skilllist", a => a.GetMasterSympathyAbility),
        new("destinyshop", a => a.GetMasterDestinyShop),
        new("head_quarters_prefab", a => a.GetMasterHeadQuartersPrefab),
        new("interior", a => a.GetMasterInteriorInfo),
        new("interiorshop", a => a.GetMasterInteriorShop),
        new("groupexpansion", a => a.GetMasterGroupExpansion),
        new("randomdropbox", a => a.GetMasterRandomDropBoxData),
        new("totalgroupexpansion", a => a.GetMasterTotalGroupExpansion),
        new("crossworldabilitylist", a => a.GetMasterCrossworldAbility),
        new("honor", a => a.GetMasterHonor),
        new("resources", _ => SettingFiles.RequestResources, "files"),
    ];
}
