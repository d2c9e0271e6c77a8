/*
 * Checks how a quest digest is read from JSON and what it derives from its fields, the clock and
 * the player's progress. Read fills a fresh digest directly for the parsing tests, and others set
 * the fields by hand. Tests that need progress go through Load and the shared store, and look
 * quests up again with Quest after an update. The chapter step is the common index for helpers,
 * fields and parties, while difficulty indexes rewards, enemies and costs.
 */
namespace Veylorn.Tests;

public class QuestDigestTests : QuestTest
{
    static QuestDigest Read(string row)
    {
        var quest = new QuestDigest();
        quest.InitializeData(Table(row));
        return quest;
    }

    [Fact]
    public void Helpers_and_parties_are_read_by_their_own_rules()
    {
        // Loose input is tolerated: the id "7" becomes 7 and the stamina "none" becomes 0. A null
        // helper keeps its place so that later steps still match, but a list of nothing but nulls
        // becomes null. The party is dropped unless is_sp_party is set.
        var quest = Read("""
            {"quest_id":"7","fixed_help":[null,{"cid":3,"lb":2}],"helpers":[null,[{"cid":4,"lb":2},{"cid":5}]],"sp_party":[[{"cid":6}]],
             "speedrun_info":{"id":1},"stamina":"none","flag":{"time":{"start":5}},"eneset_treasure_list":[[{"id":8}]]}
            """);
        Assert.Equal((7, 0, 5, 8), (quest.quest_id, quest.stamina, quest.flag!.time!.start, quest.eneset_treasure_list![0]![0].id));
        Assert.Equal((null, 3), (quest.fixed_help![0], quest.fixed_help[1]!.cid));
        Assert.Null(quest.sp_party);
        Assert.False(quest.isSpeedrunQuest);
        Assert.Null(Read("""{"fixed_help":[null,null]}""").fixed_help);
        Assert.NotNull(Read("""{"sp_party":[[{"cid":6}]],"is_sp_party":true}""").GetSpParty());

        (quest.chapter_cnt, quest.chapter_list, quest.chapter_step) = (2, [1, 2], 1);
        // Step 1 selects the second helper list, which holds cid 4 and 5, so index 2 is past its
        // end and gives null instead of throwing.
        Assert.Equal((2, 5, null), (quest.getHelpersNum(), quest.getHelpersData(1)!.cid, quest.getHelpersData(2)));
        // Both rows give lb 2, yet the fixed helper reports 0 and the listed one 2; the copies
        // must keep that difference.
        Assert.Equal((0, 2), (quest.DeepCopy().getFixedHelperData()!.lb, quest.DeepCopy().getHelpersData(0)!.lb));
    }

    [Fact]
    public void Whatever_goes_by_difficulty_or_step_keeps_its_place()
    {
        // The leading nulls stand for difficulty 0 and must not be squeezed out, or reward 10
        // would move from difficulty 1 to 0. Step 2 picks the third entry of bg_list and
        // field_type, giving field 8 and a big field.
        var quest = Read("""
            {"reward_data_list":[null,{"id":10},{"id":11}],"enemy_info_list":[null,{"enemy_type":[7]}],"eneset_treasure":[null,{"id":77}],
             "chapter_cnt":2,"chapter_list":[1,2],"route_treasure":[{"pre":0}],"bg_list":[7,0,8],"field_type":[0,0,1],"chapter_step":2}
            """);
        Assert.Equal((null, 10), (quest.GetRewardBoxData(0), quest.GetRewardBoxData(1)!.id));
        Assert.Equal((null, 7), (quest.GetEnemyInfoDataWithIndex(0), quest.GetEnemyInfoDataWithIndex(1)!.enemy_type![0]));
        Assert.Equal((2, 77), (quest.eneset_treasure!.Length, quest.eneset_treasure[1].id));
        // The raid boss fills the gap too: its null treasure becomes an entry with id 0, so 77
        // stays at index 1.
        var boss = (NewRaidBossQuestInfo)Json.ToObject(new NewRaidBossQuestInfo(), Table("""{"eneset_treasure":[null,{"id":77}]}"""))!;
        Assert.Equal([0, 77], boss.ToQuestDigest().eneset_treasure!.Select(treasure => treasure.id));
        // The treasure on the way is a step of its own, so the second battle is the third step.
        Assert.Equal((3, 8, true), (quest.stepMax, quest.GetFieldID(), daQuest.IsBigFieldBattle(quest, 0)));
    }

    /// <summary>
    /// The start is inclusive and the end exclusive: 1000 is open and 2000 is not. An end of -1
    /// never comes. The display period begins earlier, so at 999 the quest is shown but closed,
    /// while the all-zero row is open without being shown.
    /// </summary>
    [Theory]
    //          start end   shown  now    open   shown before
    [InlineData(1000, 2000, 500, 499, false, false)]
    [InlineData(1000, 2000, 500, 999, false, true)]
    [InlineData(1000, 2000, 500, 1000, true, true)]
    [InlineData(1000, 2000, 500, 1999, true, true)]
    [InlineData(1000, 2000, 500, 2000, false, false)]
    [InlineData(1000, -1, 500, int.MaxValue, true, true)]
    [InlineData(0, 0, 0, 1, true, false)]
    public void A_quest_is_open_in_its_period(int start, int end, int dispStart, int now, bool isOpen, bool isShown)
    {
        At(now);
        var quest = new QuestDigest { disp_flag = true, flag = new() { time = new() { start = start, end = end, disp_start = dispStart } } };
        Assert.Equal((isOpen, isShown), (quest.isTimeExecutable, quest.isDispQuest));
        // A cleared disp_flag hides the quest whatever its period says.
        quest.disp_flag = false;
        Assert.False(quest.isDispQuest);
    }

    /// <summary>
    /// Step 3 is past the three entries, so field and party stay at the last one, and step -1 falls
    /// back to the first. The chapter index is counted differently from the step: step 2 gives 1
    /// and step 3 gives 2.
    /// </summary>
    [Theory]
    [InlineData(2, 1, 9)]
    [InlineData(3, 2, 9)]
    [InlineData(-1, 0, 7)]
    public void The_step_tells_the_chapter_the_field_and_the_quests_own_party(int step, int chapter, int field)
    {
        // Fields and party members share the numbers 7 to 9, so one expected value checks both
        // lookups.
        var quest = new QuestDigest { chapter_list = [1, 1, 2], bg_list = [7, 8, 9], chapter_cnt = 3, chapter_step = step };
        (quest.is_sp_party, quest.sp_party) = (true, [[new() { cid = 7 }], [new() { cid = 8 }], [new() { cid = 9 }]]);
        Assert.Equal((chapter, field, field), (quest.currentChapterIdx, quest.GetFieldID(), quest.GetSpParty()?[0].cid));
    }

    [Fact]
    public void Lists_show_the_weightier_then_the_playable_quests_first()
    {
        // Quest 200 leads by its sort value 5. The other two have none, and 300 precedes 100
        // because it is among the player's current quests.
        Load((QuestType.Free, """{"quest_id":100},{"quest_id":200,"sort":5},{"quest_id":300}"""));
        Store.updateCurrent(RES_TYPE.OTHER_QUEST_LIST, List("""{"id":300,"type":4}"""));
        var quests = new List<QuestDigest> { Quest(100), Quest(300), Quest(200) };
        quests.Sort(QuestDigest.CompareSort);
        Assert.Equal([200, 300, 100], quests.Select(quest => quest.quest_id));
    }

    /// <summary>
    /// The infinite flag outranks the type, turning a main quest into a challenge. For an ordinary
    /// main quest the icon number is one above the hero, so hero 2 gives 3.
    /// </summary>
    [Theory]
    [InlineData(QuestType.Main, true, QuestDigest.HeaderType.Challenge, "QI_challenge01")]
    [InlineData(QuestType.Main, false, QuestDigest.HeaderType.Main, "QI_Main000003")]
    [InlineData(QuestType.Free, false, QuestDigest.HeaderType.Free, "QI_free01")]
    [InlineData(QuestType.Max, false, QuestDigest.HeaderType.Etc, "")]
    public void Quests_stand_under_a_header(QuestType type, bool isInfinite, QuestDigest.HeaderType header, string icon)
    {
        var quest = new QuestDigest { type = type, is_infinite = isInfinite, v3 = true, hero = 2 };
        Assert.Equal((header, icon), (quest.GetHeaderType(), quest.GetHeaderIconName()));
    }

    [Fact]
    public void An_event_area_gives_its_quests_an_icon()
    {
        var quest = new QuestDigest { type = QuestType.Other };
        // The past story icon needs both this area type and goEventArea 1, so either one alone
        // leaves the plain icon. The field is static, and setting it back to default serves as the
        // last case and as clean-up.
        SeqEventArea._eventAreaType = SeqEventArea.EventAreaType.Past;
        Assert.Equal("QI_007000", quest.GetHeaderIconName());
        DataManager.clientData.goEventArea = 1;
        Assert.Equal("QI_PastStory01", quest.GetHeaderIconName());
        SeqEventArea._eventAreaType = default;
        Assert.Equal("QI_007000", quest.GetHeaderIconName());
    }

    [Fact]
    public void Without_a_picture_of_its_own_a_quest_has_the_icon_of_its_kind()
    {
        // The new texture manager holds no picture "x", so the icon falls back to the casino kind.
        // A job limit then takes precedence over casino.
        var quest = new QuestDigest { type = QuestType.Free, is_casino = true, icon = "x" };
        Assert.Equal("QI_011000", quest.GetIconName(new MapTextureManager()));
        quest.AddLimitBattleData([new() { category = LimitBattleType.job }]);
        Assert.Equal("QI_gentei01", quest.GetIconName(new MapTextureManager()));
    }

    /// <summary>
    /// Index 1 wins when playable; otherwise 2 is taken before 0. With nothing playable the result
    /// is still the valid index 0.
    /// </summary>
    [Theory]
    [InlineData(new[] { true, true, false }, 1)]
    [InlineData(new[] { true, false, true }, 2)]
    [InlineData(new[] { false, false }, 0)]
    public void The_middle_difficulty_is_preferred(bool[] playable, int expected) =>
        Assert.Equal(expected, new QuestDigest { playable_difficult = playable }.GetEnableDifficulty());

    [Fact]
    public void A_main_quest_costs_one_AP_until_it_is_cleared()
    {
        // A 0 in stamina_list means no cost of its own, so stamina 10 applies once that difficulty
        // is cleared. Clearing easy lifts index 0 from 1 to 10 but leaves index 1 at 1; index 2
        // costs its own 30 even before it is cleared.
        Load((QuestType.Main, """{"quest_id":1,"v3":true,"stamina":10,"stamina_list":[0,0,30]}"""));
        Assert.Equal((1, 1, 30), (Quest(1).GetApIncludeBonus(0), Quest(1).GetApIncludeBonus(1), Quest(1).GetApIncludeBonus(2)));
        Store.UpdateV3MainQuestCurrent(List("""{"id":1,"easy":{"finished":true}}"""));
        Assert.Equal((10, 1), (Quest(1).GetApIncludeBonus(0), Quest(1).GetApIncludeBonus(1)));
    }

    [Fact]
    public void A_difficulty_without_rules_has_those_of_the_first()
    {
        // The fallback is the first entry in the list, not difficulty 0. Difficulty 2 has no entry
        // and so gets the build-up rule of difficulty 1, which stands first here.
        var quest = Read("""{"entry_limited":[{"difficulty_kind":1,"rules":[{"category":6}]},{"difficulty_kind":0,"rules":[{"category":4,"param":{"is_ref_battle_home":true}}]}]}""");
        Assert.Equal((true, false), (quest.IsPowerUpQuest(2), quest.IsLimitedQuest(2)));
        Assert.Equal((false, true, true), (quest.IsPowerUpQuest(0), quest.IsLimitedQuest(0), quest.IsEnterableByBattleHome(0)));
    }
}
