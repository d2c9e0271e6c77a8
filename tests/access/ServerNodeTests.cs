/*
 * Drives DataAccessor with server answers and checks what ends up in the static stores of
 * DataManager. Samples pairs each kind of node with sound data and a check that reads it back, and
 * the tests for single kinds, for clearing and for damaged data all draw on it. Begin puts the
 * stores and master tables into one known state, which has to happen before any node is sent,
 * because the stores outlive a test. Node and Dispatch build the JSON and send it through the same
 * entry as a whole answer, while the random test hands single nodes to processServerData.
 */
using CsCheck;
using static Veylorn.DataManager;

namespace Veylorn.Tests;

public class ServerNodeTests : MasterTables
{
    /// <summary>
    /// The id 10 is the character that Begin creates, so the card refers to a known master record.
    /// The idx 7 is what the deck samples put into their forms.
    /// </summary>
    const string Card = """{"idx":7,"id":10,"type":0,"lv":3}""";
    /// <summary>
    /// One friend record serves the friend, helper, student and teacher samples. Only the node's
    /// kind tells them apart, which is why those checks look at the list it landed in or at flags
    /// such as isFriend and isTeacher.
    /// </summary>
    const string Friend = """{"uid":5,"lv":9,"name":"Ann"}""";
    const string Quest = """{"id":2,"stepNow":0}""";

    /// <summary>For each kind of node sound data, and how to find it in a store.</summary>
    static readonly Dictionary<RES_TYPE, (string Data, Func<bool> IsThere)> Samples = new()
    {
        [RES_TYPE.USER_DATA] = ("""{"name":"Ann","lv":3,"cardMax":20}""", () => user.player!.heroName + user.player.tutorial == "Ann-1"),
        [RES_TYPE.CARD_LIST] = ($"[{Card}]", () => user.player!.card![0].lv == 3),
        [RES_TYPE.ITEM_LIST] = ("""[{"item_id":13,"cnt":5}]""", () => user.player!.GetItemNum(13) == 5),
        [RES_TYPE.FRIEND_LIST] = ($$"""{"list":[{{Friend}}],"validtime":50}""", () => (user.player!.friendCnt, user.friendList![0].isFriend, user.FriendListExpire) == (1, true, 50)),
        [RES_TYPE.PLACE_LIST] = ("""[{"area_id":1,"place_id":[3]}]""", () => map.getAreaInfo(1)!.getPlace(3)!.enable),
        [RES_TYPE.MAIN_QUEST_LIST] = ($"[{Quest}]", () => HasProgress(2)),
        [RES_TYPE.CHARA_QUEST_LIST] = ($"[{Quest}]", () => HasProgress(2)),
        [RES_TYPE.OTHER_QUEST_LIST] = ($"[{Quest}]", () => HasProgress(2)),
        [RES_TYPE.HELP_LIST] = ($$"""{"list":[{{Friend}}],"validtime":50}""", () => (battle.helperMaster!.Length, battle.helperValidTime) == (1, 50)),
        [RES_TYPE.FRIEND_OFFERED_LIST] = ($$"""{"list":[{{Friend}}],"uzu":[],"validtime":50}""", () => (user.offeredList!.Length, user.offeredUzuList!.Length, user.OfferedListExpire) == (1, 0, 50)),
        [RES_TYPE.RAID_BOSS_LIST] = ("""[{"boss_id":4,"boss_param":{"boss_eneid":10}}]""", () => raid.raidEventList![0].boss_param!.name == "Mira"),
        [RES_TYPE.GET_CARD_ID] = ("[10,11]", () => user.player!.IsOwnedCard(11)),
        [RES_TYPE.TMP_DATA] = ("""{"present_cnt":2,"raid_flag":true,"raid_cnt":3,"new_raid_cnt":4}""", () => (user.player!.presentCnt, raid.listEnable, raid.numBoss, newRaid.NumBoss) == (2, true, 3, 4)),
        [RES_TYPE.PRESENT_LIST] = ("""[{"idx":1,"title":"x","data":{"id":13,"val":1}}]""", () => user.player!.presentCnt == 1),
        [RES_TYPE.GAME_DATA] = ("""{"version":{"charainfo":6},"subjugation_shop_banner":2}""", () => gameinfo.version!.charainfo == 6),
        [RES_TYPE.STONE_CNT] = ("30", () => user.player!.soulStone == 30),
        [RES_TYPE.EVENT_PLACE_LIST] = ("""[{"area_id":1,"place_id":[3]}]""", () => map.getAreaInfo(1)!.getPlace(3)!.enable),
        [RES_TYPE.EVENT_USER_DATA] = ("""{"cover_id":8,"text":"won"}""", () => cover.cover_id + cover.text == "8won"),
        [RES_TYPE.RAID_USER_DATA] = ("""{"smash":3,"next":1}""", () => raid.defeatInfo!.smash == 3),
        [RES_TYPE.USER_PARAM] = ("""{"friend_offered":{"cnt":2}}""", () => user.Offereds == 2),
        [RES_TYPE.USER_DECK] = ("""{"nowFormIdx":1,"mainForm0":[7,-1,-1,-1],"subForm0":[-1,-1],"heroicSkill0":0}""", () => (user.player!.nowFormIdx, user.player.forms[0].mainForm[0]) == (1, 7)),
        [RES_TYPE.MISSION_LIST] = ("""[{"mission_id":1,"num":2,"status":1}]""", () => (missionlist.FindCurrent(1)!.num, missionlist.GetNewMissionList(daMission.MissionType.EventMission)![0]) == (2, 1)),
        [RES_TYPE.ROULETTE_LIST] = ("""[{"quest_id":3,"index":2}]""", () => casino.time_attack.getResultHitIndex() == 2),
        [RES_TYPE.PURCHASE_CHECK] = ("{}", () => user.purchaseHistory is not null),
        [RES_TYPE.REPEAT_MISSION_LIST] = ("""{"daily":[[{"mission_id":1,"num":3}]],"receives_waiting":{"daily":[{"mission_id":1,"num":4}]}}""", () => (RepeatProgress(waiting: false), RepeatProgress(waiting: true)) == (3, 4)),
        [RES_TYPE.CONQUEST_USER_DATA] = ("""{"subjugation_id":3}""", () => conquest.isValid()),
        [RES_TYPE.CONQUEST_BASE_DATA] = ("""[{"base_id":2}]""", () => conquest.conquestEventList![0].base_id == 2),
        [RES_TYPE.CONQUEST_PARTY_DATA] = ("""{"nowFormIdx":1,"mainForm0":[7,-1,-1,-1]}""", () => (conquest.nowFormIdx, conquest.forms[0].mainForm[0]) == (1, 7)),
        [RES_TYPE.TOTALWAR_USER_DATA] = ("""{"request_cnt":2,"pending":true,"ring_enabled":true}""", () => totalwar.data!.GetEntrableNum() == 3),
        [RES_TYPE.TOTALWAR_TARGET_DATA] = ("""[[],[{"target_id":9}]]""", () => totalwar.targetdata!.getTargetInfo(9)!.difficulty == 1),
        [RES_TYPE.SEARCH_MATERIAL_USER_DATA] = ("""[null,{"explorer_id":2,"card_idx":7}]""", () => search.GetSearchList(2)!.card_idx == 7),
        [RES_TYPE.NAVIGATION_DATA] = ("""{"vip_bonus":[],"vip_service":{"vip_ap_boost":{"remain":3}}}""", () => navigation.RemainingApBoostValue == 3),
        [RES_TYPE.STUDENT_DATA] = ($"[{Friend}]", () => teacher.data.studentList![0].isStudent),
        [RES_TYPE.TEACHER_DATA] = (Friend, () => teacher.data.teacherInfo!.isTeacher),
        [RES_TYPE.CASINO_DATA] = ("""{"roulette_point":4}""", () => casino.roulette_point == 4),
        [RES_TYPE.UZU_DATA] = ("""[{"uzu_id":3}]""", () => Uzu.GetUzuUser(3) is not null),
        [RES_TYPE.EXCHANGESHOP_DATA] = ("""{"bgm":"x"}""", () => exchangeShop.GetShopBgm() == "x"),
        [RES_TYPE.UZU_HELPER_LIST] = ($$"""{"list":[{{Friend}}],"validtime":50}""", () => (battle.uzuHelperMaster!.Length, battle.uzuHelperValidTime) == (1, 50)),
        [RES_TYPE.UZU_FRIEND_LIST] = ($$"""{"list":[{{Friend}}],"validtime":50}""", () => (battle.uzuFriendList![0].isFriend, battle.uzuFriendListExpire) == (true, 50)),
        [RES_TYPE.TOWER_USER_DATA] = ("""{"tower_id":2,"max_floor":8}""", () => tower.player!.GetMaxFloor(daTower.TowerType.Normal) == 8),
        [RES_TYPE.TOWER_DECK] = ("""{"towerFormIdx":1,"mainForm0":[7,-1,-1,-1]}""", () => (tower.deck!.towerFormIdx, tower.player!.GetPartyForm(0)!.mainForm[0]) == (1, 7)),
        [RES_TYPE.TOWER_HELPER_LIST] = ($$"""{"list":[{{Friend}}],"validtime":50}""", () => (battle.towerHelperMaster!.Length, battle.towerHelperValidTime) == (1, 50)),
        [RES_TYPE.TOWER_FRIEND_LIST] = ($$"""{"list":[{{Friend}}],"validtime":50}""", () => (battle.towerFriendList![0].isFriend, battle.towerFriendListExpire) == (true, 50)),
        [RES_TYPE.MAIN_QUEST_LIST_V3] = ($"[{Quest}]", () => quest.GetV3MainQuestCurrent(2) is not null),
        [RES_TYPE.FAVOR_LEVEL] = ("""[{"src_cid":10,"val":5,"lv":2}]""", () => charaFavorLv.GetCharaFavorLv(10) == 2),
        [RES_TYPE.DENJU_DATA] = ("""[{"cid":10}]""", () => denjuMaster.Get(10) is not null),
        [RES_TYPE.WEAPON_ITEM_LIST] = ("""[{"item_id":3,"cnt":5,"timestamp":1}]""", () => user.player!.GetWeaponItemNum(3) == 5),
        [RES_TYPE.SORTIE_DATA] = ("""{"playable":2}""", () => sortie.playData!.playable == 2),
        [RES_TYPE.SPEEDRUN_DATA] = ("{}", () => speedrun.playData is not null),
        [RES_TYPE.MEDALHUNT_DATA] = ("{}", () => medalHunt.user_data is not null),
        [RES_TYPE.SECRET_QUEST_DATA] = ("""{"quest_id":[{"id":3}]}""", () => secretQuest.IsEnableQuest(3)),
        [RES_TYPE.STORY_BUFF_RECV_DATA] = ("""{"recv":[1,2]}""", () => storyBuff.currentReceivedNum == 2),
        [RES_TYPE.TOTAL_FAVOR_DATA] = ("""{"is_bonus_get":[4]}""", () => totalFavor.IsFinished(4)),
        [RES_TYPE.RUNE_SET_DATA] = ("""{"rest_rune":[1]}""", () => rune.compose.IsThereRestRunes()),
        [RES_TYPE.UNION_PASSIVE_DATA] = ("""{"card_list":[{"cid":10,"lb":1}]}""", () => unionPassive.GetUnionPassiveReleaseLv(10) == 1),
        [RES_TYPE.HEADQUARTER_DATA] = ("""{"cid":[30,10],"req_item_id":[3005],"quest_id":[6]}""", () => (headquarters.home.cid![0], headquarters.home.GetFavoriteItem(30), headquarters.universeQuest.QuestIds![0]) == (10, 3005, 6)),
        [RES_TYPE.MAIN_QUEST_LIST_V4] = ($"[{Quest}]", () => HasProgress(2)),
        [RES_TYPE.FINISHED_V4_MAIN_QUEST] = ("""[{"id":77}]""", () => quest.IsClearedV4Main(77)),
        [RES_TYPE.FAVORITE_QUEST] = ("""{"favorite":[1],"history":[2,3,2]}""", () => (user.favoriteQuests!.Count, user.playedQuests!.Count) == (1, 2)),
        [RES_TYPE.INTERIOR_LIST] = ("""{"max":9,"list":[{"id":1,"val":2}],"goods":{"figure1":[10]}}""", () => headquarters.userInterior.IsCharaGoodsReceived(10, 1)),
        [RES_TYPE.INTERIOR_POSITION] = ("""[{"room_id":2},{"room_id":1}]""", () => headquarters.userInterior.roomSaveData![0].room_id == 1),
        [RES_TYPE.USER_RECORD] = ("""{"x":1}""", () => userRecord.conditions!["x"] is 1),
        [RES_TYPE.HEADQUARTER_COMMUNICATION] = ("""{"heart_cnt":3,"presents":[{"src_cid":1,"items":[{"item_id":3001,"cnt":2}]}]}""", () => (userRecord.hqCommunication.heart_cnt, userRecord.hqCommunication.GetTargetPresentTotalNum(3001)) == (3, 2)),
        [RES_TYPE.GROUP_EXPANSION] = ("""[{"src_cid":10,"lv_max":1,"lv":[5]}]""", () => user.player!.IsGroupExpansionLvMax(10)),
        [RES_TYPE.EXPLORER_INFO] = ("""{"open_locations":[4]}""", () => search._explorerInfo!.open_locations![0] == 4),
        [RES_TYPE.FREE_GACHA_INFO] = ("""{"ring":[{"gacha_id":1}]}""", () => gacha.gachaRollInfo!.ring!.Length == 1),
        [RES_TYPE.HEAD_QUARTER_BONUS_DATA] = ("""{"cnt":6}""", () => user.bonusData!.cnt == 6),
        [RES_TYPE.TOTAL_GROUP_EXPANSION_REWARD] = ("""{"is_bonus_get":[{"id":2}]}""", () => totalGroupExpansion.IsGetBonus(2)),
        [RES_TYPE.OWN_HELPER_DATA] = ("""{"self_helper_main_idxs":[7]}""", () => clientData.GetOwnHelperDuo()!.BaseIdx == 7),
        [RES_TYPE.HONOR_PHRASE_DATA] = ("""{"honor_phrase_list":[{"phrase_id":5}]}""", () => honor.HavePhrase(5)),
        [RES_TYPE.HONOR_PLATE_DATA] = ("""{"honor_plate_list":[{"plate_id":5}]}""", () => honor.HavePlate(5)),
        [RES_TYPE.NEW_RAID_USER_DATA] = ("""{"soul":5,"quest_state":[{"single_boss_id":1}]}""", () => newRaid._userData!.Soul == 5),
        [RES_TYPE.NEW_RAID_QUEST_LIST] = ("""[{"boss_id":2}]""", () => newRaid._raidInfos![0].boss_id == 2),
        [RES_TYPE.ADREWARD_DATA] = ("""{"max_count":4}""", () => adreward.Gacha.MaxCount == 4),
        [RES_TYPE.ADREWARD_RECOVER_AP] = ("""{"reset_time":8}""", () => adreward.RecoverAP.NextResetTime == 8),
    };

    /// <summary>
    /// Four kinds of quest list share this check, so it can't tell which of them brought the quest.
    /// It proves something only because Begin has emptied the stores before the node came.
    /// updateMap has to run before the lookup, so that findCurrent answers for the state after the
    /// node.
    /// </summary>
    static bool HasProgress(int questId)
    {
        quest.updateMap();
        return quest.findCurrent(questId) is not null;
    }

    /// <summary>
    /// The sample gives the same mission 3 in the daily list and 4 in the waiting one, so a mix-up
    /// of the two lists shows in the number. A mission that is absent ends in an exception here,
    /// not in a false check.
    /// </summary>
    static int RepeatProgress(bool waiting) => missionlist.FindRepeatCurrent(1, daMission.RepeatMissionType.DailyMission, 0, waiting)!.num;

    /// <summary>
    /// xUnit builds a new instance for each test case, so every case starts from Begin, even those
    /// that never call it themselves.
    /// </summary>
    public ServerNodeTests() => Begin();

    /// <summary>
    /// The records made here are the ones the samples refer to: character 10 named Mira, who is the
    /// raid boss's boss_eneid, weapon item 3, area 1 with place 3, and mission 1 in both mission
    /// tables. Change an id here and the matching sample has to change with it.
    /// </summary>
    void Begin()
    {
        // Reset comes first, since everything below fills the stores that it clears.
        DataManager.Reset();
        At(10);
        Characters("""{"cid":10,"name":"Mira"}""");
        Weapons("", evolve: """{"id":3}""");
        MainStory(reached: 1);
        map.createAreaInfo(Table("""{"area":[{"areaId":1}],"place":[{"areaId":1,"placeId":3}],"place_bg":[],"world":[],"chara_place":[],"route":[],"v4_route":[]}"""));
        missionlist.CreateMissionList(Json.Deserialize("""[{"id":1,"type":1}]"""));
        missionlist.CreateRepeatMissionList(Json.Deserialize("""[{"id":1,"type":0}]"""));
        // The player starts with empty item lists rather than none, so nodes that only change or
        // add items have a list to work on.
        user.player = new() { item = [], weaponItem = [] };
        teacher.data.studentList = null;
        // Emptied last, so that a later look at Errors sees only what the nodes caused and nothing
        // from the set-up.
        Errors.Clear();
    }

    /// <summary>
    /// Wraps the body in a full answer. The result holds one kind per node in the order of the
    /// walk, with negative numbers for nodes that were turned down, and is null when the answer has
    /// no body at all.
    /// </summary>
    static List<RES_TYPE>? Dispatch(string body) => DataAccessor.dispatchServerData(Table($$"""{"body":{{body}}}"""));

    /// <summary>
    /// The data goes in as raw JSON text, so a string needs its own quotes and a number none: "30"
    /// becomes "data":30. Kind and procedure are written as numbers. With two dollar signs, the
    /// last of the three closing braces is the object's own.
    /// </summary>
    static string Node(RES_TYPE type, RES_PROC proc, string data) => $$"""{"type":{{(int)type}},"proc":{{(int)proc}},"data":{{data}}}""";

    [Fact]
    public void Every_kind_of_node_reaches_its_store()
    {
        // The negative members are results for rejected nodes, not kinds a server sends. A kind
        // without an entry in Samples fails at the lookup below, so a new member of RES_TYPE needs
        // a sample as well.
        foreach (var type in Enum.GetValues<RES_TYPE>().Where(type => type >= 0))
        {
            // Several kinds write to the same place, as PLACE_LIST and EVENT_PLACE_LIST do with
            // place 3. Without a fresh start for each kind, the check could pass on what the
            // previous one left.
            Begin();
            var (data, isThere) = Samples[type];
            // The returned kind alone only says that the node was accepted. The check after it
            // shows that the data arrived, and the empty Errors that nothing was reported on the
            // way.
            Assert.Equal([type], Dispatch(Node(type, RES_PROC.REPLACE, data)));
            Assert.True(isThere(), type.ToString());
            Assert.Empty(Errors);
        }
    }

    /// <summary>
    /// Four of these kinds normally carry an object, and here an empty list stands for having none.
    /// The honor kinds get an object without its list. In each case the check must answer false and
    /// not throw, so the readers have to cope with an emptied store.
    /// </summary>
    [Theory]
    [InlineData(RES_TYPE.TOWER_USER_DATA, "[]")]
    [InlineData(RES_TYPE.SORTIE_DATA, "[]")]
    [InlineData(RES_TYPE.RUNE_SET_DATA, "[]")]
    [InlineData(RES_TYPE.UNION_PASSIVE_DATA, "[]")]
    [InlineData(RES_TYPE.HONOR_PHRASE_DATA, "{}")]
    [InlineData(RES_TYPE.HONOR_PLATE_DATA, "{}")]
    public void What_is_replaced_by_nothing_is_gone(RES_TYPE type, string nothing)
    {
        var (data, isThere) = Samples[type];
        Dispatch(Node(type, RES_PROC.REPLACE, data));
        // Without this, the last assertion could pass because the first node had never been
        // stored.
        Assert.True(isThere());
        Dispatch(Node(type, RES_PROC.REPLACE, nothing));
        Assert.False(isThere());
    }

    /// <summary>Nodes one after another, what the walk says of each, and what is left in a store.</summary>
    [Theory]
    // Bodies
    [InlineData("""[[{"type":"15","proc":"0","data":1}],{"type":15,"proc":1,"data":2}]""", "15 15", "stones 2")]
    [InlineData("""[{"proc":0,"data":1},{"type":"x","proc":0,"data":1},{"type":15,"data":1},{"type":15,"proc":0},{"type":999,"proc":0,"data":{}},{"type":15,"proc":0,"data":3}]""", "-3 -3 -2 -1 999 15", "stones 3")]
    [InlineData("""[{"type":8,"proc":0,"data":[]}]""", "-1", "stones 0")]
    [InlineData("[]", "", "stones 0")]
    // Cards: a held one keeps its place, an unknown one is not changed
    [InlineData("""[{"type":1,"proc":0,"data":[{"idx":1,"id":10},{"idx":2,"id":10}]},{"type":1,"proc":2,"data":[{"idx":1,"id":10,"lv":5},{"idx":3,"id":10}]},{"type":1,"proc":1,"data":[{"idx":2,"lv":7},{"idx":9,"lv":8}]}]""", "1 1 1", "cards 1:5 2:7 3:0")]
    [InlineData("""[{"type":1,"proc":0,"data":[{"idx":1,"id":10},{"idx":2,"id":10}]},{"type":1,"proc":3,"data":[{"idx":1}]}]""", "1 1", "cards 2:0")]
    // Items: only codes that exist
    [InlineData("""[{"type":2,"proc":1,"data":[{"item_id":0,"cnt":1},{"item_id":93904,"cnt":1},{"item_id":93903,"cnt":4},{"item_id":13}]}]""", "2", "items 93903:4")]
    // Presents: those that were taken go, and count no more
    [InlineData("""[{"type":13,"proc":0,"data":[{"idx":1},{"idx":2},{"idx":3}]},{"type":13,"proc":3,"data":[{"idx":1},{"idx":3}]}]""", "13 13", "presents 1 2")]
    // Friends: an overriding node changes one
    [InlineData("""[{"type":3,"proc":0,"data":{"list":[{"uid":1},{"uid":2},{"uid":3}]}},{"type":3,"proc":1,"data":{"list":[{"uid":1},{"uid":2}]}}]""", "3 3", "friends 3 1")]
    [InlineData("""[{"type":3,"proc":0,"data":{"list":[{"uid":1},{"uid":2}]}},{"type":3,"proc":2,"data":{"list":[{"uid":1,"lv":4},{"uid":3}]}},{"type":3,"proc":3,"data":{"list":[{"uid":2}]}}]""", "3 3 3", "friends 1 3")]
    [InlineData("""[{"type":3,"proc":0,"data":{"list":[{"uid":1}]}},{"type":3,"proc":0,"data":{"list":7}}]""", "3 -1", "friends 1")]
    // The profile keeps its tutorial step unless it is replaced
    [InlineData("""[{"type":0,"proc":1,"data":{"tutorial":5}},{"type":0,"proc":1,"data":{"lv":2}}]""", "0 0", "tutorial 5")]
    [InlineData("""[{"type":0,"proc":1,"data":{"tutorial":5}},{"type":0,"proc":0,"data":{"lv":2}}]""", "0 0", "tutorial -1")]
    // An open raid without a number has one boss more
    [InlineData("""[{"type":12,"proc":0,"data":{"raid_cnt":2}},{"type":12,"proc":1,"data":{"raid_flag":true}},{"type":12,"proc":1,"data":{"raid_flag":false}}]""", "12 12 12", "raids 3")]
    // A removed quest leaves the history altogether
    [InlineData("""[{"type":125,"proc":0,"data":{"history":[4,5]}},{"type":125,"proc":3,"data":{"history":[4]}}]""", "125 125", "history 5")]
    public void Nodes_follow_their_procedures(string body, string kinds, string left)
    {
        // The kinds tell how far each node got: -3 for a missing or unreadable type, -2 for no
        // procedure, -1 for data that is missing or of the wrong shape. An unknown type such as
        // 999 comes back as it is. A rejected node does not stop the walk, so in the second row
        // the last node still sets the stones to 3.
        Assert.Equal(kinds, string.Join(' ', Dispatch(body)!.Select(kind => (int)kind)));
        var player = user.player!;
        // The first word of the expected text picks the store to print. The text is rebuilt in
        // full, so order counts: "cards 1:5 2:7 3:0" also says that card 1 kept its place when it
        // was changed and that card 3 was added at the end. An unknown word gives an empty text
        // and fails the comparison.
        Assert.Equal(left, left.Split(' ')[0] switch
        {
            "stones" => $"stones {player.soulStone}",
            "cards" => "cards " + string.Join(' ', player.card!.Select(card => $"{card.idx}:{card.lv}")),
            "items" => "items " + string.Join(' ', player.item!.Select(item => $"{item.item_id}:{item.cnt}")),
            "presents" => $"presents {player.presentCnt} {string.Join(' ', player.presentList!.Select(present => present.idx))}",
            "friends" => "friends " + string.Join(' ', user.friendList!.Select(friend => friend.uid)),
            "tutorial" => $"tutorial {player.tutorial}",
            "raids" => $"raids {raid.numBoss}",
            "history" => "history " + string.Join(' ', user.playedQuests!),
            _ => "",
        });
    }

    /// <summary>
    /// Differs from an empty body, which gives an empty list of kinds instead of null.
    /// </summary>
    [Fact]
    public void An_answer_without_a_body_writes_nothing() => Assert.Null(DataAccessor.dispatchServerData(Table("""{"res":0}""")));

    /// <summary>
    /// The count is 50 million and the limit 20 million bytes, less than half a byte for each
    /// piece. Code that made an object or even a list slot per piece would go far beyond it, so the
    /// count has to be kept as a number.
    /// </summary>
    [Fact]
    public void A_huge_count_is_held_without_filling_the_memory()
    {
        // This counter adds up everything the thread has allocated and does not fall when memory
        // is collected, so a collection in between can't hide a large list. It covers only the
        // current thread, which suffices because all the work is done in this call.
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        Dispatch(Node(RES_TYPE.WEAPON_ITEM_LIST, RES_PROC.OVERRIDE, """[{"item_id":3,"cnt":50000000,"timestamp":1}]"""));
        RewardManager.ClearNewCardList();
        Assert.Equal(50_000_000, user.player!.GetWeaponItemNum(3));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - allocated, 0, 20_000_000);
    }

    /// <summary>What may stand in a sound value's place; the last one takes it out altogether.</summary>
    static readonly string[] Damages =
        ["null", "true", "\"\"", "\"x\"", "\"-7\"", "-1", "0.5", "2147483647", "9999999999999", "-9223372036854775808", "1e30", "[]", "[null]", "[[1],{}]", "{}", "{\"idx\":[1]}", ""];

    /// <summary>
    /// One node with one to three damages. Both ends of a CsCheck range are included, so the
    /// procedure runs from -1 to 4 and covers a number on either side of the 0 to 3 used in the
    /// rows above. The position runs to 40 and is wrapped round by Damage to fit the data.
    /// </summary>
    static readonly Gen<(RES_TYPE Type, int Proc, (int At, string Damage)[] Damages)> DamagedNode = Gen.Select(
        Gen.Int[0, Samples.Count - 1].Select(i => Samples.Keys.ElementAt(i)), Gen.Int[-1, 4], Gen.Select(Gen.Int[0, 40], Gen.Int[0, Damages.Length - 1].Select(i => Damages[i])).Array[1, 3]);

    /// <summary>
    /// Two rules are tested on random input. A node that is not accepted, meaning that the returned
    /// kind differs from its type, must leave the watched stores exactly as they were. An accepted
    /// one may change them, but never so that a sound node sent afterwards fails.
    /// </summary>
    [Fact]
    public void Damaged_nodes_change_nothing_or_something_whole()
    {
        // The error stream belongs to the whole process, so it is silenced for the run and put
        // back in the finally block, even when a sample fails.
        var console = Console.Error;
        Console.SetError(TextWriter.Null);
        try
        {
            // One thread only, since the stores are static and parallel samples would write into
            // each other's state.
            DamagedNode.Array[1, 4].Sample(nodes =>
            {
                // CsCheck runs this body many times on one test instance, and again while it
                // shrinks a failure, so the constructor's Begin is not enough.
                Begin();
                foreach (var (type, proc, damages) in nodes)
                {
                    // Parsed anew for each node, because Damage changes the tree in place.
                    var data = Json.Deserialize(Samples[type].Data);
                    // Each damage works on the tree the previous one left, so a later one may hit
                    // a value that an earlier one brought in.
                    foreach (var (at, damage) in damages)
                        data = Damage(data, at, damage);
                    // Taken just before the node and not once per sample, since earlier accepted
                    // nodes may rightly have changed the stores.
                    var before = Stores();
                    // Goes past Dispatch, so the damaged tree reaches the code as it is, without
                    // being written out and parsed again. A root that was taken out arrives as a
                    // data key holding null.
                    var kind = DataAccessor.processServerData(new() { ["type"] = (int)type, ["proc"] = proc, ["data"] = data });
                    if (kind != type)
                        Assert.Equal(before, Stores());
                }
                // Whatever came, the next sound answer finds the stores in order.
                foreach (var (type, _, _) in nodes)
                {
                    // The check follows its own node at once, because a later node may write to
                    // the same store.
                    Assert.Equal([type], Dispatch(Node(type, RES_PROC.REPLACE, Samples[type].Data)));
                    Assert.True(Samples[type].IsThere(), type.ToString());
                }
            }, iter: 1000, threads: 1);
        }
        finally
        {
            Console.SetError(console);
        }
    }

    /// <summary>
    /// Text makes two moments comparable although the stores are changed in place. Only what is
    /// listed here is watched: a new store needs an entry, or a rejected node could alter it
    /// unnoticed.
    /// </summary>
    static string Stores() => Json.Serialize(new object?[] { user, battle, raid, newRaid, conquest, cover, tower.player, gameinfo, teacher.data, headquarters.home, navigation.data, search.explorer_list });

    /// <summary>
    /// Returns the root with one place changed. The places of the card sample are the card itself,
    /// then idx, id, type and lv, five in all. So position 7 gives 7 % 5 = 2 and hits id, while
    /// position 5 gives 0 and hits the whole card.
    /// </summary>
    static object? Damage(object? root, int at, string damage)
    {
        var places = new List<Action<object?>>();
        List(root);
        // Position 0 replaces the root itself. So does any position when there is nothing inside
        // to hit, as with the bare number 30 or an empty object, which also keeps the remainder
        // below from dividing by zero.
        if (at == 0 || places.Count == 0)
            return damage == "" ? null : Json.Deserialize(damage);
        places[at % places.Count](damage == "" ? null : Json.Deserialize(damage));
        return root;

        // Lists a value before what is inside it, so the numbering is the same for the same tree.
        // It only collects the actions; none runs until the listing is done.
        void List(object? value)
        {
            if (value is Dictionary<string, object?> members)
                foreach (var (key, member) in members.ToArray())
                {
                    // A member can be removed with its key, which differs from a member that holds
                    // null.
                    places.Add(damage == "" ? _ => members.Remove(key) : other => members[key] = other);
                    List(member);
                }
            else if (value is List<object?> items)
                for (var i = 0; i < items.Count; i++)
                {
                    // The actions run after the loop has ended. Had they captured i, which the
                    // whole loop shares, each would write at items.Count, past the end.
                    var index = i;
                    // A list entry is never taken out: for the empty damage it becomes null, so
                    // the other entries keep their index.
                    places.Add(other => items[index] = other);
                    List(items[i]);
                }
        }
    }
}
