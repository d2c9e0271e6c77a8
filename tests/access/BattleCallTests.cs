/*
 * Checks what the client keeps of the server's answers when a battle is entered, when its result
 * is reported and when a treasure on the map is opened. The constructor makes quest 30 known and
 * selects it; Enter and Win then send one call with a canned answer and return what reached the
 * callback. The tests compare that with shared stores such as battle, quest, user and
 * RewardManager, and some first fill a store with leftovers to see whether the call clears them.
 */
using static Veylorn.DataManager;

namespace Veylorn.Tests;

/// <summary>The way through a battle: entry, result, earnings.</summary>
public sealed class BattleCallTests : CallTest
{
    /// <summary>
    /// The raw string keeps the backslashes, because the text is set into an answer as a JSON
    /// string. The client has to parse it a second time to get the two waves.
    /// </summary>
    const string Waves = """[{\"seq\":1,\"enemy\":[{\"eneid\":11,\"hp\":100}]},{\"seq\":2,\"boss\":true,\"enemy\":[{\"eneid\":11}]}]""";

    /// <summary>
    /// Quest 30 stands in the list with index 3, which is also the number that QuestType.Other is
    /// sent as. Its wave 3 and continue_count 2 return in the entry test as waveMax and tryCount.
    /// </summary>
    public BattleCallTests()
    {
        quest.createQuestDigest([null, null, null, new List<object?> { Table("""{"quest_id":30,"chapter_list":[1]}""") }]);
        quest.updateCurrent(RES_TYPE.OTHER_QUEST_LIST, [Table("""{"id":30,"wave":3,"continue_count":2}""")]);
        quest.updateMap();
        clientData.selectedQuestDigest = quest.findDigest(30);
    }

    DP_RESULT Enter(string answer) => Ask<DP_RESULT>(answer, done => Accessor.questEntry(done, QuestType.Other, 30, 8, FriendInfo.ServerHelperType.Friend, 0));

    [Fact]
    public void An_entry_answer_becomes_the_battle()
    {
        // The answer lists the same uid 8 with level 40, and the helper selected here with level 1
        // must have that level afterwards.
        battle.selectedHelper = new() { uid = 8, lv = 1 };
        // Only triple braces insert a value here, so the JSON's own braces stand as they are.
        // eneset, chara and conditions are strings that hold JSON, while rule is a plain object;
        // chara works like a body and sets soulStone to 77.
        var result = Enter($$$"""
            {"res":0,"chanceCutIn":true,"stmRefillTime":"1700000500","drama":{"charaList":["x"],"opening":["a"],"battle":[["b","c"],["d"]]},
             "body":{"type":3,"proc":0,"data":{"list":[{"uid":8,"lv":40}]}},
             "battleInfo":{"id":4,"bg":7,"bgm":12,"timestamp":1,"eneset":"{{{Waves}}}","chara":"[{\"type\":15,\"proc\":0,\"data\":77}]",
               "rule":{"timelimit":60,"up_home":{"home":[3]}},"conditions":"{\"idx\":[5],\"attack\":1.5}"}}
            """);

        Assert.Equal((DP_RESULT.OK, BattleMode.Quest, 30), (result, battle.lastMode, quest.lastPlayedQuest?.quest_id));
        Assert.Equal((4, 7, 12, true, 60), (battle.id, battle.bg, battle.bgm, battle.isChanceDirection, battle.timeLimit));
        Assert.Equal((2, true, 11), (BattleDataManager._enesetList?.Length, battle.eneset![1].boss, battle.eneset[0].enemy![0]!.eneid));
        Assert.Equal((3, 5L, 1.5f), (battle.rule!.up_home!.home![0], battle.condition!.idx![0], battle.condition.attack));
        Assert.Equal(["d"], battle.drama!.battle![1]!);
        Assert.Equal((true, false), (battle.hasOpeningDrama(), battle.hasEndingDrama()));
        Assert.Equal((77, 1_700_000_500, 40), (user.player!.soulStone, user.player.stmRefillTime, battle.selectedHelper.lv));
        Assert.Equal((2, 3, Now), (battle.tryCount, battle.waveMax, BattleManager.BattleStartTime));

        // The next battle has none of this, and the player has the full AP.
        Enter($$$"""{"res":0,"battleInfo":{"timestamp":1,"eneset":"{{{Waves}}}","chara":"[]"}}""");
        Assert.Equal((null, null, null, -1, Now), (battle.rule, battle.condition, battle.drama, battle.bgm, user.player.stmRefillTime));
    }

    /// <summary>
    /// In the first three rows the server has let the player in, so the quest counts as played
    /// although no battle can be built: battleInfo is missing, the wave list can't be parsed, or
    /// one wave is null. The refusal 508 leaves lastPlayedQuest empty.
    /// </summary>
    [Theory]
    [InlineData("""{"res":0}""", DP_RESULT.ERR_BATTLE_ENTRY_FAILURE, true)]
    [InlineData("""{"res":0,"battleInfo":{"timestamp":1,"eneset":"no list","chara":"[]"}}""", DP_RESULT.ERR_BATTLE_ENTRY_FAILURE, true)]
    [InlineData("""{"res":0,"battleInfo":{"timestamp":1,"eneset":"[{\"enemy\":[{\"eneid\":11}]},null]","chara":"[]"}}""", DP_RESULT.ERR_BATTLE_ENTRY_FAILURE, true)]
    [InlineData("""{"res":508}""", DP_RESULT.ERR_QUEST_NOT_OPEN_QUEST, false)]
    public void A_battle_that_nobody_described_does_not_start(string answer, DP_RESULT expected, bool isEntered)
    {
        Assert.Equal(expected, Enter(answer));
        Assert.Equal(isEntered, quest.lastPlayedQuest is not null);
    }

    (DP_RESULT Result, daBattleEarning? Earning) Win(string answer) => Ask<(DP_RESULT, daBattleEarning?)>(answer, done =>
        Accessor.battleResult((result, earning) => done((result, earning)), BattleResult.WIN, "1.50", true, true, "m", 900, "", "", null, "", ""));

    [Fact]
    public void A_victory_tells_what_it_brought()
    {
        clientData.selectedQuestDigest = new() { quest_id = 30, v3 = true };
        quest.enterQuest(30, clearFixHelper: true);
        // Slots with -1 are passed over, while 99 yields a null: 5, 99 and 6 become the characters
        // 10, null and 11.
        user.player!.forms[0] = new() { mainForm = [5, -1, 99, -1], subForm = [6, -1] };

        // The 1700 gold in the body less the quest reward of 500 make nowMoney 1200, which is the
        // 200 earned above prevMoney 1000.
        var (result, earning) = Win("""
            {"res":0,"recovery_val":"3","campaign_present":{},"quest_reward":{"type":4,"id":10,"val":500},"diff_beloved":[{"src_cid":10,"val":4}],
             "earns":{"exp":30,"gold":200,"treasure":[{"type":0,"id":10,"val":1},{"type":4,"id":3,"val":2}],"pickup_reward":{"type":0,"id":10,"val":1}},
             "body":[{"type":0,"proc":1,"data":{"lv":2,"disp_exp":50}},{"type":2,"proc":1,"data":[{"item_id":10,"cnt":1700}]},
                     {"type":1,"proc":2,"data":[{"idx":9,"id":10,"lv":7}]}]}
            """);

        Assert.Equal((DP_RESULT.OK, 30, 200, 3), (result, earning!.exp, earning.gold, earning.recoverAP));
        // The 500 are counted up separately. The card 10 is no money, though gold has the same number.
        Assert.Equal((1000L, 1200L, 500L), (earning.prevMoney, earning.nowMoney, earning.quest_reward!.val));
        Assert.Equal((0, 2, 0f, 0.5f, 50), (earning.prevLv, earning.nowLv, earning.prevExpRate, earning.nowExpRate, earning.expToNext));
        Assert.Equal([10, null, 11], earning.chara!.Select(growth => growth?.charaID));
        Assert.Equal((4, true, 500L), (earning.beloved![0].val, quest.hasCampaignPresent, quest.lastPlayedQuest!.reward!.val));
        // The treasure is presented with the card that was delivered.
        Assert.Equal((false, 1, 7), (RewardManager._isInvalid, RewardManager.GetCardListNum(), RewardManager._lastGetCardList![0].cardInfo!.lv));
    }

    /// <summary>The board says by how much the battle's own gold was raised.</summary>
    [Theory]
    [InlineData("""{"tower_result":{"quest_reward":[{"type":4,"id":10,"val":3000}],"floor_reward":[{"type":5,"val":1}]}""")]
    [InlineData("""{"border_reward":{"type":4,"id":10,"val":3000}""")]
    [InlineData("""{"random_reward":{"text":"伴手禮","type":4,"id":10,"val":3000}""")]
    public void What_is_rewarded_beside_a_battle_is_no_gold_of_it(string answer)
    {
        // Each row leaves the outer object open, and the rest is appended here. Of the 4200 gold,
        // 3000 are the reward beside the battle, so nowMoney is 1200 and not 4200.
        var (_, earning) = Win(answer + ""","res":0,"earns":{"gold":200},"body":[{"type":2,"proc":1,"data":[{"item_id":10,"cnt":4200}]}]}""");
        Assert.Equal(200, earning!.nowMoney - earning.prevMoney);
    }

    [Fact]
    public void A_refused_result_brings_nothing()
    {
        // An old earning and a list with one card are laid out first, so the asserts below show
        // that the refusal 1301 empties the list and that the earns in its answer are ignored.
        battle.earning = new() { treasure = [new() { type = TreasureKind.card, id = 10, val = 1 }] };
        RewardManager.CreateNewCardList();
        RewardManager.AddCardList(new ArcanaInfo(Card(5, 10)));

        Assert.Equal((DP_RESULT.ERR_BATTLE_ALREADY_USED_DATA, null), Win("""{"res":1301,"earns":{"exp":30}}"""));
        Assert.Equal((false, 0, true), (RewardManager._isInvalid, RewardManager.GetCardListNum(), RewardManager.IsCardListEmpty()));
    }

    /// <summary>
    /// Only a success removes lastRouteTreasure; after the refusal 502 it stays set and no card is
    /// parked.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_treasure_on_the_map_parks_only_its_own_cards(bool isFound)
    {
        map.lastRouteTreasure = new();
        var result = Ask<DP_RESULT>(isFound ? """{"res":0,"body":{"type":1,"proc":2,"data":[{"idx":9,"id":10}]}}""" : """{"res":502}""",
            done => Accessor.getTreasure(done, QuestType.Other, 30));

        Assert.Equal(isFound, result == DP_RESULT.OK);
        Assert.Equal((false, isFound ? 1 : 0), (RewardManager._isInvalid, clientData.rewardCardInfoList.Count));
        Assert.Equal(isFound, map.lastRouteTreasure is null);
    }
}
