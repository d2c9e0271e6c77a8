/*
 * Builds one loader for each game table, all with the same course. A call asks the provider for
 * the table in the version that gameinfo names; Fill then checks the result code and, through
 * Holds, the needed keys. A good table goes to its store on a MasterWorker, and Finish reports the
 * end of that work. A table that fails the check or the filling passes through Refuse, which drops
 * the copy on the device. Filled is called only for tables whose filling was begun.
 */
using static Veylorn.DataManager;

namespace Veylorn;

// All read-only game tables: the name on the wire, the keys without which an answer is no good, the store that takes it,
// and what the log says when a key is missing (after a dash comes the answer itself). The stores show a new table by one
// assignment, so none is emptied before it is filled, and one that can't be read leaves the old rows.
public sealed partial class DataAccessor
{
    /// <summary>
    /// The first text must be spelled exactly like a field of VersionInfo, and the keys exactly
    /// like those in the answer; the two often differ, as with "weaponcompose" and
    /// "weapon_compose". Each lambda names its store only when it runs, on the worker. The quest
    /// table lists no keys because FillQuests checks its rows itself. With anyKey one of the keys
    /// is enough, so the casino table passes with only "high_and_low". A deleteDefaultData method
    /// is not called here but handed on to the provider.
    /// </summary>
    public readonly MasterLoad
        getMasterCharaInfo = Table("charainfo", ["charainfo"], t => chara.FromJSONDictionary(t), "キャラ情報が異常です", deleteDefaultData_CharaInfo),
        getMasterMotionList = Table("motionlist", ["motionlist"], t => motionlist.ToObject(t["motionlist"]), "キャラ情報が異常です"),
        getMasterWeaponList = Table("weaponlist", ["weaponlist"], t => weapon.FromJSONDictionary(t), "武器情報が異常です", deleteDefaultData_WeaponList),
        getMasterSkillList = Table("skilllist", ["skilllist"], t => skill.FromJSONDictionary(t), "スキル情報が異常です", deleteDefaultData_SkillList),
        getMasterEpisodeData = Table("episodeinfo", ["episodeinfo"], t => episode.createEpisodeList(t), "episodeinfo情報が異常です"),
        getMasterV3EpisodeData = Table("v3_episodeinfo", ["v3_episodeinfo"], t => episode.createV3EpisodeList(t), "v3_episodeinfo情報が異常です"),
        getMasterV4EpisodeData = Table("v4_episodeinfo", ["v4_episodeinfo"], t => episode.createV4EpisodeList(t), "v4_episodeinfo情報が異常です"),
        getMasterQuestData = Table("questdigest", [], FillQuests, "", deleteDefaultData_QuestData),
        getMasterPlaceInfo = Table("worldinfo", ["area", "place"], t => map.createAreaInfo(t), "worldinfo情報が異常です"),
        getMasterItemList = Table("itemlist", ["itemlist"], t => item.FromJSONDictionary(t), "アイテム情報が異常です"),
        getMasterBookData = Table("booklist", ["booklist"], t => booklist.FromJSONDictionary(t), "図鑑情報が異常です"),
        getMasterMissionData = Table("missionlist", ["missionlist"], t => missionlist.CreateMissionList(t["missionlist"]), "ミッション情報が異常です", deleteDefaultData_MissionData),
        getMasterRepeatMissionData = Table("repeatmissionlist", ["repeatmissionlist"], t => missionlist.CreateRepeatMissionList(t["repeatmissionlist"]), "リピートミッション情報が異常です"),
        getMasterBattleInfo = Table("battleinfo", ["battle_bg"], t => battleinfo.FromJSONDictionary(t), "バトルインフォ情報が異常です"),
        getMasterBossInfo = Table("bossinfo", ["bossinfo"], t => bossparameter.FromJSONDictionary((Dictionary<string, object?>)t["bossinfo"]!), "ボスインフォ情報が異常です", deleteDefaultData_BossInfo),
        getMasterSupporterAbility = Table("supporterskill", ["supporterskill"], t => superterAbility.FromJSONDictionary(t), "サポータースキル情報が異常です", deleteDefaultData_SupporterAbility),
        getMasterDenjuInfo = Table("denju", ["denju"], t => denju.FromJSONDictionary(t), "伝授情報が異常です", deleteDefaultData_BattleDenju),
        getMasterHomeList = Table("homelist", ["homelist"], t => home.FromJSONDictionary(t), "所属地名情報が異常です"),
        getMasterConquestData = Table("subjugationexpeditioninfo", ["subjugation_expedition_info"], t => conquest.FromJSONDictionary(t), "討伐戦ステージ情報が異常です"),
        getMasterSearchMaterialData = Table("explorerinfo", ["explorer_info"], t => search.FromJSONDictionary(t), "探索情報が異常です"),
        getMasterSearchMaterialAreaData = Table("explorerlocation", ["explorer_location"], t => search.FromJSONDictionary(t), "探索エリア情報が異常です"),
        getMasterAlchemyData = Table("weaponcompose", ["weapon_compose"], t => alchemy.FromJSONDictionary(t), "武器錬金情報が異常です"),
        getMasterAlchemyEventData = Table("weaponcomposeevent", ["weapon_compose_event"], t => alchemyEvent.FromJSONDictionary(t), "武器錬金イベント情報が異常です"),
        getMasterTeacherData = Table("teacherdisciple", ["teacher_disciple"], t => teacher.FromJSONDictionary(t), "師弟関係のマスター情報が異常です"),
        getMasterCollabo = Table("eventplace", ["place_event_bg"], t => collabo.FromJSONDictionary(t), "コラボイベントのマスター情報が異常です"),
        getMasterQuestRouteData = Table("questroute", ["quest_route"], t => questRoute.FromJSONDictionary(t), "questrouteのマスター情報が異常です"),
        getMasterEnemyInfoData = Table("enemyinfo", ["enemy_info"], t => enemyInfo.FromJSONDictionary(t), "enemyinfoのマスター情報が異常です"),
        getMasterQuestTreeData = Table("questtree", ["quest_tree"], t => questTree.FromJSONDictionary(t), "quest_treeのマスター情報が異常です"),
        getMasterVignetteData = Table("vignette", ["vignette", "vignette_motion"], t => vignette.FromJSONDictionary(t), "vignetteのマスター情報が異常です"),
        getMasterSpDramaData = Table("spdrama", ["sp_drama_list"], t => spdrama.FromJSONDictionary(t), "spdramaのマスター情報が異常です"),
        getMasterEventAreaInfo = Table("eventareainfo", ["event_area_info", "event_area_mid_info"], t => eventAreaInfo.FromJSONDictionary(t), "eventareainfoのマスター情報が異常です", anyKey: true),
        getMasterVarious = Table("various", ["quest_event"], t => various.ToObject(t["quest_event"]), "クエストイベント情報が異常です"),
        getMasterEventBadgeData = Table("eventbadge", ["event_badge"], t => eventBadge.FromJSONDictionary(t), "メニューのイベントバッジ情報が異常です"),
        getMasterCasinoInfo = Table("casinoinfo", ["casino_race", "high_and_low"], t => casino.CreateMaster(t), "カジノ情報が異常です -", anyKey: true),
        getMasterGachaInfo = Table("gachainfo", ["gacha_info"], t => gacha.FromJSONDictionary(t), "ガチャ情報が異常です -"),
        getMasterCoverInfo = Table("coverinfo", ["cover_info"], t => cover.FromJSONDictionary(t), "coverinfoのマスター情報が異常です"),
        getMasterUzuData = Table("uzuinfo", ["uzu", "stage"], t => Uzu.FromJSONDictionary(t), "深淵の渦情報が異常です"),
        getMasterTowerData = Table("towerinfo", ["tower", "stage", "info"], t => tower.FromJSONDictionary(t), "摩天楼情報が異常です"),
        getMasterVeylornInfo = Table("veypowerinfo", ["veylorn_power", "veylorn_power_level"], t => veylornSkill.FromJSONDictionary(t), "Veylornの力情報が異常です"),
        GetMasterSortieInfo = Table("sortieinfo", ["sortie_info"], t => sortie.FromJSONDictionary(t), "sortieinfoのマスタ情報が異常です"),
        getMasterOpenSeaAreaInfo = Table("openseainfo", ["open_sea_info"], t => openSeaAreaInfo.FromJSONDictionary(t), "openseainfoのマスター情報が異常です"),
        GetMasterSpeedrunInfo = Table("speedruninfo", ["speed_run_info"], t => speedrun.FromJSONDictionary(t), "speed_run_infoのマスタ情報が異常です"),
        getMasterHeroicSkill = Table("heroicskilllist", ["skilllist"], t => heroicSkill.FromJSONDictionary(t), "ヒロイックスキル情報が異常です"),
        getMasterExSoundData = Table("soundExData", ["sound_ex_data"], t => exSoundData.InitMasterData(t["sound_ex_data"]), "追加サウンド情報が異常です"),
        getMasterHeadquartersSaying = Table("head_quarter_saying", ["head_quarter_saying_info"], t => headquarters.talk1.FromJSONDictionary(t), "本部１人会話データが異常です"),
        getMasterHeadquartersDialogue = Table("head_quarter_dialogue", ["head_quarter_dialogue_info"], t => headquarters.talk2.FromJSONDictionary(t), "本部２人会話データが異常です"),
        getMasterHeadquartersBelovedItem = Table("beloved_item", ["beloved_item_info"], t => headquarters.belovedItem.FromJSONDictionary(t), "本部アイテムデータが異常です"),
        getMasterHeadquartersMotion = Table("head_quarters_motion", ["head_quarters_motion_info"], t => headquarters.ReadMotions(t), "本部モーションデータが異常です"),
        GetMasterEventPortal = Table("eventPortal", ["event_portal"], t => portal.FromJSONDictionary(t), "event_portalのマスタ情報が異常です"),
        GetMasterMedalHunt = Table("medalinfo", ["medal_data"], t => medalHunt.FromJSONDictionary(t), "MedalHuntのマスタ情報が異常です"),
        GetMasterStoryBuff = Table("buffinfo", ["buff"], t => storyBuff.FromJSONDictionary(t), "StoryBuffのマスタ情報が異常です"),
        GetMasterTotalFavor = Table("totalfavor", ["missions"], t => totalFavor.FromJSONDictionary(t), "totalfavorのマスター情報が異常です"),
        GetMasterRune = Table("runelist", ["rune_info"], t => rune.FromJSONDictionary(t), "刻印情報が異常です"),
        GetMasterUnionPassive = Table("passivelist", ["passive_info"], t => unionPassive.FromJSONDictionary(t), "passivelistのマスタ情報が異常です"),
        GetMasterExtraAbility = Table("extraabilitylist", ["extra_ability_info"], t => extraAbility.FromJSONDictionary(t), "extra_abilityのマスタ情報が異常です"),
        GetMasterLimitBreakDenju = Table("denju_lblist", ["denju_limit_break_info"], t => limitBreakDenju.FromJSONDictionary(t), "denju_lblistのマスタ情報が異常です"),
        getMasterV4QuestRouteData = Table("v4_questroute", ["v4_quest_route"], t => v4QuestRoute.FromJSONDictionary(t), "v4_questrouteのマスター情報が異常です"),
        getMasterV4EventBadgeData = Table("v4_event_badge", ["v4_event_badge"], t => v4EventBadge.FromJSONDictionary(t), "V4イベントバッジ情報が異常です"),
        GetMasterSympathyAbility = Table("sympathy_skilllist", ["sympathy_skill_info"], t => sympathyAbility.FromJSONDictionary(t), "シンパシーアビリティ情報が異常です"),
        GetMasterHeadQuartersPrefab = Table("head_quarters_prefab", ["head_quarters_prefab"], t => headQuartersPrefab.FromJSONDictionary(t), "本部モデルデータ(API head_quarters_prefab)情報が異常です"),
        GetMasterInteriorInfo = Table("interior", ["interior", "interior_group"], t => headquartersInterior.FromJSONDictionary(t), "本部家具データ(API interior)情報が異常です"),
        GetMasterInteriorShop = Table("interiorshop", ["interior_shop"], t => headquartersInteriorShop.FromJSONDictionary(t), "本部家具ショップデータ(API interiorshop)情報が異常です"),
        GetMasterGroupExpansion = Table("groupexpansion", ["group_expansion"], t => groupExpansion.FromJSONDictionary(t), "groupexpansion情報が異常です"),
        GetMasterRandomDropBoxData = Table("randomdropbox", ["random_drop_box"], t => randomDropBox.FromJSONDictionary(t), "randomdropbox情報が異常です"),
        GetMasterTotalGroupExpansion = Table("totalgroupexpansion", ["missions"], t => totalGroupExpansion.FromJSONDictionary(t), "totalgroupexpansion情報が異常です"),
        GetMasterCrossworldAbility = Table("crossworldabilitylist", ["crossworld_ability_info"], t => crossworldAbility.FromJSONDictionary(t), "crossworldabilitylist情報が異常です"),
        GetMasterHonor = Table("honor", ["info_list"], t => honor.FromJSONDictionary(t), "称号のマスタ情報が異常です"),
        GetMasterDestinyShop = Table("destinyshop", ["destiny_shop"], t => destinyShop.CreateDestinyShopInfo(t), "destinyshop情報が異常です");

    /// <summary>
    /// Makes the loader for one table. An answer passes if all keys hold, or at least one with
    /// anyKey: one good key of two is enough for "eventareainfo", but not for "vignette". With no
    /// keys, 0 are needed and any good answer passes, so fill must then do the checking and throw.
    /// </summary>
    static MasterLoad Table(string name, string[] keys, Action<Dictionary<string, object?>> fill, string missing,
        Action<Dictionary<string, object?>>? prune = null, bool anyKey = false)
    {
        // Looked up once, when the accessor is built, and used by each later load. GetField finds
        // public fields and minds upper and lower case; a name without such a field gives null
        // here, which shows only when a load reads the version.
        var declared = typeof(VersionInfo).GetField(name)!;
        // This part runs anew at each load, so it sees the version that gameinfo holds at that
        // time and not the one from the accessor's creation.
        return (started, filled) =>
        {
            // Without a declared version the table is fetched anew.
            var version = gameinfo.version is { } server ? (int)declared.GetValue(server)! : 0;
            // The method is static, so the routine is started on the accessor that is current at
            // the time of the call. The provider gets 0 as the version when the server's versions
            // are not known yet.
            return accessor.StartRoutine(provider!.masterDataGet(Fill, name, version, prune));

            // Receives the provider's answer, decides whether the table can be used, and tells
            // started exactly once, with or without a task.
            void Fill(Dictionary<string, object?>? table)
            {
                var result = getAPIResult(table);
                // All keys are looked at: an empty one gets its form by that.
                if (result == DP_RESULT.OK && keys.Count(key => Holds(table!, key)) < (anyKey ? 1 : keys.Length))
                {
                    // A message that ends in a dash is followed by the whole answer as JSON, as
                    // for the casino and gacha tables; the others are logged as they stand.
                    DebugUtils.LogError(missing.EndsWith('-') ? missing + Json.Serialize(table) : missing);
                    // The answer itself was OK, so its code must be replaced here, or the table
                    // would be filled in spite of the missing key.
                    result = Refuse();
                }
                // The filling runs beside the game, and started gets its task to wait for. After
                // an error there is no task, Finish never runs, and the caller learns of the
                // failure only from this code.
                started(result, result == DP_RESULT.OK ? MasterWorker.Run(() => fill(table!), Finish) : null);
            }

            // Comes when the worker is done. A table can pass the check of its keys and still fail
            // here, when fill throws on a row.
            void Finish(DP_RESULT result)
            {
                // Whatever went wrong in the filling, the caller hears ERR_DATA_MISMATCH, the same
                // code as for a missing key.
                if (result != DP_RESULT.OK)
                    result = Refuse();
                filled?.Invoke(result);
            }
        };

        // The next try must not find the same broken table on the device.
        DP_RESULT Refuse()
        {
            // Reached only for a table that came with an OK and proved unusable. An error from the
            // server or the network does not lead here, so the kept table survives it.
            ServerProvider.ForgetMasterData(name);
            return DP_RESULT.ERR_DATA_MISMATCH;
        }
    }

    /// <summary>
    /// A table that parses but has the wrong form would be kept, and every later start would run without its rows.
    /// But a server may have none, and says so in several ways: the store then hears of an empty table, and drops its old rows.
    /// </summary>
    static bool Holds(Dictionary<string, object?> table, string key)
    {
        // A key that is absent is not the same as one without rows: only the latter can be turned
        // into an empty table below.
        if (!table.TryGetValue(key, out var rows))
            return false;
        // These keys carry an object, all others a list. A new table whose rows come as an object
        // must be added here, or its good answers are refused. The kind also decides the empty
        // form: null, [] and [null] become {} for "weapon_compose" and [] for "itemlist", and both
        // then pass. For "bossinfo" they stay as they are and fail the last check.
        var isObject = key is "bossinfo" or "weapon_compose" or "teacher_disciple" or "info_list" or "gacha_info" or "info";
        // No battle goes without the bosses' moves.
        if (rows is null or List<object?> and ([] or [null]) && key != "bossinfo")
            table[key] = rows = isObject ? new Dictionary<string, object?>() : new List<object?>();
        // Rows of the wrong kind fail here, such as a text, or a list with entries where an object
        // is due.
        return isObject ? rows is Dictionary<string, object?> : rows is List<object?>;
    }

    /// <summary>
    /// Fills the quest store from several parts of one answer. Only "questdigest" is required; the
    /// other parts may be missing.
    /// </summary>
    static void FillQuests(Dictionary<string, object?> table)
    {
        // Without this key the store is not called and keeps its list. A value that is not a list
        // reaches it as null.
        if (table.TryGetValue("memory_list", out var memories))
            quest.CreateHeroSystemQuestList(memories as List<object?>);
        // Each of these three numbers changes only if the answer names it; otherwise it is
        // assigned its own old value.
        quest.v3_episode6_id = Number("episode6_quest") ?? quest.v3_episode6_id;
        quest.hero_system_open_quest = Number("open_hero_quest") ?? quest.hero_system_open_quest;
        quest.hero_episode_start_quest = Number("hero_episode_start_quest") ?? quest.hero_episode_start_quest;
        // Both constant stores get the whole table and pick out their own values.
        quest.V3MainConstantData.SetServerData(table);
        quest.V4MainConstantData.SetServerData(table);
        // The one check of the quest rows, since Table was given no keys for them. The exception
        // ends the worker's run, and Finish turns it into a refusal.
        quest.createQuestDigest(table.GetValueOrDefault("questdigest") as List<object?> ?? throw new InvalidDataException("クエスト情報が異常です"));

        // Null means that the key is absent, which keeps a missing number apart from a 0 sent by
        // the server.
        int? Number(string key) => table.TryGetValue(key, out var value) ? Json.ToConvertInt32(value) : null;
    }
}
